/*
 * Builds a page into one window of the menu and moves the selection over its items. CreateWindow
 * clears the window, lets the page add items from the pools, then appends the back button, lays
 * the cells out and selects one. Moving and scrolling rely on the item list and row count that
 * this layout leaves behind. Initialize has to come first, since it makes the pools. Deselecting
 * an item can run page code that comes back into this window, so the state is cleared before such
 * calls or checked again after them.
 */
#include "game/debug/menu/DebugMenuWindow.h"

#include "engine/base/Failure.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/RectTransform.h"
#include "engine/world/Publish.h"
#include "game/debug/menu/DebugMenuRoot.h"

#include <algorithm>

namespace {

constexpr float CELL_WIDTH = 150, MIN_CELL_HEIGHT = 25, COLUMN_HEIGHT = 500, TITLE_HEIGHT = 20;

}

COMPONENT(DebugMenuWindow)
void DebugMenuWindow::Publish(Publisher& window) {
	window.Required("title", &DebugMenuWindow::_titleLabel);
	window.Required("items", &DebugMenuWindow::_itemParent);
	window.Required("back", &DebugMenuWindow::_backButton);
	window.Optional("maxColumns", &DebugMenuWindow::_maxColumns);
}

void DebugMenuWindow::Initialize(const DebugMenuContext& context) {
	_context = context;
	const Ref<SceneObject> parent = &_itemParent->Host();
	const auto create = [&]<class Item>(Pool<Item>& pool) { pool.emplace(parent->GetBelow<Item>(), parent); };
	std::apply([&](auto&... pool) { (create(pool), ...); }, _pools);
}

const std::string& DebugMenuWindow::Title() const { return _titleLabel->GetText(); }

// Pages

void DebugMenuWindow::CreateWindow(DebugPage creator) {
	// The index has to be read before InitWindow, which clears the list and the selection.
	const bool isRebuild = creator == _creator;
	const int selected = isRebuild ? SelectedIndex() : 0;
	if (!isRebuild) ClosePage();
	_creator = creator;
	Host().SetActive(true);
	InitWindow(creator->Title());
	// A page that fails half-way still gets its back button.
	FailAlone("a debug page", [&] {
		if (!isRebuild) creator->Initialize(*this, _context);
		creator->CreateWindow();
	});
	FinalizeWindow();
	// A rebuilt page may be shorter: with index 7 kept and 5 items now, the last one, index 4, is
	// selected. The list is never empty here, because FinalizeWindow has added the back button.
	Select(_itemList[Min(selected, int(_itemList.size()) - 1)]);
}

void DebugMenuWindow::ClosePage() {
	ResetWindow();
	_updateMethod = nullptr;
	// The field is emptied before the call, so the window already counts as not shown while the
	// page closes; the local pointer keeps the page alive until then.
	if (const DebugPage page = std::exchange(_creator, nullptr)) page->Close();
}

void DebugMenuWindow::Close() {
	ClosePage();
	ResetSlide();
	Host().SetActive(false);
}

void DebugMenuWindow::TempSlide(Vector2 offset) {
	RectTransform& place = RectTransform::Of(Host());
	place.SetAnchoredPosition(place.AnchoredPosition() + offset);
	// The sum of all offsets, so that ResetSlide can undo several slides at once.
	_slide = _slide + offset;
}

void DebugMenuWindow::ResetWindow() {
	std::apply([](auto&... pool) { (pool->ResetInUse(), ...); }, _pools);
	// The back button comes from no pool and has to be reset by itself.
	_backButton->ResetImpl();
	_itemList.clear();
	if (_selectedItem) std::exchange(_selectedItem, nullptr)->OnSelect(false);
}

void DebugMenuWindow::InitWindow(std::string_view title) {
	ResetWindow();
	_titleLabel->SetText(title.empty() ? DEFAULT_TITLE_LABEL : title);
	// Set before the page builds its entries, so that the page can replace it.
	SetActionToBackButton([this] { _context.MenuRoot->CloseTargetWindow(*this); }, "");
}

void DebugMenuWindow::SetActionToBackButton(Delegate<void()> backAction, std::string_view label) {
	_backButton->Initialize(label.empty() ? DEFAULT_BACK_BUTTON_LABEL : label, std::move(backAction));
}

// Items fill a column from the top, and further columns to the right. All cells are as high as the highest item.
void DebugMenuWindow::FinalizeWindow() {
	_itemList.push_back(_backButton);
	const int count = int(_itemList.size());
	float height = MIN_CELL_HEIGHT;
	for (const auto& item : _itemList) height = Max(height, item->Height);
	// Cells 25 high give 500 / 25 = 20 rows. With 45 items that makes (45 + 19) / 20 = 3 columns,
	// and item 20 starts the second one.
	_rows = Min(count, int(COLUMN_HEIGHT / height));

	for (int i = 0; i < count; i++) {
		RectTransform& cell = RectTransform::Of(_itemList[i]->Host());
		cell.SetSize({CELL_WIDTH, height});
		cell.SetAnchoredPosition({CELL_WIDTH * float(i / _rows), -height * float(i % _rows)});
	}
	const int columns = Min((count + _rows - 1) / _rows, _maxColumns);
	RectTransform::Of(Host()).SetSize({CELL_WIDTH * float(columns), TITLE_HEIGHT + height * float(_rows)});
	_firstColumn = 0;
}

void DebugMenuWindow::OnUpdate() {
	if (_updateMethod) _updateMethod();
}

// The selection

int DebugMenuWindow::SelectedIndex() const {
	return int(std::ranges::find(_itemList, _selectedItem) - _itemList.begin());
}

void DebugMenuWindow::Select(Ref<DebugMenuItemBase> item) {
	if (item == _selectedItem) return;
	if (_selectedItem) _selectedItem->OnSelect(false); // This accepts what was typed, which may change the page.
	// The call above may have rebuilt the page, so the item may be gone, and another one may be
	// selected by now.
	if (std::ranges::count(_itemList, item) == 0) return;
	if (_selectedItem) _selectedItem->OnSelect(false);
	_selectedItem = item;
	item->OnSelect(_showsSelection);
	ScrollIntoView(SelectedIndex());
}

void DebugMenuWindow::ShowSelection(bool isShown) {
	if (std::exchange(_showsSelection, isShown) != isShown && _selectedItem) _selectedItem->OnSelect(isShown);
}

void DebugMenuWindow::ScrollIntoView(int index) {
	const int column = index / _rows;
	// Scrolls no further than needed: with 4 visible columns, going to column 5 from a first
	// column of 0 makes it 2.
	_firstColumn = Clamp(_firstColumn, column - _maxColumns + 1, column);
	_itemParent->SetAnchoredPosition({-CELL_WIDTH * float(_firstColumn), 0});
}

bool DebugMenuWindow::Move(DebugDirection direction) {
	const int index = SelectedIndex(), last = int(_itemList.size()) - 1;
	if (direction == DebugDirection::Right && index == last) return false;
	if (direction == DebugDirection::Left && index < _rows) return false;
	const int steps[] = {0, -_rows, _rows, -1, 1}; // By DebugDirection.
	// Left and right step a whole column, up and down one item. The clamp lets a step into a
	// shorter last column land on its last item: 18 + 20 becomes 24 among 25 items.
	Select(_itemList[Clamp(index + steps[int(direction)], 0, last)]);
	return true;
}
