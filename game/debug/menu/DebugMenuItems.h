#pragma once

#include "engine/base/Delegate.h"
#include "engine/base/Math.h"
#include "game/ui/list/TemplatePool.h"

#include <array>
#include <string>
#include <vector>

class DebugModifiedDropDown;
class Label;
class RectTransform;
class TextField;
struct Finger;

enum class DebugDirection { None, Left, Right, Up, Down };

// Something to use in the developers' menu. The DebugMenuRoot hands it the keys while it is selected, and the
// finger that has come down on it. An item that goes back into its pool forgets its callbacks.
class DebugMenuItemBase : public TemplatePoolItemBase {
public:
	float Height = 25;

	const std::string& LabelText() const;
	virtual void OnSelect(bool isSelected);

	// The keys. False: the item has no use for this one, and the window gets it.
	virtual void OnSubmit() = 0;
	virtual bool OnInput(DebugDirection direction) { return false; }
	virtual bool OnCancel() { return false; }

	// The finger, and the part of the item that it has come down on.
	virtual void OnDrag(SceneObject& part, const Finger& finger) {}
	virtual void OnTap(SceneObject& part) { OnSubmit(); }

	static void Publish(Publisher& item);

protected:
	void SetLabel(std::string_view text);

private:
	Ref<Label> _label;
	Ref<SceneObject> _selection;
};

class DebugMenuItemButton : public DebugMenuItemBase {
public:
	void Initialize(std::string_view label, Delegate<void()> action);
	void OnSubmit() override;
	void ResetImpl() override { _decisionCallback = nullptr; }

private:
	Delegate<void()> _decisionCallback;
};

class DebugMenuItemToggle : public DebugMenuItemBase {
public:
	void Initialize(std::string_view label, bool isOn, Delegate<void(bool)> callback);
	bool IsOn() const;
	void OnSubmit() override;
	void ResetImpl() override { _decisionCallback = nullptr; }
	static void Publish(Publisher& item);

private:
	Ref<SceneObject> _mark;
	Delegate<void(bool)> _decisionCallback;
};

// One of many options, and perhaps a button that acts on the choice. Down leads from the option to that button.
class DebugMenuItemDropdown : public DebugMenuItemBase {
public:
	void Initialize(std::string_view label, std::vector<std::string> options, int index, Delegate<void(int)> callback,
					Delegate<void()> submitAction);
	const std::vector<std::string>& Options() const { return _options; }
	int Index() const { return _index; }
	void OnValueChanged(int index);

	void OnSelect(bool isSelected) override;
	void OnSubmit() override;
	bool OnInput(DebugDirection direction) override;
	void OnTap(SceneObject& part) override;
	void ResetImpl() override;
	static void Publish(Publisher& item);

private:
	void SetOnSubmitButton(bool isOn);

	Ref<DebugModifiedDropDown> _dropdown;
	Ref<Label> _caption;
	Ref<SceneObject> _submitButton;
	Ref<SceneObject> _submitSelection;
	std::vector<std::string> _options;
	int _index = 0;
	Delegate<void(int)> _decisionCallback;
	Delegate<void()> _submitAction;
};

// An item with fields to type in. Enter accepts the text and Escape drops it. A gamepad, which can't type, counts a
// number up and down by one, and left and right by a hundred.
class DebugMenuItemInput : public DebugMenuItemBase {
public:
	bool IsEditing() const { return bool(_edited); }

	void OnSelect(bool isSelected) override;
	void OnSubmit() override;
	bool OnInput(DebugDirection direction) override;
	bool OnCancel() override;
	void OnTap(SceneObject& part) override;
	void ResetImpl() override;
	void OnCreate() override;
	static void Publish(Publisher& item);

protected:
	void BeginEdit(std::size_t field);
	// False refuses the text, and the field shows what it did before.
	virtual bool OnEndEdit(std::size_t field, const std::string& text) = 0;

	std::vector<Ref<TextField>> _inputs;

private:
	void OnKeysEnded(const std::string&);
	void EndEdit(bool isAccepted);

	Ref<TextField> _edited;
	std::string _textBefore;
};

class DebugMenuItemInputNumeric : public DebugMenuItemInput {
public:
	void Initialize(std::string_view label, float value, Delegate<void(float)> callback);
	void ResetImpl() override;

private:
	bool OnEndEdit(std::size_t, const std::string& text) override;

	Delegate<void(float)> _decisionCallback;
};

class DebugMenuItemInputString : public DebugMenuItemInput {
public:
	void Initialize(std::string_view label, std::string_view value, Delegate<void(std::string)> callback);
	void ResetImpl() override;

private:
	bool OnEndEdit(std::size_t, const std::string& text) override;

	Delegate<void(std::string)> _decisionCallback;
};

// Three numbers that count together, once their button is pressed. The keys visit the fields and the button in turn.
class DebugMenuItemInputVector3 : public DebugMenuItemInput {
public:
	void Initialize(std::string_view label, Vector3 value, Delegate<void(Vector3)> callback);
	void OnSubmit() override;
	void OnTap(SceneObject& part) override;
	void ResetImpl() override;
	static void Publish(Publisher& item);

private:
	bool OnEndEdit(std::size_t field, const std::string& text) override;
	void Submit();

	Ref<SceneObject> _submitButton;
	std::array<float, 3> _cashedValue{};
	std::size_t _nextField = 0;
	Delegate<void(Vector3)> _decisionCallback;
};

// A number between two ends, in whole steps. The first submit gives left and right to the slider, and the second
// lets the number be typed.
class DebugMenuItemSlider : public DebugMenuItemInput {
public:
	static constexpr float SLIDER_VALUE_MAX = 0.002f; // The step of a slider that names none.

	void Initialize(std::string_view label, float value, float max, float min, Delegate<void(float)> callback,
					float slideRate);

	void OnSelect(bool isSelected) override;
	void OnSubmit() override;
	bool OnInput(DebugDirection direction) override;
	bool OnCancel() override;
	void OnDrag(SceneObject& part, const Finger& finger) override;
	void ResetImpl() override;
	static void Publish(Publisher& item);

private:
	bool OnEndEdit(std::size_t, const std::string& text) override;
	void SlideTo(double units);
	void SetValue(double value);
	void Show();

	Ref<RectTransform> _slider;
	Ref<RectTransform> _fill;
	Ref<SceneObject> _sliderSelection;
	// A float can't count the steps of the widest sliders.
	double _value = 0, _maxValue = 1, _minValue = 0, _variableRate = 1;
	Delegate<void(float)> _decisionCallback;
};
