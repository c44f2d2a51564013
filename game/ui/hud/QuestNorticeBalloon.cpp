/*
 * Sets up the balloon component, whose methods are inline in the header.
 */
#include "game/ui/hud/QuestNorticeBalloon.h"

#include "engine/world/Publish.h"

COMPONENT(QuestNorticeBalloon)
