/*
 * Hands out the shared overlays: the parts are wired in through Publish, set up together by
 * Initialize, and then reached through static accessors that go through the one Instance().
 */
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"

#include "engine/world/Publish.h"
#include "game/ui/hud/UIAchievementNotification.h"
#include "game/ui/tween/BTweenGroup.h"

COMPONENT(AlwaysOnDisplayUIContainer)

void AlwaysOnDisplayUIContainer::Publish(Publisher& fields) {
	fields.Required("loadingScreenControl", &AlwaysOnDisplayUIContainer::_loadingScreenControl);
	fields.Required("fadeManager", &AlwaysOnDisplayUIContainer::_fadeManager);
	fields.Required("wipeManager", &AlwaysOnDisplayUIContainer::_wipeManager);
	fields.Required("achievementNotification", &AlwaysOnDisplayUIContainer::_achievementNotification);
	fields.Required("loadingIcon", &AlwaysOnDisplayUIContainer::_loadingIcon);
}

// Has to run before the accessors are used: FadeManager, for one, looks up its touch target only
// in its own Initialize.
void AlwaysOnDisplayUIContainer::Initialize() {
	_loadingScreenControl->Initialize();
	_fadeManager->Initialize();
	_wipeManager->Initialize();
	_achievementNotification->Initialize();
}

// Each accessor dereferences Instance(), so the container must exist by then.
ILoadingScreen& AlwaysOnDisplayUIContainer::LoadingScreen() { return *Instance()->_loadingScreenControl; }
IFadeManager& AlwaysOnDisplayUIContainer::FadeManager() { return *Instance()->_fadeManager; }
IWipeManager& AlwaysOnDisplayUIContainer::WipeManager() { return *Instance()->_wipeManager; }
IAchievementNotification& AlwaysOnDisplayUIContainer::AchievementNotification() {
	return *Instance()->_achievementNotification;
}
BTweenGroup& AlwaysOnDisplayUIContainer::LoadingIcon() { return *Instance()->_loadingIcon; }
