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

// Owns the game's main camera and drives its current behaviour, late in each frame and also while an event
// stops time. The rest of the game changes the camera through this; what needs a controller throws before the
// first player has been set up.
class CameraManager : public SingletonBehaviour<CameraManager> {
public:
	// Loads the depth-of-field defaults in the background.
	void Initialize(bool isAsync);
	bool IsInitialized() const { return bool(_volumeDefaultData); }
	Ref<VolumeDefaultData> VolumeDefault() const { return _volumeDefaultData; }
	// Takes the scene's main camera, without a controller for the title and with a fresh one for play.
	void InitializeCameraFromTitle() { _mainCamera = Camera::Main(); }
	void InitializeCamera();

	Ref<Camera> MainCamera() const;
	SceneObject& MainCameraTransform() const { return _mainCamera ? _mainCamera->Host() : Host(); }
	Ref<cam::CameraController> CameraController() const { return _cameraController; }
	cam::IEventCameraController& EventCameraController() const;
	cam::FreeCameraBehavior* FreeCamera() const; // none without a controller

	cam::CameraMode CameraMode() const;
	void ChangeSwtichMode(cam::CameraMode mode);
	float CameraYaw() const;
	float ZoomValue() const;
	float AngleRate() const;

	// For the current camera, and for the play camera whatever the mode.
	void AttachFollowTarget(Ref<SceneObject> target, bool animate = true);
	void AttachFollowTargetToFreeCamera(Ref<SceneObject> target, bool animate);
	void ResetCameraPosAngle(bool isResetPinch);
	void ResetFreeCameraPosAngle(bool isResetPinch);

	// Poses, for mode Fixed; angles are Euler degrees.
	void SetCameraPositionRotate(Vector3 position, Vector3 rotate);
	void SetCameraPosition(Vector3 position);
	void SetCameraRotateAngle(Vector3 rotate);

	// The kind of place that the player is in.
	void SetRoomSettings(bool isRoom);
	void SetHotSpringSettings(bool isHotSpring);
	void SetMineSettings(bool isMine);

	// Glides into the model for a kind of work, and out again. Both give the zoom level from before; leaving
	// without a glide gives 0.
	float SetActionModel(cam::CameraModelType type, CAMERASETTING::Defs defs, Ref<SceneObject> follow, Vector3 offset,
						 float rate = cam::KeepZoom);
	float ResetActionModel(bool isAnimating, cam::CameraModelType modelType, float rate = cam::KeepZoom);

	// Keeps points of the world in the picture, by one glide or a step a frame; true when the distance changes.
	// Rates are margins in shares of the picture's height. A straight move keeps the pitch.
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
	float HeightBlend = 0.3f; // share of a change in the player's height that the camera takes each frame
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

	mutable Ref<Camera> _mainCamera; // also while it is switched off
	Ref<cam::CameraController> _cameraController;
	Ref<VolumeDefaultData> _volumeDefaultData;
};

namespace cam::CameraUtil {
// How far from the camera things throw shadows, in metres.
void SetShadowDistance(float distance);
}
