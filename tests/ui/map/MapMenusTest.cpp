// The list of lanterns, the search and the covers belong to no screen of the game, so these tests attach them.

#include "engine/assets/Assets.h"
#include "engine/canvas/Canvas.h"
#include "game/items/ItemInfo.h"
#include "game/items/forage/FieldPopItemInfo.h"
#include "game/ui/map/icons/PlaceIcons.h"
#include "game/ui/map/icons/SearchIcons.h"
#include "game/ui/map/menus/WorldMapCover.h"
#include "game/ui/map/menus/WorldMapUIFastTravelMenu.h"
#include "game/ui/map/menus/WorldMapUIItemSearchMenu.h"
#include "masterdata/MapIconFastTravel.h"
#include "tests/ui/map/MapReader.h"

#include <gtest/gtest.h>

namespace {

using State = WorldMapManagerState;

WorldMapManager& Map() { return MapReader::Map(); }

// Copies the menu's scene below the map's page and registers the state that runs it. The two types
// must belong together, as the state is built from the menu. The menu stays in the scene and the
// caller gets just a reference. GotoState for this state has to wait until this has run.
template <class Menu, class MenuState>
Menu& Attach(std::string_view key) {
	Menu& menu = *Assets::LoadNow<SceneObject>(key)->Copy(&MapReader::Find("MapPage"))->Get<Menu>();
	menu.Initialize(Map());
	Map().StateMachine().AddState(std::make_shared<MenuState>(Map(), menu));
	return menu;
}

TEST(MapMenusTest, TheListOfLanternsLeadsTheMapAndAsksBeforeItTravels) {
	MapReader game("at=40/0,flag=351", Playtester::Device::Pad);
	game.OpenMap();
	auto& menu = Attach<WorldMapUIFastTravelMenu, WorldMapManagerFtListState>("Assets/ui/map/TravelMenu.lua");
	// The list shows the icons it is given, so they are handed over before it is first opened.
	menu.SetIcons(game.Find("MapImage").GetAllBelow<WorldMapFastTravelIcon>());
	EXPECT_TRUE(menu.IsContainsIcon(FASTTRAVEL::Ft_Area_001_02));
	const auto open = [&] {
		Map().GotoState(State::FastTravelList);
		// Leaves the map time to reach its closer scale, which is checked next.
		game.Seconds(1.2f);
	};

	open();
	EXPECT_EQ(Map().CurrentScaleLevel(), MapScaleLevel::Detail);
	game.Press(PadButton::B);
	game.Seconds(1.2f);
	EXPECT_EQ(Map().CurrentState(), State::WorldMapCursor);
	// Leaving without a choice also gives back the scale from before the list was opened.
	EXPECT_EQ(Map().CurrentScaleLevel(), MapScaleLevel::Region);

	open();
	game.Press(PadButton::Down);
	// Choosing a lantern moves the map until that lantern's icon is in the middle of the window,
	// within a pixel.
	EXPECT_LT(
		Distance(game.OnScreen(game.Icon(MAPICONFASTTRAVEL::FT_ICON_Beach)), game.OnScreen(game.Find("PageWindow"))),
		1);
	game.Show("lanterns");
	game.Press(PadButton::A);
	game.Choose("No");
	// No leads back to the list, not to the map, so the same lantern can be confirmed again below.
	game.WaitUntil("the list is back", [] { return Map().CurrentState() == State::FastTravelList; });
	game.Seconds(0.5f);
	game.Press(PadButton::A);
	game.Choose("Yes");
	game.WaitForArrival();
	EXPECT_LT(Distance(game.Position().Flat(), {-30, 0, 46}), 1);
}

TEST(MapMenusTest, ARefusedTravelSaysSoAndGivesTheMapBack) {
	MapReader game("at=40/0");
	game.OpenMap();
	// Enters the refusal directly, without choosing a lantern first.
	Map().StateMachine().GotoState(State::FastTravelRestrict, false, true);
	game.WaitFor("You can’t travel just now.");
	game.Seconds(0.5f);
	game.Confirm();
	game.WaitUntil("the map is in hand again", [] { return Map().CurrentState() == State::WorldMapCursor; });
	game.Tap("CloseMenu");
	game.WaitUntil("the menu has closed", [] { return Map().CurrentState() == State::MiniMap; });
}

TEST(MapMenusTest, ASearchKeepsSixteenPicksInTheirOrderAndLightsTheirSpots) {
	MapReader game("at=40/0");
	GameInfo::Instance()->ItemInfo().ItemRecordAll(true);
	// A reference, so it shows each later change to the picks without being read again.
	const auto& picks = GameInfo::Instance()->WorldMapInfo().SearchElementIdList;
	const auto litSpots = [&] {
		return std::ranges::count_if(game.Find("MapImage").GetAllBelow<WorldMapFishingSpotIcon>(),
									 [](const auto& spot) { return spot->SpotData().ActivateBySearch(); });
	};
	game.OpenMap();
	Attach<WorldMapUIItemSearchMenu, WorldMapManagerItemSearchState>("Assets/ui/map/SearchMenu.lua");
	Map().GotoState(State::ItemSearch);
	game.Seconds(0.5f);
	game.Tap("FISH");
	game.Seconds(0.3f);

	const auto buttons = [&](std::string_view list) {
		auto all = game.Find(list).GetAllBelow<WorldMapUIItemSearchMenuButton>();
		// Hidden buttons are left out, so that an index counts what can be seen and tapped.
		std::erase_if(all, [](const auto& button) { return !button->Host().IsActive(); });
		return all;
	};
	const auto fish = buttons("Targets"), slots = buttons("Slots");
	// One tap more than there are slots: the seventeenth must change neither the picks nor its own
	// button.
	for (int i = 0; i < 17; i++) game.Tap(game.OnScreen(fish.at(i)->Host()));
	ASSERT_EQ(picks.size(), 16u);
	EXPECT_FALSE(fish[16]->IsSubmit());
	EXPECT_GT(litSpots(), 0);

	// Tapping a filled slot takes its pick out and the later ones move up: the third fish goes to
	// slot 1, and the last slot becomes empty.
	game.Tap(game.OnScreen(slots[1]->Host()));
	EXPECT_FALSE(fish[1]->IsSubmit());
	EXPECT_EQ(slots[1]->GetTarget(), fish[2]->GetTarget());
	EXPECT_FALSE(slots[15]->GetTarget());
	game.Show("search");

	game.SetDevice(Playtester::Device::Pad);
	game.Press(PadButton::X);
	game.Choose("Yes");
	game.Seconds(0.6f);
	// Clearing must reach both the stored picks and the spots lit on the map.
	EXPECT_TRUE(picks.empty());
	EXPECT_EQ(litSpots(), 0);
	game.Press(PadButton::B);
	game.WaitUntil("the map is in hand again", [] { return Map().CurrentState() == State::WorldMapCursor; });
}

TEST(MapMenusTest, ASearchMarksFindsWhileTheyLieThere) {
	MapReader game("at=40/0");
	GameInfo::Instance()->ItemInfo().ItemRecordAll(true);
	game.OpenMap();
	Attach<WorldMapUIItemSearchMenu, WorldMapManagerItemSearchState>("Assets/ui/map/SearchMenu.lua");
	Map().GotoState(State::ItemSearch);
	game.Seconds(0.5f);
	game.Tap("COLLECTION");
	game.Seconds(0.3f);
	game.Show("search_list");
	game.Tap(game.OnScreen(game.Find("Targets").GetAllBelow<WorldMapUIItemSearchMenuButton>().at(1)->Host()));
	EXPECT_TRUE(game.Shows("ToSlots"));
	// The pick as the game stored it, so the test needn't know which item is second in the list.
	const Id<ITEMPARAM> wanted(int32_t(GameInfo::Instance()->WorldMapInfo().SearchElementIdList.at(0).ID));
	game.SetDevice(Playtester::Device::Pad);
	game.Press(PadButton::B);
	game.WaitUntil("the map is in hand again", [] { return Map().CurrentState() == State::WorldMapCursor; });

	const auto marks = [&] { return game.Find("MapImage").GetAllBelow<WorldMapItemIconRoot>(); };
	const auto colonies = GameInfo::Instance()->FieldItemInfo().GetItemColoniesByItemId(wanted);
	// There is one mark for each colony, also for those where nothing lies at present.
	ASSERT_EQ(marks().size(), colonies.size());
	Map().SetScaleLevel(MapScaleLevel::Detail);
	// Looks for a colony with something left to pick. The ASSERT below is needed because the
	// result is dereferenced right after it.
	const auto lying =
		std::ranges::find_if(colonies, [](const auto& colony) { return !colony->ValidIndexList.empty(); });
	ASSERT_NE(lying, colonies.end());
	// An index into the colony's list of places, not a place itself.
	const int32_t find = (*lying)->ValidIndexList[0];
	Map().SetMapPosition(Map().ConvertPosition((*lying)->ItemPopPosition[find]));
	game.Seconds(0.5f);
	game.Show("search_finds");
	// Kept in a variable because the iterator found below points into it.
	const auto all = marks();
	const auto mark = std::ranges::find_if(all, [&](const auto& icon) {
		// The mark stands at the colony's centre, not at the single find on which the map was
		// centred.
		return Distance(game.OnScreen(icon->Host()), game.PixelOf((*lying)->CenterPosition)) < 1;
	});
	ASSERT_TRUE((*mark)->Host().IsActive());
	(*lying)->Picked(find);
	// No frame is played in between, so the mark must hide within the call to Picked.
	EXPECT_FALSE((*mark)->Host().IsActive());

	Map().DisActivateItemIcon(wanted);
	game.Frames(2);
	EXPECT_TRUE(marks().empty());

	// With true the same item gets icons of another kind, again one for each colony.
	Map().ActivateItemIcon(wanted, true);
	game.Frames(2);
	game.Show("search_crops");
	const auto crops = game.Find("MapImage").GetAllBelow<WorldMapItemCoockleIconElm>();
	ASSERT_EQ(crops.size(), colonies.size());
	// Calls the icon's handler directly, in place of a change in the field.
	crops[0]->OnInfoActiveChanged(false);
	EXPECT_FALSE(crops[0]->Host().IsActive());
	Map().DisActivateAllSearchIcon();
	game.Frames(2);
	EXPECT_TRUE(game.Find("MapImage").GetAllBelow<WorldMapItemCoockleIconElm>().empty());
}

TEST(MapMenusTest, ACoverOpensOnceWithItsEffectWhenItsFlagIsSet) {
	MapReader game("at=40/0");
	game.OpenMap();
	SceneObject& covers = *Assets::LoadNow<SceneObject>("Assets/ui/map/Covers.lua")->Copy(&game.Find("Scaler"));
	WorldMapCoverControl& control = *covers.Get<WorldMapCoverControl>();
	const SceneObject &cloud = *covers.Find("Cloud"), &sparkle = *covers.Find("Sparkle");
	control.Init();
	control.ApplyFlags();
	// With its flag not yet set the cover is closed, and there is nothing to play.
	EXPECT_TRUE(cloud.IsActive() && !sparkle.IsActive());
	EXPECT_FALSE(control.GetNeedShowAnimation());

	game.SetFlag(331); // the first new fields
	EXPECT_TRUE(control.GetNeedShowAnimation());
	EXPECT_EQ(control.FocusPosition(), cloud.LocalPosition());
	// The task is kept so that its end can be waited for below.
	const Task<> opening = control.PlayOpenAnimation();
	game.Seconds(0.8f);
	// At 0.8 s the opening is under way: the effect shows while the cloud is still there but
	// already fading.
	EXPECT_TRUE(cloud.IsActive() && sparkle.IsActive());
	EXPECT_LT(cloud.Get<CanvasGroup>()->Alpha(), 1);
	game.WaitUntil("the cover has opened", [&] { return opening.IsDone(); });
	// Afterwards both are hidden and nothing is left to play, so the cover won't open a second
	// time.
	EXPECT_FALSE(cloud.IsActive() || sparkle.IsActive() || control.GetNeedShowAnimation());
}

}
