/*
 * Answers which conditions the player is under and switches them. A Buff keeps only its id, owner
 * and effect; level, time, lock and permanence are read from and written to the player's profile
 * on each call. BuffController makes one Buff for each row of BuffParam, so Initialize has to run
 * before the other calls, which throw for an id that isn't in the map.
 */
#include "game/chara/BuffController.h"

#include "engine/picture/Particles.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/TimeScheduleController.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/services/effect/EffectManager.h"

namespace chara {

namespace {

// The profile is asked each time, because loading a game replaces it.
PlayerInfo::BuffData& Data(BUFFPARAM::Defs id) { return GameInfo::Instance()->PlayerInfo().Buffs[id]; }

}

void Buff::Initialize(Ref<Player> owner, BUFFPARAM::Defs id) {
	_owner = owner;
	_id = id;
	if (id == BUFFPARAM::AutoRecovery) _effectId = EFFECTFILE::EF_RECOVERY_01;
}

int Buff::Lv() const { return Data(_id).Level; }
float Buff::RemainTime() const { return Data(_id).RemainTime; }
bool Buff::IsLock() const { return Data(_id).IsLock; }
bool Buff::IsPermanence() const { return Data(_id).IsPermanence; }

void Buff::SetParam(float time, bool isLock, bool effect) { Data(_id).IsLock = isLock; }

// Binds this object to the new id first, so the lock is set on that buff and the getters read from
// it afterwards.
void Buff::SetParam(BUFFPARAM::Defs id, float time, bool isLock) {
	_id = id;
	Data(_id).IsLock = isLock;
}

// Level and permanence stay, so a permanent buff is still active after this.
void Buff::ResetParam() {
	Data(_id).RemainTime = 0;
	Data(_id).IsLock = false;
}

float Buff::ViewTime() const {
	return RemainTime() * EnvironmentManager::Instance()->TimeSchedule().UnNormalizedMinute();
}

void Buff::PlayAutoRecoveryEffect() {
	// Asks the owner's controller instead of its own IsActive, so that an active resistance also
	// keeps the effect from playing.
	if (_id != BUFFPARAM::AutoRecovery || !_owner->BuffCtrl().IsActiveBuff(_id)) return;
	// The effect is made on the first call and kept, and later calls start the same one again.
	if (_effect) {
		_effect->Play();
	} else {
		_effect = EffectManager::Instance()->PlayEffect(_effectId, Ref<CharacterBase>(_owner));
	}
}

void BuffController::Initialize(Ref<Player> player) {
	for (const BUFFPARAM& row : *TableAccessor::BuffParam()) _buff[row.uid].Initialize(player, row.uid);
}

bool BuffController::IsActiveBuff(BUFFPARAM::Defs buffParam) const {
	// A resistance of 0 means that there is none. Only the resistance's own IsActive is asked, so
	// a resistance against the resistance plays no part.
	const BUFFPARAM::Defs resistance = TableAccessor::BuffParam()->resistance(buffParam);
	if (resistance != 0 && _buff.at(resistance).IsActive()) return false;
	return _buff.at(buffParam).IsActive();
}

void BuffController::AddBuff(BUFFPARAM::Defs buffParam, float time, bool effect) {
	Buff& buff = _buff.at(buffParam);
	buff.SetParam(time, buff.IsLock(), effect);
}

} // namespace chara
