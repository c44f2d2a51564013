#pragma once

#include "game/ui/map/MineData.h"

// The small map of a mine's floor, as the mine sees it.
class IDowsingMapController {
public:
	virtual void ExternalUpdate(float dt) = 0;
	virtual void OffDowSing(bool needSkip) = 0;
	virtual void SetMineData(MineData data) = 0;
	virtual void SetHitedCell(int32_t elmIndex, int32_t cellIndex) = 0;
	virtual void SetCursoredElm(int32_t elmIndex) = 0;
	virtual void Clear() = 0;

protected:
	~IDowsingMapController() = default;
};
