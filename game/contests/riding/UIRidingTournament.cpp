/*
 * Draws the race for the player and leads from the countdown to the result board. The race calls
 * the Start methods and ExternalUpdate; between those calls UpdateState moves on by itself when a
 * tween or a waiting time ends. Both banners, for the finish and for the time running out, lead to
 * the same board, and closing that hides the HUD. The lanes and the stamina ring read the riders
 * through plain pointers, so these must be set before use and the riders must outlive them.
 */
#include "game/contests/riding/UIRidingTournament.h"

#include "engine/base/Text.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/picture/Camera.h"
#include "engine/world/Publish.h"
#include "game/chara/CharacterBase.h"
#include "game/contests/TournamentManager.h"
#include "game/contests/riding/RidingTournament.h"
#include "game/contests/riding/RidingTournamentStamina.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/camera/CameraManager.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/UIButtonBase.h"
#include "masterdata/RidingTournamentParam.h"
#include "masterdata/SoundFile.h"
#include "masterdata/TournamentStaticSetting.h"

namespace tournament {

namespace {

// Looked up afresh at each call and not checked for null, so it may be called only while the
// manager has a riding tournament.
RidingTournament& Race() { return *TournamentManager::Instance()->RidingTournament(); }

}

// The result board.

void UIRidingTournamentResult::Result::Publish(Publisher& row) {
	row.Required("rank", &Result::_rank);
	row.Required("name", &Result::_name);
	row.Required("mount", &Result::_animalName);
	row.Required("time", &Result::_time);
}

COMPONENT(UIRidingTournamentResult)
void UIRidingTournamentResult::Publish(Publisher& board) {
	board.Required("title", &UIRidingTournamentResult::_rank);
	board.Required("tweens", &UIRidingTournamentResult::_resultBTweenGroup);
	board.Required("close", &UIRidingTournamentResult::_closeButton);
	board.Required("rows", &UIRidingTournamentResult::_result);
}

void UIRidingTournamentResult::Initialize() {
	_window.Initialize(Host(), _resultBTweenGroup);
	_closeButton->Init([this](int) { OnCloseButton(); });
	Host().SetActive(false);
}

void UIRidingTournamentResult::Open() {
	const auto opening = _window.Begin();
	_rank->SetText(UIUtil::Message(Race().Param().rank_text));
	for (const TournamentResult& result : Race().GetResult()) {
		// Rankings count from 1 and rows from 0, so the winner goes to row 0. A ranking without a
		// row makes at() throw.
		const Result& row = _result.at(result._ranking - 1);
		row._rank->SetText(Format("{}", result._ranking));
		row._name->SetText(UIUtil::Message(TableAccessor::CharacterParam()->name(result._charcterId)));
		row._animalName->SetText(Race().MountNameOf(result._charcterId));
		row._time->SetText(RidingTournament::GetTimeToString(result._score));
	}
	_window.Hold().TakeInput();
	_window.In();
}

void UIRidingTournamentResult::ExternalUpdate() {
	_closeButton->SetSelectBase(UIUtil::IsOnGamepad());
	// Update stands first so that the window moves on in each frame, pressed or not.
	if (!_window.Update() || !UIUtil::IsPressedSubmitAction()) return;
	_closeButton->OnConfirmed();
	OnCloseButton();
}

void UIRidingTournamentResult::OnCloseButton() {
	// Both the button's own callback and the submit action end up here, so the window's state
	// decides whether the request counts.
	if (!_window.IsOpen()) return;
	UIUtil::PlaySeUISubmit();
	_window.Out();
}

// Gauges.

void UIRidingTournamentMapGauge::Publish(Publisher& lane) {
	lane.Required("marker", &UIRidingTournamentMapGauge::_marker);
	lane.Required("from", &UIRidingTournamentMapGauge::_from);
	lane.Required("to", &UIRidingTournamentMapGauge::_to);
}

void UIRidingTournamentMapGauge::OnUpdate() const {
	// A lane that was given no rider hides its mark. Otherwise a progress of 0.25 puts it a
	// quarter of the way, and anything beyond 1 leaves it at the end.
	_marker->SetActive(_container != nullptr);
	if (_container) _marker->SetPosition(Lerp(_from->Position(), _to->Position(), Clamp01(_container->Progress())));
}

COMPONENT(UIRidingTournamentStaminaGauge)
void UIRidingTournamentStaminaGauge::Publish(Publisher& gauge) {
	gauge.Required("image", &UIRidingTournamentStaminaGauge::_image);
	gauge.Optional("offset", &UIRidingTournamentStaminaGauge::_offsetPos);
}

void UIRidingTournamentStaminaGauge::ExternalUpdate(float dt) {
	if (!_container) return;
	const RidingTournamentStamina& stamina = *_container->Stamina;
	// The ring follows the real value softly, closing a share dt of the gap: from 1.0 towards 0.5
	// with a dt of 0.02 it goes to 0.99. The clamp keeps a frame longer than a second from
	// overshooting.
	_image->SetFillAmount(Lerp(_image->FillAmount(), stamina.CurrentRate(), Clamp01(dt)));
	// The colour goes by what the ring shows, not by the mount's actual phase, so it changes just
	// when the ring reaches the limit.
	_image->SetColor(stamina.StaminaParamList().at(stamina.PhaseAt(_image->FillAmount()))._color);
}

void UIRidingTournamentStaminaGauge::UpdateTransform() {
	// Needs the rider from Initialize, as there is no null check here.
	const Vector3 place =
		CameraManager::Instance()->MainCamera()->WorldToScreen(_container->Chara->Host().Position() + _offsetPos);
	// Negative coordinates are raised to 0, so (-12, 300) becomes (0, 300); the depth is dropped.
	Host().SetPosition({Max(place.x, 0.f), Max(place.y, 0.f), 0});
}

// The HUD.

COMPONENT(UIRidingTournament)
void UIRidingTournament::Publish(Publisher& hud) {
	hud.Required("countdown", &UIRidingTournament::_readyBTweenGroup);
	hud.Required("finish", &UIRidingTournament::_finishBTweenGroup);
	hud.Required("timeUp", &UIRidingTournament::_timeUpBTweenGroup);
	hud.Required("play", &UIRidingTournament::_playRoot);
	hud.Required("time", &UIRidingTournament::_time);
	hud.Required("retire", &UIRidingTournament::_retireButton);
	hud.Required("stamina", &UIRidingTournament::_staminaGauge);
	hud.Required("lanes", &UIRidingTournament::_miniMap);
	hud.Required("result", &UIRidingTournament::_resultUi);
}

void UIRidingTournament::Initialize() {
	_resultUi->Initialize();
	// The race is looked up when the button is pressed, not when the HUD is set up.
	_retireButton->Init([](int) { Race().OpenRetiredDialog(); });
	ChangeState(State::Hide);
}

// The state doesn't change here, so the clock runs on while the race is in play.
void UIRidingTournament::PlayerPassGoal() { _staminaGauge->Host().SetActive(false); }

void UIRidingTournament::ChangeState(State state) {
	_state = state;
	// Each state measures its own time from zero. The race clock isn't touched, since it comes
	// from the race itself.
	_timeCount = 0;
	// Pause hides the play display too, as only Playing shows it.
	_playRoot->SetAlpha(state == State::Playing ? 1 : 0);
	switch (state) {
	case State::Ready:
		_readyBTweenGroup->PlayAndOthersPause("Start_Count");
		// The ring is placed here, so InitializeStaminaGauge must come before StartReady.
		return _staminaGauge->UpdateTransform();
	case State::FinishIn:
		SoundManager::Instance()->PlaySe(SOUNDFILE::SE_064);
		return _finishBTweenGroup->PlayAndOthersPause(CommonTweenID::IN);
	case State::FinishOut:
		return _finishBTweenGroup->PlayAndOthersPause(CommonTweenID::OUT);
	case State::TimeUpIn:
		SoundManager::Instance()->PlaySe(SOUNDFILE::SE_063);
		return _timeUpBTweenGroup->PlayAndOthersPause(CommonTweenID::IN);
	case State::TimeUpOut:
		return _timeUpBTweenGroup->PlayAndOthersPause(CommonTweenID::OUT);
	case State::Result:
		return _resultUi->Open();
	// The states Finish and TimeUp start nothing: the banner just stays where its tween left it.
	default:
		break;
	}
}

void UIRidingTournament::ExternalUpdate(float dt) {
	UpdateState(dt);
	for (const UIRidingTournamentMapGauge& lane : _miniMap) lane.OnUpdate();
	_staminaGauge->ExternalUpdate(dt);
}

void UIRidingTournament::UpdateState(float dt) {
	constexpr float COUNT = 3; // seconds until the starting whistle
	_timeCount += dt;
	switch (_state) {
	case State::Ready:
		// The flag is swapped only once the time is up. Were the exchange tested first, it would
		// set the flag in the first frame and the whistle would never sound.
		if (_timeCount > COUNT && !std::exchange(_isPlayedSe, true))
			SoundManager::Instance()->PlaySe(SOUNDFILE::SE_063);
		// The end of the countdown only hides the HUD, which makes IsReady false; the clock
		// appears with StartPlay.
		if (!_readyBTweenGroup->IsPlaying()) ChangeState(State::Hide);
		break;
	case State::Playing:
		return _time->SetText(RidingTournament::GetTimeToString(Race().TimeCount()));
	case State::FinishIn:
	case State::Finish:
	case State::FinishOut:
		return UpdateBanner(*_finishBTweenGroup);
	case State::TimeUpIn:
	case State::TimeUp:
	case State::TimeUpOut:
		return UpdateBanner(*_timeUpBTweenGroup);
	case State::Result:
		_resultUi->ExternalUpdate();
		if (_resultUi->IsClosed()) ChangeState(State::Hide);
		break;
	default:
		break;
	}
}

// A banner comes in, stays for a while and goes out; then the results show.
void UIRidingTournament::UpdateBanner(BTweenGroup& banner) {
	const float stay = TableAccessor::TournamentStaticSetting()->finish_timeup_time(TOURNAMENTSTATICSETTING::setting);
	const bool isShown = _state == State::Finish || _state == State::TimeUp;
	// The way in and the way out last as long as their tween, the stay in between as long as the
	// table says. With a stay of 2, the banner leaves in the first frame in which the count is
	// above 2.
	if (isShown ? _timeCount <= stay : banner.IsPlaying()) return;
	const bool isOut = _state == State::FinishOut || _state == State::TimeUpOut;
	// Adding one relies on the order of the enumerators: In, then shown, then Out. Out is treated
	// apart because TimeUpOut is the last of them and has no state after it.
	ChangeState(isOut ? State::Result : State(int(_state) + 1));
}

}
