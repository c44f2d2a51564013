/*
 * Measures physics among 5,000 colliders that stand still: first ten thousand short rays, then
 * frames in which a hundred bodies walk. Both benchmarks build the village from the same seed, so
 * times can be compared between runs. Rays and walkers are made before the clock starts.
 */
#include "engine/Engine.h"
#include "engine/base/Random.h"
#include "engine/base/Time.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "engine/world/SceneObject.h"

#include <benchmark/benchmark.h>

namespace {

// A village of 200 m a side: ground, and 5,000 boxes, trunks and boulders.
void BuildVillage() {
	Ref<BoxCollider> ground = SceneObject::Create("ground")->Add<BoxCollider>();
	ground->SetSize({200, 1, 200});
	ground->SetCenter({0, -0.5f, 0});
	for (int i = 0; i < 5000; i++) {
		Ref<SceneObject> object = SceneObject::Create("thing");
		object->SetPosition({Random::Range(-100.0f, 100.0f), 0.5f, Random::Range(-100.0f, 100.0f)});
		object->SetEulerAngles({0, Random::Range(0.0f, 360.0f), 0});
		// The shapes take turns, which gives 1667 boxes, 1667 capsules and 1666 spheres.
		switch (i % 3) {
		case 0:
			object->Add<BoxCollider>();
			break;
		case 1:
			object->Add<CapsuleCollider>();
			break;
		case 2:
			object->Add<SphereCollider>();
			break;
		}
	}
}

// To be under 20 ms.
void TenThousandRays(benchmark::State& state) {
	Engine engine({.seed = 1});
	BuildVillage();
	std::vector<Ray> rays(10000);
	for (Ray& ray : rays) {
		ray.origin = {Random::Range(-100.0f, 100.0f), 1, Random::Range(-100.0f, 100.0f)};
		// Turned only about the upright axis, so the rays stay level, 1 m above the floor, and can
		// only hit the things on it.
		ray.direction = Quaternion::Euler(0, Random::Range(0.0f, 360.0f), 0) * Vector3::Forward;
	}
	int hits = 0;
	for (auto _ : state) {
		// Rays end after 2 m, so few colliders come into question for each. Adding up the hits
		// also keeps the compiler from dropping the casts.
		for (const Ray& ray : rays) hits += Physics::Raycast(ray.origin, ray.direction, 2).has_value();
	}
	state.counters["hits"] = benchmark::Counter(hits, benchmark::Counter::kAvgIterations);
}
BENCHMARK(TenThousandRays)->Unit(benchmark::kMillisecond);

void StepWithAHundredWalkers(benchmark::State& state) {
	Engine engine({.seed = 1});
	BuildVillage();
	std::vector<Ref<Rigidbody>> walkers;
	for (int i = 0; i < 100; i++) {
		Ref<SceneObject> object = SceneObject::Create("walker");
		object->SetPosition({Random::Range(-90.0f, 90.0f), 0.1f, Random::Range(-90.0f, 90.0f)});
		Ref<CapsuleCollider> capsule = object->Add<CapsuleCollider>();
		capsule->SetCenter({0, 1, 0});
		capsule->SetRadius(0.3f);
		walkers.push_back(object->Add<Rigidbody>());
		walkers.back()->SetWalks(true);
	}
	for (auto _ : state) {
		// Set anew before each frame, so that collisions can't bring the walkers to a stop. The
		// upward part is kept as it is, or falling would start over each time.
		for (const Ref<Rigidbody>& walker : walkers) walker->SetVelocity({1, walker->Velocity().y, 1});
		// As long as one fixed step, so the frame has the time of a single physics step.
		engine.Frame(Time::FixedStep);
	}
}
BENCHMARK(StepWithAHundredWalkers)->Unit(benchmark::kMicrosecond);

}
