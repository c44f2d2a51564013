#include "game/ui/hud/UIAchievementNotification.h"

#include "engine/world/Publish.h"

COMPONENT(UIAchievementNotification)
