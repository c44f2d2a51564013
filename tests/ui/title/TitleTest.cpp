/*
 * Plays the title from the first logo on: making a character, saving and continuing, starting
 * over, changing settings and being refused at sign-in. Newcomer gives touch, pad and keyboard the
 * same steps, so a test can be written once for the three; BeginCreation comes first, then the
 * pages, then Arrive, after which the field and its options can be used. Each test holds its
 * FreshSaves longer than its games, so a second game in the same scope finds what the first one
 * saved and nothing older.
 */
#include "engine/base/Failure.h"
#include "engine/input/Gamepad.h"
#include "engine/input/Keyboard.h"
#include "engine/world/Scene.h"
#include "game/core/platform/AchievementManager.h"
#include "game/core/platform/GameService.h"
#include "game/core/save/SaveDataManager.h"
#include "game/core/state/GameInfo.h"
#include "game/core/state/GameTime.h"
#include "game/core/state/OptionInfo.h"
#include "game/debug/play/Playtester.h"
#include "game/event/EventManager.h"
#include "game/field/PartMapManager.h"
#include "game/field/PlacementList.h"
#include "game/fishing/FishingData.h"
#include "game/gimmick/GimmickManager.h"
#include "game/items/ItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/player/PlayerManager.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/hearts/UIHpBar.h"
#include "game/ui/title/TitleUI.h"
#include "game/ui/title/home/DressUpInfo.h"
#include "game/ui/title/home/FurnitureInfo.h"
#include "game/ui/title/options/OptionMenuManager.h"
#include "game/ui/widget/UIButtonBase.h"
#include "masterdata/CharacterCustomize.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/CustomizeModelPath.h"
#include "masterdata/ItemParam.h"
#include "masterdata/PlacementParamKeys.h"
#include "tests/ExpectedLog.h"
#include "tests/FreshSaves.h"
#include "tests/Patched.h"
#include "tests/PlayedGame.h"
#include "tests/story/Chapters.h"

#include <array>
#include <gtest/gtest.h>
#include <string_view>

namespace {

using Device = Playtester::Device;

PlayerInfo& Profile() { return GameInfo::Instance()->PlayerInfo(); }
bool IsEventRunning() { return evet::EventManager::Instance()->EventIsRunning(); }

// Somebody who starts the game and plays it with one device alone.
class Newcomer : public PlayedGame {
public:
	explicit Newcomer(Device device) : PlayedGame(From::FirstLogo) {
		SetDevice(device);
		// A pad that stayed plugged in would take part in a run meant for another device.
		if (device != Device::Pad) UnplugPad();
		WaitFor("NewGame", 60);
		Seconds(2);
	}

	// Chooses a button and waits for what follows from it.
	void Go(std::string_view button) {
		Choose(button);
		Seconds(1);
	}

	// Goes back one page of character creation.
	void Back() {
		if (GetDevice() == Device::Touch) Choose("CloseCreation");
		if (GetDevice() == Device::Pad) Press(PadButton::B);
		if (GetDevice() == Device::Keyboard) Press(Key::Escape);
		Seconds(1.5f);
	}

	void BeginCreation() {
		Go("NewGame");
		Seconds(1);
		// The question about the device comes up in some runs and not in others. Without it the
		// creation is already at its first page.
		if (!Shows("Gamepad")) return;
		Press(PadButton::Right); // It asks what to play with.
		Seconds(1);
		Go("Next");
	}

	// Confirms the profile, and sits through the first scene.
	void Arrive() {
		Go("Yes");
		WaitUntil("the first scene begins", IsEventRunning, 60);
		// Bounded, so that a scene that never ends fails the test later instead of hanging it: 400
		// rounds of half a second are at least 200 seconds.
		for (int i = 0; i < 400 && IsEventRunning(); i++) {
			// A question waits for one of its answers, while plain lines go on with a
			// confirmation.
			if (Shows("Answer1"))
				Choose("Answer1");
			else
				Confirm();
			Seconds(0.5f);
		}
		CloseTips();
	}

