#pragma once

#include "engine/base/Object.h"
#include "game/player/camera/CameraTypes.h"

#include <string_view>

class SceneObject;

namespace cam {

// An orbit around the followed object. With yaw 0 and pitch 0, the camera looks along baseDir, or without one
// along the object's forward axis.
struct Orbit {
	float yaw = 0, pitch = 0; // degrees
	float duration = 0;       // seconds
	Timing timing;
	Vector3 baseDir;
	float fromDistance = 0, toDistance = 0;
	bool keepLookAtPosition = false; // the centre stays at the object's position at the start
};

// A kind of camera movement. The controller has one behaviour of each kind, and the current one moves the camera
// in each frame. An operation that a behaviour doesn't support logs a warning and does nothing.
// Angles are Euler degrees, positions those of the world, durations seconds.
class CameraBehaviorBase {
public:
	virtual ~CameraBehaviorBase() = default;

	// Called in the late phase, after the characters have moved.
	virtual void ExternalUpdate(float dt) = 0;
	virtual void ExternalFixedUpdate(float dt) {}

	virtual void AttachFollowTarget(Ref<SceneObject> target, bool animate = true) {}
	virtual void InitCameraPosition(bool ApplyPosition = true) {}

	virtual float CurrentYaw() const { return 0; }
	virtual float ZoomValue() const { return 0; }
	virtual float AngleRate() const { return 0; }
	virtual bool IsAnimating() const { return false; }

	virtual void SetPosition(Vector3 position);
	virtual void SetRotate(Vector3 rotate);
	virtual void PlayMoveAnim(Vector3 from, Vector3 to, float duration, Timing timing);
	virtual void PlayRotateAnim(Vector3 from, Vector3 to, float duration, Timing timing);
	virtual void PlayPositionRotateAnim(Vector3 fromPos, Vector3 toPos, Vector3 fromAng, Vector3 toAng, float duration,
										Timing timing);
	virtual void AnimFov(float destination, float duration, Timing timing);
	virtual void SetPlayMoveAroundCameraAnimation(const Orbit& orbit);
	virtual void MoveAroundTarget(float yaw, float pitch, Vector3 baseDir);

	// Stops running animations, before another behaviour becomes current.
	virtual void PreActionSwitchCameraMode() {}
	virtual void ActivateEventKeyInputMode(bool useEventKeyInput) {}
	virtual void OnDisplayInfo() const {}

protected:
	static void DebugWarningNoImplements(std::string_view methodName);
};

// Wraps a yaw into (0, 360]. It must be less than a full turn outside.
float WrapYaw(float yaw);
// The angle that is equivalent to `target` and at most half a turn away from `current`.
float ShortWayRound(float current, float target);
// Rotates a direction upwards by that angle.
Vector3 Pitched(Vector3 direction, float degrees);
Vector3 Yawed(Vector3 direction, float degrees);

}
