/*
 * Runs the option menu as a state machine. Open() or OpenAlone() leads to Start(), which shows the
 * root and slides the sheet in; ExternalUpdate() then drives the slide and the pages each frame,
 * and moves on to OnStarted() or CloseMenu() when a slide has ended. The same code serves a tab of
 * the main menu, with a column of categories, and a page shown alone, and FromMenuOpen() tells the
 * two apart. Cursors, guide and input follow from _state, _currentCategory and
 * _isCursoredToBackButton, so whoever changes one of these while the menu is open must see that
 * ShowCursors() runs afterwards.
 */
#include "game/ui/title/options/OptionMenuManager.h"

#include "engine/canvas/Canvas.h"
#include "engine/input/Gamepad.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/core/state/GameInfo.h"
#include "game/core/update/ISingletonBehaviourUpdate.h"
#include "game/event/talk/BustUpFade.h"
#include "game/field/PartMapManager.h"
#include "game/gimmick/drop/DropIconItemManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/services/scene/SceneChanger.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIPauseUtil.h"
#include "game/ui/UIUtil.h"
#include "game/ui/menu/MainMenuManager.h"
#include "game/ui/overlay/LoadingScreen.h"
#include "game/ui/title/options/OptionLanguageMenu.h"
#include "game/ui/title/options/OptionSaveLoadMenu.h"
#include "game/ui/title/options/OptionSettingMenu.h"
#include "game/ui/widget/OperateGuideUI.h"
#include "game/ui/widget/UIButtonBase.h"
#include "masterdata/CommonDialogParam.h"
#include "masterdata/MENUOPENSTATETYPE.h"
#include "masterdata/MsgId.h"
#include "masterdata/OperateGuideGroup.h"

#include <algorithm>
#include <utility>

using ActionSetId = InputSystemManager::ActionSetId;

namespace {

constexpr int ORDER = 590;
constexpr int ORDER_ABOVE_FADE = 1002; // The story may have darkened the screen.

// The array is indexed by the enum's value, so its order must match Category: Language is 3 and
// takes the fourth entry. GoTitle and Back have no entry and must not be passed. They can't arrive
// through _currentCategory, because Changed() returns before it would store them.
MsgId::Defs CaptionOf(OptionMenuManager::Category category) {
	constexpr MsgId::Defs CAPTIONS[] = {MsgId::MENU_SAVE, MsgId::MENU_LOAD, MsgId::MENU_OPTION, MsgId::TITLE_LANGUAGE};
	return CAPTIONS[int(category)];
}

}

COMPONENT(OptionMenuManager)
void OptionMenuManager::Publish(Publisher& menu) {
	menu.Required("root", &OptionMenuManager::_root);
	menu.Required("sheet", &OptionMenuManager::_sheet);
	menu.Required("frame", &OptionMenuManager::_ownFrame);
	menu.Required("column", &OptionMenuManager::_categoryTab);
	menu.Required("categories", &OptionMenuManager::_categoryButton);
	menu.Required("categoryCursor", &OptionMenuManager::_categoryCursorPadTransform);
	menu.Required("caption", &OptionMenuManager::_footerText);
	menu.Required("closeButton", &OptionMenuManager::_closeButton);
	menu.Required("settings", &OptionMenuManager::_settingMenu);
	menu.Required("saves", &OptionMenuManager::_saveLoadMenu);
	menu.Required("languages", &OptionMenuManager::_languageMenu);
}

void OptionMenuManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::Normal, UpdatePriority::InValid, UpdatePriority::InValid);
}

void OptionMenuManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::Default | ValidUpdateType::Event); }

