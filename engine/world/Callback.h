#pragma once

#include "engine/world/Component.h"

#include <string>

// A call that content has written down: an operation that a component publishes, on
// one certain component, perhaps with a fixed argument.
//
//	onPress = { 'Door', 'Open' }            -- the first component of the object Door that has it
class Callback {
public:
	Ref<Component> target;
	const Operation* operation = nullptr;
	std::string argument;

	explicit operator bool() const { return target && operation; }
	// Does nothing when it is empty or its target is gone.
	void operator()() const;
};

// An operation that data may call by name.
struct Operation {
	std::string name;
	void (*call)(const Operation&, Component&, const std::string& argument);
	alignas(void*) std::byte method[2 * sizeof(void*)];
};

// Calls the first operation of that name among the object's components; false when there is none.
bool CallByName(SceneObject& object, std::string_view operation, const std::string& argument = {});
