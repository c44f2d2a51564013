/*
 * Lists the requests of one category and lets the player follow or unfollow the selected one.
 * AddQuestButton rebuilds the whole list from the table and the state in Quests() when the page is
 * built, the category changes or the followed request changes. The _scrollSelected arrays are
 * indexed by _category; moves and scrolling are stored there, and the rebuild reads them back.
 * Selecting a row updates details and prompts, while SetTodoImpl changes what is followed and may
 * hold the page in _isAsking until a dialog is answered.
 */
#include "game/ui/menu/requests/QuestMenuManager.h"

#include "engine/canvas/RectTransform.h"
#include "engine/canvas/ScrollBar.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/UIManager.h"
#include "game/ui/menu/MainMenuManager.h"
#include "game/ui/widget/OperateGuideIcon.h"
#include "masterdata/CommonDialogParam.h"
#include "masterdata/OperateGuideButtonParam.h"
#include "masterdata/QuestMenuList.h"
#include "masterdata/QuestParam.h"
#include "masterdata/QuestType.h"
#include "masterdata/ScrollButtonListParam.h"

#include <algorithm>

namespace ui {

namespace {

using quest::QuestOrder;

quest::QuestInfo& Quests() { return GameInfo::Instance()->QuestInfo(); }
MainMenuManager& Menu() { return *MainMenuManager::Instance(); }

enum class Place { Followed, Open, Finished, Nowhere };

// Requests that come again and again aren't kept once they are finished.
Place PlaceOf(quest::QuestId request) {
	if (Quests().CheckQuestReceived(request, false))
		return Quests().IsTodoQuestId(request) ? Place::Followed : Place::Open;
	const quest::QuestType type = TableAccessor::QuestParam()->quest_type(request);
	const bool isKept = type == QUESTTYPE::Main || type == QUESTTYPE::Unique;
	return isKept && Quests().GetQuestOrder(request) == QuestOrder::Finished ? Place::Finished : Place::Nowhere;
}

}

COMPONENT(QuestCategoryItem)
void QuestCategoryItem::Publish(Publisher& tab) {
	UITabButtonBase::Publish(tab);
	tab.Required("type", &QuestCategoryItem::_typeId);
}

COMPONENT(QuestMenuManager)
void QuestMenuManager::Publish(Publisher& page) {
	page.Required("holder", &QuestMenuManager::_itemHolder);
	page.Required("row", &QuestMenuManager::_itemTemplate);
	page.Required("finishedRow", &QuestMenuManager::_disableItemTemplate);
	page.Required("pinned", &QuestMenuManager::_todoItemRoot);
	page.Required("list", &QuestMenuManager::_scrollArea);
	page.Required("content", &QuestMenuManager::_scrollButtonParent);
	page.Required("cursor", &QuestMenuManager::_scrollCursor);
	page.Required("dragArea", &QuestMenuManager::_dragArea);
	page.Required("bar", &QuestMenuManager::_scrollBar);
	page.Required("nothing", &QuestMenuManager::_scrollNoItemText);
	page.Required("categories", &QuestMenuManager::_categoryButtons);
	page.Required("categoryCursor", &QuestMenuManager::_padCursor);
	page.Required("follow", &QuestMenuManager::_todoButton);
	page.Required("detail", &QuestMenuManager::_questMenuDetail);
}

// Marks and answer come from the same fetched list, so they agree. Only kinds that have a tab
// count: something new of another kind doesn't make this true.
bool QuestMenuManager::IsExistNewQuest() {
	const auto isNew = Quests().GetHasOrderNewQuestList();
	for (const auto& tab : _categoryButtons) tab->SetNew(isNew.at(tab->QuestType()));
	return std::ranges::any_of(_categoryButtons, [&](const auto& tab) { return isNew.at(tab->QuestType()); });
}

void QuestMenuManager::ResetCache() {
	_scrollSelectedIdxCashe = _scrollSelectedDesIdxCashe = {};
	_scrollSelectedDesCashe = {};
	_category = 0;
}

// The life of the page

void QuestMenuManager::Build() {
	SetUpCategories(_categoryButtons, _padCursor, this, _category);
	_scrollButtonList.Initialize(_scrollButtonParent, _scrollCursor, SCROLLBUTTONLISTPARAM::QuestMenu);
	_scrollButtonList.SetListener(this);
	_scrollButtonList.SetDragArea(_dragArea);
	_scrollButtonList.SetScrollBar(_scrollBar);
	_todoButton->Init([this](int) { SetTodoImpl(); });
	IsExistNewQuest();
	AddQuestButton();
}

TIPSDIALOGPARAM::Defs QuestMenuManager::Tip() const {
	return Menu().IsCanOpenMenu() ? TIPSDIALOGPARAM::Tips_Com_006 : TIPSDIALOGPARAM::None;
}

void QuestMenuManager::OnOpen() {
	AnyCategoryPage::OnOpen();
	_isAsking = false;
}

void QuestMenuManager::UpdateLists() {
	_scrollButtonList.OnUpdate();
	_categoryButtonList.OnUpdate();
}

void QuestMenuManager::Release() {
	// The routine that makes the looks reaches rows by index, so it has to end before the rows go.
	StopRoutines();
	_scrollButtonList.RemoveButtonAll(true);
	_scrollButtonList.Release();
}

void QuestMenuManager::SetActiveTouch(bool active) {
	_scrollButtonList.SetActiveTouch(active);
	_categoryButtonList.SetActiveTouch(active);
	_todoButton->SetActiveTouch(active);
}

// The list

quest::QuestType QuestMenuManager::CurrentQuestType() const { return _categoryButtons[_category]->QuestType(); }

// Seasonal requests have their place under Common: Season is turned into Common before comparing,
// so on the Common tab both kinds match.
bool QuestMenuManager::CheckQuestType(quest::QuestType type) const {
	return (type == QUESTTYPE::Season ? QUESTTYPE::Common : type) == CurrentQuestType();
}

void QuestMenuManager::AddQuestButton() {
	StopRoutines();
	_scrollButtonList.RemoveButtonAll(true);
	Pin(false);
	// One pass over the table for each place groups the rows and keeps the table's order within a
	// group. With A open, B finished and C followed in the table, the list reads C, A, B.
	for (const Place place : {Place::Followed, Place::Open, Place::Finished}) {
		int number = -1;
		for (const QUESTMENULIST& entry : *TableAccessor::QuestMenuList()) {
			// Counted before the filters, so it is the entry's position in the table and not the
			// row's in the list: if entries 0 and 1 are skipped, the next row still gets 2.
			number++;
			if (!entry.quest || PlaceOf(entry.quest) != place) continue;
			if (!CheckQuestType(TableAccessor::QuestParam()->quest_type(entry.quest))) continue;
			const auto parent = place == Place::Followed ? _todoItemRoot : _scrollButtonParent;
			const auto row = _itemHolder->Host().Copy(&parent->Host())->Get<QuestMenuItemHolder>();
			row->Initialize(number, entry.quest);
			_scrollButtonList.AddButton(row, true);
			if (place == Place::Followed) Pin(true);
		}
	}
	const int count = _scrollButtonList.GetButtonListCount();
	_scrollNoItemText->SetActive(count == 0);
	// The list may have become shorter than the remembered row. With 4 rows a remembered 3 is kept
	// and a remembered 4 falls back to 0, as does any row of an empty list.
	_scrollButtonList.SetCurrent(_scrollSelectedIdxCashe.at(_category) < count ? _scrollSelectedIdxCashe[_category]
																			   : 0);
	_scrollButtonList.SetPosScrollByExternal(_scrollSelectedDesCashe[_category], _scrollSelectedDesIdxCashe[_category]);
	_scrollButtonList.ResetCursorPos();
	StartRoutine(List::MakeLooks(&_scrollButtonList, _scrollAddNum, [this](int row) {
		_scrollButtonList.GetButton(row)->MakeLook(*_itemTemplate, *_disableItemTemplate);
	}));
	UpdateDetails();
}

// The scrolling area gives up the height of the followed row while one is pinned. A rebuild first
// unpins, so a category without a followed request gets the full area.
void QuestMenuManager::Pin(bool isPinned) {
	_scrollButtonList.SetVisibleRowMinCorrect(isPinned);
	_scrollArea->Fill(0, 0, 0, isPinned ? _todoItemRoot->Height() : 0);
	_scrollButtonList.UpdateHeightWidth();
}

void QuestMenuManager::RememberScroll() {
	_scrollSelectedDesIdxCashe.at(_category) = _scrollButtonList.GetCurrentScrollDesIdx();
	_scrollSelectedDesCashe.at(_category) = _scrollButtonList.GetCurrentScrollDes();
}

void QuestMenuManager::ForgetPlace() {
	_scrollSelectedIdxCashe.at(_category) = _scrollSelectedDesIdxCashe.at(_category) = 0;
	_scrollSelectedDesCashe.at(_category) = 0;
}

// Showing a row's details also counts as having seen it, so its new mark goes here. With no row
// the panel is hidden and nothing else is touched.
void QuestMenuManager::UpdateDetails() {
	const auto row = _scrollButtonList.GetCurrent();
	_questMenuDetail->Host().SetActive(bool(row));
	if (!row) return;
	DisableNewImpl(*row);
	_questMenuDetail->UpdateDetails(row->GetQuestId());
	_todoButton->SetSceneObjActive(!row->IsFinished());
}

void QuestMenuManager::DisableNewImpl(QuestMenuItemHolder& button) {
	button.DisableNewIcon();
	// Only a new request moves on to Received; without this return a finished one would be put
	// back to Received.
	if (Quests().GetQuestOrder(button.GetQuestId()) != QuestOrder::Received_New) return;
	Quests().SetQuestOrder(QuestOrder::Received, QUESTMENULIST::Defs(button.GetId()));
	Menu().QuestTabUpdate();
}

void QuestMenuManager::ShowPrompts() {
	const auto row = _scrollButtonList.GetCurrent();
	ChangeGuide(row && !row->IsFinished() ? OPERATEGUIDEGROUP::MainMenu_Quest_Recieve
										  : OPERATEGUIDEGROUP::MainMenu_Close_Only);
}

void QuestMenuManager::Changed(CategoryButtonList& list) {
	UIUtil::PlaySeUICursorMove();
	// Has to come before _category changes, or the old list's scroll would be stored under the new
	// category. The selected row needs no saving here, since each move in the list stores it.
	RememberScroll();
	_category = list.GetCurrentIdx();
	AddQuestButton();
	ShowPrompts();
	ChangeGamepadState(GamepadState::Category);
}

void QuestMenuManager::Decided(CategoryButtonList&) {
	if (UIUtil::IsOnGamepad() && _scrollButtonList.GetCurrent()) MoveCursorTo(GamepadState::List);
}

void QuestMenuManager::Changed(List& list) {
	UIUtil::PlaySeUICursorMove();
	_scrollSelectedIdxCashe.at(_category) = list.GetCurrentIdx();
	UpdateDetails();
	ShowPrompts();
}

void QuestMenuManager::Decided(List&) {
	if (UIUtil::IsOnGamepad())
		SetTodoImpl();
	else
		ChangeGamepadState(GamepadState::List);
}

// Following

void QuestMenuManager::SetTodoImpl() {
	const auto row = _scrollButtonList.GetCurrent();
	if (!row || row->IsFinished()) return;
	const quest::QuestId chosen = row->GetQuestId(), followed = Quests().GetTodoQuestId(CurrentQuestType());
	// Say request 12 is followed: choosing 12 again unfollows it, choosing 15 asks first. With
	// none followed, 15 is followed at once.
	if (followed && followed != chosen) return AskToReplaceTodo(chosen);
	if (followed)
		Quests().ResetTodoQuest(CurrentQuestType());
	else
		Quests().SetTodoQuestId(chosen);
	UIUtil::PlaySeUISubmit();
	OnTodoChanged();
}

void QuestMenuManager::AskToReplaceTodo(quest::QuestId chosen) {
	Menu().SetCanMenuInputs(false);
	SetAsking(true);
	quest::AskToFollowInstead(chosen, [this](DialogButton button) {
		SetAsking(false);
		if (button == DialogButton::Yes) OnTodoChanged();
		Menu().SetCanMenuInputs(true);
	});
}

void QuestMenuManager::SetAsking(bool isAsking) {
	_isAsking = isAsking;
	SetActiveTouch(!isAsking);
	ChangeGamepadState(GamepadState::List);
}

void QuestMenuManager::OnTodoChanged() {
	// Following reorders the rows, so the old index would point at another request. If C is
	// followed from A, B, C, the list becomes C, A, B and row 0 is again the chosen one.
	ForgetPlace();
	AddQuestButton();
	ChangeGamepadState(_padState);
}

// The gamepad

void QuestMenuManager::UserInputs() {
	if (!_isAsking) AnyCategoryPage::UserInputs();
}

void QuestMenuManager::ChangeDeviceUI(Device device) {
	AnyCategoryPage::ChangeDeviceUI(device);
	_scrollButtonList.SetActiveCursor(IsPadInList(device) && !_isAsking);
	item::ShowPadButton(*_todoButton, OPERATEGUIDEBUTTONPARAM::A);
	if (!IsPadInList(device)) _todoButton->GuideIcon()->SetActive(false); // There the button leads into the list.
}

} // namespace ui
