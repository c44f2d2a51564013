/*
 * Plays chapters three to seven, each once with its scenes watched and once with them skipped.
 * Begin must come first in a test, since the other helpers use the game and the chapter number it
 * stores. TalkTo and Bring carry the story from one expected task to the next, and Clear, with Mow
 * on top of it, does the outdoor work until the task changes. CorkTheBottle closes a chapter by
 * checking its flags, its reward and the task that follows. The last test breaks off a delivery
 * and expects that nothing was lost.
 */
#include "engine/base/Text.h"
#include "engine/world/World.h"
#include "game/environment/EnvironmentManager.h"
#include "game/field/grass/GrassInfo.h"
#include "game/gimmick/stone/Stone.h"
#include "game/player/PlayerInfo.h"
#include "masterdata/AreaType.h"
#include "masterdata/CharacterParamKeys.h"
#include "masterdata/FastTravelKeys.h"
#include "masterdata/QuestParamKeys.h"
#include "tests/barn/Keeper.h"
#include "tests/story/Chapters.h"

#include <gtest/gtest.h>

namespace {

using Request = QUESTPARAM;
using Person = CHARACTERPARAM;
using Item = ITEMPARAM;

constexpr auto TONI = Person::ChildhoodFriend_Female, CASPAR = Person::Ygo_01_01, HEDDA = Person::Brd_01_01;
constexpr auto IVO = Person::Sro_01_01, NILS = Person::Hrt_01_01, OSBERT = Person::Unq_03_01, MAUD = Person::Unq_04_01;
constexpr auto ULF = Person::Unq_07_01, ROSALBA = Person::Unq_09_01, BRUNA = Person::Unq_10_01;
constexpr auto ESKIL = Person::Unq_11_01, WINNIE = Person::Unq_12_01;

// By the barn's hens, who get one feed and one pat a day.
int EggsLaidOn(int feeds) {
	int eggs = 0;
	for (int day = 0; day < feeds; day++) {
		// Patting and feeding come before OnDayFinished, which closes the day they are meant to
		// count for.
		for (const farm::Animal& hen : keeper::Houses().AllAnimals()) hen->DoAction(chara::AnimalAction::Stroke);
		keeper::Trough(0).SetFoodCount(1);
		keeper::Houses().OnDayFinished();
		// Each nest is emptied as it is read, so an egg counts once and the nest is free for the
		// next day.
		for (int32_t& nest : keeper::Barn().SmallBedArgs) eggs += std::exchange(nest, 0) != 0;
	}
	return eggs;
}

// Each chapter is watched by touch, and skipped with the pad.
class MiddleChapters : public testing::TestWithParam<bool> {
protected:
	// Up to the end of the first morning's scene.
	StoryPlayer& Begin(int chapter) {
		const bool skips = GetParam();
		_chapter = chapter;
		_game.emplace(skips ? Playtester::Device::Pad : Playtester::Device::Touch, chapters::Before(chapter));
		_game->Skips = skips;
		chapters::Prepare(*_game, chapter);
		_game->NextMorning();
		return *_game;
	}

	// They are met at the farm gate, far from where their scene plays.
	void TalkTo(Person::Defs person, Request::Defs next) {
		_game->Jump({47, 2, 0});
		_game->TalkTo(person);
		ASSERT_EQ(_game->Task(), next);
	}

	void Bring(Person::Defs person, Item::Defs item, int count, Request::Defs next) {
		// Counted before the goods are given, so the player's own stock doesn't matter. With 2
		// owned and 10 given there are 12, and after the delivery 2 must be left: neither more nor
		// fewer than 10 may be taken.
		const int own = _game->Has(item);
		_game->Give(item, count);
		TalkTo(person, next);
		EXPECT_EQ(_game->Has(item), own);
	}

	// The hour decides how she is found: at 7 her shop is still closed, at 10 she can sell.
	void CallOnBruna(int hour) {
		EnvironmentManager::Instance()->TimeSchedule().SetCurrentTime(hour, 0);
		_game->Travel(FASTTRAVEL::Ft_room_08);
		_game->Use(_game->Find("Bruna").Position() + Vector3::Up, 2.2f);
		_game->WaitUntil("she is talking", StoryPlayer::IsInEvent);
	}

	// Works at whatever `nextPlace` finds, until the task has given way to another.
	void Clear(Vector3 stand, auto nextPlace) {
		// Remembered at the start, because the work is done when the game names another task. At
		// most 60 rounds are tried.
		const auto task = _game->Task();
		_game->Jump(stand);
		for (int blows = 0; blows < 60 && _game->Task() == task; blows++) {
			// With no place left nothing is used, but the round still waits and listens, which
			// gives a late scene time to move the task on.
			if (const std::optional<Vector3> place = nextPlace()) _game->Use(*place);
			_game->Within(3, StoryPlayer::IsInEvent);
			_game->Listen();
		}
	}

