/*
 * Plays the real game and checks what its HUD shows and which input it takes. A test changes game
 * state or sends scripted pad and touch input, lets the game run for some frames or seconds, and
 * then reads texts, images, positions or states from the screen. The waits belong to the checks,
 * since the HUD answers as frames pass and not inside the call that changed something. State and
 * HUD are singletons, so language, quests and items set early in a test still hold further down in
 * it. Three tests build their own game because they need another starting place or screen size.
 */
#include "engine/assets/Assets.h"
#include "engine/base/Language.h"
#include "engine/base/Text.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/input/Gamepad.h"
#include "engine/input/ScriptedInput.h"
#include "engine/picture/Camera.h"
#include "engine/world/SceneObject.h"
#include "game/core/platform/AchievementManager.h"
#include "game/core/state/AchievementInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/core/state/OptionInfo.h"
#include "game/core/state/SystemDataInfo.h"
#include "game/debug/play/FieldStart.h"
#include "game/debug/play/ScreenReader.h"
#include "game/event/EventManager.h"
#include "game/event/talk/TextBox.h"
#include "game/items/ItemInfo.h"
#include "game/items/quest/QuestData.h"
#include "game/items/quest/QuestGoods.h"
#include "game/items/quest/QuestInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/player/PlayerInputController.h"
#include "game/player/PlayerManager.h"
#include "game/player/camera/CameraManager.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/hud/LogContainer.h"
#include "game/ui/hud/ScreenPlacement.h"
#include "game/ui/hud/SelectBar.h"
#include "game/ui/hud/UIAchievementNotification.h"
#include "game/ui/hud/UIAreaName.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/UIIngameButtons.h"
#include "game/ui/hud/UIStageObjectHpBar.h"
#include "game/ui/hud/UITime.h"
#include "game/ui/hud/UIVirtualPad.h"
#include "game/ui/hud/balloons/QuestNortice.h"
#include "game/ui/hud/balloons/QuestNorticeBalloon.h"
#include "game/ui/hud/hearts/UIHpBar.h"
#include "game/ui/hud/village/UIIngameCultureInfo.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "masterdata/AchievementParam.h"
#include "masterdata/EventList.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MsgId.h"
#include "masterdata/QuestParam.h"
#include "masterdata/QuestTodoParam.h"
#include "masterdata/QuestType.h"
#include "tests/FreshSaves.h"
#include "tests/PlayedGame.h"
#include "tests/story/StoryPlayer.h"

#include <gtest/gtest.h>
#include <string>
#include <vector>

namespace {

// GoogleTest makes a new fixture object for each test, so the game member starts anew in the same
// room before the body runs. Hud and State dereference their singletons without a check and count
// on that game being there.
class HudTest : public testing::Test {
protected:
	static UIIngame& Hud() { return *UIIngame::Instance(); }
	static GameInfo& State() { return *GameInfo::Instance(); }
	// Adds two pieces of the item. What lands in overflow is not looked at, so a test that needs
	// both pieces in the bag has to check that itself.
	static void Give(ITEMPARAM::Defs item) {
		int32_t overflow = 0;
		State().ItemInfo().AddHaveItem(item, 2, overflow);
	}

	PlayedGame game{FieldStart::Parse("Ft_my_room_02")};
};

}

TEST_F(HudTest, TheClockFollowsTheGameInBothLanguages) {
	// The cases sit on the edges of the clock: midnight reads as 12 AM and half past noon as 12:30
	// PM in English, while German counts from 00 to 23. The second label holds AM or PM in one
	// language and "Uhr" in the other.
	const struct {
		SystemLanguage language;
		int hour, minute;
		const char* reads;
	} cases[] = {{SystemLanguage::English, 0, 0, "12:00 AM"},
				 {SystemLanguage::English, 12, 30, "12:30 PM"},
				 {SystemLanguage::English, 23, 59, "11:59 PM"},
				 {SystemLanguage::German, 0, 0, "00:00 Uhr"},
				 {SystemLanguage::German, 23, 59, "23:59 Uhr"}};
	for (const auto& time : cases) {
		State().SetTime(time.hour, time.minute);
		// The language is set in two places, the system data and the message manager. Both calls
		// come before the labels are read, so a case does not show the words of the one before.
		SystemDataInfo::Instance()->SetLanguage(time.language);
		Msg::MessageManager::Instance()->ChangeLanguage(time.language);
		EXPECT_EQ(game.TextOf("DayClock/Time") + " " + game.TextOf("DayClock/Half"), time.reads);
	}
	// The day is counted from zero, so 27 is shown as 28. The dot is the German way to write it:
	// the last case above has left the game in German.
	State().SetDate(3, 27);
	EXPECT_EQ(game.TextOf("DayClock/Date"), "28.");
}

