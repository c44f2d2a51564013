#pragma once

#include "game/core/SingletonBehaviour.h"

// Counts the grass that one stroke of the sickle cuts.
class GrassCutActionController : public SingletonBehaviour<GrassCutActionController> {
public:
	void SetUpdatePriority() override;
};
