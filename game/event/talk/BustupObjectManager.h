#pragma once

#include "game/core/update/SingletonBehaviour.h"

// Shows the portraits of those who talk.
// Stand-in: there are no portraits.
class BustupObjectManager : public SingletonBehaviour<BustupObjectManager> {
public:
	void SetUpdatePriority() override;
};
