#include "game/ui/title/TitleUI.h"

#include "engine/assets/Assets.h"
#include "engine/world/Publish.h"
#include "engine/world/Scene.h"
#include "game/core/platform/AccountManager.h"
#include "game/core/save/SaveDataManager.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/title/SaveDataCompare.h"

COMPONENT(TitleUI)

Task<> TitleUI::Open() {
	if (!AlwaysOnDisplayUIContainer::ExistsInstance()) co_return; // a look at the scene alone
	co_await Until([] { return bool(Scene::Find("Title_BackGround")); });
	ILoadingScreen& loading = AlwaysOnDisplayUIContainer::LoadingScreen();
	loading.SetLoadingType(ILoadingScreen::LoadingType::Title);
	co_await loading.Close();
	co_await SignIn();
}

Task<> TitleUI::SignIn() {
	auto account = account::AccountManager::Instance();
	if (!account->IsAuthenticated()) account->Authenticate();
	co_await Until([&] { return account->IsAuthenticated(); });

	auto saves = SaveDataManager::Instance();
	if (!account->IsSuccess()) {
		saves->SetAlreadySaveDataCompare();
		saves->LoadSystemFile();
		co_return;
	}
	_compare = co_await Assets::Load<SceneObject>("Assets/ui/screens/SaveDataCompare.prefab");
	_compare = _compare->Copy();
	auto question = _compare->Get<SaveDataCompare>();
	question->Initialize();
	saves->LoadSystemFileWithCompare(question, {this, &TitleUI::OnSystemDataRead});
	co_await Until([&] { return _isRead; });
	_compare->Destroy();
}

void TitleUI::OnSystemDataRead(bool areSame) {
	if (areSame) {
		_isRead = true;
	} else {
		_compare->Get<SaveDataCompare>()->Open({this, &TitleUI::OnGamesChosen});
	}
}
