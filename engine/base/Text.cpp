/*
 * Works on UTF-8 text and raises errors. Decode is the one place that reads characters: Next,
 * CountCharacters and IsUtf8 step through a text with it, and Append goes the other way, from a
 * character to bytes. Trim and Split copy nothing, so the text they are given must outlive their
 * results.
 */
#include "engine/base/Text.h"

#include <algorithm>
#include <stdexcept>

void Fail(std::string text) { throw std::runtime_error(text); }

namespace Text {
namespace {

// Lies beyond U+10FFFF, so it can't be mistaken for a decoded character, not even for a U+FFFD
// that really stands in the text.
constexpr char32_t Broken = 0xFFFFFFFF;

// Strict: no overlong forms, no surrogates, nothing beyond U+10FFFF.
char32_t Decode(std::string_view text, std::size_t& position) {
	const auto first = static_cast<unsigned char>(text[position++]);
	if (first < 0x80) return first;
	const int more = first >= 0xF0 ? 3 : first >= 0xE0 ? 2 : 1;
	// Refuses stray continuation bytes, 0xC0 and 0xC1, which could only begin overlong forms, and
	// characters cut off by the end. On failure the position has moved by one byte only, so
	// reading resumes at the very next one.
	if (first < 0xC2 || first > 0xF4 || text.size() - position < static_cast<std::size_t>(more)) return Broken;
	// Keeps 5, 4 or 3 bits for 1, 2 or 3 more bytes. E2 82 AC gives 2, then 0x82, then 0x20AC.
	char32_t character = first & (0x3F >> more);
	for (int i = 0; i < more; ++i) {
		const auto next = static_cast<unsigned char>(text[position + i]);
		if ((next & 0xC0) != 0x80) return Broken;
		character = character << 6 | (next & 0x3F);
	}
	const bool overlong = (more == 2 && character < 0x800) || (more == 3 && character < 0x10000);
	if (overlong || character > 0x10FFFF || (character >= 0xD800 && character < 0xE000)) return Broken;
	position += more;
	return character;
}

} // namespace

std::string_view Trim(std::string_view text) {
	constexpr std::string_view blanks = " \t\r\n";
	const std::size_t first = text.find_first_not_of(blanks);
	if (first == std::string_view::npos) return {};
	return text.substr(first, text.find_last_not_of(blanks) - first + 1);
}

std::vector<std::string_view> Split(std::string_view text, char separator) {
	std::vector<std::string_view> parts;
	for (;;) {
		const std::size_t end = text.find(separator);
		parts.push_back(text.substr(0, end));
		if (end == std::string_view::npos) return parts;
		text.remove_prefix(end + 1);
	}
}

std::string Replace(std::string_view text, std::string_view what, std::string_view with) {
	// An empty string would be found at 0 again and again, and the loop would never end.
	if (what.empty()) return std::string(text);
	std::string result;
	for (std::size_t found = text.find(what); found != text.npos; found = text.find(what)) {
		result.append(text.substr(0, found)).append(with);
		// Inserted text isn't searched again: "aaa" with "aa" replaced by "b" gives "ba".
		text.remove_prefix(found + what.size());
	}
	return result.append(text);
}

std::string Lower(std::string_view text) {
	std::string result(text);
	std::ranges::transform(result, result.begin(), [](char c) { return c >= 'A' && c <= 'Z' ? char(c + 32) : c; });
	return result;
}

char32_t Next(std::string_view text, std::size_t& position) {
	const char32_t character = Decode(text, position);
	return character == Broken ? U'\uFFFD' : character;
}

void Append(std::string& text, char32_t c) {
	if (c < 0x80) {
		text += static_cast<char>(c);
	} else if (c < 0x800) {
		// U+00E9 becomes C3 A9: 0xC0 | 3 and 0x80 | 0x29.
		text += {static_cast<char>(0xC0 | c >> 6), static_cast<char>(0x80 | (c & 0x3F))};
	} else if (c < 0x10000) {
		text += {static_cast<char>(0xE0 | c >> 12), static_cast<char>(0x80 | (c >> 6 & 0x3F)),
				 static_cast<char>(0x80 | (c & 0x3F))};
	} else {
		text += {static_cast<char>(0xF0 | c >> 18), static_cast<char>(0x80 | (c >> 12 & 0x3F)),
				 static_cast<char>(0x80 | (c >> 6 & 0x3F)), static_cast<char>(0x80 | (c & 0x3F))};
	}
}

std::size_t CountCharacters(std::string_view text) {
	std::size_t count = 0;
	// An invalid byte counts as one character, just as Next reads it.
	for (std::size_t position = 0; position < text.size(); ++count) Decode(text, position);
	return count;
}

bool IsUtf8(std::string_view text) {
	for (std::size_t position = 0; position < text.size();) {
		if (Decode(text, position) == Broken) return false;
	}
	return true;
}

} // namespace Text