	void CloseTips() {
		// Waits a second before each look, the first included, so that a tip that opens after
		// another has closed is caught too.
		for (Seconds(1); Shows("TipsDialog"); Seconds(1)) {
			if (GetDevice() == Device::Touch)
				Choose(Shows("Close") ? "Close" : "ArrowR");
			else
				Confirm();
		}
	}

	// Touch reaches the options by their tab. The other devices open the menu and step to the left
	// until the options are open, at most nine times. Tips may cover the menu after any of these
	// steps, so they are closed each time before going on.
	void OpenOptions() {
		if (GetDevice() == Device::Touch) {
			Go("MenuButton");
			CloseTips();
			Go("OptionTab");
			return CloseTips();
		}
		if (GetDevice() == Device::Pad)
			Press(PadButton::Start);
		else
			Press(Key::Tab);
		CloseTips();
		for (int i = 0; i < 9 && !OptionMenuManager::Instance()->IsOpenOptionMenu(); i++) {
			if (GetDevice() == Device::Pad)
				Press(PadButton::LeftShoulder);
			else
				Press(Key::Q);
			CloseTips();
		}
	}
};

class TitleTest : public testing::TestWithParam<Device> {};

std::string NameOf(const testing::TestParamInfo<Device>& test) {
	// The device's value is the index, so these names have to stand in the order of the enum.
	return std::array{"Mouse", "Pad", "Keyboard"}[std::size_t(test.param)];
}

}

TEST_P(TitleTest, ACharacterIsMadeSavedAndFoundAgain) {
	const FreshSaves saves;
	Vector3 place;
	TimeInfo time;
	{
		Newcomer game(GetParam());
		// Nothing has been saved yet, so there is nothing to continue.
		EXPECT_FALSE(game.Find("Continue").Get<UIButtonBase>()->IsEnabled());
		game.BeginCreation();
		game.Go("Male");
		for (const char* button : {"Next", "Next", "Next", "Next", "OK"}) game.Go(button);
		game.WaitFor("PlayerName");
		// Six choices led here, Male, four times Next and OK, so six pages back end at the first
		// one, where Female can be chosen.
		for (int page = 0; page < 6; page++) game.Back();

		game.Go("Female");
		for (const char* look : {"Choice2", "Choice8", "Choice4"}) {
			game.Go(look);
			game.Go("Next");
		}
		for (const char* button : {"AUTOMN", "Day17", "Next"}) game.Go(button);
		// The other devices leave the name as it is offered, which is why they find Mila at the
		// end and the keyboard finds Ada.
		if (GetParam() == Device::Keyboard) {
			game.Type("Ada");
			game.Press(Key::Enter);
			game.Seconds(1);
		}
		// OK leads to the page that shows the name. It is skipped when Enter has already led
		// there.
		if (!game.Shows("PlayerName")) game.Go("OK");
		game.Arrive();

		// A time and a place that differ from those of a new game, so that the load can't pass by
		// starting afresh.
		GameInfo::Instance()->SetTime(9, 41);
		game.WalkTo(game.Position() + Vector3(2, 0, 0));
		game.Seconds(1);
		game.OpenOptions();
		// Noted with the menu open, right before the slot is chosen, so they are what the save
		// should hold.
		place = game.Position();
		time = GameInfo::Instance()->Time();
		for (const char* button : {"Category1", "Slot2"}) game.Go(button);
		// Lets the saving finish before the end of the scope closes this game.
		game.Seconds(3);
	}

	Newcomer game(GetParam());
	for (const char* button : {"Continue", "Slot2"}) game.Go(button);
	game.Choose("Yes");
	// The title has to be gone, the map loaded and the player present before a position can be
	// asked for.
	game.WaitUntil("the field shows", [] {
		return !Scene::Find("Title") && !PartMapManager::Instance()->IsRunning() && PlayerManager::Instance()->Player();
	});
	EXPECT_LT((game.Position() - place).Length(), 0.1f);
	EXPECT_EQ(GameInfo::Instance()->Time()._hour, time._hour);
	EXPECT_EQ(GameInfo::Instance()->Time()._minute, time._minute);
	EXPECT_EQ(Profile().PlayerName, GetParam() == Device::Keyboard ? "Ada" : "Mila");
	EXPECT_EQ(Profile().CharaType, CHARACTERPARAM::Player_Female);
	// The choices count from 1 and the types from 0: Choice2 is skin 1, Choice8 hair 7 and Choice4
	// eyes 3.
	EXPECT_EQ(DressUpInfo::OfProfile(), (DressUpInfo{.HairType = 7, .SkinType = 1, .EyeType = 3}));
	EXPECT_EQ(Profile().BirthMonth, 2);
	EXPECT_EQ(Profile().BirthDay, 17);

	game.Seconds(2);
	// Shows that the loaded player can walk, not just that it stands in the right place.
	game.WalkTo(place + Vector3(-2, 0, 0));
}

