/*
 * Plays the game through its clock and the end of its days: how time runs and is held, when a day
 * ends, at what hour the player wakes, and what a night changes in date, weather, season and
 * cooking. A test starts a PlayedGame from a line of start words and sets the clock. It then
 * either lets midnight come by itself and calls AwaitMorning, or starts the night's task directly
 * and passes it to SitThrough. Game holds the date and time that are saved, while Clock drives the
 * world, and the two can differ during a night.
 */
#include "engine/input/ScriptedInput.h"
#include "game/barn/AnimalData.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/core/debug/IDebugRoot.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/EnvironmentParam.h"
#include "game/environment/weather/WeatherController.h"
#include "game/event/EventManager.h"
#include "game/field/PartMapManager.h"
#include "game/player/PlayerInfo.h"
#include "game/production/CookingInfo.h"
#include "game/services/scene/SceneChanger.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "masterdata/AreaType.h"
#include "masterdata/CharacterParamKeys.h"
#include "masterdata/CookingParamKeys.h"
#include "masterdata/EventFlag.h"
#include "tests/PlayedGame.h"

#include <gtest/gtest.h>

#include <array>

namespace {

// These dereference the singletons, so the tests build their PlayedGame before using them.
GameInfo& Game() { return *GameInfo::Instance(); }
EnvironmentManager& Environment() { return *EnvironmentManager::Instance(); }
TimeScheduleController& Clock() { return Environment().TimeSchedule(); }

// Closes whatever the night and the morning show, until the task is done.
void SitThrough(PlayedGame& game, Delegate<bool()> isOver) {
	// Confirm is pressed only after a wait in which the night didn't end, 40 times at most, so a
	// night that hangs fails instead of running for ever.
	for (int tries = 0; tries < 40 && !game.Within(1, isOver); tries++) game.Confirm();
	// A failed ASSERT leaves only this helper; the calling test goes on.
	ASSERT_TRUE(isOver());
}

void SitThrough(PlayedGame& game, Task<> task) {
	SitThrough(game, [&] { return task.IsDone(); });
	task.await_resume();
}

void AwaitMorning(PlayedGame& game) {
	// The start of the day's end has to be seen first, because before midnight the conditions
	// below may already hold and the wait would be over at once.
	game.WaitUntil("the day ends", [] { return Environment().IsRunningOnDayFinishTask(); });
	SitThrough(game, [] {
		return !Environment().IsRunningOnDayFinishTask() && !evet::EventManager::Instance()->EventIsRunning() &&
			   !AlwaysOnDisplayUIContainer::FadeManager().IsBlackout();
	});
}

// The words follow the room's name, so 10:00 becomes Ft_my_room_01,10:00.
FieldStart AtHome(std::string words) { return FieldStart::Parse("Ft_my_room_01," + words); }

}

TEST(Clock, IsSetToEveryMinuteExactly) {
	PlayedGame game(AtHome("10:00"));
	for (int minutes = 0; minutes < MINUTES_IN_DAY; minutes++) {
		const TimeInfo time = TimeInfo() + minutes;
		Clock().SetCurrentTime(time._hour, time._minute);
		ASSERT_EQ(Game().Time(), time) << time.ToString();
	}
	// Setting the clock moves the time alone, even through the hours after midnight.
	EXPECT_EQ(Game().Date(), DateInfo());
}

TEST(Clock, RunsAnHourInFiftySecondsUnlessSomebodyHoldsIt) {
	PlayedGame game(AtHome("10:00"));
	Clock().SetCurrentTime(10, 0);
	// 501 frames of 0.1 make 50.1 seconds, one frame more than the hour needs, so that rounding
	// can't leave the clock at 10:59.
	game.Frames(501, 0.1f);
	EXPECT_EQ(Game().Time(), TimeInfo(11, 0));

	Environment().SetActiveTimeElapsed(TimeLockId::UI, false);
	// Three seconds would be more than three minutes of the game, enough to show if the lock
	// didn't hold.
	game.Frames(30, 0.1f);
	Environment().SetActiveTimeElapsed(TimeLockId::UI, true);
	// The lock is released just before, so now the event flag alone holds the clock.
	Game().SetEventFlag(EVENTFLAG::Flag_12, true);
	game.Frames(30, 0.1f);
	EXPECT_EQ(Game().Time(), TimeInfo(11, 0));
}

