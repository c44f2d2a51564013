#pragma once

#include "engine/base/Math.h"

#include <cstddef>
#include <cstdint>
#include <utility>

// The one source of chance. The clock has seeded it; tests and replays seed it by hand.
namespace Random {

void Seed(std::uint64_t seed);
std::uint32_t Next();

// Integers from the first up to, not including, the second; the first when nothing lies between.
int Range(int from, int below);
// Floats between both ends, which are included.
float Range(float from, float to);
// 0 to 1, both included.
float Value();

Vector2 InsideUnitCircle();
Vector3 InsideUnitSphere();

template <class List>
void Shuffle(List& list) {
	for (std::size_t left = list.size(); left > 1; --left) {
		std::swap(list[left - 1], list[Range(0, static_cast<int>(left))]);
	}
}

} // namespace Random
