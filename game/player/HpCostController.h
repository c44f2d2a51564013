#pragma once

#include "engine/base/Object.h"
#include "game/chara/IDebugCharacter.h"
#include "masterdata/PlayerHpCost.h"

namespace chara {

class Player;

// Reduces the player's stamina: for each piece of work, and every few seconds for gait, climate and
// sleepiness. It doesn't while the clock is stopped.
//
//	if (!costs.CanApplyHpCost(PLAYERHPCOST::CutTree)) return player->PlayLowHPIcon();
//	…
//	costs.ApplyHpCost(PLAYERHPCOST::CutTree);
class HpCostController final : public IDebugCharacter {
public:
	void Initialize(Ref<Player> owner);
	void Update(float dt);

	// The cost in stamina. In a storm, outdoor work costs more.
	int32_t GetHpCost(PLAYERHPCOST::Defs id) const;
	// Whether at least one point would be left.
	bool CanApplyHpCost(PLAYERHPCOST::Defs id) const;
	// `force`: also while costs are suspended.
	void ApplyHpCost(PLAYERHPCOST::Defs id, bool force = false);

	bool IsActiveHpCost() const;
	bool IsEvLock() const; // whether a script has suspended all costs
	bool IsLock = false;

	void SetupDebugParam(DebugCharacterParam& param) override { param._dbgHpCostEnable = _dbgLock; }
	void ApplyDebugParam(DebugCharacterParam& param) override { _dbgLock = param._dbgHpCostEnable; }

private:
	enum Gait { Stand, Walk, Run, Dash, RideStand, RideMove, GaitCount };

	Gait CurrentGait() const;
	void ApplyPeriodicCost();

	Ref<Player> _owner;
	float _coolTime = 1;   // seconds between two periodic costs
	float _remainTime = 0; // seconds until the next one
	bool _dbgLock = false;
};

}
