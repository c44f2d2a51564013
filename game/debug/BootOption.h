#pragma once

#include "engine/assets/DataAsset.h"

// What developers want of a start, in Prefab/BootOption. Nobody asks yet: the menu's page of the environment will.
class BootOption : public DataAsset {
public:
	bool BootInitialize = false;
	bool EnableEnvironment = false;
	bool UseDebugGameParam = false;
	bool SkipTitle = false;

	static void Publish(Publisher& option);
};
