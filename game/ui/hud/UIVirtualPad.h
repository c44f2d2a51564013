#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"
#include "game/core/util/ValueAnimation.h"
#include "game/ui/UIUtil.h"
#include "game/ui/hud/HideMask.h"

class CanvasGroup;
class InputTouch;
class RectTransform;
class SceneObject;

// The stick on the screen with which a finger leads the player. It appears under the finger (relative), or stays in
// its corner.
class UIVirtualPad : public Component {
public:
	enum class DragState { Wait, Drag, Release, RelativeBegining, RelativeDrag, RelativeNoMoveRelease };
	static constexpr float ANIM_TIME = 0.05f;       // Seconds in which the direction marker comes and goes.
	static constexpr float CUT_MOVE_RATE = 0.0001f; // A drag begins at this squared share of the screen.

	// The unit direction on the screen, and whether the finger is far enough out to run. False without a drag.
	bool GetInputVector(Vector2& inputVector, bool& isRunning) const;
	bool IsDragging() const { return _state == DragState::Drag || _state == DragState::RelativeDrag; }

	void SetActive(bool active, UIUtil::ControlFlag flag, bool force = false);
	bool IsActive() const { return _disableFlag.Shows(); }
	// The options switch the pad off altogether, and choose its kind.
	void SetSystemActive(bool active);
	bool IsSystemActive() const { return _isSystemActive; }
	void SetActiveRelative(bool isRelative);
	bool IsRelative() const { return _isRelative; }

	// Both release the finger.
	void ForceCancelInput(bool isImmediately);
	void ResetState() { TouchEnded(); }
	void OnEventStart() { ResetState(); }

	void OnCreate() override;
	void OnUpdate() override;
	static void Publish(Publisher& pad);

private:
	void OnTouchStarted(InputTouch& touch);
	void OnTouchEnded(InputTouch& touch);
	void TouchEnded();
	bool ReadFinger();
	bool IsInCorner() const;
	void Follow();
	void ChangeState(DragState state);
	void StartAnim(float from, float to, bool isImmediately);

	Ref<CanvasGroup> _circleCanvas; // The direction marker.
	Ref<SceneObject> _upperLeft;    // A stationary pad takes touches to the left of this and below it.
	Ref<RectTransform> _base;

	DragState _state = DragState::Wait;
	int _touchIndex = -1;
	HideMask _disableFlag;
	bool _isSystemActive = true;
	bool _isRunning = false;
	bool _isRelative = false;
	Vector2 _dragPos; // In pixels of the screen, as is the next.
	Vector2 _dragPosOrigin;
	Vector2 _padInitPos; // anchored position
	util::anim::QVValueAnimFloat _alphaAnim;
};
