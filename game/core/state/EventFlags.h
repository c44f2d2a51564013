#pragma once

#include "game/core/save/SaveFields.h"

#include <vector>

// The game's memory of story and progress: 2,048 numbers. Most are switches, some count. Beside them
// wait the changes that are due at the end of the day. GameInfo tells the world what changes here.
class EventFlags {
public:
	static constexpr int32_t S_FLAG_SIZE = 2048;
	static constexpr int32_t S_CHANGE_FLAG_SIZE = 64;

	struct FlagSet {
		int32_t Flag;
		bool On;
	};

	// A flag number out of range throws.
	int32_t Get(int32_t flag) const { return _eventFlag.at(uint32_t(flag)); }
	void Set(int32_t flag, int32_t value) { _eventFlag.at(uint32_t(flag)) = value; }

	// What waits for the end of the day, first come first. The 65th change is dropped.
	const std::vector<FlagSet>& Changes() const { return _changeFlags; }
	void AddChange(int32_t flag, bool on);
	void ClearChanges() { _changeFlags.clear(); }

	void Clear();
	void Fields(SaveFields& fields);

private:
	std::vector<int32_t> _eventFlag = std::vector<int32_t>(S_FLAG_SIZE);
	std::vector<FlagSet> _changeFlags;
};
