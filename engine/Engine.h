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
		bool window = false;  // else offscreen
		bool picture = false; // offscreen: draw into memory, so that pictures can be taken
		int width = 1920;
		int height = 1080;
		std::string contentFolder;         // empty: beside the program
		std::string dataFolder;            // empty: the user's own
		std::optional<std::uint32_t> seed; // of all chance; else the clock's
	};

	explicit Engine(const Options& options);
	~Engine();
	Engine(const Engine&) = delete;

	// One frame that takes so many seconds.
	void Frame(float seconds);
	// One frame at the pace of the screen: it takes the time that has really passed since the last.
	void PacedFrame();

	// Writes what the player sees as a PNG. False when nothing is drawn or the file can't be written.
	bool SavePicture(const std::string& path);

	// Whether a window could be seen by somebody. Ask before there is an engine.
	static bool HasDisplay();
	static bool IsOffscreen();
	static void Quit();
	static bool IsQuitting();

	// The player leaves for another window and comes back; the game stops for a while, and ends.
	static Notice<bool>& FocusNotice(); // true: gained
	static Notice<bool>& PauseNotice(); // true: paused
	static Notice<>& QuitNotice();
};
