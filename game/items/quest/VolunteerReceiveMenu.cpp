/*
 * Runs the screen on which the player reads volunteer requests and takes one. RefreshScrollButton
 * builds the list from the table in three groups: on offer, taken, finished. Selecting a row fills
 * the detail and ends its new state; taking one changes its order in QuestInfo and builds the list
 * again, which moves the row to the second group. Initialize must come before Open, and OnUpdate
 * then drives the window, the input and the list.
 */
#include "game/items/quest/VolunteerReceiveMenu.h"

#include "engine/canvas/RectTransform.h"
#include "engine/canvas/ScrollBar.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/OperateGuideButtonParam.h"
#include "masterdata/QuestParam.h"
#include "masterdata/QuestType.h"
#include "masterdata/ScrollButtonListParam.h"

#include <optional>

namespace {

using quest::QuestOrder;
using Group = VolunteerReceiveMenu::VolunteerState;

quest::QuestInfo& Quests() { return GameInfo::Instance()->QuestInfo(); }

std::optional<Group> GroupOf(const QUESTPARAM& quest) {
	const QuestOrder order = Quests().GetQuestOrder(quest.uid);
	if (quest.quest_type != QUESTTYPE::Volunteer) return {};
	if (order == QuestOrder::Finished) return Group::Resolved;
	// The narrower test has to come first. What passes it is taken, and what passes only with true
	// is still on offer.
	if (quest::QuestInfo::IsReceivedOrder(order, false)) return Group::Received;
	if (quest::QuestInfo::IsReceivedOrder(order, true)) return Group::Requested;
	return {};
}

}

COMPONENT(VolunteerReceiveMenu)
void VolunteerReceiveMenu::Publish(Publisher& menu) {
	menu.Required("holder", &VolunteerReceiveMenu::_itemHolder);
	menu.Required("row", &VolunteerReceiveMenu::_itemTemplate);
	menu.Required("finishedRow", &VolunteerReceiveMenu::_disableItemTemplate);
	menu.Required("content", &VolunteerReceiveMenu::_scrollButtonParent);
	menu.Required("cursor", &VolunteerReceiveMenu::_cursor);
	menu.Required("dragArea", &VolunteerReceiveMenu::_dragArea);
	menu.Required("bar", &VolunteerReceiveMenu::_scrollbar);
	menu.Required("nothing", &VolunteerReceiveMenu::_noItemText);
	menu.Required("detail", &VolunteerReceiveMenu::_detail);
	menu.Required("headings", &VolunteerReceiveMenu::_subCategories);
	menu.Required("aboveList", &VolunteerReceiveMenu::_aboveList);
	menu.Required("receive", &VolunteerReceiveMenu::_receiveButton);
	menu.Required("back", &VolunteerReceiveMenu::_backButton);
	menu.Required("tweens", &VolunteerReceiveMenu::_BTweenGroup);
}

void VolunteerReceiveMenu::Initialize() {
	_window.Initialize(Host(), _BTweenGroup);
	// Open switches touch off, and it comes back only here, when the window has finished opening.
	_window.Opened = [this] { SetActiveTouch(true); };
	_scrollButtonList.Initialize(_scrollButtonParent, _cursor, SCROLLBUTTONLISTPARAM::QuestMenu);
	_scrollButtonList.SetListener(this);
	_scrollButtonList.SetDragArea(_dragArea);
	_scrollButtonList.SetScrollBar(_scrollbar);
	_receiveButton->Init([this](int) { OnClickReceive(); });
	_backButton->Init([this](int) { OnClickBack(); });
}

void VolunteerReceiveMenu::Open() {
	const auto opening = _window.Begin();
	_window.Hold().TakeInput();
	_window.Hold().FollowDevice([this](auto, auto) { ShowCursor(); });
	RefreshScrollButton();
	SetActiveTouch(false);
	UIUtil::PlaySeUIWindowOpen();
	_window.In();
}

void VolunteerReceiveMenu::OnUpdate() {
	// Input counts only while the window reports that it is ready. The list below is updated
	// regardless, so it also runs while the window opens and closes.
	if (_window.Update()) {
		if (UIUtil::IsPressedCancelAction())
			OnClickBack();
		else
			_scrollButtonList.UserInputs();
	}
	_scrollButtonList.OnUpdate();
}

