/*
 * Ties a component to the common updater through the index that registration returns.
 * RegisterUpdater has to come before the Activate calls, because the updater ignores flags for
 * index -1.
 */
#include "game/core/update/CommonUpdateBehaviour.h"

#include "game/core/update/CommonUpdater.h"

namespace util {

void CommonUpdateBehaviour::OnDestroy() {
	// The updater may already be gone when the component is destroyed.
	if (CommonUpdater::ExistsInstance()) CommonUpdater::Instance()->UnRegisterbehaviour(_updateIndex);
}

void CommonUpdateBehaviour::RegisterUpdater() {
	if (_updateIndex == -1) _updateIndex = CommonUpdater::Instance()->Registerbehaviour(*this);
}

void CommonUpdateBehaviour::ActivateUpdate() {
	CommonUpdater::Instance()->RegisterUpdateFlag(_updateIndex, CommonUpdater::UpdateType::Update);
}

void CommonUpdateBehaviour::ActivateLateUpdate() {
	CommonUpdater::Instance()->RegisterUpdateFlag(_updateIndex, CommonUpdater::UpdateType::Late);
}

void CommonUpdateBehaviour::ActivateFixedUpdate() {
	CommonUpdater::Instance()->RegisterUpdateFlag(_updateIndex, CommonUpdater::UpdateType::Fixed);
}

} // namespace util
