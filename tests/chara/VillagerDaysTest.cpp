/*
 * Plays the game and checks the days of its characters: schedules kept, paths clear, shops
 * staffed, gifts counted, and nobody doubled after nights or a return to the title. A controller
 * names a villager's schedule; the schedule data gives the day chosen and the step reached, which
 * index the master table, and the step's end is a way point on the villager's track. The helpers
 * at the top follow that chain. They reach the game through singletons, so a test has its
 * PlayedGame standing before it calls them. Those that start a journey, a night or a talk return
 * after waiting for its end.
 */
#include "engine/animation/Path.h"
#include "engine/canvas/Canvas.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/world/Scene.h"
#include "engine/world/World.h"
#include "game/chara/ActionStateMachine.h"
#include "game/chara/looks/CharacterDitherController.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/chara/npc/NpcInfo.h"
#include "game/core/save/SaveDataManager.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/event/EventManager.h"
#include "game/event/talk/AutoTalkBalloon.h"
#include "game/field/PartMapManager.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/gate/CharacterGate.h"
#include "game/gimmick/schedule/CharaScheduleController.h"
#include "game/gimmick/schedule/CharaScheduleControllerManager.h"
#include "game/gimmick/schedule/CharaScheduleData.h"
#include "game/gimmick/schedule/ScheduleControllerImpl.h"
#include "game/items/ItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/HandItemController.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/scene/SceneChanger.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "masterdata/AreaType.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/EventList.h"
#include "masterdata/EventPattern.h"
#include "masterdata/FastTravelKeys.h"
#include "masterdata/ItemParam.h"
#include "masterdata/SameCharacterScheduleParam.h"
#include "tests/Patched.h"
#include "tests/PlayedGame.h"

#include <gtest/gtest.h>

#include <map>
#include <set>

namespace {

using gimmick::CharaScheduleController;

// Starts with a comma because it is appended to a start string that already has fields.
const std::string OPEN_VILLAGE = ",flag=251,flag=341,flag=355,flag=356"; // the mine, the Glasshouse and the orchard

GameInfo& Game() { return *GameInfo::Instance(); }
EnvironmentManager& Environment() { return *EnvironmentManager::Instance(); }
auto& Schedules() { return gimmick::GimmickManager::Instance()->CharaSchedule(); }
bool IsEventRunning() { return evet::EventManager::Instance()->EventIsRunning(); }
// The way point numbers of the schedule table, idx_s and idx_e, count along this track. The result
// is dereferenced unchecked, so a villager's host must have an object named Track below it.
PathTrack& TrackOf(const CharaScheduleController& villager) { return *villager.Host().Find("Track")->Get<PathTrack>(); }

// Waits up to a second for the end before each press, so something already over gets no press at
// all. After 40 presses it gives up. The ASSERT leaves this helper but not the test that called
// it.
void SitThrough(PlayedGame& game, Delegate<bool()> isOver) {
	for (int tries = 0; tries < 40 && !game.Within(1, isOver); tries++) game.Confirm();
	ASSERT_TRUE(isOver());
}

void Travel(PlayedGame& game, FASTTRAVEL::Defs to) {
	PartMapManager::Instance()->RequestFastTravel(to);
	game.WaitUntil("the player arrives", [] { return !PartMapManager::Instance()->IsRunning(); });
}

void Sleep(PlayedGame& game, WEATHERID::Defs tomorrow) {
	// The first argument counts days from the current one, so this has to come before the day is
	// ended below.
	Game().RegisterFixedWeather(1, AREATYPE::Default, tomorrow);
	Environment().TimeSchedule().SetCurrentTime(20, 0); // early enough to wake at six
	const Task<> night = Environment().FinishedOneDayImpl(true);
	// The finished task alone isn't enough: a morning event or the dark screen may outlast it, and
	// the caller wants to move the player straight away.
	SitThrough(game, [&] {
		return night.IsDone() && !IsEventRunning() && !AlwaysOnDisplayUIContainer::FadeManager().IsBlackout();
	});
}

// Follows everybody through a day, and complains once of each.
class Watch {
public:
	// Meant to be called after each frame, since a jump is found by comparing with the positions
	// of the call before.
	void Look() {
		for (const Ref<CharaScheduleController>& villager : Schedules().Controllers()) {
			const std::string fault = FaultOf(*villager);
			// The order matters: the insertion is reached only with a fault in hand, so a villager
			// without one isn't marked and can still be reported later. A second fault of the same
			// villager is dropped.
			if (fault.empty() || !_faulty.insert(villager->ScheduleId()).second) continue;
			const Vector3 at = Where(*villager);
			ADD_FAILURE() << Format("{} {} at {} ({}, {})", villager->Host().Name(), fault, Game().Time().ToString(),
									at.x, at.z);
		}
	}
	// Schedules whose figure was in sight at least once. It tells a day really watched from one
	// that was checked on paper alone.
	std::set<SCHEDULEINFO::Defs> seen;

private:
	// Null covers both a gate without a target and a target that is switched off, so callers can
	// take it as "not in sight".
	static Ref<SceneObject> Figure(const CharaScheduleController& villager) {
		const Ref<SceneObject> figure = villager.Gate()->Target();
		return figure && figure->IsActive() ? figure : nullptr;
	}
	// Without a figure in sight the gate's own object stands for the villager, which lets the
	// place be checked on paper too.
	static Vector3 Where(const CharaScheduleController& villager) {
		return (Figure(villager) ? *Figure(villager) : villager.Gate()->Host()).Position();
	}

