/*
 * Declares a dialog about one item that answers DialogButton::OK through a callback once it has
 * closed. Open sets the texts, the icon and the callback anew, so the same dialog can serve one
 * item after another.
 */
#pragma once

#include "engine/world/Component.h"
#include "game/ui/dialog/DialogButton.h"
#include "game/ui/dialog/UIWindow.h"

#include <cstdint>

class BTweenGroup;
class Image;
class InputTouch;
class MeshTextEx;

// Shows something that the player has got for the first time, until they tap.
class ItemGetDialog : public Component {
public:
	enum class DialogState { In, Wait, Out, Finish };

	void Open(uint32_t itemId, DialogClosed dialogClosed, bool enableCancel, bool enableFade);

	void OnCreate() override;
	void OnUpdate() override;
	static void Publish(Publisher& dialog);

private:
	void TouchEnded(InputTouch& touch);
	void OnClosed();

	Ref<BTweenGroup> _BTweenGroup;
	Ref<MeshTextEx> _header;
	Ref<MeshTextEx> _name;
	Ref<MeshTextEx> _desc;
	Ref<Image> _icon;
	UIWindow<DialogState> _window;
	DialogClosed _dialogClosed;
};
