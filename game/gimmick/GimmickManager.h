#pragma once

#include "game/core/update/SingletonBehaviour.h"

namespace gimmick {

// Looks after everything on the field that the player can touch, pick or set off.
// Stand-in: there is nothing of the kind.
class GimmickManager : public SingletonBehaviour<GimmickManager> {
public:
	// Lets villagers find their places anew.
	void RefreshNpcPlacementCondition() {}
	void GoTitle() {}

	void SetUpdateType() override;
};

} // namespace gimmick