TEST_F(HudTest, NoticesWaitForAFreePanelAndThenGo) {
	// Seven notices are more than the panels can take at once. The fifth has to be seen within
	// three seconds, the seventh must stay away for another half second, and then it gets its turn
	// and goes as well.
	for (int i = 1; i <= 7; i++) Hud().LogContainer().AddLog(Format("Notice {}", i), 0, 0, false);
	game.WaitFor("Notice 5", 3);
	EXPECT_FALSE(game.Within(0.5f, [] { return bool(ScreenReader::FindVisible("Notice 7")); }));
	game.WaitFor("Notice 7", 10);
	game.WaitUntil("all have gone", [] { return !ScreenReader::FindVisible("Notice 7"); });
}

TEST_F(HudTest, TheCarouselIsWorkedByPadAndByTouch) {
	// Three kinds of seed are needed, or two steps to the right would not lead to a third one.
	for (const auto seed : {ITEMPARAM::Seed_Ags_01, ITEMPARAM::Seed_Crt_01, ITEMPARAM::Seed_Soy_01}) Give(seed);

	auto seeds = State().ItemInfo().GetHaveTotalItemByCategory(ITEMCATEGORY::Seed);
	// The indexes expected below count the seeds in order of their ids, so the bag's own order
	// must not matter here.
	std::ranges::sort(seeds, {}, &item::HaveItemData::_id);
	SelectBar& bar = Hud().SelectBar();
	// Opens the bar on the first seed, runs the deeds and returns what was chosen. The item is
	// read before the bar is hidden, and the second that passes after hiding keeps one round from
	// running into the next.
	const auto choose = [&](auto deeds) {
		bar.Setup(ITEMCATEGORY::Seed, {}, seeds[0]._id, false);
		game.Seconds(1);
		deeds();
		game.WaitUntil("the choice is made", [&] { return bar.Selected(); });
		const auto item = bar.SelectItem();
		bar.Hide(false);
		game.Seconds(1);
		return item;
	};
	const auto press = [&](std::initializer_list<PadButton> buttons) {
		// Capturing the list by value copies only a view of the buttons, not the buttons
		// themselves. Their array lives until the end of the full expression, so this lambda has
		// to be run there, as choose(press({...})) does. Kept in a variable and called later, it
		// would read dead memory.
		return [&, buttons] {
			for (const PadButton button : buttons) {
				game.Press(button);
				game.Seconds(0.5f);
			}
		};
	};
	// From index 0 the steps lead to 1, 2 and back to 1, where A takes the seed.
	EXPECT_EQ(choose(press({PadButton::Right, PadButton::Right, PadButton::Left, PadButton::A})), seeds[1]._id);
	// Cancelling also ends the wait for Selected in choose. What tells it from a choice is the
	// item None together with Canceled.
	EXPECT_EQ(choose(press({PadButton::Right, PadButton::B})), ITEMPARAM::None);
	EXPECT_TRUE(bar.Canceled());
	// Dragging 300 pixels to the left in 1.2 seconds moves the row on by two, from seed 0 to seed
	// 2. The tap at the spot where the drag began then takes the seed that has come to the middle.
	EXPECT_EQ(choose([&] {
				  game.Drag({960, 130}, {660, 130}, 1.2f);
				  game.Seconds(1);
				  game.Tap(Vector2(960, 130));
			  }),
			  seeds[2]._id);
}

