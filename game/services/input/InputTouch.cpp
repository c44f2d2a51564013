/*
 * Turns the notices and polled state of the touchscreen into calls on the touch targets. The first
 * finger's press lists the targets under it, Update drags them and records the finger's way, and
 * lifting it either releases them or hands them to the flick list, which is served after the
 * finger has gone. These lists run from front to back, so index 0 stands for the front-most
 * target. Update belongs in each frame, because the history takes one place a call and the flick
 * fades by one step a call. LateUpdate then drops the cached hit.
 */
#include "game/services/input/InputTouch.h"

#include "engine/base/Log.h"
#include "engine/base/Time.h"
#include "engine/input/Touchscreen.h"
#include "engine/picture/Picture.h"
#include "engine/world/SceneObject.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/input/InputTouchTarget.h"

#include <algorithm>

namespace {

// A mouse may still move while it clicks. That is neither a drag, which takes longer, nor a flick, which goes farther.
constexpr float dragStart = 0.12f;     // seconds
// On a screen 1920 pixels wide this is 96 pixels.
constexpr float shortestFlick = 0.05f; // widths of the screen

InputSystemManager::FlickSettings Flick() { return InputSystemManager::Instance()->FlickSetting(); }

}

void InputTouch::Initialize() {
	Touchscreen::DownNotice().Subscribe({this, &InputTouch::OnFingerDown});
	Touchscreen::UpNotice().Subscribe({this, &InputTouch::OnFingerUp});
}

void InputTouch::Terminate() {
	Touchscreen::DownNotice().Unsubscribe({this, &InputTouch::OnFingerDown});
	Touchscreen::UpNotice().Unsubscribe({this, &InputTouch::OnFingerUp});
}

void InputTouch::Update() {
	UpdateFlick();
	if (_currentIndex >= 0) DragTargets();
	// The wheel is offered to scrolling first. When a target takes it, the pinch is skipped, so
	// one turn doesn't do both.
	if (!_isActiveDevMode && !ScrollByWheel()) UpdatePinch();
}

void InputTouch::LateUpdate() { _cachedHit = {}; }

void InputTouch::SetForbidTouch(bool forbid) {
	if (forbid && !_forbidTouch) { // else pressed targets would stay pressed
		for (std::size_t i = 0; i < _touchTargets.size(); i++) {
			if (_touchTargets[i]) _touchTargets[i]->OnExit(*this, i == 0);
		}
		_touchTargets.clear();
		ReleaseFlick();
	}
	// Set last, because ReleaseFlick tells its targets of the exit only while this is still false.
	_forbidTouch = forbid;
}

// Queries.

int InputTouch::GetCurrentIndex() const { return Touchscreen::Find(_currentIndex) ? _currentIndex : -1; }

bool InputTouch::GetPosition(int index, Vector2& position) const {
	const Finger* finger = Touchscreen::Find(index);
	position = finger ? finger->position : Vector2::Zero;
	return finger != nullptr;
}

bool InputTouch::IsInProgressTouch(int index) const {
	const Finger* finger = Touchscreen::Find(index);
	return finger && finger->IsInProgress();
}

double InputTouch::GetTouchElapsedTime(int index) const {
	const Finger* finger = Touchscreen::Find(index);
	return finger ? Time::UnscaledNow() - finger->startTime : 0;
}

Vector2 InputTouch::GetMoveDistance(int index) const {
	const Finger* finger = Touchscreen::Find(index);
	return finger ? finger->position - finger->startPosition : Vector2::Zero;
}

Vector2 InputTouch::GetMoveDistanceRate(int index) const {
	const Vector2 distance = GetMoveDistance(index);
	// 192 pixels to the right on a screen 1920 pixels wide give 0.1.
	return {distance.x / float(Picture::Width()), distance.y / float(Picture::Height())};
}

