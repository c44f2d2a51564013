/*
 * Fills a place in the encyclopedia's grid in two steps. The holder first takes its index and
 * table row; the entry put into it later looks up the same row and shows a question mark or an
 * icon. Found and new states are read once, in Initialize, so a mark that goes out afterwards has
 * to be switched off through DisableNewIcon.
 */
#include "game/ui/menu/encyclopedia/EncyclopediaItem.h"

#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "game/items/ItemInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/UIManager.h"
#include "masterdata/DomesticAnimalParam.h"
#include "masterdata/EncyclopediaParam.h"
#include "masterdata/ItemParam.h"

namespace ui {

using Category = EncyclopediaUtil::Category;

COMPONENT(EncyclopediaCategoryItem)
void EncyclopediaCategoryItem::Publish(Publisher& button) {
	UITabButtonBase::Publish(button);
	button.Required("item", &EncyclopediaCategoryItem::_item);
}

COMPONENT(EncyclopediaItem)
void EncyclopediaItem::Publish(Publisher& entry) {
	UIButtonBase::Publish(entry);
	entry.Optional("question", &EncyclopediaItem::_question);
	entry.Optional("icon", &EncyclopediaItem::_icon);
	entry.Optional("new", &EncyclopediaItem::_new);
	entry.Optional("medalRoot", &EncyclopediaItem::_medalRoot);
	entry.Optional("medalEmpty", &EncyclopediaItem::_medalEmpty);
	entry.Optional("medal", &EncyclopediaItem::_medal);
}

void EncyclopediaItem::Initialize(int index, Category category) {
	const EncyclopediaUtil::Entry entry = EncyclopediaUtil::EntryAt(category, index);
	const ENCYCLOPEDIAPARAM& row = TableAccessor::EncyclopediaParam()->Item(entry);
	const auto [isFound, isNew] = EncyclopediaUtil::IsFound(category, entry);
	Init();
	SetId(index);
	SetMedalView(row.item_id);
	item::Show(_question, !isFound);
	// The icon and the new mark are used directly below, so a look for found entries must have
	// both, although they are published as optional.
	if (!isFound) return;
	_icon->SetSprite(UIManager::Instance()->GetSprite(
		category == Category::Animal ? TableAccessor::DomesticAnimalParam()->icon_path(row.animal_param)
									 : TableAccessor::ItemParam()->iconpath(row.item_id)));
	_new->SetActive(isNew);
}

void EncyclopediaItem::SetMedalView(ITEMPARAM::Defs item) {
	item::ItemInfo::SpecialityRecord record;
	item::Show(_medalRoot, item::Items().GetSpecialityRecord(item, record));
	// Exactly one of these two is switched on, whatever the record says.
	item::Show(_medalEmpty, !record._isSpecialty);
	item::Show(_medal, record._isSpecialty);
}

void EncyclopediaItem::DisableNewIcon() { item::Show(_new, false); }

COMPONENT(EncyclopediaItemHolder)
void EncyclopediaItemHolder::Initialize(int index, Category category) {
	SetId(index);
	_tableIdx = EncyclopediaUtil::EntryAt(category, index);
}

void EncyclopediaItemHolder::DisableNewIcon() {
	// The place may still be empty. An entry made later reads the new state itself, so nothing is
	// lost.
	if (const auto entry = Item()) entry->DisableNewIcon();
}

}
