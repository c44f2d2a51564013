#pragma once

#include "game/core/update/SingletonBehaviour.h"

class ILoadingScreen;

// Reports whether the game's content has been downloaded, which is always the case.
class LoadManager : public SingletonBehaviour<LoadManager> {
public:
	bool LoadFromAssetBundle() const { return true; }
	bool IsSceneLoaded() const { return true; }
	bool IsLoadedCustomAssetPack() const { return true; }
	ILoadingScreen& LoadingScreen() const;
};
