#pragma once

namespace Kestle {

// The list in which a manager is called in one phase of the frame; within a list, the order is that of creation.
enum class UpdatePriority : int { MostHigh = 0, High = 1, Normal = 2, InValid = 3 };

// Under which locks of the update root a manager still runs; the lock is a mask of the same bits.
enum class ValidUpdateType : int { Default = 0, Event = 1, OpenMenu = 2, Debug = 128, All = 256 };

constexpr ValidUpdateType operator|(ValidUpdateType a, ValidUpdateType b) { return ValidUpdateType(int(a) | int(b)); }
constexpr ValidUpdateType operator&(ValidUpdateType a, ValidUpdateType b) { return ValidUpdateType(int(a) & int(b)); }
constexpr ValidUpdateType operator~(ValidUpdateType a) { return ValidUpdateType(~int(a)); }

// The interface through which the update root calls a manager.
class ISingletonBehaviourUpdate {
public:
	virtual void ExternalUpdate(float dt) = 0;
	virtual void ExternalFixedUpdate(float dt) = 0;
	virtual void ExternalLateUpdate(float dt) = 0;

	virtual ValidUpdateType m_ValidUpdateType() const = 0;
	virtual UpdatePriority m_UpdatePriority() const = 0;
	virtual UpdatePriority m_FixedUpdatePriority() const = 0;
	virtual UpdatePriority m_LateUpdatePriority() const = 0;

protected:
	~ISingletonBehaviourUpdate() = default;
};

// Registers a manager with the update root. SingletonBehaviour calls this when it is created.
void RegisterWithUpdateRoot(ISingletonBehaviourUpdate& manager);

} // namespace Kestle
