#include "game/items/ui/ItemBagOperateListItem.h"

#include "engine/canvas/Canvas.h"
#include "engine/world/Publish.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/UIUtil.h"
#include "masterdata/MsgId.h"

COMPONENT(ItemBagOperateListItem)
void ItemBagOperateListItem::Publish(Publisher& row) {
	UIButtonBase::Publish(row);
	row.Required("bright", &ItemBagOperateListItem::_activeGroup);
	row.Required("plain", &ItemBagOperateListItem::_disactiveGroup);
	row.Required("brightText", &ItemBagOperateListItem::_text);
	row.Required("plainText", &ItemBagOperateListItem::_disactiveObjecttext);
	row.Required("operation", &ItemBagOperateListItem::_operateType);
}

void ItemBagOperateListItem::Init() {
	UIButtonBase::Init();
	switch (_operateType) {
	case Operate::Eat:
		SetText(MsgId::ITEMBAG_OPERATE_EAT);
		break;
	case Operate::HoldHand:
		SetText(MsgId::ITEMBAG_OPERATE_HOLDHAND);
		break;
	case Operate::Dispose:
		SetText(MsgId::ITEMBAG_OPERATE_DISPOSE);
		break;
	case Operate::Submit:
		SetText(MsgId::ITEMBAG_OPERATE_SUBMIT);
		break;
	case Operate::MoveNum:
	case Operate::DisposeNum:
		break; // They keep the template's text.
	}
	Unselect();
}

void ItemBagOperateListItem::Select() {
	UIButtonBase::Select();
	ShowLayers(1, 0);
}

void ItemBagOperateListItem::Unselect() {
	UIButtonBase::Unselect();
	ShowLayers(0, 1);
}

void ItemBagOperateListItem::SetActive(bool active) {
	Host().SetActive(active);
	ShowLayers(0, 0);
}

void ItemBagOperateListItem::ShowLayers(float bright, float plain) {
	_activeGroup->SetAlpha(bright);
	_disactiveGroup->SetAlpha(plain);
}

void ItemBagOperateListItem::SetText(Id<MsgId> message) { SetText(UIUtil::Message(message)); }

void ItemBagOperateListItem::SetText(std::string_view text) {
	_text->SetText(text);
	_disactiveObjecttext->SetText(text);
}
