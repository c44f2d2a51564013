/*
 * Searches the world until the tools exist, then reuses the object found.
 */
#include "game/core/debug/IDebugRoot.h"

#include "engine/world/World.h"

Ref<IDebugRoot> IDebugRoot::Instance() {
	static Ref<IDebugRoot> instance;
	if (!instance) instance = World::Find<IDebugRoot>();
	return instance;
}
