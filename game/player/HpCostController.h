#pragma once

#include "engine/base/Object.h"
#include "game/chara/IDebugCharacter.h"
#include "masterdata/PlayerHpCost.h"

namespace chara {

class Player;

// Takes the player's stamina: for each piece of work, and every few seconds for gait, climate and
// sleepiness. Nothing is charged while the clock stands still.
//
//	if (!costs.CanApplyHpCost(PLAYERHPCOST::CutTree)) return player->PlayLowHPIcon();
//	…
//	costs.ApplyHpCost(PLAYERHPCOST::CutTree);
class HpCostController final : public IDebugCharacter {
public:
	void Initialize(Ref<Player> owner);
	void Update(float dt);

	// In a storm, work out of doors costs more.
	int32_t GetHpCost(PLAYERHPCOST::Defs id) const;
	// Work has to leave at least one point.
	bool CanApplyHpCost(PLAYERHPCOST::Defs id) const;
	// Forced, it is charged also while costs are suspended.
	void ApplyHpCost(PLAYERHPCOST::Defs id, bool force = false);

	bool IsActiveHpCost() const;
	bool IsEvLock() const; // the story has suspended all costs
	bool IsLock = false;

	void SetupDebugParam(DebugCharacterParam& param) override { param._dbgHpCostEnable = _dbgLock; }
	void ApplyDebugParam(DebugCharacterParam& param) override { _dbgLock = param._dbgHpCostEnable; }

private:
	enum Gait { Stand, Walk, Run, Dash, RideStand, RideMove, GaitCount };

	Gait CurrentGait() const;
	void ApplyPeriodicCost();

	Ref<Player> _owner;
	float _coolTime = 1;   // seconds between two periodic charges
	float _remainTime = 0; // seconds to the next
	bool _dbgLock = false;
};

}
