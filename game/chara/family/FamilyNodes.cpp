// The steps of family life at home: going to bed, getting up, seeing to the child, falling over.

#include "engine/base/Random.h"
#include "engine/base/Time.h"
#include "game/chara/ai/AIBase.h"
#include "game/chara/ai/NodeRegistration.h"
#include "game/chara/ai/nodes/MoveNodeBase.h"
#include "game/chara/family/ChildInfo.h"
#include "game/chara/family/FamilyManager.h"
#include "game/chara/family/FamilyManagerRoom.h"
#include "game/chara/looks/CharacterDitherController.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/core/state/GameInfo.h"

namespace bt {

namespace {

using chara::FamilyManager;

chara::ChildInfo& Info() { return GameInfo::Instance()->ChildInfo(); }

// Somebody fades out, is gone for a moment, and fades in at another place.
class FamilyFadeNode : public MoveNodeBase {
public:
	static void Publish(Publisher& fields) {
		MoveNodeBase::Publish(fields);
		fields.Optional("isParent", &FamilyFadeNode::_isParent);
	}

protected:
	enum class State { Vanish, Wait, Appear, Finish };

	virtual float OnVanished() = 0; // gives the seconds for which they are gone
	virtual void Arrive() = 0;

	Ref<SceneObject> Bed() const {
		const auto room = FamilyManager::InstanceRoom();
		return !room ? nullptr : _isParent ? room->PartnerBedPos() : room->ChildBedPos();
	}

	void OnStart() override {
		_npc->DitherCtrl()->StartDitherVanish(FADE_TIME).Forget();
		_curState = State::Vanish;
	}

	Status OnUpdate() override {
		if (_curState == State::Finish) return Status::Success;
		if (_curState == State::Wait) {
			_waitTime -= Time::Delta();
			if (_waitTime > 0) return Status::Running;
			Arrive();
			_npc->DitherCtrl()->StartDitherAppear(FADE_TIME).Forget();
			_curState = State::Appear;
		} else if (_npc->DitherCtrl()->IsFinished()) {
			if (_curState == State::Vanish) _waitTime = OnVanished();
			_curState = _curState == State::Vanish ? State::Wait : State::Finish;
		}
		return Status::Running;
	}

	bool _isParent = false;
	State _curState = State::Vanish;

private:
	static constexpr float FADE_TIME = 1; // seconds
	float _waitTime = 0;
};

// Without a bed, they lie down where they are.
class FamilyGoToBedNode : public FamilyFadeNode {
	static constexpr float WAIT_TIME = 1.5f;

	void OnStart() override {
		FamilyFadeNode::OnStart();
		_goal = (Bed() ? Bed() : _owner)->Position();
		MoveNodeBase::OnStart(); // NOLINT(bugprone-parent-virtual-call): they walk before they fade
	}

	Status OnUpdate() override {
		if (_curState == State::Vanish) MoveNodeBase::OnUpdate(); // NOLINT(bugprone-parent-virtual-call)
		return FamilyFadeNode::OnUpdate();
	}

	float OnVanished() override {
		_npc->ChangeState(_npc->IsChild() ? ACTIONSTATEID::SleepingChild : ACTIONSTATEID::Sleeping);
		return WAIT_TIME;
	}

	void Arrive() override {
		if (!_isParent) Info().InBed = true;
		if (!Bed()) return;
		_npc->SetPos(Bed()->Position());
		_npc->SetRotate(Bed()->Rotation());
	}
};
BT_NODE(FamilyGoToBedNode)

class FamilyWakeUpNode : public FamilyFadeNode {
	float OnVanished() override { return Random::Value(); }

	void Arrive() override {
		const bool isToddler = !_isParent && !Info().IsLastModel();
		if (!_isParent) Info().InBed = false;
		if (Bed()) _npc->SetPos(_npc->AI()->FirstPos());
		_npc->SetRotate(Quaternion::Euler(0, Random::Range(-180.0f, 180.0f), 0));
		_npc->SetOnItsFeet(true);
		_npc->ChangeState(isToddler ? ACTIONSTATEID::Wait : ACTIONSTATEID::WakeUp);
	}
};
BT_NODE(FamilyWakeUpNode)

// The spouse goes to the crying child and turns to it. One who finds no way plays from where they stand.
class PartnerCareNode : public MoveNodeBase {
	enum class State { Move, MoveEv, Look, Finish };

	Vector3 ChildPlace() const { return (Info().Child ? Info().Child->Host() : *_owner).Position(); }

	void OnStart() override {
		const auto room = FamilyManager::InstanceRoom();
		const Ref<SceneObject> front = room && Info().InBed ? room->ChildBedFrontPos() : nullptr;
		_goal = front ? front->Position() : ChildPlace();
		_moveCtrl.ResetNavMeshAgent();
		MoveNodeBase::OnStart();
		_curState = State::Move;
	}

	Status OnUpdate() override {
		if (_curState == State::Finish) return Status::Success;
		if (_curState == State::Move) {
			Approach();
		} else if (_npc->IsMoveEnd()) {
			if (_curState == State::MoveEv)
				Look();
			else
				_curState = State::Finish;
		}
		return Status::Running;
	}

	void Approach() {
		const Status status = MoveNodeBase::OnUpdate();
		if (status == Status::Running) return;
		if (status == Status::Failure || !Info().InBed) return Look();
		_npc->WalkTo(_goal);
		_curState = State::MoveEv;
	}

	void Look() {
		_npc->TurnTo(ChildPlace());
		_curState = State::Look;
	}

	State _curState = State::Move;
};
BT_NODE(PartnerCareNode)

// It never ends; the fall itself starts the crying.
class ChildFallDownNode : public ActionNode {
	void OnStart() override { _npc->ChangeState(ACTIONSTATEID::ChildFall); }
	Status OnUpdate() override { return Status::Running; }
};
BT_NODE(ChildFallDownNode)

// Fills the port of a state that its selector plays itself.
class ChildCryNode : public ActionNode {
	Status OnUpdate() override { return Status::Failure; }
};
BT_NODE(ChildCryNode)

}

}
