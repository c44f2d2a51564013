#pragma once

#include "engine/world/SceneObject.h"

#include <cstddef>
#include <string>

// A component's operation that content may call by name; see Publish.h.
struct Operation {
	std::string name;
	void (*call)(const Operation&, Component&, const std::string& argument);
	alignas(void*) std::byte method[2 * sizeof(void*)];
};

// Calls the first operation of that name among the object's components; false when there is none.
bool CallByName(SceneObject& object, std::string_view operation, const std::string& argument = {});

// A call of an operation that content has written, perhaps with an argument.
//
//	onPress = { 'Door', 'Open' }
struct Callback {
	Ref<SceneObject> target;
	std::string operation;
	std::string argument;

	explicit operator bool() const { return bool(target); }
	// Does nothing when it is empty or its target is gone.
	void operator()() const {
		if (target) CallByName(*target, operation, argument);
	}
};
