/*
 * Plays scripted tours through late games and reports their longest frame as the benchmark's time.
 * LateDayLongestFrame has GoEverywhere fill a fresh Diary several times. Each Tour in it files its
 * frames there by way of a callback, under the deed that is set at that moment. A step therefore
 * has to name its deed before it acts, or its frames count for the step before. The lists of the
 * several rounds are then merged frame by frame, and the deeds that stay too slow go into the
 * label.
 */
#include "bench/year/LateGame.h"
#include "engine/canvas/Font.h"
#include "engine/world/World.h"
#include "game/contests/TournamentManager.h"
#include "game/debug/MemoryMonitor.h"
#include "game/debug/play/ScreenReader.h"
#include "game/environment/EnvironmentManager.h"
#include "game/event/EventDataAccessor.h"
#include "game/event/EventManager.h"
#include "game/field/PartMapManager.h"
#include "game/fishing/FishingController.h"
#include "game/mine/MineController.h"
#include "game/mine/MineManager.h"
#include "game/mine/floor/MineElementController.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/overlay/FadeManager.h"
#include "game/ui/overlay/LoadingScreen.h"
#include "masterdata/FastTravelKeys.h"

#include <benchmark/benchmark.h>

#include <map>

using evet::EventManager;

namespace {

// Only a frame above this is named in the label; one of exactly 8 ms still passes.
constexpr double LONG_FRAME = 0.008; // seconds
constexpr int TOURS = 3;

// One round of GoEverywhere shares one of these among its tours, so equal deeds of different tours
// add to the same list.
struct Diary {
	std::map<std::string, std::vector<double>> frames; // seconds, by deed
	double megabytes = 0;                              // the most at a game's end
};

// Goes through a late game, sees everything for the first time, and notes the longest frame of each deed.
class Tour : public LateGame {
public:
	Tour(std::string_view words, Engine::Options options, Diary& diary)
		: LateGame(words, options, true), _diary(diary) {
		// Shaders, letters and a first picture come before the callback is set below, so their
		// cost is not filed as anybody's frame.
		Finish(Picture::PrepareShaders());
		Finish(Font::PrepareLetters());
		DrawTheScreen();
		// Walks and waits are told of scenes and map changes by the same test that Leave uses to
		// get out of them.
		player.IsInterrupted = IsBusy;
		player.OnFrame = [this](double seconds) {
			seconds += Timed(DrawTheScreen);
			// A frame counts only if neither it nor the one before it was loading. With loading
			// off, on, on, off, off, the first and the last are filed; the frame that leaves the
			// loading screen is not.
			const bool wasLoading = std::exchange(_isLoading, IsLoading());
			if (!wasLoading && !_isLoading) _diary.frames[_deed].push_back(seconds);
		};
		player.Seconds(1);
	}

	// Runs before the base class is destroyed, so the game is still in memory when it is measured.
	// The shift by 20 divides by 1,048,576 and drops the remainder.
	~Tour() { _diary.megabytes = Max(_diary.megabytes, double(MemoryMonitor::GetUsedMemory() >> 20)); }

	void SeeTheScreens() {
		// Pressed in this order, each with two seconds under its own name; the menu has to be open
		// before its tabs can be chosen.
		for (const char* button :
			 {"BagButton", "Close", "MenuButton", "MapTab", "QuestTab", "CalenderTab", "NpcNoteTab", "EncyclopediaTab",
			  "AssetsTab", "TipsTab", "HappinessTab", "OptionTab", "CloseMenu"})
			Open(button);
		UseThings(FASTTRAVEL::Ft_my_room_03, {"Kitchen", "Refrigerator", "Dresser", "FertilizerMachine"});
		UseThings(FASTTRAVEL::Ft_my_room_06, {"AnimalBook", "FeedMachine"});
		UseThings(FASTTRAVEL::Ft_my_house_03, {"Mailbox", "Deliverybox", "Honestybox", "GrazingBell"});
	}

	void WorkInTheFields() {
		_deed = "field work";
		Walk({49, 2, 4}, 1);
		// Four spots with four uses each, 16 in all. A use that starts no scene within two seconds
		// is no failure: the result of Within is dropped, and Leave finds the controls free.
		for (const float z : {5.5f, 6.5f, 7.5f, 8.5f}) {
			for (int deeds = 0; deeds < 4; deeds++) {
				player.Use({48.5f, 2, z});
				player.Within(2, IsBusy);
				Leave(PadButton::A);
			}
		}
	}

