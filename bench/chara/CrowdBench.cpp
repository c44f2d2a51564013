/*
 * Measures whole frames with thirty walking, talking characters. Each is a copy of a character's
 * model with a Stroller on it, which passes the engine's update calls on to its state machine,
 * face, gaze and event movement. The singletons are set up first, then the floor and the crowd;
 * after a warm-up the frames are timed and the heap is compared.
 */
#include "engine/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/physics/Collider.h"
#include "engine/world/SceneObject.h"
#include "game/chara/ActionStateMachine.h"
#include "game/chara/CharacterBase.h"
#include "game/chara/CharacterInputBase.h"
#include "game/chara/CharacterUtil.h"
#include "game/chara/EvMoveController.h"
#include "game/chara/looks/FaceController.h"
#include "game/chara/looks/LookAtController.h"
#include "game/core/boot/RuntimeInitializer.h"

#include <benchmark/benchmark.h>

#include <malloc.h>

namespace {

// A villager who walks round in a ring, talks, and keeps an eye on something.
class Stroller : public chara::CharacterBase {
public:
	void OnCreate() override {
		CharacterBase::OnCreate();
		_input = std::make_shared<chara::CharacterInputBase>();
		_stateMachine = std::make_shared<chara::ActionStateMachine>();
		_evMoveCtrl = std::make_shared<chara::EvMoveController>();
	}
	// Called by hand once _characterParam is set. The parts it initialises with this character
	// must already exist from OnCreate.
	void Initialize() override {
		_stateMachine->Initialize(this);
		_lookAt->Initialize(&Host());
		_evMoveCtrl->Initialize(this);
		CharacterBase::Initialize();
	}

	void OnFixedUpdate() override { _stateMachine->OnFixedUpdate(); }
	void OnUpdate() override {
		// A heading a little to the right of forward, about 11 degrees, is renewed in each update,
		// so the path bends into a ring.
		_input->SetMoveVec(Host().Forward() + Host().Right() * 0.2f);
		_faceController->Update(1 / 60.0f);
		_stateMachine->OnUpdate();
		_evMoveCtrl->Update(1 / 60.0f);
	}
	void OnLateUpdate() override { _lookAt->OnLateUpdate(); }
};

// A whole frame at 60 a second, with the physics and all managers. It should stay under 0.3 ms, and the heap as it is.
void ThirtyCharactersWalk(benchmark::State& state) {
	Engine engine({.seed = 1});
	RuntimeInitializer::InitializeSingletonUtil();
	RuntimeInitializer::InitializeInputSystem();
	RuntimeInitializer::InitializeApplication(true);
	const Ref<SceneObject> ground = SceneObject::Create("Ground");
	ground->SetLayer(Layers::Number("Stage"));
	// The box is 1 high, so its top lies at height 0, where the characters are placed.
	ground->SetPosition({0, -0.5f, 0});
	ground->Add<BoxCollider>()->SetSize({200, 1, 200});
	for (int i = 0; i < 30; i++) {
		const auto who = CHARACTERPARAM::Defs(CHARACTERPARAM::Unq_01_01 + i % 13);
		const Ref<SceneObject> model = Assets::LoadNow<SceneObject>(CharacterUtil::GetTemplatePath(who));
		// Six in a row, 4 apart: number 8 stands at x = 8, z = 4.
		const Ref<Stroller> stroller = model->Copy({float(i % 6) * 4, 0, float(i / 6) * 4}, {})->Add<Stroller>();
		stroller->_characterParam = who;
		stroller->Initialize();
		stroller->StartTalk();
		stroller->LookAtController()->LookAtTarget(ground);
	}
	// Ten seconds of game time, so that what is allocated at the start doesn't count as growth.
	for (int i = 0; i < 600; i++) engine.Frame(1 / 60.0f);

	const std::size_t before = mallinfo2().uordblks;
	for (auto _ : state) engine.Frame(1 / 60.0f);
	// Converted before subtracting, as the sizes are unsigned and a heap that shrank would wrap
	// round to a huge number.
	state.counters["heap growth"] = double(mallinfo2().uordblks) - double(before);
}
BENCHMARK(ThirtyCharactersWalk)->Unit(benchmark::kMillisecond);

}
