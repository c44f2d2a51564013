#pragma once

#include "game/core/update/SingletonBehaviour.h"

// Fades out whatever stands between the camera and the player.
// Stand-in: nothing fades.
class ObjectDitherManager : public SingletonBehaviour<ObjectDitherManager> {
public:
	void SetUpdatePriority() override;
	void SetUpdateType() override;
};
