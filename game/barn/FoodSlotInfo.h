#pragma once

#include "engine/base/Notice.h"

#include <vector>

namespace farm {

enum class FoodState { None, Half, Full };

// What lies in one slot of a trough.
class FoodSlotInfo {
public:
	static constexpr int32_t FULL_FOOD_COUNT = 1;
	static constexpr int32_t HALF_FOOD_COUNT = 0; // Up to this count the slot looks empty.

	int32_t FoodCount() const { return _foodCount; }
	void SetFoodCount(int32_t count);
	void AddFood(int32_t count); // without a notice: the feed machine shows the food when it has fallen
	FoodState State() const { return IsFull() ? FoodState::Full : FoodState::None; }
	bool IsFull() const { return _foodCount > HALF_FOOD_COUNT; }

	Notice<FoodState> FoodStateChange;

private:
	int32_t _foodCount = 0;
};

// The slots of one trough. Every trough has one.
struct FoodPlaceInfo {
	std::vector<FoodSlotInfo> FoodSlotInfos = std::vector<FoodSlotInfo>(1);

	FoodSlotInfo* GetMaxFoodSlotInfo(); // the first of the fullest; null when all are empty
};

}
