#include "game/ui/title/TitleUI.h"

#include "engine/world/Publish.h"
#include "engine/world/Scene.h"
#include "game/ui/AlwaysOnDisplayUIContainer.h"

COMPONENT(TitleUI)

Task<> TitleUI::Open() {
	if (!AlwaysOnDisplayUIContainer::ExistsInstance()) co_return; // a look at the scene alone
	co_await Until([] { return bool(Scene::Find("Title_BackGround")); });
	ILoadingScreen& loading = AlwaysOnDisplayUIContainer::LoadingScreen();
	loading.SetLoadingType(ILoadingScreen::LoadingType::Title);
	co_await loading.Close();
}
