#pragma once

#include "engine/assets/DataAsset.h"
#include "engine/base/Task.h"
#include "game/chara/IDebugCharacter.h"
#include "game/environment/SeasonController.h"
#include "game/environment/TimeScheduleController.h"
#include "masterdata/WeatherParam.h"

#include <optional>

// Remembers how a developer has set up the running game, to set it up so again: after a new start of the
// story, not after a new start of the program. What was never chosen is left as the game has it.
class DebugGameParam : public DataAsset {
public:
	using TimeZoneId = TimeScheduleController::TimeZoneId;

	static void SaveDebugParam();
	static void LoadDebugParam();

	// What is chosen now is remembered by the next save. Of an hour and a part of the day, the later choice counts.
	void SetHour(int hour) { _chosen._hour = hour; }
	void SetTimeZone(TimeZoneId zone) {
		_chosen._timeZone = zone;
		_chosen._hour.reset();
	}
	void SetWeather(WEATHERPARAM::Defs weather) { _chosen._weather = weather; }
	void SetSeason(SeasonController::SeasonId season) { _chosen._season = season; }
	void SetWindSpeed(float speed) { _chosen._windSpeed = speed; }
	void ShowUI(bool isShown) { _chosen._isDipsUI = isShown; }

	static void Publish(Publisher& param);

private:
	struct Choices {
		std::optional<int> _hour;
		std::optional<TimeZoneId> _timeZone;
		std::optional<WEATHERPARAM::Defs> _weather;
		std::optional<SeasonController::SeasonId> _season;
		std::optional<float> _windSpeed;
		std::optional<bool> _isDipsUI;
	};

	void SaveDebugParamImpl();
	void LoadDebugParamImpl();
	void LoadEnvironment() const;
	Task<> LoadPlayerDebugParam();

	bool _ignoreBreakDown = false;
	bool _lockWeather = false;
	bool _lockTime = false;
	bool _isDipsDebugInfo = true;
	std::optional<chara::DebugCharacterParam> _dbgPlayerParam;
	Choices _chosen, _saved;
};