	void WalkRoundTheVillage() {
		const Vector3 places[] = {{80, 2, 25},   {70, 2, -20}, {30, 2, 14},   {4, 2, 0},    {-9, 2, 21},
								  {-20, 1, 46},  {-50, 1, 56}, {-44, 2, 21},  {-44, 2, -3}, {-78, 2, 0},
								  {-70, 2, -24}, {-8, 7, -52}, {-74, 7, -52}, {27, 7, -52}};
		for (const Vector3 place : places) {
			// The goal is part of the name, as in "walking to 80/25", so a slow frame in the label
			// tells on which stretch it came.
			_deed = Format("walking to {}/{}", place.x, place.z);
			Walk(place, 2);
		}
	}

	void Shop() {
		for (const auto room :
			 {FASTTRAVEL::Ft_room_05, FASTTRAVEL::Ft_room_06, FASTTRAVEL::Ft_room_07, FASTTRAVEL::Ft_room_08}) {
			// Back to noon before each room, so the time spent in one doesn't carry over into the
			// next.
			EnvironmentManager::Instance()->TimeSchedule().SetCurrentTime(12, 0);
			Travel(room);
			// Set after Travel, which files its own frames under "arriving at".
			_deed = Format("shopping at {}", KeyName<FASTTRAVEL>(room));
			// Each round waits up to a second for "Nothing today", then does what the screen
			// offers: use the counter when nothing runs, accept, or read on. The three tests are
			// separate, so one round may do several of these.
			for (int tries = 0; tries < 30 && !player.Within(1, [] { return Shows("Nothing today"); }); tries++) {
				if (!IsBusy()) player.Use("Counter");
				if (Shows("Accept")) player.Choose("Accept");
				if (Shows("TalkWindow/Next")) player.Confirm();
			}
			player.Choose("Buy");
			player.Seconds(4);
			Leave();
		}
	}

	void Sleep() {
		Travel(FASTTRAVEL::Ft_my_room_03);
		_deed = "the night";
		Use("PlayerBed");
		player.Choose("Yes");
		// Confirms its way through whatever the night brings, until the controls are back.
		Leave(PadButton::A);
	}

	void TendAnimals() {
		Travel(FASTTRAVEL::Ft_my_room_06);
		_deed = "in the barn";
		for (const char* thing : {"Trough", "Nest1", "Cow_01", "Sep_01", "Ckn_01"}) {
			Use(thing);
			player.Within(4, IsBusy);
			Leave(PadButton::A);
		}
	}

	void Fish() {
		using fishing::FishingState;
		_deed = "fishing";
		player.SetDevice(Playtester::Device::Pad);
		fishing::FishingController& spot = *World::FindObject("Area1_FreshSpot001")->Get<fishing::FishingController>();
		player.WalkTo(spot.EventPos(), 0.4f);
		player.Use(spot.Host().Position(), 6);
		player.WaitUntil("the outing begins", [&] { return spot.IsFishing(); });
		// Compares by order, so it relies on the states from Success to SuccessOut standing
		// together in the enumeration.
		const auto isLanded = [&] {
			return spot.State() >= FishingState::Success && spot.State() <= FishingState::SuccessOut;
		};
		for (int turns = 0; turns < 2000 && !isLanded(); turns++) {
			// A is held for 0.1 seconds while the fish fights without running to a side. While it
			// runs, or before it bites, nothing is pressed. In the other states A is held for 0
			// seconds, which moves the outing on. With 0.1 seconds after each turn, 2000 turns
			// give it at least 200 seconds.
			const bool isPulling = spot.State() == FishingState::Fighting && spot.RunAwayDir == Vector3::Zero;
			const bool isWaiting = spot.State() == FishingState::WaitHit || spot.State() == FishingState::Fighting;
			if (isPulling || !isWaiting) player.Hold(PadButton::A, isPulling ? 0.1f : 0);
			player.Seconds(0.1f);
		}
		player.Expect("a fish is landed", isLanded());
		for (int tries = 0; tries < 60 && spot.IsFishing(); tries++) {
			// Once the text has ended, B backs out; until then, A reads on.
			player.Press(spot.TextEnd() ? PadButton::B : PadButton::A);
			player.Seconds(1);
		}
		player.Expect("the outing is over", !spot.IsFishing());
		Leave();
		player.SetDevice(Playtester::Device::Touch);
	}

	// Digs, breaks a rock, and goes down, from floor to floor.
	void Mine() {
		using Event = MineFloorCell::CellEventType;
		using State = MineFloorCell::CellState;
		Travel(FASTTRAVEL::EnterMine);
		const auto floor = [] { return MineManager::Instance()->CurrentFloor(); };
		// A round may find no cell for some of its deeds; WorkInTheMine then returns without doing
		// anything, and the next round tries again. After 20 rounds the check below decides.
		for (int tries = 0; tries < 20 && floor() < 4; tries++) {
			WorkInTheMine("digging", [](auto& cell) { return cell.EventType == Event::Item; });
			WorkInTheMine("breaking a rock", [](auto& cell) { return cell.State == State::ThingsOn; });
			WorkInTheMine("finding the stair", [](auto& cell) { return cell.EventType == Event::StairAppear; });
			WorkInTheMine("going down", [](auto& cell) { return cell.State == State::DownStair; });
		}
		player.Expect("the fourth floor is reached", floor() == 4);
	}

