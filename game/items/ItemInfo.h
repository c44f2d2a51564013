#pragma once

#include "engine/base/Notice.h"
#include "engine/base/Task.h"
#include "game/core/save/SavedState.h"
#include "game/items/InventoryInfo.h"

#include <array>
#include <span>
#include <vector>

namespace keys::ToolParam {
enum Defs : int32_t;
}
namespace keys::SoundFile {
enum Defs : int32_t;
}

namespace item {

// The grades of one product; none where it hasn't got that grade.
struct ItemQualityList {
	bool HasAnotherQuality = false;
	ItemId Normal{}, Good{}, High{}, Great{};
};

// Everything that the player owns and has ever found: bag, storage, money, and a record of each item. Each grade
// of a product is an item of its own. Work, gifts and rewards all come in one way:
//
//	item::ItemInfo::AddItemToBagImpl(ITEMPARAM::Mtl_02_00, 3);
class ItemInfo : public SavedState {
public:
	using InventoryType = item::InventoryType;
	using enum item::InventoryType;
	using HaveItemData = item::HaveItemData;
	using CategoryGroupInventoryData = item::CategoryGroupInventoryData;

	static constexpr int32_t S_VERSION = 3;
	static constexpr int32_t ITEM_HAVE_MAX_NUM = CategoryGroupInventoryData::STACK;
	static constexpr int32_t MONEY_MAX = 999'999'999;
	static constexpr int32_t HARVEST_DATA_MAX = 99'999;
	static constexpr int32_t GIANT_QUALITY = 4; // of a giant crop, which stands alone; others have 0 to 3 stars
	static constexpr int32_t QUALITY_MAX = GIANT_QUALITY + 1;

	enum class HarvestItemType : int32_t { Milk, Egg, Wool, Crop, Flower, Wood, Fish, Ore, Field };
	enum class SpecialtyType : int32_t { None, Crops, Flower, Fish, Dairy, Cooking };

	struct ItemRecord {
		int32_t _getCount = 0;
		bool _preFound = false;
		bool _found = false;
		bool _isNew = false;
		int32_t _harvestCount = 0; // harvested by the player
	};

	// How near a product is to being known as a speciality of the village, by steady shipping.
	struct SpecialityRecord {
		float _point = 0;
		int32_t _noDeliveryInterval = 0; // days since the last shipment
		int32_t _continuousDeliveryCount = 0;
		bool _isSpecialty = false;
		bool _isDirty = false; // shipped today
	};

	void Initialize();
	// What a new player owns, and what a tester does.
	void InitHaveItem() { GiveStartingItems(false); }
	void InitHaveItemForTestMode() { GiveStartingItems(true); }

	// What an id says by itself. A grade that doesn't exist is none; the normal one is then the item itself.
	static ItemId GetQualityItemImpl(Id<ITEMPARAM> itemid, int32_t quality);
	static ItemId GetQualityItemImpl(SubCategory subCatid, int32_t quality);
	static ItemId GetNormalQualityItem(Id<ITEMPARAM> itemid) { return GetQualityItemImpl(itemid, 0); }
	static ItemId GetGoodQualityItem(Id<ITEMPARAM> itemid) { return GetQualityItemImpl(itemid, 1); }
	static ItemId GetHighQualityItem(Id<ITEMPARAM> itemid) { return GetQualityItemImpl(itemid, 2); }
	static ItemId GetGreatQualityItem(Id<ITEMPARAM> itemid) { return GetQualityItemImpl(itemid, 3); }
	static std::array<ItemId, 4> GetAllQualityItem(Id<ITEMPARAM> itemid);
	static ItemQualityList GetQualityList(Id<ITEMPARAM> itemid);
	static bool IsSameItem(Id<ITEMPARAM> itemid_A, Id<ITEMPARAM> itemid_B); // in any quality
	static CategoryGroup GetCategoryGroupByItemID(Id<ITEMPARAM> itemID);
	static SpecialtyType GetItemSpecialtyType(Id<ITEMPARAM> itemid);
	static SpecialtyType GetItemSpecialtyType(Category category);
	static ItemId GetCropItemIdFromSeed(Id<ITEMPARAM> itemID); // returns other items unchanged
	static keys::SoundFile::Defs GetPlaySe(Id<ITEMPARAM> id);  // the sound of picking it up
	static int32_t GetRecoveryValue(Id<ITEMPARAM> id);         // the strength that eating it gives

