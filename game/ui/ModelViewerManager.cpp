#include "game/ui/ModelViewerManager.h"

#include "engine/world/Publish.h"

COMPONENT(ModelViewerManager)
