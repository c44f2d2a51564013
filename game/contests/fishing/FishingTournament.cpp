/*
 * Runs the fishing contest as a state machine: each update asks NextState whether the present
 * state has ended, and ChangeState does the work of entering the next one. StartTournament draws
 * the rivals' final scores, then the grounds and the screen are built while the picture is black.
 * During play the clock decides when announcements and the end fall due, while OnGetItem adds up
 * the player's points. EndPlay writes those points into the first entry of the results and ranks
 * everyone, which has to happen before the ceremony state reads the ranking. The assets controller
 * sets up spots and rivals and passes the contest's updates on to the spots.
 */
#include "game/contests/fishing/FishingTournament.h"

#include "engine/base/Random.h"
#include "engine/base/Time.h"
#include "engine/world/Publish.h"
#include "game/chara/ai/AIBase.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/contests/TournamentInfo.h"
#include "game/contests/TournamentManager.h"
#include "game/contests/UIScoredTournament.h"
#include "game/core/state/GameInfo.h"
#include "game/core/util/ValueAnimation.h"
#include "game/event/EventManager.h"
#include "game/field/PartMapContext.h"
#include "game/fishing/FishingController.h"
#include "game/gimmick/GimmickManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIPauseUtil.h"
#include "game/ui/hud/UIIngame.h"
#include "masterdata/CommonDialogParam.h"
#include "masterdata/EventList.h"
#include "masterdata/FishingTournamentParam.h"
#include "masterdata/FishingTournamentSettings.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MenuOpenState.h"
#include "masterdata/UIAssetPath.h"