	void Mow(Vector3 middle) {
		// Stands 3.5 from the middle, while tufts up to 4 around it are looked for.
		Clear(middle + Vector3(0, 0, 3.5f), [=]() -> std::optional<Vector3> {
			const grass::GrassInfo& grass = StoryPlayer::Game().GrassInfo();
			for (int32_t tuft = 0; tuft < std::ssize(grass.AllInstancedGrassPosition()); tuft++) {
				const Vector3 place = grass.AllInstancedGrassPosition()[tuft];
				GRASSDATASET::Defs patch;
				// A tuft counts if it is uncut, near the middle and wanted by the quest. The list
				// is searched from the start each time, and what has been cut meanwhile is passed
				// over.
				if (grass.AllInstancedGrassCutFrags()[tuft] == 0 && Distance(place, middle) < 4 &&
					grass.GetIsQuestTargetGrassDataSet(tuft, patch))
					return place;
			}
			return std::nullopt;
		});
	}

	// With no journey or night between the scene and the look.
	static void ExpectOpen(std::string_view field) {
		// An open field has lost its brambles and gained its edging, so both are looked at.
		EXPECT_FALSE(StoryPlayer::Find(Format("{}/Brambles", field)).IsActive()) << field;
		EXPECT_TRUE(StoryPlayer::Find(Format("{}/Edging", field)).IsActive()) << field;
	}

