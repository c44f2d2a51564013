/*
 * Runs the stall's selling screen on top of SellingScreen: the overrides here answer its questions
 * from the HonestyBoxInfo, which owns the slots. Put and Take change those slots, GetItemData
 * turns them into a list to draw, and ShowBox keeps the decide button in step. The player leaves
 * either through OnDecideButton, which confirms the goods, or through OnBack, which returns them
 * and clears the box.
 */
#include "game/items/box/HonestyBoxController.h"

#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/items/ItemInfo.h"
#include "game/items/box/HonestyBoxInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/items/ui/SwitchableQuestion.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "masterdata/ItemParam.h"
#include "masterdata/ScrollButtonListParam.h"

namespace {

HonestyBoxInfo& Box() { return GameInfo::Instance()->HonestyBoxInfo(); }

}

COMPONENT(HonestyBoxView)

void HonestyBoxView::OnCreate() {
	Filter = [](item::ItemId) { return true; }; // Any filter leaves the empty slots out.
}

// The list is rebuilt on each call. Empty slots are copied too, so the first number of an entry is
// also its index in the box. The returned span points into _slots and holds only until the next
// call.
std::span<const item::HaveItemData> HonestyBoxView::GetItemData(item::CategoryGroup) {
	_slots.clear();
	for (const auto& slot : Box().GetHonestyBoxData())
		_slots.push_back({int32_t(_slots.size()), slot.ItemID, slot.PlayerUseNum});
	return _slots;
}

COMPONENT(HonestyBoxController)
void HonestyBoxController::Publish(Publisher& screen) {
	SellingScreen::Publish(screen);
	screen.Required("theme", &HonestyBoxController::_requestText);
	screen.Required("decide", &HonestyBoxController::_decideButton);
}

void HonestyBoxController::Initialize() {
	SellingScreen::Initialize(SCROLLBUTTONLISTPARAM::StorageItemList, SCROLLBUTTONLISTPARAM::HonestyBoxSlots);
	_decideButton->Init([this](int) { OnDecideButton(); });
	_requestText->SetText(Box().Theme().CalcThemeString());
}

int32_t HonestyBoxController::RoomInBox(item::ItemId id) const { return Box().GetRemainCapacityOfItem(id); }

// Without the stall's bonus, which only what sells will bring.
int32_t HonestyBoxController::UnitPrice(item::ItemId id) const { return TableAccessor::ItemParam()->deliver_money(id); }

COMMONDIALOGPARAM::Defs HonestyBoxController::RequestWarning() const {
	return COMMONDIALOGPARAM::Confirmation_IsQuestItem_To_Honesty;
}

void HonestyBoxController::Put(item::ItemId id, int32_t num) { Box().AddHonestyBoxData(id, num); }
void HonestyBoxController::Take(int32_t slot, int32_t num) { Box().RemoveHonestyBoxData(slot, num); }

void HonestyBoxController::ShowBox(int32_t) {
	// Empty slots are sorted last, so the first slot tells whether there are any goods at all.
	item::SetEnabled(*_decideButton, !Box().GetHonestyBoxData().front().IsEmpty());
}

void HonestyBoxController::OnDecideButton() {
	UIUtil::PlaySeUISubmit();
	ChangeState(State::Dialog);
	item::AskUnlessSwitchedOff(COMMONDIALOGPARAM::HonestyBox_DecideDialog, OPTIONDIALOGTYPE::HonestyBoxDecideDialog,
							   [this](bool isYes) {
								   if (!isYes) return ChangeState(State::ListSelect);
								   Box().DecideProductsItems();
								   Leave();
							   });
}

// What the bag has no room for falls to the ground.
void HonestyBoxController::OnBack() {
	// The goods are handed back before ResetData wipes the slots that hold them. With 10 laid out
	// and room for 7, ReturnToBag gives 7 and the other 3 take the second call.
	for (const auto& slot : Box().GetHonestyBoxData()) {
		if (slot.IsEmpty()) continue;
		if (const int32_t left = slot.PlayerUseNum - ReturnToBag(slot.ItemID, slot.PlayerUseNum))
			item::ItemInfo::AddItemToBagImpl(slot.ItemID, left, false, false, false);
	}
	Box().ResetData();
	Leave();
}
