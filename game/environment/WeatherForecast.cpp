#include "game/environment/WeatherForecast.h"

#include "game/masterdata/TableAccessor.h"

#include "masterdata/CalenderScheduleParam.h"

#include <algorithm>

void WeatherForecast::Initialize() {
	Weather = {};
	PreWeather = {};
	SpecialDayInfoAdditional.Clear();
	SpecialDayInfo.clear();
	int row = 0;
	for (const CALENDERSCHEDULEPARAM& entry : *TableAccessor::CalenderScheduleParam()) {
		if (entry.fix_weather[0].area != 0) SpecialDayInfo.try_emplace(uint32_t(entry.day + 100 * entry.month), row);
		row++;
	}
}

WEATHERID::Defs WeatherForecast::Get(uint32_t area, int day) const {
	return day < 0 || day >= WEATHER_SAVE_DAYS ? WEATHERID::Sunny : Weather[day]._weather[AreaIndex(area)];
}

WEATHERID::Defs WeatherForecast::GetYesterday(uint32_t area) const { return PreWeather._weather[AreaIndex(area)]; }

void WeatherForecast::Add(const WeatherInfo& weather) {
	PreWeather = Weather.front();
	std::shift_left(Weather.begin(), Weather.end(), 1);
	Weather.back() = weather;
}

void WeatherForecast::Fix(DateInfo today, int n, uint32_t area, WEATHERID::Defs weather) {
	if (n < 0) Fail("the weather {} days ago can't be changed", -n);
	if (n < WEATHER_SAVE_DAYS) {
		Weather[n]._weather[AreaIndex(area)] = weather;
		return;
	}
	if (SpecialDayInfoAdditional.Count() == ADDITIONAL_SPECIAL_DAY_NUM) return;
	// The last day of a season is written as day 0 of the next one.
	const int day = today._day + n + 1;
	const int key =
		day < DAYS_IN_SEASON ? day + 100 * today._month : day % DAYS_IN_SEASON + 100 * ((today._month + 1) % SEASONS);
	AreaWeathers& areas = SpecialDayInfoAdditional.GetOrAdd(uint32_t(key));
	if (!areas.Contains(area)) areas.Add(area, weather);
}

void WeatherForecast::Read(BinaryReader& reader) {
	auto readWeather = [&] {
		const int32_t weather = reader.ReadInt32();
		if (weather < 0 || weather >= WEATHERID::End) Fail("there is no weather {}", weather);
		return WEATHERID::Defs(weather);
	};
	for (WeatherInfo& day : Weather) day._weather = {readWeather()};
	PreWeather._weather = {readWeather()};
	SpecialDayInfoAdditional.Clear();
	const int32_t dates = reader.ReadInt32();
	if (dates < 0 || dates > ADDITIONAL_SPECIAL_DAY_NUM) Fail("{} days can't have a fixed weather", dates);
	for (int32_t i = 0; i < dates; i++) {
		const uint32_t date = reader.ReadUInt32();
		const int32_t count = reader.ReadInt32();
		if (count < 0) Fail("{} areas can't have a fixed weather", count);
		AreaWeathers areas;
		for (int32_t j = 0; j < count; j++) {
			const uint32_t area = reader.ReadUInt32();
			areas.Add(area, readWeather());
		}
		SpecialDayInfoAdditional.Set(date, std::move(areas));
	}
}

void WeatherForecast::Write(BinaryWriter& writer) const {
	for (const WeatherInfo& day : Weather) {
		for (WEATHERID::Defs weather : day._weather) writer.WriteInt32(weather);
	}
	for (WEATHERID::Defs weather : PreWeather._weather) writer.WriteInt32(weather);
	writer.WriteInt32(SpecialDayInfoAdditional.Count());
	for (const auto& [date, areas] : SpecialDayInfoAdditional) {
		writer.WriteUInt32(date);
		writer.WriteInt32(areas.Count());
		for (const auto& [area, weather] : areas) {
			writer.WriteUInt32(area);
			writer.WriteInt32(weather);
		}
	}
}