TEST_F(HudTest, SeedsLookAsInTheShopUntilTheirFirstHarvest) {
	const ITEMPARAM::Defs seed = ITEMPARAM::Seed_Ags_01;
	const ITEMPARAM::Defs crop = State().ItemInfo().GetCropItemIdFromSeed(seed);
	// The bar is given the seed in both cases; the argument only says whose icon to look for.
	// Images that are disabled or on inactive objects don't count, as they may still hold a sprite
	// from before.
	const auto pictures = [&](ITEMPARAM::Defs item) {
		Hud().SelectBar().ShowItem(seed);
		game.Seconds(1);
		const auto picture = UIManager::Instance()->GetSprite(TableAccessor::ItemParam()->iconpath(item));
		return std::ranges::any_of(Hud().SelectBar().Host().GetAllBelow<Image>(), [&](Ref<Image> image) {
			return image->IsEnabled() && image->Host().IsActive() && image->GetSprite() == picture;
		});
	};
	Give(seed);
	EXPECT_TRUE(pictures(seed));
	EXPECT_FALSE(pictures(crop));
	// The harvest is counted on the crop, not on the seed. One is enough to switch the picture,
	// and both icons are checked before and after so that showing the two together would fail.
	State().ItemInfo().AddItemHarvestCount(crop, 1);
	EXPECT_TRUE(pictures(crop));
	EXPECT_FALSE(pictures(seed));
}

TEST_F(HudTest, AnotherGameInheritsNothingOfTheHud) {
	const FreshSaves saves;
	int32_t achievement = 0;
	Give(ITEMPARAM::Seed_Ags_01);
	const auto load = [] { Hud().OnLoadFinished(); };
	const auto begin = [] { State().OnReInitialized(); };
	// Two lambdas have two different types, so each is wrapped in a Delegate to fit into one list.
	// The first stands for a loaded game, the second for state that is initialised again.
	for (const Delegate<void()>& startAnother : {Delegate<void()>(load), Delegate<void()>(begin)}) {
		Hud().SelectBar().ShowItem(ITEMPARAM::Seed_Ags_01);
		Hud().AreaName().OpenFirstVer(false);
		// The counter runs on over both rounds: first 0 and 1 are unlocked, then 2 and 3. Using
		// the same ids twice would leave the second round without a new achievement to tell. After
		// the loop, achievement - 1 is the second of the pair.
		for (int i = 0; i < 2; i++) AchievementManager::Unlock(achievement++);
		game.Seconds(0.3f);
		EXPECT_TRUE(PlayedGame::Shows("Achievement/Banner"));
		EXPECT_TRUE(Hud().SelectBar().IsShowing());
		EXPECT_FALSE(Hud().AreaName().IsHide());
		startAnother();
		EXPECT_FALSE(Hud().SelectBar().IsShowing());
		EXPECT_TRUE(Hud().AreaName().IsHide());
		// An achievement is the player's, and the second still waits to be told.
		game.WaitFor(UIUtil::Message(TableAccessor::AchievementParam()->title_mes(achievement - 1)));
	}
}

TEST_F(HudTest, NothingBehindTheCameraIsMarkedInThePicture) {
	const SceneObject& camera = CameraManager::Instance()->MainCamera()->Host();
	SceneObject& widget = Hud().StageObjectHpBar().Host();
	for (const float side : {-1.0f, 1.0f}) {
		// The point lies two units behind the camera and one to the side. Dividing by a negative
		// depth would mirror such a point to the other side and could put it into the picture, so
		// the test asks for the true side.
		const Vector3 behind = camera.Position() - camera.Forward() * 2 + camera.Right() * side;
		ScreenPlacement::PlaceOver(widget, behind + Vector3::Down);
		EXPECT_LT(widget.Position().y, 0);
		// Multiplying by side turns both checks into one. On the left, -x > 0 means x is below
		// zero; on the right, x has to be greater than the width of the screen.
		EXPECT_GT(widget.Position().x * side, side < 0 ? 0 : Canvas::ScreenSize().x);
	}
}

TEST_F(HudTest, AVirtualPadThatWasHiddenUnderAFingerTakesTheNextOne) {
	UIVirtualPad& pad = Hud().VirtualPad();
	pad.SetActiveRelative(true);
	pad.SetSystemActive(true);
	// The second round uses another finger on purpose. A pad that still clung to finger 0 after
	// being hidden would not follow finger 1, and the drag check would fail then.
	for (int finger = 0; finger < 2; finger++) {
		ScriptedInput::Touch(finger, {500, 400});
		game.Frames(5);
		// A second Touch with the same finger moves it. The 100 pixels to the right are what makes
		// this a drag.
		ScriptedInput::Touch(finger, {600, 400});
		game.Frames(5);
		EXPECT_TRUE(pad.IsDragging());
		// The order matters: the pad is hidden while the finger is down, and the finger is lifted
		// while the pad is hidden. When the pad is shown again it must not believe that it is
		// still being dragged.
		Hud().HideFieldUI();
		game.Frames(2);
		ScriptedInput::Lift(finger);
		game.Frames(2);
		Hud().ShowFieldUI();
		game.Frames(2);
		EXPECT_FALSE(pad.IsDragging());
	}
}

