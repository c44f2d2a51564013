-- The weathers. Wind and amounts go from 0 to 1. A storm's own sound is that of the area's bad weather.
local function Weather(key, fields)
	fields.change_time = 2
	Row(key)(fields)
end

Weather('Sunny_01', { category = 'Sunny', icon = 0, wind_speed = 0.15, cloud = 0.42 })
Weather('Rainy_01',
	{ category = 'Rainy', icon = 1, wind_speed = 0.25, cloud = 0.9, rain = 1, rain_eff = 1, sound_id = 'ENV_003' })
Weather('Snow_01',
	{ category = 'Snow', icon = 2, wind_speed = 0.12, cloud = 0.88, snow = 1, snow_eff = 1, sound_id = 'ENV_005' })
Weather('Storm_01', {
	category = 'BadWeather', icon = 3, wind_speed = 0.9, air_flow = 1, cloud = 1, storm = 1, storm_eff = 1,
	sound_id = 'ENV_003',
})
Weather('SnowStorm_01', {
	category = 'BadWeather', icon = 4, wind_speed = 1, air_flow = 1, cloud = 1, snow = 1, snow_storm = 1,
	snow_storm_eff = 1, sound_id = 'ENV_002',
})
Weather('Starbloom_01',
	{ category = 'Starbloom', wind_speed = 0.1, cloud = 0.15, starbloom = 1, starbloom_eff = 1, sound_id = 'ENV_017' })

-- What the seasons add to fair weather.
Weather('Spring', { spring = 1 })
Weather('Summer', { summer = 1 })
Weather('Authumn', { authumn = 1 })
Weather('StarryNight', { shooting_star = 1 })
