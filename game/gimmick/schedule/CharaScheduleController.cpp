/*
 * Runs one villager as a small state machine that the manager drives through ExternalUpdate.
 * Unseen, the walker moves the gate along and the house data follows it; once the gate is in
 * range, AppearNpc makes the villager and switches to the shown state. There the gate follows the
 * villager, until a house, the distance or a lost target withdraws them, or a changed step makes
 * them jump. Appearing and jumping are routines held in _change, and Withdraw is the common way
 * back to the unseen state.
 */
#include "game/gimmick/schedule/CharaScheduleController.h"

#include "engine/world/Publish.h"
#include "game/chara/CharacterBase.h"
#include "game/chara/looks/CharacterDitherController.h"
#include "game/event/EventConditionExChecker.h"
#include "game/event/EventManager.h"
#include "game/event/FastTravelNominator.h"
#include "game/field/PartMapManager.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/PlacementController.h"
#include "game/gimmick/gate/CharacterGate.h"
#include "game/gimmick/schedule/CharaScheduleControllerManager.h"
#include "game/gimmick/schedule/CharaScheduleData.h"
#include "game/gimmick/schedule/HouseData.h"
#include "game/gimmick/schedule/ScheduleControllerImpl.h"
#include "masterdata/PlacementParamKeys.h"
#include "masterdata/ScheduleInfoKeys.h"

