/*
 * Changes the season at the day's end and finds it again from the date after a load.
 */
#include "game/environment/SeasonController.h"

#include "game/core/state/GameInfo.h"
#include "game/environment/TimeScheduleController.h"

void SeasonController::CheckSeasonChange() {
	const DateInfo date = GameInfo::Instance()->Date();
	if (date._day == 0) ChangeSeason(SeasonId(date._month % SEASONS));
}

void SeasonController::ChangeSeason(SeasonId next) {
	_previousSeason = _currentSeason;
	_currentSeason = next;
	ChangeSeasonFlag = true;
}

void SeasonController::OnLoadFinished() {
	const GameTime now = GameInfo::Instance()->GameTime();
	// At 2:00 on day 0 of month 1 the day hasn't ended yet: (1 + 3) % 4 gives season 0.
	const bool isLastNightOfSeason = now._date._day == 0 && now._time < TimeScheduleController::StartTime;
	_currentSeason = _previousSeason = SeasonId((now._date._month + (isLastNightOfSeason ? SEASONS - 1 : 0)) % SEASONS);
}
