#pragma once

#include "game/debug/menu/DebugMenuItems.h"

// The open list of a drop-down, of which the menu has one. It shows some rows of many; they follow the keys, the
// wheel and a drag, and a tap beside them closes the list.
class DebugModifiedDropDown : public DebugMenuItemBase {
public:
	void Show(DebugMenuItemDropdown& owner);
	void Hide();
	bool IsShowing() const { return bool(_owner); }
	bool IsShowing(const DebugMenuItemDropdown& owner) const { return _owner == &owner; }

	void Scroll(float rows);
	void TurnPage(int pages); // also moves the selection

	void OnSelect(bool) override {}
	void OnSubmit() override { Pick(_index); }
	bool OnInput(DebugDirection direction) override;
	bool OnCancel() override;
	void OnDrag(SceneObject& part, const Finger& finger) override;
	void OnTap(SceneObject& part) override;
	static void Publish(Publisher& list);

private:
	int Count() const { return int(_owner->Options().size()); }
	int ShownRows() const { return Min(Count(), int(_rows.size())); }
	void PlaceBeside(const DebugMenuItemDropdown& owner);
	void Select(int index);
	void Pick(int index);

	Ref<RectTransform> _panel;
	Ref<RectTransform> _cursor;
	Ref<RectTransform> _scrollBar;
	Ref<RectTransform> _handle;
	std::vector<Ref<Label>> _rows;

	Ref<DebugMenuItemDropdown> _owner;
	int _index = 0;
	float _top = 0; // The option in the first row.
	bool _isDragged = false;
};
