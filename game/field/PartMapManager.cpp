/*
 * Runs the part maps around the player. In each frame it gives the player's position to the grid,
 * which calls back to request scenes, and then it unloads and updates maps. The root of a loaded
 * scene comes in through RegisterPartMapRoot and later NoticePartMapInitialized, which enters it
 * in _loadedPartMap; lookups and world events work from there. _state decides what becomes of an
 * arriving map: it is initialised at once, put on a waiting list during a travel, or unloaded
 * because its place is being left.
 */
#include "game/field/PartMapManager.h"

#include "engine/base/Failure.h"
#include "engine/base/Text.h"
#include "engine/base/Time.h"
#include "engine/picture/Light.h"
#include "engine/world/Publish.h"
#include "game/field/AreaLoadController.h"
#include "game/field/BackgroundController.h"
#include "game/field/PartMapRoot.h"
#include "game/field/grass/InstancedGrassManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerManager.h"
#include "game/player/camera/CameraManager.h"
#include "game/services/scene/SceneChanger.h"

COMPONENT(PartMapManager)

namespace {

constexpr int LAMPS_OUT_OF_PLAY = 16;

const PARTMAP& RowOf(const PartMapRoot& root) { return TableAccessor::PartMap()->Item(root.PartMapID()); }

void StartUnloading(SCENE::Defs scene) { scene::SceneChanger::Instance()->UnLoadSceneAsync(scene).Forget(); }

// Only the first root object of the scene is looked at, and the row of its map must name this same
// scene.
bool HasItsRoot(SCENE::Defs sceneID) {
	const Ref<Scene> scene = Scene::Find(scene::SceneCue(sceneID).Value());
	const Ref<PartMapRoot> root =
		scene && !scene->Roots().empty() ? scene->Roots().front()->Get<PartMapRoot>() : nullptr;
	return root && RowOf(*root).sceneID == sceneID;
}

}

void PartMapManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::High, UpdatePriority::InValid, UpdatePriority::InValid);
}

void PartMapManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::Event); }

void PartMapManager::ExternalUpdate(float) {
	if (_state != ManagerState::EnableUpdate || _loadedPartMap.IsEmpty() || !_isPlayerEntity) return;
	const Ref<SceneObject> player = PlayerManager::Instance()->PlayerObject();
	if (!player) return;
	// The order matters: the cell change fills the lists that the next two calls work through, and
	// the update list is rebuilt with it.
	_gridManager.CheckPlayerBelongingIsChange(player->Position());
	_gridManager.CheckLoadTrigger();
	UnloadUnUsedPartMaps();
	// This walks the grid's own list, so nothing called from a root's update may move the player's
	// cell or reset the grid. Scenes that aren't loaded, and places beyond the grid, find no root
	// and are skipped.
	for (const SCENE::Defs scene : _gridManager.ActiveUpdateScenesIDint()) {
		if (const Ref<PartMapRoot> root = SearchLoadedPartMapRoot(scene)) root->ExternalUpdate(Time::Delta());
	}
}

// Loading

void PartMapManager::RequestLoadPartMap(SCENE::Defs sceneID) {
	if (!CheckPartMapLoaded(sceneID)) LoadPartMap(sceneID).Forget();
}

Task<> PartMapManager::LoadPartMap(SCENE::Defs sceneID) {
	_asyncLoadingSceneList.push_back(sceneID);
	bool willReport = false;
	// Takes the scene off the list when the load throws or brings no proper root. Otherwise the
	// entry stays until the root reports through NoticePartMapInitialized, so the map counts as
	// loading while it sets itself up.
	const Finally ended([&] {
		if (!willReport) std::erase(_asyncLoadingSceneList, sceneID);
	});
	co_await scene::SceneChanger::Instance()->LoadSceneAdditiveAsync(sceneID);
	willReport = HasItsRoot(sceneID);
	if (willReport) co_return;
	StartUnloading(sceneID);
	Fail("the first object of the scene {} isn't the root of its part map", scene::SceneCue(sceneID).Value());
}

// Returns true with the context filled if the map may go on setting itself up. On false the
// context is empty: the root has no map, its scene is loaded already, or the player is leaving.
bool PartMapManager::RegisterPartMapRoot(PartMapRoot& mapRoot, PartMapContext& context) {
	context = {};
	if (mapRoot.PartMapID() == PARTMAP::Default) return false;
	const PARTMAP& row = RowOf(mapRoot);
	if (CheckPartMapLoaded(row.sceneID)) return false;
	if (_state == ManagerState::PreFastTravel) { // it belongs to the place that is being left
		std::erase(_asyncLoadingSceneList, row.sceneID);
		StartUnloading(row.sceneID);
		return false;
	}
	context = PartMapContext(row);
	CameraManager::Instance()->SetRoomSettings(row.partMapType == Room);
	// While travelling, other maps arrive as well; only the one the player is going to may apply
	// its settings.
	if (_state == ManagerState::FastTravelling && row.uid == _fastTravelTarget.PartMapId)
		PartMapSettings(row.partMapType);
	return true;
}

