#include "game/services/effect/EffectManager.h"

#include "engine/world/Publish.h"

COMPONENT(EffectManager)

void EffectManager::Initialize(bool) { _isInitialized = true; } // there is nothing to load yet

void EffectManager::SetUpdatePriority() { InvalidAllUpdate(); }
