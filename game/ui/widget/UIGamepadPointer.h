#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"

class Image;
class InputAction;
class RectTransform;
class SceneObject;

// A pointer that the gamepad moves over the screen. It ends with its owner.
class UIGamepadPointer {
public:
	UIGamepadPointer() = default;
	UIGamepadPointer(const UIGamepadPointer&) = delete;
	~UIGamepadPointer() { Release(); }

	void Initialize(SceneObject& parent);
	void Release();

	// Each frame. True: look again at what lies under it.
	bool UserinputPointer();
	void Show();
	void Hide();
	Vector2 GetScreenPosition() const;

private:
	Ref<RectTransform> _pointer;
	Ref<InputAction> _navAction;
	Ref<Image> _image;
	float _thresholdSqr = 0.01f;
};
