// How mounts run in a race: the player's by the rider's action state, a rival's by a node of its behaviour tree.

#include "engine/base/Curve.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "game/barn/AnimalContainer.h"
#include "game/barn/AnimalData.h"
#include "game/chara/CharacterInputBase.h"
#include "game/chara/ai/NodeRegistration.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/contests/TournamentManager.h"
#include "game/contests/riding/RidingTournament.h"
#include "game/contests/riding/RidingTournamentStamina.h"
#include "game/core/debug/DebugInfoDisplay.h"
#include "game/core/debug/IDebugRoot.h"
#include "game/player/actionstate/RidingStates.h"
#include "masterdata/AnimalRiding.h"

namespace {

constexpr Vector3 ALONG_THE_COURSE{1, 0, 0};

enum class Leg { Running, Arrived, Finished }; // to the goal, beyond it, and at rest

tournament::RidingTournament& Race() { return *tournament::TournamentManager::Instance()->RidingTournament(); }

Leg LegOf(const tournament::RidingContainer* rider) {
	return !rider || rider->HasRunOut() ? Leg::Finished : rider->IsGoal ? Leg::Arrived : Leg::Running;
}

}

namespace chara {

// A boost speeds the player's mount up for a moment. Then it falls back to what its stamina allows.
class ActionStateRidingTournamentMove : public ActionStateRidingMove {
public:
	void Begin() override {
		ActionStateRidingMove::Begin();
		Mount()->Input()->IsLockedUpdate = true;
		if (!_ownerIsPlayer) return;
		const AnimalData& mount = AnimalContainer::Of(Mount())->AnimalData();
		const ANIMALRIDING& row = farm::RidingParamOf(mount.CharaId());
		_maxSpeed = mount.RideSpeed();
		_curSpeed = row.riding_tournament_min_speed;
		_accel = row.acceleration;
		_remainTime = -1;
		_stamina = Race().GetRideInfo(_owner)->Stamina;
		_stamina->TouchCallback = [this, boost = row.acceleration_time] { _remainTime = boost; };
	}

	void OnFixedUpdate(float dt) override {
		const Leg leg = LegOf(Race().GetRideInfo(_owner));
		if (leg == Leg::Finished || !Mount()) return;
		if (leg == Leg::Running) UpdateRunning(dt);
		// A rival takes its pace from the mount, anew in each step.
		_owner->Input()->IsRunning = _ownerIsPlayer && (leg == Leg::Running || _curSpeed > 0.5f * _maxSpeed);
		if (!_ownerIsPlayer) return;
		CharacterInputBase& reins = *Mount()->Input();
		reins.SetMoveVec(ALONG_THE_COURSE);
		reins.IsRunning = true;
		reins.Speed = _curSpeed;
	}

	void End() override {
		if (Mount()) {
			Mount()->Input()->IsLockedUpdate = false;
			Mount()->Input()->IsRunning = false;
			Mount()->Input()->Speed = -1;
		}
		if (_stamina) _stamina->TouchCallback = nullptr;
		_owner->Input()->IsRunning = false;
		ActionStateRidingMove::End();
	}

	bool IsFinished() const override { return LegOf(Race().GetRideInfo(_owner)) == Leg::Finished; }

	void OnDisplayInfo() override {
		const auto debug = IDebugRoot::Instance();
		if (!debug->IsDispInfo() || !debug->IsDispTournamentInfo()) return;
		debug->DebugInfoDisplay().AddTextL(Format("Current Speed {}[m/s]\n", _curSpeed));
	}

private:
	void UpdateRunning(float dt) {
		ActionStateRidingMove::OnFixedUpdate(dt);
		if (!_ownerIsPlayer) return;
		const float cruise = _maxSpeed * _stamina->StaminaParamList().at(_stamina->Phase())._cruise;
		if (_remainTime >= 0) {
			_remainTime -= dt;
			_curSpeed = Min(_curSpeed + _accel * dt, _maxSpeed);
		} else if (_curSpeed >= cruise) {
			_curSpeed = Max(_curSpeed - _accel * dt, cruise);
		}
	}

	Ref<tournament::RidingTournamentStamina> _stamina;
	float _maxSpeed = 0, _curSpeed = 0; // metres a second
	float _accel = 0;                   // metres a second, each second
	float _remainTime = -1;             // seconds left of a boost
};
ACTION_STATE(RidingTournamentMove)

}

namespace bt {

// Runs the course at a pace that is drawn at the start, and that a curve shapes along the way.
class RidingTournamentEnemyNode : public ActionNode {
public:
	static void Publish(Publisher& node) {
		ActionNode::Publish(node);
		node.Required("curve", &RidingTournamentEnemyNode::_curve);
	}

private:
	void OnStart() override {
		const tournament::RidingContainer* rider = Race().GetRideInfo(_npc);
		if (!rider) return;
		const tournament::TournamentNpcData& lane = rider->NpcData;
		_baseSpeed =
			(rider->GoalX - rider->StartX) / lane._aimGoalTime * (1 + Random::Range(-lane._variance, lane._variance));
	}

	Status OnUpdate() override {
		const tournament::RidingContainer* rider = Race().GetRideInfo(_npc);
		const Leg leg = LegOf(rider);
		if (leg == Leg::Finished || (leg == Leg::Running && !Race().IsPlaying())) return Status::Running;
		chara::CharacterInputBase& reins = *_npc->Input();
		reins.SetMoveVec(ALONG_THE_COURSE);
		reins.IsRunning = true;
		reins.Speed = _curve.Evaluate(Clamp01(rider->Progress())) * _baseSpeed;
		return Status::Running;
	}

	Curve _curve;         // a factor above 0, by the share of the course that lies behind
	float _baseSpeed = 0; // metres a second
};
BT_NODE(RidingTournamentEnemyNode)

}
