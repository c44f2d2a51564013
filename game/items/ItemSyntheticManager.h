#pragma once

#include "game/core/update/SingletonBehaviour.h"
#include "game/items/ItemIds.h"

#include <span>

namespace item {

// Answers what comes of putting items together freely: nothing does, since all that is cooked or made has a recipe.
class ItemSyntheticManager : public SingletonBehaviour<ItemSyntheticManager> {
public:
	enum class SyntheticType : int32_t { Cooking, Craft };

	ItemId GetSyntheticedItem(SyntheticType type, std::span<const ItemId> selectedItems) const { return NO_ITEM; }
	ItemId GetCeraftResult(std::span<const ItemId> selectedItems) const { return NO_ITEM; }

	void SetUpdatePriority() override { InvalidAllUpdate(); }
};

}
