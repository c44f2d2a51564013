/*
 * Finger, wheel, gamepad and scroll bar all move a target position, _scrollDes, and
 * UpdateAutoScroll eases the shown position, _scrollY, towards it and writes that to the content's
 * local y. Both run from 0 at the top to ScrollMax() at the bottom, and only a touch can take the
 * target beyond. _isTapDragArea is true from a press until EndDrag and marks that a touch holds
 * the content. Initialize has to come before the updates, as it sets the content and fetches the
 * input actions.
 */
#include "game/ui/widget/KestleScrollRect.h"

#include "engine/base/Time.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/RectTransform.h"
#include "engine/canvas/ScrollBar.h"
#include "engine/input/InputActions.h"
#include "engine/world/SceneObject.h"
#include "game/services/input/InputTouch.h"
#include "game/services/input/InputTouchTarget.h"
#include "game/ui/UIUtil.h"

namespace {

constexpr float DRAG_START = 20; // pixels; shorter drags are taps
constexpr float PAD_SPEED = 300; // units a second
constexpr float WHEEL_STEP = 90; // units per notch of the mouse wheel

}

void KestleScrollRect::Initialize(Ref<RectTransform> content, Ref<InputTouchTarget> target, Ref<ScrollBar> bar,
								  float height) {
	_content = content;
	_offsetPos = {435, -75};
	_scrollAreaHeight = height;
	SetDragArea(target);
	SetScrollBar(bar);
	_scrollDes = _scrollY = 0;
	CalcScrollSize();
	_navigationAction = UIUtil::GetAction(UIUtil::Actions_Navigation);
	_rightStickAction = UIUtil::GetAction(UIUtil::Actions_RightStrick);
}

void KestleScrollRect::SetDragArea(Ref<InputTouchTarget> target) {
	// Setting the current target again returns here, so its callbacks aren't joined twice.
	if (!target || target == _dragArea) return;
	target->OnDragCallback = {this, &KestleScrollRect::OnDrag};
	InputTouchTarget::Join(target->OnPressCallback, {this, &KestleScrollRect::OnPress});
	InputTouchTarget::Join(target->OnExitCallback, {this, &KestleScrollRect::OnEnd});
	InputTouchTarget::Join(target->OnReleaseCallback, {this, &KestleScrollRect::OnEnd});
	InputTouchTarget::Join(target->OnFlickCallback, {this, &KestleScrollRect::OnFlick});
	target->OnWheelCallback = {this, &KestleScrollRect::OnWheel};
	_dragArea = target;
	_dragArea->SetIgnoreLayerOrder(true);
}

void KestleScrollRect::SetActiveTouch(bool active) {
	if (_dragArea) _dragArea->SetActiveTouch(active);
}

float KestleScrollRect::ScrollMax() const { return Max(0.0f, _content->Height() - _scrollAreaHeight); }

// How far the content can be pulled beyond its ends; negative.
float KestleScrollRect::Overscroll() const {
	// With an offset of -75 the band is -36.75. It must not be 0, because Scroll divides by it.
	const float band = 0.49f * _offsetPos.y;
	return band == 0 ? 0.0001f : band;
}

void KestleScrollRect::CalcScrollSize() {
	const bool scrolls = _content->Height() > _scrollAreaHeight;
	if (_scrollbar) {
		// The handle's size is the visible share: an area of 400 over a content of 1000 gives 0.4.
		_scrollbar->SetSize(scrolls ? _scrollAreaHeight / _content->Height() : 1);
		_scrollbar->Host().SetActive(scrolls);
	}
	SetActiveTouch(scrolls);
}

void KestleScrollRect::CalcScrollValue() {
	// The bar counts the other way, 1 at the top and 0 at the bottom: a target of 150 out of 600
	// gives 0.75. The clamp holds it at the end while the target is pulled beyond.
	if (_scrollbar && ScrollMax() != 0) _scrollbar->SetValue(Clamp01(1 - _scrollDes / ScrollMax()));
}

void KestleScrollRect::ResetScroll() {
	// With both equal there is no distance left to ease over.
	_scrollDes = _scrollY = 0;
	UpdateAutoScroll();
}

void KestleScrollRect::OnUpdate() {
	UserInputs_Pad();
	UpdateAutoScroll();
}

