/*
 * Works out what a recipe gives with one pick for each slot: how many dishes the stock allows,
 * their quality and their time. These are computed from the picks and the inventory at each call,
 * so they follow a change at once. Slots can draw on the same stock, which GetIngredientReserveNum
 * accounts for both in the search for a possible filling and in the largest order. Start takes the
 * items and stores the batch without checking the stock, so its number has to stay within
 * GetMaxNum.
 */
#include "game/production/cooking/RecipeChoice.h"

#include "game/core/state/GameInfo.h"
#include "game/items/ItemInfo.h"
#include "game/items/shop/ShopInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/production/ProductionUtil.h"
#include "game/production/cooking/CookingController.h"
#include "masterdata/CookingItemParam.h"
#include "masterdata/CookingParam.h"
#include "masterdata/ItemParam.h"

#include <algorithm>

namespace cooking {

using item::InventoryType;
using production::SLOT_NUM;

namespace {

constexpr int32_t BEST_QUALITY = 3;

const COOKINGPARAM& Row(Recipe recipe) { return TableAccessor::CookingParam()->Item(recipe); }

// The three calls must give a common type, as one expression returns them. A slot above 1 is taken
// as the third.
template <class Use>
auto WithEntries(Recipe recipe, int32_t slot, Use use) {
	const COOKINGPARAM& row = Row(recipe);
	return slot == 0 ? use(row.ingredients_1) : slot == 1 ? use(row.ingredients_2) : use(row.ingredients_3);
}

std::vector<item::ItemId> GradesOf(item::ItemId plain) {
	const item::ItemQualityList grades = item::ItemInfo::GetQualityList(plain);
	if (!grades.HasAnotherQuality) return {plain};
	return {grades.Normal, grades.Good, grades.High, grades.Great};
}

float BonusFor(const COOKINGPARAM& row, int32_t stars) {
	return stars >= 3 ? row.quality_great : stars == 2 ? row.quality_high : stars == 1 ? row.quality_good : 0;
}

}

Ingredient Ingredient::Of(Recipe recipe, int32_t slot, int32_t entry) {
	return WithEntries(recipe, slot, [entry](const auto& entries) {
		if (entry >= std::ssize(entries)) return Ingredient();
		return Ingredient{entries[entry].item, entries[entry].num, entries[entry].grade_point};
	});
}

int32_t RecipeChoice::Pick::Held() const { return item::Items().GetHaveItem(item, from); }

RecipeChoice::RecipeChoice(Recipe recipe) : _recipe(recipe) {
	for (int32_t slot = 0; slot < SLOT_NUM; slot++) _picks[slot].item = Ingredient::Of(recipe, slot, 0).item;
}

bool RecipeChoice::IsHaveRecipi(Recipe recipe) {
	const COOKINGPARAM& row = Row(recipe);
	const GameInfo& game = *GameInfo::Instance();
	if (row.recipi_have_flag != 0) return game.GetEventFlag(row.recipi_have_flag);
	// No buy flag means known from the start; otherwise the recipe is known once the shop has none
	// left.
	return row.recipi_buy_flag == 0 || game.ShopInfo().GetStockData(row.recipi_buy_flag) < 1;
}

bool RecipeChoice::IsCookable(Recipe recipe) { return RecipeChoice(recipe).CanFillFrom(0); }

// Tries everything in this slot until the later ones can be filled as well.
bool RecipeChoice::CanFillFrom(int32_t slot) {
	if (slot == SLOT_NUM) return true;
	if (_picks[slot].item == item::NO_ITEM) return CanFillFrom(slot + 1);
	return std::ranges::any_of(Options(slot), [&](const Pick& pick) {
		// Set first, because NumEach and GetIngredientReserveNum read it. If slot 0 takes milk or
		// egg, slot 1 only milk, and one milk is held, milk in slot 0 leaves 1 - 1 = 0 for slot 1,
		// so the search comes back and tries the egg. Bag and storage are separate picks, and
		// their amounts are not added up.
		_picks[slot] = pick;
		return pick.Held() - GetIngredientReserveNum(slot, 1) >= NumEach(slot) && CanFillFrom(slot + 1);
	});
}

std::vector<RecipeChoice::Pick> RecipeChoice::Options(int32_t slot) const {
	const auto entries = WithEntries(_recipe, slot, [](const auto& all) { return int32_t(std::size(all)); });
	std::vector<Pick> options;
	for (const InventoryType from : {InventoryType::Itembag, InventoryType::Storage}) {
		for (int32_t entry = 0; entry < entries; entry++) {
			const item::ItemId plain = Ingredient::Of(_recipe, slot, entry).item;
			if (plain == item::NO_ITEM) continue;
			for (const item::ItemId grade : GradesOf(plain)) {
				if (const Pick pick{grade, entry, from}; pick.Held() > 0) options.push_back(pick);
			}
		}
	}
	return options;
}

int32_t RecipeChoice::NumEach(int32_t slot) const { return Ingredient::Of(_recipe, slot, PickOf(slot).entry).num; }

int32_t RecipeChoice::GetIngredientReserveNum(int32_t slot, int32_t dishes) const {
	int32_t reserved = 0;
	for (int32_t earlier = 0; earlier < slot; earlier++) {
		if (_picks[earlier].item == _picks[slot].item && _picks[earlier].from == _picks[slot].from)
			reserved += dishes * NumEach(earlier);
	}
	return reserved;
}

int32_t RecipeChoice::GetMaxNum() const {
	// A default choice has only empty slots and would otherwise come out at ORDER_MAX.
	if (_recipe == COOKINGPARAM::None) return 0;
	int32_t most = production::ORDER_MAX;
	for (int32_t slot = 0; slot < SLOT_NUM; slot++) {
		if (_picks[slot].item == item::NO_ITEM || NumEach(slot) < 1) continue;
		// Each slot adds the need of the earlier ones on its stock, so the last one sees the
		// whole. With 10 held, slots that need 2 and 3 give 10 / 2 = 5 and 10 / (3 + 2) = 2, which
		// makes 2 dishes.
		most = std::min(most, _picks[slot].Held() / (NumEach(slot) + GetIngredientReserveNum(slot, 1)));
	}
	return most;
}

int32_t RecipeChoice::GetQuality() const {
	const COOKINGPARAM& row = Row(_recipe);
	float score = 0;
	for (int32_t slot = 0; slot < SLOT_NUM; slot++) {
		score += Ingredient::Of(_recipe, slot, _picks[slot].entry).grade_point;
		score += BonusFor(row, TableAccessor::ItemParam()->quality(_picks[slot].item));
	}
	// Goes down from the top to the first threshold that is met; an equal score is enough. With
	// thresholds of 2, 4 and 6 for qualities 1 to 3, a score of 4.5 gives 2. Quality 0 is left
	// when none is met.
	int32_t quality = BEST_QUALITY;
	while (quality > 0 && row.cooking[quality].threshold > score) quality--;
	return quality;
}

item::ItemId RecipeChoice::Dish() const { return Row(_recipe).cooking[GetQuality()].item; }

int32_t RecipeChoice::MinutesEach() const {
	if (_recipe == COOKINGPARAM::None) return 0;
	const COOKINGITEMPARAM& family = TableAccessor::CookingItemParam()->Item(Row(_recipe).cooking_item);
	return family.GrownNumBonus[CookingController::GetCookingLevel(Dish())].time;
}

void RecipeChoice::Start(int32_t space, int32_t dishes) const {
	// The time is for the whole batch: 3 dishes of 20 minutes start at 60.
	CookingInfo::CookingData batch{_recipe, GetQuality(), dishes, MinutesEach(), float(dishes * MinutesEach())};
	for (int32_t slot = 0; slot < SLOT_NUM; slot++) {
		const Pick& pick = _picks[slot];
		item::Items().RemoveItem(pick.item, dishes * NumEach(slot), pick.from);
		// Entry and stars are kept so that a cancel can find the same items again.
		batch._ingredientsIdx[slot] = pick.entry;
		batch._ingredientsQuality[slot] = TableAccessor::ItemParam()->quality(pick.item);
	}
	GameInfo::Instance()->CookingInfo().SetCookingData(batch, space);
}

}