	// Gives an empty string when nothing is wrong. The tests run from the general to the
	// particular, and the first that fails names the fault.
	std::string FaultOf(const CharaScheduleController& villager) {
		const gimmick::CharaScheduleData& data = *Schedules().GetScheduleData(villager.ScheduleId());
		if (data.CurTableIdx() < 0) return "has no step";
		// Has to come before the returns below, because it also records the position for the next
		// call; people on their way and people at their place are both compared.
		if (Jumps(villager)) return "jumps";
		const auto& step =
			TableAccessor::NpcScheduleParam()->Item(data.CurrentScheduleId()).Schedule[data.CurTableIdx()];
		// A step from point 3 to point 7 is a walk, one from 7 to 7 a stay. During a walk no fixed
		// place can be demanded, so the jump test is the last one that applies.
		if (step.idx_s != step.idx_e) return {}; // on the way
		// Two things are wrong indoors: being booked into another house, or still having a figure
		// in sight.
		if (step.house_id != 0) return data.CurHouseId() != step.house_id || Figure(villager) ? "isn't indoors" : "";
		constexpr float roaming = 4.5f;
		// Measured from the step's end point: 4.4 away still counts as being there, 4.6 doesn't.
		// Being booked into a house is a fault here whatever the distance.
		const Vector3 away = Where(villager) - TrackOf(villager).PointAt(step.idx_e);
		return data.CurHouseId() != 0 || away.Length() > roaming ? "isn't at their place" : "";
	}

	// Whoever is held up on their way is put at its end when the next step begins.
	bool Jumps(const CharaScheduleController& villager) {
		// Takes the old position and clears it in one go. If the next line returns, nothing is
		// remembered, so somebody who comes back into sight elsewhere isn't taken for a jumper.
		const std::optional<Vector3> before = std::exchange(_last[villager.ScheduleId()], std::nullopt);
		if (!Figure(villager) || villager.GetState() == CharaScheduleController::State::WaitingAppear) return false;
		seen.insert(villager.ScheduleId());
		_last[villager.ScheduleId()] = Where(villager);
		// From x = 10 to 11.4 between two looks passes, to 11.6 is a jump. The first look has
		// nothing to compare with and passes.
		return before && (Where(villager) - *before).Length() > 1.5f;
	}

