#pragma once

#include "engine/base/EnumNames.h"
#include "engine/base/Object.h"
#include "game/masterdata/TableAccessor.h"
#include "game/masterdata/TableKeys.h"

#include <array>
#include <string>
#include <vector>

namespace chara {
class Player;
}
namespace keys::WeatherParam {
enum Defs : int32_t;
}

// What several pages of the developers' menu need.
namespace debug {

// The player walks about, and no travel is under way. Entries that need the world do nothing otherwise.
bool IsInPlay();
Ref<chara::Player> Player(); // none if IsInField is false
bool IsAtTitle();            // The title shows its buttons.

void ShowFieldUI(bool isShown);
void ChangeWeather(keys::WeatherParam::Defs weather); // Rain and snow, or the sights of a season.

// The options of drop-downs.
template <class Range, class Name>
std::vector<std::string> NamesOf(const Range& range, Name name) {
	std::vector<std::string> names;
	for (const auto& each : range) names.emplace_back(name(each));
	return names;
}

// The keys of a table in the order of its rows, and the key of an option. Include the table's Keys.h.
template <class Record>
std::vector<std::string> KeyNames() {
	return NamesOf(TABLE_KEYS<Record>, [](const TableKey& key) { return key.name; });
}
template <class Record>
Record::Defs KeyAt(int index) {
	return typename Record::Defs(TABLE_KEYS<Record>.at(std::size_t(index)).value);
}

// The members of an enumeration from 0 up to the last one given.
template <class Enum>
std::vector<std::string> EnumNames(Enum last) {
	std::vector<std::string> names;
	for (int value = 0; value <= int(last); value++) names.emplace_back(EnumName(Enum(value)));
	return names;
}

} // namespace debug
