/*
 * Runs the main menu as a state machine in which each tab has a state of its own. ChangeState
 * closes the page that is left, then enters the next page or pauses or resumes the game, and
 * ExternalUpdate moves on once fades and pages have finished. Opening goes from Starting to the
 * first page; closing goes from MenuClose through Finishing to Finished. Tab changes and the close
 * button are refused while a page is busy, and changed options put a dialog before both. A map
 * event enters by StartingMapEvent and MapEvent instead, and leaves by the same closing states.
 */
#include "game/ui/menu/MainMenuManager.h"

#include "engine/base/Text.h"
#include "engine/canvas/Canvas.h"
#include "engine/input/Gamepad.h"
#include "engine/input/InputActions.h"
#include "engine/navigation/Navigation.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/chara/CharacterBase.h"
#include "game/core/state/GameInfo.h"
#include "game/core/update/ISingletonBehaviourUpdate.h"
#include "game/core/util/ValueAnimation.h"
#include "game/environment/EnvironmentManager.h"
#include "game/event/talk/BustUpFade.h"
#include "game/field/PartMapManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/player/camera/CameraManager.h"
#include "game/services/input/InputTouchTarget.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIPauseUtil.h"
#include "game/ui/UIUtil.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/map/WorldMapManager.h"
#include "game/ui/menu/MainMenuPage.h"
#include "game/ui/menu/TipsMenuManager.h"
#include "game/ui/menu/calendar/CalenderManager.h"
#include "game/ui/menu/encyclopedia/EncyclopediaManager.h"
#include "game/ui/menu/happiness/HappinessViewManager.h"
#include "game/ui/menu/notes/NpcNoteManager.h"
#include "game/ui/menu/records/AssetsMenuManager.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/overlay/FadeManager.h"
#include "game/ui/overlay/LoadingScreen.h"
#include "game/ui/overlay/WipeManager.h"
#include "game/ui/title/options/OptionMenuManager.h"
#include "game/ui/widget/OperateGuideIcon.h"
#include "game/ui/widget/UIButtonBase.h"
#include "masterdata/MENUOPENSTATETYPE.h"
#include "masterdata/OperateGuideButtonParam.h"
#include "masterdata/UIParam.h"

#include <algorithm>
#include <cmath>
#include <optional>
#include <utility>

using State = MainMenuManager::State;
using ItemId = MainMenuTabItem::ItemId;

namespace {

constexpr float FADE_TIME = 0.1f; // Seconds in which the picture of the paused game comes and goes.
// Lies outside the tab indices 0 to 8, so the list has nothing to skip.
constexpr int NO_SKIPPED_TAB = -99;

// The state of each tab, by ItemId.
constexpr State PAGE_STATES[] = {State::Map,    State::Quest, State::Calender, State::NpcNote,  State::Encyclopedia,
								 State::Assets, State::Tips,  State::Option,   State::Happiness};
constexpr int TAB_COUNT = int(std::size(PAGE_STATES));

// Turns the state's position in the table into an ItemId, so State::Quest at index 1 gives ItemId
// 1. States that are no page, such as Starting or Finished, give nullopt, which callers use to
// tell whether a page is shown.
std::optional<ItemId> TabOf(State state) {
	const auto found = std::ranges::find(PAGE_STATES, state);
	if (found == std::end(PAGE_STATES)) return std::nullopt;
	return ItemId(found - PAGE_STATES);
}

// The page's singleton must exist already, since it is dereferenced at once. IsBusy and
// OnChangeTargetDevive ask for every tab's page, even for a tab that is hidden.
IMainMenuPage& PageOf(ItemId item) {
	switch (item) {
	case ItemId::Map:
		return *WorldMapManager::Instance();
	case ItemId::Quest:
		return *ui::QuestMenuManager::Instance();
	case ItemId::Calender:
		return *ui::CalenderManager::Instance();
	case ItemId::NpcNote:
		return *ui::NpcNoteManager::Instance();
	case ItemId::Encyclopedia:
		return *ui::EncyclopediaManager::Instance();
	case ItemId::Assets:
		return *ui::AssetsMenuManager::Instance();
	case ItemId::Tips:
		return *ui::TipsMenuManager::Instance();
	case ItemId::Option:
		return *OptionMenuManager::Instance();
	case ItemId::Happiness:
		return *ui::HappinessViewManager::Instance();
	}
	Fail("the main menu has no tab {}", int(item));
}

UIPauseUtil& Pause() { return *UIManager::Instance()->UIPauseUtil(); }

}

