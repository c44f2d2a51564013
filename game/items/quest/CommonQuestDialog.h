#pragma once

#include "engine/world/Component.h"
#include "game/masterdata/Id.h"
#include "game/ui/dialog/DialogButton.h"

struct QUESTPARAM;

namespace ui {

// Asks whether the player takes an everyday request.
// Stand-in: it has no screen yet.
class CommonQuestDialog : public Component {
public:
	void Initialize(DialogClosed onClose) {}
	void Open(Id<QUESTPARAM> questId) {}
	DialogButton SelectedButton() const { return DialogButton::No; }
};

}
