// The nodes that turn a villager, move them in a blink, and have them do something.

#include "engine/base/Time.h"
#include "game/chara/ActionStateMachine.h"
#include "game/chara/CharacterInputBase.h"
#include "game/chara/CharacterUtil.h"
#include "game/chara/ai/AIBase.h"
#include "game/chara/ai/NodeRegistration.h"
#include "game/chara/looks/CharacterDitherController.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/schedule/ScheduleControllerImpl.h"
#include "game/player/PlayerManager.h"
#include "masterdata/ActionStateIdKeys.h"

#include <optional>

namespace bt {

namespace {

using Status = NodeBase::Status;

Status SuccessWhen(bool isDone) { return isDone ? Status::Success : Status::Running; }

// Towards a point, or towards a named object, which it waits for.
class TurnToNode : public ActionNode {
public:
	static void Publish(Publisher& fields) {
		ActionNode::Publish(fields);
		fields.Optional("position", &TurnToNode::TargetPos);
		fields.Optional("target", &TurnToNode::TargetName);
		fields.Optional("isTargetNpc", &TurnToNode::_isTargetNpc);
	}

private:
	void OnStart() override { _findTarget = false; }
	Status OnUpdate() override {
		if (!_npc) return Status::Failure;
		if (!_findTarget) {
			const Ref<SceneObject> target = TargetName.empty() ? nullptr : SearchTarget();
			if (!target && !TargetName.empty()) return Status::Running;
			_npc->TurnTo(target ? target->Position() : TargetPos);
			_findTarget = true;
		}
		return SuccessWhen(_npc->IsMoveEnd());
	}

	Ref<SceneObject> SearchTarget() const {
		if (!_isTargetNpc) return World::FindObject(TargetName);
		for (const auto& npc : gimmick::GimmickManager::Instance()->GetNpcList()) {
			if (npc && npc->Host().Name() == TargetName) return &npc->Host();
		}
		return nullptr;
	}

	Vector3 TargetPos;
	std::string TargetName;
	bool _isTargetNpc = false;
	bool _findTarget = false;
};
BT_NODE(TurnToNode)

class TurnToPlayerNode : public ActionNode {
public:
	void Abort() override {
		if (_npc && _isActive) _npc->StopMove();
	}

private:
	void OnStart() override {
		constexpr float faces = 0.995f; // the cosine of about 6 degrees, which counts as facing the target
		const Ref<SceneObject> player = PlayerManager::Instance()->PlayerObject();
		if (!_npc || !player) return;
		const Vector3 direction = (player->Position() - _owner->Position()).Flat().Normalized();
		if (Dot(direction, _owner->Forward()) <= faces) _npc->TurnTo(player->Position());
	}
	Status OnUpdate() override { return _npc ? SuccessWhen(_npc->IsMoveEnd()) : Status::Failure; }
};
BT_NODE(TurnToPlayerNode)

// Fades out, and in again at a way point of the villager's track.
class TeleportationNode : public ActionNode {
public:
	static void Publish(Publisher& fields) {
		ActionNode::Publish(fields);
		fields.Required("wayPoint", &TeleportationNode::_nodeId);
	}

private:
	static constexpr float fadeTime = chara::CharacterBase::DEFAULT_DITHER_TIME;

	void OnStart() override {
		_hasMoved = false;
		if (_npc) _npc->DitherCtrl()->StartDitherVanish(fadeTime).Forget();
	}
	Status OnUpdate() override {
		if (!_npc || !_npc->AI()->ScheduleController) return Status::Failure;
		if (!_npc->DitherCtrl()->IsFinished()) return Status::Running;
		if (std::exchange(_hasMoved, true)) return Status::Success;
		if (const auto place = _npc->AI()->ScheduleController->Teleportation(_nodeId)) _npc->SetPos(*place);
		_npc->DitherCtrl()->StartDitherAppear(fadeTime).Forget();
		return Status::Running;
	}

	int _nodeId = 0;
	bool _hasMoved = false;
};
BT_NODE(TeleportationNode)

// Enters an action state and waits for its end.
class ChangeStateNode : public ActionNode {
public:
	static void Publish(Publisher& fields) {
		ActionNode::Publish(fields);
		fields.Required("state", &ChangeStateNode::State);
	}

private:
	void OnStart() override {
		if (_npc) _npc->ChangeState(State);
	}
	Status OnUpdate() override { return _npc ? SuccessWhen(_npc->IsActionEnd()) : Status::Failure; }

	ACTIONSTATEID::Defs State{};
};
BT_NODE(ChangeStateNode)

// A looped action such as reading or sitting, for `loopNum` turns or `loopTime` seconds, or until the day's next
// step. Who sits takes the place of the named seat; who stands first turns the way they faced the first time.
class ChangeLoopStateNode : public ActionNode {
public:
	static void Publish(Publisher& fields) {
		ActionNode::Publish(fields);
		fields.Required("state", &ChangeLoopStateNode::_action);
		fields.Optional("target", &ChangeLoopStateNode::_targetObjName);
		fields.Optional("loopNum", &ChangeLoopStateNode::_loopNum);
		fields.Optional("loopTime", &ChangeLoopStateNode::_loopTime);
	}
	~ChangeLoopStateNode() override { UnregisterCallback(); }

