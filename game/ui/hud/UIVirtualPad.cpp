/*
 * Turns one finger's touch into a direction and a wish to run, and shows both kinds of pad through
 * one state machine. OnTouchStarted claims a finger in _touchIndex, OnUpdate follows it and fades
 * the marker, and TouchEnded gives it up. A stationary pad drags at once, while a relative one
 * waits in RelativeBegining until the finger has moved far enough. GetInputVector only reads what
 * the last update left.
 */
#include "game/ui/hud/UIVirtualPad.h"

#include "engine/base/Time.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/RectTransform.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/input/InputTouch.h"

#include <utility>

COMPONENT(UIVirtualPad)
void UIVirtualPad::Publish(Publisher& pad) {
	pad.Required("marker", &UIVirtualPad::_circleCanvas);
	pad.Required("corner", &UIVirtualPad::_upperLeft);
	pad.Required("base", &UIVirtualPad::_base);
}

static InputTouch& Touch() { return InputSystemManager::Instance()->PlayerTouch(); }

void UIVirtualPad::OnCreate() {
	// Kept because a relative pad moves the host to each touch, and SetActiveRelative needs the
	// way back.
	_padInitPos = RectTransform::Of(Host()).AnchoredPosition();
	StartAnim(0, 0, true);
	Touch().Started().Subscribe({this, &UIVirtualPad::OnTouchStarted});
	Touch().Ended().Subscribe({this, &UIVirtualPad::OnTouchEnded});
}

bool UIVirtualPad::GetInputVector(Vector2& inputVector, bool& isRunning) const {
	const bool leads = IsDragging() && _isSystemActive && IsActive();
	inputVector = leads ? (_dragPos - _dragPosOrigin).Normalized() : Vector2();
	isRunning = leads && _isRunning;
	return leads;
}

void UIVirtualPad::SetActive(bool active, UIUtil::ControlFlag flag, bool force) {
	const bool showed = IsActive();
	if (_disableFlag.Set(active, flag) == showed && !force) return;
	// The finger is released on showing as well as on hiding. A pad that is now hidden also skips
	// its fade.
	ForceCancelInput(!IsActive());
	Host().SetActive(IsActive());
}

void UIVirtualPad::SetSystemActive(bool active) {
	SetActive(active, UIUtil::System, true);
	_isSystemActive = active;
}

void UIVirtualPad::SetActiveRelative(bool isRelative) {
	if (std::exchange(_isRelative, isRelative) == isRelative) return;
	if (!isRelative) RectTransform::Of(Host()).SetAnchoredPosition(_padInitPos);
	_base->Host().SetActive(!isRelative);
}

void UIVirtualPad::ForceCancelInput(bool isImmediately) {
	// This may start a fade, so it has to run before the immediate reset to Wait and alpha 0,
	// which overrides it.
	TouchEnded();
	if (!isImmediately) return;
	ChangeState(DragState::Wait);
	StartAnim(0, 0, true);
}

void UIVirtualPad::OnTouchStarted(InputTouch& touch) {
	if (!Host().IsActive() || _touchIndex >= 0) return;
	// ReadFinger looks the finger up by _touchIndex, so the index is set first and taken back if
	// the touch isn't accepted.
	_touchIndex = touch.GetCurrentIndex();
	if (!ReadFinger() || (!_isRelative && !IsInCorner())) {
		_touchIndex = -1;
		return;
	}
	if (_isRelative) Host().SetPosition({_dragPos.x, _dragPos.y, 0});
	// Read after the move: a relative pad measures from the touch itself, a stationary one from
	// its own position.
	_dragPosOrigin = {Host().Position().x, Host().Position().y};
	ChangeState(_isRelative ? DragState::RelativeBegining : DragState::Drag);
}

void UIVirtualPad::OnTouchEnded(InputTouch& touch) {
	// The event may concern another finger, so the pad lets go only when its own is no longer in
	// progress.
	if (!touch.IsInProgressTouch(_touchIndex)) TouchEnded();
}

// The finger is forgotten also while the pad is hidden, or the next touch would not be taken.
void UIVirtualPad::TouchEnded() {
	if (std::exchange(_touchIndex, -1) < 0) return;
	_isRunning = false;
	// A finger that never moved far enough never showed the marker, so there is nothing to fade
	// out.
	ChangeState(_state == DragState::RelativeBegining ? DragState::RelativeNoMoveRelease : DragState::Release);
}

bool UIVirtualPad::ReadFinger() {
	Vector2 position;
	if (!Touch().GetPosition(_touchIndex, position) || position.x < 0 || position.y < 0) return false;
	_dragPos = position;
	return true;
}

bool UIVirtualPad::IsInCorner() const {
	const Vector3 corner = _upperLeft->Position();
	return _dragPos.x <= corner.x && _dragPos.y <= corner.y;
}

void UIVirtualPad::OnUpdate() {
	if (_state == DragState::Wait) return;
	if (_state == DragState::RelativeBegining && ReadFinger()) {
		const Vector2 way = _dragPos - _dragPosOrigin, screen = Canvas::ScreenSize();
		// The limit is a squared share, so it equals 1% of the screen. On a width of 1920 pixels,
		// 19 sideways are too few (0.0099) and 20 are enough (0.0104).
		if (Vector2(way.x / screen.x, way.y / screen.y).SqrLength() > CUT_MOVE_RATE)
			ChangeState(DragState::RelativeDrag);
	}
	if (IsDragging() && ReadFinger()) Follow();

	float alpha;
	if (_alphaAnim.Update(Time::UnscaledDelta(), alpha)) {
		_circleCanvas->SetAlpha(alpha);
	} else if (_state == DragState::Release || _state == DragState::RelativeNoMoveRelease) {
		ChangeState(DragState::Wait);
	}
}

void UIVirtualPad::Follow() {
	const Vector2 way = _dragPos - _dragPosOrigin;
	const float radius = _base->ScreenArea().Size().x / 2;
	// Running starts beyond half the width of the base. A stationary pad also runs once the finger
	// leaves its corner.
	_isRunning = way.SqrLength() > radius * radius || (!_isRelative && !IsInCorner());
	// The marker points up at angle 0, and positive angles turn it to the left: a finger to the
	// right gives -90 degrees.
	_circleCanvas->Host().SetLocalEulerAngles({0, 0, std::atan2(-way.x, way.y) * RadiansToDegrees});
}

void UIVirtualPad::ChangeState(DragState state) {
	_state = state;
	_base->Host().SetActive(!_isRelative || (state != DragState::Wait && state != DragState::RelativeNoMoveRelease));
	if (IsDragging()) StartAnim(0, 1, false);
	// The fade starts from the present alpha, so a touch shorter than the fade-in doesn't make the
	// marker flash.
	if (state == DragState::Release) StartAnim(_circleCanvas->Alpha(), 0, false);
}

void UIVirtualPad::StartAnim(float from, float to, bool isImmediately) {
	float alpha = to;
	_alphaAnim.Stop();
	if (!isImmediately) _alphaAnim.Start(from, to, ANIM_TIME, alpha, util::anim::ValueAnimMode::ModeLinear);
	_circleCanvas->SetAlpha(alpha);
}
