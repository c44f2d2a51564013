/*
 * Two groups that switch their targets on and off from ExternalUpdate, once OnStart has registered
 * them for it. The first sets its targets anew on each update, from their distance alone. The
 * second remembers what it last saw of each target and acts on a difference. Switch sets all
 * targets of a group directly, and while the group is off its updates switch none.
 */
#include "game/environment/scenery/ObjectCullingGroup.h"

#include "engine/picture/Camera.h"
#include "engine/world/Publish.h"

COMPONENT(ObjectCullingGroup)
COMPONENT(WindowCullingGroup)

namespace {

void ShowAll(const std::vector<Ref<SceneObject>>& targets, bool show) {
	for (const Ref<SceneObject>& target : targets) {
		if (target) target->SetActive(show);
	}
}

}

// By distance

void ObjectCullingGroup::Publish(Publisher& fields) {
	fields.Required("targets", &ObjectCullingGroup::targets);
	fields.Optional("visibleDistance", &ObjectCullingGroup::visibleDistance);
}

void ObjectCullingGroup::OnStart() {
	RegisterUpdater();
	ActivateUpdate();
}

void ObjectCullingGroup::Switch(bool active) {
	isActive = active;
	ShowAll(targets, active);
}

void ObjectCullingGroup::ExternalUpdate() {
	const Ref<Camera> camera = Camera::Main();
	// Without the check of isActive, the next update would bring near targets back after Disable.
	if (!camera || !isActive) return;
	const Vector3 eye = camera->Host().Position();
	for (const Ref<SceneObject>& target : targets) {
		// Comparing squares spares the root: with 40, a target shows below 1600.
		if (target) target->SetActive((target->Position() - eye).SqrLength() < visibleDistance * visibleDistance);
	}
}

// By sight and distance

void WindowCullingGroup::Publish(Publisher& fields) {
	fields.Required("targets", &WindowCullingGroup::targets);
	fields.Optional("visibleDistance1", &WindowCullingGroup::visibleDistance1);
	fields.Optional("visibleDistance2", &WindowCullingGroup::visibleDistance2);
	fields.Optional("cameraCullingRadius", &WindowCullingGroup::cameraCullingRadius);
}

void WindowCullingGroup::OnStart() {
	// A new entry has band -1, which no update yields, so the first update counts as a change for
	// each target.
	_sights.resize(targets.size());
	RegisterUpdater();
	ActivateUpdate();
}

void WindowCullingGroup::Switch(bool active) {
	_isEnable = active;
	cullingFlag = !active;
	ShowAll(targets, active);
}

void WindowCullingGroup::ExternalUpdate() {
	const Ref<Camera> camera = Camera::Main();
	if (!camera) return;
	for (std::size_t i = 0; i < targets.size(); i++) {
		if (!targets[i]) continue;
		const Vector3 at = targets[i]->Position();
		// With a radius of 1.5 and limits of 40 and 45, a target 42 away counts as 40.5, which
		// gives 1 + 1 + 0, band 2.
		const float distance = Distance(at, camera->Host().Position()) - cameraCullingRadius;
		const Sight sight = {camera->Sees({at, Vector3::One * cameraCullingRadius}),
							 1 + (distance > visibleDistance1) + (distance > visibleDistance2)};
		// The sight is stored even while the group is off, so after Enable only new differences
		// count.
		if (std::exchange(_sights[i], sight) != sight && _isEnable) OnStateChanged(*targets[i], sight);
	}
}

void WindowCullingGroup::OnStateChanged(SceneObject& target, Sight sight) {
	const bool isFar = sight.band >= 2;
	const bool hasCrossed = std::exchange(cullingFlag, isFar) != isFar;
	target.SetActive(hasCrossed ? !isFar : sight.isVisible);
}
