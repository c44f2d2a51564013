#pragma once

#include "game/items/shop/ItemShopMenuController.h"
#include "game/items/ui/ItemBagView.h"

class ItemBagTabs;

namespace shop {

// The bag, to sell from one stack at a time.
class ItemShopSellMenu : public ItemShopMenu, public IItemBagViewListener {
public:
	void Open(ItemShopMenuController& frame, Id<SHOPPARAM> shop) override;
	void Close() override;
	void UserInputs() override;
	void SetActiveTouch(bool active) override;
	void ChangeDeviceUI() override;

	void OnUpdate() override { _bagView->UpdateList(); }
	void OnChangePointedItem(ItemBagView& view, ItemBagListItemHolder& item) override;
	void OnDecidedPointedItem(ItemBagView& view, ItemBagListItemHolder& item) override;
	static void Publish(Publisher& menu);

private:
	void ViewCurrentGroup();
	void UpdateDetail();
	void OnSubmitSellItem();
	void DecideImpl();

	Ref<ItemBagTabs> _tabs;
	Ref<ItemBagView> _bagView;
	Ref<ShopSellDetail> _detail;
	bool _isOnBack = false; // the pad has left the tabs for the back button
};

}
