#pragma once

#include "engine/base/Math.h"

#include <cstddef>

struct ContentValue;

// Numbers that belong together, as content files have them. Each fails, naming file and line, when
// something else stands there.
namespace content {

Vector3 ReadVector(const ContentValue& value);
// Reads between the least and the most count of numbers; missing ones are 0.
Vector4 ReadNumbers(const ContentValue& value, std::size_t least, std::size_t most);
// '#F0C080', '#F0C080FF', or the parts {r, g, b} or {r, g, b, a}, each 0 to 1.
Color ReadColor(const ContentValue& value);

}
