-- The same weather from morning to night.
local function AllDay(key, weather)
	local time = { weather = weather, environment = 'None' }
	Row(key) { Schedule = { time, time, time, time, time } }
end

AllDay('None', 'Sunny_01')
AllDay('SpringSunny', 'Sunny_01')
AllDay('SpringRainy', 'Rainy_01')
AllDay('SpringSnow', 'Snow_01')
AllDay('BadWeather_01', 'Storm_01')
AllDay('BadWeather_02', 'SnowStorm_01')
AllDay('Starbloom', 'Starbloom_01')
