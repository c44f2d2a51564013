/*
 * Runs a race on mounts as a state machine: OnTournamentUpdate first advances the race, then lets
 * NextState and ChangeState move on. MountAll seats the riders and UnRideAction dismounts the
 * player, both as tasks in _riderTask, whose end the states wait for. Each rider is an entry of
 * _rideContainer, the player first, and UpdateRace adds a row to _results when one passes the
 * goal. _isRetired covers a race that failed to start as well as one given up, and such a race
 * brings neither a win nor a ceremony.
 */
#include "game/contests/riding/RidingTournament.h"

#include "engine/base/Failure.h"
#include "engine/base/Text.h"
#include "engine/base/Time.h"
#include "engine/input/InputActions.h"
#include "engine/world/Publish.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/barn/ride/PlayerRideController.h"
#include "game/chara/ai/AIBase.h"
#include "game/chara/ai/BehaviorTreeAsset.h"
#include "game/chara/ai/BehaviorTreeController.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/contests/TournamentInfo.h"
#include "game/contests/TournamentManager.h"
#include "game/contests/riding/RidingTournamentStamina.h"
#include "game/contests/riding/UIRidingTournament.h"
#include "game/core/state/GameInfo.h"
#include "game/gimmick/GimmickManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/player/camera/CameraManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIPauseUtil.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/UIIngameButtons.h"
#include "masterdata/CommonDialogParam.h"
#include "masterdata/MenuOpenState.h"
#include "masterdata/RidingTournamentParam.h"
#include "masterdata/TournamentEnemyParam.h"
#include "masterdata/UIAssetPath.h"

