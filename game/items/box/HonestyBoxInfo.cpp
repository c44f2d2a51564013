/*
 * Keeps the stall's slots, its theme and the cycle of its day. Goods are laid out with
 * AddHonestyBoxData and RemoveHonestyBoxData, then DecideProductsItems fixes the outcome at once;
 * the hours that follow only take away models on show. OnDayFinished pays, keeps a copy of the
 * slots for the result and clears the box. Capacity and adding rely on Sort, which runs after
 * goods are added or removed and puts the empty slots last. The field entity may be absent, so
 * each call to it is guarded.
 */
#include "game/items/box/HonestyBoxInfo.h"

#include "engine/base/Random.h"
#include "game/core/state/GameInfo.h"
#include "game/items/ItemInfo.h"
#include "game/items/box/DeliveryBoxInfo.h"
#include "game/items/box/HonestyBoxEntity.h"
#include "game/items/quest/QuestInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MessageManager.h"
#include "masterdata/FeatureParamCategory.h"
#include "masterdata/HappinessParam.h"
#include "masterdata/HonestyBoxTheme.h"
#include "masterdata/ItemFeatureParam.h"
#include "masterdata/ItemParam.h"
#include "masterdata/ItemsFeature.h"
#include "masterdata/StageObjectModel.h"

#include <algorithm>

namespace {

using Slot = HonestyBoxInfo::HonestyBoxData;
using Feature = ITEMFEATUREPARAM::Defs;

constexpr int32_t HOURS = 24, NEW_THEME_WEEKDAY = 3, MOST_ON_SHOW = 3;

const ITEMPARAM& RowOf(Id<ITEMPARAM> item) { return TableAccessor::ItemParam()->Item(item); }
int32_t PlaceInCategory(Feature feature) { return TableAccessor::ItemFeatureParam()->list_index(feature); }

// A feature's list_index is its place within its category. A feature with place 2 thus belongs to
// the category whose features[2] is that same feature, and None comes back if no category matches.
FEATUREPARAMCATEGORY::Defs GetCategoryFromFeatureParam(Feature feature) {
	if (feature == ITEMFEATUREPARAM::None) return FEATUREPARAMCATEGORY::None;
	for (const FEATUREPARAMCATEGORY& category : *TableAccessor::FeatureParamCategory()) {
		if (category.features[PlaceInCategory(feature)] == feature) return category.uid;
	}
	return FEATUREPARAMCATEGORY::None;
}

bool HasFeature(const ITEMSFEATURE& item, Feature feature) {
	switch (GetCategoryFromFeatureParam(feature)) {
	case FEATUREPARAMCATEGORY::Shape:
		return item.shapes[PlaceInCategory(feature)];
	case FEATUREPARAMCATEGORY::Color:
		return item.colors[PlaceInCategory(feature)];
	case FEATUREPARAMCATEGORY::Season:
		return item.seasons[PlaceInCategory(feature)];
	case FEATUREPARAMCATEGORY::Place:
		return item.places[PlaceInCategory(feature)];
	case FEATUREPARAMCATEGORY::Category:
		return item.category[PlaceInCategory(feature)];
	default:
		return false;
	}
}

}

// The theme

// Goods without grades have no subcategory, and are not alike for that.
bool HonestyBoxInfo::ThemeData::IsThemeItem(Id<ITEMPARAM> item) const {
	const HONESTYBOXTHEME& theme = TableAccessor::HonestyBoxTheme()->Item(_themeId);
	if (theme.item_id) {
		const auto product = RowOf(theme.item_id).subcategory;
		return item.Key() == theme.item_id || (product && RowOf(item).subcategory == product);
	}
	const ITEMSFEATURE& features = TableAccessor::ItemsFeature()->Item(RowOf(item).feature_param);
	return std::ranges::all_of(theme.use_param, [&](Feature feature) { return HasFeature(features, feature); });
}

std::string HonestyBoxInfo::ThemeData::CalcThemeString() const {
	Msg::MessageManager& messages = *Msg::MessageManager::Instance();
	const HONESTYBOXTHEME& theme = TableAccessor::HonestyBoxTheme()->Item(_themeId);
	if (theme.item_id) return messages.GetMessage(RowOf(theme.item_id).name);
	for (const Feature feature : theme.use_param) {
		if (const auto category = GetCategoryFromFeatureParam(feature)) {
			messages.SetArgFeature(TableAccessor::FeatureParamCategory()->mes_idx(category),
								   TableAccessor::ItemFeatureParam()->Tag_name(feature), 0);
		}
	}
	return messages.GetMessage(theme.mes_id);
}

