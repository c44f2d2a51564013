#pragma once

#include "engine/base/OrderedMap.h"
#include "engine/world/Scene.h"
#include "game/core/update/SingletonBehaviour.h"
#include "game/services/scene/SceneCue.h"
#include "masterdata/FastTravel.h"

#include <cstdint>
#include <string_view>

namespace scene {

// Moves the whole game between the title, play and the ending, and loads and leaves single scenes.
class SceneChanger : public SingletonBehaviour<SceneChanger> {
public:
	enum class SceneType : int32_t { Boot, Title, Ingame, Endroll };
	SceneType CurSceneType() const { return _curSceneType; }

	// Loads a scene in place of all others, or beside them; one that is there already stays as it is.
	// Only scenes that were loaded here can be left here. progress: how far it is, 0 to 1.
	virtual Task<> LoadSceneSingleAsync(SceneCue next, float* progress = nullptr);
	virtual Task<> LoadSceneAdditiveAsync(SceneCue scene, float* progress = nullptr);
	virtual Task<> UnLoadSceneAsync(SceneCue scene);
	Task<> InitPlayerScene(bool isPlayerEntity);

	// Each runs on by itself, behind the loading screen. The title opens that screen, and whoever
	// takes over closes it.
	void GoTitle();
	void GoEndroll();

	// callback: told of every scene that is loaded from now on, until it unsubscribes.
	using SceneLoaded = Delegate<void(Ref<Scene>, Scene::Mode)>;
	// A test game begins at the point given; a real one where its story does.
	void StartNewGame(bool testMode, SceneLoaded callback, FASTTRAVEL::Defs testPoint = FASTTRAVEL::Ft_testmode);
	void GoIngame();
	// Everything forgets the play, as for the title; no scene is loaded. For a saved game that takes over.
	void ClearScene();

	void SetUpdatePriority() override { InvalidAllUpdate(); }

private:
	static constexpr std::string_view SCENES_FOLDER_PATH = "Assets/Scenes/";
	static constexpr std::string_view EXTENTION = ".lua";

	Task<> LoadSceneAsync(SceneCue cue, float* progress, Scene::Mode mode);
	Task<> UnLoadScene(SceneCue cue);
	static void SetTestRules(bool areOn);
	Task<> RunGoTitle();
	Task<> RunGoEndroll();

	SceneType _curSceneType = SceneType::Boot;
	OrderedMap<std::string, Ref<Scene>> _cashedLoadInstance; // by name: the scenes that were loaded here
};

} // namespace scene
