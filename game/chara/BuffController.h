#pragma once

#include "engine/base/Object.h"
#include "masterdata/BuffParam.h"
#include "masterdata/EffectFile.h"

#include <map>

class ParticleSystem;

namespace chara {

class Player;

// One condition of the player, such as heat or recovery. Its values are those of the player's profile.
class Buff {
public:
	void Initialize(Ref<Player> owner, BUFFPARAM::Defs id);

	// Both only set the lock: no buff of the game runs for a time.
	void SetParam(float time, bool isLock, bool effect);
	void SetParam(BUFFPARAM::Defs id, float time, bool isLock);
	void ResetParam();
	void PlayAutoRecoveryEffect();

	BUFFPARAM::Defs Type() const { return _id; }
	int Lv() const;
	float RemainTime() const; // seconds
	float ViewTime() const;   // the same in minutes of the game
	bool IsLock() const;
	bool IsPermanence() const;
	bool IsActive() const { return RemainTime() > 0 || IsLock() || IsPermanence(); }

private:
	Ref<Player> _owner;
	Ref<ParticleSystem> _effect;
	BUFFPARAM::Defs _id{};
	EFFECTFILE::Defs _effectId = EFFECTFILE::NONE;
};

// The player's conditions, one for each row of BuffParam. An id without a row throws.
class BuffController {
public:
	void Initialize(Ref<Player> player);

	// A buff doesn't count while the resistance against it is active.
	bool IsActiveBuff(BUFFPARAM::Defs buffParam) const;
	int GetBuffLevel(BUFFPARAM::Defs buffParam) const { return _buff.at(buffParam).Lv(); }
	// Food asks for this, but leaves the buff as it is.
	void AddBuff(BUFFPARAM::Defs buffParam, float time, bool effect);
	void RemoveBuff(BUFFPARAM::Defs buffParam) { _buff.at(buffParam).ResetParam(); }

	// Recovery while the player is bathing.
	void EnterHotSpring() { _buff.at(BUFFPARAM::AutoRecovery).SetParam(0, true, false); }
	void ExitHotSpring() { _buff.at(BUFFPARAM::AutoRecovery).SetParam(0, false, false); }
	void PlayAutoRecoveryEffect() { _buff.at(BUFFPARAM::AutoRecovery).PlayAutoRecoveryEffect(); }

private:
	std::map<BUFFPARAM::Defs, Buff> _buff;
};

} // namespace chara