	std::map<SCHEDULEINFO::Defs, std::optional<Vector3>> _last;
	std::set<SCHEDULEINFO::Defs> _faulty;
};

// Boxes that only give the sound of steps aren't solid.
bool IsNoObstacle(const Ref<Collider>& met) { return met->Host().Layer() == Layers::Number("SoundCollision"); }

void ExpectNobodyTwice() {
	std::set<CHARACTERPARAM::Defs> there;
	for (const auto& one : World::FindAll<chara::NpcCharacter>()) {
		// The set is keyed by the kind of character, so two fish of one kind would count as the
		// same person twice.
		if (one->IsFish()) continue; // Fish of a kind swim together.
		EXPECT_TRUE(there.insert(one->_characterParam).second) << one->Host().Name();
	}
}

void TalkTo(PlayedGame& game, std::string_view name) {
	game.Use(name);
	// Without this wait the next line could find no event running yet and take the talk for
	// finished before it began.
	game.WaitUntil("the talk begins", IsEventRunning);
	SitThrough(game, [] { return !IsEventRunning(); });
	game.Seconds(1);
}

// Somebody with eight metres still to go.
Ref<chara::NpcCharacter> Walker() {
	for (const Ref<CharaScheduleController>& villager : Schedules().Controllers()) {
		const auto figure = Cast<chara::NpcCharacter>(villager->Gate()->Chara());
		const gimmick::CharaScheduleData& data = *Schedules().GetScheduleData(villager->ScheduleId());
		// The state machine is asked last, once the figure is known to exist and to be
		// initialized.
		if (!figure || !figure->IsInitialized() || figure->StateMachine()->BaseState() != ACTIONSTATEID::Move) continue;
		const auto& step =
			TableAccessor::NpcScheduleParam()->Item(data.CurrentScheduleId()).Schedule[data.CurTableIdx()];
		// This is the straight distance to the end of the step, not the length of the path left.
		// The margin keeps a walker from arriving in the middle of a test; with nobody suitable
		// the result is null, so callers poll for it.
		if (Distance(figure->Host().Position(), TrackOf(*villager).PointAt(step.idx_e)) > 8) return figure;
	}
	return nullptr;
}

}

TEST(VillagerDaysTest, NothingSolidStandsOnAnybodysWay) {
	PlayedGame game(FieldStart::Parse("Ft_my_house_01,at=58/-2,Rainy" + OPEN_VILLAGE));
	constexpr float WATER = 0.2f;
	std::set<std::string> obstacles;
	for (const Ref<CharaScheduleController>& villager : Schedules().Controllers()) {
		const PathTrack& track = TrackOf(*villager);
		for (int i = 1; i < track.PointCount(); i++) {
			const Vector3 from = track.PointAt(i - 1), way = track.PointAt(i) - from;
			// Probes every quarter metre: a stretch of one metre is tried at 0, 0.25, 0.5 and
			// 0.75, and its end is tried as the start of the next stretch.
			for (float along = 0; along < way.Length(); along += 0.25f) {
				const Vector3 at = from + way.Normalized() * along;
				// The ray starts 1.8 above the path and is 3.8 long, so it finds ground from 1.8
				// above to 2 below the drawn line.
				const auto ground =
					Physics::Raycast(at + Vector3::Up * 1.8f, Vector3::Down, 3.8f, Layers::Mask({"Stage"}));
				std::vector<Ref<Collider>> met;
				// A ball of radius 0.3 centred 0.6 above the ground reaches from 0.3 to 0.9. The
				// ground and low edges stay beneath it, while whatever blocks a body is met.
				if (ground) Physics::OverlapSphere(met, ground->point + Vector3::Up * 0.6f, 0.3f);
				std::erase_if(met, IsNoObstacle);
				// Missing ground and ground below the water line are both reported as a hole
				// unless something was met. Places are rounded to whole metres and kept in a set,
				// so neighbouring probes that meet one obstacle mostly make one entry.
				if (!ground || ground->point.y < WATER || !met.empty())
					obstacles.insert(Format("{} at {}, {}", met.empty() ? "a hole" : met[0]->Host().Name(),
											int(std::round(at.x)), int(std::round(at.z))));
			}
		}
	}
	// Comparing with an empty set, instead of asking whether it is empty, prints the obstacles
	// when the test fails.
	EXPECT_EQ(obstacles, std::set<std::string>());
	// Without controllers the loop above would find nothing wrong, so their number is checked as
	// well.
	EXPECT_GE(Schedules().Controllers().size(), 19u);
}

