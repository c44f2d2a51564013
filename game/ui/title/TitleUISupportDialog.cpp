/*
 * Runs a dialog with a list of two buttons, one leading to a web page and one to a credits view,
 * and a back button beside them. Init wires the parts and has to come before Open. While the
 * window is Idle the update reads input. Deciding on the credits enters the Credit state, in which
 * the update drives the credits view instead, until that view reports itself closed and the window
 * returns to Idle.
 */
#include "game/ui/title/TitleUISupportDialog.h"

#include "engine/assets/Assets.h"
#include "engine/base/Failure.h"
#include "engine/base/Text.h"
#include "engine/input/Browser.h"
#include "engine/world/Publish.h"
#include "game/ui/UIUtil.h"
#include "game/ui/title/TitleCreditView.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/UIButtonBase.h"

COMPONENT(TitleUISupportDialog)
void TitleUISupportDialog::Publish(Publisher& dialog) {
	dialog.Required("tweens", &TitleUISupportDialog::_bTweenGroup);
	dialog.Required("support", &TitleUISupportDialog::_supportButton);
	dialog.Required("credits", &TitleUISupportDialog::_creditButton);
	dialog.Required("back", &TitleUISupportDialog::_backButton);
	dialog.Required("creditView", &TitleUISupportDialog::_creditView);
	dialog.Required("supportUrl", &TitleUISupportDialog::_supportUrl);
}

void TitleUISupportDialog::Init() {
	_creditView->Init();
	_backButton->Init([this](int) { Close(); });
	_categoryButtonList.Initialize(CategoryButtonList::Mode::Vertical, CategoryButtonList::ChangeType::DPad,
								   CategoryButtonList::DecideType::DecideButton);
	// The order of adding gives the list indices that Decided casts to BtnType, so support must
	// stay at 0 and credits at 1.
	for (const auto& button : {_supportButton, _creditButton}) {
		button->Init();
		_categoryButtonList.Add(button);
	}
	_categoryButtonList.SetListener(this);
	_categoryButtonList.SetActiveEnableSameIdx(true);
	_window.Initialize(Host(), _bTweenGroup);
	_window.Reset();
}

void TitleUISupportDialog::Open() {
	const auto opening = _window.Begin();
	ShowCursor(false);
	// A change of input device redraws the highlight where the cursor already is, since ShowCursor
	// highlights nothing off the gamepad.
	_window.Hold().FollowDevice([this](auto, auto) { ShowCursor(_isSelectCancel); });
	_window.Hold().Dim();
	_window.In();
}

void TitleUISupportDialog::Close() {
	// A press while the window is still moving or the credits are up is dropped, so closing cannot
	// start twice.
	if (!_window.Is(State::Idle)) return;
	_backButton->OnConfirmed();
	UIUtil::PlaySeUICancel();
	_window.Out();
}

void TitleUISupportDialog::OnUpdate() {
	if (!_window.Update()) return;
	if (_window.Is(State::Idle)) return UserInputs();
	_creditView->ExternalUpdate();
	if (_creditView->IsClose()) _window.Enter(State::Idle);
}

void TitleUISupportDialog::UserInputs() {
	bool left, right;
	UIUtil::GetNavigationDirectionHorizontal(left, right);
	// Submit closes the dialog just when the cursor is on the back button; otherwise the press is
	// left to the list.
	if (UIUtil::IsPressedCancelAction() || (_isSelectCancel && UIUtil::IsPressedSubmitAction())) {
		Close();
	} else if (left || right) {
		// Left and right both toggle, as there are just two places to be.
		ShowCursor(!_isSelectCancel);
		UIUtil::PlaySeUICursorMove();
	} else if (!_isSelectCancel) {
		_categoryButtonList.UserInputs();
	}
}

void TitleUISupportDialog::ShowCursor(bool onBack) {
	_isSelectCancel = onBack;
	_backButton->SetSelected(UIUtil::IsOnGamepad() && onBack);
	_categoryButtonList.GetCurrent()->SetSelected(UIUtil::IsOnGamepad() && !onBack);
}

void TitleUISupportDialog::Changed(CategoryButtonList&) {
	// A move within the list also takes the cursor off the back button.
	ShowCursor(false);
	UIUtil::PlaySeUICursorMove();
}

void TitleUISupportDialog::Decided(CategoryButtonList& list) {
	if (!_window.Is(State::Idle)) return;
	UIUtil::PlaySeUICursorMove();
	if (BtnType(list.GetCurrentIdx()) == BtnType::Support) return Browser::Open(_supportUrl);
	_window.Enter(State::Credit);
	_creditView->Open();
	_creditView->SetTxt(CreateCreditMsg());
}

std::string TitleUISupportDialog::CreateCreditMsg() {
	std::string text;
	FailAlone("the credits", [&] { text = Format("\n{}\n\n", Text::Trim(Assets::Text(CREDIT_TEXT_PATH))); });
	return text;
}