// Adds one user to the mesh. RemoveNavMesh must match it when the map goes, unless ForgetPartMaps
// drops all meshes together.
Task<> PartMapManager::RegisterNavMesh(SCENE::Defs sceneId) { co_await _navMeshController.AddNavMesh(sceneId); }

void PartMapManager::NoticePartMapInitialized(PartMapRoot& partmap) {
	const PARTMAP& row = RowOf(partmap);
	std::erase(_asyncLoadingSceneList, row.sceneID);
	if (_state == ManagerState::PreFastTravel) {
		// This map was never entered in _loadedPartMap, so UnloadPartMap wouldn't find it; its
		// mesh has to be given back here.
		_navMeshController.RemoveNavMesh(row.sceneID);
		return StartUnloading(row.sceneID);
	}
	const bool isTravelling = _state == ManagerState::FastTravelling;
	if (_gridManager.Initialized()) _gridManager.SetLoadFlag({row.gridAddressX, row.gridAddressY}, isTravelling);
	// Entered before it is initialised, so lookups made during InitializePre already find it.
	_loadedPartMap.Add(row.sceneID, &partmap);
	if (isTravelling) {
		_waitInitializeList.push_back(&partmap);
	} else {
		partmap.InitializePre();
		// Not awaited, so OnPartMapLoaded may be called before this has finished.
		partmap.InitializeAfter().Forget();
	}
	OnPartMapLoaded(row.uid);
}

void PartMapManager::SetGrassActive(std::span<const GRASSDATASET::Defs> sets, bool active) {
	const auto grass = grass::InstancedGrassManager::Instance();
	if (active) {
		grass->SetActiveCellGroup(sets);
	} else {
		grass->SetDisActiveCellGroup(sets);
	}
}

// Unloading

void PartMapManager::UnloadUnUsedPartMaps() {
	_gridManager.GetWaitingUnloadMdTargets(); // clears the list: nothing is loaded for them
	// Taking the list empties it, so a scene is handed on once. The unloads aren't awaited and can
	// overlap.
	for (const SCENE::Defs scene : _gridManager.GetWaitingUnloadScenes()) UnloadPartMap(scene).Forget();
}

Task<> PartMapManager::UnloadPartMap(SCENE::Defs sceneID) {
	const Ref<PartMapRoot> root = SearchLoadedPartMapRoot(sceneID);
	if (!root) co_return;
	// Read now, because OnPartMapUnloaded needs it after a wait.
	const PARTMAP::Defs partMap = root->PartMapID();
	_navMeshController.RemoveNavMesh(sceneID);
	// Removed before the first wait, so a second call for the scene ends at the check above and
	// can't give the mesh back twice, and the frame update no longer reaches the root.
	_loadedPartMap.Remove(sceneID);
	// The areas are ended while the map's scene still exists.
	if (const auto areas = root->Host().Get<AreaLoadController>()) co_await areas->TerminateAsync();
	OnPartMapUnloaded(partMap);
	co_await scene::SceneChanger::Instance()->UnLoadSceneAsync(sceneID);
}

Task<> PartMapManager::UnloadAllPartMaps() {
	std::vector<SCENE::Defs> scenes;
	std::vector<GRASSDATASET::Defs> grass;
	// Scenes and grass are collected first, since unloading takes the roots away. All roots get
	// their flag before the first of them goes.
	for (const Ref<PartMapRoot>& root : LoadedRoots()) {
		root->ActivateUnloadFlag();
		scenes.push_back(RowOf(*root).sceneID);
		grass.push_back(RowOf(*root).grassDataSet);
	}
	for (const SCENE::Defs scene : scenes) co_await UnloadPartMap(scene);
	_loadedPartMap.Clear();
	SetGrassActive(grass, false);
}

// Their scenes have gone with the player's, or are about to.
void PartMapManager::ForgetPartMaps() {
	std::vector<GRASSDATASET::Defs> grass;
	// Goes through the table instead of the roots, so no object of a scene that may be gone is
	// touched.
	for (const PARTMAP& row : *TableAccessor::PartMap()) {
		if (CheckPartMapLoaded(row.sceneID)) grass.push_back(row.grassDataSet);
	}
	SetGrassActive(grass, false);
	// Removes the meshes whatever their user counts are, so no RemoveNavMesh is needed for each
	// scene.
	_navMeshController.GoTitle();
	_loadedPartMap.Clear();
	_asyncLoadingSceneList.clear();
}

// Lookups

Ref<PartMapRoot> PartMapManager::SearchLoadedPartMapRoot(SCENE::Defs sceneId) const {
	const Ref<PartMapRoot>* root = _loadedPartMap.Find(sceneId);
	return root ? *root : nullptr;
}

