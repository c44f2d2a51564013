#pragma once

#include "engine/base/Object.h"
#include "game/player/camera/CameraTypes.h"

#include <string_view>

class SceneObject;

namespace cam {

// A swing round the followed object. Yaw 0 and pitch 0 look along baseDir, or without one along the
// object's own facing.
struct Orbit {
	float yaw = 0, pitch = 0; // degrees
	float duration = 0;       // seconds
	Timing timing;
	Vector3 baseDir;
	float fromDistance = 0, toDistance = 0;
	bool keepLookAtPosition = false; // the centre stays where the object was at the start
};

// One kind of camera work. The controller has one of each, and the current one moves the camera each
// frame. Asking a behaviour for what it can't do logs a warning and leaves the camera alone.
// Angles are Euler degrees, positions those of the world, durations seconds.
class CameraBehaviorBase {
public:
	virtual ~CameraBehaviorBase() = default;

	// In the late phase, when the characters have moved.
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

	// Another behaviour is about to take over: running animations stop.
	virtual void PreActionSwitchCameraMode() {}
	virtual void ActivateEventKeyInputMode(bool useEventKeyInput) {}
	virtual void OnDisplayInfo() const {}

protected:
	static void DebugWarningNoImplements(std::string_view methodName);
};

// A yaw that has left (0, 360] by less than a turn, brought back into it.
float WrapYaw(float yaw);
// The angle that faces as `target` does and lies within half a turn of `current`.
float ShortWayRound(float current, float target);
// A direction raised by so many degrees, in its own upright plane.
Vector3 Pitched(Vector3 direction, float degrees);
Vector3 Yawed(Vector3 direction, float degrees);

}
