#pragma once

#include "Signal.h"

#include <string>

// Plays scores: Lua files that describe one sound or one piece of music. Earlier files
// may define instruments for later ones. content/sounds/README.md shows the words.
// Returns the channels; throws with file and line when a score makes no sense.
std::vector<Signal> PlayScore(const std::vector<std::string>& files);
