#pragma once

#include "engine/world/Component.h"
#include "game/masterdata/Id.h"

struct SHOPPARAM;

namespace shop {

// A shop's counter.
// Stand-in: it has no screen yet.
class ItemShopMenuController : public Component {
public:
	void Initialize() {}
	void Open(Id<SHOPPARAM> shopIdx, bool isBuy) {}
};

}
