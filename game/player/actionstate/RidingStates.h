#pragma once

#include "game/player/actionstate/ActionStateBase.h"

namespace chara {

class AnimalContainer;
class NpcCharacter;

// Base of the rider's states. An exhausted rider dismounts before collapsing.
class ActionStateRiderBase : public ActionStateBase {
public:
	void Begin() override;
	bool CanBreakDown() override;

protected:
	Ref<NpcCharacter> Mount() const;
};

// Riding at any speed. The mount's own state Move moves both.
class ActionStateRidingMove : public ActionStateRiderBase {
public:
	void Begin() override;
	void OnFixedUpdate(float dt) override;
	void End() override;
	bool IsFinished() const override { return IsStickAtRest(); }

private:
	static constexpr float BLEND_TIME = 0.1f; // seconds from a walk to a gallop

	bool CheckRidingAnimalArea() const; // whether the mount can gallop here
};

}
