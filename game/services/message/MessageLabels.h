#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Msg {

// Which text a label names. The build numbers the texts; code names those that it needs by MsgId.
class MessageLabels {
public:
	MessageLabels(); // reads the list that the build has made

	int IdOf(std::string_view label) const; // 0 for an unknown label
	std::string_view LabelOf(int id) const; // empty for an unknown id

private:
	struct Entry {
		std::string_view label;
		int id;
	};
	std::string _file;
	std::vector<Entry> _entries; // sorted by label
};

} // namespace Msg
