/*
 * Plays field work the way a player does, by taps or by pad, and checks the tile records, the bag
 * and the display afterwards. Most tests prepare records, reload the field so that the models
 * match, place the player and then work a tile. A tap names its tile itself, while a button works
 * the one that the player faces, so the fixture's helpers hide that difference. Where only one
 * device makes sense, the test returns at once for the other.
 */
#include "engine/input/ScriptedInput.h"
#include "engine/picture/Camera.h"
#include "game/environment/EnvironmentManager.h"
#include "game/event/EventController.h"
#include "game/farm/CropFieldController.h"
#include "game/farm/FarmInfo.h"
#include "game/items/ItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/HandItemController.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/ui/hud/SelectBar.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/balloons/UIActionBalloons.h"
#include "masterdata/CompostParamKeys.h"
#include "masterdata/CropFieldParamKeys.h"
#include "masterdata/CropParamKeys.h"
#include "masterdata/FarmItemParamKeys.h"
#include "masterdata/ObstacleParamKeys.h"
#include "tests/ParameterNames.h"
#include "tests/farm/Farmer.h"

#include <gtest/gtest.h>

namespace {

using Device = Playtester::Device;
using farm::TilePos;

// The player stands in the first field, which has free ground in its middle and turnips in its last row.
class FieldWork : public testing::TestWithParam<Device> {
protected:
	// With these seeds gone, the turnip's come first when seeds are offered, and FinishWork()
	// takes the first.
	FieldWork() {
		game.SetDevice(GetParam());
		for (const auto seed : {ITEMPARAM::Seed_Pto_01, ITEMPARAM::Seed_Sbr_01, ITEMPARAM::Seed_Tlp_01}) {
			Farmer::Game().ItemInfo().RemoveItem(seed, Farmer::Has(seed));
		}
	}

	// Looked up anew at each call, because sleeping and loading travel between maps and a kept
	// reference could outlive its field.
	static farm::CropFieldController& Field() {
		return *PlayedGame::Find("CropField00_01/Field").Get<farm::CropFieldController>();
	}
	static FurrowInfo& Record(TilePos pos) { return Field().GetFurrowInfo(pos)->FurrowInfo(); }
	static Vector3 Place(TilePos pos) { return Field().TileCenter(pos); }

	// A tap on a field is work, so the stick does the walking. The player ends up facing the tile.
	void StandBefore(TilePos pos) {
		game.SetDevice(Device::Pad);
		// Two legs along one column, so that the last steps lead straight at the tile. For {3, 4}
		// the player goes to {5, 4}, then {4, 4}, and looks at {3, 4}.
		game.WalkTo(Place(pos + TilePos{2, 0}), 0.3f);
		game.WalkTo(Place(pos + TilePos{1, 0}), 0.3f);
		game.Seconds(0.5f);
		game.SetDevice(GetParam());
	}
	void Work(TilePos pos) {
		if (GetParam() == Device::Touch) {
			// A tap from outside the field, or from too far off, might only make the player walk,
			// so the distance is closed first.
			if (!Field().IsPlayerInArea() || Distance(game.Position(), Place(pos)) > 3) StandBefore(pos);
			return game.Work(Place(pos));
		}
		// The button works whatever tile is selected, so the player walks only if that is another
		// one.
		if (Field().GetSelectedPosOnEvent() != pos || !Field().IsPlayerInArea()) StandBefore(pos);
		game.Press(PadButton::A);
		game.WaitUntil("the work begins", Farmer::IsWorking, 3);
		game.FinishWork();
	}
	// Changes the record alone. ShowRecords() must follow before anything that depends on the
	// model.
	void Ripen(TilePos pos, CROPPARAM::Defs crop, int phase) {
		Record(pos).SetCrop(crop);
		Record(pos).CropInfo.CurrentGrowPhase = phase;
		Record(pos).FurrowState = FurrowState::Planted;
	}
	void ShowRecords() {
		// The task is kept until it's done, as the wait asks it for its end.
		const Task<> loading = Field().Reload();
		game.WaitUntil("the tiles are shown", [&] { return loading.IsDone(); });
	}

