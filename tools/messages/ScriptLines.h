#pragma once

#include "tools/messages/Writing.h"

// Adds the lines that stand in the event scripts: every table that begins with exactly two quoted texts, the
// English one and the German one. Scripts aren't run for this. Throws with file and line.
void AddScriptLines(const std::filesystem::path& scripts, Writing& writing);
