// The nodes that take a character to a point, along a track, about at random, and after the player.

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/barn/AnimalHouseManager.h"
#include "game/chara/CharacterInputBase.h"
#include "game/chara/ai/AIBase.h"
#include "game/chara/ai/AICommonParam.h"
#include "game/chara/ai/BehaviorTreeAsset.h"
#include "game/chara/ai/BehaviorTreeController.h"
#include "game/chara/ai/NodeRegistration.h"
#include "game/chara/ai/nodes/MoveNodeBase.h"
#include "game/chara/ai/nodes/Timer.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/gimmick/gate/CharacterGate.h"
#include "game/player/PlayerManager.h"

namespace bt {

namespace {

// The ground within five metres below a point, or else the fallback.
Vector3 GroundBelow(Vector3 point, Vector3 fallback) {
	const auto ground = Physics::Raycast(point, Vector3::Down, 5, Layers::Mask({"Stage", "StageObject"}));
	return ground ? ground->point : fallback;
}

// To a point, or to where a named object stood when the tree was built.
class MoveToNode : public MoveNodeBase {
public:
	static void Publish(Publisher& fields) {
		MoveNodeBase::Publish(fields);
		fields.Optional("position", &MoveToNode::_goalPos);
		fields.Optional("target", &MoveToNode::_goalEntityName);
	}

protected:
	void OnInitialize() override {
		MoveNodeBase::OnInitialize();
		const Ref<SceneObject> target = _goalEntityName.empty() ? nullptr : World::FindObject(_goalEntityName);
		if (target) _goalPos = target->Position();
	}
	void OnStart() override {
		_goal = GroundBelow(_goalPos, _goalPos);
		MoveNodeBase::OnStart();
	}

	Vector3 _goalPos;

private:
	std::string _goalEntityName;
};
BT_NODE(MoveToNode)

// The same in a straight line, to within a metre, whatever the player does.
class MoveToNodeWithoutNavi : public MoveToNode {
	void OnStart() override {}
	Status OnUpdate() override {
		if (!_npc) return Status::Failure;
		const Vector3 way = _goalPos - _owner->Position();
		if (way.Flat().SqrLength() <= 1) return Status::Success;
		Steer(way);
		return Status::Running;
	}
};
BT_NODE(MoveToNodeWithoutNavi)

// Round and round a path track that lies below the character's gate.
class PathMoveNode : public MoveNodeBase {
public:
	static void Publish(Publisher& fields) {
		MoveNodeBase::Publish(fields);
		fields.Optional("path", &PathMoveNode::_pathObjectName);
		fields.Optional("startIdx", &PathMoveNode::_startIdx);
	}

private:
	std::optional<PathCursor>& Cursor() const { return _npc->AI()->BehaviorTree().NavInfoContainer; }

	void OnInitialize() override {
		MoveNodeBase::OnInitialize();
		const Ref<SceneObject> gate = _owner->Parent();
		if (!_npc || Cursor() || !gate || !gate->Get<gimmick::CharacterGate>()) return;
		const Ref<SceneObject> path = gate->Find(_pathObjectName);
		if (path && path->Get<PathTrack>()) Cursor().emplace(path->Get<PathTrack>(), _startIdx, 0);
	}
	void OnStart() override {
		if (!_npc || !Cursor()) return;
		Cursor()->SetSpeed(_moveCtrl.IsRunning ? _npc->Param().run_speed : _npc->Param().walk_speed);
		UpdatePath();
	}
	Status OnUpdate() override {
		if (!_npc || !Cursor()) return Status::Failure;
		if ((_goal - _owner->Position()).Flat().SqrLength() <= 1) UpdatePath();
		Steer((_goal - _owner->Position()).Flat());
		return Status::Running;
	}
	void UpdatePath() {
		Cursor()->Advance(Time::Delta());
		_goal = Cursor()->Position();
	}

	std::string _pathObjectName;
	int _startIdx = 0;
};
BT_NODE(PathMoveNode)

// One walk to a random point within `radius` metres of where the character began. It fails when it gets
// nowhere, or bumps into somebody.
class RandomMoveNode : public MoveNodeBase {
public:
	static void Publish(Publisher& fields) {
		MoveNodeBase::Publish(fields);
		fields.Optional("radius", &RandomMoveNode::_radius);
		fields.Optional("useGravity", &RandomMoveNode::_useGravity);
		fields.Optional("timeOut", &RandomMoveNode::_timeOut);
	}
	void OnCollisionEnter(Ref<Collider> contact) override {
		_isHitChara |= contact && contact->Host().Get<chara::NpcCharacter>();
	}

protected:
	void OnStart() override {
		_isHitChara = false;
		_prePosition = _owner->Position();
		_stuck.Start(_timeOut, 0);
		_goal = _npc ? DecideGoal() : _owner->Position();
		MoveNodeBase::OnStart();
	}
	Status OnUpdate() override { return CheckStuck() || _isHitChara ? Status::Failure : MoveNodeBase::OnUpdate(); }

