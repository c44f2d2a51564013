/*
 * Lists the save slots and carries out a save or a load as a coroutine. Decided() filters the
 * press and starts Choose(), which runs Save() or Load(); both may wait in Confirm() for the slot
 * dialog, which UpdatePage() keeps going. A load that succeeds ends in LoadFinished(), which
 * closes the page and starts the game. What happened is kept in _isLoad and
 * _execBeforeDayFinished, which the manager reads, and clears through ForgetVisit() at the next
 * start.
 */
#include "game/ui/title/options/OptionSaveLoadMenu.h"

#include "engine/base/Time.h"
#include "engine/world/Publish.h"
#include "engine/world/Scene.h"
#include "engine/world/SceneObject.h"
#include "game/contests/TournamentManager.h"
#include "game/core/platform/AchievementManager.h"
#include "game/core/save/SaveDataManager.h"
#include "game/core/state/GameInfo.h"
#include "game/core/state/SystemDataInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/event/EventManager.h"
#include "game/field/PartMapManager.h"
#include "game/field/grass/InstancedGrassManager.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/drop/DropIconItemManager.h"
#include "game/mine/MineManager.h"
#include "game/player/PlayerInfo.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/scene/SceneChanger.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIUtil.h"
#include "game/ui/dialog/DialogButton.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/map/WorldMapManager.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/overlay/LoadingScreen.h"
#include "game/ui/title/TitleUI.h"
#include "game/ui/title/options/OptionMenuManager.h"
#include "game/ui/title/options/OptionSaveSlotDialog.h"
#include "game/ui/title/options/SaveSlotButton.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/CommonDialogParam.h"
#include "masterdata/EventList.h"
#include "masterdata/MENUOPENSTATETYPE.h"
#include "masterdata/MsgId.h"
#include "masterdata/OptionText.h"
#include "masterdata/PartMap.h"

COMPONENT(OptionSaveLoadMenu)
void OptionSaveLoadMenu::Publish(Publisher& page) {
	OptionMenuBase::Publish(page);
	page.Required("slots", &OptionSaveLoadMenu::_categoryButton);
	page.Required("cursor", &OptionSaveLoadMenu::_categoryCursor);
	page.Required("dialog", &OptionSaveLoadMenu::_optionSaveSlotDialog);
	page.Required("header", &OptionSaveLoadMenu::_headerText);
	page.Required("popUp", &OptionSaveLoadMenu::_popUp);
}

void OptionSaveLoadMenu::Initialize(IOptionMenuManager& manager) {
	_categoryList.Initialize(CategoryButtonList::Mode::Vertical, CategoryButtonList::ChangeType::DPad,
							 CategoryButtonList::DecideType::DecideButton, nullptr, nullptr, _categoryCursor);
	for (const auto& button : _categoryButton) {
		button->Init();
		_categoryList.Add(button);
	}
	_categoryList.SetListener(this);
	_categoryList.SetActiveEnableSameIdx(true);
	_optionSaveSlotDialog->Initialize();
	_popUp.Initialize();
	SetUp(manager, "Save_Load_In", "Save_Load_Out");
}

void OptionSaveLoadMenu::Open(bool isSave) {
	// Set before the base class opens the page, because the header and the check for refusal
	// depend on it.
	_isSave = isSave;
	OptionMenuBase::Open();
}

void OptionSaveLoadMenu::OnStarting() {
	_popUp.Hide();
	_headerText->SetText(Header());
	// Buttons are numbered by their position, so the index that the list reports in Decided() is
	// also the slot number.
	for (std::size_t slot = 0; slot < _categoryButton.size(); slot++) _categoryButton[slot]->Initialize(int(slot));
	// The choice outlives the visit: after a save into slot 2, the page next opens with slot 2
	// selected, for loading as well.
	_categoryList.SetCurrentIdx(_lastSaveLoadSlot, false, false);
	_categoryList.MovePadCursorCurrentImmidiate();
}

// Alone, the page has its name on its sign.
std::string OptionSaveLoadMenu::Header() const {
	const OptionMenuManager& menu = *OptionMenuManager::Instance();
	if (menu.FromMenuOpen()) return UIUtil::Message(_isSave ? MsgId::MENU_SAVE : MsgId::MENU_LOAD);
	return menu.IsSleepSave() ? UIUtil::Message(OptionText::SAVE_THEN_SLEEP) : "";
}

void OptionSaveLoadMenu::OnOpened() {
	// Tells the player at once that nothing can be done here. Decided() checks again, because the
	// page stays open after the message.
	if (IsRefused()) Work(Refuse());
}

