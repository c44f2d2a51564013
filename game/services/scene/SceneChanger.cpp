/*
 * Switches the game between title, play and ending, and keeps the scenes it has loaded in a map by
 * name. That map decides whether an additive load or an unload has anything to do. Going to the
 * title or the ending starts a task and returns at once; the task loads the scenes and then tells
 * the managers one by one to drop the play's state. Starting a new game prepares flags, items and
 * weather first and asks for the fast travel last.
 */
#include "game/services/scene/SceneChanger.h"

#include "engine/world/Publish.h"
#include "game/chara/npc/NpcInfo.h"
#include "game/contests/TournamentManager.h"
#include "game/core/state/GameInfo.h"
#include "game/debug/DebugRoot.h"
#include "game/debug/pages/WorldPages.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/weather/WeatherController.h"
#include "game/event/EventManager.h"
#include "game/event/talk/AutoTalkManager.h"
#include "game/field/PartMapManager.h"
#include "game/gimmick/GimmickManager.h"
#include "game/items/ItemInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "game/player/PlayerManager.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/map/WorldMapManager.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "masterdata/EventFlag.h"
#include "masterdata/GroupFlag.h"
#include "masterdata/MenuOpenState.h"
#include "masterdata/UIParam.h"

namespace scene {

COMPONENT(SceneChanger)

// Single scenes

Task<> SceneChanger::LoadSceneSingleAsync(SceneCue next, float* progress) {
	co_await LoadSceneAsync(std::move(next), progress, Scene::Mode::Single);
	co_await NextFrame();
}

Task<> SceneChanger::LoadSceneAdditiveAsync(SceneCue scene, float* progress) {
	co_await LoadSceneAsync(std::move(scene), progress, Scene::Mode::Additive);
}

Task<> SceneChanger::UnLoadSceneAsync(SceneCue scene) { co_await UnLoadScene(std::move(scene)); }

Task<> SceneChanger::LoadSceneAsync(SceneCue cue, float* progress, Scene::Mode mode) {
	if (mode == Scene::Mode::Additive) {
		// Only additive loads are skipped for a scene that is listed. A single load runs again
		// even for the scene that is already there.
		if (_cashedLoadInstance.Contains(cue.Value())) co_return;
	} else {
		_cashedLoadInstance.Clear(); // releases the other scenes
	}
	// A folder path "A/" and a file name "B" give "Assets/Scenes/A/B.lua", because the cue's path
	// already includes the name.
	const std::string key = std::string(SCENES_FOLDER_PATH) + cue.UnderScensFolderPath() + std::string(EXTENTION);
	_cashedLoadInstance.Set(cue.Value(), co_await Scene::Load(key, mode, progress));
}

Task<> SceneChanger::UnLoadScene(SceneCue cue) {
	const Ref<Scene>* loaded = _cashedLoadInstance.Find(cue.Value());
	if (!loaded) co_return;
	// Copied because loaded points into the map, and Remove takes that entry away. The name goes
	// before the wait, so that an additive load requested during the unloading isn't mistaken for
	// one already done.
	const Ref<Scene> scene = *loaded;
	_cashedLoadInstance.Remove(cue.Value());
	if (scene) co_await scene->Unload();
}

// Play

Task<> SceneChanger::InitPlayerScene(bool) {
	const SceneCue cue = SCENE::PlayerScene;
	PartMapManager::Instance()->OnInitPlayerScene();
	co_await LoadSceneAsync(cue, nullptr, Scene::Mode::Single);
	// The scene can be found by name only after the load above has ended, and it must exist here.
	Scene::SetActive(*Scene::Find(cue.Value()));
}

void SceneChanger::GoIngame() {
	_curSceneType = SceneType::Ingame;
	PartMapManager::Instance()->InitPlayerScene();
}

void SceneChanger::StartNewGame(bool testMode, SceneLoaded callback, FASTTRAVEL::Defs testPoint) {
	GoIngame();
	// Subscribed before the fast travel is requested, so that scenes loaded for it are reported as
	// well.
	Scene::LoadedNotice().Subscribe(std::move(callback));
	InputSystemManager::Instance()->SwitchCurrentActionMap(InputSystemManager::ActionSetId::Player);

	GameInfo& game = *GameInfo::Instance();
	env::WeatherController& weather = EnvironmentManager::Instance()->Weather();
	FASTTRAVEL::Defs target = FASTTRAVEL::Ft_newgame;
	if (testMode) {
		target = testPoint;
		game.ItemInfo().InitHaveItemForTestMode();
		game.QuestInfo().ChangeAllQuestOrder(true);
		SetTestRules(true);
		DebugMenuConstructorFastTravel::OpenAllFastTravel();
		// Sets every flag of these three groups, so that a test game isn't held up by progress in
		// the story.
		for (auto group : {GROUPFLAG::TestMode, GROUPFLAG::ExpansionField, GROUPFLAG::VillageFullOpen}) {
			game.SetAllGroupFlag(group, true);
		}
		DebugRoot::Instance()->SetDeveloper();
		game.NpcInfo().ChangeAllNpcState(npc::NpcInfo::NpcNoteNewState::New);
		WorldMapManager::Instance()->OnLoadFinished();
		// Row 0 names the event flags that make the menus available.
		const UIPARAM& menus = TableAccessor::UIParam()->Item(0);
		for (auto flag : {menus.enable_menu_all, menus.enble_quest_menu, menus.enbale_mainmenu_noHappiness,
						  menus.enable_bag_button}) {
			game.SetEventFlag(flag, true);
		}
	} else {
		game.SetEventFlag(EVENTFLAG::Flag_81, true);
		game.SetEventFlag(EVENTFLAG::Flag_100, true);
		// RunGoTitle and ClearScene take this lock off again.
		AlwaysOnDisplayUIContainer::LoadingScreen().SetLoadingFadeLock(true);
		game.ItemInfo().InitHaveItem();
		weather.DecideTodayWeather();
	}
	// With the call above, a real game decides the weather four times, a test game three times.
	for (int day = 0; day < 3; day++) weather.DecideTodayWeather(); // fills the forecast
	game.OnLoadFinished();
	// Comes last, when flags, items and weather are in place for the arrival.
	PartMapManager::Instance()->RequestFastTravel(target);
}

// In a test game nobody collapses, and the day goes on until six.
void SceneChanger::SetTestRules(bool areOn) {
	// One argument drives two opposite settings. RunGoTitle passes false, so that a real game
	// begun from the title doesn't inherit the rules of a test game.
	GameInfo::Instance()->PlayerInfo().DEBUG_IgnoreBreakDown = areOn;
	DebugRoot::Instance()->SetIsEnableDayFinish(!areOn);
}

// Out of play

void SceneChanger::GoTitle() { RunGoTitle().Forget(); }

Task<> SceneChanger::RunGoTitle() {
	_curSceneType = SceneType::Title;
	// Waits until the screen is open before any scene is replaced.
	co_await AlwaysOnDisplayUIContainer::LoadingScreen().Open();
	tournament::TournamentManager::Instance()->GoTitle();
	co_await LoadSceneSingleAsync(SCENE::Title);
	// Has to follow the single load, which would otherwise release the background along with the
	// rest.
	co_await LoadSceneAdditiveAsync(SCENE::Title_BackGround);

	// The managers are reset only after the title's scenes have taken the place of the play's.
	PartMapManager::Instance()->GoTitle();
	EnvironmentManager::Instance()->GoTitle();
	gimmick::GimmickManager::Instance()->GoTitle();
	SoundManager::Instance()->StopEnvBGM();
	evet::EventManager::Instance()->GoTitle();
	InputSystemManager::Instance()->GoTitle();
	UIManager::Instance()->GoTitle();
	ui::AutoTalkManager::Instance()->GoTitle();
	AlwaysOnDisplayUIContainer::LoadingScreen().SetLoadingFadeLock(false);
	PlayerManager::Instance()->GoTitle();
	GameInfo::Instance()->SetMenuOpenState(MENUOPENSTATE::ALL_OPEN);
	SetTestRules(false);
}

// Runs straight through without waiting. Unlike RunGoTitle it leaves the loading screen closed or
// open as it was, and makes no call to the input, UI or tournament managers. A manager that must
// forget the play in both cases needs its call in both methods.
void SceneChanger::ClearScene() {
	_curSceneType = SceneType::Title;
	PartMapManager::Instance()->GoTitle();
	EnvironmentManager::Instance()->GoTitle();
	gimmick::GimmickManager::Instance()->GoTitle();
	SoundManager::Instance()->StopEnvBGM();
	evet::EventManager::Instance()->GoTitle();
	ui::AutoTalkManager::Instance()->GoTitle();
	AlwaysOnDisplayUIContainer::LoadingScreen().SetLoadingFadeLock(false);
	PlayerManager::Instance()->GoTitle();
	PartMapManager::Instance()->SetReloadRequest();
}

void SceneChanger::GoEndroll() { RunGoEndroll().Forget(); }

Task<> SceneChanger::RunGoEndroll() {
	// The type changes before the first wait, so CurSceneType already says Endroll while the scene
	// loads.
	_curSceneType = SceneType::Endroll;
	co_await LoadSceneSingleAsync(SCENE::Endroll);
	PartMapManager::Instance()->GoTitle();
	// The environment has a reset of its own for the ending; the other managers called here get
	// the same one as for the title.
	EnvironmentManager::Instance()->GoEndroll();
	gimmick::GimmickManager::Instance()->GoTitle();
	SoundManager::Instance()->StopEnvBGM();
	evet::EventManager::Instance()->GoTitle();
	ui::AutoTalkManager::Instance()->GoTitle();
}

} // namespace scene
