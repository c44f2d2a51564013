#pragma once

#include "game/items/ItemIds.h"
#include "game/ui/dialog/UIWindow.h"
#include "game/ui/picker/NumSelectUI.h"

class Image;
class ItemBagItemHeartView;

// Asks how many of an item are to be moved, and shows what they are worth.
class DeliveryBoxSelectNumUI : public Component, public INumSelectListener {
public:
	enum class State { Starting, Select, Closing, Close };

	Delegate<void(int32_t)> OnNumChangedAction;

	void Initialize();
	// It begins at 0. `closed` gets the number when the window has gone: 0 unless the player has decided.
	void Open(item::ItemId itemId, int32_t max, int32_t unitPrice, Delegate<void(int32_t)> closed);
	bool IsClose() const { return _window.IsClosed(); }

	void OnUpdate() override;
	void OnNumChanged(int num) override;
	int GetMaxNum() override { return _max; }
	void OnDecide() override;
	static void Publish(Publisher& picker);

private:
	// From top to bottom.
	enum class CursorType { Close, NumSelect, OK };

	void OnBack();
	void Leave(int32_t answer);
	void UserInputs();
	void SetActiveTouch(bool active);
	void ChangeDeviceUI();

	Ref<NumSelectUI> _numSelect;
	Ref<Image> _icon;
	Ref<MeshTextEx> _itemNameTxt;
	Ref<MeshTextEx> _unitPriceTxt;
	Ref<MeshTextEx> _totalPriceTxt;
	Ref<ItemBagItemHeartView> _heartView;
	Ref<UIButtonBase> _backButton;
	Ref<UIButtonBase> _okButton;
	Ref<BTweenGroup> _btween;
	UIWindow<State, State::Starting, State::Select, State::Closing, State::Close> _window;
	Delegate<void(int32_t)> _closed;
	CursorType _cursorType = CursorType::NumSelect;
	int32_t _max = 0;
	int32_t _unitPrice = 0;
	int32_t _answer = 0;
};
