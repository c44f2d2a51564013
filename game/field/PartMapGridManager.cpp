/*
 * Keeps a square array of cells and turns the player's movement into lists of work. Building the
 * grid places the rows and ends in MovePlayerTo, as does a later change of cell; this sorts the
 * covered cells by distance and fills the lists of maps to load and unload. CheckLoadTrigger then
 * sends the load requests to the Loader, and SetLoadFlag records that a map has arrived. One grass
 * buffer serves for switching both off and on, so the passes that fill it clear it first.
 */
#include "game/field/PartMapGridManager.h"

#include "engine/base/Log.h"
#include "game/core/debug/DebugInfoDisplay.h"
#include "game/core/debug/IDebugRoot.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/PartMapKeys.h"

#include <algorithm>

namespace {

using Cell = PartMapGridManager::PartMapGridData;

GridAddress AddressOf(const PARTMAP& row) { return {row.gridAddressX, row.gridAddressY}; }

// Clamping comes before rounding, so the result is a valid cell for any position. With 5 cells of
// 100 a side, 730 gives 7.3, then 4, and -20 gives 0.
GridAddress CellAt(Vector3 fromCorner, float gridSize, int side) {
	const auto along = [&](float metres) { return FloorToInt(Clamp(metres / gridSize, 0.0f, float(side - 1))); };
	return {along(fromCorner.x), along(fromCorner.z)};
}

}

// Building

void PartMapGridManager::Initialize(PARTMAP::Defs partmapId, PARTMAPSETTINGS::Defs settingsID) {
	// A built grid stays as it is, even for other settings; Reset must come first.
	if (Initialized()) return;
	const PartMap_accessor& maps = *TableAccessor::PartMap();
	const std::vector<PARTMAP> rows(maps.begin(), maps.end());
	_settingsId = settingsID;
	Initialize(maps.Item(partmapId), TableAccessor::PartMapSettings()->Item(settingsID), rows);
}

void PartMapGridManager::Initialize(const PARTMAP& playersMap, const PARTMAPSETTINGS& settings,
									std::span<const PARTMAP> rows) {
	_sideGridCount = int(settings.SideGridCount);
	_loadRange = int(settings.LoadRangeSteam);
	_additiveRange = int(settings.LoadAdditiveRange);
	_updateRange = int(settings.UpdateRange);
	_gridSize = settings.GridSize;
	_originOffset = {settings.OrigineOffset, 0, settings.OrigineOffsetZ};
	_gridData.assign(_sideGridCount * _sideGridCount, {});
	for (const PARTMAP& row : rows) {
		if (row.isSingle ? row.uid == playersMap.uid : row.PartMapSettings == playersMap.PartMapSettings) Place(row);
	}
	if (playersMap.isSingle) Place(playersMap); // even if another map is in that cell
	// The new cells are all in state Unload or empty, so this first pass only collects what to
	// load and unloads nothing.
	MovePlayerTo(AddressOf(playersMap));
}

void PartMapGridManager::Place(const PARTMAP& row) {
	// At() can't be relied on to catch this, as it joins both coordinates into one index: with 5
	// cells a side, (1, 7) would become 12, which is the cell (2, 2).
	if (IsAddressOutOfRange(AddressOf(row))) {
		return Log::Error("the part map {} lies outside its grid", KeyName<PARTMAP>(row.uid));
	}
	At(AddressOf(row)) = {row.uid, row.sceneID, row.grassDataSet, Cell::Unload};
}

// Initialized() tests for an empty _gridData, so after this the grid can be built again. The
// player's cell and the ranges keep their old values until then.
void PartMapGridManager::Reset() {
	_gridData.clear();
	_activeUpdateSceneIDint.clear();
	_loadTargetGrid.clear();
	_preUnloadTargetIDs.clear();
	_loadMiddleDistantTargetBuff.clear();
}

// Following the player

