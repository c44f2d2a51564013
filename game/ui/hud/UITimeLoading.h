#pragma once

#include "game/core/state/GameTime.h"
#include "game/ui/hud/UITime.h"

// The clock of the mine's loading screen: it runs to the time at which the player arrives.
class UITimeLoading : public UITime {
public:
	bool Active = false; // the clock is running

	void SetUp(int32_t hour, int32_t minute); // the duration of the trip
	void SetProgress(float progress);
	void SetEndProgress(float progress);
	void ExUpdate(float dt);

	void OnStart() override {} // the live clock has nothing to say here
	void OnEnable() override {}
	static void Publish(Publisher& fields);

private:
	static constexpr float ANIMATION_TIME = 1.5f;

	float _moveTime = 0; // in minutes
	DateInfo _dateInfo;  // the date that is shown
	DateInfo _nextDate;
	TimeInfo _timeInfo; // time at the start of the trip
	TimeInfo _curTime;
	float _lerpTime = 0;
	float _lerpStart = 0;
	float _lerpEnd = 0;
};
