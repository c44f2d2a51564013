/*
 * Holds the records of the fields and what is worked out from them. Fields are built from their
 * table rows, or read from a save into records that exist already. Sprinkler reach is worked out
 * on demand, for growth and for the scene. Fences pay after bad weather: OnDayFinished notes the
 * area, and a later GetProtectLevel judges the fields there, queues rewards and keeps its result
 * until GetRewardItem or the next night forgets it.
 */
#include "game/farm/FarmInfo.h"

#include "game/core/state/GameInfo.h"
#include "game/items/ItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "game/services/sound/SoundManager.h"
#include "masterdata/AreaType.h"
#include "masterdata/CompostParam.h"
#include "masterdata/CropFieldInitializeParam.h"
#include "masterdata/CropFieldParam.h"
#include "masterdata/CropParam.h"
#include "masterdata/FarmItemParam.h"
#include "masterdata/FertilizerParam.h"
#include "masterdata/ItemParam.h"
#include "masterdata/ObstacleParam.h"
#include "masterdata/SoundFile.h"
#include "masterdata/SprinklerRange.h"
#include "masterdata/SubAreaType.h"

#include <algorithm>

namespace {

// The shares of the outline from which fences count as good, and as very good.
constexpr float GOOD_FENCES = 0.3f;
constexpr float VERY_GOOD_FENCES = 0.7f;
constexpr int32_t WITHOUT_STORM_PROTECTION = 1; // a field's content_tag

bool Contains(const auto& list, auto value) { return std::ranges::find(list, value) != std::ranges::end(list); }

// Before the player has been anywhere, it is the usual one.
SUBAREATYPE::Defs SubAreaOfPlayer() {
	const auto subArea = SUBAREATYPE::Defs(GameInfo::Instance()->PlayerInfo().CurSubArea);
	return subArea ? subArea : SUBAREATYPE::Default;
}

std::shared_ptr<CropFieldInfo> NewField(CROPFIELDPARAM::Defs id) {
	auto field = std::make_shared<CropFieldInfo>(id);
	FarmInfo::WriteInitialzeSetting(*field, field->Param().init_param_start, field->Param().init_param_end);
	return field;
}

// Leaves fields that are already there alone, so it serves a new game and a loaded one alike.
void AddMissingFields(FarmInfo::CropFields& fields) {
	for (const auto id : TableAccessor::CropFieldParam()->GetEnumerator()) {
		const auto key = CROPFIELDPARAM::Defs(id);
		if (key != CROPFIELDPARAM::None && !fields.Contains(key)) fields.Add(key, NewField(key));
	}
}

// Every tile's content takes the room of 16 numbers in the file. Each of these returns how many it has used.
constexpr int32_t CONTENT_NUMBERS = 16;
constexpr int32_t MOST_DAYS = 1'000'000; // Counters stay far enough from the largest number to go on counting.

int32_t CarryContent(SaveFields& fields, CropInfo& crop) {
	// The order of these calls is the layout of the file, for reading and writing alike. The crop
	// fills the whole room, so CarryTile adds no filler after it.
	fields.Row(crop.CropId, TableAccessor::CropParam());
	fields.Int(crop.CurrentGrowPhase, 0, CropInfo::LAST_GROW_PHASE);
	fields.Int(crop.QualityPoint, 0, CropInfo::MAX_QUALITY_POINT);
	for (int32_t& point : crop.TransformPoint) fields.Int(point, -MOST_DAYS, MOST_DAYS);
	fields.Int(crop.HarvestNum, 0, MOST_DAYS);
	fields.Int(crop.Days, 0, MOST_DAYS);
	fields.Int(crop.TransformIdx, -1, CropInfo::TRANSFORM_POINT_NUM - 1);
	fields.Row(crop.FertilizerId, TableAccessor::FertilizerParam());
	fields.Int(crop.FertilizerDay, 0, MOST_DAYS);
	fields.Enum(crop.Gigant);
	return CONTENT_NUMBERS;
}

int32_t CarryContent(SaveFields& fields, ObstacleInfo& obstacle) {
	fields.Row(obstacle.ObstacleId, TableAccessor::ObstacleParam());
	fields.Int(obstacle.Hp, 0);
	return 2;
}

int32_t CarryContent(SaveFields& fields, FarmItemInfo& item) {
	fields.Row(item.FarmItemId, TableAccessor::FarmItemParam());
	fields.Enum(item.Direction);
	fields.Int(item.TodayPlace);
	return 3;
}

int32_t CarryContent(SaveFields& fields, FurrowInfo& tile) {
	switch (tile.FurrowType) {
	case FurrowType::Crop:
		return CarryContent(fields, tile.CropInfo);
	case FurrowType::Obstacle:
		return CarryContent(fields, tile.ObstacleInfo);
	case FurrowType::FarmItem:
		return CarryContent(fields, tile.FarmItemInfo);
	default:
		fields.Int(tile.KeepDays);
		return 1;
	}
}

// Only crops and bare ground have a state, and bare ground belongs to no block.
void CarryTile(SaveFields& fields, FurrowInfo& tile, int32_t tiles) {
	// When reading, a blank tile is filled and replaces the real one only at the end, so a failed
	// read leaves that tile alone.
	FurrowInfo carried = fields.IsReading() ? FurrowInfo() : tile;
	if (carried.IsBare()) carried.LeftDown = carried.RightUp = 0;
	fields.Int(carried.FurrowState, 0, int32_t(FurrowState::Composted));
	// Has to come before the content, since CarryContent chooses by the type just read.
	fields.Enum(carried.FurrowType);
	fields.Int(carried.LeftDown, 0, tiles - 1);
	fields.Int(carried.RightUp, 0, tiles - 1);
	// An obstacle uses 2 numbers, so 14 fillers follow. Equal room keeps the tiles after it in
	// place whatever this one holds.
	for (int32_t used = CarryContent(fields, carried); used < CONTENT_NUMBERS; used++) {
		int32_t filler = 0;
		fields.Int(filler);
	}
	if (!fields.IsReading()) return;
	if (carried.IsBare()) carried.LeftDown = carried.RightUp = 0;
	if (!carried.IsBare() && !carried.IsCrop()) carried.FurrowState = FurrowState::None;
	tile = carried;
}

void CarryField(SaveFields& fields, CropFieldInfo& field) {
	const int32_t tiles = fields.Count(field.FurrowInfoes.size());
	if (tiles != field.TileCount()) throw std::runtime_error("a saved field has another size than its row says");
	for (int32_t i = 0; i < tiles; i++) {
		CarryTile(fields, field.Tile(i), tiles);
		// Growth looks at all eight neighbours of a crop, and on the outline some of them would
		// lie outside the grid.
		fields.Require(!field.Tile(i).IsCrop() || field.IsInsideOutline(field.PosOf(i)), i);
	}
	fields.Int(field.EarthPoint, 0, MOST_DAYS);
	fields.Row(field.CompostId, TableAccessor::CompostParam());
	fields.Int(field.CompostDay, 0, MOST_DAYS);
	// The fence effect isn't saved; it is worked out again once the tiles have been read.
	if (fields.IsReading()) field.UpdateFenceEffect();
}

}

