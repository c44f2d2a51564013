/*
 * Reads maps of actions and a keyboard layout from content, and works out on each Update what the
 * actions do. Parse and Load build the maps; enabling a map registers it with InputDevices and
 * sets each action's first state. An action's Update then gets the value of its bindings from Read
 * and compares it with the state before, which gives begins, ends and performed. A binding keeps
 * two controls, the one from content and the one in use, so overrides can be undone. Actions
 * belong to their map, and maps to their InputActions.
 */
#include "engine/input/InputActions.h"

#include "engine/assets/Assets.h"
#include "engine/assets/ContentValue.h"
#include "engine/base/EnumNames.h"
#include "engine/input/InputDevices.h"

#include <algorithm>
#include <memory>
#include <stdexcept>

template <>
inline constexpr int EnumLast<Key> = int(Key::RightMeta);

std::string InputAction::Describe() const { return "action " + _name; }

const std::string& InputAction::BindingPath(int index) const { return _bindings.at(std::size_t(index)).path; }

void InputAction::OverrideBinding(int index, std::string_view path) {
	// ParsePath throws on a wrong path, and the binding then keeps the control it had.
	_bindings.at(std::size_t(index)).used = ParsePath(path);
}

void InputAction::RemoveBindingOverrides() {
	for (Binding& binding : _bindings) binding.used = binding.control;
}

InputAction::Control InputAction::ParsePath(std::string_view path) {
	const std::size_t slash = path.find('/');
	const std::string_view device = path.substr(0, slash);
	const std::string_view control = slash == path.npos ? std::string_view() : path.substr(slash + 1);
	if (path == "*/{Submit}") return {Device::PadButton, std::uint8_t(PadButton::A)};
	if (path == "*/{Cancel}") return {Device::PadButton, std::uint8_t(PadButton::B)};
	// Up is one button, Dpad all four directions as one vector. An unknown control falls through
	// to the throw below.
	if (device == "<Gamepad>") {
		PadButton button;
		PadStick stick;
		if (ParseEnumName(control, button)) return {Device::PadButton, std::uint8_t(button)};
		if (ParseEnumName(control, stick)) return {Device::PadStick, std::uint8_t(stick)};
		if (control == "Dpad") return {Device::Dpad, 0};
	}
	Key key;
	if (device == "<Keyboard>" && ParseEnumName(control, key)) return {Device::Key, std::uint8_t(key)};
	throw std::invalid_argument("no such control: '" + std::string(path) + "'");
}

// The value of the control that is deflected farthest, on all devices. `step` is set to the direction of the keys
// or D-pad buttons that went down in this frame, if any.
Vector2 InputAction::Read(Vector2& step) const {
	const InputDevices& devices = InputDevices::Get();
	Vector2 farthest;
	const auto offer = [&](Vector2 value, Vector2 newStep) {
		if (value.SqrLength() > farthest.SqrLength()) farthest = value;
		if (newStep.SqrLength() > 0) step = newStep;
	};
	for (const Binding& binding : _bindings) {
		// Keys are read once, outside the loop over the pads, and from the content's control, so
		// overrides don't touch them.
		if (binding.control.device == Device::Key) {
			offer({devices.keys[binding.control.index] ? 1.0f : 0.0f, 0}, {});
			continue;
		}
		for (Ref<Gamepad> ref : devices.pads) {
			const Gamepad& pad = *ref;
			// Overrides are for real pads; the keyboard's pad keeps the control from content.
			const auto [device, index] = pad.IsKeyboard() ? binding.control : binding.used;
			if (device == Device::PadButton) {
				offer({pad.Value(PadButton(index)), 0}, {});
			} else if (device == Device::PadStick) {
				offer(pad.Value(PadStick(index)), pad._now.steps[index]);
			} else {
				const auto direction = [](auto isOn) {
					// Opposite buttons cancel out. Right and Up give (1, 1), shortened to about
					// (0.71, 0.71), so a diagonal isn't longer than a straight direction.
					return Vector2{float(isOn(PadButton::Right)) - float(isOn(PadButton::Left)),
								   float(isOn(PadButton::Up)) - float(isOn(PadButton::Down))}
						.Normalized();
				};
				offer(direction([&](PadButton button) { return pad.IsPressed(button); }),
					  direction([&](PadButton button) { return pad.WasPressedThisFrame(button); }));
			}
		}
	}
	return farthest;
}

bool InputAction::Uses(bool begins) {
	InputDevices::Get().isPressUsed |= begins;
	return begins;
}

void InputAction::Enable() {
	Vector2 step;
	const Vector2 value = Read(step);
	_now = {};
	// A button already held counts as released until its value is down to 0.5 or less, so the
	// press that enabled the map doesn't trigger an action in it.
	_stale = _kind == Kind::Button && value.x > 0;
	if (_stale) return;
	_now.value = value;
	_now.inProgress = value.SqrLength() > 0;
	// A stick already deflected starts as pressed, so it doesn't begin in the next Update just by
	// being held.
	_now.pressed = value.Length() > 0.5f;
}