bool PartMapGridManager::CheckPlayerBelongingIsChange(Vector3 position) {
	const GridAddress here = _currentPlayerSceneAddress;
	const Vector3 centre = Vector3{float(here.x) + 0.5f, 0, float(here.y) + 0.5f} * _gridSize - _originOffset;
	// The margin keeps a player who walks along an edge from switching maps back and forth. With
	// cells of 100 and no offset, cell 2 has its centre at 250 and is left at 190 or 310, not at
	// 200 or 300.
	const float reach = _gridSize * 0.5f + _gridSize * 0.1f;
	if (std::abs(position.x - centre.x) < reach && std::abs(position.z - centre.z) < reach) return false;
	const GridAddress there = CalculateBelongGridAdress(position);
	// Beyond the rim of the grid the position is clamped to the cell the player is already in, so
	// nothing changes.
	if (At(there).PartMapID == _currentPlayerPartMapId) return false;
	MovePlayerTo(there);
	return true;
}

void PartMapGridManager::MovePlayerTo(GridAddress cell) {
	_currentPlayerSceneAddress = cell;
	_currentPlayerPartMapId = At(cell).PartMapID;
	CheckLoadUnloadScene();
	UpdateActiveUpdateSceneIDList();
}

void PartMapGridManager::CheckLoadUnloadScene() {
	_loadTargetGrid.clear();
	_activeOprateGrassDataBuff.clear();
	for (int x = 0; x < _sideGridCount; x++) {
		for (int y = 0; y < _sideGridCount; y++) {
			if (At({x, y}).IsCovered()) Classify({x, y});
		}
	}
	HandOverGrass(false);
}

// Sorts one cell by its distance from the player. Only a change of IsMiddleDistantViewLoad queues
// middle-distance work, so a cell that stays in sight is queued once; the load range counts as in
// sight too.
void PartMapGridManager::Classify(GridAddress address) {
	Cell& cell = At(address);
	const Range range = CheckAddressInLoadRange(address);
	const bool isSeen = range != Range::Outside;
	const bool wasSeen = std::exchange(cell.IsMiddleDistantViewLoad, isSeen);
	if (isSeen && !wasSeen) _loadMiddleDistantTargetBuff.push_back(cell.PartMapID);
	if (!isSeen && wasSeen) _preUnloadMiddleDistantTargets.push_back(cell.SceneID);

	if (range == Range::Load) {
		_loadTargetGrid.push_back(address);
	} else if (cell.State & Cell::Loaded) {
		cell.State = Cell::Unload;
		_preUnloadTargetIDs.push_back(cell.SceneID);
		_activeOprateGrassDataBuff.push_back(cell.GrassDataSetID);
	}
}

// The list has an entry for each place in the square, so its length is fixed: an update range of 1
// gives 9, with the player's scene in the middle.
void PartMapGridManager::UpdateActiveUpdateSceneIDList() {
	const GridAddress here = _currentPlayerSceneAddress;
	_activeUpdateSceneIDint.clear();
	for (int x = here.x - _updateRange; x <= here.x + _updateRange; x++) {
		for (int y = here.y - _updateRange; y <= here.y + _updateRange; y++) {
			_activeUpdateSceneIDint.push_back(IsAddressOutOfRange({x, y}) ? SCENE::Dummy : At({x, y}).SceneID);
		}
	}
}

// Loading

void PartMapGridManager::CheckLoadTrigger() {
	if (_loadTargetGrid.empty()) return;
	_activeOprateGrassDataBuff.clear();
	for (const GridAddress address : _loadTargetGrid) {
		Cell& cell = At(address);
		// This runs in each frame, so cells that were asked for earlier must be skipped.
		if (cell.State & (Cell::Requested | Cell::Loaded)) continue;
		// Set before the request, so that a SetLoadFlag arriving during the call isn't
		// overwritten.
		cell.State = Cell::Requested;
		_activeOprateGrassDataBuff.push_back(cell.GrassDataSetID);
		_loader.RequestLoadPartMap(cell.SceneID);
	}
	for (const PARTMAP::Defs map : _loadMiddleDistantTargetBuff) _loader.RequestLoadMiddleDistantObjects(map);
	_loadMiddleDistantTargetBuff.clear();
	ActivateGrassData();
}

