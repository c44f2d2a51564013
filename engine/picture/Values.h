#pragma once

#include "engine/base/Math.h"

struct ContentValue;

// Private to engine/picture: small values in content files.
namespace values {

Color ReadColor(const ContentValue& value);    // '#RRGGBBAA' or {r, g, b, a}
Vector4 ReadVector(const ContentValue& value); // up to four numbers

} // namespace values
