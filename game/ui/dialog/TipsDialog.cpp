/*
 * Shows a tip from the master data page by page, either as a dialog or as part of the loading
 * screen. Open fills in the tip and goes to page 0 with TurnTo, which Next and Prev use too. Then
 * the two modes part: on the loading screen the window simply stays and pages turn by time as well
 * as by input, while the dialog takes its holds, goes in and accepts touches from OnOpened on.
 * Cancel sends the window out, and OnClosed frees the picture and calls back.
 */
#include "game/ui/dialog/TipsDialog.h"

#include "engine/base/Time.h"
#include "engine/canvas/Image.h"
#include "engine/input/InputActions.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/UIExtensions.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/dialog/TipsInfo.h"
#include "game/ui/menu/MainMenuManager.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/overlay/FadeManager.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/OperateGuideIcon.h"
#include "game/ui/widget/UIButtonBase.h"
#include "masterdata/MsgId.h"
#include "masterdata/TIPSCATEGORY.h"

namespace {

// The card may come while the player clicks on through a talk: their next press isn't meant for it.
constexpr float SECONDS_TO_READ = 1;

// Gives 0 for a page without a message and for one beyond the table's columns, so Next can ask for
// the following page without checking the range.
int MessageOf(TIPSDIALOGPARAM::Defs tip, int page) {
	return page < TIPSDIALOGPARAM_PARAM_NUMBER ? int(TableAccessor::TipsDialogParam()->param_mes_id(tip, page)) : 0;
}

void ShowGuide(OPERATEGUIDEGROUP::Defs guide, OperateGuideUI::BaseType base) {
	if (const auto menu = MainMenuManager::Instance()) {
		menu->ChangeOperateGuide(guide, base, OperateGuideUI::CanvasOverride::Dialog);
	}
}

}

COMPONENT(TipsDialog)
void TipsDialog::Publish(Publisher& dialog) {
	dialog.Required("tweens", &TipsDialog::_BTweenGroup);
	dialog.Required("title", &TipsDialog::_title);
	dialog.Required("context", &TipsDialog::_context);
	dialog.Required("tipsImage", &TipsDialog::_tipsImage);
	dialog.Required("pageCountMarks", &TipsDialog::_pageCountMark);
	dialog.Required("pageCurrentMarks", &TipsDialog::_pageCurrentMark);
	dialog.Required("arrowL", &TipsDialog::_arrowL);
	dialog.Required("arrowR", &TipsDialog::_arrowR);
	dialog.Required("flickTarget", &TipsDialog::_flickTarget);
	dialog.Required("closeButton", &TipsDialog::_closeButton);
	dialog.Required("closeText", &TipsDialog::_closeText);
	dialog.Required("loadTween", &TipsDialog::_loadTween);
	dialog.Required("guideL", &TipsDialog::_guideL);
	dialog.Required("guideR", &TipsDialog::_guideR);
	dialog.Optional("isLoading", &TipsDialog::_isLoading);
}

void TipsDialog::OnCreate() {
	_window.Initialize(Host(), _BTweenGroup);
	_window.Opened = {this, &TipsDialog::OnOpened};
	_window.Closed = {this, &TipsDialog::OnClosed};
	UIExtensions::SetIgnoreTimeScale(*_loadTween, true);
	_pictures.Initialize(_tipsImage, _loadTween);
	_closeButton->Init({this, &TipsDialog::OnTapClose});
	if (UIUtil::IsOnGamepad()) _closeButton->SelectSetCursor();
	for (const auto& [arrow, way] : {std::pair(_arrowL, InputVec::Left), std::pair(_arrowR, InputVec::Right)}) {
		arrow->Init({this, &TipsDialog::OnTapArrow});
		arrow->SetInputIndex(int(way));
	}
	_flickTarget->Init();
	_flickTarget->OnFlickCallback = {this, &TipsDialog::OnFlick};
	_closeText->SetText(
		Msg::MessageManager::Instance()->GetMessage(_isLoading ? MsgId::UI_NEXT_TIPS : MsgId::OPERATE_GUIDE_CLOSE));
	_rStick = UIUtil::GetAction(UIUtil::Actions_RightStrick);
}

