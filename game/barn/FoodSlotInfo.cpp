/*
 * Keeps a slot's count between 0 and FULL_FOOD_COUNT; only SetFoodCount tells subscribers, and
 * only when the state changes.
 */
#include "game/barn/FoodSlotInfo.h"

#include <algorithm>

namespace farm {

void FoodSlotInfo::SetFoodCount(int32_t count) {
	const FoodState before = State();
	_foodCount = std::clamp(count, 0, FULL_FOOD_COUNT);
	if (State() != before) FoodStateChange(State());
}

void FoodSlotInfo::AddFood(int32_t count) { _foodCount = std::clamp(_foodCount + count, 0, FULL_FOOD_COUNT); }

FoodSlotInfo* FoodPlaceInfo::GetMaxFoodSlotInfo() {
	// Gives end() for a trough without slots, hence the test before it is read.
	const auto fullest = std::ranges::max_element(FoodSlotInfos, {}, &FoodSlotInfo::FoodCount);
	return fullest != FoodSlotInfos.end() && fullest->FoodCount() > 0 ? &*fullest : nullptr;
}

}
