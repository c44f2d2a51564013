#pragma once

#include "game/core/update/SingletonBehaviour.h"

#include <vector>

namespace stage {
class StageObjectBase;
}

// Fades out whatever stands between the camera and the player, and brings it back when it no longer does.
class ObjectDitherManager : public SingletonBehaviour<ObjectDitherManager> {
public:
	static constexpr float DITHER_RESET_VALUE = 1;
	static constexpr float CAMERA_DITHER_VALUE = 0.2f;
	static constexpr float CAMERA_DITHER_TIME = 0.5f; // seconds

	// All that is in the way now. An object fades from the second check in a row that names it.
	void AddCameraDitherTarget(const std::vector<Ref<SceneObject>>& objects);
	void AddCameraDitherTarget(Ref<SceneObject> object);
	// Stops tracking the object, and leaves its fade as it is.
	void RemoveDitherTarget(Ref<SceneObject> object);

	void SetUpdatePriority() override;
	void SetUpdateType() override;

private:
	struct Slot {
		Ref<SceneObject> object;
		Ref<stage::StageObjectBase> stageObject;
	};

	std::vector<Slot> _cameraDitherSlot;
};
