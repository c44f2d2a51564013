#pragma once

#include "game/core/update/SingletonBehaviour.h"

// Counts the grass that one stroke of the sickle cuts.
// Stand-in: nobody cuts any.
class GrassCutActionController : public SingletonBehaviour<GrassCutActionController> {
public:
	void SetUpdatePriority() override;
};
