/*
 * Turns touches into presses, clicks and toggle changes, and keeps the toggles of a group
 * consistent. A press is remembered until LetGo ends it, by a release, which also clicks, or by
 * leaving the button, which doesn't. A clicked toggle first asks its group, then changes and tells
 * its listeners, and last reports to the group, which switches others off through the same
 * ChangeToggleValue.
 */
#include "game/ui/tween/BTweenUIButton.h"

#include "engine/base/Log.h"
#include "engine/canvas/Label.h"
#include "engine/world/Publish.h"
#include "game/ui/tween/BTweenGroup.h"

#include <algorithm>

void TweenedButton::Publish(Publisher& button) {
	InputTouchTarget::Publish(button);
	button.Optional("text", &TweenedButton::_text);
	button.Optional("press", &TweenedButton::_tweenGroup_Press);
	button.Optional("release", &TweenedButton::_tweenGroup_Release);
	button.Optional("type", &TweenedButton::_type);
	button.Optional("isToggleOn", &TweenedButton::_isToggleOn);
	button.Optional("interactable", &TweenedButton::_interactable);
	button.Optional("group", &TweenedButton::_group);
	button.Optional("onObject", &TweenedButton::_onObject);
	button.Optional("offObject", &TweenedButton::_offObject);
	button.Optional("disableObject", &TweenedButton::_disableObject);
	button.Optional("onPointerDown", &TweenedButton::OnPointerDownEvent);
	button.Optional("onPointerUp", &TweenedButton::OnPointerUpEvent);
	button.Optional("onButtonClick", &TweenedButton::OnButtonClickEvent);
	button.Optional("onToggleValueChanged", &TweenedButton::_onToggleCalls);
}

void TweenedButton::SetText(std::string_view message) {
	if (_text) _text->SetText(message);
}

// Reads the state anew at each update, so the objects follow a change whichever way it was made,
// even without callbacks. A plain button hides both the on and the off object.
void TweenedButton::OnUpdate() {
	if (_onObject) _onObject->SetActive(IsToggleOn());
	if (_offObject) _offObject->SetActive(_type == ButtonType::Toggle && !_isToggleOn);
	if (_disableObject) _disableObject->SetActive(!_interactable);
}

void TweenedButton::OnPress(InputTouch& touch, bool isMostFrontLayer) {
	if (!_interactable || !Accept(isMostFrontLayer)) return;
	_isPressed = true;
	InputTouchTarget::OnPress(touch, isMostFrontLayer);
	OnPointerDownEvent.Invoke();
	PlayTween(_tweenGroup_Press);
}

bool TweenedButton::LetGo() {
	// The press is cleared before interactable is tested. If the button is disabled while it is
	// held, letting go raises nothing, and no old press is left over for when it is enabled again.
	if (!std::exchange(_isPressed, false) || !_interactable) return false;
	OnPointerUpEvent.Invoke();
	PlayTween(_tweenGroup_Release);
	return true;
}

void TweenedButton::OnRelease(InputTouch& touch, bool isMostFrontLayer) {
	if (!LetGo()) return;
	InputTouchTarget::OnRelease(touch, isMostFrontLayer);
	OnPointerClickForce();
}

// Plays the release animation and raises the pointer-up event, but there is no click.
void TweenedButton::OnExit(InputTouch& touch, bool isMostFrontLayer) {
	if (LetGo()) InputTouchTarget::OnExit(touch, isMostFrontLayer);
}

void TweenedButton::OnPointerClickForce() {
	if (_type == ButtonType::Button) {
		OnButtonClickEvent.Invoke();
	} else if (!_group || _group->CheckChangeableToggleValue(this, !_isToggleOn)) {
		ChangeToggleValue(!_isToggleOn);
	}
}

// Stores the new value and compares the old one in one step; an unchanged value ends here without
// callbacks. Without executeCallbackWhenValueChanged the group isn't told either, so it doesn't
// switch the other toggles off.
void TweenedButton::ChangeToggleValue(bool isOn, bool executeCallbackWhenValueChanged) {
	if (_type != ButtonType::Toggle || std::exchange(_isToggleOn, isOn) == isOn) return;
	if (!executeCallbackWhenValueChanged) return;
	// Works on a copy of each call, so the stored argument stays as content set it.
	for (::Callback call : _onToggleCalls) {
		call.argument = isOn ? "true" : "false";
		call();
	}
	OnToggleValueChangedEvent(isOn);
	// Comes last: the listeners of this toggle hear of its change before the others are switched
	// off.
	if (_group) _group->OnChangedToggleValue(this, isOn);
}

void ToggleGroup::Publish(Publisher& group) {
	group.Optional("allowSwitchAllOff", &ToggleGroup::_allowSwitchAllOff);
	group.Optional("allowSwitchMultipleOn", &ToggleGroup::_allowSwitchMultipleOn);
	group.Optional("toggles", &ToggleGroup::_registedToggles);
}

