/*
 * Runs the feed machine's menu as a small state machine. ChangeState stores the new state and
 * opens the page or dialog that belongs to it, and the callback set for that page or dialog picks
 * the state that follows, so control comes back to the selection until the player leaves. The
 * static methods collect finished feed and undo a running order, working on the FeedingInfo kept
 * in GameInfo. Open takes the input and stops the clock, and reaching Finished gives both back.
 */
#include "game/production/feeding/FeedingMachineController.h"

#include "engine/world/Publish.h"
#include "game/barn/AnimalHouseManager.h"
#include "game/barn/AnimalHouseManagerImpl.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/event/EventManager.h"
#include "game/items/ItemInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/production/feeding/FeedingAnimController.h"
#include "game/production/feeding/FeedingMachineCraft.h"
#include "game/production/feeding/FeedingMachineEntrust.h"
#include "game/ui/UIManager.h"
#include "masterdata/CommonDialogParam.h"
#include "masterdata/EventFlag.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MsgId.h"

#include <algorithm>

namespace feeding {

namespace {

FeedingInfo& Machine() { return GameInfo::Instance()->FeedingInfo(); }

}

COMPONENT(FeedingMachineSelectMenu)

void FeedingMachineSelectMenu::Fill() {
	// MenuType doubles as the button index, and SelectType casts the selected index back, so the
	// enum's order must match the buttons.
	ShowButton(int32_t(MenuType::Refil), GameInfo::Instance()->GetEventFlag(EVENTFLAG::Flag_61));
	ButtonMenu::Fill();
	UIUtil::PlaySeUIWindowOpen();
}

bool FeedingMachineController::ObtainFeedingItem() {
	if (Machine().GetFeedingCraftData()._feedingNum < 1) return false;
	const int32_t finished = Machine().FinishedNum();
	Machine().RemoveMaterialNum(finished);
	if (finished < 1) return false;
	// Worked out before the finished feed is added, or that feed would count twice. With a
	// capacity of 100, 95 in the store and 10 finished, 5 go into the bag.
	const int32_t surplus = Machine().GetFeedingEntrustData() + finished - FeedingInfo::GetCapacity();
	Machine().AddFeedingEntrustData(finished);
	item::ItemInfo::AddItemToBagImpl(ITEMPARAM::Food_01, surplus, false, true, false);
	item::Items().AddItemHarvestCount(ITEMPARAM::Food_01, finished);
	return true;
}

bool FeedingMachineController::IsObtainCancelItem() {
	std::array<item::ItemId, FeedingInfo::MATERIAL_NUM> items;
	std::array<int32_t, FeedingInfo::MATERIAL_NUM> counts;
	for (int32_t row = 0; row < FeedingInfo::MATERIAL_NUM; row++) {
		items[row] = FeedingOrder::MaterialOf(row);
		counts[row] = Machine().GetMaterialNum(row);
	}
	// Asks about all materials in one call, since CancelCraft returns them together; items and
	// counts pair up by row.
	return item::Items().IsObtainItems(items, counts, item::InventoryType::Itembag);
}

void FeedingMachineController::CancelCraft() {
	// Reads the held amounts, so it has to run before ResetMaterialNum clears them.
	for (int32_t row = 0; row < FeedingInfo::MATERIAL_NUM; row++)
		item::ItemInfo::AddItemToBagImpl(FeedingOrder::MaterialOf(row), Machine().GetMaterialNum(row), false, true,
										 false);
	Machine().SetFeedingCraftData({});
	Machine().ResetMaterialNum();
}

COMPONENT(FeedingMachineController)
void FeedingMachineController::Publish(Publisher& menu) {
	menu.Required("selection", &FeedingMachineController::_feedingSelectmenu);
	menu.Required("craft", &FeedingMachineController::_feedingCtaft);
	menu.Required("entrust", &FeedingMachineController::_feedingEntrust);
}

void FeedingMachineController::Initialize() {
	_feedingSelectmenu->Initialize();
	// Choosing only closes the menu. The next state is picked in Closed, which serves a choice and
	// a cancel alike.
	_feedingSelectmenu->Chosen = [this](int32_t) { _feedingSelectmenu->Close(); };
	_feedingSelectmenu->Closed = [this] { ChangeState(StateAfterSelection()); };
	_feedingCtaft->Initialize();
	_feedingCtaft->Closed = [this] {
		_isCancel = _feedingCtaft->IsCanceled();
		ChangeState(State::Selecting);
	};
	_feedingEntrust->Initialize();
	_feedingEntrust->Closed = [this] {
		_isCancel = false;
		ChangeState(State::Selecting);
	};
	_isCancel = false;
}

// The clock stands, so that no feed is finished between a question and its answer.
void FeedingMachineController::Open(Category) {
	Hold().TakeInput();
	Hold().StopClock(TimeLockId::UI);
	ChangeState(State::Selecting);
}

void FeedingMachineController::OnUpdate() {
	// Finishing lasts until the next update, so a Close from inside a callback does not make
	// IsClosed true at once.
	if (_state == State::Finishing) ChangeState(State::Finished);
}

void FeedingMachineController::ChangeState(State state) {
	const auto screens = UIManager::Instance();
	// Set before the switch because OnChangeSupplying may call ChangeState again; a later
	// assignment would overwrite the state from that inner call.
	_state = state;
	switch (state) {
	case State::Selecting:
		return _feedingSelectmenu->Open();
	case State::Supplying:
		return OnChangeSupplying();
	case State::Craft:
		return _feedingCtaft->Open();
	case State::Entrust:
		return _feedingEntrust->Open();
	case State::CraftWorningDialog:
		return screens->OpenCommonDialog(COMMONDIALOGPARAM::Feeding_Cancel,
										 {this, &FeedingMachineController::OnCancelAnswered});
	case State::CancelWorningDialog:
		_isCancel = true;
		return screens->OpenCommonDialog(COMMONDIALOGPARAM::Feeding_Cancel_Disable,
										 [this](DialogButton) { ChangeState(State::Finished); });
	case State::Finished:
		return Hold().GiveBack();
	default:
		return;
	}
}

// The cancel is tested first, as the selected type counts only after a real choice. What remains
// after Refil and PutInOut is Make: without a running order it opens the craft page, otherwise it
// offers to cancel that order, or says that it can't when the bag lacks room.
FeedingMachineController::State FeedingMachineController::StateAfterSelection() const {
	using enum FeedingMachineSelectMenu::MenuType;
	if (_feedingSelectmenu->IsCanceled()) return State::Finishing;
	if (_feedingSelectmenu->SelectType() == Refil) return State::Supplying;
	if (_feedingSelectmenu->SelectType() == PutInOut) return State::Entrust;
	if (Machine().GetFeedingCraftData()._feedingNum < 1) return State::Craft;
	return IsObtainCancelItem() ? State::CraftWorningDialog : State::CancelWorningDialog;
}

void FeedingMachineController::OnChangeSupplying() {
	const Ref<SceneObject> model = evet::EventManager::Instance()->Target();
	const auto barn = AnimalHouseManager::InstanceImpl();
	if (!model || !barn) return ChangeState(State::Selecting);
	const bool hasFeed = Machine().GetFeedingEntrustData() > 0;
	// Both refusals lead back to the selection; hasFeed decides which message is shown.
	if (!hasFeed || !barn->HasEmptyFoodSlot()) {
		return UIManager::Instance()->OpenCommonDialog({
			.text = item::Message(hasFeed ? MsgId::FEEDING_SLOT_ALL_FULL : MsgId::FEEDING_NO_ENTRUST),
			.type = DialogType::OK,
			.defaultButton = DialogButton::OK,
			.closed = [this](DialogButton) { ChangeState(State::Selecting); },
		});
	}
	// The troughs are filled before the animation is looked up, so a model without the component
	// loses only the show.
	std::vector<Ref<farm::FoodSlot>> slots = barn->FillupFood();
	if (const auto motions = model->GetBelow<FeedingAnimController>()) motions->Shoot(std::move(slots));
	Close();
}

void FeedingMachineController::OnCancelAnswered(DialogButton button) {
	// An answer other than Yes leaves the order running and marks the menu as cancelled.
	if (button == DialogButton::Yes)
		CancelCraft();
	else
		_isCancel = true;
	ChangeState(State::Selecting);
}

}
