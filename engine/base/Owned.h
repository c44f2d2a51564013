#pragma once

#include "engine/base/Object.h"

#include <memory>

// Holds the one owner's end of an object that others see through a Ref.
struct ObjectDeleter {
	void operator()(Object* object) const { Object::Delete(object); }
};
template <class T>
using Owned = std::unique_ptr<T, ObjectDeleter>;
