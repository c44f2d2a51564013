#pragma once

#include "Signal.h"

#include <string>

// Writes one or two channels as Ogg Vorbis, the same bytes for the same sound.
void WriteOgg(const std::string& path, const std::vector<Signal>& channels);
