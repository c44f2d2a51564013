#include "engine/Engine.h"
#include "engine/base/Owned.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Instances.h"
#include "engine/picture/Picture.h"
#include "engine/picture/Pipeline.h"
#include "engine/picture/RenderScene.h"
#include "engine/world/SceneObject.h"
#include "game/core/boot/RuntimeInitializer.h"
#include "game/debug/play/FieldStart.h"
#include "game/field/PartMapManager.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/player/camera/CameraManager.h"
#include "game/player/camera/OverheadCameraBehavior.h"

#include <benchmark/benchmark.h>

#include <ctime>

namespace {

// A tiny picture: what is measured is what the game asks of the device.
const Engine::Options TINY{.picture = true, .width = 96, .height = 54, .seed = 1};

// A game that has begun at a travel point.
struct Game {
	explicit Game(FASTTRAVEL::Defs point, const Engine::Options& options = TINY) : engine(options) {
		RuntimeInitializer::InitializeSingletonUtil();
		RuntimeInitializer::InitializeInputSystem();
		RuntimeInitializer::InitializeApplication(true);
		const Task<> begun = FieldStart{.point = point}.Begin();
		while (!begun.IsDone()) engine.Frame(0.1f);
	}

	// The processor's seconds for the frames of a travel in which the camera is off: all but the fades.
	double Travel(FASTTRAVEL::Defs point) {
		const Ref<PartMapManager> maps = PartMapManager::Instance();
		maps->RequestFastTravel(point);
		std::clock_t spent = 0;
		while (maps->IsRunning()) {
			const bool isDark = !Camera::Main();
			// What cameras draw into textures is the device's work, which here would be the processor's.
			for (Camera* camera : std::vector(Camera::All())) {
				if (camera->Target()) camera->SetEnabled(false);
			}
			const std::clock_t begin = std::clock();
			engine.Frame(0.1f);
			if (isDark) spent += std::clock() - begin;
		}
		return double(spent) / CLOCKS_PER_SEC;
	}

	Engine engine;
};

// Under 1.5 s, even where the title hasn't shown the village before.
void EnteringTheVillageForTheFirstTime(benchmark::State& state) {
	for (auto _ : state) state.SetIterationTime(Game(FASTTRAVEL::Ft_room_06).Travel(FASTTRAVEL::Ft_house_06));
}
BENCHMARK(EnteringTheVillageForTheFirstTime)->UseManualTime()->Iterations(1)->Unit(benchmark::kMillisecond);

// Under 0.3 s.
void ComingBackFromARoom(benchmark::State& state) {
	Game game(FASTTRAVEL::Ft_house_06);
	for (auto _ : state) {
		game.Travel(FASTTRAVEL::Ft_room_06);
		state.SetIterationTime(game.Travel(FASTTRAVEL::Ft_house_06));
	}
}
BENCHMARK(ComingBackFromARoom)->UseManualTime()->Iterations(3)->Unit(benchmark::kMillisecond);

// At most 500 draws and 700,000 triangles in any view, shadows included. The argument is the zoom level.
void ViewsOfThePlayCamera(benchmark::State& state) {
	const Vector3 places[] = {{40, 2, 0},   {54, 2, -3},   {66, 2, 13},   {88, 2, -3},  {30, 2, 14},
							  {28, 2, -5},  {4, 2, 0},     {-18, 2, 0},   {-40, 2, -6}, {-50, 2, -8},
							  {-84, 2, 0},  {-38, 2, -24}, {-70, 2, -24}, {-9, 2, 21},  {-44, 2, 21},
							  {-44, 1, 46}, {-42, 7, -52}, {-74, 7, -52}, {27, 7, -52}, {70, 2, -38}};
	Game game(FASTTRAVEL::Ft_newgame);
	auto& camera = dynamic_cast<cam::OverheadCameraBehavior&>(*CameraManager::Instance()->FreeCamera());
	camera.SetPinchRate(float(state.range(0)));
	int draws = 0, triangles = 0;
	for (auto _ : state) {
		for (Vector3 place : places) {
			PlayerManager::Instance()->Player()->SetPos(place);
			camera.InitCameraPositionWithoutPinch(true);
			for (int frame = 0; frame < 3; frame++) game.engine.Frame(0.1f);
			Picture::Capture(*RenderTexture::Borrow(96, 54));
			draws = Max(draws, Picture::LastFrame().draws);
			triangles = Max(triangles, Picture::LastFrame().triangles);
		}
	}
	state.counters["draws"] = draws;
	state.counters["triangles"] = triangles;
}
BENCHMARK(ViewsOfThePlayCamera)->DenseRange(-1, 1)->Iterations(1)->Unit(benchmark::kMillisecond);

// Under 30 ms on a quiet machine where the processor draws.
void TheSquareWithoutAGraphicsCard(benchmark::State& state) {
	Game game(FASTTRAVEL::Ft_newgame,
			  {.picture = true, .width = 1280, .height = 720, .quality = Pipeline::Low, .seed = 1});
	PlayerManager::Instance()->Player()->SetPos({-40, 2, -6});
	CameraManager::Instance()->FreeCamera()->InitCameraPosition(true);
	RenderTexture seen(96, 54);
	std::vector<std::uint8_t> pixels;
	const auto draw = [&] {
		game.engine.Frame(1 / 60.0f);
		Picture::Capture(seen);
		seen.ReadPixels(pixels); // waits for the driver
	};
	for (int frame = 0; frame < 60; frame++) draw(); // compiles its shaders, too
	for (auto _ : state) draw();
}
BENCHMARK(TheSquareWithoutAGraphicsCard)->UseRealTime()->Unit(benchmark::kMillisecond);

// Far below the 2.8 ms that sorting them all takes.
void HidingOneOfThirtyThousandInstances(benchmark::State& state) {
	Engine engine({});
	const Owned<Mesh> mesh(new Mesh);
	const Ref<InstanceRenderer> field = SceneObject::Create("Field")->Add<InstanceRenderer>();
	std::vector<InstanceRenderer::Instance> tufts;
	for (int i = 0; i < 30000; i++) tufts.push_back({{float(i % 200), 0, float(i / 200)}});
	field->SetMesh(mesh.get());
	field->SetInstances(tufts);
	RenderScene::View view{};
	view.eye = {-1000, 0, 0};
	for (auto _ : state) {
		RenderScene::Current().Find(view);
		tufts[7].visible = !tufts[7].visible;
		field->Change(7, tufts[7]);
	}
}
BENCHMARK(HidingOneOfThirtyThousandInstances)->Unit(benchmark::kMicrosecond);

}
