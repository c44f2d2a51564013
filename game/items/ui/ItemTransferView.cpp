/*
 * Lets the player choose a stack on either of two lists that show the same category group. One
 * field says where the pad's cursor is: UserInputs picks the handler by it, and ChangeDeviceUI
 * derives the highlights, the prompts and the name from it, the device and the active state. No
 * goods are moved here; Choose reports the stack through OnChosen, and ReView shows the result of
 * a change. Initialize comes first, then Open, and SetActive(true) when the player may act.
 */
#include "game/items/ui/ItemTransferView.h"

#include "engine/input/InputActions.h"
#include "engine/world/Publish.h"
#include "game/items/box/DeliveryBoxListItem.h"
#include "game/items/ui/ItemBagTabs.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/UIUtil.h"
#include "masterdata/OperateGuideButtonParam.h"

COMPONENT(ItemTransferView)
void ItemTransferView::Publish(Publisher& view) {
	view.Required("tabs", &ItemTransferView::_tabs);
	view.Required("bag", &ItemTransferView::_bagView);
	view.Required("other", &ItemTransferView::_otherView);
	view.Required("back", &ItemTransferView::_backButton);
	view.Optional("decide", &ItemTransferView::_decideButton);
	view.Optional("name", &ItemTransferView::_nameText);
}

void ItemTransferView::Initialize(keys::ScrollButtonListParam::Defs bagLayout,
								  keys::ScrollButtonListParam::Defs otherLayout) {
	// Both lists report to this one listener, which tells them apart by the view they pass.
	_bagView->Initialize(*this, bagLayout);
	_otherView->Initialize(*this, otherLayout);
	_tabs->Initialize();
	_tabs->OnChanged = {this, &ItemTransferView::ViewCurrentGroup};
	_tabs->OnDecidedByPad = [this] { ChangeCursor(CursorType::BagView); };
	_tabs->OnSorted = [this] {
		UIUtil::PlaySeUISubmit();
		ReView();
	};
	_backButton->Init([this](int) {
		UIUtil::PlaySeUICancel();
		OnBack();
	});
}

void ItemTransferView::Open(int tab) {
	_tabs->Reset({}, tab);
	_cursorType = CursorType::CategoryList;
	ViewCurrentGroup();
	// Opening leaves touch and cursor off, whatever they were before, until SetActive(true).
	SetActive(false);
}

void ItemTransferView::ViewCurrentGroup() {
	_bagView->ViewByCategoryGroup(CurrentGroup());
	_otherView->ViewByCategoryGroup(CurrentGroup());
	CheckEnableItem();
}

void ItemTransferView::ReView() {
	_tabs->Refresh();
	// Both sides keep their cursor and scroll position, so the player can go on from the same
	// place after a move.
	_bagView->ReViewWithKeepIdx(CurrentGroup());
	_otherView->ReViewWithKeepIdx(CurrentGroup());
	CheckEnableItem();
	// An empty list has no slot to point at. The test goes by the order of the enum, so places
	// declared after StorageView also fall back to the bag.
	if (_otherView->ListCount() == 0 && _cursorType >= CursorType::StorageView) _cursorType = CursorType::BagView;
	ChangeDeviceUI();
}

void ItemTransferView::CheckEnableItem() {
	// The sides are crossed on purpose: a stack in the bag is greyed when the other side has no
	// room for it, and the reverse. Without a delegate that side isn't touched.
	if (RoomInOther) _bagView->CheckEnableItem(RoomInOther);
	if (RoomInBag) _otherView->CheckEnableItem(RoomInBag);
}

void ItemTransferView::Close() {
	_bagView->Close();
	_otherView->Close();
}

item::CategoryGroup ItemTransferView::CurrentGroup() const { return _tabs->CurrentGroup(); }

void ItemTransferView::SetActive(bool active) {
	// Set before the rest because ChangeDeviceUI reads it at the end.
	_isActive = active;
	_tabs->SetActiveTouch(active);
	_bagView->SetActiveTap(active);
	_otherView->SetActiveTap(active);
	_backButton->SetActiveTouch(active);
	if (_decideButton) _decideButton->SetActiveTouch(active);
	ChangeDeviceUI();
}

void ItemTransferView::OnUpdate() {
	_bagView->UpdateList();
	_otherView->UpdateList();
}

// A finger chooses what it taps; the pad only points, until Submit.
void ItemTransferView::OnChangePointedItem(ItemBagView& view, ItemBagListItemHolder& item) {
	if (UIUtil::IsOnGamepad()) {
		UIUtil::PlaySeUICursorMove();
		ChangeDeviceUI();
		return;
	}
	// Rows of another kind have no second button, so the cast gives null and the tap doesn't ask
	// for the whole stack.
	const auto* row = dynamic_cast<const DeliveryBoxListItemHolder*>(&item);
	Choose(view, row && row->IsTapSubButton());
}

void ItemTransferView::Choose(ItemBagView& view, bool wholeStack) {
	const auto slot = view.CurrentItem();
	// An inactive view, an empty list and an empty slot all end here, so OnChosen gets a real
	// stack.
	if (!_isActive || !slot || slot->IsEmpty()) return;
	// The index is the one in the inventory, which stays right when a filter shortens the list.
	// The last field is true for a stack from the bag.
	OnChosen({slot->ItemID(), slot->HaveCount(), slot->BagIdx(), _bagView == &view}, wholeStack);
}

