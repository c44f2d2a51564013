#pragma once

#include "game/core/update/FailureLog.h"
#include "game/core/update/SingletonBehaviour.h"

#include <array>
#include <vector>

namespace Kestle {

// Drives the managers: forwards the engine's three calls a frame to them, by priority and
// then by age, and skips those that the update lock stops. Start-up makes it first of all.
class SingletonUpdateRoot : public SingletonBehaviour<SingletonUpdateRoot> {
public:
	void Init();

	// The manager is called from the first phase after the end of this frame's late phase.
	void RegisterSingletonInstance(ISingletonBehaviourUpdate& instance);

	// While anything is locked, only managers run whose type has a locked bit, or that always run.
	void LockUpdate(ValidUpdateType type) { _lockUpdateType = _lockUpdateType | type; }
	void UnlockUpdate(ValidUpdateType type) { _lockUpdateType = _lockUpdateType & ~type; }
	void ResetLockUpdate() { _lockUpdateType = ValidUpdateType::Default; }

	void OnCreate() override {} // it doesn't drive itself
	void OnUpdate() override;
	void OnFixedUpdate() override;
	void OnLateUpdate() override;

private:
	static constexpr int PRIORITY_COUNT = 3;
	static constexpr int CAPACITY = 100;
	using PriorityLists = std::array<std::vector<Ref<ISingletonBehaviourUpdate>>, PRIORITY_COUNT>;

	void RegisterTask(ISingletonBehaviourUpdate& instance);
	bool CheckUpdateType(ValidUpdateType type) const;
	void Walk(const PriorityLists& lists, void (ISingletonBehaviourUpdate::*call)(float));

	PriorityLists _updateBehaviours;
	PriorityLists _fixedUpdateBehaviours;
	PriorityLists _lateUpdateBehaviours;
	std::vector<Ref<ISingletonBehaviourUpdate>> _tempCachedBehaviours; // join at the end of the late phase
	ValidUpdateType _lockUpdateType = ValidUpdateType::Default;
	bool _init = false;
	FailureLog _failures;
};

} // namespace Kestle
