/*
 * Declares the dialog for a newly gained item, a small state machine driven by updates and one
 * tap.
 */
#pragma once

#include "game/services/input/InputSystemManager.h"
#include "game/ui/DialogButton.h"

#include <cstdint>

class BTweenGroup;
class Image;
class MeshTextEx;

// Shows something that the player has got for the first time, until they tap.
class ItemGetDialog : public Component {
public:
	// Runs from In through Wait and Out to Finish, which also means closed.
	enum class DialogState { In, Wait, Out, Finish };

	void Open(uint32_t itemId, DialogClosed dialogClosed, bool enableCancel, bool enableFade);

	void OnCreate() override;
	void OnUpdate() override;
	void OnDestroy() override;
	static void Publish(Publisher& dialog);

private:
	void ChangeState(DialogState state);
	void TouchEnded(InputTouch& touch);
	void Release();
	void Close();

	Ref<BTweenGroup> _BTweenGroup;
	Ref<MeshTextEx> _header;
	Ref<MeshTextEx> _name;
	Ref<MeshTextEx> _desc;
	Ref<Image> _icon;
	// Starts closed, so that Release before the first Open touches neither input nor pause.
	DialogState _state = DialogState::Finish;
	InputSystemManager::ActionSetId _actionSetId = InputSystemManager::ActionSetId::None; // before it
	DialogClosed _dialogClosed;
	bool _enableFade = false;
};
