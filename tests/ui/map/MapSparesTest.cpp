// Icons that the game's own map never shows, so these tests put them there.

#include "engine/assets/Assets.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "game/player/PlayerInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/map/DowsingMapController.h"
#include "game/ui/map/WorldMapCursor.h"
#include "game/ui/map/WorldMapMapImage.h"
#include "game/ui/map/WorldMapTodoBalloon.h"
#include "game/ui/map/icons/PlaceIcons.h"
#include "game/ui/map/icons/SearchIcons.h"
#include "game/ui/menu/MainMenuManager.h"
#include "masterdata/CharacterID.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/DomesticAnimalParam.h"
#include "masterdata/MapIcon.h"
#include "masterdata/MapIconAnimal.h"
#include "masterdata/MapIconFastTravel.h"
#include "masterdata/MyHomeLevel.h"
#include "masterdata/PlacementParam.h"
#include "masterdata/QuestParam.h"
#include "masterdata/TimeZoneParam.h"
#include "masterdata/UIAssetPath.h"
#include "masterdata/UIParam.h"
#include "tests/Patched.h"
#include "tests/ui/map/MapReader.h"

#include <gtest/gtest.h>

namespace {

using State = WorldMapManagerState;

// Icons are tied to this event flag, and the tests set or clear it themselves. Its neighbour 991
// is set just to make the icons react while 990 stays off, so neither may mean anything to the
// icons under test.
constexpr int32_t UNUSED_FLAG = 990;

WorldMapManager& Map() { return MapReader::Map(); }

// A touch game with the map open and a set of extra icons at hand, all switched off. A test takes
// one by name with Spare, gives it a Record through Init and hands it to the map with AddIcon.
class Spares : public MapReader {
public:
	explicit Spares(std::string_view start) : MapReader(start) {
		_all = Assets::LoadNow<SceneObject>("Assets/ui/map/Spares.lua")->Copy(&Find("Signs"));
		// This comes before the map opens, so no spare shows until a test starts it.
		for (SceneObject* spare : _all->Children()) spare->SetActive(false);
		OpenMap();
	}

