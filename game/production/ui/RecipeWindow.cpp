/*
 * Runs the recipe window and the smaller window that asks for another ingredient. Both keep the
 * pad's place in a member of their own, from which ShowCursors derives what is highlighted. A
 * change of line refreshes the panel, a click on a slot opens the ingredient window, and its
 * closing brings the choice back to ChangeIngredient. What the recipes are and what starting one
 * does is left to the subclass.
 */
#include "game/production/ui/RecipeWindow.h"

#include "engine/world/Publish.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/production/ui/RecipeBriefControl.h"
#include "masterdata/OperateGuideGroup.h"
#include "masterdata/ScrollButtonListParam.h"

namespace production {

using shop::GamepadState;

COMPONENT(IngredientSelect)
void IngredientSelect::Publish(Publisher& window) {
	MachineWindow::Publish(window);
	window.Required("list", &IngredientSelect::_list);
}

void IngredientSelect::Initialize() {
	MachineWindow::Initialize();
	_list->Initialize(SCROLLBUTTONLISTPARAM::CookIngredientSelect);
	_list->OnDecided = {this, &IngredientSelect::Decide};
	_list->OnLeaveRight = [this] { MoveFocus(_isFocusBackButton, true); };
}

void IngredientSelect::Open(std::vector<RecipeLine> lines, int32_t current) {
	// Lines, index and focus are stored before the base class opens the window, because Fill takes
	// them from these members.
	_lines = std::move(lines);
	_firstIdx = current;
	_isFocusBackButton = false;
	MachineWindow::Open();
}

void IngredientSelect::Decide() {
	// A grey line gives the cancel sound and leaves the window open for another choice.
	if (!_list->Current()->isEnabled) {
		UIUtil::PlaySeUICancel();
		return;
	}
	UIUtil::PlaySeUISubmit();
	Close();
}

void IngredientSelect::UserInputs() {
	if (UIUtil::IsPressedCancelAction() || (_isFocusBackButton && UIUtil::IsPressedSubmitAction())) return Cancel();
	if (!_isFocusBackButton) return _list->UserInputs();
	if (PadStep::Read().left) MoveFocus(_isFocusBackButton, false);
}

void IngredientSelect::ShowCursors() {
	_list->SetActiveCursor(HasPad() && !_isFocusBackButton);
	item::PointAt(*_closeButton, HasPad() && _isFocusBackButton);
}

void IngredientSelect::SetActiveTouch(bool active) {
	MachineWindow::SetActiveTouch(active);
	_list->SetActiveTouch(active);
}

void RecipeWindow::Publish(Publisher& window) {
	MachineWindow::Publish(window);
	window.Required("list", &RecipeWindow::_list);
	window.Required("ingredients", &RecipeWindow::_ingredientSelect);
}

void RecipeWindow::Initialize() {
	MachineWindow::Initialize();
	_list->Initialize(Layout());
	// This also takes the pad back to the list if a line is tapped while the focus is in the
	// panel.
	_list->OnChanged = [this] {
		ShowCurrent();
		ChangeGamepadState(GamepadState::Recipi);
	};
	_list->OnDecided = [this] {
		if (!HasPad()) return;
		UIUtil::PlaySeUISubmit();
		ChangeGamepadState(GamepadState::NumSelect);
	};
	Brief().Initialize();
	Brief().OnClickRequestItem = {this, &RecipeWindow::ClickedRequestItem};
	Brief().OnClickDecide = {this, &RecipeWindow::OnClickDecideButton};
	Brief().OnChangeGamepadState = {this, &RecipeWindow::ChangeGamepadState};
	_ingredientSelect->Initialize();
	_ingredientSelect->Closed = {this, &RecipeWindow::OnIngredientSelectClosed};
}

void RecipeWindow::Fill() {
	_padState = GamepadState::Recipi;
	Hold().Take(GameHold::Other, [panel = Ref<RecipeBriefControl>(&Brief())] {
		if (panel) panel->Release(); // The product's model has a light of its own, which would stay in the room.
	});
	_list->Fill(ListRecipes());
	// Filling the list doesn't call OnChanged, so the first recipe has to be shown from here.
	ShowCurrent();
}

void RecipeWindow::ShowCurrent() {
	ShowPrompts(PromptsFor(_list->Current()));
	ShowRecipe(_list->Current());
}

void RecipeWindow::UserInputs() {
	// Read before the panel gets its input, which may move the focus: the press that leads back to
	// the list must not also move the list's cursor.
	const bool isOnList = !IsInside();
	if (UIUtil::IsPressedCancelAction()) {
		if (!UIUtil::CancelLeadsBack(IsInside())) return Cancel();
		UIUtil::PlaySeUICancel();
		return ChangeGamepadState(GamepadState::Recipi);
	}
	if (isOnList && _list->Current() && UIUtil::IsPressedYAction())
		return MoveFocus(_padState, GamepadState::IngredientSlot);
	Brief().UserInputs();
	if (isOnList) _list->UserInputs();
}

void RecipeWindow::ChangeGamepadState(GamepadState state) {
	_padState = state;
	ShowCursors();
}

void RecipeWindow::ShowCursors() {
	_list->SetActiveCursor(HasPad() && _padState == GamepadState::Recipi);
	// _padState itself is kept without a pad, so the cursor can return to the same place.
	Brief().ChangeGamepadState(HasPad() ? _padState : GamepadState::None);
}

void RecipeWindow::SetActiveTouch(bool active) {
	MachineWindow::SetActiveTouch(active);
	_list->SetActiveTouch(active);
	Brief().SetActiveTouch(active);
}

void RecipeWindow::ClickedRequestItem(int32_t slot) {
	_slot = slot;
	_padState = GamepadState::IngredientSelect;
	SetWaiting(true);
	int32_t current = 0;
	// A statement of its own, because ListIngredients sets `current`; inside the call to Open, the
	// index might be read before it was set.
	std::vector<RecipeLine> lines = ListIngredients(slot, current);
	_ingredientSelect->Open(std::move(lines), current);
	ShowPrompts(OPERATEGUIDEGROUP::Cooking_Ingredient);
}

void RecipeWindow::OnIngredientSelectClosed() {
	// After a cancel the slot keeps its ingredient, and ChosenId isn't valid.
	if (!_ingredientSelect->IsCanceled()) ChangeIngredient(_slot, _ingredientSelect->ChosenId());
	_padState = GamepadState::IngredientSlot;
	ShowPrompts(PromptsFor(_list->Current()));
	SetWaiting(false);
}

void RecipeWindow::OnClickDecideButton() {
	const int32_t num = Brief().GetSelectNum();
	// A number of 0 ends here without a sound, and the window stays open.
	if (num < 1 || !Brief().CanRaise(num)) return;
	UIUtil::PlaySeUISubmit();
	Start();
	Close();
}

}