void FarmInfo::Initialize() {
	_cropFieldInfoes.Clear();
	AddMissingFields(_cropFieldInfoes);
	_badWeatherArea.clear();
	ForgetProtection();
}

void FarmInfo::WriteInitialzeSetting(CropFieldInfo& fieldInfo, Id<CROPFIELDINITIALIZEPARAM> start,
									 Id<CROPFIELDINITIALIZEPARAM> end) {
	// Row numbers start at 1 and the end is included. A field with 0 for both gets no rows, as 1
	// is already past the end.
	for (int32_t id = std::max<int32_t>(start, 1); id <= end; id++) {
		const CROPFIELDINITIALIZEPARAM& row = TableAccessor::CropFieldInitializeParam()->Item(id);
		const int32_t index = fieldInfo.IndexOf({row.row, row.col});
		FurrowInfo tile{.RightUp = index, .LeftDown = index};
		if (row.crop > 0) {
			tile.FurrowState = FurrowState::Planted;
			tile.SetCrop(row.crop);
			tile.CropInfo.Days = 1;
			tile.CropInfo.CurrentGrowPhase = row.phase;
			tile.CropInfo.QualityPoint = row.qp;
			tile.CropInfo.TransformPoint.fill(row.tp);
		} else if (row.farm_item > 0) {
			tile.SetFarmItem({row.farm_item, farm::Direction(row.direction)});
		} else if (row.obstacle > 0) {
			tile.SetObstacle(row.obstacle);
		}
		// A row without crop, farm item or obstacle leaves the tile as it was.
		if (!tile.IsBare()) fieldInfo.Tile(index) = tile;
	}
}

