#pragma once

#include "engine/base/OrderedMap.h"
#include "game/core/save/SavedState.h"
#include "game/masterdata/Id.h"

struct MINEPARAM;

// All that is kept of a mine: how deep the player has been. Its floors are made anew on every visit.
class MineInfo : public SavedState {
public:
	struct MineData {
		int32_t ReachedFloor = 0;
		bool Entered = true;
	};

	void Initialize();

	// A mine without a record reads as 0 and false, and takes nothing.
	int32_t GetReachedFloor(Id<MINEPARAM> mine) const;
	bool GetEnteredFlag(Id<MINEPARAM> mine) const;
	void SetReachedFloor(Id<MINEPARAM> mine, int32_t floor); // only changes it for a deeper floor
	void SetEnteredFlag(Id<MINEPARAM> mine, bool entered);

	// The deepest floor that the story has opened.
	static int32_t GetMaxFloor(const MINEPARAM& param);

private:
	static constexpr int32_t S_VERSION = 1;

	void Fields(SaveFields& fields) override;

	OrderedMap<int32_t, MineData> _mineData;
};