// Takes the step between the two latest records. DragTargets records the current finger only, and
// a finger that has just come down has the same place in all records, so its step is zero.
Vector2 InputTouch::GetDeltaMove(int index) const {
	if (index < 0 || index >= int(_histories.size())) return {};
	const auto& places = _histories[std::size_t(index)].places;
	return places[0].position - places[1].position;
}

float InputTouch::GetPinchDeltaRate() const { return _pinchDelta / float(Picture::Height()); }

void InputTouch::SelectedObjects(int index, std::vector<HitTest::Result>& hits) const {
	Vector2 position;
	if (GetPosition(index, position)) HitTest::At(position, hits);
}

HitTest::Result InputTouch::SelectedObject(int index) const {
	// SelectedObjects leaves the list alone when the finger isn't there, and without this an older
	// hit would be returned.
	_hits.clear();
	SelectedObjects(index, _hits);
	return _hits.empty() ? HitTest::Result() : _hits.front();
}

HitTest::Result InputTouch::SelectedCurrentObject() {
	// Only a hit is kept for the frame; when nothing was found, the next call searches again.
	if (!_cachedHit.object) _cachedHit = SelectedObject(GetCurrentIndex());
	return _cachedHit;
}

// From finger down to finger up.

void InputTouch::OnFingerDown(const Finger& finger) {
	// OnFingerUp has no such check, so a touch that began earlier still ends.
	if (_isActiveDevMode) return;
	// A new finger stops a flick that is still running. Its targets get their exit before the new
	// press is handled.
	ReleaseFlick();
	_currentIndex = finger.index;
	_cachedHit = {};
	if (finger.index == 0) {
		_dragDelay = 0;
		FindTargets(_touchTargets);
		// While touches are forbidden the targets are listed but not pressed. The flag is tested
		// in each round because a callback may forbid touches, which also empties this list.
		for (std::size_t i = 0; i < _touchTargets.size() && !_forbidTouch; i++) {
			if (_touchTargets[i]) _touchTargets[i]->OnPress(*this, i == 0);
		}
	}
	if (finger.index < int(_histories.size())) {
		TouchHistory& history = _histories[std::size_t(finger.index)];
		history = {};
		// With the starting place in all records, a touch that is shorter than the time judged for
		// a flick is measured from where it began.
		history.places.fill({finger.position, Time::UnscaledNow()});
	}
	_tapStartTouchTargetUI = !_touchTargets.empty();
	(_forbidTouch ? _startedForbidden : _started)(*this);
}

// The elements under the first finger, the front-most first.
void InputTouch::FindTargets(Targets& targets) {
	targets.clear();
	SelectedObjects(0, _hits);
	Log::Debug("{:-<40}", "");
	for (const HitTest::Result& hit : _hits) {
		const Ref<InputTouchTarget> target = hit.object->Get<InputTouchTarget>();
		// Hits without a target take no place in the list, so a plain picture in front doesn't
		// keep a target from being the front-most.
		if (!target) continue;
		Log::Debug("{}", target->Host().Name());
		// A target that is hit more than once stays at its front-most place and gets a single
		// notice for each event.
		if (std::find(targets.begin(), targets.end(), target) == targets.end()) targets.push_back(target);
	}
}

void InputTouch::DragTargets() {
	_dragDelay += Time::UnscaledDelta();
	// At 60 frames a second the first drag comes in the eighth frame: seven make 0.117 seconds,
	// eight make 0.133.
	if (_dragDelay > dragStart && !_forbidTouch) {
		for (std::size_t i = 0; i < _touchTargets.size(); i++) {
			if (_touchTargets[i]) _touchTargets[i]->OnDrag(*this, i == 0);
		}
	}
	Vector2 position;
	// This goes on before the drag delay is over and while touches are forbidden. It follows the
	// drag notices, so a drag callback that calls GetDeltaMove sees the step recorded before this
	// frame.
	if (_currentIndex < int(_histories.size()) && GetPosition(_currentIndex, position)) {
		_histories[std::size_t(_currentIndex)].Record(position);
	}
}

