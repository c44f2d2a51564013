#pragma once

#include "Notes.h"
#include "Signal.h"

// A player in the band: what it plays, on what, and where it stands.
struct Part {
	// The sound of one note, in one channel or two. A drum's has no pitch: 0 hertz.
	using Instrument = std::function<std::vector<Signal>(float hertz, float seconds, float loudness)>;

	Instrument instrument;
	Notes notes;
	float volume = 0;   // in decibels
	float pan = 0;      // -1 is left, 1 right
	float room = 0.25f; // share of the room in it
	float strum = 0;    // seconds from one note of a chord to the next
};

// Plays all parts together, in two channels. Players breathe: no two notes are quite alike.
std::vector<Signal> Perform(const std::vector<Part>& parts, float tempo, int beats);

// Lays what sounds beyond the end over the beginning, so that the repeat can't be heard.
void CloseLoop(Signal& signal, std::size_t length);
