/*
 * Measures paths across a village, the making of its mesh, and the carving of trees. The houses
 * and floor go into a NavMeshData that is handed to Navigation; the trees are obstacles, added to
 * the world afterwards and worked in by later updates. Places come from Random, and the fixed seed
 * repeats them in each run.
 */
#include "engine/Engine.h"
#include "engine/base/Random.h"
#include "engine/base/Time.h"
#include "engine/navigation/NavMeshData.h"
#include "engine/navigation/NavMeshObstacle.h"
#include "engine/navigation/Navigation.h"
#include "engine/physics/Collider.h"
#include "engine/world/Layers.h"
#include "engine/world/SceneObject.h"

#include <benchmark/benchmark.h>

namespace {

// A village of 200 m a side with 60 houses; 600 trees stand between them.
void BuildVillage(NavMeshData& data) {
	auto box = [&](Vector3 position, Vector3 size) {
		Ref<SceneObject> object = SceneObject::Create("ground");
		object->SetLayer(Layers::Number("Stage"));
		object->SetPosition(position);
		// Houses are turned at random, while the floor, the only box 100 or more wide, stays
		// square to the axes.
		object->SetEulerAngles({0, size.x < 100 ? Random::Range(0.0f, 90.0f) : 0, 0});
		object->Add<BoxCollider>()->SetSize(size);
		data.AddGround(*object);
	};
	box({0, -0.5f, 0}, {200, 1, 200});
	for (int i = 0; i < 60; i++) box({Random::Range(-90.0f, 90.0f), 2, Random::Range(-90.0f, 90.0f)}, {8, 4, 6});
}

void PlantTrees() {
	for (int i = 0; i < 600; i++) {
		Ref<SceneObject> tree = SceneObject::Create("tree");
		tree->SetPosition({Random::Range(-100.0f, 100.0f), 0, Random::Range(-100.0f, 100.0f)});
		tree->Add<NavMeshObstacle>()->radius = 1;
	}
}

// To be under 0.3 ms on average.
void PathAcrossTheVillage(benchmark::State& state) {
	Engine engine({.seed = 1});
	NavMeshData data;
	BuildVillage(data);
	Navigation::Add(data);
	PlantTrees();
	// The trees are carved over many updates, so these frames let the mesh settle before paths are
	// timed.
	for (int i = 0; i < 1000; i++) engine.Frame(Time::FixedStep);

	NavMeshPath path;
	int complete = 0;
	std::size_t corners = 0;
	for (auto _ : state) {
		// From one edge to the opposite one, so each path covers at least 190 m and has to get
		// past houses and trees.
		Vector3 from{Random::Range(-95.0f, 95.0f), 0, -95}, to{Random::Range(-95.0f, 95.0f), 0, 95};
		Navigation::FindPath(from, to, path);
		complete += path.status == NavMeshPath::Status::Complete;
		corners += path.corners.size();
	}
	// Each complete path adds 1, so the average over the iterations is the share that arrived,
	// from 0 to 1.
	state.counters["complete"] = benchmark::Counter(complete, benchmark::Counter::kAvgIterations);
	state.counters["corners"] = benchmark::Counter(double(corners), benchmark::Counter::kAvgIterations);
}
BENCHMARK(PathAcrossTheVillage)->Unit(benchmark::kMicrosecond);

void MeshOfTheVillage(benchmark::State& state) {
	Engine engine({.seed = 1});
	for (auto _ : state) {
		NavMeshData data;
		BuildVillage(data);
		// Taken out again at once, before data goes out of scope and the next village is added.
		Navigation::Remove(Navigation::Add(data));
	}
}
BENCHMARK(MeshOfTheVillage)->Unit(benchmark::kMillisecond);

// All trees of the village at once, until the last one is carved.
void TreesIntoTheMesh(benchmark::State& state) {
	Engine engine({.seed = 1});
	NavMeshData data;
	BuildVillage(data);
	Navigation::Add(data);
	for (auto _ : state) {
		PlantTrees();
		for (int i = 0; i < 100; i++) Navigation::Update();
	}
}
// Nothing removes the trees, so the fifth iteration ends with 3,000 of them. The fixed number
// keeps the load the same from run to run.
BENCHMARK(TreesIntoTheMesh)->Unit(benchmark::kMillisecond)->Iterations(5);

}
