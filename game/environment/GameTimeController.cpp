#include "game/environment/GameTimeController.h"

#include "engine/base/Text.h"

#include <algorithm>

void GameTimeController::Initialize() {
	_gameTime = {0, {0, 0}, {6, 0}};
	_playTime = 0;
}

void GameTimeController::SetYear(int32_t year) { _gameTime._year = std::min(year, MAX_YEAR); }

void GameTimeController::AddPlayTime(float seconds) { _playTime = std::min(_playTime + seconds, MAX_PLAY_TIME); }

bool GameTimeController::ReadData(BinaryReader& reader) {
	if (reader.ReadInt32() != S_VERSION) return false;
	for (int32_t* value : {&_gameTime._year, &_gameTime._date._month, &_gameTime._date._day, &_gameTime._time._hour,
						   &_gameTime._time._minute}) {
		*value = reader.ReadInt32();
	}
	_playTime = reader.ReadFloat();
	const auto& [year, date, time] = _gameTime;
	auto isIn = [](int32_t value, int32_t end) { return value >= 0 && value < end; };
	if (!isIn(year, MAX_YEAR + 1) || !isIn(date._month, SEASONS) || !isIn(date._day, DAYS_IN_SEASON) ||
		!isIn(time._hour, 24) || !isIn(time._minute, 60) || !(_playTime >= 0 && _playTime <= MAX_PLAY_TIME)) {
		Fail("no clock shows day {} of month {}, {}:{}, after {} seconds of play", date._day, date._month, time._hour,
			 time._minute, _playTime);
	}
	return true;
}

void GameTimeController::WriteData(BinaryWriter& writer) const {
	writer.WriteInt32(S_VERSION);
	for (int32_t value : {_gameTime._year, _gameTime._date._month, _gameTime._date._day, _gameTime._time._hour,
						  _gameTime._time._minute}) {
		writer.WriteInt32(value);
	}
	writer.WriteFloat(PlayTime());
}
