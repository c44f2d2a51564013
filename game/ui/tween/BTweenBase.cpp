/*
 * Keeps the time of a tween and moves it between 0 and Span(), while OnValueUpdate turns it into
 * something visible. Play picks the direction and the starting end, and PlayInternal registers the
 * tween for updates. Each update moves the time; at either end the style decides whether the tween
 * stops, starts over or turns round.
 */
#include "game/ui/tween/BTweenBase.h"

#include "engine/base/Math.h"
#include "engine/base/Time.h"
#include "engine/world/Publish.h"
#include "game/ui/tween/BTweenUpdateManager.h"

void BTweenBase::Publish(Publisher& tween) {
	tween.Optional("groups", &BTweenBase::Groups);
	tween.Optional("style", &BTweenBase::Style);
	tween.Optional("ignoreTimeScale", &BTweenBase::IgnoreTimeScale);
	tween.Optional("duration", &BTweenBase::Duration);
	tween.Optional("delay", &BTweenBase::Delay);
	tween.Optional("eventReceiver", &BTweenBase::EventReceiver);
	tween.Optional("callWhenFinished", &BTweenBase::CallWhenFinished);
	tween.Optional("onForwardFinished", &BTweenBase::OnForwardFinishedEventList);
	tween.Optional("onReverseFinished", &BTweenBase::OnReverseFinishedEventList);
	tween.Optional("onLoop", &BTweenBase::OnLoopEventList);
	tween.Optional("onFinished", &BTweenBase::OnFinishedEventList);
	tween.Operation("Play", &BTweenBase::PlayForward);
	tween.Operation("Pause", &BTweenBase::Pause);
}

BTweenBase::BTweenBase() { SetEnabled(false); }

void BTweenBase::Play(bool forward) {
	_forward = _startForward = forward;
	ResetToStartTime();
	if (Span() <= 0) {
		Skip(false);
		return;
	}
	PlayInternal();
	OnValueUpdate();
}

void BTweenBase::PlayInternal() {
	OnPlay();
	// OnPlay runs even for a tween that is playing, but it must not be added to the manager twice.
	if (_isPlaying) return;
	BTweenUpdateManager::Add(this);
	_isPlaying = true;
	_isPause = false;
	SetEnabled(true);
}

void BTweenBase::StopInternal(bool isPause) {
	// A paused tween is no longer playing, so stopping or pausing it again changes nothing.
	if (!_isPlaying) return;
	BTweenUpdateManager::Remove(this);
	_isPlaying = false;
	_isPause = isPause;
	// A paused tween stays enabled, which lets Skip still finish it; a stopped one does not.
	SetEnabled(isPause);
}

void BTweenBase::Pause() { StopInternal(true); }

void BTweenBase::Resume() {
	// Goes on from the time where it paused, since only Play sets the time back.
	if (_isPause) PlayInternal();
}

void BTweenBase::Toggle() {
	// The time is kept, so a tween turned round at 0.3 runs back from 0.3.
	_forward = !_forward;
	_startForward = _forward;
	PlayInternal();
}

void BTweenBase::Skip(bool forceToExit) {
	if (!forceToExit && !IsEnabled()) return;
	ResetToEndTime();
	PlayCountFinishedUpdate();
}

void BTweenBase::ResetToBeginning() {
	ResetToStartTime();
	OnValueUpdate();
}

void BTweenBase::OnTimeKeeperUpdate() {
	const float delta = IgnoreTimeScale ? Time::UnscaledDelta() : Time::Delta();
	OnTimeKeeperUpdate(_time + _speed * (_forward ? delta : -delta));
}

void BTweenBase::OnTimeKeeperUpdate(float time) {
	_time = time;
	// Either end ends the pass, whatever its direction: a tween whose time stands still is over at once.
	if (_time <= 0 || _time >= Span()) {
		PlayCountFinishedUpdate();
	} else {
		OnValueUpdate();
	}
}

void BTweenBase::ResetToStartTime() { _time = _forward ? 0 : Span(); }
void BTweenBase::ResetToEndTime() { _time = _forward ? Span() : 0; }
// The time can run past an end within a frame: with a span of 0.5, 0.49 plus 0.02 gives 0.51, used
// as 0.5.
float BTweenBase::GetClampTime() const { return Clamp(_time, 0.0f, Span()); }

// The value is shown before the events, so listeners find the tween at its final state.
void BTweenBase::PlayCountFinishedUpdate() {
	PlayCountFinishedTimeUpdate();
	OnValueUpdate();
	PlayCountFinishedEvents();
}

void BTweenBase::PlayCountFinishedTimeUpdate() {
	// Starting over drops whatever ran past the end.
	if (Style == PlayStyle::Loop) ResetToStartTime();
	if (Style == PlayStyle::PingPong) ResetToEndTime();
}

void BTweenBase::PlayCountFinishedEvents() {
	(_forward ? OnForwardFinishedEventList : OnReverseFinishedEventList).Invoke();
	switch (Style) {
	case PlayStyle::Once:
		// Stopped before the finished events, so a listener that plays the tween again isn't
		// undone by this stop.
		StopInternal(false);
		OnFinished();
		OnFinishedEventList.Invoke();
		if (EventReceiver && !CallWhenFinished.empty()) CallByName(*EventReceiver, CallWhenFinished, Host().Name());
		break;
	case PlayStyle::Loop:
		OnLoopEventList.Invoke();
		break;
	case PlayStyle::PingPong:
		// Compared before the direction flips, so this holds for passes in the direction that Play
		// or Toggle set.
		if (_forward == _startForward) OnLoopEventList.Invoke();
		_forward = !_forward;
		break;
	}
}