TEST_F(HudTest, ARequestsMarkGoesWithTheRequestOrItsVillager) {
	// The name is what ties this object to the request, whose next step concerns Gregor. He stands
	// where the player stands, so distance can't keep the mark away.
	const auto villager = SceneObject::Create("Gregor");
	villager->SetPosition(game.Position());
	villager->Add<QuestNorticeAttacher>();
	game.Frames(2);
	quest::QuestInfo& requests = State().QuestInfo();
	// Waits two seconds first, because a balloon needs time to come and go. Looking at balloon 0
	// alone is enough while there is one villager with one request.
	const auto isMarked = [&] {
		game.Seconds(2);
		return UIManager::Instance()->QuestNorticeBalloons[0]->CurrentState() != QuestNorticeBalloon::State::Hide;
	};
	EXPECT_FALSE(isMarked());
	requests.SetQuestOrder(quest::QuestOrder::Received_New, QUESTPARAM::Que_Ch02_06, true);
	EXPECT_TRUE(isMarked());
	// The request goes on while its villager is away. Only the mark goes, and it comes back with
	// him without the request being set again.
	villager->SetActive(false);
	EXPECT_FALSE(isMarked());
	villager->SetActive(true);
	EXPECT_TRUE(isMarked());
	requests.ResetTodoQuest(QUESTTYPE::Main);
	EXPECT_FALSE(isMarked());
}

TEST_F(HudTest, TheStorysMarkOutlastsAnErrandsAndGoesWithItsDeed) {
	quest::QuestInfo& requests = State().QuestInfo();
	const auto appear = [&](std::string_view name) {
		const auto villager = SceneObject::Create(std::string(name));
		villager->SetPosition(game.Position());
		villager->Add<QuestNorticeAttacher>();
		return villager;
	};
	const auto isMarked = [&](const Ref<SceneObject>& villager) {
		game.Seconds(2);
		// With several marks about, the number of the balloon says nothing about whose it is. So
		// one is looked for that isn't hidden and points at this villager.
		return std::ranges::any_of(UIManager::Instance()->QuestNorticeBalloons, [&](const auto& balloon) {
			return balloon->CurrentState() != QuestNorticeBalloon::State::Hide && balloon->TargetObj() == villager;
		});
	};
	// Takes the first Unique quest in the table that names a next step. The result is dereferenced
	// at once, so the table must hold such a row.
	const QUESTPARAM& errand = *std::ranges::find_if(*TableAccessor::QuestParam(), [](const QUESTPARAM& row) {
		return row.quest_type == QUESTTYPE::Unique && row.todo_next_info;
	});
	const auto gregor = appear("Gregor");
	requests.SetQuestOrder(quest::QuestOrder::Received_New, QUESTPARAM::Que_Ch02_06, true);
	requests.SetQuestOrder(quest::QuestOrder::Received_New, errand.uid, true);
	// Puts what the errand asks for into the bag, so that it is ready to be handed in. Entries
	// with item 0 are empty and are passed over.
	for (const auto& request : errand.Request) {
		if (request.item) item::ItemInfo::AddItemToBagImpl(request.item, request.num, false, false);
	}
	requests.SetTodoQuestId(errand.uid);
	const auto client = appear(TableAccessor::QuestTodoParam()->chara_name(errand.todo_next_info));
	EXPECT_TRUE(isMarked(gregor));
	EXPECT_TRUE(isMarked(client));
	// Dropping the errand's type leaves the story's request alone, so Gregor keeps his mark while
	// the client loses hers or his.
	requests.ResetTodoQuest(errand.quest_type);
	EXPECT_FALSE(isMarked(client));
	EXPECT_TRUE(isMarked(gregor));

	// Here the request itself is never reset. Setting the event flag is enough to take the mark
	// away, so the mark must follow the deed and not just the list of requests.
	const auto ivo = appear("Ivo");
	requests.SetQuestOrder(quest::QuestOrder::Received_New, QUESTPARAM::Que_Ch02_02, true);
	requests.SetTodoQuestId(QUESTPARAM::Que_Ch02_02);
	EXPECT_TRUE(isMarked(ivo));
	State().SetEventFlag(411, true); // he has been asked about the stars
	EXPECT_FALSE(isMarked(ivo));
}

