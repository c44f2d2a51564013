#include "bench/year/LateGame.h"
#include "engine/picture/Pipeline.h"
#include "game/core/save/SaveDataManager.h"
#include "game/debug/play/ScreenReader.h"
#include "game/environment/EnvironmentManager.h"

#include <benchmark/benchmark.h>

#include <chrono>
#include <ctime>

// What a late, full game may cost.
namespace {

constexpr const char* SQUARE_AT_NOON = "day=4,12:00,at=-40/-3";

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

}