COMPONENT(MainMenuTabItem)
void MainMenuTabItem::Publish(Publisher& tab) {
	UITabButtonBase::Publish(tab);
	tab.Required("item", &MainMenuTabItem::_item);
}

COMPONENT(MainMenuManager)
void MainMenuManager::Publish(Publisher& menu) {
	menu.Required("frame", &MainMenuManager::_frame);
	menu.Required("tabs", &MainMenuManager::_tabButton);
	menu.Required("tabRoot", &MainMenuManager::_menuTabRoot);
	menu.Required("tabCursor", &MainMenuManager::_tabCursor);
	menu.Required("closeButton", &MainMenuManager::_closeButton);
	menu.Required("backgroundFlick", &MainMenuManager::_backGroundFlickTarget);
	menu.Required("tabFlick", &MainMenuManager::_categoryFlickTarget);
	menu.Required("buttonL", &MainMenuManager::_buttonL);
	menu.Required("buttonR", &MainMenuManager::_buttonR);
	menu.Required("guideUI", &MainMenuManager::_guideUI);
	menu.Optional("isEventMap", &MainMenuManager::IsEventMap);
}

void MainMenuManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::Normal, UpdatePriority::InValid, UpdatePriority::InValid);
}

void MainMenuManager::OnCreate() {
	SingletonBehaviour::OnCreate();
	const auto input = InputSystemManager::Instance();
	_playerOpenMenuButtonAction = input->GetActionMap(ActionSetId::Player)->Find("OpenFarmPad");
	_guideUI->Initialize();
	_guideUI->Close();
	SetUpTabs();
	_closeButton->Init({this, &MainMenuManager::OnClickClose});
	_backGroundFlickTarget->OnFlickCallback = {this, &MainMenuManager::OnFlickBackGround};
	input->OnChangedControlDevice().Subscribe({this, &MainMenuManager::OnChangeTargetDevive});
	// The menu begins hidden and without touch; PauseGame shows the frame, and UserInputs turns
	// touch on once a page has come to rest.
	SetActiveTouch(false);
	_frame->SetActive(false);
}

void MainMenuManager::SetUpTabs() {
	_menuTabList.Initialize(CategoryButtonList::Mode::Horizontal, CategoryButtonList::ChangeType::Shoulder,
							CategoryButtonList::DecideType::Navigation, _tabCursor);
	_menuTabList.SetListener(this);
	_menuTabList.SetFlickTarget(_categoryFlickTarget);
	_menuTabList.SetAnimationMode(CategoryButtonList::BTweenAnimation::Manual);
	// List indices are cast to ItemId and back throughout, so the tabs must be added in the order
	// of that enum.
	for (const auto& tab : _tabButton) {
		tab->Init();
		_menuTabList.Add(tab);
	}
	_buttonL->Initialize(OPERATEGUIDEBUTTONPARAM::LB, InputSystemManager::GamepadType::None);
	_buttonR->Initialize(OPERATEGUIDEBUTTONPARAM::RB, InputSystemManager::GamepadType::None);
}

// Opening and closing

bool MainMenuManager::IsCanOpenMenu() const {
	// Without this flag the menu still opens, but on the quest page alone: PauseGame hides the row
	// of tabs and UserInputs gives it no input.
	return GameInfo::Instance()->GetEventFlag(TableAccessor::UIParam()->Item(0).enbale_mainmenu_noHappiness);
}

bool MainMenuManager::IsCanOpenHappiess() const {
	// Gates the Happiness tab. While the flag is unset, PauseGame hides the tab and has the list
	// skip it, and Side leaves it out of the ring.
	return GameInfo::Instance()->GetEventFlag(TableAccessor::UIParam()->Item(0).enable_menu_all);
}

