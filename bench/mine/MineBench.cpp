/*
 * Times the making of a mine area, frames included. The game starts at the mine's entrance and is
 * brought to the floor in question; only then does the loop ask for one area after another.
 */
#include "engine/Engine.h"
#include "game/core/boot/RuntimeInitializer.h"
#include "game/debug/play/FieldStart.h"
#include "game/mine/MineController.h"
#include "game/mine/MineManager.h"

#include <benchmark/benchmark.h>

namespace {

// Under 100 ms of the processor, with all the frames that pass meanwhile. The argument is the floor.
void MakingAFloorOfTheMine(benchmark::State& state) {
	Engine engine{{.seed = 1}};
	RuntimeInitializer::InitializeSingletonUtil();
	RuntimeInitializer::InitializeInputSystem();
	RuntimeInitializer::InitializeApplication(true);
	const FieldStart start{.point = FASTTRAVEL::EnterMine, .flags = {342, 343, 344}};
	const Task<> begun = start.Begin();
	while (!begun.IsDone()) engine.Frame(0.1f);
	const Task<> deep = MineManager::Instance()->DebugControl()->SetFloorNum(int32_t(state.range(0)));
	while (!deep.IsDone()) engine.Frame(0.1f);

	for (auto _ : state) {
		// IsCreatedArea has to be false once this returns, or the wait below would end before a
		// frame has passed.
		MineManager::Instance()->StartCreateNextAreaTaskDebug(false);
		while (!MineManager::Instance()->IsCreatedArea()) engine.Frame(1.0f / 60);
	}
}
BENCHMARK(MakingAFloorOfTheMine)->Arg(1)->Arg(58)->Iterations(30)->Unit(benchmark::kMillisecond);

}
