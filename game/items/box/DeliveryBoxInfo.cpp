/*
 * Keeps the goods of the shipping box and turns them into money, happiness and speciality points
 * when a day finishes. OnDayFinished copies the slots, and Settle and ProcessSpecialtyPoints work
 * from that copy, because Settle empties the box itself. Demand moves from next to current, and
 * the pair that held on the finished day is kept apart, so that settled prices do not shift with
 * the week. The price functions reach the box through GameInfo and so always speak of that one
 * instance.
 */
#include "game/items/box/DeliveryBoxInfo.h"

#include "engine/base/Random.h"
#include "game/core/debug/DebugInfoDisplay.h"
#include "game/core/debug/IDebugRoot.h"
#include "game/core/platform/AchievementManager.h"
#include "game/core/state/GameInfo.h"
#include "game/items/ItemInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "masterdata/AchievementParam.h"
#include "masterdata/HappinessParam.h"
#include "masterdata/ItemKindParam.h"
#include "masterdata/ItemKindParamKeys.h"
#include "masterdata/ItemParam.h"
#include "masterdata/ItemSubCategory.h"
#include "masterdata/MovingHomeParam.h"
#include "masterdata/SpecialRequestItemList.h"

#include <algorithm>
#include <cmath>

namespace deliverybox {

namespace {

using item::ItemInfo;
using item::NO_ITEM;
using Slot = DeliveryBoxInfo::DeliveryBoxItemData;

constexpr int32_t STACK = DeliveryBoxInfo::DELIVERY_BOX_ITEM_MAX_NUM;

const ITEMPARAM& Row(Id<ITEMPARAM> id) { return TableAccessor::ItemParam()->Item(id); }
const DeliveryBoxInfo& Box() { return GameInfo::Instance()->DeliveryBoxInfo(); }

// An item without a subcategory is never in demand, even when a demand slot holds None as well.
bool IsIn(const DeliveryBoxInfo::Demand& demand, Id<ITEMPARAM> item) {
	const item::SubCategory product = Row(item).subcategory;
	return product != ITEMSUBCATEGORY::None && std::ranges::count(demand, product);
}

int32_t Price(Id<ITEMPARAM> item, bool isInDemand) {
	return Row(item).deliver_money + (isInDemand ? Row(item).special_request_bonus : 0);
}

int32_t Sum(const DeliveryBoxInfo::Slots& slots, int32_t (*unitPrice)(Id<ITEMPARAM>)) {
	int32_t money = 0;
	// Empty slots are looked up like the others, and their count of 0 keeps them out of the sum.
	for (const Slot& slot : slots) money += slot._num * unitPrice(slot._id);
	return money;
}

// Larger stacks, a run of shipments and demand each multiply the points towards a speciality.
float SpecialtyGain(const Slot& slot, int32_t run, bool isInDemand) {
	const float unit = TableAccessor::ItemSubCategory()->sp_unit_point(Row(slot._id).subcategory);
	// Each full three items make a step, up to seven. With 10 unit points, a stack of 8 makes 2
	// steps; after a run of 1 and in demand it gains 10 * 1.45^2 * 1.1 * 1.5, about 34.7.
	const int32_t threes = std::min(slot._num, 21) / 3;
	return unit * std::pow(1.45f, float(threes)) * std::pow(1.1f, float(run)) * (isInDemand ? 1.5f : 1.0f);
}

}

void DeliveryBoxInfo::Initialize() {
	*this = {};
	// It takes two rounds: the first only fills next week's pair and passes the empty one on, the
	// second makes that pair current and draws another.
	UpdateSpecialDemandItem();
	UpdateSpecialDemandItem();
	_preDemandItem = _specialDemandItem;
	ResetDeliveryNum();
}

int32_t DeliveryBoxInfo::GetDeliveryBoxItemCount() const {
	return DELIVERY_BOX_SPACE_NUM - int32_t(std::ranges::count(_deliveryBoxItemData, NO_ITEM, &Slot::_id));
}

int32_t DeliveryBoxInfo::GetRemainCapacityOfItem(Id<ITEMPARAM> itemId) const {
	int32_t room = 0;
	for (const Slot& slot : _deliveryBoxItemData) {
		// An empty slot can take a full stack, whatever the partial stacks have added up to.
		// Without one only those count: stacks of 90 and 95 leave room for 9 + 4 = 13.
		if (slot._id == NO_ITEM) return STACK;
		if (slot._id == itemId) room += STACK - slot._num;
	}
	return room;
}

void DeliveryBoxInfo::AddDeliveryBoxItemData(DeliveryBoxItemData data) {
	if (data._id == NO_ITEM) return;
	// The first pass tops up stacks of the item, the second opens empty slots. Adding 120 to a box
	// with a stack of 90 puts 9 there, then 99 and 12 into two empty slots.
	for (const item::ItemId wanted : {data._id, NO_ITEM}) {
		for (Slot& slot : _deliveryBoxItemData) {
			if (slot._id != wanted || data._num <= 0) continue;
			const int32_t added = std::min(data._num, STACK - slot._num);
			slot = {data._id, slot._num + added};
			data._num -= added;
		}
	}
}

void DeliveryBoxInfo::RemoveDeliveryBoxItemData(int32_t idx, int32_t num) {
	Slot& slot = _deliveryBoxItemData.at(idx);
	slot._num -= num;
	// The id must go along with the count, because a slot counts as used by its id alone.
	if (slot._num <= 0) slot = {};
}

void DeliveryBoxInfo::SortItem() {
	// False sorts before true, so empty slots go last. Stacks of the same item stand together, the
	// largest first because its count is negated.
	std::ranges::stable_sort(_deliveryBoxItemData, {},
							 [](const Slot& slot) { return std::tuple(slot._id == NO_ITEM, slot._id, -slot._num); });
}

void DeliveryBoxInfo::ResetDeliveryBox() {
	_deliveryBoxItemData = {};
	_deliveredCultureId = HAPPINESSPARAM::None;
	_isDeliverd = false;
}

void DeliveryBoxInfo::UpdateDeliverTownId() {
	_deliverTownId = PlayerInfo::MovingHomeId;
	_deliveredCultureId = TableAccessor::MovingHomeParam()->culutre_param(_deliverTownId);
}

bool DeliveryBoxInfo::IsSpecialDemandItem(Id<ITEMPARAM> target) const { return IsIn(_specialDemandItem, target); }
bool DeliveryBoxInfo::IsPreSpecialDemandItem(Id<ITEMPARAM> target) const { return IsIn(_preDemandItem, target); }

void DeliveryBoxInfo::UpdateSpecialDemandItem() {
	std::vector<item::SubCategory> candidates;
	for (const auto product : TableAccessor::SpecialRequestItemList()->Item(GetCurrentSpecialRequestId()).item_list) {
		// Next week's pair is about to become current, so leaving it out here keeps a product from
		// being in demand two weeks in a row.
		if (product != ITEMSUBCATEGORY::None && !std::ranges::count(_nextSpecialDemandItem, product)) {
			candidates.push_back(product);
		}
	}
	const int32_t count = int32_t(candidates.size());
	if (count == 0) Fail("nothing is left that could be in demand");
	const int32_t first = Random::Range(0, count);
	// The offset is never 0 or a full round, so the two positions differ: with 5 candidates, first
	// 3 and offset 4 give (3 + 4) % 5 = 2.
	const int32_t second = (first + Random::Range(1, count)) % count;
	_specialDemandItem = std::exchange(_nextSpecialDemandItem, {candidates[first], candidates[second]});
}

int32_t DeliveryBoxInfo::GetCurrentSpecialRequestId() const {
	const auto& lists = *TableAccessor::SpecialRequestItemList();
	// The search runs from the last row back, so of several active lists the lowest in the table
	// wins. The default row ends it without needing a flag.
	int32_t row = int32_t(lists.GetSize()) - 1;
	const auto isActive = [&] {
		return lists.activeFlag(row) && GameInfo::Instance()->GetEventFlag(lists.activeFlag(row));
	};
	while (row > SPECIALREQUESTITEMLIST::List_Default && !isActive()) row--;
	return row;
}

void DeliveryBoxInfo::OnDayFinished() {
	// Must come before the weekly change: goods sold on day 7 are then still paid at the demand
	// the player saw that day.
	_preDemandItem = _specialDemandItem;
	if (GameInfo::Instance()->Date()._day % 7 == 0) UpdateSpecialDemandItem();
	const bool isSold = !_isDeliverd && GetDeliveryBoxItemCount() > 0;
	if (isSold) {
		// Settle reads this copy for its sums and then clears the box, so the copy has to be made
		// first.
		_deliveryBoxSettleItemData = _deliveryBoxItemData;
		Settle();
		ProcessSpecialtyPoints();
	}
	GameInfo::Instance()->ItemInfo().UpdateSpecialtyRecord();
	// Set last, since Settle calls ResetDeliveryBox, which would turn it off again. While it
	// stands, no further sale takes place.
	if (isSold) _isDeliverd = true;
}

void DeliveryBoxInfo::Settle() {
	GameInfo& game = *GameInfo::Instance();
	for (const Slot& slot : _deliveryBoxSettleItemData) AddDeliveryNum(slot._id, slot._num);
	const int32_t money = DeliveryBoxUtil::GetSettledDeliveryBoxMoney();
	game.ItemInfo().AddMoney(money);
	game.ItemInfo().AddTotalDeliveryMoney(money);
	_addHappinessValue = float(DeliveryBoxUtil::GetDeliveryBoxHappinessPoint());
	// The culture has to be used before the reset below sets it to None.
	game.QuestInfo().AddHappinessValue(_deliveredCultureId, _addHappinessValue, false);
	ResetDeliveryBox();
}

void DeliveryBoxInfo::ProcessSpecialtyPoints() {
	constexpr int32_t THREE_STARS = 3, LONGEST_RUN = 10;
	ItemInfo& items = GameInfo::Instance()->ItemInfo();
	for (const Slot& slot : _deliveryBoxSettleItemData) {
		ItemInfo::SpecialityRecord record;
		if (Row(slot._id).quality != THREE_STARS || !items.GetSpecialityRecord(slot._id, record)) continue;
		// The gain uses the run as it stood before this stack, so a run of 0 multiplies by 1. The
		// cap of 10 below limits that factor to 1.1^10, about 2.6.
		record._point += SpecialtyGain(slot, record._continuousDeliveryCount, IsPreSpecialDemandItem(slot._id));
		record._noDeliveryInterval = 0;
		record._continuousDeliveryCount = std::min(record._continuousDeliveryCount + 1, LONGEST_RUN);
		record._isDirty = true;
		items.SetSpecialityRecord(slot._id, record);
	}
}

void DeliveryBoxInfo::AddDeliveryNum(Id<ITEMPARAM> item, int32_t num) {
	const int32_t kind = Row(item).kind;
	// Only kinds that ResetDeliveryNum entered are counted; others are ignored. The sum is formed
	// in 64 bits and stops at INT_MAX instead of overflowing.
	int32_t* count = _deliveryNum.Find(kind);
	if (!count) return;
	*count = int32_t(std::min<int64_t>(int64_t(*count) + num, INT_MAX));
	if (const auto achievements = AchievementManager::Instance())
		achievements->CheckAchievement_DeliveryNum(kind, *count);
}

// The keys set here decide which kinds are counted and loaded, so this has to run before either.
void DeliveryBoxInfo::ResetDeliveryNum() {
	_deliveryNum.Clear();
	for (const ACHIEVEMENTPARAM& achievement : *TableAccessor::AchievementParam()) {
		if (achievement.sell_ref != ITEMKINDPARAM::None) _deliveryNum.Set(achievement.sell_ref, 0);
	}
}

void DeliveryBoxInfo::OnDisplayInfo() const {
	const auto debug = IDebugRoot::Instance();
	if (!debug->IsDispInfo() || !debug->IsDispDeliveryNum()) return;
	int32_t written = 0;
	for (const auto& [kind, count] : _deliveryNum) {
		debug->DebugInfoDisplay().AddTextL(
			Format("[{}, {}]{}", KeyName<ITEMKINDPARAM>(kind), count, written++ % 2 ? "\n" : ", "));
	}
}

// A kind that no achievement counts any more is dropped.
void DeliveryBoxInfo::DeliveryNumFields(SaveFields& fields) {
	OrderedMap<int32_t, int32_t> counts = _deliveryNum;
	fields.Map(counts, [&](int32_t& kind, int32_t& count) {
		fields.Int(kind);
		fields.Int(count, 0);
	});
	if (!fields.IsReading()) return;
	// The map's own keys are walked, not those of the save, so a kind that the save lacks starts
	// at 0.
	for (auto& [kind, count] : _deliveryNum) count = counts.Contains(kind) ? counts[kind] : 0;
}

void DeliveryBoxInfo::Fields(SaveFields& fields) {
	const int32_t version = fields.Version(S_VERSION);
	for (Slot& slot : _deliveryBoxItemData) {
		// The id comes first because it sets the range of the count: 0 for an empty slot,
		// otherwise 1 to 99.
		fields.Row(slot._id, TableAccessor::ItemParam());
		fields.Int(slot._num, slot._id == NO_ITEM ? 0 : 1, slot._id == NO_ITEM ? 0 : STACK);
	}
	// Saves of version 1 hold a flag and a number that nothing uses. They are still read, or all
	// later fields would be taken from the wrong place.
	bool unusedFlag = false;
	float unusedNumber = 0;
	fields.Row(_deliverTownId, TableAccessor::MovingHomeParam());
	if (version == 1) fields.Bool(unusedFlag);
	fields.Row(_deliveredCultureId, TableAccessor::HappinessParam());
	if (version == 1) fields.Float(unusedNumber);
	for (Demand* demand : {&_specialDemandItem, &_nextSpecialDemandItem}) {
		for (item::SubCategory& product : *demand) fields.Row(product, TableAccessor::ItemSubCategory());
	}
	DeliveryNumFields(fields);
	if (!fields.IsReading()) return;
	// None of this is saved, so a loaded game starts with no sale to show and takes the current
	// demand for the previous one.
	_preDemandItem = _specialDemandItem;
	_deliveryBoxSettleItemData = {};
	_isDeliverd = false;
}

int32_t DeliveryBoxUtil::GetUnitPrice(Id<ITEMPARAM> itemId) { return Price(itemId, Box().IsSpecialDemandItem(itemId)); }
int32_t DeliveryBoxUtil::GetDeliveryBoxMoney() { return Sum(Box().Goods(), GetUnitPrice); }

int32_t DeliveryBoxUtil::GetSettledUnitPrice(Id<ITEMPARAM> itemId) {
	return Price(itemId, Box().IsPreSpecialDemandItem(itemId));
}

int32_t DeliveryBoxUtil::GetSettledDeliveryBoxMoney() { return Sum(Box().SettledGoods(), GetSettledUnitPrice); }

int32_t DeliveryBoxUtil::GetDeliveryBoxHappinessPoint() {
	using quest::QuestInfo;
	return QuestInfo::GetHappinessPointByMoney(GetSettledDeliveryBoxMoney(), QuestInfo::HappinessMoneyType::Delivery);
}

}
