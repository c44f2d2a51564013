#pragma once

#include "game/core/update/SingletonBehaviour.h"

// Shows a model that the player can turn, inside a menu.
// Stand-in: there are no such menus.
class ModelViewerManager : public SingletonBehaviour<ModelViewerManager> {
public:
	void SetUpdatePriority() override { InvalidAllUpdate(); }
};
