#pragma once

#include "engine/base/Notice.h"
#include "engine/base/Task.h"
#include "engine/world/SceneObject.h"

#include <string>
#include <vector>

// A set of objects that is loaded and unloaded as a whole: the village, the title, a room. Several
// scenes can be loaded at once; new objects go into the active one.
class Scene : public Object {
public:
	enum class Mode {
		Single,  // unloads all other scenes; objects that are kept across scenes stay
		Additive // keeps the other scenes
	};

	// Loads a scene by its address key, whose last part becomes its name. The task ends when the objects
	// exist and their OnCreate has been called.
	static Task<Ref<Scene>> Load(std::string key, Mode mode = Mode::Single, float* progress = nullptr);
	// Creates an empty scene.
	static Ref<Scene> Create(std::string_view name);

	// Destroys its objects at the end of the frame. Does nothing when no such scene is loaded.
	static Task<> Unload(std::string key);
	Task<> Unload();

	static Ref<Scene> Active();
	static void SetActive(Scene& scene);
	static std::vector<Ref<Scene>> Loaded(); // in the order of loading, without the one of kept objects
	static Ref<Scene> Find(std::string_view keyOrName);

	// Raised when a scene has been loaded, before the task of Load ends.
	static Notice<Ref<Scene>, Mode>& LoadedNotice();

	const std::string& Name() const { return _name; }
	const std::string& Key() const { return _key; }
	const std::vector<SceneObject*>& Roots() const { return _roots; }

	// The object of the light that is this scene's sun, if it has one.
	Ref<SceneObject> Sun() const { return _sun; }
	void SetSun(Ref<SceneObject> sun) { _sun = sun; }

private:
	friend class SceneObject;
	friend class World;

	Scene(std::string_view name, std::string_view key) : _name(name), _key(key) {}
	~Scene() override;
	void Remove();
	void Empty();
	void ShareContents(const Scene& other); // for an object that moves here from `other`
	static void Reset();

	std::string _name;
	std::string _key;
	std::vector<SceneObject*> _roots;
	Ref<SceneObject> _sun;
	std::vector<Ref<Object>> _contents; // the templates that its objects were copied from, kept loaded for their assets
	bool _unloading = false;
};
