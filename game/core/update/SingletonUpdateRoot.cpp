/*
 * Calls the managers in three phases, each with its own lists by priority. A new manager waits in
 * a temporary list and joins the others after the late walk, so registering from inside a callee
 * leaves the lists that Walk iterates over untouched. Its priorities are read when it joins, its
 * lock type before each call.
 */
#include "game/core/update/SingletonUpdateRoot.h"

#include "engine/base/Time.h"
#include "engine/world/Publish.h"

namespace Kestle {

COMPONENT(SingletonUpdateRoot)

void SingletonUpdateRoot::Init() {
	// OnCreate does nothing here, so this check is what makes a second root remove itself.
	if (_init || !CheckInstance()) return;
	for (PriorityLists* lists : {&_updateBehaviours, &_fixedUpdateBehaviours, &_lateUpdateBehaviours}) {
		for (auto& list : *lists) list.reserve(CAPACITY);
	}
	_tempCachedBehaviours.reserve(30);
	_lockUpdateType = ValidUpdateType::Default;
	_init = true;
}

void SingletonUpdateRoot::RegisterSingletonInstance(ISingletonBehaviourUpdate& instance) {
	_tempCachedBehaviours.push_back(&instance);
}

void SingletonUpdateRoot::RegisterTask(ISingletonBehaviourUpdate& instance) {
	auto join = [&](PriorityLists& lists, UpdatePriority priority) {
		// InValid is 3, one past the last list, and keeps the manager out of this phase.
		if (priority >= UpdatePriority::InValid) return;
		auto& list = lists[std::size_t(priority)];
		std::erase_if(list, [](const auto& manager) { return !manager; }); // managers of unloaded scenes
		list.push_back(&instance);
	};
	join(_updateBehaviours, instance.m_UpdatePriority());
	join(_fixedUpdateBehaviours, instance.m_FixedUpdatePriority());
	join(_lateUpdateBehaviours, instance.m_LateUpdatePriority());
}

bool SingletonUpdateRoot::CheckUpdateType(ValidUpdateType type) const {
	// With Event and OpenMenu locked the mask is 3: an Event manager (1 & 3 = 1) runs, a Default
	// one (0) doesn't. All is 256 and shares no bit with that mask, hence its own test.
	return type == ValidUpdateType::All || _lockUpdateType == ValidUpdateType::Default ||
		   (type & _lockUpdateType) != ValidUpdateType::Default;
}

void SingletonUpdateRoot::Walk(const PriorityLists& lists, void (ISingletonBehaviourUpdate::*call)(float)) {
	float dt = Time::Delta();
	for (const auto& list : lists) {
		for (const auto& manager : list) {
			// Tested for each manager in turn, as one called earlier in the same phase may have
			// destroyed this one or changed the lock.
			if (!manager || !CheckUpdateType(manager->m_ValidUpdateType())) continue;
			try {
				((*manager).*call)(dt);
			} catch (...) {
				_failures.LogCaught(dynamic_cast<const Object*>(manager.Get()));
			}
		}
	}
}

void SingletonUpdateRoot::OnUpdate() { Walk(_updateBehaviours, &ISingletonBehaviourUpdate::ExternalUpdate); }

void SingletonUpdateRoot::OnFixedUpdate() {
	Walk(_fixedUpdateBehaviours, &ISingletonBehaviourUpdate::ExternalFixedUpdate);
}

void SingletonUpdateRoot::OnLateUpdate() {
	Walk(_lateUpdateBehaviours, &ISingletonBehaviourUpdate::ExternalLateUpdate);

	for (const auto& manager : _tempCachedBehaviours) {
		if (manager) RegisterTask(*manager);
	}
	_tempCachedBehaviours.clear();
}

void RegisterWithUpdateRoot(ISingletonBehaviourUpdate& manager) {
	SingletonUpdateRoot::Instance()->RegisterSingletonInstance(manager);
}

} // namespace Kestle
