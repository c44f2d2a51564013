#pragma once

#include "engine/base/Object.h"

class RectTransform;
class SceneObject;

// What scroll bars and screens ask of a list of buttons, whatever its buttons are.
class ScrollButtonListBase {
public:
	enum class Mode { Vertical, Horizontal };

	virtual ~ScrollButtonListBase() = default;

	// The row of ScrollButtonListParam says how long lines are and how far apart.
	virtual void Initialize(Ref<RectTransform> parent, Ref<SceneObject> cursor, int tableIdx) = 0;
	virtual void Release() = 0;
	virtual void OnUpdate() = 0;
	virtual void UserInputs() = 0;

	virtual void ReverseButton() = 0;
	virtual void RemoveButton(int idx, bool destroyItem) = 0;
	virtual void RemoveButtonAll(bool destroyItem) = 0;

	virtual void ResetScrollPos() = 0;
	virtual void ScrollPosNoAnim() = 0;
	virtual void ScrollPosAnimWithOffset(float offset) = 0;
	virtual void ResetButtonPosition() = 0;

	virtual int GetCurrentIdx() const = 0;
	virtual void SetCurrent(int idx) = 0;
	virtual int GetButtonListCount() const = 0;
	virtual int GetScrollDesIdx() const = 0; // index of the first visible line
};
