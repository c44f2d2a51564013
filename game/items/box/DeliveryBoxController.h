#pragma once

#include "game/items/ui/ItemTransferView.h"
#include "game/ui/dialog/UIWindow.h"

class DeliveryBoxSelectNumUI;

// The thirty slots of the shipping box, whichever tab the bag shows.
class DeliveryBoxView : public ItemBagView {
protected:
	std::span<const item::HaveItemData> GetItemData(item::CategoryGroup groupId) override;

private:
	std::vector<item::HaveItemData> _slots;
};

// Moves goods between the bag and the shipping box, and shows what the box will bring. A script makes it from its
// template, calls Initialize and Open, and waits until it has destroyed itself.
class DeliveryBoxController : public Component {
public:
	enum class State { Starting, ListSelect, NumSelect, ConfirmationQuestItemDialog, Finishing, Finished };

	void Initialize();
	void Open();

	void OnUpdate() override;
	static void Publish(Publisher& screen);

private:
	using Stack = ItemTransferView::Stack;

	Task<> Appear();
	void ChangeState(State state);
	void ChangePointedItem(const Stack& stack, bool wholeStack);
	void MoveOrAskHowMany(const Stack& stack, bool wholeStack);
	void OnDecideImpl(const Stack& stack, int32_t num);
	void ShowMoney(int32_t change);
	void Finish();

	Ref<BTweenGroup> _BTweenGroup;
	Ref<ItemTransferView> _view;
	Ref<DeliveryBoxSelectNumUI> _numSelectUI;
	Ref<MeshTextEx> _moneyText; // of the goods in the box
	Ref<MeshTextEx> _haveMoneyText;
	UIWindow<State, State::Starting, State::ListSelect, State::Finishing, State::Finished> _window;
};
