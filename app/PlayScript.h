#pragma once

#include "engine/base/Task.h"

#include <functional>
#include <string>

// Plays the game from a file, for runs that nobody watches:
//
//	Wait(2.5)               -- seconds
//	Press 'Enter'           -- a key, named as in Keyboard.h, or
//	Hold 'W' (2)            -- for seconds
//	Tap { 960, 540 }        -- a finger; pixels from the lower left corner
//	Drag { {900, 200}, {300, 200} } -- along these points
//	Picture 'title.png'
//
// The file is Lua, so loops and functions serve where things repeat.
Task<> FollowPlayScript(std::string path, std::function<void(const std::string&)> savePicture);
