/*
 * Measures the work on the processor that comes before drawing, with a crowd at rest and with one
 * that moves. Prepare brings the RenderScene up to date and then searches it for three views, in
 * that order, so the search sees the latest positions. The crowd shares few models, which lets the
 * search gather many objects under one entry.
 */
#include "engine/Engine.h"
#include "engine/base/Owned.h"
#include "engine/picture/Camera.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/picture/RenderScene.h"
#include "engine/world/SceneObject.h"

#include <benchmark/benchmark.h>

namespace {

// 2,000 objects of 50 models before one camera.
struct Crowd {
	Crowd() {
		for (int i = 0; i < 50; i++) {
			Owned<Mesh>& mesh = meshes.emplace_back(new Mesh);
			mesh->vertices = {{{-1, 0, 0}}, {{0, 2, 0}}, {{1, 0, 0}}};
			mesh->indices = {0, 1, 2};
			mesh->Update();
		}
		for (int i = 0; i < 2000; i++) {
			Ref<SceneObject> object = SceneObject::Create("One");
			// Rows of 50, one of each model: object 120 uses model 20 and stands at x = -5, z = 2.
			object->SetPosition({float(i % 50) - 25, 0, float(i / 50)});
			object->Add<MeshRenderer>()->SetMesh(meshes[std::size_t(i % 50)].get());
			objects.push_back(object);
		}
		Ref<SceneObject> eye = SceneObject::Create("Eye");
		eye->SetPosition({0, 20, -60});
		eye->SetEulerAngles({15, 0, 0});
		camera = eye->Add<Camera>();
	}

	// What the processor does before the driver: follow, and find what the camera and two shadow maps see.
	void Prepare() {
		RenderScene& scene = RenderScene::Current();
		scene.Update();
		for (RenderScene::View& view : views) {
			view.planes = camera->FrustumPlanes();
			// Only the first view is the camera's own; the other two stand for shadow maps, though
			// all three use the same planes.
			view.shadows = &view != &views[0];
			view.eye = camera->Host().Position();
			scene.Find(view);
		}
	}

	// Declared before the engine and so destroyed after it, because the renderers are given bare
	// pointers to these meshes.
	std::vector<Owned<Mesh>> meshes;
	Engine engine{{}};
	std::vector<Ref<SceneObject>> objects;
	Ref<Camera> camera;
	RenderScene::View views[3];
};

// Under 0.5 ms.
void StandingObjectsWithTwoShadowMaps(benchmark::State& state) {
	Crowd crowd;
	for (auto _ : state) crowd.Prepare();
	// All 2,000 objects must be found, yet the camera's list has just 50 entries, one for each
	// model.
	if (crowd.views[2].instances.size() != 2000 || crowd.views[0].opaque.size() != 50)
		state.SkipWithError("not all are seen");
}
BENCHMARK(StandingObjectsWithTwoShadowMaps)->Unit(benchmark::kMicrosecond);

void MovingObjectsWithTwoShadowMaps(benchmark::State& state) {
	Crowd crowd;
	float height = 0;
	for (auto _ : state) {
		// Switches between 1 and 0, so each object really moves in every iteration.
		height = 1 - height;
		for (const Ref<SceneObject>& object : crowd.objects)
			object->SetLocalPosition(object->LocalPosition().Flat() + Vector3::Up * height);
		crowd.Prepare();
	}
}
BENCHMARK(MovingObjectsWithTwoShadowMaps)->Unit(benchmark::kMicrosecond);

}
