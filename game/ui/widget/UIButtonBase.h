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
	virtual void SelectSetCursor(); // with its own cursor in its place
	virtual void Unselect();
	void SetSelected(bool selected) { selected ? Select() : Unselect(); }
	virtual bool IsSelected() const { return _state == State::Select || _state == State::DisableSelect; }
	virtual void SetSelectBase(bool enable);                    // the look alone
	virtual bool SetCursorParent(Ref<SceneObject> cursorTrans); // hangs a list's cursor here
	virtual void Decide() { _state = State::Decide; }
	State CurrentState() const { return _state; }

	// Disabled, it shows its icon for that, which takes the touches in its place.
	virtual void Enable();
	virtual void Disable();
	virtual bool IsEnabled() const { return _isEnable; }
	void SetActiveTouch(bool active) override;
	bool IsTouchActive();
	virtual void SetSceneObjActive(bool active);

	// What a click does, without a touch.
	void InvokeOnClick();
	void OnConfirmed(); // the gamepad has chosen it

	virtual void PlayTween(std::string_view group);
	virtual void ResetTween() { PlayTween("ResetOff"); }
	bool IsPlaying(); // any of its motions

	virtual void SetId(int id) { _id = id; } // for its owner
	virtual int GetId() const { return _id; }
	Ref<OperateGuideIcon> GuideIcon() const { return _guideIcon; }
	Ref<Image> DisableTouchTarget();

	void OnPress(InputTouch& touch, bool isMostFrontLayer) override;
	void OnRelease(InputTouch& touch, bool isMostFrontLayer) override;
	void OnExit(InputTouch& touch, bool isMostFrontLayer) override;
	static void Publish(Publisher& button);

protected:
	virtual void OnReleaseInternalAction() {} // before anybody hears of the click
	const ClickAction& GetClickAction() const { return _clickAction; }

	State _state = State::Initialize;

private:
	bool IsFront(bool isMostFrontLayer) const { return isMostFrontLayer || IsIgnoreLayerOrder(); }

	int _id = 0;
	bool _isEnable = true;
	Ref<SceneObject> _cursorParent; // where a list's cursor stands
	Ref<SceneObject> _selectBase;   // shows while it is selected
	Ref<SceneObject> _selectCursor; // likewise: its own cursor
	Ref<BTweenGroup> _tapTween;
	Ref<SceneObject> _disableIcon;
	Ref<OperateGuideIcon> _guideIcon;
	Ref<BTweenGroup> _cursorTweenGroup;
	bool _tryGetTween = false;
	ClickAction _clickAction;
	bool _isReleased = true; // false between a press and its release
	Ref<Image> _disableTouchTarget;
};
