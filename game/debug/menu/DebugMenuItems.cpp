/*
 * Turns keys, taps and drags on the rows of the developers' menu into calls of the delegates that
 * Initialize was given; Initialize itself calls none. The kinds that are typed in share one path:
 * BeginEdit notes the old text, EndEdit takes the new one to the kind's own OnEndEdit, and a
 * refusal brings the old text back. The slider and the three-number row put their own states
 * before that path and fall back on the base methods. ResetImpl there ends a running edit
 * unaccepted before the delegate is dropped.
 */
#include "game/debug/menu/DebugMenuItems.h"

#include "engine/base/Text.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/RectTransform.h"
#include "engine/canvas/TextField.h"
#include "engine/input/TextEntry.h"
#include "engine/input/Touchscreen.h"
#include "engine/world/Publish.h"
#include "game/debug/menu/DebugModifiedDropDown.h"

#include <algorithm>
#include <charconv>
#include <optional>

namespace {

// The whole trimmed text must be one finite number: "12a", "inf", "1e99" and an empty text give
// none. from_chars also refuses a leading plus.
std::optional<float> ParseNumber(std::string_view text) {
	text = Text::Trim(text);
	float number = 0;
	const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
	if (error != std::errc() || end != text.data() + text.size() || !std::isfinite(number)) return std::nullopt;
	return number;
}

template <class... Args>
void Call(const Delegate<void(Args...)>& callback, std::type_identity_t<Args>... args) {
	if (callback) callback(args...);
}

}

void DebugMenuItemBase::Publish(Publisher& item) {
	item.Optional("height", &DebugMenuItemBase::Height);
	item.Required("label", &DebugMenuItemBase::_label);
	item.Required("selection", &DebugMenuItemBase::_selection);
}

const std::string& DebugMenuItemBase::LabelText() const { return _label->GetText(); }
void DebugMenuItemBase::SetLabel(std::string_view text) { _label->SetText(text); }
void DebugMenuItemBase::OnSelect(bool isSelected) { _selection->SetActive(isSelected); }

// Button

COMPONENT(DebugMenuItemButton)

void DebugMenuItemButton::Initialize(std::string_view label, Delegate<void()> action) {
	SetLabel(label);
	_decisionCallback = std::move(action);
}

void DebugMenuItemButton::OnSubmit() { Call(_decisionCallback); }

// Toggle

COMPONENT(DebugMenuItemToggle)
void DebugMenuItemToggle::Publish(Publisher& item) {
	DebugMenuItemBase::Publish(item);
	item.Required("mark", &DebugMenuItemToggle::_mark);
}

void DebugMenuItemToggle::Initialize(std::string_view label, bool isOn, Delegate<void(bool)> callback) {
	SetLabel(label);
	_mark->SetActive(isOn);
	_decisionCallback = std::move(callback);
}

// The mark is the only store of the state, so whoever switches it changes the value.
bool DebugMenuItemToggle::IsOn() const { return _mark->IsActiveSelf(); }

void DebugMenuItemToggle::OnSubmit() {
	// Flipped first, so that the callback gets the new state.
	_mark->SetActive(!IsOn());
	Call(_decisionCallback, IsOn());
}

// Drop-down

COMPONENT(DebugMenuItemDropdown)
void DebugMenuItemDropdown::Publish(Publisher& item) {
	DebugMenuItemBase::Publish(item);
	item.Required("list", &DebugMenuItemDropdown::_dropdown);
	item.Required("caption", &DebugMenuItemDropdown::_caption);
	item.Required("submit", &DebugMenuItemDropdown::_submitButton);
	item.Required("submitSelection", &DebugMenuItemDropdown::_submitSelection);
}

void DebugMenuItemDropdown::Initialize(std::string_view label, std::vector<std::string> options, int index,
									   Delegate<void(int)> callback, Delegate<void()> submitAction) {
	SetLabel(label);
	_options = std::move(options);
	// Brought into the range of the options: with 5 of them 9 becomes 4, and with none it is 0,
	// though the caption then stays empty.
	_index = Clamp(index, 0, Max(int(_options.size()) - 1, 0));
	_caption->SetText(_options.empty() ? "" : _options[_index]);
	_decisionCallback = std::move(callback);
	_submitAction = std::move(submitAction);
	_submitButton->SetActive(bool(_submitAction));
}

