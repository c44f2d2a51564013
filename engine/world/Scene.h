#pragma once

#include "engine/base/Notice.h"
#include "engine/base/Task.h"
#include "engine/world/SceneObject.h"

#include <string>
#include <vector>

// A place that is loaded and left as a whole: a village, a title, a room. Several
// can be loaded at once; new objects go into the active one.
class Scene : public Object {
public:
	enum class Mode {
		Single,  // all other scenes go; objects that are kept stay
		Additive // beside those that are there
	};

	// The file's address key; its name is the last part of it.
	// Done when the objects are there and have had their creation callbacks.
	static Task<Ref<Scene>> Load(std::string key, Mode mode = Mode::Single, float* progress = nullptr);
	// An empty one, made by code.
	static Ref<Scene> Create(std::string_view name);

	// Its objects go at the end of the frame. Nothing happens when no such scene is loaded.
	static Task<> Unload(std::string key);
	Task<> Unload();

	static Ref<Scene> Active();
	static void SetActive(Scene& scene);
	static std::vector<Ref<Scene>> Loaded(); // in the order of loading, without the kept objects' own
	static Ref<Scene> Find(std::string_view keyOrName);

	// Raised when a scene is there, before the task that loads it goes on.
	static Notice<Ref<Scene>, Mode>& LoadedNotice();

	const std::string& Name() const { return _name; }
	const std::string& Key() const { return _key; }
	const std::vector<SceneObject*>& Roots() const { return _roots; }

	// The light that counts as this scene's sun; none in a scene without one.
	Ref<SceneObject> Sun() const { return _sun; }
	void SetSun(Ref<SceneObject> sun) { _sun = sun; }

private:
	friend class SceneObject;
	friend class World;

	Scene(std::string_view name, std::string_view key) : _name(name), _key(key) {}
	~Scene() override;
	void Remove();
	void Empty();
	void ShareContents(const Scene& other); // whose object moves here
	static void Reset();

	std::string _name;
	std::string _key;
	std::vector<SceneObject*> _roots;
	Ref<SceneObject> _sun;
	std::vector<Ref<Object>> _contents; // hold the assets that its objects show
	bool _unloading = false;
};
