/*
 * Feeds small Lua scripts to the event system of a running game and checks that broken, stopped
 * and skipped events leave the game playable. The fixture points two event rows at First.lua and
 * Second.lua in a content folder of its own. Queue writes a script there and adds its event,
 * AwaitTheEnd lets the queue run dry, and an event flag tells whether a script got as far as its
 * mark. Conditions and the bare queue are also asked directly, without a script.
 */
#include "game/event/EventManager.h"
#include "engine/canvas/Image.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Picture.h"
#include "engine/picture/Texture.h"
#include "game/core/state/GameInfo.h"
#include "game/debug/play/ScreenReader.h"
#include "game/event/EventController.h"
#include "game/event/lua/LuaManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIPauseUtil.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/overlay/FadeManager.h"
#include "masterdata/AreaType.h"
#include "masterdata/CharacterAsset.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/EventListKeys.h"
#include "masterdata/ItemParam.h"
#include "tests/ExpectedLog.h"
#include "tests/Patched.h"
#include "tests/PlayedGame.h"
#include "tests/TestFolder.h"

#include <filesystem>
#include <fstream>

#include <gtest/gtest.h>

namespace {

namespace fs = std::filesystem;
using evet::EventInfo;
using Kind = EVENTCONDITIONTYPE;

constexpr auto FIRST = EVENTLIST::Debug_Shop, SECOND = EVENTLIST::Debug_ChapterStart;
// The scripts below write this number out as 490, so they must change together.
constexpr int FLAG = 490;

// The game's content, with a folder for scripts of the test's own.
fs::path ContentWithOwnScripts() {
	const fs::path real = fs::read_symlink("/proc/self/exe").parent_path() / "content", own = TestFolder() + "content";
	// remove_all deletes links and not what they point to, so clearing the folder leaves the real
	// content alone.
	fs::remove_all(own);
	fs::create_directories(own / "LuaScript");
	for (const fs::path folder : {"", "LuaScript"}) {
		for (const auto& entry : fs::directory_iterator(real / folder)) {
			const fs::path link = own / folder / entry.path().filename();
			// LuaScript already exists as a real folder when the first pass comes to it, so it
			// isn't linked as a whole. Otherwise the scripts that Queue writes would land in the
			// real content.
			if (!fs::exists(link)) fs::create_symlink(entry.path(), link);
		}
	}
	return own;
}

class Events : public testing::Test {
protected:
	static evet::EventManager& Manager() { return *evet::EventManager::Instance(); }
	static const EVENTLIST& Row(EVENTLIST::Defs event) { return TableAccessor::EventList()->Item(event); }
	static int Flag() { return GameInfo::Instance()->GetEventFlagInt(FLAG); }

	void Queue(EVENTLIST::Defs event, std::string_view script) {
		// The stream is a temporary that closes at the end of this statement, so the text is
		// written before the event is queued. Any event but FIRST goes to Second.lua.
		std::ofstream(content / "LuaScript" / (event == FIRST ? "First.lua" : "Second.lua")) << script;
		Manager().AddNextEvent(event, nullptr);
	}
	void AwaitTheEnd() {
		// Both are asked because between two events none is running while one still waits.
		game.WaitUntil("all events are over", [] { return !Manager().EventIsRunning() && !Manager().HasNextEvent(); });
		game.Seconds(1);
	}
	void ExpectTheFieldBack() {
		EXPECT_FALSE(AlwaysOnDisplayUIContainer::FadeManager().IsBlackout());
		EXPECT_FALSE(UIManager::Instance()->UIPauseUtil()->IsPause());
		EXPECT_TRUE(UIIngame::Instance()->IsActiveFieldBtns());
		EXPECT_FALSE(ScreenReader::FindVisible("TalkWindow/Words"));
		game.SetDevice(Playtester::Device::Pad);
		// The walk shows that control has really returned, which the states asked above can't
		// prove alone.
		game.WalkTo(game.Position() + Vector3(-4, 0, 0), 0.6f, 5);
		ASSERT_TRUE(Camera::Main());
		EXPECT_LT(Distance(Camera::Main()->Host().Position(), game.Position()), 20);
	}