void MainMenuManager::OpenFarmPad() {
	if (IsOpenMainMenu() || UIUtil::IsDisableMenu(MENUOPENSTATETYPE::MainMenuOpen)) return;
	_closeButton->Enable();
	// The tab is chosen before the state changes, because PauseGame treats the current tab
	// differently from the others and ShowFirstPage reads the index after the fade.
	_menuTabList.SetCurrentIdx(int(IsCanOpenMenu() ? ItemId::Map : ItemId::Quest), false, false);
	ChangeState(State::Starting);
}

void MainMenuManager::OpenQuestMenu(ui::QuestMenuManager::QuestFocusType type, int questId) {
	_questFocusType = type;
	_questMenuId = questId;
	// When the quest tab is already current, as while the menu is still opening on it, only the
	// focus is stored, and EnterPage reads it on the way in.
	if (_menuTabList.GetCurrentIdx() == int(ItemId::Quest)) return;
	_menuTabList.SetCurrentIdx(int(ItemId::Quest), false, false);
	ChangeState(State::Quest);
}

void MainMenuManager::Close(ActionSetId overrideActionSetId) {
	if (!IsOpenMainMenu()) return;
	// Replaces the action set that PauseGame saved, so ResumeGame switches to this one instead.
	// None keeps the saved one.
	if (overrideActionSetId != ActionSetId::None) _beforeActionSetId = overrideActionSetId;
	BeginClosing();
}

// Starts the closing that waits for its animations: ChangeState closes the shown page, and
// ExternalUpdate goes on to Finishing when it has closed. The player's action resumes at once, if
// there is a player.
void MainMenuManager::BeginClosing() {
	ChangeState(State::MenuClose);
	if (const auto player = PlayerManager::Instance()->Player()) player->ResumeAction();
}

// Ends the menu without waiting for the page or the fade, and cancels the player's action where
// BeginClosing resumes it. Once closing has begun or ended, the call does nothing.
void MainMenuManager::FinishMainMenu() {
	if (_state == State::MenuClose || _state == State::Finishing || _state == State::Finished) return;
	_menuTabList.SetCurrentIdx(int(ItemId::Map), false, false);
	if (const auto player = PlayerManager::Instance()->Player()) player->CancelAction();
	ChangeState(State::Finished);
	WorldMapManager::Instance()->CloseWorldMap();
}

void MainMenuManager::PlayOpenCoverAnim() {
	// A map event can begin only when the menu is finished; in any other state the call is
	// ignored.
	if (_state == State::Finished) ChangeState(State::StartingMapEvent);
}

void MainMenuManager::NoticeEndOpenCoverAnim() {
	// A call that comes before the event's fade has ended, or after closing has begun, changes
	// nothing.
	if (_state != State::MapEvent) return;
	UIUtil::PlaySeUICancel();
	BeginClosing();
}

bool MainMenuManager::IsBusy() const {
	if (_state == State::Starting || _state == State::Finishing) return true;
	// Asks every page and not just the current one, because the page that was left may still be
	// moving out.
	for (int tab = 0; tab < TAB_COUNT; tab++) {
		if (PageOf(ItemId(tab)).IsBusy()) return true;
	}
	return false;
}

// TabOf is empty in the opening, closing and map event states, so this is true only with a page on
// show and all pages at rest.
bool MainMenuManager::WaitsForPlayer() const { return TabOf(_state) && !IsBusy(); }

// The map is waited for afterwards, while the picture of the paused game fades.
bool MainMenuManager::IsClosedCurrentMenu() const {
	const ItemId item = ItemId(_menuTabList.GetCurrentIdx());
	return item == ItemId::Map || PageOf(item).IsClosed();
}

// States

