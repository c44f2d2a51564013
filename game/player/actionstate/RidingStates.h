#pragma once

#include "game/player/actionstate/ActionStateBase.h"

namespace chara {

class AnimalContainer;
class NpcCharacter;

// What all states of a rider share. An exhausted rider doesn't collapse in the saddle, but gets off first.
class ActionStateRiderBase : public ActionStateBase {
public:
	void Begin() override;
	bool CanBreakDown() override;

protected:
	Ref<NpcCharacter> Mount() const;
};

// The rider steers: the mount's own Move state does the walking.
class ActionStateRidingMove : public ActionStateRiderBase {
public:
	void Begin() override;
	void OnFixedUpdate(float dt) override;
	void End() override;
	bool IsFinished() const override { return IsStickAtRest(); }

private:
	static constexpr float BLEND_TIME = 0.1f; // seconds from a walk to a gallop

	bool CheckRidingAnimalArea() const; // whether the mount may gallop here
};

}
