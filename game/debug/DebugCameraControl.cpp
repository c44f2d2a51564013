/*
 * Flies a second camera through the world in place of the game's main one. SetActivate switches
 * between the two and remembers the main camera. While active, OnLateUpdate keeps that one off,
 * copies its lens again so that changes made by the game show here too, applies gamepads, finger
 * and wheel to the host's pose, and prints the result on the panel.
 */
#include "game/debug/DebugCameraControl.h"

#include "engine/base/Text.h"
#include "engine/base/Time.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Label.h"
#include "engine/input/Gamepad.h"
#include "engine/input/TextEntry.h"
#include "engine/input/Touchscreen.h"
#include "engine/picture/Camera.h"
#include "engine/world/Publish.h"
#include "game/debug/menu/DebugMenuRoot.h"
#include "game/player/camera/CameraManager.h"

namespace {

constexpr float DEGREES_A_SCREEN = 90; // Of a drag over the screen's height.
constexpr float METRES_A_NOTCH = 1;

void Copy(Vector3 v) { TextEntry::SetClipboard(Format("{},{},{}", v.x, v.y, v.z)); }

// If both buttons are held, `less` wins and the result is -1.
float Axis(const Gamepad& pad, PadButton less, PadButton more) {
	return pad.IsPressed(less) ? -1 : pad.IsPressed(more) ? 1 : 0;
}

void TakeLens(Camera& camera, const Camera& from) {
	camera.fieldOfView = from.fieldOfView;
	camera.far = from.far;
	camera.clear = from.clear;
	camera.background = from.background;
	camera.bloom = from.bloom;
	camera.feedsScreen = from.feedsScreen;
	camera.SetLayers(from.Layers());
	camera.SetTarget(from.Target());
}

}

COMPONENT(DebugCameraControl)
void DebugCameraControl::Publish(Publisher& camera) {
	// Speeds are per second at full stick: metres for translation, degrees for rotation.
	camera.Optional("translationSpeed", &DebugCameraControl::_translationSpeed);
	camera.Optional("rotateSpeed", &DebugCameraControl::_rotateSpeed);
	camera.Required("camera", &DebugCameraControl::_camera);
	camera.Required("panel", &DebugCameraControl::_panel);
	camera.Required("pose", &DebugCameraControl::_pose);
	camera.Required("copyPosition", &DebugCameraControl::_copyPosition);
	camera.Required("copyEulerAngle", &DebugCameraControl::_copyEulerAngle);
}

void DebugCameraControl::Initalize() {
	// The callbacks read the pose when they are called, so they copy the current one.
	_copyPosition->Initialize("CopyPosition", [this] { Copy(Host().Position()); });
	_copyEulerAngle->Initialize("CopyEulerAngle", [this] { Copy(Host().LocalEulerAngles()); });
}

void DebugCameraControl::SetActivate(bool active) {
	// While active, stays with the camera that was switched off, so that the same one is switched
	// on again.
	const Ref<Camera> main = _active ? _mainCamera : CameraManager::Instance()->MainCamera();
	if (!main) return;
	// Only the change from off to on takes over the pose; a repeated activation keeps the place
	// flown to.
	if (active && !_active) Host().SetPose(main->Host().Position(), main->Host().Rotation());
	_mainCamera = main;
	main->SetEnabled(!active);
	TakeLens(*_camera, *main);
	_active = _activeControl = active;
	Host().SetActive(active);
	_panel->SetActive(active);
}

// Leaves the main camera alone, unlike SetActivate, since it may no longer exist.
void DebugCameraControl::ResetDebugCamera() {
	_active = false;
	_activeControl = false;
	Host().SetActive(false);
	_panel->SetActive(false);
}

void DebugCameraControl::OnLateUpdate() {
	if (!_mainCamera) return ResetDebugCamera(); // its scene has been unloaded
	_mainCamera->SetEnabled(false);              // The game switches it on again after a pause.
	TakeLens(*_camera, *_mainCamera);
	if (_activeControl) {
		// Every gamepad steers, and their movements add up.
		for (const Ref<Gamepad>& pad : Gamepad::All()) Fly(*pad);
		FollowFinger();
	}
	ShowPose();
}

