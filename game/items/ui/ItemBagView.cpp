/*
 * Shows an inventory as a scrolling list, with a pool of holders for the slots and rows that a
 * routine adds to them over time. Both ways of viewing rebuild the list through AddListItem, then
 * place the cursor and the scroll position, then start the routine. A holder has the same index in
 * the pool as in the list, and the rows, the greying and the expansion all depend on that.
 * Initialize must come before any viewing. The derived view changes only where the slots come from
 * and the heading above them.
 */
#include "game/items/ui/ItemBagView.h"

#include "engine/canvas/RectTransform.h"
#include "engine/canvas/ScrollBar.h"
#include "engine/world/Publish.h"
#include "game/items/ItemInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/services/message/MeshTextEx.h"
#include "masterdata/ItemCategoryGroup.h"
#include "masterdata/MsgId.h"
#include "masterdata/ScrollButtonListParam.h"

#include <algorithm>

using item::HaveItemData;

COMPONENT(ItemBagView)
void ItemBagView::Publish(Publisher& view) {
	view.Required("content", &ItemBagView::_scrollButtonParent);
	view.Required("cursor", &ItemBagView::_cursor);
	view.Required("holder", &ItemBagView::_itemHolder);
	view.Required("row", &ItemBagView::_itemBase);
	view.Required("dragArea", &ItemBagView::_dragArea);
	view.Required("bar", &ItemBagView::_scrollbar);
	view.Optional("count", &ItemBagView::_bagLimitCountText);
	view.Optional("isLeft", &ItemBagView::_isLeft);
}

void ItemBagView::Initialize(IItemBagViewListener& listener, SCROLLBUTTONLISTPARAM::Defs scrollParam) {
	// Kept as a plain pointer, so the listener has to live as long as the list can report to it.
	_listener = &listener;
	_scrollButtonList.Initialize(_scrollButtonParent, _cursor, scrollParam);
	_scrollButtonList.SetListener(this);
	_scrollButtonList.SetDragArea(_dragArea);
	_scrollButtonList.SetScrollBar(_scrollbar);
}

void ItemBagView::Close() {
	// The routine goes first because MakeRow indexes the pool that is cleared below.
	StopRoutines();
	_scrollButtonList.RemoveButtonAll(false);
	for (const auto& holder : _instancedHolderList) holder->Host().Destroy();
	_instancedHolderList.clear();
	_scrollButtonList.ResetScrollPos();
	_picked = nullptr;
	_expansionSlots = 0;
}

void ItemBagView::ViewByCategoryGroup(item::CategoryGroup groupId) {
	AddListItem(groupId);
	_scrollButtonList.SetCurrent(0);
	_scrollButtonList.ResetScrollPos();
	StartRowRoutine();
}

void ItemBagView::ReViewWithKeepSelectedIdx(item::CategoryGroup groupId, int idx) {
	// Both values are read before AddListItem empties the list, and put back once it is full
	// again.
	const float scroll = _scrollButtonList.GetCurrentScrollDes();
	const int firstLine = _scrollButtonList.GetCurrentScrollDesIdx();
	AddListItem(groupId);
	// The count is the new one: index 7 becomes 4 when five slots are left, and -1 when there are
	// none.
	_scrollButtonList.SetCurrent(std::min(idx, ListCount() - 1));
	_scrollButtonList.SetPosScrollByExternal(scroll, firstLine);
	StartRowRoutine();
}

void ItemBagView::AddListItem(item::CategoryGroup groupId) {
	// The cursor needn't return to the picked slot, as both callers set a current one after the
	// rebuild.
	CancelPickUp(true);
	// Holders are reused for other items, so the old mark has to go before this one is filled
	// again.
	if (const auto current = CurrentItem()) current->Unselect();
	_scrollButtonList.RemoveButtonAll(false);
	const std::span<const HaveItemData> slots = GetItemData(groupId);
	for (std::size_t idx = 0; idx < slots.size(); idx++) {
		// Empty slots are listed as long as there is no filter; with one they are dropped along
		// with the refused items.
		if (Filter && (slots[idx].IsEmpty() || !Filter(slots[idx]._id))) continue;
		ItemBagListItemHolder& holder = Holder(ListCount());
		// The last argument is the place in the inventory, not in the list. If the filter accepts
		// only slots 2 and 5, holders 0 and 1 carry 2 and 5.
		holder.SetUp(slots[idx]._id, slots[idx]._num, int32_t(idx));
		holder.Host().SetActive(true);
		_scrollButtonList.AddButton(&holder, false);
	}
	// Holders beyond the list are hidden, not destroyed, so that a longer group can use them
	// again.
	for (std::size_t left = ListCount(); left < _instancedHolderList.size(); left++) {
		_instancedHolderList[left]->Host().SetActive(false);
	}
	// This counts the whole group, whatever the filter hides: 20 slots with 3 empty ones read
	// "17/20".
	const auto used = slots.size() - std::ranges::count_if(slots, &HaveItemData::IsEmpty);
	item::SetText(_bagLimitCountText, Format("{}/{}", used, slots.size()));
}

ItemBagListItemHolder& ItemBagView::Holder(std::size_t idx) {
	// The pool grows by one at a time, so holders must be asked for in order, without gaps.
	if (idx == _instancedHolderList.size()) {
		const auto holder = _itemHolder->Host().Copy(&_scrollButtonParent->Host())->Get<ItemBagListItemHolder>();
		holder->Host().SetName(Format("Slot{}", idx + 1));
		holder->IsLeft = _isLeft;
		holder->Init();
		_instancedHolderList.push_back(holder);
	}
	return *_instancedHolderList[idx];
}

