/*
 * Applies two master data rules: it finds the best unlocked level of an action, and draws a
 * quality from weighted rows, where the points choose the column.
 */
#include "game/farm/FarmUtil.h"

#include "engine/base/Random.h"
#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/FarmActionParam.h"
#include "masterdata/FarmActionSequence.h"
#include "masterdata/FarmQualityProbability.h"

namespace farm::FarmUtil {

FARMACTIONPARAM::Defs GetFarmActionLv(Id<FARMACTIONSEQUENCE> action) {
	const auto& levels = TableAccessor::FarmActionSequence()->Item(action).farm_action;
	for (int32_t i = levels.size() - 1; i > 0; i--) {
		if (!levels[i]) continue;
		const auto flag = TableAccessor::FarmActionParam()->flag(levels[i]);
		// A flag below 1 means no condition. The first level is returned untested when no higher
		// one qualifies.
		if (flag < 1 || GameInfo::Instance()->GetEventFlag(flag)) return levels[i];
	}
	return levels[0];
}

int32_t LotProductQualityIndex(Id<FARMQUALITYPROBABILITY> probabilityId, int32_t capitalPoint, int32_t maxPoint) {
	constexpr int32_t QUALITIES = 4;
	const int32_t roll = Random::Range(0, 101);
	const float tenths = std::floor(float(capitalPoint) / (float(maxPoint) / 10));
	// 57 of 100 points give floor(5.7), so column 5. A maximum of 0 gives infinity or NaN, and so
	// column 0.
	const int32_t level = std::isfinite(tenths) ? int32_t(Clamp(tenths, 0.0f, 10.0f)) : 0;
	int32_t sum = 0;
	for (int32_t quality = 0; quality < QUALITIES; quality++) {
		const int32_t chance = TableAccessor::FarmQualityProbability()->prob(probabilityId + quality, level);
		sum += chance;
		// With chances 60, 30, 10 and 0, a roll of 75 passes 60 and stops at 90: quality 1.
		// Without the zero test, a roll of 0 could pick a row with no chance.
		if (chance != 0 && sum >= roll) return quality;
	}
	return 0;
}

} // namespace farm::FarmUtil
