#pragma once

#include "engine/base/Notice.h"
#include "game/core/update/SingletonBehaviour.h"

// Shows a model that the player can turn, inside a menu.
// Stand-in: there are no such menus.
class ModelViewerManager : public SingletonBehaviour<ModelViewerManager> {
public:
	Notice<bool> OnChangeReflectionProbe; // true: the world is lit as usual again

	void SetUpdatePriority() override { InvalidAllUpdate(); }
};
