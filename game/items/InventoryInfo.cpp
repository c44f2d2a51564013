/*
 * Holds what is carried or stored, as one row of slots for each category group. A slot has an item
 * and a count up to STACK; an empty one has NO_ITEM and a count of 0, and the searches for room
 * build on that. Adding fills open stacks before it takes empty slots, and removing uses up the
 * smallest stacks first. Capacities come from the home level table, and Fields holds the slots to
 * the same rules in a saved game.
 */
#include "game/items/InventoryInfo.h"

#include "game/core/save/SaveFields.h"
#include "game/gimmick/GimmickManager.h"
#include "game/items/ItemInfo.h"
#include "game/masterdata/ItemCategoryGroupLookups.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MyHomeLevel.h"

#include <algorithm>

namespace item {

namespace {

constexpr int32_t STACK = CategoryGroupInventoryData::STACK;
constexpr int32_t MOST_SLOTS = 1000; // of a group in a saved game

template <class Test>
int32_t FindSlot(const std::vector<HaveItemData>& slots, Test test) {
	const auto found = std::ranges::find_if(slots, test);
	return found == slots.end() ? -1 : int32_t(found - slots.begin());
}

bool IsOfCategory(const HaveItemData& slot, Category category) {
	return !slot.IsEmpty() && TableAccessor::ItemParam()->category(slot._id) == category;
}

// Tells the slots that hold an item, or with containLv any quality of its product.
auto Holding(ItemId id, bool containLv) {
	const auto& items = *TableAccessor::ItemParam();
	// A product of 0 means that the item has none, and then only the id itself counts. NO_ITEM as
	// id matches the empty slots, so GetHaveItem turns it away first.
	const SubCategory product = containLv ? items.subcategory(id) : SubCategory{};
	return [&items, id, product](const HaveItemData& slot) {
		return slot._id == id || (product != 0 && !slot.IsEmpty() && items.subcategory(slot._id) == product);
	};
}

// With NO_ITEM as id, each empty slot counts as room for a whole stack, as its count is 0.
int32_t RoomInStacks(const std::vector<HaveItemData>& slots, ItemId id) {
	int32_t room = 0;
	for (const HaveItemData& slot : slots) {
		if (slot._id == id) room += STACK - slot._num;
	}
	return room;
}

// Items and materials share the shelving row in storage, and a group without a case of its own has
// the same row for bag and storage.
MYHOMELEVEL::Defs LevelRow(CategoryGroup group, InventoryType type) {
	const bool isStorage = type == InventoryType::Storage;
	switch (group) {
	case ITEMCATEGORYGROUP::Items:
		return isStorage ? MYHOMELEVEL::MyShelving : MYHOMELEVEL::ItemBag_Item;
	case ITEMCATEGORYGROUP::Foods:
		return isStorage ? MYHOMELEVEL::MyRefrigerator : MYHOMELEVEL::ItemBag_Food;
	case ITEMCATEGORYGROUP::Materials:
		return isStorage ? MYHOMELEVEL::MyShelving : MYHOMELEVEL::ItemBag_Material;
	default:
		return MYHOMELEVEL::ItemBag_Important;
	}
}

}

CategoryGroupInventoryData::CategoryGroupInventoryData(item::CategoryGroup categoryGroup, int32_t capacity)
	: _categoryGroup(categoryGroup) {
	ChangeCapacity(capacity);
}

int32_t CategoryGroupInventoryData::HaveItemCount() const {
	return Capacity() - int32_t(std::ranges::count_if(_slots, &HaveItemData::IsEmpty));
}

int32_t CategoryGroupInventoryData::GetItemIndex(ItemId id) const {
	return FindSlot(_slots, [id](const HaveItemData& slot) { return slot._id == id; });
}

int32_t CategoryGroupInventoryData::GetItemIndexNotMax(ItemId id) const {
	return FindSlot(_slots, [id](const HaveItemData& slot) { return slot._id == id && slot._num != STACK; });
}

// On a tie the first slot wins: counts of 7, 3 and 3 give index 1. NO_ITEM gives -1, as an empty
// slot is no stack.
int32_t CategoryGroupInventoryData::GetItemIndexMostMinNum(ItemId id) const {
	int32_t smallest = -1;
	for (int32_t i = 0; id != NO_ITEM && i < Capacity(); i++) {
		if (_slots[i]._id == id && (smallest < 0 || _slots[i]._num < _slots[smallest]._num)) smallest = i;
	}
	return smallest;
}

std::vector<int32_t> CategoryGroupInventoryData::GetItemIndexes(ItemId id, bool containLv) const {
	const auto holds = Holding(id, containLv);
	std::vector<int32_t> indexes;
	for (int32_t i = 0; i < Capacity(); i++) {
		if (holds(_slots[i])) indexes.push_back(i);
	}
	return indexes;
}

void CategoryGroupInventoryData::AddItem(const HaveItemData& item, int32_t index) {
	_slots.at(index) = {index, item._id, item._num};
}

// _idx stays where it is, because here it names the place and not what lies there.
void CategoryGroupInventoryData::SwitchItem(int32_t indexA, int32_t indexB) {
	std::swap(_slots.at(indexA)._id, _slots.at(indexB)._id);
	std::swap(_slots[indexA]._num, _slots[indexB]._num);
}

// The row only grows; a smaller capacity leaves the slots alone. Each new slot takes its own
// position as _idx, so the fourth gets 3.
void CategoryGroupInventoryData::ChangeCapacity(int32_t newCapacity) {
	while (Capacity() < newCapacity) _slots.push_back({Capacity()});
}

void InventoryInfo::Initialize(InventoryType type) {
	for (int32_t number = 1; number <= GROUPS; number++) {
		const auto group = CategoryGroup(number);
		Group(group) = {group, CalculateCapacity(group, type, false)};
	}
}

int32_t InventoryInfo::CalculateCapacity(CategoryGroup group, InventoryType type, bool atCurrentLevel) {
	const MYHOMELEVEL::Defs row = LevelRow(group, type);
	const int32_t level = atCurrentLevel ? gimmick::GimmickManager::CalcMyHomeLevel(row) : 0;
	return TableAccessor::MyHomeLevel()->Level_param0(row, level);
}

bool InventoryInfo::AddHaveItem(CategoryGroup groupID, ItemId itemId, int32_t num, int32_t& overflowNum) {
	overflowNum = 0;
	if (num <= 0) return false;
	CategoryGroupInventoryData& group = Group(groupID);
	// Each pass puts in at least one piece, so the loop ends when num is used up or no slot is
	// free. Adding 5 with one stack at STACK - 2 puts 2 there and 3 into an empty slot.
	while (num > 0) {
		int32_t index = group.GetItemIndexNotMax(itemId);
		if (index < 0) {
			index = group.GetVacantSpaceIndex();
			if (index < 0) break;
			group.AddItem({index, itemId, 0}, index);
		}
		HaveItemData& slot = group._slots[index];
		const int32_t added = std::min(num, STACK - slot._num);
		slot._num += added;
		num -= added;
	}
	// What fitted stays in even when the answer is false; the caller has to deal with the rest.
	overflowNum = num;
	return num == 0;
}

// Tells whether the item was held at all, not whether num pieces were found. From stacks of 3 and
// 8, taking 5 empties the first and leaves 6 in the second.
bool InventoryInfo::RemoveHaveItem(CategoryGroup groupID, ItemId itemId, int32_t num) {
	const CategoryGroupInventoryData& group = Group(groupID);
	int32_t index = group.GetItemIndexMostMinNum(itemId);
	const bool isHeld = index >= 0;
	while (num > 0 && index >= 0) {
		const int32_t taken = std::min(num, group._slots[index]._num);
		RemoveHaveItemWithIndex(groupID, itemId, index, taken);
		num -= taken;
		index = group.GetItemIndexMostMinNum(itemId);
	}
	return isHeld;
}

bool InventoryInfo::RemoveHaveItemWithIndex(CategoryGroup groupID, ItemId itemId, int32_t index, int32_t num) {
	CategoryGroupInventoryData& group = Group(groupID);
	// The id must match, so that an index which has gone stale takes nothing from another item.
	if (index < 0 || index >= group.Capacity() || group._slots[index]._id != itemId || num < 0) return false;
	if (num < group._slots[index]._num) {
		group._slots[index]._num -= num;
	} else {
		group.RemoveItem(index);
	}
	return true;
}

bool InventoryInfo::TryMergeItemData(CategoryGroup groupID, int32_t fromIndex, int32_t toIndex) {
	CategoryGroupInventoryData& group = Group(groupID);
	const auto isSlot = [&](int32_t index) { return index >= 0 && index < group.Capacity(); };
	if (!isSlot(fromIndex) || !isSlot(toIndex) || fromIndex == toIndex) return false;
	HaveItemData& from = group._slots[fromIndex];
	HaveItemData& to = group._slots[toIndex];
	if (to._num >= STACK || from._id != to._id) return false;
	// With 6 to move and the target at STACK - 4, the target fills up and 2 stay behind.
	const int32_t moved = std::min(from._num, STACK - to._num);
	to._num += moved;
	from._num -= moved;
	// An emptied slot must lose its id, or it would still be found as a stack of the item and
	// never as a free slot.
	if (from._num == 0) from._id = NO_ITEM;
	return true;
}

void InventoryInfo::SwitchItemData(CategoryGroup groupID, int32_t indexA, int32_t indexB) {
	std::swap(Group(groupID)._slots.at(indexA), Group(groupID)._slots.at(indexB));
}

void InventoryInfo::SortItemByCategoryGroup(CategoryGroup categoryGroup, bool sortAsc) {
	std::ranges::stable_sort(Group(categoryGroup)._slots, {}, [sortAsc](const HaveItemData& slot) {
		// Compared in turn: empty slots go last in either direction, as false sorts before true;
		// then the id, negated to turn the order round; then the fullest stack first.
		return std::tuple(slot.IsEmpty(), sortAsc ? int32_t(slot._id) : -slot._id, -slot._num);
	});
}

const CategoryGroupInventoryData& InventoryInfo::GetCategoryGroupItemData(CategoryGroup categoryGroup) const {
	// Groups count from 1 and the array from 0. A group of 0 wraps to a huge index, which at()
	// refuses with an exception.
	return _haveItem.at(std::size_t(categoryGroup) - 1);
}

HaveItemData InventoryInfo::GetItemByIndex(CategoryGroup groupID, int32_t index) const {
	return Slots(groupID).at(index);
}

int32_t InventoryInfo::GetHaveCount() const {
	int32_t count = 0;
	for (const CategoryGroupInventoryData& group : _haveItem) count += group.HaveItemCount();
	return count;
}

int32_t InventoryInfo::GetHaveItem(CategoryGroup groupID, ItemId itemId, bool containLv) const {
	if (itemId == NO_ITEM) return 0;
	const auto holds = Holding(itemId, containLv);
	int32_t count = 0;
	for (const HaveItemData& slot : Slots(groupID)) {
		if (holds(slot)) count += slot._num;
	}
	return count;
}

bool InventoryInfo::IsExistHaveItem(CategoryGroup groupID, Category category) const {
	return std::ranges::any_of(Slots(groupID), [=](const HaveItemData& slot) { return IsOfCategory(slot, category); });
}

std::vector<HaveItemData> InventoryInfo::GetHaveItemByCategory(CategoryGroup groupID, Category category) const {
	std::vector<HaveItemData> found;
	for (const HaveItemData& slot : Slots(groupID)) {
		if (IsOfCategory(slot, category)) found.push_back(slot);
	}
	return found;
}

std::vector<HaveItemData> InventoryInfo::GetHaveTotalItemByCategory(CategoryGroup groupID, Category category) const {
	std::vector<HaveItemData> totals;
	for (const HaveItemData& slot : GetHaveItemByCategory(groupID, category)) {
		// A total is no real slot and may exceed STACK. Stacks of 3 and 5 become one entry of 8,
		// which keeps the _idx of the first.
		if (const auto total = std::ranges::find(totals, slot._id, &HaveItemData::_id); total != totals.end()) {
			total->_num += slot._num;
		} else {
			totals.push_back(slot);
		}
	}
	return totals;
}

ItemId InventoryInfo::GetToolItemId(Category category) const {
	for (const HaveItemData& slot : Slots(TableAccessor::ItemCategoryGroup()->GetCategoryGroupByCategory(category))) {
		if (IsOfCategory(slot, category)) return slot._id;
	}
	return NO_ITEM;
}

int32_t InventoryInfo::GetRemainCapacityOfItem(CategoryGroup groupID, ItemId itemId) const {
	return RoomInStacks(Slots(groupID), itemId) + RoomInStacks(Slots(groupID), NO_ITEM);
}

int32_t InventoryInfo::GetUseEmptyItemElmCount(CategoryGroup groupID, ItemId itemId, int32_t num) const {
	const int32_t need = num - RoomInStacks(Slots(groupID), itemId);
	// Rounds up: a need of 1 or of STACK takes one slot, and STACK + 1 takes two.
	return need > 0 ? (need - 1) / STACK + 1 : 0;
}

bool InventoryInfo::IsObtainItems(std::span<const ItemId> itemIds, std::span<const int32_t> nums) const {
	// Items of one group compete for the same free slots, so their claims are added up: with one
	// slot free, two new items that need one each bring the claim to 1, then 2, and the answer is
	// false.
	std::array<int32_t, GROUPS + 1> claimed{};
	for (std::size_t i = 0; i < std::min(itemIds.size(), nums.size()); i++) {
		if (itemIds[i] == NO_ITEM) continue;
		const CategoryGroup id = ItemInfo::GetCategoryGroupByItemID(itemIds[i]);
		const CategoryGroupInventoryData& group = GetCategoryGroupItemData(id);
		claimed[id] += GetUseEmptyItemElmCount(id, itemIds[i], nums[i]);
		if (claimed[id] > group.Capacity() - group.HaveItemCount()) return false;
	}
	return true;
}

void InventoryInfo::Fields(SaveFields& fields) {
	fields.Version(S_VERSION);
	for (int32_t number = 1; number <= GROUPS; number++) {
		CategoryGroupInventoryData& group = Group(CategoryGroup(number));
		fields.Int(group._categoryGroup, number, number);
		int32_t index = 0;
		const auto slotFields = [&](HaveItemData& slot) {
			// _idx isn't in the file; it is counted anew from the slot's position in its group.
			if (fields.IsReading()) slot._idx = index++;
			fields.Row(slot._id, TableAccessor::ItemParam());
			// The id has to come first, because the bounds depend on it: an empty slot must have
			// 0, another 1 to STACK.
			fields.Int(slot._num, slot.IsEmpty() ? 0 : 1, slot.IsEmpty() ? 0 : STACK);
			fields.Require(slot.IsEmpty() || ItemInfo::GetCategoryGroupByItemID(slot._id) == number, slot._id);
		};
		fields.List(group._slots, slotFields, MOST_SLOTS);
	}
}

}
