#pragma once

#include "game/items/ui/ItemTransferView.h"
#include "game/ui/dialog/UIWindow.h"
#include "masterdata/CommonDialogParam.h"

class DeliveryBoxSelectNumUI;

// Moves goods between the bag and a box from which they are sold. A script makes the screen from its template, calls
// the Initialize of its subclass and Open, and waits until it has destroyed itself.
class SellingScreen : public Component {
public:
	enum class State { Starting, ListSelect, NumSelect, Dialog, Finishing, Finished };

	void Open();

	void OnUpdate() override;
	static void Publish(Publisher& screen);

protected:
	using ListLayout = keys::ScrollButtonListParam::Defs;

	virtual int32_t RoomInBox(item::ItemId id) const = 0;
	virtual int32_t UnitPrice(item::ItemId id) const = 0;
	virtual COMMONDIALOGPARAM::Defs RequestWarning() const = 0; // before goods go that somebody has asked for
	virtual void Put(item::ItemId id, int32_t num) = 0;
	virtual void Take(int32_t slot, int32_t num) = 0;
	// Shows what depends on the box's goods. `change` is the worth in G of those that the picker would add to them.
	virtual void ShowBox(int32_t change) = 0;
	virtual void OnBack() { Leave(); }

	void Initialize(ListLayout bag, ListLayout box);
	void ChangeState(State state);
	void Leave();
	static int32_t ReturnToBag(item::ItemId id, int32_t num); // returns how many have fitted

private:
	using Stack = ItemTransferView::Stack;

	Task<> Appear();
	int32_t GetMaxNum(const Stack& stack) const;
	void ChangePointedItem(const Stack& stack, bool wholeStack);
	void MoveOrAskHowMany(const Stack& stack, bool wholeStack);
	void OnDecideImpl(const Stack& stack, int32_t num);

	Ref<BTweenGroup> _BTweenGroup;
	Ref<ItemTransferView> _view;
	Ref<DeliveryBoxSelectNumUI> _numSelectUI;
	Ref<MeshTextEx> _haveMoneyText;
	UIWindow<State, State::Starting, State::ListSelect, State::Finishing, State::Finished> _window;
};
