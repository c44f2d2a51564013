/*
 * Takes components through their life and calls them in each pass of the frame. TurnOn creates and
 * enables a component, RunStarts starts it and lets it join the passes its type asks for, and
 * TurnOff takes it out again. Destruction first runs the callbacks of a whole tree and then
 * deletes it. The lists behind this are shared in one State, and callbacks may change them at any
 * time, so loops work on swapped-out lists or by index. Errors in callbacks are logged, and the
 * other components go on.
 */
#include "engine/world/World.h"

#include "engine/base/Notice.h"
#include "engine/base/Time.h"
#include "engine/world/Publish.h"

#include <algorithm>

namespace {

// Given out at the first TurnOn, so a component that is enabled again returns to its old place.
std::uint64_t lastOrder = 0;

// The components that are called in one pass of the frame, in the order of their creation.
class Turns {
public:
	// Waits for the next Run, so a component that joins during a pass isn't called in it, and
	// _members doesn't move under the loop.
	void Join(Component& component, std::uint64_t order) { _joining.push_back({order, &component}); }

	void Leave(Component& component, std::uint64_t order) {
		auto found = std::lower_bound(_members.begin(), _members.end(), order, IsBefore);
		if (found != _members.end() && found->component == &component) {
			// Only emptied, because Run may be going through the list by index. The order stays in
			// the entry, so the binary search still works.
			found->component = nullptr;
			_gaps++;
		}
		std::erase_if(_joining, [&](const Member& member) { return member.component == &component; });
	}

	template <class Call>
	void Run(Call call) {
		Admit();
		std::size_t i = 0;
		const std::size_t count = _members.size();
		while (i < count) {
			// The try stands around the loop and not each call. If the component at index 2 of 5
			// throws, it is logged and a new round goes on at 3.
			try {
				for (; i < count; i++) {
					if (Component* component = _members[i].component) call(*component);
				}
			} catch (...) {
				Component* failed = _members[i++].component;
				LogCaughtError(failed ? failed->Describe().c_str() : "a component that is gone");
			}
		}
	}

	void Clear() {
		_members.clear();
		_joining.clear();
		_gaps = 0;
	}

private:
	struct Member {
		std::uint64_t order;
		Component* component; // null after Leave, until the next run
	};
	static bool IsBefore(const Member& member, std::uint64_t order) { return member.order < order; }

	// Empty entries go first; otherwise a component that left and came back would have two entries
	// of the same order, and Leave might find the empty one. Then only the newcomers are sorted
	// and merged in: 7 and 3 into 2, 5, 9 gives 2, 3, 5, 7, 9.
	void Admit() {
		if (_gaps > 0) {
			std::erase_if(_members, [](const Member& member) { return !member.component; });
			_gaps = 0;
		}
		if (_joining.empty()) return;
		auto earlier = [](const Member& a, const Member& b) { return a.order < b.order; };
		std::sort(_joining.begin(), _joining.end(), earlier);
		std::size_t old = _members.size();
		_members.insert(_members.end(), _joining.begin(), _joining.end());
		std::inplace_merge(_members.begin(), _members.begin() + old, _members.end(), earlier);
		_joining.clear();
	}

	std::vector<Member> _members;
	std::vector<Member> _joining;
	std::size_t _gaps = 0;
};

struct State {
	Turns turns[3]; // indexed by World::Pass
	std::vector<Delegate<void()>> posted[3];
	std::vector<Ref<Component>> starting;
	std::vector<Ref<Object>> doomed;
};
State& Now() {
	// Never deleted, so it can still be used while static objects are destroyed at exit.
	static State& state = *new State;
	return state;
}

constexpr int turnOf[] = {ComponentType::FixedUpdate, ComponentType::Update, ComponentType::LateUpdate};

template <class Call>
bool Guard(Component& component, Call call) {
	try {
		call();
		return true;
	} catch (...) {
		LogCaughtError(component.Describe().c_str());
		return false;
	}
}

}

// Callbacks may disable or destroy the component, so `self` and the flags are checked again after
// each. OnCreate runs once, even for a disabled component. One that hasn't started waits for
// RunStarts before it joins the passes.
void World::TurnOn(Component& component) {
	if (component._ending) return; // it is being destroyed, and OnDisable wouldn't be called
	Ref<Component> self = &component;
	if (!component._created) {
		component._created = true;
		component._order = ++lastOrder;
		// A component whose OnCreate has failed stays disabled.
		if (!Guard(component, [&] { component.OnCreate(); }) && self) component._enabled = false;
	}
	if (!self || component._on || !component.IsActiveAndEnabled()) return;
	component._on = true;
	Guard(component, [&] { component.OnEnable(); });
	if (!self || !component._on) return;
	if (component._started) {
		Join(component);
	} else {
		Now().starting.push_back(self);
	}
}

// Leaves the passes before OnDisable is called. A component that hasn't started is in none of
// them, and RunStarts skips it while it is off.
void World::TurnOff(Component& component) {
	if (!component._on) return;
	component._on = false;
	if (component._started) {
		for (int pass = 0; pass < 3; pass++) {
			if (component._type->_turns & turnOf[pass]) Now().turns[pass].Leave(component, component._order);
		}
	}
	Guard(component, [&] { component.OnDisable(); });
}

void World::Join(Component& component) {
	for (int pass = 0; pass < 3; pass++) {
		if (component._type->_turns & turnOf[pass]) Now().turns[pass].Join(component, component._order);
	}
}

void World::RunStarts() {
	// Components that OnStart turns on go into the new list and wait for the next RunStarts.
	std::vector<Ref<Component>> starting = std::exchange(Now().starting, {});
	for (const Ref<Component>& component : starting) {
		// A component that was disabled and enabled again is in the list twice.
		if (!component || !component->_on || component->_started) continue;
		component->_started = true;
		Guard(*component, [&] { component->OnStart(); });
		// Also after an OnStart that threw, which isn't tried again.
		if (component && component->_on) Join(*component);
	}
}