// Drops empty entries and plain buttons. The toggles that stay aren't linked back to the group
// here: RegisterToggle does that for those added later, while listed ones name it in their own
// "group" field.
void ToggleGroup::OnCreate() {
	const auto removed = std::erase_if(_registedToggles, [](const Ref<TweenedButton>& button) {
		return !button || button->Type() != TweenedButton::ButtonType::Toggle;
	});
	if (removed > 0) {
		Log::Warning("登録されている{}のうち{}個がToggleではなかったため、解除しました.", ButtonClass(), removed);
	}
}

// Filters a copy, so the registered list keeps its entries and indices. Empty references are gone
// from the result, which is why the two methods below don't test for them.
ToggleGroup::Toggles ToggleGroup::ActiveToggles() const {
	Toggles toggles = _registedToggles;
	std::erase_if(toggles,
				  [](auto& toggle) { return !toggle || !toggle->Host().IsActiveSelf() || !toggle->IsEnabled(); });
	return toggles;
}

ToggleGroup::Toggles ToggleGroup::ActiveOnToggles() const {
	Toggles toggles = ActiveToggles();
	std::erase_if(toggles, [](auto& toggle) { return !toggle->IsToggleOn(); });
	return toggles;
}

ToggleGroup::Toggles ToggleGroup::ActiveOffToggles() const {
	Toggles toggles = ActiveToggles();
	std::erase_if(toggles, [](auto& toggle) { return toggle->IsToggleOn(); });
	return toggles;
}

bool ToggleGroup::IsRegistedToggle(Ref<TweenedButton> toggle) const {
	return toggle && std::find(_registedToggles.begin(), _registedToggles.end(), toggle) != _registedToggles.end();
}

bool ToggleGroup::CheckRegisted(Ref<TweenedButton> toggle) const {
	if (IsRegistedToggle(toggle)) return true;
	Log::Error("{}Groupに渡されたToggleが登録されたものではありません.", ButtonClass());
	return false;
}

// An empty reference is ignored silently; a duplicate or a plain button is ignored with a warning.
// Otherwise both sides are linked, since the toggle needs its group for asking and reporting.
void ToggleGroup::RegisterToggle(Ref<TweenedButton> toggle) {
	if (!toggle) return;
	if (IsRegistedToggle(toggle)) {
		Log::Warning("同じ{}が既に登録されているため無視します.\nPath: {}", ButtonClass(), toggle->Host().Path());
	} else if (toggle->Type() != TweenedButton::ButtonType::Toggle) {
		Log::Warning("ButtonType:{} の{}が登録されようとしているため無視します.\nPath: {}", EnumName(toggle->Type()),
					 ButtonClass(), toggle->Host().Path());
	} else {
		_registedToggles.push_back(toggle);
		toggle->RegisterGroup(this);
	}
}

// An index out of range throws, and so does a negative one, which becomes a huge number. The
// change is made without asking CheckChangeableToggleValue.
void ToggleGroup::ChangeToggleValue(int index, bool value) {
	_registedToggles.at(std::size_t(index))->ChangeToggleValue(value);
}

// The index is fixed when the listener is added. With A, B and C registered and B inactive, A
// reports 0 and C reports 1, also after B is shown; ChangeToggleValue would need 2 for C. A second
// call adds further listeners beside the first.
void ToggleGroup::SetOnValueChanged(const OnGroupToggle& onToggle) {
	int index = 0;
	for (const Ref<TweenedButton>& toggle : ActiveToggles()) {
		toggle->OnToggleValueChangedEvent.Subscribe([onToggle, index](bool isOn) { onToggle(index, isOn); });
		index++;
	}
}

bool ToggleGroup::CheckChangeableToggleValue(Ref<TweenedButton> toggle, bool value) const {
	if (!CheckRegisted(toggle)) return false;
	if (_allowSwitchAllOff || value) return true;
	// The toggle that asks is still on and thus among the active ones, so another one has to be
	// found. If only A is on, switching A off is refused, while switching B on has already passed
	// above.
	if (std::ranges::any_of(ActiveOnToggles(), [&](auto& other) { return other != toggle; })) return true;
	Log::Warning("全てのToggleがOffになるのを許可していないため、状態を変更できません.");
	return false;
}

// If A is on and B is switched on, A is switched off here. That comes back into this method with
// value false and ends at once, so it goes no deeper. The loop runs over a copy, which callbacks
// can't change by registering toggles.
void ToggleGroup::OnChangedToggleValue(Ref<TweenedButton> toggle, bool value) {
	if (!CheckRegisted(toggle) || _allowSwitchMultipleOn || !value) return;
	for (const Ref<TweenedButton>& other : ActiveOnToggles()) {
		if (other && other != toggle) other->ChangeToggleValue(false);
	}
}

COMPONENT(BTweenUIButtonGroup)
COMPONENT(BTweenUIButton)
void BTweenUIButton::Publish(Publisher& button) {
	TweenedButton::Publish(button);
	button.Optional("tweenGroup", &BTweenUIButton::_tweenGroup);
}

// Without a group only the animation is missing; events and clicks work as usual.
void BTweenUIButton::PlayTween(std::string_view groupId) {
	if (_tweenGroup) _tweenGroup->Play(groupId);
}
