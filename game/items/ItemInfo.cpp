// What the player owns: bag, storage, tools and money. ItemRecords.cpp has the grades, the records and the saved game.
#include "game/items/ItemInfo.h"

#include "game/contests/TournamentManager.h"
#include "game/core/platform/AchievementManager.h"
#include "game/core/state/GameInfo.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/drop/DropIconItemManager.h"
#include "game/items/quest/QuestInfo.h"
#include "game/masterdata/ItemCategoryGroupLookups.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/UIManager.h"
#include "game/ui/hud/LogContainer.h"
#include "game/ui/hud/UIIngame.h"
#include "masterdata/GameParameter.h"
#include "masterdata/InitializeItem.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MsgId.h"
#include "masterdata/ToolParam.h"

#include <algorithm>

namespace item {

namespace {

// Moves items and money in and out of what the player owns and passes the news on. An item id is
// first turned into its category group, then the call goes to the InventoryInfo of the bag or the
// storage, picked by InventoryType. Adding to or taking from the bag also refreshes the quests,
// and gains there reach the records and achievements. Initialize has to run before the starting
// items are given, since those are recorded in tables that it builds.
CategoryGroup GroupOf(Category category) {
	return TableAccessor::ItemCategoryGroup()->GetCategoryGroupByCategory(category);
}

// The sum is made in 64 bits so that it can't overflow before the clamp. With 999,999,990 in hand,
// adding 20 gives 999,999,999; with 100, paying 150 gives 0, so a caller that needs the full price
// has to compare first.
int32_t AddWithinLimits(int32_t money, int32_t add) {
	return int32_t(std::clamp<int64_t>(int64_t(money) + add, 0, ItemInfo::MONEY_MAX));
}

void Log(ItemId id, int32_t count, bool isNew) {
	if (const auto hud = UIIngame::Instance()) hud->LogContainer().AddItemLog(id, count, isNew);
}

void DropAtFeet(ItemId id, int32_t count, bool playSe) {
	constexpr float NEAREST = 1, FARTHEST = 2.5f, NOTE_SECONDS = 1;
	constexpr int32_t NOTE_ORDER = 100;
	DropIconItemManager::Instance()->DropItem(id, count, NEAREST, FARTHEST, playSe);
	UIManager::Instance()->OpenPopUpWindow(MsgId::BAG_IS_MAX, NOTE_SECONDS, NOTE_ORDER);
}

}

void ItemInfo::Initialize() {
	ClearRecords();
	_storageInfo.Initialize(Storage);
	_itemBagInfo.Initialize(Itembag);
	_money = TableAccessor::GameParameter()->int_param(GAMEPARAMETER::InitialMoney);
	_totalDeliveryMoney = _totalHonestyBoxMoney = 0;
	_maxMoney = std::max(_money, 0);
	_sortDescState = 0;
}

void ItemInfo::GiveStartingItems(bool forTestMode) {
	for (const INITIALIZEITEM& row : *TableAccessor::InitializeItem()) {
		// The two sets don't overlap: a tester gets the debug_only rows alone, a new player gets
		// the others.
		if ((row.debug_only != 0) != forTestMode) continue;
		int32_t overflow;
		AddHaveItem(row.id, row.num, overflow, row.is_strage ? Storage : Itembag, true);
	}
}

int32_t ItemInfo::AddItemToBagImpl(Id<ITEMPARAM> id, int32_t count, bool noticeTournament, bool showLog, bool playSe) {
	if (count <= 0) return 0;
	ItemInfo& items = GameInfo::Instance()->ItemInfo();
	// Money takes no slot. AddMoney clamps it, and 0 is returned because nothing went into the
	// bag.
	if (id == ITEMPARAM::Money) {
		items.AddMoney(count);
		Log(ITEMPARAM::Money, count, false);
		return 0;
	}
	// This has to be asked before AddHaveItem, which marks the item as found and would turn the
	// answer to false.
	const bool isNew = IsUnacquired(id);
	int32_t overflow;
	// If 5 are given and 3 fit, overflow is 2: two drop, the log and the return value say 3, and
	// the tournament hears of all 5.
	if (!items.AddHaveItem(id, count, overflow, Itembag, true)) DropAtFeet(id.Key(), overflow, playSe);
	if (showLog && count != overflow) Log(id.Key(), count - overflow, isNew);
	const auto contests = tournament::TournamentManager::Instance();
	if (noticeTournament && contests && contests->IsBusy()) contests->OnGetItem(id.Key(), count);
	return count - overflow;
}

bool ItemInfo::AddHaveItem(Id<ITEMPARAM> itemId, int32_t num, int32_t& overflowNum, InventoryType type,
						   bool updateRecord) {
	// Set before the first return, so the caller can read it even when the call is refused.
	overflowNum = 0;
	if (itemId == NO_ITEM || num < 1) return false;
	const bool allFit = Inventory(type).AddHaveItem(GetCategoryGroupByItemID(itemId), itemId.Key(), num, overflowNum);
	// Goods put into the storage touch neither records, achievements nor quests, whatever
	// updateRecord says.
	if (type == Storage) return allFit;
	// Runs even when nothing fitted: with num 2 and overflowNum 2 it adds 0 but still marks the
	// item as found.
	if (updateRecord) RecordGot(itemId.Key(), num - overflowNum);
	if (const auto achievements = AchievementManager::Instance())
		achievements->CheckAchievement_EncyclopediaItem(itemId);
	GameInfo::Instance()->QuestInfo().UpdateQuestStep(true);
	return allFit;
}

bool ItemInfo::RemoveItem(Id<ITEMPARAM> itemId, int32_t num, InventoryType type) {
	if (itemId == NO_ITEM) return false;
	const ItemId id = itemId.Key();
	return AfterRemoving(id, Inventory(type).RemoveHaveItem(GetCategoryGroupByItemID(id), id, num), type);
}

bool ItemInfo::RemoveHaveItemWithIndex(Id<ITEMPARAM> itemId, int32_t index, int32_t num, InventoryType type) {
	if (itemId == NO_ITEM) return false;
	const ItemId id = itemId.Key();
	return AfterRemoving(id, Inventory(type).RemoveHaveItemWithIndex(GetCategoryGroupByItemID(id), id, index, num),
						 type);
}

bool ItemInfo::AfterRemoving(ItemId itemId, bool removed, InventoryType type) {
	// Counts this exact grade in this one inventory, so the notice goes out when the last Good one
	// leaves the bag, even if Normal ones remain or the storage has more. When nothing was removed
	// there is no notice, although the count may be 0 then too.
	if (removed && GetHaveItem(itemId, type, false) == 0) OnItemHaveNumBZero(itemId);
	if (type == Itembag) GameInfo::Instance()->QuestInfo().UpdateQuestStep(true);
	return removed;
}

int32_t ItemInfo::GetHaveItem(Id<ITEMPARAM> itemId, InventoryType type, bool containLv) const {
	if (itemId == NO_ITEM) return 0;
	return Inventory(type).GetHaveItem(GetCategoryGroupByItemID(itemId), itemId.Key(), containLv);
}

bool ItemInfo::IsExistHaveItem(Category category) const {
	return _itemBagInfo.IsExistHaveItem(GroupOf(category), category);
}

std::vector<HaveItemData> ItemInfo::GetHaveItemByCategory(Category category, InventoryType type) const {
	return Inventory(type).GetHaveItemByCategory(GroupOf(category), category);
}

std::vector<HaveItemData> ItemInfo::GetHaveTotalItemByCategory(Category category, InventoryType type) const {
	return Inventory(type).GetHaveTotalItemByCategory(GroupOf(category), category);
}

const CategoryGroupInventoryData& ItemInfo::GetCategoryGroupInventoryData(CategoryGroup group,
																		  InventoryType type) const {
	return Inventory(type).GetCategoryGroupItemData(group);
}

HaveItemData ItemInfo::GetHaveItemDataByIndex(CategoryGroup groupID, int32_t index, InventoryType type) const {
	return Inventory(type).GetItemByIndex(groupID, index);
}

int32_t ItemInfo::GetRemainCapacityOfItem(Id<ITEMPARAM> itemId, InventoryType type) const {
	if (itemId == NO_ITEM) return 0;
	return Inventory(type).GetRemainCapacityOfItem(GetCategoryGroupByItemID(itemId), itemId.Key());
}

bool ItemInfo::CheckCanAddAllItems(std::span<const ItemId> itemIds, std::span<const int32_t> nums,
								   InventoryType type) const {
	return IsObtainItems(itemIds, nums, type);
}

bool ItemInfo::IsObtainItems(std::span<const ItemId> itemIds, std::span<const int32_t> nums, InventoryType type) const {
	return Inventory(type).IsObtainItems(itemIds, nums);
}

int32_t ItemInfo::GetCapacity(CategoryGroup categoryGroup, InventoryType type) const {
	return Inventory(type).GetCapacity(categoryGroup);
}

int32_t ItemInfo::CalculateItemCapacity(CategoryGroup categoryGroup, InventoryType type) {
	return InventoryInfo::CalculateCapacity(categoryGroup, type, true);
}

void ItemInfo::ChangeCapacity(CategoryGroup categoryGroup, InventoryType type) {
	Inventory(type).ChangeCapacity(categoryGroup, CalculateItemCapacity(categoryGroup, type));
}

void ItemInfo::SwitchItemData(CategoryGroup groupID, int32_t indexA, int32_t indexB, InventoryType type) {
	Inventory(type).SwitchItemData(groupID, indexA, indexB);
}

bool ItemInfo::TryMergeItemData(CategoryGroup groupID, int32_t indexFrom, int32_t indexTo, InventoryType type) {
	return Inventory(type).TryMergeItemData(groupID, indexFrom, indexTo);
}

void ItemInfo::SortInventoryByCategoryGroup(CategoryGroup categoryGroup, InventoryType type, bool sortAsc) {
	Inventory(type).SortItemByCategoryGroup(categoryGroup, sortAsc);
	// The flag is given sortAsc, so a set bit stands for upwards. The storage has no bits of its
	// own, and sorting it leaves the bag's alone.
	if (type == Itembag) SetSortDescFlag(categoryGroup, sortAsc);
}

bool ItemInfo::GetSortDescFlag(CategoryGroup categoryGroup) const {
	const int32_t bit = GetSortDescFlagState(categoryGroup);
	// For a value outside the groups, bit is 0 and the comparison holds, so the answer is true.
	// SetSortDescFlag changes nothing for such a value.
	return (_sortDescState & bit) == bit;
}

void ItemInfo::SetSortDescFlag(CategoryGroup categoryGroup, bool isDesc) {
	const int32_t bit = GetSortDescFlagState(categoryGroup);
	_sortDescState = isDesc ? _sortDescState | bit : _sortDescState & ~bit;
}

int32_t ItemInfo::GetSortDescFlagState(CategoryGroup categoryGroup) {
	const bool isGroup = categoryGroup >= ITEMCATEGORYGROUP::Items && categoryGroup <= ITEMCATEGORYGROUP::Importants;
	// Groups count from 1, so group 3 gets 1 << 2 = 4, and the four bits together fill 0b1111, the
	// range that Fields allows. The bits are saved, so the groups have to keep their numbers.
	return isGroup ? 1 << (categoryGroup - 1) : 0;
}

TOOLPARAM::Defs ItemInfo::GetToolParamId(Category category) const {
	// param of a tool's row is a key of ToolParam. Other kinds of item use the same column for
	// other tables, as a seed does for CropParam, so category has to be a tool's.
	return TOOLPARAM::Defs(TableAccessor::ItemParam()->param(GetToolItemId(category)));
}

int32_t ItemInfo::GetToolLv(Category category) const {
	return TableAccessor::ToolParam()->level(GetToolParamId(category));
}

Task<> ItemInfo::CacheTool(Id<ITEMPARAM> itemId) {
	const ITEMPARAM& tool = TableAccessor::ItemParam()->Item(itemId);
	// Relies on the tool categories standing in one unbroken run from Jorro to Pickaxe; a tool
	// numbered outside it would not be preloaded.
	if (tool.category < ITEMCATEGORY::Jorro || tool.category > ITEMCATEGORY::Pickaxe) co_return;
	// tool refers to a row of the master table and is read again after this wait, so the table has
	// to stay loaded until the task ends.
	co_await gimmick::GimmickManager::Instance()->CacheStageObj(tool.model);
	if (tool.category != ITEMCATEGORY::FishingRod) co_return;
	co_await gimmick::GimmickManager::Instance()->CacheStageObj(TableAccessor::ToolParam()->bobber(tool.param));
}

void ItemInfo::AddMoney(int32_t num) {
	_money = AddWithinLimits(_money, num);
	UpdateMaxMoney();
	if (const auto achievements = AchievementManager::Instance()) achievements->CheckAchievement_Money(_money);
}

void ItemInfo::UpdateMaxMoney() { _maxMoney = std::max(_maxMoney, _money); }

void ItemInfo::AddTotalDeliveryMoney(int32_t add) { _totalDeliveryMoney = AddWithinLimits(_totalDeliveryMoney, add); }

void ItemInfo::AddTotalHonestyBoxMoney(int32_t add) {
	_totalHonestyBoxMoney = AddWithinLimits(_totalHonestyBoxMoney, add);
	if (const auto achievements = AchievementManager::Instance()) {
		achievements->CheckAchievement_HonestyBoxMoney(_totalHonestyBoxMoney);
	}
}

}
