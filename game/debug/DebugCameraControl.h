#pragma once

#include "game/core/update/SingletonBehaviour.h"

class Camera;
class DebugMenuItemButton;
class Gamepad;
class Label;

// A camera that flies freely, in place of the main camera and from its pose. A panel shows where it is, and copies
// that for the settings of other cameras.
//
// The right stick or a drag turns it, the cross moves it sideways, and the triggers, the left stick or the wheel move
// it ahead. The shoulders roll it, and a press of the right stick levels it. Y and X slow it down.
class DebugCameraControl : public SingletonBehaviour<DebugCameraControl> {
public:
	void Initalize();

	bool Active() const { return _active; }
	bool ActiveControl() const { return _activeControl; } // false: the camera doesn't react to input
	void SetActivate(bool active);                        // Does nothing without a main camera.
	void SetActivateConrtol(bool active) { _activeControl = active; }
	void ResetDebugCamera(); // doesn't change the main camera

	void OnLateUpdate() override;
	void SetUpdatePriority() override { InvalidAllUpdate(); }
	static void Publish(Publisher& camera);

private:
	void Fly(const Gamepad& pad);
	void FollowFinger();
	void Translation(Vector2 v);
	void MoveFront(float coefficient);
	void Rotate(Vector2 degrees);
	void RotateZ(float degrees);
	void ResetRotate();
	void ShowPose();

	float _translationSpeed = 1; // Metres a second.
	float _rotateSpeed = 400;    // Degrees a second.
	Ref<Camera> _camera;
	Ref<SceneObject> _panel;
	Ref<Label> _pose;
	Ref<DebugMenuItemButton> _copyPosition;
	Ref<DebugMenuItemButton> _copyEulerAngle;

	Ref<Camera> _mainCamera; // the camera that it replaces
	bool _active = false;
	bool _activeControl = false;
};
