#include "game/ui/hud/UIIngame.h"

#include "engine/world/Publish.h"

COMPONENT(UIIngame)

void UIIngame::GrayoutFieldUIBtn(bool active) {} // there are no buttons yet
