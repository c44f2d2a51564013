#pragma once

#include "engine/base/Notice.h"
#include "engine/base/OrderedMap.h"
#include "game/core/update/SingletonBehaviour.h"
#include "game/field/NavMeshController.h"
#include "game/field/PartMapGridManager.h"
#include "masterdata/FastTravel.h"

#include <vector>

class BackgroundController;
class PartMapRoot;
struct PartMapContext;
enum class Staging : int32_t;

// Keeps the maps around the player loaded, passes on to them what happens in the world, and takes the player
// from one place to another. Every way into play and through a door is such a travel; its steps are in
// FastTravel.cpp.
class PartMapManager : public SingletonBehaviour<PartMapManager>, private PartMapGridManager::Loader {
public:
	enum class ManagerState : int32_t {
		None,
		EnableUpdate,       // the maps follow the player
		PreFastTravel,      // the old place is being left
		FastTravelling,     // the new place is being loaded
		FinishFastTraveling // the player arrives
	};
	enum PartMapType : int32_t { Field = 1, Room = 2, Mine = 3 };

	struct FastTravelTarget {
		FastTravelTarget() = default;
		explicit FastTravelTarget(const FASTTRAVEL& ftInfo);
		// The place in that map at which the player's saved state stands.
		explicit FastTravelTarget(const PARTMAP& partMapData);

		Vector3 Position, Rotate; // Euler degrees, like all rotations here
		Vector3 CameraPos, CameraRot;
		Vector3 WaitPosition, WaitRotate; // of the animal that was ridden last
		SCENE::Defs SceneId = {};
		PARTMAP::Defs PartMapId = {};
		FASTTRAVEL::Defs FastTravelId = {};
		bool IsFieldMap = false;
		bool IsOasis = false;
		bool NeedSetAnimalPos = false;
		std::string TravelPointObjectName;
		bool FromContinue = false;
		bool DevMode = false; // the player drops onto the middle of the map
	};

	// Travels behind the loading screen. A request is refused while a travel runs. One that can't arrive
	// returns to the title and says so.
	void RequestFastTravel(FASTTRAVEL::Defs fastTravelDefs);
	void RequestFastTravel(PARTMAP::Defs partmapId, bool devMode);
	bool IsRunning() const { return _state >= ManagerState::PreFastTravel; }
	ManagerState State() const { return _state; }
	Notice<> FinishedFastTravelCallback;          // the player stands at the new place
	Notice<> FinishedFastTravelCallbackAfterFade; // and can see it
	// The next room is entered after a collapse.
	void SetBreakDown() { _isBreakDown = true; }

	// Where the player is.
	PARTMAP::Defs CurrentPlayerPartMapId() const { return _gridManager.CurrentPlayerPartMapId(); }
	bool IsFieldMap() const { return _isFieldMap; } // not in a room or the mine
	const std::vector<SCENE::Defs>& ActiveUpdateScenesIDint() const { return _gridManager.ActiveUpdateScenesIDint(); }
	SCENE::Defs CalculateBelongSceneId(Vector3 position) const;
	PARTMAP::Defs GetPartMapIdFromPosition(Vector3 position, PARTMAPSETTINGS::Defs settings) const;

	// What is loaded.
	Ref<PartMapRoot> SearchLoadedPartMapRoot(SCENE::Defs sceneId) const;
	Ref<SceneObject> GetStagingObj(SCENE::Defs sceneId, Staging staging) const;
	bool CheckPartMapLoaded(SCENE::Defs sceneID) const { return _loadedPartMap.Contains(sceneID); }
	bool IsTargetPartMapLoaded(SCENE::Defs sceneID) const { return CheckPartMapLoaded(sceneID); }
	bool IsTargetPartMapLoaded(PARTMAP::Defs target) const; // a map without a scene always is
	Ref<BackgroundController> BgCtrl() const { return _bgCtrl; }
	const NavMeshController& NavMeshes() const { return _navMeshController; }
	Notice<PARTMAP::Defs> OnPartMapLoaded;
	Notice<PARTMAP::Defs> OnPartMapUnloaded;
	// Assets go as soon as their last user does, so there are none to release.
	void RequestUnloadUnusedAssets() {}

	// Passed on to every loaded map, one after another.
	void OnBecomeNight();
	void OnBecomeMorning();
	void OnWeatherChanged();
	void OnTournament(bool tournamentIsBusy);
	void SetupMyHome();
	Task<> OnDayFinished();
	void RefreshPlacementCondition() { RefreshPlacementConditionAsync().Forget(); }
	Task<> RefreshPlacementConditionAsync();
	void OnDisplayInfo();

	// For the roots of the scenes, in this order. False: the scene isn't wanted.
	bool RegisterPartMapRoot(PartMapRoot& mapRoot, PartMapContext& context);
	Task<> RegisterNavMesh(SCENE::Defs sceneId);
	void NoticePartMapInitialized(PartMapRoot& partmap);
	void RegisterBackgroundController(Ref<BackgroundController> bgCtrl) { _bgCtrl = bgCtrl; }

	// The scene that holds the player.
	void InitPlayerScene();
	void OnInitPlayerScene() { ForgetPartMaps(); }
	void SetReloadRequest() { _isReloadRequest = true; }
	void SetPlayerSceneLoadedIs(bool isLoaded) { _isPlayerSceneLoaded = isLoaded; }
	void SetPlayerEntityIs(bool exists) { _isPlayerEntity = exists; }
	void GoTitle();
	void ResetData();

	void OnDestroy() override { _navMeshController.GoTitle(); }
	void ExternalUpdate(float dt) override;
	void SetUpdatePriority() override;
	void SetUpdateType() override;

private:
	// Streaming.
	void RequestLoadPartMap(SCENE::Defs sceneID) override;
	void RequestLoadMiddleDistantObjects(PARTMAP::Defs) override {} // nothing is shown of maps that far away
	void SetGrassActive(std::span<const GRASSDATASET::Defs> sets, bool active) override;
	Task<> LoadPartMap(SCENE::Defs sceneID);
	Task<> UnloadPartMap(SCENE::Defs sceneID);
	void UnloadUnUsedPartMaps();
	Task<> UnloadAllPartMaps();
	void ForgetPartMaps();
	std::vector<Ref<PartMapRoot>> LoadedRoots() const;
	Task<> InitPlayerSceneTask();

	// The travel.
	void StartTravel(FastTravelTarget target);
	Task<> WatchTravel();
	void EndTravel();
	Task<> RequestFastTravelImpl();
	Task<> LeavePlace();
	Task<> LoadTargetPlace();
	Task<> FinishedFastTravel();
	void StartIngame();
	void CalculateFastTravelPos();
	void PartMapSettings(int32_t partMapType);
	void FixRenderPipelineAsset() const;
	Task<> InitializeArrival();
	Task<> OpenOnArrival();

	OrderedMap<SCENE::Defs, Ref<PartMapRoot>> _loadedPartMap;
	PartMapGridManager _gridManager{*this};
	NavMeshController _navMeshController;
	std::vector<SCENE::Defs> _asyncLoadingSceneList; // from the start of a load until its root has reported
	Ref<BackgroundController> _bgCtrl;
	ManagerState _state = ManagerState::None;

	Task<> _travel;
	FastTravelTarget _fastTravelTarget;
	std::vector<Ref<PartMapRoot>> _waitInitializeList; // roots whose entities wait for the travel's end

	bool _isFieldMap = false;
	bool _isPlayerSceneLoaded = false;
	bool _isPlayerEntity = false;
	bool _isReloadRequest = false;
	bool _isBreakDown = false;
};
