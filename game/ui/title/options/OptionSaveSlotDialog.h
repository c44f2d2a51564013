#pragma once

#include "engine/world/Component.h"
#include "game/ui/dialog/DialogButton.h"
#include "game/ui/dialog/UIWindow.h"

class BTweenGroup;
class CommonUIButton;
class MeshTextEx;
class SaveSlotButton;

// Shows the chosen slot again, and asks whether to replace it or to load it. Its page updates it.
class OptionSaveSlotDialog : public Component {
public:
	enum class State { Hide, Open, Selecting, Close };

	void Initialize();
	// Gives Yes or No when the dialog has gone.
	void Open(bool isSave, int idx, DialogClosed dialogClosed);
	void OnClickedCancel() { Answer(DialogButton::No); }
	bool IsClosed() const { return _window.IsClosed(); }
	void UpdateDialog();

	static void Publish(Publisher& dialog);

private:
	void UserInputs();
	void Answer(DialogButton button);
	void ShowCursor();

	Ref<BTweenGroup> _BTweenGroup;
	Ref<SaveSlotButton> _saveSlot;
	Ref<MeshTextEx> _messageText;
	Ref<MeshTextEx> _worningText;
	Ref<CommonUIButton> _saveLoadButton;
	Ref<CommonUIButton> _cancelButton;

	UIWindow<State, State::Open, State::Selecting, State::Close, State::Hide> _window;
	bool _isCancel = true; // The cursor is on the cancel button.
};
