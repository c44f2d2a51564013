/*
 * Declares one shared place through which other code reaches the loading screen, fades, wipes,
 * achievement notices and loading icon without holding references to them.
 */
#pragma once

#include "game/core/update/SingletonBehaviour.h"
#include "game/ui/overlay/FadeManager.h"
#include "game/ui/overlay/LoadingScreen.h"
#include "game/ui/overlay/WipeManager.h"

class BTweenGroup;
class IAchievementNotification;
class UIAchievementNotification;

// What lies above every screen and stays when scenes change.
class AlwaysOnDisplayUIContainer : public SingletonBehaviour<AlwaysOnDisplayUIContainer> {
public:
	void Initialize();

	static ILoadingScreen& LoadingScreen();
	static IFadeManager& FadeManager();
	static IWipeManager& WipeManager();
	static IAchievementNotification& AchievementNotification();
	static BTweenGroup& LoadingIcon(); // play its "In" and "Out"

	void SetUpdatePriority() override { InvalidAllUpdate(); }
	static void Publish(Publisher& fields);

private:
	// The leading :: is needed because within this class the plain names mean the static accessors
	// above.
	Ref<::LoadingScreen> _loadingScreenControl;
	Ref<::FadeManager> _fadeManager;
	Ref<::WipeManager> _wipeManager;
	Ref<UIAchievementNotification> _achievementNotification;
	Ref<BTweenGroup> _loadingIcon;
};