TEST(Clock, AdvancingPastMidnightChangesTheDate) {
	PlayedGame game(AtHome("Winter,day=28,23:00"));
	Clock().SetCurrentTime(23, 0);
	// 23:00 and 3:15 make 26:15, which is 2:15 of the next day. The start words count days from
	// one, so day=28 is the last of winter and the year changes too.
	Environment().AdvanceCurrentTime(3, 15);
	EXPECT_EQ(Game().GameTime(), (GameTime{1, {0, 0}, {2, 15}}));
	EXPECT_EQ(Environment().Season().Season(), SeasonController::Winter); // until the day ends
	EXPECT_FALSE(Environment().IsRunningOnDayFinishTask());
}

TEST(DayEnd, AtMidnightThePlayerIsBroughtHomeAndWakesLateAndTired) {
	PlayedGame game(FieldStart::Parse("Ft_testmode,23:57"));
	IDebugRoot::Instance()->SetIsEnableDayFinish(true); // as in an ordinary game
	int ends = 0;
	// Taken before midnight, so that the callback can tell whether the morning's music has begun
	// too early.
	const int32_t music = Game().CurrentBGM;
	Environment().RegisterFinishedOneDayCallback([&] {
		ends++;
		EXPECT_EQ(Game().CurrentBGM, music) << "the morning's begins behind the black screen";
	});
	AwaitMorning(game);
	EXPECT_EQ(Game().Date(), (DateInfo{0, 1}));
	EXPECT_EQ(Game().Time()._hour, 10);
	EXPECT_EQ(PartMapManager::Instance()->CurrentPlayerPartMapId(), PARTMAP::PCRoom_Lv1);
	EXPECT_LT(Game().PlayerInfo().Hp(), Game().PlayerInfo().MaxHp() / 2);
	// Time for a second call of the callback to show itself, if there were one.
	game.Seconds(3);
	EXPECT_EQ(ends, 1);
	EXPECT_TRUE(Environment().IsActiveTimeSchedule());
}

TEST(DayEnd, ATestGameGoesOnUntilSix) {
	PlayedGame game(AtHome("day=3,5:57"));
	AwaitMorning(game);
	// The words count from one and DateInfo from zero: day 3 is {0, 2}, and the end of the day at
	// six adds no other.
	EXPECT_EQ(Game().Date(), (DateInfo{0, 2})); // it has changed at midnight
	EXPECT_EQ(Game().Time()._hour, 10);
}

// Whatever the player does at the last moment, the next day is theirs.
TEST(DayEnd, NothingThatHappensAtMidnightLocksThePlayer) {
	PlayedGame game(AtHome("10:00"));
	// Returns how many frames pass from 23:59 until the day may end. The loop below aims its key
	// presses by that number.
	const auto awaitMidnight = [&] {
		Clock().SetCurrentTime(23, 59);
		int frames = 0;
		for (; !Environment().CanFinishToday(); frames++) game.Frames(1);
		return frames;
	};
	const auto expectWalk = [&] {
		const Vector3 before = game.Position();
		// Two directions are tried, so a wall or a piece of furniture on one side doesn't count as
		// being locked.
		game.Push({-1, 0}, 0.5f);
		game.Push({0, -1}, 0.5f);
		EXPECT_GT(Distance(before, game.Position()), 0.1f);
	};
	game.SetDevice(Playtester::Device::Keyboard);
	const int minute = awaitMidnight();
	AwaitMorning(game);
	// Escape falls on each frame from three before the measured one to two after it, so it meets
	// the day's end just before, during and just after its start.
	for (int frame = minute - 3; frame < minute + 3; frame++) {
		SCOPED_TRACE(frame - minute);
		Clock().SetCurrentTime(23, 59);
		game.Frames(frame);
		ScriptedInput::Press(Key::Escape);
		game.Frames(1);
		ScriptedInput::Release(Key::Escape);
		game.Seconds(0.6f);
		// An open question holds the day's end back. It has to be closed, or the morning would
		// never come.
		if (game.Shows("CommonDialog")) {
			EXPECT_FALSE(evet::EventManager::Instance()->EventIsRunning()) << "the day ends behind a question";
			game.Press(Key::Escape);
		}
		AwaitMorning(game);
		expectWalk();
	}

	game.SetDevice(Playtester::Device::Pad);
	expectWalk();
	// Here the pad disappears at the very moment the day may end, and the player has to be able to
	// go on with the keyboard.
	awaitMidnight();
	game.UnplugPad();
	game.SetDevice(Playtester::Device::Keyboard);
	game.Seconds(3);
	AwaitMorning(game);
	expectWalk();
}

