#pragma once

#include "engine/assets/DataAsset.h"

// What developers want of a start, in Prefab/BootOption.
// Only EnableEnvironment is read: with it, a season chosen in the developers' menu dresses the world at once.
class BootOption : public DataAsset {
public:
	bool BootInitialize = false;
	bool EnableEnvironment = false;
	bool UseDebugGameParam = false;
	bool SkipTitle = false;

	static void Publish(Publisher& option);
};
