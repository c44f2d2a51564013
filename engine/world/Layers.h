#pragma once

#include <cstdint>
#include <initializer_list>
#include <string>
#include <string_view>

// The layers of scene objects, by name and number, and which of them collide.
// The table is content/layers.lua.
class Layers {
public:
	static constexpr int Count = 32;
	static constexpr int Default = 0;
	static constexpr int IgnoreRaycast = 2;

	static int Number(std::string_view name); // -1 for an unknown name
	static const std::string& Name(int number);
	static std::uint32_t Mask(std::initializer_list<std::string_view> names);
	static bool Collide(int a, int b);
};

// A set of layers: bit n stands for layer n. In content a list of names.
struct LayerMask {
	std::uint32_t bits = 0;

	bool Has(int layer) const { return bits >> layer & 1; }
};
