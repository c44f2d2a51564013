/*
 * Shows recipe lines in a scrolling list and tells the owner when the choice changes. Fill gives
 * each line a holder with its data at once, and MakeLook puts the visible rows into the holders
 * over the next frames. Reading or replacing a line therefore works on the holder, whose row may
 * not exist yet. The scroll list reports back through the listener methods, which pass the events
 * on to the owner's delegates.
 */
#include "game/production/ui/RecipeList.h"

#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/canvas/ScrollBar.h"
#include "engine/world/Publish.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/items/ui/QualityViews.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/UIManager.h"
#include "masterdata/ItemParam.h"
#include "masterdata/UIAssetPathKeys.h"

namespace production {

COMPONENT(RecipeListItem)
void RecipeListItem::Publish(Publisher& row) {
	UIButtonBase::Publish(row);
	row.Required("icon", &RecipeListItem::_icon);
	row.Required("name", &RecipeListItem::_name);
	row.Required("stars", &RecipeListItem::_quality);
	row.Required("note", &RecipeListItem::_note);
	row.Required("value", &RecipeListItem::_value);
	row.Required("mark", &RecipeListItem::_mark);
	row.Required("new", &RecipeListItem::_newMark);
	row.Required("disabled", &RecipeListItem::_disablePlate);
}

// Sets both states of each optional part, because ReplaceCurrent calls this again on a row that
// has shown another line.
void RecipeListItem::SetUp(const RecipeLine& line) {
	item::ShowIcon(_icon, line.item);
	_name->SetText(item::NameOf(line.item));
	_quality->SetQuality(TableAccessor::ItemParam()->quality(line.item));
	_note->SetText(line.note);
	_note->Host().SetActive(!line.note.empty());
	_value->SetText(line.value);
	_mark->SetSprite(UIManager::Instance()->GetSprite(line.mark));
	// Zero means no picture, so the image itself is switched off.
	_mark->SetEnabled(line.mark != 0);
	_newMark->SetActive(line.isNew);
	_disablePlate->SetActive(!line.isEnabled);
}

COMPONENT(RecipeListItemHolder)

COMPONENT(RecipeList)
void RecipeList::Publish(Publisher& list) {
	list.Required("content", &RecipeList::_scrollButtonParent);
	list.Required("cursor", &RecipeList::_cursor);
	list.Required("holder", &RecipeList::_itemHolder);
	list.Required("row", &RecipeList::_listItemBase);
	list.Required("dragArea", &RecipeList::_dragArea);
	list.Required("bar", &RecipeList::_scrollbar);
	list.Optional("looksAFrame", &RecipeList::_scrollAddNum);
}

void RecipeList::Initialize(int32_t layout) {
	_list.Initialize(_scrollButtonParent, _cursor, layout);
	_list.SetListener(this);
	_list.SetDragArea(_dragArea);
	_list.SetScrollBar(_scrollbar);
}

void RecipeList::Fill(std::vector<RecipeLine> lines, int32_t current) {
	// A routine left from the previous Fill would go on calling MakeLook with indexes of the old
	// list.
	StopRoutines();
	_list.RemoveButtonAll(true);
	for (RecipeLine& line : lines) {
		const auto holder = _itemHolder->Host().Copy(&_scrollButtonParent->Host())->Get<RecipeListItemHolder>();
		holder->Line = std::move(line);
		holder->Init();
		_list.AddButton(holder, false);
	}
	// _preIdx is set before SetCurrent runs, so Changed would find equal indexes and not call the
	// owner for this selection.
	_list.SetCurrent(_preIdx = current);
	_list.ResetScrollPos();
	StartRoutine(List::MakeLooks(&_list, _scrollAddNum, {this, &RecipeList::MakeLook}));
}

void RecipeList::MakeLook(int idx) {
	RecipeListItemHolder& holder = *_list.GetButton(idx);
	if (holder.Item()) return;
	const auto look = _listItemBase->Host().Copy(&holder.Host())->Get<RecipeListItem>();
	look->Init();
	holder.SetItem(look);
	look->SetUp(holder.Line);
	// Touch may have been switched before this row existed, so it takes over the holder's state.
	look->SetActiveTouch(holder.IsTouchActive());
}

const RecipeLine* RecipeList::Current() const {
	const auto holder = _list.GetCurrent();
	return holder ? &holder->Line : nullptr;
}

void RecipeList::ReplaceCurrent(RecipeLine line) {
	RecipeListItemHolder& holder = *_list.GetCurrent();
	holder.Line = std::move(line);
	// If there is no row yet, MakeLook will read the new line from the holder. The list must not
	// be empty here.
	if (holder.Item()) holder.Item()->SetUp(holder.Line);
}

// A tap on the current line changes nothing, so what was chosen for it stays.
void RecipeList::Changed(List&) {
	if (std::exchange(_preIdx, _list.GetCurrentIdx()) == _list.GetCurrentIdx()) return;
	UIUtil::PlaySeUICursorMove();
	if (OnChanged) OnChanged();
}

void RecipeList::Decided(List&) {
	if (OnDecided) OnDecided();
}

void RecipeList::OnExceedRightmost(List&, int) {
	if (OnLeaveRight) OnLeaveRight();
}

bool RecipeList::OnExceedBottomMost(List&) {
	if (OnLeaveBottom) OnLeaveBottom();
	// True without a listener, when the cursor may go round to the top.
	return !OnLeaveBottom;
}

}