void MainMenuManager::ExternalUpdate(float) {
	// While this runs nothing moves on, not even the world map's update at the end.
	if (PartMapManager::Instance()->IsRunning()) return;
	const auto map = WorldMapManager::Instance();
	switch (_state) {
	case State::Starting:
		if (Pause().FadeAnimEnd()) ShowFirstPage();
		break;
	case State::MenuClose:
		if (IsClosedCurrentMenu()) ChangeState(State::Finishing);
		break;
	case State::Finishing:
		// The game resumes only when the map has closed, the paused picture has faded and the
		// options have come to rest.
		if (map->IsClosedWorldMap() && Pause().FadeAnimEnd() && !OptionMenuManager::Instance()->IsBusy())
			ChangeState(State::Finished);
		break;
	case State::StartingMapEvent:
		if (!Pause().FadeAnimEnd()) break;
		ChangeState(State::MapEvent);
		UIUtil::PlaySeUIWindowOpen();
		break;
	case State::MapEvent:
		// Nothing to poll here: NoticeEndOpenCoverAnim ends this state.
		break;
	default:
		// Takes the page states and Finished. Finished has to come here too, because UserInputs is
		// also what watches for the button that opens the menu.
		if (_state != State::Map || !map->IsProccessAsyncMove()) UserInputs();
	}
	map->ExternalUpdate();
}

void MainMenuManager::ShowFirstPage() {
	PartMapManager::Instance()->RequestUnloadUnusedAssets();
	const int first = _menuTabList.GetCurrentIdx();
	ChangeState(first == int(ItemId::Quest) ? State::Quest : State::Map);
	_menuTabList.SetCurrentIdx(first, true, true);
	UIUtil::PlaySeUIWindowOpen();
}

// The entry work runs while _state still holds the old state: Side compares the two, and whatever
// is called from here sees the old one. MenuClose and MapEvent have no entry work of their own.
void MainMenuManager::ChangeState(State next) {
	PreChangeState(next);
	if (const auto tab = TabOf(next)) {
		// The map always comes from the left.
		const int side = Side(next, _state);
		// Coming from Happiness with nine tabs, Side gives 1 for the map, which becomes -1 here.
		// From a tab that is no neighbour it stays 0.
		EnterPage(*tab, next == State::Map ? -std::abs(side) : side);
	} else if (next == State::Starting) {
		PauseGame();
		// Must follow PauseGame, which saves the current action set; the other way round, the UI's
		// own set would be saved and restored at the end.
		InputSystemManager::Instance()->SwitchCurrentActionMap(ActionSetId::UI);
		ChangeOperateGuide(OPERATEGUIDEGROUP::None);
	} else if (next == State::StartingMapEvent) {
		StartMapEvent();
	} else if (next == State::Finishing) {
		BeginFinishing();
	} else if (next == State::Finished) {
		ResumeGame();
	}
	_state = next;
	// Tabs and touch stay off after each change until UserInputs finds the pages at rest.
	_canTabInput = false;
	SetActiveTouch(false);
}

void MainMenuManager::PreChangeState(State next) {
	// The arguments are the reverse of those for the entering page, so the two move the same way:
	// from Quest to Calender, Quest leaves to the left with -1 while Calender enters from the
	// right with 1.
	if (const auto tab = TabOf(_state)) PageOf(*tab).Close(Side(_state, next));
}

// 1 when one page is the right neighbour of the other, -1 when it is the left one, and else 0.
int MainMenuManager::Side(State of, State from) const {
	const auto tab = TabOf(of), other = TabOf(from);
	if (!tab || !other) return 0;
	const int count = IsCanOpenHappiess() ? TAB_COUNT : TAB_COUNT - 1;
	// The tabs form a ring, and adding count keeps the difference from going negative. With eight
	// tabs, Map (0) seen from Option (7) gives (0 - 7 + 8) % 8 = 1, so Map is the right neighbour
	// of the last tab.
	const int steps = (int(*tab) - int(*other) + count) % count;
	return steps == 1 ? 1 : steps == count - 1 ? -1 : 0;
}

void MainMenuManager::EnterPage(ItemId item, int sign) {
	IMainMenuPage& page = PageOf(item);
	// The quest page takes the stored focus each time it is entered. Other pages are initialized
	// only if they derive from AnyMainMenuPage; the rest are just opened.
	if (item == ItemId::Quest) {
		ui::QuestMenuManager::Instance()->Initialize(_questFocusType, _questMenuId);
	} else if (auto* built = dynamic_cast<AnyMainMenuPage*>(&page)) {
		built->Initialize();
	}
	page.Open(sign);
}