void ItemTransferView::UserInputs() {
	// The first match takes the frame. Cancel, sort and start stand above the tests of the cursor,
	// so they work from any place.
	if (UIUtil::IsPressedCancelAction()) {
		OnCancel();
	} else if (UIUtil::IsPressedYAction()) {
		_tabs->Sort();
	} else if (_decideButton && UIUtil::IsPressedStartAction()) {
		PressDecide();
	} else if (_cursorType == CursorType::Decide) {
		UserInputsOfDecide();
	} else if (_cursorType == CursorType::BagView || _cursorType == CursorType::StorageView) {
		UserInputsOfPane(_cursorType == CursorType::BagView ? *_bagView : *_otherView);
	} else if (bool isOnBack = _cursorType == CursorType::CategoryCancel; _tabs->UserInputs(*_backButton, isOnBack)) {
		ChangeCursor(isOnBack ? CursorType::CategoryCancel : CursorType::CategoryList);
	}
}

bool ItemTransferView::IsInside() const {
	return _cursorType != CursorType::CategoryList && _cursorType != CursorType::CategoryCancel;
}

void ItemTransferView::OnCancel() {
	// When cancel doesn't lead back to the tabs, it acts as a press of the back button, whose
	// handler plays the sound and raises OnBack.
	if (!UIUtil::CancelLeadsBack(IsInside())) {
		_backButton->OnConfirmed();
		return _backButton->InvokeOnClick();
	}
	UIUtil::PlaySeUICancel();
	ChangeCursor(CursorType::CategoryList);
}

void ItemTransferView::UserInputsOfPane(ItemBagView& view) {
	// Only the last slot of the other list borders on the button: index 11 of 12.
	const bool isAboveDecide = _decideButton && _otherView == &view && view.CurrentIndex() == view.ListCount() - 1;
	bool up, down;
	if (UIUtil::IsPressedXAction()) {
		Choose(view, true);
	} else if (UIUtil::GetAction(UIUtil::Actions_LShoulder)->WasPressedThisFrame()) {
		// The row goes along, so the cursor crosses to the same line on the other side.
		GoTo(CursorType::BagView, view.GetCurrentRow());
	} else if (UIUtil::GetAction(UIUtil::Actions_RShoulder)->WasPressedThisFrame()) {
		GoTo(CursorType::StorageView, view.GetCurrentRow());
	} else if (isAboveDecide && UIUtil::GetNavigationDirectionVertical(up, down) && down) {
		UIUtil::PlaySeUICursorMove();
		ChangeCursor(CursorType::Decide);
	} else {
		view.UserInput();
	}
}

void ItemTransferView::UserInputsOfDecide() {
	bool up, down, left, right;
	if (UIUtil::IsPressedSubmitAction()) {
		PressDecide();
	} else if (UIUtil::GetNavigationDirection(up, down, left, right) && (up || left)) {
		UIUtil::PlaySeUICursorMove();
		// Up wins if both directions are pressed.
		ChangeCursor(up ? CursorType::StorageView : CursorType::BagView);
	}
}

void ItemTransferView::PressDecide() {
	// Start reaches this from any place, so a disabled button has to be turned away here.
	if (!_decideButton->IsEnabled()) return;
	_decideButton->OnConfirmed();
	_decideButton->InvokeOnClick();
}

void ItemTransferView::GoTo(CursorType pane, int row) {
	const bool isBag = pane == CursorType::BagView;
	// Nothing happens, not even a sound, if the cursor is already there or the other list is
	// empty.
	if (pane == _cursorType || (!isBag && _otherView->ListCount() == 0)) return;
	(isBag ? _bagView : _otherView)->SetCurrentRow(row, !isBag);
	UIUtil::PlaySeUICursorMove();
	ChangeCursor(pane);
}

void ItemTransferView::ChangeCursor(CursorType cursor) {
	_cursorType = cursor;
	ChangeDeviceUI();
}

void ItemTransferView::ChangeDeviceUI() {
	// Without a pad the back button can't hold the cursor, so the place returns to the tabs and is
	// right when a pad is used again.
	if (!UIUtil::IsOnGamepad() && _cursorType == CursorType::CategoryCancel) _cursorType = CursorType::CategoryList;
	// True for one place at most, and for none while touch is used or the view is inactive. Each
	// highlight is set from it below, so the old one goes off without being remembered.
	const auto isOn = [this](CursorType place) { return _isActive && UIUtil::IsOnGamepad() && _cursorType == place; };
	_tabs->ShowCursor(isOn(CursorType::CategoryList));
	item::PointAt(*_backButton, isOn(CursorType::CategoryCancel));
	if (_decideButton) {
		item::PointAt(*_decideButton, isOn(CursorType::Decide));
		item::ShowPadButton(*_decideButton, OPERATEGUIDEBUTTONPARAM::Plus);
	}
	_bagView->SetActiveCursor(isOn(CursorType::BagView));
	_otherView->SetActiveCursor(isOn(CursorType::StorageView));
	const auto slot = isOn(CursorType::BagView)       ? _bagView->CurrentItem()
					  : isOn(CursorType::StorageView) ? _otherView->CurrentItem()
													  : nullptr;
	item::SetText(_nameText, slot ? item::NameOf(slot->ItemID()) : "");
	// An inactive view leaves the name of the cancel action to whatever is in front.
	if (_isActive) UIUtil::NameCancel(IsInside());
}
