/*
 * Keeps one number between a minimum and the listener's maximum, and brings the text, the buttons
 * and the slider in line with it. Buttons, slider and gamepad end in SetCurrentNum, which limits
 * and shows the number without a word to the listener; the methods that take the player's input
 * report the change afterwards. Initialize has to run before the number is set or stepped, because
 * it stores the listener and the input actions.
 */
#include "game/ui/picker/NumSelectUI.h"

#include "engine/base/Time.h"
#include "engine/input/InputActions.h"
#include "engine/world/Publish.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIExtensions.h"
#include "game/ui/UIUtil.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/UIButtonBase.h"
#include "masterdata/MsgId.h"

#include <algorithm>
#include <cmath>

COMPONENT(NumSelectUI)
void NumSelectUI::Publish(Publisher& picker) {
	picker.Optional("count", &NumSelectUI::_countText);
	picker.Optional("minus", &NumSelectUI::_minusButton);
	picker.Optional("plus", &NumSelectUI::_plusButton);
	picker.Required("slider", &NumSelectUI::_slider);
	picker.Optional("cursor", &NumSelectUI::_cursol);
	picker.Optional("lotNum", &NumSelectUI::_lotNum);
}

void NumSelectUI::Initialize(INumSelectListener* listener, int min) {
	_min = _currentNum = min;
	_listener = listener;
	_navigateAction = UIUtil::GetAction(UIUtil::Actions_Navigation);
	_lShoulderAction = UIUtil::GetAction(UIUtil::Actions_LShoulder);
	_rShoulderAction = UIUtil::GetAction(UIUtil::Actions_RShoulder);
	ResetHoldAnimate();
	if (_minusButton) _minusButton->Init({this, &NumSelectUI::OnClickMinusButton});
	if (_plusButton) _plusButton->Init({this, &NumSelectUI::OnClickPlusButton});
	_slider->Initialize(this);
}

void NumSelectUI::SetActive(bool active) {
	if (active) ResetCurrentNum();
	Host().SetActive(active);
}

void NumSelectUI::SetMin(int min) {
	// The current number isn't moved here; the next SetCurrentNum brings it into the new range.
	_min = min;
	SetSliderMinMax(_min, _listener->GetMaxNum());
}

void NumSelectUI::SetRaiseNum(int num) {
	_raiseNum = num;
	_slider->SetRaiseRate(num);
}

void NumSelectUI::SetSliderMinMax(int min, int max) { _slider->SetMinMax(min, max); }

void NumSelectUI::ResetCurrentNum() {
	SetCurrentNum(_min);
	SetSliderMinMax(_min, _listener->GetMaxNum());
	// SetCurrentNum has already set the slider, but under its former range, so the value is set
	// again now that the new range is in place.
	_slider->SetValueInt(_min);
}

// The number.

void NumSelectUI::SetCurrentNum(int num) {
	// std::clamp needs a lower bound that isn't above the upper one. The inner max ensures that:
	// with a minimum of 1 and a listener maximum of 0, the result is 1.
	_currentNum = std::clamp(num, _min, std::max(_min, _listener->GetMaxNum()));
	SetContentText(_currentNum);
	CheckCanRaise();
	CheckCanReduce();
	_slider->SetValueInt(_currentNum);
}

void NumSelectUI::SetContentText(int num) {
	if (_countText) _countText->SetText(std::to_string(num));
}

void NumSelectUI::CheckCanRaise() {
	_canRaise = _listener->CanRaise(_currentNum + _raiseNum);
	EnableButton(_plusButton, _canRaise);
}

void NumSelectUI::CheckCanReduce() { EnableButton(_minusButton, _min < _currentNum); }

void NumSelectUI::EnableButton(Ref<UIButtonBase> button, bool enable) {
	// Without a change of state the button is left alone, so its touch setting from SetActiveTouch
	// also stays.
	if (!button || button->IsEnabled() == enable) return;
	if (enable) {
		button->Enable();
	} else {
		button->Disable();
	}
	button->SetActiveTouch(enable);
}

bool NumSelectUI::ChangeNum(bool raise) {
	const int before = _currentNum;
	// When a full step no longer fits, the number goes to the maximum instead: at 95 with a step
	// of 10 and a maximum of 99, it becomes 99.
	if (raise && !_canRaise) {
		ChangeNumMaxOrMin(true);
	} else {
		// A step too far down is caught by the clamp: from 4 with a step of 10 and a minimum of 0,
		// the number becomes 0.
		SetCurrentNum(_currentNum + (raise ? 1 : -1) * _raiseNum * _lotNum);
	}
	return _currentNum != before;
}

void NumSelectUI::ChangeNumMaxOrMin(bool isMax) { SetCurrentNum(isMax ? _listener->GetMaxNum() : _min); }

void NumSelectUI::ChangeNumExternal(int sign) { Step(sign >= 1); }

void NumSelectUI::Step(bool raise) {
	// At the end of the range nothing changes, so there is neither a sound nor a call to the
	// listener.
	if (!ChangeNum(raise)) return;
	UIUtil::PlaySeUICursorMove();
	_listener->OnNumChanged(_currentNum);
}

