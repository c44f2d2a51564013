#include "engine/Engine.h"
#include "engine/base/Text.h"
#include "engine/canvas/Font.h"
#include "engine/input/ScriptedInput.h"
#include "engine/picture/Picture.h"
#include "engine/picture/Pipeline.h"
#include "game/core/save/SaveDataManager.h"
#include "game/core/state/GameInfo.h"
#include "game/debug/MemoryMonitor.h"
#include "game/debug/play/FieldStart.h"
#include "game/debug/play/Playtester.h"
#include "game/debug/play/ScreenReader.h"
#include "game/environment/EnvironmentManager.h"
#include "game/event/EventManager.h"
#include "game/field/PartMapManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/overlay/LoadingScreen.h"
#include "masterdata/FastTravelKeys.h"
#include "masterdata/TipsDialogParam.h"

#include <benchmark/benchmark.h>

#include <chrono>
#include <cstdlib>
#include <ctime>
#include <filesystem>
#include <map>

// What a late, full game may cost. All times are the processor's, so that a busy machine doesn't count.
namespace {

constexpr float STEP = 1 / 60.0f;
constexpr const char* SQUARE_AT_NOON = "day=4,12:00,at=-40/-3";

double Timed(auto deed) {
	const double begin = Playtester::Worked();
	deed();
	return Playtester::Worked() - begin;
}

// Mesa's switch for a device that takes every command and does nothing. With other drivers their work counts too.
Engine::Options DrawnForNobody() {
	setenv("GALLIUM_NOOP", "1", true);
	setenv("GALLIUM_THREAD", "0", true); // With a thread of its own, that device never frees a buffer.
	return {.picture = true};
}

void DrawTheScreen() {
	if (Picture::IsDrawing()) Picture::Capture(*RenderTexture::Borrow(16, 9));
}

struct LateGame {
	explicit LateGame(std::string_view words, Engine::Options options = {}) : engine(WithOwnSaves(options)) {
		Finish(FieldStart::Parse(Format("late,{}", words)).Begin());
		for (const TIPSDIALOGPARAM& tip : *TableAccessor::TipsDialogParam()) {
			if (tip.showFlag) GameInfo::Instance()->SetEventFlag(tip.showFlag, true);
		}
	}

	static Engine::Options WithOwnSaves(Engine::Options options) {
		const auto folder = std::filesystem::temp_directory_path() / "dellby-bench-late";
		std::filesystem::remove_all(folder);
		std::filesystem::create_directories(folder);
		options.dataFolder = folder / "files";
		options.seed = 1;
		return options;
	}

	void Finish(Task<> task) {
		while (!task.IsDone()) player.Frames(1);
		task.await_resume();
	}

	// The player turns round every second and a half.
	void RunToAndFro() {
		ScriptedInput::Push(player.Pad(), PadStick::LeftStick, {int(player.Now() / 1.5) % 2 ? -1.0f : 1.0f, 0});
		player.Frames(1);
	}

	// The work of a deed and of its frames, less what so many frames cost anyway.
	double CostOf(auto deed) {
		const double begin = player.Now(), withDeed = Timed(deed);
		return withDeed - Timed([&] { player.Seconds(float(player.Now() - begin)); });
	}

