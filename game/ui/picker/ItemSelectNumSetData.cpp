/*
 * Builds parallel lists for one item: the ids of its qualities, the chosen counts and the owned
 * counts, matched by index. The constructor fills them through SetItemIDImpl and then reads the
 * bag, and the totals are worked out from the lists on demand.
 */
#include "game/ui/picker/ItemSelectNumSetData.h"

#include "game/core/state/GameInfo.h"
#include "game/items/ItemInfo.h"

#include <numeric>

using item::ItemInfo;

ItemSelectNumSetData::ItemSelectNumSetData(ITEMPARAM::Defs itemId) {
	SetItemIDImpl(itemId);
	for (std::size_t i = 0; i < ItemIds.size(); i++) {
		// The base item at a later index is a repeat of normal quality. It becomes None so that
		// its stock isn't counted twice.
		if (i > 0 && ItemIds[i] == BaseItemId) ItemIds[i] = ITEMPARAM::None;
		if (ItemIds[i] == ITEMPARAM::None) continue;
		HaveItemNum[i] = GameInfo::Instance()->ItemInfo().GetHaveItem(ItemIds[i], ItemInfo::Itembag, false);
	}
}

void ItemSelectNumSetData::SetItemIDImpl(ITEMPARAM::Defs itemId) {
	ItemId = itemId;
	// Sets BaseItemId, which the quality lookup below reads.
	PrivateSetterImpl(ITEMPARAM::Defs(ItemInfo::GetNormalQualityItem(itemId)), 0);
	ItemIds.clear();
	for (const uint32_t id : ItemInfo::GetAllQualityItem(BaseItemId)) ItemIds.push_back(ITEMPARAM::Defs(id));
	UseItemNum.assign(ItemIds.size(), 0);
	HaveItemNum.assign(ItemIds.size(), 0);
}

void ItemSelectNumSetData::PrivateSetterImpl(ITEMPARAM::Defs id, int) {
	BaseItemId = id;
	IsGet = id != ITEMPARAM::None && GameInfo::Instance()->ItemInfo().GetItemRecord(id)._found;
}

int ItemSelectNumSetData::GetTotalUse() const { return std::accumulate(UseItemNum.begin(), UseItemNum.end(), 0); }

int ItemSelectNumSetData::GetTotalQualityPoint() const {
	int points = 0;
	for (std::size_t i = 0; i < ItemIds.size(); i++) {
		// The index is the weight: 2 at index 1 and 3 at index 2 give 2 * 1 + 3 * 2 = 8, while
		// index 0 adds nothing.
		if (ItemIds[i] != ITEMPARAM::None) points += UseItemNum[i] * int(i);
	}
	return points;
}

void ItemSelectNumSetData::CopyTo(ItemSelectNumSetData& to) const {
	to.PrivateSetterImpl(BaseItemId, 0);
	to.ItemIds = ItemIds;
	to.UseItemNum = UseItemNum;
	to.HaveItemNum = HaveItemNum;
}
