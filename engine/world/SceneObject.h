#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"

#include <string>
#include <vector>

class Copier;
class Scene;

// Called when the world pose of an object may have changed since it was last read.
class PoseListener {
public:
	virtual void OnPoseChanged(SceneObject& object) = 0;

protected:
	~PoseListener() = default;
};

// An object of a scene: a name, a pose, children, and components that give it its
// abilities. A template is such an object outside of the world: it isn't updated, and
// serves to be copied.
class SceneObject final : public Object {
public:
	// Makes an object in the active scene, or below a parent.
	static Ref<SceneObject> Create(std::string_view name, Ref<SceneObject> parent = nullptr);

	// Copies this object with all that is below it. The copy has the present values of the
	// published fields, and references inside it point into the copy. It goes into the active
	// scene or below the parent, and keeps its local pose.
	Ref<SceneObject> Copy(Ref<SceneObject> parent = nullptr) const;
	Ref<SceneObject> Copy(Vector3 position, Quaternion rotation, Ref<SceneObject> parent = nullptr) const;

	// Destroys it at the end of the frame; until then it can still be found.
	void Destroy();
	void DestroyNow();
	bool IsDoomed() const { return _doomed; }

	const std::string& Name() const { return _name; }
	void SetName(std::string_view name) { _name = name; }
	const std::string& Tag() const { return _tag; }
	void SetTag(std::string_view tag) { _tag = tag; }
	int Layer() const { return _layer; } // see Layers.h
	void SetLayer(int layer);
	void SetLayerBelow(int layer); // of this object and all below it
	int Id() const { return _id; }
	std::string Path() const; // "Farm/House/Door"
	std::string Describe() const override;

	// An object is active when its own flag and all its parents' are set.
	bool IsActive() const { return _active; }
	bool IsActiveSelf() const { return _activeSelf; }
	void SetActive(bool active);

	// Components. T may be a class, a base class or an interface; inactive objects are searched too.
	template <class T>
	Ref<T> Add() {
		return static_cast<T*>(Add(ComponentType::Of<T>()));
	}
	Component* Add(const ComponentType& type);
	template <class T>
	Ref<T> Get() const {
		for (Component* component : _components) {
			if (T* found = dynamic_cast<T*>(component)) return found;
		}
		return nullptr;
	}
	template <class T>
	std::vector<Ref<T>> GetAll() const {
		std::vector<Ref<T>> found;
		Collect(found);
		return found;
	}
	template <class T>
	Ref<T> GetOrAdd() {
		Ref<T> found = Get<T>();
		return found ? found : Add<T>();
	}
	// On this object or the nearest one above it.
	template <class T>
	Ref<T> GetAbove() const {
		for (const SceneObject* object = this; object; object = object->_parent) {
			if (Ref<T> found = object->Get<T>()) return found;
		}
		return nullptr;
	}
	// On this object or below it, in hierarchy order.
	template <class T>
	Ref<T> GetBelow() const {
		if (Ref<T> found = Get<T>()) return found;
		for (SceneObject* child : _children) {
			if (Ref<T> found = child->GetBelow<T>()) return found;
		}
		return nullptr;
	}
	template <class T>
	std::vector<Ref<T>> GetAllBelow() const {
		std::vector<Ref<T>> found;
		CollectBelow(found);
		return found;
	}
	const std::vector<Component*>& Components() const { return _components; }

	// The first object of exactly that name below this one, depth first. FindPath takes "House/Door".
	Ref<SceneObject> Find(std::string_view name) const;
	Ref<SceneObject> FindPath(std::string_view path) const;

	// Hierarchy.
	Ref<SceneObject> Parent() const { return _parent; }
	// Without keepWorldPose, the local pose stays as it is.
	void SetParent(Ref<SceneObject> parent, bool keepWorldPose = true);
	int ChildCount() const { return int(_children.size()); }
	SceneObject& Child(int index) const; // throws for an index out of range
	const std::vector<SceneObject*>& Children() const { return _children; }
	void DestroyChildren();
	bool IsBelow(const SceneObject& other) const; // true also for the object itself
	SceneObject& Root();
	int SiblingIndex() const;
	void SetSiblingIndex(int index);
	void SetFirstSibling() { SetSiblingIndex(0); }
	void SetLastSibling();

