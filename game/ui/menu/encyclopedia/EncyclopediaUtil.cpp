/*
 * Answers what the player has found by turning a category and an index into a table row, and then
 * asking the records about that row. IsFound picks the rule for a single entry, while the checks
 * of a whole category walk through its block and stop at the first row that decides the answer.
 * Nothing is stored here, so each call sees the records as they are at that moment.
 */
#include "game/ui/menu/encyclopedia/EncyclopediaUtil.h"

#include "game/barn/AnimalHouseInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/items/ItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/CropParam.h"
#include "masterdata/CropProduct.h"
#include "masterdata/DomesticAnimalParam.h"
#include "masterdata/EncyclopediaParam.h"
#include "masterdata/FishParam.h"
#include "masterdata/ItemParam.h"

#include <algorithm>

using Category = EncyclopediaUtil::Category;
using Discovery = EncyclopediaUtil::Discovery;

namespace {

// The rows that mark the ends of each category's block. They are no entries themselves.
constexpr struct {
	// The blocks are looked up by the category's number and must stay in the order of the enum.
	ENCYCLOPEDIAPARAM::Defs start, end;
} BLOCKS[] = {
	{ENCYCLOPEDIAPARAM::Crop_Start, ENCYCLOPEDIAPARAM::Crop_End},
	{ENCYCLOPEDIAPARAM::Flower_Start, ENCYCLOPEDIAPARAM::Flower_End},
	{ENCYCLOPEDIAPARAM::Collection_Start, ENCYCLOPEDIAPARAM::Collection_End},
	{ENCYCLOPEDIAPARAM::Cook_Start, ENCYCLOPEDIAPARAM::Cook_End},
	{ENCYCLOPEDIAPARAM::Fish_Start, ENCYCLOPEDIAPARAM::Fish_End},
	{ENCYCLOPEDIAPARAM::Ore_Start, ENCYCLOPEDIAPARAM::Ore_End},
	{ENCYCLOPEDIAPARAM::Animal_Start, ENCYCLOPEDIAPARAM::Animal_End},
};

const item::ItemInfo& Items() { return GameInfo::Instance()->ItemInfo(); }
const ENCYCLOPEDIAPARAM& RowOf(ENCYCLOPEDIAPARAM::Defs entry) {
	return TableAccessor::EncyclopediaParam()->Item(entry);
}

// Stops at the first row that fails. A category without entries passes, so it would count as
// complete and as having nothing new.
bool HoldsForAll(Category category, auto holds) {
	for (int i = 0; i < EncyclopediaUtil::Count(category); i++) {
		if (!holds(RowOf(EncyclopediaUtil::EntryAt(category, i)))) return false;
	}
	return true;
}

}

// Both markers are left out. With a start of 100 and an end of 104, the entries are 101, 102 and
// 103, and the count is 104 - 100 - 1 = 3.
int EncyclopediaUtil::Count(Category category) { return BLOCKS[int(category)].end - BLOCKS[int(category)].start - 1; }

// The index isn't checked and must lie from 0 to Count - 1. With the start at 100, index 0 gives
// 101; an index equal to Count would give the end marker.
EncyclopediaUtil::Entry EncyclopediaUtil::EntryAt(Category category, int index) {
	return Entry(BLOCKS[int(category)].start + 1 + index);
}

Discovery EncyclopediaUtil::IsFound(Category category, Entry entry) {
	switch (category) {
	case Category::Crop:
		// Crops pass the entry itself, since their rule begins at the row and goes on to the
		// plant's products.
		return IsFoundCrop(entry);
	case Category::Fishing:
		return IsFoundFish(RowOf(entry).item_id);
	case Category::Animal:
		return IsFoundAnimal(RowOf(entry).animal_param);
	default:
		return IsFoundItem(RowOf(entry).item_id);
	}
}

Discovery EncyclopediaUtil::IsFoundItem(ITEMPARAM::Defs item) {
	const item::ItemInfo::ItemRecord record = Items().GetItemRecord(item);
	return {record._found, record._isNew};
}

// A crop is found through what its plant bears: any of its grades, or the giant.
Discovery EncyclopediaUtil::IsFoundCrop(Entry entry) {
	const ITEMPARAM& crop = TableAccessor::ItemParam()->Item(RowOf(entry).item_id);
	const CROPPRODUCT& bears = TableAccessor::CropProduct()->Item(TableAccessor::CropParam()->product(crop.param));
	Discovery discovery;
	const auto count = [&](ITEMPARAM::Defs product) {
		// Unused places among the products hold None and have no record to ask for.
		if (product == ITEMPARAM::None) return;
		const item::ItemInfo::ItemRecord record = Items().GetItemRecord(product);
		// Results add up over the grades: one grade that was ever obtained makes the crop found,
		// and one unread grade makes it new.
		discovery.isFound |= record._getCount > 0;
		discovery.isNew |= record._isNew;
	};
	// The giant has an entry of its own, told apart by its item's quality, so obtaining a normal
	// grade doesn't reveal it.
	if (crop.quality == item::ItemInfo::GIANT_QUALITY) {
		count(bears.product_gigant);
	} else {
		std::ranges::for_each(bears.product, count);
	}
	return discovery;
}

Discovery EncyclopediaUtil::IsFoundFish(ITEMPARAM::Defs item) {
	const FISHPARAM& fish = TableAccessor::FishParam()->Item(TableAccessor::ItemParam()->param(item));
	// A fish with no item for any size can't be had, so it stays unknown and never new, whatever
	// its record says.
	const bool canBeLanded = std::ranges::any_of(fish.product, [](auto& size) { return size.item != ITEMPARAM::None; });
	return canBeLanded ? IsFoundItem(item) : Discovery{};
}

Discovery EncyclopediaUtil::IsFoundAnimal(DOMESTICANIMALPARAM::Defs kind) {
	const NewState state = GameInfo::Instance()->AnimalHosueInfo().GetAnimalNewState(kind);
	// A new kind is also a found one: New gives true and true, Acquired gives true and false,
	// Unacquired gives false twice.
	return {state != NewState::Unacquired, state == NewState::New};
}

bool EncyclopediaUtil::IsExistNew(Category category) {
	// Some entry is new exactly when not all of them are without news, so the search ends at the
	// first new one.
	return !HoldsForAll(category, [&](const ENCYCLOPEDIAPARAM& row) {
		return !(category == Category::Animal ? IsFoundAnimal(row.animal_param) : IsFoundItem(row.item_id)).isNew;
	});
}

bool EncyclopediaUtil::IsFoundAll(Category category) {
	return HoldsForAll(category, [&](const ENCYCLOPEDIAPARAM& row) {
		if (category != Category::Animal) return Items().GetItemRecord(row.item_id)._getCount > 0;
		// Kinds with a content tag don't hold up completion: they pass even if the player never
		// had one.
		const bool isOptional = TableAccessor::DomesticAnimalParam()->content_tag(row.animal_param) != 0;
		return isOptional || IsFoundAnimal(row.animal_param).isFound;
	});
}

bool EncyclopediaUtil::IsHarvestAll(Category category) {
	return HoldsForAll(category, [](const ENCYCLOPEDIAPARAM& row) {
		return Items().GetItemHarvestCount_Encycropedia(row.item_id) > 0;
	});
}
