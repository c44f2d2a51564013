/*
 * Runs the fertiliser machine's menu and settles its orders. Open pauses the game, then shows the
 * recipes if the machine is free, or else asks whether to cancel the present order. A confirmed
 * cancel goes through only if the bag can take everything back, and leads on to the recipes. The
 * other paths end in Release, which closes the whole menu. Receive, the bag check and the cancel
 * are static and work on the order stored in HomeCraftInfo, so they need no open menu.
 */
#include "game/production/fertilizer/FertilizerController.h"

#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/items/ItemInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/production/ProductionUtil.h"
#include "game/production/fertilizer/FertilizerRecipes.h"
#include "game/services/message/MessageManager.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/UIManager.h"
#include "masterdata/CommonDialogParam.h"
#include "masterdata/ItemParam.h"
#include "masterdata/SoundFileKeys.h"
#include "masterdata/UIAssetPathKeys.h"

namespace item {

using production::SLOT_NUM;
using Order = craft::HomeCraftInfo::CraftFertilizerData;

namespace {

craft::HomeCraftInfo& Machine() { return GameInfo::Instance()->HomeCraftInfo(); }

void TakeFinished(Order& order) {
	// Kept in a local so that the same number is marked as received, handed out and counted as
	// harvest.
	const int32_t finished = order.FinishedNum();
	order.ItemReceived(finished);
	production::HandOut(order.Product(), finished, true);
	Items().AddItemHarvestCount(order.Product(), finished);
}

}

bool FertilizerController::Receive() {
	// This is a copy, so the machine's record changes only when it is written back below.
	Order order = Machine().GetFertilizerData();
	if (!order.CanReceive) return false;
	TakeFinished(order);
	// A completed order makes way for a blank one. Otherwise the copy goes back with the pick-up
	// noted in it, and the machine works on.
	Machine().SetFertilizerData(order.Completed ? Order() : order);
	const bool isFine = TableAccessor::ItemParam()->quality(order.Product()) > 0;
	SoundManager::Instance()->PlaySe(isFine ? SOUNDFILE::SE_025 : SOUNDFILE::SE_024);
	return true;
}

bool FertilizerController::CheckReturnItemCanAddInBag() {
	Order order = Machine().GetFertilizerData();
	std::vector<ItemId> items{order.Product()};
	std::vector<int32_t> counts{order.FinishedNum()};
	// Marks the finished products on the copy alone, as TakeFinished does in CancelCraft, so that
	// both read the leftover inputs from an order in the same condition.
	order.ItemReceived(order.FinishedNum());
	for (int32_t slot = 0; slot < SLOT_NUM; slot++) {
		items.push_back(order.UsedInput(slot).item);
		counts.push_back(order.RemainAmount[slot]);
	}
	return Items().CheckCanAddAllItems(items, counts, InventoryType::Itembag);
}

void FertilizerController::CancelCraft() {
	// The copy must come before the reset, because the product and the leftover inputs are read
	// from it afterwards.
	Order order = Machine().GetFertilizerData();
	Machine().ResetFertilizer();
	TakeFinished(order);
	for (int32_t slot = 0; slot < SLOT_NUM; slot++)
		ItemInfo::AddItemToBagImpl(order.UsedInput(slot).item, order.RemainAmount[slot], false, true, false);
}

COMPONENT(FertilizerController)
void FertilizerController::Publish(Publisher& menu) { menu.Required("recipes", &FertilizerController::_recipes); }

void FertilizerController::Initialize() {
	_recipes->Initialize();
	// When the recipe window has closed, the menu has nothing more to show and ends.
	_recipes->Closed = [this] { Release(); };
}

void FertilizerController::Open() {
	UIUtil::PlaySeUIWindowOpen();
	PauseGame(UIPauseUtil::PauseType::ItemStrage, [this] {
		// The order is looked up once the backdrop is there, not when Open is called.
		if (Machine().GetFertilizerData().Exists())
			AskToCancel();
		else
			_recipes->Open();
	});
}

void FertilizerController::AskToCancel() {
	Msg::MessageManager::Instance()->SetArgMessage(NameOf(Machine().GetFertilizerData().Product()), 0);
	UIManager::Instance()->OpenCommonDialog(COMMONDIALOGPARAM::Craft_Cancel,
											{this, &FertilizerController::OnCancelAnswered});
}

void FertilizerController::OnCancelAnswered(DialogButton button) {
	if (button != DialogButton::Yes) return Release();
	// Checked before anything is changed, so with a full bag the order stays as it was and the
	// menu ends after the notice.
	if (!CheckReturnItemCanAddInBag()) {
		return UIManager::Instance()->OpenCommonDialog(COMMONDIALOGPARAM::Craft_Cancel_Disable,
													   [this](DialogButton) { Release(); });
	}
	CancelCraft();
	_recipes->Open();
}

void FertilizerController::Release() { MachineMenu::Release(UIASSETPATH::CraftSet); }

}
