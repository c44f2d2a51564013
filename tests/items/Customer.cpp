/*
 * Sets up a game with an empty bag and a fixed purse and plays it with the device that the test
 * parameter names. Operate() sends the input, Appears() and the talking methods wait for what it
 * brings, and ExpectTheFieldBack() checks that the player is in control again. Pauses between the
 * steps let windows come and go before the next input.
 */
#include "tests/items/Customer.h"

#include "game/debug/play/ScreenReader.h"
#include "game/environment/EnvironmentManager.h"
#include "game/field/PartMapManager.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/ModelViewerManager.h"
#include "game/ui/hud/UIIngame.h"
#include "masterdata/FastTravelKeys.h"
#include "masterdata/ItemCategoryGroup.h"
#include "masterdata/TipsDialogParam.h"

using item::Items;

Customer::Customer(const std::string& words) : game("at=46/0," + words) {
	game.SetDevice(GetParam());
	if (IsPad()) game.Press(PadButton::RightStickPress);
	// Tips that have a flag are marked as shown beforehand, so that they don't come up in the
	// middle of a test. A flag of 0 means there is none to set.
	for (const TIPSDIALOGPARAM& tip : *TableAccessor::TipsDialogParam()) {
		if (tip.showFlag) game.Game().SetEventFlag(tip.showFlag, true);
	}
	EmptyTheBag();
}

void Customer::EmptyTheBag() {
	for (const auto group : {ITEMCATEGORYGROUP::Items, ITEMCATEGORYGROUP::Foods, ITEMCATEGORYGROUP::Materials}) {
		for (const auto place : {item::InventoryType::Itembag, item::InventoryType::Storage}) {
			for (const item::HaveItemData stack : Items().GetCategoryGroupInventoryData(group, place).HaveItemList()) {
				// RemoveItem takes all there is when asked for more, so one call with this large
				// number clears the item from that place.
				if (!stack.IsEmpty()) Items().RemoveItem(stack._id, 99'999, place);
			}
		}
	}
	// Adds the difference, which is negative for a fuller purse: 1,500 gets -500.
	Items().AddMoney(PURSE - Items().GetMoney());
}

void Customer::Give(item::ItemId item, int32_t count) { item::ItemInfo::AddItemToBagImpl(item, count, false, false); }

// Only the list for the current device is read, so the two may differ in length, and an empty one
// means that device has nothing to do here.
void Customer::Operate(std::initializer_list<PadButton> buttons, std::initializer_list<const char*> taps) {
	for (std::size_t i = 0; i < (IsPad() ? buttons.size() : taps.size()); i++) {
		if (IsPad())
			game.Press(buttons.begin()[i]);
		else
			game.Tap(taps.begin()[i]);
		game.Seconds(0.5f);
	}
}

void Customer::Appears(const char* name) {
	game.WaitFor(name);
	game.Seconds(0.8f);
}

void Customer::GoTo(FASTTRAVEL::Defs place) {
	PartMapManager::Instance()->RequestFastTravel(place);
	game.AwaitArrival();
}

void Customer::Use(const char* thing) {
	// The walk needs the stick, so the pad is used for it whatever the parameter says, and the
	// test's own device is set again before the thing is used.
	game.SetDevice(Playtester::Device::Pad);
	game.WalkTo(game.Find(thing).Position() + Vector3(0, 0, 2));
	game.SetDevice(GetParam());
	game.Seconds(1);
	game.Use(thing);
}

void Customer::TalkUntil(const char* shown) {
	const auto shows = [&] { return bool(ScreenReader::FindVisible(shown)); };
	// Looks before each press, so nothing is confirmed once the wanted text is there. After 20
	// lines it gives up and leaves the failing to Appears().
	for (int lines = 0; lines < 20 && !game.Within(2, shows); lines++) game.Confirm();
	Appears(shown);
}

void Customer::TalkToTheEnd() {
	for (int lines = 0; lines < 20 && !game.Within(2, [] { return !Farmer::IsWorking(); }); lines++) game.Confirm();
	ExpectTheFieldBack();
}

void Customer::ExpectTheFieldBack() {
	game.Seconds(1);
	EXPECT_FALSE(Farmer::IsWorking());
	EXPECT_FALSE(UIIngame::Instance()->IsHide());
	EXPECT_FALSE(ModelViewerManager::Instance()->IsExistModel()); // Its light would stay.
	EXPECT_EQ(InputSystemManager::Instance()->GetTopPriorityActionSetId(), InputSystemManager::ActionSetId::Player);
	// Any change of time will do: it shows that the clock is no longer held.
	const TimeInfo before = game.Game().Time();
	game.WaitUntil("the clock goes on", [&] { return game.Game().Time() != before; });
}