TEST(DayEnd, ANewbornIsNamedWithoutAKeyboard) {
	PlayedGame game(AtHome("21:00,flag=324,flag=325"));
	game.SetDevice(Playtester::Device::Pad);
	Game().AnimalHosueInfo().PreBirthInfo.push_back(CHARACTERPARAM::Ckn_01);
	Environment().FinishToday();
	// The wait presses nothing but Confirm, so the naming has to be finished with that alone.
	AwaitMorning(game);
	const auto animals = Game().AnimalHosueInfo().AllAnimals();
	ASSERT_EQ(animals.size(), 1u);
	EXPECT_FALSE(animals.front()->Name().empty());
}

TEST(DayEnd, TheHourOfGoingToBedDecidesTheMorning) {
	PlayedGame game(AtHome("10:00"));
	const struct {
		TimeInfo bed;
		bool collapsed;
		// The minutes run from going to bed until waking: from 20:59 to 6:00 it is 181 + 360 =
		// 541. After midnight the date has already changed, so 1:00 gives 0 days and 300 minutes.
		// Whoever collapses at 8:00 wakes at 10:00 a day later, after 26 hours.
		int days, wakeHour, minutes;
	} nights[] = {{{20, 59}, false, 1, 6, 541}, {{22, 40}, false, 1, 7, 500}, {{23, 59}, false, 1, 8, 481},
				  {{1, 0}, false, 0, 6, 300},   {{6, 0}, false, 0, 6, 0},     {{8, 0}, true, 1, 10, 26 * 60}};
	for (const auto& night : nights) {
		SCOPED_TRACE(night.bed.ToString());
		// Holds the clock, so that only the night itself moves time and the minutes come out
		// exactly.
		Environment().SetActiveTimeElapsed(TimeLockId::Self, false);
		Clock().SetCurrentTime(night.bed._hour, night.bed._minute);
		Environment().SetBreakDown(night.collapsed);
		const DateInfo before = Game().Date();
		constexpr int LONGEST = 9000; // minutes
		// The dish serves as a stopwatch: its remaining minutes count down, and 9000 is more than
		// the longest night of 1560, so it never finishes.
		Game().CookingInfo().SetCookingData({COOKINGPARAM::cooking_1, 0, 1, LONGEST, LONGEST}, 0);
		SitThrough(game, Environment().FinishedOneDayImpl(true));
		EXPECT_EQ(Game().Date() - before, night.days);
		EXPECT_EQ(LONGEST - Game().CookingInfo().GetCookingData(0)._finishMinute, night.minutes)
			<< "the stove works on";
		EXPECT_EQ(Game().Time(), TimeInfo(night.wakeHour, 0));
	}
}

