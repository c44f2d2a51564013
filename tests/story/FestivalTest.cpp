/*
 * Takes each of the four festivals through its day: announced, joined by walking into its middle,
 * left on foot, by a journey or by its end. Each test runs once per row of the table at the end,
 * which gives the festival's flag, hours and places. The game starts outside on day 24 of the
 * season, and IsUnderWay tells from the flags whether the player is taking part.
 */
#include "engine/base/Text.h"
#include "engine/world/SceneObject.h"
#include "engine/world/World.h"
#include "game/environment/EnvironmentManager.h"
#include "game/field/PartMapManager.h"
#include "game/player/PlayerManager.h"
#include "masterdata/AreaType.h"
#include "masterdata/FastTravelKeys.h"
#include "tests/story/StoryPlayer.h"

#include <gtest/gtest.h>

namespace {

using Device = Playtester::Device;

// The first is set along with the flag of whichever festival is on; the second belongs to
// BigBangSupper.
constexpr int CELEBRATING = 630, ROCKETS_ARE_FIRED = 633;

// The hours from and till are full hours of the day. Outside must lie beyond the festival's bounds
// and middle within them, because walking between the two is what joins and leaves it.
struct Festival {
	const char *name, *season;
	int flag, from, till;
	Vector3 outside, middle;
	const char* guest; // who stands in the open
};

// Also gives the tests their names through PrintToStringParamName, so a name must be unique and
// made of letters, digits or underscores.
void PrintTo(const Festival& festival, std::ostream* out) { *out << festival.name; }

class Festivals : public testing::TestWithParam<Festival> {
protected:
	// Takes minutes since midnight: a festival from 10 on that is to start five minutes early
	// gives 595, which becomes 9:55.
	static std::string Words(int minute) {
		const Festival& festival = GetParam();
		return Format("{},day=24,{}:{},at={}/{},flag=201,flag=321,flag=355", festival.season, minute / 60, minute % 60,
					  festival.outside.x, festival.outside.z);
	}
	// Each call also checks that the common flag agrees with the festival's own, whichever answer
	// the test expects.
	static bool IsUnderWay() {
		const bool isOn = StoryPlayer::Game().GetEventFlag(GetParam().flag);
		EXPECT_EQ(StoryPlayer::Game().GetEventFlag(CELEBRATING), isOn);
		return isOn;
	}
	static void SetClock(int hour, int minute) {
		EnvironmentManager::Instance()->TimeSchedule().SetCurrentTime(hour, minute);
	}
};

TEST_P(Festivals, IsAnnouncedJoinedLeftAndJoinedAgainUntilItsEnd) {
	const Festival& festival = GetParam();
	StoryPlayer game(Device::Touch, Words(festival.from * 60 - 5));
	EXPECT_TRUE(game.Shows("Decorations"));
	game.WaitUntil("it is announced", StoryPlayer::IsInEvent);
	game.Listen();
	EXPECT_FALSE(IsUnderWay());

	game.Walk(festival.middle, 2);
	ASSERT_TRUE(IsUnderWay());
	game.Seconds(1);
	game.Snapshot();
	// The player wears the hat on HatDay and at no other festival.
	EXPECT_EQ(PlayerManager::Instance()->PlayerObject()->Find("OnHatDay")->Find("Hat")->IsActive(),
			  std::string_view(festival.name) == "HatDay");
	EXPECT_FALSE(game.Shows("Pell")) << "she is a guest, and not there twice";
	game.Approach(Format("Guest{}", festival.guest));
	game.Listen();

	game.Walk(festival.outside, 1);
	EXPECT_FALSE(IsUnderWay());
	EXPECT_FALSE(game.Shows("GuestPell"));
	// Measures the way back in. If the opening scene were played again, it would take longer than
	// twelve seconds.
	const double left = game.Now();
	game.Walk(festival.middle, 2);
	ASSERT_TRUE(IsUnderWay());
	EXPECT_LT(game.Now() - left, 12) << "the opening scene is played once";

	// Two minutes before the end, 17:58 for a festival till 18, so that the closing is reached by
	// the clock itself.
	SetClock(festival.till - 1, 58);
	game.WaitUntil("it ends", StoryPlayer::IsInEvent);
	game.Listen();
	EXPECT_FALSE(IsUnderWay());
	// Going out and in again would join a festival that is still on, so this shows that it is
	// really over.
	game.Walk(festival.outside, 1);
	game.Walk(festival.middle, 2);
	EXPECT_FALSE(IsUnderWay());
}

TEST_P(Festivals, EndsWithAJourneyAndWithTheDay) {
	const Festival& festival = GetParam();
	StoryPlayer game(Device::Pad, Words(festival.from * 60 + 30));
	game.Skips = true;
	game.Listen();
	game.Walk(festival.middle, 2);
	ASSERT_TRUE(IsUnderWay());
	EXPECT_EQ(StoryPlayer::Game().GetEventFlag(ROCKETS_ARE_FIRED), std::string_view(festival.name) == "BigBangSupper");
	// Leaves by a journey and not on foot, which has to clear the flags just the same.
	PartMapManager::Instance()->RequestFastTravel(FASTTRAVEL::Ft_Area_001_03);
	game.Listen();
	EXPECT_FALSE(IsUnderWay());

	game.Walk(festival.middle, 2);
	// The journey takes time of day, so the festival may be over on return. Either outcome is
	// accepted.
	ASSERT_TRUE(IsUnderWay() || game.Game().Time()._hour >= festival.till);
	// Fixed before the day ends, so that the wait for Eskil out of doors doesn't depend on chance
	// weather.
	game.Game().RegisterFixedWeather(1, AREATYPE::Default, WEATHERID::Sunny);
	EnvironmentManager::Instance()->FinishToday();
	game.SitThroughTheNight();
	EXPECT_FALSE(IsUnderWay());
	EXPECT_FALSE(game.Shows("Decorations"));
	EXPECT_FALSE(StoryPlayer::Game().GetEventFlag(ROCKETS_ARE_FIRED));
	SetClock(10, 0);
	game.Walk({-46, 0.6f, 46}, 2);
	game.WaitUntil("the village is out of doors again", [] { return bool(World::FindObject("Eskil")); });
}

INSTANTIATE_TEST_SUITE_P(
	, Festivals,
	testing::Values(Festival{"HatDay", "Spring", 371, 10, 18, {31, 2, 4}, {30, 2, 17}, "Winnie"},
					Festival{"BigBangSupper", "Summer", 372, 19, 23, {-12, 0.6f, 46}, {-26, 0.6f, 46.4f}, "Toni"},
					Festival{"TheWeighing", "Autumn", 373, 10, 18, {-28, 2, -1.5f}, {-43, 2, -2}, "Toni"},
					Festival{"SnowNeighbours", "Winter", 374, 17, 23, {-46, 2, 22}, {-59, 2, 26}, "Toni"}),
	testing::PrintToStringParamName());

} // namespace
