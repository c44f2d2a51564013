/*
 * Reads the list of labels and ids into one string, keeps entries that point into it, and answers
 * searches in both directions. IdOf halves the list at each step and so relies on the lines being
 * sorted by label, while LabelOf goes through the entries one by one.
 */
#include "game/services/message/MessageLabels.h"

#include "engine/assets/Assets.h"
#include "engine/base/Text.h"

#include <algorithm>
#include <charconv>

namespace Msg {

// A line each, "UI_YES 11253", in the order of the labels.
MessageLabels::MessageLabels() : _file(Assets::Text("Assets/Intermediates/message/MsgId.txt")) {
	_entries.reserve(std::size_t(std::count(_file.begin(), _file.end(), '\n')));
	const char* const end = _file.data() + _file.size();
	for (const char* line = _file.data(); line < end;) {
		const char* space = std::find(line, end, ' ');
		// The label is a view into _file, so _file must stay unchanged and where it is.
		Entry entry{std::string_view(line, std::size_t(space - line)), 0};
		// Without a space there is nothing to parse, which from_chars reports as an error.
		const auto [rest, error] = std::from_chars(space == end ? end : space + 1, end, entry.id);
		if (error != std::errc()) Fail("the list of messages is broken at {}", entry.label);
		_entries.push_back(entry);
		// Steps over the single character that ends the line.
		line = rest + 1;
	}
}

int MessageLabels::IdOf(std::string_view label) const {
	const auto entry = std::lower_bound(_entries.begin(), _entries.end(), label,
										[](const Entry& entry, std::string_view label) { return entry.label < label; });
	return entry != _entries.end() && entry->label == label ? entry->id : 0;
}

std::string_view MessageLabels::LabelOf(int id) const {
	const auto entry =
		std::find_if(_entries.begin(), _entries.end(), [id](const Entry& entry) { return entry.id == id; });
	return entry == _entries.end() ? std::string_view() : entry->label;
}

} // namespace Msg
