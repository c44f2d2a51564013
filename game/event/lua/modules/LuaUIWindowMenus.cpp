// The menus that scripts open through "UIWindow".

#include "game/barn/AnimalHouseManager.h"
#include "game/barn/AnimalHouseManagerImpl.h"
#include "game/barn/notes/AnimalNoteManager.h"
#include "game/contests/TournamentManager.h"
#include "game/contests/riding/RidingTournament.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/event/lua/LuaBinding.h"
#include "game/event/lua/modules/LuaUIWindowModule.h"
#include "game/farm/compost/CompostMenuController.h"
#include "game/items/ItemInfo.h"
#include "game/items/box/DeliveryBoxController.h"
#include "game/items/box/HonestyBoxController.h"
#include "game/items/box/HonestyBoxInfo.h"
#include "game/items/box/MailboxController.h"
#include "game/items/quest/BulletinBoardUI.h"
#include "game/items/quest/DeliveryUIController.h"
#include "game/items/quest/VolunteerReceiveMenu.h"
#include "game/items/shop/ItemShopMenuController.h"
#include "game/items/ui/ItemBagMenuManager.h"
#include "game/items/ui/StorageController.h"
#include "game/masterdata/TableAccessor.h"
#include "game/mine/MineSelectFloorIUI.h"
#include "game/production/cooking/CookingController.h"
#include "game/production/feeding/FeedingMachineController.h"
#include "game/production/fertilizer/FertilizerController.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/title/home/DresserSelectUI.h"
#include "game/ui/title/options/OptionMenuManager.h"
#include "game/ui/widget/UICancelPanel.h"
#include "masterdata/ItemParam.h"
#include "masterdata/ShopParam.h"
#include "masterdata/SoundFileKeys.h"
#include "masterdata/UIAssetPathKeys.h"

