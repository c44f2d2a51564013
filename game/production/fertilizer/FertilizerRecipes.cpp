/*
 * Fills the fertiliser machine's recipe window and its detail panel. The panel owns the
 * FertilizerChoice: a new recipe replaces it, a picked ingredient alters it, and both reset the
 * number to one batch. OnNumChanged then rounds the number to whole batches and redraws the slots,
 * the time and the start button. The window lists recipes and ingredients as lines whose ids lead
 * back to the table row or the alternative, and starts the order from the panel's choice and
 * number.
 */
#include "game/production/fertilizer/FertilizerRecipes.h"

#include "engine/world/Publish.h"
#include "game/items/ItemInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/production/ProductionUtil.h"
#include "masterdata/FertilizerMachineParam.h"
#include "masterdata/OperateGuideGroup.h"
#include "masterdata/ScrollButtonListParam.h"

#include <algorithm>

namespace item {

using craft::FertilizerChoice;
using craft::Recipe;
using production::RecipeLine;

COMPONENT(FertilizerBriefControl)

void FertilizerBriefControl::ViewCraftItemParam(Recipe recipe) {
	const FERTILIZERMACHINEPARAM& row = TableAccessor::FertilizerMachineParam()->Item(recipe);
	_choice = FertilizerChoice(recipe);
	SetCurrentIngredientIdx(0);
	// Must come before SetCreateNum, which redraws the order's time from the minutes stored here.
	ShowProduct(row.item_id, row.price_time);
	SetCreateNum();
}

void FertilizerBriefControl::ChangeRequestItemView(int32_t slot, int32_t tableIdx) {
	if (_choice.TableIdx(slot) == tableIdx) return;
	// Another alternative can bring other points and so another batch size, which is why the
	// number starts over.
	_choice.Choose(slot, tableIdx);
	SetCreateNum();
}

void FertilizerBriefControl::SetCreateNum() {
	const int32_t batch = _choice.CreateNum();
	// Number, minimum and step are all one batch, so the selector moves from batch to batch.
	ResetNumber(batch, batch, batch);
}

void FertilizerBriefControl::OnNumChanged(int num) {
	// Rounds down to whole batches, but to no less than one: with a batch of 3, 8 becomes 6 and 2
	// becomes 3.
	const int32_t batches = std::max(num / _choice.CreateNum(), 1), products = batches * _choice.CreateNum();
	if (products != num) _numberSelect->SetCurrentNum(products);
	for (int32_t slot = 0; slot < production::SLOT_NUM; slot++) _ingredientItems[slot]->SetUp(ViewOf(slot, batches));
	ShowOrder(products, CanRaise(products));
}

production::IngredientSlot::View FertilizerBriefControl::ViewOf(int32_t slot, int32_t batches) const {
	const auto input = _choice.Chosen(slot);
	const int32_t alternatives = _choice.AlternativeCount(slot);
	// Tells whether changing would help: the alternative in use is left out, and the others are
	// tested for a single batch, whatever number is selected.
	bool hasOther = false;
	for (int32_t other = 0; other < alternatives; other++)
		hasOther |= other != _choice.TableIdx(slot) && _choice.IsEnableChoice(slot, other);
	return {input.item, Items().GetHaveItem(input.item), batches * input.num, alternatives > 1, hasOther};
}

COMPONENT(FertilizerRecipes)
void FertilizerRecipes::Publish(Publisher& window) {
	RecipeWindow::Publish(window);
	window.Required("panel", &FertilizerRecipes::_briefControl);
}

int32_t FertilizerRecipes::Layout() const { return SCROLLBUTTONLISTPARAM::CraftList; }

std::vector<RecipeLine> FertilizerRecipes::ListRecipes() const {
	std::vector<RecipeLine> lines;
	for (int32_t id = 1; id < FERTILIZERMACHINEPARAM::RECORD_SIZE; id++) {
		if (!FertilizerChoice::IsKnown(Recipe(id))) continue;
		const FERTILIZERMACHINEPARAM& row = TableAccessor::FertilizerMachineParam()->Item(id);
		lines.push_back({
			.id = id,
			.item = row.item_id,
			.value = production::TimeText(row.price_time),
			.isEnabled = FertilizerChoice::StateOf(Recipe(id)) != FertilizerChoice::CraftableState::Disable,
		});
	}
	// Sorts by the order of the CraftableState values, Enable first and Disable last, so that
	// enum's order matters here. Being stable, the sort keeps table order within each group.
	std::ranges::stable_sort(lines, {},
							 [](const RecipeLine& line) { return FertilizerChoice::StateOf(Recipe(line.id)); });
	return lines;
}

void FertilizerRecipes::ShowRecipe(const RecipeLine* line) {
	// With no line, None gives a choice whose GetMaxNum is 0, so nothing can be ordered.
	_briefControl->ViewCraftItemParam(line ? Recipe(line->id) : FERTILIZERMACHINEPARAM::None);
}

OPERATEGUIDEGROUP::Defs FertilizerRecipes::PromptsFor(const RecipeLine* line) const {
	return line && line->isEnabled ? OPERATEGUIDEGROUP::Default : OPERATEGUIDEGROUP::MainMenu_Close_Only;
}

void FertilizerRecipes::ShowCursors() {
	RecipeWindow::ShowCursors();
	UIUtil::NameCancel(IsInside());
}

// The cursor begins on the alternative in use, or on the first of which there is enough.
std::vector<RecipeLine> FertilizerRecipes::ListIngredients(int32_t slot, int32_t& current) const {
	const FertilizerChoice& choice = _briefControl->Choice();
	std::vector<RecipeLine> lines;
	for (int32_t alternative = 0; alternative < choice.AlternativeCount(slot); alternative++) {
		const auto input = choice.InputOf(slot, alternative);
		// The id is the alternative's index, which ChangeIngredient passes back as the table index
		// and which also serves as the position in this list.
		lines.push_back({
			.id = alternative,
			.item = input.item,
			.value = FractionText(Items().GetHaveItem(input.item), input.num),
			.isEnabled = choice.IsEnableChoice(slot, alternative),
		});
	}
	current = choice.TableIdx(slot);
	const auto firstEnough = std::ranges::find(lines, true, &RecipeLine::isEnabled);
	// If none has enough, the cursor stays on the one in use. With 1 of 3, 0 of 2 and 4 of 2 held
	// and the first in use, it moves to index 2. The slot needs at least one alternative, as at()
	// throws on an empty list.
	if (!lines.at(current).isEnabled && firstEnough != lines.end()) current = firstEnough->id;
	return lines;
}

}