	// The order of these members matters: the game needs the folder to start with, and the patches
	// need the tables of the running game. Destruction runs backwards, so the patches go before
	// the game does.
	const fs::path content = ContentWithOwnScripts();
	PlayedGame game{FieldStart{}, {.contentFolder = content.string(), .seed = 1}};
	const Patched<std::string_view> first{Row(FIRST).macro_path, "First"}, second{Row(SECOND).macro_path, "Second"};
	const Patched<int32_t> hides{Row(FIRST).hide_ui, 1};
};

// Adds instead of setting, so an event that ran twice would leave 2.
constexpr std::string_view COUNTS = "function main() GameInfo.SetEventFlag(490, GameInfo.GetEventFlagInt(490) + 1) end";

struct Broken {
	std::string name, script, logged;
};

class BrokenScript : public Events, public testing::WithParamInterface<Broken> {};

TEST_P(BrokenScript, IsLoggedAndGivesEverythingBack) {
	const ExpectedLog log({GetParam().logged});
	Queue(FIRST, GetParam().script);
	// The second event shows that the queue moves on after the failure. A count of 1 means that it
	// ran exactly once.
	Queue(SECOND, COUNTS);
	AwaitTheEnd();
	EXPECT_EQ(Flag(), 1);
	ExpectTheFieldBack();
}

// The number after the colon is a line of the script. In the last case it is the tenth,
// Nobody.Knows(), reached with the camera moved, portraits and text box open and the screen faded
// out, so all of that has to be undone after the error.
INSTANTIATE_TEST_SUITE_P(, BrokenScript,
						 testing::Values(Broken{"Syntax", "function main()\n\tif then\nend", "First.lua:2"},
										 Broken{"NoMain", "local unused = 1", "First.lua:1"},
										 Broken{"WrongSlot", "function main()\n\tCharacterCS.StopMove(99)\nend",
												"First.lua:2"},
										 Broken{"InTheMiddle", R"(local play = require 'Play'
						function main()
							local Toni, Midge = play.Cast('Toni', 'Midge')
							play.Camera.Shows { at = {-44, 2, 0} }
							play.Portraits { FrontLeft = Toni, FrontRight = Midge }
							BustUp.OpenTextBox()
							BustUp.AddCharaMsg(Toni.label, 'UI_YES')
							Fade.BlackFade(0.1, FadeType.Out, true)
							require('Wait').Seconds(1)
							Nobody.Knows()
						end)",
												"First.lua:10"}),
						 [](const auto& test) { return test.param.name; });

TEST_F(Events, AStoppedScriptDoesntEndTheNextEvent) {
	Queue(FIRST, "function main() require('Wait').Seconds(1) GameInfo.SetEventFlag(490, 7) end");
	Queue(SECOND, "function main() require('Wait').Seconds(3) end");
	game.Seconds(0.5f);
	Manager().StopEvent();
	Manager().StopEvent(); // between the two, where there is nothing to stop
	game.Seconds(2);
	// The first script would have woken after 1 second but is stopped at 0.5. At 2.5 seconds that
	// moment has passed, and the second script, which waits for 3, must still be running.
	EXPECT_EQ(Manager().RunningEvent(), SECOND);
	AwaitTheEnd();
	EXPECT_EQ(Flag(), 0);
	ExpectTheFieldBack(); // although only the first one hid the HUD
}

TEST_F(Events, ASkippedSceneStillHasItsOutcome) {
	const Patched skippable(Row(FIRST).can_skip, true);
	Queue(FIRST, R"(local play = require 'Play'
		function main()
			local You, Toni = play.Cast('You', 'Toni')
			play.Stage(function() Toni.StandsBy(You, 2, 0) play.Camera.Shows { You, Toni } end)
			play.Pause(600)
			play.Curtain()
			GameInfo.SetEventFlag(490, 1)
		end)");
	game.Tap(Vector2(960, 540));
	game.Seconds(2);
	EXPECT_FALSE(game.Shows("Skip/Key/Button"));
	game.Press(Key::Up);
	game.Seconds(0.1f);
	EXPECT_TRUE(game.Shows("Skip/Key/Button")) << "whatever began the scene";
	game.Choose("Skip");
	AwaitTheEnd();
	// The flag is set after the curtain, so 1 means that the rest of the script ran although its
	// scene was cut short.
	EXPECT_EQ(Flag(), 1);
	ExpectTheFieldBack();
}

