/*
 * Fills the frames for favourite items. The view asks its virtual IsOpenFavoriteItem whether the
 * player may know an item yet, and the frame then shows the item, a question mark or nothing; for
 * villagers the answer depends on their favorability.
 */
#include "game/ui/menu/notes/FavoriteItemView.h"

#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/chara/npc/NpcInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "masterdata/ItemParam.h"

#include <array>

namespace ui {

COMPONENT(NpcNoteFavoriteItem)
void NpcNoteFavoriteItem::Publish(Publisher& frame) {
	frame.Required("icon", &NpcNoteFavoriteItem::_icon);
	frame.Required("question", &NpcNoteFavoriteItem::_question);
	frame.Required("name", &NpcNoteFavoriteItem::_name);
}

void NpcNoteFavoriteItem::SetItem(Id<ITEMPARAM> item, bool isHide) {
	const bool isShown = item != 0 && !isHide;
	_question->SetActive(item != 0 && isHide);
	_icon->Host().SetActive(isShown);
	_name->Host().SetActive(isShown);
	// A frame that shows no item keeps its old sprite and text, which stay hidden until the next
	// item replaces them.
	if (!isShown) return;
	_icon->SetSprite(UIManager::Instance()->GetSprite(TableAccessor::ItemParam()->iconpath(item)));
	_name->SetText(UIUtil::Message(TableAccessor::ItemParam()->name(item)));
}

void NpcNoteFavoriteItem::SetActive(bool active) { Host().SetActive(active); }

void FavoriteItemView::Publish(Publisher& view) { view.Required("frames", &FavoriteItemView::_likeList); }

void FavoriteItemView::SetFavoriteItem(Id<ITEMPARAM> item, int tableId, int listIdx) {
	_likeList.at(listIdx)->SetItem(item, !IsOpenFavoriteItem(tableId, listIdx));
}

bool NpcFavoriteItemView::IsOpenFavoriteItem(int tableId, int listIdx) const {
	// One threshold for each place in the list: at a favorability of 1.5 the first two items are
	// open and the third is still hidden. A fourth frame would need a fourth entry, as at()
	// throws.
	constexpr std::array HEARTS_NEEDED{0.0f, 1.5f, 3.0f};
	return GameInfo::Instance()->NpcInfo().GetFavorability(tableId) >= HEARTS_NEEDED.at(listIdx);
}

}