INSTANTIATE_TEST_SUITE_P(By, TitleTest, testing::Values(Device::Touch, Device::Keyboard, Device::Pad), NameOf);

TEST(NewGameTest, TheSecondInheritsNothingOfTheFirst) {
	const FreshSaves saves;
	Newcomer game(Device::Touch);
	GameInfo& state = *GameInfo::Instance();
	const auto begin = [&](std::initializer_list<const char*> buttons) {
		game.BeginCreation();
		for (const char* button : buttons) game.Go(button);
		game.Arrive();
	};
	// Choice3 and Day9 are picked because they differ from the defaults that the second character
	// has to show.
	begin({"Female", "Choice3", "Next", "Next", "Next", "Day9", "Next", "OK"});
	const Vector3 start = game.Position();
	// Taken before anything is changed, as the measure for the second game.
	const int32_t money = state.ItemInfo().Money(), strength = Profile().Hp();

	int32_t overflow = 0;
	// From here on each part of the state is moved away from its beginning: money, items, flags,
	// date, furniture, health, fish, place and achievements. Each needs its own reset, and most
	// are checked again after the second arrival.
	state.ItemInfo().AddMoney(777);
	state.ItemInfo().AddHaveItem(ITEMPARAM::Seed_Ags_01, 3, overflow);
	state.SetEventFlag(1991, true);
	state.SetDate(2, 11);
	state.FurnitureInfo().SetType(FurnitureInfo::Piece::Bed, 2);
	Profile().SetHp(40);
	// Looked up anew at each call, so no pointer from the first game is used in the second.
	const auto pond = [] {
		return gimmick::GimmickManager::Instance()->FishingData().GetFishingSpotData(FISHINGSPOT::Area1_FreshSpot001);
	};
	while (!pond()->FishIds.empty()) pond()->RemoveFish(pond()->FishIds.front());
	game.WalkTo(start + Vector3(2, 0, 0));
	// Unlocked just before leaving, so their banners are still due. They must not show over the
	// title, but have to appear once the second game runs.
	for (const int32_t id : {0, 2, 3}) AchievementManager::Unlock(id);
	game.OpenOptions();
	game.Go("Category5");
	game.Go("Yes");
	game.WaitFor("NewGame");
	const auto showsBanner = [&] { return game.Shows("Achievement/Banner"); };
	EXPECT_FALSE(game.Within(3, showsBanner));
	EXPECT_FALSE(game.Shows("DayClock"));

	// No day is chosen this time, so the birthday has to be the default 1 and not the 9 of the
	// first character.
	begin({"Male", "Next", "Next", "Next", "Next", "OK"});
	EXPECT_LT((game.Position() - start).Length(), 0.1f);
	EXPECT_EQ(Profile().PlayerName, "Jonas");
	EXPECT_EQ(Profile().BirthDay, 1);
	EXPECT_EQ(DressUpInfo::OfProfile(), DressUpInfo());
	EXPECT_EQ(state.ItemInfo().Money(), money);
	EXPECT_EQ(state.ItemInfo().GetHaveItem(ITEMPARAM::Seed_Ags_01), 0);
	EXPECT_FALSE(state.GetEventFlag(1991));
	EXPECT_EQ(state.FurnitureInfo().Type(FurnitureInfo::Piece::Bed), 0);
	// Asks the bar on the screen and not the profile, since the display could keep the 40 by
	// itself.
	EXPECT_EQ(UIIngame::Instance()->HpBar().Hp(), strength);
	EXPECT_TRUE(pond()->IsCountFull());
	EXPECT_EQ(game.TextOf("DayClock/Date"), "1st");

	for (const char* achievement : {"One careful owner", "Up, Duchess", "Off the boil"}) game.WaitFor(achievement);
	game.Seconds(3);
	EXPECT_FALSE(game.Within(3, showsBanner)) << "each is told once";
}

