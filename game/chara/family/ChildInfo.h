#pragma once

#include "engine/base/Notice.h"
#include "engine/base/Object.h"
#include "game/core/save/SavedState.h"
#include "game/core/state/GameTime.h"

#include <string>

namespace keys::CharacterParam {
enum Defs : int32_t;
}

namespace chara {

class NpcCharacter;

enum class Sex : int32_t { Male, Female };

// The player's child, from before the wedding until it has grown: its phase, and what it needs today. Scripts move it
// from phase to phase. Each night draws the times at which it will be hungry, cry and fall over, and the clock brings
// them on. Part of a saved game.
class ChildInfo : public SavedState {
public:
	// DecideName is the baby in its cradle; in HiHi it crawls.
	enum class ChildPhase : int32_t { BeforeMarry, Married, DecideSex, DecideName, HiHi, Walk, Grow, Photo, End };

	static constexpr int32_t S_VERSION = 1;
	static constexpr float LoveGara = 0.2f, LoveNightCry = -0.1f; // hearts
	// Crying ends after so many minutes of the game in the player's arms, or so many seconds of the spouse's play.
	static constexpr int32_t CANCEL_CRY_TIME = 10;

	void Initialize();
	void OnDayFinished();

	// Growing up. A phase that isn't later than the present one is ignored.
	ChildPhase Phase() const { return _phase; }
	void SetPhase(ChildPhase phase);
	void GotoNextPhase() { SetPhase(ChildPhase(int32_t(_phase) + 1)); }
	Notice<> OnGoToNextPhase;
	bool IsMarried() const { return _phase >= ChildPhase::Married; }
	bool IsDecideName() const { return _phase >= ChildPhase::DecideName; } // the child has been born
	bool IsBaby() const { return _phase == ChildPhase::DecideName; }
	bool Growing() const { return IsDecideName() && !IsLastModel(); } // the child needs care
	bool IsLastModel() const { return _phase >= ChildPhase::Grow; }

	// Identity.
	chara::Sex Sex() const { return _sex; }
	void SetSex(bool isMale);
	const std::string& Name() const { return _name; }
	void SetName(std::string name) { _name = std::move(name); }
	keys::CharacterParam::Defs CharaParam() const;
	static bool IsChildID(int32_t charaId);
	int32_t BirthMonth = 0;
	int32_t BirthDay = 0; // from 1; 0 before the birth

	// Needs.
	bool Sleep() const { return _sleep; }
	bool IsCring() const { return _cry; }
	bool IsHungry() const { return _hungry; }
	bool Garaed() const { return _garaed; } // the player has played with it today
	bool FallDownToday() const { return _isFallDownToday; }
	bool CanFallDown() const { return _canFallDown; }
	bool CheckNightCry() const { return Growing() && (_hungry || _cry); }
	TimeInfo WakeupTime() const { return _wakeupTime; }
	TimeInfo SleepTime() const { return _sleepTime; }
	bool IsBedtime(TimeInfo time) const { return time >= _sleepTime || time < _wakeupTime; }

	// Care.
	void Gara();
	void CancelHungry();
	void CancelCry();
	void FallDown();
	void ResetCancelCryTimer();
	void ResetCancelCryTimerNpc() { CancelCryTimeNpc = CANCEL_CRY_TIME; }
	void OnPlayerSleep();
	void AfterCancelCryPartnerNotice();
	void AfterNightCry();

	// The baby or toddler while the house is loaded. None of this is saved.
	Ref<NpcCharacter> Child;
	bool InBed = false;
	bool Hugged = false;        // the player is holding the child
	bool AiStop = false;        // the child waits, because the player is about to pick it up
	float CancelCryTimeNpc = 0; // seconds for which the spouse still has to play with it
	void RemoveChild();
	static void SetChildHide(bool hide); // hides the grown child in the house

	// For developers. Times are written as tables write them, MMDDhhmm.
	void OnDisplayInfo() const;
	void DebugForceCry() { _cry = true, _cried = false; }
	void DebugForceHungry() { _hungry = true, _hungered = false; }
	void DebugForceFallDown() { _isFallDownToday = true, _fallDownClied = false; }
	void DebugCancelFallDownToday() { _isFallDownToday = false; }
	void DebugSetCryTime(int32_t time) { _cryTime = SetTime(time); }
	void DebugSetHungryTime(int32_t time) { _hungryTime = SetTime(time); }
	void DebugSetFallDownTime(int32_t time) { _fallDownTime = SetTime(time); }
	GameTime DebugCryTime() const { return _cryTime; }
	GameTime DebugHungryTime() const { return _hungryTime; }
	GameTime DebugFallDonw() const { return _fallDownTime; }

private:
	void Fields(SaveFields& fields) override;
	static GameTime SetTime(int32_t time);
	void SetWakeUpAndSleepTime();
	void FollowClock();
	void OnTimeChange(TimeInfo time);
	void RaiseNeeds(GameTime now);

	ChildPhase _phase = ChildPhase::BeforeMarry;
	chara::Sex _sex = chara::Sex::Male;
	std::string _name = "Child";
	bool _sleep = false;
	bool _cry = false, _cried = false;       // it is crying; it has cried today
	bool _hungry = false, _hungered = false; // it is hungry now; it has been fed today
	bool _garaed = false;
	bool _isFallDownToday = false; // the child will fall today
	bool _canFallDown = false;     // the fall can happen now; not saved
	bool _fallDownClied = false;   // it has stopped crying after the fall
	GameTime _hungryTime, _cryTime, _fallDownTime;

	// Saved games carry these, and nothing reads them.
	int32_t _love = 0;
	GameTime _scoldTime, _backHomeTime;
	bool _firstBackHome = false;

	TimeInfo _wakeupTime, _sleepTime;
	GameTime _cancelCryTime; // when it will have been held for long enough
	bool _followsClock = false;
};

}
