/*
 * Fills in the hooks of SellingScreen for the shipping box: its room, its prices, moving goods in
 * and out, and the sum on display. They all work on the one DeliveryBoxInfo that GameInfo holds,
 * so the only goods kept here are the view's copy of the slots.
 */
#include "game/items/box/DeliveryBoxController.h"

#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/items/box/DeliveryBoxInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/services/message/MeshTextEx.h"
#include "masterdata/ScrollButtonListParam.h"

using deliverybox::DeliveryBoxUtil;

namespace {

deliverybox::DeliveryBoxInfo& Box() { return GameInfo::Instance()->DeliveryBoxInfo(); }

}

COMPONENT(DeliveryBoxView)

std::span<const item::HaveItemData> DeliveryBoxView::GetItemData(item::CategoryGroup) {
	_slots.clear();
	// Empty slots are copied too, so a position in the list equals the index in the box. The span
	// points into _slots and holds only until the next call.
	for (const auto& slot : Box().Goods()) _slots.push_back({int32_t(_slots.size()), slot._id, slot._num});
	return _slots;
}

COMPONENT(DeliveryBoxController)
void DeliveryBoxController::Publish(Publisher& screen) {
	SellingScreen::Publish(screen);
	screen.Required("worth", &DeliveryBoxController::_moneyText);
}

void DeliveryBoxController::Initialize() {
	SellingScreen::Initialize(SCROLLBUTTONLISTPARAM::DeliveryBoxItemList, SCROLLBUTTONLISTPARAM::DeliveryBoxItemList);
}

int32_t DeliveryBoxController::RoomInBox(item::ItemId id) const { return Box().GetRemainCapacityOfItem(id); }
int32_t DeliveryBoxController::UnitPrice(item::ItemId id) const { return DeliveryBoxUtil::GetUnitPrice(id); }

COMMONDIALOGPARAM::Defs DeliveryBoxController::RequestWarning() const {
	return COMMONDIALOGPARAM::Confirmation_IsQuestItem_To_Delivery;
}

void DeliveryBoxController::Put(item::ItemId id, int32_t num) {
	Box().AddDeliveryBoxItemData({id, num});
	Box().SortItem();
}

// Sorting may move any slot, so an index taken before this call must not be used after it.
void DeliveryBoxController::Take(int32_t slot, int32_t num) {
	Box().RemoveDeliveryBoxItemData(slot, num);
	Box().SortItem();
}

void DeliveryBoxController::ShowBox(int32_t change) {
	_moneyText->SetText(item::MoneyText(DeliveryBoxUtil::GetDeliveryBoxMoney() + change));
}

void DeliveryBoxController::OnBack() {
	// Settle credits the culture recorded here, and ResetDeliveryBox clears it, so it has to be
	// set anew for the next shipment.
	Box().UpdateDeliverTownId();
	Leave();
}
