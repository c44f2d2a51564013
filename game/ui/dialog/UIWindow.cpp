/*
 * Runs a window through its phases: In starts the opening, Update moves it on to Staying, Out
 * starts the closing, and Finish gives everything back and calls Closed. A phase ends when its
 * animation has stopped and, if the light was dimmed, the common fade has finished.
 */
#include "game/ui/dialog/UIWindow.h"

#include "engine/base/Time.h"
#include "engine/world/SceneObject.h"
#include "game/ui/UIExtensions.h"
#include "game/ui/UIManager.h"
#include "game/ui/tween/BTweenGroup.h"

void AnyUIWindow::Initialize(SceneObject& object, Ref<BTweenGroup> tweens, const Style& style) {
	_hold = object.GetOrAdd<GameHold>();
	_tweens = tweens;
	_style = style;
	if (_tweens) UIExtensions::SetIgnoreTimeScale(*_tweens, style.ignoresTimeScale);
}

GameHold::Opening AnyUIWindow::Begin() {
	_phase = Phase::Gone;
	return GameHold::Opening(*_hold);
}

void AnyUIWindow::In(float secondsToRead) {
	_hold->Host().SetActive(true);
	_dims = _hold->Holds(GameHold::Light);
	_phase = Phase::Coming;
	_secondsToRead = secondsToRead;
	Play(_style.in);
}

void AnyUIWindow::Stay() {
	_phase = Phase::Staying;
	if (!_style.wait.empty()) Play(_style.wait);
}

void AnyUIWindow::Out() {
	if (_phase != Phase::Coming && _phase != Phase::Staying) return;
	// Must be read before the light is given back below, or HasEnded wouldn't wait for the fade.
	_dims = _hold->Holds(GameHold::Light);
	_hold->GiveBack(GameHold::PadQuestion);
	_hold->GiveBack(GameHold::Light);
	_phase = Phase::Going;
	Play(_style.out);
}

void AnyUIWindow::Reset() {
	_phase = Phase::Gone;
	_hold->GiveBack();
	if (_style.hidesObject) _hold->Host().SetActive(false);
}

bool AnyUIWindow::Update() {
	// The frame that switches to Staying still returns false, so the screen reads its input from
	// the next Update on.
	if (_phase == Phase::Staying) return true;
	_secondsToRead -= Time::UnscaledDelta();
	if (_phase == Phase::Coming && _secondsToRead <= 0 && HasEnded(_style.in)) {
		Stay();
		if (Opened) Opened();
	} else if (_phase == Phase::Going && HasEnded(_style.out)) {
		Finish();
	}
	return false;
}

void AnyUIWindow::Play(std::string_view animation) {
	if (_tweens) _tweens->PlayAndOthersPause(animation);
}

bool AnyUIWindow::HasEnded(std::string_view animation) const {
	if (_tweens && _tweens->IsPlaying(animation)) return false;
	return !_dims || UIManager::Instance()->CommonUIFade_IsFinishFade();
}

void AnyUIWindow::Finish() {
	// Reset comes first so that Closed finds the phase Gone and may open a window again.
	Reset();
	if (Closed) Closed();
}
