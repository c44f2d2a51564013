#include "game/ui/menu/requests/QuestMenuManager.h"

#include "engine/world/Publish.h"

namespace ui {

COMPONENT(QuestMenuManager)

} // namespace ui
