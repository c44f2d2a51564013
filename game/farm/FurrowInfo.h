#pragma once

#include "engine/base/Object.h"
#include "game/farm/CropAction.h"
#include "game/masterdata/Id.h"

#include <array>

struct CROPFIELDPARAM;
namespace keys::CropParam {
enum Defs : int32_t;
}
namespace keys::FarmItemParam {
enum Defs : int32_t;
}
namespace keys::FertilizerParam {
enum Defs : int32_t;
}
namespace keys::ObstacleParam {
enum Defs : int32_t;
}

namespace farm {
class CropFieldController;
}

enum class FurrowState : int32_t {
	None,            // untilled; also below obstacles and farm items
	Plowed,          // tilled and dry, without a crop
	Planted,         // a dry crop
	Watered,         // wet, with a crop or without
	ConsumedWatered, // a dry crop with fertiliser
	Fertilized,      // a wet crop with fertiliser
	Composted,       // bare ground of a field under compost
	Max,
};

enum class FurrowType : int32_t { None, Crop, Obstacle, FarmItem };

// The plant on a tile. Quality points determine the stars of its harvest, transform points the chance of other forms.
struct CropInfo {
	enum class GigantState : int32_t {
		Normal,
		Disable, // it can't become a giant any more, or lies below one
		Enable,  // the middle tile of a giant
	};
	enum class State : int32_t { Normal, QPGood, TPGood, Bad };

	static constexpr int32_t TP_GOOD_POINT = 100;
	static constexpr int32_t QP_GOOD_POINT = 350;
	static constexpr int32_t QT_BAD_POINT = 50;
	static constexpr int32_t MAX_QUALITY_POINT = 1000;
	static constexpr int32_t TRANSFORM_POINT_NUM = 7;
	static constexpr int32_t LAST_GROW_PHASE = 6;

	State GetState() const;
	int32_t GetMaxTransformPoint() const; // not negative

	keys::CropParam::Defs CropId{};
	int32_t CurrentGrowPhase = 0;
	int32_t QualityPoint = 0;
	std::array<int32_t, TRANSFORM_POINT_NUM> TransformPoint{};
	int32_t HarvestNum = 0;
	int32_t Days = 0;          // nights since it was sown or last harvested
	int32_t TransformIdx = -1; // the form that it has ripened into; -1: none
	keys::FertilizerParam::Defs FertilizerId{};
	int32_t FertilizerDay = 0; // nights since it was fertilised
	GigantState Gigant = GigantState::Normal;
};

// A weed or a stone on a tile.
struct ObstacleInfo {
	ObstacleInfo() = default;
	explicit ObstacleInfo(keys::ObstacleParam::Defs obstacleId); // undamaged

	keys::ObstacleParam::Defs ObstacleId{};
	int32_t Hp = 0;
};

// A sprinkler or a piece of fence on a tile.
struct FarmItemInfo {
	keys::FarmItemParam::Defs FarmItemId{};
	farm::Direction Direction = farm::Direction::Forward;
	bool TodayPlace = false;
};

// The saved record of one tile. Of its crop, obstacle and farm item, only the one that FurrowType names is valid.
struct FurrowInfo {
	void Clear() { *this = {}; }

	// Each sets the content and FurrowType. State and corners don't change.
	void SetCrop(keys::CropParam::Defs cropId);
	void SetObstacle(keys::ObstacleParam::Defs obstacleId);
	void SetFarmItem(const ::FarmItemInfo& item);

	bool IsBare() const { return FurrowType == ::FurrowType::None; }
	bool IsCrop() const { return FurrowType == ::FurrowType::Crop; }
	bool IsWeed() const;
	bool IsStone() const;
	bool IsSprinkler() const;
	bool IsFence() const;
	// False for a tile of a block: a giant crop, or an obstacle of several tiles.
	bool IsSingle() const { return LeftDown == RightUp; }
	bool IsWet() const { return FurrowState == ::FurrowState::Watered || FurrowState == ::FurrowState::Fertilized; }

	// True when the state has changed.
	bool TryWatering();
	bool TryDry();

	// For developers: another content for a tile, and a night for it alone. `com` shows that; it may be none.
	void ChangeFurrowType(int32_t index, Ref<farm::CropFieldController> com, ::FurrowType newType);
	static void DebugAdvanceOneDay(int32_t index, Id<CROPFIELDPARAM> cropFieldId, Ref<farm::CropFieldController> com);

	::FurrowState FurrowState = ::FurrowState::None;
	::FurrowType FurrowType = ::FurrowType::None;
	::CropInfo CropInfo;
	::ObstacleInfo ObstacleInfo;
	::FarmItemInfo FarmItemInfo;
	int32_t KeepDays = 0; // nights that bare ground was neglected, or that a crop has been ripe
	int32_t RightUp = 0;  // largest tile index of its block
	int32_t LeftDown = 0; // smallest tile index of its block
};
