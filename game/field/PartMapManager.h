#pragma once

#include "game/core/SingletonBehaviour.h"

// Loads the parts of the field that lie around the player.
class PartMapManager : public SingletonBehaviour<PartMapManager> {
public:
	bool IsRunning() const;

	void SetUpdatePriority() override;
	void SetUpdateType() override;
};
