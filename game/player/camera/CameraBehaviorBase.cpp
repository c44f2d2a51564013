/*
 * Gives the operations that a behaviour may leave unsupported a default that logs their name and
 * changes nothing, and holds the angle and direction helpers of the camera code.
 */
#include "game/player/camera/CameraBehaviorBase.h"

#include "engine/base/Log.h"

namespace cam {

void CameraBehaviorBase::DebugWarningNoImplements(std::string_view methodName) {
	Log::Warning("{}が実装されていないカメラモードです。カメラモードを確認してください。", methodName);
}

void CameraBehaviorBase::SetPosition(Vector3) { DebugWarningNoImplements(__func__); }
void CameraBehaviorBase::SetRotate(Vector3) { DebugWarningNoImplements(__func__); }
void CameraBehaviorBase::PlayMoveAnim(Vector3, Vector3, float, Timing) { DebugWarningNoImplements(__func__); }
void CameraBehaviorBase::PlayRotateAnim(Vector3, Vector3, float, Timing) { DebugWarningNoImplements(__func__); }
void CameraBehaviorBase::PlayPositionRotateAnim(Vector3, Vector3, Vector3, Vector3, float, Timing) {
	DebugWarningNoImplements(__func__);
}
void CameraBehaviorBase::AnimFov(float, float, Timing) { DebugWarningNoImplements(__func__); }
void CameraBehaviorBase::SetPlayMoveAroundCameraAnimation(const Orbit&) { DebugWarningNoImplements(__func__); }
void CameraBehaviorBase::MoveAroundTarget(float, float, Vector3) { DebugWarningNoImplements(__func__); }

// A yaw of 0 comes out as 360, and 360 drops to 0 and is raised again; 370 gives 10 and -90 gives
// 270.
float WrapYaw(float yaw) {
	if (yaw >= 360) yaw -= 360;
	return yaw <= 0 ? yaw + 360 : yaw;
}

// From 350 to 10 this gives 370, so an interpolation covers 20 degrees instead of 340.
float ShortWayRound(float current, float target) { return current + DeltaAngle(current, target); }

Vector3 Yawed(Vector3 direction, float degrees) { return Quaternion::AngleAxis(degrees, Vector3::Up) * direction; }

// The axis is level and points to the left of the direction, so a positive angle lifts it.
Vector3 Pitched(Vector3 direction, float degrees) {
	return Quaternion::AngleAxis(degrees, Yawed(direction.Flat().Normalized(), -90)) * direction;
}

}
