/*
 * Lets the player pick a known recipe and its ingredients, and starts the batch. ShowRecipe gives
 * the brief a fresh RecipeChoice for the line under the cursor; a change of ingredient alters that
 * choice, and dish, time and amounts are then worked out from it again. Start uses the space that
 * Open has stored and the number selected in the brief, so Open has to come first.
 */
#include "game/production/cooking/CookingRecipiController.h"

#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/production/ProductionUtil.h"
#include "masterdata/BuffParam.h"
#include "masterdata/CookingParam.h"
#include "masterdata/ItemIntakeParam.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MachineText.h"
#include "masterdata/OperateGuideGroup.h"
#include "masterdata/ScrollButtonListParam.h"

#include <algorithm>

namespace cooking {

using production::RecipeLine;

namespace {

// In table order, which ListRecipes keeps within its groups. Row 0 is left out.
std::vector<Recipe> KnownRecipes() {
	std::vector<Recipe> known;
	for (int32_t row = 1; row < COOKINGPARAM::RECORD_SIZE; row++) {
		if (RecipeChoice::IsHaveRecipi(Recipe(row))) known.push_back(Recipe(row));
	}
	return known;
}

}

COMPONENT(CookingBriefControl)

void CookingBriefControl::SetDefaultIngredientItems(Recipe recipe) {
	_choice = RecipeChoice(recipe);
	SetCurrentIngredientIdx(0);
	UpdateItemDetail();
}

void CookingBriefControl::ChangeIngredientItem(int32_t slot, RecipeChoice::Pick pick) {
	_choice.ChangeIngredientItem(slot, pick);
	UpdateItemDetail();
}

void CookingBriefControl::UpdateItemDetail() {
	ShowProduct(_choice.Dish(), _choice.MinutesEach());
	// The old number may be more than the new ingredients allow, so it is set back, to 0 when not
	// even one dish can be made.
	ResetNumber(_choice.CanStartCooking() ? 1 : 0, 0, 1);
}

void CookingBriefControl::OnNumChanged(int num) {
	// At 0 the slots still show what one dish needs.
	UpdateIngredientItems(std::max(num, 1));
	ShowOrder(num, num > 0);
}

// Slots that draw on the same stock show what the earlier ones leave. With 10 held, two slots that
// need 2 each and an order of 2 dishes, the first shows 10 held and the second 10 - 4 = 6, both
// with 4 needed.
void CookingBriefControl::UpdateIngredientItems(int32_t dishes) {
	for (int32_t slot = 0; slot < production::SLOT_NUM; slot++) {
		const RecipeChoice::Pick& pick = _choice.PickOf(slot);
		const bool canChange = !_choice.Options(slot).empty();
		_ingredientItems[slot]->SetUp({
			.item = pick.item,
			.held = std::max(pick.Held() - _choice.GetIngredientReserveNum(slot, dishes), 0),
			.needed = dishes * _choice.NumEach(slot),
			.canChange = canChange,
			.hasOther = canChange,
		});
	}
}

COMPONENT(CookingRecipiController)
void CookingRecipiController::Publish(Publisher& window) {
	RecipeWindow::Publish(window);
	window.Required("panel", &CookingRecipiController::_briefControl);
}

bool CookingRecipiController::KnowsAnyRecipe() { return !KnownRecipes().empty(); }

bool CookingRecipiController::CheckCategory(item::ItemId itemId, Category category) {
	if (category == Category::All) return true;
	const auto wanted = category == Category::Hot    ? BUFFPARAM::HeatResistance
						: category == Category::Cold ? BUFFPARAM::ColdResistance
													 : BUFFPARAM::SleepResistance;
	const auto& buffs = TableAccessor::ItemIntakeParam()->Item(TableAccessor::ItemParam()->IntakeParam(itemId)).buffs;
	return std::ranges::count(buffs, wanted) > 0;
}

void CookingRecipiController::Open(int32_t cookSpace) {
	_cookSpace = cookSpace;
	RecipeWindow::Open();
}

int32_t CookingRecipiController::Layout() const { return SCROLLBUTTONLISTPARAM::CookRecipi; }

std::vector<RecipeLine> CookingRecipiController::ListRecipes() const {
	std::vector<Recipe> recipes = KnownRecipes();
	// Both partitions keep the order within a group. If of A to E only B and D can start as they
	// stand, and C with other ingredients, the list is B, D, C, A, E, and the first three are
	// enabled.
	const auto others = std::ranges::stable_partition(recipes, RecipeChoice::CanStartDefault);
	const auto uncookable = std::ranges::stable_partition(others, RecipeChoice::IsCookable);
	std::vector<RecipeLine> lines;
	for (auto recipe = recipes.begin(); recipe != recipes.end(); ++recipe) {
		lines.push_back({
			.id = *recipe,
			.item = TableAccessor::CookingParam()->Item(*recipe).cooking[0].item,
			.isEnabled = recipe < uncookable.begin(),
			.isNew = GameInfo::Instance()->CookingInfo().GetNewFlag(*recipe),
		});
	}
	return lines;
}

void CookingRecipiController::ShowRecipe(const RecipeLine* line) {
	// Without a line the brief gets the recipe None, for which GetMaxNum gives 0.
	_briefControl->SetDefaultIngredientItems(line ? Recipe(line->id) : COOKINGPARAM::None);
	if (!line || !line->isNew) return;
	GameInfo::Instance()->CookingInfo().SetNewFlag(line->id, false);
	RecipeLine seen = *line;
	seen.isNew = false;
	_list->ReplaceCurrent(seen);
}

OPERATEGUIDEGROUP::Defs CookingRecipiController::PromptsFor(const RecipeLine*) const {
	return OPERATEGUIDEGROUP::Cooking_Recipi;
}

std::vector<RecipeLine> CookingRecipiController::ListIngredients(int32_t slot, int32_t&) const {
	// A copy, so that listing leaves the player's choice alone. Each pick is put in before NumEach
	// is read, as the amount depends on the entry.
	RecipeChoice trial = _briefControl->Choice();
	std::vector<RecipeLine> lines;
	for (const RecipeChoice::Pick& pick : trial.Options(slot)) {
		trial.ChangeIngredientItem(slot, pick);
		const bool isInBag = pick.from == item::InventoryType::Itembag;
		lines.push_back({
			.id = int32_t(lines.size()),
			.item = pick.item,
			.note = item::Message(isInBag ? MachineText::MACHINE_FROM_BAG : MachineText::MACHINE_FROM_STORAGE),
			.value = item::FractionText(pick.Held(), trial.NumEach(slot)),
		});
	}
	return lines;
}

void CookingRecipiController::ChangeIngredient(int32_t slot, int32_t lineId) {
	// The line's id is an index into Options, so what the player owns must not change between
	// listing and choosing.
	_briefControl->ChangeIngredientItem(slot, _briefControl->Choice().Options(slot).at(lineId));
}

void CookingRecipiController::Start() { _briefControl->Choice().Start(_cookSpace, _briefControl->GetSelectNum()); }

}
