#include "game/services/scene/SceneChanger.h"

#include "engine/world/Publish.h"
#include "game/ui/AlwaysOnDisplayUIContainer.h"

namespace scene {

COMPONENT(SceneChanger)

Task<> SceneChanger::GoTitle() {
	_curSceneType = SceneType::Title;
	ILoadingScreen& loading = AlwaysOnDisplayUIContainer::Instance()->LoadingScreen();
	co_await loading.Open();
	co_await Scene::Load("Assets/Scenes/Title.lua");
	co_await NextFrame();
	co_await Scene::Load("Assets/Scenes/Title_BackGround.lua", Scene::Mode::Additive);
	co_await loading.Close(); // the title will do that itself once it has something to open
}

} // namespace scene