	Engine engine;
	Playtester player{engine, STEP};
};

// Everybody is about. Under 1 ms.
void LateFrameInTheSquare(benchmark::State& state) {
	LateGame game(SQUARE_AT_NOON);
	game.player.Seconds(6);
	if (!ScreenReader::FindNamed("Pell")) state.SkipWithError("nobody is about");
	for (auto _ : state) game.RunToAndFro();
}
BENCHMARK(LateFrameInTheSquare)->Iterations(3600)->Unit(benchmark::kMillisecond);

// Under 3 ms, with at most 500 draws and 700,000 triangles.
void LateFrameDrawn(benchmark::State& state, const char* words) {
	LateGame game(words, DrawnForNobody());
	int draws = 0, triangles = 0;
	const auto play = [&] {
		game.RunToAndFro();
		DrawTheScreen();
		draws = Max(draws, Picture::LastFrame().draws);
		triangles = Max(triangles, Picture::LastFrame().triangles);
	};
	while (game.player.Now() < 8) play();
	for (auto _ : state) play();
	state.counters["draws"] = draws;
	state.counters["triangles"] = triangles;
}
BENCHMARK_CAPTURE(LateFrameDrawn, square, SQUARE_AT_NOON)->Iterations(1800)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(LateFrameDrawn, fields, "12:00,at=72/25")->Iterations(1800)->Unit(benchmark::kMillisecond);

// Where there is no graphics card, the processor draws. Side by side, frame by frame: the low quality takes a tenth of
// the full one's time. `frames` is how many the low one draws in a second.
void LateFrameWithoutGraphicsCard(benchmark::State& state, const char* words) {
	unsetenv("GALLIUM_NOOP");
	LateGame game(words, {.picture = true, .width = 1280, .height = 720});
	game.player.Seconds(4);
	struct Cost {
		int quality;
		double worked = 0, passed = 0;
	} full{Pipeline::Full}, low{Pipeline::Low};
	std::vector<std::uint8_t> pixels;
	const auto draw = [&](Cost& cost) {
		Pipeline::Current().forcedLevel = cost.quality;
		const std::clock_t begin = std::clock(); // of all threads, the driver's too
		const auto since = std::chrono::steady_clock::now();
		const RenderTexture::Loan seen = RenderTexture::Borrow(16, 9);
		Picture::Capture(*seen);
		seen->ReadPixels(pixels); // waits until it is drawn
		cost.worked += double(std::clock() - begin) / CLOCKS_PER_SEC;
		cost.passed += std::chrono::duration<double>(std::chrono::steady_clock::now() - since).count();
	};
	const auto play = [&](Cost& cost) {
		game.player.Frames(1);
		draw(cost);
	};
	for (int i = 0; i < 3; i++) { // compiles the shaders
		play(full);
		play(low);
	}
	full.worked = full.passed = low.worked = low.passed = 0;
	for (auto _ : state) {
		play(full);
		play(low);
	}
	const double frames = double(state.iterations());
	state.counters["full ms"] = full.worked / frames * 1000;
	state.counters["low ms"] = low.worked / frames * 1000;
	state.counters["times"] = full.worked / low.worked;
	state.counters["times in passing"] = full.passed / low.passed;
	state.counters["frames"] = frames / low.passed;
}
BENCHMARK_CAPTURE(LateFrameWithoutGraphicsCard, square, SQUARE_AT_NOON)->Iterations(20)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(LateFrameWithoutGraphicsCard, fields, "Summer,14:00,at=60/15")
	->Iterations(20)
	->Unit(benchmark::kMillisecond);

// With the player among the fields, and the frames in which the models of grown crops arrive. Under 50 ms.
void LateDayEnd(benchmark::State& state) {
	LateGame game("at=60/2,flag=12");
	for (auto _ : state) {
		state.SetIterationTime(game.CostOf([&] {
			game.Finish(EnvironmentManager::Instance()->FinishedOneDayImpl(true));
			game.player.Frames(20);
		}));
	}
}
BENCHMARK(LateDayEnd)->UseManualTime()->Iterations(5)->Unit(benchmark::kMillisecond);

// The game and the list of games, safely on the disk. Under 5 ms.
void LateSave(benchmark::State& state) {
	LateGame game("Ft_my_room_03,flag=12");
	SaveDataManager& saves = *SaveDataManager::Instance();
	for (auto _ : state) {
		state.SetIterationTime(game.CostOf([&] {
			saves.SaveGameData();
			game.player.WaitUntil("it is saved", [&] { return !saves.IsSavingOrLoading(); });
		}));
	}
	if (saves.HasFailed()) state.SkipWithError("the game wasn't saved");
}
BENCHMARK(LateSave)->UseManualTime()->Iterations(20)->Unit(benchmark::kMillisecond);

// A day that goes everywhere and opens everything for the first time, and notes the longest frame of each deed.
class Tour : public LateGame {
public:
	static constexpr double LONG_FRAME = 0.008; // seconds

	explicit Tour(Engine::Options options) : LateGame("Ft_my_room_03,day=3,8:00", options) {
		Finish(Picture::PrepareShaders()); // These three as in a window.
		Finish(Font::PrepareLetters());
		Picture::SetWaitsForFiles(false);
		DrawTheScreen();
		player.IsInterrupted = IsBusy;
		player.OnFrame = [this](double seconds) {
			seconds += Timed(DrawTheScreen);
			const bool wasLoading = std::exchange(_isLoading, AlwaysOnDisplayUIContainer::LoadingScreen().IsOpen());
			if (!wasLoading && !_isLoading) _longest[_deed] = Max(_longest[_deed], seconds);
		};
	}

