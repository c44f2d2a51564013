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
	if (_handleRect) return;
	InputTouchTarget::Join(_slideHandle->OnPressCallback, {this, &CommonSlider::OnDragStart});
	InputTouchTarget::Join(_slideHandle->OnReleaseCallback, {this, &CommonSlider::OnDragEnd});
	InputTouchTarget::Join(_slideHandle->OnExitCallback, {this, &CommonSlider::OnDragEnd});
	InputTouchTarget::Join(_slideHandle->OnDragCallback, {this, &CommonSlider::OnDragging});
	_handleRect = _slideHandle->Host().Get<RectTransform>();
	if (!_barRect) _barRect = Host().Find("Background")->Get<RectTransform>();
	if (_padCursorTweenGroup) {
		UIExtensions::PlayIgnoreTimeScale(*_padCursorTweenGroup, CommonTweenID::SELECT_CURSOR_WAIT);
	}
}

void CommonSlider::SetMinMax(int min, int max) {
	_min = min;
	_max = max;
	_sliderValueDelta = max == 0 ? 0 : 1 / float(max);
	_deltaWidth = _sliderValueDelta * (_barRect->ScreenArea().width - _handleRect->ScreenArea().width);
	_valueInt = min;
	if (_handleMaxText) _handleMaxText->SetText(std::to_string(max));
	UpdateDisplay();
}

void CommonSlider::SetValueInt(int valueint) {
	_valueInt = valueint;
	UpdateDisplay();
}

void CommonSlider::UpdateDisplay() {
	_sliderValueRate = Clamp01(_sliderValueDelta * float(_valueInt));
	_handleRect->SetAnchors(
		{{_sliderValueRate, _handleRect->AnchorMin().y}, {_sliderValueRate, _handleRect->AnchorMax().y}});
	if (_fill) _fill->SetAnchorMax({_sliderValueRate, _fill->AnchorMax().y});
	if (_handleNumText) _handleNumText->SetText(std::to_string(_valueInt));
}

void CommonSlider::SetActiveTouch(bool active) { _slideHandle->SetActiveTouch(active); }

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

void CommonSlider::OnDragging(InputTouch& touch, InputTouchTarget&) {
	if (_onDragStartValueInt == -1 || _deltaWidth == 0) return;
	const int steps = RoundToInt(touch.GetCurrentMoveDistance().x / _deltaWidth);
	const int value = _onDragStartValueInt + _memoryUnitValue * (steps / _memoryUnitValue);
	if (_listener) _listener->OnNumChanged(Clamp(value, _min, _max));
}