void KestleScrollRect::UpdateAutoScroll() {
	// Input still changes the target while this is locked, so the content glides there after the
	// lock is lifted.
	if (LockScroll) return;
	if (const std::optional<float> value = _scrollbar ? _scrollbar->TakeWantedValue() : std::nullopt) {
		_isTapDragArea = false; // The bar may lie on the area that drags.
		_scrollDes = (1 - *value) * ScrollMax();
	}
	const float distance = _scrollDes - _scrollY;
	if (std::abs(distance) < 0.001f) {
		_scrollY = _scrollDes;
	} else {
		// The remaining distance halves every 1/16 second whatever the frame rate: from 100 units
		// away, a frame of 1/16 second leaves 50.
		_scrollY = _scrollDes - distance * std::exp2(-16 * Time::UnscaledDelta());
	}
	SceneObject& content = _content->Host();
	const Vector3 position = content.LocalPosition();
	content.SetLocalPosition({position.x, _scrollY, position.z});
	CalcScrollValue();
}

void KestleScrollRect::UserInputs_Pad() {
	const InputAction& action = *(_type == ControllType::RStick ? _rightStickAction : _navigationAction);
	if (!action.WasPressedThisFrame() && !action.IsPressed()) return;
	const float y = action.Value().y;
	const float direction = y < -0.5f ? -1 : y > 0.5f ? 1 : 0;
	if (direction == 0) return;
	// From where it is now: a finger may have been there before.
	_scrollOffSet = 0;
	// This is a position, not a distance, which is why the offset that Scroll adds has to be 0. Up
	// lowers the target, by 5 units in a frame of 1/60 second.
	_flickVector.y = Clamp(_scrollDes - PAD_SPEED * Time::UnscaledDelta() * direction, 0.0f, ScrollMax());
	Scroll({0, direction}, _flickVector, false);
}

bool KestleScrollRect::IsDragging() const { return _isDragging || _dragEndFrame == Time::FrameCount(); }

void KestleScrollRect::OnPress(InputTouch&, InputTouchTarget&) {
	_isTapDragArea = true;
	_flickVector = {};
	_scrollOffSet = _scrollDes;
}

void KestleScrollRect::OnDrag(InputTouch& touch, InputTouchTarget&) {
	if (!_isTapDragArea) return;
	const Vector2 distance = touch.GetCurrentMoveDistance() / CanvasScale();
	// The threshold counts only until the drag has begun, so a finger may come back near its
	// start. At a canvas scale of 2 it has to move 40 pixels.
	if (!_isDragging && distance.Length() < DRAG_START) return;
	_isDragging = true;
	Scroll(touch.GetCurrentDeltaMove(), distance, false);
}

void KestleScrollRect::OnFlick(Vector2 flickVector) {
	if (!_isTapDragArea) return;
	// Scroll has left the last drag distance here, so the flick carries on from where the finger
	// took the content.
	_flickVector += flickVector / CanvasScale();
	Scroll(_flickVector.Normalized(), _flickVector, true);
}

void KestleScrollRect::OnWheel(float notches) {
	// A touch has priority over the wheel. The content follows at the next update.
	if (!_isTapDragArea) _scrollDes = Clamp(_scrollDes - notches * WHEEL_STEP, 0.0f, ScrollMax());
}

// Pixels are divided by it, so that the content keeps to the finger.
float KestleScrollRect::CanvasScale() const { return _content->GetCanvas()->Outermost().ScaleFactor(); }

void KestleScrollRect::OnEnd(InputTouch&, InputTouchTarget&) {
	if (_isTapDragArea) EndDrag();
}

void KestleScrollRect::Scroll(Vector2 direction, Vector2 distance, bool isFlick) {
	// Beyond an end it takes more and more to pull on.
	const float band = Overscroll();
	float ease = 1;
	bool ends = false;
	if (direction.y < 0 && _scrollY <= 0) {
		ease = Clamp01(1 - _scrollY / band);
		ends = isFlick;
	} else if (direction.y > 0 && _scrollY > ScrollMax()) {
		ease = Clamp01((_scrollY - ScrollMax()) / band + 1);
		ends = isFlick;
	}
	// The new target is the offset plus the distance, approached by the square of the ease. With a
	// band of -36.75 and the content at -18.375, the ease is 0.5 and the target covers only a
	// quarter of the way.
	_scrollDes += Min(ease * ease, 1.0f) * (distance.y + _scrollOffSet - _scrollDes);
	_scrollDes = Clamp(_scrollDes, band, ScrollMax() - band);
	if (!isFlick) _flickVector = distance;
	UpdateAutoScroll();
	// Comes after the update, since EndDrag judges by the shown position. A flick that runs past
	// an end lets go at once.
	if (ends) EndDrag();
}

void KestleScrollRect::EndDrag() {
	if (_isDragging) _dragEndFrame = Time::FrameCount();
	_isTapDragArea = false;
	_isDragging = false;
	// This is the spring back: the target returns to the end that the content has reached or
	// passed, and the easing does the rest.
	if (_scrollY >= ScrollMax()) _scrollDes = ScrollMax();
	if (_scrollY <= 0) _scrollDes = 0;
	UpdateAutoScroll();
}
