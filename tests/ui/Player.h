#pragma once

#include "engine/Engine.h"
#include "engine/input/Gamepad.h"
#include "engine/input/Keyboard.h"
#include "engine/world/SceneObject.h"

#include <string_view>

// Starts the game's managers without its first scene, and plays: with a finger and with a gamepad, on a
// screen of 1920 by 1080.
class Player {
public:
	Player();

	void Frames(int count, float seconds = 0.02f);
	void Seconds(float seconds) { Frames(int(seconds * 50 + 0.5f)); }

	// Something that shows, by its name or path.
	void Tap(std::string_view name);
	void Tap(Vector2 place);
	void Drag(Vector2 from, Vector2 to, int frames = 10);
	void Press(PadButton button);
	void Press(Key key);
	void UnplugPad();
	void PlugInPad();

	// What lies on the screen; throws when there is none of that name.
	static SceneObject& Find(std::string_view name);
	static bool Shows(std::string_view name);
	static std::string TextOf(std::string_view name);

	Engine engine;
	int Pad() const { return _pad; } // for ScriptedInput

private:
	int _pad;
};
