local function Odds(sunny, rainy, snow, bad) return { sunny = sunny, rainy = rainy, snow = snow, bad = bad } end

Row 'None' {
	WeatherProbability = { Odds(100, 0, 0, 0), Odds(100, 0, 0, 0), Odds(100, 0, 0, 0), Odds(100, 0, 0, 0) },
}
Row 'Default_01' {
	WeatherProbability = { Odds(70, 27, 0, 3), Odds(76, 18, 0, 6), Odds(68, 28, 0, 4), Odds(58, 0, 38, 4) },
}
Row 'Sunny_Only' {
	WeatherProbability = { Odds(100, 0, 0, 0), Odds(100, 0, 0, 0), Odds(100, 0, 0, 0), Odds(100, 0, 0, 0) },
}
