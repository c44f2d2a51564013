#pragma once

#include "engine/world/Component.h"
#include "masterdata/HouseParam.h"
#include "masterdata/PlacementParam.h"
#include "masterdata/ScheduleInfo.h"

#include <memory>

class PathTrack;

namespace chara {
class CharacterBase;
}
namespace evet {
class FastTravelNominator;
}

namespace gimmick {

class CharacterGate;
class CharaScheduleData;
class ScheduleControllerImpl;

// Puts one scheduled villager into the field. Far from the player it walks only their gate along the track.
// When the gate comes into range it has the villager made there, or lets them out of their door; from then on
// their behaviour tree walks them, and the gate follows.
class CharaScheduleController : public Component {
public:
	enum class State { NotActiveArea, ActiveArea, WaitingAppear, Teleport };

	SCHEDULEINFO::Defs ScheduleId() const { return _scheduleId; }
	State GetState() const { return _state; }
	Ref<CharacterGate> Gate() const { return _gate; }
	const ScheduleControllerImpl& Walker() const { return *_scheduleCtrl; }
	bool IsInHouse() const;

	// Called by the manager.
	void ExternalUpdate();
	void RefreshPlacementCondition();
	void ResetSchedule();
	void RequestFastTravel() { Withdraw(); }
	void Terminate();

	void SetupChildCharacterParam();
	void ChangePathTrack(SceneObject& pathObj);

	void OnStart() override;
	static void Publish(Publisher& fields);

private:
	bool IsScheduled() const;
	void UpdateUnseen();
	void UpdateShown();
	void MoveGateToGoal();
	void Withdraw();
	void Begin(State state, Task<> (CharaScheduleController::*change)());

	Task<> AppearNpc();
	Task<bool> ComeOut(Ref<chara::CharacterBase> npc, Ref<evet::FastTravelNominator> door);
	Task<> TeleportNpc();

	Ref<PathTrack> _track;
	Ref<CharacterGate> _gate;
	SCHEDULEINFO::Defs _scheduleId = SCHEDULEINFO::None;
	PLACEMENTPARAM::Defs _placement{}; // whether the villager is in the village at all
	bool _isActive = true;

	std::shared_ptr<ScheduleControllerImpl> _scheduleCtrl;
	CharaScheduleData* _charaScheduleData = nullptr;
	State _state = State::NotActiveArea;
	Ref<Routine> _change; // an appearance or a jump that is under way
};

}