void HonestyBoxInfo::SetRandomRequestCategory() {
	// The upper bound is exclusive, so the draw runs from row 1 to the last one and leaves out row
	// 0.
	_theme = {HONESTYBOXTHEME::Defs(Random::Range(1, int(TableAccessor::HonestyBoxTheme()->GetSize())))};
}

// Laying out

void HonestyBoxInfo::Initialize() {
	ResetData();
	ResetTempData();
	_viewCountItr = 0;
	SetRandomRequestCategory();
}

void HonestyBoxInfo::ResetData() {
	_honestyBoxData = {};
	_dataState = DataState::None;
	if (_entity) _entity->ResetView();
}

// Stops at the first slot that is empty or holds the item. As the empty ones are last, an item
// already laid out is found before them. With 40 laid out the room is 99 - 40 = 59, an empty slot
// gives 99, and three other kinds leave 0.
int32_t HonestyBoxInfo::GetRemainCapacityOfItem(Id<ITEMPARAM> itemid) const {
	for (const Slot& slot : _honestyBoxData) {
		if (slot.IsEmpty() || slot.ItemID == itemid.Key()) return ITEM_MAX_NUM - slot.PlayerUseNum;
	}
	return 0;
}

void HonestyBoxInfo::AddHonestyBoxData(item::ItemId item, int32_t num) {
	num = std::min(num, GetRemainCapacityOfItem(item));
	if (num < 1) return;
	// Room of at least 1 proves that such a slot exists, so the search can't run off the end.
	Slot& slot = *std::ranges::find_if(_honestyBoxData, [&](const Slot& s) { return s.IsEmpty() || s.ItemID == item; });
	slot.ItemID = item;
	slot.PlayerUseNum += num;
	Sort();
}

// Taking the last piece clears the whole slot. Sort may then move the others, so an index is valid
// only until the next change.
void HonestyBoxInfo::RemoveHonestyBoxData(int32_t index, int32_t num) {
	Slot& slot = _honestyBoxData.at(index);
	slot.PlayerUseNum -= num;
	if (slot.PlayerUseNum <= 0) slot = {};
	Sort();
}

void HonestyBoxInfo::Sort() {
	std::ranges::sort(_honestyBoxData, {}, [](const Slot& slot) { return std::pair(slot.IsEmpty(), slot.ItemID); });
}

// The day

void HonestyBoxInfo::DecideProductsItems() {
	for (Slot& slot : _honestyBoxData) {
		if (!slot.IsEmpty()) Decide(slot);
	}
	// The interval needs the counts set by Decide, and SetItemImpl shows nothing until the state
	// is Decided.
	CalcDecreaseInterval();
	_dataState = DataState::Decided;
	if (_entity) _entity->SetItemImpl();
}

void HonestyBoxInfo::Decide(Slot& slot) const {
	const ITEMPARAM& item = RowOf(slot.ItemID);
	const int32_t num = slot.PlayerUseNum;
	slot.IsRequest = _theme.IsThemeItem(slot.ItemID);
	// The draw runs from 0 to 99: a rate of 30 lets the 70 values from 30 up sell.
	const bool sells = Random::Range(0, 100) >= (slot.IsRequest ? item.bonus_unsold_rate : item.unsold_rate);
	slot.SellCount = sells ? num : 0;
	slot.UnsoldCount = sells ? 0 : num;
	slot.UnitPrice = sells ? item.deliver_money + item.bonus : UNSOLD_UNIT_PRICE;
	// 32 pieces show one model, 33 show two and 66 show three, if the model's own limit allows as
	// many.
	slot.ViewCount = std::min(1 + (num >= Slot::VIEW_COUNT_THRESHOULD_2) + (num >= Slot::VIEW_COUNT_THRESHOULD_1),
							  HonestyBoxBucket::ModelOf(slot.ItemID).max_view_count);
}

// The models of what sells are spread over the hours until midnight.
void HonestyBoxInfo::CalcDecreaseInterval() {
	int32_t total = 0;
	for (const Slot& slot : _honestyBoxData) total += slot.Dwindles() ? slot.ViewCount : 0;
	// At 9 o'clock with 5 models to go, one vanishes every (24 - 9) / 5 = 3 hours. With more
	// models than hours left the division gives 0, and one goes each hour.
	_viewDecreaseInterval = total == 0 ? HOURS : (HOURS - GameInfo::Instance()->Time()._hour) / total;
	_intervalCount = 0;
}

