/*
 * Queues flag changes for the end of the day, and saves all flags followed by that queue.
 */
#include "game/core/state/EventFlags.h"

#include "engine/base/Log.h"

void EventFlags::AddChange(int32_t flag, bool on) {
	// Caught here, not at the end of the day, when Set would throw.
	if (flag < 0 || flag >= S_FLAG_SIZE) Fail("there is no event flag {}", flag);
	if (_changeFlags.size() == S_CHANGE_FLAG_SIZE) {
		Log::Warning("event flag {} doesn't change tonight: {} others wait already", flag, S_CHANGE_FLAG_SIZE);
		return;
	}
	_changeFlags.push_back({flag, on});
}

void EventFlags::Clear() {
	_eventFlag.assign(S_FLAG_SIZE, 0);
	_changeFlags.clear();
}

void EventFlags::Fields(SaveFields& fields) {
	for (int32_t& value : _eventFlag) fields.Int(value);
	fields.List(_changeFlags, [&](FlagSet& change) {
		fields.Int(change.Flag, 0, S_FLAG_SIZE - 1);
		fields.Bool(change.On);
	});
	// A longer list isn't refused: it loses what AddChange would have dropped.
	if (_changeFlags.size() > S_CHANGE_FLAG_SIZE) _changeFlags.resize(S_CHANGE_FLAG_SIZE);
}
