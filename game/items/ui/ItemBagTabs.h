#pragma once

#include "game/items/ui/ItemBagListItem.h"
#include "game/ui/list/CategoryButtonList.h"

class UIButtonImageToggle;

// The column of tabs beside a view of the bag, with the button that sorts the group shown.
class ItemBagTabs : public Component, public ICategoryButtonListListener {
public:
	Delegate<void()> OnChanged;      // raised when the player chooses another group
	Delegate<void()> OnDecidedByPad; // the cursor is to go into the list
	Delegate<void()> OnSorted;

	void Initialize();
	// Shows the tabs of these groups, or all without any, and makes one current. Tells nobody.
	void Reset(std::span<const item::CategoryGroup> groups = {}, int current = 0);
	void Refresh(); // call it when the bag has changed
	void Sort();    // alternates between ascending and descending

	item::CategoryGroup CurrentGroup() const;
	int CurrentIndex() const { return _categoryButtonList.GetCurrentIdx(); }

	// While the pad is in the column. To its right lies the screen's close button. True when the cursor has gone there
	// or come back.
	bool UserInputs(UIButtonBase& close, bool& isOnClose);
	void SetActiveTouch(bool active);
	void ShowCursor(bool isPointedAt); // and the prompts, if a pad is in use

	void OnUpdate() override { _categoryButtonList.OnUpdate(); }
	void Changed(CategoryButtonList& list) override;
	void Decided(CategoryButtonList& list) override;
	static void Publish(Publisher& tabs);

private:
	std::vector<Ref<ItemBagCategoryListItem>> _categoryButtons;
	Ref<SceneObject> _categoryPadCursor;
	Ref<UIButtonImageToggle> _sortButton; // none on screens without sorting
	CategoryButtonList _categoryButtonList;
};