void InputAction::Update() {
	const State before = _now;
	Vector2 step;
	Vector2 value = Read(step);
	// Can only clear the mark. A trigger at 0.3 when enabled loses it here at once and begins
	// normally when it passes 0.5.
	_stale &= value.Length() > 0.5f;
	if (_stale) value = {};
	// With Right held on a D-pad, a new Up reads as (0, 1) in this frame, not as the diagonal.
	if (_kind == Kind::Steps && step.SqrLength() > 0) value = step;

	_now.value = value;
	_now.inProgress = value.SqrLength() > 0;
	_now.pressed = value.Length() > 0.5f;
	// Steps begin again with each new key while another is still held.
	_now.begins = _now.pressed && (!before.pressed || (_kind == Kind::Steps && step.SqrLength() > 0));
	_now.ends = !_now.pressed && before.pressed;
	// A button performs once per press, the others whenever the value changes to one other than
	// zero; the return to zero isn't performed.
	_now.performed = _kind == Kind::Button ? _now.begins : _now.inProgress && value != before.value;
}

InputActionMap::~InputActionMap() {
	Disable();
	for (InputAction* action : _actions) Object::Delete(action);
}

Ref<InputAction> InputActionMap::Find(std::string_view name) const {
	for (InputAction* action : _actions) {
		if (action->_name == name) return action;
	}
	return nullptr;
}

void InputActionMap::Enable() {
	// A second call does nothing, so the map is registered once and held buttons keep their state.
	if (std::exchange(_enabled, true)) return;
	InputDevices::Get().AddMap(*this);
	for (InputAction* action : _actions) action->Enable();
}

void InputActionMap::Disable() {
	if (!std::exchange(_enabled, false)) return;
	InputDevices::Get().RemoveMap(*this);
	for (InputAction* action : _actions) action->_now = {};
}

void InputActionMap::Update() {
	for (InputAction* action : _actions) action->Update();
}

namespace {

Key ReadKey(const ContentValue& value) {
	Key key = Key::None;
	if (!ParseEnumName(value.Text(), key)) value.Fail("no such key: '" + value.text + "'");
	return key;
}

KeyboardLayout ReadKeyboard(const ContentValue& content) {
	KeyboardLayout layout;
	for (const ContentValue& field : content.fields) {
		PadStick stick;
		PadButton button;
		if (ParseEnumName(field.name, stick)) {
			// The order fixes the indexes in layout.sticks: 0 is up, 3 is right.
			constexpr const char* sides[] = {"up", "down", "left", "right"};
			for (std::size_t i = 0; i < 4; i++) {
				const ContentValue* side = field.Find(sides[i]);
				if (!side) field.Fail(std::string("a stick needs a key for '") + sides[i] + "'");
				layout.sticks[std::size_t(stick)][i] = ReadKey(*side);
			}
		} else if (ParseEnumName(field.name, button)) {
			for (const ContentValue& key : field.items) layout.buttons[std::size_t(button)].push_back(ReadKey(key));
		} else if (field.name == "gentle") {
			layout.gentle = ReadKey(field);
		} else {
			field.Fail("a pad has no '" + field.name + "'");
		}
	}
	return layout;
}

bool IsActionFile(const std::vector<ContentValue>& content) {
	// A file without a Map isn't one of actions, even if it has a Keyboard; Load then returns
	// null.
	return std::any_of(content.begin(), content.end(), [](const ContentValue& value) { return value.IsCall("Map"); });
}

}

// Delegates to the default constructor, so that the destructor deletes the maps if a mistake in the content throws.
InputActions::InputActions(const std::vector<ContentValue>& content) : InputActions() {
	for (const ContentValue& part : content) {
		if (part.IsCall("Keyboard")) {
			_keyboard = ReadKeyboard(part);
			continue;
		}
		if (!part.IsCall("Map")) part.Fail("'Map' or 'Keyboard' expected");
		if (Find(part.Label())) part.Fail("a second map '" + std::string(part.Label()) + "'");
		// Stored before its content is read, so the destructor finds it if a later item fails; the
		// same goes for each action.
		_maps.push_back(new InputActionMap(std::string(part.Label())));
		InputActionMap& map = *_maps.back();
		for (const ContentValue& item : part.items) {
			InputAction::Kind kind;
			if (!item.Is(ContentValue::Kind::Call) || !ParseEnumName(item.text, kind)) {
				item.Fail("'Button', 'Stick' or 'Steps' expected");
			}
			if (map.Find(item.Label())) item.Fail("a second action '" + std::string(item.Label()) + "'");
			map._actions.push_back(new InputAction(kind, std::string(item.Label())));
			for (const ContentValue& path : item.items) {
				try {
					const InputAction::Control control = InputAction::ParsePath(path.Text());
					map._actions.back()->_bindings.push_back({path.text, control, control});
				} catch (const std::invalid_argument& error) {
					// Turns the parser's exception into an error at this place in the content.
					path.Fail(error.what());
				}
			}
		}
	}
}

InputActions::~InputActions() {
	for (InputActionMap* map : _maps) Object::Delete(map);
}

InputActions* InputActions::Parse(std::string_view text, const std::string& name) {
	return new InputActions(ContentFile::Parse(text, name));
}

InputActions* InputActions::Load(const std::string& path) {
	const std::vector<ContentValue> content = ContentFile::Read(path);
	return IsActionFile(content) ? new InputActions(content) : nullptr;
}

Ref<InputActionMap> InputActions::Find(std::string_view name) const {
	for (InputActionMap* map : _maps) {
		if (map->Name() == name) return map;
	}
	return nullptr;
}

static Object* LoadInputActions(const std::string& path, std::string_view) {
	return path.ends_with(".lua") ? InputActions::Load(path) : nullptr;
}
ASSET_LOADER(InputActions, LoadInputActions)
