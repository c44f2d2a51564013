/*
 * Fills the panel that describes one thing: an item, a recipe, or something else with its own
 * name, text and model. ViewItemDetail does the main work and remembers the item, so that showing
 * it again keeps its model. ViewRecipe puts another name over that result, while ViewOther resets
 * the panel and writes its own texts. The detail window is optional, and ShowDetail opens it only
 * for an item.
 */
#include "game/items/ui/ItemBagItemDetail.h"

#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "game/items/ItemInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/ModelViewerManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/list/ItemViews.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MsgId.h"

#include <algorithm>

COMPONENT(ItemBagItemHeartView)
void ItemBagItemHeartView::Publish(Publisher& view) { view.Required("hearts", &ItemBagItemHeartView::_hearts); }

// Each heart takes up to FullHeartHP and the next one gets what is left; hearts with nothing left
// for them are hidden.
void ItemBagItemHeartView::UpdateView(int32_t value) {
	for (const Ref<Image>& heart : _hearts) {
		// Rounds up to tenths, so the smallest recovery still shows: within one heart, 1 gives one
		// tenth, 40 gives four and 41 gives five.
		const int32_t tenths = (std::clamp(value, 0, FullHeartHP) + 9) / 10;
		heart->Host().Parent()->SetActive(value > 0);
		heart->SetFillAmount(float(tenths) * 0.1f);
		value -= FullHeartHP;
	}
}

COMPONENT(ItemBagItemDetail)
void ItemBagItemDetail::Publish(Publisher& detail) {
	detail.Required("name", &ItemBagItemDetail::_itemName);
	detail.Required("description", &ItemBagItemDetail::_itemDetail);
	detail.Required("seasons", &ItemBagItemDetail::_areaSeasonView);
	detail.Required("days", &ItemBagItemDetail::_daysView);
	detail.Required("hearts", &ItemBagItemDetail::_heartViewer);
	detail.Required("stars", &ItemBagItemDetail::_qualityStarView);
	detail.Required("model", &ItemBagItemDetail::_modelView);
	detail.Optional("price", &ItemBagItemDetail::_itemDeliverPrice);
	detail.Optional("sellPrice", &ItemBagItemDetail::_itemSellPrice);
	detail.Optional("window", &ItemBagItemDetail::_detailWindow);
	detail.Optional("filled", &ItemBagItemDetail::_emptyDisableObj);
	detail.Optional("emptyMark", &ItemBagItemDetail::_emptyMark);
}

void ItemBagItemDetail::Init() {
	// Further calls do nothing, so an owner may call it again.
	if (std::exchange(_isInitialized, true)) return;
	_areaSeasonView->Init();
	_modelView.Init();
	_modelView.SetActiveTouch(true);
}

void ItemBagItemDetail::ViewItemDetail(item::ItemId itemId) {
	// The row is read for NO_ITEM too, so the table must have an answer for that id.
	const ITEMPARAM& row = TableAccessor::ItemParam()->Item(itemId);
	const bool isItem = itemId != item::NO_ITEM;
	item::Show(_emptyDisableObj, isItem);
	item::Show(_emptyMark, !isItem);
	_itemName->SetText(item::NameOf(itemId));
	_itemDetail->SetText(item::DescriptionOf(itemId));
	item::SetText(_itemDeliverPrice, item::MoneyText(row.deliver_money));
	item::SetText(_itemSellPrice, item::MoneyText(row.sell_money));
	_qualityStarView->SetQuality(row.quality);
	_heartViewer->UpdateView(item::ItemInfo::GetRecoveryValue(itemId));
	ShowGrowing(itemId);
	if (!isItem) {
		_modelView.Release();
		HideDetail();
	} else if (itemId != _itemId) {
		_modelView.CreateModelView(row.model_viewer);
	}
	// Stored last, because the test above needs the item shown before. Storing NO_ITEM makes the
	// next item build its model again after the release.
	_itemId = itemId;
}

void ItemBagItemDetail::ViewRecipe(item::ItemId itemId) {
	ViewItemDetail(itemId);
	// The item's name is argument 0 of the message fetched next, whose text then replaces the
	// plain name set by ViewItemDetail.
	Msg::MessageManager::Instance()->SetArgMessage(item::NameOf(itemId), 0);
	_itemName->SetText(item::Message(MsgId::RECIPE_NAME));
}

void ItemBagItemDetail::ViewOther(std::string_view name, std::string_view description, Id<MODELVIEWERPARAM> model) {
	// Comes first, so that the reset can't undo the texts and the model set below.
	ResetView();
	// Something is on show even though it isn't an item, so the mark for an empty panel must be
	// off.
	item::Show(_emptyMark, false);
	_itemName->SetText(name);
	_itemDetail->SetText(description);
	_modelView.CreateModelView(model);
}

void ItemBagItemDetail::ShowGrowing(item::ItemId itemId) {
	const ITEMCATEGORY::Defs category = TableAccessor::ItemParam()->category(itemId);
	const bool grows =
		category == ITEMCATEGORY::Seed || category == ITEMCATEGORY::Flower || category == ITEMCATEGORY::Crop;
	_areaSeasonView->Host().SetActive(grows);
	if (grows) _areaSeasonView->Show(itemId);
	// Gets the id for goods that don't grow as well; the category switches the season view alone.
	_daysView->SetItemID(itemId);
}

void ItemBagItemDetail::UserInputs() { ModelViewerManager::Instance()->UserInputs(); }

void ItemBagItemDetail::ShowDetail() {
	// Leaves before the sound, so nothing is heard when no window opens.
	if (_itemId == item::NO_ITEM || !_detailWindow) return;
	UIUtil::PlaySeUIWindowOpen();
	_detailWindow->SetActive(true);
}

void ItemBagItemDetail::HideDetail() { item::Show(_detailWindow, false); }
bool ItemBagItemDetail::IsShowDetail() const { return _detailWindow && _detailWindow->IsActiveSelf(); }
