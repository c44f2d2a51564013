/*
 * Flattens the colours of five areas and the evergreen grass into tables that are indexed by area
 * plus season, and looks up the pair for the present season.
 */
#include "game/field/grass/GrassColorSet.h"

#include "game/environment/EnvironmentManager.h"

namespace grass {

DATA_ASSET(GrassColorSet)

void GrassColorSet::Publish(Publisher& fields) {
	fields.Required("centerArea", &GrassColorSet::_centerArea);
	fields.Required("springArea", &GrassColorSet::_springArea);
	fields.Required("summerArea", &GrassColorSet::_summerArea);
	fields.Required("autumnArea", &GrassColorSet::_autumnArea);
	fields.Required("winterArea", &GrassColorSet::_winterArea);
	fields.Required("evergreen", &GrassColorSet::_evergreen);
}

// The order has to match the values of GrassArea: entry 0 stays black, the areas fill 1 to 20 and
// evergreen lands on 21.
GrassColorSet::Table GrassColorSet::TableOf(std::size_t end) const {
	Table table = {Color::Black};
	std::size_t entry = 1;
	for (const Year* area : {&_centerArea, &_springArea, &_summerArea, &_autumnArea, &_winterArea}) {
		for (const TopAndBottom& season : *area) table[entry++] = season[end];
	}
	table[entry] = _evergreen[end];
	return table;
}

std::array<Color, 2> GrassColorSet::GetTopBottomColor(GrassArea area) const {
	if (area == GrassArea::EverGreen) return _evergreen;
	// Only 1, 5, 9, 13 and 17 begin an area. Autumn grass in summer then reads entry 13 + 1 = 14.
	if (area > GrassArea::Winter || uint32_t(area) % 4 != 1) return {Color::Clear, Color::Clear};
	const std::size_t entry = std::size_t(area) + std::size_t(CurrentSeason());
	return {TopColorsArray().at(entry), BottomColorsArray().at(entry)};
}

int32_t CurrentSeason() {
	// Without an environment the grass looks as in spring.
	const Ref<EnvironmentManager> environment = EnvironmentManager::Instance();
	return environment ? environment->Season().Season() : SeasonController::Spring;
}

} // namespace grass