void OptionSaveLoadMenu::UpdatePage() {
	OptionMenuBase::UpdatePage();
	// The dialog reads the gamepad only through this call, so it must run while Confirm() is
	// waiting too.
	_optionSaveSlotDialog->UpdateDialog();
	_popUp.Update();
}

void OptionSaveLoadMenu::UserInputs() {
	// The first press after the mouse only brings the cursor back: nobody saves where nothing was selected.
	if (!UIUtil::WasOnGamepad()) return;
	bool left, right;
	UIUtil::GetNavigationDirectionHorizontal(left, right);
	// A page shown alone has its close button to the right. In the main menu's tab the press goes
	// on to the list.
	if (right && !OptionMenuManager::Instance()->FromMenuOpen())
		_manager->ToBackButton();
	else
		_categoryList.UserInputs();
}

bool OptionSaveLoadMenu::IsDialog() const { return !_optionSaveSlotDialog->IsClosed(); }

void OptionSaveLoadMenu::OnClickBack() { _optionSaveSlotDialog->OnClickedCancel(); }

void OptionSaveLoadMenu::Changed(CategoryButtonList& list) {
	UIUtil::PlaySeUICursorMove();
	list.PointAtCurrent(true); // A click leaves no slot selected.
}

void OptionSaveLoadMenu::Decided(CategoryButtonList& list) {
	const int slot = list.GetCurrentIdx();
	// Whoever presses a button to be rid of the message doesn't mean to save again.
	if (IsBusy() || !_popUp.IsClosed()) return;
	if (IsRefused()) return Work(Refuse());
	// An empty slot can't be loaded, so the press is dropped without a sound or a message.
	if (!_isSave && !SystemDataInfo::Instance()->IsExistSaveData(slot)) return;
	UIUtil::PlaySeUISubmit();
	Work(Choose(slot));
}

// The buttons that lead out are grey from the question on, until a slot can be chosen again.
Task<> OptionSaveLoadMenu::Choose(int slot) {
	// Save() and Load() return normally on a refusal, a failure or a success, so the next line
	// turns the buttons on again in each case.
	co_await (_isSave ? Save(slot) : Load(slot));
	_manager->SetEnableBackButton(true);
}

// Turns the buttons on however the page is closed, even while a question has them greyed.
void OptionSaveLoadMenu::OnFinishing() { _manager->SetEnableBackButton(true); }

bool OptionSaveLoadMenu::IsRefused() const {
	return UIUtil::IsDisableMenu(_isSave ? MENUOPENSTATETYPE::OptionSave : MENUOPENSTATETYPE::OptionLoad) ||
		   MineManager::Instance()->IsCtrlRegistered() || tournament::TournamentManager::Instance()->IsBusy();
}

Task<> OptionSaveLoadMenu::Refuse() { co_await Ask(COMMONDIALOGPARAM::Option_CannotSaveLoad); }

Task<bool> OptionSaveLoadMenu::Confirm(int slot) {
	// The flag is shared with the callback, so it stays valid for the dialog even if this
	// coroutine is gone before the dialog closes. It starts as false, so nothing but an explicit
	// Yes agrees.
	const auto agrees = std::make_shared<bool>(false);
	_optionSaveSlotDialog->Open(_isSave, slot,
								[agrees](DialogButton button) { *agrees = button == DialogButton::Yes; });
	// Comes after Open(), because this call also renames cancel in the guide, and the manager asks
	// IsDialog() for that.
	_manager->SetEnableBackButton(false);
	co_await Until([&] { return !IsDialog(); });
	co_return *agrees;
}

// Saving

