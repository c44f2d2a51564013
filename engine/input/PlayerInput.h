#pragma once

#include "engine/input/InputActions.h"
#include "engine/world/Component.h"

// Holds the game's input actions, of which it enables one map at a time.
class PlayerInput : public Component {
public:
	Ref<InputActions> Actions() const { return _actions; }

	Ref<InputActionMap> CurrentMap() const { return _current; }
	// Enables that map and disables the others. Throws when there is none of that name.
	void SwitchCurrentMap(std::string_view name);

	void OnCreate() override;
	void OnDestroy() override;
	static void Publish(Publisher& input);

private:
	Ref<InputActions> _actions;
	std::string _defaultMap; // empty: the first map
	Ref<InputActionMap> _current;
};