void InputTouch::OnFingerUp(const Finger& finger) {
	if (finger.index == 0) {
		// AnswersFlicks has to come first: CheckFlick marks the history as a flick, and
		// UpdateFlick would then run for a touch that counts as a tap.
		const bool isFlick = AnswersFlicks() && _histories[0].CheckFlick(finger);
		if (!isFlick) {
			ReleaseTargets();
		} else if (!_forbidTouch) {
			// These targets get neither a release nor an exit now. The exit follows from
			// ReleaseFlick, when the flick has faded or is cut short.
			_flickTargets.insert(_flickTargets.end(), _touchTargets.begin(), _touchTargets.end());
		}
		_touchTargets.clear();
	}
	_currentIndex = -1;
	_tapStartTouchTargetUI = false;
	// Raised after the state is cleared, so a listener finds no current touch.
	if (!_forbidTouch) _ended(*this);
}

// On anything else a quick touch is a tap, however far it goes.
bool InputTouch::AnswersFlicks() const {
	for (std::size_t i = 0; i < _touchTargets.size(); i++) {
		const Ref<InputTouchTarget> target = _touchTargets[i];
		// The same rule as in InputTouchTarget::Accept, asked ahead: a covered target that keeps
		// to the order would drop the flick, so it doesn't count.
		if (target && target->OnFlickCallback && (i == 0 || target->IsIgnoreLayerOrder())) return true;
	}
	return false;
}

// An element is released where it is the front-most one under the lifted finger, or ignores the order.
// From all others the touch has slid away.
void InputTouch::ReleaseTargets() {
	FindTargets(_releaseTargets);
	if (_forbidTouch) return;
	const Targets pressed = std::exchange(_touchTargets, {}); // a copy, because a tap may call this again
	for (std::size_t i = 0; i < pressed.size(); i++) {
		const Ref<InputTouchTarget> target = pressed[i];
		if (!target) continue;
		const auto place = std::find(_releaseTargets.begin(), _releaseTargets.end(), target);
		// In an empty list begin and end are the same, so the first test alone would take a
		// missing target for the front-most.
		const bool isFirst = place == _releaseTargets.begin() && place != _releaseTargets.end();
		// Say A lay over B at the press and only B is under the lifted finger. A gets OnExit, and
		// B gets OnRelease as the front-most, although it was second before.
		if (isFirst || (place != _releaseTargets.end() && target->IsIgnoreLayerOrder())) {
			target->OnRelease(*this, isFirst);
		} else {
			target->OnExit(*this, i == 0);
		}
	}
}

// Flicks.

void InputTouch::TouchHistory::Record(Vector2 position) {
	// Copies from the back, because the ranges overlap and the other direction would spread the
	// first place over all of them. The oldest place drops out.
	std::copy_backward(places.begin(), places.end() - 1, places.end());
	places[0] = {position, Time::UnscaledNow()};
}

// What counts is how fast the finger was when it left.
bool InputTouch::TouchHistory::CheckFlick(const Finger& finger) {
	const InputSystemManager::FlickSettings settings = Flick();
	// With a FlickJudgeFrame of 3 this is 0.049 seconds ago. The extra millisecond still admits a
	// place recorded a trifle less than three frames ago.
	const double begin = Time::UnscaledNow() - settings.FlickJudgeFrame / 60.0 + 0.001;
	const auto before =
		std::find_if(places.begin(), places.end() - 1, [&](const Place& at) { return at.time <= begin; });
	const Vector2 way = finger.position - before->position;
	const float wholeWay = Distance(finger.position, finger.startPosition);
	lastFlickVector = way.Normalized();
	isFlick = way.Length() > settings.Min_value && wholeWay > shortestFlick * float(Picture::Width());
	// std::clamp needs a lower bound that isn't above the upper one, hence the max. With bounds of
	// 10 and 50, a way of 80 gives 50.
	flickValue = std::clamp(way.Length(), settings.Min_value, std::max(settings.Min_value, settings.Max_value));
	return isFlick;
}

