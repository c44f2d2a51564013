/*
 * Draws all values from one shared 64-bit state that Next advances. The ranges, floats and points
 * are built on it, so a seed fixes the results as long as the calls come in the same order.
 */
#include "engine/base/Random.h"

#include <chrono>

namespace Random {
namespace {

// PCG: 64 bits of state, 32 bits of output per step.
constexpr std::uint64_t Multiplier = 6364136223846793005u, Increment = 1442695040888963407u;
std::uint64_t state = std::chrono::system_clock::now().time_since_epoch().count() * Multiplier;

} // namespace

void Seed(std::uint64_t seed) {
	state = seed + Increment;
	Next();
}

std::uint32_t Next() {
	const std::uint64_t old = state;
	state = old * Multiplier + Increment;
	const auto mixed = static_cast<std::uint32_t>(((old >> 18) ^ old) >> 27);
	const auto turn = static_cast<std::uint32_t>(old >> 59);
	// Rotates right by turn; the mask makes the left shift 0 instead of 32 when turn is 0.
	return mixed >> turn | mixed << (-turn & 31);
}

int Range(int from, int below) {
	if (below <= from) return from;
	const auto count = static_cast<std::uint32_t>(below) - static_cast<std::uint32_t>(from);
	// The high half of the product scales 32 bits down to the count: a draw of 0x80000000 with
	// count 6 gives 3.
	const auto step = static_cast<std::uint32_t>(std::uint64_t{Next()} * count >> 32);
	return static_cast<int>(static_cast<std::uint32_t>(from) + step);
}

float Range(float from, float to) {
	const float ratio = Value();
	return from * (1.0f - ratio) + to * ratio;
}

float Value() { return static_cast<float>(Next() >> 8) / static_cast<float>((1 << 24) - 1); }

Vector2 InsideUnitCircle() {
	// Points outside are drawn again, which keeps the spread even over the area.
	for (;;) {
		const Vector2 point{Range(-1.0f, 1.0f), Range(-1.0f, 1.0f)};
		if (point.SqrLength() <= 1.0f) return point;
	}
}

Vector3 InsideUnitSphere() {
	for (;;) {
		const Vector3 point{Range(-1.0f, 1.0f), Range(-1.0f, 1.0f), Range(-1.0f, 1.0f)};
		if (point.SqrLength() <= 1.0f) return point;
	}
}

} // namespace Random
