#pragma once

#include "game/production/fertilizer/FertilizerChoice.h"
#include "game/production/ui/RecipeBriefControl.h"
#include "game/production/ui/RecipeWindow.h"

namespace item {

// Shows a recipe with its chosen inputs. The number goes in steps of the batch that they give.
class FertilizerBriefControl : public production::RecipeBriefControl {
public:
	void ViewCraftItemParam(craft::Recipe recipe); // no recipe clears the panel
	void ChangeRequestItemView(int32_t slot, int32_t tableIdx);
	const craft::FertilizerChoice& Choice() const { return _choice; }

	void OnNumChanged(int num) override;
	int GetMaxNum() override { return _choice.GetMaxNum(); }

private:
	void SetCreateNum();
	production::IngredientSlot::View ViewOf(int32_t slot, int32_t batches) const;

	craft::FertilizerChoice _choice;
};

// The recipes that the player has, those first that the bag's contents make.
class FertilizerRecipes : public production::RecipeWindow {
public:
	static void Publish(Publisher& window);

private:
	int32_t Layout() const override;
	production::RecipeBriefControl& Brief() const override { return *_briefControl; }
	std::vector<production::RecipeLine> ListRecipes() const override;
	void ShowRecipe(const production::RecipeLine* line) override;
	keys::OperateGuideGroup::Defs PromptsFor(const production::RecipeLine* line) const override;
	std::vector<production::RecipeLine> ListIngredients(int32_t slot, int32_t& current) const override;
	void ChangeIngredient(int32_t slot, int32_t lineId) override { _briefControl->ChangeRequestItemView(slot, lineId); }
	void ShowCursors() override;
	void Start() override { _briefControl->Choice().Start(_briefControl->GetSelectNum()); }

	Ref<FertilizerBriefControl> _briefControl;
};

}