void NumSelectUI::OnNumChanged(int num) {
	SetCurrentNum(num);
	// Passes on the limited number, which can differ from the one the slider sent.
	_listener->OnNumChanged(_currentNum);
}

// The gamepad.

bool NumSelectUI::UserInputs() {
	const int before = _currentNum;
	if (_navigateAction->IsPressed()) {
		const Vector2 stick = _navigateAction->Value();
		// A mostly vertical stick is left to the caller and ends the hold. Equal parts count as
		// horizontal.
		if (std::abs(stick.x) < std::abs(stick.y)) {
			ResetHoldAnimate();
			return false;
		}
		// Until the interval is over, only the time is added up, unscaled so that it also runs
		// while the game's time stands still. After a reset both values are 0, so the first step
		// comes in the same frame.
		if (_holdInterval > _holdTime) {
			_holdTime += Time::UnscaledDelta();
			return false;
		}
		// The time waited since the last step drives the animation, which gives the next interval.
		// It shrinks from 0.2 to 0.05 seconds over 2 seconds of holding.
		_holdTimeAnim.Update(_holdTime, _holdInterval);
		_holdTime = 0;
		if (!ChangeNum(stick.x > 0)) {
			ResetHoldAnimate();
			return false;
		}
	} else if (_rShoulderAction->WasPressedThisFrame()) {
		// Capped at the maximum, so with a step of 1 and a maximum of 25 the presses go 0, 10, 20,
		// 25. The listener can still refuse the target; the number then stays, but the input
		// counts as used.
		const int next = std::min(_listener->GetMaxNum(), before + _raiseNum * LOT_NUM);
		if (_listener->CanRaise(next)) SetCurrentNum(next);
	} else if (_lShoulderAction->WasPressedThisFrame()) {
		SetCurrentNum(before - _raiseNum * LOT_NUM);
	} else {
		ResetHoldAnimate();
		return false;
	}
	if (_currentNum != before) {
		_listener->OnNumChanged(_currentNum);
		UIUtil::PlaySeUICursorMove();
	}
	return true;
}

void NumSelectUI::ResetHoldAnimate() {
	_holdTime = 0;
	float first;
	_holdTimeAnim.Start(HOLD_TIME_DEFAULT, HOLD_TIME_MIN, SCROLL_SPEED_MAX_TIME, first, util::anim::Easing::EaseInExpo);
	_holdInterval = 0; // the first step is due at once
}

bool NumSelectUI::CheckIsHorizontalInput(float x, float y, bool& isRaise) {
	// The direction is set even when the answer is false, and then comes from the other axis: x
	// 0.3 and y -0.8 return false, with isRaise false. On a tie this method goes by x,
	// CheckIsVerticalInput by y.
	isRaise = (std::abs(x) >= std::abs(y) ? x : y) > 0;
	return std::abs(x) >= std::abs(y);
}

bool NumSelectUI::CheckIsVerticalInput(float x, float y, bool& isRaise) {
	isRaise = (std::abs(y) >= std::abs(x) ? y : x) > 0;
	return std::abs(y) >= std::abs(x);
}

void NumSelectUI::SetActiveTouch(bool active) {
	if (_minusButton) _minusButton->SetActiveTouch(active);
	if (_plusButton) _plusButton->SetActiveTouch(active);
	_slider->SetActiveTouch(active);
}

void NumSelectUI::SetActiveCursor(bool flag) {
	if (!_cursol) return;
	_cursol->SetActive(flag);
	// Looked up at the first use and kept for later calls.
	if (!_cursorTweenGroup) _cursorTweenGroup = _cursol->Get<BTweenGroup>();
	if (flag && _cursorTweenGroup)
		UIExtensions::PlayIgnoreTimeScale(*_cursorTweenGroup, CommonTweenID::SELECT_CURSOR_WAIT);
}

// Costs.

COMPONENT(NumSelectUIWithCost)
void NumSelectUIWithCost::Publish(Publisher& picker) {
	NumSelectUI::Publish(picker);
	picker.Required("cost", &NumSelectUIWithCost::_costText);
	picker.Optional("costType", &NumSelectUIWithCost::_costType);
}

void NumSelectUIWithCost::SetCurrentNum(int num) {
	NumSelectUI::SetCurrentNum(num);
	// The base call has to come first, because CurrentNum is then capped: 12 asked for, with a
	// maximum of 10 and a unit cost of 50, shows 500.
	ShowCost(std::min(num, CurrentNum()) * _costBase);
}

void NumSelectUIWithCost::ResetCurrentNum() {
	NumSelectUI::ResetCurrentNum();
	// The base reset runs through the overridden SetCurrentNum and shows the cost of the minimum,
	// which this replaces.
	ShowCost(0);
}

void NumSelectUIWithCost::ShowCost(int cost) {
	const Ref<Msg::MessageManager> messages = Msg::MessageManager::Instance();
	if (_costType == CostType::Time) {
		messages->SetArgTime(cost, 0);
		_costText->SetText(messages->GetMessage(MsgId::UI_TIME));
	} else {
		messages->SetArgMoney(cost, 0);
		_costText->SetText(messages->GetArgMoney(0));
	}
}
