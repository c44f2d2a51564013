#pragma once

#include "engine/base/Delegate.h"
#include "engine/world/Component.h"

class BTweenGroup;
class InputTouch;
class InputTouchTarget;
class MeshTextEx;
class RectTransform;

// Is told the value that the player asks for. The handle stays until SetValueInt moves it.
class ISliderListener {
public:
	virtual void OnNumChanged(int num) = 0;

protected:
	~ISliderListener() = default;
};

// Chooses a whole number with a handle on a track.
class CommonSlider : public Component {
public:
	Delegate<void()> OnPressHandleAction;
	Delegate<void()> OnReleaseHandleAction;

	void Initialize(ISliderListener* listener);
	void SetMinMax(int min, int max);
	void SetValueInt(int valueint);
	int ValueInt() const { return _valueInt; }
	void SetRaiseRate(int raiseNum) { _memoryUnitValue = raiseNum; } // step size for touch

	void SetActiveTouch(bool active);
	void SetActivePadCursor(bool active);

	static void Publish(Publisher& slider);

private:
	void OnDragStart(InputTouch& touch, InputTouchTarget& target);
	void OnPressTrack(InputTouch& touch, InputTouchTarget& target);
	int StepsIn(float pixels) const;
	void OnDragEnd(InputTouch& touch, InputTouchTarget& target);
	void OnDragging(InputTouch& touch, InputTouchTarget& target);
	void UpdateDisplay();

	Ref<InputTouchTarget> _slideHandle;
	Ref<InputTouchTarget> _track; // none: only the handle can be touched
	Ref<RectTransform> _handleRect;
	Ref<RectTransform> _fill;
	Ref<MeshTextEx> _handleNumText;
	Ref<MeshTextEx> _handleMaxText;
	Ref<RectTransform> _barRect;
	Ref<BTweenGroup> _padCursorTweenGroup;
	ISliderListener* _listener = nullptr;
	int _min = 0;
	int _max = 0;
	int _valueInt = 0;
	int _onDragStartValueInt = -1; // value at the start of a drag; -1: no drag
	float _sliderValueRate = 0;    // position of the handle, 0 to 1
	float _sliderValueDelta = 0;   // handle movement for one step of the value
	int _memoryUnitValue = 1;
};