void OptionMenuManager::OnCreate() {
	SingletonBehaviour::OnCreate();
	_categoryList.Initialize(CategoryButtonList::Mode::Vertical, CategoryButtonList::ChangeType::DPad,
							 CategoryButtonList::DecideType::DecideButton, nullptr, nullptr,
							 _categoryCursorPadTransform);
	// Changed() and Decided() cast the list's index straight to Category, so the buttons must be
	// added in the order of the enum: index 4 is taken for GoTitle and 5 for Back.
	for (const auto& button : _categoryButton) {
		button->Init();
		_categoryList.Add(button);
	}
	_categoryList.SetListener(this);
	_closeButton->Init([this](int) { OnClickBack(); });
	for (OptionMenuBase* page : Pages()) page->Initialize(*this);
	_inOutAnim.Initialize(*_sheet);
	// Matches the initial state, Finished. From here on Start() and CloseMenu() switch the root
	// together with the state.
	_root->SetActive(false);

	// The caption is resolved to plain text when the menu starts, so a change of language has to
	// resolve it again. The callback holds a Ref and tests it, in case the notice comes after the
	// menu is gone.
	Msg::MessageManager::Instance()->LanguageChanged.Subscribe([menu = Ref(this)] {
		if (menu) menu->_footerText->SetText(UIUtil::Message(CaptionOf(menu->_currentCategory)));
	});
}

std::array<OptionMenuBase*, 3> OptionMenuManager::Pages() const {
	return {&*_settingMenu, &*_saveLoadMenu, &*_languageMenu};
}

// Save and Load share one page, so whatever is neither Option nor Language ends up there.
OptionMenuBase& OptionMenuManager::CurrentPage() const {
	if (_currentCategory == Category::Option) return *_settingMenu;
	if (_currentCategory == Category::Language) return *_languageMenu;
	return *_saveLoadMenu;
}

// Asks every page and not just the current one, so that a page still at work after the category
// has changed also counts.
bool OptionMenuManager::IsPageBusy() const { return std::ranges::any_of(Pages(), &OptionMenuBase::IsBusy); }

// A closed menu is not busy. An open one is busy in Starting, ShowTips, GoTitleDialog and
// Finishing whatever its pages do; in CategorySelect and Decided the pages alone decide.
bool OptionMenuManager::IsBusy() const {
	return IsOpenOptionMenu() && (IsPageBusy() || (_state != State::CategorySelect && _state != State::Decided));
}

bool OptionMenuManager::IsModified() const { return _settingMenu->IsModified(); }
bool OptionMenuManager::IsDialog() const { return _saveLoadMenu->IsDialog(); }
bool OptionMenuManager::IsLoad() const { return _saveLoadMenu->IsLoad(); }
bool OptionMenuManager::ExecBeforeDayFinished() const { return _saveLoadMenu->ExecBeforeDayFinished(); }

// Opening

void OptionMenuManager::Open(int sign) { Start(Type::Normal, Category::Save, sign); }

void OptionMenuManager::OpenAlone(Type type, Category category) {
	if (IsOpenOptionMenu()) return;
	const auto input = InputSystemManager::Instance();
	// Must be read before the switch below, or CloseMenu() would "restore" the UI set. The early
	// return above protects the value too: a second call while the menu is open can't overwrite
	// it.
	_beforeActionSetId = input->GetCurrentActionSetId(InputSystemManager::SwitchLockPriority::None);
	input->SwitchCurrentActionMap(ActionSetId::UI);
	Start(type, category, 0);
}

void OptionMenuManager::Start(Type type, Category category, int sign) {
	// Set first, because IsEvantSave() and FromMenuOpen() further down choose the sorting order
	// and the visible parts by it.
	_type = type;
	_currentCategory = category;
	_isCursoredToBackButton = false;
	_saveLoadMenu->ForgetVisit();
	PartMapManager::Instance()->RequestUnloadUnusedAssets();

	_root->SetActive(true);
	Host().Get<Canvas>()->SetSortingOrder(IsEvantSave() ? ORDER_ABOVE_FADE : ORDER);
	_categoryTab->SetActive(FromMenuOpen());
	_ownFrame->SetActive(!FromMenuOpen());
	_footerText->SetText(UIUtil::Message(CaptionOf(category)));
	_categoryList.SetCurrentIdx(int(category), false, true);
	_inOutAnim.StartInAnim(sign);
	UIUtil::PlaySeUICursorMove();
	ChangeState(State::Starting);
}