// After the finger has gone, a flick goes on by itself, ever more weakly.
void InputTouch::UpdateFlick() {
	TouchHistory& history = _histories[0];
	if (!history.isFlick) return;
	const InputSystemManager::FlickSettings settings = Flick();
	// The step is one a frame, whatever the frame's length. With a Decrease_rate of 0.1 the
	// strength runs 0.9, 0.81, 0.729, and with an End_rate of 0.5 the seventh frame, at 0.478, is
	// the last.
	history.lerp = Lerp(history.lerp, 0, settings.Decrease_rate);
	const Vector2 flick = history.lastFlickVector * (history.lerp * history.flickValue);
	for (std::size_t i = 0; i < _flickTargets.size() && !_forbidTouch; i++) {
		if (_flickTargets[i]) _flickTargets[i]->OnFlick(flick, i == 0);
	}
	if (history.lerp >= settings.End_rate) return;
	ReleaseFlick();
	// Clears isFlick, which stops this method, and puts the strength back to 1.
	history = {};
}

// While touches are forbidden the list is only emptied.
void InputTouch::ReleaseFlick() {
	for (std::size_t i = 0; i < _flickTargets.size() && !_forbidTouch; i++) {
		if (_flickTargets[i]) _flickTargets[i]->OnExit(*this, i == 0);
	}
	_flickTargets.clear();
}

// Over something that scrolls, the wheel scrolls it; anywhere else it pinches.
bool InputTouch::ScrollByWheel() {
	// A pinch that has begun keeps the fingers until it ends.
	if (!Touchscreen::IsWheelTurning() || _forbidTouch || _isPinching) return false;
	const Finger& a = Touchscreen::PinchFinger(0);
	const Finger& b = Touchscreen::PinchFinger(1);
	HitTest::GraphicsAt((a.position + b.position) / 2, _hits);
	for (const HitTest::Result& hit : _hits) {
		const Ref<InputTouchTarget> target = hit.object->Get<InputTouchTarget>();
		if (!target || !target->OnWheelCallback) continue;
		if (!_hits.front().object->IsBelow(*hit.object->Parent())) return false; // covered by another window
		const float spread = a.movement.x - b.movement.x;
		// If NotchSpread were 0.05 on a screen 1200 pixels high, a spread of 60 pixels would be
		// one notch.
		target->OnWheelCallback(spread / (Touchscreen::NotchSpread * float(Picture::Height())));
		return true;
	}
	return false;
}

// A finger that is held still ends the pinch, and so does a third one.
void InputTouch::UpdatePinch() {
	using Phase = Finger::Phase;
	const Finger& a = Touchscreen::PinchFinger(0);
	const Finger& b = Touchscreen::PinchFinger(1);
	const Finger& third = Touchscreen::PinchFinger(2);
	const auto moves = [](const Finger& finger) {
		return finger.phase == Phase::Began || finger.phase == Phase::Moved;
	};
	const bool wasPinching = _isPinching;
	_isPinching = moves(a) && moves(b) && !third.IsInProgress();
	// Stays zero for the notice that ends a pinch.
	_pinchDelta = 0;
	if (_isPinching) {
		if (!wasPinching) _pinchCenter = (a.position + b.position) / 2;
		// Taking the movement off gives the places of the frame before. Fingers at 100 and 300
		// that each moved 10 outwards were 180 apart and are now 200, so the result is 20; closing
		// fingers give a negative one.
		_pinchDelta = Distance(a.position, b.position) - Distance(a.position - a.movement, b.position - b.movement);
	}
	if ((_isPinching || wasPinching) && !_forbidTouch) _pinched(*this);
}
