/*
 * Maps a category to its group by a linear scan; the result is the matching row's index, not a
 * field read from it.
 */
#include "game/masterdata/ItemCategoryGroupLookups.h"

#include <algorithm>

ITEMCATEGORYGROUP::Defs ItemCategoryGroup_accessor::GetCategoryGroupByCategory(int32_t category) const {
	for (uint32_t i = 0; i < GetSize(); i++) {
		const auto& members = GetDataFromIndex(i).members;
		if (std::find(members.begin(), members.end(), category) != members.end()) {
			return ITEMCATEGORYGROUP::Defs(i);
		}
	}
	return ITEMCATEGORYGROUP::None;
}
