#pragma once

namespace chara {
class NpcCharacter;
}

#include <cstdint>
#include <string>

// Questions about the people of the game that belong to none of them.
class CharacterUtil {
public:
	// Stand-in: nobody sits.
	static bool IsSitDown(int32_t action) { return false; }
	static bool IsEnableReceiveItemAction(const chara::NpcCharacter& npc) { return true; }
	// Stand-in: nobody has a figure.
	static std::string GetTemplatePath(int32_t param) { return {}; }
	// Whom the player is married to, or else goes out with: a CHARACTERPARAM; 0: nobody.
	static uint32_t GetPartnerID();
};
