#include "engine/Engine.h"
#include "game/barn/AnimalData.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/debug/play/FieldStart.h"
#include "game/field/PartMapManager.h"

#include <benchmark/benchmark.h>

namespace {

// A frame in the largest barn, with so many cows and as many hens. A full one may add 0.5 ms.
void FrameInTheBarn(benchmark::State& state) {
	constexpr float STEP = 1 / 60.0f;
	Engine engine({.seed = 1});
	const FieldStart start = FieldStart::Parse("Ft_my_house_06,flag=324,flag=325,flag=326");
	for (const Task<> arrival = start.Begin(); !arrival.IsDone();) engine.Frame(STEP);
	for (int i = 0; i < state.range(); i++) {
		for (const auto kind : {CHARACTERPARAM::Cow_01, CHARACTERPARAM::Ckn_01})
			GameInfo::Instance()->AnimalHosueInfo().AddAnimal(kind);
	}
	PartMapManager::Instance()->RequestFastTravel(FASTTRAVEL::Ft_my_room_06);
	while (PartMapManager::Instance()->IsRunning()) engine.Frame(STEP);
	for (auto _ : state) engine.Frame(STEP);
}
BENCHMARK(FrameInTheBarn)->Arg(0)->Arg(8)->Iterations(6000)->Unit(benchmark::kMillisecond);

}
