#pragma once

#include "game/core/update/SingletonBehaviour.h"

// Fades out whatever stands between the camera and the player.
// Stand-in: nothing fades.
class ObjectDitherManager : public SingletonBehaviour<ObjectDitherManager> {
public:
	void AddCameraDitherTarget(const std::vector<Ref<SceneObject>>& objects) {}

	void SetUpdatePriority() override;
	void SetUpdateType() override;
};
