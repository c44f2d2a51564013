#pragma once

#include "game/core/SingletonBehaviour.h"

// The state of the play in progress: all that is saved in a slot.
class GameInfo : public SingletonBehaviour<GameInfo> {
public:
	void SetUpdatePriority() override;
	void SetUpdateType() override;
};
