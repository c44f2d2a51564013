-- The course of each weather through a day: from 6, 8, 17, 19 and 5 o'clock.
local function Course(key, byDay, byNight)
	Row(key) { Schedule = { byDay, byDay, byDay, byNight or byDay, byDay } }
end
local function Sky(weather, environment) return { weather = weather, environment = environment or 'None' } end

Course('None', Sky 'Sunny_01')
Course('SpringSunny', Sky('Sunny_01', 'Spring'))
Course('SummerSunny', Sky('Sunny_01', 'Summer'), Sky('Sunny_01', 'StarryNight'))
Course('AutumnSunny', Sky('Sunny_01', 'Authumn'))
Course('WinterSunny', Sky 'Sunny_01', Sky('Sunny_01', 'StarryNight'))
Course('SpringRainy', Sky 'Rainy_01')
Course('SpringSnow', Sky 'Snow_01')
Course('BadWeather_01', Sky 'Storm_01')
Course('BadWeather_02', Sky 'SnowStorm_01')
Course('Starbloom', Sky 'Sunny_01', Sky('Starbloom_01', 'StarryNight'))
