#pragma once

#include "masterdata/ItemCategoryGroup.h"

// The pages of bag and storage, also by the categories that belong to them.
class ItemCategoryGroup_accessor : public ItemCategoryGroup_getters {
public:
	using ItemCategoryGroup_getters::ItemCategoryGroup_getters;

	// The first page that holds the category; None when none does.
	ITEMCATEGORYGROUP::Defs GetCategoryGroupByCategory(int32_t category) const;
};
