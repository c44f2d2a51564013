/*
 * Switches components on and off, ends them and looks after the routines they have started.
 * SetEnabled records the flag first and tells World only while the host is active, so a component
 * of a hidden object merely remembers its setting.
 */
#include "engine/world/Component.h"

#include "engine/world/Publish.h"
#include "engine/world/World.h"

#include <algorithm>

void Component::SetEnabled(bool enabled) {
	if (_enabled == enabled) return;
	_enabled = enabled;
	if (!_host || !_host->IsActive()) return;
	if (enabled)
		World::TurnOn(*this);
	else
		World::TurnOff(*this);
}

bool Component::IsActiveAndEnabled() const { return _enabled && _host && _host->IsActive(); }

SceneObject& Component::Host() const {
	if (!_host) ThrowNone(__PRETTY_FUNCTION__);
	return *_host;
}

void Component::Destroy() {
	if (_doomed || !_host) return;
	_doomed = true;
	World::Doom(*this);
}

void Component::DestroyNow() { World::Destroy(*this); }

Ref<Routine> Component::StartRoutine(Task<> task) {
	// Ended routines are deleted here, when the next one starts, so the list doesn't grow with
	// each call.
	std::erase_if(_routines, [](Routine* routine) {
		if (routine->IsRunning()) return false;
		Object::Delete(routine);
		return true;
	});
	if (task.IsDone()) task.Forget(); // logs its error if it failed before its first wait
	task.Supervise();
	_routines.push_back(new Routine(std::move(task)));
	return _routines.back();
}

void Component::StopRoutines() {
	// The list is emptied before the loop, so a routine that is started during a Stop goes into a
	// new list, not the one being walked.
	for (Routine* routine : std::exchange(_routines, {})) {
		routine->Stop();
		Object::Delete(routine);
	}
}

std::string Component::Describe() const {
	return _host ? std::string(_type->Name()) + " of " + _host->Path() : "a destroyed " + std::string(_type->Name());
}

Component::~Component() = default;
