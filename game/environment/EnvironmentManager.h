#pragma once

#include "game/core/SingletonBehaviour.h"
#include "game/environment/ClimateAreaChecker.h"

// Lets time pass, and with it the light, the weather and the seasons.
class EnvironmentManager : public SingletonBehaviour<EnvironmentManager> {
public:
	env::ClimateAreaChecker& ClimateAreaChecker() { return _climateAreaChecker; }

	void SetUpdatePriority() override;
	void SetUpdateType() override;

private:
	env::ClimateAreaChecker _climateAreaChecker;
};
