#pragma once

#include "game/core/SingletonBehaviour.h"

// Watches for what deserves an achievement.
class AchievementManager : public SingletonBehaviour<AchievementManager> {
public:
	void Initialize();

	void SetUpdatePriority() override;
};