TEST_F(HudTest, OfTwoErrandsThatAreReadyBothAreMarked) {
	quest::QuestInfo& requests = State().QuestInfo();
	std::vector<Ref<SceneObject>> clients;
	for (const QUESTTYPE::Defs kind : {QUESTTYPE::Common, QUESTTYPE::Unique}) {
		// The second client has to be somebody else, or one villager could satisfy both checks. On
		// the first round the list is empty, and the test for that comes first so that clients[0]
		// isn't read.
		const QUESTPARAM& errand = *std::ranges::find_if(*TableAccessor::QuestParam(), [&](const QUESTPARAM& row) {
			return row.quest_type == kind && row.todo_next_info &&
				   (clients.empty() ||
					TableAccessor::QuestTodoParam()->chara_name(row.todo_next_info) != clients[0]->Name());
		});
		clients.push_back(SceneObject::Create(TableAccessor::QuestTodoParam()->chara_name(errand.todo_next_info)));
		clients.back()->SetPosition(game.Position());
		clients.back()->Add<QuestNorticeAttacher>();
		requests.SetQuestOrder(quest::QuestOrder::Received_New, errand.uid, true);
		// The wishes are fetched entry by entry, and those without an item are skipped. With the
		// goods in the bag, both errands are ready at the same time.
		for (int entry = 0; entry < quest::ENTRIES; entry++) {
			const quest::Wish wish = quest::WishOf(errand.uid, entry);
			if (wish.item) item::ItemInfo::AddItemToBagImpl(wish.item, wish.num, false, false);
		}
		requests.SetTodoQuestId(errand.uid);
	}
	game.Seconds(2);
	for (const auto& client : clients) {
		EXPECT_TRUE(std::ranges::any_of(UIManager::Instance()->QuestNorticeBalloons, [&](const auto& balloon) {
			return balloon->TargetObj() == client;
		})) << client->Name();
	}
}

TEST(RequestMarkTest, APlaceIsMarkedAsSoonAsItsRequestIsTaken) {
	PlayedGame game(FieldStart::Parse("at=52/3"));
	GameInfo::Instance()->QuestInfo().SetQuestOrder(quest::QuestOrder::Received_New, QUESTPARAM::Que_Ch01_02, true);
	game.Seconds(2);
	const QuestNorticeBalloon& mark = *UIManager::Instance()->QuestNorticeBalloons[0];
	EXPECT_EQ(mark.CurrentState(), QuestNorticeBalloon::State::Wait);
	// No villager is made for this request; its mark belongs to a fixed point of the world.
	// Anywhere within one unit of it will do, which leaves room for a small movement of the
	// balloon.
	EXPECT_LT((mark.Host().Position() - Vector3(52, 3, 8)).Length(), 1);
}

TEST(RequestMarkTest, TheWellIsMarkedUntilTheCanIsFull) {
	StoryPlayer game(Playtester::Device::Pad, "at=58/-4");
	game.Game().QuestInfo().SetQuestOrder(quest::QuestOrder::Received_New, QUESTPARAM::Que_Ch01_06, true);
	// Gives the mark two seconds to settle, checks that it is waiting and returns its position.
	// The same balloon is asked before and after the can is filled, when it has to move from x =
	// 61 to x = 52.
	const auto marked = [&] {
		game.Seconds(2);
		const QuestNorticeBalloon& mark = *UIManager::Instance()->QuestNorticeBalloons[0];
		EXPECT_EQ(mark.CurrentState(), QuestNorticeBalloon::State::Wait);
		return mark.Host().Position();
	};
	EXPECT_LT((marked() - Vector3(61, 4.8f, -4)).Length(), 1);
	game.FillCan();
	EXPECT_LT((marked() - Vector3(52, 3, 8)).Length(), 1) << "the seed waits for water";
}

