#pragma once

#include "engine/base/Delegate.h"
#include "engine/base/Math.h"
#include "engine/world/Component.h"
#include "game/masterdata/Id.h"

namespace keys::ItemParam {
enum Defs : int32_t;
}
namespace keys::PartMap {
enum Defs : int32_t;
}

namespace item {

// One find that lies in the field until the player picks it up, by its object's event.
class FieldItemEntity : public Component {
public:
	// Unless `fixed`, the height is still to be taken from the ground, and the find shows once that has been loaded.
	void Init(int32_t index, Vector3 position, bool fixed, Id<ITEMPARAM> item, Delegate<void(int32_t)> onPicked);
	keys::ItemParam::Defs ItemParamId() const { return _itemParamId; }
	// Notifies the colony, and destroys itself.
	void PickThis();

	void OnDestroy() override { StopWaitingForGround(); }

private:
	void OnPartMapLoaded(keys::PartMap::Defs);
	void StopWaitingForGround();
	Task<> CreateObject();

	keys::ItemParam::Defs _itemParamId{};
	int32_t _index = -1; // index in the colony
	Delegate<void(int32_t)> _onPicked;
};

} // namespace item
