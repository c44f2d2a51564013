/*
 * Lets the player choose how many of an item to move and reports the number to the callback given
 * to Open. Touch stays off until the window has opened. Confirming and backing out both go through
 * Leave, which stores the answer and starts the closing; the callback runs once the window has
 * closed. Backing out answers 0, just as confirming a count of 0 does.
 */
#include "game/items/box/DeliveryBoxSelectNumUI.h"

#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "game/items/ItemInfo.h"
#include "game/items/ui/ItemBagItemDetail.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/UIButtonBase.h"

#include <algorithm>

COMPONENT(DeliveryBoxSelectNumUI)
void DeliveryBoxSelectNumUI::Publish(Publisher& picker) {
	picker.Required("number", &DeliveryBoxSelectNumUI::_numSelect);
	picker.Required("icon", &DeliveryBoxSelectNumUI::_icon);
	picker.Required("name", &DeliveryBoxSelectNumUI::_itemNameTxt);
	picker.Required("hearts", &DeliveryBoxSelectNumUI::_heartView);
	picker.Required("back", &DeliveryBoxSelectNumUI::_backButton);
	picker.Required("ok", &DeliveryBoxSelectNumUI::_okButton);
	picker.Required("tweens", &DeliveryBoxSelectNumUI::_btween);
	picker.Optional("unitPrice", &DeliveryBoxSelectNumUI::_unitPriceTxt);
	picker.Optional("total", &DeliveryBoxSelectNumUI::_totalPriceTxt);
}

void DeliveryBoxSelectNumUI::Initialize() {
	_window.Initialize(Host(), _btween);
	_window.Opened = [this] { SetActiveTouch(true); };
	// The delegate is taken out before it is called, so a callback that opens the window again
	// does not have its new delegate wiped.
	_window.Closed = [this] { std::exchange(_closed, nullptr)(_answer); };
	_numSelect->Initialize(this, 0);
	_okButton->Init([this](int) { OnDecide(); });
	_backButton->Init([this](int) { OnBack(); });
}

void DeliveryBoxSelectNumUI::Open(item::ItemId itemId, int32_t max, int32_t unitPrice, Delegate<void(int32_t)> closed) {
	const auto opening = _window.Begin();
	_closed = std::move(closed);
	_max = max;
	// Set before the slider is touched below, because OnNumChanged multiplies by it.
	_unitPrice = unitPrice;
	_cursorType = CursorType::NumSelect;
	item::ShowIcon(_icon, itemId);
	_itemNameTxt->SetText(item::NameOf(itemId));
	_heartView->UpdateView(item::ItemInfo::GetRecoveryValue(itemId));
	item::SetText(_unitPriceTxt, item::MoneyText(unitPrice));
	item::SetText(_totalPriceTxt, item::MoneyText(0));
	_numSelect->SetSliderMinMax(0, max);
	_numSelect->ResetCurrentNum();
	SetActiveTouch(false);
	_window.Hold().FollowDevice([this](auto, auto) { ChangeDeviceUI(); });
	ChangeDeviceUI();
	UIUtil::PlaySeUIWindowOpen();
	_window.In();
}

void DeliveryBoxSelectNumUI::OnUpdate() {
	if (_window.Update()) UserInputs();
}

void DeliveryBoxSelectNumUI::OnNumChanged(int num) {
	item::SetText(_totalPriceTxt, item::MoneyText(num * _unitPrice));
	if (OnNumChangedAction) OnNumChangedAction(num);
}

void DeliveryBoxSelectNumUI::OnDecide() {
	UIUtil::PlaySeUISubmit();
	Leave(_numSelect->CurrentNum());
}

void DeliveryBoxSelectNumUI::OnBack() {
	UIUtil::PlaySeUICancel();
	Leave(0);
}

void DeliveryBoxSelectNumUI::Leave(int32_t answer) {
	_answer = answer;
	// With touch off, a second tap cannot replace the answer while the window closes.
	SetActiveTouch(false);
	_window.Out();
}

void DeliveryBoxSelectNumUI::UserInputs() {
	bool up, down;
	UIUtil::GetNavigationDirectionVertical(up, down);
	// Submitting on the number counts as a step down, so it moves the cursor on instead of
	// confirming at once. For that, movement has to be tested before submit below.
	down |= _cursorType == CursorType::NumSelect && UIUtil::IsPressedSubmitAction();
	if (UIUtil::IsPressedCancelAction()) {
		OnBack();
	} else if (up != down) {
		// Exactly one of the two is true here, so the step is 1 or -1. The clamp stops the cursor
		// at either end, where no sound plays because nothing changed.
		const auto next = CursorType(std::clamp(int(_cursorType) + down - up, 0, int(CursorType::OK)));
		if (std::exchange(_cursorType, next) != next) UIUtil::PlaySeUICursorMove();
		ChangeDeviceUI();
	} else if (UIUtil::IsPressedSubmitAction()) {
		UIButtonBase& button = _cursorType == CursorType::Close ? *_backButton : *_okButton;
		button.OnConfirmed();
		button.InvokeOnClick();
	} else if (_cursorType == CursorType::NumSelect) {
		_numSelect->UserInputs();
	}
}

void DeliveryBoxSelectNumUI::SetActiveTouch(bool active) {
	_numSelect->SetActiveTouch(active);
	_okButton->SetActiveTouch(active);
	_backButton->SetActiveTouch(active);
}

void DeliveryBoxSelectNumUI::ChangeDeviceUI() {
	// Highlights show only on a gamepad, but _cursorType is kept, so switching back to one finds
	// the cursor where it was.
	const bool isPad = UIUtil::IsOnGamepad();
	item::PointAt(*_backButton, isPad && _cursorType == CursorType::Close);
	_numSelect->SetActiveCursor(isPad && _cursorType == CursorType::NumSelect);
	item::PointAt(*_okButton, isPad && _cursorType == CursorType::OK);
}
