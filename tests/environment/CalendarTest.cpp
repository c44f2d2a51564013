/*
 * Checks the arithmetic of the game's calendar, where months and days count from zero, and the
 * blending of light by weather. The tests call plain functions and values, without an engine.
 */
#include "game/core/state/GameTime.h"
#include "game/environment/lighting/LightBlends.h"

#include <gtest/gtest.h>

TEST(Calendar, MinutesCarryIntoTheNextYear) {
	const GameTime lastEvening = {0, {3, 27}, {23, 58}};
	// Two minutes reach midnight and three remain; month 3, day 27 is the last of the year, so all
	// the parts carry at once.
	EXPECT_EQ(lastEvening + 5, (GameTime{1, {0, 0}, {0, 3}}));
	EXPECT_EQ((lastEvening + 5) - lastEvening, 5);
	EXPECT_EQ((GameTime{1, {0, 0}, {6, 0}} - GameTime{0, {3, 27}, {6, 0}}), MINUTES_IN_DAY);
}

TEST(Calendar, DatesAndTimesAloneDontWrap) {
	// 2330 is read as 23:30, and without a date to carry into, the hour goes on to 24.
	EXPECT_EQ(TimeInfo(2330) + 60, TimeInfo(24, 30));
	EXPECT_EQ((DateInfo{3, 27} + 1), (DateInfo{4, 0}));
}

TEST(Calendar, TheLastYearComesAgain) {
	GameTime time = {98, {3, 27}, {6, 0}};
	// After year 98 the date returns to its first day while the year stays.
	time.AddDay(1);
	EXPECT_EQ(time, (GameTime{98, {0, 0}, {6, 0}}));
}

TEST(LightBlends, WeathersBlendInTheirOrder) {
	const ByWeather<Color> colors = {.fair = {0, 0, 0}, .rain = {1, 0, 0}, .storm = {0, 1, 0}, .snow = {0, 0, 1}};
	// A storm takes the rain's sky, and leaves rain and snow no say.
	EXPECT_EQ(CalculateWeatherSkyColor(colors, {.rain = 1, .storm = 0.5f, .snow = 1}), (Color{0.5f, 0, 0}));
	// The snows add up, and cover the rain.
	EXPECT_EQ(CalculateAmbientWeatherColor(colors, {.rain = 1, .snow = 0.6f, .blizzard = 0.6f}), colors.snow);
	// The sum is -0.5 and is held at zero, which leaves the fair colour.
	EXPECT_EQ(CalculateAmbientWeatherColor(colors, {.snow = 0.5f, .blizzard = -1}), colors.fair);
	EXPECT_EQ(CalculateMainLightIntensity({.desert = 3}, {.desert = 2}), 3);
	EXPECT_EQ(CalculateWeatherWeatherFloat({.fair = 2, .volcano = 1}, {.volcanoOutSide = 1}), 0);
}

TEST(LightBlends, ARampWithoutLengthIsAStep) {
	EXPECT_EQ(ShaderSmoothStep(0.4f, 0.4f, 0.4f), 0);
	EXPECT_EQ(ShaderSmoothStep(0.5f, 0.25f, 0.3f), 1);
	// The ramp is straight: 1.5 lies a quarter of the way from 1 to 3, where a cubic smoothstep
	// would give 0.15625.
	EXPECT_EQ(ShaderSmoothStep(1, 3, 1.5f), 0.25f);
}
