/*
 * Works out one night for the saved fields. For each open field a first pass over the tiles waters
 * them and grows the crops, gathering in _consumeEPs which crops ripened or withered; then the
 * soil is charged for these and the compost ages. A second pass ends fertiliser terms, dries
 * tiles, raises obstacles and lets tilled ground fall back. Tiles have one counter, KeepDays,
 * which counts nights of ripeness, of tilled ground without seed or of neglect, depending on what
 * the tile holds.
 */
#include "game/farm/CropInfoUpdater.h"

#include "engine/base/Random.h"
#include "game/core/state/GameInfo.h"
#include "game/farm/FarmInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/AnimalSkill.h"
#include "masterdata/AreaType.h"
#include "masterdata/CompostParam.h"
#include "masterdata/CropFieldParam.h"
#include "masterdata/CropParam.h"
#include "masterdata/FertilizerParam.h"
#include "masterdata/ObstacleParam.h"
#include "masterdata/SoilBuildParam.h"
#include "masterdata/SubAreaType.h"
#include "masterdata/WeatherParam.h"
#include "masterdata/WeatherSchedule.h"

#include <algorithm>

namespace {

using Gigant = CropInfo::GigantState;

constexpr int32_t AREA_INDEX = 0; // crops grow in the same way in all areas
constexpr int32_t MAX_SEASON_TRANSFORM_POINT = 100;

const CROPPARAM& ParamOf(Id<CROPPARAM> cropId) { return TableAccessor::CropParam()->Item(cropId); }
int32_t Season() { return GameInfo::Instance()->Date()._month; }
bool IsRipe(const CropInfo& crop) { return CropInfoUpdater::IsMaxGrowPhase(crop.CropId, crop.CurrentGrowPhase); }

// Visits the 3 by 3 tiles around one, that one too.
template <class Visit>
void ForBlock(const CropFieldInfo& field, int32_t center, Visit visit) {
	// Indexes aren't checked. Crops stand inside the outline, so a crop's eight neighbours exist
	// in the grid.
	for (int32_t row = -1; row <= 1; row++) {
		for (int32_t col = -1; col <= 1; col++) visit(center + row * field.Col + col);
	}
}

void AddQualityPoints(const CropFieldInfo& field, FurrowInfo& furrow) {
	CropInfo& crop = furrow.CropInfo;
	const int32_t care = CropInfoUpdater::GetQualityPointFertilize(crop) +
						 CropInfoUpdater::GetQualityPointWatering(field, furrow) +
						 CropInfoUpdater::GetQualityPointAreaType(crop.CropId);
	const float delta = float(care) +
						CropInfoUpdater::GetQualityPointWeather(crop.CropId, field.AreaType, field.FenceEffect) +
						float(CropInfoUpdater::GetQualityPointSeason(crop.CropId, Season(), field.AreaType));
	// The cast drops the fraction toward zero: care of 5 with weather of -7.5 adds -2, not -3. A
	// result of 0 makes OnDayFinishedCrop wither the crop.
	crop.QualityPoint = Clamp(crop.QualityPoint + int32_t(delta), 0, CropInfo::MAX_QUALITY_POINT);
}

void AddTransformPoints(CropInfo& crop) {
	const CROPPARAM& param = ParamOf(crop.CropId);
	crop.TransformPoint[AREA_INDEX] += param.area_tp[AREA_INDEX];
	if (crop.FertilizerId) {
		const FERTILIZERPARAM& fertilizer = TableAccessor::FertilizerParam()->Item(crop.FertilizerId);
		if (fertilizer.season >= 0) crop.TransformPoint.at(fertilizer.season) += fertilizer.tp_bonus;
	}
	int32_t& ofSeason = crop.TransformPoint.at(Season());
	// Clamped last, so that fertiliser points for this season fall under the limit too: 95, a
	// bonus of 10 and 3 for the season give 108, held as 100.
	ofSeason = Clamp(ofSeason + param.SeasonTp[Season()].spring, 0, MAX_SEASON_TRANSFORM_POINT);
}

// A giant needs eight bare neighbours inside the outline.
void CheckGigantState(const CropFieldInfo& field, int32_t index) {
	CropInfo& crop = field.Tile(index).CropInfo;
	if (crop.Gigant != Gigant::Normal) return;
	ForBlock(field, index, [&](int32_t other) {
		// The outline test comes first, and the centre passes although it isn't bare, since the
		// crop itself stands there.
		const bool isFree = field.IsInsideOutline(field.PosOf(other)) && (other == index || field.Tile(other).IsBare());
		if (!isFree) crop.Gigant = Gigant::Disable;
	});
}

bool IsEnableGigant(CropInfo& crop) {
	if (!ParamOf(crop.CropId).giant_grow_model) crop.Gigant = Gigant::Disable;
	if (crop.Gigant == Gigant::Disable || crop.QualityPoint < CropInfo::MAX_QUALITY_POINT) return false;
	return crop.GetMaxTransformPoint() == MAX_SEASON_TRANSFORM_POINT || crop.TransformIdx == -1;
}

void TryGigantCrop(const CropFieldInfo& field, int32_t center) {
	// A copy, because the loop also writes to the centre tile. It drops the fertiliser for all
	// nine.
	CropInfo crop = field.Tile(center).CropInfo;
	crop.FertilizerId = FERTILIZERPARAM::None;
	crop.FertilizerDay = 0;
	ForBlock(field, center, [&](int32_t index) {
		FurrowInfo& tile = field.Tile(index);
		tile.FurrowType = FurrowType::Crop;
		tile.FurrowState = FurrowState::Planted;
		tile.CropInfo = crop;
		tile.CropInfo.Gigant = index == center ? Gigant::Enable : Gigant::Disable;
		// Both corners are the same on all nine tiles. With 10 columns and the centre at 34, they
		// are 23 and 45.
		tile.LeftDown = center - field.Col - 1;
		tile.RightUp = center + field.Col + 1;
	});
}

void RevertGigantCrop(const CropFieldInfo& field, int32_t center) {
	ForBlock(field, center, [&](int32_t index) { field.Tile(index).Clear(); });
}

// The form with the most points has as many chances in a hundred, and one more.
int32_t GetTransformIdx(const CropInfo& crop) {
	int32_t best = 0, choice = -1;
	for (int32_t i = 0; i < CropInfo::TRANSFORM_POINT_NUM; i++) {
		// Forms without a model are passed over, and with equal points the earlier one wins. If
		// nothing qualifies, choice stays -1 whatever the draw.
		if (crop.TransformPoint[i] <= best || ParamOf(crop.CropId).transform_crop[i].model < 1) continue;
		best = crop.TransformPoint[i];
		choice = i;
	}
	return Random::Range(0, 100) <= best ? choice : -1;
}

void Ripen(const CropFieldInfo& field, int32_t index) {
	FurrowInfo& furrow = field.Tile(index);
	furrow.KeepDays = 0;
	CheckGigantState(field, index);
	if (IsEnableGigant(furrow.CropInfo)) {
		TryGigantCrop(field, index);
	} else {
		furrow.CropInfo.TransformIdx = GetTransformIdx(furrow.CropInfo);
	}
}

void CountCompostDay(CropFieldInfo& field) {
	if (!field.CompostId) return;
	// Runs after UpdateEarthPoint, so compost with 3 effective days still boosts recovery in its
	// third night and is then removed.
	if (++field.CompostDay >= TableAccessor::CompostParam()->effective_days(field.CompostId)) field.RemoveCompost();
}

void OnDayFinishedFertilizerTerm(FurrowInfo& furrow) {
	CropInfo& crop = furrow.CropInfo;
	if (!furrow.IsCrop() || !crop.FertilizerId) return;
	if (++crop.FertilizerDay < TableAccessor::FertilizerParam()->effective_days(crop.FertilizerId)) return;
	crop.FertilizerId = FERTILIZERPARAM::None;
	crop.FertilizerDay = 0;
	furrow.FurrowState = furrow.FurrowState == FurrowState::Fertilized ? FurrowState::Watered : FurrowState::Planted;
}

int32_t GetMaxObstacleCount(const CropFieldInfo& field) {
	// Two columns and two rows are the outline. A 9 by 9 field with a max_ratio of 15 allows 49 *
	// 0.15 = 7.35, cut to 7.
	return int32_t(float(field.Param().max_ratio) * 0.01f * float((field.Col - 2) * (field.Row - 2)));
}

void OnDayFinishedCreateObstacle(const CropFieldInfo& field, int32_t index) {
	FurrowInfo& furrow = field.Tile(index);
	if (!furrow.IsBare() || furrow.FurrowState != FurrowState::None || !field.IsInsideOutline(field.PosOf(index)))
		return;
	furrow.KeepDays++;
	// KeepDays goes up first, so the third neglected night is the first that can bring something
	// up. The obstacles are counted anew for each tile, so those that came up earlier tonight are
	// included.
	if (field.GetObstacleCount() >= GetMaxObstacleCount(field) || furrow.KeepDays < CropInfoUpdater::NEGLECT_DAY)
		return;
	const float draw = Random::Range(0.0f, CropInfoUpdater::PROBABILITY_MAX);
	// The percentages lie end to end: with 10 for stones and 20 for grass, a draw of 0.05 gives a
	// stone, 0.25 grass and 0.5 nothing.
	const float beyondStones = draw - float(field.Param().probability[0]) / 100;
	const float beyondGrass = beyondStones - float(field.Param().probability[1]) / 100;
	if (beyondStones <= 0)
		furrow.SetObstacle(OBSTACLEPARAM::Stone_01);
	else if (beyondGrass <= 0)
		furrow.SetObstacle(OBSTACLEPARAM::Grass_01);
}

// Tilled ground that gets no seed, and ground whose compost is spent, become plain ground again.
void LetGroundFallBack(const CropFieldInfo& field, FurrowInfo& furrow) {
	const bool isTilled =
		furrow.IsBare() && (furrow.FurrowState == FurrowState::Plowed || furrow.FurrowState == FurrowState::Watered);
	const bool isSpent = furrow.FurrowState == FurrowState::Composted && !field.CompostId;
	// The count rises only for tilled ground: 1, 2, then 3, which is over WET_TO_DRY_DAY, so the
	// third night undoes the plowing. Resetting it starts the count of neglect afresh.
	if (isSpent || (isTilled && ++furrow.KeepDays > CropInfoUpdater::WET_TO_DRY_DAY)) {
		furrow.FurrowState = FurrowState::None;
		furrow.KeepDays = 0;
	}
}

}

