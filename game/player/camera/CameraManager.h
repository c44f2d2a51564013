#pragma once

#include "game/core/update/SingletonBehaviour.h"

class Camera;

// Owns the game's main camera and lets it follow the player.
// Stand-in: the camera is the one of the scene, and stands still.
class CameraManager : public SingletonBehaviour<CameraManager> {
public:
	Ref<Camera> MainCamera() const;
	void SetActiveMainCamera(bool active);

	void Initialize(bool isAsync);

	void SetUpdatePriority() override;
	void SetUpdateType() override;

private:
	mutable Ref<Camera> _mainCamera; // also while it is switched off
};
