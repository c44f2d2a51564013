/*
 * Changes what is on single tiles, or ages one by a day, at a developer's wish. A change goes to
 * the tile's record first and then, if there is a field in the scene, to that field, which brings
 * the tile's model and the shading of the ground into line. Without a field, only the record
 * changes. The field looks its tiles up directly, so an index must lie inside the grid.
 */
#include "game/core/state/GameInfo.h"
#include "game/farm/CropFieldController.h"
#include "game/farm/CropInfoUpdater.h"
#include "game/farm/FarmInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/CropParam.h"
#include "masterdata/ObstacleParam.h"

#include <algorithm>

// What developers do to single tiles.

void FurrowInfo::ChangeFurrowType(int32_t index, Ref<farm::CropFieldController> com, ::FurrowType newType) {
	FurrowType = newType;
	FurrowState = newType == FurrowType::Crop ? FurrowState::Planted : FurrowState::None;
	if (newType == FurrowType::Crop) SetCrop(CROPPARAM::Ags_01);
	if (newType == FurrowType::Obstacle) SetObstacle(OBSTACLEPARAM::Grass_01);
	// Starts as a block of one tile, which SpreadObstacle widens for a larger obstacle.
	if (newType == FurrowType::Crop || newType == FurrowType::Obstacle) LeftDown = RightUp = index;
	if (com) com->UpdateFurrow(index, *this).Forget();
}

void FurrowInfo::DebugAdvanceOneDay(int32_t index, Id<CROPFIELDPARAM> cropFieldId, Ref<farm::CropFieldController> com) {
	CropInfoUpdater().DebugAdvanceOneDayFurrow(*GameInfo::Instance()->FarmInfo().GetCropFieldInfo(cropFieldId), index);
	if (com) com->DebugOnDayFinished(index);
}

namespace farm {

// Takes the record by value, because ChangeFurrowType doesn't wait for the task, and loading may
// outlast the caller's record.
Task<> CropFieldController::UpdateFurrow(int32_t index, FurrowInfo info) {
	Furrow& furrow = Tile(GetFurrowRowCol(index));
	furrow.FurrowInfo() = info;
	if (info.FurrowType == FurrowType::Obstacle) SpreadObstacle(index);
	co_await furrow.Carrier().Load();
	if (!IsGone()) CheckData();
}

// Lays an obstacle over all its tiles, from the given one on. One that doesn't fit turns into a weed.
void CropFieldController::SpreadObstacle(int32_t index) {
	FurrowInfo& info = Tile(GetFurrowRowCol(index)).FurrowInfo();
	const OBSTACLEPARAM& obstacle = TableAccessor::ObstacleParam()->Item(info.ObstacleInfo.ObstacleId);
	// For an obstacle of 2 by 2 tiles at {3, 4}, this is {4, 5}. With 10 columns, its corners are
	// the indices 34 and 45.
	const TilePos last = GetFurrowRowCol(index) + TilePos{obstacle.size_x - 1, obstacle.size_y - 1};
	if (GetFurrowInfo(last)) {
		info.LeftDown = index;
		info.RightUp = GetFurrowIndex(last);
	} else {
		info.ObstacleInfo.ObstacleId = OBSTACLEPARAM::Grass_01;
		info.ObstacleInfo.Hp = 0;
	}
	// Gives each covered tile the same record, so that the whole block can be found from whichever
	// tile is asked.
	for (const int32_t covered : BlockOf(*GetFurrowInfo(index))) {
		GetFurrowInfo(covered)->DestroyModel();
		GetFurrowInfo(covered)->FurrowInfo() = info;
	}
}

// Clears the tiles that hold nothing, and those whose crop or obstacle has lost its model or its block.
void CropFieldController::CheckData() {
	for (const auto& furrow : _furrows) {
		const FurrowInfo& info = furrow->FurrowInfo();
		const bool isSeedling = info.IsCrop() && info.IsSingle() && info.FurrowState == FurrowState::Planted;
		const bool isObstacle = info.FurrowType == FurrowType::Obstacle;
		const bool isLost = (isSeedling || isObstacle) && !furrow->Obj();
		// An obstacle's tile is stray when the block in its record doesn't include the tile
		// itself.
		const bool isStray = isObstacle && !std::ranges::count(BlockOf(*furrow), furrow->Index());
		if (info.IsBare() || isLost || isStray) furrow->Clear();
	}
	UpdateAllFurrowStates();
}

void CropFieldController::DebugOnDayFinished(int32_t index) {
	Furrow& furrow = Tile(GetFurrowRowCol(index));
	if (furrow.IsOutline()) return;
	UpdateFurrowState(furrow.Pos());
	furrow.OnDayFinished();
}

} // namespace farm
