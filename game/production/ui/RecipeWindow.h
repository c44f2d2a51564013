#pragma once

#include "game/items/shop/ShopItemBriefControl.h"
#include "game/production/ui/MachineWindow.h"
#include "game/production/ui/RecipeList.h"

namespace production {

class RecipeBriefControl;

// Asks what shall go into a slot of a recipe. A grey line can't be chosen.
class IngredientSelect : public MachineWindow {
public:
	void Initialize() override;
	void Open(std::vector<RecipeLine> lines, int32_t current);
	// Valid when the window has closed without being cancelled.
	int32_t ChosenId() const { return _list->Current()->id; }
	static void Publish(Publisher& window);

private:
	void Fill() override { _list->Fill(std::move(_lines), _firstIdx); }
	void UserInputs() override;
	void ShowCursors() override;
	void SetActiveTouch(bool active) override;
	void Decide();

	Ref<RecipeList> _list;
	std::vector<RecipeLine> _lines;
	int32_t _firstIdx = 0;
	bool _isFocusBackButton = false;
};

// A list of recipes beside the panel of the current one, as the kitchen and the fertiliser machine show it. The
// player picks a recipe, perhaps other ingredients and a number, and starts it; then the window closes.
class RecipeWindow : public MachineWindow {
public:
	void Initialize() override;
	static void Publish(Publisher& window);

protected:
	virtual int32_t Layout() const = 0; // a row of ScrollButtonListParam
	virtual RecipeBriefControl& Brief() const = 0;
	virtual std::vector<RecipeLine> ListRecipes() const = 0;
	virtual void ShowRecipe(const RecipeLine* line) = 0; // null: the list is empty
	virtual keys::OperateGuideGroup::Defs PromptsFor(const RecipeLine* line) const = 0;
	// What could go into a slot of the current recipe, and the line on which the cursor begins.
	virtual std::vector<RecipeLine> ListIngredients(int32_t slot, int32_t& current) const = 0;
	virtual void ChangeIngredient(int32_t slot, int32_t lineId) = 0;
	virtual void Start() = 0;
	void ShowCursors() override;
	bool IsInside() const { return _padState != shop::GamepadState::Recipi; } // the pad is beside the list

	Ref<RecipeList> _list;

private:
	void Fill() override;
	void UserInputs() override;
	void SetActiveTouch(bool active) override;
	void ShowCurrent();
	void ChangeGamepadState(shop::GamepadState state);
	void ClickedRequestItem(int32_t slot);
	void OnIngredientSelectClosed();
	void OnClickDecideButton();

	Ref<IngredientSelect> _ingredientSelect;
	shop::GamepadState _padState = shop::GamepadState::Recipi;
	int32_t _slot = 0; // index of the slot that is being changed
};

}
