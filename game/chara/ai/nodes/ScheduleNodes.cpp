// The nodes that lead a villager through their day.

#include "engine/base/Time.h"
#include "game/chara/CharacterInputBase.h"
#include "game/chara/ai/AIBase.h"
#include "game/chara/ai/BehaviorTreeAsset.h"
#include "game/chara/ai/NodeRegistration.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/schedule/ScheduleControllerImpl.h"
#include "game/player/PlayerManager.h"
#include "masterdata/NpcScheduleParamKeys.h"

#include <algorithm>

namespace bt {

namespace {

// Ports: one for each of the listed days, then one for any other.
class ScheduleIdSelectorNode : public UniqueSelectorNode {
public:
	static void Publish(Publisher& fields) {
		UniqueSelectorNode::Publish(fields);
		fields.Required("scheduleIds", &ScheduleIdSelectorNode::_scheduleIds);
	}
	bool IsEnableAbort() const override { return CanAbortChild(_currentPort); }

private:
	int PortOfToday() const {
		return int(std::ranges::find(_scheduleIds, _scheduleCtrl->ScheduleParamId()) - _scheduleIds.begin());
	}

	void OnInitialize() override {
		if (_npc) _scheduleCtrl = _npc->AI()->ScheduleController;
	}
	void OnStart() override {
		if (_scheduleCtrl) _currentPort = PortOfToday();
	}
	Status OnUpdate() override {
		if (!_scheduleCtrl) return Status::Failure;
		const int port = PortOfToday(), anyOther = int(_scheduleIds.size());
		if (port != _currentPort && _currentPort != anyOther) AbortChild(_currentPort);
		if (port == anyOther && !Child(port)) return Status::Failure;
		_currentPort = port;
		UpdateChild(port);
		return Status::Running;
	}

	std::vector<NPCSCHEDULEPARAM::Defs> _scheduleIds;
	std::shared_ptr<gimmick::ScheduleControllerImpl> _scheduleCtrl;
	int _currentPort = -1;
};
BT_NODE(ScheduleIdSelectorNode)

// Ports: one for each step of the day. It walks the villager along the step's route, straight after a point
// that runs ahead on the track, and at the route's end repeats the step's branch until the next step begins.
class ScheduleSelectorNode : public UniqueSelectorNode {
public:
	static void Publish(Publisher& fields) {
		UniqueSelectorNode::Publish(fields);
		fields.Optional("ignorePlayer", &ScheduleSelectorNode::_ignorePlayer);
	}
	~ScheduleSelectorNode() override {
		if (_scheduleCtrl) _scheduleCtrl->OnEnteredCallback.Unsubscribe({this, &ScheduleSelectorNode::OnEnterNode});
	}

private:
	static constexpr float EXTERNAL_SPEED = 5;      // metres a second of the point that runs ahead
	static constexpr float NEAR_APPROACH_SPEED = 1; // metres a second, close to the goal
	static constexpr float GOAL_CHECK_MAGNITUDE_SQ = 0.25f;
	static constexpr float AVOID_NPC_TIMER = 2;     // seconds of a side step
	static constexpr float AVOID_NPC_OFFSET = 0.5f; // metres

	enum class Task { PathMove, MoveNear, ExecuteChildNode };

	void OnInitialize() override {
		if (_npc) _scheduleCtrl = _npc->AI()->ScheduleController;
		if (_scheduleCtrl) _scheduleCtrl->OnEnteredCallback.Subscribe({this, &ScheduleSelectorNode::OnEnterNode});
	}

	void OnStart() override {
		if (!_scheduleCtrl) return;
		_task = Task::ExecuteChildNode;
		_scheduleCtrl->UpdateTimeScheduleIdx();
		PushGoal();
		_npc->AI()->SetFirstPos(Position());
		_port = _scheduleCtrl->CurTableIdx();
		_task = _scheduleCtrl->Arrived() ? Task::ExecuteChildNode : Task::PathMove;
	}

