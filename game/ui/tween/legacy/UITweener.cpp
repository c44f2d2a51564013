/*
 * Moves a time back or forth by the frame's delta, ends the pass when it reaches 0 or the total,
 * and then lets OnStepped turn the time into an effect. The curve tweener makes it a share of the
 * duration, eases that, sends it through a curve and applies the result; TweenActive looks up the
 * entry that is due. Rewinding and skipping use the same step, so they too can end a pass and
 * raise its events.
 */
#include "game/ui/tween/legacy/UITweener.h"

#include "engine/base/Time.h"
#include "engine/world/Publish.h"

#include <cmath>

namespace {

constexpr float QUARTER_TURN = 1.5707964f, TURN = 6.2831855f;

float Square(float value) { return value * value; }

float BounceLogic(float share) {
	// Four parabolas that meet at 1: 7.5625 * 0.363636² is about 1, and there the next one takes
	// over. Between the touches the value dips to 0.75, 0.9375 and 0.984375.
	if (share < 0.363636f) return 7.5625f * Square(share);
	if (share < 0.727272f) return 7.5625f * Square(share - 0.545454f) + 0.75f;
	if (share < 0.90909f) return 7.5625f * Square(share - 0.818181f) + 0.9375f;
	return 7.5625f * Square(share - 0.9545454f) + 0.984375f;
}

float Follow(const Curve& curve, float share) { return curve.IsEmpty() ? share : curve.Evaluate(share); }

} // namespace

void UITweener::Publish(Publisher& tweener) {
	tweener.Optional("style", &UITweener::style);
	tweener.Optional("ignoreTimeScale", &UITweener::ignoreTimeScale);
	tweener.Optional("delay", &UITweener::delay);
	tweener.Optional("duration", &UITweener::duration);
	tweener.Optional("tweenGroup", &UITweener::tweenGroup);
	tweener.Optional("eventReceiver", &UITweener::eventReceiver);
	tweener.Optional("callWhenFinished", &UITweener::callWhenFinished);
	tweener.Optional("onForwardFinished", &UITweener::OnForwardFinished);
	tweener.Optional("onReverseFinished", &UITweener::OnReverseFinished);
	tweener.Optional("onLoop", &UITweener::OnLoop);
	tweener.Optional("onFinished", &UITweener::OnFinished);
	tweener.Operation("PlayForward", &UITweener::PlayForward);
	tweener.Operation("PlayReverse", &UITweener::PlayReverse);
}

void UITweener::Play(bool forward) {
	// Direction first, because the reset picks its end by it; switching on comes before the reset,
	// whose step may already end the pass and switch off again.
	mForward = forward;
	SetEnabled(true);
	ResetToBeginning();
}

void UITweener::ResetToBeginning() { StepFrom(mForward ? 0 : Total()); }
// Lands on or beyond the far end, so the step raises the end events as if the time had run out.
void UITweener::Skip() { StepFrom(mForward ? Total() : 0); }

void UITweener::Toggle() {
	// The time is kept: turned round at 0.3 s, it needs 0.3 s back to 0. From the initial state,
	// with time 0 and direction reverse, the first toggle plays forward.
	Reverse();
	SetEnabled(true);
	Step();
}

void UITweener::StepFrom(float time) {
	mTime = time;
	Step();
}

void UITweener::Step() {
	const float delta = ignoreTimeScale ? Time::UnscaledDelta() : Time::Delta();
	mTime += mForward ? delta : -delta;
	// Either end ends the pass, whatever its direction: a tweener whose time stands still is over at once.
	if (mTime <= 0 || mTime >= Total()) EndPass();
	// Read after EndPass, which may have switched the tweener off. A reset of a disabled tweener
	// reports finished as well.
	OnStepped(!IsEnabled());
}

void UITweener::EndPass() {
	(mForward ? OnForwardFinished : OnReverseFinished).Invoke();
	switch (style) {
	case Style::Once:
		mTime = Clamp(mTime, 0.0f, Total());
		// Before OnFinished, so that a listener can play the tweener again without its being
		// switched off afterwards.
		SetEnabled(false);
		OnFinished.Invoke();
		if (eventReceiver && !callWhenFinished.empty()) CallByName(*eventReceiver, callWhenFinished, Host().Name());
		break;
	case Style::Loop:
		// What ran beyond the end is dropped: 1.02 of 1 s becomes 0, and this step already shows
		// the start of the next pass.
		mTime = mForward ? 0 : Total();
		OnLoop.Invoke();
		break;
	case Style::PingPong:
		// Set before Reverse, since the end to stand on depends on the direction just finished.
		mTime = mForward ? Total() : 0;
		Reverse();
		break;
	}
}

