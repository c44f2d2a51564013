/*
 * Fills the slots in the bag's lists and the tabs of its category groups. A holder keeps the item
 * id, count, bag index and disabled mark of one slot, and hands them to its row when one is
 * attached, so a slot can be set up before it has a row. The row turns them into icon, stars,
 * count and colour. A tab reads its numbers from the inventory only when ShowBagCount is called.
 */
#include "game/items/ui/ItemBagListItem.h"

#include "engine/world/Publish.h"
#include "game/items/ItemInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/items/ui/QualityViews.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "masterdata/ItemCategoryGroupKeys.h"
#include "masterdata/ItemParam.h"

#include "engine/canvas/Image.h"

namespace {

constexpr Color COUNT_COLOR = {240 / 255.0f, 230 / 255.0f, 180 / 255.0f};
constexpr Color FULL_STACK_COLOR = {1, 0.62f, 0.5f};

}

COMPONENT(ItemBagListItem)
void ItemBagListItem::Publish(Publisher& item) {
	UIButtonBase::Publish(item);
	item.Optional("text", &ItemBagListItem::_text);
	item.Optional("icon", &ItemBagListItem::_icon);
	item.Optional("emptyMark", &ItemBagListItem::_emptyMark);
	item.Optional("disabled", &ItemBagListItem::_disableplate);
	item.Optional("filled", &ItemBagListItem::_emptyDisableObj);
	item.Optional("stars", &ItemBagListItem::_qualityStarView);
}

void ItemBagListItem::SetUp(item::ItemId id, int32_t haveCount) {
	_itemId = id;
	const bool isFilled = id != item::NO_ITEM;
	item::Show(_emptyDisableObj, isFilled);
	item::Show(_emptyMark, !isFilled);
	item::ShowIcon(_icon, id);
	if (_qualityStarView) _qualityStarView->SetQuality(TableAccessor::ItemParam()->quality(id));
	// A count of zero gives an empty text, so an empty slot shows no "0".
	SetText(haveCount > 0 ? std::to_string(haveCount) : "");
	if (_text && _setAutoColor)
		_text->SetColor(haveCount >= item::ItemInfo::ITEM_HAVE_MAX_NUM ? FULL_STACK_COLOR : COUNT_COLOR);
	// Each SetUp lifts the grey, so a caller that wants the slot disabled has to call SetDisable
	// afterwards.
	SetDisable(false);
}

void ItemBagListItem::SetText(std::string_view text) { item::SetText(_text, text); }
void ItemBagListItem::SetDisable(bool isDisable) { item::Show(_disableplate, isDisable); }
// Scaled to zero, the row can't be seen although it stays active.
void ItemBagListItem::PreStartExpansionTween() { Host().SetLocalScale(Vector3::Zero); }
void ItemBagListItem::StartExpansionTween() { PlayTween("CapacityExp_efe"); }

COMPONENT(ItemBagListItemHolder)

void ItemBagListItemHolder::SetUp(item::ItemId id, int32_t haveCount, int32_t idx) {
	_itemId = id;
	_haveCount = haveCount;
	_bagIdx = idx;
	// A slot that gets new contents starts enabled, even if the old ones were disabled.
	_isDisable = false;
	if (Item()) Item()->SetUp(id, haveCount);
}

void ItemBagListItemHolder::SetItem(Ref<ItemBagListItem> row) {
	ItemHolderBase::SetItem(row);
	row->SetUp(_itemId, _haveCount);
	// This has to follow SetUp, which has just cleared the grey that the holder remembers.
	row->SetDisable(_isDisable);
	row->SetLeftRight(IsLeft);
	row->SetActiveTouch(IsTouchActive());
}

void ItemBagListItemHolder::SetDisable(bool isDisable) {
	_isDisable = isDisable;
	if (Item()) Item()->SetDisable(isDisable);
}

COMPONENT(ItemBagCategoryListItem)
void ItemBagCategoryListItem::Publish(Publisher& tab) {
	UITabButtonBase::Publish(tab);
	tab.Required("group", &ItemBagCategoryListItem::CategoryGroup);
	tab.Optional("count", &ItemBagCategoryListItem::_countsText);
}

void ItemBagCategoryListItem::SetBagCount(int32_t num, int32_t max) {
	// With 12 slots used out of 32 the tab reads "12/32".
	item::SetText(_countsText, Format("{}/{}", num, max));
}

void ItemBagCategoryListItem::ShowBagCount() {
	const auto& slots = item::Items().GetCategoryGroupInventoryData(CategoryGroup, item::InventoryType::Itembag);
	SetBagCount(slots.HaveItemCount(), slots.Capacity());
}