void DebugMenuItemDropdown::OnValueChanged(int index) {
	// An index outside the options throws here, before _index or the callback sees it.
	_caption->SetText(_options.at(index));
	_index = index;
	Call(_decisionCallback, index);
}

void DebugMenuItemDropdown::SetOnSubmitButton(bool isOn) { _submitSelection->SetActive(isOn); }

void DebugMenuItemDropdown::OnSelect(bool isSelected) {
	DebugMenuItemBase::OnSelect(isSelected);
	// Selection starts on the option again, not on the button where it may have been left.
	SetOnSubmitButton(false);
}

void DebugMenuItemDropdown::OnSubmit() {
	if (_submitSelection->IsActiveSelf()) {
		Call(_submitAction);
	} else if (!_options.empty()) {
		_dropdown->Show(*this);
	}
}

bool DebugMenuItemDropdown::OnInput(DebugDirection direction) {
	const bool isOnButton = _submitSelection->IsActiveSelf();
	// Only down from the option and up from the button are used up; any other direction, and each
	// one in a row without a submit action, goes on to the window.
	if (!_submitAction || direction != (isOnButton ? DebugDirection::Up : DebugDirection::Down)) return false;
	SetOnSubmitButton(!isOnButton);
	return true;
}

void DebugMenuItemDropdown::OnTap(SceneObject& part) {
	// A tap sets the mark first, since OnSubmit decides by it whether to run the action or open
	// the list.
	SetOnSubmitButton(part.IsBelow(*_submitButton));
	OnSubmit();
}

void DebugMenuItemDropdown::ResetImpl() {
	if (_dropdown->IsShowing(*this)) _dropdown->Hide();
	_decisionCallback = nullptr;
	_submitAction = nullptr;
}

// Typing

void DebugMenuItemInput::Publish(Publisher& item) {
	DebugMenuItemBase::Publish(item);
	item.Required("inputs", &DebugMenuItemInput::_inputs);
}

void DebugMenuItemInput::OnCreate() {
	for (const Ref<TextField>& input : _inputs) {
		input->EndEditNotice().Subscribe({this, &DebugMenuItemInput::OnKeysEnded});
		input->endsWithPad = false; // it counts numbers up and down
	}
}

void DebugMenuItemInput::BeginEdit(std::size_t field) {
	// A second tap on the open field mustn't accept its text or start anew; a tap on another field
	// accepts the open one first.
	if (_edited == _inputs.at(field)) return;
	EndEdit(true);
	_edited = _inputs[field];
	_textBefore = _edited->GetText();
	_edited->Select();
}

// A field also ends when it is switched off, as at the end of the run, and that accepts nothing.
void DebugMenuItemInput::OnKeysEnded(const std::string&) {
	EndEdit(std::ranges::count(TextEntry::Edits(), Key::Enter, &TextEntry::Edit::key) > 0);
}

void DebugMenuItemInput::EndEdit(bool isAccepted) {
	// Emptied before anything else, so that a nested call, say from a notice of Deselect, finds no
	// edit and returns.
	const Ref<TextField> input = std::exchange(_edited, nullptr);
	if (!input) return;
	input->Deselect();
	const std::size_t field = std::ranges::find(_inputs, input) - _inputs.begin();
	// OnEndEdit gets a copy of the text, because it may write to the field itself, as the slider
	// does with the clamped number.
	if (!isAccepted || !OnEndEdit(field, std::string(input->GetText()))) input->SetText(_textBefore);
}

// Leaving a field that wasn't changed is no order.
void DebugMenuItemInput::OnSelect(bool isSelected) {
	DebugMenuItemBase::OnSelect(isSelected);
	if (!isSelected && _edited) EndEdit(_edited->GetText() != _textBefore);
}

void DebugMenuItemInput::OnSubmit() {
	if (IsEditing())
		EndEdit(true);
	else
		BeginEdit(0);
}

