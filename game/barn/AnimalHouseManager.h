#pragma once

#include "game/core/update/SingletonBehaviour.h"

// Knows the barn that the player is in, and drives it.
// Stand-in: there is no barn.
class AnimalHouseManager : public SingletonBehaviour<AnimalHouseManager> {
public:
	void SetUpdatePriority() override;
	void SetUpdateType() override;
};
