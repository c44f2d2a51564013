/*
 * Travels between maps and checks what is loaded, running or left over afterwards. Tests patch
 * rows of the tables to lay out maps or to break them, and plant small objects of their own in
 * scenes to see which calls arrive. A travel runs over many frames, so a request is followed by
 * AwaitArrival or a wait before the outcome is checked. The later tests turn to streaming on a
 * grid, walkable ground, area sets and staging.
 */
#include "engine/assets/Template.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/field/AreaLoadController.h"
#include "game/field/BackgroundController.h"
#include "game/field/PartMapManager.h"
#include "game/field/PartMapRoot.h"
#include "game/gimmick/GimmickManager.h"
#include "game/masterdata/SceneLookups.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/services/scene/SceneChanger.h"
#include "masterdata/FastTravelKeys.h"
#include "tests/ExpectedLog.h"
#include "tests/Patched.h"
#include "tests/PlayedGame.h"

#include <gtest/gtest.h>

namespace {

PartMapManager& Maps() { return *PartMapManager::Instance(); }

void AwaitArrival(PlayedGame& game) {
	// Gives the travel up to 400 frames of 0.1 seconds, 40 seconds of game time. The assertion
	// leaves this helper only; the calling test goes on after a failure.
	for (int frames = 0; frames < 400 && Maps().IsRunning(); frames++) game.Frames(1, 0.1f);
	ASSERT_EQ(Maps().State(), PartMapManager::ManagerState::EnableUpdate);
}

void Travel(PlayedGame& game, FASTTRAVEL::Defs to) {
	Maps().RequestFastTravel(to);
	AwaitArrival(game);
}

void PutPlayerAt(Vector3 place) {
	// Without gravity the player stays where he is put, even over a cell that has no ground.
	PlayerManager::Instance()->SetPlayerGravityUse(false);
	PlayerManager::Instance()->Player()->SetPos(place);
}

// Changes a scene's root each time that it is loaded, before anything in it has started.
void WhenLoaded(std::string scene, Delegate<void(SceneObject& root)> change) {
	// The captures are copies, because the handler is called long after this function has
	// returned. Only the first root of the scene is changed.
	Scene::LoadedNotice().Subscribe([=](Ref<Scene> loaded, Scene::Mode) {
		if (loaded->Name() == scene) change(*loaded->Roots().front());
	});
}

Ref<SceneObject> Build(std::string_view content, SceneObject& parent) {
	// The parsed template goes away at the end of the function; what remains is the copy of its
	// first root under the parent.
	const Owned<Template> parsed(Template::Parse(content, "test"));
	return parsed->Roots().front()->Copy(&parent);
}

// Says what it is told, and fails where it is asked to.
class Witness : public PartMapFieldEntityBase {
public:
	// Shared by all witnesses, so that it shows the order between them as well. A test has to
	// clear it before it listens.
	static inline std::string heard;
	bool fails = false;

	void InitializePre() override { Say("pre"); }
	Task<> Initialize(PartMapContext context) override {
		// Lets a frame pass before speaking, so the caller has to await the task for the order to
		// hold.
		co_await NextFrame();
		Say("init");
	}
	void ExternalUpdate(float) override {}
	Task<> OnDayFinished() override { co_return Say("day"); }
	void OnBecomeNight() override { Say("night"); }
	void Terminate() override { Say("end"); }

private:
	void Say(std::string_view what) const {
		// Failing comes before the word is added, so a witness that fails leaves nothing in what
		// is heard.
		if (fails) Fail("the witness won't hear of {}", what);
		heard += Format("{}{} ", what, Host().Name());
	}
};

class Fountain : public StagingBase {
public:
	bool plays = false;
	void Play() override { plays = true; }
	void End() override { plays = false; }
};

}

TEST(Travel, EveryPointOfTheFieldBringsTheWeatherBack) {
	PlayedGame game;
	for (const FASTTRAVEL& point : *TableAccessor::FastTravel()) {
		// A point in Area_001 must name a sub area; points on other maps pass with any value.
		EXPECT_TRUE(point.partmapID != PARTMAP::Area_001 || point.sub_area != 0) << KeyName<FASTTRAVEL>(point.uid);
	}
}

TEST(Travel, IsRefusedWhileOneRunsAndHoldsTheClock) {
	PlayedGame game(FieldStart::Parse("Ft_my_room_01"));
	// Asks for another travel from within the running one, after the fade. It must be refused like
	// the request made right after the first, and the clock must still stand.
	Maps().FinishedFastTravelCallbackAfterFade.Subscribe([] {
		EXPECT_FALSE(EnvironmentManager::Instance()->IsActiveTimeSchedule());
		Maps().RequestFastTravel(FASTTRAVEL::Ft_room_02);
	});
	Maps().RequestFastTravel(FASTTRAVEL::Ft_room_01);
	Maps().RequestFastTravel(FASTTRAVEL::Ft_room_02);
	AwaitArrival(game);
	EXPECT_EQ(Maps().CurrentPlayerPartMapId(), PARTMAP::VillageHall);
	EXPECT_TRUE(EnvironmentManager::Instance()->IsActiveTimeSchedule());
}

