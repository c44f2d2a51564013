#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"

class InputAction;
class InputTouch;
class InputTouchTarget;
class RectTransform;
class ScrollBar;

// Scrolls a long text or panel by finger and by gamepad. Pulled beyond its ends, it springs back. Its
// owner updates it each frame; it goes on while the game is paused.
class KestleScrollRect : public Object {
public:
	enum class ControllType { Dpad, RStick };

	bool LockScroll = false; // true: the content doesn't scroll

	void Initialize(Ref<RectTransform> content, Ref<InputTouchTarget> target, Ref<ScrollBar> bar, float height);
	void SetDragArea(Ref<InputTouchTarget> target);
	void SetScrollBar(Ref<ScrollBar> bar) { _scrollbar = bar; }
	void SetAreaHeight(float height) { _scrollAreaHeight = height; }
	void SetControllType(ControllType type) { _type = type; }
	void SetActiveTouch(bool active);

	// After the content has got its size: is there anything to scroll?
	void CalcScrollSize();
	void CalcScrollValue();
	void ResetScroll(); // scrolls to the top without an animation

	void OnUpdate(); // calls the two below
	void UserInputs_Pad();
	void UpdateAutoScroll();

	bool IsDragging() const; // a finger moves it, or was lifted from that in this frame
	float GetPosScroll() const { return _scrollY; }
	float ScrollMax() const;
	bool IsScrollMax() const { return _scrollY >= ScrollMax() - 0.01f; }
	bool IsScrollMin() const { return _scrollY <= 0.01f; }

private:
	void OnPress(InputTouch& touch, InputTouchTarget& target);
	void OnDrag(InputTouch& touch, InputTouchTarget& target);
	void OnEnd(InputTouch& touch, InputTouchTarget& target);
	void OnFlick(Vector2 flickVector);
	void OnWheel(float notches);
	float CanvasScale() const;
	void Scroll(Vector2 direction, Vector2 distance, bool isFlick);
	void EndDrag();
	float Overscroll() const;

	Ref<RectTransform> _content;
	Ref<ScrollBar> _scrollbar;
	Ref<InputTouchTarget> _dragArea;
	Vector2 _offsetPos;
	float _scrollY = 0;
	float _scrollOffSet = 0; // the target position when the touch began
	float _scrollDes = 0;
	Vector2 _flickVector;
	bool _isTapDragArea = false;
	bool _isDragging = false;
	int _dragEndFrame = -1;
	float _scrollAreaHeight = 0;
	Ref<InputAction> _navigationAction;
	Ref<InputAction> _rightStickAction;
	ControllType _type = ControllType::Dpad;
};
