#pragma once

#include "game/core/SingletonBehaviour.h"

// Loads the parts of the field that lie around the player.
class PartMapManager : public SingletonBehaviour<PartMapManager> {
public:
	// The PARTMAP that the player stands in.
	int32_t CurrentPlayerPartMapId() const { return 0; }
	bool IsRunning() const;

	void SetUpdatePriority() override;
	void SetUpdateType() override;
};
