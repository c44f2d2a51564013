#pragma once

#include "game/core/update/FailureLog.h"
#include "game/core/update/SingletonBehaviour.h"

#include <array>
#include <vector>

namespace Kestle {

// Calls all managers in the three phases of each frame, by priority and then in the order of creation.
// It skips those that the update lock stops. It is the first manager that is created.
class SingletonUpdateRoot : public SingletonBehaviour<SingletonUpdateRoot> {
public:
	void Init();

	// The manager is called from the next frame on.
	void RegisterSingletonInstance(ISingletonBehaviourUpdate& instance);

	// While anything is locked, only managers run whose type has a locked bit, or that always run.
	void LockUpdate(ValidUpdateType type) { _lockUpdateType = _lockUpdateType | type; }
	void UnlockUpdate(ValidUpdateType type) { _lockUpdateType = _lockUpdateType & ~type; }
	void ResetLockUpdate() { _lockUpdateType = ValidUpdateType::Default; }

	void OnCreate() override {} // it must not register with itself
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
	// New managers, which are added at the end of the late phase.
	std::vector<Ref<ISingletonBehaviourUpdate>> _tempCachedBehaviours;
	ValidUpdateType _lockUpdateType = ValidUpdateType::Default;
	bool _init = false;
	FailureLog _failures;
};

} // namespace Kestle
