#pragma once

#include "game/items/ui/ItemBagListItem.h"

// A slot of a screen that moves goods: with its price, its marks, and an arrow that moves the whole stack.
class DeliveryBoxListItem : public ItemBagListItem {
public:
	enum class BoxType { Delivery, Honesty };

	Delegate<void()> OnTapSubBtnCallBack;

	using ItemBagListItem::Init;
	void Init() override;
	void SetUp(item::ItemId id, int32_t haveCount) override;
	void SetLeftRight(bool isLeft) override;
	void SetActiveTouch(bool active) override;
	static void Publish(Publisher& item);

private:
	Ref<MeshTextEx> _priceText;
	Ref<UIButtonBase> _subButton;
	Ref<SceneObject> _arrowMark; // points to the right at first
	Ref<BTweenGroup> _priceUpMark;
	Ref<Image> _questMark;
	BoxType _type = BoxType::Delivery;
};

class DeliveryBoxListItemHolder : public ItemBagListItemHolder {
public:
	void SetItem(Ref<ItemBagListItem> row) override;
	// True while the list reports a tap that was on the arrow.
	bool IsTapSubButton() const { return _isTapSubButton; }

private:
	void OnSubButton();

	bool _isTapSubButton = false;
};
