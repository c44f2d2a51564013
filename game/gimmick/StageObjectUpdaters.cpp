/*
 * Moves the trees and rocks recorded in GameInfo on by one day. A tree group leads to a pattern
 * through event flags, and the pattern and the season lead to the row that gives days, health and
 * recovery for the group's trees. The updaters hold no state; results go straight into the
 * records.
 */
#include "game/gimmick/StageObjectUpdaters.h"

#include "engine/base/Math.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/field/stage/StageObjectInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/StoneGroupParam.h"
#include "masterdata/StoneParam.h"
#include "masterdata/TreeFruitParam.h"
#include "masterdata/TreeGroupParam.h"
#include "masterdata/TreeParam.h"
#include "masterdata/TreeSeasonParam.h"

namespace {

using stage::TreeInfo;

constexpr int32_t PHASE_AFTER_STUMP = 2;

// The gain is cut to whole points: hp 5 of 10 at a rate of 0.25 gains 2, not 2.5, and becomes 7.
int32_t Recovered(int32_t hp, int32_t maxHp, float rate) { return Clamp(hp + int32_t(rate * float(maxHp)), 0, maxHp); }

void Grow(TreeInfo& tree, const TREEPARAM& param) {
	tree.SumDamage = 0;
	// The order matters: IsStump is read before it is cleared, and RemainDay needs the new phase.
	tree.CurrentPhase = tree.IsStump ? PHASE_AFTER_STUMP : Min(tree.CurrentPhase + 1, TreeInfo::LAST_PHASE);
	tree.IsStump = false;
	tree.RemainDay = param.Param[tree.CurrentPhase].day;
}

void RipenFruit(TreeInfo& tree, const TREEPARAM& param) {
	// In the last phase the fruit stays as it is, and only its countdown starts again.
	tree.CurrentPhaseF = Min(tree.CurrentPhaseF + 1, TreeInfo::LAST_PHASE);
	tree.RemainDay = TableAccessor::TreeFruitParam()->Item(param.fruit_param).FruitParam[tree.CurrentPhaseF].day;
}

}

void TreeInfoUpdater::OnDayFinished() {
	for (const auto& [group, trees] : GameInfo::Instance()->StageObjInfo().TreeData()) {
		const TREEPARAM& param = TableAccessor::TreeParam()->Item(TreeOfSeason(CalculateSeasonPattern(group)));
		for (const auto& tree : trees) {
			// A stump goes to Grow whatever its phase is.
			const bool isGrown = !tree->IsStump && tree->CurrentPhase == TreeInfo::LAST_PHASE;
			if (--tree->RemainDay <= 0) {
				if (isGrown)
					RipenFruit(*tree, param);
				else
					Grow(*tree, param);
			}
			tree->Hp = Recovered(tree->Hp, param.hp, param.recovery_rate);
		}
	}
}

TREESEASONPARAM::Defs TreeInfoUpdater::CalculateSeasonPattern(Id<TREEGROUPPARAM> treeGroupId) {
	TREESEASONPARAM::Defs result = TREESEASONPARAM::None;
	for (const auto& entry : TableAccessor::TreeGroupParam()->Item(treeGroupId).TreePattern) {
		if (!entry.pattern) break;
		// Later entries win: if the first has no flag, the second's flag is set and the third's
		// isn't, the second is the result.
		if (!entry.flag || GameInfo::Instance()->GetEventFlag(entry.flag)) result = entry.pattern;
	}
	return result;
}

TREEPARAM::Defs TreeInfoUpdater::TreeOfSeason(TREESEASONPARAM::Defs pattern) {
	return TableAccessor::TreeSeasonParam()->pattern(pattern, EnvironmentManager::Instance()->Season().Season());
}

void StoneInfoUpdater::OnDayFinished() {
	for (const auto& [group, stones] : GameInfo::Instance()->StageObjInfo().StoneData()) {
		const STONEPARAM& param = TableAccessor::StoneParam()->Item(TableAccessor::StoneGroupParam()->param(group));
		for (const auto& stone : stones) {
			// While days remain, hp heals by a share. With RemainDay at 1, tonight's count reaches
			// 0 and restores the rock in full.
			if (--stone->RemainDay > 0) {
				stone->Hp = Recovered(stone->Hp, param.hp, param.recovery_rate);
			} else {
				stone->Hp = param.hp;
				stone->SumDamage = 0;
			}
		}
	}
}
