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

// Keeps the maps around the player loaded, forwards the world's events to them, and moves the player to other
// places. Starting a game and going through a door are such travels, too; the steps of a travel are in
// FastTravel.cpp.
class PartMapManager : public SingletonBehaviour<PartMapManager>, private PartMapGridManager::Loader {
public:
	enum class ManagerState : int32_t {
		None,
		EnableUpdate,       // the maps follow the player
		PreFastTravel,      // the old maps are being unloaded
		FastTravelling,     // the new maps are being loaded
		FinishFastTraveling // the player is being placed
	};
	enum PartMapType : int32_t { Field = 1, Room = 2, Mine = 3 };

	struct FastTravelTarget {
		FastTravelTarget() = default;
		explicit FastTravelTarget(const FASTTRAVEL& ftInfo);
		// The player's saved position in that map.
		explicit FastTravelTarget(const PARTMAP& partMapData);

		Vector3 Position, Rotate; // Euler degrees, like all rotations here
		Vector3 CameraPos, CameraRot;
		Vector3 WaitPosition, WaitRotate; // pose of the animal that was ridden last
		SCENE::Defs SceneId = {};
		PARTMAP::Defs PartMapId = {};
		FASTTRAVEL::Defs FastTravelId = {};
		bool IsFieldMap = false;
		bool IsOasis = false;
		bool NeedSetAnimalPos = false;
		std::string TravelPointObjectName;
		bool FromContinue = false;
		bool DevMode = false; // for developers: the player drops onto the centre of the map
	};

	// Travels behind the loading screen. Requests during a travel are ignored. A travel that fails
	// returns to the title with a message.
	void RequestFastTravel(FASTTRAVEL::Defs fastTravelDefs);
	void RequestFastTravel(PARTMAP::Defs partmapId, bool devMode);
	bool IsRunning() const { return _state >= ManagerState::PreFastTravel; }
	ManagerState State() const { return _state; }
	Notice<> FinishedFastTravelCallback;          // the player has been placed
	Notice<> FinishedFastTravelCallbackAfterFade; // the loading screen has faded out
	// Call it before a travel to a room after a collapse.
	void SetBreakDown() { _isBreakDown = true; }

	// Where the player is.
	PARTMAP::Defs CurrentPlayerPartMapId() const { return _gridManager.CurrentPlayerPartMapId(); }
	bool IsFieldMap() const { return _isFieldMap; } // false in a room and in the mine
	const std::vector<SCENE::Defs>& ActiveUpdateScenesIDint() const { return _gridManager.ActiveUpdateScenesIDint(); }
	SCENE::Defs CalculateBelongSceneId(Vector3 position) const;
	PARTMAP::Defs GetPartMapIdFromPosition(Vector3 position, PARTMAPSETTINGS::Defs settings) const;

	// Loaded maps.
	Ref<PartMapRoot> SearchLoadedPartMapRoot(SCENE::Defs sceneId) const;
	Ref<SceneObject> GetStagingObj(SCENE::Defs sceneId, Staging staging) const;
	bool CheckPartMapLoaded(SCENE::Defs sceneID) const { return _loadedPartMap.Contains(sceneID); }
	bool IsTargetPartMapLoaded(SCENE::Defs sceneID) const { return CheckPartMapLoaded(sceneID); }
	bool IsTargetPartMapLoaded(PARTMAP::Defs target) const; // always true for a map without a scene
	Ref<BackgroundController> BgCtrl() const { return _bgCtrl; }
	const NavMeshController& NavMeshes() const { return _navMeshController; }
	Notice<PARTMAP::Defs> OnPartMapLoaded;
	Notice<PARTMAP::Defs> OnPartMapUnloaded;
	// Does nothing: assets are unloaded with their last user, and each travel frees pictures that nobody looks at.
	void RequestUnloadUnusedAssets() {}

	// These are forwarded to all loaded maps, one after another.
	void OnBecomeNight();
	void OnBecomeMorning();
	void OnWeatherChanged();
	void OnTournament(bool tournamentIsBusy);
	void SetupMyHome();
	Task<> OnDayFinished();
	void RefreshPlacementCondition() { RefreshPlacementConditionAsync().Forget(); }
	Task<> RefreshPlacementConditionAsync();
	void OnDisplayInfo();

	// Called by the roots of the scenes, in this order. False: the scene isn't needed any more.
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
	void RequestLoadMiddleDistantObjects(PARTMAP::Defs) override {} // there are no objects for maps at that distance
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
	std::vector<SCENE::Defs> _asyncLoadingSceneList; // scenes whose roots haven't registered yet
	Ref<BackgroundController> _bgCtrl;
	ManagerState _state = ManagerState::None;

	Task<> _travel;
	FastTravelTarget _fastTravelTarget;
	std::vector<Ref<PartMapRoot>> _waitInitializeList; // roots whose entities are initialised at the end of the travel

	bool _isFieldMap = false;
	bool _isPlayerSceneLoaded = false;
	bool _isPlayerEntity = false;
	bool _isReloadRequest = false;
	bool _isBreakDown = false;
};
