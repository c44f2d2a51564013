#pragma once

#include "game/core/SingletonBehaviour.h"

// Lets time pass, and with it the light, the weather and the seasons.
class EnvironmentManager : public SingletonBehaviour<EnvironmentManager> {
public:
	void SetUpdatePriority() override;
	void SetUpdateType() override;
};
