/*
 * Drives the texts and tweens of the scored contests' HUDs. The calls that play a countdown, the
 * end of time or the result start a routine and return at once. The routine sets a flag when it is
 * through, and the caller learns of it by asking for that flag. The fishing HUD adds whistles to
 * these routines, and the mine HUD a panel with the result.
 */
#include "game/contests/UIScoredTournament.h"

#include "engine/base/Text.h"
#include "engine/world/Publish.h"
#include "game/event/EventManager.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIUtil.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/MsgId.h"
#include "masterdata/SoundFile.h"

namespace tournament {

namespace {

std::string Points(int points) {
	// The number is left with the message manager, which fills it into the next message. Both
	// calls must stay together, or another text could take the argument's place.
	Msg::MessageManager::Instance()->SetArgNum(points, 0);
	return UIUtil::Message(MsgId::TOURNAMENT_MUSIC_SCORE);
}

}

void UIScoredTournament::Publish(Publisher& hud) {
	hud.Required("countdown", &UIScoredTournament::_startBTweenGroup);
	hud.Required("gainTweens", &UIScoredTournament::_scoreBTweenGroup);
	hud.Required("timeUp", &UIScoredTournament::_finishBTweenGroup);
	hud.Required("score", &UIScoredTournament::_score);
	hud.Required("gain", &UIScoredTournament::_addScore);
	hud.Optional("time", &UIScoredTournament::_timeText);
}

void UIScoredTournament::Init() { _score->SetText("0"); }

void UIScoredTournament::SetScoreText(int current, int add) {
	_score->SetText(Format("{}", current));
	_addScore->SetText(Format("+{}", add));
	// A gain that comes while the tween still plays changes the text but doesn't start the tween
	// anew.
	if (!_scoreBTweenGroup->IsPlaying()) _scoreBTweenGroup->Play(CommonTweenID::IN);
}

void UIScoredTournament::SetTimeText(float time) {
	Msg::MessageManager::Instance()->SetArgTime(int(time), 0);
	// The time is the one optional part of the HUD, so it alone can be null.
	if (_timeText) _timeText->SetText(UIUtil::Message(MsgId::UI_TIME));
}

Task<> UIScoredTournament::PlayThrough(Ref<BTweenGroup> tweens, std::string_view animation) {
	tweens->Play(animation);
	// The lambda refers to the routine's own copy of the reference, which lives until the wait is
	// over.
	co_await Until([&] { return !tweens->IsPlaying(); });
}

Task<> UIScoredTournament::CountDown() {
	co_await Seconds(PAUSE);
	co_await PlayThrough(_startBTweenGroup, "Start_Count");
	_isShowReady = true;
}

Task<> UIScoredTournament::TimeUp() {
	co_await PlayThrough(_finishBTweenGroup, CommonTweenID::IN);
	co_await Seconds(PAUSE);
	co_await PlayThrough(_finishBTweenGroup, CommonTweenID::OUT);
	_isShowTimeOut = true;
}

COMPONENT(UIFishingTournament)

void UIFishingTournament::PlayCountDownAndWait() {
	StartRoutine(CountDown());
	// Runs beside the countdown and is timed by seconds, not by the tween: 0.5 of pause and 3 of
	// counting put the whistle at 3.5. A countdown of another length needs another COUNT.
	StartRoutine(WhistleAtGo());
}

Task<> UIFishingTournament::WhistleAtGo() {
	constexpr float COUNT = 3; // seconds
	co_await Seconds(PAUSE + COUNT);
	SoundManager::Instance()->PlaySe(SOUNDFILE::SE_063);
}

Task<> UIFishingTournament::WhistleAndTimeUp() {
	// Holds back the whistle and the banner until a running event has ended.
	co_await Until([] { return !evet::EventManager::Instance()->EventIsRunning(); });
	SoundManager::Instance()->PlaySe(SOUNDFILE::SE_064);
	co_await TimeUp();
}

COMPONENT(UIMineTournament)
void UIMineTournament::Publish(Publisher& hud) {
	// This Publish hides the base's, so without the call the shared parts would stay unbound.
	UIScoredTournament::Publish(hud);
	hud.Required("result", &UIMineTournament::_resultBTweenGroup);
	hud.Required("points", &UIMineTournament::_resultPoint_Num);
	hud.Required("finds", &UIMineTournament::_resultItemNum_Num);
	hud.Required("bonus", &UIMineTournament::_resultBonus_Num);
	hud.Required("formula", &UIMineTournament::_resultLast_Formula);
	hud.Required("total", &UIMineTournament::_resultLast_Num);
}

void UIMineTournament::SetResultText(int origineScore, int itemNum, float bonus, int lastScore) {
	_resultPoint_Num->SetText(Points(origineScore));
	_resultItemNum_Num->SetText(Format("{}", itemNum));
	_resultBonus_Num->SetText(Format("× {:.1f}", bonus));
	// 120 points with a bonus of 1.5 read "120 × 1.5=". The total isn't worked out here, so the
	// caller must pass one that fits the formula.
	_resultLast_Formula->SetText(Format("{} × {:.1f}=", origineScore, bonus));
	_resultLast_Num->SetText(Points(lastScore));
}

Task<> UIMineTournament::OpenResult() {
	co_await PlayThrough(_resultBTweenGroup, CommonTweenID::IN);
	_resultBTweenGroup->Play(CommonTweenID::WAIT);
	_isShowResult = true;
}

void UIMineTournament::CloseResult() {
	_resultBTweenGroup->Play(CommonTweenID::OUT);
	// Set at once, while the closing tween has only begun, unlike the flags that wait for their
	// tweens.
	_isCloseResult = true;
}

}
