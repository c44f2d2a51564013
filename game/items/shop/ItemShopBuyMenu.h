/*
 * Declares the buying half of the shop screen, which the frame drives through the ItemShopMenu
 * overrides from Open to Close. It listens to two widgets, the category tabs and the scrolling
 * list of goods, and their Changed and Decided calls are told apart by the argument type. The
 * frame passes input on only in its Decided state, so a dialog announced through SetUnderDialog
 * silences this menu.
 */
#pragma once

#include "game/items/shop/ItemShopMenuController.h"
#include "game/items/shop/ShopListItem.h"
#include "game/ui/list/CategoryButtonList.h"
#include "game/ui/list/ScrollButtonList.h"

namespace shop {

// The goods of a shop. They are listed once a visit: what is sold out meanwhile stays, greyed.
class ItemShopBuyMenu : public ItemShopMenu,
						public ICategoryButtonListListener,
						public IScrollButtonListListener<ShopListItemHolder> {
public:
	using Category = ShopGood::Category;
	using List = ScrollButtonList<ShopListItemHolder>;

	void Open(ItemShopMenuController& frame, Id<SHOPPARAM> shop) override;
	void Close() override;
	void UserInputs() override;
	void SetActiveTouch(bool active) override;
	void ChangeDeviceUI() override;

	void OnUpdate() override;
	void Changed(CategoryButtonList& tabs) override;
	void Decided(CategoryButtonList& tabs) override;
	void Changed(List& list) override;
	void Decided(List& list) override;
	static void Publish(Publisher& menu);

private:
	void SetCategory(Id<SHOPPARAM> shop);
	// IsInside builds on this. With two tab buttons or fewer, ItemList is the outermost state, so
	// IsInside is false there; with three, only Category is outermost.
	bool HasTabs() const override { return _categoryList.GetButtonNum() > 2; }
	void FillList();
	void MakeLook(int idx);
	const ShopGood* CurrentGood() const;
	void UpdateDetail();

	void OnClickBuyButton();
	void BuyAnimal(const ShopGood& good);
	void CheckTipsOpen(const ShopGood& good);
	void WaitForDialog(GamepadState state);
	void BackToList();

	std::vector<Ref<UITabButtonBase>> _categoryButton; // by Category
	Ref<SceneObject> _categoryPadCursor;
	Ref<RectTransform> _scrollButtonParent;
	Ref<SceneObject> _cursor;
	Ref<ShopListItemHolder> _listItemHolder;
	Ref<ShopListItem> _listItemBase;
	Ref<InputTouchTarget> _dragArea;
	Ref<ScrollBar> _scrollbar;
	Ref<ShopBuyBriefControl> _briefControl;
	Ref<SceneObject> _noItem;
	int _scrollAddNum = 4; // looks that are made in a frame, beyond those in view

	CategoryButtonList _categoryList;
	List _scrollButtonList;
	std::vector<Ref<ShopListItemHolder>> _listItem; // of all tabs
};

}