namespace Kestle::Lua {

namespace {

using Path = UIASSETPATH;
using NoteType = ui::AnimalNoteManager::AnimalNoteType;
using FeedingMode = feeding::FeedingMachineController::Category;
using BagType = ItemBagMenuManager::ItemBagType;

// Both ends count. The whole hour of 14 is let in, so the box can be used from 6:00 to 14:59.
constexpr int32_t HONESTY_FIRST_HOUR = 6, HONESTY_LAST_HOUR = 14;

// Chooses the kind of notes by the house the player is in. Without a house manager there is no
// house to ask, and the normal notes are used.
NoteType NotesOfThisHouse() {
	const auto house = AnimalHouseManager::InstanceImpl();
	if (!house) return NoteType::Normal;
	return house->HouseType() == farm::HouseType::MyHouse ? NoteType::MyHouse : NoteType::AnimalHouse;
}

} // namespace

// For menus with a plain Initialize() and an Open that takes the arguments. If the window cannot
// be made, nothing is opened and the mark is not set. Menus that are set up differently repeat
// these steps by hand, as the mine and the animal notes do.
template <class T, class... Arguments>
void LuaUIWindowModule::OpenMenu(Id<UIASSETPATH> path, Arguments... arguments) {
	const Ref<T> menu = Make<T>(path);
	if (!menu) return;
	menu->Initialize();
	menu->Open(arguments...);
	SetMark();
}

// A missing window counts as closed, so a script that waits for the end is not held up when the
// menu could not be made. It suits menus that outlast their closing and are released by a call of
// their own, such as DeleteDressUp.
template <class T>
bool LuaUIWindowModule::IsClosed(Id<UIASSETPATH> path) const {
	const Ref<T> menu = Window<T>(path);
	return !menu || menu->IsClosed();
}

// The house, the boxes, the shops and the mine.

void LuaUIWindowModule::RegisterMenus(Binding& window) {
	using Self = LuaUIWindowModule;
	// Captures nothing and is copied into the bindings below. They outlive this function, so a
	// capture by reference would dangle.
	const auto openBag = [](BagType type) {
		ItemBagMenuManager::Instance()->Open(type);
		SetMark();
	};
	window.Static("OpenBag", openBag)
		.Static("OpenBagEvaluation", [=] { openBag(BagType::Evaluation); })
		.Static("IsClosedBag", [] { return ItemBagMenuManager::Instance()->IsClosed(); })
		.Static("OpenStorage",
				[](int32_t category) {
					StorageController::Instance()->Open(category);
					SetMark();
				})
		.Static("IsCloseStorage", [] { return StorageController::Instance()->IsClose(); })
		.Static("OpenSaveMenu",
				[](bool isSleep) {
					OptionMenuManager::Instance()->OpenEventSaveMenu(isSleep);
					SetMark();
				})
		.Static("IsClosedSaveMenu", [] { return !OptionMenuManager::Instance()->IsEvantSave(); })
		.Static("OpenCooking", [this] { OpenMenu<cooking::CookingController>(Path::CookSet); })
		.Static("IsClosedCooking", [this] { return IsGone(Path::CookSet); })
		.Static("OpenDressUp", [this] { OpenMenu<DresserSelectUI>(Path::DresserSelectUI); })
		.Static("FinishedDressUp", [this] { return IsClosed<DresserSelectUI>(Path::DresserSelectUI); })
		.Static("DeleteDressUp", [this] { Release(Path::DresserSelectUI); })
		.Static("OpenMailbox", [this] { OpenMenu<MailboxController>(Path::MailboxMenu); })
		.Static("IsClosedMailBox", [this] { return IsGone(Path::MailboxMenu); })
		.Static("OpenDeliverybox", [this] { OpenMenu<DeliveryBoxController>(Path::DeliveryboxMenu); })
		.Static("IsClosedDeliveryBox", [this] { return IsGone(Path::DeliveryboxMenu); })
		.Function("OpenHonestybox", &Self::OpenHonestybox)
		.Static("IsClosedHonestyBox",
				[this] { return !UIManager::Instance()->IsShowingCommonDialog() && IsGone(Path::HonestyboxMenu); })
		.Static("OpenItemShop",
				[this](SHOPPARAM::Defs shopIdx, int32_t buySell) {
					// The script's 0 becomes true, and other values become false.
					OpenMenu<shop::ItemShopMenuController>(Path::ShopSet, shopIdx, buySell == 0);
				})
		.Static("IsClosedItemShop", [this] { return IsGone(Path::ShopSet); })
		.Function("OpenMineEnterUI", &Self::OpenMineEnterUI)
		.Function("MineIsEnterUIOpened", &Self::MineIsEnterUIOpened)
		.Function("MineIsFloorSelected", &Self::MineIsFloorSelected)
		.Function("CloseMineEnterUI", &Self::CloseMineEnterUI);
}

// Opens either the box or a dialog that tells why not. The matching IsClosedHonestyBox therefore
// checks for a common dialog as well as for the window.
void LuaUIWindowModule::OpenHonestybox() {
	const int32_t hour = EnvironmentManager::Instance()->TimeSchedule().Hour();
	const bool isUsed = GameInfo::Instance()->HonestyBoxInfo().HasProducts();
	// Products in the box rule it out at any hour, and that message goes first. An empty box at 15
	// gives NotUseTime; a filled one gives Used, at 10 as at 15.
	if (!isUsed && hour >= HONESTY_FIRST_HOUR && hour <= HONESTY_LAST_HOUR)
		return OpenMenu<HonestyBoxController>(Path::HonestyboxMenu);
	SetMark();
	UIManager::Instance()->OpenCommonDialog(
		isUsed ? COMMONDIALOGPARAM::HonestyBox_Used : COMMONDIALOGPARAM::HonestyBox_NotUseTime, Await());
}

void LuaUIWindowModule::OpenMineEnterUI(Id<MINEPARAM> mineParam) {
	// Input goes to the UI before the menu is made and stays there even if that fails.
	// CloseMineEnterUI is what hands it back to the player, so a script has to call it in either
	// case.
	InputSystemManager::Instance()->SwitchCurrentActionMap(InputSystemManager::ActionSetId::UI);
	const auto menu = Make<MineSelectFloorIUI>(Path::MineFloorSelect);
	if (!menu) return;
	menu->Init();
	menu->Open(mineParam);
	SetMark();
}

bool LuaUIWindowModule::MineIsEnterUIOpened() const {
	using State = MineSelectFloorIUI::State;
	const auto menu = Window<MineSelectFloorIUI>(Path::MineFloorSelect);
	return menu && (menu->CurrentState() == State::Initialize || menu->CurrentState() == State::Finished);
}

bool LuaUIWindowModule::MineIsFloorSelected() const {
	// Without a window nothing counts as selected.
	const auto menu = Window<MineSelectFloorIUI>(Path::MineFloorSelect);
	return menu && menu->Selected();
}

void LuaUIWindowModule::CloseMineEnterUI() {
	// The menu releases its own things while its window still exists; only then is the window let
	// go. Input returns to the player even when no menu was found.
	if (const auto menu = Window<MineSelectFloorIUI>(Path::MineFloorSelect)) menu->Release();
	Release(Path::MineFloorSelect);
	InputSystemManager::Instance()->SwitchCurrentActionMap(InputSystemManager::ActionSetId::Player);
}

// The animals, the machines and the compost bin.

void LuaUIWindowModule::RegisterFarmMenus(Binding& window) {
	using Self = LuaUIWindowModule;
	// Written out because here the type goes to Initialize and Open takes nothing, the reverse of
	// OpenMenu.
	const auto openNotes = [this](NoteType type) {
		const auto notes = Make<ui::AnimalNoteManager>(Path::AnimalNotoSet);
		if (!notes) return;
		notes->Initialize(type);
		notes->Open();
		SetMark();
	};
	const auto openFeeding = [this](FeedingMode mode) {
		// A window that is still there is used again, so a script can go from Select to Craft or
		// Entrust on the same controller. It stays until DestroyFeedingMachine.
		auto menu = Window<feeding::FeedingMachineController>(Path::FeedingMenu);
		if (!menu) menu = Make<feeding::FeedingMachineController>(Path::FeedingMenu);
		if (!menu) return;
		menu->Initialize();
		menu->Open(mode);
		// Opening the craft page leaves the mark as it was.
		if (mode != FeedingMode::Craft) SetMark();
	};
	window.Static("OpenAnimalNote", [=] { openNotes(NotesOfThisHouse()); })
		.Static("OpenAnimalNote_HorseRiding",
				[=] {
					const auto race = tournament::TournamentManager::Instance()->RidingTournament();
					// Choice and cancel mark are reset before the check for an animal, so nothing
					// of an earlier visit remains even when the notes do not open.
					race->SetRideAnimal(-1);
					race->IsCancel = false;
					if (ui::AnimalNoteManager::IsAnimalExist(NoteType::HorseRiding, 0))
						openNotes(NoteType::HorseRiding);
				})
		.Static("OpenAnimalNote_Evaluation_AnimalHouse", [=] { openNotes(NoteType::Evaluation_AnimalHouse); })
		.Static("OpenAnimalNote_Evaluation_MyHouse", [=] { openNotes(NoteType::Evaluation_MyHouse); })
		.Static("IsClosedAnimalNote", [this] { return IsGone(Path::AnimalNotoSet); })
		.Function("OpenFertilizer", &Self::OpenFertilizer)
		.Static("IsClosedFertilizer", [this] { return IsGone(Path::CraftSet); })
		.Static("OpenFeeding", [=] { openFeeding(FeedingMode::Select); })
		.Static("OpenFeedingCraft", [=] { openFeeding(FeedingMode::Craft); })
		.Static("OpenFeedingEntrust", [=] { openFeeding(FeedingMode::Entrust); })
		.Static("IsClosedFeedingMachine",
				[this] { return IsClosed<feeding::FeedingMachineController>(Path::FeedingMenu); })
		.Static("DestroyFeedingMachine", [this] { Release(Path::FeedingMenu); })
		.Function("OpenCompost", &Self::OpenCompost)
		.Function("IsCloseCompost", &Self::IsCloseCompost)
		.Function("DestroyCompost", &Self::DestroyCompost);
}

void LuaUIWindowModule::OpenFertilizer() {
	// Receive is tried first, and the menu opens only if it returns false. After a true result no
	// window has been made here.
	if (!item::FertilizerController::Receive()) OpenMenu<item::FertilizerController>(Path::CraftSet);
}

void LuaUIWindowModule::OpenCompost() {
	// An existing window is initialized again instead of being made twice. A new one is placed
	// beside the cancel panel, under the same parent. There is no Open call: Initialize is the
	// last step before the mark.
	auto menu = Window<farm::CompostMenuController>(Path::SelectCompost);
	if (!menu)
		menu =
			Make<farm::CompostMenuController>(Path::SelectCompost, UIIngame::Instance()->CancelPanel().Host().Parent());
	if (!menu) return;
	menu->Initialize();
	SetMark();
}

bool LuaUIWindowModule::IsCloseCompost() const {
	// Cannot go through the IsClosed template, because this controller names its check isClose.
	const auto menu = Window<farm::CompostMenuController>(Path::SelectCompost);
	return !menu || menu->isClose();
}

void LuaUIWindowModule::DestroyCompost() {
	// The menu is asked to destroy itself instead of being released by path. The template is
	// released even when no window was found.
	if (const auto menu = Window<farm::CompostMenuController>(Path::SelectCompost)) menu->RequestDestroy();
	UIManager::Instance()->ReleaseTemplate(Path::SelectCompost);
}

// Requests.

void LuaUIWindowModule::RegisterRequestMenus(Binding& window) {
	// Looks the window up at each call, so no binding keeps hold of a menu that has been released.
	// Without a window the screen counts as closed but the delivery as not completed, so a script
	// must read IsDeliveryCompleted before it calls CloseDeliveryUI.
	const auto handIn = [this] { return Window<ui::DeliveryUIController>(Path::DeliverySelectSet); };
	window
		.Static(
			"OpenDeliveryUI",
			[this](Id<QUESTPARAM> questId) { OpenMenu<ui::DeliveryUIController>(Path::DeliverySelectSet, questId); })
		.Static("IsClosedDeliveryUI", [=] { return !handIn() || handIn()->IsFinished(); })
		.Static("IsDeliveryCompleted", [=] { return handIn() && handIn()->IsDeliveredCompleted(); })
		.Static("CloseDeliveryUI", [this] { Release(Path::DeliverySelectSet); })
		.Static("OpenVolunteerUI", [this] { OpenMenu<VolunteerReceiveMenu>(Path::VolunteerMenu); })
		.Static("IsClosedVolunteer", [this] { return IsClosed<VolunteerReceiveMenu>(Path::VolunteerMenu); })
		.Static("DetsroyVolunteerUI", [this] { Release(Path::VolunteerMenu); })
		.Static("OpenBulletBoard",
				[this] {
					// Made by hand because the board is set up with Init, which OpenMenu does not
					// call. It remains after closing until the script releases it.
					const auto board = Make<ui::BulletinBoardUI>(Path::BulletinBoardUI);
					if (!board) return;
					board->Init();
					board->Open();
					SetMark();
				})
		.Static("IsClosedBulletBoard", [this] { return IsClosed<ui::BulletinBoardUI>(Path::BulletinBoardUI); })
		.Static("DetsroyBulletBoard", [this] { Release(Path::BulletinBoardUI); });
}

} // namespace Kestle::Lua
