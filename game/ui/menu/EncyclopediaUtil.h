#pragma once

#include <cstdint>

// What the player has found so far.
// Stand-in: there is no encyclopedia, so nothing is complete.
class EncyclopediaUtil {
public:
	enum class NewState : int32_t { Unacquired, New, Acquired };

	static bool IsFoundAllFlower() { return false; }
	static bool IsFoundAllCrop() { return false; }
	static bool IsFoundAllOre() { return false; }
	static bool IsFoundAllFish() { return false; }
	static bool IsFoundAllCollection() { return false; }
	static bool IsFoundAllCooking() { return false; }
	static bool IsFoundAllAnimal() { return false; }
};
