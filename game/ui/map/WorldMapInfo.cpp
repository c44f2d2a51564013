/*
 * Holds the map's pin and search list and carries them to and from a save. Fields serves both
 * directions, so its order of calls is the saved layout.
 */
#include "game/ui/map/WorldMapInfo.h"

#include <algorithm>

void WorldMapInfo::Initialize() {
	PinnedIconId = 0;
	PinnedIconPosition = {};
	SearchElementIdList.clear();
}

bool WorldMapInfo::ContainsId(uint32_t id, ItemOrAnimal flag) const {
	return std::ranges::any_of(SearchElementIdList, [&](const SubmitElement& element) {
		return element.ID == id && element.BranchFlag == flag;
	});
}

void WorldMapInfo::Fields(SaveFields& fields) {
	fields.Version(S_VERSION);
	fields.Int(PinnedIconId);
	fields.Vector(PinnedIconPosition);

	// Reading appends to the list, so finds left from an earlier game would otherwise stay in
	// front of the loaded ones.
	if (fields.IsReading()) SearchElementIdList.clear();
	for (std::size_t slot = 0; slot < ITEM_SEARCH_SUBMIT_COUNT_MAX; slot++) {
		SubmitElement element = slot < SearchElementIdList.size() ? SearchElementIdList[slot] : SubmitElement{};
		fields.Int(element.ID);
		if (element.ID == 0) continue; // An empty slot is that one word.
		fields.Enum(element.BranchFlag);
		fields.Enum(element.Category);
		if (fields.IsReading()) SearchElementIdList.push_back(element);
	}
}
