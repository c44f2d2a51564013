/*
 * Plays the mine as a player does, by touch and by pad: digging, breaking veins, falling stones,
 * pits, stairs, the choice of a floor, and the hot spring outside. The fixture finds a suitable
 * cell, making new floors until there is one, puts the player in front of it and then works with
 * the device under test. Most actions start an event, so Rest is called before results are
 * compared. The tests read the state of cells, the player's strength and the bag, and many end by
 * checking that the player has the input again.
 */
#include "engine/input/ScriptedInput.h"
#include "engine/picture/Camera.h"
#include "engine/sound/AudioSource.h"
#include "engine/world/World.h"
#include "game/core/debug/IDebugRoot.h"
#include "game/core/save/SaveDataManager.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/event/EventManager.h"
#include "game/field/PartMapManager.h"
#include "game/items/ItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/mine/MineActionGauge.h"
#include "game/mine/MineController.h"
#include "game/mine/MineInfo.h"
#include "game/mine/MineManager.h"
#include "game/mine/floor/MineElementController.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/player/PlayerManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIPauseUtil.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/balloons/UIActionBalloons.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MineFloorParam.h"
#include "masterdata/MsgId.h"
#include "tests/FreshSaves.h"
#include "tests/ParameterNames.h"
#include "tests/Patched.h"
#include "tests/PlayedGame.h"

#include <gtest/gtest.h>

namespace {

using Device = Playtester::Device;
using State = MineFloorCell::CellState;
using Event = MineFloorCell::CellEventType;

// Set before a stone is meant to hit, so that the hit costs strength and no tip comes up. The test
// of the tip itself leaves it unset.
constexpr int32_t TIP_IS_KNOWN = 1771;

MineManager& Mines() { return *MineManager::Instance(); }
// Looks the controller up anew at each call and needs one to be there, so outside a mine ask
// IsCtrlRegistered first.
MineController& Mine() { return *Mines().CurrentMineCtrl(); }
PlayerInfo& Body() { return GameInfo::Instance()->PlayerInfo(); }
int32_t Owned(Id<ITEMPARAM> item) { return GameInfo::Instance()->ItemInfo().GetHaveItem(item); }
// The waiting events count as well; otherwise the gap between two events would pass for the end.
bool IsBusy() {
	return evet::EventManager::Instance()->EventIsRunning() || evet::EventManager::Instance()->HasNextEvent();
}
const MINEFLOORPARAM& Section(int number) { return TableAccessor::MineFloorParam()->Item(number); }

// An event or a stone takes the input away for a while. This tells whether it was given back.
bool InputIsThePlayers() {
	return InputSystemManager::Instance()->GetCurrentActionSetId(InputSystemManager::SwitchLockPriority::None) ==
		   InputSystemManager::ActionSetId::Player;
}

// Plays in a mine in which no stone falls by chance, and none lies in a passage.
class MiningTest : public testing::TestWithParam<Device> {
protected:
	MiningTest() { game.SetDevice(GetParam()); }

	bool ByTouch() const { return GetParam() == Device::Touch; }
	// The first frames let the last input start its event. Without them the wait could find
	// nothing running yet and end at once.
	void Rest() {
		game.Frames(3);
		game.WaitUntil("the player is free", [] { return !IsBusy(); });
		game.Frames(3);
	}
	// Leaves a picture in the folder that DELLBY_PICTURES names.
	void Show(const std::string& name) {
		if (const char* folder = std::getenv("DELLBY_PICTURES")) game.Picture(folder + ("/" + name) + ".png");
	}

	// Returns while the entering event still runs. That matters once a deeper section is open,
	// because the event then waits for a floor to be chosen and Rest would not come to an end.
	void WalkIn() {
		game.Use({-50, 8, -63}, 1.4f);
		game.WaitUntil("the mouth takes the player", IsBusy);
	}
	void Enter() {
		WalkIn();
		Rest();
		ASSERT_EQ(Mines().CurrentFloor(), 1);
	}
	void Travel(FASTTRAVEL::Defs point) {
		PartMapManager::Instance()->RequestFastTravel(point);
		game.WaitUntil("the travel is over", [] { return !PartMapManager::Instance()->IsRunning(); });
	}