	// The name must belong to an object in the copied set that carries a T, because both lookups
	// are dereferenced at once.
	template <class T = WorldMapIconBase>
	T& Spare(std::string_view name) const {
		return *_all->Find(name)->Get<T>();
	}
	static std::shared_ptr<WorldMapIconData> Record(int32_t id, ICONTYPE::Defs type, Vector3 place) {
		auto data = std::make_shared<WorldMapIconData>();
		data->ID = id;
		data->IconType = type;
		// The record keeps map coordinates, so the world position is converted here and callers
		// can write the same places that they give to PixelOf.
		data->Position = Map().ConvertPositionWsToCs(place, false);
		data->Sprite = UIASSETPATH::Icon_Map_FastTravel_001;
		return data;
	}
	// A difference of two screen positions doesn't depend on how far the map is scrolled.
	static Vector2 Off(const WorldMapIconBase& icon, const WorldMapIconBase& from) {
		return OnScreen(icon) - OnScreen(from);
	}

private:
	Ref<SceneObject> _all;
};

TEST(MapSparesTest, ALanternThatIsStillLockedIsGreyAndLeadsNowhere) {
	// Flag 351 opens fast travel, so the lantern starts out lit and its sprite can be kept for
	// comparison.
	Spares game("at=-44/3,flag=351");
	auto& lantern = dynamic_cast<WorldMapFastTravelIcon&>(game.Icon(MAPICONFASTTRAVEL::FT_ICON_Beach));
	const Ref<Image> picture = lantern.Host().Find("Sign")->Get<Image>();
	const auto lit = picture->GetSprite();
	// The lantern now waits for a flag that isn't set. Writing the field alone announces nothing,
	// so the next line sets another flag, after which the lantern should have turned grey but
	// still be visible.
	lantern.Data().EFlag = UNUSED_FLAG;
	game.SetFlag(UNUSED_FLAG + 1);
	EXPECT_TRUE(lantern.Host().IsActive());
	EXPECT_NE(picture->GetSprite(), lit);
	// Brings the lantern into view, so that the tap below lands on it.
	Map().SetMapPosition(lantern.ScaledPosition());
	game.Frames(2);
	game.Show("lantern_grey");
	game.Tap(game.OnScreen(lantern));
	game.Seconds(0.5f);
	EXPECT_FALSE(PartMapManager::Instance()->IsRunning());

	// With its own flag set, the same lantern gets its first sprite back, and the same tap now
	// leads to a travel.
	game.SetFlag(UNUSED_FLAG);
	EXPECT_EQ(picture->GetSprite(), lit);
	game.Tap(game.OnScreen(lantern));
	game.WaitForArrival();
}

TEST(MapSparesTest, OnTheWholeMapAVillagesPeopleStandInARowBesideItsSign) {
	Spares game("at=-44/3,12:30");
	auto& village = game.Spare<WorldMapVillageIcon>("VillageIcon");
	// The village takes the id of the animal hut, and the patches below make three villagers
	// belong to that id.
	village.Init(game.Record(MAPICONFACILLITY::AnimalHut, ICONTYPE::Village, {20, 0, 20}), Map().CurrentScaleRate());
	Map().AddIcon(village);
	std::vector<WorldMapNpcIcon*> people;
	for (const auto& [id, icon] : Map().IconDic()) {
		auto* villager = dynamic_cast<WorldMapNpcIcon*>(icon.Get());
		// Takes the first three visible villagers in the order of the dictionary. Who they are
		// doesn't matter, as their table rows are patched to fit.
		if (villager && villager->IsActive() && id != MAPICONNPC::Kid_01 && people.size() < 3)
			people.push_back(villager);
	}
	ASSERT_EQ(people.size(), 3u);
	const auto& table = *TableAccessor::MapIconNpc();
	const auto& first = table.Item(people[0]->ID()).belongingSettings;
	const auto& second = table.Item(people[1]->ID()).belongingSettings;
	const auto& third = table.Item(people[2]->ID()).belongingSettings;
	const Patched a(first[0].facilityIconId, MAPICONFACILLITY::AnimalHut);
	const Patched b(second[0].facilityIconId, MAPICONFACILLITY::AnimalHut);
	// The third villager is tied to the village by the second entry of the settings, not the
	// first, and that entry counts only under a condition. CheckFlagForGoddess is false until the
	// placement below is patched to 1.
	const Patched c(third[1].facilityIconId, MAPICONFACILLITY::AnimalHut);
	EXPECT_FALSE(people[2]->CheckFlagForGoddess());
	const Patched always(third[1].placementID, PLACEMENTPARAM::Defs(1));
	EXPECT_TRUE(people[2]->CheckFlagForGoddess());

	const Vector2 before = people[0]->ScaledPosition();
	// Setting a flag must not move anybody at the scale with which the map opens. The row forms
	// only at the scale of the whole map.
	game.SetFlag(UNUSED_FLAG);
	EXPECT_EQ(people[0]->ScaledPosition(), before);
	Map().SetScaleLevel(MapScaleLevel::World);
	game.Frames(2);
	game.Show("village_row");
	for (int i = 0; i < 3; i++) {
		// The row is centred on the sign with steps of 48 pixels: the three stand at -48, 0 and
		// 48, all at the height of the sign.
		EXPECT_NEAR(game.Off(*people[i], village).x, float(i - 1) * 48, 1);
		EXPECT_NEAR(game.Off(*people[i], village).y, 0, 1);
	}
}

TEST(MapSparesTest, TheLanternOfAHomeFollowsItsLevel) {
	Spares game("at=-44/3,flag=351");
	auto& lantern = game.Spare<WorldMapFastTravelMyHomeIcon>("HomeLantern");
	// The position in the record is left at zero. The lantern still has to appear near the home at
	// {54, 0, -5}, so its place can't come from the record.
	const auto record = game.Record(MAPICONFASTTRAVEL::FT_ICON_MY_HOME, ICONTYPE::FastTravel, {});
	lantern.Init(record, Map().CurrentScaleRate(), PlayerInfo::MovingHomeId);
	Map().AddIcon(lantern);
	EXPECT_LT(Distance(game.OnScreen(lantern), game.PixelOf({54, 0, -5})), 25);
	EXPECT_EQ(lantern.FtDefs(), FASTTRAVEL::Ft_my_house_01);
	Map().SetMapPosition(lantern.ScaledPosition());
	game.Frames(2);
	game.Show("home_lantern");
	// Sets the conditions of the first three levels in turn, after which the same icon must lead
	// to the second house instead of the first.
	for (int level = 0; level < 3; level++)
		game.SetFlag(TableAccessor::MyHomeLevel()->Item(MYHOMELEVEL::MyHomeLevel).Level[level].condition);
	EXPECT_EQ(lantern.FtDefs(), FASTTRAVEL::Ft_my_house_02);
}

TEST(MapSparesTest, SomebodyWithoutAPageStandsAtTheHouseThatTheyEnter) {
	Spares game("at=-44/3");
	// The copy is made from the map's own MobIcon and put among the villagers, since this icon
	// isn't one of the spares.
	auto& visitor = *Map().Host().Find("MobIcon")->Copy(&game.Find("Villagers"))->Get<WorldMapIconBase>();
	visitor.Init(game.Record(MAPICONNPC::mob_None + 1, ICONTYPE::NPC, {0, 0, 10}), Map().CurrentScaleRate());
	Map().AddIcon(visitor);
	// Being added to the map isn't enough for this icon to show. It takes a quest mark to bring it
	// out.
	EXPECT_FALSE(visitor.Host().IsActive());
	Map().SetQuestIcon(visitor.ID(), true);
	EXPECT_TRUE(visitor.Host().IsActive());
	Map().SetNpcInFacility(visitor.ID(), true, MAPICONFACILLITY::SeedShop);
	// While inside, the icon shares the exact position of the shop's icon. After leaving, it must
	// return to the place in its record, so entering may not overwrite that.
	EXPECT_EQ(visitor.ScaledPosition(), game.Icon(MAPICONFACILLITY::SeedShop).ScaledPosition());
	Map().SetNpcInFacility(visitor.ID(), false, 0);
	EXPECT_LT(Distance(game.OnScreen(visitor), game.PixelOf({0, 0, 10})), 1);
}

TEST(MapSparesTest, AWildAnimalIsFoundAtItsHoursOnly) {
	Spares game("at=-44/3,12:30");
	// The test builds its animal from existing rows: the map row None is given the character
	// Mob_001, and that character's parameter is pointed at animal kind 1. Activating kind 1 then
	// leads to this row.
	const CHARACTERID& wild = TableAccessor::CharacterID()->Item(CHARACTERID::Mob_001);
	const Id<DOMESTICANIMALPARAM> kind = 1;
	const MAPICONANIMAL& row = TableAccessor::MapIconAnimal()->Item(MAPICONANIMAL::None);
	const Patched who(row.characterID, CHARACTERID::Mob_001);
	const Patched what(TableAccessor::CharacterParam()->Item(wild.character_param).param, DOMESTICANIMALPARAM::Defs(1));
	// An icon that was never made and one that is switched off both count as absent, so the lookup
	// has to allow for a missing key.
	const auto isThere = [&] {
		const auto found = Map().IconDic().find(MAPICONANIMAL::None);
		return found != Map().IconDic().end() && found->second->IsActive();
	};
	for (const auto& [hours, expected] :
		 {std::pair{TIMEZONEPARAM::OnlyNight, false}, {TIMEZONEPARAM::OnlyDayTime, true}}) {
		// The hours must be in place before the icon is activated. The clock says 12:30, so an
		// animal of the night stays away and one of the day appears.
		const Patched about(wild.spawn_time, hours);
		Map().ActivateAnimalIcon(kind);
		EXPECT_EQ(isThere(), expected);
		Map().SetMapPosition({});
		game.Frames(2);
		if (expected) game.Show("animal");
		Map().DisActivateAnimalIcon(kind);
		EXPECT_FALSE(isThere());
	}
}

TEST(MapSparesTest, ATasksIconMarksEachOfItsPlaces) {
	Spares game("at=-44/3");
	auto& task = game.Spare<WorldMapTodoIcon>("Task");
	task.Init(game.Record(MAPICON::Todo, ICONTYPE::Todo, {0, 0, 0}), Map().CurrentScaleRate());
	Map().AddIcon(task);
	const SceneObject &first = game.Spare("First").Host(), &second = game.Spare("Second").Host();
	// One task icon has several marks, addressed by index. Index 0 drives the object First and
	// index 1 drives Second.
	task.SetTodoParam(0, Map().ConvertPositionWsToCs({-30, 0, 10}, false));
	task.SetTodoParam(1, Map().ConvertPositionWsToCs({-60, 0, 10}, false));
	task.SetTodo(true);
	// Hides one mark while the task itself stays on, which shows that the marks are switched one
	// by one.
	task.SetElmView(1, false);
	Map().SetScaleLevel(MapScaleLevel::Detail);
	// PixelOf uses the current scale, so this also proves that the mark was placed anew after the
	// zoom.
	EXPECT_LT(Distance(game.OnScreen(first), game.PixelOf({-30, 0, 10})), 1);
	EXPECT_FALSE(second.IsActive());
	task.SetElmView(1, true);

	auto& prompt = game.Spare<WorldMapOperateGuide>("Prompt");
	prompt.Init();
	EXPECT_FALSE(prompt.Host().IsActive());
	prompt.SetTextAndParentFromIcon("Go there", first);
	EXPECT_EQ(game.OnScreen(prompt.Host()), game.OnScreen(first));
	// The middle between the two marks, at -30 and -60, so that the picture shows both.
	Map().SetMapPosition(Map().ConvertPosition({-45, 0, 5}));
	game.Frames(2);
	game.Show("task_icons");

	game.Tap("CloseMenu");
	game.Seconds(1);
	// The same icon goes on working on the small map, where the second mark must be 95 to 135
	// pixels from the middle.
	EXPECT_NEAR(Distance(game.OnScreen(second), game.OnScreen(game.Find("Minimap"))), 115, 20);
	task.SetTodo(false);
	game.Frames(2);
	EXPECT_FALSE(first.IsActive() || second.IsActive());
}

TEST(MapSparesTest, AShellOfAStoryStaysWhileItsFlagIsSet) {
	Spares game("at=-44/3");
	auto& shell = game.Spare("StoryShell");
	const auto record = game.Record(MAPICON::FishingSpotUID - 1, ICONTYPE::SuperCkl, {-40, 0, 10});
	// The record has to carry the flag before Init, and the flag is set by then as well.
	record->EFlag = UNUSED_FLAG;
	record->Sprite = UIASSETPATH::Icon_Map_Quest_001;
	game.SetFlag(UNUSED_FLAG);
	shell.Init(record, Map().CurrentScaleRate());
	Map().AddIcon(shell);
	// A request to hide is ignored while the flag is set, so the shell stays visible.
	shell.SetActive(false);
	EXPECT_TRUE(shell.Host().IsActive());
	EXPECT_EQ(shell.Host().Find("Sign")->Get<Image>()->GetSprite(), UIManager::Instance()->GetSprite(record->Sprite));
	game.Frames(2);
	game.Show("shell");
	// Clears the flag directly, because SetFlag can only set one. Nothing is expected to change
	// until the next SetActive, which now does hide the shell.
	GameInfo::Instance()->SetEventFlag(UNUSED_FLAG, false);
	shell.SetActive(false);
	EXPECT_FALSE(shell.Host().IsActive());
}

TEST(MapSparesTest, AnIconBorrowsThePinUntilItGoes) {
	Spares game("at=-44/3");
	// The first parent is remembered before the pin is lent out, to check at the end that it
	// returns there.
	const Ref<SceneObject> pin = Map().Host().Find("PinMark"), home = pin->Parent();
	SceneObject& house = game.Icon(MAPICONFACILLITY::DocRoom).Host();
	Map().t_CommonPin().SetParent(house, MAPICONFACILLITY::DocRoom);
	EXPECT_TRUE(pin->IsActive());
	game.Frames(2);
	game.Show("pinned");
	// Only the icon that borrowed the pin can give it back. The id of the shop changes nothing,
	// while the id of the doctor's room sends the pin home.
	Map().t_CommonPin().InitParent(MAPICONFACILLITY::SeedShop);
	EXPECT_EQ(pin->Parent(), &house);
	Map().t_CommonPin().InitParent(MAPICONFACILLITY::DocRoom);
	EXPECT_EQ(pin->Parent(), home);
}

TEST(MapSparesTest, AllMarksOfTasksGoAtOnce) {
	MapReader game("at=-44/3");
	GameInfo::Instance()->QuestInfo().SetTodoQuestId(QUESTTYPE::Main, QUESTPARAM::Que_Ch01_02);
	game.Frames(2);
	EXPECT_TRUE(game.Find("MainTasks").Child(0).IsActive());
	// No frame passes before the check, so the marks must vanish within the call.
	Map().SetActiveOffTodoIcon();
	EXPECT_FALSE(game.Find("MainTasks").Child(0).IsActive());
}

TEST(MapSparesTest, ZoomStepsEndAtTheWholeMapAndAtItsDetails) {
	Spares game("at=-44/3");
	using enum MapScaleLevel;
	// True asks for the next step out and false for the next step in. Region lies between the two
	// others, and at either end the step that would lead further gives the same level again.
	for (const auto& [level, out, in] :
		 {std::tuple{World, World, Region}, {Region, World, Detail}, {Detail, Region, Detail}}) {
		Map().SetScaleLevel(level);
		EXPECT_EQ(Map().GetNextCurrentScale(true), out);
		EXPECT_EQ(Map().GetNextCurrentScale(false), in);
	}
}

TEST(MapSparesTest, TheCursorKeepsClearOfTabsThatCoverTheMap) {
	MapReader game("at=-44/3", Playtester::Device::Pad);
	game.OpenMap();
	// Pushes the cursor up for long enough to reach its limit, and gives the height where it
	// stopped. Screen heights grow upwards.
	const auto highest = [&] {
		game.Push(Vector2::Up, 3);
		return game.OnScreen(game.Find("MapCursor")).y;
	};
	const float before = highest();
	const Patched tabs(TableAccessor::UIParam()->Item(0).main_menu_tab_height, 244); // 100 of them over the map
	// The map image is initialised again so that the patched height takes effect. The limit must
	// then lie 100 pixels lower.
	auto& image = *game.Find("MapImage").Get<WorldMapMapImage>();
	image.Init(*game.Find("PageWindow").Get<RectTransform>(), {1960, 1080},
			   *game.Find("MapCursor").Get<WorldMapCursor>());
	EXPECT_NEAR(highest(), before - 100, 2);
}

TEST(MapSparesTest, TheStorysMapClosesAfterAFrame) {
	Spares game("at=-44/3");
	game.Tap("CloseMenu");
	game.Seconds(1);
	MainMenuManager& menu = *MainMenuManager::Instance();
	// The menu has to reach its MapEvent state before the map is sent to EventMap. From there it
	// must close without any input.
	menu.PlayOpenCoverAnim();
	game.WaitUntil("the menu is ready", [&] { return menu.CurrentState() == MainMenuManager::State::MapEvent; });
	Map().GotoState(State::EventMap);
	game.WaitUntil("the menu has closed", [&] { return !menu.IsOpenMainMenu(); });
}

TEST(MapSparesTest, TheAreaMapShowsARoomOnceThePlayerIsThere) {
	MapReader game("EnterMine,flag=1771");
	game.Seconds(1);
	auto& panel = *game.Find("DowsingMap").Get<DowsingMapController>();
	SceneObject& room = *game.Find("Circle").Copy(&panel.AreaRoot());
	SceneObject& outcrop = *Assets::LoadNow<SceneObject>("Assets/ui/map/Spares.lua")->Find("Outcrop")->Copy(&room);
	auto& bars = *outcrop.Get<DowsingMapExtendsControl>();
	room.SetActive(false);
	// The cells from 0 to 2 count inclusively, so the bar across is three cells wide. Down the
	// other axis the cells run from -1 to 0, which puts the middle at half a cell below zero.
	bars.Init({.ElmIndex = 0, .Min = {0, -1}, .Max = {2, 0}, .Position = {}, .Rotate = 0});
	EXPECT_NEAR(RectTransform::Of(*outcrop.Find("Across")).Width(), 3 * DowsingMapExtendsControl::SIZE, 0.01f);
	EXPECT_NEAR(outcrop.Find("Along")->LocalPosition().y, -DowsingMapExtendsControl::SIZE / 2, 0.01f);
	panel.SetActiveAreaMap(true);
	// The element in which the player stands isn't looked up here. Indices 0 to 29 all lead to the
	// same room instead, so it shows for whichever of them it is.
	for (int32_t element = 0; element < 30; element++) panel.AddElement(element, {&room, &bars, {}});
	game.Frames(3);
	EXPECT_TRUE(room.IsActive() && outcrop.IsActive());
	panel.SetActiveAreaMap(false);
	EXPECT_FALSE(room.IsActive());
}

}
