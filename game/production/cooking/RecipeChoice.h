#pragma once

#include "game/items/InventoryInfo.h"
#include "game/production/CookingInfo.h"

#include <vector>

namespace cooking {

// An entry of a recipe: something that a slot accepts, in any grade.
struct Ingredient {
	item::ItemId item = item::NO_ITEM; // without stars
	int32_t num = 0;                   // for one dish
	float grade_point = 0;

	static Ingredient Of(Recipe recipe, int32_t slot, int32_t entry); // no item after the slot's last entry
};

// A recipe with what the player has chosen for each of its slots, and what follows from that.
class RecipeChoice {
public:
	struct Pick {
		item::ItemId item = item::NO_ITEM; // in its grade; none: the slot takes nothing
		int32_t entry = 0;
		item::InventoryType from = item::InventoryType::Itembag;

		int32_t Held() const;
	};

	RecipeChoice() = default;
	// With the first entry of each slot, without stars and from the bag.
	explicit RecipeChoice(Recipe recipe);

	static bool IsHaveRecipi(Recipe recipe);
	static bool CanStartDefault(Recipe recipe) { return RecipeChoice(recipe).CanStartCooking(); }
	static bool IsCookable(Recipe recipe); // whether bag and storage have the ingredients

	// All that the player owns for a slot: first in the bag, then in the storage.
	std::vector<Pick> Options(int32_t slot) const;
	const Pick& PickOf(int32_t slot) const { return _picks.at(slot); }
	void ChangeIngredientItem(int32_t slot, Pick pick) { _picks.at(slot) = pick; }

	int32_t NumEach(int32_t slot) const; // number of ingredients for one dish
	// What the slots before this one take of the same stock, for so many dishes.
	int32_t GetIngredientReserveNum(int32_t slot, int32_t dishes) const;
	int32_t GetMaxNum() const;
	bool CanStartCooking() const { return GetMaxNum() > 0; }

	int32_t GetQuality() const;
	item::ItemId Dish() const;
	int32_t MinutesEach() const;

	// Takes the ingredients, and puts the batch on.
	void Start(int32_t space, int32_t dishes) const;

private:
	bool CanFillFrom(int32_t slot);

	Recipe _recipe{};
	std::array<Pick, CookingInfo::COOKING_INGREDIENT_NUM> _picks;
};

}