namespace tournament {

namespace {

using Actions = InputSystemManager::ActionSetId;

constexpr int RIVAL_SLOTS = 3;

Ref<chara::Player> ThePlayer() { return PlayerManager::Instance()->Player(); }
void Use(Actions actions) { InputSystemManager::Instance()->SwitchCurrentActionMap(actions); }

bool IsGivingUp() {
	return InputSystemManager::Instance()
		->GetActionMap(Actions::RidingTournament)
		->Find("Cancel")
		->WasPressedThisFrame();
}

}

COMPONENT(RidingTournament)
void RidingTournament::Publish(Publisher& contest) { contest.Required("stamina", &RidingTournament::_stamina); }

// What others ask.

const RIDINGTOURNAMENTPARAM& RidingTournament::Param() const {
	return TableAccessor::RidingTournamentParam()->Item(_tournamentId);
}

CHARACTERPARAM::Defs RidingTournament::RivalIn(int slot) const {
	return CheckChildhoodFriend(TableAccessor::TournamentEnemyParam()->chara_id(Param().result_data[slot].chara_id));
}

// Finds an entry by rider or by mount, because a rival's behaviour tree runs on the mount and asks
// with it. The pointer is good until _rideContainer is cleared; null means that the character
// isn't in the race.
const RidingContainer* RidingTournament::GetRideInfo(Ref<chara::CharacterBase> chara) const {
	for (const RidingContainer& rider : _rideContainer) {
		if (rider.Chara == chara || rider.RideAnimal.Get() == chara.Get()) return &rider;
	}
	return nullptr;
}

int RidingTournament::GetEnemyIdxFromCharaId(Character charaId) const {
	for (int slot = 0; slot < RIVAL_SLOTS; slot++) {
		if (RivalIn(slot) == charaId) return slot;
	}
	// An unknown character gives 0 too, so the result alone can't tell it from the first rival.
	return 0;
}

std::string RidingTournament::MountNameOf(Character rider) const {
	if (rider != PlayerId())
		return UIUtil::Message(Param().result_data[GetEnemyIdxFromCharaId(rider)].ride_animal_name);
	// A null animal, whether borrowed or not found, leads to the name of the borrowed mount.
	const farm::Animal own = IsBorrow() ? nullptr : GameInfo::Instance()->AnimalHosueInfo().GetAnimalData(_animalId);
	return own ? own->Name() : UIUtil::Message(Param().borrow_ride_animal_name);
}

// Cuts the hundredths off rather than rounding them. 83.5 becomes 1:23:50: 83 / 60 gives 1 minute,
// the remainder 23 seconds, and 0.5 * 100 the last part.
std::string RidingTournament::GetTimeToString(float time) {
	const int seconds = int(time);
	return Format("{}:{:02}:{:02}", seconds / 60, seconds % 60, int((time - float(seconds)) * 100));
}

void RidingTournament::OnDisplayInfo() const { _stamina->OnDisplayInfo(); }

// Start and end.

void RidingTournament::StartTournament(int tournamentId) {
	TournamentControllerBase::StartTournament(tournamentId);
	_timeCount = 0;
	GameInfo::Instance()->SetMenuOpenState(MENUOPENSTATE::Tournament_Common);
	const auto manager = TournamentManager::Instance();
	manager->HideIngame_HP();
	manager->HideIngame_Date();
	manager->HideIngame_Log();
	ChangeState(State::StartFadeOut);
}

// The rivals go with the course, or they would stand about in the village during the ceremony.
void RidingTournament::PreFinishTornament() {
	Remove(_uiRiding);
	Remove(_info);
	_stamina->Terminate();
	for (RidingContainer& rider : _rideContainer) {
		// The player must outlive the race, so only rivals are destroyed. Their entries stay in
		// _rideContainer until FinishTornament clears it.
		if (rider.Chara && !rider.Chara->IsPlayer()) rider.Terminate();
	}
}

void RidingTournament::FinishTornament() {
	TournamentControllerBase::FinishTornament();
	GameInfo::Instance()->SetMenuOpenState(MENUOPENSTATE::ALL_OPEN);
	Use(Actions::Player);
	UIIngame::Instance()->ShowFieldUI();
	UIIngame::Instance()->CommonButton().RemoveButton();
	_rideContainer.clear();
	_state = State::Wait;
}

void RidingTournament::GoTitle() {
	// Stopped first, or a waiting task could go on with riders and a screen that are about to be
	// removed.
	_riderTask.Stop();
	if (const auto player = ThePlayer(); player && player->IsRiding()) {
		player->ChangeState(ACTIONSTATEID::Wait);
		player->RideCtrl()->UnRideEnd();
	}
	CameraManager::Instance()->ChangeSwtichMode(cam::CameraMode::OverrHead);
	PreFinishTornament();
	TournamentControllerBase::GoTitle();
}

// States.

void RidingTournament::OnTournamentUpdate() {
	// Comes before NextState, so that the last arrival ends the race in the same update.
	if (IsPlaying()) UpdateRace();
	if (const State next = NextState(); next != _state) ChangeState(next);
	// Asked after the change of state, which may have made or removed the screen.
	if (_uiRiding) _uiRiding->ExternalUpdate(Time::Delta());
}

RidingTournament::State RidingTournament::NextState() const {
	const auto once = [this](bool isOver, State next) { return isOver ? next : _state; };
	using enum State;
	// clang-format off
	switch (_state) {
	case StartFadeOut:       return once(IsFadeOver(), StartingFastTravel);
	case StartingFastTravel: return once(HasArrived(), Starting);
	// _isRetired is still true here if MountAll failed, and the contest then goes home without a
	// race.
	case Starting:           return once(_riderTask.IsDone(), _isRetired ? PlayFinished : PlayOpeningEvent);
	case PlayOpeningEvent:   return once(IsEventOver(), Ready);
	case Ready:              return once(!_uiRiding->IsReady(), PlayNow);
	// The race lasts until every rider has a row, so with the player and two rivals it ends at the
	// third arrival, even if the player came first.
	case PlayNow:            return _results.size() >= _rideContainer.size() ? PlayEnd : once(IsGivingUp(), RetiredDialog);
	case PlayEnd:            return once(!_uiRiding->IsFinish() && !_uiRiding->IsResult(), PlayFinishing);
	case PlayTimeUp:         return once(!_uiRiding->IsTimeUp() && !_uiRiding->IsResult(), PlayFinishing);
	case PlayFinishing:      return once(IsFadeOver(), PlayFinished);
	case PlayFinished:       return once(_riderTask.IsDone(), ReturnVillage);
	case ReturnVillage:      return once(HasArrived(), Ceremony);
	case Ceremony:           return once(IsEventOver(), Finishing);
	case Finishing:          return once(IsFadeOver(), Finished);
	default:                 return _state;
	}
	// clang-format on
}

void RidingTournament::ChangeState(State state) {
	using enum State;
	// Set first, since FinishTornament changes it to Wait during the work of Finished.
	_state = state;
	switch (state) {
	case StartFadeOut:
		StartBGM();
		return FadeOut();
	case StartingFastTravel:
		KeepBlack(true);
		return Travel(Param().start_fast_travel);
	case Starting:
		return SetUpCourse();
	case PlayOpeningEvent:
		KeepBlack(false);
		Use(Actions::Event);
		UIIngame::Instance()->CommonButton().RemoveButton(); // riders can't dismount during a race
		return PlayEvent(Param().opening_event);
	case Ready:
		// The opening scene has had the input, and its end has brought the field's HUD back.
		Use(Actions::RidingTournament);
		UIIngame::Instance()->HideFieldUI();
		CameraManager::Instance()->ChangeSwtichMode(cam::CameraMode::RidingTournament);
		FadeIn();
		return _uiRiding->StartReady();
	case PlayNow:
		_uiRiding->StartPlay();
		for (const RidingContainer& rider : _rideContainer)
			rider.Chara->ChangeState(ACTIONSTATEID::RidingTournamentMove);
		return;
	case PlayEnd:
		return _uiRiding->StartFinish();
	case PlayTimeUp:
		if (!_results.empty()) _results.front()._score = RETIRED_SCORE;
		return _uiRiding->StartTimeUp();
	case PlayFinishing:
		return FadeOut();
	case PlayFinished:
		_riderTask = FailAlone("the dismount after a race", UnRideAction());
		return;
	case RetiredDialog:
		return AskToRetire(COMMONDIALOGPARAM::Retire_Tournament);
	case ForceRetiredDialog:
		return AskToRetire(COMMONDIALOGPARAM::Force_Retire_Tournament);
	case ReturnVillage:
		return ReturnToVillage();
	case Ceremony:
		if (!_isRetired) PlayEvent(Param().ceremony_event);
		return;
	case Finishing:
		return FadeIn();
	case Finished:
		KeepBlack(false);
		FinishTornament();
		TournamentManager::Instance()->FinishTournament();
		return gimmick::GimmickManager::Instance()->RefreshNpcPlacementCondition(); // not done during the race
	case Wait:
		break;
	}
}

// A race that can't be set up is logged and counts as given up, so that the player gets home.
void RidingTournament::SetUpCourse() {
	Use(Actions::RidingTournament);
	_uiRiding = MakeScreen(UIASSETPATH::RidingTournament)->Get<UIRidingTournament>();
	_uiRiding->Initialize();
	UIIngame::Instance()->HideFieldUI();
	// Taken as failed until the last line of MountAll says otherwise. It must be set before the
	// task starts, which might otherwise finish first and have its answer overwritten.
	_isRetired = true;
	_riderTask = FailAlone("the start of a race", MountAll());
}

void RidingTournament::UpdateRace() {
	_timeCount += Time::Delta();
	_stamina->ExternalUpdate(Time::Delta());
	for (RidingContainer& rider : _rideContainer) {
		// IsGoal keeps a rider from being recorded twice. The mount's x counts, and it must lie
		// beyond the goal.
		if (rider.IsGoal || rider.RideAnimal->Host().Position().x <= rider.GoalX) continue;
		rider.IsGoal = true;
		const bool isPlayer = rider.Chara->IsPlayer();
		if (isPlayer) _uiRiding->PlayerPassGoal();
		// The rank is the number of rows before this one plus 1. Riders who pass in the same
		// update get the same time but different ranks, in the order of _rideContainer, which
		// favours the player.
		_results.push_back(
			{isPlayer ? PlayerId() : rider.Chara->_characterParam, _timeCount, int(_results.size()) + 1});
	}
}

void RidingTournament::ReturnToVillage() {
	EndBGM();
	// The first row belongs to the first arrival. A race that was given up isn't won, even if the
	// player had already passed the goal.
	const bool hasWon = !_isRetired && !_results.empty() && _results.front()._charcterId == PlayerId();
	GameInfo::Instance()->TournamentInfo().UpdateClearFlag(TOURNAMENTTYPE::Riding, hasWon, _tournamentId);
	CameraManager::Instance()->ChangeSwtichMode(cam::CameraMode::OverrHead);
	PreFinishTornament();
	KeepBlack(true);
	Travel(Param().finished_fast_travel);
}

// Riders.

Task<> RidingTournament::MountAll() {
	_info = World::Find<tournament::RidingTournamentInfo>();
	if (!_info) Fail("the scene has no course");
	co_await RideAction();
	for (int slot = 0; slot < RIVAL_SLOTS; slot++) {
		if (RivalIn(slot) != CHARACTERPARAM::None) co_await NpcRideAction(slot);
	}
	_isRetired = false;
}

// The returned reference may be kept across waits, since a std::deque doesn't move its elements
// when it grows at the end.
RidingContainer& RidingTournament::AddRider(Ref<chara::CharacterBase> rider, const SceneObject& start) {
	rider->SetPos(start.Position());
	rider->SetRotate(start.Rotation());
	return _rideContainer.emplace_back(
		RidingContainer{.Chara = rider, .StartX = start.Position().x, .GoalX = _info->GoalPos->Position().x});
}

Task<> RidingTournament::RideAction() {
	RidingContainer& rider = AddRider(ThePlayer(), *_info->PlayerStartPos);
	auto& saddle = static_cast<chara::PlayerRideController&>(*rider.Chara->RideCtrl());
	co_await (IsBorrow() ? saddle.RideBorrowed(Param().borrow_ride_animal) : saddle.TournamentRide(_animalId));
	rider.RideAnimal = saddle.RidingAnimal();
	if (!rider.RideAnimal) Fail("the player has no mount");
	rider.Stamina = _stamina.Get();
	_stamina->Initialize(rider, IsBorrow());
	_uiRiding->InitializeMiniMap(0, rider);
	_uiRiding->InitializeStaminaGauge(rider);
}

Task<> RidingTournament::NpcRideAction(int slot) {
	const auto gimmicks = gimmick::GimmickManager::Instance();
	const auto& rival = Param().result_data[slot];
	// at() throws if the course has no lane for this slot, which ends the setup as a failure.
	const TournamentNpcData lane = _info->TournamentNpcData.at(slot);
	const auto tree = co_await gimmicks->CreateBehaviorTreeAsset(
		std::string(TableAccessor::TournamentEnemyParam()->ai_asset_path(rival.chara_id)));
	if (!tree) Fail("rival {} doesn't know how to race", slot);
	const Ref<SceneObject> made =
		co_await gimmicks->CreateNpc(RivalIn(slot), lane.NpcStartPos->Position(), lane.NpcStartPos->Rotation());
	if (!made) Fail("rival {} can't be made", slot);
	RidingContainer& rider = AddRider(made->Get<chara::NpcCharacter>(), *lane.NpcStartPos);
	// The tree's start reads this lane to draw the pace: 100 metres in an _aimGoalTime of 50
	// seconds make 2 metres a second, and a _variance of 0.1 spreads that from 1.8 to 2.2.
	rider.NpcData = lane;
	made->SetActive(true);
	co_await Until([&] { return rider.Chara->IsInitialized(); });
	co_await rider.Chara->RideCtrl()->RideBorrowed(rival.ride_animal_id);
	rider.RideAnimal = rider.Chara->RideCtrl()->RidingAnimal();
	if (!rider.RideAnimal) Fail("rival {} has no mount", slot);
	// The tree goes to the mount, not the rider. RideAnimal is already set by now, so GetRideInfo
	// can find the entry when the tree starts.
	rider.RideAnimal->_btAsset = tree;
	rider.RideAnimal->AI()->BehaviorTree().InitializeBehaviorTree();
	// The player has number 0 on the map. An empty slot leaves its number unused rather than
	// shifting the rest.
	_uiRiding->InitializeMiniMap(slot + 1, rider);
}

Task<> RidingTournament::UnRideAction() {
	// Done at once if the player never got on a mount, as after a failed start.
	if (ThePlayer()->IsRiding()) co_await ThePlayer()->RideCtrl()->Unride();
}

Task<> RidingTournament::NpcUnRideAction() {
	const std::deque<RidingContainer> riders = _rideContainer; // A return to the title forgets them meanwhile.
	for (const RidingContainer& rider : riders) {
		if (!rider.Chara || rider.Chara->IsPlayer()) continue;
		co_await rider.Chara->RideCtrl()->Unride();
		if (rider.RideAnimal) rider.RideAnimal->Host().Destroy();
	}
}

// Giving up.

void RidingTournament::OpenRetiredDialog() {
	if (IsPlaying()) ChangeState(State::RetiredDialog);
}

void RidingTournament::OpenForceRetiredDialog() {
	if (IsPlaying()) ChangeState(State::ForceRetiredDialog);
}

void RidingTournament::AskToRetire(int32_t dialog) {
	// Stops the race's screen and the game; OnRetiredDialogFinished sets both going again,
	// whatever the answer.
	_uiRiding->Pause();
	UIManager::Instance()->UIPauseUtil()->Pause(UIPauseUtil::PauseType::OtherMenu, true, true);
	UIManager::Instance()->OpenCommonDialog(dialog, {this, &RidingTournament::OnRetiredDialogFinished});
}

void RidingTournament::OnRetiredDialogFinished(DialogButton button) {
	UIManager::Instance()->UIPauseUtil()->UnPause();
	// The screen may be gone by the time of the answer, as after GoTitle, and then there is
	// nothing to resume.
	if (!_uiRiding) return;
	_uiRiding->StartPlay();
	// The forced dialog retires the player whichever button is pressed. _state must be read before
	// ChangeState replaces it.
	_isRetired = button == DialogButton::Yes || _state == State::ForceRetiredDialog;
	ChangeState(_isRetired ? State::PlayFinishing : State::PlayNow);
}

}
