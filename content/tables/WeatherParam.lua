Row 'Sunny_01' { category = 'Sunny', icon = 0, wind_speed = 1, air_flow = 0.3, cloud = 0.2, change_time = 2 }
Row 'Rainy_01' { category = 'Rainy', icon = 1, wind_speed = 1.5, air_flow = 0.4, cloud = 0.8, rain = 1, rain_eff = 1, change_time = 2 }
Row 'Snow_01' { category = 'Snow', icon = 2, wind_speed = 0.8, air_flow = 0.2, cloud = 0.8, snow = 1, snow_eff = 1, change_time = 2 }
Row 'Storm_01' { category = 'BadWeather', icon = 3, wind_speed = 4, air_flow = 1, cloud = 1, storm = 1, storm_eff = 1, change_time = 2 }
Row 'SnowStorm_01' { category = 'BadWeather', icon = 4, wind_speed = 4, air_flow = 1, cloud = 1, snow_storm = 1, snow_storm_eff = 1, change_time = 2 }
Row 'Starbloom_01' { category = 'Starbloom', wind_speed = 0.5, air_flow = 0.2, starbloom = 1, starbloom_eff = 1, change_time = 2 }
Row 'Spring' { spring = 1 }
Row 'Summer' { summer = 1 }
Row 'Authumn' { authumn = 1 }