	static constexpr TilePos TILE{3, 4};
	Farmer game{"9:00,at=52.5/5.5,flag=358"};
};

TEST_P(FieldWork, ATurnipIsHarvestedOnTheFourthDay) {
	const int seeds = Farmer::Has(ITEMPARAM::Seed_Tnp_01), turnips = Farmer::Has(ITEMPARAM::CropLv1_Tnp_01);
	const int strength = Farmer::Strength();
	// The same call tills, sows, waters and at last harvests, since the tile's state decides what
	// is done.
	Work(TILE);
	ASSERT_EQ(Record(TILE).FurrowState, FurrowState::Plowed);
	EXPECT_LT(Farmer::Strength(), strength);
	Work(TILE);
	ASSERT_EQ(Record(TILE).CropInfo.CropId, CROPPARAM::Tnp_01);
	EXPECT_EQ(Farmer::Has(ITEMPARAM::Seed_Tnp_01), seeds - 1);

	ASSERT_EQ(Farmer::Game().PlayerInfo().WateringNum, 0);
	game.Work(PlayedGame::Find("Well").Position() + Vector3::Up * 0.5f, 1.4f);
	ASSERT_EQ(Farmer::Game().PlayerInfo().WateringNum, 20);

	for (int day = 1; day <= 3; day++) {
		ASSERT_FALSE(Field().GetFurrowInfo(TILE)->IsEnableHarvest()) << day;
		Work(TILE);
		ASSERT_TRUE(Record(TILE).IsWet()) << day;
		game.Sleep();
		// Saving in the middle of the growth shows that a loaded crop goes on from where it was.
		if (day == 2) game.SaveAndLoad();
	}
	// Three waterings, one on each day, leave 17 of the 20.
	EXPECT_EQ(Farmer::Game().PlayerInfo().WateringNum, 17);
	Work(TILE);
	EXPECT_EQ(Farmer::Has(ITEMPARAM::CropLv1_Tnp_01), turnips + 1);
	EXPECT_TRUE(Record(TILE).IsBare());
	EXPECT_FALSE(Field().GetFurrowInfo(TILE)->Obj());
}

TEST_P(FieldWork, AHoldTakesThreeTilesAndNoMore) {
	const UIActionBalloon& balloon = UIIngame::Instance()->UICropActionBalloon();
	const auto expectBalloon = [&] { EXPECT_EQ(balloon.CurrentState(), UIActionBalloon::State::Showing); };
	StandBefore(TILE);
	if (GetParam() == Device::Touch) {
		for (int step = 0; step < 4; step++) {
			// Worked out anew for each step, as the camera may have moved meanwhile. The finger
			// isn't lifted in between, so this is one stroke.
			const Vector3 onScreen = Camera::Main()->WorldToScreen(Place(TILE + TilePos{0, step}));
			ScriptedInput::Touch(0, {onScreen.x, onScreen.y});
			game.Seconds(0.3f);
		}
		expectBalloon();
		ScriptedInput::Lift(0);
	} else {
		ScriptedInput::Press(game.Pad(), PadButton::A);
		game.Seconds(0.3f);
		// The button stays down while the selection moves on by three, which makes four tiles with
		// the first.
		for (int step = 1; step < 4; step++) {
			game.Press(PadButton::Right);
			game.Seconds(0.2f);
		}
		expectBalloon();
		ScriptedInput::Release(game.Pad(), PadButton::A);
	}
	game.FinishWork();
	game.WaitUntil("the balloon has gone", [&] { return balloon.CurrentState() == UIActionBalloon::State::Finished; });
	for (int step = 0; step < 4; step++) {
		// The fourth tile was touched or selected too, but must be left as it was.
		EXPECT_EQ(Record(TILE + TilePos{0, step}).FurrowState, step < 3 ? FurrowState::Plowed : FurrowState::None)
			<< step;
	}
}

TEST_P(FieldWork, AGiantIsHarvestedOnceFromAnyOfItsTiles) {
	constexpr TilePos MIDDLE{2, 5};
	Ripen(MIDDLE, CROPPARAM::Pto_01, 3);
	const int first = Field().GetFurrowIndex({1, 4}), last = Field().GetFurrowIndex({3, 6});
	for (const int index : Field().GetObstacleArea(last, first)) {
		const TilePos pos = Field().GetFurrowRowCol(index);
		Ripen(pos, CROPPARAM::Pto_01, 3);
		// A giant is nine records that share their two corners, and only the middle one is marked
		// Enable.
		Record(pos).CropInfo.Gigant = pos == MIDDLE ? CropInfo::GigantState::Enable : CropInfo::GigantState::Disable;
		Record(pos).LeftDown = first;
		Record(pos).RightUp = last;
	}
	ShowRecords();
	StandBefore(TILE);
	// A corner of the giant, not its middle, so the harvest has to find the rest through the
	// shared corners.
	game.Work(Place(TILE));
	EXPECT_EQ(Farmer::Has(ITEMPARAM::CropLv1_Pto_07), 1);
	for (const int index : Field().GetObstacleArea(last, first)) {
		EXPECT_TRUE(Field().GetFurrowInfo(index)->FurrowInfo().IsBare()) << index;
		EXPECT_FALSE(Field().GetFurrowInfo(index)->Obj()) << index;
	}
}

// Seen from the camera, the flower's head covers the tile behind it.
TEST_P(FieldWork, AClickOnASunflowersHeadPicksItAndOneBesideItTillsTheTileBehind) {
	if (GetParam() == Device::Pad) return; // it means the tile that the player faces
	const TilePos BEHIND = TILE + TilePos{1, 0};
	Ripen(TILE, CROPPARAM::Snf_01, 3);
	ShowRecords();
	StandBefore(TILE);
	const auto click = [&](Vector3 place) {
		game.TapWorld(place);
		game.WaitUntil("the work begins", Farmer::IsWorking, 10);
		game.FinishWork();
	};
	// A little to the side, where the ray passes the flower's head and meets the ground.
	click(Place(BEHIND) + Vector3{0.4f, 0, 0});
	EXPECT_EQ(Record(BEHIND).FurrowState, FurrowState::Plowed);
	EXPECT_TRUE(Record(TILE).IsCrop());
	StandBefore(TILE);
	click(Place(TILE) + Vector3::Up * 0.95f);
	EXPECT_TRUE(Record(TILE).IsBare());
	// Had the second click gone through to this tile, it would have been sown by now.
	EXPECT_EQ(Record(BEHIND).FurrowState, FurrowState::Plowed);
}

TEST(Harvest, LeavesTheModelThatThePlayerReachesForInItsPlace) {
	Farmer game{"9:00,at=52.5/5.5,flag=358"};
	auto& field = *PlayedGame::Find("CropField00_01/Field").Get<farm::CropFieldController>();
	farm::Furrow& tile = *field.GetFurrowInfo(TilePos{3, 4});
	const auto model = [&] {
		game.Seconds(0.5f);
		return tile.Obj();
	};
	tile.FurrowInfo().SetCrop(CROPPARAM::Tnp_01);
	// Loading isn't waited for here; the pause in model() gives it time to finish.
	tile.Load().Forget();
	const Ref<SceneObject> before = model();
	ASSERT_TRUE(before);
	// From here on, loading the tile again must keep its model, until the harvest is cancelled and
	// a new one takes its place.
	field.PreHarvest(tile.Pos());
	tile.Load().Forget();
	EXPECT_EQ(model(), before);
	tile.CancelHarvest();
	EXPECT_NE(model(), before);
	EXPECT_TRUE(tile.Obj());
}

TEST_P(FieldWork, WeedsAndStonesAreCleared) {
	constexpr TilePos WEED{1, 6}, STONE{2, 2};
	Work(WEED);
	EXPECT_TRUE(Record(WEED).IsBare());
	EXPECT_EQ(Farmer::Has(ITEMPARAM::Weed), 1);
	// Each Work() strikes once. The limit ends the loop if the stone should not give way.
	for (int blows = 0; blows < 6 && Record(STONE).IsStone(); blows++) Work(STONE);
	EXPECT_TRUE(Record(STONE).IsBare());
}

// With a pad, the tile a metre ahead is meant. Nobody may come so close to a thing that this is the one behind it.
TEST_P(FieldWork, WhoeverPressesAgainstAFenceOrAStoneMeansIt) {
	if (GetParam() == Device::Touch) return;
	const auto pressAgainstIt = [&] {
		ShowRecords();
		for (const Vector2 push : {Vector2{1, 0}, Vector2{-1, 0}, Vector2{0, 1}, Vector2{0, -1}}) {
			for (const float aside : {-0.2f, 0.0f, 0.2f}) {
				// The player starts a metre away on the side from which the push leads to the
				// tile, and a little aside. A push of {0, 1} with 0.2 aside starts from {0.2, 0,
				// 1}.
				const Vector3 from{push.x + push.y * aside, 0, push.y + push.x * aside}; // the camera looks along -z
				PlayerManager::Instance()->Player()->SetPos(Place(TILE) + from);
				game.Push(push, 0.6f);
				game.Seconds(0.1f);
				EXPECT_EQ(Field().GetSelectedPosOnEvent(), TILE) << push.x << " " << push.y << " " << aside;
			}
		}
	};
	Record(TILE).SetFarmItem({FARMITEMPARAM::Mtl_02_09});
	pressAgainstIt();
	Record(TILE).Clear();
	Record(TILE).SetObstacle(OBSTACLEPARAM::Stone_01);
	pressAgainstIt();
	// The selected tile alone proves little, so one real blow must reach the stone as well.
	const int whole = Record(TILE).ObstacleInfo.Hp;
	game.Press(PadButton::A);
	game.WaitUntil("the hammer strikes it", [&] { return Record(TILE).ObstacleInfo.Hp < whole; }, 5);
}

// Not the one that was clicked last.
TEST_P(FieldWork, TheFirstKeyAfterTheMouseWorksTheTileAhead) {
	if (GetParam() == Device::Pad) return;
	constexpr TilePos OTHER{4, 6};
	Work(TILE);
	// Moved without any input, so that Enter is the first thing after the click. The player stands
	// at {5, 6} and faces {4, 6}.
	PlayerManager::Instance()->Player()->SetPos(Place(OTHER + TilePos{1, 0}));
	PlayerManager::Instance()->Player()->TurnToNoAnim(Place(OTHER));
	game.Seconds(0.5f);
	game.Press(Key::Enter);
	game.WaitUntil("the tile is tilled", [&] { return Record(OTHER).FurrowState == FurrowState::Plowed; }, 3);
}

TEST_P(FieldWork, WhoeverLeavesTheWayToATileWorksTheOneAhead) {
	if (GetParam() == Device::Pad) return;
	constexpr TilePos CLICKED{3, 6};
	StandBefore(TILE + TilePos{0, -3});
	game.TapWorld(Place(CLICKED));
	// Short enough that the player is still on the way when the stick takes over.
	game.Seconds(0.3f);
	game.Push({0, 1}, 0.3f);
	game.Seconds(0.5f);
	const TilePos ahead = Field().GetSelectedPosOnEvent();
	EXPECT_NE(ahead, CLICKED);
	game.Press(Key::Enter);
	game.WaitUntil("the work begins", Farmer::IsWorking, 3);
	game.FinishWork();
	// The click was given up, so it must not be carried out later either.
	EXPECT_EQ(Record(CLICKED).FurrowState, FurrowState::None);
}

TEST(Well, IsLeftAloneByAPressThatAClickFollowedAtOnce) {
	Farmer game{"9:00,at=58/1"};
	const Vector3 well = PlayedGame::Find("Well").Position();
	game.TapWorld({58.5f, well.y, 0});
	game.Seconds(1);
	// Pressed beside the well, but the click that follows at once sends the player elsewhere. The
	// press must be dropped then, and not kept until the player has stopped.
	game.Press(Key::Enter);
	game.TapWorld(well + Vector3{0, 0, 1.6f});
	game.Seconds(3);
	game.Hold(Key::W, 0.1f);
	game.Seconds(0.5f);
	EXPECT_FALSE(Farmer::IsWorking());
	// The same key works once nothing cuts in, so it wasn't the place that kept the well from
	// being used.
	game.Press(Key::Enter);
	game.WaitUntil("the can is filled", [] { return Farmer::Game().PlayerInfo().WateringNum > 0; }, 5);
}

// A click from outside the field only leads onto it.
TEST_P(FieldWork, TheFirstKeyAfterTheMousePicksTheTurnipThatIsNamed) {
	if (GetParam() == Device::Pad) return;
	constexpr TilePos RIPE{6, 2};
	const int turnips = Farmer::Has(ITEMPARAM::CropLv1_Tnp_01);
	// Outside the field, so the click brings the player to the turnip but doesn't pick it.
	PlayerManager::Instance()->Player()->SetPos(Place(RIPE) + Vector3{2.5f, 0, -4.5f});
	game.Seconds(2);
	game.TapWorld(Place(RIPE));
	game.Seconds(3);
	ASSERT_EQ(PlayedGame::TextOf("CropBalloon/Card/Name"), "Turnip");
	game.Press(Key::Enter);
	game.WaitUntil("it is picked", [&] { return Record(RIPE).IsBare(); }, 5);
	game.FinishWork();
	EXPECT_EQ(Farmer::Has(ITEMPARAM::CropLv1_Tnp_01), turnips + 1);
}

TEST_P(FieldWork, TheFirstKeyAfterTheMouseLeavesACropThatNeedsNothing) {
	if (GetParam() == Device::Pad) return;
	const TilePos ahead = TILE + TilePos{-1, 0};
	Ripen(TILE, CROPPARAM::Tnp_01, 1);
	// A fertilised crop that isn't ripe has nothing left to be done, so Enter should pass it over.
	Record(TILE).FurrowState = FurrowState::Fertilized;
	ShowRecords();
	StandBefore(TILE);
	game.TapWorld(Place(TILE + TilePos{2, 0}));
	game.FinishWork();
	// The player stands on the crop itself. The balloon still names it, yet the work must go to
	// the bare tile ahead.
	PlayerManager::Instance()->Player()->SetPos(Place(TILE));
	PlayerManager::Instance()->Player()->TurnToNoAnim(Place(ahead));
	game.Seconds(1);
	ASSERT_EQ(PlayedGame::TextOf("CropBalloon/Card/Name"), "Turnip");
	game.Press(Key::Enter);
	game.WaitUntil("the tile ahead is tilled", [&] { return Record(ahead).FurrowState == FurrowState::Plowed; }, 3);
}

TEST_P(FieldWork, TheEmptyCanIsHeldUpForAMomentOverADryPlant) {
	SelectBar& bar = UIIngame::Instance()->SelectBar();
	// The can shows the water that is left, so an empty one is known by its 0.
	const auto showsCan = [&] { return bar.IsShowing() && PlayedGame::TextOf("Cell/Count/Number") == "0"; };
	constexpr TilePos TREATED{3, 5}, TILLED{3, 3};
	for (const TilePos pos : {TILE, TREATED}) Ripen(pos, CROPPARAM::Tnp_01, 1);
	Record(TREATED).FurrowState = FurrowState::Fertilized;
	Record(TILLED).FurrowState = FurrowState::Plowed;
	ShowRecords();
	const auto use = [&](TilePos pos) {
		if (GetParam() == Device::Touch) return game.TapWorld(Place(pos));
		game.Press(PadButton::A);
	};
	StandBefore(TREATED);
	use(TREATED);
	game.Seconds(0.5f);
	EXPECT_FALSE(bar.IsShowing()) << "it has all it needs";

	StandBefore(TILE);
	bar.ShowWater();
	use(TILE);
	// Longer than the moment that the can is held up, which shows that a bar already there for
	// water isn't taken away.
	game.Seconds(3);
	EXPECT_TRUE(showsCan()) << "it was there before";
	bar.Hide(false);
	for (const auto chosen : {ITEMPARAM::None, ITEMPARAM::Seed_Tnp_01}) {
		bar.SetSelectItem(chosen);
		if (chosen) bar.ShowItem(chosen);
		// Each use comes before the can would vanish, so it has to stay up throughout.
		for (int times = 0; times < 3; times++) {
			use(TILE);
			game.Seconds(0.4f);
			EXPECT_TRUE(showsCan());
		}
		game.Seconds(2);
		EXPECT_FALSE(showsCan());
		// Afterwards the bar goes back to what it showed before: the chosen seeds, or nothing.
		EXPECT_EQ(bar.IsShowing(), bool(chosen));
	}
	if (GetParam() != Device::Touch) return;
	use(TILE);
	game.Seconds(0.4f);
	// The can is still up here, but the seeds chosen in the last round must count for the tilled
	// tile.
	use(TILLED);
	game.WaitUntil("the seeds that were chosen before are sown", [&] { return Record(TILLED).IsCrop(); }, 5);
}

TEST_P(FieldWork, ThePictureOfTheCanLetsClicksThroughToThePlants) {
	if (GetParam() == Device::Pad) return;
	// Plants on every tile inside the outline, so that whatever lies behind the picture is one of
	// them.
	for (int32_t index = 0; index < Field().Info().TileCount(); index++) {
		const farm::Furrow& furrow = *Field().GetFurrowInfo(index);
		if (!furrow.IsOutline()) Ripen(furrow.Pos(), CROPPARAM::Tnp_01, 1);
	}
	ShowRecords();
	StandBefore(TILE + TilePos{2, 0});
	SelectBar& bar = UIIngame::Instance()->SelectBar();
	const auto click = [&] {
		game.Seconds(0.5f);
		game.Tap("Carousel/Shown/Items");
	};
	// A reference into the player's record, so the wait below sees the watering as it happens.
	int32_t& water = Farmer::Game().PlayerInfo().WateringNum;
	water = 1;
	bar.ShowWater();
	click();
	game.WaitUntil("the plant behind it is watered", [&] { return water == 0; }, 5);
	game.FinishWork();

	bar.ShowItem(ITEMPARAM::Seed_Tnp_01);
	// With seeds shown, a click belongs to the bar: the first opens the choice and the second
	// makes it.
	click();
	game.WaitUntil("seeds are offered", [&] { return bar.CurrentState() == SelectBar::State::Selecting; }, 3);
	click();
	game.WaitUntil("they are chosen", [&] { return bar.CurrentState() == SelectBar::State::ShowingItem; }, 3);

	item::ItemInfo::AddItemToBagImpl(ITEMPARAM::Herbicide, 1, false, false);
	PlayerManager::Instance()->Player()->HandItemCtrl().SetHandItem(ITEMPARAM::Herbicide);
	click();
	game.Seconds(3);
	EXPECT_EQ(Farmer::Has(ITEMPARAM::Herbicide), 1) << "a click on its picture ends no plant";
}

TEST_P(FieldWork, AWateredCropTakesFertiliser) {
	Ripen(TILE, CROPPARAM::Tnp_01, 1);
	Record(TILE).TryWatering();
	ShowRecords();
	Work(TILE);
	// The tile is wet already, so the next work that it takes is fertiliser, and one sack leaves
	// the bag.
	EXPECT_EQ(Record(TILE).FurrowState, FurrowState::Fertilized);
	EXPECT_EQ(Farmer::Has(ITEMPARAM::Fertilizer_01), 49);
}

TEST_P(FieldWork, HerbicideEndsAFertilisedCropToo) {
	Ripen(TILE, CROPPARAM::Tnp_01, 1);
	// Such a crop takes no ordinary work, so it's the item in hand that must make the tile
	// workable.
	Record(TILE).FurrowState = FurrowState::Fertilized;
	ShowRecords();
	StandBefore(TILE);
	item::ItemInfo::AddItemToBagImpl(ITEMPARAM::Herbicide, 1, false, false);
	PlayerManager::Instance()->Player()->HandItemCtrl().SetHandItem(ITEMPARAM::Herbicide);
	game.Seconds(1);
	Work(TILE);
	EXPECT_FALSE(Record(TILE).IsCrop());
}

TEST_P(FieldWork, ANightFlowerClosesWhenASceneGivesItsHourBack) {
	// The table needs at least one such crop, as the result is used without a check.
	const CROPPARAM& flower = *std::ranges::find_if(*TableAccessor::CropParam(),
													[](const CROPPARAM& crop) { return crop.bloom_night && crop.uid; });
	Ripen(TILE, flower.uid, 3);
	ShowRecords();
	const auto canPickAt = [&](int hour) {
		EnvironmentManager::Instance()->TimeSchedule().SetCurrentTime(hour, 0);
		game.Seconds(0.5f);
		evet::EventUndone undone{};
		return Field().IsEnableAction(TILE, farm::CropAction::Harvest, undone);
	};
	EXPECT_FALSE(canPickAt(12));
	EXPECT_TRUE(canPickAt(21));
	// The clock goes back to noon without a night between, and the flower must follow that as
	// well.
	EXPECT_FALSE(canPickAt(12));
}

TEST_P(FieldWork, WhatIsInHandIsPutUpAndTakenDownAgain) {
	StandBefore(TILE);
	PlayerManager::Instance()->Player()->HandItemCtrl().SetHandItem(ITEMPARAM::SP_01_01);
	game.Seconds(1);
	Work(TILE);
	ASSERT_TRUE(Record(TILE).IsSprinkler());
	EXPECT_EQ(Farmer::Has(ITEMPARAM::SP_01_01), 2);
	// The hands are free by now, so the same deed takes the sprinkler down and returns it to the
	// bag.
	Work(TILE);
	EXPECT_TRUE(Record(TILE).IsBare());
	EXPECT_EQ(Farmer::Has(ITEMPARAM::SP_01_01), 3);
}

TEST_P(FieldWork, TheLastOneThatIsPutUpLeavesBagAndMenu) {
	// All but one are removed, so that putting it up empties the hand for good.
	Farmer::Game().ItemInfo().RemoveItem(ITEMPARAM::SP_01_01, Farmer::Has(ITEMPARAM::SP_01_01) - 1);
	StandBefore(TILE);
	PlayerManager::Instance()->Player()->HandItemCtrl().SetHandItem(ITEMPARAM::SP_01_01);
	game.Seconds(1);
	EXPECT_FALSE(PlayedGame::Shows("BagButton"));
	const double start = game.Now();
	Work(TILE);
	EXPECT_LT(game.Now() - start, 3) << "the player stands about with empty hands";
	ASSERT_TRUE(Record(TILE).IsSprinkler());
	game.Seconds(0.5f);
	for (const char* button : {"BagButton", "MenuButton"}) EXPECT_TRUE(PlayedGame::Shows(button)) << button;
	EXPECT_FALSE(PlayerManager::Instance()->Player()->HandItemCtrl().IsKeeping());
	// Holding something new shows that the last item left no state behind that would block the
	// hands.
	PlayerManager::Instance()->Player()->HandItemCtrl().SetHandItem(ITEMPARAM::Mtl_02_09);
	game.Seconds(1);
	EXPECT_TRUE(PlayerManager::Instance()->Player()->HandItemCtrl().IsKeeping()) << "the hands are free again";
}

TEST(Storm, LeavesSeedsBehindGoodFencesOnce) {
	Farmer game("9:00");
	game.Sleep(WEATHERID::BadWeather);
	// The fences go up on the morning of the storm, so they stand when the night settles its
	// damage and its reward.
	for (const auto& tile : Farmer::Game().FarmInfo().GetCropFieldInfo(CROPFIELDPARAM::CropField00_01)->FurrowInfoes) {
		tile->SetFarmItem({FARMITEMPARAM::Mtl_02_09});
	}
	game.Sleep();
	const int seeds =
		Farmer::Has(ITEMPARAM::Seed_Ltc_01) + Farmer::Has(ITEMPARAM::Seed_Tnp_01) + Farmer::Has(ITEMPARAM::Seed_Tnp_02);
	EXPECT_GT(seeds, 50);
	// Another night and morning must not pay the reward again.
	game.Sleep();
	EXPECT_EQ(Farmer::Has(ITEMPARAM::Seed_Ltc_01) + Farmer::Has(ITEMPARAM::Seed_Tnp_01) +
				  Farmer::Has(ITEMPARAM::Seed_Tnp_02),
			  seeds);
}

TEST_P(FieldWork, CompostIsSpreadFromTheHeapAndTheViewComesBack) {
	for (const auto& tile : Field().Info().FurrowInfoes) tile->Clear();
	// Poor soil without crops, so that the field is one that compost can be spread on.
	Field().Info().EarthPoint = 1;
	ShowRecords();
	const Vector3 middle = Field().Host().Position();
	game.Use(PlayedGame::Find("CompostHeap").Position() + Vector3::Up * 0.5f, 1.9f);
	game.WaitFor("Which field needs compost?");
	game.Seconds(1.5f);
	if (GetParam() == Device::Touch)
		game.TapWorld(middle);
	else
		game.Confirm();
	game.Seconds(1.5f);
	if (GetParam() == Device::Touch)
		game.Tap("Spread");
	else
		game.Confirm();
	game.Choose("Yes");
	game.WaitUntil("it is spread", [] { return Field().Info().CompostId == COMPOSTPARAM::Compost_01; });
	// The menu may need several steps back, so each try waits a while before it goes back once
	// more.
	for (int tries = 0; tries < 3 && !game.Within(4, [] { return !Farmer::IsWorking(); }); tries++) {
		if (GetParam() == Device::Touch)
			game.Tap("SelectCompost/Safe/Back");
		else
			game.Press(PadButton::B);
	}
	ASSERT_FALSE(Farmer::IsWorking());
	game.Seconds(2);
	EXPECT_EQ(Farmer::Has(ITEMPARAM::Compost_01), 9);
	// The view for choosing a field must have been given up, which puts the camera near the player
	// again.
	EXPECT_LT(Distance(Camera::Main()->Host().Position(), game.Position()), 30);
}

// Runs each TEST_P once by touch and once by pad. The plain TESTs above set up their own game and
// run once.
INSTANTIATE_TEST_SUITE_P(, FieldWork, testing::Values(Device::Touch, Device::Pad), BY_NAME);

} // namespace
