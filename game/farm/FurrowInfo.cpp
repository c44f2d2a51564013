/*
 * Answers what a tile's record holds and moves its soil between dry and wet states. FurrowType
 * says which of the crop, obstacle and farm item parts is valid; the setters write only their own
 * part and leave the others as they were, so read FurrowType first. TryWatering and TryDry return
 * true only if they changed the state.
 */
#include "game/farm/FurrowInfo.h"

#include "game/masterdata/TableAccessor.h"
#include "masterdata/CropParam.h"
#include "masterdata/FARMITEMCATEGORY.h"
#include "masterdata/FarmItemParam.h"
#include "masterdata/OBSTACLECATEGORY.h"
#include "masterdata/ObstacleParam.h"

#include <algorithm>

namespace {

bool HasObstacle(const FurrowInfo& tile, OBSTACLECATEGORY::Defs category) {
	return tile.FurrowType == FurrowType::Obstacle &&
		   TableAccessor::ObstacleParam()->category(tile.ObstacleInfo.ObstacleId) == category;
}

bool HasFarmItem(const FurrowInfo& tile, FARMITEMCATEGORY::Defs category) {
	return tile.FurrowType == FurrowType::FarmItem &&
		   TableAccessor::FarmItemParam()->category(tile.FarmItemInfo.FarmItemId) == category;
}

}

CropInfo::State CropInfo::GetState() const {
	const CROPPARAM& param = TableAccessor::CropParam()->Item(CropId);
	for (int32_t i = 0; i < TRANSFORM_POINT_NUM; i++) {
		// A transformation counts only if the crop has a model for it. It is tested before
		// quality, so a crop close to transforming is TPGood even when its quality is bad.
		if (TransformPoint[i] >= TP_GOOD_POINT && param.transform_crop[i].model > 0) return State::TPGood;
	}
	if (QualityPoint >= QP_GOOD_POINT) return State::QPGood;
	return QualityPoint <= QT_BAD_POINT ? State::Bad : State::Normal;
}

// Never negative: points of which the highest is -2 give 0.
int32_t CropInfo::GetMaxTransformPoint() const { return std::max(0, std::ranges::max(TransformPoint)); }

ObstacleInfo::ObstacleInfo(OBSTACLEPARAM::Defs obstacleId)
	: ObstacleId(obstacleId), Hp(TableAccessor::ObstacleParam()->hp(obstacleId)) {}

void FurrowInfo::SetCrop(CROPPARAM::Defs cropId) {
	FurrowType = FurrowType::Crop;
	CropInfo = {.CropId = cropId};
}

void FurrowInfo::SetObstacle(OBSTACLEPARAM::Defs obstacleId) {
	FurrowType = FurrowType::Obstacle;
	ObstacleInfo = ::ObstacleInfo(obstacleId);
}

void FurrowInfo::SetFarmItem(const ::FarmItemInfo& item) {
	FurrowType = FurrowType::FarmItem;
	FarmItemInfo = item;
}

bool FurrowInfo::IsWeed() const { return HasObstacle(*this, OBSTACLECATEGORY::Grass); }
bool FurrowInfo::IsStone() const { return HasObstacle(*this, OBSTACLECATEGORY::Stone); }
bool FurrowInfo::IsSprinkler() const { return HasFarmItem(*this, FARMITEMCATEGORY::Sprinkler); }
bool FurrowInfo::IsFence() const { return HasFarmItem(*this, FARMITEMCATEGORY::Fence); }

bool FurrowInfo::TryWatering() {
	switch (FurrowState) {
	case FurrowState::Plowed:
	case FurrowState::Planted:
		FurrowState = FurrowState::Watered;
		return true;
	case FurrowState::ConsumedWatered:
		// Fertilized is the wet form of ConsumedWatered, so watering a tile in either Watered or
		// Fertilized returns false.
		FurrowState = FurrowState::Fertilized;
		return true;
	default:
		return false;
	}
}

bool FurrowInfo::TryDry() {
	if (FurrowState == FurrowState::Watered && (IsBare() || IsCrop())) {
		// Watered doesn't tell whether the soil was Plowed or Planted before, so the tile's
		// content decides. Under an obstacle or a farm item the state stays as it is.
		FurrowState = IsBare() ? FurrowState::Plowed : FurrowState::Planted;
		return true;
	}
	if (FurrowState == FurrowState::Fertilized && IsCrop()) {
		FurrowState = FurrowState::ConsumedWatered;
		return true;
	}
	return false;
}
