/*
 * Answers questions about a field's saved record and works out the bonuses that come from fences
 * and animals. Fixed values are looked up in the master data by the field's id, while the soil's
 * points, the compost and the tiles belong to the record. Both bonuses are stored, so they stay as
 * they were until their update runs again.
 */
#include "game/farm/CropFieldInfo.h"

#include "game/barn/AnimalData.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/AnimalSkill.h"
#include "masterdata/CropFieldParam.h"
#include "masterdata/DomesticAnimalParam.h"
#include "masterdata/SoilBuildParam.h"

#include <algorithm>

// Id has to stay the first member, since Param() and Soil() already read it while the others are
// initialised.
CropFieldInfo::CropFieldInfo(CROPFIELDPARAM::Defs id)
	: Id(id), Row(Param().row), Col(Param().col), AreaType(Param().area_type), EarthPoint(Soil().first_ep) {
	for (int32_t i = 0; i < TileCount(); i++) FurrowInfoes.push_back(std::make_shared<FurrowInfo>());
}

const CROPFIELDPARAM& CropFieldInfo::Param() const { return TableAccessor::CropFieldParam()->Item(Id); }
const SOILBUILDPARAM& CropFieldInfo::Soil() const { return TableAccessor::SoilBuildParam()->Item(Param().soil_build); }

bool CropFieldInfo::IsOpen() const { return !Param().flag || GameInfo::Instance()->GetEventFlag(Param().flag); }

int32_t CropFieldInfo::GetObstacleCount() const {
	return int32_t(
		std::ranges::count_if(FurrowInfoes, [](const auto& tile) { return tile->FurrowType == FurrowType::Obstacle; }));
}

int32_t CropFieldInfo::GetSoilLevelIndex() const {
	// Tries the highest level first. With thresholds of 100 and 200 for levels 1 and 2, 150 points
	// give level 1.
	for (int32_t level = 2; level > 0; level--) {
		if (EarthPoint >= Soil().level_threshold[level]) return level;
	}
	return 0;
}

void CropFieldInfo::UpdateFenceEffect() {
	// Corners belong to two sides but count once: 6 rows and 8 columns make 24 tiles, so 6 fences
	// give 0.25.
	const int32_t outline = 2 * (Row + Col) - 4;
	int32_t fences = 0;
	for (int32_t i = 0; i < TileCount(); i++) fences += CheckIsFence(i);
	FenceEffect = fences > outline ? 1.0f : float(fences) / float(outline);
}

void CropFieldInfo::UpdateAnimalEffect() {
	AnimalEffect.clear();
	for (const farm::Animal& animal : GameInfo::Instance()->AnimalHosueInfo().AllAnimals()) {
		const DOMESTICANIMALPARAM& kind = animal->Param();
		if (!animal->CanSkill() || kind.skill < ANIMALSKILL::CROP_SP || kind.skill > ANIMALSKILL::CROP_WI) continue;
		// Animals with the same skill add up: parameters of 10 and 15 give 0.25.
		AnimalEffect[kind.skill] += float(kind.skill_param0) / 100;
	}
}

void CropFieldInfo::RemoveCompost() {
	CompostId = {};
	CompostDay = 0;
}
