/*
 * Runs the button for dodging through its states. Open leads to In, which puts it at a random
 * place and starts its animation; the updates that follow move it on to Loop, where it takes
 * touches. Close leads to Out, and from there an update goes to Default, which hides it. The
 * gamepad's version adds a random direction to In and, during Loop, turns the right press into a
 * click of the same button.
 */
#include "game/mine/MineActionGauge.h"

#include "engine/base/Random.h"
#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/UIButtonBase.h"
#include "masterdata/UIAssetPath.h"

COMPONENT(MineActionGauge)
void MineActionGauge::Publish(Publisher& gauge) {
	gauge.Required("wall", &MineActionGauge::_touchBlock);
	gauge.Required("ring", &MineActionGauge::_gauge);
	gauge.Required("tweens", &MineActionGauge::_btweenGroup);
	gauge.Required("button", &MineActionGauge::_buttonElm);
	gauge.Optional("range", &MineActionGauge::_range);
}

UIButtonBase& MineActionGauge::UIButton() const { return *_buttonElm; }

// Hiding also resets the state, so IsClosed holds after a direct call as well, without the closing
// animation.
void MineActionGauge::SetActive(bool active) {
	_touchBlock->SetActive(active);
	Host().SetActive(active);
	if (!active) _state = State::Default;
}

void MineActionGauge::Close() {
	// A second Close must not play the closing animation on a hidden button.
	if (!IsClosed()) ChangeState(State::Out);
}

// The ring shows what is left: after a quarter of the time, 0.25, it is filled to 0.75.
void MineActionGauge::SetGaugeValue(float value) { _gauge->SetFillAmount(1 - value); }

void MineActionGauge::ChangeState(State state) {
	_state = state;
	// Set before the animation starts, so a press during In or Out has no effect.
	_buttonElm->SetActiveTouch(state == State::Loop);
	switch (state) {
	case State::Default:
		return SetActive(false);
	case State::In:
		return OnStateInImpl();
	case State::Loop:
		return _btweenGroup->Play(CommonTweenID::LOOP);
	case State::Out:
		return _btweenGroup->Play(CommonTweenID::OUT);
	}
}

void MineActionGauge::OnStateInImpl() {
	// Angle and distance are drawn separately, so the place lies within a circle of radius _range,
	// more often near its centre.
	const Quaternion turn = Quaternion::Euler(0, 0, Random::Range(0.0f, 360.0f));
	Host().SetLocalPosition(turn * Vector3::Up * Random::Range(0.0f, _range));
	SetGaugeValue(0);
	_btweenGroup->PlayAndOthersPause(CommonTweenID::IN);
}

// There is no time to wait for its animations: it takes a press, or is gone, as soon as they have begun.
void MineActionGauge::UpdateImpl() {
	if ((_state == State::In || _state == State::Out) && _btweenGroup->IsPlaying())
		ChangeState(_state == State::In ? State::Loop : State::Default);
}

COMPONENT(MineActionGaugePad)
void MineActionGaugePad::Publish(Publisher& gauge) {
	MineActionGauge::Publish(gauge);
	gauge.Required("arrow", &MineActionGaugePad::_icon);
}

void MineActionGaugePad::OnStateInImpl() {
	// The order must be that of Direction: Right is 2 and takes the third sprite, whose name ends
	// in 03. The array in UpdateImpl follows the same order.
	constexpr UIASSETPATH::Defs ARROWS[] = {
		UIASSETPATH::ui_mine_action_guide_001_00, UIASSETPATH::ui_mine_action_guide_001_01,
		UIASSETPATH::ui_mine_action_guide_001_03, UIASSETPATH::ui_mine_action_guide_001_02};
	_direction = Direction(Random::Range(0, int(std::size(ARROWS))));
	_icon->SetSprite(UIManager::Instance()->GetSprite(ARROWS[int(_direction)]));
	// Comes last, so that the new arrow is in place when the animation begins.
	MineActionGauge::OnStateInImpl();
}

void MineActionGaugePad::UpdateImpl() {
	// The base goes first: if it moves on to Loop, a direction in this very frame already counts.
	MineActionGauge::UpdateImpl();
	bool up, down, left, right;
	if (_state != State::Loop || !UIUtil::GetNavigationDirection(up, down, left, right)) return;
	const bool isPressed[] = {up, down, right, left};
	if (isPressed[int(_direction)]) UIButton().InvokeOnClick();
}