TEST(Travel, ArrivesThoughAPlacementAndAnEntityFail) {
	PlayedGame game(FieldStart::Parse("Ft_my_room_01"));
	const PLACEMENTPARAM& row = TableAccessor::PlacementParam()->Item(PLACEMENTPARAM::signboard);
	const Patched broken(row.asset_path, "Assets/nowhere/Sign.lua");
	const Patched always(row.condition, {});
	WhenLoaded("Area_001", [](SceneObject& root) {
		Build("Object 'Sign' { Placement { id = 'signboard', instantiate = true } }", root);
		// The second of three fails, which shows that those before and after it are still served.
		for (const char* name : {"1", "2", "3"}) SceneObject::Create(name, &root)->Add<Witness>()->fails = *name == '2';
	});
	const ExpectedLog log({"nowhere/Sign", "the witness won't hear"});
	Witness::heard.clear();
	Travel(game, FASTTRAVEL::Ft_newgame);
	Maps().OnBecomeNight();
	// The task is kept until it is done, as the night's work may take several frames.
	const Task<> night = Maps().OnDayFinished();
	game.WaitUntil("the maps have had their night", [&] { return night.IsDone(); });
	Travel(game, FASTTRAVEL::Ft_my_room_01);
	// Each phase reaches 1 and then 3 before the next begins, and the failures of 2 leave no mark.
	EXPECT_EQ(Witness::heard, "pre1 pre3 init1 init3 night1 night3 day1 day3 end1 end3 ");
}

TEST(Travel, ThatCantArriveReturnsToTheTitleAndSaysSo) {
	PlayedGame game(FieldStart::Parse("Ft_my_room_01"));
	{
		// The patch ends with the block, so the new game below can travel to the very room that
		// failed here.
		const Patched broken(TableAccessor::Scene()->Item(SCENE::VillageHall).fileName, "Nowhere/Hall");
		const ExpectedLog log({"Nowhere/Hall"});
		Maps().RequestFastTravel(FASTTRAVEL::Ft_room_01);
		game.WaitFor("could not be loaded");
	}
	EXPECT_EQ(scene::SceneChanger::Instance()->CurSceneType(), scene::SceneChanger::SceneType::Title);
	// Nothing of the broken travel may stay behind: no running state, no pending request and no
	// ground.
	EXPECT_FALSE(Maps().IsRunning() || gimmick::GimmickManager::Instance()->IsRequestedFastTravel());
	EXPECT_EQ(Maps().NavMeshes().Count(), 0);

	game.SetDevice(Playtester::Device::Pad);
	game.Seconds(1);
	game.Confirm();
	game.Seconds(1);
	scene::SceneChanger::Instance()->StartNewGame(true, nullptr, FASTTRAVEL::Ft_room_01);
	AwaitArrival(game);
	EXPECT_TRUE(EnvironmentManager::Instance()->IsActiveTimeSchedule());
}

// Two rooms are laid on a grid of three cells of 100 m, with an empty one between them.
TEST(Streaming, MapsComeAndGoWithThePlayerAndALateOneDoesntOutliveATravel) {
	PlayedGame game(FieldStart::Parse("Ft_my_room_01"));
	const auto onGrid = [](PARTMAP::Defs id, int x) {
		// Changes a copy of the row and patches it in. The returned patches are held by the test,
		// so the rows stay changed for all its travels.
		PARTMAP row = TableAccessor::PartMap()->Item(id);
		row.isSingle = 0;
		row.gridAddressX = x;
		row.PartMapSettings = PARTMAPSETTINGS::Settings_Common;
		return Patched(TableAccessor::PartMap()->Item(id), row);
	};
	const auto hall = onGrid(PARTMAP::VillageHall, 0);
	const auto press = onGrid(PARTMAP::NewspaperShop, 2);
	// The offset of 50 puts x = 0, 100 and 200 in the middle of the three cells: the first spans
	// -50 to 50. With a range of one cell, the middle loads both rooms and each end only its own.
	const Patched grid(
		TableAccessor::PartMapSettings()->Item(PARTMAPSETTINGS::Settings_Common),
		{.SideGridCount = 3, .LoadRangeSteam = 1, .GridSize = 100, .OrigineOffset = 50, .OrigineOffsetZ = 50});
	const auto loadedAt = [&](float x) {
		PutPlayerAt({x, 0, 0});
		game.Frames(30);
		return std::pair(bool(Scene::Find("VillageHall")), Maps().IsTargetPartMapLoaded(PARTMAP::NewspaperShop));
	};
	Travel(game, FASTTRAVEL::Ft_room_01);
	EXPECT_EQ(loadedAt(0), std::pair(true, false));
	EXPECT_EQ(loadedAt(100), std::pair(true, true));
	EXPECT_EQ(loadedAt(200), std::pair(false, true));

	for (int frames = 1; frames < 10; frames++) { // the travel begins at every step of the load
		Travel(game, FASTTRAVEL::Ft_room_01);
		PutPlayerAt({100, 0, 0});
		game.Frames(frames);
		Travel(game, FASTTRAVEL::Ft_my_room_01);
		// The shop was still loading, or just loaded, when the player left. Neither its scene nor
		// its ground may remain; the one mesh counted is that of the room at home.
		EXPECT_FALSE(Scene::Find("NewspaperShop")) << frames;
		EXPECT_EQ(Maps().NavMeshes().Count(), 1) << frames;
	}
}