// The player watches from another place each day: in sight people walk by themselves, elsewhere on paper.
TEST(VillagerDaysTest, EverybodyKeepsToTheirDayForAWeek) {
	const struct {
		Vector3 lookout;
		WEATHERID::Defs weather = WEATHERID::Sunny;
	} week[] = {{{-46, 2, 5}},   {{-9, 2, 4}},    {{-44, 0.6f, 49}}, {{-38, 2, 5}, WEATHERID::Rainy},
				{{-28, 2, -21}}, {{-32, 7, -49}}, {{27, 2, -2}}};
	// Begins in the evening because each round of the loop starts with a night; the first lookout
	// therefore belongs to the morning after.
	PlayedGame game(FieldStart::Parse("Ft_my_room_01,day=7,20:00" + OPEN_VILLAGE));
	std::set<SCHEDULEINFO::Defs> seen;
	for (const auto& day : week) {
		Sleep(game, day.weather);
		SCOPED_TRACE(Format("weekday {}", Game().Date().DayOfWeek()));
		Travel(game, FASTTRAVEL::Ft_my_house_01);
		PlayerManager::Instance()->Player()->SetPos(day.lookout + Vector3::Up * 0.3f);
		// A new watch for each day: last evening's positions must not be compared with this
		// morning's, and a villager who failed yesterday may be reported again today.
		Watch watch;
		for (int frame = 1; Game().Time()._hour < 22; frame++) {
			// The loop ends when the clock reads 22, so a clock that doesn't advance would hold it
			// for ever; the frame limit turns that into a failure.
			ASSERT_LT(frame, 9000) << "the clock stands";
			game.Frames(1, 0.1f);
			watch.Look();
			if (frame % 100 == 0) ExpectNobodyTwice();
		}
		// In the rain nobody may be in sight from morning to night, though the checks on paper
		// still hold for them.
		if (day.weather == WEATHERID::Rainy) EXPECT_TRUE(watch.seen.empty());
		seen.merge(watch.seen);
	}
	// Guards against a week in which people kept to their day merely because hardly anybody was
	// ever shown.
	EXPECT_GE(seen.size(), 16u);
}

TEST(VillagerDaysTest, PeopleWalkRoundAPlayerWhoStandsInTheirWay) {
	PlayedGame game(FieldStart::Parse("Ft_testmode,day=2,8:30,at=-44/0"));
	for (int meeting = 0; meeting < 4; meeting++) {
		// Walker() is asked again right after the wait. No frame passes in between, so it finds
		// somebody again and the result can be dereferenced.
		game.WaitUntil("somebody comes by", [&] { return bool(Walker()); }, 120);
		const SceneObject& villager = Walker()->Host();
		game.Seconds(1);
		const Vector3 before = villager.Position();
		// Puts the player 0.9 in front of the walker, in the direction they face.
		PlayerManager::Instance()->Player()->SetPos(before + villager.Forward() * 0.9f);
		game.Seconds(4);
		// More than 2 from the old place is well beyond the player at 0.9, so walking up to them
		// and stopping there doesn't pass.
		EXPECT_GT(Distance(villager.Position(), before), 2) << villager.Name() << " at meeting " << meeting;
	}
}

TEST(VillagerDaysTest, ATapOnSomebodyWhoWalksOnCatchesUpWithThem) {
	PlayedGame game(FieldStart::Parse("Ft_testmode,day=2,8:30,at=-44/0"));
	game.WaitUntil("somebody walks", [] { return bool(Walker()); });
	const Ref<chara::NpcCharacter> somebody = Walker();
	const Vector3 before = somebody->Host().Position();
	game.Seconds(9);
	// The walker has had nine seconds' lead by now. Standing where they were, the player has to
	// follow somebody who is still going away.
	PlayerManager::Instance()->Player()->SetPos(before);
	game.Seconds(0.5f);
	game.TapWorld(somebody->Host().Position() + Vector3::Up);
	EXPECT_TRUE(game.Within(12, IsEventRunning));
}