	// Gives an item, or money. What doesn't fit falls at the player's feet. Returns how many went into the bag.
	static int32_t AddItemToBagImpl(Id<ITEMPARAM> id, int32_t count, bool noticeTournament = true, bool showLog = true,
									bool playSe = true);
	// False when some is left over, which is then the caller's to deal with.
	bool AddHaveItem(Id<ITEMPARAM> itemId, int32_t num, int32_t& overflowNum, InventoryType type = Itembag,
					 bool updateRecord = true);
	// These take all there is when that is less, and are false when there was none.
	bool RemoveItem(Id<ITEMPARAM> itemId, int32_t num, InventoryType type = Itembag);
	bool RemoveHaveItemWithIndex(Id<ITEMPARAM> itemId, int32_t index, int32_t num, InventoryType type = Itembag);
	Notice<ItemId> OnItemHaveNumBZero; // the last one has left the bag or the storage

	// What the player has. containLv counts every quality of the product.
	int32_t GetHaveItem(Id<ITEMPARAM> itemId, InventoryType type = Itembag, bool containLv = false) const;
	bool IsExistHaveItem(Category category) const;
	std::vector<HaveItemData> GetHaveItemByCategory(Category category, InventoryType type = Itembag) const;
	std::vector<HaveItemData> GetHaveTotalItemByCategory(Category category, InventoryType type = Itembag) const;
	const CategoryGroupInventoryData& GetCategoryGroupInventoryData(CategoryGroup group, InventoryType type) const;
	HaveItemData GetHaveItemDataByIndex(CategoryGroup groupID, int32_t index, InventoryType type) const;
	int32_t HaveItemCount() const { return _itemBagInfo.GetHaveCount(); }

	// Capacity.
	int32_t GetRemainCapacityOfItem(Id<ITEMPARAM> itemId, InventoryType type = Itembag) const;
	bool CheckCanAddAllItems(std::span<const ItemId> itemIds, std::span<const int32_t> nums, InventoryType type) const;
	bool IsObtainItems(std::span<const ItemId> itemIds, std::span<const int32_t> nums, InventoryType type) const;
	int32_t GetCapacity(CategoryGroup categoryGroup, InventoryType type) const;
	static int32_t CalculateItemCapacity(CategoryGroup categoryGroup, InventoryType type);
	void ChangeCapacity(CategoryGroup categoryGroup,
						InventoryType type); // call it after setting the flag of an enlargement

	// Tidying. Each group of the bag remembers whether it was last sorted upwards, so that the next sort turns round.
	void SwitchItemData(CategoryGroup groupID, int32_t indexA, int32_t indexB, InventoryType type);
	bool TryMergeItemData(CategoryGroup groupID, int32_t indexFrom, int32_t indexTo, InventoryType type);
	void SortInventoryByCategoryGroup(CategoryGroup categoryGroup, InventoryType type, bool sortAsc);
	bool GetSortDescFlag(CategoryGroup categoryGroup) const;
	void SetSortDescFlag(CategoryGroup categoryGroup, bool isDesc);
	static int32_t GetSortDescFlagState(CategoryGroup categoryGroup); // the group's bit in the flag

	// The tool of a category is the first that the bag holds.
	ItemId GetToolItemId(Category category) const { return _itemBagInfo.GetToolItemId(category); }
	keys::ToolParam::Defs GetToolParamId(Category category) const;
	int32_t GetToolLv(Category category) const;
	static Task<> CacheTool(Id<ITEMPARAM> itemId); // preloads the tool's model
	static void CacheToolAssetBunld() {}

