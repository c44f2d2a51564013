#pragma once

#include "game/items/shop/ShopItemBriefControl.h"
#include "game/ui/dialog/UIWindow.h"

class Image;

namespace shop {

class ItemShopMenuController;

// What the two halves of a shop's screen, buying and selling, have in common. The frame shows one of them.
class ItemShopMenu : public Component {
public:
	virtual void Open(ItemShopMenuController& frame, Id<SHOPPARAM> shop) = 0;
	virtual void Close() = 0;
	virtual void UserInputs() = 0;
	virtual void SetActiveTouch(bool active) = 0;
	virtual void ChangeDeviceUI() = 0; // shows the cursors if a gamepad is in use
	virtual bool HasTabs() const { return true; }
	bool IsInside() const { return _padState != (HasTabs() ? GamepadState::Category : GamepadState::ItemList); }

protected:
	void ChangeGamepadState(GamepadState state);

	Ref<ItemShopMenuController> _frame;
	GamepadState _padState = GamepadState::Category;
};

// A shop's screen: its sign, the player's money, the day's sale, and either the goods or the bag to sell from. A script
// makes it from its template and opens it, and waits until it has destroyed itself.
class ItemShopMenuController : public Component {
public:
	enum class State { Starting, Decided, Dialog, Finishing, Finished };

	void Initialize();
	void Open(Id<SHOPPARAM> itemShopId, bool isBuy);
	void Close();

	// For its menus.
	void SetMoney();
	void ShowPrompts(bool canDeal);
	void SetUnderDialog(bool isUnder); // the menu ignores input while a dialog is open
	UIButtonBase& BackButton() const { return *_backButton; }

	void OnCreate() override { Initialize(); }
	void OnUpdate() override;
	static void Publish(Publisher& screen);

private:
	void SetTitle(Id<SHOPPARAM> shop);
	void SetSale(int32_t percent);
	void SetActiveTouch(bool active);

	Ref<BTweenGroup> _BTweenGroup;
	Ref<MeshTextEx> _haveMoney;
	Ref<ItemShopMenu> _buyMenu;
	Ref<ItemShopMenu> _sellMenu;
	Ref<Image> _titleIcon;
	Ref<MeshTextEx> _titleText;
	Ref<SceneObject> _saleObj;
	Ref<MeshTextEx> _saleText;
	Ref<UIButtonBase> _backButton;
	Ref<ItemShopMenu> _menu; // the open menu
	UIWindow<State, State::Starting, State::Decided, State::Finishing, State::Finished> _window;
};

}
