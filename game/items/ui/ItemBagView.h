#pragma once

#include "game/items/InventoryInfo.h"
#include "game/items/ui/ItemBagListItem.h"
#include "game/ui/list/ScrollButtonList.h"

class ItemBagView;
namespace keys::ScrollButtonListParam {
enum Defs : int32_t;
}

class IItemBagViewListener {
public:
	// The player has moved the cursor to a slot, or tapped one.
	virtual void OnChangePointedItem(ItemBagView& view, ItemBagListItemHolder& item) = 0;
	virtual void OnDecidedPointedItem(ItemBagView& view, ItemBagListItemHolder& item) = 0; // only for gamepads
	// The pad would leave the list sideways, in that line of those in view.
	virtual void OnExceedLeftmost(ItemBagView& view, int currentRow) {}
	virtual void OnExceedRightmost(ItemBagView& view, int currentRow) {}

protected:
	~IItemBagViewListener() = default;
};

// A scrolling grid of slots: one category group of the bag. Its holders and their looks are kept while its screen is
// open, so showing it anew after a change costs little. Subclasses show other slots.
class ItemBagView : public Component, public IScrollButtonListListener<ItemBagListItemHolder> {
public:
	Delegate<bool(item::ItemId)> Filter; // when set, only the items that it accepts are listed

	void Initialize(IItemBagViewListener& listener, keys::ScrollButtonListParam::Defs scrollParam);
	void Close();

	// Showing. The listener isn't told; CurrentItem is none when the list is empty.
	void ViewByCategoryGroup(item::CategoryGroup groupId); // scrolls to the group's first slot
	void ReViewWithKeepIdx(item::CategoryGroup groupId) { ReViewWithKeepSelectedIdx(groupId, CurrentIndex()); }
	void ReViewWithKeepSelectedIdx(item::CategoryGroup groupId, int idx);
	// Greys the items for which the other side has no room.
	void CheckEnableItem(const Delegate<int32_t(item::ItemId)>& roomFor);

	Ref<ItemBagListItemHolder> CurrentItem() const { return _scrollButtonList.GetCurrent(); }
	int CurrentIndex() const { return _scrollButtonList.GetCurrentIdx(); }
	int ListCount() const { return _scrollButtonList.GetButtonListCount(); }
	int GetCurrentRow() const { return _scrollButtonList.GetCurrentRow(); }
	void SetCurrentRow(int currentRow, bool fromLeft) { _scrollButtonList.SetCurrentRow(currentRow, fromLeft); }
	void SetBottomPosScrollView();

	// Its screen calls the first in every frame, and the second while the list has the pad.
	void UpdateList() { _scrollButtonList.OnUpdate(); }
	void UserInput();
	void SetActiveCursor(bool active); // marks the current slot, and with a pad points at it
	void SetActiveTap(bool active);

	// Moving a stack to another slot.
	void PickUpCurrent();
	Ref<ItemBagListItemHolder> PickedItem() const { return _picked; }
	void CancelPickUp(bool keepCursor);

	// The last slots of a bag that has just grown.
	void HideExpansion(int slots);
	bool IsExpansionItemLoaded() const {
		return _instancedHolderList.empty() || !_rowRoutine || !_rowRoutine->IsRunning();
	}
	void StartExpansionTween();

	void Decided(ScrollButtonList<ItemBagListItemHolder>& list) override;
	void Changed(ScrollButtonList<ItemBagListItemHolder>& list) override;
	void OnExceedLeftmost(ScrollButtonList<ItemBagListItemHolder>& list, int currentRow) override;
	void OnExceedRightmost(ScrollButtonList<ItemBagListItemHolder>& list, int currentRow) override;
	static void Publish(Publisher& view);

protected:
	virtual std::span<const item::HaveItemData> GetItemData(item::CategoryGroup groupId);

private:
	void AddListItem(item::CategoryGroup groupId);
	ItemBagListItemHolder& Holder(std::size_t idx);
	void StartRowRoutine();
	void MakeRow(int idx);
	bool IsExpansionSlot(int idx) const { return idx >= ListCount() - _expansionSlots; }

	Ref<RectTransform> _scrollButtonParent;
	Ref<SceneObject> _cursor;
	Ref<ItemBagListItemHolder> _itemHolder; // template for the slots
	Ref<ItemBagListItem> _itemBase;         // template for a slot's content
	Ref<MeshTextEx> _bagLimitCountText;
	Ref<InputTouchTarget> _dragArea;
	Ref<ScrollBar> _scrollbar;
	int _scrollAddNum = 4; // looks that are made in a frame, beyond those in view
	bool _isLeft = true;

	IItemBagViewListener* _listener = nullptr;
	ScrollButtonList<ItemBagListItemHolder> _scrollButtonList;
	std::vector<Ref<ItemBagListItemHolder>> _instancedHolderList;
	Ref<Routine> _rowRoutine;
	Ref<ItemBagListItemHolder> _picked;
	int _expansionSlots = 0;
	bool _isCursorShown = false;
	bool _isTapActive = false;
};

// One side of a screen that moves goods: the bag or the storage, under its name.
class StorageInventoryView : public ItemBagView {
public:
	static void Publish(Publisher& view);

protected:
	std::span<const item::HaveItemData> GetItemData(item::CategoryGroup groupId) override;

private:
	Ref<MeshTextEx> _header;
	item::InventoryType _target = item::InventoryType::Itembag;
};
