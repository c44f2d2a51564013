#pragma once

#include "engine/base/Math.h"

#include <cstddef>

struct ContentValue;

// Reads vectors and colours from content. Each function fails for anything else, naming file and line.
namespace content {

Vector3 ReadVector(const ContentValue& value);
// Reads a list of `least` to `most` numbers; missing ones are 0.
Vector4 ReadNumbers(const ContentValue& value, std::size_t least, std::size_t most);
// '#F0C080', '#F0C080FF', or the parts {r, g, b} or {r, g, b, a}, each 0 to 1.
Color ReadColor(const ContentValue& value);

}