	// The scene that it belongs to. A root object can be moved to another scene, or be kept when scenes change.
	Ref<Scene> GetScene() const;
	void MoveToScene(Scene& scene);
	void KeepAcrossScenes();
	bool IsTemplate() const { return _template; }

	// The pose relative to the parent.
	Vector3 LocalPosition() const { return _localPosition; }
	Quaternion LocalRotation() const { return _localRotation; }
	Vector3 LocalEulerAngles() const { return _localRotation.EulerAngles(); }
	Vector3 LocalScale() const { return _localScale; }
	void SetLocalPosition(Vector3 position);
	void SetLocalRotation(Quaternion rotation);
	void SetLocalEulerAngles(Vector3 degrees) { SetLocalRotation(Quaternion::Euler(degrees)); }
	void SetLocalScale(Vector3 scale);

	// The pose in the world.
	Vector3 Position() const { return WorldPose().position; }
	Quaternion Rotation() const { return WorldPose().rotation; }
	Vector3 EulerAngles() const { return WorldPose().rotation.EulerAngles(); }
	Vector3 Scale() const { return WorldPose().scale; }
	void SetPosition(Vector3 position);
	void SetRotation(Quaternion rotation);
	void SetEulerAngles(Vector3 degrees) { SetRotation(Quaternion::Euler(degrees)); }
	void SetPose(Vector3 position, Quaternion rotation);
	Vector3 Forward() const { return Rotation() * Vector3::Forward; }
	Vector3 Up() const { return Rotation() * Vector3::Up; }
	Vector3 Right() const { return Rotation() * Vector3::Right; }
	void LookAt(Vector3 point, Vector3 up = Vector3::Up);
	Matrix4x4 LocalToWorld() const;
	Vector3 ToWorld(Vector3 localPoint) const;
	Vector3 ToLocal(Vector3 worldPoint) const;

	void SetPoseListener(PoseListener* listener) { _poseListener = listener; }

private:
	friend class Component;
	friend class Scene;
	friend class Template;
	friend class TemplateReader;
	friend class World;

	struct Pose {
		Vector3 position;
		Quaternion rotation;
		Vector3 scale = Vector3::One;
	};

	SceneObject(std::string_view name, bool isTemplate);
	~SceneObject() override;

	template <class T>
	void Collect(std::vector<Ref<T>>& found) const {
		for (Component* component : _components) {
			if (T* one = dynamic_cast<T*>(component)) found.push_back(one);
		}
	}
	template <class T>
	void CollectBelow(std::vector<Ref<T>>& found) const {
		Collect(found);
		for (SceneObject* child : _children) child->CollectBelow(found);
	}

	const Pose& WorldPose() const {
		if (_poseChanged) UpdatePose();
		return _pose;
	}
	void UpdatePose() const;
	void MarkPose();
	void Attach(SceneObject* parent, Scene* scene);
	void Detach();
	std::vector<SceneObject*>& Siblings() const;
	void UpdateActive();
	void MarkActive(bool active, std::vector<Ref<Component>>& changed);

	// Copies without a parent and a scene. References between the originals become references between the copies.
	static std::vector<SceneObject*> CopyAll(const std::vector<SceneObject*>& originals, bool asTemplates,
											 Copier* copier);
	using Twins = std::vector<std::pair<const Component*, Component*>>;
	SceneObject* CopyTree(bool asTemplate, Twins& components, Copier& copier) const;

	std::string _name;
	std::string _tag;
	SceneObject* _parent = nullptr;
	Scene* _scene = nullptr; // only set for a root object
	std::vector<SceneObject*> _children;
	std::vector<Component*> _components;
	Vector3 _localPosition;
	Quaternion _localRotation;
	Vector3 _localScale = Vector3::One;
	mutable Pose _pose;
	PoseListener* _poseListener = nullptr;
	int _id;
	int _layer = 0;
	mutable bool _poseChanged = true;
	bool _activeSelf = true;
	bool _active = false;
	bool _template;
	bool _doomed = false;
	bool _ending = false;
};