const std::shared_ptr<CropFieldInfo>& FarmInfo::GetCropFieldInfo(Id<CROPFIELDPARAM> cropFieldId) const {
	return _cropFieldInfoes[cropFieldId.Key()];
}

FurrowInfo& FarmInfo::GetFurrowInfo(Id<CROPFIELDPARAM> cropFieldId, int32_t index) const {
	return GetCropFieldInfo(cropFieldId)->Tile(index);
}

int32_t FarmInfo::GetObstacleCount(Id<CROPFIELDPARAM> cropFieldId) const {
	return GetCropFieldInfo(cropFieldId)->GetObstacleCount();
}

void FarmInfo::SetCropFieldData(Id<CROPFIELDPARAM> cropFieldId, int32_t index, const FurrowInfo& info) {
	const auto* field = _cropFieldInfoes.Find(cropFieldId.Key());
	// An unknown field or an index outside it is ignored.
	if (field && index >= 0 && index < (*field)->TileCount()) (*field)->Tile(index) = info;
}

std::vector<int32_t> FarmInfo::GetSprinklerArea(Id<CROPFIELDPARAM> cropFieldId) {
	const CropFieldInfo& field = *GetCropFieldInfo(cropFieldId);
	std::vector<int32_t> area;
	for (int32_t i = 0; i < field.TileCount(); i++) {
		if (!field.Tile(i).IsSprinkler()) continue;
		const auto range = TableAccessor::FarmItemParam()->range(field.Tile(i).FarmItemInfo.FarmItemId);
		for (const int32_t index : GetAroundCoords(cropFieldId, field.PosOf(i), range)) {
			// Reaches may overlap, and each tile is listed once.
			if (!Contains(area, index)) area.push_back(index);
		}
	}
	return area;
}

// The result is a view of _aroundTmp and holds only until the next call, which may also come
// through IsInAroundCoords or GetSprinklerArea. Working with rows and columns keeps a reach from
// wrapping round the field's edge.
std::span<const int32_t> FarmInfo::GetAroundCoords(Id<CROPFIELDPARAM> cropFieldId, farm::TilePos center,
												   Id<SPRINKLERRANGE> range) {
	const CropFieldInfo& field = *GetCropFieldInfo(cropFieldId);
	const SPRINKLERRANGE& reach = TableAccessor::SprinklerRange()->Item(range);
	const auto add = [&](farm::TilePos step) {
		if (field.IsInsideOutline(center + step)) _aroundTmp.push_back(field.IndexOf(center + step));
	};
	_aroundTmp.clear();
	// A range below 1 takes its tiles from the row's list. Otherwise it is a square: 2 gives 5 by
	// 5, 25 tiles with the centre, less those not inside the outline.
	if (reach.range < 1) {
		for (const auto& step : reach.rilative_diff) add({step.row, step.col});
		return _aroundTmp;
	}
	for (int32_t row = -reach.range; row <= reach.range; row++) {
		for (int32_t col = -reach.range; col <= reach.range; col++) add({row, col});
	}
	return _aroundTmp;
}

bool FarmInfo::IsInAroundCoords(int32_t index, Id<CROPFIELDPARAM> cropFieldId, farm::TilePos center,
								Id<SPRINKLERRANGE> range) {
	return Contains(GetAroundCoords(cropFieldId, center, range), index);
}

void FarmInfo::AddBadWeatherArea(Id<AREATYPE> area) {
	const auto flag = TableAccessor::AreaType()->flag(area);
	if (Contains(_badWeatherArea, area.Key()) || (flag && !GameInfo::Instance()->GetEventFlag(flag))) return;
	_badWeatherArea.push_back(area.Key());
}

AREATYPE::Defs FarmInfo::PlayerArea() { return TableAccessor::SubAreaType()->area_type(SubAreaOfPlayer()); }