void VolunteerReceiveMenu::RefreshScrollButton() {
	// The routine that makes looks goes by row index, so it must end before the rows are removed.
	StopRoutines();
	_scrollButtonList.RemoveButtonAll(true);
	std::vector<int> lastRows;
	AddGroup(Group::Requested, lastRows);
	// Taken after the first group and before the second. With 3 requests on offer it is 3, so rows
	// 0 to 2 can be accepted.
	_receiveDisActiveIdx = _scrollButtonList.GetButtonListCount();
	AddGroup(Group::Received, lastRows);
	AddGroup(Group::Resolved, lastRows);
	const bool isEmpty = lastRows.empty();
	if (!isEmpty) lastRows.pop_back();
	std::vector freeLines(lastRows.size(), 1);
	if (!freeLines.empty()) freeLines[0] = 0; // The list leaves one free after its first block by itself.
	_scrollButtonList.SetOverrideModeGetRow(List::GetRowState::Division, lastRows, freeLines);
	_scrollButtonList.ResetButtonPosition();
	_scrollButtonList.SetCurrent(0);
	_scrollButtonList.ResetScrollPos();
	// The rows are only holders so far. Their looks follow in a routine, while selecting already
	// works because the holders know their requests.
	StartRoutine(List::MakeLooks(&_scrollButtonList, _scrollAddNum, [this](int row) {
		_scrollButtonList.GetButton(row)->MakeLook(*_itemTemplate, *_disableItemTemplate);
	}));
	_noItemText->SetActive(isEmpty);
	_detail->Host().SetActive(!isEmpty);
	SelectImpl();
	ShowCursor();
}

// The first heading stands above the list, and each later one scrolls in the line left free before its group.
void VolunteerReceiveMenu::AddGroup(Group group, std::vector<int>& lastRows) {
	const int first = _scrollButtonList.GetButtonListCount();
	for (const QUESTPARAM& quest : *TableAccessor::QuestParam()) {
		// Rows keep the order of the table within their group.
		if (GroupOf(quest) != group) continue;
		const auto row = _itemHolder->Host().Copy(&_scrollButtonParent->Host())->Get<ui::QuestMenuItemHolder>();
		row->Initialize(_scrollButtonList.GetButtonListCount(), quest.uid);
		_scrollButtonList.AddButton(row, true);
	}
	const int end = _scrollButtonList.GetButtonListCount();
	const float lineHeight =
		TableAccessor::ScrollButtonListParam()->Item(SCROLLBUTTONLISTPARAM::QuestMenu).offset_pos.y;
	// The headings are indexed by the value of VolunteerState, so the two must keep the same
	// order.
	RectTransform& heading = *_subCategories[std::size_t(group)];
	heading.Host().SetActive(end > first);
	heading.Host().SetParent(first == 0 ? _aboveList : &_scrollButtonParent->Host(), false);
	// Each group before this one adds a line. After groups of 3 and 2 rows, the third heading
	// stands at (5 + 2) line heights.
	heading.SetAnchoredPosition({0, float(first + int(lastRows.size())) * lineHeight});
	// An empty group hides its heading and adds no entry, so it leaves no free line in the list.
	if (end > first) lastRows.push_back(end - 1);
}

// Serves both a change of selection and a rebuilt list. With an empty list there is no current row
// and nothing to fill.
void VolunteerReceiveMenu::SelectImpl() {
	const auto row = _scrollButtonList.GetCurrent();
	if (!row) return;
	item::SetEnabled(*_receiveButton, _scrollButtonList.GetCurrentIdx() < _receiveDisActiveIdx);
	row->DisableNewIcon();
	// Reading a request is enough to end its new state. Since the order itself changes, a look
	// made afterwards has no mark either.
	if (Quests().GetQuestOrder(row->GetQuestId()) == QuestOrder::VolunteerActiveNew)
		Quests().SetQuestOrder(QuestOrder::VolunteerActive, row->GetQuestId(), true);
	_detail->UpdateDetails(row->GetQuestId());
}

void VolunteerReceiveMenu::Decided(List&) {
	// With the mouse, choosing a row only selects it, and the receive button takes the request.
	if (UIUtil::IsOnGamepad()) OnClickReceive();
}

void VolunteerReceiveMenu::OnClickReceive() {
	const auto row = _scrollButtonList.GetCurrent();
	// Checked again here because a gamepad decision arrives without going through the button,
	// which may be disabled.
	if (!row || _scrollButtonList.GetCurrentIdx() >= _receiveDisActiveIdx) return;
	UIUtil::PlaySeUISubmit();
	// The order must change before the rebuild, since GroupOf sorts the rows by it.
	Quests().SetQuestOrder(QuestOrder::Received, row->GetQuestId(), true);
	RefreshScrollButton();
	SetActiveTouch(true);
}

void VolunteerReceiveMenu::OnClickBack() {
	UIUtil::PlaySeUICancel();
	// Switched off first, so that no further click arrives while the window closes.
	SetActiveTouch(false);
	_window.Out();
}

void VolunteerReceiveMenu::SetActiveTouch(bool active) {
	_scrollButtonList.SetActiveTouch(active);
	_receiveButton->SetActiveTouch(active);
	_backButton->SetActiveTouch(active);
}

// The cursor needs both a gamepad and a row to stand on. This runs after each rebuild and when the
// device changes.
void VolunteerReceiveMenu::ShowCursor() {
	_scrollButtonList.SetActiveCursor(UIUtil::IsOnGamepad() && _scrollButtonList.GetCurrent());
	_scrollButtonList.ResetCursorPos();
	item::ShowPadButton(*_receiveButton, OPERATEGUIDEBUTTONPARAM::A);
}