void MainMenuManager::PauseGame() {
	const auto input = InputSystemManager::Instance();
	_frame->SetActive(true);
	_menuTabRoot->SetActive(IsCanOpenMenu());
	Tab(ItemId::Happiness).Host().SetActive(IsCanOpenHappiess());
	// The hidden tab keeps its place in the list, so indices still match ItemId.
	_menuTabList._skipIndex = IsCanOpenHappiess() ? NO_SKIPPED_TAB : int(ItemId::Happiness);
	for (const auto& tab : _tabButton) {
		// OpenFarmPad and StartMapEvent have already set the current tab, which is spared here.
		if (tab != _menuTabList.GetCurrent()) tab->Wait();
	}
	QuestTabUpdate();
	NpcNoteTabUpdate();
	EncyclopediaTabUpdate();
	AssetsTabUpdate();
	TipsTabUpdate();
	OnChangeTargetDevive(input->CurrentDevice(), input->CurrentGamepadType());

	Pause().Pause(UIPauseUtil::PauseType::MainMenu, true, false);
	Pause().Fade->FadeOut(FADE_TIME, util::anim::Easing::Linear);
	_beforeActionSetId = input->GetCurrentActionSetId(InputSystemManager::SwitchLockPriority::None);
	// ResumeGame must release the same lock id, or time would stay stopped.
	EnvironmentManager::Instance()->SetActiveTimeElapsed(TimeLockId::UI, false);
}

void MainMenuManager::StartMapEvent() {
	// Comes before PauseGame so that the map's tab is the one it spares.
	_menuTabList.SetCurrentIdx(int(ItemId::Map), false, false);
	PauseGame();
	// ResumeGame turns the camera on again whichever way the menu was entered.
	CameraManager::Instance()->SetActiveMainCamera(false);
	CloseOperateGuide();
}

void MainMenuManager::BeginFinishing() {
	SetSelectCloseButton(false);
	WorldMapManager::Instance()->CloseWorldMap();
	Pause().Fade->FadeIn(FADE_TIME, util::anim::Easing::Linear);
	// ResumeGame repeats this and hides the frame again, because FinishMainMenu reaches Finished
	// without passing through here.
	Pause().UnPause();
	CloseOperateGuide();
	for (const auto& tab : _tabButton) tab->Wait();
	_frame->SetActive(false);
}

void MainMenuManager::ResumeGame() {
	ui::QuestMenuManager::Instance()->ResetCache();
	for (const auto& tab : _tabButton) tab->ResetTween();
	_frame->SetActive(false);
	// A page may have locked input through SetCanMenuInputs. The lock must not outlast the menu,
	// since UserInputs would then return before it sees the button that opens it.
	_canMenuInputs = true;
	CloseOperateGuide();

	EnvironmentManager::Instance()->SetActiveTimeElapsed(TimeLockId::UI, true);
	CameraManager::Instance()->SetActiveMainCamera(true);
	Pause().UnPause();
	// Taking the saved set out leaves None behind, so a later entry into Finished without a new
	// pause switches nothing.
	const ActionSetId before = std::exchange(_beforeActionSetId, ActionSetId::None);
	if (before != ActionSetId::None) InputSystemManager::Instance()->SwitchCurrentActionMap(before);
}

// Input

void MainMenuManager::UserInputs() {
	if (!_canMenuInputs || AlwaysOnDisplayUIContainer::LoadingScreen().IsOpen()) return;
	// Comes before the test for Finished, because that is the state in which the menu can be
	// opened.
	if (IsAskedToOpen()) {
		if (!UIUtil::CanOpenMenu()) return;
		UIIngame::Instance()->MenuBtn().OnConfirmed();
		return OpenFarmPad();
	}
	if (_state == State::Finished || IsBusy()) return;
	// The first frame at rest after a state change turns touch on, once. Later frames leave it
	// alone, so they don't undo what a page has set through SetActiveTouchBackButton.
	if (!std::exchange(_canTabInput, true)) SetActiveTouch(true);
	if (IsCanOpenMenu()) _menuTabList.UserInputs();
}