int32_t FarmInfo::GetProtectLevel() {
	// -1 stands for not judged yet; 0 means that no field was hit.
	if (_protectLevel != -1) return _protectLevel;
	int32_t count = 0;
	float sum = 0;
	bool passed = false;
	// Loops over a copy, because judged areas are erased from the list below. That also keeps one
	// storm from paying twice, while areas whose last weather wasn't bad stay listed.
	for (const AREATYPE::Defs area : std::vector(_badWeatherArea)) {
		if (GameInfo::Instance()->GetPreWeather(area) != WEATHERID::BadWeather) continue;
		for (const auto& [id, field] : _cropFieldInfoes) {
			if (field->AreaType != area || field->Param().content_tag == WITHOUT_STORM_PROTECTION) continue;
			count++;
			sum += field->FenceEffect;
			// The operator |= calls RewardFences for every field judged, where || would stop after
			// the first success.
			passed |= RewardFences(*field);
		}
		std::erase(_badWeatherArea, area);
	}
	if (count == 0) {
		_protectLevel = 0;
		return 0;
	}
	const float average = sum / float(count);
	// One well-fenced field lifts a poor average: 0.1 and 0.4 average 0.25, yet the second field
	// has passed, so the level is 2 and not 1.
	_protectLevel = average < GOOD_FENCES && !passed ? 1 : average < VERY_GOOD_FENCES ? 2 : 3;
	return _protectLevel;
}

// False when the field's fences earn nothing.
bool FarmInfo::RewardFences(const CropFieldInfo& field) {
	// Exactly 0.3 earns nothing. Above 0.7, reward1 is given instead of reward0, not on top of it.
	if (field.FenceEffect <= GOOD_FENCES) return false;
	for (const auto item : field.FenceEffect > VERY_GOOD_FENCES ? field.Param().reward1 : field.Param().reward0) {
		if (item != ITEMPARAM::None) AddRewardItem(item);
	}
	return true;
}

void FarmInfo::AddRewardItem(Id<ITEMPARAM> item) {
	const auto queued = std::ranges::find(_rewards, item.Key(), &Reward::Itemid);
	if (queued == _rewards.end()) {
		_rewards.push_back({item.Key()});
	} else {
		queued->Count++;
	}
}

void FarmInfo::GetRewardItem() {
	// Taken out of the queue first, so a second call finds nothing to give.
	const std::vector<Reward> rewards = std::move(_rewards);
	ForgetProtection();
	bool gotAny = false;
	for (const Reward& reward : rewards) {
		gotAny |= GameInfo::Instance()->ItemInfo().AddItemToBagImpl(reward.Itemid, reward.Count, true, true, false) > 0;
	}
	if (gotAny) SoundManager::Instance()->PlaySe(SOUNDFILE::SE_024);
}

void FarmInfo::ForgetProtection() {
	_rewards.clear();
	_protectLevel = -1;
}

void FarmInfo::OnDayFinished() {
	ForgetProtection();
	// Rewards not fetched by now are gone. The new weather is only noted here; GetProtectLevel
	// judges the area once this has become the previous weather.
	if (GameInfo::Instance()->GetWeather(PlayerArea(), 0) == WEATHERID::BadWeather) AddBadWeatherArea(PlayerArea());
	for (const auto& [id, field] : _cropFieldInfoes) field->OnDayFinished();
}

void FarmInfo::Fields(SaveFields& fields) {
	fields.Version(S_VERSION);
	CarryFields(fields);
	fields.List(_badWeatherArea, [&](AREATYPE::Defs& area) { fields.Row(area, TableAccessor::AreaType()); });
	// Bare ground has carried its KeepDays above as well; this covers crops and the rest, and the
	// value read here is the one that stays.
	for (const auto& [id, field] : _cropFieldInfoes) {
		for (const auto& tile : field->FurrowInfoes) fields.Int(tile->KeepDays, 0, MOST_DAYS);
	}
	if (!fields.IsReading()) return;
	// Must come after the loop above, which reads values only for the fields in the file.
	AddMissingFields(_cropFieldInfoes); // A game may have been saved before a field was added.
	ForgetProtection();
}

void FarmInfo::CarryFields(SaveFields& fields) {
	// The copy shares the field objects, so reading fills the existing records in place. The
	// fields must therefore be there beforehand, as they are after Initialize.
	CropFields carried = _cropFieldInfoes;
	fields.Map(carried, [&](CROPFIELDPARAM::Defs& id, std::shared_ptr<CropFieldInfo>& field) {
		fields.Int(id);
		field = GetCropFieldInfo(id);
		CarryField(fields, *field);
	});
	_cropFieldInfoes = std::move(carried);
}
