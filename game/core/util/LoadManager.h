#pragma once

#include "game/core/update/SingletonBehaviour.h"

class ILoadingScreen;

// What the game knows of its own loading. Its content is always there as a whole.
class LoadManager : public SingletonBehaviour<LoadManager> {
public:
	bool LoadFromAssetBundle() const { return true; }
	bool IsSceneLoaded() const { return true; }
	bool IsLoadedCustomAssetPack() const { return true; }
	ILoadingScreen& LoadingScreen() const;
};
