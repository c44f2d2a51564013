#pragma once

#include "engine/base/Math.h"
#include "game/masterdata/PartMapLookups.h"
#include "masterdata/GrassDataSet.h"
#include "masterdata/PartMapSettings.h"
#include "masterdata/Scene.h"

#include <span>
#include <vector>

// The square grid of part maps, one for each cell. It tracks the player's cell and decides which
// maps have to be loaded, unloaded and updated; the Loader does the loading. A room is a grid of one cell.
class PartMapGridManager {
public:
	// Carries out what the grid decides.
	class Loader {
	public:
		virtual void RequestLoadPartMap(SCENE::Defs sceneID) = 0;
		virtual void RequestLoadMiddleDistantObjects(PARTMAP::Defs partMapId) = 0;
		virtual void SetGrassActive(std::span<const GRASSDATASET::Defs> sets, bool active) = 0;

	protected:
		~Loader() = default;
	};

	// A cell. One without a map counts as loaded.
	struct PartMapGridData {
		enum GridState : int { Unload = 1, Requested = 2, Loaded = 4 };

		PARTMAP::Defs PartMapID = PARTMAP::Default;
		SCENE::Defs SceneID = {};
		GRASSDATASET::Defs GrassDataSetID = {};
		int State = 0; // GridState
		bool IsMiddleDistantViewLoad = false;

		bool IsCovered() const { return PartMapID != PARTMAP::Default; }
	};

	enum class Range { Outside, MiddleDistance, Load };

	explicit PartMapGridManager(Loader& loader) : _loader(loader) {}

	// Builds the grid with the player in that map, unless it is built already. It includes the rows that belong
	// to this grid, and of the maps without neighbours only the player's.
	void Initialize(PARTMAP::Defs partmapId, PARTMAPSETTINGS::Defs settingsID);
	void Initialize(const PARTMAP& playersMap, const PARTMAPSETTINGS& settings, std::span<const PARTMAP> rows);
	void Reset();
	bool Initialized() const { return !_gridData.empty(); }
	bool IsSingleScene() const { return _sideGridCount == 1; }
	PARTMAPSETTINGS::Defs SettingsId() const { return _settingsId; }

	// Called in each frame, in this order. The player's cell changes a tenth of a cell beyond its edge.
	bool CheckPlayerBelongingIsChange(Vector3 position);
	void CheckLoadTrigger();
	// The scenes that have got out of range since the last call.
	std::vector<SCENE::Defs> GetWaitingUnloadScenes() { return std::exchange(_preUnloadTargetIDs, {}); }
	std::vector<SCENE::Defs> GetWaitingUnloadMdTargets() { return std::exchange(_preUnloadMiddleDistantTargets, {}); }

	// Marks a map as loaded. During a travel, its grass isn't shown before ActivateGrassData.
	void SetLoadFlag(GridAddress cell, bool stackGrassActivate);
	void ActivateGrassData() { HandOverGrass(true); }
	std::vector<SCENE::Defs> GetLoadTargetScenes() const;
	bool IsAllLoaded() const;

	PARTMAP::Defs CurrentPlayerPartMapId() const { return _currentPlayerPartMapId; }
	// The scenes around the player that are updated, column by column; 0 beyond the grid.
	const std::vector<SCENE::Defs>& ActiveUpdateScenesIDint() const { return _activeUpdateSceneIDint; }
	Range CheckAddressInLoadRange(GridAddress cell) const;
	bool IsAddressOutOfRange(GridAddress cell) const;

	// A position beyond the grid belongs to the nearest cell.
	GridAddress CalculateBelongGridAdress(Vector3 position) const;
	SCENE::Defs CalculateBelongSceneId(Vector3 position) const;
	// Uses the grid of those settings, independent of the present one.
	static PARTMAP::Defs CalculateBelongPartMapID(Vector3 position, PARTMAPSETTINGS::Defs settings);

	void OnDisplayInfo() const;

private:
	PartMapGridData& At(GridAddress cell) { return _gridData.at(cell.x * _sideGridCount + cell.y); }
	const PartMapGridData& At(GridAddress cell) const { return _gridData.at(cell.x * _sideGridCount + cell.y); }
	void Place(const PARTMAP& row);
	void MovePlayerTo(GridAddress cell);
	void CheckLoadUnloadScene();
	void Classify(GridAddress address);
	void UpdateActiveUpdateSceneIDList();
	void HandOverGrass(bool active);

	Loader& _loader;
	PARTMAPSETTINGS::Defs _settingsId = {};
	int _sideGridCount = 0;
	int _loadRange = 0;     // radius of loaded cells around the player's
	int _additiveRange = 0; // further cells around those, for objects in the middle distance
	int _updateRange = 0;
	float _gridSize = 1;
	Vector3 _originOffset;
	std::vector<PartMapGridData> _gridData; // column by column

	GridAddress _currentPlayerSceneAddress;
	PARTMAP::Defs _currentPlayerPartMapId = PARTMAP::Default;
	std::vector<SCENE::Defs> _activeUpdateSceneIDint;
	std::vector<GridAddress> _loadTargetGrid;
	std::vector<SCENE::Defs> _preUnloadTargetIDs;
	std::vector<SCENE::Defs> _preUnloadMiddleDistantTargets;
	std::vector<PARTMAP::Defs> _loadMiddleDistantTargetBuff;
	std::vector<GRASSDATASET::Defs> _activeOprateGrassDataBuff;
};