// Runs once the slide in has ended. A page shown alone has no column to choose from, so it opens
// at once with the cursor on it; the tab goes through the tips first and ends in CategorySelect.
void OptionMenuManager::OnStarted() {
	if (FromMenuOpen()) {
		StartRoutine(ShowTips());
	} else {
		ChangeCategory(_currentCategory);
		ChangeState(State::Decided);
	}
}

Task<> OptionMenuManager::ShowTips() {
	ChangeState(State::ShowTips);
	for (const auto tip : {TIPS_PARAM, CONTROLLER_TIPS_PARAM}) {
		const auto shown = TableAccessor::TipsDialogParam()->showFlag(tip);
		// A tip that was seen before is skipped without waiting; with both flags set, the routine
		// goes straight on to open the page.
		if (GameInfo::Instance()->GetEventFlag(shown)) continue;
		UIManager::Instance()->OpenTipsDialog(tip);
		co_await Until([] { return !UIManager::Instance()->IsShowingTipsDialog(); });
		// Set only after the dialog has gone. If Close() stops the routine while the tip still
		// shows, the flag stays unset and the tip comes again at the next visit.
		GameInfo::Instance()->SetEventFlag(shown, true);
	}
	ChangeCategory(_currentCategory);
	ChangeState(State::CategorySelect);
}

// Closing

void OptionMenuManager::Close(int sign) {
	// A second call during the slide out would start it afresh, and one after it would bring a
	// closed menu back to Finishing.
	if (_state == State::Finishing || _state == State::Finished) return;
	// Ends ShowTips(), which could otherwise wake up later and put a closing menu back into
	// CategorySelect.
	StopRoutines();
	for (OptionMenuBase* page : Pages()) page->Close();
	_inOutAnim.StartOutAnim(sign);
	ChangeState(State::Finishing);
	if (IsLoad()) CloseMenu(); // The loading screen hides it, and the new game needs its input at once.
}

void OptionMenuManager::FinishOptionMenu() { Close(0); }

void OptionMenuManager::CloseMenu() {
	for (OptionMenuBase* page : Pages()) page->CloseOneFrame();
	ChangeState(State::Finished);
	_root->SetActive(false);
	if (FromMenuOpen()) {
		// Gives the main menu its inputs back only if ExternalUpdate() had taken them away.
		if (std::exchange(_lockMenuUpdate, false)) MainMenuManager::Instance()->SetCanMenuInputs(true);
	} else {
		MainMenuManager::Instance()->CloseOperateGuide();
		// After a load the saved action set belongs to the screen that the new game replaces, so
		// the player's set is chosen instead.
		InputSystemManager::Instance()->SwitchCurrentActionMap(IsLoad() ? ActionSetId::Player : _beforeActionSetId);
	}
	// Stays last: FromMenuOpen() above still needs the old type. Reset any earlier, a page shown
	// alone would take the main menu's branch, and its action set would not be switched back.
	_type = Type::Normal;
}

void OptionMenuManager::OnClickBack() {
	// An open slot dialog comes before the busy check, so the click goes to the dialog and the
	// menu itself stays open.
	if (IsDialog()) return _saveLoadMenu->OnClickBack();
	if (IsBusy()) return;
	if (IsModified()) {
		// Any answer but Yes does nothing here, which leaves the menu open with its changes.
		return _settingMenu->OpenModifiedDialog([this](DialogButton button) {
			if (button == DialogButton::Yes) Close(0);
		});
	}
	UIUtil::PlaySeUICancel();
	Close(0);
}

void OptionMenuManager::OpenModifiedDialogExternal(DialogClosed callback) {
	_settingMenu->OpenModifiedDialog(std::move(callback));
}

void OptionMenuManager::CloseModifiedDialogExternal(DialogButton button) {
	_isCursoredToBackButton = false;
	if (button == DialogButton::Yes) _settingMenu->CloseOneFrame();
	ChangeState(State::Decided);
}

void OptionMenuManager::GoTitleDialogFinished(DialogButton button) {
	if (button == DialogButton::Yes) return GoTitle();
	// The list stands on GoTitle, but _currentCategory still names the page that is open, since
	// Changed() ignores that entry. With the settings open, the list goes from 4 back to 2.
	_categoryList.SetCurrentIdx(int(_currentCategory), false, false);
	ChangeState(State::CategorySelect);
}

