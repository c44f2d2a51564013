#include "engine/Engine.h"
#include "engine/canvas/CanvasSystem.h"
#include "game/debug/play/FieldStart.h"
#include "game/player/PlayerManager.h"
#include "game/ui/map/WorldMapManager.h"
#include "game/ui/map/icons/CharacterIcons.h"

#include <benchmark/benchmark.h>

namespace {

constexpr float STEP = 1 / 60.0f;

// On the square, with every villager called there.
struct Crowd {
	Crowd() {
		const FieldStart start = FieldStart::Parse("at=-44/-2,flag=351");
		for (const Task<> arrival = start.Begin(); !arrival.IsDone();) engine.Frame(STEP);
		for (const auto& [id, icon] : Map().IconDic()) {
			if (!dynamic_cast<WorldMapNpcIcon*>(icon.Get())) continue;
			Map().SetNpcInFacility(id, false, 0);
			villagers.push_back(id);
		}
	}
	static WorldMapManager& Map() { return *WorldMapManager::Instance(); }

	Engine engine{{.seed = 1}};
	std::vector<int32_t> villagers;
};

// What the map does in a frame in which the player and everybody on the small map move: under 50 µs. With 1 the
// canvases are gathered too; 2 is the same with the small map hidden, to subtract from that.
void MinimapWithEverybody(benchmark::State& state) {
	Crowd crowd;
	SceneObject& player = *PlayerManager::Instance()->PlayerTransform();
	crowd.Map().SetActive(state.range() != 2);
	for (float time = 0; auto _ : state) {
		time += STEP;
		player.SetPosition({-44 + std::sin(time), 2, -2});
		for (const int32_t id : crowd.villagers)
			crowd.Map().UpdateIconPosition(id, {float(-48 + id % 9) + PingPong(time, 1), 2, float(id % 7 - 5)});
		crowd.Map().ExternalUpdate();
		crowd.Map().ExternalLateUpdate(STEP);
		if (state.range() > 0) CanvasSystem::Layout();
	}
}
BENCHMARK(MinimapWithEverybody)->DenseRange(0, 2)->Iterations(5000)->Unit(benchmark::kMicrosecond);

// From the small map to the page's first frame: within 10 ms, also the first time.
void OpeningTheMap(benchmark::State& state) {
	Crowd crowd;
	for (auto _ : state) {
		crowd.Map().ToWorldMapState(0);
		CanvasSystem::Layout();
		crowd.Map().CloseWorldMap();
	}
}
BENCHMARK(OpeningTheMap)->Iterations(1)->Unit(benchmark::kMillisecond);

}
