/*
 * Works out, from the batches set for each material row, how much material is used, how much feed
 * comes out and how many batches a row can still take. All amounts are derived from the table when
 * asked for, so only the batch counts are stored. Start passes the totals to the machine's record
 * and empties the bag accordingly. It checks no limits itself, so the batches must lie within
 * GetMaxNum beforehand.
 */
#include "game/production/feeding/FeedingOrder.h"

#include "game/core/state/GameInfo.h"
#include "game/items/ItemInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/FeedingMachineParam.h"

#include <algorithm>

namespace feeding {

namespace {

const FEEDINGMACHINEPARAM& Row(int32_t row) { return TableAccessor::FeedingMachineParam()->Item(row); }

}

item::ItemId FeedingOrder::MaterialOf(int32_t row) { return Row(row).item_param; }
int32_t FeedingOrder::UseNum(int32_t row) const { return Batches(row) * Row(row).use_num; }
int32_t FeedingOrder::GetCraftNum(int32_t row) const { return Batches(row) * Row(row).craft_num; }

int32_t FeedingOrder::GetTotalCraft() const {
	int32_t total = 0;
	for (int32_t row = 0; row < FeedingInfo::MATERIAL_NUM; row++) total += GetCraftNum(row);
	return total;
}

int32_t FeedingOrder::GetMaxNum(int32_t row) const {
	const FEEDINGMACHINEPARAM& material = Row(row);
	// Also keeps the divisions below from dividing by zero.
	if (material.use_num < 1 || material.craft_num < 1) return 0;
	// The row's own feeds don't count against it. With room for 10, craft_num 3, 9 held and
	// use_num 2, the result is min(3, 4) = 3.
	const int32_t room = FeedingInfo::CRAFT_MAX - (GetTotalCraft() - GetCraftNum(row));
	return std::min(room / material.craft_num, item::Items().GetHaveItem(material.item_param) / material.use_num);
}

void FeedingOrder::Start() const {
	FeedingInfo& machine = GameInfo::Instance()->FeedingInfo();
	machine.SetFeedingCraftData({GetTotalCraft(), float(Minutes())});
	for (int32_t row = 0; row < FeedingInfo::MATERIAL_NUM; row++) {
		machine.SetMaterialNum(row, UseNum(row));
		if (UseNum(row) > 0) item::Items().RemoveItem(MaterialOf(row), UseNum(row));
	}
}

}