void UITweenerAnimationCurve::Publish(Publisher& tweener) {
	UITweener::Publish(tweener);
	tweener.Optional("method", &UITweenerAnimationCurve::method);
	tweener.Optional("steeperCurves", &UITweenerAnimationCurve::steeperCurves);
	tweener.Optional("separateAxes", &UITweenerAnimationCurve::separateAxes);
	tweener.Optional("curve", &UITweenerAnimationCurve::animationCurve);
	tweener.Optional("separateCurve", &UITweenerAnimationCurve::separateAnimationCurve);
}

void UITweenerAnimationCurve::OnStepped(bool isFinished) {
	const float time = mTime - delay;
	// With delay 0.5 and duration 2, a time of 1.5 gives 0.5. During the delay the start value is
	// applied; a duration of 0 jumps to the end without dividing.
	Sample(time <= 0 ? 0 : duration > 0 ? time / duration : 1, isFinished);
}

void UITweenerAnimationCurve::Sample(float factor, bool isFinished) {
	// Only the input of the easing is clamped; a curve may still lead beyond 0 and 1.
	const float eased = Ease(Clamp01(factor));
	if (separateAxes) {
		const auto& [x, y, z] = separateAnimationCurve;
		ApplyAxes({Follow(x, eased), Follow(y, eased), Follow(z, eased)});
	} else {
		Apply(Follow(animationCurve, eased), isFinished);
	}
}

float UITweenerAnimationCurve::Ease(float share) const {
	switch (method) {
	case Method::Linear:
		break;
	case Method::EaseIn: {
		// Half the way gives 0.293, or 0.086 when steeper; EaseOut is the mirror image with 0.707
		// and 0.914.
		const float eased = 1 - std::sin(QUARTER_TURN * (1 - share));
		return steeperCurves ? Square(eased) : eased;
	}
	case Method::EaseOut: {
		const float eased = std::sin(QUARTER_TURN * share);
		return steeperCurves ? 1 - Square(1 - eased) : eased;
	}
	case Method::EaseInOut: {
		const float eased = share - std::sin(TURN * share) / TURN;
		if (!steeperCurves) return eased;
		const float fromMiddle = 2 * eased - 1;
		// Squares the distance from the nearer end and puts it back on its side of the middle: a
		// share of 0.25 eases to 0.091, and to 0.017 when steeper.
		return 0.5f + std::copysign(0.5f * (1 - Square(1 - std::abs(fromMiddle))), fromMiddle);
	}
	case Method::BounceIn:
		// Bounces towards the end of the way; BounceOut, its mirror image, does so at the
		// beginning.
		return BounceLogic(share);
	case Method::BounceOut:
		return 1 - BounceLogic(1 - share);
	}
	return share;
}

void TweenActive::UITweenerTriggerDataActive::Publish(Publisher& entry) {
	entry.Required("time", &UITweenerTriggerDataActive::Time);
	entry.Required("active", &UITweenerTriggerDataActive::Active);
}

COMPONENT(TweenActive)
void TweenActive::Publish(Publisher& tweener) {
	UITweener::Publish(tweener);
	tweener.Optional("target", &TweenActive::_target);
	tweener.Optional("triggers", &TweenActive::_triggerList);
}

void TweenActive::ResetToBeginning() {
	// Cleared before the step, so that an entry due at once is applied even if it was the current
	// one.
	mIndex = -1;
	UITweener::ResetToBeginning();
}

int TweenActive::GetNowTrigger() const {
	const float now = mTime - delay;
	const int count = int(_triggerList.size());
	// Searches from the last entry, back and then forward, so both directions work. With times 0,
	// 1 and 2, a time of 1.5 gives index 1, and going back to 0.5 gives 0. It stops at the first
	// entry that is not due, so times should ascend.
	int index = mIndex;
	while (index >= 0 && index < count && _triggerList[std::size_t(index)].Time > now) index--;
	while (index + 1 < count && _triggerList[std::size_t(index + 1)].Time <= now) index++;
	return index;
}

void TweenActive::OnStepped(bool) {
	const int index = GetNowTrigger();
	// Acts only on a change of entry, which leaves alone what others switch in between. A long
	// frame applies just the last entry it reached.
	if (std::exchange(mIndex, index) == index) return;
	Target().SetActive(index < 0 ? mStartActive : _triggerList[std::size_t(index)].Active);
}

std::string TweenerUtility::CreateComponentMenu(std::string_view name) {
	return std::string(PROJECT_NAME) + "/" + std::string(name);
}

void TweenerUtility::MoveRect(SceneObject& rect, float x, float y) {
	// Rounds the move, not the resulting position: 2.5 becomes 3 and -2.5 becomes -2.
	rect.SetLocalPosition(rect.LocalPosition() + Vector3(std::floor(x + 0.5f), std::floor(y + 0.5f), 0));
}
