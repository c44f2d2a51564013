#include "game/ui/hud/UIIngame.h"

#include "engine/world/Publish.h"

COMPONENT(UIIngame)

void UIIngame::SetUpdatePriority() {
	SetPriorities(UpdatePriority::Normal, UpdatePriority::InValid, UpdatePriority::Normal);
}

void UIIngame::SetActiveFieldUIBtns(bool active, UIUtil::ControlFlag flag) {
	if (active) {
		_disableFieldUIFlag &= ~flag;
	} else {
		_disableFieldUIFlag |= flag;
	}
}

void UIIngame::GrayoutFieldUIBtn(bool active) {}
