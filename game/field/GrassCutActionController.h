#pragma once

#include "engine/base/Math.h"
#include "game/core/update/SingletonBehaviour.h"
#include "game/event/EventUndone.h"

// Counts the grass that one stroke of the sickle cuts.
// Stand-in: nobody cuts any.
class GrassCutActionController : public SingletonBehaviour<GrassCutActionController> {
public:
	bool IsEnableAction(evet::EventUndone& undone) const { return false; }

	bool InFieldCut = false;

	bool OnPreGrassApproachIgnoreHp(SceneObject& player, Vector2 touchPos) { return false; }
	bool CheckCutGrassIndex(bool& changeIdx) { return false; }
	Vector3 GetCutTarget() const { return {}; }
	bool IsNearApproachPos(SceneObject& player) const { return false; }
	void CancelAction() {}

	void SetUpdatePriority() override;
};
