#pragma once

#include "engine/base/Object.h"
#include "engine/base/Task.h"

#include <string_view>
#include <vector>

class Collider;
class ComponentType;
struct Field;
struct Operation;
class Publisher;
class SceneObject;

// A task that belongs to a component and ends with it.
class Routine : public Object {
public:
	explicit Routine(Task<> task) : _task(std::move(task)) {}
	bool IsRunning() const { return !_task.IsDone(); }
	void Stop() { _task.Stop(); }

private:
	Task<> _task;
};

// Something that a scene object can do. The engine calls it at its turns: override
// what you need, publicly. Components take their turns in the order of their
// creation. A turn that throws is logged, and everyone else's go on.
class Component : public Object {
public:
	// Once, inside the call that makes the object, or when the object first becomes active.
	virtual void OnCreate() {}
	virtual void OnEnable() {}
	// Once, before the first update.
	virtual void OnStart() {}
	virtual void OnFixedUpdate() {}
	virtual void OnUpdate() {}
	virtual void OnLateUpdate() {}
	virtual void OnDisable() {}
	virtual void OnDestroy() {}

	// The object has another parent now, or none. Also called while it is hidden, and for a new
	// copy.
	virtual void OnParentChanged() {}

	// Called on both objects. Exits are also reported when a collider is disabled or destroyed.
	virtual void OnTriggerEnter(Ref<Collider> other) {}
	virtual void OnTriggerExit(Ref<Collider> other) {}
	virtual void OnCollisionEnter(Ref<Collider> other) {}
	virtual void OnCollisionExit(Ref<Collider> other) {}

	// The object whose component this is; throws once it is gone.
	SceneObject& Host() const;

	bool IsEnabled() const { return _enabled; }
	void SetEnabled(bool enabled);
	bool IsActiveAndEnabled() const;

	// Removes this component alone, at the end of the frame or at once.
	void Destroy();
	void DestroyNow();

	// Lets a task end with this component. Hiding the object doesn't stop it.
	Ref<Routine> StartRoutine(Task<> task);
	void StopRoutines();

	const ComponentType& Type() const { return *_type; }
	std::string Describe() const override;

	// The fields that content may fill; see Publish.h.
	static void Publish(Publisher&) {}

protected:
	Component() = default;
	~Component() override;

private:
	friend class ComponentType;
	friend class SceneObject;
	friend class Simulation; // tells of triggers and collisions
	friend class TemplateReader;
	friend class World;

	SceneObject* _host = nullptr;
	const ComponentType* _type = nullptr;
	std::uint64_t _order = 0; // grows with each component that is created
	std::vector<Routine*> _routines;
	bool _enabled = true;
	bool _created = false; // OnCreate has been called
	bool _on = false;      // OnEnable has been called, and OnDisable not since
	bool _started = false;
	bool _doomed = false;
	bool _ending = false;
};

// The description of a component class: how to create one, its update phases and its published fields.
class ComponentType {
public:
	enum Turns : std::uint8_t { FixedUpdate = 1, Update = 2, LateUpdate = 4 };

	template <class T>
	static const ComponentType& Of() {
		static const ComponentType type(
			__PRETTY_FUNCTION__, TurnsOf<T>(), requires { T::StandsSeveralTimes; },
			[] { return static_cast<Component*>(new T); }, &T::Publish);
		return type;
	}

	// Finds a class by its name in content; null for an unknown one.
	static const ComponentType* Find(std::string_view name);
	static std::vector<const ComponentType*> All();

	std::string_view Name() const { return _name; }
	const std::vector<Field>& Fields() const;
	const std::vector<Operation>& Operations() const;
	// Whether content that names the class twice on an object makes two components, instead of changing the
	// first. Set by a constant of that name in the class.
	bool StandsSeveralTimes() const { return _standsSeveralTimes; }
	Component* Make() const;

	ComponentType(const ComponentType&) = delete;

private:
	friend class ComponentRegistration;
	friend class World;

	const Publisher& Published() const;
	ComponentType(std::string_view function, int turns, bool standsSeveralTimes, Component* (*make)(),
				  void (*publish)(Publisher&));
	~ComponentType();

	template <class T>
	static constexpr int TurnsOf() {
		// A class that doesn't override an update function is not called for that phase.
		return (std::is_same_v<decltype(&T::OnFixedUpdate), void (Component::*)()> ? 0 : FixedUpdate) |
			   (std::is_same_v<decltype(&T::OnUpdate), void (Component::*)()> ? 0 : Update) |
			   (std::is_same_v<decltype(&T::OnLateUpdate), void (Component::*)()> ? 0 : LateUpdate);
	}

	std::string _name;
	int _turns;
	bool _standsSeveralTimes;
	Component* (*_make)();
	void (*_publish)(Publisher&);
	mutable std::unique_ptr<Publisher> _published;
};
