#pragma once

#include "game/items/shop/ShopGoods.h"
#include "game/items/ui/ItemBagListItem.h"

namespace shop {

// The look of a line of the shop's list.
class ShopListItem : public UIButtonBase {
public:
	void Initialize(const ShopGood& good);
	void Refresh(const ShopGood& good); // what is left, and whether it can be bought now
	static void Publish(Publisher& row);

private:
	Ref<MeshTextEx> _name;
	Ref<MeshTextEx> _gold;
	Ref<MeshTextEx> _stockNum;
	Ref<SceneObject> _stockBase;
	Ref<Image> _icon;
	Ref<SceneObject> _disablePlate; // greys it; it can still be pointed at
};

class ShopListItemHolder : public ItemHolderBase<ShopListItem> {
public:
	ShopGood Good;

	void SetItem(Ref<ShopListItem> item) override;
	void Refresh();
};

// A slot of the bag with what the shop pays for it.
class ShopSellItem : public ItemBagListItem {
public:
	void SetUp(item::ItemId id, int32_t haveCount) override;
	static void Publish(Publisher& item);

private:
	Ref<MeshTextEx> _money;
	Ref<BTweenGroup> _priceUpMark;
	Ref<Image> _questMark;
};

// A material that something is made of: how many the bag holds, and how many it takes.
class ItemShopRequestItem : public Component {
public:
	void SetUp(item::ItemId itemId, int32_t baseNum, bool containLv); // no item hides it
	void OnNumChanged(int32_t num, bool containLv); // the number of products that the player has chosen
	static void Publish(Publisher& row);

private:
	Ref<Image> _icon;
	Ref<MeshTextEx> _name;
	Ref<MeshTextEx> _num;
	item::ItemId _itemId = item::NO_ITEM;
	int32_t _baseNum = 0;
};

}