void TipsDialog::Open(TIPSDIALOGPARAM::Defs tableIdx, DialogClosed dialogClosed) {
	const auto opening = _window.Begin();
	// Open may come while another tip is still shown, as from PreviewRomdomTips, so that tip's
	// picture is let go first.
	_pictures.Release();
	const TIPSDIALOGPARAM& tip = TableAccessor::TipsDialogParam()->Item(tableIdx);
	_tableIdx = tableIdx;
	_dialogClosed = std::move(dialogClosed);
	_useFade = tip.useHalfFade;
	// The loading screen takes touches at once; the dialog has to wait for OnOpened.
	SetActiveTouch(_isLoading);
	_pageMax = 0;
	// Pages must fill the columns from the front. Ids 11, 12, 0 make two pages; 11, 0, 13 would
	// also count as two, but Next stops at the 0 and the last page would never be reached.
	for (const TIPSDIALOGPARAM_PARAM& page : tip.param) _pageMax += page.mes_id != 0;
	for (std::size_t i = 0; i < _pageCountMark.size(); i++) _pageCountMark[i]->SetActive(int(i) < _pageMax);
	_title->SetText(Msg::MessageManager::Instance()->GetMessage(int(tip.title_mes_id)));
	// Needs _tableIdx and _pageMax, so both are set before.
	TurnTo(0);
	_enableCancel = tip.enable_cancel != 0 || _pageMax <= 1; // the only page can always be closed

	TipsInfo& tips = GameInfo::Instance()->TipsInfo();
	// Only a tip not met before becomes New; any other keeps the state it has.
	if (tips.GetNewState(tableIdx) == TipsInfo::TipsNewState::NotFound) {
		tips.SetNewState(tableIdx, TipsInfo::TipsNewState::New);
	}
	ShowStickGuides();

	if (_isLoading) {
		_window.Stay();
		_closeButton->SetSceneObjActive(false);
		ShowGuide(_pageMax < 2 ? OPERATEGUIDEGROUP::TipsLoading_NoPage : OPERATEGUIDEGROUP::TipsLoading,
				  OperateGuideUI::BaseType::Hide);
		if (const auto menu = MainMenuManager::Instance()) menu->SetLockOperateGuide(true);
		return;
	}
	UpdateCloseButton();
	_window.Hold().TakeInput();
	_window.Hold().FollowDevice({this, &TipsDialog::OnChangedControlDevice});
	if (_useFade) Darken();
	_window.In(SECONDS_TO_READ);
}

// Shows the page's text, its picture and its place among the others.
void TipsDialog::TurnTo(int page) {
	_current = page;
	_isPageMax = page + 1 == _pageMax;
	// However the page was turned, it gets its full time on the loading screen.
	_timeCount = 0;
	_context->SetText(Msg::MessageManager::Instance()->GetMessage(MessageOf(_tableIdx, page)));
	for (std::size_t i = 0; i < _pageCurrentMark.size(); i++) _pageCurrentMark[i]->SetActive(int(i) == page);
	_arrowL->SetSceneObjActive(page > 0);
	_arrowR->SetSceneObjActive(!_isPageMax);
	_pictures.Show(_tableIdx, page);
}

void TipsDialog::Next() {
	if (MessageOf(_tableIdx, _current + 1) == 0) return;
	TurnTo(_current + 1);
	if (!_isPageMax) _enableCancel = true;
	UpdateCloseButton();
	UIUtil::PlaySeUICursorMove();
}

void TipsDialog::Prev() {
	if (_current == 0) return;
	TurnTo(_current - 1);
	_enableCancel = true;
	UpdateCloseButton();
	UIUtil::PlaySeUICursorMove();
}

void TipsDialog::UpdateCloseButton() {
	// Next and Prev come here in both modes, but the loading screen keeps its own guide and its
	// hidden close button.
	if (_isLoading) return;
	ShowGuide(_isPageMax ? OPERATEGUIDEGROUP::TipsDialog_Close : OPERATEGUIDEGROUP::TipsDialog,
			  OperateGuideUI::BaseType::Normal);
	if (_isPageMax) {
		if (UIUtil::IsOnGamepad())
			_closeButton->SelectSetCursor();
		else
			_closeButton->Unselect();
	}
	_closeButton->SetSceneObjActive(_isPageMax);
}

void TipsDialog::SetActiveTouch(bool active) {
	_closeButton->SetActiveTouch(active);
	_arrowL->SetActiveTouch(active);
	_arrowR->SetActiveTouch(active);
	_flickTarget->SetActiveTouch(active);
}

void TipsDialog::OnOpened() {
	SetActiveTouch(true);
	_window.Hold().AskForPad(UIUtil::Tips);
}

void TipsDialog::Darken() {
	const auto fade = [](FadeType type) {
		if (!AlwaysOnDisplayUIContainer::ExistsInstance()) return;
		AlwaysOnDisplayUIContainer::FadeManager().PlayBlackFadeSimple(0.2f, type).Forget();
	};
	// HalfOut darkens and HalfIn undoes it when the hold is given back. The lambda holds nothing
	// of the dialog, and it checks for the overlay, which may be gone by then.
	_window.Hold().Take(GameHold::Light, [fade] { fade(FadeType::HalfIn); });
	fade(FadeType::HalfOut);
}

