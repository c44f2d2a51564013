/*
 * Runs the settings page: it gathers the rows below it, puts them in a scroll list, and adds a
 * button to keep the changes and one to restore the defaults. Rows write to the game's options
 * themselves and report back through their callback, which marks the page as modified. A snapshot,
 * taken when the page starts and after each time the options are applied, is what a discarded
 * change returns to. _inputState tells whether the list or one of the two buttons has the
 * gamepad's cursor, and UserInputs sends the input there.
 */
#include "game/ui/title/options/OptionSettingMenu.h"

#include "engine/canvas/RectTransform.h"
#include "engine/canvas/ScrollBar.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/core/state/GameInfo.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/input/InputTouchTarget.h"
#include "game/ui/UIUtil.h"
#include "game/ui/dialog/DialogButton.h"
#include "game/ui/widget/CommonSlider.h"
#include "game/ui/widget/OperateGuideIcon.h"
#include "game/ui/widget/UIButtonBase.h"
#include "masterdata/CommonDialogParam.h"
#include "masterdata/MsgId.h"
#include "masterdata/OperateGuideButtonParam.h"
#include "masterdata/ScrollButtonListParam.h"

#include <utility>

COMPONENT(OptionSettingMenu)
void OptionSettingMenu::Publish(Publisher& page) {
	OptionMenuBase::Publish(page);
	page.Required("decide", &OptionSettingMenu::_decideButton);
	page.Required("reset", &OptionSettingMenu::_resetButton);
	page.Required("content", &OptionSettingMenu::_content);
	page.Required("cursor", &OptionSettingMenu::_cursor);
	page.Required("scrollBar", &OptionSettingMenu::_scrollbar);
	page.Required("dragArea", &OptionSettingMenu::_dragArea);
	page.Required("popUp", &OptionSettingMenu::_popUp);
}

void OptionSettingMenu::Initialize(IOptionMenuManager& manager) {
	// The order matters: CurrentItem uses the scroll list's index on this vector, so the loop
	// below must add one button for each row in the same order.
	_itemList = Host().GetAllBelow<OptionSettingItemBase>();
	_toggleInfos = Host().GetAllBelow<OptionSettingItemDialogFlag>();
	_inputSettings = Host().GetBelow<OptionSettingItemInputSettings>();
	_moveCtrl = Host().GetBelow<OptionSettingItemMoveCtrl>();

	_scrollList.Initialize(_content, _cursor, SCROLLBUTTONLISTPARAM::OptionSettings);
	_scrollList.SetListener(this);
	_scrollList.SetDragArea(_dragArea);
	_scrollList.SetScrollBar(_scrollbar);
	// The number is the index of the last row before the confirmations. With 8 rows, 3 of them
	// confirmations, it is 8 - 3 - 1 = 4, which holds only while the confirmations come last.
	_scrollList.SetOverrideModeGetRow(List::GetRowState::Division, int(_itemList.size() - _toggleInfos.size()) - 1, 0);
	for (const auto& item : _itemList) {
		item->Setup();
		// A report counts as a change even if the player has stepped back to the old value, since
		// nothing is compared.
		item->OnModifiedCallback = [this] { SetModified(true); };
		_scrollList.AddButton(item->ButtonBase(), true);
	}
	// The list holds still while a finger is on a slider.
	for (const auto& row : Host().GetAllBelow<OptionSettingItemSliderBase>()) {
		CommonSlider& slider = row->GetNumeSelectUI().Slider();
		slider.OnPressHandleAction = [this] { _scrollList.SetActiveTouch(false); };
		slider.OnReleaseHandleAction = [this] { _scrollList.SetActiveTouch(true); };
	}

	_decideButton->Init([this](int) { Press(InputState::Submit); });
	_resetButton->Init([this](int) { Press(InputState::Reset); });
	InputSystemManager::Instance()->OnChangedHasAnyGamePad().Subscribe(
		{this, &OptionSettingMenu::OnDeviceConnectChanged});
	InputSystemManager::Instance()->OnChangedControlDevice().Subscribe({this, &OptionSettingMenu::OnChangeDevice});
	_popUp.Initialize();
	SetUp(manager, "Settings_In", "Settings_Out");
}