TEST_F(HudTest, AchievementsAreToldAfterTheSceneOneByOneAndOnlyOnce) {
	const FreshSaves saves;
	evet::EventManager::Instance()->AddNextEvent(EVENTLIST::WeatherForecast, nullptr);
	const auto isOver = [] { return !evet::EventManager::Instance()->EventIsRunning(); };
	// AddNextEvent only queues the scene. Without waiting for it to run, the achievements could be
	// unlocked before it and their banner would rightly appear.
	game.WaitUntil("the paper is being read", [&] { return !isOver(); });
	for (const int32_t id : {0, 2}) AchievementManager::Unlock(id);
	EXPECT_FALSE(game.Within(2, [] { return PlayedGame::Shows("Achievement/Banner"); }));
	// Confirms until the scene is over, nine times at most, and gives it a second to end before
	// each try. A scene that never ends makes the test fail at the banner below instead of
	// hanging.
	for (int tries = 0; tries < 9 && !game.Within(1, isOver); tries++) game.Confirm();
	game.WaitFor("One careful owner");
	game.WaitFor("Up, Duchess");
	// Lets the second banner go first, or the last check would see that one.
	game.Seconds(4);
	// This writes the achievement into the state directly, past the manager's Unlock. The
	// manager's check then meets one that is already held and must not announce it.
	State().AchievementInfo().UnlockAchievement(4);
	AchievementManager::Instance()->CheckAllUnlockAchievement(); // as after the load of a game that has earned it
	EXPECT_FALSE(game.Within(2, [] { return PlayedGame::Shows("Achievement/Banner"); }));
}

TEST_F(HudTest, ABannerGivesWayToWhatOneReadsAndComesAgain) {
	const FreshSaves saves;
	const auto shows = [] { return PlayedGame::Shows("Achievement/Banner"); };
	// Each pair opens and closes something that wants the player's eyes. The loop treats them
	// alike, so another case needs just a new row here.
	const struct {
		const char* name;
		Delegate<void()> begin, end;
	} things[] = {
		{"the seeds", [] { Hud().SelectBar().Setup(ITEMCATEGORY::Seed, {}, ITEMPARAM::None, false); },
		 [] { Hud().SelectBar().Hide(false); }},
		{"a talk", [] { Hud().TextBox().OpenTextBox(true, false, false); },
		 [] { Hud().TextBox().CloseTextBox(false); }},
	};
	Give(ITEMPARAM::Seed_Ags_01);
	for (const int32_t id : {0, 2}) AchievementManager::Unlock(id);
	for (const auto& thing : things) {
		SCOPED_TRACE(thing.name);
		game.WaitFor("One careful owner");
		thing.begin();
		// Half a second is granted for the banner to leave. Only after that must it stay away for
		// three seconds.
		game.Seconds(0.5f);
		EXPECT_FALSE(game.Within(3, shows));
		thing.end();
	}
	// In both rounds above the banner was cut off as soon as it came, so it starts again. This
	// time it has stood for 1.5 seconds, which counts as told, and after the interruption the next
	// one follows.
	game.WaitFor("One careful owner");
	game.Seconds(1.5f); // long enough to read it
	things[0].begin();
	game.Seconds(1);
	things[0].end();
	game.WaitFor("Up, Duchess");
	EXPECT_FALSE(ScreenReader::FindVisible("One careful owner"));
}

TEST_F(HudTest, TheStorysNextStepIsNamedInBothLanguages) {
	quest::QuestInfo& requests = State().QuestInfo();
	requests.ResetTodoQuest(QUESTTYPE::Main);
	EXPECT_FALSE(game.Shows("Task"));
	requests.SetQuestOrder(quest::QuestOrder::Received_New, QUESTPARAM::Que_Ch02_06, true);
	const std::string english = game.TextOf("Task/Title");
	SystemDataInfo::Instance()->SetLanguage(SystemLanguage::German);
	Msg::MessageManager::Instance()->ChangeLanguage(SystemLanguage::German);
	// The two texts are only compared with each other. The wording can change without touching
	// this test, but a title that stays the same after the switch fails.
	EXPECT_NE(game.TextOf("Task/Title"), english);
	State().Initialize();
	EXPECT_FALSE(game.Shows("Task")) << "a new game has begun";
}

