#pragma once

#include "game/items/shop/ShopGoods.h"
#include "game/ui/picker/NumSelectUI.h"

#include <vector>

class ItemBagItemDetail;

namespace shop {

class ItemShopRequestItem;

// Which part of a shop's screen has the pad.
enum class GamepadState {
	Category,
	ItemList,
	NumSelect,
	Decide,
	Dialog,
	Tips,
	Recipi,
	IngredientSlot,
	IngredientSelect,
	None
};

// The panel beside a shop's list: the thing pointed at, how many of it, what they come to, and the button that closes
// the deal.
class ShopItemBriefControl : public Component, public INumSelectListener {
public:
	Delegate<void()> OnClickDecide;
	Delegate<void(GamepadState)> OnChangeGamepadState;

	void Initialize();
	void Release();
	int32_t GetSelectNum() const { return _numberSelect->CurrentNum(); }

	bool UserInputs(); // true when it had a use for the input
	void ChangeGamepadState(GamepadState state);
	void SetActiveTouch(bool active);

	void OnNumChanged(int num) override;
	int GetMaxNum() override { return _max; }
	static void Publish(Publisher& panel);

protected:
	void Offer(int32_t unitPrice, int32_t max); // sets the number to 1
	void ShowHoldings(item::ItemId item);       // in the bag and at home; none hides them
	void OnClickDetail();
	void MoveCursor(GamepadState state);

	Ref<ItemBagItemDetail> _goodsView;
	Ref<NumSelectUI> _numberSelect;
	Ref<MeshTextEx> _goldText; // what the chosen number comes to
	Ref<UIButtonBase> _decideButton;
	GamepadState _padState = GamepadState::None;

private:
	Ref<UIButtonBase> _detailButton;
	Ref<MeshTextEx> _basePriceText; // none on machines, which take no money
	Ref<SceneObject> _holdings;
	Ref<MeshTextEx> _itemBagCount;
	Ref<MeshTextEx> _storageCount;
	int32_t _priceBase = 0;
	int32_t _max = 0;
};

// Shows any good: an item or a recipe, an animal with the places left for it, or a craft with its materials.
class ShopBuyBriefControl : public ShopItemBriefControl {
public:
	void UpdateItemDetail(const ShopGood* good); // null clears the panel
	static void Publish(Publisher& panel);

private:
	void ShowAnimal(const ShopGood& good);

	std::vector<Ref<ItemShopRequestItem>> _materialItems;
	Ref<MeshTextEx> _possessionTxt;
	Ref<MeshTextEx> _decideBtnTxt;
};

class ShopSellDetail : public ShopItemBriefControl {
public:
	void UpdateItemDetail(item::ItemId item, int32_t count);
};

}