void CropInfoUpdater::OnDayFinished() {
	for (const auto& [id, field] : GameInfo::Instance()->FarmInfo().CropFieldInfoes()) {
		if (field->IsOpen()) OnDayFinishedCropField(*field);
	}
}

void CropInfoUpdater::OnDayFinishedCropField(CropFieldInfo& field) {
	const bool rains = IsWeatherWatering(field.Id);
	// Sprinklers set up today already count for this night.
	const std::vector<int32_t> sprinkled = GameInfo::Instance()->FarmInfo().GetSprinklerArea(field.Id);
	const auto getsWater = [&](int32_t index) { return rains || std::ranges::count(sprinkled, index) > 0; };

	// The list serves one field after another, so leftovers would charge this soil for other
	// crops.
	_consumeEPs.clear();
	for (int32_t index = 0; index < field.TileCount(); index++) {
		FurrowInfo& furrow = field.Tile(index);
		if (furrow.IsSprinkler()) furrow.FarmItemInfo.TodayPlace = false;
		// Water comes before growth, as GetQualityPointWatering looks at the wet state; drying
		// waits for the second pass.
		if (getsWater(index)) furrow.TryWatering();
		if (furrow.IsCrop()) OnDayFinishedCrop(field, index);
	}
	UpdateEarthPoint(field);
	CountCompostDay(field);
	for (int32_t index = 0; index < field.TileCount(); index++) {
		FurrowInfo& furrow = field.Tile(index);
		OnDayFinishedFertilizerTerm(furrow);
		if (!getsWater(index)) furrow.TryDry();
		OnDayFinishedCreateObstacle(field, index);
		LetGroundFallBack(field, furrow);
	}
}

