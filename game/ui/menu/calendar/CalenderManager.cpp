#include "game/ui/menu/calendar/CalenderManager.h"

#include "engine/world/Publish.h"

namespace ui {
COMPONENT(CalenderManager)
}
