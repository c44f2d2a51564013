#pragma once

#include "game/services/input/InputTouchTarget.h"

#include <string_view>

class BTweenGroup;
class Image;
class OperateGuideIcon;

// Everything that can be pressed. A touch presses and releases it; a gamepad selects it, and its screen
// calls the click action. Whatever a template leaves out is skipped.
//
//	_close->Init([this](int) { Close(); });
//	_close->Select();
class UIButtonBase : public InputTouchTarget {
public:
	enum class State { Initialize, Select, Unselect, Decide, DisableSelect, DisableUnselect };
	using ClickAction = Delegate<void(int)>; // takes the button's input index

	void Init() override;
	virtual void Init(ClickAction action);
	virtual void SetClickAction(ClickAction action) { _clickAction = std::move(action); }
	virtual void ResetClickAction() { _clickAction = nullptr; }

	// The highlight while the gamepad's cursor is on it.
	virtual void Select();
	virtual void SelectSetCursor(); // also shows the button's own cursor
	virtual void Unselect();
	void SetSelected(bool selected) {
		if (selected)
			Select();
		else
			Unselect();
	}
	virtual bool IsSelected() const { return _state == State::Select || _state == State::DisableSelect; }
	virtual void SetSelectBase(bool enable);                    // only changes the looks
	virtual bool SetCursorParent(Ref<SceneObject> cursorTrans); // makes the list's cursor a child of the button
	virtual void Decide() { _state = State::Decide; }
	State CurrentState() const { return _state; }

	// Disabled, it shows its icon for that, which takes the touches in its place.
	virtual void Enable();
	virtual void Disable();
	virtual bool IsEnabled() const { return _isEnable; }
	void SetActiveTouch(bool active) override;
	bool IsTouchActive();
	virtual void SetSceneObjActive(bool active);

	// Has the effect of a click.
	void InvokeOnClick();
	void OnConfirmed(); // called when the gamepad has confirmed the button

	virtual void PlayTween(std::string_view group);
	virtual void ResetTween() { PlayTween("ResetOff"); }
	bool IsPlaying(); // whether an animation is playing

	virtual void SetId(int id) { _id = id; } // an id for the owner
	virtual int GetId() const { return _id; }
	Ref<OperateGuideIcon> GuideIcon() const { return _guideIcon; }
	Ref<Image> DisableTouchTarget();

	void OnPress(InputTouch& touch, bool isMostFrontLayer) override;
	void OnRelease(InputTouch& touch, bool isMostFrontLayer) override;
	void OnExit(InputTouch& touch, bool isMostFrontLayer) override;
	static void Publish(Publisher& button);

protected:
	virtual void OnReleaseInternalAction() {} // called before the click is reported
	const ClickAction& GetClickAction() const { return _clickAction; }

	State _state = State::Initialize;

private:
	bool IsFront(bool isMostFrontLayer) const { return isMostFrontLayer || IsIgnoreLayerOrder(); }

	int _id = 0;
	bool _isEnable = true;
	Ref<SceneObject> _cursorParent; // parent for a list's cursor
	Ref<SceneObject> _selectBase;   // shown while it is selected
	Ref<SceneObject> _selectCursor; // its own cursor, also shown while it is selected
	Ref<BTweenGroup> _tapTween;
	Ref<SceneObject> _disableIcon;
	Ref<OperateGuideIcon> _guideIcon;
	Ref<BTweenGroup> _cursorTweenGroup;
	bool _tryGetTween = false;
	ClickAction _clickAction;
	bool _isReleased = true; // false between a press and its release
	Ref<Image> _disableTouchTarget;
};
