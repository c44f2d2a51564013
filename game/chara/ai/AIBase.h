#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"

#include <memory>

class Collider;
namespace bt {
class BehaviorTreeController;
}
namespace gimmick {
class ScheduleControllerImpl;
}

namespace chara {

class CharacterBase;

// A villager's link to its behaviour tree, to the place where it started, and to its daily schedule.
class AIBase {
public:
	AIBase();
	~AIBase();

	void Initialize(Ref<CharacterBase> owner);
	void Update(); // ticks the tree while IsActive is set
	void ResetPos();
	void OnCollisionEnter(Ref<Collider> collision);
	void OnDestroy();

	bt::BehaviorTreeController& BehaviorTree() const { return *_btCtrl; }
	Vector3 FirstPos() const { return _firstPos; }
	void SetFirstPos(Vector3 pos) { _firstPos = pos; }

	std::shared_ptr<gimmick::ScheduleControllerImpl> ScheduleController; // null for characters without a schedule
	bool IsActive = true;

private:
	Ref<CharacterBase> _owner;
	std::shared_ptr<bt::BehaviorTreeController> _btCtrl;
	Vector3 _firstPos;
};

} // namespace chara