void CropInfoUpdater::DebugAdvanceOneDayFurrow(CropFieldInfo& field, int32_t index) {
	if (!field.Tile(index).IsCrop()) return;
	field.UpdateFenceEffect();
	OnDayFinishedCrop(field, index);
	OnDayFinishedFertilizerTerm(field.Tile(index));
}

void CropInfoUpdater::OnDayFinishedCrop(CropFieldInfo& field, int32_t index) {
	FurrowInfo& furrow = field.Tile(index);
	CropInfo& crop = furrow.CropInfo;
	// Taken before the crop ages, so that the night of ripening can be told from later ones. Ripe
	// crops gain no more points.
	const bool wasRipe = IsRipe(crop);
	crop.Days++;
	if (!wasRipe) {
		AddQualityPoints(field, furrow);
		AddTransformPoints(crop);
	}
	if (crop.QualityPoint <= 0) return Wither(field, index);

	if (!wasRipe) crop.CurrentGrowPhase = CalculateCurrentGrowPhase(crop);
	if (!IsRipe(crop)) return;
	if (!wasRipe) {
		// The soil pays once for ripening; Wither adds the crop again.
		_consumeEPs.push_back(crop.CropId);
		Ripen(field, index);
	}
	if (!furrow.IsSingle() && crop.Gigant != Gigant::Enable) return; // A giant's middle tile counts for all nine.
	// Ripen set the count to 0 and the same night makes it 1, so the crop withers in the fifth
	// night after ripening, when it reaches 6.
	if (++furrow.KeepDays > KEEP_GRACE_DAY) Wither(field, index);
}