	void Play() {
		OpenTheMenus();
		UseThings(FASTTRAVEL::Ft_my_room_03, {"Kitchen", "Refrigerator", "Dresser", "FertilizerMachine"});
		UseThings(FASTTRAVEL::Ft_my_room_06, {"AnimalBook", "FeedMachine"});
		UseThings(FASTTRAVEL::Ft_my_house_03, {"Mailbox", "Deliverybox", "Honestybox", "GrazingBell"});
		WorkInTheFields();
		WalkRoundTheVillage();
		Shop();
		Sleep();
	}

	const std::map<std::string, double>& Longest() const { return _longest; }

private:
	static bool IsBusy() {
		return evet::EventManager::Instance()->EventIsRunning() || PartMapManager::Instance()->IsRunning();
	}
	static bool Shows(std::string_view shown) { return bool(ScreenReader::FindVisible(shown)); }

	// Confirms or backs out until the controls are back.
	void Leave(PadButton button = PadButton::B) {
		for (int tries = 0; tries < 60 && !player.Within(1, [] { return !IsBusy(); }); tries++)
			player.Press(Shows("TalkWindow/Next") ? PadButton::A : button);
		player.Expect("the controls are back", !IsBusy());
		player.Seconds(0.5f);
	}

	void Travel(FASTTRAVEL::Defs point) {
		_deed = Format("arriving at {}", KeyName<FASTTRAVEL>(point));
		PartMapManager::Instance()->RequestFastTravel(point);
		Leave();
		player.Seconds(1);
	}

	void Walk(Vector3 place, float reach) {
		player.SetDevice(Playtester::Device::Pad);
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

	void OpenTheMenus() {
		for (const char* button :
			 {"BagButton", "Close", "MenuButton", "MapTab", "QuestTab", "CalenderTab", "NpcNoteTab", "EncyclopediaTab",
			  "AssetsTab", "TipsTab", "HappinessTab", "OptionTab", "CloseMenu"})
			Open(button);
	}

	void UseThings(FASTTRAVEL::Defs point, std::initializer_list<const char*> things) {
		Travel(point);
		for (const char* thing : things) {
			_deed = thing;
			Use(thing);
			player.WaitUntil(Format("{} is in use", thing), IsBusy);
			player.Seconds(3);
			Leave();
		}
	}

	void WorkInTheFields() {
		_deed = "field work";
		Walk({49, 2, 4}, 1);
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
			_deed = Format("walking to {}/{}", place.x, place.z);
			Walk(place, 2);
		}
	}

	void Shop() {
		for (const auto room :
			 {FASTTRAVEL::Ft_room_05, FASTTRAVEL::Ft_room_06, FASTTRAVEL::Ft_room_07, FASTTRAVEL::Ft_room_08}) {
			EnvironmentManager::Instance()->TimeSchedule().SetCurrentTime(12, 0);
			Travel(room);
			_deed = Format("shopping at {}", KeyName<FASTTRAVEL>(room));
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
		Leave(PadButton::A);
	}

	std::map<std::string, double> _longest; // seconds, by deed
	std::string _deed;
	bool _isLoading = false;
};

// No frame over 8 ms outside the loading screen; the label names the deeds that had one. Of two tours the better
// counts for each deed, since a busy machine now and then charges a frame for its own pauses. Under 400 MB, which only
// the headless run can tell, and only when it runs alone.
void LateDayLongestFrame(benchmark::State& state, bool isDrawn) {
	const auto play = [&] {
		Tour tour(isDrawn ? DrawnForNobody() : Engine::Options());
		tour.Play();
		state.counters.try_emplace("megabytes", double(MemoryMonitor::GetUsedMemory() >> 20));
		return tour.Longest();
	};
	for (auto _ : state) {
		std::map<std::string, double> first = play();
		std::string late;
		double longest = 0;
		for (const auto& [deed, again] : play()) {
			const double seconds = Min(first[deed], again);
			if (seconds > Tour::LONG_FRAME) late += Format("{}: {:.0f} ms; ", deed, seconds * 1000);
			longest = Max(longest, seconds);
		}
		state.SetIterationTime(longest);
		state.SetLabel(late);
	}
}
BENCHMARK_CAPTURE(LateDayLongestFrame, headless, false)->UseManualTime()->Iterations(1)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(LateDayLongestFrame, drawn, true)->UseManualTime()->Iterations(1)->Unit(benchmark::kMillisecond);

}
