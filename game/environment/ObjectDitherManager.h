#pragma once

#include "game/core/SingletonBehaviour.h"

// Fades out whatever stands between the camera and the player.
class ObjectDitherManager : public SingletonBehaviour<ObjectDitherManager> {
public:
	void SetUpdatePriority() override;
	void SetUpdateType() override;
};