bool MainMenuManager::IsAskedToOpen() const {
	if (!_playerOpenMenuButtonAction->WasPressedThisFrame()) return false;
	if (AlwaysOnDisplayUIContainer::FadeManager().IsBlackout() ||
		AlwaysOnDisplayUIContainer::WipeManager().EnableWipe())
		return false;
	const UIIngame& hud = *UIIngame::Instance();
	// The field's buttons must be on show, and the variant that marks the menu button as disabled
	// must not be.
	return !UIUtil::IsDisableMenu(MENUOPENSTATETYPE::MainMenuOpen) && hud.IsActiveFieldBtns() &&
		   !hud.MenuBtnDisable().Host().IsActiveSelf();
}

// The list already stands on the new tab when this runs, so a change that is refused or put off
// has to set the index back.
void MainMenuManager::OnChangeCategory() {
	const ItemId item = Tab(ItemId(_menuTabList.GetCurrentIdx())).GetItemId();
	if (OptionMenuManager::Instance()->IsModified() && !IsBusy()) {
		// Keeps the wanted tab until the dialog is answered, while the highlight goes back to the
		// options.
		_tempItem = item;
		OptionMenuManager::Instance()->OpenModifiedDialogExternal(
			{this, &MainMenuManager::ModifiedDialogFinishedToCategoryChange});
		_menuTabList.SetCurrentIdx(int(ItemId::Option), false, false);
	} else if (IsBusy()) {
		// The page stays, so its tab does too.
		if (const auto tab = TabOf(_state)) _menuTabList.SetCurrentIdx(int(*tab), false, false);
	} else {
		OnChangeCategoryImpl(item);
		UIUtil::PlaySeUICursorMove();
	}
}

void MainMenuManager::OnChangeCategoryImpl(ItemId item) {
	SetSelectCloseButton(false);
	// Drops the focus left by OpenQuestMenu, so a tab change opens the quest page on its default.
	// This must precede ChangeState, in which EnterPage reads both values.
	_questFocusType = ui::QuestMenuManager::QuestFocusType::ToDo;
	_questMenuId = -1;
	ChangeState(PAGE_STATES[int(item)]);
	_menuTabList.SetCurrentIdx(int(item), false, false);
}

void MainMenuManager::ModifiedDialogFinishedToCategoryChange(DialogButton button) {
	OptionMenuManager::Instance()->CloseModifiedDialogExternal(button);
	// Any other answer leaves the player on the options page, whose tab is already current again.
	if (button == DialogButton::Yes) OnChangeCategoryImpl(_tempItem);
}

void MainMenuManager::OnFlickBackGround(Vector2 flickVec) {
	if (IsBusy() || _state == State::Map || flickVec.x == 0 || !_canMenuClose) return;
	// The sign is turned round, so a flick of x = -30 is passed on as 30. On the map, flicks
	// change no tab, and SetActiveTouch switches this target off there as well.
	_menuTabList.SetNextIdx(-flickVec.x);
}

void MainMenuManager::OnPadSelectBackButton() {
	_closeButton->OnConfirmed();
	// Takes the same way as a click, with the same checks; the handler ignores its argument.
	OnClickClose(0);
}

void MainMenuManager::OnClickClose(int) {
	if (IsBusy() || !TabOf(_state)) return;
	const auto options = OptionMenuManager::Instance();
	// The order matters: changed options ask first, then a dialog open on the options page takes
	// the press as a step back, and only otherwise does the menu close.
	if (options->IsModified())
		return options->OpenModifiedDialogExternal({this, &MainMenuManager::ModifiedDialogFinished});
	UIUtil::PlaySeUICancel();
	if (_state == State::Option && options->IsDialog()) {
		options->OnClickBack();
	} else {
		BeginClosing();
	}
}

void MainMenuManager::ModifiedDialogFinished(DialogButton button) {
	OptionMenuManager::Instance()->CloseModifiedDialogExternal(button);
	if (button == DialogButton::Yes) BeginClosing();
}