TEST(VillagerDaysTest, AWalkIsOverOnceAndAtItsLastWayPoint) {
	PlayedGame game(FieldStart::Parse("Ft_testmode,day=2,8:30"));
	int walks = 0;
	for (const Ref<CharaScheduleController>& villager : Schedules().Controllers()) {
		const gimmick::CharaScheduleData& data = *Schedules().GetScheduleData(villager->ScheduleId());
		if (data.CurTableIdx() < 0) continue;
		const auto& step =
			TableAccessor::NpcScheduleParam()->Item(data.CurrentScheduleId()).Schedule[data.CurTableIdx()];
		// A stay has no walk to finish, so it would give no callback to count.
		if (step.idx_s == step.idx_e) continue;
		// A walker of the test's own, driven by hand along the villager's track; the game's
		// controller for the villager isn't the one being updated.
		gimmick::ScheduleControllerImpl walker;
		std::vector<Vector3> ends;
		// Subscribed before Initialize, so that an arrival reported early would be counted too.
		walker.OnEnteredCallback.Subscribe([&](int) { ends.push_back(walker.CurrentGoal()); });
		walker.Initialize(&TrackOf(*villager), villager->ScheduleId(), nullptr);
		walker.UpdateTimeScheduleIdx();
		for (int frame = 0; frame < 400; frame++) walker.UpdatePath(50);
		// One end says two things: the updates were enough to arrive, and those after the arrival
		// reported nothing more. It is an ASSERT because front() needs an element.
		ASSERT_EQ(ends.size(), 1u) << villager->Host().Name();
		EXPECT_LT(Distance(ends.front(), TrackOf(*villager).PointAt(step.idx_e)), 0.01f);
		walks++;
	}
	EXPECT_GT(walks, 0);
}

TEST(VillagerDaysTest, ARefreshChoosesADayForEachOfAVillagersSchedules) {
	PlayedGame game(FieldStart::Parse("Ft_testmode,day=2,8:30"));
	const SAMECHARACTERSCHEDULEPARAM& one = TableAccessor::SameCharacterScheduleParam()->Item(1);
	const SAMECHARACTERSCHEDULEPARAM& other = TableAccessor::SameCharacterScheduleParam()->Item(2);
	// Copied before the patches, since the second of them overwrites this very entry with None.
	const SCHEDULEINFO::Defs later = other.infoId[0];
	// Moves the schedule to the second place of the first villager's list. A refresh that looked
	// at first entries alone would miss it.
	const Patched joined(one.infoId[1], later), bare(other.infoId[0], SCHEDULEINFO::None);
	const auto hasDay = [&] { return Schedules().GetScheduleData(later)->CurrentScheduleId() != 0; };
	Schedules().RequestResetSchedule();
	game.Frames(2);
	// Shows that the reset has left the schedule without a day, so the day found below must come
	// from the refresh. No frame runs between the two, so the refresh has to act at once.
	EXPECT_FALSE(hasDay());
	Schedules().RefreshNpcPlacementCondition();
	EXPECT_TRUE(hasDay());
}

TEST(VillagerDaysTest, WhoeverHasArrivedStaysInSightWhenPlacementsAreRefreshed) {
	PlayedGame game(FieldStart::Parse("at=-56/-4.6,11:20"));
	// Looked up anew at each call instead of being kept across frames.
	const auto villager = [] { return World::FindObject("FelixSchedule")->Get<CharaScheduleController>(); };
	game.WaitUntil(
		"Felix has come to the table",
		[&] {
			return villager()->GetState() == CharaScheduleController::State::ActiveArea &&
				   villager()->Walker().Arrived();
		},
		60);
	Schedules().RefreshNpcPlacementCondition();
	// Looks after every single frame, because a figure that vanished for one frame and came back
	// would go unnoticed at the end.
	for (int frame = 0; frame < 10; frame++) {
		game.Frames(1);
		ASSERT_TRUE(villager()->Gate()->Target() && villager()->Gate()->Target()->IsActive());
	}
}

