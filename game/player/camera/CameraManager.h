#pragma once

#include "engine/picture/Camera.h"
#include "game/core/update/SingletonBehaviour.h"
#include "game/player/camera/CameraTypes.h"
#include "masterdata/CameraSetting.h"

#include <span>

class VolumeDefaultData;

namespace cam {
class CameraController;
class FreeCameraBehavior;
class IEventCameraController;
}

// Owns the game's main camera and updates its current behaviour, late in each frame and also while an event
// stops time. The rest of the game controls the camera through it. Operations that need a controller throw
// before the first player has been created.
class CameraManager : public SingletonBehaviour<CameraManager> {
public:
	// Loads the depth-of-field defaults in the background.
	void Initialize(bool isAsync);
	bool IsInitialized() const { return bool(_volumeDefaultData); }
	Ref<VolumeDefaultData> VolumeDefault() const { return _volumeDefaultData; }
	// Uses the scene's main camera: at the title without a controller, for play with a new one.
	void InitializeCameraFromTitle() { _mainCamera = Camera::Main(); }
	void InitializeCamera();

	Ref<Camera> MainCamera() const;
	SceneObject& MainCameraTransform() const { return _mainCamera ? _mainCamera->Host() : Host(); }
	Ref<cam::CameraController> CameraController() const { return _cameraController; }
	cam::IEventCameraController& EventCameraController() const;
	cam::FreeCameraBehavior* FreeCamera() const; // null without a controller

	cam::CameraMode CameraMode() const;
	void ChangeSwtichMode(cam::CameraMode mode);
	float CameraYaw() const;
	float ZoomValue() const;
	float AngleRate() const;

	// The first is for the current behaviour, the second for the play camera in any mode.
	void AttachFollowTarget(Ref<SceneObject> target, bool animate = true);
	void AttachFollowTargetToFreeCamera(Ref<SceneObject> target, bool animate);
	void ResetCameraPosAngle(bool isResetPinch);
	void ResetFreeCameraPosAngle(bool isResetPinch);

	// Poses, for mode Fixed; angles are Euler degrees.
	void SetCameraPositionRotate(Vector3 position, Vector3 rotate);
	void SetCameraPosition(Vector3 position);
	void SetCameraRotateAngle(Vector3 rotate);

	// Sets the play camera's model for the player's kind of location.
	void SetRoomSettings(bool isRoom);
	void SetHotSpringSettings(bool isHotSpring);
	void SetMineSettings(bool isMine);

	// Changes smoothly to the model for a kind of work, and back. Both return the previous zoom level; leaving
	// without an animation returns 0.
	float SetActionModel(cam::CameraModelType type, CAMERASETTING::Defs defs, Ref<SceneObject> follow, Vector3 offset,
						 float rate = cam::KeepZoom);
	float ResetActionModel(bool isAnimating, cam::CameraModelType modelType, float rate = cam::KeepZoom);

	// Keeps world positions in the picture, by one animation or a step in each frame; true when the distance changes.
	// Rates are margins as shares of the picture's height. isStraight: the pitch is kept.
	bool AnimCameraFitTarget(float outRate, bool isStraight, std::span<const Vector3> targets);
	bool AnimCameraCloseUpTarget(float inRate, bool isStraight, std::span<const Vector3> targets);
	bool UpdateFitCamera(float outRate, float correctRate, bool isStraight, std::span<const Vector3> targets);
	bool UpdateCloseUpCamera(float inRate, float correctRate, bool isStraight, std::span<const Vector3> targets);
	bool FitResettedCamera(float outRate, bool isStraight, bool animate, std::span<const Vector3> targets);

	void SetCameraBackGroundType(Camera::Clear type);
	void SetPostProcesing(bool active);
	void SetActiveMainCamera(bool active);

	// For developers.
	bool UseCameraCollision = true;
	float HeightBlend = 0.3f; // share of a change in the player's height that the camera follows in each frame
	void OnDisplayInfo() const;

	void OnCreate() override;
	void OnDestroy() override;
	void ExternalFixedUpdate(float dt) override;
	void ExternalLateUpdate(float dt) override;
	void SetUpdatePriority() override;
	void SetUpdateType() override;

private:
	Task<> InitializeAssetAsync();
	bool IsPlayCamera() const { return CameraMode() == cam::CameraMode::OverrHead; }

	mutable Ref<Camera> _mainCamera; // kept while it is disabled
	Ref<cam::CameraController> _cameraController;
	Ref<VolumeDefaultData> _volumeDefaultData;
};

namespace cam::CameraUtil {
// Metres from the camera up to which there are shadows.
void SetShadowDistance(float distance);
}