void HonestyBoxInfo::CalcRandomViewDecreaseIndex() {
	// From a random slot it walks on to the next that still has something to lose. Starting at 2,
	// with only slot 1 dwindling, it goes 2, 0, 1. If none does, three steps lead back to the
	// start.
	_viewCountItr = Random::Range(0, PRODUCTS_COUNT);
	for (int32_t tries = 0; tries < PRODUCTS_COUNT && !_honestyBoxData[_viewCountItr].Dwindles(); tries++)
		_viewCountItr = (_viewCountItr + 1) % PRODUCTS_COUNT;
}

void HonestyBoxInfo::OnHourChange() {
	if (!HasProducts() || ++_intervalCount < _viewDecreaseInterval) return;
	if (Slot& slot = _honestyBoxData[_viewCountItr]; slot.Dwindles()) {
		slot.ViewCount--;
		if (_entity) _entity->ReleaseView(_viewCountItr);
	}
	CalcRandomViewDecreaseIndex();
	_intervalCount = 0;
}

// The date is already that of the new day.
void HonestyBoxInfo::OnDayFinished() {
	// Payment and theme need the slots and the state that ResetData wipes, so it comes last. The
	// slots are kept even after a day without goods, and GetSoldUnsoldFlagFromTemp tells the two
	// apart.
	if (HasProducts()) PayTakings();
	if (HasProducts() || GameInfo::Instance()->Date().DayOfWeek() == NEW_THEME_WEEKDAY) SetRandomRequestCategory();
	_tempHonestyBoxData = _honestyBoxData;
	ResetData();
}

// What was left counts as shipped, too.
void HonestyBoxInfo::PayTakings() const {
	using quest::QuestInfo;
	GameInfo& game = *GameInfo::Instance();
	int32_t money = 0;
	for (const Slot& slot : _honestyBoxData) {
		if (slot.IsEmpty()) continue;
		game.DeliveryBoxInfo().AddDeliveryNum(slot.ItemID, slot.SellCount + slot.UnsoldCount);
		// Decide leaves one of the two counts at 0, so a single unit price fits: 10 sold at 120
		// bring 1200, 10 unsold bring 10.
		money += slot.UnitPrice * (slot.SellCount + slot.UnsoldCount);
	}
	game.ItemInfo().AddMoney(money);
	game.ItemInfo().AddTotalHonestyBoxMoney(money);
	const int32_t points = QuestInfo::GetHappinessPointByMoney(money, QuestInfo::HappinessMoneyType::Honesty);
	game.QuestInfo().AddHappinessValue(HAPPINESSPARAM::HappinessDefault, float(points), false);
}

bool HonestyBoxInfo::GetSoldUnsoldFlagFromTemp() const {
	const auto hadGoods = [](const Slot& slot) { return slot.SellCount + slot.UnsoldCount > 0; };
	return _tempHonestyBoxData && std::ranges::any_of(*_tempHonestyBoxData, hadGoods);
}

void HonestyBoxInfo::Fields(SaveFields& fields) {
	// Both counts of a slot may be read as 99, hence the 2: the limit is INT_MAX / 594 = 3615292.
	constexpr int32_t HIGHEST_PRICE = INT_MAX / (2 * ITEM_MAX_NUM * PRODUCTS_COUNT); // so that the total fits an int32
	fields.Version(S_VERSION);
	for (Slot& slot : _honestyBoxData) {
		if (fields.IsReading()) slot = {};
		fields.Row(slot.ItemID, TableAccessor::ItemParam());
		fields.Int(slot.SellCount, 0, ITEM_MAX_NUM);
		fields.Int(slot.UnsoldCount, 0, ITEM_MAX_NUM);
		fields.Int(slot.UnitPrice, 0, HIGHEST_PRICE);
		fields.Int(slot.ViewCount, 0, MOST_ON_SHOW);
		fields.Bool(slot.IsRequest);
	}
	fields.Row(_theme._themeId, TableAccessor::HonestyBoxTheme());
	fields.Enum(_dataState);
	if (!fields.IsReading()) return;
	// Neither value is saved. Both are worked out from the slots just read, the interval also from
	// the current hour.
	CalcRandomViewDecreaseIndex();
	CalcDecreaseInterval();
}
