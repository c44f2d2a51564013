#include "engine/Engine.h"
#include "engine/input/ScriptedInput.h"
#include "engine/world/World.h"
#include "game/debug/play/FieldStart.h"

#include <benchmark/benchmark.h>

namespace {

// Everybody is about, and the player runs to and fro on the square. Under 1 ms a frame.
void FrameOfTheVillageAtNoon(benchmark::State& state) {
	Engine engine({.seed = 1});
	const Task<> start = FieldStart::Parse("Ft_testmode,day=4,12:00,at=-40/-3").Begin();
	while (!start.IsDone()) engine.Frame(0.1f);
	const int pad = ScriptedInput::AddPad();
	int frame = 0;
	const auto play = [&] {
		ScriptedInput::Push(pad, PadStick::LeftStick, {frame++ / 90 % 2 ? -1.0f : 1.0f, 0});
		engine.Frame(1 / 60.0f);
	};
	while (frame < 360) play();
	if (!World::FindObject("Dorrit")) state.SkipWithError("nobody is about");
	for (auto _ : state) play();
}
BENCHMARK(FrameOfTheVillageAtNoon)->Iterations(3600)->Unit(benchmark::kMillisecond);

}
