#pragma once

#include "game/core/SingletonBehaviour.h"

// Shows a model that the player can turn, inside a menu. There are no such menus yet.
class ModelViewerManager : public SingletonBehaviour<ModelViewerManager> {
public:
	void SetUpdatePriority() override { InvalidAllUpdate(); }
};
