/*
 * Fills one entry of the villager list from its masterdata row and the game's note state, and
 * clears its new mark once it is selected. The holder knows the villager's id first; SetItem hands
 * that id to the entry, and Select later goes by it.
 */
#include "game/ui/menu/notes/NpcNoteItem.h"

#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "game/chara/npc/NpcInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/menu/MainMenuManager.h"
#include "game/ui/widget/UIPortrait.h"
#include "masterdata/UIAssetPath.h"

namespace ui {

namespace {

using npc::NpcInfo;

NpcInfo& Notes() { return GameInfo::Instance()->NpcInfo(); }

// Whatever is neither Friendship nor Love gets the marriage icon, so a new category needs its own
// case.
UIASSETPATH::Defs IconOf(NpcInfo::NpcNoteCategory category) {
	switch (category) {
	case NpcInfo::NpcNoteCategory::Friendship:
		return UIASSETPATH::icon_friendship_001_00;
	case NpcInfo::NpcNoteCategory::Love:
		return UIASSETPATH::icon_partner_001_00;
	default:
		return UIASSETPATH::icon_marriage_001_00;
	}
}

}

COMPONENT(NpcNoteItem)
void NpcNoteItem::Publish(Publisher& item) {
	UIButtonBase::Publish(item);
	item.Required("name", &NpcNoteItem::_name);
	item.Required("face", &NpcNoteItem::_icon);
	item.Required("new", &NpcNoteItem::_new);
	item.Required("category", &NpcNoteItem::_personCategory);
	item.Required("hearts", &NpcNoteItem::_favorabilityImage);
}

void NpcNoteItem::Initialize(NPCNOTEPARAM::Defs row) {
	const NPCNOTEPARAM& note = TableAccessor::NpcNoteParam()->Item(row);
	Init();
	SetId(row);
	_name->SetText(UIUtil::Message(note.name_msg));
	if (row == NPCNOTEPARAM::Child)
		_icon->ShowChild();
	else
		_icon->ShowIcon(note.icon_path);
	_new->SetActive(Notes().GetNewState(row) == NpcInfo::NpcNoteNewState::New);
	_personCategory->Host().SetActive(note.dear > 0);
	if (note.dear > 0) _personCategory->SetSprite(UIManager::Instance()->GetSprite(IconOf(Notes().GetCategory(row))));
	ShowHearts(row);
}

void NpcNoteItem::ShowHearts(NPCNOTEPARAM::Defs row) {
	const int unlocked = Notes().GetFavorabilityIconCount(row);
	for (int i = 0; i < int(_favorabilityImage.size()); i++) {
		// Heart i gets the favorability less i: at 2.5, hearts 0 to 3 get 2.5, 1.5, 0.5 and -0.5,
		// so values outside 0 to 1 do reach SetFillAmount.
		_favorabilityImage[i]->SetFillAmount(Notes().GetFavorability(row) - float(i));
		_favorabilityImage[i]->Host().Parent()->SetActive(i < unlocked);
	}
}

void NpcNoteItem::Select() {
	UIButtonBase::Select();
	// The state is set before the tab is told, so that the tab can already count this page as
	// read.
	Notes().SetNewState(GetId(), NpcInfo::NpcNoteNewState::Found);
	MainMenuManager::Instance()->NpcNoteTabUpdate();
	_new->SetActive(false);
}

COMPONENT(NpcNoteItemHolder)
void NpcNoteItemHolder::SetItem(Ref<NpcNoteItem> item) {
	item->Initialize(GetNpcId());
	ItemHolderBase::SetItem(item);
}

}