bool DebugMenuItemInput::OnInput(DebugDirection direction) {
	if (!IsEditing()) return false;
	constexpr float steps[] = {0, -100, 100, 1, -1}; // By DebugDirection.
	// The number in the field changes but isn't sent until the edit is accepted: Right makes 5
	// into 105. Text that is no number stays, and the key is still used up.
	if (const auto number = ParseNumber(_edited->GetText()))
		_edited->SetText(Format("{}", *number + steps[int(direction)]));
	return true;
}

bool DebugMenuItemInput::OnCancel() {
	if (!IsEditing()) return false;
	EndEdit(false);
	return true;
}

void DebugMenuItemInput::OnTap(SceneObject& part) {
	const auto input = std::ranges::find(_inputs, part.Get<TextField>());
	if (input != _inputs.end()) BeginEdit(input - _inputs.begin());
}

void DebugMenuItemInput::ResetImpl() { EndEdit(false); }

COMPONENT(DebugMenuItemInputNumeric)

void DebugMenuItemInputNumeric::Initialize(std::string_view label, float value, Delegate<void(float)> callback) {
	SetLabel(label);
	_inputs[0]->SetText(Format("{}", value));
	_decisionCallback = std::move(callback);
}

bool DebugMenuItemInputNumeric::OnEndEdit(std::size_t, const std::string& text) {
	const auto number = ParseNumber(text);
	if (number) Call(_decisionCallback, *number);
	return number.has_value();
}

void DebugMenuItemInputNumeric::ResetImpl() {
	DebugMenuItemInput::ResetImpl();
	_decisionCallback = nullptr;
}

COMPONENT(DebugMenuItemInputString)

void DebugMenuItemInputString::Initialize(std::string_view label, std::string_view value,
										  Delegate<void(std::string)> callback) {
	SetLabel(label);
	_inputs[0]->SetText(value);
	_decisionCallback = std::move(callback);
}

bool DebugMenuItemInputString::OnEndEdit(std::size_t, const std::string& text) {
	Call(_decisionCallback, text);
	return true;
}

void DebugMenuItemInputString::ResetImpl() {
	DebugMenuItemInput::ResetImpl();
	_decisionCallback = nullptr;
}

COMPONENT(DebugMenuItemInputVector3)
void DebugMenuItemInputVector3::Publish(Publisher& item) {
	DebugMenuItemInput::Publish(item);
	item.Required("submit", &DebugMenuItemInputVector3::_submitButton);
}

void DebugMenuItemInputVector3::Initialize(std::string_view label, Vector3 value, Delegate<void(Vector3)> callback) {
	SetLabel(label);
	_cashedValue = {value.x, value.y, value.z};
	// The fields show five significant digits, but the cache keeps the full value until a field is
	// accepted: 1234.567 appears as 1234.6.
	for (std::size_t i = 0; i < _cashedValue.size(); i++) _inputs[i]->SetText(Format("{:.5g}", _cashedValue[i]));
	_nextField = 0;
	_decisionCallback = std::move(callback);
}

bool DebugMenuItemInputVector3::OnEndEdit(std::size_t field, const std::string& text) {
	const auto number = ParseNumber(text);
	// Refused text keeps the cached number, yet the next submit still goes on to the following
	// field.
	_cashedValue.at(field) = number.value_or(_cashedValue[field]);
	_nextField = field + 1;
	return number.has_value();
}

void DebugMenuItemInputVector3::Submit() {
	if (IsEditing()) DebugMenuItemInput::OnSubmit();
	// Reset only after the edit is accepted, since OnEndEdit has just moved it on.
	_nextField = 0;
	Call(_decisionCallback, Vector3(_cashedValue[0], _cashedValue[1], _cashedValue[2]));
}

// From the start, six calls open and accept the three fields in turn, and the seventh, with
// _nextField at 3, sends the numbers.
void DebugMenuItemInputVector3::OnSubmit() {
	if (IsEditing()) return DebugMenuItemInput::OnSubmit();
	if (_nextField < _inputs.size())
		BeginEdit(_nextField);
	else
		Submit();
}

void DebugMenuItemInputVector3::OnTap(SceneObject& part) {
	if (part.IsBelow(*_submitButton))
		Submit();
	else
		DebugMenuItemInput::OnTap(part);
}

