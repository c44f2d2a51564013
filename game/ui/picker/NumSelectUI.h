#pragma once

#include "engine/world/Component.h"
#include "game/core/util/ValueAnimation.h"
#include "game/ui/widget/CommonSlider.h"

class BTweenGroup;
class InputAction;
class MeshTextEx;
class UIButtonBase;

class INumSelectListener {
public:
	virtual void OnNumChanged(int num) = 0; // the player has changed the number
	virtual bool CanRaise(int next) { return next <= GetMaxNum(); }
	virtual int GetMaxNum() = 0;
	virtual void OnDecide() {} // the player has confirmed the number

protected:
	~INumSelectListener() = default;
};

// Asks how many, with a slider and a button for less and for more. A held direction of the gamepad counts
// faster and faster; the shoulder buttons go in tens. The number never leaves the range from the minimum to
// what the listener allows.
class NumSelectUI : public Component, public ISliderListener {
public:
	static constexpr float HOLD_TIME_DEFAULT = 0.2f; // seconds between steps, at first and in the end
	static constexpr float HOLD_TIME_MIN = 0.05f;
	static constexpr float SCROLL_SPEED_MAX_TIME = 2;
	static constexpr int LOT_NUM = 10;

	virtual void Initialize(INumSelectListener* listener, int min = 0);
	void SetActive(bool active); // opens with the minimum
	void SetMin(int min);
	void SetRaiseNum(int num); // sets the step size
	void SetSliderMinMax(int min, int max);
	virtual void ResetCurrentNum();

	int CurrentNum() const { return _currentNum; }
	virtual void SetCurrentNum(int num); // doesn't call the listener
	void SetContentText(int num);        // only changes the shown number
	CommonSlider& Slider() const { return *_slider; }

	// The player's steps. True when the number has changed.
	bool ChangeNum(bool raise);
	void ChangeNumExternal(int sign);
	void ChangeNumMaxOrMin(bool isMax);
	// Call this while the picker has the gamepad's focus. True when it has used the input.
	bool UserInputs();
	void ResetHoldAnimate();

	void CheckCanRaise();
	void CheckCanReduce();
	void SetActiveTouch(bool active);
	void SetActiveCursor(bool flag);

	// For owners that handle a stick themselves.
	static bool CheckIsHorizontalInput(float x, float y, bool& isRaise);
	static bool CheckIsVerticalInput(float x, float y, bool& isRaise);

	void OnNumChanged(int num) override; // called by the slider
	static void Publish(Publisher& picker);

private:
	void OnClickPlusButton(int idx) { Step(true); }
	void OnClickMinusButton(int idx) { Step(false); }
	void Step(bool raise);
	void EnableButton(Ref<UIButtonBase> button, bool enable);

	Ref<MeshTextEx> _countText;
	Ref<UIButtonBase> _minusButton;
	Ref<UIButtonBase> _plusButton;
	Ref<CommonSlider> _slider;
	Ref<SceneObject> _cursol;
	INumSelectListener* _listener = nullptr;
	int _min = 0;
	int _currentNum = 0;
	int _raiseNum = 1;
	int _lotNum = 1; // number of steps for each input
	bool _canRaise = false;
	float _holdInterval = 0;
	float _holdTime = 0;
	util::anim::QVValueEasingFloat _holdTimeAnim;
	Ref<InputAction> _navigateAction;
	Ref<InputAction> _lShoulderAction;
	Ref<InputAction> _rShoulderAction;
	Ref<BTweenGroup> _cursorTweenGroup;
};

// Also shows the cost of the chosen number.
class NumSelectUIWithCost : public NumSelectUI {
public:
	enum class CostType { Money, Time };

	void SetCost(int costBase) { _costBase = costBase; } // unit cost, in money or minutes
	void ResetCurrentNum() override;
	void SetCurrentNum(int num) override;
	static void Publish(Publisher& picker);

private:
	void ShowCost(int cost);

	Ref<MeshTextEx> _costText;
	CostType _costType = CostType::Money;
	int _costBase = 0;
};
