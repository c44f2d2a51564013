#pragma once

#include "game/core/update/SingletonBehaviour.h"

namespace ui {

// Shows how happy the villages are.
// Stand-in: nothing measures that.
class HappinessViewManager : public SingletonBehaviour<HappinessViewManager> {
public:
	void Initialize() {}

	void SetUpdatePriority() override;
	void SetUpdateType() override;
};

} // namespace ui
