/*
 * Wears a rock down blow by blow, works out the items of each blow, and takes the rock off the
 * grid when it breaks. Init draws the reward and the limit of blows from the rock's row.
 * GetItemNum works from the hit points before a blow, so it has to run ahead of ApplyHit. ApplyHit
 * ends in Crash once the rock is spent, and Crash gives the cells back to the owning element.
 */
#include "game/mine/floor/MineCrashableObjects.h"

#include "engine/base/Random.h"
#include "engine/physics/Collider.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/event/EventController.h"
#include "game/gimmick/FieldWork.h"
#include "game/gimmick/stone/StoneContainer.h"
#include "game/masterdata/TableAccessor.h"
#include "game/mine/floor/MineElementController.h"
#include "game/player/PlayerInfo.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/UIStageObjectHpBar.h"
#include "masterdata/EventList.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/MineOreParamKeys.h"
#include "masterdata/PlayerHpCost.h"
#include "masterdata/SoundFile.h"
#include "masterdata/StoneParam.h"
#include "masterdata/ToolParam.h"

using namespace fieldwork;
using evet::EventUndone;

namespace {

constexpr float REACH = 2; // metres
constexpr SOUNDFILE::Defs BREAKS = SOUNDFILE::SE_018;

int32_t Damage() { return Tool(ITEMCATEGORY::Hammer).damage; }

}

COMPONENT(MineCrashableObjects)
void MineCrashableObjects::Publish(Publisher& rock) {
	rock.Optional("cells", &MineCrashableObjects::ObjCellSize);
	rock.Optional("ore", &MineCrashableObjects::_oreParam);
}

const MINEOREPARAM& MineCrashableObjects::Param() const { return TableAccessor::MineOreParam()->Item(_oreParam); }

void MineCrashableObjects::Init(std::vector<int32_t> cellIndex, MineElementController& owner) {
	const MINEOREPARAM& param = Param();
	_cellIndex = std::move(cellIndex);
	_owner = &owner;
	_hp = _maxHp = param.hitPoint;
	_reward = Random::Range(param.get_num_min, param.get_num_max + 1);
	// A vein of 10 hit points with 3 items gives one for each 3 hit points, rounded down. The test
	// for 0 avoids a division by zero.
	_rewardParam = IsStone() || _reward == 0 ? _reward : _maxHp / _reward;
	// With -1, ApplyHit counts further down from below zero and so doesn't meet its test for 0.
	_maxHitCount =
		param.hit_count_limit_min == -1 ? -1 : Random::Range(param.hit_count_limit_min, param.hit_count_limit_max);

	SetOwnCollider(Host().Get<Collider>());
	// AddEvent goes through EventOwner(), so the controller has to be set first.
	SetEventOwner(Host().Add<evet::EventController>());
	EventOwner()->AddEvent(EVENTLIST::MineCrashObject_Touch, REACH, 0);
}

void MineCrashableObjects::SetPosition(Vector3 pos, Vector3 slideVec) {
	Host().SetPosition(IsStone() ? pos + slideVec : pos);
}

Vector3 MineCrashableObjects::GetObjectPos() const { return Host().Position(); }

// Blows.

int32_t MineCrashableObjects::GetItemNum() {
	if (!IsStone()) {
		// Only damage that the rock can still take counts; the surplus of the last blow earns
		// nothing.
		_sumDamage += Min(Damage(), _hp);
		return Min(_reward, TakePieces(_sumDamage, _rewardParam));
	}
	// The last blow gives whatever is left. With 8 hit points, 5 items and a damage of 3, the
	// blows give 1, 1 and then 3, since 3 / 8 * 5 is rounded down to 1.
	const int32_t share = Damage() < _hp ? FloorToInt(float(Damage()) / float(_maxHp) * float(_reward)) : _rewardParam;
	_rewardParam -= Max(share, 1);
	return Max(share, 1);
}

void MineCrashableObjects::ApplyHit(int32_t, bool) {
	_hp = Max(_hp - Damage(), 0);
	_maxHitCount--;
	_owner->InvokeFallStoneEvent();
	Hud().StageObjectHpBar().Open(GetObjectPos(), float(_maxHp), float(_hp));
	StoneContainer::PlayCrushEffect(Host());
	// A limit of 3 breaks the rock at the third blow, even with hit points left.
	if (_hp > 0 && _maxHitCount != 0) return;
	PlaySe(BREAKS, GetObjectPos());
	Crash();
}

void MineCrashableObjects::Crash() {
	// Crash may come while hit points are left; at zero, IsEnableCrush refuses further blows.
	_hp = 0;
	StoneContainer::PlayCrushEndEffect(GetStoneParam(), GetObjectPos());
	// The owner gets a view of _cellIndex, not a copy, so this must come before the rock is
	// destroyed.
	_owner->ReleaseOnThingsCell(_cellIndex, ObjIndex);
	Host().Destroy();
}

bool MineCrashableObjects::CanCrushStone() const { return Tool(ITEMCATEGORY::Hammer).level >= Param().level; }
bool MineCrashableObjects::CanCrushStoneNext() const { return _hp > Damage(); }
STONEPARAM::Defs MineCrashableObjects::GetStoneParam() const { return STONEPARAM::Ob_stn_st_02_01; }

bool MineCrashableObjects::IsEnableCrush(EventUndone& undone) const {
	const int32_t cost = TableAccessor::PlayerHpCost()->param(PLAYERHPCOST::CrashStone);
	// Hit points equal to the cost are enough.
	const bool can = _hp > 0 && GameInfo::Instance()->PlayerInfo().Hp() >= cost;
	undone = can ? EventUndone::None : EventUndone::HpNotEnough;
	return can;
}

// Touches.

bool MineCrashableObjects::CheckExecuteTouchDownEvent(Vector3, Vector3& eventTargetPos, bool& updateCursor) {
	eventTargetPos = {};
	updateCursor = false;
	bool cancel;
	return CheckExecuteTapEvent(cancel);
}

bool MineCrashableObjects::OnTapEvent(const evet::TapResult&, Vector3& eventTargetPos, bool& forceMove) {
	_owner->OnTapEvent({&Host(), GetObjectPos()}, eventTargetPos, forceMove);
	// Set after the owner's call, so that it overrides the owner's answer.
	forceMove = true;
	return true;
}

void MineCrashableObjects::OnCancelTapApproach() { _owner->OnRelease(); }
