#pragma once

#include <string>
#include <string_view>
#include <vector>

// Notes are written bar by bar. What stands in a bar shares its time evenly, and
// [ ] shares one place again:
//
//	| G4 B4 D5 - | [E5 D5] B4 . G3+B3+D4! |
//
// A name with its octave sounds, + joins notes, - holds the last one on, . rests,
// ! accents, x is the stroke of a drum.
struct Note {
	double start, length;  // in bars
	std::vector<int> keys; // semitones, 69 is A4; a drum's is 0
	bool accent = false;
};

struct Notes {
	std::vector<Note> notes;
	int bars = 0;

	void Append(const Notes& others);
};

// These throw when something in the text makes no sense.
Notes ReadNotes(std::string_view text);
int ReadKey(std::string_view name);

// Holds the chords of a harmony ("| G | Em7 D/F# |"), every tone at or above the lowest one.
Notes HoldChords(std::string_view harmony, std::string_view lowest);

// Plays a pattern over a harmony, again and again: 1 3 5 7 are the steps of the chord, 8 10 12 14 15
// those above, b its bass, * all of it. The root stands at or above the lowest note.
Notes PlayOver(std::string_view harmony, std::string_view pattern, std::string_view lowest);
