#pragma once

#include "game/core/update/SingletonBehaviour.h"
#include "game/items/ui/ItemTransferView.h"
#include "game/ui/dialog/UIWindow.h"

class DeliveryBoxSelectNumUI;

// Moves things between the bag and the shelves or the refrigerator at home. A script opens it and waits.
class StorageController : public SingletonBehaviour<StorageController> {
public:
	enum class State { Idle, Starting, List, NumSelect, Dialog, Closing };

	void Open(int category); // the tab, from 0
	bool IsClose() const { return !_isOpen; }

	void OnCreate() override;
	void ExternalUpdate(float dt) override;
	void SetUpdatePriority() override;
	void SetUpdateType() override;
	static void Publish(Publisher& screen);

private:
	using Stack = ItemTransferView::Stack;

	Task<> Appear();
	void ChangeState(State state);
	void ChangePointedItem(const Stack& stack, bool wholeStack);
	void OnDecide(const Stack& stack, int32_t num);
	void TellIsFull(const Stack& stack);
	void OnBackButton();
	void Close();

	Ref<SceneObject> _objectRoot;
	Ref<BTweenGroup> _BTweenGroup;
	Ref<ItemTransferView> _view;
	Ref<DeliveryBoxSelectNumUI> _numSelectUI;
	UIWindow<State, State::Starting, State::List, State::Closing, State::Idle> _window;
	bool _isOpen = false;
};