void World::RunPass(Pass pass) {
	Turns& turns = Now().turns[int(pass)];
	switch (pass) {
	case Pass::FixedUpdate:
		turns.Run([](Component& component) { component.OnFixedUpdate(); });
		break;
	case Pass::Update:
		turns.Run([](Component& component) { component.OnUpdate(); });
		break;
	case Pass::LateUpdate:
		turns.Run([](Component& component) { component.OnLateUpdate(); });
		break;
	}
	auto& posted = Now().posted[int(pass)];
	if (posted.empty()) return;
	// Swapped out first, so a call that posts to the same pass again runs in the next one and
	// can't keep this loop going.
	for (const Delegate<void()>& call : std::exchange(posted, {})) {
		try {
			call();
		} catch (...) {
			LogCaughtError("a posted call");
		}
	}
}

void World::Post(Pass pass, Delegate<void()> call) { Now().posted[int(pass)].push_back(std::move(call)); }

void World::Doom(Object& object) { Now().doomed.push_back(&object); }

void World::RemoveDoomed() {
	// Callbacks may destroy more.
	while (!Now().doomed.empty()) {
		// An object that was destroyed directly after it was queued is null here and matches none
		// of the casts.
		for (const Ref<Object>& object : std::exchange(Now().doomed, {})) {
			if (auto* component = dynamic_cast<Component*>(object.Get())) {
				Destroy(*component);
			} else if (auto* sceneObject = dynamic_cast<SceneObject*>(object.Get())) {
				Destroy(*sceneObject);
			} else if (auto* scene = dynamic_cast<Scene*>(object.Get())) {
				scene->Remove();
			}
		}
	}
}

void World::Destroy(Component& component) {
	if (!component._host || component._ending) return;
	End(component);
	std::erase(component._host->_components, &component);
	Free(component);
}

// The mark comes first: it keeps callbacks from turning the component on again or destroying it a
// second time. One that was never created gets no OnDestroy.
void World::End(Component& component) {
	component._ending = true;
	TurnOff(component);
	component.StopRoutines();
	if (component._created) Guard(component, [&] { component.OnDestroy(); });
}

void World::Free(Component& component) {
	component._host = nullptr;
	Object::Delete(&component);
}

// The callbacks run while the tree is whole and still in its scene; only then is it taken out and
// deleted.
void World::Destroy(SceneObject& object) {
	if (object._ending) return;
	EndBelow(object);
	object.Detach();
	FreeBelow(object);
}

void World::EndBelow(SceneObject& object) {
	object._ending = true;
	// By index, because OnDestroy may add or remove components.
	for (std::size_t i = 0; i < object._components.size(); i++) {
		if (!object._components[i]->_ending) End(*object._components[i]);
	}
	for (std::size_t i = 0; i < object._children.size(); i++) {
		if (!object._children[i]->_ending) EndBelow(*object._children[i]);
	}
}

// Deletes from the bottom up, and empties each list before its members go.
void World::FreeBelow(SceneObject& object) {
	for (SceneObject* child : std::exchange(object._children, {})) FreeBelow(*child);
	for (Component* component : std::exchange(object._components, {})) Free(*component);
	Object::Delete(&object);
}

// The visitor ends the whole search by returning true. It must not change the hierarchy, because
// the loops run over the live lists. An Active search leaves out all below an inactive object, but
// still visits disabled components.
void World::Walk(Search search, void* visitor, bool (*visit)(void*, Component&)) {
	auto walk = [&](auto& self, SceneObject& object) -> bool {
		if (search == Search::Active && !object.IsActive()) return false;
		for (Component* component : object._components) {
			if (visit(visitor, *component)) return true;
		}
		for (SceneObject* child : object._children) {
			if (self(self, *child)) return true;
		}
		return false;
	};
	for (const Ref<Scene>& scene : ScenesAndKept()) {
		for (SceneObject* root : scene->Roots()) {
			if (walk(walk, *root)) return;
		}
	}
}

template <class Test>
Ref<SceneObject> World::FindWhere(Test test) {
	auto find = [&](auto& self, SceneObject& object) -> SceneObject* {
		if (!object.IsActive()) return nullptr;
		if (test(object)) return &object;
		for (SceneObject* child : object.Children()) {
			if (SceneObject* found = self(self, *child)) return found;
		}
		return nullptr;
	};
	for (const Ref<Scene>& scene : ScenesAndKept()) {
		for (SceneObject* root : scene->Roots()) {
			if (SceneObject* found = find(find, *root)) return found;
		}
	}
	return nullptr;
}

Ref<SceneObject> World::FindObject(std::string_view name) {
	return FindWhere([&](const SceneObject& object) { return object.Name() == name; });
}

Ref<SceneObject> World::FindWithTag(std::string_view tag) {
	return FindWhere([&](const SceneObject& object) { return object.Tag() == tag; });
}

std::vector<Ref<Scene>> World::ScenesAndKept() {
	std::vector<Ref<Scene>> scenes = Scene::Loaded();
	scenes.push_back(&KeptScene());
	return scenes;
}

void World::Clear() {
	for (const Ref<Scene>& scene : ScenesAndKept()) scene->Empty();
	RemoveDoomed();
	Scene::Reset();
	// The lists are cleared last, because callbacks of the objects that go may still post calls or
	// queue components.
	State& state = Now();
	state.doomed.clear();
	for (Turns& turns : state.turns) turns.Clear();
	for (auto& posted : state.posted) posted.clear();
	state.starting.clear();
}
