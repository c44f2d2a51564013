/*
 * Lets the player put together an order of feed and start it. The list picks a material, the
 * number picker sets its batches, and OnNumChanged writes them into _order, from which the list
 * line, the detail panel and the start button are then refreshed. Starting hands a copy of the
 * order to the decide dialog; only when that closes without a cancel is the order started and the
 * window closed. The input mode says which part of the window the pad controls.
 */
#include "game/production/feeding/FeedingMachineCraft.h"

#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/items/ItemInfo.h"
#include "game/items/ui/DayResultDialog.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/production/ProductionUtil.h"
#include "game/production/ui/RecipeBriefControl.h"
#include "game/production/ui/RecipeList.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "masterdata/FeedingMachineParam.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MachineText.h"
#include "masterdata/MsgId.h"
#include "masterdata/OperateGuideButtonParam.h"
#include "masterdata/OperateGuideGroup.h"
#include "masterdata/ScrollButtonListParam.h"

#include <algorithm>

namespace feeding {

using production::PadStep;
using production::RecipeLine;

namespace {

constexpr item::ItemId FEED = ITEMPARAM::Food_01;

Msg::MessageManager& Messages() { return *Msg::MessageManager::Instance(); }

// Caps the shown count, not the real one. If MOST were 99, a count of 99 would read "99" and 100
// would read "99+".
std::string CountText(int32_t count) {
	constexpr int32_t MOST = item::ItemInfo::ITEM_HAVE_MAX_NUM;
	return count > MOST ? Format("{}+", MOST) : std::to_string(count);
}

}

COMPONENT(FeedingCraftDetail)
void FeedingCraftDetail::Publish(Publisher& panel) {
	panel.Required("icon", &FeedingCraftDetail::_icon);
	panel.Required("name", &FeedingCraftDetail::_name);
	panel.Required("inBag", &FeedingCraftDetail::_bagCount);
	panel.Required("atHome", &FeedingCraftDetail::_storageCount);
	panel.Required("inMachine", &FeedingCraftDetail::_machineCount);
	panel.Required("each", &FeedingCraftDetail::_timeEach);
	panel.Required("count", &FeedingCraftDetail::_craftNum);
	panel.Required("time", &FeedingCraftDetail::_craftTime);
}

// Called from the window's Fill, so these counts are read once per opening; changes to the order
// go through ShowOrder instead.
void FeedingCraftDetail::UpdateFeedItem(item::ItemId feed) {
	item::ShowIcon(_icon, feed);
	_name->SetText(item::NameOf(feed));
	_bagCount->SetText(CountText(item::Items().GetHaveItem(feed)));
	_storageCount->SetText(CountText(item::Items().GetHaveItem(feed, item::InventoryType::Storage)));
	_machineCount->SetText(CountText(GameInfo::Instance()->FeedingInfo().GetFeedingEntrustData()));
	_timeEach->SetText(production::TimeText(FeedingInfo::MinutesEach()));
}

void FeedingCraftDetail::ShowOrder(const FeedingOrder& order) {
	_craftNum->SetText(production::MultiplyText(order.GetTotalCraft()));
	_craftTime->SetText(production::TimeText(order.Minutes()));
}

COMPONENT(FeedingMachineDecideDialog)
void FeedingMachineDecideDialog::Publish(Publisher& dialog) {
	MachineWindow::Publish(dialog);
	dialog.Required("question", &FeedingMachineDecideDialog::_question);
	dialog.Required("lines", &FeedingMachineDecideDialog::_lines);
	dialog.Required("ok", &FeedingMachineDecideDialog::_okButton);
}

void FeedingMachineDecideDialog::Initialize() {
	MachineWindow::Initialize();
	_okButton->Init([this](int) { OnClickOK(); });
}

void FeedingMachineDecideDialog::Fill() {
	UIUtil::PlaySeUIWindowOpen();
	// The focus starts on OK at each opening, wherever it was left the last time.
	_isOnClose = false;
	for (int32_t row = 0; row < FeedingInfo::MATERIAL_NUM; row++) {
		// Materials that the order doesn't use are hidden. The at() also checks that a line exists
		// for this row, which the plain index below relies on.
		_lines.at(row)->Host().SetActive(_order.UseNum(row) > 0);
		_lines[row]->SetData(FeedingOrder::MaterialOf(row), false, _order.UseNum(row), 0, false);
	}
	// The arguments have to be in place before the question's text is fetched below.
	production::SetAmountArgs(FEED, _order.GetTotalCraft());
	Messages().SetArgTime(_order.Minutes(), 0);
	_question->SetText(item::Message(MsgId::FEEDING_CONFIRMATION_DIALOG));
}

void FeedingMachineDecideDialog::UserInputs() {
	const PadStep step = PadStep::Read();
	if (UIUtil::IsPressedCancelAction()) return Cancel();
	if (UIUtil::IsPressedSubmitAction()) {
		// Submit acts on the focused button, so on the close button it means no.
		if (_isOnClose) return Cancel();
		return OnClickOK();
	}
	// Up and right lead to the close button, down and left to OK.
	if (step.up || step.right) MoveFocus(_isOnClose, true);
	if (step.down || step.left) MoveFocus(_isOnClose, false);
}

void FeedingMachineDecideDialog::OnClickOK() {
	UIUtil::PlaySeUISubmit();
	// Close without Cancel is the yes: the craft window tells the answers apart by IsCanceled.
	Close();
}

void FeedingMachineDecideDialog::ShowCursors() {
	item::PointAt(*_okButton, HasPad() && !_isOnClose);
	item::PointAt(*_closeButton, HasPad() && _isOnClose);
}

void FeedingMachineDecideDialog::SetActiveTouch(bool active) {
	MachineWindow::SetActiveTouch(active);
	_okButton->SetActiveTouch(active);
}

COMPONENT(FeedingMachineCraft)
void FeedingMachineCraft::Publish(Publisher& window) {
	MachineWindow::Publish(window);
	window.Required("list", &FeedingMachineCraft::_list);
	window.Required("request", &FeedingMachineCraft::_request);
	window.Required("number", &FeedingMachineCraft::_numSelectUI);
	window.Required("detail", &FeedingMachineCraft::_craftDetail);
	window.Required("start", &FeedingMachineCraft::_craftButton);
	window.Required("dialog", &FeedingMachineCraft::_dialog);
}

void FeedingMachineCraft::Initialize() {
	MachineWindow::Initialize();
	_list->Initialize(SCROLLBUTTONLISTPARAM::CraftList);
	// On another material the pad returns to the list, and the picker takes over the batches
	// already ordered of that material.
	_list->OnChanged = [this] {
		_inputMode = InputMode::Normal;
		OpenPicker();
	};
	_list->OnDecided = [this] {
		// Only a pad has to enter the picker as a step of its own; without one the mode stays as
		// it is.
		if (HasPad()) MoveFocus(_inputMode, InputMode::NumSelect);
	};
	_list->OnLeaveRight = [this] { MoveFocus(_inputMode, InputMode::Back); };
	_list->OnLeaveBottom = [this] { MoveFocus(_inputMode, InputMode::Submit); };
	_numSelectUI->Initialize(this);
	_craftButton->Init([this](int) { OnClickCraft(); });
	_dialog->Initialize();
	_dialog->Closed = {this, &FeedingMachineCraft::OnCraftStartDialogFinished};
}

void FeedingMachineCraft::Fill() {
	// Cleared before the lines are built, because LineOf reads the ordered amounts from it.
	// Numbers picked but not started in an earlier visit are dropped here.
	_order = {};
	_inputMode = InputMode::Normal;
	std::vector<RecipeLine> lines;
	for (int32_t row = 0; row < FeedingInfo::MATERIAL_NUM; row++) lines.push_back(LineOf(row));
	_list->Fill(std::move(lines));
	_craftDetail->UpdateFeedItem(FEED);
	OpenPicker();
}

// Falls back to row 0 while the list has no current line. The id is the material's row, as set in
// LineOf.
int32_t FeedingMachineCraft::CurrentRow() const { return _list->Current() ? _list->Current()->id : 0; }

RecipeLine FeedingMachineCraft::LineOf(int32_t row) const {
	const FEEDINGMACHINEPARAM& material = TableAccessor::FeedingMachineParam()->Item(row);
	// Both numbers must be set before the note's text is fetched in the initializer below.
	Messages().SetArgNum(material.use_num, 0);
	Messages().SetArgNum(material.craft_num, 1);
	return {
		.id = row,
		.item = material.item_param,
		.note = item::Message(MachineText::FEEDING_YIELD),
		.value = production::MultiplyText(_order.GetCraftNum(row)),
		.mark = material.craft_item_icon,
		.isEnabled = item::Items().GetHaveItem(material.item_param) >= material.use_num,
	};
}

void FeedingMachineCraft::OpenPicker() {
	// Zero is allowed, so that a material can be taken out of the order again.
	_numSelectUI->SetMin(0);
	_numSelectUI->SetCurrentNum(_order.Batches(CurrentRow()));
	UpdateView();
}

void FeedingMachineCraft::OnNumChanged(int num) {
	// The order changes first, since the new list line and UpdateView both read from it.
	_order.SetBatches(CurrentRow(), num);
	_list->ReplaceCurrent(LineOf(CurrentRow()));
	UpdateView();
}

void FeedingMachineCraft::UpdateView() {
	const FEEDINGMACHINEPARAM& material = TableAccessor::FeedingMachineParam()->Item(CurrentRow());
	// With no batch picked, the need of a single batch is shown instead of zero. For a use_num of
	// 5, an order using 0 shows 5, and one using 15 shows 15.
	_request->SetUp({material.item_param, item::Items().GetHaveItem(material.item_param),
					 std::max(_order.UseNum(CurrentRow()), material.use_num)});
	_craftDetail->ShowOrder(_order);
	// The total covers the whole order, so the button stays enabled on a row with no batches if
	// another row has some.
	const bool canStart = _order.GetTotalCraft() > 0;
	item::SetEnabled(*_craftButton, canStart);
	ShowPrompts(canStart ? OPERATEGUIDEGROUP::FeedingCraft_Start_Enable
						 : OPERATEGUIDEGROUP::FeedingCraft_Start_Disable);
}

void FeedingMachineCraft::UserInputs() {
	const bool cancels = UIUtil::IsPressedCancelAction();
	// The start action comes first and works from every mode. The focus moves to the start button
	// even if the order is empty and OnClickCraft then does nothing.
	if (UIUtil::IsPressedStartAction()) {
		MoveFocus(_inputMode, InputMode::Submit);
		OnClickCraft();
	} else if (_inputMode == InputMode::NumSelect) {
		// In the picker, cancel and submit both just lead back to the list and keep the number;
		// cancel leaves the window only from the other modes.
		if (cancels || UIUtil::IsPressedSubmitAction()) return MoveFocus(_inputMode, InputMode::Normal);
		_numSelectUI->UserInputs();
	} else if (cancels) {
		Cancel();
	} else {
		if (_inputMode == InputMode::Normal)
			_list->UserInputs();
		else
			ButtonInputs();
	}
}

void FeedingMachineCraft::ButtonInputs() {
	const PadStep step = PadStep::Read();
	const bool isOnBack = _inputMode == InputMode::Back;
	if (UIUtil::IsPressedSubmitAction()) {
		if (isOnBack) return Cancel();
		return OnClickCraft();
	}
	// Left returns to the list from either button, but up does so only from the start button.
	if (step.left || (step.up && !isOnBack)) MoveFocus(_inputMode, InputMode::Normal);
	if (step.right) MoveFocus(_inputMode, InputMode::Back);
}

void FeedingMachineCraft::ShowCursors() {
	// Without a gamepad the mode is reset, so a pad that is picked up again begins in the list.
	if (!UIUtil::IsOnGamepad()) _inputMode = InputMode::Normal;
	const auto isAt = [this](InputMode mode) { return HasPad() && _inputMode == mode; };
	_list->SetActiveCursor(isAt(InputMode::Normal));
	_numSelectUI->SetActiveCursor(isAt(InputMode::NumSelect));
	item::PointAt(*_closeButton, isAt(InputMode::Back));
	item::PointAt(*_craftButton, isAt(InputMode::Submit));
	item::ShowPadButton(*_craftButton, OPERATEGUIDEBUTTONPARAM::Plus);
}

void FeedingMachineCraft::SetActiveTouch(bool active) {
	MachineWindow::SetActiveTouch(active);
	_list->SetActiveTouch(active);
	_numSelectUI->SetActiveTouch(active);
	_craftButton->SetActiveTouch(active);
}

void FeedingMachineCraft::OnClickCraft() {
	// Needed besides the disabled button, because the start action and the pad's submit call this
	// method directly.
	if (_order.GetTotalCraft() < 1) return;
	UIUtil::PlaySeUISubmit();
	SetWaiting(true);
	// The dialog's Fill reads this copy, so it must be set before Open.
	_dialog->SetData(_order);
	_dialog->Open();
	ShowPrompts(OPERATEGUIDEGROUP::FeedingCraft_List);
}

void FeedingMachineCraft::OnCraftStartDialogFinished() {
	_inputMode = InputMode::Submit;
	if (_dialog->IsCanceled()) {
		// Brings back the prompts that OnClickCraft replaced. The order is kept, so the player can
		// go on changing it.
		UpdateView();
		return SetWaiting(false);
	}
	// Started before Close, whose callback in the controller goes back to the selection.
	_order.Start();
	Close();
}

}