TEST_F(Events, AScriptWaitsForAllThatItCreates) {
	// The loads for Chara1 start a frame after those for Chara0. If the wait ended with the
	// earlier ones, the face changes would fail and the flag would stay 0. SetCharaEnd is called
	// while CreateCharaEnd is read as a value; without its parentheses it would be a function,
	// which Lua takes for true.
	Queue(FIRST, R"(local wait = require 'Wait'
		function main()
			local here, L = CharacterCS.GetCharaPos(CharaLabel.Player), CharaLabel
			CharacterCS.CreateChara(L.Chara0, CharaId.Unq_02_01, here, here, false)
			BustUp.Setup()
			BustUp.SetChara(L.Chara0, CharaId.Unq_02_01, BustUpPosition.FrontLeft)
			wait.Frame()
			CharacterCS.CreateChara(L.Chara1, CharaId.Unq_13_01, here, here, false)
			BustUp.SetChara(L.Chara1, CharaId.Unq_13_01, BustUpPosition.FrontRight)
			wait.For(function() return CharacterCS.CreateCharaEnd and BustUp.SetCharaEnd() end)
			CharacterCS.ChangeFace(L.Chara1, FaceId.Normal) -- Both fail for somebody who isn't there yet.
			BustUp.ChangeFace(L.Chara1, FaceId.Normal)
			BustUp.UnSetup()
			GameInfo.SetEventFlag(490, 1)
		end)");
	AwaitTheEnd();
	EXPECT_EQ(Flag(), 1);
}

TEST_F(Events, ALoadThatFailsDoesntHoldTheScript) {
	const ExpectedLog log({"Nowhere"});
	// The character's row names a model, and it is the model's row whose path gets broken.
	const auto model = TableAccessor::CharacterParam()->character_asset(CHARACTERPARAM::Unq_13_01);
	const Patched lost(TableAccessor::CharacterAsset()->Item(model).template_name, "Assets/Nowhere.prefab");
	// A failed load still has to raise both end signals, or the wait would not finish.
	Queue(FIRST, R"(function main()
			local here = CharacterCS.GetCharaPos(CharaLabel.Player)
			CharacterCS.CreateChara(CharaLabel.Chara0, CharaId.Unq_13_01, here, here, false)
			BustUp.SetChara(CharaLabel.Chara0, CharaId.Unq_13_01, BustUpPosition.Left)
			require('Wait').For(function() return CharacterCS.CreateCharaEnd and BustUp.SetCharaEnd() end)
			GameInfo.SetEventFlag(490, 1)
		end)");
	AwaitTheEnd();
	EXPECT_EQ(Flag(), 1);
}

TEST_F(Events, ScriptsCountWholeMonthsAndReadTheForecast) {
	GameInfo& saved = *GameInfo::Instance();
	saved.SetDate(2, 20);
	saved.RegisterFixedWeather(1, AREATYPE::Default, WEATHERID::Rainy);
	Queue(FIRST, R"(function main()
			GameInfo.SetWeddingDay(40)
			GameInfo.SetHarvestDay(70)
			GameInfo.SetEventFlag(490, GameInfo.GetCurrentWeather(1, AreaType.Default) == WeatherId.Rainy)
			Message.SetArgNumIdx(1, 99) -- Slots that there aren't.
			Message.SetArgMesStringIdx('', -1)
			Message.SetArgTime(1, 4)
			Message.SetArgAMPM(1, 2)
		end)");
	AwaitTheEnd();
	EXPECT_EQ(Flag(), 1);
	// The second date lies 30 days after the first: day 5 becomes day 35, which is day 7 after a
	// month of 28 days. Months count from 0 to 3, so both dates fall beyond the turn of the year.
	EXPECT_EQ(std::pair(saved.PlayerInfo().WeddingMonth, saved.PlayerInfo().WeddingDay), std::pair(0, 5));
	EXPECT_EQ(std::tuple(saved.HarvestFestivalYear, saved.HarvestFestivalMonth, saved.HarvestFestivalDay),
			  std::tuple(2, 1, 7));
}

TEST_F(Events, PortraitsFollowTheWindowsShape) {
	Queue(FIRST, R"(local play = require 'Play'
		function main()
			local Midge = play.Cast 'Midge'
			play.Portraits { FrontLeft = Midge }
			Midge { label = 'UI_YES' }
			play.Curtain()
		end)");
	game.WaitFor("TalkWindow/Next");
	Picture::Resize(960, 900); // the player resizes the window
	game.Frames(2);
	const Ref<Texture> portraits = game.Find("BustUp").GetBelow<RawImage>()->GetTexture();
	EXPECT_EQ(std::pair(portraits->Width(), portraits->Height()), std::pair(960, 900));
}

