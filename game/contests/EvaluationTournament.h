#pragma once

#include "game/items/ItemIds.h"

namespace tournament {

// The contest in which judges taste what the player hands in.
// Stand-in: it has no theme and accepts nothing.
class EvaluationTournament {
public:
	static item::ItemId CurrentThemeItem() { return item::NO_ITEM; }
	static bool CheckEvaluationItem(item::ItemId item) { return false; }
	static bool AcceptsAnimal(int32_t category) { return false; }
	static void AddSubmitAnimal(int32_t animalId) {}
	static void SetCancel(bool isCancel) {}
	static void AddSubmitList(item::ItemId item) {}
};

}