	// Who sits gets up first, when the day's next step has begun.
	bool IsEnableAbort() const override { return !_isActive || !_stoodAt; }
	void Abort() override {
		if (_isActive) OnEnd();
		ActionNode::Abort();
	}

private:
	enum class Phase { Turn, Action, GetUp, NoPlace };
	static constexpr float SLIDE_SPEED = 2; // metres a second, onto a seat and off again

	void OnStart() override {
		if (!_npc) return;
		if (!_firstLookDir) _firstLookDir = _owner->Forward();
		_scheduleCtrl = _npc->AI()->ScheduleController;
		if (_scheduleCtrl)
			_scheduleCtrl->OnScheduleChangedCallback.Subscribe({this, &ChangeLoopStateNode::OnScheduleChanged});

		const Ref<SceneObject> place = _targetObjName.empty() ? _owner : World::FindObject(_targetObjName);
		if (!place) {
			_curPhase = Phase::NoPlace;
		} else if (CharacterUtil::IsSitDown(_action)) {
			SitDown(*place);
		} else {
			_npc->TurnTo(_owner->Position() + *_firstLookDir);
			_curPhase = Phase::Turn;
		}
	}
	Status OnUpdate() override {
		if (!_npc || _curPhase == Phase::NoPlace) return Status::Failure;
		if (_slidesTo) Slide();
		if (_curPhase == Phase::GetUp) return SuccessWhen(!_slidesTo);
		if (_curPhase == Phase::Turn) {
			if (_npc->IsMoveEnd()) BeginAction();
		} else if (_npc->IsActionEnd()) {
			if (!_stoodAt) return Status::Success;
			_slidesTo = _stoodAt;
			_curPhase = Phase::GetUp;
		}
		return Status::Running;
	}
	void OnEnd() override {
		UnregisterCallback();
		_slidesTo.reset();
		if (!_npc || !_stoodAt) return;
		_npc->SetPos(*std::exchange(_stoodAt, std::nullopt));
		_npc->SetKinematic(false);
	}

	// A seat is solid, so the villager gets up to where they stood.
	void SitDown(const SceneObject& seat) {
		_stoodAt = _owner->Position();
		_npc->SetKinematic(true);
		_slidesTo = seat.Position() + Vector3::Up * Lift();
		_npc->SetRotate(seat.Rotation());
		BeginAction();
	}
	void Slide() {
		const Vector3 at = MoveTowards(_owner->Position(), *_slidesTo, SLIDE_SPEED * Time::Delta());
		_npc->SetPos(at);
		if (at == *_slidesTo) _slidesTo.reset();
	}
	// The sitting poses grow and shrink with the figure, and the seat doesn't.
	float Lift() const {
		constexpr float seatHeight = 0.36f; // metres
		const Ref<SceneObject> body = _npc->GetBone("Body_Joint");
		return body ? seatHeight * (1 - body->LocalScale().y) : 0;
	}

	void BeginAction() {
		_npc->ChangeState(_action);
		_npc->SetLoopTime(_loopTime);
		_npc->SetLoopCount(_loopNum);
		_curPhase = Phase::Action;
	}
	void OnScheduleChanged() {
		if (_npc && _npc->StateMachine()->BaseState() == _action) _npc->CancelAction();
	}
	void UnregisterCallback() {
		if (_scheduleCtrl)
			_scheduleCtrl->OnScheduleChangedCallback.Unsubscribe({this, &ChangeLoopStateNode::OnScheduleChanged});
		_scheduleCtrl = nullptr;
	}

	ACTIONSTATEID::Defs _action{};
	std::string _targetObjName;
	int _loopNum = -1;
	float _loopTime = -1;

	std::shared_ptr<gimmick::ScheduleControllerImpl> _scheduleCtrl; // while it listens
	std::optional<Vector3> _firstLookDir, _stoodAt, _slidesTo;
	Phase _curPhase = Phase::Turn;
};
BT_NODE(ChangeLoopStateNode)

// Presses one of the character's action buttons for a frame.
class PlayActionNode : public ActionNode {
public:
	static void Publish(Publisher& fields) {
		ActionNode::Publish(fields);
		fields.Required("action", &PlayActionNode::_actionId);
	}

private:
	Status OnUpdate() override {
		if (!_npc) return Status::Failure;
		if (_actionId >= chara::ActionSet::East && _actionId < chara::ActionSet::Max)
			_npc->Input()->SetAction(_actionId);
		return Status::Success;
	}

	chara::ActionSet _actionId = chara::ActionSet::Max;
};
BT_NODE(PlayActionNode)

}

}
