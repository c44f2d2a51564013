#pragma once

#include "game/production/cooking/RecipeChoice.h"
#include "game/production/ui/RecipeBriefControl.h"
#include "game/production/ui/RecipeWindow.h"

namespace cooking {

// Shows the dish that the chosen ingredients give. It holds the choice for the recipe under the cursor only.
class CookingBriefControl : public production::RecipeBriefControl {
public:
	void SetDefaultIngredientItems(Recipe recipe);
	void ChangeIngredientItem(int32_t slot, RecipeChoice::Pick pick);
	const RecipeChoice& Choice() const { return _choice; }

	void OnNumChanged(int num) override;
	int GetMaxNum() override { return _choice.GetMaxNum(); }

private:
	void UpdateItemDetail();
	void UpdateIngredientItems(int32_t dishes);

	RecipeChoice _choice;
};

// The recipes that the player knows: first those that can be started as they stand, then those that other ingredients
// would make, then the rest.
class CookingRecipiController : public production::RecipeWindow {
public:
	enum class Category { All, Hot, Cold, Sleep }; // by the condition that a dish helps against

	static bool KnowsAnyRecipe();
	static bool CheckCategory(item::ItemId itemId, Category category);

	void Open(int32_t cookSpace);
	static void Publish(Publisher& window);

private:
	int32_t Layout() const override;
	production::RecipeBriefControl& Brief() const override { return *_briefControl; }
	std::vector<production::RecipeLine> ListRecipes() const override;
	void ShowRecipe(const production::RecipeLine* line) override;
	keys::OperateGuideGroup::Defs PromptsFor(const production::RecipeLine*) const override;
	std::vector<production::RecipeLine> ListIngredients(int32_t slot, int32_t& current) const override;
	void ChangeIngredient(int32_t slot, int32_t lineId) override;
	void Start() override;

	Ref<CookingBriefControl> _briefControl;
	int32_t _cookSpace = 0;
};

}