	// The Inkwell waits until the bottle is full, and the next chapter until the morning.
	void CorkTheBottle() {
		_game->Jump({24, 7, -52});
		// Standing at the Inkwell must start no scene as long as the bottle isn't full.
		ASSERT_FALSE(StoryPlayer::IsInEvent());
		const auto strength = _game->Game().PlayerInfo().MaxHp();
		_game->BringFullBottle();
		EXPECT_EQ(chapters::FlagsNow(), chapters::FlagsAfter(_chapter));
		EXPECT_EQ(_game->Game().PlayerInfo().MaxHp(), strength + 100);
		_game->Travel(FASTTRAVEL::Ft_my_house_01);
		// The task's number is worked out from the chapter: after chapter 3 it is 100 * 4 + 6 =
		// 406.
		EXPECT_EQ(_game->Task(), 100 * (_chapter + 1) + 6);
	}

private:
	std::optional<StoryPlayer> _game;
	int _chapter = 0;
};

TEST_P(MiddleChapters, TheHenWhoWouldNotGetUp) {
	StoryPlayer& game = Begin(3);
	ASSERT_EQ(game.Task(), Request::Que_Ch03_01);
	// Bruna wants two kinds of goods in one talk. Bring hands over the second kind, so the first
	// has to be in the bag already.
	game.Give(Item::Mtl_02_00, 15);
	Bring(BRUNA, Item::Mtl_00_01, 10, Request::Que_Ch03_07);
	EXPECT_EQ(game.Has(Item::Fork_01), 1);
	game.Enter({71, 2, -5});

	// This time she is found at home, before her shop opens.
	CallOnBruna(7);
	game.Listen();
	ASSERT_EQ(game.Task(), Request::Que_Ch03_02);
	// One day is played for each feed in the bag, and they must yield the three eggs that she asks
	// for next.
	EXPECT_GE(EggsLaidOn(game.Has(Item::Food_01)), 3);
	Bring(BRUNA, Item::Eg_01_01, 3, Request::Que_Ch03_08);

	TalkTo(IVO, Request::Que_Ch03_03);
	Mow({-18, 2, 28});
	ASSERT_EQ(game.Task(), Request::Que_Ch03_09);
	ExpectOpen("CropField02_01");
	CorkTheBottle();
}

TEST_P(MiddleChapters, SoupSinceBeforeYouWereBorn) {
	StoryPlayer& game = Begin(4);
	ASSERT_EQ(game.Task(), Request::Que_Ch04_07);
	// Fixes the weather, so that the newspaper has a storm to report whatever would have come by
	// chance.
	game.Game().RegisterFixedWeather(1, AREATYPE::Default, WEATHERID::BadWeather);
	game.Approach("Newspaper", 1);
	game.Seconds(3);
	game.Confirm();
	game.Seconds(3);
	EXPECT_NE(game.TextOf("TalkWindow/Words").find("STORM"), std::string::npos);
	game.Listen();

	TalkTo(ROSALBA, Request::Que_Ch04_02);
	game.LeaveRoom();
	Bring(ROSALBA, Item::DishLV2_06_05, 1, Request::Que_Ch04_08);
	game.LeaveRoom();
	TalkTo(CASPAR, Request::Que_Ch04_03);
	game.LeaveRoom();
	Bring(CASPAR, Item::Mtl_00_01, 20, Request::Que_Ch04_09);
	ExpectOpen("CropField03_02");
	EXPECT_TRUE(game.Shows("CompostHeap"));
	CorkTheBottle();
}

TEST_P(MiddleChapters, Lukewarm) {
	StoryPlayer& game = Begin(5);
	ASSERT_EQ(game.Task(), Request::Que_Ch05_01);
	Clear({-50, 7, -55}, []() -> std::optional<Vector3> {
		for (const Ref<Stone>& rock : World::FindAll<Stone>()) {
			const Vector3 place = rock->Host().Position();
			// Rocks within 4 of the mine's entrance belong to the rockfall; others are left alone.
			if (Distance(place, Vector3(-50, 7, -59)) < 4) return place + Vector3::Up * 0.3f;
		}
		return std::nullopt;
	});
	ASSERT_EQ(game.Task(), Request::Que_Ch05_07);
	TalkTo(ULF, Request::Que_Ch05_02);
	Bring(ULF, Item::Mtl_00_02, 5, Request::Que_Ch05_08);
	TalkTo(WINNIE, Request::Que_Ch05_09);
	CorkTheBottle();

	// The rockfall is gone for good.
	game.Jump({-50, 7, -55});
	// The rocks lay around z -59, between the start at -55 and this goal at -63, so the walk
	// succeeds only if the way is free.
	game.WalkTo({-50, 7, -63}, 0.1f);
	game.WaitUntil("the mine lets the player in", StoryPlayer::IsInEvent, 5);
}

TEST_P(MiddleChapters, ALightOnTheJetty) {
	StoryPlayer& game = Begin(6);
	ASSERT_EQ(game.Task(), Request::Que_Ch06_01);
	Bring(ESKIL, Item::FishLv1_Sd_01, 3, Request::Que_Ch06_07);
	TalkTo(NILS, Request::Que_Ch06_02);
	TalkTo(TONI, Request::Que_Ch06_08);
	// The task changes overnight here, not by a talk.
	game.NextMorning();
	ASSERT_EQ(game.Task(), Request::Que_Ch06_03);
	Bring(HEDDA, Item::Mtl_02_00, 20, Request::Que_Ch06_09);
	game.WaitUntil("Paloma lives here", [&] { return game.Shows("Paloma"); }, 240);
	game.Enter({-52, 2, 18});
	game.LeaveRoom();
	CorkTheBottle();
}

TEST_P(MiddleChapters, BananasInWinter) {
	StoryPlayer& game = Begin(7);
	ASSERT_EQ(game.Task(), Request::Que_Ch07_01);
	Mow({-56, 2, -30});
	ASSERT_EQ(game.Task(), Request::Que_Ch07_07);
	game.Walk({-60, 2, -24}); // out of the orchard, by its gate
	TalkTo(MAUD, Request::Que_Ch07_02);
	Bring(MAUD, Item::Compost_01, 3, Request::Que_Ch07_08);
	ExpectOpen("CropField04_02");
	TalkTo(OSBERT, Request::Que_Ch07_03);
	Bring(OSBERT, Item::WL_01_01, 3, Request::Que_Ch07_09);
	CorkTheBottle();
}

TEST_P(MiddleChapters, WhoeverKeepsTheGoodsKeepsTheTaskAndCanShop) {
	StoryPlayer& game = Begin(3);
	game.Give(Item::Mtl_02_00, 15);
	game.Give(Item::Mtl_00_01, 10);
	CallOnBruna(10);
	game.WaitFor("HandOver");
	game.Seconds(1);
	// Backs out of the delivery. The shop must then offer its usual Buy, with the wood, the task
	// and the flags as they were.
	game.Back();
	game.ListenUntil("Buy");
	EXPECT_EQ(game.Task(), Request::Que_Ch03_01);
	EXPECT_EQ(game.Has(Item::Mtl_02_00), 15);
	EXPECT_EQ(chapters::FlagsNow(), chapters::FlagsAfter(2));
}

INSTANTIATE_TEST_SUITE_P(Story, MiddleChapters, testing::Bool(),
						 [](const auto& skips) { return skips.param ? "Skipped" : "Watched"; });

} // namespace
