#pragma once

#include "game/items/ItemIds.h"
#include "game/production/FeedingInfo.h"

namespace feeding {

// An order for the feed machine while the player puts it together: so many batches of each material, by its row.
class FeedingOrder {
public:
	static item::ItemId MaterialOf(int32_t row);

	int32_t Batches(int32_t row) const { return _batches.at(row); }
	void SetBatches(int32_t row, int32_t batches) { _batches.at(row) = batches; }
	int32_t GetMaxNum(int32_t row) const; // batches, as the bag and the other rows allow

	int32_t UseNum(int32_t row) const;      // number of materials that are used
	int32_t GetCraftNum(int32_t row) const; // number of feeds that are made from them
	int32_t GetTotalCraft() const;
	int32_t Minutes() const { return GetTotalCraft() * FeedingInfo::MinutesEach(); }

	// Takes the materials from the bag, and starts the machine.
	void Start() const;

private:
	std::array<int32_t, FeedingInfo::MATERIAL_NUM> _batches{};
};

}
