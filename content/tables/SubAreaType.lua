local snowFalls = { sunny = 'SpringSunny', rainy = 'SpringRainy', snow = 'SpringSnow', bad = 'BadWeather_02', starbloom = 'Starbloom' }
local rainFalls = { sunny = 'SpringSunny', rainy = 'SpringRainy', snow = 'SpringSnow', bad = 'BadWeather_01', starbloom = 'Starbloom' }

Row 'Default' { area_type = 'Default', Weather = { rainFalls, rainFalls, rainFalls, snowFalls } }
