#pragma once

#include "engine/world/Component.h"
#include "game/core/update/ICommonUpdateBehaviour.h"

namespace util {

// Base of components that the common updater drives. They register when they start and
// switch on the phases that they override.
class CommonUpdateBehaviour : public Component, public ICommonUpdateBehaviour {
public:
	void ExternalUpdate() override {}
	void ExternalLateUpdate() override {}
	void ExternalFixedUpdate() override {}

	void OnDestroy() override;

protected:
	void RegisterUpdater();
	void ActivateUpdate();
	void ActivateLateUpdate();
	void ActivateFixedUpdate();

private:
	int _updateIndex = -1; // -1: not registered
};

} // namespace util
