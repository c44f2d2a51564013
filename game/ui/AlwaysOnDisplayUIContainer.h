#pragma once

#include "game/core/SingletonBehaviour.h"
#include "game/ui/FadeManager.h"
#include "game/ui/LoadingScreen.h"

// What lies above every screen and stays when scenes change: the fade and the loading screen.
class AlwaysOnDisplayUIContainer : public SingletonBehaviour<AlwaysOnDisplayUIContainer> {
public:
	void Initialize();

	IFadeManager& FadeManager() const { return *_fadeManager; }
	ILoadingScreen& LoadingScreen() const { return *_loadingScreenControl; }

	void SetUpdatePriority() override { InvalidAllUpdate(); }
	static void Publish(Publisher& fields);

private:
	Ref<::LoadingScreen> _loadingScreenControl;
	Ref<::FadeManager> _fadeManager;
};
