#pragma once

#include "game/core/save/SaveFields.h"

#include <vector>

// The 2,048 event flags, which record story and progress. Most are switches, some count. It also holds the changes
// that take effect at the end of the day. GameInfo raises the notice of each change.
class EventFlags {
public:
	static constexpr int32_t S_FLAG_SIZE = 2048;
	static constexpr int32_t S_CHANGE_FLAG_SIZE = 64;

	struct FlagSet {
		int32_t Flag;
		bool On;
	};

	// Throws for a number out of range.
	int32_t Get(int32_t flag) const { return _eventFlag.at(uint32_t(flag)); }
	void Set(int32_t flag, int32_t value) { _eventFlag.at(uint32_t(flag)) = value; }

	// The changes for the end of the day, in their order. There are at most 64; further ones are dropped.
	const std::vector<FlagSet>& Changes() const { return _changeFlags; }
	void AddChange(int32_t flag, bool on);
	void ClearChanges() { _changeFlags.clear(); }

	void Clear();
	void Fields(SaveFields& fields);

private:
	std::vector<int32_t> _eventFlag = std::vector<int32_t>(S_FLAG_SIZE);
	std::vector<FlagSet> _changeFlags;
};
