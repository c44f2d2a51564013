#pragma once

#include "game/core/save/SavedState.h"

#include <array>
#include <string>

namespace chara {

// Stand-in: it saves version 0 and nothing else, which the real state will refuse.
class ChildInfo : public SavedState {
public:
	enum class ChildPhase : int32_t { BeforeMarry, Married, DecideSex, DecideName, HiHi, Walk, Grow, Photo, End };

	int32_t BirthMonth = -1, BirthDay = -1;
	bool Hungry = false, Crying = false, Sleeping = false, InBed = false;
	float CancelCryTimeNpc = 0; // seconds for which the spouse still has to play with it

	ChildPhase Phase() const { return ChildPhase::BeforeMarry; }
	bool Growing() const { return false; }
	bool IsBaby() const { return false; }
	static bool IsChildID(int32_t charaId) { return false; }
	void GotoNextPhase() {}
	void OnPlayerSleep() {}

	bool CheckNightCry() const { return false; }
	void Initialize() {}
	void OnDayFinished() {}
	void OnDisplayInfo() const {}

	bool AiStop = false;
	bool Hugged = false; // the player holds the child in a hug

	bool IsDecideName() const { return false; }
	bool HasGrown() const { return false; }
	bool IsMarried() const { return false; }
	int CharaParam() const { return 0; }
	std::string Name() const { return {}; }
	int Sex() const { return 0; } // 0: a boy

private:
	void Fields(SaveFields& fields) override { fields.Version(0, 0); }
};

}
