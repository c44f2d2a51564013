#pragma once

#include "engine/base/Notice.h"

#include <cstdint>
#include <optional>
#include <string>

// The machine that the game runs on. One exists at a time; everything of the scene
// world lives from its construction to its end. With a window and a sound card, or
// without: then the same code runs on devices that show and play nothing, and time is
// what the frames are given.
class Engine {
public:
	struct Options {
		bool window = false;  // false: it runs offscreen
		bool picture = false; // offscreen: draw into memory, so that pictures can be taken
		int width = 1920;
		int height = 1080;
		std::optional<int> quality;        // what is drawn, whatever the game asks for: see Pipeline
		std::string contentFolder;         // empty: beside the program
		std::string dataFolder;            // empty: the user's own
		std::optional<std::uint32_t> seed; // The seed of the random generator; without one, the clock's.
	};

	explicit Engine(const Options& options);
	~Engine();
	Engine(const Engine&) = delete;

	// Runs so many frames, fewer when the game quits. Each takes `step` seconds of the game's time. With 0, they
	// come at the pace of the screen, and each takes the time that has really passed since the last.
	void Run(int frames, float step);
	// Runs one frame with that delta time, in seconds.
	void Frame(float seconds);
	// The most frames in a second that come at the pace of the screen; 0, as at first: as many as it shows.
	static int TargetFrameRate();
	static void SetTargetFrameRate(int framesPerSecond);

	// Writes the screen as a PNG. False when nothing is drawn or the file can't be written.
	bool SavePicture(const std::string& path);

	// Whether the machine has a display. It may be asked before an engine exists.
	static bool HasDisplay();
	static bool IsOffscreen();
	static void Quit();
	static bool IsQuitting();

	// Raised when the window gains or loses focus, and when the game is suspended or resumed.
	static Notice<bool>& FocusNotice(); // true: gained
	static Notice<bool>& PauseNotice(); // true: paused

private:
	static int FrameRate();
	void PacedFrame();
};