TEST(VillagerDaysTest, ShopsAreStaffedWhileTheyAreOpen) {
	const struct {
		FASTTRAVEL::Defs room;
		const char* keeper;
		int dayOff, opens, closes;
	} shops[] = {{FASTTRAVEL::Ft_room_05, "Rosalba", 1, 11, 21},
				 {FASTTRAVEL::Ft_room_06, "Dorrit", 3, 9, 17},
				 {FASTTRAVEL::Ft_room_07, "Gregor", 0, 9, 17},
				 {FASTTRAVEL::Ft_room_08, "Bruna", 4, 9, 17}};
	PlayedGame game(FieldStart::Parse("Ft_testmode"));
	for (const auto& shop : shops) {
		Travel(game, shop.room);
		// Day 5 is nobody's day off in the table, so it serves as the working day for all four
		// shops.
		for (const int day : {shop.dayOff, 5}) {
			// For Rosalba, who keeps from 11 to 21, these are 11:00, 13:00 and 20:50: both edges
			// of the day and its middle.
			for (const TimeInfo time : {TimeInfo(shop.opens, 0), TimeInfo(13, 0), TimeInfo(shop.closes - 1, 50)}) {
				SCOPED_TRACE(Format("{} on day {} at {}", shop.keeper, day, time.ToString()));
				Game().SetDate(0, day);
				Environment().TimeSchedule().SetCurrentTime(time._hour, time._minute);
				Schedules().RequestResetSchedule();
				// Enters the room again after the date, the clock and the schedules have been set,
				// so that the new hour decides who is in it.
				Travel(game, shop.room);
				game.Frames(20, 0.1f);
				const Ref<SceneObject> keeper = World::FindObject(shop.keeper);
				const bool isAtCounter = keeper && (keeper->Position() - Vector3(0, 0, 295.1f)).Length() < 0.5f;
				// On the day off the empty counter is demanded at 13:00 alone. At the other two
				// hours of that day the check for doubles is what remains.
				if (day != shop.dayOff || time._hour == 13) EXPECT_EQ(isAtCounter, day != shop.dayOff);
				ExpectNobodyTwice();
			}
		}
	}
}

TEST(VillagerDaysTest, ShopkeepersTellWhenTheyOpenUntilTheyDo) {
	const struct {
		const char* start;
		const char* keeper;
		const char* opening;
		bool before, after;
	} hours[] = {{"Ft_room_06,day=5,8:57", "Dorrit", "at nine", true, false},
				 {"Ft_room_06,day=4,8:57,Rainy", "Dorrit", "nine to five", true, true}, // on her day off
				 {"Ft_room_08,day=6,16:57", "Bruna", "at nine", false, true},
				 {"Ft_room_05,day=5,10:57", "Rosalba", "from eleven", true, false}};
	for (const auto& shop : hours) {
		SCOPED_TRACE(shop.start);
		PlayedGame game(FieldStart::Parse(shop.start));
		// False when the keeper, the balloon, its canvas or the phrase is missing; the order of
		// the tests keeps a null from being dereferenced.
		const auto tells = [&] {
			const Ref<SceneObject> keeper = World::FindObject(shop.keeper);
			const Ref<ui::AutoTalkBalloon> balloon = keeper ? keeper->GetBelow<ui::AutoTalkBalloon>() : nullptr;
			return balloon && balloon->Host().Get<Canvas>()->IsEnabled() &&
				   balloon->Host().GetBelow<MeshTextEx>()->GetText().find(shop.opening) != std::string::npos;
		};
		game.Seconds(1);
		EXPECT_EQ(tells(), shop.before);
		// The games start at minute 57, so the minute drops below 30 when the next hour begins.
		game.WaitUntil("the hour strikes", [] { return Game().Time()._minute < 30; });
		game.Seconds(0.1f);
		EXPECT_EQ(tells(), shop.after);
	}
}