void CropInfoUpdater::Wither(CropFieldInfo& field, int32_t index) {
	FurrowInfo& furrow = field.Tile(index);
	// Noted before RevertGigantCrop wipes the record. That clears all nine tiles, and the weed
	// grows on the middle one alone.
	_consumeEPs.push_back(furrow.CropInfo.CropId);
	if (!furrow.IsSingle() && furrow.CropInfo.Gigant == Gigant::Enable) RevertGigantCrop(field, index);
	furrow.SetObstacle(OBSTACLEPARAM::Grass_02);
	furrow.FurrowState = FurrowState::None;
}

// The soil recovers only in nights that leave no crop on it.
void CropInfoUpdater::UpdateEarthPoint(CropFieldInfo& field) const {
	for (const CROPPARAM::Defs cropId : _consumeEPs) field.EarthPoint -= ParamOf(cropId).reduce_ep;
	// Crops that withered tonight are already gone from the records, so a field can recover in the
	// night it loses its last one.
	if (std::ranges::none_of(field.FurrowInfoes, &FurrowInfo::IsCrop)) {
		const float amp = field.CompostId ? TableAccessor::CompostParam()->ep_bonus_amp(field.CompostId) : 1.0f;
		field.EarthPoint += FloorToInt(amp * float(field.Soil().day_recovery));
	}
	field.EarthPoint = Clamp(field.EarthPoint, 0, field.Soil().max_ep);
}

bool CropInfoUpdater::IsWeatherWatering(Id<CROPFIELDPARAM> uid) {
	const CROPFIELDPARAM& field = TableAccessor::CropFieldParam()->Item(uid);
	const WEATHERID::Defs weather = GameInfo::Instance()->GetWeather(field.area_type, 0);
	if (weather != WEATHERID::BadWeather) return weather == WEATHERID::Rainy;
	// Bad weather differs by sub-area and season, and counts as watering only if its first
	// schedule entry is Storm_01.
	const auto storm = TableAccessor::SubAreaType()->Item(field.sub_area_type).Weather[Season()].bad;
	return TableAccessor::WeatherSchedule()->Item(storm).Schedule[0].weather == WEATHERPARAM::Storm_01;
}

