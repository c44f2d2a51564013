#pragma once

#include "engine/assets/DataAsset.h"

// What developers want of a start, in Prefab/BootOption.
// Stand-in: nothing reads these options until the developers' menu does.
class BootOption : public DataAsset {
public:
	bool BootInitialize = false;
	bool EnableEnvironment = false;
	bool UseDebugGameParam = false;
	bool SkipTitle = false;

	static void Publish(Publisher& option);
};
