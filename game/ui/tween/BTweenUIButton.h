#pragma once

#include "game/services/input/InputTouchTarget.h"
#include "game/ui/tween/TweenEventList.h"

#include <string>
#include <string_view>
#include <vector>

class BTweenGroup;
class Label;
class ToggleGroup;

// A button or an on/off toggle that content wires up by itself, and that plays one animation when it is pressed
// and another when it is let go. The game's own menus use UIButtonBase, which a gamepad can reach too.
class TweenedButton : public InputTouchTarget {
public:
	enum class ButtonType { Button, Toggle };

	ButtonType Type() const { return _type; }
	bool IsToggleOn() const { return _type == ButtonType::Toggle && _isToggleOn; }
	bool IsInteractable() const { return _interactable; }
	void SetInteractable(bool interactable) { _interactable = interactable; }
	void SetText(std::string_view message);

	void RegisterGroup(Ref<ToggleGroup> group) { _group = group; }
	// The group is told of the change, but not asked.
	void ChangeToggleValue(bool isOn, bool executeCallbackWhenValueChanged = true);
	// A click without a finger, also while the button isn't interactable.
	void OnPointerClickForce();

	TweenEventList OnPointerDownEvent;
	TweenEventList OnPointerUpEvent;
	TweenEventList OnButtonClickEvent; // not raised for toggles
	Notice<bool> OnToggleValueChangedEvent;

	void OnPress(InputTouch& touch, bool isMostFrontLayer) override;
	void OnRelease(InputTouch& touch, bool isMostFrontLayer) override;
	void OnExit(InputTouch& touch, bool isMostFrontLayer) override;
	void OnUpdate() override;
	static void Publish(Publisher& button);

protected:
	virtual void PlayTween(std::string_view groupId) = 0;

private:
	bool LetGo(); // false if it wasn't pressed, or isn't interactable

	Ref<Label> _text;
	std::string _tweenGroup_Press = "Press";
	std::string _tweenGroup_Release = "Release";
	ButtonType _type = ButtonType::Button;
	bool _isToggleOn = true;
	bool _interactable = true;
	bool _isPressed = false;
	Ref<ToggleGroup> _group;
	Ref<SceneObject> _onObject, _offObject; // shown while a toggle is on or off
	Ref<SceneObject> _disableObject;        // shown while it isn't interactable
	std::vector<::Callback> _onToggleCalls; // set by content; their argument is "true" or "false"
};

// Keeps toggles consistent. Unless it is told otherwise, exactly one of those that are shown is on.
class ToggleGroup : public Component {
public:
	using Toggles = std::vector<Ref<TweenedButton>>;
	using OnGroupToggle = Delegate<void(int index, bool isOn)>;

	const Toggles& RegistedToggles() const { return _registedToggles; }
	Toggles ActiveToggles() const;
	Toggles ActiveOnToggles() const;
	Toggles ActiveOffToggles() const;

	void RegisterToggle(Ref<TweenedButton> toggle);
	void ChangeToggleValue(int index, bool value); // index among the registered toggles
	// Adds a listener to each toggle that is active now; the index is its place among those.
	void SetOnValueChanged(const OnGroupToggle& onToggle);

	// For the toggles, before and after they change.
	bool CheckChangeableToggleValue(Ref<TweenedButton> toggle, bool value) const;
	void OnChangedToggleValue(Ref<TweenedButton> toggle, bool value);

	void OnCreate() override;
	static void Publish(Publisher& group);

protected:
	virtual std::string_view ButtonClass() const = 0; // name for the log

private:
	bool IsRegistedToggle(Ref<TweenedButton> toggle) const;
	bool CheckRegisted(Ref<TweenedButton> toggle) const; // logs an error if it isn't registered

	bool _allowSwitchAllOff = false;
	bool _allowSwitchMultipleOn = false;
	Toggles _registedToggles;
};

class BTweenUIButton : public TweenedButton {
public:
	static void Publish(Publisher& button);

private:
	void PlayTween(std::string_view groupId) override;

	Ref<BTweenGroup> _tweenGroup;
};

class BTweenUIButtonGroup : public ToggleGroup {
	std::string_view ButtonClass() const override { return "BTweenUIButton"; }
};
