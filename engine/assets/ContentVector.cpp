/*
 * Turns content values into vectors and colours. Both other functions leave the shape of a list to
 * ReadNumbers, so a wrong count or a named field is refused in one place.
 */
#include "engine/assets/ContentVector.h"

#include "engine/assets/ContentValue.h"
#include "engine/base/Text.h"

#include <charconv>

Vector3 content::ReadVector(const ContentValue& value) {
	Vector4 v = ReadNumbers(value, 3, 3);
	return {v.x, v.y, v.z};
}

Vector4 content::ReadNumbers(const ContentValue& value, std::size_t least, std::size_t most) {
	const std::size_t count = value.items.size();
	// A table with named fields such as {x = 1} is refused too, since only the order of the items
	// tells which number is which.
	if (!value.Is(ContentValue::Kind::Table) || !value.fields.empty() || count < least || count > most) {
		value.Fail(least == most ? Format("{{ {} numbers }} expected", most)
								 : Format("{{ {} to {} numbers }} expected", least, most));
	}
	// Holds four numbers, so `most` may not exceed 4.
	float numbers[4] = {};
	for (std::size_t i = 0; i < count; i++) numbers[i] = float(value.items[i].Number());
	return {numbers[0], numbers[1], numbers[2], numbers[3]};
}

Color content::ReadColor(const ContentValue& value) {
	if (!value.Is(ContentValue::Kind::Text)) {
		Vector4 v = ReadNumbers(value, 3, 4);
		// A missing fourth number would come back as 0, which is why the count decides and alpha
		// becomes 1.
		return {v.x, v.y, v.z, value.items.size() > 3 ? v.w : 1};
	}
	const std::string& text = value.text;
	std::uint32_t bits = 0;
	const char* end = text.data() + text.size();
	// The digits have to be read up to the very end: '#12345G' stops at the G and fails.
	const bool isColor = text.starts_with('#') && (text.size() == 7 || text.size() == 9) &&
						 std::from_chars(text.data() + 1, end, bits, 16).ptr == end;
	if (!isColor) value.Fail("a colour like '#FFCC88' or '#FFCC88FF' expected");
	// Six digits get an opaque alpha: FFCC88 becomes FFCC88FF, so part(24) is 1 and part(0) is 1.
	if (text.size() == 7) bits = bits << 8 | 0xFF;
	auto part = [&](int shift) { return float(bits >> shift & 0xFF) / 255.0f; };
	return {part(24), part(16), part(8), part(0)};
}
