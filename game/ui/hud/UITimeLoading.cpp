/*
 * Plays the clock forward from the moment of SetUp by the length of a trip, with the drawing
 * methods of UITime. SetUp must come first, because SetProgress counts from the start time it
 * stores. SetEndProgress then starts the animation, which ExUpdate drives through SetProgress.
 */
#include "game/ui/hud/UITimeLoading.h"

#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"

#include <cmath>

COMPONENT(UITimeLoading)

void UITimeLoading::Publish(Publisher& fields) { UITime::Publish(fields); }

void UITimeLoading::SetUp(int32_t hour, int32_t minute) {
	const GameInfo& game = *GameInfo::Instance();
	const auto environment = EnvironmentManager::Instance();
	_dateInfo = game.Date();
	_nextDate = TimeScheduleController::GetNextDay()._date; // by the end the live clock may be there
	_timeInfo = _curTime = game.Time();
	OnDateChange(_dateInfo);
	OnTimeChange(_timeInfo);
	OnWeatherChange();
	TimeZoneChange(environment->TimeZone());
	_moveTime = float(hour * 60 + minute);
	_lerpStart = 0;
}

void UITimeLoading::SetProgress(float progress) {
	// Each call counts from the start of the trip, not from the last call. A start at 23:30, a
	// trip of 60 minutes and progress 0.5 give 1410 + 30 = 1440 minutes: hour 24, so the next date
	// appears with 0:00.
	const int32_t minutes = _timeInfo._hour * 60 + _timeInfo._minute + int32_t(std::floor(_moveTime * progress));
	const int32_t hour = minutes / 60;
	if (hour > 23 && _dateInfo != _nextDate) {
		_dateInfo = _nextDate;
		OnDateChange(_dateInfo);
	}
	_curTime = {hour % 24, minutes % 60};
	TimeZoneChange(TimeScheduleController::GetTimeZoneByHour(_curTime._hour));
	OnTimeChange(_curTime);
}

void UITimeLoading::ExUpdate(float dt) {
	if (!Active) return;
	_lerpTime += dt;
	if (_lerpTime >= ANIMATION_TIME) {
		Active = false;
		// The time is capped so that the last step lands exactly on _lerpEnd.
		_lerpTime = ANIMATION_TIME;
	}
	SetProgress(Lerp(_lerpStart, _lerpEnd, _lerpTime / ANIMATION_TIME));
}

void UITimeLoading::SetEndProgress(float progress) {
	if (progress < 1) return;
	_lerpEnd = progress;
	_lerpTime = 0;
	Active = true;
}
