/*
 * Lets Lua scripts place, aim and animate the camera during a scene. Nearly all of it is thin
 * forwarding: the script's values are turned into the camera's own types and passed to
 * CameraManager or its event camera controller. Animations are started without waiting, and a
 * script asks IsAnimEnd to learn when they are over. MoveSetup and MoveUnSetup bracket a scene by
 * switching between fixed and free mode, and OnScriptBroken closes that bracket when the script
 * cannot.
 */
#include "game/event/lua/modules/LuaCameraModule.h"

#include "game/event/lua/LuaBinding.h"
#include "game/player/PlayerManager.h"
#include "game/player/camera/CameraManager.h"
#include "game/player/camera/IEventCameraController.h"

namespace Kestle::Lua {

namespace {

using Binding = ScriptClass<LuaCameraModule>;
using Ease = util::anim::EasingForSelect;

// Both accessors dereference the manager unchecked. Where it may be gone, as in IsAnimEnd, the
// instance has to be tested before they are used.
CameraManager& Manager() { return *CameraManager::Instance(); }
cam::IEventCameraController& Lens() { return Manager().EventCameraController(); }
// Scripts choose from EasingForSelect, while the controller wants cam::Easing, so each animation
// converts here.
cam::Easing By(Ease easing) { return cam::Easing(easing); }
// Yaw goes into x and pitch into y, with z left at zero: Orbit(90, 15) gives 90, 15, 0. Swapping
// them would still compile.
Vector3 Orbit(int yaw, int pitch) { return {float(yaw), float(pitch), 0}; }

void RegisterPoses(Binding& camera) {
	// LookAtObject reads the object's position once, at the call, so the aim does not follow an
	// object that moves later, and the object must not be null. AttachPlayer is AttachFollowTarget
	// with the player's object. IsAnimEnd is true when there is no CameraManager, so that a script
	// waiting on it does not wait forever.
	camera.Static("SwitchCameraMode", [](cam::CameraMode mode) { Manager().ChangeSwtichMode(mode); })
		.Static("SetPositionRotate", [](Vector3 pos, Vector3 rot) { Manager().SetCameraPositionRotate(pos, rot); })
		.Static("SetPosition", [](Vector3 pos) { Manager().SetCameraPosition(pos); })
		.Static("SetRotate", [](Vector3 rot) { Manager().SetCameraRotateAngle(rot); })
		.Static("MoveAroundTarget",
				[](int yaw, int pitch, Vector3 baseDir) { Lens().MoveAroundTarget(Orbit(yaw, pitch), baseDir); })
		.Static("AttachPlayer", [] { Lens().AttachFollowTarget(PlayerManager::Instance()->PlayerObject(), true); })
		.Static("AttachFollowTarget", [](Ref<SceneObject> target) { Lens().AttachFollowTarget(target, true); })
		.Static("LookAtObject", [](Ref<SceneObject> object) { Lens().LookAt(object->Position()); })
		.Static("LookAtPosition", [](Vector3 pos) { Lens().LookAt(pos); })
		.Static("AnimCameraShake",
				[](cam::CameraShakeAnimationType type, float power, float intensity, float duration) {
					Lens().PlayCameraShakeAnimation(type, power, intensity, duration);
				})
		.Static("SetCrossFadeReady", [](float duration, Ease ease) { Lens().SetCrossFadeReady(duration, By(ease)); })
		.Static("SetShadowDistance", [](float distance) { Lens().SetShadowDistance(distance); })
		.Static("IsAnimEnd", [] { return !CameraManager::Instance() || !Lens().IsAnimating(); });
}

void RegisterMoves(Binding& camera) {
	using V = Vector3;
	// The endings tell how a target is read: none means an absolute goal, Value an amount to
	// change by, and FromTo a start given by the script. With a position of 2, 0, 0, a goal of 5,
	// 0, 0 and a Value of 3, 0, 0 come to the same place. Time and easing stand last throughout.
	camera
		.Static("EasingAnimMovePosition",
				[](V to, float time, Ease ease) { Lens().AnimMovePosition(to, time, By(ease)); })
		.Static("EasingAnimMovePositionValue",
				[](V by, float time, Ease ease) { Lens().AnimMovePositionValue(by, time, By(ease)); })
		.Static("EasingAnimMovePositionFromTo",
				[](V from, V to, float time, Ease ease) { Lens().AnimMovePosition(from, to, time, By(ease)); })
		.Static("EasingAnimRotateAngle",
				[](V to, float time, Ease ease) { Lens().AnimRotateAngle(to, time, By(ease)); })
		.Static("EasingAnimRotateAngleValue",
				[](V by, float time, Ease ease) { Lens().AnimRotateAngleValue(by, time, By(ease)); })
		.Static("EasingAnimRotateAngleFromTo",
				[](V from, V to, float time, Ease ease) { Lens().AnimRotateAngle(from, to, time, By(ease)); })
		.Static("EasingAnimPositionRotate",
				[](V pos, V angle, float time, Ease ease) { Lens().AnimPositionRotate(pos, angle, time, By(ease)); })
		.Static("EasingAnimPositionRotateFromTo",
				[](V fromPos, V fromAngle, V toPos, V toAngle, float time, Ease ease) {
					// The script gives position and angle in pairs, start first, but the
					// controller wants both positions and then both angles. All four are Vector3,
					// so the compiler would not notice a wrong order.
					Lens().AnimPositionRotate(fromPos, toPos, fromAngle, toAngle, time, By(ease));
				})
		.Static(
			"EasingAnimPositionRotateValue",
			[](V pos, V angle, float time, Ease ease) { Lens().AnimPositionRotateValue(pos, angle, time, By(ease)); })
		.Static("EasingAnimMoveCameraPlayerBackSide",
				[](float time, Ease ease) { Lens().MoveCameraToPlayerBackSide(time, By(ease)); })
		.Static("EasingAnimMoveFreeCameraLastPos",
				[](float time, Ease ease) { Lens().MoveCameraLastFreeCameraPos(time, By(ease)); })
		.Static("EasingAnimMoveCameraFishingPos",
				[](float angle, float distance, float offsetY, float time, Ease ease) {
					Lens().MoveCameraFishingPoisition(angle, distance, offsetY, time, By(ease));
				})
		.Static("EasingAnimFov", [](float fov, float time, Ease ease) { Lens().AnimFov(fov, time, By(ease)); });
}

void RegisterOrbits(Binding& camera) {
	// The variants differ in which distances the script supplies: none, the end, both, or only the
	// start. Angles are whole numbers here and become floats in Orbit.
	camera
		.Static("EasingAnimMoveAroundTarget",
				[](int yaw, int pitch, float time, Ease ease, Vector3 baseDir, bool keepLook) {
					// Only the direction of baseDir matters in this one: 0, 0, 5 works like 0, 0,
					// 1.
					Lens().AnimMoveAroundTarget(Orbit(yaw, pitch), time, By(ease), baseDir.Normalized(), keepLook);
				})
		.Static("EasingAnimMoveAroundTargetWithDistance",
				[](int yaw, int pitch, float time, Ease ease, Vector3 baseDir, bool keepLook, float to) {
					Lens().AnimMoveAroundTargetWithToDistance(Orbit(yaw, pitch), time, By(ease), baseDir, keepLook, to);
				})
		.Static("EasingAnimMoveAroundTargetDistance",
				[](int yaw, int pitch, float time, Ease ease, Vector3 baseDir, bool keepLook, float from, float to) {
					// The start distance comes before the end distance; both are plain floats, so
					// a swap would go unnoticed.
					Lens().AnimMoveAroundTargetDistance(Orbit(yaw, pitch), time, By(ease), baseDir, keepLook, from, to);
				})
		.Static("EasingAnimMoveAroundTargetToFreeCameraDistance", [](int yaw, int pitch, float time, Ease ease,
																	 Vector3 baseDir, bool keepLook, float from) {
			Lens().AnimMoveAroundTargetToFreeCameraDistance(Orbit(yaw, pitch), time, By(ease), baseDir, keepLook, from);
		});
}

} // namespace

LUA_MODULE(LuaCameraModule)

void LuaCameraModule::RegisterStaticAndType() {
	Binding camera = RegisterType("CameraCS", this);
	// These two are members because OnScriptBroken shares MoveUnSetup with the scripts.
	camera.Function("MoveSetup", &LuaCameraModule::MoveSetup).Function("MoveUnSetup", &LuaCameraModule::MoveUnSetup);
	RegisterPoses(camera);
	RegisterMoves(camera);
	RegisterOrbits(camera);
	// Puts the enums in reach of scripts by name. Easing has to be the selectable type, as that is
	// what the functions above accept.
	RegisterStatic<cam::CameraMode>("CameraMode");
	RegisterStatic<Ease>("Easing");
	RegisterStatic<cam::CameraShakeAnimationType>("CameraShakeType");
}

// Fixed mode is also the mark by which OnScriptBroken knows that a scene still holds the camera.
void LuaCameraModule::MoveSetup() { Manager().ChangeSwtichMode(cam::CameraMode::Fixed); }
// Goes to free mode whatever the mode was before MoveSetup, since the earlier one is not stored.
void LuaCameraModule::MoveUnSetup() { Manager().ChangeSwtichMode(cam::CameraMode::Free); }

// The controller is tested before the mode is read. Modes other than Fixed are left as they are,
// while a Fixed set through SwitchCameraMode is released just like one from MoveSetup.
void LuaCameraModule::OnScriptBroken() {
	if (Manager().CameraController() && Manager().CameraMode() == cam::CameraMode::Fixed) MoveUnSetup();
}

} // namespace Kestle::Lua
