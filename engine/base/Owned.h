#pragma once

#include "engine/base/Object.h"

#include <memory>

// The unique owner of an object that others refer to through a Ref.
struct ObjectDeleter {
	void operator()(Object* object) const { Object::Delete(object); }
};
template <class T>
using Owned = std::unique_ptr<T, ObjectDeleter>;
