/*
 * Takes stamina from the player's profile, through single costs for work and a timer for the rest.
 * Update counts down only while costs are active, then ApplyPeriodicCost picks the table entries
 * by gait and buffs. Work costs go through CanApplyHpCost first and ApplyHpCost afterwards; both
 * get the amount from GetHpCost, so weather counts alike in each. Initialize must come first, as
 * it sets the owner and the interval.
 */
#include "game/player/HpCostController.h"

#include "game/chara/BuffController.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/field/PartMapManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/services/input/InputSystemManager.h"
#include "masterdata/AreaType.h"
#include "masterdata/EventFlag.h"
#include "masterdata/GameParameter.h"

namespace chara {

namespace {

using enum PLAYERHPCOST::Defs;

// By gait; then mild, hot and cold.
constexpr PLAYERHPCOST::Defs COST_ID_TABLE[][3] = {
	{Stand_01, Stand_02, Stand_03},
	{Walk_01, Walk_02, Walk_03},
	{Run_01, Run_02, Run_03},
	{Dash_01, Dash_02, Dash_03},
	{RideStand_01, RideStand_02, RideStand_03},
	{RideMove_01, RideMove_02, RideMove_03},
};
// By gait; then by the level of sleepiness.
constexpr PLAYERHPCOST::Defs SLEEP_COST_ID_TABLE[][3] = {
	{SleepStand_01, SleepStand_02, SleepStand_03},
	{SleepWalk_01, SleepWalk_02, SleepWalk_03},
	{SleepRun_01, SleepRun_02, SleepRun_03},
	{SleepDash_01, SleepDash_02, SleepDash_03},
	{SleepRideStand_01, SleepRideStand_02, SleepRideStand_03},
	{SleepRideMove_01, SleepRideMove_02, SleepRideMove_03},
};

PlayerInfo& Profile() { return GameInfo::Instance()->PlayerInfo(); }

}

void HpCostController::Initialize(Ref<Player> owner) {
	_owner = owner;
	// The timer starts full, so the first periodic cost comes after a whole interval.
	_coolTime = _remainTime = TableAccessor::GameParameter()->float_param(GAMEPARAMETER::HpCostTime);
	IsLock = false;
}

bool HpCostController::IsEvLock() const { return GameInfo::Instance()->GetEventFlag(EVENTFLAG::Flag_13); }

bool HpCostController::IsActiveHpCost() const {
	const auto actions =
		InputSystemManager::Instance()->GetCurrentActionSetId(InputSystemManager::SwitchLockPriority::None);
	return EnvironmentManager::Instance()->IsActiveTimeSchedule() &&
		   actions == InputSystemManager::ActionSetId::Player && !IsLock && !IsEvLock();
}

int32_t HpCostController::GetHpCost(PLAYERHPCOST::Defs id) const {
	const PLAYERHPCOST& cost = TableAccessor::PlayerHpCost()->Item(id);
	const bool isStorm = GameInfo::Instance()->GetWeather(AREATYPE::Default, 0) == WEATHERID::BadWeather;
	// The higher storm price needs both bad weather and a field map; elsewhere the normal one
	// holds.
	return isStorm && PartMapManager::Instance()->IsFieldMap() ? cost.param_bad_weather : cost.param;
}

bool HpCostController::CanApplyHpCost(PLAYERHPCOST::Defs id) const {
	// The comparison is strict: a cost of 5 is refused at 5 points and allowed at 6. While stamina
	// is suspended, any cost passes.
	return PlayerInfo::IsHpSuspended() || GetHpCost(id) < Profile().Hp();
}

void HpCostController::ApplyHpCost(PLAYERHPCOST::Defs id, bool force) {
	// It doesn't ask CanApplyHpCost, so the caller has to do that beforehand.
	if (force || IsActiveHpCost()) Profile().SetHp(Profile().Hp() - GetHpCost(id));
}

void HpCostController::Update(float dt) {
	if (!IsActiveHpCost()) return;
	_remainTime -= dt;
	if (_remainTime > 0) return;
	// The overshoot is dropped: with an interval of 5, 0.1 left and a step of 0.5, the timer
	// restarts at 5, not 4.6. So one call charges at most one period.
	_remainTime = _coolTime;
	ApplyPeriodicCost();
}

void HpCostController::ApplyPeriodicCost() {
	BuffController& buffs = _owner->BuffCtrl();
	if (buffs.IsActiveBuff(BUFFPARAM::AutoRecovery)) {
		// Tested before the points are added, so the turn that fills the bar still plays the
		// effect.
		if (!Profile().HpIsFull()) buffs.PlayAutoRecoveryEffect();
		Profile().SetHp(Profile().Hp() + TableAccessor::PlayerHpCost()->param(AutoRecovery));
		// Recovery replaces the whole periodic cost, sleepiness included.
		return;
	}
	// The gait is the row in both tables, so their rows must keep the order of the enum. Run while
	// cold gives row 2, column 2: Run_03.
	const Gait gait = CurrentGait();
	// Heat wins if both buffs are active.
	const int climate = buffs.IsActiveBuff(BUFFPARAM::Hot) ? 1 : buffs.IsActiveBuff(BUFFPARAM::Cold) ? 2 : 0;
	// Forced, because Update has already checked that costs are active.
	ApplyHpCost(COST_ID_TABLE[gait][climate], true);
	if (!buffs.IsActiveBuff(BUFFPARAM::Sleep)) return;
	// This comes on top of the cost above. Levels are held to 1 to 3 to stay inside the table:
	// level 2 gives column 1, level 5 gives column 2.
	ApplyHpCost(SLEEP_COST_ID_TABLE[gait][Clamp(buffs.GetBuffLevel(BUFFPARAM::Sleep), 1, 3) - 1], true);
}

HpCostController::Gait HpCostController::CurrentGait() const {
	switch (_owner->CurrentState()) {
	case ACTIONSTATEID::RidingMove:
		return RideMove;
	case ACTIONSTATEID::RidingWait:
		return RideStand;
	case ACTIONSTATEID::Move:
		// Dash is tested first, so it wins when both flags are set.
		return _owner->IsDash ? Dash : _owner->IsRunning ? Run : Walk;
	// States not named above, work included, cost as much as standing.
	default:
		return Stand;
	}
}

}
