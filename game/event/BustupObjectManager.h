#pragma once

#include "game/core/SingletonBehaviour.h"

// Shows the portraits of those who talk.
class BustupObjectManager : public SingletonBehaviour<BustupObjectManager> {
public:
	void SetUpdatePriority() override;
};
