/*
 * Runs a set of buttons of which one is current, takes clicks, flicks and pad input, and tells a
 * listener about changes and decisions. _currentIdx is the chosen button, _tempCurrentIdx the one
 * under the pad cursor. SetCurrentIdx moves both; in manual mode ChangeCurrentIdx moves only the
 * second, until the submit button commits it in UserInputs. Initialize has to come before buttons
 * and listener are set, since it releases the earlier ones. OnUpdate drives the guide, which
 * glides after the current button.
 */
#include "game/ui/list/CategoryButtonList.h"

#include "engine/base/Time.h"
#include "engine/input/InputActions.h"
#include "engine/world/Publish.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIExtensions.h"
#include "game/ui/UIUtil.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/tween/BTweens.h"

#include <cmath>

// Cursors.

CategoryButtonList::Cursor::Cursor(Ref<SceneObject> o) : object(o) {
	if (!object) return;
	way = object->Get<BTweenTransform>();
	tweens = object->Get<BTweenGroup>();
	if (tweens) UIExtensions::PlayIgnoreTimeScale(*tweens, CommonTweenID::SELECT_CURSOR_WAIT);
}

void CategoryButtonList::Cursor::JumpTo(Ref<UIButtonBase> button) {
	if (object && button) object->SetPosition(button->Host().Position());
}

void CategoryButtonList::Cursor::Slide(Ref<UIButtonBase> from, Ref<UIButtonBase> to) {
	if (!CanSlide() || !to) return;
	way->From = from ? &from->Host() : nullptr;
	way->To = &to->Host();
	tweens->Play(CommonTweenID::ON);
}

// Setting up.

void CategoryButtonList::Initialize(Mode mode, ChangeType changeType, DecideType decideType, Ref<SceneObject> cursor,
									Ref<CategoryStickGuide> stickGuide, Ref<SceneObject> padCursor) {
	Release();
	_mode = mode;
	_changeType = changeType;
	_decideType = decideType;
	_stickGuide = stickGuide;
	if (_stickGuide) _stickGuide->Initialize();
	_categoryCursor = Cursor(cursor);
	_categoryPadCursor = Cursor(padCursor);

	_navigationAction = UIUtil::GetAction(UIUtil::Actions_Navigation);
	_rStickAction = UIUtil::GetAction(UIUtil::Actions_RightStrick);
	_submitAction = UIUtil::GetAction(UIUtil::Actions_Submit);
	_nextTabAction = UIUtil::GetAction(UIUtil::Actions_RShoulder);
	_prevTabAction = UIUtil::GetAction(UIUtil::Actions_LShoulder);
}

void CategoryButtonList::SetFlickTarget(Ref<InputOnceFlickTarget> target) {
	_flickArea = target;
	if (_flickArea) _flickArea->OnFlickCallback = {this, &CategoryButtonList::OnFlick};
}

void CategoryButtonList::Add(Ref<UIButtonBase> button) {
	button->SetClickAction({this, &CategoryButtonList::OnClicked});
	// Taken before the push, so that it equals the button's place in the list: the third gets 2.
	button->SetInputIndex(GetButtonNum());
	_buttonList.push_back(button);
	button->ResetTween();
	SetActiveCursor(true);
}

void CategoryButtonList::ClearList() {
	for (const Ref<UIButtonBase>& button : _buttonList) {
		// A button may outlive the list, so it must not keep a callback into it.
		if (button) button->ResetClickAction();
	}
	_buttonList.clear();
	_currentIdx = 0;
	_tempCurrentIdx = 0;
}

void CategoryButtonList::Release() {
	SetActiveCursor(false);
	_categoryCursor = Cursor();
	DisableGuide();
	_listener = nullptr;
	ClearList();
}

// Gives null for an index outside the list; SetCurrentIdx relies on this to ignore such an index.
Ref<UIButtonBase> CategoryButtonList::ButtonAt(int idx) const {
	return idx >= 0 && idx < GetButtonNum() ? _buttonList[std::size_t(idx)] : nullptr;
}

// The current button.

void CategoryButtonList::SetCurrentIdx(int newIdx, bool isAdjustCursor, bool forceOn) {
	const Ref<UIButtonBase> button = ButtonAt(newIdx);
	if (!button) return;
	const Ref<UIButtonBase> old = ButtonAt(_currentIdx);
	// Choosing the current button again doesn't repeat Select unless forceOn asks for it, but the
	// cursors are still lined up.
	if (newIdx != _currentIdx) {
		if (old) old->Unselect();
		button->Select();
	} else if (forceOn) {
		button->Select();
	}
	SetCurrentIdxManual(newIdx);
	_currentIdx = newIdx;
	if (isAdjustCursor) _categoryCursor.JumpTo(button);
	if (_stickGuide) _stickGuide->SetTarget(&button->Host());
	// Slides from the button that was current before; it was fetched above, before _currentIdx
	// changed.
	_categoryCursor.Slide(old, button);
}

