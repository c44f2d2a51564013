/*
 * Follows the fertiliser machine's one order by its elapsed minutes. The number of finished
 * products and the flags are worked out from these minutes, and receiving products shortens the
 * order from its front. An order is saved by its basic numbers, from which loading builds it
 * again.
 */
#include "game/production/HomeCraftInfo.h"

#include "game/masterdata/TableAccessor.h"
#include "game/production/ProductionUtil.h"
#include "masterdata/FertilizerMachineParam.h"
#include "masterdata/FertilizerRequestParam.h"

#include <algorithm>

namespace craft {

using Order = HomeCraftInfo::CraftFertilizerData;

HomeCraftInfo::Input HomeCraftInfo::Input::Of(Recipe recipe, int32_t slot, int32_t alternative) {
	const auto request = TableAccessor::FertilizerMachineParam()->Item(recipe).request_param[slot];
	// A recipe with fewer inputs has None in the slots it doesn't use.
	if (request == FERTILIZERREQUESTPARAM::None) return {};
	const auto& input = TableAccessor::FertilizerRequestParam()->Item(request).Param[alternative];
	return {input.item, input.num, input.point};
}

Order::CraftFertilizerData(Recipe fertilizerParam, int32_t num, float elapsedTime, int32_t removePerCreate)
	: CraftParam(fertilizerParam), Num(num), RemovePerCreate(removePerCreate) {
	// Without a recipe the times stay at 0 and the flags false, whatever was passed in.
	if (!Exists()) return;
	FinishTime = float(Num * MinutesEach());
	SetElapsed(elapsedTime);
}

int32_t Order::MinutesEach() const { return TableAccessor::FertilizerMachineParam()->price_time(CraftParam); }
item::ItemId Order::Product() const { return TableAccessor::FertilizerMachineParam()->item_id(CraftParam); }
int32_t Order::FinishedNum() const { return Exists() ? int32_t(ElapsedTime / float(MinutesEach())) : 0; }
// The one taken off is the product in the making. With 6 ordered at 10 minutes each, 25 minutes
// make 2 finished and 3 not begun.
int32_t Order::RemainNum() const { return std::max(Num - FinishedNum() - 1, 0); }

void Order::SetElapsed(float dt) {
	// Adds to the elapsed time rather than replacing it; the constructor starts from 0. The cap
	// keeps FinishedNum from exceeding Num.
	ElapsedTime = std::min(ElapsedTime + dt, FinishTime);
	Completed = ElapsedTime >= FinishTime;
	CanReceive = Completed || FinishedNum() > 0;
}

// The minutes already spent on the next product carry over. The inputs of the running batch can't be had back.
void Order::ItemReceived(int32_t finishedNum) {
	const float minutes = float(finishedNum * MinutesEach());
	// Num and both times shrink together, so the minutes still to go don't change. If 2 of 6 are
	// received after 25 of 60 minutes, 4 remain, with 5 of 40 minutes elapsed.
	Num -= finishedNum;
	FinishTime -= minutes;
	ElapsedTime -= minutes;
	CanReceive = false;
	// One product is taken off for the batch that is running. With 4 left in batches of 2, 3 / 2
	// gives 1 batch whose inputs can still be returned; with none left, the result is 0.
	const int32_t waitingBatches = RemovePerCreate > 0 ? std::max(Num - 1, 0) / RemovePerCreate : 0;
	for (int32_t slot = 0; slot < REQUEST_ITEM_NUM; slot++) RemainAmount[slot] = waitingBatches * UsedInput(slot).num;
}

void HomeCraftInfo::TimeElapsed(float elapsed) {
	// A completed order is left alone, so its CanReceive isn't raised again after ItemReceived has
	// cleared it.
	if (elapsed > 0 && _fertilizerData.Exists() && !_fertilizerData.Completed) _fertilizerData.SetElapsed(elapsed);
}

// The file holds each input's pair four times, of which the last counts. The flags follow from the numbers.
void HomeCraftInfo::Fields(SaveFields& fields) {
	Order& order = _fertilizerData;
	fields.Version(S_VERSION);
	fields.Row(order.CraftParam, TableAccessor::FertilizerMachineParam());
	fields.Int(order.Num, 0, production::ORDER_MAX);
	fields.Float(order.ElapsedTime);
	fields.Require(order.ElapsedTime >= 0);
	fields.Int(order.RemovePerCreate, 0);
	// Has to come before the inputs are read, since the new order starts with empty ones.
	if (fields.IsReading()) order = Order(order.CraftParam, order.Num, order.ElapsedTime, order.RemovePerCreate);
	for (int32_t slot = 0; slot < REQUEST_ITEM_NUM; slot++) {
		for (int32_t copy = 0; copy < REQUEST_ITEM_QUALITY; copy++) {
			fields.Int(order.RemainQuality[slot], 0, REQUEST_ITEM_QUALITY - 1);
			fields.Int(order.RemainAmount[slot]);
		}
	}
}

}
