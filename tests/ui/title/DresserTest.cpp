/*
 * Plays the dresser at home by touch and by pad, trying on furniture and clothes, keeping them or
 * taking them back, and then looks at the saved types and at the objects in the world. The fixture
 * travels to the room and opens the dresser before each of its tests, which then move through the
 * pages with Choose and go out with Leave. The remaining tests start their own game for the
 * clothes list alone, the smallest room and the dolls.
 */
#include "engine/assets/Assets.h"
#include "engine/input/Gamepad.h"
#include "engine/world/World.h"
#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "game/ui/title/home/DressUpFashion.h"
#include "game/ui/title/home/FurnitureCustomize.h"
#include "game/ui/title/home/FurnitureInfo.h"
#include "masterdata/CharacterCustomize.h"
#include "masterdata/CharacterParam.h"
#include "tests/ParameterNames.h"
#include "tests/chara/family/Household.h"

namespace {

using Device = Playtester::Device;
using Piece = FurnitureInfo::Piece;

int32_t Model(Piece piece) { return Household::Game().FurnitureInfo().Type(piece); }

class Dresser : public testing::TestWithParam<Device> {
protected:
	Dresser() {
		// Has to be cleared before the travel, so that the room is entered at its smaller size.
		// The first test sets the flag later to get the larger one.
		game.Game().SetEventFlag(323, false);
		game.Travel(FASTTRAVEL::Ft_my_room_02);
		game.SetDevice(GetParam());
		game.Use("Dresser");
	}

	// A pad goes from a tab into its list by the button that chooses.
	void Choose(std::initializer_list<const char*> buttons) {
		for (const char* button : buttons) {
			game.Choose(button);
			// Gives the page that the button opens time to appear before the next button is looked
			// for.
			game.Seconds(1);
		}
	}

	void Leave() {
		Choose({"Leave"});
		game.WaitUntil("the player is free", Household::IsIdle);
	}

	Household game{"Ft_my_house_02,flag=1453"};
};

INSTANTIATE_TEST_SUITE_P(By, Dresser, testing::Values(Device::Touch, Device::Pad), BY_NAME);

TEST_P(Dresser, FurnitureAndClothesSurviveALoadAndALargerHouse) {
	Choose({"Furniture", "WallFloorTab", "Piece7_2/Look"});
	EXPECT_EQ(Model(Piece::Floor), 1) << "the list has only what is owned, but a model keeps its number";
	EXPECT_FALSE(World::FindObject("Piece7_3"));
	EXPECT_TRUE(World::FindObject("Floor_01_03_Lv2"));
	Choose({"Keep", "Clothes", "ClothesTab", "Choice2", "Next"});
	Leave();
	const Vector3 before = game.Position();
	// Walking proves that leaving gave the controls back.
	game.Push({1, 0}, 0.4f);
	EXPECT_GT((game.Position() - before).Length(), 0.3f);

	// The larger house shows the same floor as another object, Lv3 in place of Lv2, while the
	// chosen type stays as it was. Choice2 comes back as fashion 1, as the choices count from 1
	// and the types from 0.
	game.Game().SetEventFlag(323, true);
	game.SaveAndLoad();
	EXPECT_EQ(game.Game().PlayerInfo().FashionType, 1);
	EXPECT_TRUE(World::FindObject("Floor_01_03_Lv3"));
}

TEST(FashionListTest, OnlyClothesOfTheOwnFigureArePutOn) {
	PlayedGame game;
	game.SetDevice(Device::Pad);
	const auto list = Assets::LoadNow<SceneObject>("Assets/ui/creation/FashionList.lua")->Copy()->Get<DressUpFashion>();
	PlayerInfo& profile = GameInfo::Instance()->PlayerInfo();
	profile.CharaType = CHARACTERPARAM::Player_Female;
	const auto press = [&](std::initializer_list<PadButton> buttons) {
		for (const PadButton button : buttons) {
			game.Press(button);
			game.Frames(10);
		}
	};
	list->Initialize();
	// A list that hasn't been opened counts as finished; Open is what changes that.
	EXPECT_TRUE(list->IsFinished());
	list->Open();
	game.Frames(10);
	press({PadButton::Right, PadButton::A});
	EXPECT_EQ(profile.FashionType, 0) << "the second outfit is a man's";
	press({PadButton::Down, PadButton::Down, PadButton::A});
	// The fashion type is an index into the figure's own Body rows, so the outfit is checked by
	// the parameter found there.
	EXPECT_EQ(TableAccessor::CharacterCustomize()
				  ->Item(CHARACTERCUSTOMIZE::Player_Female)
				  .Body[profile.FashionType]
				  .fashion_param,
			  11);
	press({PadButton::Down, PadButton::Down, PadButton::A});
	EXPECT_TRUE(list->IsFinished());
	EXPECT_FALSE(list->IsCanceled());
}

TEST(SmallestHouse, TheDresserIsReachedBetweenShelfAndBed) {
	for (const Device device : {Device::Touch, Device::Pad}) {
		PlayedGame game(FieldStart::Parse("Ft_my_room_01"));
		game.SetDevice(device);
		game.Use("Dresser");
		game.WaitFor("Hair and clothes");
	}
}

TEST_P(Dresser, BackBringsTheOldFurnitureBack) {
	Choose({"Furniture", "BedTab", "Piece0_2/Look"});
	EXPECT_EQ(Model(Piece::Bed), 1);
	// The pad is still inside the list of beds, and B takes it out before Back can be chosen.
	if (GetParam() == Device::Pad) game.Press(PadButton::B);
	Choose({"Back"});
	if (GetParam() == Device::Pad)
		game.Press(PadButton::A); // the question starts on No
	else
		game.Choose("No");
	game.Seconds(1);
	// No keeps the bed that was tried on, and Yes returns to type 0, the one from before.
	EXPECT_EQ(Model(Piece::Bed), 1);
	Choose({"Back", "Yes"});
	EXPECT_EQ(Model(Piece::Bed), 0);
	Leave();
}

TEST_P(Dresser, TheFirstEscapeAfterAClickClosesTheWardrobe) {
	Choose({"Clothes"});
	// Tapped even in the pad's round, because the click before the key is what this test is about.
	game.Tap("ClothesTab");
	game.Seconds(1);
	game.Press(Key::Escape);
	game.Seconds(1);
	Leave();
}

TEST(Dolls, StandForTheOutfitsThatThePlayerOwns) {
	PlayedGame game(FieldStart::Parse("Ft_my_room_01,flag=1466"));
	std::string shown;
	for (const SceneObject* doll : World::Find<FurnitureCustomize>()->Host().Find("Dolls")->Children()) {
		// Dolls of outfits not owned are there but inactive. The names are joined in child order,
		// so the order counts too.
		if (doll->IsActive()) shown += doll->Name() + " ";
	}
	EXPECT_EQ(shown, "Men01_Doll Men02_Doll Men06_Doll ");
}

}