void CategoryButtonList::SetCurrentIdxManual(int newIdx) {
	const Ref<UIButtonBase> old = ButtonAt(_tempCurrentIdx);
	// Puts the cursor on the button it was meant for, in case an earlier slide hasn't arrived
	// there yet.
	_categoryPadCursor.JumpTo(old);
	_tempCurrentIdx = newIdx;
	_categoryPadCursor.Slide(old, ButtonAt(newIdx));
}

void CategoryButtonList::ChangeCurrentIdx(int id) {
	if (_animMode == BTweenAnimation::Manual) {
		SetCurrentIdxManual(id);
	} else {
		SetCurrentIdx(id, true, false);
	}
	if (_listener) _listener->Changed(*this);
}

void CategoryButtonList::OnClicked(int id) {
	if (id == _currentIdx && !_enableSameIdxClick) return;
	SetCurrentIdx(id, true, false);
	if (!_listener) return;
	_listener->Changed(*this);
	// Asked again, because the listener may call Release from within Changed, and that clears
	// _listener.
	if (_listener) _listener->Decided(*this);
}

// A flick with x below 0 gives a positive value and so leads to the next button.
void CategoryButtonList::OnFlick(Vector2 flickVec) { SetNextIdx(-flickVec.x); }

void CategoryButtonList::SetNextIdx(float nextSignValue) {
	const Ref<BTweenGroup> cursor = _categoryCursor.tweens;
	if (!cursor || cursor->IsPlaying(CommonTweenID::ON)) return; // the cursor is still moving
	const int count = GetButtonNum();
	int idx = _currentIdx;
	for (int i = 0; i < count; i++) {
		// Adding count - 1 steps back without going below 0: from 0 of 4 it gives 3. Inactive
		// buttons are passed over; if no other button is active, idx ends where it began and
		// nothing changes.
		idx = (idx + (nextSignValue < 0 ? count - 1 : 1)) % count;
		if (const Ref<UIButtonBase> button = ButtonAt(idx); button && button->Host().IsActive()) break;
	}
	if (idx != _currentIdx) ChangeCurrentIdx(idx);
}

// Each frame.

void CategoryButtonList::OnUpdate() {
	if (_stickGuide) _stickGuide->OnListUpdate();
}

void CategoryButtonList::UserInputs() {
	if (_decideType == DecideType::DecideButton && _submitAction->WasPressedThisFrame()) {
		// Commits the button under the pad cursor, which manual mode has moved without changing
		// _currentIdx. The return below keeps a move out of the same frame.
		SetCurrentIdx(_tempCurrentIdx, false, false);
		if (const Ref<UIButtonBase> current = ButtonAt(_currentIdx)) current->OnConfirmed();
		if (_listener) _listener->Decided(*this);
		return;
	}
	switch (_changeType) {
	case ChangeType::DPad:
		if (_navigationAction->WasPressedThisFrame()) ChangeIndexDPad(_navigationAction->Value());
		break;
	case ChangeType::RStick:
		if (_rStickAction->WasPressedThisFrame()) ChangeIndexDPad(_rStickAction->Value());
		break;
	case ChangeType::Shoulder:
		ChangeIndexShoulder();
		break;
	}
}

void CategoryButtonList::ChangeIndexDPad(Vector2 direction) {
	// Outside horizontal mode y is negated, so that a y of 1 leads to the previous button.
	const float way = _mode == Mode::Horizontal ? direction.x : -direction.y;
	// With a decide button the step counts from the pad cursor, which may be ahead of the chosen
	// button.
	const int before = _decideType == DecideType::DecideButton ? _tempCurrentIdx : _currentIdx;
	int idx = before;
	// The step is taken inside the condition. Past either end the listener can refuse by returning
	// false; otherwise the index wraps, from 0 of 4 back to 3.
	if (way < -0.5f && --idx < 0) {
		if (_listener && !_listener->OnExceedTopMost(*this)) return;
		idx = GetButtonNum() - 1;
	} else if (way > 0.5f && ++idx >= GetButtonNum()) {
		if (_listener && !_listener->OnExceedBottomMost(*this)) return;
		idx = 0;
	}
	if (idx != before) ChangeCurrentIdx(idx);
}