bool CropInfoUpdater::IsMaxGrowPhase(Id<CROPPARAM> cropId, int32_t currentPhase) {
	// The first test keeps the second from reading beyond the last phase.
	return currentPhase == CropInfo::LAST_GROW_PHASE || !ParamOf(cropId).grow_model[currentPhase + 1];
}

int32_t CropInfoUpdater::CalculateCurrentGrowPhase(const CropInfo& crop) {
	const CROPPARAM& param = ParamOf(crop.CropId);
	int32_t last = 1;
	while (param.grow_model[last] && !IsMaxGrowPhase(crop.CropId, last)) last++;
	// A crop that has been harvested before doesn't pass through the phases again: it holds its
	// phase until continue_day and then jumps to the last.
	if (crop.HarvestNum > 0) return crop.Days >= param.continue_day ? last : crop.CurrentGrowPhase;
	const int32_t daysPerPhase = param.grow_day[AREA_INDEX] / last;
	// Whole days per phase: 10 days over 4 phases give 2, so the last phase comes on day 8. Fewer
	// days than phases give 0, which can't be divided by, and the result is phase 0.
	return daysPerPhase == 0 ? 0 : Clamp(int32_t(float(crop.Days) / float(daysPerPhase)), 0, last);
}

int32_t CropInfoUpdater::GetQualityPointWatering(const CropFieldInfo& field, const FurrowInfo& furrow) {
	const CROPPARAM& param = ParamOf(furrow.CropInfo.CropId);
	return furrow.IsWet() ? param.watering_qp[field.GetSoilLevelIndex()] : param.non_watering_qp;
}

int32_t CropInfoUpdater::GetQualityPointFertilize(const CropInfo& crop) {
	return crop.FertilizerId ? TableAccessor::FertilizerParam()->qp_bonus(crop.FertilizerId) : 0;
}

int32_t CropInfoUpdater::GetQualityPointAreaType(Id<CROPPARAM> cropId) { return ParamOf(cropId).area_qp[AREA_INDEX]; }

// Bad weather costs half on the night before and half on the night after, and fences soften both.
float CropInfoUpdater::GetQualityPointWeather(Id<CROPPARAM> cropId, Id<AREATYPE> areaType, float fenceEffect) {
	const Ref<GameInfo> game = GameInfo::Instance();
	const auto pointsOf = [&](WEATHERID::Defs weather) {
		return float(ParamOf(cropId).weather_qp[weather > 0 && weather <= WEATHERID::Starbloom ? weather : 0]);
	};
	const auto softened = [&](float points) { return (1 - fenceEffect) * (points * 0.5f); };
	const float past = pointsOf(game->GetPreWeather(areaType)), coming = pointsOf(game->GetWeather(areaType, 0));
	// With -8 for the past weather, -4 for the coming one and a fence effect of 0.25, this gives
	// -3 and -1.5, so -4.5. A past gain counts in full, a coming gain not yet.
	return (past >= 0 ? past : softened(past)) + (coming < 0 ? softened(coming) : 0);
}

int32_t CropInfoUpdater::GetQualityPointSeason(Id<CROPPARAM> cropId, int32_t season, Id<AREATYPE> areaType) {
	return areaType.Key() == AREATYPE::Default ? ParamOf(cropId).SeasonQp[season].spring : 0;
}

float CropInfoUpdater::GetAnimalSkillBonus(Id<CROPPARAM> cropId,
										   const std::map<ANIMALSKILL::Defs, float>& animalEffect) {
	const auto effect = animalEffect.find(ParamOf(cropId).animal_skill[0]);
	return effect == animalEffect.end() ? 0 : effect->second;
}
