/*
 * Turns a content value into a row key: a number passes through without a check against the keys,
 * a name must match one exactly.
 */
#include "game/masterdata/TableKeys.h"

#include "engine/assets/ContentValue.h"

int64_t ReadKey(const ContentValue& value, const TableKey* keys, std::size_t count) {
	if (value.Is(ContentValue::Kind::Number)) return value.Integer();
	for (std::size_t i = 0; i < count; i++) {
		if (keys[i].name == value.Text()) return keys[i].value;
	}
	value.Fail("the table has no row '" + value.text + "'");
}
