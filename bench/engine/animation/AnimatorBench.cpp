/*
 * Times AnimationSystem::Update for 200 figures of 20 parts each. One looping clip is put together
 * as text, parsed into a graph and shared by all animators, each with its own speed. The clip also
 * calls Step on the Feet of a figure, and the count of these calls shows in the end whether the
 * animations ran.
 */
#include "engine/Engine.h"
#include "engine/animation/AnimationSystem.h"
#include "engine/animation/Animator.h"
#include "engine/assets/ContentValue.h"
#include "engine/world/Publish.h"

#include <benchmark/benchmark.h>

namespace {

constexpr int figures = 200;
constexpr int parts = 20;

class Feet : public Component {
public:
	static void Publish(Publisher& feet) { feet.Operation("Step", &Feet::Step); }
	void Step() { steps++; }
	static inline int steps = 0;
};
COMPONENT(Feet)

// Figures whose parts hang below each other as limbs do, each walking at its own pace.
void AnimatedFigures(benchmark::State& state) {
	Engine engine({});
	std::string clip = "Clip 'walk' { length = 1, loop = true, Call(0.2) { 'Step' }, Call(0.7) { 'Step' },";
	for (int key = 0; key < 4; key++) {
		clip += "At(" + std::to_string(key) + " / 4) {";
		for (int part = 0; part < parts; part++) {
			// Each part gets its own values at each of the four keys: Part3 has 23, 0, 5 at key 2,
			// half a second into the clip.
			clip += "Part" + std::to_string(part) + " = {" + std::to_string(key * 10 + part) + ", 0, 5},";
		}
		clip += "},";
	}
	AnimatorGraph graph(ContentFile::Parse(clip + "} Layer 'Body' { State 'Walk' { clip = 'walk' } }", "walk"));
	std::vector<const SceneObject*> limbs;
	for (int i = 0; i < figures; i++) {
		Ref<SceneObject> body = SceneObject::Create("Figure");
		Ref<SceneObject> limb = body;
		for (int part = 0; part < parts; part++) {
			// Every fourth part hangs from the body and the others from the one before, which
			// gives five chains of four: part 4 starts a chain, and 5, 6 and 7 follow below it.
			limb = SceneObject::Create("Part" + std::to_string(part), part % 4 == 0 ? body : limb);
			limbs.push_back(limb.Get());
		}
		body->Add<Feet>();
		Ref<Animator> animator = body->Add<Animator>();
		animator->SetGraph(&graph);
		// Speeds run from 0.8 to about 1.2, so the figures drift apart and don't all reach a key
		// or call in the same update.
		animator->SetSpeed(0.8f + 0.002f * float(i));
	}
	engine.Frame(1);
	engine.Frame(1 / 60.0f);
	for (auto _ : state) {
		// Whoever draws or casts rays has read the world poses since the last frame.
		state.PauseTiming();
		for (const SceneObject* limb : limbs) benchmark::DoNotOptimize(limb->Position());
		state.ResumeTiming();
		AnimationSystem::Update();
	}
	if (Feet::steps == 0) state.SkipWithError("nobody walked");
}
BENCHMARK(AnimatedFigures)->Unit(benchmark::kMicrosecond);

} // namespace
