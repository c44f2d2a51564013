/*
 * Declares the component through which events and the camera manager move the main camera. It owns
 * three behaviours, and a plain pointer marks the one that is current. Event code works through
 * the IEventCameraController overrides, while the accessors give the manager direct access to the
 * behaviours. Init must run first, since the accessors dereference pointers that are null until
 * then.
 */
#pragma once

#include "engine/world/Component.h"
#include "game/player/camera/IEventCameraController.h"

#include <memory>

namespace cam {

// Declarations are enough for the pointers and references below, and they keep the behaviours'
// headers out of the files that include this one.
class CameraBehaviorBase;
class FixedCameraBehavior;
class OverheadCameraBehavior;
class RidingTournamentCameraBehavior;

// The component of the main camera that owns a behaviour for each kind of camera movement, and switches between them.
class CameraController final : public Component, public IEventCameraController {
public:
	// Defined in the source file, where the behaviours are complete types: a unique_ptr can't
	// delete an incomplete one.
	CameraController();
	~CameraController() override;

	// Creates new behaviours. The play camera becomes current, in mode None: it follows the player, but doesn't zoom
	// yet.
	void Init();

	// The function hides the enum of the same name within the class, so the type has to be written
	// with its namespace here. Free is never returned, as a switch to it stores OverrHead.
	cam::CameraMode CameraMode() const { return _mode; }
	CameraBehaviorBase& Current() const { return *_currentBehavior; }
	OverheadCameraBehavior& Overhead() const { return *_overheadCameraBehavior; }
	FixedCameraBehavior& Fixed() const { return *_fixedCameraBehavior; }

	// Moves the current behaviour's camera to its initial pose at once.
	void ResetCamera(bool isResetPinch);
	// Resets the play camera to its initial pose, in any mode.
	void ResetFreeCamera(bool isResetPinch);

	void SwitchCameraMode(cam::CameraMode mode) override;
	void BackFreeCamera() override;
	void ResetCameraAnimationSetting() override;
	void ActivateEventKeyInputMode(bool useEventKeyInput) override;
	bool IsAnimating() const override;

	void AttachFollowTarget(Ref<SceneObject> target, bool animate = true) override;
	// The type of the second argument selects the overload. A plain 5 is ambiguous between bool
	// and float and doesn't compile, whereas 5.0f means a distance.
	void AttachFollowTarget(Ref<SceneObject> target, float distance) override;
	void AttachFollowTarget(Ref<SceneObject> target, Vector3 relativePos) override;
	void AttachFollowTargetOverhead(Ref<SceneObject> target, Vector3 offset, bool animate) override;
	void AttachPlayer() override;

	void LookAt(Vector3 pos) override;
	void SetPosition(Vector3 position) override;
	void SetRotate(Vector3 rotate) override;
	void SetPositionRotate(Vector3 position, Vector3 rotate) override;

	void AnimMovePosition(Vector3 to, float duration, Timing timing) override;
	void AnimMovePosition(Vector3 from, Vector3 to, float duration, Timing timing) override;
	// The Value forms take a change relative to the host's present pose, the others a destination
	// in the world.
	void AnimMovePositionValue(Vector3 value, float duration, Timing timing) override;
	void AnimRotateAngle(Vector3 to, float duration, Timing timing) override;
	void AnimRotateAngle(Vector3 from, Vector3 to, float duration, Timing timing) override;
	void AnimRotateAngleValue(Vector3 value, float duration, Timing timing) override;
	void AnimPositionRotate(Vector3 toPos, Vector3 toAngle, float duration, Timing timing) override;
	void AnimPositionRotate(Vector3 fromPos, Vector3 toPos, Vector3 fromAngle, Vector3 toAngle, float duration,
							Timing timing) override;
	void AnimPositionRotateValue(Vector3 positionValue, Vector3 angleValue, float duration, Timing timing) override;
	void AnimFov(float target, float duration, Timing timing) override;

	// In the orbit calls, to.x is the yaw and to.y the pitch, in degrees; to.z isn't used.
	void MoveAroundTarget(Vector3 to, Vector3 baseDir) override;
	void AnimMoveAroundTarget(Vector3 to, float duration, Timing timing, Vector3 baseDir, bool keep) override;
	void AnimMoveAroundTargetWithToDistance(Vector3 to, float duration, Timing timing, Vector3 baseDir, bool keep,
											float toDistance) override;
	void AnimMoveAroundTargetDistance(Vector3 to, float duration, Timing timing, Vector3 baseDir, bool keep,
									  float fromDistance, float toDistance) override;
	void AnimMoveAroundTargetToFreeCameraDistance(Vector3 to, float duration, Timing timing, Vector3 baseDir, bool keep,
												  float fromDistance) override;

	// These three do nothing outside mode Fixed, and they leave the mode as it is.
	void MoveCameraLastFreeCameraPos(float duration, Timing timing) override;
	void MoveCameraToPlayerBackSide(float duration, Timing timing) override;
	void MoveCameraFishingPoisition(float angle, float distance, float offsetY, float duration, Timing timing) override;

	void SetCrossFadeReady(float duration, Easing easing) override;
	void PlayCameraShakeAnimation(CameraShakeAnimationType type, float power, float intensity, float duration) override;
	void StartTrackPath(CAMERAPATHSETTINGS::Defs pathid, float duration, Timing timing) override;
	void SetShadowDistance(float distance) override;

private:
	bool IsFixed() const { return _mode == CameraMode::Fixed; }
	void EnterOverhead();
	void EnterFixed();
	float PlayDistance() const;

	// Agrees with the current behaviour except after Init, when None stands beside the overhead
	// behaviour.
	cam::CameraMode _mode = CameraMode::None;
	std::unique_ptr<FixedCameraBehavior> _fixedCameraBehavior;
	std::unique_ptr<OverheadCameraBehavior> _overheadCameraBehavior;
	std::unique_ptr<RidingTournamentCameraBehavior> _ridingTournamentCameraBehavior;
	// Points to one of the three behaviours above and doesn't own it. Init replaces them and sets
	// this anew in the same call, so a pointer or reference that was taken before Init must not be
	// kept.
	CameraBehaviorBase* _currentBehavior = nullptr;
};

}
