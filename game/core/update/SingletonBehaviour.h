#pragma once

#include "engine/world/Component.h"
#include "engine/world/World.h"
#include "game/core/update/ISingletonBehaviourUpdate.h"

// Base of every manager: the one object of its class, found through Instance(). The
// engine never calls a manager each frame; the update root does, in the phases that
// the manager declares:
//
//	class LuaManager : public SingletonBehaviour<LuaManager> {
//		void ExternalUpdate(float dt) override;
//		void SetUpdatePriority() override {
//			SetPriorities(UpdatePriority::Normal, UpdatePriority::InValid, UpdatePriority::InValid);
//		}
//		void SetUpdateType() override { SetValidUpdateType(ValidUpdateType::Event); }
//	};
template <class T>
class SingletonBehaviour : public Component, public Kestle::ISingletonBehaviourUpdate {
public:
	using UpdatePriority = Kestle::UpdatePriority;
	using ValidUpdateType = Kestle::ValidUpdateType;

	// The manager; none when no active object has one.
	static Ref<T> Instance() {
		if (!instance) instance = World::Find<T>();
		return instance;
	}
	static bool ExistsInstance() { return bool(instance); }

	// An override calls this first. A second manager of a class removes itself.
	void OnCreate() override {
		if (!CheckInstance()) return;
		SetUpdatePriority();
		SetUpdateType();
		Kestle::RegisterWithUpdateRoot(*this);
	}

	void ExternalUpdate(float dt) override {}
	void ExternalFixedUpdate(float dt) override {}
	void ExternalLateUpdate(float dt) override {}

	// Override these to set the phases in which the manager is called, and the locks under which it still runs.
	virtual void SetUpdatePriority() {
		SetPriorities(UpdatePriority::Normal, UpdatePriority::Normal, UpdatePriority::Normal);
	}
	virtual void SetUpdateType() { SetValidUpdateType(ValidUpdateType::Default); }

	ValidUpdateType m_ValidUpdateType() const final { return _validUpdateType; }
	UpdatePriority m_UpdatePriority() const final { return _updatePriority; }
	UpdatePriority m_FixedUpdatePriority() const final { return _fixedUpdatePriority; }
	UpdatePriority m_LateUpdatePriority() const final { return _lateUpdatePriority; }

protected:
	void InvalidAllUpdate() {
		SetPriorities(UpdatePriority::InValid, UpdatePriority::InValid, UpdatePriority::InValid);
	}
	void SetPriorities(UpdatePriority update, UpdatePriority fixed, UpdatePriority late) {
		_updatePriority = update;
		_fixedUpdatePriority = fixed;
		_lateUpdatePriority = late;
	}
	void SetValidUpdateType(ValidUpdateType type) { _validUpdateType = type; }

	// False for the second object of a class, which is removed.
	bool CheckInstance() {
		if (!instance) instance = static_cast<T*>(this);
		if (instance == static_cast<T*>(this)) return true;
		Destroy();
		return false;
	}

private:
	static inline Ref<T> instance;

	ValidUpdateType _validUpdateType = ValidUpdateType::Default;
	UpdatePriority _updatePriority = UpdatePriority::InValid;
	UpdatePriority _fixedUpdatePriority = UpdatePriority::InValid;
	UpdatePriority _lateUpdatePriority = UpdatePriority::InValid;
};
