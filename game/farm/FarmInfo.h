#pragma once

#include "game/core/save/SavedState.h"
#include "game/farm/CropFieldInfo.h"
#include "game/masterdata/Id.h"

#include <span>

struct AREATYPE;
struct CROPFIELDINITIALIZEPARAM;
struct SPRINKLERRANGE;
namespace keys::ItemParam {
enum Defs : int32_t;
}

// The farm's part of a saved game: every field with its tiles, and the effects of storms. Loading changes the
// existing records, so the scene's references to them stay valid, also when a load fails and is reverted.
class FarmInfo : public SavedState {
public:
	static constexpr int32_t S_VERSION = 1;

	struct Reward {
		keys::ItemParam::Defs Itemid;
		int32_t Count = 1;
	};
	using CropFields = OrderedMap<keys::CropFieldParam::Defs, std::shared_ptr<CropFieldInfo>>;

	void Initialize();
	// Sets up a field's tiles from the rows `start` to `end`.
	static void WriteInitialzeSetting(CropFieldInfo& fieldInfo, Id<CROPFIELDINITIALIZEPARAM> start,
									  Id<CROPFIELDINITIALIZEPARAM> end);

	// These throw for an unknown field or tile.
	const std::shared_ptr<CropFieldInfo>& GetCropFieldInfo(Id<CROPFIELDPARAM> cropFieldId) const;
	FurrowInfo& GetFurrowInfo(Id<CROPFIELDPARAM> cropFieldId, int32_t index) const;
	int32_t GetObstacleCount(Id<CROPFIELDPARAM> cropFieldId) const;
	const CropFields& CropFieldInfoes() const { return _cropFieldInfoes; }
	// Does nothing for an unknown field or tile.
	void SetCropFieldData(Id<CROPFIELDPARAM> cropFieldId, int32_t index, const FurrowInfo& info);

	// The indices of the tiles that sprinklers water: all of a field's, or the one on a tile. The span is valid until
	// the next call.
	std::vector<int32_t> GetSprinklerArea(Id<CROPFIELDPARAM> cropFieldId);
	std::span<const int32_t> GetAroundCoords(Id<CROPFIELDPARAM> cropFieldId, farm::TilePos center,
											 Id<SPRINKLERRANGE> range);
	bool IsInAroundCoords(int32_t index, Id<CROPFIELDPARAM> cropFieldId, farm::TilePos center,
						  Id<SPRINKLERRANGE> range);

	// Storms. An area is added when the player has seen its storm.
	void AddBadWeatherArea(Id<AREATYPE> area);
	static keys::AreaType::Defs PlayerArea();
	const std::vector<keys::AreaType::Defs>& BadWeatherArea() const { return _badWeatherArea; }
	// How well the fields were protected in yesterday's storm: 0 no storm, 1 badly, 2 fairly, 3 well. The first call of
	// a day also determines the rewards that GetRewardItem puts into the bag.
	int32_t GetProtectLevel();
	void AddRewardItem(Id<ITEMPARAM> item);
	const std::vector<Reward>& Rewards() const { return _rewards; }
	void GetRewardItem();

	// Call it before CropInfoUpdater's.
	void OnDayFinished();

private:
	void Fields(SaveFields& fields) override;
	void CarryFields(SaveFields& fields);
	bool RewardFences(const CropFieldInfo& field);
	void ForgetProtection();

	CropFields _cropFieldInfoes;
	std::vector<keys::AreaType::Defs> _badWeatherArea;
	std::vector<Reward> _rewards;
	int32_t _protectLevel = -1; // -1: not calculated yet
	std::vector<int32_t> _aroundTmp;
};
