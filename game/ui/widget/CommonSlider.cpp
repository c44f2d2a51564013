/*
 * Turns touches on the handle or track into whole steps and reports the wanted number to the
 * listener, which answers with SetValueInt to move the handle. Initialize must come before
 * SetMinMax and SetValueInt, because the display writes to the handle's rectangle that it finds.
 */
#include "game/ui/widget/CommonSlider.h"

#include "engine/canvas/RectTransform.h"
#include "engine/world/Publish.h"
#include "game/services/input/InputTouch.h"
#include "game/services/input/InputTouchTarget.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIExtensions.h"
#include "game/ui/tween/BTweenGroup.h"

COMPONENT(CommonSlider)
void CommonSlider::Publish(Publisher& slider) {
	slider.Required("handle", &CommonSlider::_slideHandle);
	slider.Optional("fill", &CommonSlider::_fill);
	slider.Optional("numText", &CommonSlider::_handleNumText);
	slider.Optional("maxText", &CommonSlider::_handleMaxText);
	slider.Optional("bar", &CommonSlider::_barRect);
	slider.Optional("padCursor", &CommonSlider::_padCursorTweenGroup);
}

void CommonSlider::Initialize(ISliderListener* listener) {
	_listener = listener;
	// A repeated call only replaces the listener; joining the callbacks again would report each
	// touch twice.
	if (_handleRect) return;
	InputTouchTarget::Join(_slideHandle->OnPressCallback, {this, &CommonSlider::OnDragStart});
	_handleRect = _slideHandle->Host().Get<RectTransform>();
	if (!_barRect) _barRect = Host().Find("Background")->Get<RectTransform>();
	_track = _barRect->Host().Get<InputTouchTarget>();
	if (_track) InputTouchTarget::Join(_track->OnPressCallback, {this, &CommonSlider::OnPressTrack});
	for (const Ref<InputTouchTarget>& target : {_slideHandle, _track}) {
		if (!target) continue;
		InputTouchTarget::Join(target->OnReleaseCallback, {this, &CommonSlider::OnDragEnd});
		// Leaving the target ends the drag like a release; later moves are ignored until the next
		// press.
		InputTouchTarget::Join(target->OnExitCallback, {this, &CommonSlider::OnDragEnd});
		InputTouchTarget::Join(target->OnDragCallback, {this, &CommonSlider::OnDragging});
	}
	if (_padCursorTweenGroup) {
		UIExtensions::PlayIgnoreTimeScale(*_padCursorTweenGroup, CommonTweenID::SELECT_CURSOR_WAIT);
	}
}

void CommonSlider::SetMinMax(int min, int max) {
	_min = min;
	_max = max;
	// The scale starts at 0, not at the minimum: with 1 to 10, the value 1 stands at a tenth of
	// the way. A maximum of 0 keeps the handle at the left.
	_sliderValueDelta = max == 0 ? 0 : 1 / float(max);
	_valueInt = min;
	if (_handleMaxText) _handleMaxText->SetText(std::to_string(max));
	UpdateDisplay();
}

void CommonSlider::SetValueInt(int valueint) {
	// Taken unclamped: only the handle's position is limited, while the text shows the number as
	// given.
	_valueInt = valueint;
	UpdateDisplay();
}

void CommonSlider::UpdateDisplay() {
	_sliderValueRate = Clamp01(_sliderValueDelta * float(_valueInt));
	// Both x anchors get the same rate, so the handle moves without being stretched.
	_handleRect->SetAnchors(
		{{_sliderValueRate, _handleRect->AnchorMin().y}, {_sliderValueRate, _handleRect->AnchorMax().y}});
	if (_fill) _fill->SetAnchorMax({_sliderValueRate, _fill->AnchorMax().y});
	if (_handleNumText) _handleNumText->SetText(std::to_string(_valueInt));
}

void CommonSlider::SetActiveTouch(bool active) {
	_slideHandle->SetActiveTouch(active);
	if (_track) _track->SetActiveTouch(active);
}

void CommonSlider::SetActivePadCursor(bool active) {
	if (_padCursorTweenGroup) _padCursorTweenGroup->Host().SetActive(active);
}

void CommonSlider::OnDragStart(InputTouch&, InputTouchTarget&) {
	_onDragStartValueInt = _valueInt;
	if (OnPressHandleAction) OnPressHandleAction();
}

void CommonSlider::OnDragEnd(InputTouch&, InputTouchTarget&) {
	_onDragStartValueInt = -1;
	if (OnReleaseHandleAction) OnReleaseHandleAction();
}

// The handle jumps to the finger, which can drag it on from there.
void CommonSlider::OnPressTrack(InputTouch& touch, InputTouchTarget& target) {
	Vector2 finger;
	touch.GetCurrentPosition(finger);
	const int value = Clamp(_valueInt + StepsIn(finger.x - _handleRect->ScreenArea().Center().x), _min, _max);
	// Comes before the listener is told, so the press action runs ahead of the change of value.
	OnDragStart(touch, target);
	if (_listener) _listener->OnNumChanged(value);
	// Read again, because the listener may have moved the value; a drag must go on from what it
	// accepted.
	_onDragStartValueInt = _valueInt;
}

void CommonSlider::OnDragging(InputTouch& touch, InputTouchTarget&) {
	if (_onDragStartValueInt == -1 || _max == 0) return;
	// Counts from the value at the drag's start, so rounding does not build up from move to move.
	const int value = _onDragStartValueInt + StepsIn(touch.GetCurrentMoveDistance().x);
	if (_listener) _listener->OnNumChanged(Clamp(value, _min, _max));
}

// Measured anew each time, because the window may have been resized.
int CommonSlider::StepsIn(float pixels) const {
	// The handle's centre travels the bar's width less its own: 300 - 50 pixels and a maximum of
	// 10 make 25 pixels a step.
	const float step = _sliderValueDelta * (_barRect->ScreenArea().width - _handleRect->ScreenArea().width);
	// Whole units only, cut towards zero: with a unit of 5, 7 steps give 5 and -7 give -5. The
	// unit must not be 0. A step of 0, from a maximum of 0 or a bar no wider than the handle,
	// gives no movement.
	return step == 0 ? 0 : _memoryUnitValue * (RoundToInt(pixels / step) / _memoryUnitValue);
}
