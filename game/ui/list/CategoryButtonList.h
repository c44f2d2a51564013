#pragma once

#include "engine/base/Math.h"
#include "game/ui/widget/UIButtonBase.h"

#include <vector>

class BTweenGroup;
class BTweenTransform;
class CategoryButtonList;
class CategoryStickGuide;
class InputAction;
class InputOnceFlickTarget;
class SceneObject;

class ICategoryButtonListListener {
public:
	virtual void Decided(CategoryButtonList& list) = 0;
	virtual void Changed(CategoryButtonList& list) = 0;
	// The cursor would move past an end. Return true to wrap round.
	virtual bool OnExceedBottomMost(CategoryButtonList& list) { return true; }
	virtual bool OnExceedTopMost(CategoryButtonList& list) { return true; }

protected:
	~ICategoryButtonListListener() = default;
};

// The tabs or categories of a menu, one of which is current. Taps, flicks and the gamepad change it, and
// a cursor slides to it. Its screen updates it in every frame, and passes the gamepad's input while the
// tabs have it.
//
//	_tabs.Initialize(CategoryButtonList::Mode::Horizontal, CategoryButtonList::ChangeType::Shoulder,
//					 CategoryButtonList::DecideType::Navigation, _tabCursor);
//	_tabs.SetListener(this);
//	for (Ref<UITabButtonBase> tab : _tabButtons) _tabs.Add(tab);
//	_tabs.SetCurrentIdx(0, true, true);
class CategoryButtonList : public Object {
public:
	enum class Mode { Vertical, Horizontal };
	enum class ChangeType { DPad, Shoulder, RStick };
	// Navigation: moving the cursor chooses. DecideButton: Submit chooses.
	enum class DecideType { DecideButton, Navigation };
	// Manual: the gamepad only proposes a button, until SetCurrentIdx makes it current.
	enum class BTweenAnimation { Auto, Manual };

	int _skipIndex = -99; // index that the shoulder buttons skip

	// The second cursor shows only while a gamepad is in use.
	void Initialize(Mode mode, ChangeType changeType, DecideType decideType, Ref<SceneObject> cursor = nullptr,
					Ref<CategoryStickGuide> stickGuide = nullptr, Ref<SceneObject> padCursor = nullptr);
	void SetListener(ICategoryButtonListListener* listener) { _listener = listener; }
	void SetAnimationMode(BTweenAnimation animMode) { _animMode = animMode; }
	void SetActiveEnableSameIdx(bool active) {
		_enableSameIdxClick = active;
	} // true: a tap on the current button is reported
	void SetFlickTarget(Ref<InputOnceFlickTarget> target);
	void Add(Ref<UIButtonBase> button);
	void ClearList();
	void Release();

	// In manual mode, the index of the proposed button.
	int GetCurrentIdx() const { return _animMode == BTweenAnimation::Manual ? _tempCurrentIdx : _currentIdx; }
	Ref<UIButtonBase> GetCurrent() const { return ButtonAt(GetCurrentIdx()); }
	int GetButtonNum() const { return int(_buttonList.size()); }

	// Doesn't call the listener. forceOn selects the button even if it was current already.
	void SetCurrentIdx(int newIdx, bool isAdjustCursor, bool forceOn);
	void SetCurrentIdxManual(int newIdx);
	// These act as the player's input does, and call the listener.
	void ChangeCurrentIdx(int id);
	void SetNextIdx(float nextSignValue); // forward, or backward when negative; hidden buttons don't count

	void OnUpdate();
	void UserInputs();

	void SetActiveTouch(bool active);
	void SetActiveCursor(bool active);
	void SetActivePadCursor(bool active);
	void PointAtCurrent(bool active); // the same, and only meanwhile the current button looks selected
	void SetupCursolForGamepad();
	void MovePadCursorCurrentImmidiate();
	void ResetTween(); // every button at once as it looks at rest
	void DisableGuide();

private:
	// The cursor, which slides between buttons.
	struct Cursor {
		Ref<SceneObject> object;
		Ref<BTweenTransform> way;
		Ref<BTweenGroup> tweens;

		explicit Cursor(Ref<SceneObject> object = nullptr);
		bool CanSlide() const { return way && tweens; }
		void JumpTo(Ref<UIButtonBase> button);
		void Slide(Ref<UIButtonBase> from, Ref<UIButtonBase> to);
	};

	Ref<UIButtonBase> ButtonAt(int idx) const;
	void OnClicked(int id);
	void OnFlick(Vector2 flickVec);
	void ChangeIndexDPad(Vector2 direction);
	void ChangeIndexShoulder();

	ICategoryButtonListListener* _listener = nullptr;
	Mode _mode = Mode::Vertical;
	ChangeType _changeType = ChangeType::DPad;
	DecideType _decideType = DecideType::DecideButton;
	BTweenAnimation _animMode = BTweenAnimation::Auto;
	Cursor _categoryCursor;
	Cursor _categoryPadCursor;
	std::vector<Ref<UIButtonBase>> _buttonList;
	int _currentIdx = 0;
	int _tempCurrentIdx = 0;
	Ref<InputAction> _navigationAction;
	Ref<InputAction> _rStickAction;
	Ref<InputAction> _submitAction;
	Ref<InputAction> _nextTabAction;
	Ref<InputAction> _prevTabAction;
	Ref<InputOnceFlickTarget> _flickArea;
	Ref<CategoryStickGuide> _stickGuide;
	bool _enableSameIdxClick = false;
};

// Arrows that follow the current button of a row, to show which stick changes it.
class CategoryStickGuide : public Component {
public:
	void Initialize();
	void SetTarget(Ref<SceneObject> target);
	void PlayWait();
	void OnListUpdate();
	void DisableGuide();

	static void Publish(Publisher& guide);

private:
	void SetX(float x);

	Ref<BTweenGroup> _BTweenGroup;
	Ref<SceneObject> _targetTrans;
	bool _isActive = false;
};