void OptionSettingMenu::OnStarting() {
	_popUp.Hide();
	// The snapshot is taken anew at each start, so changes are discarded back to the state the
	// page was opened in, or to a later confirmed one.
	KeepOptions();
	_inputState = InputState::List;
	_scrollList.SetCurrent(0);
	_scrollList.ResetScrollPos();
	// Changed does this when the cursor moves; the first row needs it here, once SetCurrent has
	// made it the current one.
	_scrollList.EnableLeftRightHold = CurrentItem().EnableHoldAction();
}

void OptionSettingMenu::UpdatePage() {
	OptionMenuBase::UpdatePage();
	_scrollList.OnUpdate();
	_popUp.Update();
}

// Keeping and taking back

void OptionSettingMenu::SetModified(bool isModified) {
	_isModified = isModified;
	if (isModified)
		_decideButton->Enable();
	else
		_decideButton->Disable();
	// The walking row depends on the device shown, even one that is not reflected yet. That is why
	// some callers pass the unchanged _isModified: they want this line.
	_moveCtrl->CheckButtonActive(_inputSettings->CachedInputOptionType());
}

// The options as they are now become those to go back to.
void OptionSettingMenu::KeepOptions() {
	_tempOptionData = GameInfo::Instance()->OptionInfo().Data();
	_tempDialogFlags.clear();
	// Kept in the order of _toggleInfos, since AskToDiscard matches flags and rows by index.
	for (const auto& toggle : _toggleInfos) _tempDialogFlags.push_back(toggle->IsOn());
	for (const auto& item : _itemList) item->Reset();
	// Comes after the rows' Reset, because it reads the device which the input row has just taken
	// from the options.
	SetModified(false);
}

// Reflect must come first. The input row writes its chosen device into the options only there, and
// the Reset within KeepOptions would otherwise replace that choice by the stored one.
void OptionSettingMenu::ApplyOptions() {
	for (const auto& item : _itemList) item->Reflect();
	KeepOptions();
}

// The options are applied and become the new snapshot before the save is awaited; a failed save
// only leaves out the pop-up and the cursor's move. The cursor returns to its former place if it
// is on the decide button, but stays put when the reset button led here.
Task<> OptionSettingMenu::Decide() {
	ApplyOptions();
	if (!co_await SaveSystemData()) co_return;
	_popUp.Open(MsgId::OPTION_SAVED);
	// With nothing left to keep, that button is disabled.
	if (_inputState == InputState::Submit) ChangeInputState(_preInputState);
}

void OptionSettingMenu::OpenModifiedDialog(DialogClosed onFinished) { Work(AskToDiscard(std::move(onFinished))); }

// The callback is taken by value, so the coroutine owns it while the dialog waits for its answer.
Task<> OptionSettingMenu::AskToDiscard(DialogClosed onFinished) {
	const DialogButton answer = co_await Ask(COMMONDIALOGPARAM::Option_Modified);
	if (answer == DialogButton::Yes) {
		GameInfo::Instance()->OptionInfo().SetData(_tempOptionData);
		for (std::size_t i = 0; i < _toggleInfos.size(); i++) _toggleInfos[i]->SetOn(_tempDialogFlags[i]);
		// The input row still holds the discarded device. Without this Reset, its Reflect in
		// ApplyOptions would write that device over the restored one.
		_inputSettings->Reset();
		ApplyOptions();
	}
	// Called for each answer, and after a Yes only once the old options are back in force.
	onFinished(answer);
}

// The device stays the one that the page shows.
Task<> OptionSettingMenu::AskToReset() {
	if (co_await Ask(COMMONDIALOGPARAM::Option_Init_Settings) != DialogButton::Yes) co_return;
	// The input row is not reset here, unlike in AskToDiscard. Its Reflect, called by way of
	// Decide, therefore writes the shown device over the default one.
	GameInfo::Instance()->OptionInfo().SetData(OptionInfo::GetDefaultOptionData());
	for (const auto& toggle : _toggleInfos) toggle->SetOn(false);
	co_await Decide();
}

// A device that was chosen and not kept is forgotten.
void OptionSettingMenu::OnChangeDevice(InputSystemManager::Device device, InputSystemManager::GamepadType) {
	// The subscription is made once in Initialize and not tied to the page being open, hence this
	// test.
	if (IsClosed()) return;
	_inputSettings->Reset();
	// The snapshot follows the device now stored, so that discarding other changes doesn't bring
	// back the earlier one.
	if (device == InputSystemManager::Device::Gamepad)
		_tempOptionData._inputType = GameInfo::Instance()->OptionInfo().Data()._inputType;
	SetModified(_isModified);
}