void TipsDialog::OnChangedControlDevice(Device device, GamepadType) {
	if (device != Device::Gamepad) _closeButton->Unselect();
	ShowStickGuides();
}

void TipsDialog::ShowStickGuides() {
	const bool isKeyboard = InputSystemManager::Instance()->CurrentGamepadType() == GamepadType::None;
	const auto button = isKeyboard ? OPERATEGUIDEBUTTONPARAM::PadLR : OPERATEGUIDEBUTTONPARAM::Rstick;
	for (const auto& guide : {_guideL, _guideR}) {
		guide->Initialize(button, GamepadType::None);
		// A tip with a single page has nothing to turn, so it shows no stick guides.
		guide->SetActive(UIUtil::IsOnGamepad() && _pageMax > 1);
	}
}

void TipsDialog::OnUpdate() {
	if (!_window.Update()) return;
	if (_isLoading)
		UserInputsLoading();
	else
		UserInputs();
}

// Submit turns forward and asks to close on the last page, while the cancel action only turns
// back. The right stick is read only if navigation gives no direction.
void TipsDialog::UserInputs() {
	bool up, down, left, right;
	if (UIUtil::IsPressedSubmitAction()) {
		if (_isPageMax) {
			_closeButton->OnConfirmed();
			Cancel();
		} else {
			Next();
		}
	} else if (UIUtil::IsPressedCancelAction()) {
		Prev();
	} else if (UIUtil::GetNavigationDirectionHorizontal(left, right) ||
			   UIUtil::GetRightStickDirection(up, down, left, right)) {
		if (left) Prev();
		if (right) Next();
	}
}

void TipsDialog::UserInputsLoading() {
	// Unscaled, so that pages go on turning while the game's time stands still. With three pages
	// the second comes after about 6 seconds and the third after about 12, where it stays until
	// the player acts.
	_timeCount += Time::UnscaledDelta();
	bool left, right;
	UIUtil::GetRightStickDirectionHorizonta(left, right);
	if (UIUtil::IsPressedCancelAction() || left) {
		Prev();
	} else if (UIUtil::IsPressedSubmitAction() || right || _timeCount > NEXT_TIPS_TIME) {
		_timeCount = 0;
		if (!_isPageMax) Next();
	}
}

void TipsDialog::OnTapArrow(int index) {
	// An arrow acts like a flick the opposite way: the finger pushes the page to the right to
	// bring back the one on the left.
	if (index == int(InputVec::Left)) OnFlick({1, 0});
	if (index == int(InputVec::Right)) OnFlick({-1, 0});
}

void TipsDialog::OnFlick(Vector2 flickVector) {
	// Anything below 0.5 turns forward, so {-1, 0} from the right arrow gives Next and {1, 0} from
	// the left one gives Prev.
	if (flickVector.x < 0.5f)
		Next();
	else
		Prev();
}

void TipsDialog::OnTapClose(int) {
	if (_isLoading)
		PreviewRomdomTips();
	else
		Cancel();
}

void TipsDialog::Cancel() {
	if (!_enableCancel || !_window.IsOpen()) return;
	UIUtil::PlaySeUICancel();
	// Touches go off before the window goes out, so that no page turns while it closes.
	SetActiveTouch(false);
	_closeButton->SetSceneObjActive(false);
	_window.Out();
}

void TipsDialog::PreviewRomdomTips() {
	// The category of the tip now shown decides where the next one is drawn from. If none is
	// found, the current tip stays.
	const bool greets = TableAccessor::TipsDialogParam()->category(_tableIdx) == TIPSCATEGORY::GoIngame_LoadingOnly;
	const auto next = greets ? TipsInfo::GetRandomGoTitleTips(_tableIdx)
							 : GameInfo::Instance()->TipsInfo().GetRandomFoundTips(_tableIdx);
	if (next != TIPSDIALOGPARAM::None) Open(next, nullptr);
}

// The dialog may be destroyed without having closed, and then OnClosed hasn't released the
// pictures.
void TipsDialog::OnDestroy() { _pictures.Release(); }

void TipsDialog::OnClosed() {
	_pictures.Release();
	UIManager::Instance()->HideTipsDialog();
	if (const auto menu = MainMenuManager::Instance()) menu->CloseOperateGuide();
	if (_dialogClosed) _dialogClosed(DialogButton::OK); // last: it may open the next tip
}