TEST_F(HudTest, AButtonThatIsOffKeepsItsTouches) {
	int presses = 0;
	UIIngameCommonButton& button = Hud().CommonButton();
	button.SetUp([&] { presses++; }, UIIngameCommonButton::Icon::Off);
	const Vector3 place = game.Position();
	// The count runs on over both rounds: the tap on the disabled button leaves it at 0, the next
	// one makes it 1. In both the player has to stay put, since a tap that fell through to the
	// ground would send them walking.
	for (const bool isOff : {true, false}) {
		button.SetDisable(isOff);
		game.Frames(2);
		game.Tap("CommonButton");
		game.Seconds(1);
		EXPECT_EQ(presses, isOff ? 0 : 1);
		EXPECT_LT((game.Position() - place).Length(), 0.1f);
	}
}

// Whoever clicks on the clock doesn't mean to walk there, but just beside a label they do.
TEST(HudTouchTest, WhatStandsOnTheScreenKeepsClicksFromTheGroundAndNothingElseDoes) {
	// A wide, a nearly square and a very wide screen, because the HUD's parts move with the shape
	// and their areas have to move along.
	for (const auto& [width, height] : {std::pair{1920, 1080}, {1280, 1024}, {2560, 1080}}) {
		PlayedGame game(FieldStart::Parse("at=60/-17"), {.width = width, .height = height, .seed = 1});
		GameInfo::Instance()->QuestInfo().SetTodoQuestId(QUESTTYPE::Main, QUESTPARAM::Que_Ch02_02);
		game.Seconds(4); // the banner with the place's name
		// Touches the place briefly or for 0.8 seconds and tells whether the player has moved by
		// more than 0.1. The walk is cancelled only after that has been measured, so it can't
		// carry on into the next probe.
		const auto walksAfter = [&](Vector2 place, bool holds) {
			const Vector3 before = game.Position();
			ScriptedInput::Touch(0, place);
			game.Seconds(holds ? 0.8f : 0.1f);
			ScriptedInput::Lift(0);
			game.Seconds(0.4f);
			const bool walks = Distance(game.Position(), before) > 0.1f;
			PlayerManager::Instance()->Player()->PlayerInput().CancelMove(true);
			return walks;
		};
		const std::string at = Format(" at {} x {}", width, height);
		for (const char* name : {"Minimap", "DayClock", "Ingame/Field/Safe/Task", "Heart1", "Heart3"}) {
			const Vector2 middle = RectTransform::Of(game.Find(name)).ScreenArea().Center();
			EXPECT_FALSE(walksAfter(middle, false)) << name << at;
			EXPECT_FALSE(walksAfter(middle, true)) << name << at;
		}
		// Both areas are taken while the task is shown. The last probe needs the task's old place
		// after the task itself is gone.
		const Rect heart = RectTransform::Of(game.Find("Heart3")).ScreenArea();
		const Rect task = RectTransform::Of(game.Find("Ingame/Field/Safe/Task")).ScreenArea();
		EXPECT_TRUE(walksAfter({heart.Max().x + 20, heart.Center().y}, false)) << "beside the hearts" << at;
		EXPECT_TRUE(walksAfter({task.Max().x + 20, task.Center().y}, false)) << "beside the task" << at;
		// Screen y grows upwards, so subtracting from the lower edge leads below the label.
		EXPECT_TRUE(walksAfter({task.x + 40, task.y - 20}, false)) << "below the task" << at;
		GameInfo::Instance()->QuestInfo().ResetTodoQuest(QUESTTYPE::Main);
		game.Frames(2);
		EXPECT_TRUE(walksAfter(task.Center(), false)) << "without a task" << at;
	}
}

TEST_F(HudTest, TheVillagePanelFillsItsStars) {
	const auto screen = Assets::LoadNow<SceneObject>("Assets/ui/hud/VillagePanel.prefab")->Copy();
	const auto panel = screen->GetBelow<UIIngameCultureInfo>();
	panel->Open(1);
	// A star stands for 100 points here: 250 fill two stars and half of the third, as the list
	// further down expects. A half is exact in a float, so comparing for equality works.
	panel->UpdateValue(1, 250, {0, -400}, true);
	game.Seconds(1);
	EXPECT_LT(game.Find("Star3/Gold").Get<Image>()->FillAmount(), 0.5f); // The star is still on its way.
	game.Seconds(2);
	const float fills[] = {1, 1, 0.5f, 0, 0};
	for (int i = 0; i < 5; i++) EXPECT_EQ(game.Find(Format("Star{}/Gold", i + 1)).Get<Image>()->FillAmount(), fills[i]);
	EXPECT_FALSE(game.Shows("TrailPiece"));
}
