#pragma once

#include "engine/base/Math.h"

#include <string_view>

struct ContentValue;
class Properties;

// The dark and the light end of a slot's gradient, which goes from a shape's foot to its top. If the light
// end is transparent, the shapes of that slot aren't drawn: winter hides the flowers that way.
struct Tones {
	Color dark = Color::White, light = Color::White;

	// A gradient from a darker shade of the colour.
	static Tones Of(Color color);
	// Reads one colour or { dark, light }.
	static Tones Read(const ContentValue& value);
};

// Colours that shapes take by name while the game runs: Sphere { slot = 'leaf' }. content/style/Slots.lua
// lists them with their usual tones. Shared slots (leaf, grass) are the same for everybody and follow the
// season; own slots (skin, hair) belong to a material or to a renderer's block.
namespace ColorSlots {

inline constexpr int MostOfAKind = 16;

// The slot's number in a vertex: shared slots count from 1, own ones from 1 + MostOfAKind. 0 for an unknown name.
int Number(std::string_view slot);

// Both fail for an unknown slot, or for one of the other kind.
void SetShared(std::string_view slot, const Tones& tones);
void SetOwn(Properties& owner, std::string_view slot, const Tones& tones);
// The owner's tones if it has set them, or else the shared or usual ones.
Tones Get(std::string_view slot, const Properties* owner = nullptr);

// The amount of snow on outdoor shapes, and their wetness, 0 to 1.
void SetSnow(float amount);
void SetWetness(float amount);

// Restores the usual tones, without snow and wetness.
void Reset();

} // namespace ColorSlots
