/*
 * Decides which fertiliser recipes are known and craftable, and how many products the chosen
 * inputs give. Each slot has a list of alternatives, and the chosen ones add up their points to
 * the size of a batch. That size governs the rest: the largest order, the inputs taken and the
 * order record that Start hands to the machine. Start does not check the bag, so its number must
 * come from within GetMaxNum.
 */
#include "game/production/fertilizer/FertilizerChoice.h"

#include "game/core/state/GameInfo.h"
#include "game/items/ItemInfo.h"
#include "game/items/shop/ShopInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/production/ProductionUtil.h"
#include "masterdata/FertilizerMachineParam.h"

#include <algorithm>

namespace craft {

using Input = HomeCraftInfo::Input;
using production::SLOT_NUM;

bool FertilizerChoice::IsKnown(Recipe recipe) {
	const FERTILIZERMACHINEPARAM& row = TableAccessor::FertilizerMachineParam()->Item(recipe);
	const GameInfo& game = *GameInfo::Instance();
	// A recipe tied to shop stock stays unknown while the stock data is not zero.
	if (row.recipi_buy_flag != 0 && game.ShopInfo().GetStockData(row.recipi_buy_flag) != 0) return false;
	return row.event_flag == 0 || game.GetEventFlag(row.event_flag);
}

FertilizerChoice::CraftableState FertilizerChoice::StateOf(Recipe recipe) {
	const FertilizerChoice choice(recipe);
	CraftableState state = CraftableState::Enable;
	for (int32_t slot = 0; slot < SLOT_NUM && choice.AlternativeCount(slot) > 0; slot++) {
		int32_t taken = 0;
		// Looks for the first alternative with enough for a batch. With 1 of 3 held for the first
		// and 5 of 3 for the second, taken ends at 1 and the recipe needs a change of inputs.
		while (!choice.IsEnableChoice(slot, taken)) {
			if (++taken == choice.AlternativeCount(slot)) return CraftableState::Disable;
		}
		if (taken > 0) state = CraftableState::ChangeEnable;
	}
	return state;
}

Input FertilizerChoice::InputOf(int32_t slot, int32_t alternative) const {
	return Input::Of(_recipe, slot, alternative);
}

int32_t FertilizerChoice::AlternativeCount(int32_t slot) const {
	// Alternatives are packed from the front, as the first empty one ends the count.
	int32_t count = 0;
	while (count < HomeCraftInfo::REQUEST_ITEM_QUALITY && InputOf(slot, count).item != item::NO_ITEM) count++;
	return count;
}

bool FertilizerChoice::IsEnableChoice(int32_t slot, int32_t alternative) const {
	const Input input = InputOf(slot, alternative);
	return item::Items().GetHaveItem(input.item) >= input.num;
}

int32_t FertilizerChoice::CreateNum() const {
	float points = 0;
	for (int32_t slot = 0; slot < SLOT_NUM; slot++) points += Chosen(slot).point;
	// The sum is cut only at the end: 1.5 + 1.5 + 0.4 gives 3. The minimum of 1 keeps CreateNum
	// usable as a divisor, even without points.
	return std::max(int32_t(points), 1);
}

int32_t FertilizerChoice::GetMaxNum() const {
	if (_recipe == FERTILIZERMACHINEPARAM::None) return 0;
	int32_t batches = production::ORDER_MAX / CreateNum();
	for (int32_t slot = 0; slot < SLOT_NUM; slot++) {
		const Input input = Chosen(slot);
		// A slot that needs nothing sets no limit. With 7 held and 2 needed, it allows 3 batches,
		// which is 9 products at 3 a batch.
		if (input.num > 0) batches = std::min(batches, item::Items().GetHaveItem(input.item) / input.num);
	}
	return batches * CreateNum();
}

void FertilizerChoice::Start(int32_t num) const {
	HomeCraftInfo::CraftFertilizerData order(_recipe, num, 0, CreateNum());
	order.RemainQuality = _tableIdx;
	for (int32_t slot = 0; slot < SLOT_NUM; slot++) {
		// The number must be a multiple of the batch, since the division drops a remainder: 9
		// products at 3 a batch and 2 inputs each take 6. CancelCraft later returns what is left
		// of this amount.
		order.RemainAmount[slot] = num / CreateNum() * Chosen(slot).num;
		item::Items().RemoveItem(Chosen(slot).item, order.RemainAmount[slot]);
	}
	GameInfo::Instance()->HomeCraftInfo().SetFertilizerData(order);
}

}
