#pragma once

#include "game/farm/FurrowInfo.h"

#include <map>
#include <memory>
#include <vector>

struct CROPFIELDPARAM;
struct SOILBUILDPARAM;
namespace keys::AnimalSkill {
enum Defs : int32_t;
}
namespace keys::AreaType {
enum Defs : int32_t;
}
namespace keys::CompostParam {
enum Defs : int32_t;
}
namespace keys::CropFieldParam {
enum Defs : int32_t;
}

enum class CropFieldState : int32_t { None, Composted };

// The saved record of one field: its soil and its grid of tiles, row by row. The outer ring of tiles is the outline,
// where nothing grows. The tiles in the scene (Furrow) refer to these records.
struct CropFieldInfo {
	// Makes a field with untilled tiles, and soil as in a new game.
	explicit CropFieldInfo(keys::CropFieldParam::Defs id);

	const CROPFIELDPARAM& Param() const;
	const SOILBUILDPARAM& Soil() const;
	bool IsOpen() const; // crops only grow on open fields

	int32_t TileCount() const { return Row * Col; }
	FurrowInfo& Tile(int32_t index) const { return *FurrowInfoes.at(std::size_t(index)); }
	int32_t IndexOf(farm::TilePos pos) const { return pos.row * Col + pos.col; }
	farm::TilePos PosOf(int32_t index) const { return {index / Col, index % Col}; }
	bool IsInsideOutline(farm::TilePos pos) const {
		return pos.row >= 1 && pos.row < Row - 1 && pos.col >= 1 && pos.col < Col - 1;
	}

	int32_t GetObstacleCount() const;
	int32_t GetSoilLevelIndex() const; // 0 to 2
	bool CheckIsFence(int32_t index) const { return Tile(index).IsFence(); }
	void UpdateFenceEffect();
	void UpdateAnimalEffect();
	void OnDayFinished() { UpdateFenceEffect(); }

	CropFieldState FieldState() const { return CompostId ? CropFieldState::Composted : CropFieldState::None; }
	void RemoveCompost();

	const keys::CropFieldParam::Defs Id;
	const int32_t Row;
	const int32_t Col;
	const keys::AreaType::Defs AreaType; // the area whose weather it has
	int32_t EarthPoint;                  // the soil's strength
	keys::CompostParam::Defs CompostId{};
	int32_t CompostDay = 0; // nights since the compost was spread
	std::vector<std::shared_ptr<FurrowInfo>> FurrowInfoes;
	float FenceEffect = 0; // share of the outline's tiles with a fence, 0 to 1, as of last night
	// How much the player's happiest animals favour the crops of each season, by their skill. No night counts it yet.
	std::map<keys::AnimalSkill::Defs, float> AnimalEffect;
};
