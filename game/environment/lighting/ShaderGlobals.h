#pragma once

#include "game/core/render/ShaderPropertyValue.h"

#include <algorithm>
#include <cstddef>

// A text that can be the argument of a template.
template <std::size_t Size>
struct ShaderGlobalName {
	constexpr ShaderGlobalName(const char (&name)[Size]) { std::copy_n(name, Size, text); }
	char text[Size];
};

// Writes a value that all shaders read. Each name is looked up once, so this is fit for every frame:
//
//	SetGlobal<"_windSpeed">(0.5f);
template <ShaderGlobalName Name, class T>
void SetGlobal(const T& value) {
	static ShaderGlobalPropertyValue<T> property(Name.text);
	property.Set(value);
}
