#pragma once

#include "game/core/save/SavedState.h"
#include "masterdata/ItemCategoryGroup.h"

namespace keys::ItemParam {
enum Defs : int32_t;
}

namespace fountain {

// A fountain that turns a crop into its seed within three days, and makes more of a seed overnight. No game has one
// yet, so it is in no list of saved states.
class FountainInfo : public SavedState {
public:
	static constexpr int32_t S_VERSION = 2;
	static constexpr int32_t CROP_TO_SEED_DAYS = 3;

	struct CropToSeedData {
		keys::ItemParam::Defs seedId{}; // none: nothing lies in it
		int32_t time = 0;               // days left
	};
	struct IncreaseSeedData {
		keys::ItemParam::Defs seedId{};
		bool isElapsedDay = false;
	};

	void Initialize();
	void OnDayFinished();

	const CropToSeedData& GetCropToSeedData() const { return _cropToSeed; }
	void SetCropToSeedData(const CropToSeedData& data) { _cropToSeed = data; }
	const IncreaseSeedData& GetIncreaseSeedData() const { return _increaseSeed; }
	void SetIncreaseSeedData(const IncreaseSeedData& data) { _increaseSeed = data; }

	int32_t TempSeed = 0;
	ITEMCATEGORYGROUP::Defs LastExpansionCategpry = ITEMCATEGORYGROUP::Foods;

private:
	void Fields(SaveFields& fields) override;

	CropToSeedData _cropToSeed;
	IncreaseSeedData _increaseSeed;
};

}
