#pragma once

#include "engine/assets/DataAsset.h"

#include <array>
#include <vector>

namespace grass {

// The area of a tuft, which determines its colours. Each value is the area's first index in the colour tables.
enum class GrassArea : uint32_t {
	None = 0,
	Center = 1,
	Spring = 5,
	Summer = 9,
	Autumn = 13,
	Winter = 17,
	EverGreen = 21
};

// The colours of the grass, at its tips and at its foot, for every area in every season.
class GrassColorSet : public DataAsset {
public:
	// Index 0 is black, for None; then come four seasons for each of five areas, and the evergreen colour.
	using Table = std::array<Color, 22>;
	Table TopColorsArray() const { return TableOf(0); }
	Table BottomColorsArray() const { return TableOf(1); }

	// The colours in the present season; both are clear for None.
	std::array<Color, 2> GetTopBottomColor(GrassArea area) const;

	static void Publish(Publisher& fields);

private:
	using TopAndBottom = std::array<Color, 2>;
	using Year = std::array<TopAndBottom, 4>;

	Table TableOf(std::size_t end) const;

	Year _centerArea, _springArea, _summerArea, _autumnArea, _winterArea;
	TopAndBottom _evergreen;
};

// The season of the grass: 0 spring to 3 winter.
int32_t CurrentSeason();

} // namespace grass
