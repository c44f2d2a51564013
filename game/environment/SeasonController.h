#pragma once

#include "game/core/state/GameTime.h"

// Knows the season. It follows the calendar's month, but changes with the day's end, not at midnight.
class SeasonController {
public:
	using SeasonId = DateInfo::SeasonId;
	using enum DateInfo::SeasonId;

	SeasonId Season() const { return _currentSeason; }
	SeasonId PreSeason() const { return _previousSeason; }
	bool ChangeSeasonFlag = false; // the day end that is running has changed the season

	// A step of the day end: begins the next season on a month's first day.
	void CheckSeasonChange();
	void ChangeSeason(SeasonId next);
	void DebugChangeSeason(SeasonId next) { ChangeSeason(next); }
	void ChangeSeasonOnTitle(SeasonId season) { _currentSeason = season; }

	void OnLoadFinished();
	void GoTitle() { *this = {}; }

private:
	SeasonId _currentSeason = Spring;
	SeasonId _previousSeason = Spring;
};