	// Money in G. Negative amounts pay.
	void AddMoney(int32_t num);
	int32_t GetMoney() const { return _money; }
	int32_t Money() const { return _money; }
	int32_t GetMaxMoney() const { return _maxMoney; }
	void UpdateMaxMoney();
	void AddTotalDeliveryMoney(int32_t add);
	void AddTotalHonestyBoxMoney(int32_t add);
	int32_t GetTotalDeliveryMoney() const { return _totalDeliveryMoney; }
	int32_t TotalHonestyBoxMoney() const { return _totalHonestyBoxMoney; }

	// Records.
	ItemRecord GetItemRecord(Id<ITEMPARAM> itemId) const { return _itemRecords[itemId]; }
	static bool IsUnacquired(Id<ITEMPARAM> itemId);
	void SetNewItem(Id<ITEMPARAM> itemId, bool isNew) { _itemRecords[itemId]._isNew = isNew; }
	void AddItemHarvestCount(Id<ITEMPARAM> itemId, int32_t num);
	int32_t GetItemHarvestCount(Id<ITEMPARAM> itemId) const { return GetItemRecord(itemId)._harvestCount; }
	int32_t GetItemHarvestCount_TotalQuality(Id<ITEMPARAM> itemId) const;
	int32_t GetItemHarvestCount_Encycropedia(Id<ITEMPARAM> itemId) const;
	void AddHarvestDataCount(HarvestItemType type);
	int32_t GetHarvestDataCount(HarvestItemType type) const { return _harvestData.at(std::size_t(type)); }
	void ItemRecordAll(bool flag); // opens or closes the whole encyclopedia of items
	// For developers: everything has been harvested, or all but a few that achievements wait for.
	void ItemHarvestCountAll() { HarvestAllBut({}); }
	void ItemHarvestCountTest();

	// Specialities. An item without grades has no record.
	bool GetSpecialityRecord(Id<ITEMPARAM> itemId, SpecialityRecord& recordData) const;
	void SetSpecialityRecord(Id<ITEMPARAM> itemId, const SpecialityRecord& recordData);
	bool GetItemIsSpecialty(Id<ITEMPARAM> itemId) const;
	std::array<int32_t, 6> GetSpecialyItemCounts() const; // by SpecialtyType
	void UpdateSpecialtyRecord();                         // at the day's end, after the shipping box
	// New specialities, until the morning's story has announced them and cleared the list.
	std::vector<ItemId>& SpecialtyUpdatedItems() { return _isSpecialtyUpdatedItems; }

private:
	static constexpr std::size_t HARVEST_TYPES = std::size_t(HarvestItemType::Field) + 1;

	InventoryInfo& Inventory(InventoryType type) { return type == Storage ? _storageInfo : _itemBagInfo; }
	const InventoryInfo& Inventory(InventoryType type) const { return type == Storage ? _storageInfo : _itemBagInfo; }
	void ClearRecords();
	void GiveStartingItems(bool forTestMode);
	void RecordGot(ItemId itemId, int32_t added);
	bool AfterRemoving(ItemId itemId, bool removed, InventoryType type);
	void HarvestAllBut(std::span<const int32_t> skipped);
	void BecomeSpecialty(SubCategory product, SpecialityRecord& record);
	void Fields(SaveFields& fields) override;

	static inline std::vector<std::array<ItemId, QUALITY_MAX>> _itemQualityListData; // by subcategory and quality

	InventoryInfo _itemBagInfo;
	InventoryInfo _storageInfo;
	OrderedMap<int32_t, ItemRecord> _itemRecords;
	std::vector<SpecialityRecord> _itemSpecialtyRecords; // by subcategory
	std::vector<ItemId> _isSpecialtyUpdatedItems;
	std::array<int32_t, HARVEST_TYPES> _harvestData{};
	int32_t _money = 0;
	int32_t _totalDeliveryMoney = 0;
	int32_t _totalHonestyBoxMoney = 0;
	int32_t _maxMoney = 0;
	int32_t _sortDescState = 0;
};

}
