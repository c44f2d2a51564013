/*
 * Measures what the engine's world costs for components, tasks, copies and an empty frame. Plain
 * objects with a virtual call give the yardstick for component updates, and the Counter class
 * serves both there and in the copies. Objects and tasks are made before the timed loops, which
 * then only run frames or copy.
 */
#include "engine/Engine.h"
#include "engine/world/Publish.h"
#include "engine/world/World.h"

#include <benchmark/benchmark.h>

namespace {

class Counter : public Component {
public:
	static void Publish(Publisher& counter) {
		counter.Optional("count", &Counter::count);
		counter.Optional("next", &Counter::next);
	}
	void OnUpdate() override { count++; }

	int count = 0;
	// Gives the copied objects a reference between components as well as a plain number.
	Ref<Counter> next;
};

struct Plain {
	virtual ~Plain() = default;
	virtual void Update() = 0;
};
struct PlainCounter : Plain {
	void Update() override { count++; }
	// Fills the object up to about the size of a Counter, so both loops walk over a similar amount
	// of memory.
	char asLargeAsAComponent[sizeof(Counter) - sizeof(Plain) - sizeof(int)];
	int count = 0;
};

void PlainVirtualCalls(benchmark::State& state) {
	std::vector<std::unique_ptr<Plain>> all;
	for (int i = 0; i < 10000; i++) all.push_back(std::make_unique<PlainCounter>());
	for (auto _ : state) {
		for (auto& one : all) one->Update();
	}
}
BENCHMARK(PlainVirtualCalls);

// At most 1.5 times the plain loop.
void UpdateOf10000Components(benchmark::State& state) {
	Engine engine({});
	for (int i = 0; i < 10000; i++) SceneObject::Create("counter")->Add<Counter>();
	// Keeps the components' first frame out of the timing.
	engine.Frame(0.001f);
	for (auto _ : state) engine.Frame(0);
}
BENCHMARK(UpdateOf10000Components);

// Has no end of its own and writes through the reference after each frame, so the count must live
// for as long as frames are run.
Task<> CountFrames(int& count) {
	while (true) {
		co_await NextFrame();
		count++;
	}
}

// Under 100 µs.
void Resume10000Tasks(benchmark::State& state) {
	Engine engine({});
	int count = 0;
	for (int i = 0; i < 10000; i++) CountFrames(count).Forget();
	for (auto _ : state) engine.Frame(0);
}
BENCHMARK(Resume10000Tasks);

// Under 200 µs.
void CopyOf100ObjectsWith200Components(benchmark::State& state) {
	Engine engine({});
	Ref<SceneObject> root = SceneObject::Create("root");
	for (int i = 0; i < 100; i++) {
		// The root counts as the first of the 100 objects, so 99 parts hang below it, and two
		// counters on each make 200.
		Ref<SceneObject> object = i == 0 ? root : SceneObject::Create("part", root);
		Ref<Counter> first = object->Add<Counter>();
		first->next = object->Add<Counter>();
	}
	for (auto _ : state) {
		Ref<SceneObject> copy = root->Copy();
		state.PauseTiming();
		// Destroyed at once and off the clock, so copies neither pile up nor add to the time.
		copy->DestroyNow();
		state.ResumeTiming();
	}
}
BENCHMARK(CopyOf100ObjectsWith200Components);

// Under 20 µs.
void EmptyFrame(benchmark::State& state) {
	Engine engine({});
	for (auto _ : state) engine.Frame(0.02f);
}
BENCHMARK(EmptyFrame);

}
