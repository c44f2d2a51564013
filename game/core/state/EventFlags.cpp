#include "game/core/state/EventFlags.h"

#include "engine/base/Log.h"

void EventFlags::AddChange(int32_t flag, bool on) {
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

void EventFlags::Read(BinaryReader& reader) {
	for (int32_t& value : _eventFlag) value = reader.ReadInt32();
	_changeFlags.clear();
	const int32_t count = reader.ReadInt32();
	if (count < 0) Fail("{} event flags can't change tonight", count);
	for (int32_t i = 0; i < count; i++) {
		const int32_t flag = reader.ReadInt32();
		AddChange(flag, reader.ReadBool());
	}
}

void EventFlags::Write(BinaryWriter& writer) const {
	for (int32_t value : _eventFlag) writer.WriteInt32(value);
	writer.WriteInt32(int32_t(_changeFlags.size()));
	for (const FlagSet& change : _changeFlags) {
		writer.WriteInt32(change.Flag);
		writer.WriteBool(change.On);
	}
}