// Returns a copy, so callers can go through it while maps are added or removed.
std::vector<Ref<PartMapRoot>> PartMapManager::LoadedRoots() const {
	std::vector<Ref<PartMapRoot>> roots;
	for (const auto& [scene, root] : _loadedPartMap) {
		if (root) roots.push_back(root);
	}
	return roots;
}

Ref<SceneObject> PartMapManager::GetStagingObj(SCENE::Defs sceneId, Staging staging) const {
	const Ref<PartMapRoot> root = SearchLoadedPartMapRoot(sceneId);
	return root ? root->GetStagingObj(staging) : nullptr;
}

// A map without a scene of its own counts as loaded, so nobody waits for it.
bool PartMapManager::IsTargetPartMapLoaded(PARTMAP::Defs target) const {
	const SCENE::Defs scene = TableAccessor::PartMap()->Item(target).sceneID;
	return scene == SCENE::Dummy || CheckPartMapLoaded(scene);
}

SCENE::Defs PartMapManager::CalculateBelongSceneId(Vector3 position) const {
	// Outside the field the present grid may be that of a room, so the position is looked up in
	// the default grid instead.
	if (_isFieldMap) return _gridManager.CalculateBelongSceneId(position);
	return TableAccessor::PartMap()
		->Item(GetPartMapIdFromPosition(position, PARTMAPSETTINGS::Settings_Default))
		.sceneID;
}

PARTMAP::Defs PartMapManager::GetPartMapIdFromPosition(Vector3 position, PARTMAPSETTINGS::Defs settings) const {
	return PartMapGridManager::CalculateBelongPartMapID(position, settings);
}

// What happens in the world

void PartMapManager::OnBecomeNight() {
	for (const Ref<PartMapRoot>& root : LoadedRoots()) root->OnBecomeNight();
}

void PartMapManager::OnBecomeMorning() {
	for (const Ref<PartMapRoot>& root : LoadedRoots()) root->OnBecomeMorning();
}

void PartMapManager::OnWeatherChanged() {
	for (const Ref<PartMapRoot>& root : LoadedRoots()) root->OnWeatherChanged();
}

void PartMapManager::OnTournament(bool tournamentIsBusy) {
	for (const Ref<PartMapRoot>& root : LoadedRoots()) root->OnTournament(tournamentIsBusy);
}

void PartMapManager::SetupMyHome() {
	for (const Ref<PartMapRoot>& root : LoadedRoots()) root->SetupMyHome().Forget();
}

Task<> PartMapManager::OnDayFinished() {
	for (const Ref<PartMapRoot>& root : LoadedRoots()) {
		// Checked again because a map may have been unloaded while an earlier one was awaited.
		if (root) co_await root->OnDayFinished();
	}
}

Task<> PartMapManager::RefreshPlacementConditionAsync() {
	for (const Ref<PartMapRoot>& root : LoadedRoots()) {
		if (root) co_await root->RefreshPlacementCondition();
	}
}

void PartMapManager::OnDisplayInfo() {
	for (const Ref<PartMapRoot>& root : LoadedRoots()) root->OnDisplayInfo();
	_gridManager.OnDisplayInfo();
}

// The player's scene

void PartMapManager::InitPlayerScene() {
	// The exchange comes first so that the reload request is used up even if the missing player
	// alone would start the task.
	if (std::exchange(_isReloadRequest, false) || !_isPlayerEntity) InitPlayerSceneTask().Forget();
}

Task<> PartMapManager::InitPlayerSceneTask() {
	// Even a reload does nothing while this flag is set; GoTitle clears it.
	if (_isPlayerSceneLoaded) co_return;
	co_await scene::SceneChanger::Instance()->InitPlayerScene(_isPlayerEntity);
	// The flag is set elsewhere, so the scene counts as loaded only once the player exists.
	co_await Until([&] { return _isPlayerEntity; });
	_isPlayerSceneLoaded = true;
}

// The travel is ended first, before the maps it works with are forgotten. _isPlayerEntity is kept;
// only ResetData clears it.
void PartMapManager::GoTitle() {
	_travel.Stop();
	EndTravel();
	ForgetPartMaps();
	Light::SetLampLimit(LAMPS_OUT_OF_PLAY);
	_state = ManagerState::None;
	_isPlayerSceneLoaded = false;
	_isFieldMap = false;
	_isBreakDown = false;
	// The exchange makes a second call harmless to the background: its scene is unloaded only if
	// there was a controller.
	if (std::exchange(_bgCtrl, nullptr)) StartUnloading(SCENE::BackgroundArea);
}

void PartMapManager::ResetData() {
	GoTitle();
	_fastTravelTarget = {};
	// With this cleared, the next InitPlayerScene starts its task without a reload request.
	_isPlayerEntity = false;
}
