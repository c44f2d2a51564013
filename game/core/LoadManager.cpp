/*
 * Fetches the loading screen from the always-on-display container, which must exist first.
 */
#include "game/core/LoadManager.h"

#include "engine/world/Publish.h"
#include "game/ui/AlwaysOnDisplayUIContainer.h"

COMPONENT(LoadManager)

ILoadingScreen& LoadManager::LoadingScreen() const { return AlwaysOnDisplayUIContainer::Instance()->LoadingScreen(); }
