#pragma once

#include "game/items/ItemIds.h"

#include <string>

// What the kitchen and the two machines have in common.
namespace production {

inline constexpr int32_t ORDER_MAX = 99; // maximum number of products in an order
inline constexpr int32_t SLOT_NUM = 3;   // ingredients of a recipe

// How many of `num` things are done that are made one after the other, when all of them still take `minutesLeft`.
int32_t FinishedOf(int32_t num, float minutesLeft, int32_t minutesEach);

// Gives the player something from a machine, and logs it. What the bag can't hold falls to the ground.
void HandOut(item::ItemId item, int32_t num, bool updateRecord);

std::string TimeText(int32_t minutes);
std::string MultiplyText(int32_t num); // ×3
// For a question about so many of an item: its name as message 0, and "3 pieces" as message 1.
void SetAmountArgs(item::ItemId item, int32_t num);

}
