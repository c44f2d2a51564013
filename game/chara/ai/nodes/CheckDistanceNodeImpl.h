#pragma once

#include "game/chara/ai/PlayerRangeChecker.h"

#include <string>

class Publisher;

namespace bt {

// The distance test of a node: `distance = { range = 4, type = 'PlayerToTarget', target = 'Well' }`.
// A target that is missing isn't near; a villager is looked for again until they are there.
class CheckDistanceNodeImpl {
public:
	enum class Type { PlayerToMine, PlayerToTarget, MineToTarget };

	void Initialize(Ref<SceneObject> owner);
	bool Check();

	static void Publish(Publisher& fields);

private:
	void FindTarget();

	float _nearRange = 3;
	bool _isEnableAngle = false; // the target also has to be in front of the owner
	Type _type = Type::PlayerToMine;
	std::string _targetObjName; // empty: the owner
	bool _isTargetNpc = false;

	Ref<SceneObject> _owner, _target;
	PlayerRangeChecker _rangeChecker;
};

}
