#pragma once

#include "game/farm/CropFieldInfo.h"
#include "game/masterdata/Id.h"

struct AREATYPE;
struct CROPPARAM;

// Ages the fields by one night: crops grow, ripen, change form or wither, the soil tires and recovers, tiles dry, and
// weeds and stones come up. It works on the saved records alone; the scene redraws from them afterwards.
class CropInfoUpdater {
public:
	static constexpr int32_t WET_TO_DRY_DAY = 2; // nights after which tilled ground without a crop is untilled again
	static constexpr int32_t NEGLECT_DAY = 3;    // nights until weeds may come up on untilled ground
	static constexpr int32_t KEEP_GRACE_DAY = 5; // nights that a ripe crop lasts before it withers
	static constexpr float PROBABILITY_MAX = 1;

	// Ages all open fields. Weather and season must already be those of the coming day.
	void OnDayFinished();
	void OnDayFinishedCropField(CropFieldInfo& field);
	// For developers: ages one crop and its fertiliser, without water, soil and weeds.
	void DebugAdvanceOneDayFurrow(CropFieldInfo& field, int32_t index);

	// Whether today's weather waters that field.
	static bool IsWeatherWatering(Id<CROPFIELDPARAM> uid);
	static bool IsMaxGrowPhase(Id<CROPPARAM> cropId, int32_t currentPhase);
	static int32_t CalculateCurrentGrowPhase(const CropInfo& crop);

	// The quality points that one night adds to a crop.
	static int32_t GetQualityPointWatering(const CropFieldInfo& field, const FurrowInfo& furrow);
	static int32_t GetQualityPointFertilize(const CropInfo& crop);
	static int32_t GetQualityPointAreaType(Id<CROPPARAM> cropId);
	static float GetQualityPointWeather(Id<CROPPARAM> cropId, Id<AREATYPE> areaType, float fenceEffect);
	static int32_t GetQualityPointSeason(Id<CROPPARAM> cropId, int32_t season, Id<AREATYPE> areaType);
	// What a field's AnimalEffect holds for a crop.
	static float GetAnimalSkillBonus(Id<CROPPARAM> cropId,
									 const std::map<keys::AnimalSkill::Defs, float>& animalEffect);

private:
	void OnDayFinishedCrop(CropFieldInfo& field, int32_t index);
	void Wither(CropFieldInfo& field, int32_t index);
	void UpdateEarthPoint(CropFieldInfo& field) const;

	std::vector<keys::CropParam::Defs> _consumeEPs; // crops that have ripened or withered on the present field
};