TEST(VillagerDaysTest, ATalkAndALikedGiftCountOnceADayAlsoAcrossASave) {
	PlayedGame game(FieldStart::Parse("Ft_room_01,8:00"));
	const auto favour = [] { return Game().NpcInfo().GetFavorability(NPCNOTEPARAM::Unq_01); };
	const auto talkAndGive = [&] {
		TalkTo(game, "Pell");
		item::ItemInfo::AddItemToBagImpl(ITEMPARAM::CropLv1_Tnp_01, 1);
		PlayerManager::Instance()->Player()->HandItemCtrl().SetHandItem(ITEMPARAM::CropLv1_Tnp_01);
		game.Seconds(1.5f);
		TalkTo(game, "Pell");
		PlayerManager::Instance()->Player()->HandItemCtrl().OnPressButton();
		game.Seconds(1.5f);
	};
	const auto await = [&] {
		game.WaitUntil("the disk is done", [] { return !SaveDataManager::Instance()->IsSavingOrLoading(); });
	};

	talkAndGive();
	EXPECT_FLOAT_EQ(favour(), 0.29f);
	SaveDataManager::Instance()->SaveGameData();
	await();
	// Resets the notes in memory between saving and loading, so that what is checked afterwards
	// has to come from the save.
	Game().NpcInfo().Initialize();
	SaveDataManager::Instance()->LoadGameData();
	await();
	talkAndGive();
	// Still 0.29: the second talk and gift of the day add nothing, even though the day's record
	// has been through a save.
	EXPECT_FLOAT_EQ(favour(), 0.29f);

	Sleep(game, WEATHERID::Sunny);
	Travel(game, FASTTRAVEL::Ft_room_01);
	talkAndGive();
	// A new day counts again, and 0.29 + 0.29 makes 0.58.
	EXPECT_FLOAT_EQ(favour(), 0.58f);
}

TEST(VillagerDaysTest, WhoeverIsOfferedGiftsHasLikes) {
	PlayedGame game;
	for (const CHARACTERPARAM& person : *TableAccessor::CharacterParam()) {
		// Asked the other way round: it takes those who have an event list but no npc_param, and
		// none of their events may be the giving of a gift.
		if (person.eventlist <= 0 || person.npc_param > 0) continue;
		for (const auto& event : TableAccessor::EventPattern()->Item(person.eventlist).events)
			EXPECT_NE(event.id, EVENTLIST::GiveNpcItem) << person.uid;
	}
}

TEST(VillagerDaysTest, AStrayStrollsAbout) {
	PlayedGame game(FieldStart::Parse("at=21/-20,open,10:00"));
	const auto sheep = [] {
		const auto all = World::FindAll<chara::NpcCharacter>();
		const auto found = std::ranges::find(all, CHARACTERPARAM::Sep_02, &chara::NpcCharacter::_characterParam);
		return found == all.end() ? nullptr : *found;
	};
	game.WaitUntil("the sheep is there", [&] { return sheep() && sheep()->IsInitialized(); });
	Vector3 start;
	game.WaitUntil(
		"it has walked a metre and a half at a stretch",
		[&] {
			// The start moves along for as long as the sheep isn't walking, so two strolls of one
			// metre with a rest between them don't add up to 1.5.
			if (sheep()->StateMachine()->BaseState() != ACTIONSTATEID::Move) start = sheep()->Host().Position();
			return Distance(start, sheep()->Host().Position()) > 1.5f;
		},
		300);
}

