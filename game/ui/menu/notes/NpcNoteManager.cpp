/*
 * Runs the page of villager notes: a scrolling list and, beside it, the details of the current
 * row. Build fills the list with holders that carry just an id, and a routine then has MakeLook
 * give them their visible entries. A move of the cursor merely raises _isChanged; UpdateLists
 * refreshes the details once no model is being created, so quick scrolling does not ask for a
 * figure at each row passed.
 */
#include "game/ui/menu/notes/NpcNoteManager.h"

#include "engine/canvas/RectTransform.h"
#include "engine/canvas/ScrollBar.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/chara/npc/NpcInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/input/InputTouchTarget.h"
#include "game/ui/ModelViewerManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/menu/MainMenuManager.h"
#include "game/ui/menu/notes/NpcNoteDetail.h"
#include "masterdata/ScrollButtonListParam.h"

#include <algorithm>
#include <ranges>

namespace ui {

namespace {

using NoteState = npc::NpcInfo::NpcNoteNewState;

NoteState StateOf(int row) { return GameInfo::Instance()->NpcInfo().GetNewState(row); }

// Of the childhood friend's two rows, only one is in this game.
auto Pages() {
	// Row 0 is left out by starting at 1. A row that CheckNPCNoteChildhoodId maps to another row
	// drops out. The view is lazy, so both tests run anew whenever the pages are walked.
	return std::views::iota(1, int(TableAccessor::NpcNoteParam()->GetSize())) | std::views::filter([](int row) {
			   return TableAccessor::NpcNoteParam()->is_npc_note(row) &&
					  npc::NpcInfo::CheckNPCNoteChildhoodId(row) == row;
		   });
}

}

COMPONENT(NpcNoteManager)
void NpcNoteManager::Publish(Publisher& page) {
	page.Required("row", &NpcNoteManager::_itemHolder);
	page.Required("look", &NpcNoteManager::_noteItemTemplate);
	page.Optional("rowsAFrame", &NpcNoteManager::_scrollAddNum);
	page.Required("content", &NpcNoteManager::_scrollButtonParent);
	page.Required("dragArea", &NpcNoteManager::_dragArea);
	page.Required("scrollBar", &NpcNoteManager::_scrollbar);
	page.Required("cursor", &NpcNoteManager::_cursorTransform);
	page.Required("detail", &NpcNoteManager::_npcNoteDetail);
	page.Required("nobody", &NpcNoteManager::_nobody);
}

bool NpcNoteManager::IsExistNewNpcNote() const {
	// Goes by the table and not by the list, so it needs no Build first.
	return std::ranges::any_of(Pages(), [](int row) { return StateOf(row) == NoteState::New; });
}

// The life of the page

void NpcNoteManager::Build() {
	_npcNoteDetail->Init();
	_scrollButtonList.Initialize(_scrollButtonParent, _cursorTransform, SCROLLBUTTONLISTPARAM::NpcNote);
	_scrollButtonList.SetListener(this);
	_scrollButtonList.SetDragArea(_dragArea);
	_scrollButtonList.SetScrollBar(_scrollbar);
	AddNpcNoteButton();
	_scrollButtonList.SetCurrent(0);
	_scrollButtonList.ResetCursorPos();
	UpdateDetails();
}

void NpcNoteManager::OnSelecting() {
	const bool isEmpty = _scrollButtonList.GetButtonListCount() == 0;
	ChangeGuide(isEmpty ? OPERATEGUIDEGROUP::MainMenu_Close_Only : OPERATEGUIDEGROUP::MainMenu_Note);
}

void NpcNoteManager::UpdateLists() {
	_scrollButtonList.OnUpdate();
	// While a figure is still being created the flag stays up, and of several changes in between
	// just the latest row is shown.
	if (_isChanged && !ModelViewerManager::Instance()->IsCreating()) UpdateDetails();
}

void NpcNoteManager::OnClose() {
	_isChanged = false;
	_npcNoteDetail->StopModelView();
}

void NpcNoteManager::Release() {
	// The routine that makes the looks works on the list, so it is stopped before the rows go.
	StopRoutines();
	_npcNoteDetail->Release();
	_scrollButtonList.RemoveButtonAll(true);
	_scrollButtonList.Release();
}

void NpcNoteManager::SetActiveTouch(bool active) {
	_scrollButtonList.SetActiveTouch(active);
	_npcNoteDetail->SetActiveTouch(active);
}

// The list

void NpcNoteManager::AddNpcNoteButton() {
	for (const int row : Pages()) {
		// Villagers not yet found get no row, so a place in the list is not a table id: if row 2
		// of 1, 2 and 3 is not found, place 1 holds id 3. MakeLook takes the place, the holder
		// keeps the id.
		if (StateOf(row) == NoteState::NotFound) continue;
		const auto holder = _itemHolder->Host().Copy(&_scrollButtonParent->Host())->Get<NpcNoteItemHolder>();
		holder->SetId(row);
		_scrollButtonList.AddButton(holder, true);
	}
	_scrollButtonList.ResetScrollPos();
	StartRoutine(AnyScrollButtonList::MakeLooks(&_scrollButtonList, _scrollAddNum, {this, &NpcNoteManager::MakeLook}));
}

void NpcNoteManager::MakeLook(int row) {
	const auto holder = _scrollButtonList.GetButton(row);
	holder->SetItem(_noteItemTemplate->Host().Copy(&holder->Host())->Get<NpcNoteItem>());
}

void NpcNoteManager::Changed(ScrollButtonList<NpcNoteItemHolder>&) {
	UIUtil::PlaySeUICursorMove();
	_isChanged = true;
}

void NpcNoteManager::UpdateDetails() {
	_isChanged = false;
	const auto current = _scrollButtonList.GetCurrent();
	_npcNoteDetail->Host().SetActive(bool(current));
	_nobody->SetActive(!current);
	if (current) _npcNoteDetail->UpdateDetails(current->GetNpcId());
}

// The gamepad

void NpcNoteManager::ListInputs() {
	_scrollButtonList.UserInputs();
	ModelViewerManager::Instance()->UserInputs();
}

void NpcNoteManager::ChangeDeviceUI(Device device) {
	AnyCategoryPage::ChangeDeviceUI(device);
	_scrollButtonList.SetActiveCursor(IsPadInList(device));
}

}
