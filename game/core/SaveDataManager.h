#pragma once

#include "game/core/SingletonBehaviour.h"

// Saves and loads the game, one at a time.
class SaveDataManager : public SingletonBehaviour<SaveDataManager> {
public:
	void LoadSystemFile();

	void SetUpdatePriority() override;
};
