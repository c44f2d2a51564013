#pragma once

#include "game/core/save/SavedState.h"
#include "game/core/state/GameTime.h"

// The saved clock: what time it is in the village, and how long the player has played.
class GameTimeController : public SavedState {
public:
	static constexpr int32_t S_VERSION = 1;
	static constexpr int32_t MAX_YEAR = 98;
	static constexpr double MAX_PLAY_TIME = 3599999; // one second less than a thousand hours

	void Initialize();

	const ::GameTime& GameTime() const { return _gameTime; }
	void SetYear(int32_t year);
	void SetDate(int32_t month, int32_t day) { _gameTime._date = {month, day}; }
	void SetTime(int32_t hour, int32_t minute) { _gameTime._time = {hour, minute}; }

	float PlayTime() const { return float(_playTime); } // in seconds
	void AddPlayTime(float seconds);

private:
	void Fields(SaveFields& fields) override;

	::GameTime _gameTime;
	double _playTime = 0; // single precision would lose single frames after some days of play
};
