#pragma once

#include "game/core/update/SingletonBehaviour.h"

// Moves things between the bag and the shelves at home.
// Stand-in: it can't be opened.
class StorageController : public SingletonBehaviour<StorageController> {
public:
	void Open(int category) {}

	bool IsClose() const { return true; }

	void SetUpdatePriority() override;
	void SetUpdateType() override;
};
