/*
 * Reads a tree's file into shared nodes and tree-wide values, and copies just those values for one
 * character.
 */
#include "game/chara/ai/BehaviorTreeAsset.h"

#include "game/chara/ai/NodeBase.h"

namespace bt {

DATA_ASSET(BehaviorTreeAsset)

void ReadField(const ContentValue& value, BehaviorTreeAsset::RootField& field, ContentReader& reader) {
	field.node = NodeBase::Read(value, reader);
}

void BehaviorTreeAsset::Publish(Publisher& fields) {
	fields.Required("root", &BehaviorTreeAsset::_root);
	fields.Optional("nearRange", &BehaviorTreeAsset::_nearRange);
	fields.Optional("walkSpeed", &BehaviorTreeAsset::_walkSpeed);
	fields.Optional("runSpeed", &BehaviorTreeAsset::_runSpeed);
}

// The root isn't copied, as the controller clones the nodes itself. The checker starts with its
// angle test on, so a player behind the owner isn't near.
void BehaviorTreeAsset::CloneParam(Ref<SceneObject> owner, const BehaviorTreeAsset& source) {
	_rangeChecker.Initialize(owner, true);
	_rangeChecker.SetNearRange(source._nearRange);
	_walkSpeed = source._walkSpeed;
	_runSpeed = source._runSpeed;
}

}
