/*
 * Turns a column of tabs into a choice of one category group and keeps the counts and the sort
 * image in step with it. Initialize has to run first, then Reset fills the list with the tabs to
 * show; after that the list's current tab is the sole record of the chosen group. A choice by the
 * player returns from the list through Changed, which refreshes the column before it raises
 * OnChanged.
 */
#include "game/items/ui/ItemBagTabs.h"

#include "engine/world/Publish.h"
#include "game/items/ItemInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/ui/UIUtil.h"
#include "game/ui/widget/OperateGuideIcon.h"

#include <algorithm>

COMPONENT(ItemBagTabs)
void ItemBagTabs::Publish(Publisher& tabs) {
	tabs.Required("tabs", &ItemBagTabs::_categoryButtons);
	tabs.Required("padCursor", &ItemBagTabs::_categoryPadCursor);
	tabs.Optional("sort", &ItemBagTabs::_sortButton);
}

void ItemBagTabs::Initialize() {
	using List = CategoryButtonList;
	_categoryButtonList.Initialize(List::Mode::Vertical, List::ChangeType::DPad, List::DecideType::DecideButton,
								   nullptr, nullptr, _categoryPadCursor);
	_categoryButtonList.SetListener(this);
	for (const auto& tab : _categoryButtons) tab->Init();
	if (_sortButton) _sortButton->Init([this](int) { Sort(); });
}

void ItemBagTabs::Reset(std::span<const item::CategoryGroup> groups, int current) {
	_categoryButtonList.ClearList();
	for (const auto& tab : _categoryButtons) {
		// No groups at all means no restriction, so each tab is shown.
		const bool isShown = groups.empty() || std::ranges::count(groups, tab->CategoryGroup);
		tab->Host().SetActive(isShown);
		if (!isShown) continue;
		tab->Unselect();
		_categoryButtonList.Add(tab);
	}
	// With three tabs shown, 5 becomes 2 and -1 becomes 0. At least one tab must be shown, or the
	// bounds would be 0 and -1.
	_categoryButtonList.SetCurrentIdx(std::clamp(current, 0, _categoryButtonList.GetButtonNum() - 1), true, true);
	Refresh();
}

void ItemBagTabs::Refresh() {
	for (const auto& tab : _categoryButtons) tab->ShowBagCount();
	// The flag belongs to a group, so the image is set anew whenever another tab becomes current.
	// It is active while the flag isn't set.
	if (_sortButton) _sortButton->ActiveImage(!item::Items().GetSortDescFlag(CurrentGroup()));
}

void ItemBagTabs::Sort() {
	if (!_sortButton) return;
	const item::CategoryGroup group = CurrentGroup();
	item::Items().SortInventoryByCategoryGroup(group, item::InventoryType::Itembag,
											   !item::Items().GetSortDescFlag(group));
	Refresh();
	OnSorted();
}

item::CategoryGroup ItemBagTabs::CurrentGroup() const {
	return Cast<ItemBagCategoryListItem>(_categoryButtonList.GetCurrent())->CategoryGroup;
}

bool ItemBagTabs::UserInputs(UIButtonBase& close, bool& isOnClose) {
	bool left, right;
	// Only the direction that leads across counts: right from the tabs, left from the close
	// button. Left on a tab falls through to the list.
	if (UIUtil::GetNavigationDirectionHorizontal(left, right) && (isOnClose ? left : right)) {
		isOnClose = !isOnClose;
		UIUtil::PlaySeUICursorMove();
		return true;
	}
	if (isOnClose && UIUtil::IsPressedSubmitAction()) {
		close.OnConfirmed();
		close.InvokeOnClick();
	} else if (!isOnClose) {
		_categoryButtonList.UserInputs();
	}
	return false;
}

void ItemBagTabs::SetActiveTouch(bool active) {
	_categoryButtonList.SetActiveTouch(active);
	if (_sortButton) _sortButton->SetActiveTouch(active);
}

void ItemBagTabs::ShowCursor(bool isPointedAt) {
	_categoryButtonList.SetActivePadCursor(isPointedAt);
	_categoryButtonList.MovePadCursorCurrentImmidiate();
	if (_sortButton) item::ShowPadButton(*_sortButton, OPERATEGUIDEBUTTONPARAM::Y);
}

void ItemBagTabs::Changed(CategoryButtonList&) {
	UIUtil::PlaySeUICursorMove();
	Refresh();
	OnChanged();
}

void ItemBagTabs::Decided(CategoryButtonList&) {
	// A tap ends here, since only the pad has a cursor to send into the list.
	if (!UIUtil::IsOnGamepad()) return;
	UIUtil::PlaySeUISubmit();
	OnDecidedByPad();
}
