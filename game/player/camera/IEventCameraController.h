#pragma once

#include "engine/base/Object.h"
#include "game/player/camera/CameraTypes.h"
#include "masterdata/CameraPathSettings.h"

class SceneObject;

namespace cam {

// The camera's interface for scenes and menus:
//
//	camera.SwitchCameraMode(CameraMode::Fixed);
//	camera.AnimPositionRotate(position, angles, 1.5f, Easing::EaseInOutSine);
//	co_await Until([&] { return !camera.IsAnimating(); });
//	camera.MoveCameraLastFreeCameraPos(1, Easing::EaseOutQuad);
//	…
//	camera.BackFreeCamera();
//
// Poses, moves and effects are for mode Fixed. Positions are in the world, angles are Euler degrees,
// durations are in seconds. A Timing is a ValueAnimMode or an Easing, so an Easing… command of the scripts calls the
// operation of the same name here. A move "by value" is relative to the present pose.
class IEventCameraController {
public:
	virtual void SwitchCameraMode(CameraMode mode) = 0;
	// Switches from Fixed back to the play camera, which continues from its last pose.
	virtual void BackFreeCamera() = 0;
	virtual void ResetCameraAnimationSetting() = 0;
	virtual void ActivateEventKeyInputMode(bool useEventKeyInput) = 0;
	virtual bool IsAnimating() const = 0;

	// Following.
	virtual void AttachFollowTarget(Ref<SceneObject> target, bool animate = true) = 0;
	virtual void AttachFollowTarget(Ref<SceneObject> target, float distance) = 0; // 0 or less: the present distance
	virtual void AttachFollowTarget(Ref<SceneObject> target, Vector3 relativePos) = 0;
	virtual void AttachFollowTargetOverhead(Ref<SceneObject> target, Vector3 offset, bool animate) = 0;
	virtual void AttachPlayer() = 0;

	// Poses.
	virtual void LookAt(Vector3 pos) = 0;
	virtual void SetPosition(Vector3 position) = 0;
	virtual void SetRotate(Vector3 rotate) = 0;
	virtual void SetPositionRotate(Vector3 position, Vector3 rotate) = 0;

	// Moves.
	virtual void AnimMovePosition(Vector3 to, float duration, Timing timing) = 0;
	virtual void AnimMovePosition(Vector3 from, Vector3 to, float duration, Timing timing) = 0;
	virtual void AnimMovePositionValue(Vector3 value, float duration, Timing timing) = 0;
	virtual void AnimRotateAngle(Vector3 to, float duration, Timing timing) = 0;
	virtual void AnimRotateAngle(Vector3 from, Vector3 to, float duration, Timing timing) = 0;
	virtual void AnimRotateAngleValue(Vector3 value, float duration, Timing timing) = 0;
	virtual void AnimPositionRotate(Vector3 toPos, Vector3 toAngle, float duration, Timing timing) = 0;
	virtual void AnimPositionRotate(Vector3 fromPos, Vector3 toPos, Vector3 fromAngle, Vector3 toAngle, float duration,
									Timing timing) = 0;
	virtual void AnimPositionRotateValue(Vector3 positionValue, Vector3 angleValue, float duration, Timing timing) = 0;
	virtual void AnimFov(float target, float duration, Timing timing) = 0;

	// Orbits around the followed object, to the yaw to.x and the pitch to.y. The default distance is the play
	// camera's.
	virtual void MoveAroundTarget(Vector3 to, Vector3 baseDir) = 0;
	virtual void AnimMoveAroundTarget(Vector3 to, float duration, Timing timing, Vector3 baseDir,
									  bool keepLookAtPosition) = 0;
	virtual void AnimMoveAroundTargetWithToDistance(Vector3 to, float duration, Timing timing, Vector3 baseDir,
													bool keepLookAtPosition, float toDistance) = 0;
	virtual void AnimMoveAroundTargetDistance(Vector3 to, float duration, Timing timing, Vector3 baseDir,
											  bool keepLookAtPosition, float fromDistance, float toDistance) = 0;
	virtual void AnimMoveAroundTargetToFreeCameraDistance(Vector3 to, float duration, Timing timing, Vector3 baseDir,
														  bool keepLookAtPosition, float fromDistance) = 0;

	// Glides to the play camera's pose: its last one, or that of its default zoom level.
	virtual void MoveCameraLastFreeCameraPos(float duration, Timing timing) = 0;
	virtual void MoveCameraToPlayerBackSide(float duration, Timing timing) = 0;
	void MoveCameraOverheadCameraPos(float duration, Timing timing) { MoveCameraLastFreeCameraPos(duration, timing); }
	// Glides to a pose behind the player, raised by `angle`.
	virtual void MoveCameraFishingPoisition(float angle, float distance, float offsetY, float duration,
											Timing timing) = 0;

	// Effects.
	virtual void SetCrossFadeReady(float duration, Easing easing) = 0;
	virtual void PlayCameraShakeAnimation(CameraShakeAnimationType type, float power, float intensity,
										  float duration) = 0;
	virtual void StartTrackPath(CAMERAPATHSETTINGS::Defs pathid, float duration, Timing timing) = 0;
	virtual void SetShadowDistance(float distance) = 0;

protected:
	~IEventCameraController() = default;
};

}