	// Goes straight to a floor without stairs, and waits until the floor is made before anyone
	// looks for cells on it.
	void GoTo(int32_t floor) {
		const Task<> jump = Mine().SetFloorNum(floor);
		game.WaitUntil("the floor is made", [&] { return jump.IsDone(); });
		game.Seconds(0.5f);
	}

	// The nearest such cell that has free floor on its south side, where the player can stand and see it.
	const MineFloorCell* Find(Delegate<bool(const MineFloorCell&)> isWanted) {
		const MineFloorCell* nearest = nullptr;
		const auto away = [](const MineFloorCell* cell) { return Distance(cell->CenterPos, Playtester::Position()); };
		for (const auto& element : Mine().Elements()) {
			for (const MineFloorCell& cell : element->Cells()) {
				// Without a free cell in front the player would have nowhere to stand, so such
				// cells are passed over. The distance is taken from where the player is now, so
				// the answer can change after a walk.
				if (isWanted(cell) && Before(cell) && (!nearest || away(&cell) < away(nearest))) nearest = &cell;
			}
		}
		return nearest;
	}
	// Makes the floor anew until it has one.
	const MineFloorCell& Seek(Delegate<bool(const MineFloorCell&)> isWanted) {
		// Up to 20 new floors are tried before the test fails. As a new floor may replace the old
		// one, finish with the cells found earlier before seeking the next.
		for (int tries = 0; !Find(isWanted); tries++) {
			game.Expect("some floor has such a cell", tries < 20);
			Mines().StartCreateNextAreaTaskDebug(false);
			game.WaitUntil("the floor is made", [] { return Mines().IsCreatedArea(); });
		}
		return *Find(isWanted);
	}
	// Idle means that nobody has dug there yet, so the event is still hidden.
	const MineFloorCell& Hiding(Event event) {
		return Seek([=](auto& cell) { return cell.State == State::Idle && cell.EventType == event; });
	}
	// The neighbours have to be plain too: the tests that use this dig beside the cell as well,
	// and a find or a pit there would disturb them.
	const MineFloorCell& AmidPlainFloor() {
		const auto isPlain = [](const MineFloorCell* cell) {
			return cell->State == State::Idle && cell->EventType == Event::None;
		};
		return Seek([&](auto& cell) {
			return isPlain(&cell) && !cell.IsEdge() && std::ranges::all_of(cell.NextCells, isPlain);
		});
	}
	// South is towards greater z: for a cell at z = 3 this is the neighbour at 4.5. The result is
	// null if there is none, if it can't be walked on or if it has a trap.
	static const MineFloorCell* Before(const MineFloorCell& cell) {
		for (const MineFloorCell* next : cell.NextCells) {
			const bool isSouth = Distance(next->CenterPos, cell.CenterPos + Vector3{0, 0, 1.5f}) < 0.1f;
			if (isSouth && next->IsWalkable() && !next->HasTrap()) return next;
		}
		return nullptr;
	}
	// The cell must have free floor before it, as those from Find do. The turn by 180 degrees
	// makes the player face it, towards smaller z.
	void StandBefore(const MineFloorCell& cell) {
		PlayerManager::Instance()->Player()->SetPos(Before(cell)->CenterPos);
		PlayerManager::Instance()->Player()->SetRotate(Quaternion::Euler(0, 180, 0));
		game.Seconds(1.5f);
	}
	// A tap aims at the cell itself, but the button works on what lies ahead of the player, so
	// StandBefore has to come first.
	void Work(const MineFloorCell& cell) {
		if (ByTouch())
			game.TapWorld(cell.CenterPos);
		else
			game.Press(PadButton::A);
	}
	// Keeps the finger down there, or the button.
	void Hold(Vector3 place) {
		// The place is turned into a point on the screen at the time of the call. A second call
		// with another place moves the same finger on, which is how a hold is drawn across several
		// cells.
		const Vector3 seen = Camera::Main()->WorldToScreen(place);
		if (ByTouch())
			ScriptedInput::Touch(0, {seen.x, seen.y});
		else
			ScriptedInput::Press(game.Pad(), PadButton::A);
	}
	// Ends what Hold began, with the same finger or button.
	void Release() {
		if (ByTouch())
			ScriptedInput::Lift(0);
		else
			ScriptedInput::Release(game.Pad(), PadButton::A);
	}
	void Dig(const MineFloorCell& cell) {
		StandBefore(cell);
		Work(cell);
		Rest();
	}
	void TakeStair(const MineFloorCell& cell) {
		StandBefore(cell);
		Work(cell);
		game.Choose("Yes");
		Rest();
	}
	// Returns when the hit has started its event and not when that is over; the caller goes on
	// with Rest or confirms what comes up.
	void LetStoneFall() {
		Mine().StartStoneFall();
		game.WaitUntil("the stone has hit", IsBusy);
	}

