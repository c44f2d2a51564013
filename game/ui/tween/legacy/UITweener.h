#pragma once

#include "engine/base/Curve.h"
#include "engine/world/Component.h"
#include "game/ui/tween/TweenEventList.h"

#include <array>
#include <string>
#include <vector>

// The older kind of tween, which only content starts; new screens use BTweenBase. It differs from that in this:
// it steps itself, for as long as it is switched on; every operation runs one step at once, with the frame's time;
// and at the end of a pass the events come before the value.
class UITweener : public Component {
public:
	static constexpr bool StandsSeveralTimes = true;

	enum class Style { Once, Loop, PingPong };

	Style style = Style::Once;
	bool ignoreTimeScale = false;
	float delay = 0, duration = 1; // seconds
	std::string tweenGroup;        // a label, for UITweenGroup::IsPlaying
	// An object that is told, by a call of that name, when a tweener that plays once has ended.
	Ref<SceneObject> eventReceiver;
	std::string callWhenFinished;

	TweenEventList OnForwardFinished;
	TweenEventList OnReverseFinished;
	TweenEventList OnLoop; // not raised for PingPong
	TweenEventList OnFinished;

	virtual void Play(bool forward);
	void PlayForward() { Play(true); }
	void PlayReverse() { Play(false); }
	virtual void ResetToBeginning();
	virtual void Skip();
	void Toggle(); // turns round in the middle of the way, and plays on
	void Reverse() { mForward = !mForward; }
	virtual void Resume() { SetEnabled(true); }
	virtual void OnPause() {} // called when its group has disabled it

	virtual void SetStartToCurrentValue() { StepFrom(0); }
	virtual void SetEndToCurrentValue() { StepFrom(Total()); }

	float Total() const { return delay + duration; }

	void OnCreate() override { OnAwake(); }
	void OnStart() override { Step(); }
	void OnUpdate() override { Step(); }
	static void Publish(Publisher& tweener);

protected:
	virtual void OnAwake() {}
	// At the end of every step. `isFinished`: the tweener is switched off.
	virtual void OnStepped(bool isFinished) {}

	float mTime = 0; // 0 to the total
	bool mForward = false;

private:
	void Step();
	void StepFrom(float time);
	void EndPass();
};

// Turns the time into a factor: first by an easing method, then by a curve, or by a curve for each axis.
class UITweenerAnimationCurve : public UITweener {
public:
	enum class Method { Linear, EaseIn, EaseOut, EaseInOut, BounceIn, BounceOut };
	using Factors = std::array<float, 3>;

	Method method = Method::Linear;
	bool steeperCurves = false;
	bool separateAxes = false;
	Curve animationCurve;                        // linear without keys
	std::array<Curve, 3> separateAnimationCurve; // linear without keys, too

	// Applies the value at that share of the duration.
	void Sample(float factor, bool isFinished);
	static void Publish(Publisher& tweener);

protected:
	virtual void Apply(float factor, bool isFinished) {}
	virtual void ApplyAxes(const Factors& factors) {} // only for positions and scales

private:
	void OnStepped(bool isFinished) override;
	float Ease(float share) const;
};

// Switches an object on and off at given times. Before the first it is as it was when the tweener was made.
class TweenActive : public UITweener {
public:
	struct UITweenerTriggerDataActive {
		float Time = 0; // seconds after the delay; the entries are taken in the order given
		bool Active = false;
		static void Publish(Publisher& entry);
	};

	SceneObject& Target() const { return _target ? *_target : Host(); }
	std::vector<UITweenerTriggerDataActive>& TriggerList() { return _triggerList; }

	void ResetToBeginning() override;
	static void Publish(Publisher& tweener);

private:
	void OnAwake() override { mStartActive = Target().IsActiveSelf(); }
	void OnStepped(bool isFinished) override;
	int GetNowTrigger() const;

	Ref<SceneObject> _target;
	std::vector<UITweenerTriggerDataActive> _triggerList;
	int mIndex = -1; // index of the current entry
	bool mStartActive = false;
};

namespace TweenerUtility {

inline constexpr std::string_view PROJECT_NAME = "QVcommon";

// Where an editor's menu lists the tweener of that name.
std::string CreateComponentMenu(std::string_view name);
// Moves it by whole units; halves are rounded up.
void MoveRect(SceneObject& rect, float x, float y);

} // namespace TweenerUtility
