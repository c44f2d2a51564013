#pragma once

#include "engine/base/Delegate.h"
#include "engine/base/Math.h"
#include "engine/input/Gamepad.h"
#include "engine/input/Keyboard.h"

#include <string>
#include <string_view>

class Engine;
class SceneObject;

// Plays the game as a person would, for tests and play scripts: it looks at the screen, and acts through
// the input devices alone. Every call runs frames until its deed is done.
//
//	tester.SetDevice(Playtester::Device::Pad);
//	tester.Choose("New Game");
//	tester.WalkTo({52, 2, 8});
//	tester.WaitUntil("the turnip is in the bag", [] { return Turnips() == 1; });
//
// Things on the screen are named as ScreenReader finds them: by object name, path or text. What doesn't
// come about in time throws, with a list of what the screen shows and, where it is drawn, a picture.
class Playtester {
public:
	enum class Device { Touch, Pad, Keyboard };
	static constexpr float PATIENCE = 20; // seconds

	// Frames take `step` seconds each; with 0, they come at the pace of the window.
	Playtester(Engine& engine, float step) : _engine(engine), _step(step) {}

	// The device with which Choose, Use, Confirm and WalkTo act.
	Device GetDevice() const { return _device; }
	void SetDevice(Device device) { _device = device; }

	// Waiting.
	double Now() const { return _now; }
	void Frames(int count) { Frames(count, _step); }
	void Frames(int count, float secondsEach);
	void Seconds(float seconds);
	void WaitUntil(std::string_view what, Delegate<bool()> holds, float limit = PATIENCE);
	void WaitFor(std::string_view shown, float limit = PATIENCE);
	bool Within(float limit, Delegate<bool()> holds); // false instead of a failure
	void Expect(std::string_view what, bool holds);

	// Actions, with the device that is in use.
	void Choose(std::string_view button); // waits for it, moves the cursor there or taps it
	void Confirm();                       // goes on in a talk or a notice
	void WalkTo(Vector3 place, float reach = 0.6f, float limit = 120);
	void Use(Vector3 place, float reach = 1.2f); // goes to a thing of the world, and taps it or presses the button
	void Use(std::string_view object, float reach = 1.2f);

	// A walk ends early while this holds, for a scene that begins on the way.
	Delegate<bool()> IsInterrupted;

	// Hears after each frame how many seconds of the processor it took.
	Delegate<void(double)> OnFrame;
	static double Worked(); // seconds that this thread has worked, whatever else the machine does

	// The finger, at once. Places are pixels from the lower left corner.
	void Tap(std::string_view shown);
	void Tap(Vector2 place);
	void TapWorld(Vector3 place);
	void Drag(Vector2 from, Vector2 to, float seconds = 0.2f);

	// The pad and the keys, at once. The pad is plugged in when it is first used.
	void Press(PadButton button) { Hold(button, 0); }
	void Press(Key key) { Hold(key, 0); }
	void Hold(PadButton button, float seconds);
	void Hold(Key key, float seconds);
	void Push(Vector2 direction, float seconds); // the left stick, or the keys that stand for it
	void Type(std::string_view text);
	int Pad(); // the gamepad's id for ScriptedInput
	void PlugInPad();
	void UnplugPad();

	// False when nothing is drawn or the file can't be written.
	bool Picture(const std::string& path);
	// Where the player's figure stands; throws when there is none.
	static Vector3 Position();

private:
	[[noreturn]] void GiveUp(const std::string& why);
	void PressOnDevice(PadButton button);
	void SetStick(Vector2 direction);
	void MoveCursorTo(SceneObject& button, std::string_view name);
	void Face(Vector3 place);
	void StepToward(Vector3 corner, int vainSteps);

	Engine& _engine;
	float _step;
	double _now = 0; // seconds of game time that it has run
	Device _device = Device::Touch;
	int _pad = -1;
};
