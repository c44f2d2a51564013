/*
 * Finds a travel point for a wanted scene and sends the player there. A point names a part map,
 * and that names its scene, so the search runs this chain backwards. In play the travel is
 * requested at once; at the title a new game starts at the point. The title and the end roll need
 * no point and go directly to the scene changer.
 */
#include "game/debug/DebugSceneManager.h"

#include "engine/base/Log.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/debug/pages/DebugPageUtil.h"
#include "game/field/PartMapManager.h"
#include "game/services/scene/SceneChanger.h"
#include "game/ui/title/TitleUI.h"
#include "masterdata/FastTravel.h"
#include "masterdata/PartMap.h"
#include "masterdata/Scene.h"

using scene::SceneChanger;
using scene::SceneCue;

namespace {

SceneCue SceneOf(PARTMAP::Defs map) { return TableAccessor::PartMap()->Item(map).sceneID; }

// Ft_testmode is preferred for its scene; otherwise the first matching row wins, though several
// points may share a scene. The empty result tells LoadScene that no way exists.
FASTTRAVEL::Defs WayInto(const SceneCue& cue) {
	if (cue == SceneOf(TableAccessor::FastTravel()->Item(FASTTRAVEL::Ft_testmode).partmapID))
		return FASTTRAVEL::Ft_testmode;
	for (const FASTTRAVEL& point : *TableAccessor::FastTravel()) {
		if (SceneOf(point.partmapID) == cue) return point.uid;
	}
	return {};
}

}

COMPONENT(DebugSceneManager)

std::vector<SceneCue> DebugSceneManager::GetSceneList() const {
	std::vector<SceneCue> cues;
	for (const SCENE& row : *TableAccessor::Scene()) {
		if (row.ApproveChange == 1) cues.emplace_back(row);
	}
	return cues;
}

SceneCue DebugSceneManager::GetCurrentSceneName() const {
	switch (SceneChanger::Instance()->CurSceneType()) {
	case SceneChanger::SceneType::Title:
		return SCENE::Title;
	case SceneChanger::SceneType::Ingame:
		return SceneOf(PartMapManager::Instance()->CurrentPlayerPartMapId());
	case SceneChanger::SceneType::Endroll:
		return SCENE::Endroll;
	default:
		return SCENE::Boot;
	}
}

void DebugSceneManager::LoadScene(const SceneCue& cue) {
	// In other states, such as during the end roll, the request is ignored.
	if (!debug::IsInPlay() && !debug::IsAtTitle()) return;
	const auto scenes = SceneChanger::Instance();
	if (cue == SceneCue(SCENE::Title)) return scenes->GoTitle();
	if (cue == SceneCue(SCENE::Endroll)) return scenes->GoEndroll();

	const FASTTRAVEL::Defs point = WayInto(cue);
	if (!point) return Log::Warning("no travel leads into the scene {}", cue.Value());
	if (debug::IsInPlay()) return PartMapManager::Instance()->RequestFastTravel(point);
	// Only the way from the title gets here, so a game in play keeps its state.
	GameInfo::Instance()->Initialize();
	scenes->StartNewGame(true, &TitleUI::SceneLoaded, point);
}
