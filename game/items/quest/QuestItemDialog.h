#pragma once

#include "engine/world/Component.h"
#include "game/masterdata/Id.h"
#include "game/ui/dialog/DialogButton.h"

struct QUESTPARAM;

namespace ui {

// Shows what a request asks for, and offers to follow it.
// Stand-in: it has no screen yet.
class QuestItemDialog : public Component {
public:
	void Open(const std::string& textStr, DialogType dialogType, DialogButton defaultButton, DialogClosed dialogClosed,
			  bool enableCancel, bool enableFade, int32_t guideMsg, int32_t guideIdx, Id<QUESTPARAM> questId) {}
};

}