	// The order of these members matters. The saves are prepared before the game starts, and the
	// patches need the tables that the game has loaded. They go in reverse, so the patches end
	// while the tables are still there. Both patches concern section 0, so tests on deeper floors
	// set their own.
	const FreshSaves saves;
	PlayedGame game{FieldStart::Parse("Ft_Front_Mine,flag=251,flag=341,flag=354")};
	const Patched<float> calm{Section(0).fallStoneRate, 0}, clear{Section(0).ObstacleRate, 0};
};

TEST_P(MiningTest, ThePlayerDigsBreaksAVeinFindsTheStairAndClimbsOut) {
	Enter();
	Show("entered");
	for (const char* clip : {"mine", "cave"}) {
		game.WaitUntil(Format("'{}' is heard", clip), [&] {
			return std::ranges::any_of(World::FindAll<AudioSource>(), [&](const Ref<AudioSource>& source) {
				return source->IsPlaying() && source->Clip()->Name() == clip;
			});
		});
	}

	const MineFloorCell& find = Hiding(Event::Item);
	// Strength and bag are noted before the blow. One dig has to cost at least 3 strength and take
	// one marker off the map.
	const int32_t strength = Body().Hp(), before = Owned(find.ItemId);
	const int markers = game.Find("Finds").ChildCount(); // of the dowsing map
	Dig(find);
	EXPECT_EQ(game.Find("Finds").ChildCount(), markers - 1);
	EXPECT_EQ(find.State, State::Hit);
	EXPECT_LE(Body().Hp(), strength - 3);
	// The item reaches the bag some time after the cell has changed, hence a wait and not a plain
	// comparison.
	game.WaitUntil("the find is in the bag", [&] { return Owned(find.ItemId) == before + find.GetNum; });

	const auto oreAt = [](const MineFloorCell& cell) { return cell.Owner->GetCanHitObject(cell.Index)->GetItemId(); };
	const MineFloorCell& vein =
		Seek([&](auto& cell) { return cell.State == State::ThingsOn && oreAt(cell) != ITEMPARAM::Mtl_00_01; });
	// Asked now, because a broken vein leaves no object on the cell to ask.
	const ITEMPARAM::Defs ore = oreAt(vein);
	const int32_t had = Owned(ore);
	StandBefore(vein);
	Show("vein");
	// A vein takes several blows. The short wait after each ends as soon as it breaks, so that no
	// further blow lands on the bare floor.
	for (int presses = 0; presses < 30 && vein.State == State::ThingsOn; presses++) {
		Work(vein);
		game.Within(0.3f, [&] { return vein.State != State::ThingsOn; });
	}
	Rest();
	EXPECT_EQ(vein.State, State::Idle);
	EXPECT_GE(Owned(ore), had + 2);
	EXPECT_LE(Owned(ore), had + 3);

	const MineFloorCell& stair = Hiding(Event::StairAppear);
	Dig(stair);
	ASSERT_EQ(stair.State, State::DownStair);
	Show("stair");
	TakeStair(stair);
	EXPECT_EQ(Mines().CurrentFloor(), 2);

	const MineFloorCell& exit = Seek([](auto& cell) { return cell.State == State::UpStair; });
	// The ladder stands up from its cell, so a tap above the cell must reach it too. The answer No
	// keeps the player on the floor for the real climb below.
	if (ByTouch()) {
		StandBefore(exit);
		game.TapWorld(exit.CenterPos + Vector3{0, 2, -0.2f}); // the ladder's rungs
		game.Choose("No");
		Rest();
	}
	TakeStair(exit);
	EXPECT_FALSE(Mines().IsCtrlRegistered());
	// Back outside, close to the mouth where WalkIn begins.
	EXPECT_LT(Distance(game.Position(), {-50, 7, -61}), 0.5f);
}

TEST_P(MiningTest, AHoldDigsAsManyCellsAsTheHammerAllows) {
	Enter();
	const MineFloorCell& first = AmidPlainFloor();
	StandBefore(first);
	// With the first cell these make a square of four. The player looks towards smaller z, so
	// smaller x is to the right and smaller z is up. A finger goes to the place itself, while the
	// pad moves the mark by one cell with a button.
	const std::pair<Vector3, PadButton> steps[] = {
		{{-1.5f, 0, 0}, PadButton::Right}, {{-1.5f, 0, -1.5f}, PadButton::Up}, {{0, 0, -1.5f}, PadButton::Left}};
	Hold(first.CenterPos);
	for (const auto& [step, button] : steps) {
		game.Seconds(0.3f);
		if (ByTouch())
			Hold(first.CenterPos + step);
		else
			game.Press(button);
	}
	game.Seconds(0.3f);
	Show("hold");
	Release();
	Rest();

	EXPECT_EQ(first.State, State::Hit);
	for (int i = 0; const auto& [step, button] : steps) {
		const MineFloorCell* cell = Mine().GetAnotherElmCell(Mine().GetCurrentCursorElmIndex(first.CenterPos + step));
		// The first cell and the next two are dug, which makes three. The fourth is beyond what
		// this hammer allows and stays as it was.
		EXPECT_EQ(cell->State, i++ < 2 ? State::Hit : State::Idle);
	}
	Show("dug");
}

// The mouse leaves the mark at the player's feet.
TEST_P(MiningTest, TheFirstButtonAfterAClickDigsTheCellAhead) {
	Enter();
	const MineFloorCell& ahead = AmidPlainFloor();
	StandBefore(ahead);
	// Works on a neighbour with the pointer, to bring the mark away from the cell ahead before the
	// button is tried.
	game.TapWorld(ahead.CenterPos + Vector3{1.5f, 0, 0});
	Rest();
	StandBefore(ahead);
	if (ByTouch())
		game.Press(Key::Enter);
	else
		game.Press(PadButton::A);
	Rest();
	EXPECT_EQ(ahead.State, State::Hit);
	// The cell under the player's feet is untouched, so the button went by the way the player
	// faces.
	EXPECT_EQ(Before(ahead)->State, State::Idle);
}

TEST_P(MiningTest, TheHammerShowsOverARockForAsLongAsAFingerHoldsIt) {
	Enter();
	// A rock that the present hammer can break; the others are left to the test of the deeper
	// tier.
	const MineFloorCell& rock = Seek([](auto& cell) {
		return cell.State == State::ThingsOn && cell.Owner->GetCanHitObject(cell.Index)->CanCrushStone();
	});
	StandBefore(rock);
	const auto balloon = [] { return UIIngame::Instance()->UIMineActionBalloon().CurrentState(); };
	Hold(rock.CenterPos);
	// Within tells whether it happened in that time. A finger has to bring the balloon up and the
	// pad must not, so the expected answer is the device itself.
	EXPECT_EQ(game.Within(0.8f, [&] { return balloon() == UIActionBalloon::State::Showing; }), ByTouch());
	game.Seconds(0.2f);
	Show("hammer");
	Release();
	Rest();
	game.WaitUntil("it is gone", [&] { return balloon() == UIActionBalloon::State::Finished; }, 1);
}

TEST_P(MiningTest, AStoneIsDodgedAnotherHitsAndTheLastSendsThePlayerHome) {
	Enter();
	const int32_t strength = Body().Hp();
	Mine().StartStoneFall();
	// By now the gauge is up and can be answered, while the stone is still in the air.
	game.Seconds(1.4f);
	Show("stone");
	if (ByTouch()) {
		game.Tap("Press");
	} else {
		// The order has to be that of the directions that Wanted gives, as its number picks the
		// button: 0 is Up, 2 is Right.
		constexpr PadButton BUTTONS[] = {PadButton::Up, PadButton::Down, PadButton::Right, PadButton::Left};
		game.Press(
			BUTTONS[int(static_cast<MineActionGaugePad&>(UIIngame::Instance()->MineActionGauge_pad()).Wanted())]);
	}
	game.WaitUntil("the stone has landed", [] { return !Mine().IsFallingStone(); });
	// A stone dodged in time costs nothing; the next one, left alone, costs 100.
	EXPECT_EQ(Body().Hp(), strength);
	EXPECT_TRUE(InputIsThePlayers());

	GameInfo::Instance()->SetEventFlag(TIP_IS_KNOWN, true);
	LetStoneFall();
	Rest();
	EXPECT_EQ(Body().Hp(), strength - 100);
	EXPECT_TRUE(InputIsThePlayers());

	// From here on the player can collapse. A hit costs 100, so 60 is too little to stay up.
	Body().DEBUG_IgnoreBreakDown = false;
	Body().SetHp(60);
	LetStoneFall();
	// Collapse, the way home and waking are several events with messages between them. The loop
	// confirms what it meets, one second at a time, until the mine is gone and nothing runs, or a
	// minute has passed.
	for (int i = 0; i < 60 && (IsBusy() || Mines().IsCtrlRegistered()); i++) {
		game.Seconds(1);
		if (IsBusy()) game.Confirm();
	}
	EXPECT_EQ(PartMapManager::Instance()->CurrentPlayerPartMapId(), PARTMAP::PCRoom_Lv1);
	EXPECT_GT(Body().Hp(), 0);
	EXPECT_TRUE(InputIsThePlayers());
}

TEST_P(MiningTest, AStoneThatIsInTheAirAtMidnightLandsBeforeTheDayEnds) {
	Enter();
	GameInfo::Instance()->SetEventFlag(TIP_IS_KNOWN, true);
	IDebugRoot::Instance()->SetIsEnableDayFinish(true); // as in an ordinary game
	const int32_t strength = Body().Hp();
	// One minute before midnight, so that the day ends while the stone is falling.
	EnvironmentManager::Instance()->TimeSchedule().SetCurrentTime(23, 59);
	Mine().StartStoneFall();
	game.WaitUntil("the stone has landed", [] {
		// Checked each time the wait asks, so the end of the day must not begin at any moment of
		// the fall.
		EXPECT_FALSE(EnvironmentManager::Instance()->IsRunningOnDayFinishTask());
		return !Mine().IsFallingStone();
	});
	// The loss is compared before the player has slept, since a night would change the strength.
	ASSERT_LT(GameInfo::Instance()->Time(), (TimeInfo{1, 0}));
	EXPECT_EQ(Body().Hp(), strength - 100);
	// The night brings messages of its own, which the loop confirms until it is seven or later and
	// nothing runs.
	const auto isUp = [] { return GameInfo::Instance()->Time()._hour > 6 && !IsBusy(); };
	for (int tries = 0; tries < 40 && !game.Within(1, isUp); tries++) game.Confirm();
	ASSERT_TRUE(isUp());
	EXPECT_GT(Body().Hp(), 20);
	EXPECT_TRUE(InputIsThePlayers());
}

TEST_P(MiningTest, TheFirstStoneThatHitsBringsATip) {
	Enter();
	LetStoneFall();
	game.WaitFor("In the mine");
	game.Seconds(0.6f);
	Show("tip");
	// The tip may have several pages. Each press turns one, and the loop ends as soon as the event
	// is over, so that no press goes to the game behind it.
	for (int presses = 0; presses < 6 && !game.Within(0.8f, [] { return !IsBusy(); });) {
		game.Press(PadButton::A);
		presses++;
	}
	EXPECT_FALSE(IsBusy());
	EXPECT_TRUE(InputIsThePlayers());
}

TEST_P(MiningTest, ACrackedCellWarnsAndThenGivesWay) {
	Enter();
	const MineFloorCell& trap = Hiding(Event::Hole);
	// Copied before anything happens to the floor, as the pit leads away from it and its cells.
	const Vector3 hole = trap.CenterPos;
	Dig(trap);
	ASSERT_EQ(trap.State, State::PreHole);
	ASSERT_EQ(Mines().CurrentFloor(), 1);
	Show("crack");

	// Stones that are still falling don't keep the input when the floor goes.
	const int32_t strength = Body().Hp();
	// The crack has to be entered to give way: a tap on it sends the player there, and the stick
	// walks up into it.
	if (ByTouch())
		game.TapWorld(hole);
	else
		game.Push({0, 1}, 0.4f);
	game.WaitUntil("the floor gives way", IsBusy);
	Mine().StartStoneFall();
	game.Seconds(0.9f);
	Show("pit");
	Rest();
	ASSERT_GT(Mines().CurrentFloor(), 1);
	// Each floor fallen costs 10: from floor 1 to floor 3 that is 20. One more or less is let
	// pass.
	EXPECT_NEAR(Body().Hp(), strength - 10 * (Mines().CurrentFloor() - 1), 1);
	EXPECT_TRUE(InputIsThePlayers());
	EXPECT_NEAR(game.Position().y, 0, 0.1f);
}

TEST_P(MiningTest, TheDeepestFloorSurvivesALoadAndItsSectionCanBeChosen) {
	// Floor 4 has the stair to floor 5, the rest area that ends the first section and opens the
	// choice of floor 6.
	Mines().SetMineParam(MINEPARAM::Mine_01, 4);
	Travel(FASTTRAVEL::EnterMine);
	const MineFloorCell& stair = Hiding(Event::StairAppear);
	Dig(stair);
	TakeStair(stair);
	ASSERT_TRUE(Mine().IsInRestArea());
	Show("rest");
	game.Use("UpStair");
	game.Choose("Yes");
	Rest();

	SaveDataManager& disk = *SaveDataManager::Instance();
	disk.SaveGameData();
	game.WaitUntil("it is saved", [&] { return !disk.IsSavingOrLoading(); });
	// Empties the record in memory, so that the 5 expected below can have come from the saved game
	// alone.
	GameInfo::Instance()->MineInfo().Initialize();
	disk.LoadGameData();
	game.WaitUntil("it is loaded", [&] { return !disk.IsSavingOrLoading(); });
	ASSERT_EQ(GameInfo::Instance()->MineInfo().GetReachedFloor(MINEPARAM::Mine_01), 5);

	// Not Enter, which would wait for an event that is itself waiting for a choice of floor.
	WalkIn();
	game.WaitFor("Floor 6");
	game.Seconds(0.5f);
	EXPECT_TRUE(UIManager::Instance()->UIPauseUtil()->FadeImageShowed());
	Show("floors");
	if (ByTouch()) {
		game.Tap("Back");
	} else {
		// The pad has to move to Back before confirming, whereas a finger taps it directly.
		game.Press(PadButton::Right);
		EXPECT_TRUE(game.Shows("Back/Cursor"));
		game.Press(PadButton::A);
	}
	Rest();
	EXPECT_FALSE(Mines().IsCtrlRegistered());

	WalkIn();
	game.Choose("Floor 6");
	Rest();
	EXPECT_EQ(Mines().CurrentFloor(), 6);

	// The deepest open floor has no way on, but a way out.
	GoTo(10);
	EXPECT_FALSE(World::FindObject("DownStair"));
	EXPECT_TRUE(World::FindObject("UpStair"));
}

// Taps that lead the way step by step would dig it up.
TEST_P(MiningTest, EveryRoomAndAisleOfEachSetCanBeWalkedTo) {
	// The keyboard takes the place of touch here, as the note above explains.
	game.SetDevice(ByTouch() ? Device::Keyboard : Device::Pad);
	for (const int32_t flag : {342, 343, 344}) GameInfo::Instance()->SetEventFlag(flag, true);
	Travel(FASTTRAVEL::EnterMine);
	// A pit on the way would take the player to another floor in the middle of a walk.
	Mines().DEBUG_SetHoleAppear(false);
	for (const int32_t floor : {1, 6, 11, 26, 41, 51}) {
		// Five floors share a section: floor 6 is in 1, floor 26 in 5 and floor 51 in 10. The
		// rates are patched before GoTo, because the floor is made from them, and return to their
		// old values at the end of each round.
		const MINEFLOORPARAM& section = Section(floor / 5);
		const Patched<float> noneInPassages(section.ObstacleRate, 0), noStrays(section.randomObstacleRate, 0);
		GoTo(floor);
		Show("set" + std::to_string(floor));
		for (const auto& element : Mine().Elements()) {
			// The search begins in the middle of the element's cells, so the goal lies well inside
			// it and not at its first corner.
			const auto cells = element->Cells().subspan(element->Cells().size() / 2);
			game.WalkTo(std::ranges::find(cells, State::Idle, &MineFloorCell::State)->CenterPos, 2.2f, 40);
			Rest();
			EXPECT_NEAR(game.Position().y, 0, 0.1f);
		}
	}
}

TEST_P(MiningTest, AVeinOfADeeperTierIsWalkedUpToButWithstandsTheFirstHammer) {
	Mines().SetMineParam(MINEPARAM::Mine_01, 6);
	Travel(FASTTRAVEL::EnterMine);
	const MineFloorCell& vein = Seek([](auto& cell) {
		// The vein must be too hard for the present hammer and have two free cells in a row before
		// it.
		return cell.State == State::ThingsOn && !cell.Owner->GetCanHitObject(cell.Index)->CanCrushStone() &&
			   Before(cell) && Before(*Before(cell));
	});
	// By touch the player starts one cell further off, so that the tap has to lead up to the vein
	// first. The button needs the vein straight ahead.
	StandBefore(ByTouch() ? *Before(vein) : vein);
	const int32_t strength = Body().Hp();
	Work(vein);
	game.WaitFor(UIUtil::Message(MsgId::NOLEVEL_HAMMER));
	Rest();
	EXPECT_EQ(vein.State, State::ThingsOn);
	// A blow that does nothing may cost 1 strength at most.
	EXPECT_GE(Body().Hp(), strength - 1);
}

TEST_P(MiningTest, ABathBringsStrengthBack) {
	Travel(FASTTRAVEL::Ft_hotspring_01);
	Body().SetHp(50);
	// The first round goes into the water and stays there for 25 seconds, the second comes out
	// again. The line at z = -57 lies between the water at -60 and the path at -55.
	for (const bool goesIn : {true, false}) {
		if (ByTouch()) {
			game.TapWorld(goesIn ? Vector3(-20, 6.9f, -60) : Vector3(-20, 7, -55)); // the water, then the path
		} else {
			game.Push({0, goesIn ? 1.0f : -1.0f}, 2);
		}
		game.Choose("Yes");
		Rest();
		ASSERT_EQ(PlayerManager::Instance()->IsBathing(), goesIn);
		EXPECT_EQ(game.Position().z < -57, goesIn);
		game.Seconds(goesIn ? 25 : 0);
		Show(goesIn ? "bath" : "dressed");
	}
	// At least 35 more than the 50 it began with.
	EXPECT_GE(Body().Hp(), 85);
}

INSTANTIATE_TEST_SUITE_P(ByDevice, MiningTest, testing::Values(Device::Touch, Device::Pad), BY_NAME);

TEST(MineVisitTest, TheViewOfAllModelsChainsEverySet) {
	PlayedGame game(FieldStart::Parse("EnterMine"));
	Mines().DEBUG_SetModelViewMode(true);
	Mines().StartCreateNextAreaTaskDebug(false);
	game.WaitUntil("the floor is made", [] { return Mines().IsCreatedArea(); });
	NavMeshPath path;
	// A complete path from the second element to the last shows that the models are joined and can
	// be walked through in one go.
	Navigation::FindPath(Mine().Elements()[1]->Host().Position(), Mine().Elements().back()->Host().Position(), path);
	EXPECT_EQ(Mine().Elements().size(), 36u);
	EXPECT_EQ(path.status, NavMeshPath::Status::Complete);
}

TEST(MineVisitTest, LeavingWhileTheFloorIsMadeEndsQuietly) {
	// Each number of frames catches the making of the floor at another stage, from before its
	// first frame to well into it, and each gets a game of its own.
	for (const int frames : {0, 3, 12, 40}) {
		PlayedGame game(FieldStart::Parse("EnterMine"));
		Mine().StartStoneFall();
		Mines().StartCreateNextAreaTask(false);
		game.Frames(frames);
		// Takes the mine away while a stone and a new floor are both under way. The seconds after
		// it give anything left running time to show itself, and an error in the log fails the
		// test through the listener in main.
		Mine().Host().DestroyNow();
		game.Seconds(2);
		EXPECT_FALSE(Mines().IsCtrlRegistered());
		EXPECT_TRUE(InputIsThePlayers());
	}
}

}
