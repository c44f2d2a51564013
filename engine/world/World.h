#pragma once

#include "engine/base/Delegate.h"
#include "engine/world/Scene.h"

#include <string_view>
#include <vector>

// All objects of the loaded scenes: searches them, and calls the components' callbacks.
class World {
public:
	// Finds the first or all components of a type, in the order of the scenes and their hierarchies;
	// objects that are kept across scenes come last.
	enum class Search { Active, Hidden }; // Hidden: active and hidden objects
	template <class T>
	static Ref<T> Find(Search search = Search::Active) {
		Ref<T> found;
		Walk(search, [&](Component& component) {
			found = dynamic_cast<T*>(&component);
			return bool(found);
		});
		return found;
	}
	template <class T>
	static std::vector<Ref<T>> FindAll(Search search = Search::Active) {
		std::vector<Ref<T>> found;
		Walk(search, [&](Component& component) {
			if (T* one = dynamic_cast<T*>(&component)) found.push_back(one);
			return false;
		});
		return found;
	}

	// Finds active objects by exact name or tag.
	static Ref<SceneObject> FindObject(std::string_view name);
	static Ref<SceneObject> FindWithTag(std::string_view tag);

	// Calls back once, at the end of that pass, in this frame or the next.
	enum class Pass { FixedUpdate, Update, LateUpdate };
	static void Post(Pass pass, Delegate<void()> call);

private:
	friend class Component;
	friend class Engine;
	friend class Scene;
	friend class SceneObject;

	template <class Visitor>
	static void Walk(Search search, Visitor visitor) {
		Walk(search, &visitor,
			 [](void* self, Component& component) { return bool((*static_cast<Visitor*>(self))(component)); });
	}
	static void Walk(Search search, void* visitor, bool (*visit)(void*, Component&));

	// The phases of a frame; Engine.cpp has their order.
	static void RunStarts();
	static void RunPass(Pass pass);
	static void RemoveDoomed();
	static void Clear();

	// Adds a component to the phases of the frame, and removes it.
	static void TurnOn(Component& component);
	static void TurnOff(Component& component);
	static void Join(Component& component);
	static void Doom(Object& object);
	static void Destroy(SceneObject& object);
	static void Destroy(Component& component);
	static void End(Component& component);
	static void EndBelow(SceneObject& object);
	static void Free(Component& component);
	static void FreeBelow(SceneObject& object);

	template <class Test>
	static Ref<SceneObject> FindWhere(Test test);
	static std::vector<Ref<Scene>> ScenesAndKept();
	static Scene& KeptScene(); // the scene of objects that are kept across scenes
};
