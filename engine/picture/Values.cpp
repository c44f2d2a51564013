/*
 * Turns values of content files into colours and vectors, and reports malformed ones through the
 * value's own Fail.
 */
#include "engine/picture/Values.h"

#include "engine/assets/ContentValue.h"

#include <cstdlib>

Color values::ReadColor(const ContentValue& value) {
	if (value.Is(ContentValue::Kind::Table)) {
		Vector4 v = ReadVector(value);
		return {v.x, v.y, v.z, value.items.size() > 3 ? v.w : 1.0f};
	}
	const std::string& text = value.Text();
	char* end = nullptr;
	unsigned long bits = text.starts_with('#') ? std::strtoul(text.c_str() + 1, &end, 16) : 0;
	// The end is still null if the '#' is missing, and points at the first character that isn't
	// hexadecimal. The sizes include the '#'.
	if (!end || *end || (text.size() != 7 && text.size() != 9)) value.Fail("a colour like '#F0C080' expected");
	// Adds full alpha: F0C080 becomes F0C080FF, whose top byte gives a red of 240 / 255.
	if (text.size() == 7) bits = bits << 8 | 0xFF;
	auto part = [&](int shift) { return float(bits >> shift & 0xFF) / 255.0f; };
	return {part(24), part(16), part(8), part(0)};
}

Vector4 values::ReadVector(const ContentValue& value) {
	if (!value.Is(ContentValue::Kind::Table) || value.items.size() > 4) value.Fail("up to four numbers expected");
	float parts[4] = {};
	for (std::size_t i = 0; i < value.items.size(); i++) parts[i] = float(value.items[i].Number());
	return {parts[0], parts[1], parts[2], parts[3]};
}