void PartMapGridManager::SetLoadFlag(GridAddress cell, bool stackGrassActivate) {
	// The Requested bit stays set, which makes the state 2 | 4 = 6. Test for Loaded first wherever
	// the two must be told apart.
	At(cell).State |= Cell::Loaded;
	if (stackGrassActivate) _activeOprateGrassDataBuff.push_back(At(cell).GrassDataSetID);
}

void PartMapGridManager::HandOverGrass(bool active) {
	if (_activeOprateGrassDataBuff.empty()) return;
	_loader.SetGrassActive(_activeOprateGrassDataBuff, active);
	_activeOprateGrassDataBuff.clear();
}

std::vector<SCENE::Defs> PartMapGridManager::GetLoadTargetScenes() const {
	std::vector<SCENE::Defs> scenes;
	for (const GridAddress address : _loadTargetGrid) scenes.push_back(At(address).SceneID);
	return scenes;
}

// Also true when there is nothing to load.
bool PartMapGridManager::IsAllLoaded() const {
	return std::ranges::all_of(_loadTargetGrid, [&](GridAddress address) { return At(address).State & Cell::Loaded; });
}

// Places

PartMapGridManager::Range PartMapGridManager::CheckAddressInLoadRange(GridAddress cell) const {
	// The larger of the two distances counts, so the ranges are squares. With both ranges 1 and
	// the player at (3, 3), (4, 4) is in Load, (5, 3) in MiddleDistance and (6, 3) in Outside.
	const int steps =
		Max(std::abs(cell.x - _currentPlayerSceneAddress.x), std::abs(cell.y - _currentPlayerSceneAddress.y));
	if (steps <= _loadRange) return Range::Load;
	return steps <= _loadRange + _additiveRange ? Range::MiddleDistance : Range::Outside;
}

bool PartMapGridManager::IsAddressOutOfRange(GridAddress cell) const {
	return cell.x < 0 || cell.y < 0 || cell.x >= _sideGridCount || cell.y >= _sideGridCount;
}

GridAddress PartMapGridManager::CalculateBelongGridAdress(Vector3 position) const {
	return CellAt(position + _originOffset, _gridSize, _sideGridCount);
}

SCENE::Defs PartMapGridManager::CalculateBelongSceneId(Vector3 position) const {
	return At(CalculateBelongGridAdress(position)).SceneID;
}

PARTMAP::Defs PartMapGridManager::CalculateBelongPartMapID(Vector3 position, PARTMAPSETTINGS::Defs settings) {
	const PARTMAPSETTINGS& row = TableAccessor::PartMapSettings()->Item(settings);
	const Vector3 fromCorner = position + Vector3{row.OrigineOffset, 0, row.OrigineOffsetZ};
	const GridAddress cell = CellAt(fromCorner, row.GridSize, int(row.SideGridCount));
	return TableAccessor::PartMap()->partmap_uid_from_grid_and_settings(cell, settings);
}

void PartMapGridManager::OnDisplayInfo() const {
	IDebugRoot& debug = *IDebugRoot::Instance();
	if (!debug.IsDispInfo() || !debug.IsDispSceneLoadInfo()) return;
	DebugInfoDisplay& display = debug.DebugInfoDisplay();
	for (const Cell& cell : _gridData) {
		const bool isLoaded = cell.State & Cell::Loaded;
		const char* state = isLoaded                       ? "Loaded"
							: cell.State & Cell::Requested ? "Requested"
							: cell.State                   ? "Unload"
														   : "";
		const char* color = isLoaded ? "#0000FF" : cell.State & Cell::Requested ? "#FFEB04" : "#FFFFFF";
		display.AddTextL(Format("<color={}>{} : {}</color>\n", color, KeyName<PARTMAP>(cell.PartMapID), state));
	}
}