void CategoryButtonList::ChangeIndexShoulder() {
	const bool isNext = _nextTabAction->WasPressedThisFrame();
	const int count = GetButtonNum();
	if (count == 0 || (!isNext && !_prevTabAction->WasPressedThisFrame())) return;
	const int step = isNext ? 1 : count - 1;
	int idx = (_currentIdx + step) % count;
	// A second step passes over _skipIndex: with 4 buttons and a _skipIndex of 0, going on from 3
	// leads to 1.
	if (idx == _skipIndex) idx = (idx + step) % count;
	if (idx != _currentIdx) ChangeCurrentIdx(idx);
}

// The look.

void CategoryButtonList::SetActiveTouch(bool active) {
	for (const Ref<UIButtonBase>& button : _buttonList) {
		if (button) button->SetActiveTouch(active);
	}
	if (_flickArea) _flickArea->SetActiveTouch(active);
}

void CategoryButtonList::SetActiveCursor(bool active) {
	if (_categoryCursor.object) _categoryCursor.object->SetActive(active);
}

void CategoryButtonList::SetActivePadCursor(bool active) {
	const bool isPad = InputSystemManager::Instance()->CurrentDevice() == InputSystemManager::Device::Gamepad;
	if (_categoryPadCursor.object) _categoryPadCursor.object->SetActive(active && isPad);
}

void CategoryButtonList::PointAtCurrent(bool active) {
	SetActivePadCursor(active);
	if (const Ref<UIButtonBase> current = ButtonAt(_currentIdx)) current->SetSelected(active && UIUtil::IsOnGamepad());
}

void CategoryButtonList::SetupCursolForGamepad() { SetActivePadCursor(true); }

void CategoryButtonList::MovePadCursorCurrentImmidiate() {
	const Ref<UIButtonBase> current = ButtonAt(_currentIdx);
	if (_categoryPadCursor.CanSlide()) _categoryPadCursor.JumpTo(current);
	// Both ends are the current button, so this slide holds the cursor in place.
	_categoryPadCursor.Slide(current, current);
}

void CategoryButtonList::ResetTween() {
	if (_categoryCursor.CanSlide()) _categoryCursor.JumpTo(ButtonAt(_currentIdx));
	for (int i = 0; i < GetButtonNum(); i++) {
		if (const Ref<UIButtonBase> button = ButtonAt(i)) {
			button->PlayTween(i == _currentIdx ? CommonTweenID::RESET_ON : CommonTweenID::RESET_OFF);
		}
	}
}

void CategoryButtonList::DisableGuide() {
	if (_stickGuide) _stickGuide->DisableGuide();
}

// The guide.

COMPONENT(CategoryStickGuide)
void CategoryStickGuide::Publish(Publisher& guide) { guide.Required("tweens", &CategoryStickGuide::_BTweenGroup); }

void CategoryStickGuide::Initialize() {
	PlayWait();
	DisableGuide();
}

void CategoryStickGuide::PlayWait() { UIExtensions::PlayIgnoreTimeScale(*_BTweenGroup, "Arrow_Wait"); }

void CategoryStickGuide::SetTarget(Ref<SceneObject> target) {
	// Only the first target places the guide at once; for later ones OnListUpdate lets it glide.
	if (!_targetTrans && target) SetX(target->Position().x);
	_targetTrans = target;
}

void CategoryStickGuide::OnListUpdate() {
	if (!_targetTrans) {
		DisableGuide();
		return;
	}
	const float goal = _targetTrans->Position().x;
	// After being switched off, the guide jumps to its goal instead of gliding in from an old
	// place.
	if (!_isActive) {
		_isActive = true;
		SetX(goal);
		Host().SetActive(true);
	} else {
		// The gap shrinks by the factor 2^(-16 * seconds), whatever the frame rate: after 1/16
		// second half of it is left, so a guide at 0 with its goal at 100 stands at 50. Unscaled
		// time keeps it moving while the game's time is slowed or stopped.
		SetX(goal - std::exp2(-16 * Time::UnscaledDelta()) * (goal - Host().Position().x));
	}
}

void CategoryStickGuide::DisableGuide() {
	_isActive = false;
	Host().SetActive(false);
}

void CategoryStickGuide::SetX(float x) {
	const Vector3 position = Host().Position();
	Host().SetPosition({x, position.y, position.z});
}
