/*
 * A call lives in the player's riding controller as FluteAnimal and FlutePos, and OnStart(),
 * OnUpdate() and Abort() first ask Caller() whether it still stands. OnStart() settles gait and
 * goal, then OnUpdate() shifts the goal as needed and lets the base class walk the path. Arrival,
 * a player who gets too far away, or no progress ends the call through EndCall().
 */
#include "engine/base/Time.h"
#include "game/barn/AnimalContainer.h"
#include "game/barn/ride/PlayerRideController.h"
#include "game/chara/ai/AIBase.h"
#include "game/chara/ai/NodeRegistration.h"
#include "game/chara/ai/nodes/MoveNodeBase.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/core/state/GameInfo.h"
#include "game/event/EventManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/player/PlayerManager.h"
#include "masterdata/AnimalRiding.h"
#include "masterdata/EventList.h"
#include "masterdata/SubAreaType.h"

#include <algorithm>

namespace bt {

// Brings the mount that the flute has called to where it was blown, or to the player if it loves them. A player
// who has waited there mounts at once.
class MountRunToPlayerNode : public MoveNodeBase {
public:
	void Abort() override {
		MoveNodeBase::Abort();
		if (Caller()) EndCall();
	}

private:
	static constexpr int32_t FOLLOWING_LOVE = 80;
	static constexpr float ARRIVAL = 2.5f, FARTHEST = 30;       // metres
	static constexpr float CHECK_TIME = 0.5f, LEAST_WAY = 0.1f; // It gives up when it gets no farther in that time.

	// The player's riding, while this is the animal that it has called.
	chara::PlayerRideController* Caller() const {
		const Ref<chara::Player> player = PlayerManager::Instance()->Player();
		auto* riding = player ? static_cast<chara::PlayerRideController*>(player->RideCtrl()) : nullptr;
		// The test of _npc keeps a missing character from matching an empty FluteAnimal. Once
		// another animal is called this gives null, so the node fails without touching the new
		// call.
		return riding && _npc && riding->FluteAnimal == _npc ? riding : nullptr;
	}
	chara::AnimalContainer& Mount() const { return *chara::AnimalContainer::Of(_npc); }

	void OnStart() override {
		if (!Caller()) return;
		const auto area = TableAccessor::SubAreaType()->area_type(GameInfo::Instance()->PlayerInfo().CurSubArea);
		_run = area == 0 || !std::ranges::count(farm::RidingParamOf(_npc->_characterParam).stop_area, area);
		_canFollow = Mount().AnimalData().Love() >= FOLLOWING_LOVE;
		_goal = Caller()->FlutePos;
		_moveCtrl.Distance = ARRIVAL;
		MoveNodeBase::OnStart();
		_hasComeNear = false;
		_timer = 0;
		_oldPos = _owner->Position();
		Mount().PlaySound();
	}

	Status OnUpdate() override {
		if (!Caller()) return Status::Failure;
		const Ref<chara::Player> player = PlayerManager::Instance()->Player();
		const float distance = Distance(player->Position(), _owner->Position());
		// Called from 50 metres, a mount that follows isn't given up at once. After it has been
		// within 30, a player at 31 ends the call.
		_hasComeNear |= distance <= FARTHEST; // a mount may be called from farther away
		if (_canFollow && _hasComeNear && distance > FARTHEST) {
			EndCall();
			return Status::Failure;
		}
		const Vector3 goal = _canFollow ? player->Position() : Caller()->FlutePos;
		// A followed player has to get over a metre from the last goal before a new path is asked
		// for; small steps add up, as _goal stays put meanwhile. The flute's place counts as new
		// on any change.
		if (Distance(goal, _goal) > (_canFollow ? 1 : 0)) _moveCtrl.SetGoal(_goal = goal);
		_moveCtrl.IsRunning = _run;
		const Status status = MoveNodeBase::OnUpdate();
		Mount().UpdatePartMapId();
		// Being near the player is enough, even if the path's end is elsewhere or the base class
		// is holding the mount still.
		if (status != Status::Success && distance > ARRIVAL) {
			if (!IsStuck()) return status;
			Mount().PlaySound();
		} else if (Caller()->CanAutoRide() && player->CanEnterButtonEvent()) {
			evet::EventManager::Instance()->AddNextEvent(EVENTLIST::Ride, _owner);
		}
		EndCall();
		return Status::Success;
	}

	bool IsStuck() {
		_timer += Time::Delta();
		if (_timer <= CHECK_TIME) return false;
		// The surplus is kept: at 0.52 seconds the next check starts from 0.02.
		_timer -= CHECK_TIME;
		return Distance(std::exchange(_oldPos, _owner->Position()), _owner->Position()) < LEAST_WAY;
	}
	void EndCall() {
		// Nodes that wander around FirstPos() now do so from here. Caller() must still be valid,
		// and gives null afterwards.
		_npc->AI()->SetFirstPos(_owner->Position());
		Caller()->FluteAnimal = nullptr;
	}

	bool _canFollow = false, _run = true, _hasComeNear = false;
	float _timer = 0;
	Vector3 _oldPos;
};
BT_NODE(MountRunToPlayerNode)

}
