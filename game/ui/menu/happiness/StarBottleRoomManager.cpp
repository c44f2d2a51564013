#include "game/ui/menu/happiness/StarBottleRoomManager.h"

#include "engine/world/Publish.h"

namespace ui {

COMPONENT(StarBottleRoomManager)

void StarBottleRoomManager::Load(bool isAsync) {}

} // namespace ui
