#pragma once

#include "game/production/feeding/FeedingOrder.h"
#include "game/production/ui/MachineWindow.h"
#include "game/ui/picker/NumSelectUI.h"

class DayResultDialogListItem;
class Image;
namespace production {
class IngredientSlot;
class RecipeList;
struct RecipeLine;
}

namespace feeding {

// The feed, how much of it the player has and where, and what the order comes to.
class FeedingCraftDetail : public Component {
public:
	void UpdateFeedItem(item::ItemId feed);
	void ShowOrder(const FeedingOrder& order);
	static void Publish(Publisher& panel);

private:
	Ref<Image> _icon;
	Ref<MeshTextEx> _name;
	Ref<MeshTextEx> _bagCount;
	Ref<MeshTextEx> _storageCount;
	Ref<MeshTextEx> _machineCount;
	Ref<MeshTextEx> _timeEach;
	Ref<MeshTextEx> _craftNum;
	Ref<MeshTextEx> _craftTime;
};

// Lists what an order takes, and asks whether to start it. Cancelled means no.
class FeedingMachineDecideDialog : public production::MachineWindow {
public:
	void Initialize() override;
	void SetData(const FeedingOrder& order) { _order = order; }
	static void Publish(Publisher& dialog);

private:
	void Fill() override;
	void UserInputs() override;
	void ShowCursors() override;
	void SetActiveTouch(bool active) override;
	void OnClickOK();

	Ref<MeshTextEx> _question;
	std::vector<Ref<DayResultDialogListItem>> _lines; // one for each material
	Ref<UIButtonBase> _okButton;
	FeedingOrder _order;
	bool _isOnClose = false;
};

// Making feed: the materials, and for the current one how many batches of it go in.
class FeedingMachineCraft : public production::MachineWindow, public INumSelectListener {
public:
	void Initialize() override;
	void OnNumChanged(int num) override;
	int GetMaxNum() override { return _order.GetMaxNum(CurrentRow()); }
	static void Publish(Publisher& window);

private:
	enum class InputMode { Normal, NumSelect, Back, Submit }; // Normal: the pad is in the list.

	void Fill() override;
	void UserInputs() override;
	void ShowCursors() override;
	void SetActiveTouch(bool active) override;
	void ButtonInputs();

	int32_t CurrentRow() const;
	production::RecipeLine LineOf(int32_t row) const;
	void OpenPicker();
	void UpdateView();
	void OnClickCraft();
	void OnCraftStartDialogFinished();

	Ref<production::RecipeList> _list;
	Ref<production::IngredientSlot> _request;
	Ref<NumSelectUI> _numSelectUI;
	Ref<FeedingCraftDetail> _craftDetail;
	Ref<UIButtonBase> _craftButton;
	Ref<FeedingMachineDecideDialog> _dialog;
	FeedingOrder _order;
	InputMode _inputMode = InputMode::Normal;
};

}
