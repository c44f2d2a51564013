/*
 * Runs a timed mine contest as a state machine. In OnTournamentUpdate the clock counts down during
 * play, NextState tells whether the present state has ended, and ChangeState does the new state's
 * work on entry. GoNextState moves on states that wait for an outside call rather than a
 * condition. OnGetItem gathers _score and _itemNum, and ShowFinalScore turns them into the result
 * that StartCeremony ranks. Both ways of retiring lead to PlayEnd, but only the forced one sets
 * _isRetired, which skips the journey back and the ceremony.
 */
#include "game/contests/mine/MineTournament.h"

#include "engine/base/Time.h"
#include "engine/world/Publish.h"
#include "game/contests/TournamentInfo.h"
#include "game/contests/TournamentManager.h"
#include "game/contests/UIScoredTournament.h"
#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/mine/MineManager.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "masterdata/CommonDialogParam.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MenuOpenState.h"
#include "masterdata/MineTournamentItemScore.h"
#include "masterdata/MineTournamentParam.h"
#include "masterdata/MineTournamentSettings.h"

namespace tournament {

namespace {

using Actions = InputSystemManager::ActionSetId;

constexpr int CLOSING_TIME = 18 * 60; // minutes after midnight

void Use(Actions actions) { InputSystemManager::Instance()->SwitchCurrentActionMap(actions); }
IWipeManager& Wipe() { return AlwaysOnDisplayUIContainer::WipeManager(); }

bool IsConfirmed() {
	return UIUtil::IsPressedSubmitAction() || InputSystemManager::Instance()->PlayerTouch().GetCurrentIndex() >= 0;
}

}

COMPONENT(MineTournament)
void MineTournament::Publish(Publisher& contest) { contest.Required("hud", &MineTournament::_hudTemplate); }

const MINETOURNAMENTPARAM& MineTournament::Param() const {
	return TableAccessor::MineTournamentParam()->Item(_tournamentId);
}
uint32_t MineTournament::MineParamID() const { return Param().mineId; }

void MineTournament::StartTournament(int tournamentId) {
	TournamentControllerBase::StartTournament(tournamentId);
	_time = float(Param().time_up_time);
	_isRetired = false;
	_timeStop = false;
	_isMovingFloor = false;
	_score = 0;
	_itemNum = 0;
	DrawResults(Param().result_data);
	_beforeMenuOpenState = GameInfo::Instance()->MenuOpenState();
	GameInfo::Instance()->SetMenuOpenState(MENUOPENSTATE::Tournament_Mine);
	ChangeState(State::StartFadeOut);
}

// Ends in Wait, which NextState never leaves, so later updates do nothing until StartTournament
// runs again.
void MineTournament::FinishTornament() {
	TournamentControllerBase::FinishTornament();
	Remove(_uiMine);
	if (_playerReady) _playerReady->Destroy();
	GameInfo::Instance()->SetMenuOpenState(_beforeMenuOpenState);
	_isRetired = false;
	_state = State::Wait;
}

// States.

void MineTournament::OnTournamentUpdate() {
	if (IsPlayNow()) CountDown();
	if (const State next = NextState(); next != _state) ChangeState(next);
}

MineTournament::State MineTournament::NextState() const {
	const auto once = [this](bool isOver, State next) { return isOver ? next : _state; };
	using enum State;
	// clang-format off
	switch (_state) {
	case StartFadeOut:       return once(IsFadeOver(), StartFastTravel);
	case StartFastTravel:    return once(HasArrived(), Starting);
	case Starting:           return StartFadeIn;
	case StartFadeIn:        return once(IsFadeOver(), PlayerReady);
	case EnterMine:          return once(HasArrived(), PreReady);
	case Ready:              return once(_uiMine->IsShowReady(), PlayNow);
	// Time-up waits until a floor change is over, even if the time already stands at 0.
	case PlayNow:            return once(_time <= 0 && !_timeStop && !_isMovingFloor, PlayTimeUp);
	case PlayTimeUp:         return once(_uiMine->IsShowTimeOut() && IsEventOver(), PlayEnd);
	case PlayEnd:            return once(_uiMine->IsShowResult() && IsConfirmed(), PlayFinishing);
	case PlayFinishing:      return once(_uiMine->IsCloseResult(), _isRetired ? ForceRetire : PlayFinished);
	case PlayFinished:       return once(!Wipe().IsPlaying(), FinishedFastTravel);
	case FinishedFastTravel: return once(HasArrived(), FinishFadeIn);
	case FinishFadeIn:       return once(!Wipe().IsPlaying(), PlayCelemony);
	case PlayCelemony:       return once(IsEventOver(), Finishing);
	case Finishing:          return once(IsFadeOver(), Finished);
	// Wait, PlayerReady, PreReady, ForceRetire and ForceRetireDialog have no end of their own
	// here; they last until a call from outside moves them on.
	default:                 return _state;
	}
	// clang-format on
}

void MineTournament::GoNextState() {
	using enum State;
	if (_state == ForceRetireDialog) Use(Actions::Event);
	// Relies on the order of the enum: each state accepted here must stand right before its
	// successor, as ForceRetireDialog stands before Finishing. Calls in other states are ignored.
	if (_state == PlayerReady || _state == EnterMine || _state == PreReady || _state == ForceRetire ||
		_state == ForceRetireDialog) {
		ChangeState(State(int(_state) + 1));
	}
}

void MineTournament::ChangeState(State state) {
	using enum State;
	// Set before the entry work, because Finish goes through FinishTornament, which sets Wait;
	// setting it afterwards would bring Finished back.
	_state = state;
	switch (state) {
	case StartFadeOut:
		Use(Actions::Event);
		return FadeOut();
	case StartFastTravel:
		KeepBlack(true);
		return Travel(Param().start_fast_travel);
	case Starting:
		_playerReady = MakeVenue(Param().template_path);
		_uiMine = _hudTemplate->Copy(&Host())->Get<UIMineTournament>();
		_uiMine->SetTimeText(_time);
		return _uiMine->Init();
	case StartFadeIn:
		SoundManager::Instance()->FadeOutBGM();
		KeepBlack(false);
		return FadeIn();
	case PlayerReady:
	case ForceRetireDialog:
		return Use(Actions::Player);
	case EnterMine:
		return _playerReady->Destroy();
	case Ready:
		_uiMine->PlayCountDownAndWait();
		return StartBGM();
	case PlayTimeUp:
		EndBGM();
		Use(Actions::UI);
		return _uiMine->PlayTimeUpAndWait();
	case PlayEnd:
		return ShowFinalScore();
	case PlayFinishing:
		return _uiMine->CloseResult();
	case PlayFinished:
		return Wipe().PlayWipeIn().Forget();
	case FinishedFastTravel:
		AlwaysOnDisplayUIContainer::FadeManager().PlayBlackFadeSimple(0, FadeType::Out).Forget();
		Remove(_uiMine);
		return Travel(Param().finished_fast_travel);
	case FinishFadeIn:
		Use(Actions::Event);
		return Wipe().SyncWipe(false);
	case PlayCelemony:
		return StartCeremony();
	case ForceRetire:
		return Remove(_uiMine);
	case Finishing:
		EndBGM();
		return FadeOut();
	case Finished:
		return Finish();
	default:
		break;
	}
}

void MineTournament::CountDown() {
	if (!_timeStop) _time = Max(_time - Time::Delta(), 0.f);
	_uiMine->SetTimeText(_time);
}

void MineTournament::ShowFinalScore() {
	// The product is cut to a whole number: 333 points at a bonus of 1.5 make 499.5 and count as
	// 499.
	const int finalScore = int(GetBonus() * float(_score));
	// A retirement comes here without PlayTimeUp, so the music and the input have to be switched
	// here as well.
	EndBGM();
	_results.front()._score = float(finalScore);
	Use(Actions::UI);
	_uiMine->SetResultText(_score, _itemNum, GetBonus(), finalScore);
	_uiMine->ShowResult();
}

void MineTournament::StartCeremony() {
	Use(Actions::Player);
	RankByPoints(_results, Ties::LaterWins);
	GameInfo::Instance()->TournamentInfo().UpdateClearFlag(TOURNAMENTTYPE::Mine, _results.front()._ranking == 1,
														   _tournamentId);
	PlayEvent(Param().ceremony_event);
}

void MineTournament::Finish() {
	FadeIn();
	// Must be asked before FinishTornament clears _isRetired. After a forced retirement the clock
	// is left as it is.
	if (!_isRetired) SetClock(CLOSING_TIME);
	Use(Actions::Player);
	FinishTornament();
	TournamentManager::Instance()->FinishTournament();
}

// Scores.

void MineTournament::OnGetItem(Id<ITEMPARAM> itemId, int numOrParam) {
	if (!IsPlayNow()) return;
	for (const MINETOURNAMENTITEMSCORE& row : *TableAccessor::MineTournamentItemScore()) {
		if (row.itemId != itemId.Key()) continue;
		const int gain = numOrParam * row.score;
		_itemNum += numOrParam;
		_score += gain;
		return _uiMine->SetScoreText(_score, gain);
	}
}

// Takes the bonus of the last step that _itemNum reaches, so the steps must be sorted by rising
// num_line. With steps at 10 items for 1.2 and at 20 for 1.5, 15 items give 1.2, while 9 items
// keep the initial 1.
float MineTournament::GetBonus() const {
	float bonus = 1;
	for (const auto& step : TableAccessor::MineTournamentSettings()->Item(MINETOURNAMENTSETTINGS::settings).bonus) {
		if (_itemNum < step.num_line) break;
		bonus = step.bonus_value;
	}
	return bonus;
}

// Giving up.

void MineTournament::OpenRetiredDialog() {
	if (!IsPlayNow()) return;
	MineManager::Instance()->SetInputLock(true);
	// The state stays PlayNow behind the dialog, so this flag is what keeps the time from running
	// and time-up from striking.
	_timeStop = true;
	UIManager::Instance()->OpenCommonDialog(COMMONDIALOGPARAM::Retire_Mine_Tournament,
											{this, &MineTournament::OnRetiredDialogFinished});
}

void MineTournament::OnRetiredDialogFinished(DialogButton button) {
	// A voluntary retirement leaves _isRetired false, so the score so far is still ranked and the
	// ceremony takes place.
	if (button == DialogButton::Yes) return ChangeState(State::PlayEnd);
	MineManager::Instance()->SetInputLock(false);
	_timeStop = false;
}

void MineTournament::OpenForceRetiredDialog() {
	_isRetired = true;
	ChangeState(State::PlayEnd);
}

}