void OptionSettingMenu::OnDeviceConnectChanged(bool hasAnyGamePad) {
	if (IsClosed()) return;
	// A new gamepad only enables the row's buttons and leaves an unconfirmed choice alone. When
	// none is left, Reset drops that choice and disables the buttons.
	if (hasAnyGamePad)
		_inputSettings->SetUpHasAnyGamePadImpl(true);
	else
		_inputSettings->Reset();
	_tempOptionData._inputType = GameInfo::Instance()->OptionInfo().Data()._inputType;
	SetModified(_isModified);
}

// Input

void OptionSettingMenu::UserInputs() {
	bool up, down, left, right;
	UIUtil::GetNavigationDirection(up, down, left, right);
	// These two shortcuts are tested first and so work wherever the cursor is, in the list as
	// well.
	if (UIUtil::IsPressedYAction()) {
		Press(InputState::Reset);
	} else if (UIUtil::IsPressedStartAction()) {
		Press(InputState::Submit);
	} else if (_inputState == InputState::List) {
		_scrollList.UserInputs();
	} else if (UIUtil::IsPressedSubmitAction()) {
		Press(_inputState);
	} else if (up || left || right) {
		// Up wins over left, and left over right, when several are held. Down does nothing, as the
		// buttons are the lowest line.
		const InputState next = up ? InputState::List : left ? InputState::Submit : InputState::Reset;
		if (next != _inputState) UIUtil::PlaySeUICursorMove();
		ChangeInputState(next);
	}
}

void OptionSettingMenu::Press(InputState button) {
	const bool resets = button == InputState::Reset;
	// The shortcut reaches this even while the decide button is disabled, so the page has to test
	// for changes itself. Resetting is allowed at all times.
	if (!resets && !_isModified) return;
	// Moving the cursor first records where it came from, which Decide needs to send it back.
	ChangeInputState(button);
	(resets ? _resetButton : _decideButton)->OnConfirmed();
	UIUtil::PlaySeUISubmit();
	Work(resets ? AskToReset() : Decide());
}

void OptionSettingMenu::ChangeInputState(InputState state) {
	// Without this, pressing the button the cursor is on would record that button as its own
	// previous place, and Decide could not return to the list.
	if (_inputState == state) return;
	_preInputState = std::exchange(_inputState, state);
	SetActiveCursor(_hasCursor);
}

void OptionSettingMenu::SetActiveCursor(bool active) {
	// Whether the page has the cursor is kept apart from whether it is shown: on touch it is
	// hidden, yet ChangeInputState can pass the same value on.
	_hasCursor = active;
	const bool shows = active && UIUtil::IsOnGamepad();
	_scrollList.SetActiveCursor(shows && _inputState == InputState::List);
	_scrollList.GetCurrent()->SetSelected(shows && _inputState == InputState::List);
	_decideButton->SetSelected(shows && _inputState == InputState::Submit);
	_resetButton->SetSelected(shows && _inputState == InputState::Reset);

	_decideButton->GuideIcon()->Initialize(OPERATEGUIDEBUTTONPARAM::Plus, InputSystemManager::GamepadType::None);
	_resetButton->GuideIcon()->Initialize(OPERATEGUIDEBUTTONPARAM::Y, InputSystemManager::GamepadType::None);
	for (const auto& button : {_decideButton, _resetButton}) button->GuideIcon()->SetActive(shows);
}

void OptionSettingMenu::Changed(List&) {
	UIUtil::PlaySeUICursorMove();
	_scrollList.EnableLeftRightHold = CurrentItem().EnableHoldAction();
}

void OptionSettingMenu::Decided(List&) { CurrentItem().OnDecide(); }
// A row has nothing beside it to move to, so a step out of it to the left or right changes its
// value.
void OptionSettingMenu::OnExceedLeftmost(List&, int) { CurrentItem().OnChangeNumImpl(-1); }
void OptionSettingMenu::OnExceedRightmost(List&, int) { CurrentItem().OnChangeNumImpl(1); }

bool OptionSettingMenu::OnExceedBottomMost(List&) {
	UIUtil::PlaySeUICursorMove();
	// The cursor goes to the decide button whether or not there are changes; Press ignores it if
	// there are none.
	ChangeInputState(InputState::Submit);
	return false;
}
