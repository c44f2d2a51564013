/*
 * Declares a dialog that keeps its answer while it runs through the states of its window.
 * Initialize comes before Open; the answer goes to the callback given to Initialize and can also
 * be read through SelectedButton.
 */
#pragma once

#include "game/items/quest/QuestData.h"
#include "game/ui/dialog/DialogRequest.h"
#include "game/ui/dialog/UIWindow.h"

class MeshTextEx;
class UIButtonBase;

namespace ui {

class QuestDaysView;
class QuestGoodsView;

// A villager's offer of an everyday request. Declining rejects it here; accepting is left to the script.
class CommonQuestDialog : public Component {
public:
	// Dialog is the wait for the player to confirm a decline.
	enum class State { Starting, Idle, Dialog, Closing, Close };

	void Initialize(DialogClosed onClose);
	void Open(Id<QUESTPARAM> questId);
	bool IsClose() const { return _window.IsClosed(); }
	DialogButton SelectedButton() const { return _selectedButton; }

	void OnUpdate() override;
	static void Publish(Publisher& dialog);

private:
	void OnClickOK();
	void OnClickCancel();
	void OnEndDialog(bool declines);
	void ChangeState(State state);
	void ShowCursor();

	Ref<BTweenGroup> _rootAnim;
	Ref<UIButtonBase> _okButton;
	Ref<UIButtonBase> _noButton;
	Ref<QuestGoodsView> _goods;
	Ref<MeshTextEx> _questName;
	Ref<QuestDaysView> _days;
	// Stays No unless OK is chosen, so declining needs no assignment.
	DialogButton _selectedButton = DialogButton::No;
	quest::QuestId _questId{};
	bool _isOnCancel = false;
	UIWindow<State, State::Starting, State::Idle, State::Closing, State::Close> _window;
};

} // namespace ui
