#pragma once

#include "engine/base/Math.h"
#include "game/core/update/SingletonBehaviour.h"
#include "game/event/EventUndone.h"

namespace chara {
class Player;
}

// The sickle's side of mowing: it picks the tuft below a touch or in front of the player, says whether it may be cut,
// and cuts it when the swing lands.
class GrassCutActionController : public SingletonBehaviour<GrassCutActionController> {
public:
	static constexpr float NEAR_GRASS = 1.25f; // the sickle's reach in metres

	bool InFieldCut = false;               // while it is set, no event starts
	bool Area = false;                     // the swing is that for a whole patch
	int32_t CutLevel() const { return 0; } // The sickle can't be charged.

	// Whether uncut grass stands a metre in front of the player; the second also asks whether they can mow at all.
	bool CanGrassCut(Ref<chara::Player> player) const;
	bool CanGrassCutIgnoreHP(Ref<chara::Player> player, bool area) const;
	bool IsEnableAction(evet::EventUndone& undone) const;

	// Each picks a tuft. Where it finds none, the pick stays as it was.
	bool CheckCutGrassInRange(Vector2 touchPos);
	bool OnPreGrassApproachIgnoreHp(Ref<chara::Player>, Vector2 touchPos) { return CheckCutGrassInRange(touchPos); }
	bool CheckCutGrassIndex(bool& changed);

	Vector3 GetCutTarget() const; // zero without a pick
	bool IsNearApproachPos(const SceneObject& player) const;

	void CutImpl();
	void CancelAction();
	void StopGrassCut() { InFieldCut = false; }

	void SetUpdatePriority() override { InvalidAllUpdate(); }

private:
	bool HasPick() const;

	Task<> WaitActionEnd();

	int32_t _willCutIndex = -1; // among all tufts of GrassInfo; -1: none
};
