/*
 * Keeps one progress record per row of the mine table and moves the records to and from the save.
 * Initialize lays out blank records, the getters and setters look them up by mine, and Fields
 * serves both reading and writing. The depth limit is not stored but worked out from the story's
 * event flags.
 */
#include "game/mine/MineInfo.h"

#include "engine/base/Math.h"
#include "game/core/save/SaveFields.h"
#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/MineFloorParamGroup.h"
#include "masterdata/MineParam.h"

#include <algorithm>

void MineInfo::Initialize() {
	_mineData.Clear();
	for (const MINEPARAM& mine : *TableAccessor::MineParam()) {
		if (mine.uid != MINEPARAM::None) _mineData.Add(mine.uid, {});
	}
}

int32_t MineInfo::GetReachedFloor(Id<MINEPARAM> mine) const {
	const MineData* data = _mineData.Find(mine);
	return data ? data->ReachedFloor : 0;
}

bool MineInfo::GetEnteredFlag(Id<MINEPARAM> mine) const {
	const MineData* data = _mineData.Find(mine);
	return data && data->Entered;
}

void MineInfo::SetReachedFloor(Id<MINEPARAM> mine, int32_t floor) {
	if (MineData* data = _mineData.Find(mine)) data->ReachedFloor = Max(data->ReachedFloor, floor);
}

void MineInfo::SetEnteredFlag(Id<MINEPARAM> mine, bool entered) {
	if (MineData* data = _mineData.Find(mine)) data->Entered = entered;
}

int32_t MineInfo::GetMaxFloor(const MINEPARAM& param) {
	const auto& flags = TableAccessor::MineFloorParamGroup()->Item(param.FloorParam).openFlag;
	// Each flag opens one interval of floors, and 0 counts as open. With intervals of 10 and the
	// third flag unset, the limit is 2 * 10 = 20. Five open flags give 50, which floor_max may cut
	// to 45.
	const auto firstShut =
		std::ranges::find_if(flags, [](auto flag) { return flag != 0 && !GameInfo::Instance()->GetEventFlag(flag); });
	return Min(param.floor_max, int32_t(firstShut - std::begin(flags)) * param.floor_interval);
}

// A mine that the file doesn't know is as in a new game; one that the game doesn't know is carried along.
void MineInfo::Fields(SaveFields& fields) {
	fields.Version(S_VERSION);
	OrderedMap<int32_t, MineData> saved = _mineData;
	fields.Map(saved, [&](int32_t& mine, MineData& data) {
		fields.Int(mine);
		fields.Int(data.ReachedFloor, 0);
		fields.Bool(data.Entered);
	});
	if (!fields.IsReading()) return;
	// Clears the map, which is why the loaded records wait in a copy until they are laid over the
	// blank ones.
	Initialize();
	for (const auto& [mine, data] : saved) _mineData.Set(mine, data);
}
