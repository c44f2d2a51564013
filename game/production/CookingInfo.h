#pragma once

#include "game/core/save/SavedState.h"
#include "game/masterdata/Id.h"

#include <array>

struct COOKINGPARAM;
namespace keys::CookingParam {
enum Defs : int32_t;
}

namespace cooking {

using Recipe = keys::CookingParam::Defs;

// What stands on the kitchen's stoves, and which recipes the player hasn't looked at yet. It cooks on as the game's
// clock goes, wherever the player is.
class CookingInfo : public SavedState {
public:
	static constexpr int32_t S_VERSION = 1;
	static constexpr int32_t COOKING_SPACE_NUM = 4;
	static constexpr int32_t COOKING_INGREDIENT_NUM = 3;
	static constexpr int32_t COOKING_NEW_FLAG = 200;

	// A batch of one dish. Its dishes are done one after the other, and wait until they are collected.
	struct CookingData {
		Recipe _cookingParam{};       // none: the space is empty
		int32_t _cookingQuality = 0;  // 0 to 3 stars
		int32_t _cookingNum = 0;      // dishes not yet collected
		int32_t _cookingBaseTime = 0; // minutes for one dish
		float _finishMinute = 0;      // minutes until the last dish is done
		// What went in, so that it can be given back: each slot's entry of the recipe, and its stars.
		std::array<int32_t, COOKING_INGREDIENT_NUM> _ingredientsIdx{};
		std::array<int32_t, COOKING_INGREDIENT_NUM> _ingredientsQuality{};

		bool operator==(const CookingData&) const = default;
	};

	void Initialize();
	void TimeElapsed(float elapsed); // minutes

	CookingData GetCookingData(int32_t idx) const { return _cookingDatas.at(idx); }
	void SetCookingData(const CookingData& data, int32_t idx) { _cookingDatas.at(idx) = data; }
	void ResetCookingData(int32_t idx) { SetCookingData({}, idx); }

	bool GetNewFlag(Id<COOKINGPARAM> idx) const { return _cookingNew.at(idx); }
	void SetNewFlag(Id<COOKINGPARAM> idx, bool newFlag) { _cookingNew.at(idx) = newFlag; }

private:
	void Fields(SaveFields& fields) override;

	std::array<CookingData, COOKING_SPACE_NUM> _cookingDatas{};
	std::array<bool, COOKING_NEW_FLAG> _cookingNew{};
};

}
