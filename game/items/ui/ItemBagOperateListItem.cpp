/*
 * Shows one operation on an item as a row with two layers, a bright one while it is selected and a
 * plain one otherwise. Selecting only changes the opacity of the layers, so both carry the same
 * text and SetText writes to both. Init chooses the text by the published operation and leaves the
 * row unselected.
 */
#include "game/items/ui/ItemBagOperateListItem.h"

#include "engine/canvas/Canvas.h"
#include "engine/world/Publish.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/UIUtil.h"
#include "masterdata/MsgId.h"

#include <utility>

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
	// The others keep the template's text.
	constexpr std::pair<Operate, MsgId::Defs> TEXTS[] = {{Operate::Eat, MsgId::ITEMBAG_OPERATE_EAT},
														 {Operate::HoldHand, MsgId::ITEMBAG_OPERATE_HOLDHAND},
														 {Operate::Dispose, MsgId::ITEMBAG_OPERATE_DISPOSE},
														 {Operate::Submit, MsgId::ITEMBAG_OPERATE_SUBMIT}};
	for (const auto& [operation, text] : TEXTS) {
		if (operation == _operateType) SetText(text);
	}
	// Brings the layers into a defined state, however the template was left.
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
	// Both layers become invisible even when the row is activated, so it can be seen only after
	// the next Select or Unselect.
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