	float _radius = 5;

private:
	Vector3 DecideGoal() const {
		const float angle = Random::Value() * 2 * Pi;
		const float distance = Random::Value() * _radius;
		Vector3 goal = _npc->AI()->FirstPos() + Vector3{std::sin(angle), 0, std::cos(angle)} * distance;

		// The ray runs at the height of a knee, or level ground would count as a wall.
		const Ref<CapsuleCollider> body = _owner->Get<CapsuleCollider>();
		const float clearance = body ? 2 * body->Radius() : 1.5f;
		const Vector3 knee = Vector3::Up * 0.3f, from = {_prePosition.x, goal.y, _prePosition.z};
		const auto wall = Physics::Raycast(from + knee, goal - from, distance + clearance);
		if (wall) goal = wall->point - knee + wall->normal * clearance;
		return _useGravity ? GroundBelow(goal + Vector3::Up, goal) : goal;
	}

	bool CheckStuck() {
		if ((_owner->Position() - _prePosition).SqrLength() <= 1) return _stuck.Update();
		_prePosition = _owner->Position();
		_stuck.Start(_timeOut, 0);
		return false;
	}

	float _timeOut = 1; // seconds in which it has to get a metre on
	bool _useGravity = true;
	bool _isHitChara = false;
	Vector3 _prePosition;
	Timer _stuck;
};
BT_NODE(RandomMoveNode)

// Wanders and rests for `time` seconds, for ever. Meanwhile the character is light, and easily pushed aside.
class RandomMoveLoopNode : public RandomMoveNode {
public:
	static void Publish(Publisher& fields) {
		RandomMoveNode::Publish(fields);
		fields.Optional("time", &RandomMoveLoopNode::_time);
		fields.Optional("variant", &RandomMoveLoopNode::_variant);
		fields.Optional("useCommonParam", &RandomMoveLoopNode::_useCommonParam);
	}
	void Abort() override {
		RevertMass();
		RandomMoveNode::Abort();
	}

private:
	static constexpr float MASS_LOSE_RATE = 0.1f;

	void OnInitialize() override {
		RandomMoveNode::OnInitialize();
		const auto common =
			_useCommonParam && _owner->Parent() ? _owner->Parent()->GetBelow<chara::AICommonParam>() : nullptr;
		if (!common) return;
		_radius = common->Radius;
		_time = common->Time;
		_variant = common->Variant;
	}
	void OnStart() override {
		SetOut();
		if (!_npc || !_npc->Rig() || _npc->IsChild()) return;
		_cacheMass = _npc->Rig()->Mass();
		_npc->Rig()->SetMass(*_cacheMass * MASS_LOSE_RATE);
	}
	Status OnUpdate() override {
		if (_isResting) {
			if (_timer.Update() || IsOutOfRadius()) SetOut();
		} else if (RandomMoveNode::OnUpdate() != Status::Running) {
			_timer.Start(_time, _variant);
			_isResting = true;
		}
		return Status::Running;
	}

	void SetOut() {
		_moveCtrl.ResetNavMeshAgent();
		RandomMoveNode::OnStart();
		_isResting = false;
	}
	bool IsOutOfRadius() const { return _npc && Distance(_npc->AI()->FirstPos(), _owner->Position()) > _radius; }
	void RevertMass() {
		if (_cacheMass && _npc) _npc->Rig()->SetMass(*_cacheMass);
		_cacheMass.reset();
	}

	float _time = 1, _variant = 0;
	bool _useCommonParam = false; // radius and rest are those of the gate's AICommonParam
	bool _isResting = false;
	Timer _timer;
	std::optional<float> _cacheMass;
};
BT_NODE(RandomMoveLoopNode)

// An animal follows the player, no farther than `limitDistance` from where it began, until its barn is called
// in or let out. Having caught up, it turns to the player for a moment and stands.
class FollowNode : public MoveNodeBase {
public:
	static void Publish(Publisher& fields) {
		MoveNodeBase::Publish(fields);
		fields.Optional("limitDistance", &FollowNode::_limitDistance);
	}

private:
	float GetTime() const { return _moveCtrl.IsRunning ? 0.5f : 1; }

	bool CheckKeeping() const {
		const farm::AnimalHouseData* barn = AnimalHouseManager::HouseOf(*_npc);
		return !barn || barn->IsGrazing != AnimalHouseManager::ExistsInstanceImpl();
	}

	void OnStart() override {
		MoveNodeBase::OnStart();
		_turnTime = GetTime();
	}
	Status OnUpdate() override {
		if (!_npc) return Status::Failure;
		if (!CheckKeeping()) return Status::Success;
		if (const auto player = PlayerManager::Instance()->PlayerObject()) {
			_moveCtrl.ResetNavMeshAgent();
			_moveCtrl.SetGoal(_goal = player->Position());
		}
		if (_limitDistance > 0 && (_goal - _npc->AI()->FirstPos()).Flat().Length() > _limitDistance)
			return Status::Running;

		MoveNodeBase::OnUpdate();
		if (_asset->RangeChecker().IsNear) {
			FacePlayer();
		} else {
			_turnTime = GetTime();
		}
		return Status::Running;
	}
	void FacePlayer() {
		_npc->Input()->Speed = 0;
		if (_turnTime <= 0) return;
		_npc->Input()->SetMoveVec((_goal - _owner->Position()).Normalized());
		_turnTime -= Time::Delta();
	}

	float _limitDistance = -1;
	float _turnTime = 0;
};
BT_NODE(FollowNode)

}

}