Task<> OptionSaveLoadMenu::Save(int slot) {
	const auto saves = SaveDataManager::Instance();
	// A slot that isn't taken is saved into without a question. The slot is remembered only below
	// this line, so answering No leaves the old selection.
	if (saves->IsSlotTaken(slot) && !co_await Confirm(slot)) co_return;
	_lastSaveLoadSlot = slot;
	AlwaysOnDisplayUIContainer::LoadingIcon().PlayAndOthersPause(CommonTweenID::IN);
	// Must end before SaveGameData() for the save to hold the next morning. The flag lets it run
	// once a visit: a second save, say into another slot, doesn't end a further day.
	if (OptionMenuManager::Instance()->IsSleepSave() && !_execBeforeDayFinished) co_await BeforeDayFinish();

	saves->SetSaveDataIdx(slot);
	saves->SaveGameData();
	// Goes on until the time is up and the saving is done. A save of 0.4 seconds keeps the icon
	// for 1.5, and one of 3 seconds keeps it for 3. The time is unscaled, so a stopped game clock
	// can't hold it up.
	for (float savingTime = 0; savingTime <= SAVING_TIME || saves->IsSavingOrLoading();) {
		co_await NextFrame();
		savingTime += Time::UnscaledDelta();
	}
	AlwaysOnDisplayUIContainer::LoadingIcon().PlayAndOthersPause(CommonTweenID::OUT);

	// Redraws the slot before the result is checked, so it is refreshed after a failure too.
	_categoryButton[std::size_t(slot)]->Initialize(slot);
	if (saves->HasFailed()) co_return co_await Tell(OptionText::SAVE_FAILED);
	_popUp.Open(MsgId::SAVE_DONE);
}

// A game that is saved in bed is saved as the next morning.
Task<> OptionSaveLoadMenu::BeforeDayFinish() {
	_execBeforeDayFinished = true;
	EnvironmentManager::Instance()->SetSleepSaveFlag(true);
	co_await EnvironmentManager::Instance()->FinishedOneDayImpl(true);
	// LoadFinished() tests this flag to decide whether the morning's event has to follow.
	GameInfo::Instance()->SleepOnBed = true;
}

// Loading

Task<> OptionSaveLoadMenu::Load(int slot) {
	// Unlike a save, a load always asks, since it replaces the running game whatever the slot
	// holds.
	if (!co_await Confirm(slot)) co_return;
	_lastSaveLoadSlot = slot;
	co_await AlwaysOnDisplayUIContainer::LoadingScreen().Open();

	const auto saves = SaveDataManager::Instance();
	saves->SetSaveDataIdx(slot);
	saves->LoadGameData();
	co_await Until([&] { return !saves->IsSavingOrLoading(); });
	// On success the loading screen stays up while the new game starts. Only a failure closes it
	// here, and does so first, so that the message can be seen.
	if (!saves->HasFailed()) co_return LoadFinished();

	co_await AlwaysOnDisplayUIContainer::LoadingScreen().Close();
	co_await Tell(OptionText::LOAD_FAILED);
}

void OptionSaveLoadMenu::LoadFinished() {
	const auto scenes = scene::SceneChanger::Instance();
	const bool isFromTitle = OptionMenuManager::Instance()->IsTitleLoad();
	// From here the manager's IsLoad() is true: its Close() then ends without waiting for the
	// slide, and a page shown alone hands input to the player's action set.
	_isLoad = true;
	CloseOneFrame();
	// Only a game in progress has its scene cleared; from the title, TitleUI is told instead when
	// the new scene has loaded.
	if (!isFromTitle) scenes->ClearScene();
	scenes->GoIngame();
	if (isFromTitle) Scene::LoadedNotice().Subscribe(&TitleUI::SceneLoaded);

	GameInfo& game = *GameInfo::Instance();
	UIIngame::Instance()->OnLoadFinished();
	DropIconItemManager::Instance()->OnLoadSaveData();
	EnvironmentManager::Instance()->OnLoadFinished();
	game.OnLoadFinished();
	EnvironmentManager::Instance()->OnBeforeRequestFastTravel();
	PartMapManager::Instance()->RequestFastTravel(PARTMAP::Defs(game.PlayerInfo().CurPartMap), false);
	gimmick::GimmickManager::Instance()->OnLoadFinished();
	grass::InstancedGrassManager::Instance()->OnLoadFinished();
	evet::EventManager::Instance()->OnLoadFinished();
	WorldMapManager::Instance()->OnLoadFinished();
	SoundManager::Instance()->OnLoadFinished();
	AchievementManager::Instance()->OnLoadFinished();
	InputSystemManager::Instance()->ReflectOptionData();
	// Runs detached, and the function is static, so it doesn't depend on the page, which is
	// already closed.
	if (game.SleepOnBed) LoadFinishedEvent().Forget();
}

// A game that was saved in bed goes on with its morning.
Task<> OptionSaveLoadMenu::LoadFinishedEvent() {
	AlwaysOnDisplayUIContainer::LoadingScreen().SetLoadingFadeLock(true);
	// The event is added only when the part map manager has finished the fast travel requested in
	// LoadFinished().
	co_await Until([] { return !PartMapManager::Instance()->IsRunning(); });
	evet::EventManager::Instance()->AddEventAfterEventEnd(EVENTLIST::MorningAnnounce);
}