void DebugMenuItemInputVector3::ResetImpl() {
	DebugMenuItemInput::ResetImpl();
	_decisionCallback = nullptr;
}

// Slider

COMPONENT(DebugMenuItemSlider)
void DebugMenuItemSlider::Publish(Publisher& item) {
	DebugMenuItemInput::Publish(item);
	item.Required("slider", &DebugMenuItemSlider::_slider);
	item.Required("fill", &DebugMenuItemSlider::_fill);
	item.Required("sliderSelection", &DebugMenuItemSlider::_sliderSelection);
}

void DebugMenuItemSlider::Initialize(std::string_view label, float value, float max, float min,
									 Delegate<void(float)> callback, float slideRate) {
	SetLabel(label);
	_value = double(value);
	_minValue = double(min);
	// A max below min is raised to it, as std::clamp needs its ends in order.
	_maxValue = double(Max(max, min));
	_variableRate = double(slideRate > 0 ? slideRate : SLIDER_VALUE_MAX);
	_decisionCallback = std::move(callback);
	Show();
}

void DebugMenuItemSlider::Show() {
	_inputs[0]->SetText(Format("{:.3f}", _value));
	const double range = _maxValue - _minValue;
	_fill->SetAnchorMax({range > 0 ? Clamp01(float((_value - _minValue) / range)) : 0, 1});
}

void DebugMenuItemSlider::SetValue(double value) {
	// The callback gets the clamped number, and gets it even if nothing changed; SlideTo is what
	// holds back repeats.
	_value = std::clamp(value, _minValue, _maxValue);
	Show();
	Call(_decisionCallback, float(_value));
}

void DebugMenuItemSlider::SlideTo(double units) {
	// Steps count from the min: with 0 to 1 in steps of 0.25, 2.4 units round to 2 and give 0.5.
	// The clamp keeps a last step that overshoots at the max.
	const double value = std::clamp(_minValue + _variableRate * std::round(units), _minValue, _maxValue);
	// A finger that rests on the slider would otherwise call back in each frame.
	if (value != _value) SetValue(value);
}

bool DebugMenuItemSlider::OnEndEdit(std::size_t, const std::string& text) {
	const auto number = ParseNumber(text);
	// SetValue rewrites the field, so 7 typed into a slider that goes up to 5 ends as 5.000.
	if (number) SetValue(double(*number));
	return number.has_value();
}

void DebugMenuItemSlider::OnSelect(bool isSelected) {
	DebugMenuItemInput::OnSelect(isSelected);
	_sliderSelection->SetActive(false);
}

void DebugMenuItemSlider::OnSubmit() {
	// Successive submits mark the slider, open the field, accept it, and then start over.
	const bool takesSlider = !IsEditing() && !_sliderSelection->IsActiveSelf();
	_sliderSelection->SetActive(takesSlider);
	if (!takesSlider) DebugMenuItemInput::OnSubmit();
}

bool DebugMenuItemSlider::OnInput(DebugDirection direction) {
	const bool isSideways = direction == DebugDirection::Left || direction == DebugDirection::Right;
	if (!_sliderSelection->IsActiveSelf() || !isSideways) return DebugMenuItemInput::OnInput(direction);
	SlideTo((_value - _minValue) / _variableRate + (direction == DebugDirection::Right ? 1 : -1));
	return true;
}

bool DebugMenuItemSlider::OnCancel() {
	if (!_sliderSelection->IsActiveSelf()) return DebugMenuItemInput::OnCancel();
	_sliderSelection->SetActive(false);
	return true;
}

void DebugMenuItemSlider::OnDrag(SceneObject& part, const Finger& finger) {
	if (!part.IsBelow(_slider->Host())) return;
	const Rect way = _slider->ScreenArea();
	// The share of the way becomes steps: halfway over a range of 10 in steps of 0.5 is 10 units,
	// so min + 5. Beyond the ends the share stays 0 or 1.
	SlideTo(double(Clamp01((finger.position.x - way.x) / way.width)) * (_maxValue - _minValue) / _variableRate);
}

void DebugMenuItemSlider::ResetImpl() {
	DebugMenuItemInput::ResetImpl();
	_decisionCallback = nullptr;
}
