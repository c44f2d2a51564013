#include "engine/Engine.h"
#include "game/core/state/GameInfo.h"
#include "game/debug/play/FieldStart.h"
#include "game/environment/EnvironmentManager.h"
#include "game/farm/FarmInfo.h"
#include "masterdata/CropParam.h"

#include <benchmark/benchmark.h>

#include <chrono>

namespace {

// Sows and waters every tile of every field; gives their number.
int TendAllFields() {
	constexpr CROPPARAM::Defs crops[] = {CROPPARAM::Tnp_01, CROPPARAM::Pto_01, CROPPARAM::Ags_01};
	int tiles = 0;
	for (const auto& [id, field] : GameInfo::Instance()->FarmInfo().CropFieldInfoes()) {
		for (const auto& tile : field->FurrowInfoes) {
			if (!tile->IsCrop()) tile->SetCrop(crops[tiles % std::size(crops)]);
			tile->FurrowState = FurrowState::Planted;
			tile->TryWatering();
			tiles++;
		}
	}
	return tiles;
}

// The night of a farm whose fields are all open and planted, with the player on it: the work of the day's end
// and of the frames that it takes, less what those frames cost anyway. It should stay under 50 ms.
void DayEndOfAFullFarm(benchmark::State& state) {
	using Clock = std::chrono::steady_clock;
	Engine engine({.seed = 1});
	const auto finish = [&](Task<> task) {
		int frames = 0;
		for (; !task.IsDone(); frames++) engine.Frame(0.02f);
		task.await_resume();
		return frames;
	};
	const auto run = [&](int frames) {
		while (frames-- > 0) engine.Frame(0.02f);
	};
	constexpr int afterwards = 20; // frames in which the models of grown crops arrive
	finish(FieldStart::Parse("open,at=60/2,flag=12").Begin());
	EnvironmentManager& environment = *EnvironmentManager::Instance();
	TendAllFields();
	finish(environment.FinishedOneDayImpl(true)); // the fields show what was sown
	run(afterwards);

	for (auto _ : state) {
		state.counters["tiles"] = TendAllFields();
		environment.TimeSchedule().SetCurrentTime(20, 0);
		const auto begin = Clock::now();
		const int frames = finish(environment.FinishedOneDayImpl(true)) + afterwards;
		run(afterwards);
		const auto end = Clock::now();
		run(frames);
		state.SetIterationTime(std::chrono::duration<double>((end - begin) - (Clock::now() - end)).count());
		state.counters["frames"] = frames;
	}
}
BENCHMARK(DayEndOfAFullFarm)->UseManualTime()->Unit(benchmark::kMillisecond)->Iterations(10);

}