	// A scene, as if Pell had been spoken to. Reads on until nothing is left of it.
	void Play(std::string_view script) {
		_deed = script;
		for (const int32_t event : evet::EventDataAccessor::GetEnumerator()) {
			if (evet::EventDataAccessor::macro_path(event) != script) continue;
			EventManager::Instance()->AddNextEvent(event, ScreenReader::FindNamed("Pell"));
			player.WaitUntil(Format("{} begins", script), IsBusy);
			// Only the first event with this path is played. The Fail below is reached when none
			// has it.
			return Leave(PadButton::A);
		}
		Fail("there is no {}", script);
	}

	void Contest(const char* desk) {
		_deed = desk;
		Use(desk);
		player.WaitUntil("the mayor answers the bell", IsBusy);
		// Both have to be idle: a contest can still be going on while no scene runs, and a scene
		// can outlast it.
		const auto isOver = [] { return !tournament::TournamentManager::Instance()->IsBusy() && !IsBusy(); };
		// Waits up to half a second before each press, so 400 tries allow for up to 200 seconds of
		// waiting.
		for (int tries = 0; tries < 400 && !player.Within(0.5f, isOver); tries++) player.Press(PadButton::A);
		player.Expect("the contest is over", isOver());
	}

private:
	static bool IsBusy() {
		return EventManager::Instance()->EventIsRunning() || PartMapManager::Instance()->IsRunning();
	}
	static bool Shows(std::string_view shown) { return bool(ScreenReader::FindVisible(shown)); }
	// A fade counts as loading only once it is black and finished. While it still moves, the game
	// can be seen, and its frames are filed.
	static bool IsLoading() {
		const IFadeManager& fade = AlwaysOnDisplayUIContainer::FadeManager();
		return AlwaysOnDisplayUIContainer::LoadingScreen().IsOpen() || (fade.IsBlackout() && fade.IsFinish());
	}

	// Confirms or backs out until the controls are back.
	void Leave(PadButton button = PadButton::B) {
		// Up to 60 rounds, each of which gives the controls a second to come back before it
		// presses. Two screens override the caller's button: "HandOver" is backed out of with B
		// even under Leave(A), and talk is read on with A even under Leave(B).
		for (int tries = 0; tries < 60 && !player.Within(1, [] { return !IsBusy(); }); tries++) {
			if (Shows("HandOver"))
				player.Press(PadButton::B);
			else
				player.Press(Shows("TalkWindow/Next") ? PadButton::A : button);
		}
		player.Expect("the controls are back", !IsBusy());
		player.Seconds(0.5f);
	}

	// Overwrites the deed, so callers set their own after it. Leave sits out the map change, since
	// IsBusy covers it.
	void Travel(FASTTRAVEL::Defs point) {
		_deed = Format("arriving at {}", KeyName<FASTTRAVEL>(point));
		PartMapManager::Instance()->RequestFastTravel(point);
		Leave();
		player.Seconds(1);
	}

	void Walk(Vector3 place, float reach) {
		player.SetDevice(Playtester::Device::Pad);
		// A scene on the way may cut the walk short. Leave then gets through it and the walk
		// starts anew, until one ends with nothing running.
		for (player.WalkTo(place, reach); IsBusy(); player.WalkTo(place, reach)) Leave();
		player.SetDevice(Playtester::Device::Touch);
	}

	void Use(const char* thing) {
		player.Expect(Format("there is a {}", thing), bool(ScreenReader::FindNamed(thing)));
		Walk(ScreenReader::FindNamed(thing)->Position(), 2);
		player.Use(thing);
	}

	void Open(std::string_view button) {
		_deed = button;
		player.Choose(button);
		player.Seconds(2);
	}

	void UseThings(FASTTRAVEL::Defs point, std::initializer_list<const char*> things) {
		Travel(point);
		for (const char* thing : things) {
			// Set before Use, so the walk to the thing, its opening and its closing all count for
			// it.
			_deed = thing;
			Use(thing);
			player.WaitUntil(Format("{} is in use", thing), IsBusy);
			player.Seconds(3);
			Leave();
		}
	}

