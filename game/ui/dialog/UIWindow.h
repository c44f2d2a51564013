#pragma once

#include "engine/base/Delegate.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/GameHold.h"

#include <string_view>

class BTweenGroup;
class SceneObject;

// What a UIWindow does whatever its screen calls its states.
class AnyUIWindow {
public:
	// The names of the window's animations. One that the template lacks takes no time.
	struct Style {
		std::string_view in = CommonTweenID::IN;
		std::string_view wait = CommonTweenID::WAIT;
		std::string_view out = CommonTweenID::OUT;
		bool hidesObject = true; // Whether the screen's object is switched off once the window has gone.
		bool ignoresTimeScale = true;
	};

	// Called when the window has come in and takes input.
	Delegate<void()> Opened;
	// Called last when the window has gone: the game has everything back, so this may open the next window.
	Delegate<void()> Closed;

	// Call this once, before anything else. The object gets a GameHold.
	void Initialize(SceneObject& object, Ref<BTweenGroup> tweens, const Style& style);
	void Initialize(SceneObject& object, Ref<BTweenGroup> tweens) { Initialize(object, tweens, Style()); }

	// Stands first in the function that opens the window, also one that is open already. It shows the object,
	// and hides it again if that function fails.
	GameHold::Opening Begin();
	// Takes things from the game until the window has gone.
	GameHold& Hold() const { return *_hold; }

	// The player may be busy with what was there before: for so many seconds, their presses aren't for the window.
	void In(float secondsToRead = 0);
	void Stay();  // skips the rest of the opening animation
	void Out();   // Does nothing unless the window is coming in or staying.
	void Reset(); // Closes the window at once, gives everything back and calls nobody.

	// Call this every frame. It is true in the frames in which the screen should read its input.
	bool Update();

	bool IsOpen() const { return _phase == Phase::Staying; }
	bool IsMoving() const { return _phase == Phase::Coming || _phase == Phase::Going; }
	bool IsClosed() const { return _phase == Phase::Gone; }

protected:
	enum class Phase { Coming, Staying, Going, Gone };
	Phase _phase = Phase::Gone;

private:
	void Play(std::string_view animation);
	bool HasEnded(std::string_view animation) const;
	void Finish();

	Ref<GameHold> _hold;
	Ref<BTweenGroup> _tweens;
	Style _style;
	float _secondsToRead = 0;
	bool _dims = false; // The light behind the window changes with it, and is waited for.
};

// The life of a window: it comes in, stays and goes out. It plays the animations, holds what the window takes
// from the game, and closes in the right order. A screen has one as a member, and tells it what it calls these
// four states if not In, Wait, Out and Finish. InputFieldDialog is a short example.
//
//	UIWindow<State, State::Starting, State::Selecting, State::Finishing, State::Finished> _window;
//
//	void Question::OnCreate() {
//		_window.Initialize(Host(), _tweens);
//		_window.Closed = {this, &Question::OnClosed};
//	}
//
//	void Question::Open() {
//		const auto opening = _window.Begin();
//		_window.Hold().TakeInput();
//		_window.Hold().Dim();
//		_window.In();
//	}
//
//	void Question::OnUpdate() {
//		if (_window.Update() && UIUtil::IsPressedCancelAction()) _window.Out();
//	}
template <class State, State Coming = State::In, State Staying = State::Wait, State Going = State::Out,
		  State Gone = State::Finish>
class UIWindow : public AnyUIWindow {
public:
	State Current() const {
		return _phase == Phase::Staying  ? _staying
			   : _phase == Phase::Coming ? Coming
			   : _phase == Phase::Going  ? Going
										 : Gone;
	}
	bool Is(State state) const { return Current() == state; }

	void In(float secondsToRead = 0) {
		_staying = Staying;
		AnyUIWindow::In(secondsToRead);
	}
	// While the window stays, its screen may pass through further states of its own.
	void Enter(State state) { _staying = state; }

private:
	State _staying = Staying;
};
