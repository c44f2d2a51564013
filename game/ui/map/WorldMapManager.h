#pragma once

#include "game/core/SingletonBehaviour.h"

// The map of the world: a small one on the field, a large one in the menu.
class WorldMapManager : public SingletonBehaviour<WorldMapManager> {
public:
	Task<> Initialize();

	void SetUpdateType() override;
};