TEST(DayEnd, WithASaveTheWorldFollowsOnlyAfterIt) {
	PlayedGame game(AtHome("day=28,21:00"));
	Environment().SetActiveTimeElapsed(TimeLockId::Self, false); // as the bed's event does
	Game().RegisterFixedWeather(1, AREATYPE::Default, WEATHERID::Rainy);
	// With this flag the night stops halfway. Date and time are already those of the morning, so
	// that they can be saved, while the clock and the season wait for the second half.
	Environment().SetSleepSaveFlag(true);
	SitThrough(game, Environment().FinishedOneDayImpl(true));
	EXPECT_EQ(Game().GameTime(), (GameTime{0, {1, 0}, {6, 0}})); // what is saved
	EXPECT_EQ(Clock().Hour(), 21);
	EXPECT_TRUE(Environment().Season().ChangeSeasonFlag);

	int calls = 0;
	Environment().RegisterAfterSleepCallback([&] { calls++; });
	Game().SleepOnBed = true;
	// Cleared before the second half, which brings the world up to the saved date and calls the
	// callback.
	Environment().SetSleepSaveFlag(false);
	SitThrough(game, Environment().FinishedOneDayAfterSleepImpl(true));
	EXPECT_EQ(calls, 1);
	EXPECT_EQ(Clock().Hour(), 6);
	EXPECT_EQ(Game().Date(), (DateInfo{1, 0}));
	EXPECT_EQ(Environment().EnvironmentParam()._weatherRain, 1);
	EXPECT_FALSE(Environment().Season().ChangeSeasonFlag || Game().SleepOnBed ||
				 Environment().IsRunningOnDayFinishTask());
}

TEST(DayEnd, AYearPassesWithItsSeasonsAndTheirWeather) {
	PlayedGame game(FieldStart::Parse("Ft_testmode,flag=201")); // after the first chapter, which is always fair
	Environment().SetActiveTimeElapsed(TimeLockId::Self, false);
	std::array<std::array<int, WEATHERID::End>, SEASONS> days = {};
	for (int day = 1; day <= SEASONS * DAYS_IN_SEASON; day++) {
		// Asked for in the evening, since after the night tomorrow's forecast would be that of
		// another day.
		const WEATHERID::Defs forecast = Game().GetWeather(AREATYPE::Default, 1);
		Clock().SetCurrentTime(20, 0);
		SitThrough(game, Environment().FinishedOneDayImpl(true));
		// Day 28 already gives 1, because the night after the last day of a season leads into the
		// next; the last night of the year gives 4 % 4, the first season again.
		ASSERT_EQ(Environment().Season().Season(), day / DAYS_IN_SEASON % SEASONS);
		ASSERT_EQ(Environment().Weather().CurrentWeather(), forecast);
		// The date is that of the morning, so the weather counts for the season it falls in.
		days[Game().Date()._month][forecast]++;
	}
	EXPECT_EQ(Game().GameTime(), (GameTime{1, {0, 0}, {6, 0}}));
	for (const auto& season : days) {
		// Limits instead of exact numbers, so the test doesn't depend on one particular run of
		// weather.
		EXPECT_GT(season[WEATHERID::Sunny], 9);
		EXPECT_GT(season[WEATHERID::Rainy] + season[WEATHERID::Snow], 0);
	}
	EXPECT_GT(days[SeasonController::Winter][WEATHERID::Snow], 3);
	EXPECT_EQ(days[SeasonController::Summer][WEATHERID::Snow], 0);
}

TEST(DayEnd, NothingOfALeftGameHoldsTheNextOnesClock) {
	PlayedGame game(AtHome("Autumn,20:00"));
	// Three things that would each hold up the day are left behind on purpose; going to the title
	// has to clear them.
	Environment().SetActiveTimeElapsed(TimeLockId::Event, false);
	Environment().SetSleepSaveFlag(true);
	Environment().IsBlockingDayFinish = true;
	scene::SceneChanger::Instance()->GoTitle();
	game.WaitUntil("the title stands",
				   [] { return PartMapManager::Instance()->State() == PartMapManager::ManagerState::None; });
	EXPECT_TRUE(Environment().IsActiveTimeSchedule());
	EXPECT_FALSE(Environment().SleepSaveFlag() || Environment().IsBlockingDayFinish);
}
