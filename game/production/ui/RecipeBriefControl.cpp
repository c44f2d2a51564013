/*
 * Shows a recipe's product, ingredient slots, number and time, and leads the pad through them.
 * ShowProduct sets the product and its minutes, ResetNumber sets up the selector, and the
 * subclass's OnNumChanged answers with the slots and ShowOrder. ShowProduct has to come first,
 * because ShowOrder multiplies by the minutes it stores. The pad goes from the slots down to the
 * number and on to the start button, and up again the same way. _currentSlot is shared by touch
 * and pad and marks the slot last chosen.
 */
#include "game/production/ui/RecipeBriefControl.h"

#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "game/items/ui/ItemBagItemDetail.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/items/ui/QualityViews.h"
#include "game/masterdata/TableAccessor.h"
#include "game/production/ProductionUtil.h"
#include "game/production/ui/MachineWindow.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/UIColorUtil.h"
#include "masterdata/ItemParam.h"

#include <algorithm>

namespace production {

using shop::GamepadState;

COMPONENT(IngredientSlot)
void IngredientSlot::Publish(Publisher& slot) {
	UIButtonBase::Publish(slot);
	slot.Required("icon", &IngredientSlot::_icon);
	slot.Required("name", &IngredientSlot::_name);
	slot.Required("count", &IngredientSlot::_num);
	slot.Required("stars", &IngredientSlot::_quality);
	slot.Required("change", &IngredientSlot::_changeIcon);
	slot.Required("short", &IngredientSlot::_shortPlate);
	slot.Required("none", &IngredientSlot::_noneObj);
}

void IngredientSlot::SetUp(const View& view) {
	using enum UIColorUtil::TextColorType;
	using enum UIColorUtil::ImageColorType;
	// Both numbers are for the whole order, so 5 held of 6 needed is short, while 6 of 6 is
	// enough.
	const bool isShort = view.held < view.needed;
	_canChange = view.canChange;
	_noneObj->SetActive(view.item == item::NO_ITEM);
	_shortPlate->SetActive(isShort);
	item::ShowIcon(_icon, view.item);
	_name->SetText(item::NameOf(view.item));
	_quality->SetQuality(TableAccessor::ItemParam()->quality(view.item));
	_num->SetText(item::FractionText(view.held, view.needed));
	_num->SetColor(UIColorUtil::GetColor(isShort ? ShopSaleText : DefaultText));
	_changeIcon->Host().SetActive(view.canChange);
	// The icon shows that there are alternatives, and its colour whether another one has enough. A
	// greyed icon still lets the player open the list.
	_changeIcon->SetColor(UIColorUtil::GetColor(view.hasOther ? DefaultImage : DisableImage));
}

void RecipeBriefControl::Publish(Publisher& panel) {
	ShopItemBriefControl::Publish(panel);
	panel.Required("slots", &RecipeBriefControl::_ingredientItems);
	panel.Required("each", &RecipeBriefControl::_time);
}

void RecipeBriefControl::Initialize() {
	ShopItemBriefControl::Initialize();
	for (int32_t slot = 0; slot < SLOT_NUM; slot++)
		_ingredientItems.at(slot)->Init([this, slot](int) { DecideSlot(slot); });
}

void RecipeBriefControl::ShowProduct(item::ItemId product, int32_t minutesEach) {
	_baseTime = minutesEach;
	_goodsView->ViewItemDetail(product);
	ShowHoldings(product);
	_time->SetText(product != item::NO_ITEM ? TimeText(minutesEach) : "");
}

void RecipeBriefControl::ResetNumber(int32_t num, int32_t min, int32_t step) {
	_numberSelect->SetRaiseNum(step);
	_numberSelect->SetMin(min);
	// Keeps the range from turning round when the bag can't fill a batch: a minimum of 3 and a
	// maximum of 0 give 3 to 3.
	_numberSelect->SetSliderMinMax(min, std::max(min, GetMaxNum()));
	_numberSelect->SetCurrentNum(num);
	// Called outright, so the slots, time and button are redrawn for a new recipe even if the
	// number is the same as before.
	OnNumChanged(GetSelectNum());
}

void RecipeBriefControl::ShowOrder(int32_t num, bool canStart) {
	// The text that is named for gold shows the time of the whole order here: 6 products at 20
	// minutes each make 120 minutes.
	_goldText->SetText(TimeText(num * _baseTime));
	item::SetEnabled(*_decideButton, canStart);
}

void RecipeBriefControl::DecideSlot(int32_t slot) {
	// A slot without a choice of alternatives answers with the cancel sound and leaves the current
	// slot alone.
	if (!_ingredientItems[slot]->CanChange()) {
		UIUtil::PlaySeUICancel();
		return;
	}
	UIUtil::PlaySeUICursorMove();
	// Stored before the call, so that the pad's cursor is on this slot even if it was touched.
	_currentSlot = slot;
	OnClickRequestItem(slot);
}

void RecipeBriefControl::UserInputs() {
	// These and the detail button work wherever the pad's cursor stands.
	_goodsView->UserInputs();
	if (UIUtil::IsPressedXAction()) OnClickDetail();
	const PadStep step = PadStep::Read();
	const bool submits = UIUtil::IsPressedSubmitAction();
	switch (_padState) {
	case GamepadState::IngredientSlot:
		return SlotInputs();
	case GamepadState::NumSelect:
		// The start button can be reached only while it is enabled. Otherwise down and submit fall
		// through to the number selector.
		if ((step.down || submits) && _decideButton->IsEnabled()) return MoveCursor(GamepadState::Decide);
		if (step.up) return MoveCursor(GamepadState::IngredientSlot);
		_numberSelect->UserInputs();
		return;
	case GamepadState::Decide:
		if (step.up) return MoveCursor(GamepadState::NumSelect);
		// Tested again, since the order may have become impossible while the cursor was already
		// here.
		if (!submits || !_decideButton->IsEnabled()) return;
		_decideButton->OnConfirmed();
		return OnClickDecide();
	default:
		return;
	}
}

// A recipe's empty slots are its last ones.
void RecipeBriefControl::SlotInputs() {
	const PadStep step = PadStep::Read();
	if (step.down) return MoveCursor(GamepadState::NumSelect);
	if (UIUtil::IsPressedSubmitAction()) return DecideSlot(_currentSlot);
	// The count also serves as the length of the round, which works only because no empty slot
	// lies between filled ones.
	const auto filled = int32_t(std::ranges::count_if(_ingredientItems, [](auto slot) { return !slot->IsEmpty(); }));
	if (filled < 2 || !(step.left || step.right)) return;
	// Left adds filled - 1 instead of taking 1 away, so the remainder can't be negative: with 3
	// filled, left from 0 gives 2 and right from 2 gives 0.
	_currentSlot = (_currentSlot + (step.right ? 1 : filled - 1)) % filled;
	MoveCursor(GamepadState::IngredientSlot);
}

void RecipeBriefControl::ChangeGamepadState(GamepadState state) {
	ShopItemBriefControl::ChangeGamepadState(state);
	const bool isOnSlots = UIUtil::IsOnGamepad() && state == GamepadState::IngredientSlot;
	// Goes through every slot, so the cursor also vanishes from the one it has left, and from all
	// of them without a gamepad.
	for (int32_t slot = 0; slot < SLOT_NUM; slot++)
		item::PointAt(*_ingredientItems[slot], isOnSlots && slot == _currentSlot);
}

void RecipeBriefControl::SetActiveTouch(bool active) {
	ShopItemBriefControl::SetActiveTouch(active);
	for (const Ref<IngredientSlot>& slot : _ingredientItems) slot->SetActiveTouch(active);
}

}