TEST_F(Events, AHeldConfirmHurriesThroughATalk) {
	Queue(FIRST, R"(function main()
			for line = 1, 8 do BustUp.AddCharaMsg(CharaId.Unq_02_01, 'DIALOG_Quest_Register') end
			require('Wait').For(BustUp.IsTalkEnd)
			BustUp.CloseTextBox()
			GameInfo.SetEventFlag(490, 1)
		end)");
	game.Seconds(5);
	// Left alone, the talk doesn't finish by itself; the held button has to carry it through all
	// eight lines.
	EXPECT_EQ(Flag(), 0);
	game.Hold(PadButton::A, 8);
	EXPECT_EQ(Flag(), 1);
}

TEST_F(Events, ConditionsHoldAsTheirKindsSay) {
	struct Case {
		Kind::Defs kind;
		int32_t param0, param1, param2;
		bool holds;
	};
	GameInfo::Instance()->SetEventFlag(FLAG, 3);
	GameInfo::Instance()->SetEventFlag(FLAG + 1, true);
	// The three flags hold 3, 1 and 0. Despite their names, FlagGreater and FlagLess include the
	// bound, so both hold for 3 against 3. Flag1 needs both of its flags to be 1 while Flag1OR is
	// content with one, and an unknown kind such as 9999 is false.
	const Case cases[] = {
		{Kind::None, 0, 0, 0, true},
		{Kind::FlagGreater, FLAG, 3, 0, true},
		{Kind::FlagGreater, FLAG, 4, 0, false},
		{Kind::FlagLess, FLAG, 3, 0, true},
		{Kind::Flag1, FLAG + 1, FLAG, 0, false}, // 3 isn't 1
		{Kind::Flag1OR, FLAG + 2, FLAG + 1, 0, true},
		{Kind::Flag0, FLAG + 2, 0, 0, true},
		{Kind::Flag0OR, FLAG, FLAG + 1, 0, false},
		{Kind::Season, 1, -1, -1, false},
		{Kind::Season, 1, 0, 0, true}, // 0 is spring
		{Kind::TimeQuantum, 9001100, 0, 0, true},
		{Kind::TimeQuantum, 11001200, 0, 0, false},
		{Kind::SeasonDate, -1, 1, 0, true},
		{Kind::ItemNumGreater, ITEMPARAM::CropLv1_Tnp_01, 40, 0, false},
		{Kind::ItemNumGreater, ITEMPARAM::CropLv1_Tnp_01, 40, 1, true}, // of any grade
		{Kind::HandNoItem, 0, 0, 0, true},
		{Kind::AfterEvent, EVENTLIST::AfterEventAny, 0, 0, false},
		{Kind::Plow, 0, 0, 0, false}, // without a field to ask
		{Kind::Defs(9999), 0, 0, 0, false},
	};
	// By reference, because the message below works out the index from the address.
	for (const Case& asked : cases) {
		EXPECT_EQ(evet::EventController::CheckCondition(nullptr, asked.kind, asked.param0, asked.param1, asked.param2),
				  asked.holds)
			<< "case " << &asked - cases;
	}
}

TEST(EventQueue, AnExclusiveEventOvertakesAndDiscardsTheRest) {
	evet::EventManagerEventQueue queue;
	queue.AddEvent({.EventId = 1, .IsTargetInitNull = true});
	queue.AddEvent({.EventId = 2, .IsTargetInitNull = true});
	EXPECT_EQ(queue.ShiftNextEventInfo().EventId, 1);
	queue.EndEvent();

	queue.AddEvent({.EventId = 3, .IsTargetInitNull = true, .PriorityValue = EventInfo::Priority::ExclusiveHigh});
	EXPECT_EQ(queue.ShiftNextEventInfo().EventId, 3);
	queue.AddEvent({.EventId = 4, .IsTargetInitNull = true});
	// Event 2 was still waiting when 3 came, and 4 arrived while 3 was running. Neither may be
	// left.
	EXPECT_FALSE(queue.HasNextEvent());
}

} // namespace