	// Steps beside the first such cell that has room, and works there.
	void WorkInTheMine(const char* deed, Delegate<bool(const MineFloorCell&)> isWanted) {
		_deed = deed;
		for (const auto& element : MineManager::Instance()->CurrentMineCtrl()->Elements()) {
			for (const MineFloorCell& cell : element->Cells()) {
				// The first neighbour that can be stood on and has no trap; a wanted cell without
				// one is passed over.
				const auto beside = std::ranges::find_if(
					cell.NextCells, [](const MineFloorCell* next) { return next->IsWalkable() && !next->HasTrap(); });
				if (!isWanted(cell) || beside == cell.NextCells.end()) continue;
				// Puts the player there directly, without a walk, so no path has to be free.
				PlayerManager::Instance()->Player()->SetPos((*beside)->CenterPos);
				player.Seconds(1.5f);
				player.TapWorld(cell.CenterPos);
				player.Within(3, IsBusy);
				if (player.Within(1, [] { return Shows("Yes"); })) player.Choose("Yes");
				// One cell for each call. Returning also leaves both loops before they go on over
				// a floor that the deed may have changed.
				return Leave(PadButton::A);
			}
		}
	}

	// Belongs to the caller and has to outlive the tour, whose destructor still writes to it.
	Diary& _diary;
	std::string _deed = "arriving";
	// As of the last frame; the callback compares it with the present one.
	bool _isLoading = false;
};

// The blocks end each tour before the next begins. That notes its memory, and it makes room for
// the next engine, as a second one at the same time is refused.
void GoEverywhere(const Engine::Options& options, Diary& diary) {
	{
		Tour day("Ft_my_room_03,day=3,8:00", options, diary);
		day.SeeTheScreens();
		day.WorkInTheFields();
		day.WalkRoundTheVillage();
		day.Shop();
		day.Sleep();
	}
	{
		Tour more("day=3,9:00,at=28/-6", options, diary);
		more.Fish();
		more.TendAnimals();
		more.Mine();
	}
	{
		Tour story("day=4,12:00,at=-40/-3", options, diary);
		for (const char* scene : {"Chapter03/TheBarn", "Chapter01/Arrival", "Chapter02/TheDesk", "Chapter06/ByBus",
								  "Chapter10/TheLetter", "Chapter08/Unlit", "Festivals/LadleNight", "Family/Wedding"})
			story.Play(scene);
	}
	// A temporary lives until the semicolon, so these three follow one another just as the blocks
	// above do.
	Tour("day=7,10:05,at=-16/47", options, diary).Contest("Fishing_Desk");
	Tour("day=14,10:30,at=-46/-4", options, diary).Contest("Judging_Desk");
	Tour("day=21,10:30,at=-9/21", options, diary).Contest("Race_Desk");
}

// No frame over 8 ms outside the loading screen; the label names the deeds that had one. The same seed gives the same
// frames, so of several tours the quickest counts for each frame: a busy machine charges some for its own pauses. Under
// 400 MB, which only the headless run can tell, and only when it runs alone.
void LateDayLongestFrame(benchmark::State& state, bool isDrawn) {
	for (auto _ : state) {
		std::map<std::string, std::vector<double>> quickest;
		for (int tour = 0; tour < TOURS; tour++) {
			Diary diary;
			GoEverywhere(isDrawn ? DrawnForNobody() : Engine::Options(), diary);
			// The first round's figure stays, as try_emplace leaves an existing counter alone.
			// What later rounds find in the same process doesn't change it.
			state.counters.try_emplace("megabytes", diary.megabytes);
			for (const auto& [deed, seconds] : diary.frames) {
				// The first round's list is copied, later ones only lower it. With 4, 9, 5 ms and
				// then 5, 6, 5 ms, 4, 6, 5 remain, and the longest is 6. Where lengths differ,
				// only the frames that both have are compared, and the first list keeps its
				// length.
				std::vector<double>& least = quickest.try_emplace(deed, seconds).first->second;
				for (std::size_t i = 0; i < Min(least.size(), seconds.size()); i++)
					least[i] = Min(least[i], seconds[i]);
			}
		}
		std::string late;
		double longest = 0;
		for (const auto& [deed, frames] : quickest) {
			// The maximum needs a list that isn't empty; each has a frame, as the callback creates
			// an entry only by adding one.
			const double seconds = std::ranges::max(frames);
			if (seconds > LONG_FRAME) late += Format("{}: {:.0f} ms; ", deed, seconds * 1000);
			longest = Max(longest, seconds);
		}
		// The time reported is that of one frame, not of the tours, which is why the benchmarks
		// below use manual time.
		state.SetIterationTime(longest);
		state.SetLabel(late);
	}
}
BENCHMARK_CAPTURE(LateDayLongestFrame, headless, false)->UseManualTime()->Iterations(1)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(LateDayLongestFrame, drawn, true)->UseManualTime()->Iterations(1)->Unit(benchmark::kMillisecond);

}