TEST(NewGameTest, CreationDoesWithoutAFigureThatFailsToLoad) {
	const FreshSaves saves;
	// The failed load is reported in the log, and this test expects that message.
	const ExpectedLog log({"Nowhere"});
	PlayedGame game(PlayedGame::From::FirstLogo);
	game.Seconds(1);
	const auto looks = TableAccessor::CharacterParam()->customize(CHARACTERPARAM::Player_Male);
	const auto figure = TableAccessor::CharacterCustomize()->Body_type(looks, 0);
	// Replaced while the logos are running, before the creation gets to load the figure.
	const Patched broken(TableAccessor::CustomizeModelPath()->Item(figure).template_name, "Nowhere");
	game.WaitFor("NewGame", 60);
	game.Seconds(2);
	// The male figure is the broken one. The page still has to take Female and go on to her looks.
	for (const char* button : {"NewGame", "Next", "Female"}) game.Choose(button);
	game.WaitFor("Choice1");
}

TEST(TitleVillageTest, FollowsTheLatestSave) {
	// What the village behind the title should show for a save: the flags that go into it, then
	// the objects to find.
	struct Case {
		int chapter;
		std::vector<int> bought;
		const char* house;
		const char* barn;
		bool isBridgeWhole, hasPasture, isBathOpen;
	};
	// The first three rows differ by chapter alone. The last adds three bought flags, which raise
	// the house to Lv3 and the barn to Lv2 and open the bath.
	const Case cases[] = {
		{1, {}, "PCRoom_Lv1", "Beams", false, false, false},
		{2, {}, "PCRoom_Lv1", "Beams", true, false, false},
		{3, {}, "PCRoom_Lv1", "PCRanch_Lv1", true, true, false},
		{10, {322, 323, 325}, "PCRoom_Lv3", "PCRanch_Lv2", true, true, true},
	};
	for (const Case& test : cases) {
		SCOPED_TRACE(test.chapter);
		// Made anew for each case, so the latest save is the one of this case.
		const FreshSaves saves;
		{
			// This game ends with its scope, so the title below can know the village from the save
			// alone.
			PlayedGame before;
			for (const int flag : chapters::FlagsAfter(test.chapter)) GameInfo::Instance()->SetEventFlag(flag, true);
			for (const int flag : test.bought) GameInfo::Instance()->SetEventFlag(flag, true);
			SaveDataManager::Instance()->SaveGameData();
			before.Seconds(1);
		}
		Newcomer game(Device::Touch);
		EXPECT_TRUE(game.Shows(test.house));
		EXPECT_TRUE(game.Shows(test.barn));
		// The barrier stands as long as the bridge is broken, and the easel as long as the bath is
		// closed, so both are expected the other way round.
		EXPECT_EQ(game.Shows("Barrier"), !test.isBridgeWhole);
		EXPECT_EQ(game.Shows("Pasture"), test.hasPasture);
		EXPECT_EQ(game.Shows("Easel"), !test.isBathOpen);
		for (const auto& placement : game.Find("Background").GetAllBelow<Placement>()) {
			const auto row = KeyName<PLACEMENTPARAM>(placement->Entry(true)._id);
			EXPECT_TRUE(row.starts_with("Title_")) << row << " asks the game that was played last";
		}
	}
}