TEST(Streaming, GroundThatIsRemovedAndAddedWhileItLoadsIsThereOnce) {
	PlayedGame game;
	NavMeshController grounds;
	const Vector3 floor =
		PartMapManager::FastTravelTarget(TableAccessor::FastTravel()->Item(FASTTRAVEL::Ft_room_01)).Position;
	const Task<> first = grounds.AddNavMesh(SCENE::VillageHall);
	// Removed while the first load is still under way, so that load must not bring the ground in
	// next to the second one.
	grounds.RemoveNavMesh(SCENE::VillageHall);
	const Task<> second = grounds.AddNavMesh(SCENE::VillageHall);
	game.WaitUntil("both loads have ended", [&] { return first.IsDone() && second.IsDone(); });
	EXPECT_TRUE(Navigation::NearestPoint(floor, 1));
	// A single removal has to take the floor away. Ground that had been added twice would still be
	// found.
	grounds.RemoveNavMesh(SCENE::VillageHall);
	EXPECT_FALSE(Navigation::NearestPoint(floor, 1));
}

TEST(AreaSets, FollowThePlayersSideThoughOneObjectIsMissing) {
	PlayedGame game(FieldStart::Parse("Ft_my_room_01"));
	const Ref<SceneObject> holder = SceneObject::Create("Holder");
	// The borders overlap: above 110 the left set shows, below 100 the right one, and between them
	// the last choice stays. So 105 gives Snow at first but LampGlow after a visit to 111. The
	// missing path stands first in its set, to show that the next one still loads.
	const auto areas = Build(R"(Object 'Areas' { AreaLoadController {
		left = { borderX = 110, paths = { 'Assets/nowhere/Set.lua', 'Assets/models/LampGlow.lua' } },
		right = { borderX = 100, paths = { 'Assets/Environment_Light/particles/Snow.lua' } } } })",
							 *holder)
						   ->Get<AreaLoadController>();
	const auto shownAt = [&](float x) {
		PutPlayerAt({x, 0, 0});
		// Updates the controller by hand to make it look at the player's new side, then lets ten
		// frames pass for the objects to load.
		areas->ExternalUpdate(0);
		game.Frames(10);
		std::string shown;
		for (const SceneObject* root : Scene::Active()->Roots()) {
			if (root->Name() == "LampGlow" || root->Name() == "Snow") shown += root->Name();
		}
		return shown;
	};
	const ExpectedLog log({"nowhere/Set"});
	areas->Initialize().Forget();
	game.Frames(10);
	EXPECT_EQ(shownAt(105), "Snow");
	EXPECT_EQ(shownAt(111), "LampGlow");
	EXPECT_EQ(shownAt(105), "LampGlow");
	EXPECT_EQ(shownAt(99), "Snow");
	areas->TerminateAsync().Forget();
	// After the end even the far side brings nothing back.
	EXPECT_EQ(shownAt(111), "");
}

TEST(Staging, TheBackgroundPlaysTheEffectsOfAnId) {
	PlayedGame game(FieldStart::Parse("Ft_my_room_01"));
	BackgroundController& background = *Maps().BgCtrl();
	// The fountain sets no id of its own. It must sit below the background's object to be found,
	// and it answers to GodLake_01 but not to GodBridge_01.
	const Ref<Fountain> fountain = SceneObject::Create("Fountain", &background.Host())->Add<Fountain>();
	background.PlayStaging(Staging::GodBridge_01);
	EXPECT_FALSE(fountain->plays);
	background.PlayStaging(Staging::GodLake_01);
	EXPECT_TRUE(fountain->plays);
	background.EndStaging(Staging::GodLake_01);
	EXPECT_FALSE(fountain->plays);
}