namespace gimmick {

namespace {

constexpr float doorPause = 3; // seconds for which a villager lets a busy door rest before using it

CharaScheduleControllerManager& Schedules() { return GimmickManager::Instance()->CharaSchedule(); }

}

COMPONENT(CharaScheduleController)

void CharaScheduleController::Publish(Publisher& fields) {
	fields.Required("schedule", &CharaScheduleController::_scheduleId);
	fields.Required("gate", &CharaScheduleController::_gate);
	fields.Optional("track", &CharaScheduleController::_track);
	fields.Optional("placement", &CharaScheduleController::_placement);
	fields.Optional("isActive", &CharaScheduleController::_isActive);
}

void CharaScheduleController::OnStart() {
	_charaScheduleData = Schedules().GetScheduleData(_scheduleId);
	// Without data for the id the controller stays off the manager's list and gets no walker, so
	// the manager doesn't call it.
	if (!_charaScheduleData) return;
	Schedules().AddSchedule(this);
	_scheduleCtrl = std::make_shared<ScheduleControllerImpl>();
	_scheduleCtrl->Initialize(_track, _scheduleId, &Host());
	_scheduleCtrl->UpdateTimeScheduleIdx();
	MoveGateToGoal();
	_charaScheduleData->ResetHouseData();
	RefreshPlacementCondition();
}

void CharaScheduleController::RefreshPlacementCondition() {
	const bool isPlaced = PlacementController::CheckPlacementCondition(_placement, &Host());
	// The villager has to be withdrawn here, because the manager's update passes over an inactive
	// host and wouldn't do it later.
	if (!isPlaced) Withdraw();
	Host().SetActive(isPlaced);
	_gate->SetActiveMapIconUpdate(isPlaced);
	_gate->UpdateMapIcon();
}

void CharaScheduleController::ResetSchedule() {
	const bool isIndoors = _charaScheduleData->CurHouseId() != HOUSEPARAM::None;
	_scheduleCtrl->Reset(_charaScheduleData->CurrentScheduleId(), isIndoors);
	// Somebody in plain sight who is outdoors, has a day and is in range stays there, and just the
	// walker starts over. The others go back to the unseen state, with the gate at the new goal.
	if (_state == State::ActiveArea && !isIndoors && IsScheduled() && _gate->IsInActiveRange()) return;
	Withdraw();
	MoveGateToGoal();
}

void CharaScheduleController::Terminate() {
	Withdraw();
	_gate->DestroyNpc();
}

void CharaScheduleController::SetupChildCharacterParam() { _gate->SetupChildCharacterParam(); }

void CharaScheduleController::ChangePathTrack(SceneObject& pathObj) {
	if (!pathObj.Get<PathTrack>()) return;
	_track = pathObj.Get<PathTrack>();
	// Before OnStart there is no walker yet; the track is kept and OnStart hands it over.
	if (!_scheduleCtrl) return;
	_scheduleCtrl->Initialize(_track, _scheduleId, &Host());
	ResetSchedule();
}

// The frame.

bool CharaScheduleController::IsScheduled() const {
	return _charaScheduleData->CurrentScheduleId() != NPCSCHEDULEPARAM::None;
}

bool CharaScheduleController::IsInHouse() const {
	// A house id alone isn't enough: ResetHouseData already names the house that a step sets out
	// from, while the villager still has the way before them.
	return _scheduleCtrl->InHouseIdx() >= 0 ||
		   (_charaScheduleData->CurHouseId() != HOUSEPARAM::None && _scheduleCtrl->Arrived());
}

void CharaScheduleController::ExternalUpdate() {
	if (!_isActive || !_gate || !_gate->IsInitialized()) return;
	// A guest of a festival has a gate of their own there, which tells the map, while their everyday self is indoors.
	const bool isGuest = IsInHouse() && evet::EventManager::Instance()->ExChecker().IsTournamentBusy();
	_gate->SetActiveMapIconUpdate(IsScheduled() && !isGuest);
	_gate->UpdateMapIcon();
	// Tells the manager that this villager was walked in this frame. Without the mark it would
	// count them as arrived and put them into the step's house.
	_charaScheduleData->IsDirty = true;
	if (_state == State::NotActiveArea) {
		UpdateUnseen();
	} else if (_state == State::ActiveArea) {
		UpdateShown();
	} else if (!_change || !_change->IsRunning()) {
		Withdraw(); // the jump is over, or the appearance has come to nothing
	}
}

void CharaScheduleController::UpdateUnseen() {
	ScheduleControllerImpl& walker = *_scheduleCtrl;
	walker.UpdateTimeScheduleIdx();
	if (!walker.Arrived()) {
		walker.UpdatePath();
		const auto facing = walker.GetForwardQuaternion(Vector3::Up);
		// Just the turn about the vertical axis is taken over, so the gate stays upright on a
		// slope.
		if (facing) _gate->SetRotate(Quaternion::Euler(0, facing->EulerAngles().y, 0));
	}
	MoveGateToGoal();

	// A villager whose step has brought them indoors is listed there before anybody could see them outside.
	if (walker.Arrived()) _charaScheduleData->UpdateHouseData(false, true);
	if (IsScheduled() && !IsInHouse() && _gate->CanCreate() && _gate->IsInActiveRange()) {
		return Begin(State::WaitingAppear, &CharaScheduleController::AppearNpc);
	}
	if (PartMapManager::Instance()->IsFieldMap()) {
		_charaScheduleData->UpdateHouseData(false, walker.Arrived());
	} else {
		// Off the field map, somebody on the way to another house stays listed in the old one
		// until they arrive. UpdateHouseData would have them in no house meanwhile.
		_charaScheduleData->UpdateHouseDataInHouse(walker.Arrived());
	}
	_gate->DestroyNpc();
}

void CharaScheduleController::UpdateShown() {
	ScheduleControllerImpl& walker = *_scheduleCtrl;
	// These are read before the walker moves on to the clock's step, since the checks below
	// compare the state before with the state after.
	const bool hadArrived = walker.Arrived(), hadGoneIn = walker.InHouseIdx() >= 0;
	const NPCSCHEDULEPARAM::Defs day = walker.ScheduleParamId();
	walker.UpdateTimeScheduleIdx();
	if (walker.IsChangedScheduleIdx()) walker.OnScheduleChangedCallback();
	// A change of flags puts everybody back into the house that they set out from, also those in plain sight. Whoever
	// has come to a door goes in by themselves.
	_charaScheduleData->UpdateHouseData(false, false);

	if (hadGoneIn || !_gate->Target() || !IsScheduled()) return Withdraw();
	// Whoever had finished the old step walks on from there. A villager still on the way, or one
	// whose whole day was exchanged, is too far from the new step's start and jumps.
	if (walker.IsChangedScheduleIdx() && (!hadArrived || day != walker.ScheduleParamId())) {
		_charaScheduleData->ResetHouseData();
		return Begin(State::Teleport, &CharaScheduleController::TeleportNpc);
	}
	// During an event neither a house nor the distance takes the villager away, and the gate
	// doesn't follow. The checks above still apply.
	if (_gate->Chara()->InEvent) return;
	if (IsInHouse() || !_gate->IsInActiveRange()) return Withdraw();
	if (_gate->IsHiddenByEvent()) _gate->HideCharaInEvent();
	_gate->SetPos(_gate->Target()->Position());
}

void CharaScheduleController::MoveGateToGoal() {
	if (_scheduleCtrl->HasTrack()) _gate->SetPos(_scheduleCtrl->CurrentGoal());
}

// Coming and going.

void CharaScheduleController::Withdraw() {
	// The routine is stopped first; an appearance left running would set ActiveArea later for a
	// villager who has been withdrawn.
	if (_change) _change->Stop();
	_state = State::NotActiveArea;
	_gate->DeactivateNpcImmediate();
}

void CharaScheduleController::Begin(State state, Task<> (CharaScheduleController::*change)()) {
	// The state is set before the routine starts, so that it can't overwrite a state that the
	// routine sets itself.
	_state = state;
	_change = StartRoutine((this->*change)());
}

Task<> CharaScheduleController::AppearNpc() {
	// The house is looked up before the waits, because leaving it clears the current id. Null
	// means that the villager starts outdoors and needs no door.
	HouseData* house = Schedules().GetHouseData(_charaScheduleData->CurHouseId());
	_scheduleCtrl->OutHouse();
	if (_gate->Target() && !_gate->IsCreating()) {
		_gate->ActivateNpc();
	} else {
		_gate->CreateNpc(_scheduleCtrl, false).Forget();
		co_await Until([this] { return !_gate->IsCreating(); });
	}
	const Ref<chara::CharacterBase> npc = _gate->Chara();
	// The state is still WaitingAppear here, so the next ExternalUpdate finds the routine ended
	// and withdraws. The same happens when ComeOut returns false.
	if (!npc) co_return;

	if (house) {
		if (house->FastTravelNominator() && !co_await ComeOut(npc, house->FastTravelNominator())) co_return;
		_charaScheduleData->ExitExternal();
		// The current house may have been changed during the waits, for instance by a refresh of
		// the conditions, so the house found at the start is left explicitly too.
		house->Exit(_scheduleId);
		_scheduleCtrl->ReStart();
	}
	co_await _gate->FadeIn();
	_scheduleCtrl->TargetChara = _gate->Target();
	_state = State::ActiveArea;
}

// False when the villager or the door has gone while the door was busy.
Task<bool> CharaScheduleController::ComeOut(Ref<chara::CharacterBase> npc, Ref<evet::FastTravelNominator> door) {
	if (!door->IsEnableDoor()) {
		npc->Disable();
		do {
			co_await Until([=] { return !door || door->IsEnableDoor(); });
			// Somebody else may take the door during the pause, therefore the loop asks again
			// afterwards.
			co_await Seconds(doorPause);
		} while (door && !door->IsEnableDoor());
		if (!npc || !door) co_return false;
		npc->Enable();
	}
	door->PlayDoorAnim(false);
	npc->SetPos(door->ExitPointPos());
	npc->TurnToNoAnim(door->ExitLookAtPos());
	if (door->DoorType() == evet::DoorType::SingleDoor) npc->ChangeState(ACTIONSTATEID::OpenSingleDoorExit);
	if (door->DoorType() == evet::DoorType::DoubleDoor) npc->ChangeState(ACTIONSTATEID::OpenDoubleDoorExit);
	co_return true;
}

// The villager is made anew where the step begins.
Task<> CharaScheduleController::TeleportNpc() {
	const Ref<chara::CharacterBase> npc = _gate->Chara();
	npc->DitherCtrl()->StartDitherVanish(chara::CharacterBase::DEFAULT_DITHER_TIME).Forget();
	co_await Until([=] { return !npc || npc->DitherCtrl()->IsFinished(); });
	_gate->DestroyNpc();
	// The state stays Teleport until the next ExternalUpdate sees that the routine is over and
	// withdraws. From then on UpdateUnseen can let the villager appear again.
	_scheduleCtrl->ReStart();
}

}
