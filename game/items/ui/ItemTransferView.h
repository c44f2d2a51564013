#pragma once

#include "game/items/ui/ItemBagView.h"

class ItemBagTabs;

// The bag on the left and another place for goods on the right, with the bag's tabs and the way out. It leads finger
// and pad between them and says which stack the player wants to move; its screen does the moving.
class ItemTransferView : public Component, public IItemBagViewListener {
public:
	struct Stack {
		item::ItemId id{};
		int32_t count = 0;
		int32_t slot = 0;
		bool isInBag = true;
	};

	Delegate<void(const Stack&, bool wholeStack)> OnChosen; // otherwise the player is to be asked how many
	Delegate<void()> OnBack;
	// When these are set, what has no room on the other side is greyed.
	Delegate<int32_t(item::ItemId)> RoomInBag, RoomInOther;

	void Initialize(keys::ScrollButtonListParam::Defs bagLayout, keys::ScrollButtonListParam::Defs otherLayout);
	void Open(int tab);
	void ReView(); // call it when items have been moved
	void Close();
	item::CategoryGroup CurrentGroup() const;

	void SetActive(bool active); // whether the player can use it; it rests under a dialog
	void UserInputs();
	void ChangeDeviceUI();

	void OnUpdate() override;
	void OnChangePointedItem(ItemBagView& view, ItemBagListItemHolder& item) override;
	void OnDecidedPointedItem(ItemBagView& view, ItemBagListItemHolder& item) override { Choose(view, false); }
	void OnExceedLeftmost(ItemBagView& view, int currentRow) override { GoTo(CursorType::BagView, currentRow); }
	void OnExceedRightmost(ItemBagView& view, int currentRow) override { GoTo(CursorType::StorageView, currentRow); }
	static void Publish(Publisher& view);

private:
	enum class CursorType { CategoryList, CategoryCancel, BagView, StorageView, Decide };

	void ViewCurrentGroup();
	void CheckEnableItem();
	void Choose(ItemBagView& view, bool wholeStack);
	bool IsInside() const;
	void OnCancel();
	void UserInputsOfPane(ItemBagView& view);
	void UserInputsOfDecide();
	void PressDecide();
	void GoTo(CursorType pane, int row);
	void ChangeCursor(CursorType cursor);

	Ref<ItemBagTabs> _tabs;
	Ref<ItemBagView> _bagView;
	Ref<ItemBagView> _otherView;
	Ref<UIButtonBase> _backButton;
	Ref<UIButtonBase> _decideButton; // below the other pane, on a screen that has one; Start presses it too
	Ref<MeshTextEx> _nameText;       // name of the item under the cursor
	CursorType _cursorType = CursorType::CategoryList;
	bool _isActive = false;
};
