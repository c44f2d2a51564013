#pragma once

#include "engine/assets/DataAsset.h"
#include "game/chara/ai/PlayerRangeChecker.h"

#include <memory>

namespace bt {

class NodeBase;

// A behaviour tree as its file describes it. Children stand in their parent's braces, in their order:
//
//	BehaviorTreeAsset { nearRange = 1.5, root = SelectorNode { interrupt = true,
//		TimeCheckNode { from = 900, to = 1700, RandomMoveLoopNode { radius = 3 } },
//		ChangeStateNode { state = 'Think' },
//	} }
//
// Nobody ticks a shared asset: each character's controller makes one of its own from it.
class BehaviorTreeAsset : public DataAsset {
public:
	// Takes over the values of the whole tree, for one character.
	void CloneParam(Ref<SceneObject> owner, const BehaviorTreeAsset& source);

	std::shared_ptr<const NodeBase> Root() const { return _root.node; }
	// Moving nodes stand still while the player is within this range in front.
	PlayerRangeChecker& RangeChecker() { return _rangeChecker; }
	// Metres a second; below 0, the character's row decides.
	float WalkSpeed() const { return _walkSpeed; }
	float RunSpeed() const { return _runSpeed; }

	static void Publish(Publisher& fields);

private:
	struct RootField {
		std::shared_ptr<const NodeBase> node;
	};
	friend void ReadField(const ContentValue& value, RootField& field, ContentReader& reader);

	RootField _root;
	PlayerRangeChecker _rangeChecker;
	float _nearRange = 3;
	float _walkSpeed = -1, _runSpeed = -1;
};

}
