/*
 * Runs the encyclopedia page by keeping three things in step: the chosen category, the grid of its
 * entries and the detail view. A change of category closes the old view, rebuilds the grid and
 * shows its first entry; a change in the grid only shows another entry. Places are made at once,
 * while their looks follow over several frames through a routine. The current category selects the
 * detail view, so the order in which it is changed matters.
 */
#include "game/ui/menu/encyclopedia/EncyclopediaManager.h"

#include "engine/canvas/RectTransform.h"
#include "engine/canvas/ScrollBar.h"
#include "engine/world/Publish.h"
#include "game/ui/ModelViewerManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/menu/MainMenuManager.h"
#include "game/ui/menu/encyclopedia/EncyclopediaDetails.h"
#include "masterdata/ScrollButtonListParam.h"
#include "masterdata/UIAssetPath.h"

namespace ui {

COMPONENT(EncyclopediaManager)
void EncyclopediaManager::Publish(Publisher& page) {
	page.Required("place", &EncyclopediaManager::_holderTemplate);
	page.Optional("entriesAFrame", &EncyclopediaManager::_scrollAddNum);
	page.Required("content", &EncyclopediaManager::_scrollButtonParent);
	page.Required("cursor", &EncyclopediaManager::_scrollCursor);
	page.Required("dragArea", &EncyclopediaManager::_dragArea);
	page.Required("scrollBar", &EncyclopediaManager::_scrollbar);
	page.Required("categories", &EncyclopediaManager::_categoryButtons);
	page.Required("categoryCursor", &EncyclopediaManager::_categoryCursorPad);
	// The views are picked by the category's number, so they must be listed in the order of the
	// enum. Fishing is 4 and takes the fifth view; a list that is too short makes at() throw.
	page.Required("details", &EncyclopediaManager::_detailWindow);
}

bool EncyclopediaManager::IsExistNewCategory() {
	bool isAnyNew = false;
	for (const auto& button : _categoryButtons) {
		const bool isNew = EncyclopediaUtil::IsExistNew(button->GetItemId());
		button->SetNew(isNew);
		// The loop doesn't stop at the first new category, because each button needs its mark set
		// or cleared.
		isAnyNew |= isNew;
	}
	return isAnyNew;
}

// The life of the page

void EncyclopediaManager::Build() {
	SetUpCategories(_categoryButtons, _categoryCursorPad, this, int(_category));

	_scrollButtonList.Initialize(_scrollButtonParent, _scrollCursor, SCROLLBUTTONLISTPARAM::Encyclopedia);
	_scrollButtonList.SetListener(this);
	_scrollButtonList.SetDragArea(_dragArea);
	_scrollButtonList.SetScrollBar(_scrollbar);
	AddEncyclopediaButtons();
}

void EncyclopediaManager::OnOpen() {
	AnyCategoryPage::OnOpen();
	MainMenuManager::Instance()->EncyclopediaTabUpdate();
	ShowCurrentEntry();
}

void EncyclopediaManager::UpdateLists() {
	_categoryButtonList.OnUpdate();
	_scrollButtonList.OnUpdate();
}

// Only the model stops here. The grid and the routine that fills it stay until Release.
void EncyclopediaManager::OnClose() { Detail().StopModelView(); }

void EncyclopediaManager::Release() {
	StopRoutines();
	_categoryButtonList.Release();
	_scrollButtonList.RemoveButtonAll(true);
	_scrollButtonList.Release();
	Detail().Close();
	// Comes after Close, since Detail() goes by this category and would otherwise close the view
	// of the crops instead of the open one.
	_category = Category::Crop;
}

void EncyclopediaManager::SetActiveTouch(bool active) {
	_categoryButtonList.SetActiveTouch(active);
	_scrollButtonList.SetActiveTouch(active);
	Detail().SetActiveTouch(active);
}

// The grid

void EncyclopediaManager::AddEncyclopediaButtons() {
	// The routine fills places by index. It has to end before those places are removed, or it
	// would go on with the old category's indices in the new grid.
	StopRoutines();
	_scrollButtonList.RemoveButtonAll(true);
	for (int index = 0; index < EncyclopediaUtil::Count(_category); index++) {
		const auto holder = _holderTemplate->Host().Copy(&_scrollButtonParent->Host())->Get<EncyclopediaItemHolder>();
		holder->Initialize(index, _category);
		_scrollButtonList.AddButton(holder, true);
	}
	_scrollButtonList.ResetScrollPos();
	// The places already exist, so the first can become current below although its look may still
	// be to come.
	StartRoutine(
		AnyScrollButtonList::MakeLooks(&_scrollButtonList, _scrollAddNum, {this, &EncyclopediaManager::MakeEntry}));
	_scrollButtonList.SetCurrent(0);
	_scrollButtonList.ResetCursorPos();
}

void EncyclopediaManager::MakeEntry(int index) {
	const auto holder = _scrollButtonList.GetButton(index);
	// This is the same test that the entry makes in Initialize. The two must agree, because a
	// found entry uses parts that the look for unknown ones needn't have.
	const bool isFound = EncyclopediaUtil::IsFound(_category, holder->GetTableIdx()).isFound;
	const auto look = UIManager::Instance()->GetTemplate(isFound ? UIASSETPATH::EncyclopediaiconSet
																 : UIASSETPATH::EncyclopediaiconDisableSet);
	const auto entry = look->Copy(&holder->Host())->Get<EncyclopediaItem>();
	entry->Initialize(index, _category);
	holder->SetItem(entry);
}

void EncyclopediaManager::ShowCurrentEntry() {
	const auto holder = _scrollButtonList.GetCurrent();
	Detail().Open();
	// The view marks a found entry as read before the icon goes out. If the place has no look yet,
	// the entry made for it later then finds itself already read.
	Detail().SetId(_category, holder->GetId());
	holder->DisableNewIcon();
}

void EncyclopediaManager::Changed(ScrollButtonList<EncyclopediaItemHolder>&) {
	UIUtil::PlaySeUICursorMove();
	ShowCurrentEntry();
	ChangeGamepadState(GamepadState::List);
}

// The categories

void EncyclopediaManager::Changed(CategoryButtonList& list) {
	const Category chosen = _categoryButtons.at(std::size_t(list.GetCurrentIdx()))->GetItemId();
	// Choosing the same category again keeps the grid and its current entry, and only moves the
	// focus.
	if (chosen != _category) {
		UIUtil::PlaySeUICursorMove();
		// The old view must close before the category changes, because Detail() returns the new
		// one from then on.
		Detail().Close();
		_category = chosen;
		// Makes index 0 current, so the call after it shows the new category's first entry.
		AddEncyclopediaButtons();
		ShowCurrentEntry();
	}
	ChangeGamepadState(GamepadState::Category);
}

void EncyclopediaManager::Decided(CategoryButtonList&) { ChangeGamepadState(GamepadState::List); }

// The gamepad

void EncyclopediaManager::ListInputs() {
	// The press is used up here: in this frame neither the grid nor the model gets any input.
	if (UIUtil::IsPressedXAction()) return Detail().OnTouchDetailButtonFromGamepad();
	_scrollButtonList.UserInputs();
	ModelViewerManager::Instance()->UserInputs();
}

// Under a finger, the entry that is shown is always marked in the grid; with a pad, only while the grid has the focus.
void EncyclopediaManager::ChangeDeviceUI(Device device) {
	AnyCategoryPage::ChangeDeviceUI(device);
	_scrollButtonList.SetActiveCursor(IsPadInList(device));
	_scrollButtonList.GetCurrent()->SetSelected(device != Device::Gamepad || IsPadInList(device));
	Detail().ShowPadButton();
}

}
