/*
 * Keeps the loaded scenes and the active one, and makes, fills and removes scenes. Load waits a
 * frame, fetches a template, removes the old scenes if asked to, then copies the template into a
 * new scene and gives notice. A scene holds its contents until its destructor releases them.
 */
#include "engine/world/Scene.h"

#include "engine/assets/Assets.h"
#include "engine/assets/Template.h"
#include "engine/world/World.h"

#include <algorithm>

namespace {

struct State {
	std::vector<Scene*> loaded;
	Ref<Scene> active;
	// Stands outside the loaded list, so loading a single scene doesn't remove it and Find doesn't
	// see it.
	Scene* kept = nullptr;
	Notice<Ref<Scene>, Scene::Mode> loadedNotice;
};
State& Now() {
	// Never deleted, so it can still be used while static objects are destroyed at exit.
	static State& state = *new State;
	return state;
}

// 'Assets/scenes/Farm.lua' gives 'Farm'. Without a slash the search yields npos, and adding 1
// wraps it to 0, which keeps the whole key.
std::string_view LastPart(std::string_view key) {
	key = key.substr(key.find_last_of('/') + 1);
	return key.substr(0, key.find('.'));
}

}

Ref<Scene> Scene::Create(std::string_view name) {
	auto* scene = new Scene(name, {});
	Now().loaded.push_back(scene);
	return scene;
}

Task<Ref<Scene>> Scene::Load(std::string key, Mode mode, float* progress) {
	// Loading a single scene destroys the caller's, which mustn't happen during its callback.
	co_await NextFrame();
	Ref<Template> content = co_await Assets::Load<Template>(key, progress);
	if (!content) throw std::runtime_error(key + " is no scene");
	if (mode == Mode::Single) {
		// Comes after the loading, so a failed load leaves the old scenes standing. Loaded()
		// returns a copy, which Remove can't change under the loop.
		for (const Ref<Scene>& old : Loaded()) old->Remove();
	}
	Ref<Scene> scene = Create(LastPart(key));
	scene->_key = key;
	// Done before the copying, so code that runs during it already finds this scene active.
	if (mode == Mode::Single || !Now().active) Now().active = scene;
	content->CopyInto(*scene);
	scene->_contents.push_back(content);
	Now().loadedNotice(scene, mode);
	if (progress) *progress = 1;
	co_return scene;
}

Task<> Scene::Unload(std::string key) {
	if (Ref<Scene> scene = Find(key)) co_await scene->Unload();
}

Task<> Scene::Unload() {
	// A second call only waits for the next frame.
	if (!_unloading) {
		_unloading = true;
		std::erase(Now().loaded, this);
		if (Now().active == this) Now().active = Now().loaded.empty() ? nullptr : Now().loaded.back();
		for (SceneObject* root : _roots) root->Destroy();
		World::Doom(*this);
	}
	co_await NextFrame();
}

Scene::~Scene() {
	for (const Ref<Object>& content : _contents) Assets::Release(content);
}

void Scene::ShareContents(const Scene& other) {
	for (const Ref<Object>& content : other._contents) {
		// One hold for each content matches the one release in the destructor.
		if (std::find(_contents.begin(), _contents.end(), content) != _contents.end()) continue;
		Assets::Hold(content);
		_contents.push_back(content);
	}
}

void Scene::Remove() {
	// Leaves the list first, so Find no longer returns the scene while its objects are being
	// destroyed.
	std::erase(Now().loaded, this);
	Empty();
	Object::Delete(this);
}

void Scene::Empty() {
	// OnDestroy may create new objects, so this is repeated, but not endlessly.
	for (int round = 0; round < 3 && !_roots.empty(); round++) {
		// Walks a copy, as destroying a root may change _roots.
		for (SceneObject* root : std::vector(_roots)) root->DestroyNow();
	}
}

Ref<Scene> Scene::Active() {
	if (!Now().active) {
		// There has to be an active scene for new objects, also before the first one is loaded.
		Now().active = Now().loaded.empty() ? Create("Start") : Ref<Scene>(Now().loaded.back());
	}
	return Now().active;
}

void Scene::SetActive(Scene& scene) { Now().active = &scene; }

std::vector<Ref<Scene>> Scene::Loaded() { return {Now().loaded.begin(), Now().loaded.end()}; }

Ref<Scene> Scene::Find(std::string_view keyOrName) {
	for (Scene* scene : Now().loaded) {
		if (scene->_key == keyOrName || scene->_name == keyOrName) return scene;
	}
	return nullptr;
}

Notice<Ref<Scene>, Scene::Mode>& Scene::LoadedNotice() { return Now().loadedNotice; }

Scene& World::KeptScene() {
	if (!Now().kept) Now().kept = new Scene("Kept", {});
	return *Now().kept;
}

void Scene::Reset() {
	for (Scene* scene : std::exchange(Now().loaded, {})) Object::Delete(scene);
	if (Scene* kept = std::exchange(Now().kept, nullptr)) Object::Delete(kept);
	Now().active = nullptr;
	Now().loadedNotice.Clear();
}
