/*
 * Ties a set of input actions to a component's life: creation installs their keyboard layout and
 * enables one map, destruction disables the maps and drops the overrides.
 */
#include "engine/input/PlayerInput.h"

#include "engine/input/InputDevices.h"
#include "engine/world/Publish.h"

#include <stdexcept>

COMPONENT(PlayerInput)
void PlayerInput::Publish(Publisher& input) {
	input.Required("actions", &PlayerInput::_actions);
	input.Optional("defaultMap", &PlayerInput::_defaultMap);
}

void PlayerInput::OnCreate() {
	InputDevices::Get().SetKeyboardLayout(_actions->Keyboard());
	// at(0) throws when the actions hold no map.
	SwitchCurrentMap(_defaultMap.empty() ? _actions->Maps().at(0)->Name() : _defaultMap);
}

void PlayerInput::OnDestroy() {
	if (!_actions) return;
	for (InputActionMap* map : _actions->Maps()) {
		map->Disable();
		// Overrides are stored in the actions, which can outlive this component.
		for (InputAction* action : map->Actions()) action->RemoveBindingOverrides();
	}
}

void PlayerInput::SwitchCurrentMap(std::string_view name) {
	// Looked up before anything changes, so an unknown name leaves the maps as they were.
	const Ref<InputActionMap> next = _actions->Find(name);
	if (!next) throw std::invalid_argument("no such action map: " + std::string(name));
	for (InputActionMap* map : _actions->Maps()) {
		if (next != map) map->Disable();
	}
	next->Enable();
	_current = next;
}
