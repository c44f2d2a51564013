/*
 * Registers the component and asks the overlay container for the loading screen at each call.
 */
#include "game/core/util/LoadManager.h"

#include "engine/world/Publish.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"

COMPONENT(LoadManager)

ILoadingScreen& LoadManager::LoadingScreen() const { return AlwaysOnDisplayUIContainer::Instance()->LoadingScreen(); }
