/*
 * Plays many games at random, one after another, and fails for a game when either half of it ends
 * badly. The game's number picks the chapter, the outset and the seeds. One copy of the process
 * prepares such a game and saves it in slot 0; a second copy starts at the first logo, loads that
 * slot through the menus and lets an Explorer act. The copies hand over nothing but the saved
 * files, so they must run in this order.
 */
#include "engine/base/Log.h"
#include "game/debug/play/ScreenReader.h"
#include "game/environment/EnvironmentManager.h"
#include "game/field/PartMapManager.h"
#include "game/player/PlayerInfo.h"
#include "masterdata/FastTravelKeys.h"
#include "tests/FreshSaves.h"
#include "tests/story/Chapters.h"
#include "tests/trials/Explorer.h"
#include "tests/trials/Trial.h"

#include <gtest/gtest.h>

namespace {

// Measured on the game's own clock. Sixty games, the default count, make 36,000 seconds, the ten
// hours of the test's name.
constexpr int SECONDS_A_GAME = 600;
constexpr int AFTER_THE_STORY = 11, LATE = 12; // counted like chapters

struct Outset {
	const char* when; // words of a FieldStart
	FASTTRAVEL::Defs place;
	int firstChapter; // in which a player can be there
};

// Their number has no factor in common with that of the chapters, so that each comes to meet each.
constexpr Outset OUTSETS[] = {
	{"Spring,day=3,9:00", FASTTRAVEL::Ft_Area_001_01, 1},
	{"Summer,day=4,10:00", FASTTRAVEL::Ft_room_06, 2},
	{"Autumn,day=5,7:00", FASTTRAVEL::Ft_my_room_04, 4},
	{"Winter,day=9,9:00", FASTTRAVEL::EnterMine, 6},
	{"Spring,day=28,21:00", FASTTRAVEL::Ft_my_room_01, 1},
	{"Spring,day=24,10:00", FASTTRAVEL::Ft_Fes_EnteringPos_00, 2},
	{"Summer,day=7,10:00", FASTTRAVEL::Ft_FishingTournament_01, 2},
	{"Autumn,day=10,11:00", FASTTRAVEL::Ft_room_07, 2},
	{"Summer,day=24,19:00", FASTTRAVEL::Ft_Fes_EnteringPos_01, 2},
	{"Autumn,day=14,10:00", FASTTRAVEL::Ft_house_01, 2},
	{"Spring,day=11,11:00", FASTTRAVEL::Ft_room_08, 2},
	{"Autumn,day=24,10:00", FASTTRAVEL::Ft_Fes_EnteringPos_10, 2},
	{"Winter,day=21,10:00", FASTTRAVEL::Ft_house_09, 2},
	{"Summer,day=12,8:00", FASTTRAVEL::Ft_honesty_01, 1},
	{"Winter,day=24,17:00", FASTTRAVEL::Ft_Area_001_01, 2},
	{"Summer,day=17,6:00", FASTTRAVEL::Ft_Area_001_02, 2},
	{"Winter,day=27,12:00", FASTTRAVEL::Ft_room_05, 2},
};

std::string WordsFor(int chapter) {
	if (chapter == 1) return "story";
	return chapter == LATE ? "late" : chapters::Before(chapter);
}

// The late game has the largest house and barn.
FASTTRAVEL::Defs PlaceFor(int chapter, const Outset& outset) {
	if (chapter == LATE && outset.place == FASTTRAVEL::Ft_my_room_01) return FASTTRAVEL::Ft_my_room_03;
	if (chapter == LATE && outset.place == FASTTRAVEL::Ft_my_room_04) return FASTTRAVEL::Ft_my_room_06;
	return outset.place;
}

void SaveGameIn(int chapter, const Outset& outset) {
	StoryPlayer game(Playtester::Device::Pad, WordsFor(chapter));
	game.Skips = true;
	game.Game().PlayerInfo().PlayerName = "Robin";
	game.Listen();
	// Chapters 2 to 10 are built up here; 11 and 12 rest on their words alone.
	if (chapter > 1 && chapter < AFTER_THE_STORY) chapters::Prepare(game, chapter);
	if (chapter > 1) {
		const FieldStart when = FieldStart::Parse(outset.when);
		// One day short, because FinishToday then turns to the day that is wanted: for day 3 it
		// sets day 2. No outset lies before day 3, so this stays within the month.
		game.Game().SetDate(when.date._month, when.date._day - 1);
		EnvironmentManager::Instance()->Season().OnLoadFinished();
		EnvironmentManager::Instance()->FinishToday();
		game.Seconds(2);
		Explorer(game, 1).RegainControl();
		// Comes last, so that the time spent on waiting and on regaining control doesn't run on
		// from the wanted hour.
		EnvironmentManager::Instance()->TimeSchedule().SetCurrentTime(when.time._hour, when.time._minute);
	}
	trial::Save(game, 0);
}

void PlayOn(int number, int chapter, const Outset& outset) {
	PlayedGame game(PlayedGame::From::FirstLogo, {.seed = unsigned(number)});
	game.WaitFor("Continue", 60);
	for (const char* button : {"Continue", "Slot1", "Yes"}) game.Choose(button);
	game.Seconds(3);
	Explorer explorer(game, unsigned(number));
	// Two games in five, such as 0, 1, 5 and 6.
	explorer.CutsItFine = number % 5 < 2;
	explorer.RegainControl();
	if (chapter > 1 && chapter >= outset.firstChapter)
		PartMapManager::Instance()->RequestFastTravel(PlaceFor(chapter, outset));

	const int errorsBefore = Log::ErrorCount();
	const double start = game.Now();
	try {
		while (game.Now() < start + SECONDS_A_GAME && Log::ErrorCount() == errorsBefore && !Engine::IsQuitting())
			explorer.Act();
	} catch (const std::exception& error) {
		// Logged instead of passed on, so that the diary and the picture still come out below.
		Log::Error("{}", error.what());
	}
	fmt::print("game {}, chapter {}, {}: {:.0f} s\n", number, chapter, outset.when, game.Now() - start);
	if (trial::Setting("DELLBY_SEEN", 0)) {
		for (const std::string& name : explorer.Seen()) fmt::print("  met {}\n", name);
	}
	// The clock is looked at between acts alone, so an overrun of two minutes means that a single
	// act took at least that long. It brings out the diary but logs no error.
	const bool wasStuck = game.Now() > start + SECONDS_A_GAME + 120; // for a while, which may be a long scene
	if (Log::ErrorCount() > errorsBefore || wasStuck) fmt::print("{}", explorer.Diary());
	if (Log::ErrorCount() == errorsBefore) return;
	if (const char* folder = std::getenv("DELLBY_PICTURES")) game.Picture(Format("{}/game{}.png", folder, number));
}

// A game's number decides all that happens in it.
TEST(DISABLED_Trial, TenHoursOfRandomPlay) {
	const int first = trial::Setting("DELLBY_FIRST", 0);
	for (int number = first; number < first + trial::Setting("DELLBY_COUNT", 60); number++) {
		const FreshSaves saves;
		// Game 12 has chapter 1 again, but outset 12 instead of 0. With 12 chapters and 17
		// outsets, it takes 204 games to meet all pairs.
		const int chapter = 1 + number % LATE;
		const Outset& outset = OUTSETS[number % std::size(OUTSETS)];
		EXPECT_EQ(trial::Copy(60, [&] { SaveGameIn(chapter, outset); }).Wait(), "") << "game " << number;
		EXPECT_EQ(trial::Copy(300, [&] { PlayOn(number, chapter, outset); }).Wait(), "") << "game " << number;
	}
}

}