void MainMenuManager::OnChangeTargetDevive(InputSystemManager::Device device, InputSystemManager::GamepadType type) {
	const bool isPad = device == InputSystemManager::Device::Gamepad;
	for (const auto& guide : {_buttonL, _buttonR}) {
		guide->ReInitialize(type);
		guide->SetActive(isPad);
	}
	// All pages are told, open or not, so none shows the old device's prompts when it is entered
	// later.
	for (int tab = 0; tab < TAB_COUNT; tab++) PageOf(ItemId(tab)).OnChangeDevice(device, type);
	// Leaving the pad takes the highlight off the close button; a button that isn't selected stays
	// that way.
	if (_closeButton->IsSelected()) SetSelectCloseButton(isPad);
}

// For the pages

void MainMenuManager::SetCanMenuInputs(bool canMenuInputs) {
	_canMenuInputs = canMenuInputs;
	SetActiveTouch(canMenuInputs);
}

void MainMenuManager::SetActiveTouch(bool active) {
	_closeButton->SetActiveTouch(active);
	// Switching off reaches all three targets, but switching on stops at the close button when the
	// menu is finished or its tabs are still locked.
	if (active && (_state == State::Finished || !IsCanOpenMenu())) return;
	_menuTabList.SetActiveTouch(active);
	_backGroundFlickTarget->SetActiveTouch(active && _state != State::Map);
}

void MainMenuManager::SetActiveTouchBackButton(bool active) { _closeButton->SetActiveTouch(active); }
void MainMenuManager::SetEnableBackButton(bool active) {
	if (active)
		_closeButton->Enable();
	else
		_closeButton->Disable();
}
void MainMenuManager::SetSelectCloseButton(bool selected) {
	if (selected)
		_closeButton->Select();
	else
		_closeButton->Unselect();
}
void MainMenuManager::SetActiveCloseButton(bool active) { _closeButton->Host().SetActive(active); }

// PauseGame calls this and the four updates below each time it runs, so the marks are current when
// the frame appears.
void MainMenuManager::QuestTabUpdate() {
	Tab(ItemId::Quest).SetNew(ui::QuestMenuManager::Instance()->IsExistNewQuest());
}
void MainMenuManager::NpcNoteTabUpdate() {
	Tab(ItemId::NpcNote).SetNew(ui::NpcNoteManager::Instance()->IsExistNewNpcNote());
}
void MainMenuManager::EncyclopediaTabUpdate() {
	Tab(ItemId::Encyclopedia).SetNew(ui::EncyclopediaManager::Instance()->IsExistNewCategory());
}
void MainMenuManager::AssetsTabUpdate() {
	Tab(ItemId::Assets).SetNew(ui::AssetsMenuManager::Instance()->IsExistAssetsMenuNewContent());
}
void MainMenuManager::TipsTabUpdate() { Tab(ItemId::Tips).SetNew(ui::TipsMenuManager::Instance()->IsExistNewTips()); }

// The strip of button prompts

void MainMenuManager::ChangeOperateGuide(OPERATEGUIDEGROUP::Defs guideId, OperateGuideUI::BaseType type,
										 OperateGuideUI::CanvasOverride canvasOverride) {
	_guideUI->Open(guideId, type, canvasOverride);
}

// Differs from the overload above only in the order of its parameters.
void MainMenuManager::ChangeOperateGuide(OPERATEGUIDEGROUP::Defs guideId, OperateGuideUI::CanvasOverride canvasOverride,
										 OperateGuideUI::BaseType type) {
	_guideUI->Open(guideId, type, canvasOverride);
}

void MainMenuManager::CloseOperateGuide() { _guideUI->Close(); }
// Turns off the canvas alone, so the guide stays open and reappears with its contents, unlike
// after CloseOperateGuide.
void MainMenuManager::HideOperateGuide(bool isHidden) { _guideUI->Host().Get<Canvas>()->SetEnabled(!isHidden); }

void MainMenuManager::SetOperateGuideHoldValue(float val, int idx) {
	// A value that arrives while the guide is inactive is dropped.
	if (_guideUI->IsActive()) _guideUI->SetHoldValue(val, idx);
}

void MainMenuManager::NameCancelInGuide(bool leadsBack) { _guideUI->NameCancel(leadsBack); }
void MainMenuManager::SetLockOperateGuide(bool isLock) { _guideUI->IsLock = isLock; }
