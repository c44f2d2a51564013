#pragma once

#include "game/core/SingletonBehaviour.h"

// Leads into the mines: knows which one is entered, and at which floor.
class MineManager : public SingletonBehaviour<MineManager> {
public:
	void SetUpdatePriority() override;
};
