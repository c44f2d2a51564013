/*
 * Plays courtship, wedding and family life in a running game that Household steers, and checks
 * event flags, hearts, day counters and the child's phase after each step. The parameterised
 * scenes are queued by number, while the longer tests talk to Hedda and sleep, so that scenes
 * start by themselves. Flags come in blocks of ten, one block for each sweetheart, and tests set
 * or read them by adding a step to the block's base. Order matters within a test, since each step
 * builds on the state that the one before has left in the shared GameInfo.
 */
#include "engine/script/Script.h"
#include "game/debug/play/ScreenReader.h"
#include "game/event/lua/LuaManager.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/schedule/CharaScheduleControllerManager.h"
#include "masterdata/ElapsedDayFlag.h"
#include "tests/chara/family/Household.h"
#include "tests/items/Customer.h"

namespace {

using Phase = Household::Phase;

// The numbers are bases that steps are added to. Hedda's 740, 24000 and 9070 give flags 741 to
// 743, 748 and 749, heart scenes 24001 to 24003, and the proposal 9071.
struct Sweetheart {
	const char* name;
	int32_t flags, scenes, proposal;
	const char* start = "Ft_house_06";
};

// GoogleTest finds this by its argument's type and prints the name in messages instead of the
// bytes of the struct.
void PrintTo(const Sweetheart& sweetheart, std::ostream* out) { *out << sweetheart.name; }

// The first two are steps within a sweetheart's block, so Hedda's are flags 748 and 749. The last
// is a flag number of its own and is set without a base.
constexpr int32_t GOING_OUT = 8, ENGAGED = 9, STORY_ALLOWS_PROPOSALS = 274;

class HeartScenes : public testing::TestWithParam<Sweetheart> {
protected:
	// Queues the three heart scenes and then the proposal in one game, so each starts from the
	// state the last one left. The flags are read once, after the fourth.
	void PlayAll(bool skips) {
		const Sweetheart& who = GetParam();
		Household game(who.start);
		const Vector3 before = game.Position();
		for (const int32_t uid : {who.scenes + 1, who.scenes + 2, who.scenes + 3, who.proposal + 1}) {
			const TimeInfo time = game.Game().Time();
			game.Events().AddNextEvent(uid, nullptr);
			game.WaitFor("Skip");
			if (skips) game.Choose("Skip");
			game.SitThrough();
			// The time is taken anew for each scene, but the position only once before the first.
			// Small shifts of the player therefore add up over the four scenes against the same
			// 0.3.
			EXPECT_LT(game.Game().Time() - time, 5) << uid;
			EXPECT_LT((game.Position() - before).Length(), 0.3f) << uid;
		}
		for (const int32_t step : {1, 2, 3, GOING_OUT, ENGAGED})
			EXPECT_TRUE(game.Game().GetEventFlag(who.flags + step)) << step;
	}
};

// The last argument names each case after its sweetheart, as in Of/HeartScenes.CanBeSkipped/Toni,
// so names must differ and hold only letters, digits or underscores.
INSTANTIATE_TEST_SUITE_P(Of, HeartScenes,
						 testing::Values(Sweetheart{"Toni", 700, 20000, 9030}, Sweetheart{"Trudy", 710, 26000, 9040},
										 Sweetheart{"Caspar", 720, 23000, 9050, "Ft_room_05"},
										 Sweetheart{"Ivo", 730, 25000, 9060}, Sweetheart{"Hedda", 740, 24000, 9070},
										 Sweetheart{"Nils", 750, 27000, 9080}, Sweetheart{"Paloma", 760, 28000, 9090}),
						 [](const auto& info) { return info.param.name; });

TEST_P(HeartScenes, PlayToTheirEnd) { PlayAll(false); }
TEST_P(HeartScenes, CanBeSkipped) { PlayAll(true); }

// Waits for the talk to begin before sitting through it. Otherwise SitThrough could find the game
// idle just before the event starts, and return without having read anything.
void TalkTo(Household& game, const char* name) {
	game.WaitUntil("they are there", [=] { return bool(World::FindObject(name)); });
	game.Seconds(1.5f);
	game.Use(name);
	game.WaitUntil("the talk begins", [] { return Household::Events().EventIsRunning(); });
	game.SitThrough();
}

// The counter stands at its last day but one, so one more night brings the scene.
void SleepUntilDue(Household& game, ELAPSEDDAYFLAG::Defs counter, int32_t dueAt) {
	// The counter must be running already, or setting it would hide that the scene before never
	// started it. A failed assertion leaves only this helper, and the test goes on.
	ASSERT_GE(game.Game().GetElapsedDayFlag(counter), 1);
	game.Game().SetElapsedDayFlag(counter, dueAt - 1);
	game.Sleep();
}

TEST(Courtship, GoesFromAFirstTalkToAGrownChild) {
	Household game("Ft_house_07,11:00,at=-13.5/0.5");
	Customer::EmptyTheBag(); // so that there is nothing to hand in for a request of hers
	GameInfo& info = game.Game();
	const auto hearts = [&] { return info.NpcInfo().GetFavorability(NPCNOTEPARAM::Brd_01); };

	TalkTo(game, "Hedda");
	EXPECT_GT(hearts(), 0);
	EXPECT_FALSE(info.GetEventFlag(741));
	// Ten is more than any of these caps, so the value read back is the cap itself. It rises from
	// 2 to 4 to 6 with only a talk between the passes, so each talk has to lift it.
	for (const int cap : {2, 4, 6}) {
		info.NpcInfo().AddFavorability(NPCNOTEPARAM::Brd_01, 10);
		ASSERT_EQ(hearts(), cap);
		TalkTo(game, "Hedda");
	}
	ASSERT_TRUE(info.GetEventFlag(740 + GOING_OUT));

	info.NpcInfo().AddFavorability(NPCNOTEPARAM::Brd_01, 2);
	TalkTo(game, "Hedda");
	// The same talk is tried before and after the story flag is set, with nothing else changed on
	// purpose, so it is this flag that holds the proposal back.
	EXPECT_FALSE(info.GetEventFlag(740 + ENGAGED));
	info.SetEventFlag(STORY_ALLOWS_PROPOSALS, true);
	TalkTo(game, "Hedda");
	ASSERT_TRUE(info.GetEventFlag(740 + ENGAGED));

	game.SaveAndLoad();
	const int32_t outfit = info.PlayerInfo().FashionType;
	// The phase is checked before each of the three nights, so a wedding that comes too early
	// fails here. The wedding waits for the player to arrive at Ft_my_house_03, hence the way out
	// after each sleep.
	for (int night = 1; night <= 3; night++) {
		EXPECT_EQ(game.Child().Phase(), Phase::BeforeMarry);
		game.Travel(FASTTRAVEL::Ft_my_room_03);
		game.Sleep();
		game.Travel(FASTTRAVEL::Ft_my_house_03);
		game.SitThrough();
	}
	ASSERT_EQ(game.Child().Phase(), Phase::Married);
	// For a WeddingDay of 6 this waits until Date()._day no longer reads 5. The check below then
	// expects it to read 6.
	game.SitThroughTheNight(info.PlayerInfo().WeddingDay - 1);
	EXPECT_EQ(info.PlayerInfo().ParentType, CHARACTERPARAM::Brd_01_01);
	EXPECT_EQ(info.PlayerInfo().WeddingDay, info.Date()._day) << "the ending roll has ended that day";
	EXPECT_EQ(info.PlayerInfo().FashionType, outfit);

	using enum ELAPSEDDAYFLAG::Defs;
	int32_t phase = int32_t(Phase::Married);
	// Each counter must move the child on by exactly one phase, so the order of this list has to
	// follow the order of ChildPhase. Saving and loading before each proves that both phase and
	// counter survive in the file.
	for (const auto counter : {after_wedding, after_pregnancy, after_birth, after_hihi, after_walk}) {
		game.SaveAndLoad();
		// The counter is set to 13. The sleep inside the helper must leave the phase as it is, and
		// the next one must change it.
		SleepUntilDue(game, counter, 14);
		ASSERT_EQ(int32_t(game.Child().Phase()), phase) << "a day early";
		game.Sleep();
		ASSERT_EQ(int32_t(game.Child().Phase()), ++phase);
		game.Seconds(2);
		// Comparing the two catches both a growing child that has no character and a character
		// that is there too soon.
		EXPECT_EQ(bool(game.Child().Child), game.Child().Growing());
	}
	// No test step types a name. SitThrough only answers input dialogs with OK, so this is the
	// name already filled in.
	EXPECT_EQ(game.Child().Name(), "Robin");

	game.SaveAndLoad();
	TalkTo(game, "Child");
	TalkTo(game, "Spouse");
	game.SetClock(11);
	gimmick::GimmickManager::Instance()->CharaSchedule().RequestResetSchedule();
	game.Travel(FASTTRAVEL::Ft_my_house_03);
	game.WalkTo({30, 2, 14}, 1);
	EXPECT_LT((game.Find("Child").Position() - Vector3{27, 2, 17}).Length(), 6) << "it plays on the Green";
}

TEST(Courtship, WhoeverIsPutOffAsksAgainOnSunday) {
	// Flags 741 and 742 put the first two heart scenes in the past, so the talk brings the third.
	Household game("Ft_house_07,day=8,11:00,at=-13.5/0.5,flag=741,flag=742");
	Customer::EmptyTheBag();
	game.Game().NpcInfo().AddFavorability(NPCNOTEPARAM::Brd_01, 6);
	game.WaitUntil("Hedda is there", [] { return bool(World::FindObject("Hedda")); });
	game.Seconds(1.5f);
	game.Use("Hedda");
	game.Choose("Skip");
	// SitThrough can't be used up to here, as it would give the first answer. Each round looks for
	// the other answer for a second before it reads on, so the question isn't confirmed by
	// mistake.
	for (int i = 0;
		 i < 20 && !game.Within(1, [] { return bool(ScreenReader::FindVisible("Let’s stay friends.")); }); i++)
		game.Confirm();
	game.Choose("Let’s stay friends.");
	game.SitThrough();
	TalkTo(game, "Hedda");
	// TalkTo gives the first answer, which is a yes, as the last talk shows. That they are still
	// not going out means that the question wasn't put again.
	EXPECT_FALSE(game.Game().GetEventFlag(740 + GOING_OUT));

	game.Game().SetEventFlag(744, false); // as the night does
	TalkTo(game, "Hedda");
	EXPECT_TRUE(game.Game().GetEventFlag(740 + GOING_OUT));
}

TEST(Courtship, TheWeddingGivesWayToContestsAndFestivals) {
	constexpr int32_t SPRING = 0, SUMMER = 1, AUTUMN = 2, WINTER = 3, TONI_PROPOSES = 9031;
	Household game("Ft_house_06,flag=1991,flag=1992,flag=1993,flag=708");
	GameInfo& info = game.Game();
	// Says yes on one day and checks the wedding's date, then ends days until it is due. The
	// counter has to be below 4 on each evening before and exactly 4 at the end, so a wedding put
	// off by a day must also come a night later.
	const auto expect = [&](DateInfo yes, DateInfo wedding, int32_t nights) {
		SCOPED_TRACE(Format("yes on day {} of season {}", yes._day, yes._month));
		info.SetDate(yes._month, yes._day - 1);
		game.Events().AddNextEvent(TONI_PROPOSES, nullptr);
		game.Choose("Skip");
		game.SitThrough();
		EXPECT_EQ(std::pair(info.PlayerInfo().WeddingMonth, info.PlayerInfo().WeddingDay),
				  std::pair(wedding._month, wedding._day));
		for (int32_t night = 0; night < nights; night++) {
			EXPECT_LT(info.GetElapsedDayFlag(ELAPSEDDAYFLAG::after_propose), 4);
			info.OnDayFinished();
		}
		EXPECT_EQ(info.GetElapsedDayFlag(ELAPSEDDAYFLAG::after_propose), 4);
		info.SetElapsedDayFlag(ELAPSEDDAYFLAG::after_propose, 0);
	};
	// The wedding is three days after the yes, or four if that day is taken: a yes on the 3rd
	// gives the 6th, but one on the 4th gives the 8th, not the 7th. Winter 26 plus three is 29,
	// which is Spring 1 after a season of 28 days.
	expect({SPRING, 3}, {SPRING, 6}, 3);
	expect({SPRING, 4}, {SPRING, 8}, 4);
	expect({SUMMER, 11}, {SUMMER, 15}, 4);
	expect({AUTUMN, 18}, {AUTUMN, 22}, 4);
	expect({WINTER, 21}, {WINTER, 25}, 4);
	expect({WINTER, 26}, {SPRING, 1}, 3);

	// Ladle Night takes the place of that autumn's own festival, and of a contest. It comes again the next evening.
	info.HarvestFestivalYear = 1;
	info.HarvestFestivalMonth = AUTUMN;
	info.HarvestFestivalDay = 6;
	expect({AUTUMN, 21}, {AUTUMN, 24}, 3);
	expect({AUTUMN, 3}, {AUTUMN, 6}, 3);
	info.HarvestFestivalDay = 10;
	expect({AUTUMN, 7}, {AUTUMN, 11}, 4);
}

TEST(Courtship, NobodyFlirtsWithSomebodyElsesPartner) {
	Household game("Ft_house_06");
	GameInfo& info = game.Game();
	for (int32_t met = 1360; met < 1367; met++) info.SetEventFlag(met, true);
	// Gives all seven the three heart scenes, and full hearts below, so that only the player's
	// partner can make a difference to who flirts.
	for (int32_t flags = 700; flags < 770; flags += 10) {
		for (const int32_t scene : {1, 2, 3}) info.SetEventFlag(flags + scene, true);
	}
	for (int32_t note = 0; note < 30; note++) info.NpcInfo().AddFavorability(NPCNOTEPARAM::Defs(note), 10);

	Script& lua = Kestle::Lua::LuaManager::Instance()->Interpreter();
	// The function is global, so the later runs can call it. Each name is added with a space
	// before it, in the order of HeartEvents, which is why the expected lists start with a space.
	// A hundred chats each give a flirting line time to turn up, and a failure shows who did
	// flirt.
	lua.Run(R"(function ExpectFlirts(expected)
			local chat, people, flirts = require 'Chat', require 'Cast', ''
			for _, sweetheart in ipairs(require 'HeartEvents') do
				local role, isFlirting = { person = people.Named(sweetheart.name) }, false
				function role.Says(line) isFlirting = isFlirting or line.flirting end
				for _ = 1, 100 do chat.Chat(role) end
				if isFlirting then flirts = flirts .. ' ' .. sweetheart.name end
			end
			assert(flirts == expected, flirts)
		end)",
			"Flirts");
	EXPECT_NO_THROW(lua.Run("ExpectFlirts ' Toni Trudy Caspar Hedda Nils'", "while free"));
	info.SetEventFlag(781, true);
	info.SetEventFlag(740 + GOING_OUT, true);
	EXPECT_NO_THROW(lua.Run("ExpectFlirts ' Hedda'", "with Hedda"));
	info.PlayerInfo().ParentType = CHARACTERPARAM::Brd_01_01;
	EXPECT_NO_THROW(lua.Run("ExpectFlirts ' Hedda'", "married to Hedda"));
}

TEST(Courtship, TheWeddingCanBeSkipped) {
	Household game("Ft_my_room_03,flag=708,flag=709");
	// Toni's flags 708 and 709 and a counter of 4 make the wedding due at once, without a proposal
	// or nights.
	game.Game().SetElapsedDayFlag(ELAPSEDDAYFLAG::after_propose, 4);
	game.Travel(FASTTRAVEL::Ft_my_house_03);
	game.Choose("Skip");
	game.SitThrough();
	EXPECT_EQ(game.Game().PlayerInfo().ParentType, PlayerInfo::GetChildhoodCharacterParamID());
	// A skipped wedding must still marry the couple and must not leave the player in the wedding
	// clothes.
	EXPECT_NE(game.Game().PlayerInfo().FashionType, PlayerInfo::Marriage);
}

}
