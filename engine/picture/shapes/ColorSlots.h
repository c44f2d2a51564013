#pragma once

#include "engine/base/Math.h"

#include <string_view>

struct ContentValue;
class Properties;

// The two ends of a slot's colour. Shapes run from the dark one at their foot to the light one at their
// top. A slot whose light end is clear hides its shapes, as winter hides the flowers.
struct Tones {
	Color dark = Color::White, light = Color::White;

	// A colour and a shade of it.
	static Tones Of(Color color);
	// Content writes one colour, or { dark, light }.
	static Tones Read(const ContentValue& value);
};

// Colours that shapes take by name while the game runs: Sphere { slot = 'leaf' }. content/style/Slots.lua
// lists them with their usual tones. Shared slots (leaf, grass) are the same for everybody and follow the
// season; own slots (skin, hair) belong to a material or to a renderer's block.
namespace ColorSlots {

inline constexpr int MostOfAKind = 16;

// What a vertex calls the slot: shared ones count from 1, own ones from 1 + MostOfAKind. 0 for an unknown name.
int Number(std::string_view slot);

// Each fails for an unknown slot, or for one of the other kind.
void SetShared(std::string_view slot, const Tones& tones);
void SetOwn(Properties& owner, std::string_view slot, const Tones& tones);
// The owner's tones, or else everybody's.
Tones Get(std::string_view slot, const Properties* owner = nullptr);

// How much snow lies on shapes that stand outdoors, and how wet they are: 0 to 1.
void SetSnow(float amount);
void SetWetness(float amount);

// Back to the usual tones, dry and without snow.
void Reset();

} // namespace ColorSlots
