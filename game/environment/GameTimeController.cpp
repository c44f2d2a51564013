#include "game/environment/GameTimeController.h"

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