void ItemBagView::StartRowRoutine() {
	StopRoutines();
	// Touch and cursor states outlast the rebuild as flags and are applied again to the buttons
	// just added.
	SetActiveTap(_isTapActive);
	_rowRoutine =
		StartRoutine(AnyScrollButtonList::MakeLooks(&_scrollButtonList, _scrollAddNum, {this, &ItemBagView::MakeRow}));
	SetActiveCursor(_isCursorShown);
}

void ItemBagView::MakeRow(int idx) {
	ItemBagListItemHolder& holder = *_instancedHolderList[idx];
	// A holder that was used before still has its row, to which SetUp has already given the new
	// item.
	if (holder.Item()) return;
	const auto row = _itemBase->Host().Copy(&holder.Host())->Get<ItemBagListItem>();
	row->Init();
	holder.SetItem(row);
	// The cursor may have been set while this slot had no row yet, so its mark is applied once
	// more.
	if (idx == CurrentIndex()) SetActiveCursor(_isCursorShown);
	// HideExpansion passes over slots without a row; they are caught up with here.
	if (IsExpansionSlot(idx)) row->PreStartExpansionTween();
}

void ItemBagView::CheckEnableItem(const Delegate<int32_t(item::ItemId)>& roomFor) {
	for (int idx = 0; idx < ListCount(); idx++) {
		ItemBagListItemHolder& holder = *_instancedHolderList[idx];
		// Empty slots are never greyed. Passing false matters too, as it clears what an earlier
		// call left on a reused holder.
		holder.SetDisable(!holder.IsEmpty() && roomFor(holder.ItemID()) < 1);
	}
}

void ItemBagView::SetBottomPosScrollView() {
	_scrollButtonList.SetCurrent(ListCount() - 1);
	_scrollButtonList.ScrollPosNoAnim();
	SetActiveCursor(_isCursorShown);
}

void ItemBagView::UserInput() { _scrollButtonList.UserInputs(); }

void ItemBagView::SetActiveCursor(bool active) {
	_isCursorShown = active;
	// The pointer needs a gamepad, but the mark on the slot below is shown for touch as well.
	_scrollButtonList.SetActiveCursor(active && UIUtil::IsOnGamepad());
	_scrollButtonList.ResetCursorPos();
	if (const auto current = CurrentItem()) current->SetSelectBase(active);
}

void ItemBagView::SetActiveTap(bool active) {
	_isTapActive = active;
	_scrollButtonList.SetActiveTouch(active);
}

void ItemBagView::PickUpCurrent() {
	// The list must not be empty here, since the current slot is used without a test.
	_picked = CurrentItem();
	_picked->SetPick(true);
}

void ItemBagView::CancelPickUp(bool keepCursor) {
	// Emptied at once, so a second call finds nothing and leaves the cursor alone.
	const auto picked = std::exchange(_picked, nullptr);
	if (!picked) return;
	picked->SetPick(false);
	if (!keepCursor) _scrollButtonList.SetCurrent(picked->InputIndex());
}

void ItemBagView::HideExpansion(int slots) {
	// Counted from the end of the list: with 30 slots and 5 new ones, indexes 25 to 29 are hidden.
	_expansionSlots = slots;
	for (int idx = 0; idx < ListCount(); idx++) {
		const auto row = _instancedHolderList[idx]->Item();
		if (row && IsExpansionSlot(idx)) row->PreStartExpansionTween();
	}
}

void ItemBagView::StartExpansionTween() {
	for (int idx = 0; idx < ListCount(); idx++) {
		// Each of these slots must have its row by now, so wait for IsExpansionItemLoaded before
		// calling.
		if (IsExpansionSlot(idx)) _instancedHolderList[idx]->Item()->StartExpansionTween();
	}
}

void ItemBagView::Decided(ScrollButtonList<ItemBagListItemHolder>&) {
	if (UIUtil::IsOnGamepad() && CurrentItem()) _listener->OnDecidedPointedItem(*this, *CurrentItem());
	// Comes after the listener, which may have changed the list or its current slot.
	SetActiveCursor(_isCursorShown);
}

void ItemBagView::Changed(ScrollButtonList<ItemBagListItemHolder>&) {
	if (CurrentItem()) _listener->OnChangePointedItem(*this, *CurrentItem());
}

void ItemBagView::OnExceedLeftmost(ScrollButtonList<ItemBagListItemHolder>&, int currentRow) {
	_listener->OnExceedLeftmost(*this, currentRow);
}

void ItemBagView::OnExceedRightmost(ScrollButtonList<ItemBagListItemHolder>&, int currentRow) {
	_listener->OnExceedRightmost(*this, currentRow);
}

std::span<const HaveItemData> ItemBagView::GetItemData(item::CategoryGroup groupId) {
	return item::Items().GetCategoryGroupInventoryData(groupId, item::InventoryType::Itembag).HaveItemList();
}

COMPONENT(StorageInventoryView)
void StorageInventoryView::Publish(Publisher& view) {
	ItemBagView::Publish(view);
	view.Required("header", &StorageInventoryView::_header);
	view.Optional("target", &StorageInventoryView::_target);
}

std::span<const HaveItemData> StorageInventoryView::GetItemData(item::CategoryGroup groupId) {
	const MsgId::Defs place = groupId == ITEMCATEGORYGROUP::Foods ? MsgId::REFRIGERATOR_TITLE : MsgId::ITEMBAG_STORAGE;
	// AddListItem asks for the data on each showing, so the heading follows the group. Only the
	// storage has a separate name for foods; a view of the bag keeps one name for all groups.
	_header->SetText(item::Message(_target == item::InventoryType::Storage ? place : MsgId::ITEMBAG_BAG));
	return item::Items().GetCategoryGroupInventoryData(groupId, _target).HaveItemList();
}
