/*
 * Carries a menu page through its life as a state machine. The menu calls Initialize and then
 * Open; from there UpdatePage watches the slide animation and moves the page on to its tip, to
 * Selecting and, after Close, to Finished. ChangeState does the work of entering a state and lets
 * the sheet take touches in Selecting alone. The page's own content comes from the virtual hooks,
 * which are called at fixed points along this path.
 */
#include "game/ui/menu/MainMenuPage.h"

#include "engine/canvas/Canvas.h"
#include "engine/world/SceneObject.h"
#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/dialog/DialogButton.h"
#include "game/ui/menu/MainMenuManager.h"

void AnyMainMenuPage::SetUpPage(SceneObject& sheet) {
	_sheet = &sheet;
	_inOutAnim.Initialize(sheet);
	sheet.SetActive(false);
}

// Release runs before Build so that a second call does not pile new rows on old ones. The state is
// set directly, which leaves the page closed: UpdatePage does nothing until Open.
void AnyMainMenuPage::Initialize() {
	_sheet->SetActive(true);
	Release();
	_state = State::Initialize;
	Build();
	SetActiveTouch(false);
	MainMenuManager::Instance()->SetCanMenuClose(true);
	MainMenuManager::Instance()->SetCanMenuInputs(true);
}

void AnyMainMenuPage::Open(int sign) {
	_inOutSign = sign;
	_sheet->SetActive(true);
	OnOpen();
	ChangeState(State::Starting);
	ChangeDeviceUI(InputSystemManager::Instance()->CurrentDevice());
}

void AnyMainMenuPage::Close(int sign) {
	if (IsClosed()) return;
	_inOutSign = sign;
	OnClose();
	ChangeState(State::Finishing);
}

// Sliding and showing the tip count as busy. While the player selects, only a window of the page's
// own does.
bool AnyMainMenuPage::IsBusy() const { return _state == State::Selecting ? HasOpenWindow() : !IsClosed(); }

void AnyMainMenuPage::OnChangeDevice(Device device, GamepadType) {
	if (!IsClosed()) ChangeDeviceUI(device);
}

void AnyMainMenuPage::UserInputs() {
	if (UIUtil::IsPressedCancelAction()) MainMenuManager::Instance()->OnPadSelectBackButton();
}

void AnyMainMenuPage::ChangeGuide(OPERATEGUIDEGROUP::Defs guide) {
	MainMenuManager::Instance()->ChangeOperateGuide(guide);
	UIUtil::NameCancel(IsInside());
}

void AnyMainMenuPage::ChangeState(State state) {
	_state = state;
	_sheet->Get<CanvasGroup>()->SetTouchable(state == State::Selecting);
	SetActiveTouch(state == State::Selecting);
	switch (state) {
	case State::Starting:
		return _inOutAnim.StartInAnim(_inOutSign);
	case State::ShowTips:
		return ShowTip();
	case State::Selecting:
		if (IsInMenu()) ChangeGuide(OPERATEGUIDEGROUP::MainMenu_Close_Only);
		return OnSelecting();
	case State::Finishing:
		return _inOutAnim.StartOutAnim(_inOutSign);
	case State::Finished:
		// The rows go only now, because they must stay visible while the sheet slides out.
		Release();
		return _sheet->SetActive(false);
	case State::Initialize:
		return;
	}
}

void AnyMainMenuPage::UpdatePage() {
	if (IsClosed()) return;
	_inOutAnim.OnUpdate();
	if (_state == State::Selecting) {
		UserInputs();
	} else if (_state == State::Starting && _inOutAnim.IsAnimationFinished()) {
		ChangeState(HasShownTip() ? State::Selecting : State::ShowTips);
	} else if (_state == State::Finishing && _inOutAnim.IsAnimationFinished()) {
		ChangeState(State::Finished);
	}
	// Asked again, since the step to Finished above may just have released the lists.
	if (!IsClosed()) UpdateLists();
}

bool AnyMainMenuPage::HasShownTip() const {
	// A page without a tip counts as having shown it, so no flag is looked up for None.
	return Tip() == TIPSDIALOGPARAM::None ||
		   GameInfo::Instance()->GetEventFlag(TableAccessor::TipsDialogParam()->showFlag(Tip()));
}

void AnyMainMenuPage::ShowTip() {
	MainMenuManager::Instance()->SetActiveTouch(false);
	UIManager::Instance()->OpenTipsDialog(Tip(), [this](DialogButton) {
		GameInfo::Instance()->SetEventFlag(TableAccessor::TipsDialogParam()->showFlag(Tip()), true);
		if (_state != State::ShowTips) return; // The menu was closed below the tip.
		MainMenuManager::Instance()->SetActiveTouch(true);
		ChangeState(State::Selecting);
	});
}