void OptionMenuManager::GoTitle() {
	scene::SceneChanger::Instance()->GoTitle();
	UIManager::Instance()->HideAllCanvas();
	DropIconItemManager::Instance()->OnGoTitle();
	MainMenuManager::Instance()->Close(ActionSetId::UI);
}

void OptionMenuManager::DebugLoadFinished() { _saveLoadMenu->LoadFinished(); }

// Each frame

void OptionMenuManager::ChangeState(State state) {
	_state = state;
	if (IsOpenOptionMenu()) ShowCursors();
}

void OptionMenuManager::ExternalUpdate(float) {
	if (!IsOpenOptionMenu()) return;
	// A press that has just ended the page's question must not work here as well.
	const bool takesInput = !IsBusy() && !CurrentPage().IsClosed();
	_inOutAnim.OnUpdate();
	for (OptionMenuBase* page : Pages()) {
		if (!page->IsClosed()) page->UpdatePage();
	}

	// In this frame takesInput is still false, because it was sampled while the state was
	// Starting. The first input is therefore read a frame later.
	if (_state == State::Starting && _inOutAnim.IsAnimationFinished()) OnStarted();
	// CloseMenu() has already released the main menu and hidden the root, so the rest of the frame
	// is skipped.
	if (_state == State::Finishing && _inOutAnim.IsAnimationFinished()) return CloseMenu();
	// Both checks are needed: takesInput tells how things stood before the pages were updated, and
	// IsBusy() catches work that began during the update.
	if (takesInput && !IsBusy()) UserInputs();

	_categoryTab->Get<CanvasGroup>()->SetTouchable(!IsBusy());
	// The exchange stores the new value and returns the old one, so the main menu is told only
	// when the two differ. Going from idle to busy calls SetCanMenuInputs(false) once, not in each
	// busy frame.
	if (FromMenuOpen() && std::exchange(_lockMenuUpdate, IsBusy()) != IsBusy())
		MainMenuManager::Instance()->SetCanMenuInputs(!IsBusy());
}

void OptionMenuManager::UserInputs() {
	bool left, right;
	UIUtil::GetNavigationDirectionHorizontal(left, right);
	// Submitting on the back button counts as cancel, and both are tested before anything else, so
	// neither reaches the column or the page. With the cursor on that button, left is the only
	// direction that does something.
	if (UIUtil::IsPressedCancelAction() || (_isCursoredToBackButton && UIUtil::IsPressedSubmitAction())) {
		OnCancel();
	} else if (_isCursoredToBackButton) {
		if (left) LeaveBackButton();
	} else if (_state == State::Decided) {
		CurrentPage().UserInputs();
	} else {
		if (right)
			ToBackButton();
		else
			_categoryList.UserInputs();
	}
}

// One step back: from the page to the column, or else out of the menu.
void OptionMenuManager::OnCancel() {
	// A page shown alone has no column to step back to, so cancel does the same as a click on its
	// close button.
	if (!FromMenuOpen()) return OnClickBack();
	if (!UIUtil::CancelLeadsBack(IsInside())) return MainMenuManager::Instance()->OnPadSelectBackButton();

	_isCursoredToBackButton = false;
	if (!IsModified()) {
		UIUtil::PlaySeUICancel();
		return ChangeState(State::CategorySelect);
	}
	// The state remains Decided while the question shows. Yes moves the cursor to the column, and
	// any other answer puts it back on the page with the changes kept.
	_settingMenu->OpenModifiedDialog([this](DialogButton button) {
		ChangeState(button == DialogButton::Yes ? State::CategorySelect : State::Decided);
	});
}

// Categories

// The last two categories have no page, and act only when they are decided.
void OptionMenuManager::Changed(CategoryButtonList& list) {
	UIUtil::PlaySeUICursorMove();
	const auto category = Category(list.GetCurrentIdx());
	if (category >= Category::GoTitle || category == _currentCategory) return;
	if (!IsModified()) return ChangeCategory(category);

	// The list has already moved when the question appears. ChangeCategory() must come before
	// SetCurrentIdx(), which reads _currentCategory: going from Option to Save, Yes leaves the
	// list on 0, and No returns it to 2 with the cursor on the settings page.
	_settingMenu->OpenModifiedDialog([this, category](DialogButton button) {
		if (button == DialogButton::Yes) ChangeCategory(category);
		_categoryList.SetCurrentIdx(int(_currentCategory), false, false);
		ChangeState(button == DialogButton::Yes ? State::CategorySelect : State::Decided);
	});
}

