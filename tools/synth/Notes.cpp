/*
 * Turns written music into notes with a start and a length in bars. WordReader cuts the text into
 * bars and shares out their time among the words, and AddNotes makes notes of these, asking a
 * function given to it which keys a tone stands for. ReadNotes, HoldChords and PlayOver differ
 * mainly in that function: it reads note names, whole chords, or steps of the chord that sounds at
 * the time. Words only point into the text, so the text has to live until the notes are made.
 */
#include "Notes.h"

#include <algorithm>
#include <array>
#include <map>
#include <stdexcept>

namespace {

// A word of the text and its place in time.
struct Word {
	std::string_view text;
	double start, length;
};

struct Words {
	std::vector<Word> words;
	int bars = 0;
};

class WordReader {
public:
	explicit WordReader(std::string_view text) : _text(text) {}

	// Works once for each reader, since the result is moved out. Pieces of nothing but blanks
	// don't count as bars, so the bar lines at both ends of "| G4 | A4 |" do no harm and it has
	// two bars.
	Words Read() {
		while (_place < _text.size()) {
			std::size_t end = _text.find('|', _place);
			std::string_view bar = _text.substr(_place, end - _place);
			if (bar.find_first_not_of(Blank) != bar.npos) ReadBar(bar);
			_place = end == _text.npos ? _text.size() : end + 1;
		}
		return std::move(_result);
	}

private:
	static constexpr const char* Blank = " \t\r\n";

	void ReadBar(std::string_view bar) { Share(bar, _result.bars++, 1); }

	// Hands the time out evenly to what stands side by side.
	void Share(std::string_view text, double start, double length) {
		// In the first bar, "G4 [E5 D5]" gives G4 the start 0 and the length 0.5, then E5 0.5 and
		// D5 0.75, each 0.25 long. Groups within groups divide further in the same way.
		std::vector<std::string_view> items = Split(text);
		double each = length / double(items.size());
		for (std::string_view item : items) {
			if (item[0] == '[') {
				Share(item.substr(1, item.size() - 2), start, each);
			} else {
				_result.words.push_back({item, start, each});
			}
			start += each;
		}
	}

	// Cuts at blanks and brackets of the outermost level only. A group stays one item with its
	// brackets on, for Share to open.
	static std::vector<std::string_view> Split(std::string_view text) {
		std::vector<std::string_view> items;
		std::size_t place = text.find_first_not_of(Blank);
		while (place != text.npos) {
			std::size_t end = place;
			int depth = 0;
			for (; end < text.size(); end++) {
				char c = text[end];
				// A group may follow a word without a blank. The word ends here and the next round
				// begins with the bracket.
				if (c == '[' && depth++ == 0 && end > place) break;
				if (c == ']' && --depth == 0) {
					end++;
					break;
				}
				if (depth < 0) break;
				if (depth == 0 && std::string_view(Blank).find(c) != std::string_view::npos) break;
			}
			// The depth is also 1 after a word that ended at a bracket, so only an item that
			// itself begins with [ can lack its end.
			if (depth != 0 && text[place] == '[') throw std::runtime_error("a [ without its ]: " + std::string(text));
			if (depth < 0) throw std::runtime_error("a ] without its [: " + std::string(text));
			items.push_back(text.substr(place, end - place));
			place = text.find_first_not_of(Blank, end);
		}
		// Read skips blank bars, so only brackets with nothing in them come here.
		if (items.empty()) throw std::runtime_error("an empty [ ]");
		return items;
	}

