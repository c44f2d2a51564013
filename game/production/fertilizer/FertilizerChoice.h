#pragma once

#include "game/production/HomeCraftInfo.h"

namespace craft {

// A recipe of the fertiliser machine, with the alternative that the player has chosen for each input. Numbers count
// products, and come in whole batches.
class FertilizerChoice {
public:
	enum class CraftableState { Enable, ChangeEnable, Disable }; // as it stands, with other alternatives, not at all

	explicit FertilizerChoice(Recipe recipe = {}) : _recipe(recipe) {}

	static bool IsKnown(Recipe recipe);
	static CraftableState StateOf(Recipe recipe);

	int32_t AlternativeCount(int32_t slot) const;
	HomeCraftInfo::Input InputOf(int32_t slot, int32_t alternative) const;
	bool IsEnableChoice(int32_t slot, int32_t alternative) const; // The bag holds enough of it for a batch.
	int32_t TableIdx(int32_t slot) const { return _tableIdx.at(slot); }
	HomeCraftInfo::Input Chosen(int32_t slot) const { return InputOf(slot, TableIdx(slot)); }
	void Choose(int32_t slot, int32_t alternative) { _tableIdx.at(slot) = alternative; }

	int32_t CreateNum() const; // products of a batch
	int32_t GetMaxNum() const;

	// Takes the inputs from the bag, and starts the machine.
	void Start(int32_t num) const;

private:
	Recipe _recipe;
	std::array<int32_t, HomeCraftInfo::REQUEST_ITEM_NUM> _tableIdx{};
};

}
