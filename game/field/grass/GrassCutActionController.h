#pragma once

#include "engine/base/Math.h"
#include "game/core/update/SingletonBehaviour.h"
#include "game/event/EventUndone.h"

namespace chara {
class Player;
}

// Mowing with the sickle: picks the tuft below a touch or in front of the player, checks whether it can be cut,
// and cuts it when the swing hits.
class GrassCutActionController : public SingletonBehaviour<GrassCutActionController> {
public:
	static constexpr float NEAR_GRASS = 1.25f; // the sickle's reach in metres

	bool InFieldCut = false;               // true: no event can start
	bool Area = false;                     // the swing cuts a whole patch
	int32_t CutLevel() const { return 0; } // the sickle can't be charged

	// Whether there is uncut grass a metre in front of the player. The second also checks whether the player can mow at
	// all.
	bool CanGrassCut(Ref<chara::Player> player) const;
	bool CanGrassCutIgnoreHP(Ref<chara::Player> player, bool area) const;
	bool IsEnableAction(evet::EventUndone& undone) const;

	// Each picks a tuft. If it finds none, the previous pick stays.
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

	int32_t _willCutIndex = -1; // the picked tuft's index in GrassInfo; -1: none
};
