// What ItemInfo knows about items: their grades, the player's records of them, and the saved game.
#include "game/items/ItemInfo.h"

#include "game/core/platform/AchievementManager.h"
#include "game/core/state/GameInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "game/masterdata/ItemCategoryGroupLookups.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/CropParam.h"
#include "masterdata/CropProduct.h"
#include "masterdata/EncyclopediaParam.h"
#include "masterdata/HappinessParam.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/ItemIntakeParam.h"
#include "masterdata/ItemParam.h"
#include "masterdata/ItemSubCategory.h"
#include "masterdata/SoundFile.h"

#include <algorithm>

namespace item {

namespace {

// Keeps the player's records by item and by product, and finds the other grades of an item.
// ClearRecords builds the grade lists and a blank record for each item from the master tables, so
// it has to run before the lookups; Initialize and a load both call it. Gains come in through
// RecordGot, UpdateSpecialtyRecord settles the shipping points at the day's end, and Fields writes
// or reads everything in one fixed order.
constexpr float SPECIALTY_POINTS = 100;
constexpr float SPECIALTY_FADING = 10; // points that are lost
// The day count starts again after each loss. A product with 25 points that is no longer shipped
// has 15 after 8 days, 5 after 16 and 0 after 24.
constexpr int32_t SPECIALTY_FADING_DAYS = 8;

const ITEMPARAM& Row(Id<ITEMPARAM> id) { return TableAccessor::ItemParam()->Item(id); }

// A count, then each key with its value. A key that the game no longer knows is read and dropped.
template <class Value, class Each>
void NumberedFields(SaveFields& fields, std::span<Value> values, Each each) {
	const int32_t count = fields.Count(values.size());
	for (int32_t i = 0; i < count; i++) {
		// When saving, the place in the list is written as the key; when loading, Int replaces it
		// with the saved key.
		int32_t key = i;
		fields.Int(key);
		Value dropped{};
		// The value has to be read even when its key is unknown, or the fields after it would be
		// read from the wrong place. A negative key becomes a huge std::size_t and is dropped too.
		each(std::size_t(key) < values.size() ? values[key] : dropped);
	}
}

}

ItemId ItemInfo::GetQualityItemImpl(Id<ITEMPARAM> itemid, int32_t quality) {
	if (itemid == NO_ITEM) return NO_ITEM;
	const std::size_t product = Row(itemid).subcategory;
	// An item outside the grade lists comes back unchanged whatever quality is asked for. quality
	// must not be negative, as at() below throws then.
	if (product >= _itemQualityListData.size() || quality >= QUALITY_MAX) return itemid.Key();
	const ItemId grade = _itemQualityListData[product].at(quality);
	// For a product with grades 0 and 1, asking for 1 gives the good item and asking for 2 gives
	// NO_ITEM.
	return grade == NO_ITEM && quality == 0 ? itemid.Key() : grade;
}

ItemId ItemInfo::GetQualityItemImpl(SubCategory subCatid, int32_t quality) {
	// Goes by way of the normal grade, so a product that lacks one gives NO_ITEM for each quality,
	// even if it has a better grade.
	return GetQualityItemImpl(_itemQualityListData.at(subCatid)[0], quality);
}

std::array<ItemId, 4> ItemInfo::GetAllQualityItem(Id<ITEMPARAM> itemid) {
	return {GetNormalQualityItem(itemid), GetGoodQualityItem(itemid), GetHighQualityItem(itemid),
			GetGreatQualityItem(itemid)};
}

ItemQualityList ItemInfo::GetQualityList(Id<ITEMPARAM> itemid) {
	const auto [normal, good, high, great] = GetAllQualityItem(itemid);
	return {good != normal || high != normal || great != normal, normal, good, high, great};
}

bool ItemInfo::IsSameItem(Id<ITEMPARAM> itemid_A, Id<ITEMPARAM> itemid_B) {
	if (itemid_A.Key() == itemid_B.Key()) return true;
	const SubCategory product = Row(itemid_A).subcategory;
	// Unrelated items without a product all hold None, so None must not count as a match.
	return product != ITEMSUBCATEGORY::None && product == Row(itemid_B).subcategory;
}

CategoryGroup ItemInfo::GetCategoryGroupByItemID(Id<ITEMPARAM> itemID) {
	return TableAccessor::ItemCategoryGroup()->GetCategoryGroupByCategory(Row(itemID).category);
}

ItemInfo::SpecialtyType ItemInfo::GetItemSpecialtyType(Id<ITEMPARAM> itemid) {
	return GetItemSpecialtyType(Row(itemid).category);
}

ItemInfo::SpecialtyType ItemInfo::GetItemSpecialtyType(Category category) {
	switch (category) {
	case ITEMCATEGORY::Flower:
		return SpecialtyType::Flower;
	case ITEMCATEGORY::Crop:
		return SpecialtyType::Crops;
	case ITEMCATEGORY::Fish:
		return SpecialtyType::Fish;
	case ITEMCATEGORY::Cooking:
		return SpecialtyType::Cooking;
	case ITEMCATEGORY::Egg:
	case ITEMCATEGORY::Milk:
	case ITEMCATEGORY::Wool:
		return SpecialtyType::Dairy;
	default:
		return SpecialtyType::None;
	}
}

ItemId ItemInfo::GetCropItemIdFromSeed(Id<ITEMPARAM> itemID) {
	const ITEMPARAM& seed = Row(itemID);
	if (seed.category != ITEMCATEGORY::Seed) return itemID.Key();
	// param of the seed's row picks the CropParam row, and the product of that picks the
	// CropProduct row.
	return TableAccessor::CropProduct()->product(TableAccessor::CropParam()->product(seed.param), 0);
}

SOUNDFILE::Defs ItemInfo::GetPlaySe(Id<ITEMPARAM> id) {
	return Row(id).sound == 1 ? SOUNDFILE::SE_025 : SOUNDFILE::SE_024;
}

int32_t ItemInfo::GetRecoveryValue(Id<ITEMPARAM> id) {
	return TableAccessor::ItemIntakeParam()->recoveryValue(Row(id).IntakeParam);
}

void ItemInfo::ClearRecords() {
	const std::size_t products = TableAccessor::ItemSubCategory()->GetSize();
	_itemSpecialtyRecords.assign(products, {});
	_itemQualityListData.assign(products, {});
	for (const ITEMPARAM& item : *TableAccessor::ItemParam()) {
		// Each item of the table gets a record here, even one never found. Fields relies on this:
		// an id without a record is taken as one that the game no longer knows.
		_itemRecords.Set(item.uid, {});
		if (item.subcategory != ITEMSUBCATEGORY::None)
			_itemQualityListData.at(item.subcategory).at(item.quality) = item.uid;
	}
	_harvestData = {};
	_isSpecialtyUpdatedItems.clear();
}

// An item counts as found even when the bag had no room for it.
void ItemInfo::RecordGot(ItemId itemId, int32_t added) {
	const auto count = [&](ItemId id) {
		ItemRecord& record = _itemRecords[id];
		// Added in 64 bits and capped, so a full count stays at INT_MAX instead of turning
		// negative.
		record._getCount = int32_t(std::min<int64_t>(int64_t(record._getCount) + added, INT_MAX));
		// Only the first find sets _isNew. Once SetNewItem has cleared it, picking up more doesn't
		// bring it back.
		if (!record._found) {
			record._found = true;
			record._isNew = true;
		}
	};
	count(itemId);
	// Three Good ones add 3 to the Good record and 3 to the Normal one, so the Normal record also
	// covers the better grades.
	if (const ItemId normal = GetNormalQualityItem(itemId); normal != itemId) count(normal);
}

bool ItemInfo::IsUnacquired(Id<ITEMPARAM> itemId) {
	if (itemId < 1) return false;
	// Since RecordGot marks the normal grade as well, a player who has found a Good one is not
	// told that the Normal one is new. A giant crop is judged by its own record.
	const ItemId shown = Row(itemId).quality == GIANT_QUALITY ? itemId.Key() : GetNormalQualityItem(itemId);
	return !GameInfo::Instance()->ItemInfo().GetItemRecord(shown)._found;
}

void ItemInfo::AddItemHarvestCount(Id<ITEMPARAM> itemId, int32_t num) {
	int32_t& count = _itemRecords[itemId]._harvestCount;
	count = int32_t(std::clamp<int64_t>(int64_t(count) + num, 0, HARVEST_DATA_MAX));
}

int32_t ItemInfo::GetItemHarvestCount_TotalQuality(Id<ITEMPARAM> itemId) const {
	int32_t total = 0;
	for (const ItemId grade : GetAllQualityItem(itemId)) {
		if (grade != NO_ITEM) total += GetItemHarvestCount(grade);
	}
	return total;
}

int32_t ItemInfo::GetItemHarvestCount_Encycropedia(Id<ITEMPARAM> itemId) const {
	// The total covers grades 0 to 3, which leaves a giant crop out, so its own count is used.
	return Row(itemId).quality == GIANT_QUALITY ? GetItemHarvestCount(itemId)
												: GetItemHarvestCount_TotalQuality(itemId);
}

void ItemInfo::AddHarvestDataCount(HarvestItemType type) {
	int32_t& count = _harvestData.at(std::size_t(type));
	count = std::min(count + 1, HARVEST_DATA_MAX);
}

void ItemInfo::ItemRecordAll(bool flag) {
	using Page = ENCYCLOPEDIAPARAM;
	constexpr std::pair<int32_t, int32_t> BLOCKS[] = {
		{Page::Crop_Start, Page::Crop_End},
		{Page::Flower_Start, Page::Flower_End},
		{Page::Collection_Start, Page::Collection_End},
		{Page::Cook_Start, Page::Cook_End},
		{Page::Fish_Start, Page::Fish_End},
		{Page::Ore_Start, Page::Ore_End},
	};
	for (const auto& [start, end] : BLOCKS) {
		// Start and End are markers and not pages themselves: with 10 and 14, the pages are 11, 12
		// and 13.
		for (int32_t page = start + 1; page < end; page++) {
			ItemRecord& record = _itemRecords[TableAccessor::EncyclopediaParam()->item_id(page)];
			// The whole record is replaced, so _harvestCount goes back to 0 and _preFound to
			// false. _getCount stays at 1 or more even when flag is false.
			record = {._getCount = std::max(record._getCount, 1), ._found = flag, ._isNew = flag};
		}
	}
}

void ItemInfo::ItemHarvestCountTest() {
	constexpr int32_t LEFT_FOR_THE_TESTER[] = {10096,  10136,  10160,  10168,  20096,  20136,  20160,  20168,
											   30096,  30136,  30160,  30168,  70004,  110000, 110032, 120000,
											   120032, 130000, 130032, 150008, 150048, 150103, 150311, 150368,
											   150438, 150611, 150668, 150738, 180001};
	HarvestAllBut(LEFT_FOR_THE_TESTER);
}

void ItemInfo::HarvestAllBut(std::span<const int32_t> skipped) {
	for (auto& [id, record] : _itemRecords) {
		if (std::ranges::count(skipped, id)) continue;
		record._getCount = std::max(record._getCount, 1);
		record._harvestCount = std::max(record._harvestCount, 1);
		record._found = true;
		record._isNew = true;
	}
}

bool ItemInfo::GetSpecialityRecord(Id<ITEMPARAM> itemId, SpecialityRecord& recordData) const {
	const SubCategory product = Row(itemId).subcategory;
	const bool hasRecord = product != ITEMSUBCATEGORY::None;
	// The caller gets a copy, blank if the item has no product. A change to it counts only once it
	// is handed back through SetSpecialityRecord.
	recordData = hasRecord ? _itemSpecialtyRecords.at(product) : SpecialityRecord{};
	return hasRecord;
}

void ItemInfo::SetSpecialityRecord(Id<ITEMPARAM> itemId, const SpecialityRecord& recordData) {
	const SubCategory product = Row(itemId).subcategory;
	if (product != ITEMSUBCATEGORY::None) _itemSpecialtyRecords.at(product) = recordData;
}

bool ItemInfo::GetItemIsSpecialty(Id<ITEMPARAM> itemId) const {
	SpecialityRecord record;
	return GetSpecialityRecord(itemId, record) && record._isSpecialty;
}

std::array<int32_t, 6> ItemInfo::GetSpecialyItemCounts() const {
	std::array<int32_t, 6> counts{};
	for (std::size_t product = 0; product < _itemSpecialtyRecords.size(); product++) {
		if (!_itemSpecialtyRecords[product]._isSpecialty) continue;
		const SpecialtyType type = GetItemSpecialtyType(_itemQualityListData[product][0]);
		// The type is the index, so the array needs a place for each SpecialtyType; place 0, None,
		// stays 0.
		if (type != SpecialtyType::None) counts[std::size_t(type)]++;
	}
	return counts;
}

void ItemInfo::UpdateSpecialtyRecord() {
	for (std::size_t product = 0; product < _itemSpecialtyRecords.size(); product++) {
		SpecialityRecord& record = _itemSpecialtyRecords[product];
		if (!record._isDirty) {
			record._noDeliveryInterval++;
		} else if (record._point > SPECIALTY_POINTS) {
			// Reached only on a day with a shipment and above 100 points; exactly 100 is not
			// enough.
			BecomeSpecialty(SubCategory(product), record);
		}
		if (record._noDeliveryInterval >= SPECIALTY_FADING_DAYS) {
			// Fading takes points but not the title: _isSpecialty stays set even at 0 points.
			record._point = std::max(record._point - SPECIALTY_FADING, 0.0f);
			record._continuousDeliveryCount = 0;
			record._noDeliveryInterval = 0;
		}
		// Cleared after the checks above have used it, so that the next day starts as not shipped.
		record._isDirty = false;
	}
	if (const auto achievements = AchievementManager::Instance()) achievements->CheckAchievement_Speciality();
}

// A product that is a speciality already is rewarded again.
void ItemInfo::BecomeSpecialty(SubCategory product, SpecialityRecord& record) {
	const ITEMSUBCATEGORY& row = TableAccessor::ItemSubCategory()->Item(product);
	_isSpecialtyUpdatedItems.push_back(GetQualityItemImpl(product, 0));
	AddMoney(row.sp_bonus_money);
	GameInfo::Instance()->QuestInfo().AddHappinessValue(HAPPINESSPARAM::HappinessDefault, row.sp_happy_point, false);
	// The next reward has to be earned from nothing again, or the same points would pay out on
	// each day with a shipment.
	record._point = 0;
	record._continuousDeliveryCount = 0;
	record._isSpecialty = true;
}

void ItemInfo::Fields(SaveFields& fields) {
	const int32_t version = fields.Version(S_VERSION);
	// Records that the save doesn't mention then start blank instead of keeping those of the game
	// played before.
	if (fields.IsReading()) ClearRecords();
	_itemBagInfo.Fields(fields);
	_storageInfo.Fields(fields);

	const auto& items = *TableAccessor::ItemParam();
	const int32_t records = fields.Count(items.GetSize());
	for (int32_t i = 0; i < records; i++) {
		int32_t id = fields.IsReading() ? 0 : items.GetDataFromIndex(i).uid;
		fields.Int(id);
		ItemRecord dropped;
		// An unknown id is read into dropped, which keeps the following fields in step.
		ItemRecord& record = _itemRecords.Contains(id) ? _itemRecords[id] : dropped;
		fields.Int(record._getCount, 0);
		fields.Bool(record._found);
		fields.Bool(record._isNew);
		fields.Int(record._harvestCount, 0, HARVEST_DATA_MAX);
	}
	NumberedFields<SpecialityRecord>(fields, _itemSpecialtyRecords, [&](SpecialityRecord& record) {
		fields.Float(record._point);
		fields.Int(record._noDeliveryInterval, 0, SPECIALTY_FADING_DAYS);
		fields.Int(record._continuousDeliveryCount, 0, 100);
		fields.Bool(record._isSpecialty);
		fields.Bool(record._isDirty);
	});
	// The keys are the numbers of HarvestItemType, so a new type belongs at the end; moving one
	// would give its count to another.
	NumberedFields<int32_t>(fields, _harvestData, [&](int32_t& count) { fields.Int(count, 0, HARVEST_DATA_MAX); });
	// A save of version 1 has no such list, and reading one would eat the money that follows. The
	// list then stays empty from ClearRecords.
	if (version >= 2) fields.List(_isSpecialtyUpdatedItems, [&](ItemId& id) { fields.Row(id, &items); });
	for (int32_t* money : {&_money, &_totalDeliveryMoney, &_totalHonestyBoxMoney, &_maxMoney}) {
		fields.Int(*money, 0, MONEY_MAX);
	}
	if (version >= 3) fields.Int(_sortDescState, 0, 0b1111);
}

}
