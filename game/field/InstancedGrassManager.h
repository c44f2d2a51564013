#pragma once

#include "game/core/update/SingletonBehaviour.h"

namespace grass {

// Draws the grass of the field and cuts it.
// Stand-in: there is none.
class InstancedGrassManager : public SingletonBehaviour<InstancedGrassManager> {
public:
	void SetUpdatePriority() override;
	void SetUpdateType() override;
};

} // namespace grass