TEST(TitleSignInTest, ARefusalIsToldAndTheTitleOpens) {
	struct Refusing : LocalProfile {
		// Answers at once, from within the call, so the title also has to cope with a reply that
		// doesn't come later.
		void Authenticate(SignInHandler handler) override { handler(SignInStatus::InternalError); }
	};
	const FreshSaves saves;
	GameService::Use(std::make_unique<Refusing>());
	// Declared before the game, so it runs after the game is gone, and also when the test ends
	// early.
	const Finally usual([] { GameService::Use(nullptr); });
	PlayedGame game(PlayedGame::From::FirstLogo);
	game.WaitFor("CommonDialog", 60);
	game.Seconds(1);
	// The refusal is a dialog that has to be confirmed before the title opens.
	game.Confirm();
	game.WaitFor("NewGame", 60);
	game.Seconds(2);
	game.Choose("NewGame");
}

TEST(TitleSettingsTest, ThePadLeavesTheButtonThatHasNothingLeftToKeep) {
	const FreshSaves saves;
	PlayedGame game(PlayedGame::From::FirstLogo);
	game.WaitFor("NewGame", 60);
	game.Seconds(2);
	game.Choose("Settings");
	game.Seconds(2);
	const auto press = [&](PadButton button, int times) {
		for (; times > 0; times--) {
			game.Press(button);
			game.Seconds(0.2f);
		}
	};
	const auto keep = game.Find("Keep").Get<UIButtonBase>();
	const std::string before = game.TextOf("Move/Controls/Nudged/Value");
	// Changes one setting first, so that there is something to keep.
	press(PadButton::Down, 1);
	press(PadButton::Right, 1);
	EXPECT_NE(game.TextOf("Move/Controls/Nudged/Value"), before);
	press(PadButton::Down, 10);
	EXPECT_TRUE(keep->IsSelected());
	press(PadButton::A, 1);
	game.Seconds(4);
	// Once all is kept the button is disabled. A selection left on it would hold the pad on a
	// button that does nothing, so it moves to Question4.
	EXPECT_FALSE(keep->IsEnabled());
	EXPECT_FALSE(keep->IsSelected());
	EXPECT_TRUE(game.Find("Question4").Get<UIButtonBase>()->IsSelected());

	TitleUI::Instance->ChangeFullScreen();
	EXPECT_TRUE(Engine::IsQuitting());
}

TEST(TitleSettingsTest, ContinueStaysGreyAndTheLanguageIsKept) {
	const FreshSaves saves;
	{
		Newcomer game(Device::Touch);
		// The settings are opened and closed once before the language is changed, as neither may
		// wake Continue while there is no saved game.
		for (const char* button : {"Settings", "CloseOptions", "Language", "Deutsch"}) game.Go(button);
		game.Seconds(2);
		game.Go("CloseOptions");
		EXPECT_FALSE(game.Find("Continue").Get<UIButtonBase>()->IsEnabled());
	}
	// A second start from the logo shows that the language was stored and not just switched.
	Newcomer game(Device::Touch);
	EXPECT_EQ(game.TextOf("NewGame"), "Neues Spiel");
}

TEST(TitleSettingsTest, ANewGameBeginsAsQuietAsTheTitle) {
	const FreshSaves saves;
	Newcomer game(Device::Touch);
	const auto volume = [] { return GameInfo::Instance()->OptionInfo().Data()._bgmVolume; };
	const int32_t before = volume();
	// One step less, and kept. Beginning a new game resets much of the state, but the volume has
	// to stay at the earlier value minus 1.
	for (const char* button : {"Settings", "Music/Controls/Less", "Keep"}) game.Go(button);
	game.Seconds(3);
	game.Go("CloseOptions");
	game.BeginCreation();
	EXPECT_EQ(volume(), before - 1);
}