void DebugCameraControl::Fly(const Gamepad& pad) {
	if (pad.WasPressedThisFrame(PadButton::RightStickPress)) ResetRotate();
	Rotate(pad.Value(PadStick::RightStick) * _rotateSpeed * Time::UnscaledDelta());
	// Y halves the speed and X quarters it; with both held, Y counts.
	const float coefficient = pad.IsPressed(PadButton::Y) ? 0.5f : pad.IsPressed(PadButton::X) ? 0.25f : 1;
	const Vector2 stick = pad.Value(PadStick::LeftStick);
	const Vector2 cross(Axis(pad, PadButton::Left, PadButton::Right), Axis(pad, PadButton::Down, PadButton::Up));
	// The cross moves sideways and up or down, the stick only sideways, as its y goes to
	// MoveFront. Cross and full stick together give double speed.
	Translation(Vector2(cross.x + stick.x, cross.y) * coefficient);
	MoveFront((Axis(pad, PadButton::LeftTrigger, PadButton::RightTrigger) + stick.y) * coefficient);
	// Comes after Rotate, which would otherwise level a roll made in the same frame.
	RotateZ(Axis(pad, PadButton::LeftShoulder, PadButton::RightShoulder) * coefficient);
}

void DebugCameraControl::FollowFinger() {
	// Both directions are divided by the height, so equal drags turn equally: 540 pixels on a
	// screen 1080 high give 45 degrees.
	if (const Finger* finger = Touchscreen::Find(0))
		Rotate(finger->movement * DEGREES_A_SCREEN / Canvas::ScreenSize().y);
	Host().SetPosition(Host().Position() + Host().Forward() * DebugWheelNotches() * METRES_A_NOTCH);
}

// It flies while the game's time stands still, too.
void DebugCameraControl::Translation(Vector2 v) {
	const Vector3 way = Host().Right() * v.x + Host().Up() * v.y;
	Host().SetPosition(Host().Position() + way * _translationSpeed * Time::UnscaledDelta());
}

void DebugCameraControl::MoveFront(float coefficient) {
	Host().SetPosition(Host().Position() + Host().Forward() * Time::UnscaledDelta() * _translationSpeed * coefficient);
}

// Also levels the horizon.
void DebugCameraControl::Rotate(Vector2 degrees) {
	// Without this, a frame with no turn would still level the horizon and undo RotateZ.
	if (degrees == Vector2()) return;
	// Pitches about the camera's own right axis, then turns about the world's vertical, so that
	// turning sideways doesn't tilt the view.
	const Vector3 pitched = Quaternion::AngleAxis(-degrees.y, Host().Right()) * Host().Forward();
	Host().SetRotation(Quaternion::LookRotation(Quaternion::AngleAxis(degrees.x, Vector3::Up) * pitched));
}

void DebugCameraControl::RotateZ(float degrees) {
	// Multiplied on the right, so the roll is about the camera's own forward axis.
	if (degrees != 0) Host().SetRotation(Host().Rotation() * Quaternion::AngleAxis(degrees, Vector3::Forward));
}

void DebugCameraControl::ResetRotate() {
	const Vector3 angles = Host().EulerAngles();
	// Keeps pitch and heading and removes only the roll.
	Host().SetEulerAngles({angles.x, angles.y, 0});
}

void DebugCameraControl::ShowPose() {
	// World position and local angles, the same values that the copy buttons take.
	const Vector3 at = Host().Position(), angles = Host().LocalEulerAngles();
	_pose->SetText(Format("transform\n         x:{}\n         y:{}\n         z:{}\n"
						  "eulerAngle\n         x:{}\n         y:{}\n         z:{}",
						  at.x, at.y, at.z, angles.x, angles.y, angles.z));
}
