#pragma once

#include "game/core/update/SingletonBehaviour.h"
#include "game/items/ui/ItemBagView.h"
#include "game/ui/dialog/UIWindow.h"

#include <array>

class InputAction;
class ItemBagItemDetail;
class ItemBagTabs;
class UIHpBar;

// The bag. The player opens it from the field to eat, to take something into the hands and to tidy up. Scripts open
// it to have something chosen, or to show that it has grown.
class ItemBagMenuManager : public SingletonBehaviour<ItemBagMenuManager>, public IItemBagViewListener {
public:
	enum class State { Idle, Starting, List, PickUp, Expansion, ClosingTween };
	// Evaluation lists what fits the judging contest's theme, Change crops and flowers, Increase seeds.
	enum class ItemBagType { Normal, Evaluation, Change, Increase, Expansion };

	void Open(ItemBagType type);
	void OpenFromButton() { _isReleaseButtonInthisFrame = true; } // in the next update, if nothing is in the way
	bool IsClosed() const { return !_isOpen; }
	bool WaitsForPlayer() const { return _window.IsOpen() && !_window.Is(State::Expansion); }
	ItemBagType Type() const { return _type; }

	void OnChangePointedItem(ItemBagView& view, ItemBagListItemHolder& item) override;
	void OnDecidedPointedItem(ItemBagView& view, ItemBagListItemHolder& item) override;

	void OnCreate() override;
	void ExternalUpdate(float dt) override;
	void SetUpdatePriority() override;
	void SetUpdateType() override;
	static void Publish(Publisher& menu);

private:
	enum class CursorType { CategoryList, CategoryCancel, ScrollList, ItemAction };

	void OpenWhenAsked();
	void TakeGame();
	void ShowFirstGroup();
	Task<> Appear();
	void OnOpened();
	Task<> PlayExpansion();
	void OnClickBack();
	void BeginClosing();
	void Close();
	bool IsFiltered() const { return _type != ItemBagType::Normal && _type != ItemBagType::Expansion; }

	void OnChangeCategory();
	void ReView();
	void ShowPointedItem();
	void ChangeState(State state);
	void SetActiveTouch(bool active);

	void Eat();
	void Hand();
	void Submit();
	void Detail();
	void SwitchList();
	void PickUp();

	void UserInputs();
	void UserInputsOfCursor();
	void UserInputsOfActions();
	bool IsInside() const;
	void OnCancel();
	void ChangeCursor(CursorType cursor);
	void ChangeDeviceUI();

	Ref<SceneObject> _objectRoot;
	Ref<BTweenGroup> _BTweenGroup;
	Ref<ItemBagView> _bagView;
	Ref<ItemBagTabs> _tabs;
	Ref<ItemBagItemDetail> _itemDetail;
	Ref<MeshTextEx> _moneyText;
	Ref<UIHpBar> _hpbar; // the bag's own, which shows what a meal would fill
	Ref<UIButtonToggle> _switchListMoveButton;
	Ref<UIButtonBase> _closeButton;
	Ref<UIButtonBase> _eatButton;
	Ref<UIButtonBase> _handButton;
	Ref<UIButtonBase> _submitButton;
	Ref<UIButtonBase> _detailButton;

	UIWindow<State, State::Starting, State::List, State::ClosingTween, State::Idle> _window;
	ItemBagType _type = ItemBagType::Normal;
	int _categoryIndex = 0; // kept when the menu is closed, for Expansion
	int _shownTab = 0;
	std::array<int, 4> _categoryIdxMemory{}; // by tab: the slot that was pointed at
	CursorType _cursorType = CursorType::CategoryList;
	std::vector<Ref<UIButtonBase>> _actionList; // what can be done with the item pointed at
	int _itemActionIdx = 0;
	Ref<InputAction> _playerOpenItemBagAction;
	bool _isOpen = false;
	bool _isReleaseButtonInthisFrame = false;
	bool _recover = false; // the last eaten item has restored stamina
};
