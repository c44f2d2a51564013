#pragma once

#include "game/debug/menu/DebugMenuItems.h"
#include "game/debug/menu/DebugMenuWindowConstructorBase.h"

#include <optional>
#include <tuple>

// One of the menu's two windows. It shows a page: it lends the page's items from its pools, lays them out in
// columns, and moves the selection among them.
class DebugMenuWindow : public Component {
public:
	static constexpr std::string_view DEFAULT_BACK_BUTTON_LABEL = "戻る", DEFAULT_TITLE_LABEL = "DebugMenu";
	using UpdateMethod = Delegate<void()>;

	void Initialize(const DebugMenuContext& context);

	// Shows that page. Another one that was there is closed first; the same one is built anew, and keeps its
	// selection.
	void CreateWindow(DebugPage creator);
	void Close();
	bool IsShown() const { return bool(_creator); }
	// Moves the window out of the way, until it is put back or closes.
	void TempSlide(Vector2 offset);
	void ResetSlide() { TempSlide(-_slide); }

	// For the page that is being built: the next item, which the page initialises.
	template <class Item>
	Item& Add() {
		const Ref<Item> item = std::get<Pool<Item>>(_pools)->GetItem();
		_itemList.push_back(item);
		return *item;
	}
	void SetActionToBackButton(Delegate<void()> backAction, std::string_view label);
	void AddUpdateMethod(UpdateMethod method) { _updateMethod = std::move(method); }

	// The items in their order, the back button last.
	const std::vector<Ref<DebugMenuItemBase>>& Items() const { return _itemList; }
	const std::string& Title() const;
	Ref<DebugMenuItemBase> SelectedItem() const { return _selectedItem; }
	void Select(Ref<DebugMenuItemBase> item);
	void SelectFirst() { Select(_itemList.front()); }
	void ShowSelection(bool isShown); // Only the window that has the keys shows its selection.

	// False at the left and at the right end, where the other window lies.
	bool Move(DebugDirection direction);
	void GoBack() { _backButton->OnSubmit(); }

	void OnUpdate() override;
	static void Publish(Publisher& window);

private:
	template <class Item>
	using Pool = std::optional<TemplatePoolBase<Item>>;

	int SelectedIndex() const;
	void ClosePage();
	void InitWindow(std::string_view title);
	void ResetWindow();
	void FinalizeWindow();
	void ScrollIntoView(int index);

	Ref<Label> _titleLabel;
	Ref<RectTransform> _itemParent; // It holds the templates of the items, too.
	Ref<DebugMenuItemButton> _backButton;
	int _maxColumns = 4; // visible at once

	std::tuple<Pool<DebugMenuItemButton>, Pool<DebugMenuItemToggle>, Pool<DebugMenuItemDropdown>,
			   Pool<DebugMenuItemSlider>, Pool<DebugMenuItemInputNumeric>, Pool<DebugMenuItemInputString>,
			   Pool<DebugMenuItemInputVector3>>
		_pools;
	DebugMenuContext _context;
	DebugPage _creator;
	UpdateMethod _updateMethod;
	std::vector<Ref<DebugMenuItemBase>> _itemList;
	Ref<DebugMenuItemBase> _selectedItem;
	int _rows = 1; // rows in a column
	int _firstColumn = 0;
	Vector2 _slide;
	bool _showsSelection = true;
};
