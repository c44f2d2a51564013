/*
 * Keeps the saved clock and the play time within their limits, and checks both when a save is
 * read.
 */
#include "game/environment/GameTimeController.h"

#include <algorithm>

void GameTimeController::Initialize() {
	_gameTime = {0, {0, 0}, {6, 0}};
	_playTime = 0;
}

void GameTimeController::SetYear(int32_t year) { _gameTime._year = std::min(year, MAX_YEAR); }

void GameTimeController::AddPlayTime(float seconds) { _playTime = std::min(_playTime + seconds, MAX_PLAY_TIME); }

void GameTimeController::Fields(SaveFields& fields) {
	fields.Version(S_VERSION);
	fields.Int(_gameTime._year, 0, MAX_YEAR);
	fields.Int(_gameTime._date._month, 0, SEASONS - 1);
	fields.Int(_gameTime._date._day, 0, DAYS_IN_SEASON - 1);
	fields.Int(_gameTime._time._hour, 0, 23);
	fields.Int(_gameTime._time._minute, 0, 59);
	// Saved in single precision through a copy. Writing it back only when reading keeps the finer
	// running value from being rounded by each save.
	float playTime = PlayTime();
	fields.Float(playTime);
	fields.Require(playTime >= 0 && playTime <= MAX_PLAY_TIME);
	if (fields.IsReading()) _playTime = playTime;
}
