#pragma once

#include "game/items/ItemIds.h"

#include <array>
#include <span>
#include <vector>

class SaveFields;

namespace item {

enum class InventoryType : int32_t { Itembag, Storage };

// One slot: a stack of one item, or nothing.
struct HaveItemData {
	int32_t _idx = 0; // where it was placed; sorting and swapping don't renumber it
	ItemId _id = NO_ITEM;
	int32_t _num = 0;

	bool IsEmpty() const { return _id == NO_ITEM; }
};

// The slots behind one tab of the bag or the storage. Slots are found by their place in the list.
class CategoryGroupInventoryData {
public:
	static constexpr int32_t STACK = 99;

	CategoryGroupInventoryData() = default;
	CategoryGroupInventoryData(item::CategoryGroup categoryGroup, int32_t capacity);

	item::CategoryGroup CategoryGroup() const { return _categoryGroup; }
	int32_t Capacity() const { return int32_t(_slots.size()); }
	int32_t HaveItemCount() const; // number of used slots
	const std::vector<HaveItemData>& HaveItemList() const { return _slots; }

	// Slots by what they hold; -1 when there is none.
	int32_t GetItemIndex(ItemId id) const;
	int32_t GetItemIndexNotMax(ItemId id) const;
	int32_t GetItemIndexMostMinNum(ItemId id) const;
	int32_t GetVacantSpaceIndex() const { return GetItemIndex(NO_ITEM); }
	std::vector<int32_t> GetItemIndexes(ItemId id, bool containLv) const; // containLv: of any quality

	void AddItem(const HaveItemData& item, int32_t index);
	void RemoveItem(int32_t index) { AddItem({}, index); }
	void SwitchItem(int32_t indexA, int32_t indexB);
	void ChangeCapacity(int32_t newCapacity); // it never shrinks

private:
	friend class InventoryInfo;

	item::CategoryGroup _categoryGroup{};
	std::vector<HaveItemData> _slots;
};

// The bag or the storage: a list of slots for each category group. Only ItemInfo calls it; a group that isn't one
// of the four is an error.
class InventoryInfo {
public:
	static constexpr int32_t S_VERSION = 1;

	void Initialize(InventoryType type);
	// The slots that a group has at a level of the bag, the shelves or the refrigerator.
	static int32_t CalculateCapacity(CategoryGroup group, InventoryType type, bool atCurrentLevel);

	// Tops up the item's stacks, then fills empty slots. False when some is left over; the rest stays in.
	bool AddHaveItem(CategoryGroup groupID, ItemId itemId, int32_t num, int32_t& overflowNum);
	// Takes from the smallest stacks first, and all there is when that is less. False when there was none.
	bool RemoveHaveItem(CategoryGroup groupID, ItemId itemId, int32_t num);
	bool RemoveHaveItemWithIndex(CategoryGroup groupID, ItemId itemId, int32_t index, int32_t num);

	// False when the target can't take any of it.
	bool TryMergeItemData(CategoryGroup groupID, int32_t fromIndex, int32_t toIndex);
	void SwitchItemData(CategoryGroup groupID, int32_t indexA, int32_t indexB);
	void SortItemByCategoryGroup(CategoryGroup categoryGroup, bool sortAsc);
	void ChangeCapacity(CategoryGroup categoryGroup, int32_t capacity) {
		Group(categoryGroup).ChangeCapacity(capacity);
	}

	// Contents.
	const CategoryGroupInventoryData& GetCategoryGroupItemData(CategoryGroup categoryGroup) const;
	HaveItemData GetItemByIndex(CategoryGroup groupID, int32_t index) const;
	int32_t GetHaveCount() const; // number of used slots
	int32_t GetHaveItem(CategoryGroup groupID, ItemId itemId, bool containLv) const;
	bool IsExistHaveItem(CategoryGroup groupID, Category category) const;
	std::vector<HaveItemData> GetHaveItemByCategory(CategoryGroup groupID, Category category) const;
	std::vector<HaveItemData> GetHaveTotalItemByCategory(CategoryGroup groupID,
														 Category category) const; // one entry for each item
	ItemId GetToolItemId(Category category) const;

	// Capacity.
	int32_t GetCapacity(CategoryGroup categoryGroup) const {
		return GetCategoryGroupItemData(categoryGroup).Capacity();
	}
	int32_t GetRemainCapacityOfItem(CategoryGroup groupID, ItemId itemId) const;
	int32_t GetUseEmptyItemElmCount(CategoryGroup groupID, ItemId itemId,
									int32_t num) const; // number of slots that the items would need
	bool IsObtainItems(std::span<const ItemId> itemIds, std::span<const int32_t> nums) const;

	void Fields(SaveFields& fields);

private:
	static constexpr int32_t GROUPS = 4;

	CategoryGroupInventoryData& Group(CategoryGroup group) { return _haveItem.at(std::size_t(group) - 1); }
	const std::vector<HaveItemData>& Slots(CategoryGroup group) const { return GetCategoryGroupItemData(group)._slots; }

	std::array<CategoryGroupInventoryData, GROUPS> _haveItem;
};

}
