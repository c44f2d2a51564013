/*
 * Shows a slot's price and marks, and lets a screen tell a tap on the arrow from one on the slot.
 * The arrow calls a delegate that the holder binds in SetItem, and the holder passes it on as an
 * ordinary click with a flag raised, which the receiver can query during the call.
 */
#include "game/items/box/DeliveryBoxListItem.h"

#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "game/items/box/DeliveryBoxInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/ItemParam.h"

COMPONENT(DeliveryBoxListItem)
void DeliveryBoxListItem::Publish(Publisher& item) {
	ItemBagListItem::Publish(item);
	item.Optional("price", &DeliveryBoxListItem::_priceText);
	item.Optional("priceUp", &DeliveryBoxListItem::_priceUpMark);
	item.Optional("questMark", &DeliveryBoxListItem::_questMark);
	item.Required("all", &DeliveryBoxListItem::_subButton);
	item.Required("arrow", &DeliveryBoxListItem::_arrowMark);
	item.Optional("type", &DeliveryBoxListItem::_type);
}

void DeliveryBoxListItem::Init() {
	ItemBagListItem::Init();
	_subButton->Init([this](int) {
		// The delegate is looked up at the tap, so the holder may bind it after Init.
		if (OnTapSubBtnCallBack) OnTapSubBtnCallBack();
	});
}

void DeliveryBoxListItem::SetUp(item::ItemId id, int32_t haveCount) {
	ItemBagListItem::SetUp(id, haveCount);
	const int32_t plain = TableAccessor::ItemParam()->deliver_money(id);
	// The mark needs a price above the plain one: 100 with a bonus of 20 shows 120 and the mark.
	// An Honesty box uses the plain price, so its mark stays off.
	const int32_t price = _type == BoxType::Delivery ? deliverybox::DeliveryBoxUtil::GetUnitPrice(id) : plain;
	item::SetText(_priceText, item::MoneyText(price));
	if (_priceUpMark) {
		_priceUpMark->Host().SetActive(price > plain);
		if (price > plain) _priceUpMark->Play(CommonTweenID::ON);
	}
	item::ShowQuestPin(_questMark, id);
}

void DeliveryBoxListItem::SetLeftRight(bool isLeft) { _arrowMark->SetLocalEulerAngles({0, 0, isLeft ? 0.0f : 180.0f}); }

void DeliveryBoxListItem::SetActiveTouch(bool active) {
	ItemBagListItem::SetActiveTouch(active);
	_subButton->SetActiveTouch(active);
}

COMPONENT(DeliveryBoxListItemHolder)

void DeliveryBoxListItemHolder::SetItem(Ref<ItemBagListItem> row) {
	ItemBagListItemHolder::SetItem(row);
	if (const auto boxRow = Cast<DeliveryBoxListItem>(row))
		boxRow->OnTapSubBtnCallBack = {this, &DeliveryBoxListItemHolder::OnSubButton};
}

void DeliveryBoxListItemHolder::OnSubButton() {
	// The assignment yields the flag itself, which the struct refers to. Its destructor lowers the
	// flag on leaving, even by an exception, so a later tap on the slot is not taken for the
	// arrow.
	struct Tapping {
		bool& flag;
		~Tapping() { flag = false; }
	} tapping{_isTapSubButton = true};
	InvokeOnClick();
}
