#include "game/services/sound/SoundManager.h"

#include "engine/world/Publish.h"

COMPONENT(SoundManager)

void SoundManager::Initialize(bool) { _isInitialized = true; } // there is nothing to load yet

void SoundManager::SetUpdatePriority() { InvalidAllUpdate(); }
