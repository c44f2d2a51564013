/*
 * Lists the tips that the player has found and shows the chosen one page by page. Build sets up
 * the categories, the list and the page controls, and AddTipsButton then fills the list for the
 * current category. A new category rebuilds the list, a new row opens its tip at the first page,
 * and arrows, flicks and the right stick turn pages; all of these end in UpdateDetail. That method
 * also stores the tip as Found in TipsInfo, the state from which the marks for new tips are drawn.
 */
#include "game/ui/menu/TipsMenuManager.h"

#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/canvas/ScrollBar.h"
#include "engine/input/Gamepad.h"
#include "engine/picture/Texture.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/input/InputTouchTarget.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/dialog/TipsInfo.h"
#include "game/ui/menu/MainMenuManager.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/OperateGuideIcon.h"
#include "game/ui/widget/UIButtons.h"
#include "masterdata/OperateGuideButtonParam.h"
#include "masterdata/ScrollButtonListParam.h"
#include "masterdata/TIPSCATEGORY.h"
#include "masterdata/UIAssetPath.h"

#include <algorithm>
#include <utility>

namespace ui {

namespace {

using TipState = TipsInfo::TipsNewState;

TipsInfo& Tips() { return GameInfo::Instance()->TipsInfo(); }
const TIPSDIALOGPARAM& RowOf(TIPSDIALOGPARAM::Defs tip) { return TableAccessor::TipsDialogParam()->Item(tip); }

// The tips of the loading screen belong to no category here, not even to All.
bool IsIn(const TIPSDIALOGPARAM& tip, int category) {
	if (tip.uid == TIPSDIALOGPARAM::None || tip.category == TIPSCATEGORY::LoadingOnly ||
		tip.category == TIPSCATEGORY::GoIngame_LoadingOnly)
		return false;
	// All takes each tip that passed the test above; another number takes only its own tips.
	return category == TIPSCATEGORY::All || category == tip.category;
}

}

COMPONENT(TipsMenuItem)
void TipsMenuItem::Publish(Publisher& item) {
	UIButtonBase::Publish(item);
	item.Required("text", &TipsMenuItem::_text);
	item.Required("new", &TipsMenuItem::_newIcon);
}

void TipsMenuItem::Initialize(TIPSDIALOGPARAM::Defs tip) {
	Init();
	SetId(tip);
	_text->SetText(UIUtil::Message(RowOf(tip).title_mes_id));
	_newIcon->SetActive(Tips().GetNewState(tip) == TipState::New);
}

void TipsMenuItem::Select() {
	UIButtonBase::Select();
	// UpdateDetail changes the stored state but does not touch the row, so the row hides its own
	// mark here.
	_newIcon->SetActive(false);
}

COMPONENT(TipsMenuItemHolder)
void TipsMenuItemHolder::SetItem(Ref<TipsMenuItem> item) {
	// The title is looked up by the holder's id, so the id must be set before the look is made.
	// AddTipsButton does this as soon as it has copied the row.
	item->Initialize(TIPSDIALOGPARAM::Defs(GetId()));
	ItemHolderBase::SetItem(item);
}

COMPONENT(TipsMenuManager)
void TipsMenuManager::Publish(Publisher& page) {
	page.Required("row", &TipsMenuManager::_itemHolder);
	page.Optional("rowsAFrame", &TipsMenuManager::_scrollAddNum);
	page.Required("categories", &TipsMenuManager::_categoryButton);
	page.Required("categoryCursor", &TipsMenuManager::_categoryPadCurosor);
	page.Required("content", &TipsMenuManager::_scrollButtonParent);
	page.Required("dragArea", &TipsMenuManager::_dragArea);
	page.Required("scrollBar", &TipsMenuManager::_scrollBar);
	page.Required("cursor", &TipsMenuManager::_cursorTransform);
	page.Required("nothing", &TipsMenuManager::_scrollNoItemText);
	page.Required("detail", &TipsMenuManager::_detailRoot);
	page.Required("picture", &TipsMenuManager::_tipsImage);
	page.Required("text", &TipsMenuManager::_detail);
	page.Required("pageCountMarks", &TipsMenuManager::_pageCountMark);
	page.Required("pageCurrentMarks", &TipsMenuManager::_pageCurrentMark);
	page.Required("arrowL", &TipsMenuManager::_leftArrow);
	page.Required("arrowR", &TipsMenuManager::_rightArrow);
	page.Required("loadTween", &TipsMenuManager::_loadTween);
	page.Required("flickTarget", &TipsMenuManager::_detailFlickTarget);
	page.Required("guideL", &TipsMenuManager::_guideL);
	page.Required("guideR", &TipsMenuManager::_guideR);
}

bool TipsMenuManager::IsExistNewTips() {
	const auto hasNew = [](int category) {
		return std::ranges::any_of(*TableAccessor::TipsDialogParam(), [&](const TIPSDIALOGPARAM& tip) {
			return IsIn(tip, category) && Tips().GetNewState(tip.uid) == TipState::New;
		});
	};
	// The position of a button is its category number. A new tip therefore marks the tab of its
	// own category and that of All.
	for (std::size_t i = 0; i < _categoryButton.size(); i++) _categoryButton[i]->SetNew(hasNew(int(i)));
	return hasNew(TIPSCATEGORY::All);
}

// The life of the page

void TipsMenuManager::Build() {
	_pictures.Initialize(_tipsImage, _loadTween);
	// The categories must be ready before AddTipsButton below, which filters the tips by their
	// current index.
	SetUpCategories(_categoryButton, _categoryPadCurosor, this, TIPSCATEGORY::All);

	_scrollButtonList.Initialize(_scrollButtonParent, _cursorTransform, SCROLLBUTTONLISTPARAM::Tips);
	_scrollButtonList.SetListener(this);
	_scrollButtonList.SetDragArea(_dragArea);
	_scrollButtonList.SetScrollBar(_scrollBar);

	_leftArrow->Init([this](int) { ChangeTipsPageImpl(-1); });
	_rightArrow->Init([this](int) { ChangeTipsPageImpl(1); });
	// A flick to the left turns forward: x = -30 gives 1 - 0 = 1, and x = 30 gives 0 - 1 = -1. A
	// flick straight up or down gives 0, which leaves the page as it is.
	_detailFlickTarget->OnFlickCallback = [this](Vector2 flick) { ChangeTipsPageImpl((flick.x < 0) - (flick.x > 0)); };
	AddTipsButton();
}

void TipsMenuManager::UpdateLists() {
	_scrollButtonList.OnUpdate();
	_categoryButtonList.OnUpdate();
}

void TipsMenuManager::Release() {
	// The routine that makes the looks works on the rows of this list, so it has to stop before
	// they are removed.
	StopRoutines();
	_scrollButtonList.RemoveButtonAll(true);
	_scrollButtonList.Release();
	_pictures.Release();
}

void TipsMenuManager::SetActiveTouch(bool active) {
	_scrollButtonList.SetActiveTouch(active);
	_categoryButtonList.SetActiveTouch(active);
	_detailFlickTarget->SetActiveTouch(active);
}

// The list

void TipsMenuManager::AddTipsButton() {
	// Looks may still be pending for the previous category. MakeLook finds its row by index, so a
	// routine left running would reach into the new list.
	StopRoutines();
	_scrollButtonList.RemoveButtonAll(true);
	for (const TIPSDIALOGPARAM& tip : *TableAccessor::TipsDialogParam()) {
		// Tips that the player has not come across are left out, so a category can turn out empty.
		if (!IsIn(tip, _categoryButtonList.GetCurrentIdx()) || Tips().GetNewState(tip.uid) == TipState::NotFound)
			continue;
		const auto row = _itemHolder->Host().Copy(&_scrollButtonParent->Host())->Get<TipsMenuItemHolder>();
		row->SetId(tip.uid);
		_scrollButtonList.AddButton(row, true);
	}
	_scrollNoItemText->SetActive(_scrollButtonList.GetButtonListCount() == 0);
	_scrollButtonList.ResetScrollPos();
	// The rows exist already, with nothing but their ids. Their looks follow bit by bit through
	// MakeLook, which spreads the cost of a long list over several frames.
	StartRoutine(AnyScrollButtonList::MakeLooks(&_scrollButtonList, _scrollAddNum, {this, &TipsMenuManager::MakeLook}));
	_scrollButtonList.SetCurrent(0);
	_scrollButtonList.ResetCursorPos();
	// If the list is empty there is no current row, and UpdateDetail hides the detail instead.
	UpdateDetail(0);
}

void TipsMenuManager::MakeLook(int row) {
	const auto holder = _scrollButtonList.GetButton(row);
	// The copy hangs below its holder, and SetItem then fills in the title and the mark from the
	// holder's id.
	holder->SetItem(
		UIManager::Instance()->GetTemplate(UIASSETPATH::TipsButton)->Copy(&holder->Host())->Get<TipsMenuItem>());
}

// A tap changes the category and then decides it, so the list is built already.
void TipsMenuManager::Decided(CategoryButtonList&) {
	if (!UIUtil::IsOnGamepad()) return;
	// An empty list has no row for the cursor, so the cursor stays on the categories and only the
	// sound answers.
	if (_scrollButtonList.GetButtonListCount() > 0)
		MoveCursorTo(GamepadState::List);
	else
		UIUtil::PlaySeUICursorMove();
}

void TipsMenuManager::Changed(CategoryButtonList&) {
	UIUtil::PlaySeUICursorMove();
	AddTipsButton();
	ChangeGamepadState(GamepadState::Category);
}

void TipsMenuManager::Changed(ScrollButtonList<TipsMenuItemHolder>&) {
	UIUtil::PlaySeUICursorMove();
	// Starts at the first page, because the page reached in the last tip may not exist in this
	// one.
	UpdateDetail(0);
	ChangeGamepadState(GamepadState::List);
}

// The chosen tip

void TipsMenuManager::UpdateDetail(int page) {
	const auto row = _scrollButtonList.GetCurrent();
	_detailRoot->SetActive(bool(row));
	_currentPageIdx = page;
	// Reset before the early return: without a row both indices are 0 when the list is rebuilt, so
	// ChangeTipsPageImpl has nowhere to turn.
	_maxPageIdx = 0;
	if (!row) return;

	const auto tip = TIPSDIALOGPARAM::Defs(row->GetId());
	const auto& pages = RowOf(tip).param;
	for (int i = 0; i < int(_pageCountMark.size()); i++) {
		// Ends as the index of the last page with a text. With texts at 0, 1 and 2 it becomes 2,
		// and three marks are shown. The tip's pages and the current marks must be at least as
		// many as the count marks.
		if (pages[i].mes_id != 0) _maxPageIdx = i;
		_pageCountMark[i]->SetActive(pages[i].mes_id != 0);
		_pageCurrentMark[i]->SetActive(i == page);
	}
	_detail->SetText(UIUtil::Message(pages[page].mes_id));
	_pictures.Show(tip, page);
	_leftArrow->SetSceneObjActive(page > 0);
	_rightArrow->SetSceneObjActive(page < _maxPageIdx);
	// Comes after the page indices are set, since the stick guides depend on them just as the
	// arrows do.
	ChangeDeviceUI(InputSystemManager::Instance()->CurrentDevice());

	// Being shown is enough to count as read, so the first row of a category is read as soon as
	// the list is built. The tab is updated afterwards so that it can see the new state.
	Tips().SetNewState(tip, TipState::Found);
	MainMenuManager::Instance()->TipsTabUpdate();
}

void TipsMenuManager::ChangeTipsPageImpl(int sign) {
	// At either end the clamp gives back the current page: from page 2 of a tip whose last is 2, a
	// step of 1 stays at 2. The return below then skips both the sound and the redraw.
	const int page = std::clamp(_currentPageIdx + sign, 0, _maxPageIdx);
	if (page == _currentPageIdx) return;
	UIUtil::PlaySeUICursorMove();
	UpdateDetail(page);
}

// The gamepad

void TipsMenuManager::ListInputs() {
	bool left, right;
	// The difference is 1 for right and -1 for left. In a frame in which the stick turns pages,
	// the list gets no input.
	if (UIUtil::GetRightStickDirectionHorizonta(left, right)) return ChangeTipsPageImpl(right - left);
	_scrollButtonList.UserInputs();
}

void TipsMenuManager::ChangeDeviceUI(Device device) {
	AnyCategoryPage::ChangeDeviceUI(device);
	_scrollButtonList.SetActiveCursor(IsPadInList(device));
	for (const auto& guide : {_guideL, _guideR}) guide->Initialize(OPERATEGUIDEBUTTONPARAM::Rstick, GamepadType::None);
	// The guides follow the same limits as the arrows but appear only for a gamepad. A tip with
	// one page shows neither.
	_guideL->SetActive(device == Device::Gamepad && _currentPageIdx > 0);
	_guideR->SetActive(device == Device::Gamepad && _currentPageIdx < _maxPageIdx);
}

} // namespace ui
