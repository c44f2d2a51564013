#pragma once

#include <cstdint>

namespace chara {

// The looks that the player has chosen, for themselves and for their children.
// Stand-in: nothing changes them.
class CharaCustomizeController {
public:
	static int32_t GetPlayerSkinIndex();
	static int32_t GetPlayerHairIndex();
	static int32_t GetPlayerEyeIndex();
	static int32_t GetChildSkinIndex();
	static int32_t GetChildHairIndex();
	static int32_t GetChildEyeIndex(); // those of the partner
};

} // namespace chara
