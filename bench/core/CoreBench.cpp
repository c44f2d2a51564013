#include "game/core/update/SingletonUpdateRoot.h"

#include "engine/Engine.h"
#include "engine/input/ScriptedInput.h"
#include "engine/world/Scene.h"

#include <benchmark/benchmark.h>

#include <utility>

namespace {

template <int N>
class Manager : public SingletonBehaviour<Manager<N>> {
public:
	void ExternalUpdate(float) override { count++; }
	int count = 0;
};

// What an update root with 60 managers adds to a frame.
void WalkOver60Managers(benchmark::State& state) {
	Engine engine({});
	SceneObject::Create("root")->Add<Kestle::SingletonUpdateRoot>()->Init();
	[]<int... N>(std::integer_sequence<int, N...>) {
		(SceneObject::Create("manager")->Add<Manager<N>>(), ...);
	}(std::make_integer_sequence<int, 60>());
	engine.Frame(0.001f);
	for (auto _ : state) engine.Frame(0);
}
BENCHMARK(WalkOver60Managers);

// Under a second, with whoever plays pressing a key at each logo.
void StartToTitle(benchmark::State& state) {
	for (auto _ : state) {
		Engine engine({});
		Scene::Load("Assets/Scenes/Boot.lua").Forget();
		int frame = 0;
		for (; !Scene::Find("Title_BackGround"); frame++) {
			if (frame % 2)
				ScriptedInput::Release(Key::Enter);
			else
				ScriptedInput::Press(Key::Enter);
			engine.Frame(1 / 60.0f);
		}
		state.counters["frames"] = frame; // a second has 60
	}
}
BENCHMARK(StartToTitle)->Unit(benchmark::kMillisecond);

} // namespace