namespace tournament {

namespace {

using Input = InputSystemManager;
using Times = FISHINGTOURNAMENTSETTINGS;

// In minutes after midnight; below 0 for an announcement that isn't made.
int TimeOf(Times::Defs row, int slot = 0) {
	// A time of 10:30 becomes 630, the unit in which the clock is compared. A negative hour gives
	// -1, which CheckPlayAnnounce skips.
	const auto& time = TableAccessor::FishingTournamentSettings()->Item(row).time[slot];
	return time.hour < 0 ? -1 : int(FishingTournament::CastIntTimeToFMinute(time.hour, time.minute));
}

// Locks come in pairs: StartFadeOut locks until PlayNow, and EndPlay locks until the ceremony.
// GoTitle unlocks as well, since it may come in between.
void LockInput(bool locks) {
	Input::Instance()->SwitchCurrentActionMap(Input::ActionSetId::Event, locks, Input::SwitchLockPriority::Tournament);
}

void ShowControls(bool shows) {
	UIIngame::Instance()->VirtualPad().SetActive(shows, UIUtil::Player, false);
	UIIngame::Instance()->SetActiveFieldUIBtns(shows, UIUtil::Player);
}

}

COMPONENT(FishingTournament)

const FISHINGTOURNAMENTPARAM& FishingTournament::Param() const {
	return TableAccessor::FishingTournamentParam()->Item(_tournamentId);
}

void FishingTournament::StartTournament(int tournamentId) {
	GameInfo::Instance()->SetMenuOpenState(MENUOPENSTATE::Tournament_Fishing);
	TournamentControllerBase::StartTournament(tournamentId);
	_score = 0;
	_announced = 0;
	_currentTime = _startTime = TimeOf(Times::startTime);
	_endTime = TimeOf(Times::endTime);
	DrawResults(Param().result_data);
	_animTypes.resize(_results.size());
	// Random::Range leaves out its upper bound, so the + 1 lets OutCubic be drawn too.
	for (ScoreAnim& anim : _animTypes) anim = ScoreAnim(Random::Range(0, int(ScoreAnim::OutCubic) + 1));
	TournamentManager::Instance()->HideIngame_HP();
	ChangeState(State::StartFadeOut);
}

void FishingTournament::GoTitle() {
	if (_assetControll && _assetControll->Initialized()) _assetControll->FinishFishing();
	TournamentControllerBase::GoTitle();
	RemoveGrounds();
	LockInput(false);
	HoldClock(false);
	ShowControls(true);
	_state = State::Wait;
}

// States.

void FishingTournament::OnTournamentUpdate() {
	if (_state == State::PlayNow) {
		if (UIManager::Instance()->UIPauseUtil()->IsPause()) return;
		UpdatePlay();
	} else if (_state == State::TimeUpWait) {
		// The spots keep running after time is up, so that a cast or a fight can come to its end;
		// without this, IsEnableProgress might not turn true again.
		_assetControll->ExternalUpdate(Time::Delta());
	}
	// At most one change is made here per update, so a state without a condition, such as Retire,
	// lasts until the next update.
	if (const State next = NextState(); next != _state) ChangeState(next);
}

FishingTournament::State FishingTournament::NextState() const {
	const auto once = [this](bool isOver, State next) { return isOver ? next : _state; };
	using enum State;
	// clang-format off
	switch (_state) {
	case StartFadeOut:       return once(IsFadeOver(), StartFastTravel);
	case StartFastTravel:    return once(HasArrived(), Starting);
	case Starting:           return once(_assetControll->Initialized(), StartFadeIn);
	case StartFadeIn:        return once(IsFadeOver(), Ready);
	case Ready:              return once(_uiFishing->IsShowReady(), PlayNow);
	// The end also waits for the announcements. One that is due at the closing time is still
	// played, because _announced has to reach ANNOUNCEMENTS first.
	case PlayNow:            return once(_currentTime >= _endTime && _announced == ANNOUNCEMENTS, TimeUpWait);
	case TimeUpWait:         return once(IsEnableProgress(), PlayTimeUp);
	case PlayTimeUp:         return once(_uiFishing->IsShowTimeOut(), EndFadeOut);
	case Retire:             return EndFadeOut;
	case EndFadeOut:         return once(IsFadeOver(), PlayFinishing);
	case PlayFinishing:      return FinishedFastTravel;
	case FinishedFastTravel: return once(HasArrived(), PlayCelemony);
	case PlayCelemony:       return once(IsEventOver(), Finishing);
	case Finishing:          return once(IsFadeOver(), Finished);
	default:                 return _state;
	}
	// clang-format on
}

void FishingTournament::ChangeState(State state) {
	using enum State;
	// The controls hidden in StartFadeOut come back when the countdown is over. The test has to
	// come before _state is overwritten.
	if (_state == Ready) ShowControls(true);
	_state = state;
	switch (state) {
	case StartFadeOut:
		LockInput(true);
		ShowControls(false);
		return FadeOut();
	case StartFastTravel:
		KeepBlack(true);
		return Travel(Param().start_fast_travel);
	case Starting:
		return BuildGrounds();
	case StartFadeIn:
		SoundManager::Instance()->FadeOutBGM();
		KeepBlack(false);
		return FadeIn();
	case Ready:
		_uiFishing->PlayCountDownAndWait();
		return StartBGM();
	case PlayNow:
		HoldClock(false);
		return LockInput(false);
	case TimeUpWait:
	case RetireDialog:
		return HoldClock(true);
	case PlayTimeUp:
		EndPlay();
		return _uiFishing->PlayTimeUpAndWait();
	case Retire:
		return EndPlay();
	case EndFadeOut:
		return FadeOut();
	case PlayFinishing:
		_uiFishing->Host().SetActive(false);
		return _assetControll->Host().SetActive(false);
	case PlayCelemony:
		LockInput(false);
		GameInfo::Instance()->TournamentInfo().UpdateClearFlag(TOURNAMENTTYPE::Fishing, _results.front()._ranking == 1,
															   _tournamentId);
		return PlayEvent(Param().ceremony_event);
	case Finishing:
		// The dialog's "yes" arrives here straight from play, without EndPlay, so the music and
		// the clock are put right here as well.
		GameInfo::Instance()->SetMenuOpenState(MENUOPENSTATE::ALL_OPEN);
		EndBGM();
		HoldClock(false);
		return FadeOut();
	case Finished:
		return Finish();
	default:
		break;
	}
}

void FishingTournament::BuildGrounds() {
	_assetControll = MakeVenue(Param().template_path)->Get<FishingTournamentAssetsController>();
	_assetControll->Init(_results);
	_uiFishing = MakeScreen(UIASSETPATH::FishingTournament)->Get<UIFishingTournament>();
	_uiFishing->Init();
	// The clock is set first and then held, so it stands at the start time until PlayNow.
	SetClock(_startTime);
	HoldClock(true);
	TournamentManager::Instance()->HideIngame_HP();
}

void FishingTournament::UpdatePlay() {
	CheckPlayAnnounce();
	_assetControll->ExternalUpdate(Time::Delta());
	_currentTime = GameInfo::Instance()->Time() - TimeInfo();
}

void FishingTournament::EndPlay() {
	EndBGM();
	_assetControll->FinishFishing();
	LockInput(true);
	_results.front()._score = float(_score);
	// The player is the first entry, so with LaterWins a rival with the same points is placed
	// ahead.
	RankByPoints(_results, Ties::LaterWins);
}

void FishingTournament::Finish() {
	SetClock(_endTime);
	Input::Instance()->SwitchCurrentActionMap(Input::ActionSetId::Player);
	FinishTornament();
	RemoveGrounds();
	TournamentManager::Instance()->FinishTournament();
	// No villager has been made while the contest ran.
	gimmick::GimmickManager::RefreshPlacementConditionImpl();
	FadeIn();
}

void FishingTournament::RemoveGrounds() {
	Remove(_uiFishing);
	Remove(_assetControll);
}

Ref<fishing::FishingController> FishingTournament::InteractingCtrl() const {
	return _assetControll ? _assetControll->SpotInUse() : nullptr;
}

// Announcements.

// The clock stands from the moment at which one falls due until its scene has ended.
void FishingTournament::CheckPlayAnnounce() {
	while (_announced < ANNOUNCEMENTS && TimeOf(Times::annouceTime, _announced) < 0) _announced++;
	if (_announced == ANNOUNCEMENTS || _currentTime < TimeOf(Times::annouceTime, _announced)) return;
	HoldClock(true);
	// Until the player can be interrupted, each update comes back here with the clock held and
	// _announced unchanged, so the announcement isn't lost.
	if (!IsEnableProgress()) return;
	_announced++;
	if (const auto spot = InteractingCtrl()) spot->OnTournamentAnnounce();
	evet::EventManager::Instance()->AddNextEvent(EVENTLIST::FishingTournament_Announce, &Host());
}

// The clock stands until this is called, and with it the whole contest.
void FishingTournament::OnPlayEndAnnounce() {
	if (const auto spot = InteractingCtrl()) spot->OnTournamentAnnounceEnd();
	HoldClock(false);
}

// Nobody is interrupted in a cast, in a fight or by two scenes at once.
bool FishingTournament::IsEnableProgress() const {
	if (!IsEventOver()) return false;
	const auto spot = InteractingCtrl();
	if (!spot) return true;
	using enum fishing::FishingState;
	const auto state = spot->State();
	return state == SelectBait || state == SelectPos || state == WaitHit;
}

// Scores.

void FishingTournament::OnGetItem(Id<ITEMPARAM> itemId, int numOrParam) {
	// A fight that outlasts the contest still counts, so TimeUpWait takes points too.
	if (_state != State::PlayNow && _state != State::TimeUpWait) return;
	if (TableAccessor::ItemParam()->category(itemId) != ITEMCATEGORY::Fish) return;
	_score += numOrParam;
	_uiFishing->SetScoreText(_score, numOrParam);
}

float FishingTournament::Share(ScoreAnim anim, float progress) {
	using util::anim::Easing;
	if (anim == ScoreAnim::Lienar) return progress;
	return CurveOf(anim == ScoreAnim::InCubic ? Easing::EaseInCubic : Easing::EaseInOutCubic, progress);
}

Results FishingTournament::GetResult() const {
	if (_state != State::PlayNow) return _results;
	// From 600 to 720 minutes, 660 gives a progress of 0.5. With InCubic a rival drawn at 80
	// points then shows 80 * 0.125 = 10. Max keeps the division away from 0.
	const float progress = Clamp01(float(_currentTime - _startTime) / float(Max(_endTime - _startTime, 1)));
	// The drawn totals stay untouched in _results; the scaling is done on this copy.
	Results interim = _results;
	for (std::size_t i = 1; i < interim.size(); i++)
		interim[i]._score = std::trunc(interim[i]._score * Share(_animTypes[i], progress));
	interim.front()._score = float(_score);
	RankByPoints(interim, Ties::LaterWins);
	return interim;
}

// Giving up.

void FishingTournament::OpenRetiredDialog() {
	if (_state != State::PlayNow) return;
	// RetireDialog holds the clock, and OnTournamentUpdate gives the spots no turns in it, so play
	// stands still behind the dialog.
	ChangeState(State::RetireDialog);
	UIManager::Instance()->OpenCommonDialog(COMMONDIALOGPARAM::Retire_Tournament,
											{this, &FishingTournament::OnRetiredDialogFinished});
}

void FishingTournament::OnRetiredDialogFinished(DialogButton button) {
	// An answer counts only while the dialog state lasts; GoTitle, for one, may have ended the
	// contest in the meantime.
	if (_state != State::RetireDialog) return;
	if (button == DialogButton::Yes) _assetControll->FinishFishing();
	// "Yes" skips EndPlay and the ceremony, so no final ranking is made and the clear flag isn't
	// updated.
	ChangeState(button == DialogButton::Yes ? State::Finishing : State::PlayNow);
}

// The grounds.

COMPONENT(FishingTournamentAssetsController)
void FishingTournamentAssetsController::Publish(Publisher& grounds) {
	grounds.Required("spots", &FishingTournamentAssetsController::_fishingRoot);
	grounds.Required("rivals", &FishingTournamentAssetsController::_rivalPlaces);
}

void FishingTournamentAssetsController::Init(const Results& entrants) {
	_fishingSpots = _fishingRoot->GetAllBelow<fishing::FishingController>();
	StartRoutine(InitTask(entrants));
}

// The entrants are copied into the coroutine, which can still be running after Init has returned
// and so can't rely on the caller's reference.
Task<> FishingTournamentAssetsController::InitTask(Results entrants) {
	PartMapContext none;
	for (const auto& spot : _fishingSpots) co_await spot->Initialize(none);
	// Entrant 0 is the player, so rival i stands at place i - 1. at() throws if the grounds have
	// too few places.
	for (std::size_t i = 1; i < entrants.size(); i++)
		co_await PlaceRival(entrants[i]._charcterId, _rivalPlaces.at(i - 1));
	// Set last, since the Starting state waits for this flag before the black screen is lifted.
	_initialized = true;
}

// A rival stands at the water with the line out, and goes with the grounds.
Task<> FishingTournamentAssetsController::PlaceRival(CHARACTERPARAM::Defs rival, Ref<SceneObject> place) {
	const Ref<SceneObject> made =
		co_await gimmick::GimmickManager::Instance()->CreateNpc(rival, place->Position(), place->Rotation());
	// A rival that can't be made is missing from the grounds but keeps its place in the results.
	if (!made) co_return;
	made->SetParent(place);
	made->SetActive(true);
	const Ref<chara::NpcCharacter> angler = made->Get<chara::NpcCharacter>();
	co_await Until([&] { return angler->IsInitialized(); });
	angler->AI()->IsActive = false;
	angler->SetKinematic(true);
	angler->ChangeState(ACTIONSTATEID::FishingWait);
	angler->SetLoopTime(0);
}

void FishingTournamentAssetsController::ExternalUpdate(float dt) {
	for (const auto& spot : _fishingSpots) spot->ExternalUpdate(dt);
}

Ref<fishing::FishingController> FishingTournamentAssetsController::SpotInUse() const {
	for (const auto& spot : _fishingSpots) {
		if (spot->IsFishing()) return spot;
	}
	return nullptr;
}

void FishingTournamentAssetsController::FinishFishing() {
	for (const auto& spot : _fishingSpots) spot->CancelFishing();
}

}
