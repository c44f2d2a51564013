#pragma once

#include "game/core/save/SavedState.h"
#include "game/items/ItemIds.h"

#include <array>

namespace keys::FertilizerMachineParam {
enum Defs : int32_t;
}

namespace craft {

using Recipe = keys::FertilizerMachineParam::Defs;

// The fertiliser machine in the player's house, which works on one order at a time.
class HomeCraftInfo : public SavedState {
public:
	static constexpr int32_t S_VERSION = 1;
	static constexpr int32_t REQUEST_ITEM_NUM = 3;     // inputs of a recipe
	static constexpr int32_t REQUEST_ITEM_QUALITY = 4; // alternatives for each

	// One alternative for an input of a recipe.
	struct Input {
		item::ItemId item = item::NO_ITEM; // none: the recipe has no such input
		int32_t num = 0;                   // for a batch
		float point = 0;                   // its share of the batch's products

		static Input Of(Recipe recipe, int32_t slot, int32_t alternative);
	};

	// An order. Its products are finished one after the other, and its inputs are used up batch by batch.
	struct CraftFertilizerData {
		Recipe CraftParam{};   // none: the machine isn't running
		int32_t Num = 0;       // products not yet received
		float FinishTime = 0;  // total minutes for them
		float ElapsedTime = 0; // elapsed minutes
		bool Completed = false;
		bool CanReceive = false;
		std::array<int32_t, REQUEST_ITEM_NUM> RemainQuality{}; // by input, index of the alternative that was used
		std::array<int32_t, REQUEST_ITEM_NUM> RemainAmount{};  // by input, how many are returned when it is cancelled
		int32_t RemovePerCreate = 0;                           // products of a batch

		CraftFertilizerData() = default;
		CraftFertilizerData(Recipe fertilizerParam, int32_t num, float elapsedTime, int32_t removePerCreate);

		bool Exists() const { return CraftParam != Recipe(); }
		item::ItemId Product() const;
		Input UsedInput(int32_t slot) const { return Input::Of(CraftParam, slot, RemainQuality.at(slot)); }
		int32_t FinishedNum() const;
		int32_t RemainNum() const; // products not yet begun

		void SetElapsed(float dt);
		void ItemReceived(int32_t finishedNum);

	private:
		int32_t MinutesEach() const;
	};

	void Initialize() { ResetFertilizer(); }
	void TimeElapsed(float elapsed); // minutes

	const CraftFertilizerData& GetFertilizerData() const { return _fertilizerData; }
	void SetFertilizerData(const CraftFertilizerData& data) { _fertilizerData = data; }
	void ResetFertilizer() { _fertilizerData = {}; }

private:
	void Fields(SaveFields& fields) override;

	CraftFertilizerData _fertilizerData;
};

}