	std::string_view _text;
	std::size_t _place = 0;
	Words _result;
};

// Takes the tone off the front of the name and leaves the rest to the caller. The result counts
// semitones from C and may leave 0 to 11: Cb is -1, which makes Cb4 the same key as B3.
int ReadTone(std::string_view& name) {
	constexpr std::array<int, 7> steps = {9, 11, 0, 2, 4, 5, 7};
	if (name.empty() || name[0] < 'A' || name[0] > 'G') throw std::runtime_error("no note: " + std::string(name));
	int tone = steps[std::size_t(name[0] - 'A')];
	name.remove_prefix(1);
	for (; !name.empty() && (name[0] == '#' || name[0] == 'b'); name.remove_prefix(1)) tone += name[0] == '#' ? 1 : -1;
	return tone;
}

// The lowest key of a tone that isn't below the given one.
int AtOrAbove(int tone, int lowest) { return lowest + ((tone - lowest) % 12 + 12) % 12; }

struct Chord {
	int root, bass;
	std::vector<int> steps; // above the root
};

Chord ReadChord(std::string_view name) {
	// Step finds 1, 3, 5 and 7 by their place in these lists. That is why "5" has its fifth twice:
	// a pattern's 5 must be in third place, and its 3 then plays the fifth too. In "add9" a 7
	// plays the ninth.
	static const std::map<std::string, std::vector<int>, std::less<>> kinds = {
		{"", {0, 4, 7}},       {"m", {0, 3, 7}},         {"7", {0, 4, 7, 10}},    {"maj7", {0, 4, 7, 11}},
		{"m7", {0, 3, 7, 10}}, {"6", {0, 4, 7, 9}},      {"m6", {0, 3, 7, 9}},    {"sus2", {0, 2, 7}},
		{"sus4", {0, 5, 7}},   {"7sus4", {0, 5, 7, 10}}, {"add9", {0, 4, 7, 14}}, {"madd9", {0, 3, 7, 14}},
		{"dim", {0, 3, 6}},    {"m7b5", {0, 3, 6, 10}},  {"aug", {0, 4, 8}},      {"5", {0, 7, 7}}};
	std::string_view rest = name;
	int root = ReadTone(rest);
	std::size_t slash = rest.find('/');
	auto kind = kinds.find(rest.substr(0, slash));
	if (kind == kinds.end()) throw std::runtime_error("unknown chord: " + std::string(name));
	int bass = root;
	if (slash != rest.npos) {
		std::string_view below = rest.substr(slash + 1);
		bass = ReadTone(below);
	}
	return {root, bass, kind->second};
}

// Moves each tone by itself into the octave from the lowest key up, so the root needn't be at the
// bottom: C from G3 (55) gives 60, 64 and 55. The bass after a slash has no part in it.
std::vector<int> WholeChord(const Chord& chord, int lowest) {
	std::vector<int> keys;
	for (int step : chord.steps) keys.push_back(AtOrAbove(chord.root + step, lowest));
	return keys;
}

// One step of a pattern: "b", "*" or a number.
std::vector<int> Step(const Chord& chord, std::string_view step, int lowest) {
	if (step == "*") return WholeChord(chord, lowest);
	if (step == "b") return {AtOrAbove(chord.bass, lowest)};
	int number = 0;
	for (char c : step) {
		if (c < '0' || c > '9') throw std::runtime_error("no step of a chord: " + std::string(step));
		number = number * 10 + c - '0';
	}
	// Seven steps make an octave and every other one is a tone of the chord. For 10, octave is 1,
	// within is 2 and place is 1: the third, an octave up. For 2, within is 1, so it is refused.
	int octave = (number - 1) / 7, within = (number - 1) % 7;
	std::size_t place = std::size_t(within / 2);
	if (number < 1 || within % 2 || place >= chord.steps.size()) {
		throw std::runtime_error("the chord has no step " + std::string(step));
	}
	// Only the root is fitted to the lowest key; the other tones stack up from there and keep
	// their order.
	return {AtOrAbove(chord.root, lowest) + chord.steps[place] + 12 * octave};
}

// Turns words into notes; keysOf tells what one of the tones joined by + sounds like.
template <class KeysOf>
void AddNotes(Notes& result, const std::vector<Word>& words, KeysOf keysOf) {
	// Whether the last word that wasn't a - made a note. After a rest, or at the very beginning, a
	// - is just more silence.
	bool sounds = false;
	for (const Word& word : words) {
		if (word.text == "-") {
			if (sounds) result.notes.back().length += word.length;
			continue;
		}
		sounds = word.text != ".";
		if (!sounds) continue;
		std::string_view text = word.text;
		Note note{word.start, word.length, {}, text.back() == '!'};
		if (note.accent) text.remove_suffix(1);
		// The <= lets an empty tone through after a + at the end, so that keysOf gets to see it
		// instead of it being dropped.
		for (std::size_t place = 0; place <= text.size();) {
			std::size_t end = std::min(text.find('+', place), text.size());
			std::vector<int> keys = keysOf(text.substr(place, end - place), word);
			note.keys.insert(note.keys.end(), keys.begin(), keys.end());
			place = end + 1;
		}
		result.notes.push_back(std::move(note));
	}
}

}

// The others must be a different object, since notes grows while they are read. Their starts move
// by the bars that were here before, so bars may change only after the loop.
void Notes::Append(const Notes& others) {
	for (Note note : others.notes) {
		note.start += bars;
		notes.push_back(std::move(note));
	}
	bars += others.bars;
}

Notes ReadNotes(std::string_view text) {
	Words words = WordReader(text).Read();
	Notes result{{}, words.bars};
	AddNotes(result, words.words,
			 [](std::string_view tone, const Word&) { return std::vector<int>{tone == "x" ? 0 : ReadKey(tone)}; });
	return result;
}

// The octave is a single digit from 0 to 8 and must end the name. A4 is 9 + 12 * 5 = 69.
int ReadKey(std::string_view name) {
	std::string_view rest = name;
	int tone = ReadTone(rest);
	if (rest.size() != 1 || rest[0] < '0' || rest[0] > '8') {
		throw std::runtime_error("a note needs its octave: " + std::string(name));
	}
	return tone + 12 * (rest[0] - '0' + 1);
}

Notes HoldChords(std::string_view harmony, std::string_view lowest) {
	Words words = WordReader(harmony).Read();
	Notes result{{}, words.bars};
	AddNotes(result, words.words, [from = ReadKey(lowest)](std::string_view chord, const Word&) {
		return WholeChord(ReadChord(chord), from);
	});
	return result;
}

Notes PlayOver(std::string_view harmony, std::string_view pattern, std::string_view lowest) {
	Words chords = WordReader(harmony).Read(), steps = WordReader(pattern).Read();
	if (chords.words.empty() || steps.words.empty()) throw std::runtime_error("nothing to play over");

	std::vector<Word> words;
	// Both texts have words and so at least one bar, which lets this loop end. The last round of
	// the pattern is cut off where the harmony ends.
	for (int bar = 0; bar < chords.bars; bar += steps.bars) {
		for (Word word : steps.words) {
			word.start += bar;
			if (word.start < chords.bars) words.push_back(word);
		}
	}
	Notes result{{}, chords.bars};
	std::size_t chord = 0;
	AddNotes(result, words, [&, from = ReadKey(lowest)](std::string_view step, const Word& word) {
		// The words come in order of time, so the search goes on from the chord found last. The
		// small margin makes up for shares like thirds, whose sums may miss each other by a
		// rounding error.
		for (std::size_t i = chord; i < chords.words.size() && chords.words[i].start < word.start + 1e-6; i++) {
			if (chords.words[i].text != "-") chord = i;
		}
		std::string_view name = chords.words[chord].text;
		// Under a rest of the harmony the note is kept without keys, which gives a following -
		// something to lengthen.
		return name == "." ? std::vector<int>() : Step(ReadChord(name), step, from);
	});
	return result;
}
