local function Season(fair, bad)
	return { sunny = fair, rainy = 'SpringRainy', snow = 'SpringSnow', bad = bad, starbloom = 'Starbloom' }
end

Row 'Default' {
	area_type = 'Default',
	Weather = {
		Season('SpringSunny', 'BadWeather_01'),
		Season('SummerSunny', 'BadWeather_01'),
		Season('AutumnSunny', 'BadWeather_01'),
		Season('WinterSunny', 'BadWeather_02'),
	},
}