	Status OnUpdate() override {
		if (!_scheduleCtrl) return Status::Failure;
		if (_scheduleCtrl->CurTableIdx() < 0 || _scheduleCtrl->PreTableIdx() < 0) return Status::Running;
		switch (_task) {
		case Task::PathMove:
			WalkPath();
			break;
		case Task::MoveNear:
			FinishWalk();
			break;
		case Task::ExecuteChildNode:
			ExecuteChild();
			break;
		}
		return Status::Running;
	}

	void WalkPath() {
		if (IsAt(_scheduleCtrl->CurrentGoal())) PushGoal();
		if (_task != Task::PathMove) return;
		if (_scheduleCtrl->Arrived()) return MoveNear(); // a step that ends where it begins
		UpdateMove();
	}

	// The point ahead has come to the end of the route. While the villager is hidden, others move it.
	void OnEnterNode(int) {
		if (_task == Task::PathMove && _owner && _owner->IsActive()) MoveNear();
	}

	void MoveNear() {
		_npc->WalkToSpeed(_scheduleCtrl->CurrentGoal(), NEAR_APPROACH_SPEED);
		_port = _scheduleCtrl->CurTableIdx();
		_task = Task::MoveNear;
	}

	void FinishWalk() {
		if (!_npc->IsMoveEnd()) return;
		_npc->AI()->SetFirstPos(Position());
		_task = Task::ExecuteChildNode;
	}

	// The step is compared with the branch's own, so that a change during a talk isn't missed. A branch that
	// may not be aborted goes on until it may.
	void ExecuteChild() {
		if (_port == _scheduleCtrl->CurTableIdx() || !CanAbortChild(_port)) {
			UpdateChild(_port);
			return;
		}
		AbortChild(_port);
		_task = Task::PathMove;
	}

	void UpdateMove() {
		const Vector3 goal = _scheduleCtrl->CurrentGoal();
		if (!_ignorePlayer) {
			if (!_asset->RangeChecker().CheckIsNearPlayer()) WalkTowards(goal);
		} else if (_avoidNpcTimer > 0) {
			StepAside(goal);
		} else {
			WalkTowards(goal);
			CheckOtherNpc();
		}
	}

	void StepAside(Vector3 goal) {
		const Vector3 along = (goal - _scheduleCtrl->PreGoal()).Normalized();
		const Vector3 beside = goal + Vector3{along.z, 0, -along.x} * (_avoidSign * AVOID_NPC_OFFSET);
		WalkTowards(beside);
		if (IsAt(beside)) PushGoal();
		_avoidNpcTimer -= Time::Delta();
	}

	// The player counts too, who after a talk stands right in the way.
	void CheckOtherNpc() {
		for (const auto& other : gimmick::GimmickManager::Instance()->GetNpcList()) {
			if (other && other != _npc && BeginsToPass(other->Host())) return;
		}
		if (const Ref<SceneObject> player = PlayerManager::Instance()->PlayerObject()) BeginsToPass(*player);
	}

	// Somebody within two metres ahead is passed on their other side.
	bool BeginsToPass(const SceneObject& other) {
		const Vector3 offset = other.Position() - Position();
		if (!other.IsActive() || offset.SqrLength() > 4 || Dot(offset.Normalized(), _owner->Forward()) <= 0.7f)
			return false;
		_avoidSign = Dot(offset, _owner->Right()) < 0 ? 1 : -1;
		_avoidNpcTimer = AVOID_NPC_TIMER;
		return true;
	}

	Vector3 Position() const { return _owner->Position(); }
	bool IsAt(Vector3 point) const { return (point - Position()).Flat().SqrLength() <= GOAL_CHECK_MAGNITUDE_SQ; }

	void PushGoal() { _scheduleCtrl->UpdatePath(EXTERNAL_SPEED); }

	void WalkTowards(Vector3 point) {
		_npc->Input()->SetMoveVec((point - Position()).Flat().Normalized());
		_npc->Input()->IsRunning = false;
	}

	bool _ignorePlayer = true; // else the villager stops while the player stands in front

	std::shared_ptr<gimmick::ScheduleControllerImpl> _scheduleCtrl;
	Task _task = Task::PathMove;
	int _port = -1; // the step at whose place the villager is
	float _avoidNpcTimer = 0;
	float _avoidSign = 1; // to the right
};
BT_NODE(ScheduleSelectorNode)

}

}
