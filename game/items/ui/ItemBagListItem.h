#pragma once

#include "game/items/ItemIds.h"
#include "game/ui/list/ItemHolderBase.h"
#include "game/ui/widget/UIButtons.h"

#include <string_view>
#include <vector>

class ItemBagQualityStarView;
class MeshTextEx;

// The look of one slot: the item's picture, its stars and how many there are.
class ItemBagListItem : public UIButtonBase {
public:
	virtual void SetUp(item::ItemId id, int32_t haveCount);
	void ResetView() { SetUp(item::NO_ITEM, 0); }
	item::ItemId ItemID() const { return _itemId; }

	void SetText(std::string_view text);                            // replaces the count
	void SetAutoTxtColorChange(bool isOn) { _setAutoColor = isOn; } // the count of a full stack is coloured
	void SetDisable(bool isDisable);                                // greyed, though it can still be pointed at
	virtual void SetLeftRight(bool isLeft) {}

	// A new slot of a larger bag is hidden at first, then pops up.
	void PreStartExpansionTween();
	void StartExpansionTween();

	static void Publish(Publisher& item);

private:
	Ref<MeshTextEx> _text;
	Ref<Image> _icon;
	Ref<SceneObject> _emptyMark;
	Ref<SceneObject> _disableplate;
	std::vector<Ref<SceneObject>> _emptyDisableObj; // hidden without an item
	Ref<ItemBagQualityStarView> _qualityStarView;
	item::ItemId _itemId = item::NO_ITEM;
	bool _setAutoColor = true;
};

// One slot in a list. It knows what lies there before it has got its look.
class ItemBagListItemHolder : public ItemHolderBase<ItemBagListItem> {
public:
	bool IsLeft = true; // whether it belongs to the left one of two lists

	void SetUp(item::ItemId id, int32_t haveCount, int32_t idx);
	void SetItem(Ref<ItemBagListItem> row) override;
	void SetDisable(bool isDisable);
	void SetPick(bool isPick) { SetAlpha(isPick ? 0.5f : 1); }

	item::ItemId ItemID() const { return _itemId; }
	int32_t HaveCount() const { return _haveCount; }
	int32_t BagIdx() const { return _bagIdx; } // index of the slot in the bag
	bool IsEmpty() const { return _itemId == item::NO_ITEM; }
	bool IsDisable() const { return _isDisable; }

private:
	item::ItemId _itemId = item::NO_ITEM;
	int32_t _haveCount = 0;
	int32_t _bagIdx = 0;
	bool _isDisable = false;
};

// The tab of one category group of the bag.
class ItemBagCategoryListItem : public UITabButtonBase {
public:
	item::CategoryGroup CategoryGroup{};

	void SetBagCount(int32_t num, int32_t max);
	void ShowBagCount(); // updates the count from the bag
	static void Publish(Publisher& tab);

private:
	Ref<MeshTextEx> _countsText;
};
