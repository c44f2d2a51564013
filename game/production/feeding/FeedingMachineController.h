#pragma once

#include "game/production/ui/MachineMenu.h"
#include "game/production/ui/MachineWindow.h"
#include "game/ui/dialog/DialogButton.h"

namespace feeding {

class FeedingMachineCraft;
class FeedingMachineEntrust;

// What shall the machine do? It offers to fill the troughs only once the story allows that.
class FeedingMachineSelectMenu : public production::ButtonMenu {
public:
	enum class MenuType { Refil, Make, PutInOut };

	MenuType SelectType() const { return MenuType(SelectIdx()); }

private:
	void Fill() override;
};

// The feed machine's menu. Its script opens it, waits for IsClosed and destroys it.
class FeedingMachineController : public production::MachineMenu {
public:
	enum class Category { Select, Refil, Craft, Entrust };
	enum class State {
		Initialize,
		Selecting,
		Supplying,
		Craft,
		Entrust,
		CraftWorningDialog,
		CancelWorningDialog,
		Finishing,
		Finished
	};

	// Collects finished feed at once; what the store can't take goes into the bag. False when there was none.
	static bool ObtainFeedingItem();
	// A cancel returns the materials that the machine still holds.
	static bool IsObtainCancelItem(); // whether the bag has room for the returned materials
	static void CancelCraft();

	void Initialize();
	void Open(Category category); // opens the category's first page, the selection
	void Close() { ChangeState(State::Finishing); }
	bool IsClosed() const { return _state == State::Finished; }
	bool IsCanceled() const { return _isCancel; }

	void OnUpdate() override;
	static void Publish(Publisher& menu);

private:
	void ChangeState(State state);
	State StateAfterSelection() const;
	void OnChangeSupplying();
	void OnCancelAnswered(DialogButton button);

	Ref<FeedingMachineSelectMenu> _feedingSelectmenu;
	Ref<FeedingMachineCraft> _feedingCtaft;
	Ref<FeedingMachineEntrust> _feedingEntrust;
	State _state = State::Finished;
	bool _isCancel = false;
};

}
