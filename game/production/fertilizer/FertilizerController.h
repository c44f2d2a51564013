#pragma once

#include "game/production/ui/MachineMenu.h"
#include "game/ui/dialog/DialogButton.h"

namespace item {

class FertilizerRecipes;

// The fertiliser machine's menu. While the machine works, it first asks whether to cancel that. Its script waits
// until it has destroyed itself.
class FertilizerController : public production::MachineMenu {
public:
	// Hands out the products that are finished, if there are any.
	static bool Receive();
	// A cancel hands out those too, and returns the inputs of the batches not yet begun.
	static bool CheckReturnItemCanAddInBag();
	static void CancelCraft();

	void Initialize();
	void Open();
	static void Publish(Publisher& menu);

private:
	void AskToCancel();
	void OnCancelAnswered(DialogButton button);
	void Release();

	Ref<FertilizerRecipes> _recipes;
};

}
