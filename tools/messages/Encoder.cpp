/*
 * Turns one written text into message bytes in a single pass. Plain characters are copied, a
 * doubled opening brace becomes one, and a code in braces goes to EncodeCode, which picks the form
 * of its parameters by the kind of code. The helpers fail with half a sentence, and Encode puts
 * the code before it, so the writer sees which one is wrong.
 */
#include "tools/messages/Encoder.h"

#include <charconv>
#include <exception>

#include "engine/base/EnumNames.h"
#include "engine/base/Text.h"
#include "game/services/message/MsgCode.h"
#include "tools/tables/Schema.h"

using Msg::MsgCode;
using Msg::MsgParameters;

namespace {

constexpr std::size_t MOST_BYTES = 511; // of a whole text,
constexpr std::size_t MOST_LABEL = 64;  // of a label
constexpr std::size_t MOST_VARIANT = 63;

// Lowest byte first: 300 in two bytes is 2C 01.
std::string Number(uint32_t value, int bytes) {
	std::string out;
	for (int i = 0; i < bytes; i++) out += char(value >> 8 * i);
	return out;
}

// Two zero bytes, the text, and a closing zero, so "Ja" takes five bytes. The limit counts the
// text alone.
std::string Terminated(std::string_view text, std::size_t most) {
	if (text.empty()) Fail("lacks a text");
	if (text.size() > most) Fail("has a text of {} bytes, and {} is the most", text.size(), most);
	return Number(0, 2) + std::string(text) + '\0';
}

// Takes the part before the separator, or all when there is none.
std::string_view TakePart(std::string_view& rest, char separator) {
	// Without a separator the end is the size of the rest, and the rest becomes empty. From "3
	// hen|hens" a space takes "3" and leaves "hen|hens".
	const std::size_t end = std::min(rest.find(separator), rest.size());
	const std::string_view part = rest.substr(0, end);
	rest.remove_prefix(std::min(end + 1, rest.size()));
	return part;
}

uint32_t ParseNumber(std::string_view text, int base, uint32_t most) {
	uint32_t value = 0;
	// Parsing stops quietly at the first character that is no digit, so the end must be checked as
	// well: "12x" is refused, and so are "-1" and a number too large for 32 bits.
	const auto [rest, error] = std::from_chars(text.begin(), text.end(), value, base);
	if (text.empty() || error != std::errc() || rest != text.end() || value > most)
		Fail("wants a number, not '{}'", text);
	return value;
}

}

std::string Encoder::Encode(std::string_view text, const std::function<void(std::string_view)>& contains) const {
	if (!Text::IsUtf8(text)) Fail("it isn't UTF-8");
	std::string out;
	while (!text.empty()) {
		const char c = text[0];
		text.remove_prefix(1);
		if (c == '{' && text.starts_with('{')) {
			out += '{';
			text.remove_prefix(1);
		} else if (c == '{') {
			const std::size_t end = text.find('}');
			if (end == text.npos) Fail("a brace isn't closed");
			const std::string_view code = text.substr(0, end);
			try {
				out += EncodeCode(code, contains);
			} catch (const std::exception& error) {
				Fail("{{{}}} {}", code, error.what());
			}
			text.remove_prefix(end + 1);
		} else if (c == '\n') {
			out += '\r';
		} else if (uint8_t(c) < ' ') {
			// The test is made on an unsigned byte, since the bytes of an umlaut would count as
			// negative where char is signed, and be refused.
			Fail("it has a character {}, which isn't text", int(c));
		} else {
			out += c;
		}
	}
	// Counted after encoding, so codes weigh as much as they take in the file, not as they are
	// written.
	if (out.size() > MOST_BYTES) Fail("it takes {} bytes, and {} is the most", out.size(), MOST_BYTES);
	return out;
}

std::string Encoder::EncodeCode(std::string_view rest, const std::function<void(std::string_view)>& contains) const {
	MsgCode code{};
	if (!ParseEnumName(TakePart(rest, ' '), code)) Fail("isn't a code");
	// The byte 0xFF doesn't occur in UTF-8, so a code can't be mistaken for text.
	std::string out{char(0xFF), char(code)};
	switch (ParametersOf(code)) {
	case MsgParameters::None:
		if (!rest.empty()) Fail("takes nothing");
		return out;
	case MsgParameters::Color:
		return out + Number(ColorOf(rest), 4);
	case MsgParameters::Number:
		return out + Number(ParseNumber(rest, 10, 65535), 2);
	case MsgParameters::Text: {
		const std::string_view table = code == MsgCode::key_action      ? "MsgKeyActionParam"
									   : code == MsgCode::quest_elapsed ? "ElapsedDayFlag"
																		: "";
		if (!table.empty() && !_tables.Find(table)->values.contains(rest)) Fail("names no row of {}", table);
		if (code == MsgCode::arg_table) contains(rest);
		return out + Terminated(rest, code == MsgCode::ruby ? MOST_VARIANT : MOST_LABEL);
	}
	case MsgParameters::NumberAndVariants:
		out += Number(ParseNumber(TakePart(rest, ' '), 10, 65535), 2);
		[[fallthrough]];
	case MsgParameters::Variants: {
		// A number and its word are two words.
		const std::string space = code == MsgCode::plural ? " " : "";
		if (rest.find('|') == rest.npos || rest.find('|') != rest.rfind('|'))
			Fail("wants two texts with a | between them");
		// For a plural, "hen|hens" becomes " hen" and " hens". The added space counts towards the
		// limit, which leaves 62 bytes for the word.
		out += Terminated(space + std::string(TakePart(rest, '|')), MOST_VARIANT);
		return out + Terminated(space + std::string(rest), MOST_VARIANT);
	}
	}
	return out;
}

unsigned Encoder::ColorOf(std::string_view name) const {
	const auto known = _colors.find(std::string(name));
	std::string_view digits = known == _colors.end() ? name : known->second;
	if (!digits.starts_with('#') || (digits.size() != 7 && digits.size() != 9)) Fail("names no colour");
	digits.remove_prefix(1);
	const uint32_t value = ParseNumber(digits, 16, UINT32_MAX);
	// Six digits get full opacity: #FF8000 becomes FF8000FF. Eight already carry their own.
	return digits.size() == 8 ? value : value << 8 | 0xFF;
}
