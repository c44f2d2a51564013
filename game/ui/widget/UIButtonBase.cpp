/*
 * Handles a button's selection, its enabled state and its clicks. A press clears _isReleased, and
 * either a release, which runs the click action, or an exit, which doesn't, sets it again; each
 * ignores a touch that finds the flag in the wrong state. Tweens give the feedback and are
 * optional. Selection is kept in _state, apart from _isEnable, so enabling or disabling a button
 * doesn't change whether it is selected.
 */
#include "game/ui/widget/UIButtonBase.h"

#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIExtensions.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/OperateGuideIcon.h"

COMPONENT(UIButtonBase)
void UIButtonBase::Publish(Publisher& button) {
	InputTouchTarget::Publish(button);
	button.Optional("cursorParent", &UIButtonBase::_cursorParent);
	button.Optional("selectBase", &UIButtonBase::_selectBase);
	button.Optional("selectCursor", &UIButtonBase::_selectCursor);
	button.Optional("tapTween", &UIButtonBase::_tapTween);
	button.Optional("disableIcon", &UIButtonBase::_disableIcon);
	button.Optional("guideIcon", &UIButtonBase::_guideIcon);
}

void UIButtonBase::Init() {
	InputTouchTarget::Init();
	if (!_tapTween) _tapTween = Host().Get<BTweenGroup>();
	// Keeps the feedback moving while the game's time is stopped.
	if (_tapTween) UIExtensions::SetIgnoreTimeScale(*_tapTween, true);
}

void UIButtonBase::Init(ClickAction action) {
	SetClickAction(std::move(action));
	Init();
}

void UIButtonBase::Select() {
	if (IsSelected()) return;
	_state = IsEnabled() ? State::Select : State::DisableSelect;
	SetSelectBase(true);
}

void UIButtonBase::SelectSetCursor() {
	// Does nothing for a button that is already selected, but the cursor is still moved below.
	Select();
	if (_selectCursor) SetCursorParent(_selectCursor);
}

void UIButtonBase::Unselect() {
	if (_state == State::Unselect || _state == State::DisableUnselect) return;
	_state = IsEnabled() ? State::Unselect : State::DisableUnselect;
	SetSelectBase(false);
}

void UIButtonBase::SetSelectBase(bool enable) {
	if (_selectBase) _selectBase->SetActive(enable);
	if (!_selectCursor) return;
	_selectCursor->SetActive(enable);
	if (!enable) {
		if (_cursorTweenGroup) _cursorTweenGroup->Pause(); // the cursor is invisible
		return;
	}
	// The flag makes this a single lookup, even when the cursor has no tween.
	if (!_tryGetTween) {
		_tryGetTween = true;
		_cursorTweenGroup = _selectCursor->Get<BTweenGroup>();
	}
	if (_cursorTweenGroup) UIExtensions::PlayIgnoreTimeScale(*_cursorTweenGroup, CommonTweenID::SELECT_CURSOR_WAIT);
}

bool UIButtonBase::SetCursorParent(Ref<SceneObject> cursorTrans) {
	// False tells the caller that the cursor hasn't been moved.
	if (!_cursorParent || !cursorTrans) return false;
	cursorTrans->SetParent(_cursorParent, false);
	cursorTrans->SetLocalPosition(Vector3::Zero);
	return true;
}

void UIButtonBase::Enable() {
	// The icon has to be hidden first, because SetActiveTouch refuses touches while it is active.
	if (_disableIcon) _disableIcon->SetActive(false);
	SetActiveTouch(true);
	_isEnable = true;
}

void UIButtonBase::Disable() {
	if (_disableIcon) _disableIcon->SetActive(true);
	SetActiveTouch(false);
	_isEnable = false;
}

void UIButtonBase::SetActiveTouch(bool active) {
	bool allow = true;
	if (DisableTouchTarget()) {
		_disableTouchTarget->SetTouchable(active);
		// A disabled button stays without touch even if somebody asks for it; its icon's image
		// still follows the request.
		allow = !_disableIcon->IsActiveSelf();
	}
	InputTouchTarget::SetActiveTouch(active && allow);
}

Ref<Image> UIButtonBase::DisableTouchTarget() {
	if (!_disableTouchTarget && _disableIcon) _disableTouchTarget = _disableIcon->Get<Image>();
	return _disableTouchTarget;
}

bool UIButtonBase::IsTouchActive() { return TouchTarget() && TouchTarget()->IsTouchable(); }

void UIButtonBase::SetSceneObjActive(bool active) { Host().SetActive(active); }

void UIButtonBase::OnPress(InputTouch&, bool isMostFrontLayer) {
	// A second press before the release or exit is ignored, so the tween doesn't start over.
	if (!_isEnable || !IsFront(isMostFrontLayer) || !_isReleased) return;
	_isReleased = false;
	PlayTween(CommonTweenID::PRESSED);
}

// Also accepted when it was disabled after the press.
void UIButtonBase::OnRelease(InputTouch& touch, bool isMostFrontLayer) {
	if (!IsFront(isMostFrontLayer) || _isReleased) return;
	_isReleased = true;
	PlayTween(CommonTweenID::RELEASED);
	OnReleaseInternalAction();
	InputTouchTarget::OnRelease(touch, isMostFrontLayer);
	// The click comes last, when the button is already marked as released and can take a new
	// press.
	InvokeOnClick();
}

void UIButtonBase::OnExit(InputTouch&, bool isMostFrontLayer) {
	if (!IsFront(isMostFrontLayer) || _isReleased) return;
	// A release that follows finds the press already over and doesn't click.
	_isReleased = true;
	PlayTween(CommonTweenID::RELEASED);
}

void UIButtonBase::InvokeOnClick() {
	if (!_clickAction) return;
	// While it runs, a second click does nothing. It stays unless it has set another one.
	struct Running {
		// Taking the action out of the button is what makes a nested click return at once.
		explicit Running(UIButtonBase& b) : button(&b), action(std::exchange(b._clickAction, nullptr)) {}
		~Running() {
			// Runs on every way out, also by an exception. An action set in the meantime is kept.
			if (button && !button->_clickAction) button->_clickAction = action;
		}
		Ref<UIButtonBase> button;
		ClickAction action;
	} running(*this);
	// Called from the local copy, so the action can replace the button's own without destroying
	// itself while it runs.
	running.action(InputIndex());
}

void UIButtonBase::OnConfirmed() { PlayTween(CommonTweenID::CONFIRMED); }

void UIButtonBase::PlayTween(std::string_view group) {
	if (_tapTween) _tapTween->Play(group);
}

bool UIButtonBase::IsPlaying() { return _tapTween->IsPlaying(); }
