#pragma once

#include "engine/base/OrderedMap.h"
#include "engine/world/Publish.h"

#include <algorithm>
#include <vector>

// A map that components can publish. Content gives it as two lists of the same length:
//
//	animals = { keyData = {1, 2}, valueData = { { name = 'Bea' }, { name = 'Mo' } } }
//
// If one list is longer, its rest is ignored. Of two equal keys, the later one counts.
template <class TKey, class TValue>
class SerializedDictionary : public OrderedMap<TKey, TValue> {};

template <class TKey, class TValue>
void ReadField(const ContentValue& value, SerializedDictionary<TKey, TValue>& field, ContentReader& reader) {
	struct Lists {
		std::vector<TKey> keyData;
		std::vector<TValue> valueData;
		static void Publish(Publisher& lists) {
			lists.Required("keyData", &Lists::keyData);
			lists.Required("valueData", &Lists::valueData);
		}
	} lists;
	ReadField(value, lists, reader);
	field.Clear();
	for (std::size_t i = 0; i < std::min(lists.keyData.size(), lists.valueData.size()); i++) {
		field.Set(lists.keyData[i], lists.valueData[i]);
	}
}
