/*
 * Turns the position of a stick into single steps that last for one Update. A stick first has to
 * be seen near the centre; pushing it out then gives a step, and holding it there repeats the step
 * on a timer.
 */
#include "game/services/input/StickInputListener.h"

#include "engine/base/Time.h"
#include "engine/input/InputActions.h"

#include <cmath>
#include <utility>

using input::Direction;

namespace {

constexpr float pushedOut = 0.8f;
// Seconds, as is the next one.
constexpr float firstRepeat = 0.4f;
constexpr float nextRepeat = 0.1f;

}

void StickInputListener::StartListen(Ref<InputAction> action) {
	_ready = false;
	_listen = true;
	_stick = action;
}

void StickInputListener::Update() {
	_onceDir = _holdDir = Direction::None;
	if (!_stick) return;
	const Vector2 value = _stick->Value();
	const bool isOut = value.Length() > pushedOut;
	if (!_ready) {
		_ready = _centered = !isOut;
		return;
	}
	if (!isOut) {
		_centered = true;
		return;
	}
	if (std::exchange(_centered, false)) {
		Begin(GetDirection(value));
		_onceDir = _startDir;
		return;
	}
	const Direction direction = GetDirection(value);
	// Turning without passing the centre gives a hold step only, and the wait for repeats starts
	// over.
	if (direction != _startDir) {
		Begin(direction);
		return;
	}
	_holdTime += Time::Delta();
	if (!_holding && _holdTime > firstRepeat) {
		_holding = true;
		_holdDir = direction;
		// Keeping the remainder stops the repeats from drifting: they fall just after 0.4, 0.5 and
		// 0.6 seconds.
		_holdTime -= firstRepeat;
	}
	if (_holding && _holdTime > nextRepeat) {
		_holdDir = direction;
		_holdTime -= nextRepeat;
	}
}

void StickInputListener::Begin(Direction direction) {
	_startDir = _holdDir = direction;
	_holdTime = 0;
	_holding = false;
}

// On a diagonal, up and down come before left and right.
Direction StickInputListener::GetDirection(Vector2 pos) {
	// Equal shares count as vertical, so (0.7, 0.7) is Up. Zero would be Up as well, which is why
	// Update checks the length first.
	if (std::abs(pos.y) >= std::abs(pos.x)) return pos.y >= 0 ? Direction::Up : Direction::Down;
	return pos.x < 0 ? Direction::Left : Direction::Right;
}
