/*
 * Provides the parts of the furniture list: tabs, entries and headings. An entry is split in two:
 * the holder keeps the piece, the row and the check mark, and the item shows them. The holder can
 * exist without an item, and fills one in when it is given to it.
 */
#include "game/ui/title/home/FurnitureItem.h"

#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"

COMPONENT(FurnitureTabButton)

void FurnitureTabButton::Publish(Publisher& tab) {
	UITabButtonBase::Publish(tab);
	tab.Required("type", &FurnitureTabButton::_type);
}

COMPONENT(FurnitureItem)

void FurnitureItem::Publish(Publisher& item) {
	UIButtonBase::Publish(item);
	item.Required("icon", &FurnitureItem::_icon);
	item.Required("check", &FurnitureItem::_check);
}

void FurnitureItem::Initialize(FURNITUREPARAM::Defs row) {
	Init();
	_icon->SetSprite(UIManager::Instance()->GetSprite(TableAccessor::FurnitureParam()->icon_path(row)));
}

void FurnitureItem::SetCheck(bool isCheck) { _check->SetActive(isCheck); }

COMPONENT(FurnitureItemHolder)

void FurnitureItemHolder::Initialize(FurnitureInfo::Piece piece, int idx) {
	Init();
	SetId(idx);
	_piece = piece;
	// The id is the place in the piece's list, while this is the row found there. The index isn't
	// checked, so it must lie within Choices.
	_furnitureParamIdx = FurnitureInfo::Choices(piece)[idx];
}

// Everything shown is set anew from the holder, so nothing is left of an entry that the item
// showed before.
void FurnitureItemHolder::SetItem(Ref<FurnitureItem> item) {
	item->Initialize(_furnitureParamIdx);
	item->SetId(GetId());
	item->SetCheck(_isCheck);
	ItemHolderBase::SetItem(item);
}

void FurnitureItemHolder::SetCheck(bool isCheck) {
	// Remembered even without an item, so that SetItem can apply it later.
	_isCheck = isCheck;
	if (Item()) Item()->SetCheck(isCheck);
}

COMPONENT(UIFurnitureSubCategory)

void UIFurnitureSubCategory::Publish(Publisher& heading) { heading.Required("text", &UIFurnitureSubCategory::_text); }

void UIFurnitureSubCategory::SetActive(bool active) { Host().SetActive(active); }

void UIFurnitureSubCategory::Show(Id<MsgId> text, Ref<FurnitureItemHolder> firstEntry) {
	// A heading without entries is hidden.
	SetActive(bool(firstEntry));
	if (!firstEntry) return;
	_text->SetText(UIUtil::Message(text));
	// The height is copied once, so the first entry must already be in its place when this is
	// called.
	Host().SetLocalPosition({0, firstEntry->Host().LocalPosition().y, 0});
}
