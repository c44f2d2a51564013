#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"

class InputAction;

namespace input {

enum class Direction { None, Up, Down, Left, Right };

}

// Makes steps of a stick: one when it is pushed out, and more while it is held there. Its owner updates
// it each frame.
class StickInputListener {
public:
	// A stick that is already pushed is ignored until it has returned to the centre.
	void StartListen(Ref<InputAction> action);
	void EndListen() { _listen = false; }
	bool Listen() const { return _listen; }

	void Update();
	// This frame's steps: the first one only, and that one with all that follow.
	input::Direction OnceDir() const { return _onceDir; }
	input::Direction HoldDir() const { return _holdDir; }

	static input::Direction GetDirection(Vector2 pos);

private:
	void Begin(input::Direction direction);

	bool _listen = false;
	input::Direction _onceDir = input::Direction::None;
	input::Direction _holdDir = input::Direction::None;
	Ref<InputAction> _stick;
	input::Direction _startDir = input::Direction::None;
	bool _holding = false;
	bool _centered = false;
	float _holdTime = 0;
	bool _ready = false;
};