void OptionMenuManager::Decided(CategoryButtonList& list) {
	const auto category = Category(list.GetCurrentIdx());
	if (category == Category::Back) return MainMenuManager::Instance()->OnPadSelectBackButton();
	// The page was already opened by Changed() or at the start, so deciding a category only moves
	// the cursor onto it.
	if (category != Category::GoTitle) return ChangeState(State::Decided);
	if (UIUtil::IsDisableMenu(MENUOPENSTATETYPE::OptionTitle)) return;
	// This state makes IsBusy() true, which keeps input from the menu until
	// GoTitleDialogFinished() has the answer.
	ChangeState(State::GoTitleDialog);
	UIManager::Instance()->OpenCommonDialog(COMMONDIALOGPARAM::Option_GoTitle,
											{this, &OptionMenuManager::GoTitleDialogFinished});
}

void OptionMenuManager::ChangeCategory(Category category) {
	// Must come before the assignment, because CurrentPage() is derived from _currentCategory.
	// From Save to Load it closes and reopens the same page, now with isSave false.
	CurrentPage().Close();
	_currentCategory = category;
	if (category == Category::Save || category == Category::Load) {
		_saveLoadMenu->Open(category == Category::Save);
	} else {
		CurrentPage().Open();
	}
	ShowCursors();
}

// The gamepad's cursor

void OptionMenuManager::ToBackButton() {
	UIUtil::PlaySeUICursorMove();
	_isCursoredToBackButton = true;
	ShowCursors();
}

void OptionMenuManager::LeaveBackButton() {
	UIUtil::PlaySeUICursorMove();
	_isCursoredToBackButton = false;
	ShowCursors();
}

// Switches both the menu's own close button and the main menu's, whichever of them is showing. The
// guide is renamed as well, because the save page calls this around its dialog, and an open dialog
// changes what cancel does.
void OptionMenuManager::SetEnableBackButton(bool isEnabled) {
	if (isEnabled)
		_closeButton->Enable();
	else
		_closeButton->Disable();
	MainMenuManager::Instance()->SetEnableBackButton(isEnabled);
	NameCancel();
}

void OptionMenuManager::OnChangeDevice(Device device, GamepadType) {
	if (device != Device::Gamepad) _isCursoredToBackButton = false;
	if (IsOpenOptionMenu()) ShowCursors();
}

// At most one of the three cursors shows. The back button wins; otherwise the column has it in
// CategorySelect and the page in Decided. In any other state without the back button, none shows.
void OptionMenuManager::ShowCursors() {
	const auto menu = MainMenuManager::Instance();
	if (FromMenuOpen())
		menu->SetSelectCloseButton(_isCursoredToBackButton);
	else
		_closeButton->SetSelected(_isCursoredToBackButton);
	_categoryList.SetActivePadCursor(_state == State::CategorySelect && !_isCursoredToBackButton);
	CurrentPage().SetActiveCursor(_state == State::Decided && !_isCursoredToBackButton);
	// The passing states leave the guide as it was.
	if (_state != State::CategorySelect && _state != State::Decided) return;
	menu->ChangeOperateGuide(OPERATEGUIDEGROUP::Default, OperateGuideUI::BaseType::Normal,
							 IsEvantSave() ? OperateGuideUI::CanvasOverride::Dialog
										   : OperateGuideUI::CanvasOverride::Option);
	NameCancel();
}

void OptionMenuManager::NameCancel() {
	// Cancel is named as a step back while the slot dialog is open, with any device, and on a page
	// of the main menu's tab only with a gamepad.
	const bool leadsBack = IsDialog() || (IsInside() && UIUtil::IsOnGamepad());
	MainMenuManager::Instance()->NameCancelInGuide(leadsBack);
}