TEST(VillagerDaysTest, TheShyBirdFliesFromThePlayerAndStaysAway) {
	const auto bird = [] {
		const auto all = World::FindAll<chara::NpcCharacter>();
		const auto found =
			std::ranges::find(all, CHARACTERPARAM::Bird_01, [](auto& one) { return one->_characterParam; });
		return found == all.end() || (*found)->DitherCtrl()->IsVanished() ? nullptr : *found;
	};
	PlayedGame game(FieldStart::Parse("Ft_testmode,flag=357,at=-72/-56"));
	// The bird doesn't show itself every day. Up to ten days are tried, three seconds each, and
	// the player is brought back to the spot after a night.
	for (int days = 0; days < 10 && !game.Within(3, [&] { return bool(bird()); }); days++) {
		Sleep(game, WEATHERID::Sunny);
		Travel(game, FASTTRAVEL::Ft_testmode);
		PlayerManager::Instance()->Player()->SetPos({-72, 7.3f, -56});
	}
	ASSERT_TRUE(bird());
	game.SetDevice(Playtester::Device::Pad);
	game.Seconds(1);
	game.WalkTo(bird()->Host().Position(), 2.5f);
	game.WaitUntil("the bird is gone", [&] { return !bird(); });
	EXPECT_FALSE(game.Within(15, [&] { return bool(bird()); }));
	// bird() also gives null for one that has merely faded out, so this looks for a bird left in
	// the world unseen.
	for (const auto& other : World::FindAll<chara::NpcCharacter>())
		EXPECT_NE(other->_characterParam, CHARACTERPARAM::Bird_01) << "something unseen is in the way";
}

TEST(VillagerDaysTest, PeopleAreOutAgainInTheGameAfterTheTitle) {
	// Set before the game is constructed, so that it already holds while the game starts up.
	const Patched likeInAWindow(gimmick::CharaScheduleControllerManager::PreparesAhead, true);
	PlayedGame game(FieldStart::Parse("Ft_house_01,13:00"));
	game.WaitUntil("the mayor is out", [] { return bool(World::FindObject("Pell")); });
	scene::SceneChanger::Instance()->GoTitle();
	game.WaitUntil("the title shows", [] { return bool(Scene::Find("Title")); });
	game.Seconds(3);
	Game().SetTime(13, 0);
	scene::SceneChanger::Instance()->StartNewGame(true, nullptr, FASTTRAVEL::Ft_house_01);
	// Offset 0 is the day just begun. Rain would keep people off the streets, and the wait below
	// would fail for that reason alone.
	Game().RegisterFixedWeather(0, AREATYPE::Default, WEATHERID::Sunny);
	game.WaitUntil("the mayor is out again", [] { return bool(World::FindObject("Pell")); });
	ExpectNobodyTwice();
}

TEST(VillagerDaysTest, TheNotesListWhoHasBeenMetAndTellMoreOfFriends) {
	using State = npc::NpcInfo::NpcNoteNewState;
	PlayedGame game(FieldStart::Parse("Ft_my_room_01"));
	npc::NpcInfo& notes = Game().NpcInfo();
	// Clears everybody first, so that the two set below are the ones who have been met.
	notes.ChangeAllNpcState(State::NotFound);
	for (const auto met : {NPCNOTEPARAM::Unq_01, NPCNOTEPARAM::God}) notes.SetNewState(met, State::New);
	notes.SetFavorability(NPCNOTEPARAM::Unq_01, 1.5f);
	game.Choose("MenuButton");
	game.WaitFor("TipsDialog"); // The map is the first page.
	// Turns the pages until one offers Close, then chooses it; the loop ends once the dialog no
	// longer shows.
	for (; game.Shows("TipsDialog"); game.Seconds(1)) game.Choose(game.Shows("Close") ? "Close" : "ArrowR");
	game.Choose("NpcNoteTab");
	game.WaitFor("Neighbours");
	game.Choose("Close");
	game.WaitFor("Rose");
	EXPECT_TRUE(game.Shows("Birthday"));
	EXPECT_FALSE(game.Shows("Favorite3/Name"));
	// Opening the notes shows Rose's page and so marks it as found, while the other stays new
	// until it is chosen below.
	EXPECT_EQ(notes.GetNewState(NPCNOTEPARAM::Unq_01), State::Found);
	EXPECT_EQ(notes.GetNewState(NPCNOTEPARAM::God), State::New);

	game.Seconds(1);
	game.Choose("Mr Eventide");
	game.WaitFor("Milk");
	EXPECT_FALSE(game.Shows("Birthday"));
	EXPECT_EQ(notes.GetNewState(NPCNOTEPARAM::God), State::Found);
}
