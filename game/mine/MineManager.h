#pragma once

#include "engine/base/Math.h"
#include "game/core/update/SingletonBehaviour.h"

// Leads into the mines: knows which one is entered, and at which floor.
// Stand-in: nobody can enter one.
class MineManager : public SingletonBehaviour<MineManager> {
public:
	int32_t MineId() const { return 0; }
	bool IsAreaCreated() const { return true; }
	bool CanDigHere() const { return false; }
	bool ApplyTrapHole(Ref<SceneObject> hole) { return false; }
	void EndHitAnim() {}
	void StartCreateNextAreaTask(bool isHoleEvent) {}

	bool IsCtrlRegistered() const { return false; }         // the player is in the mine
	Vector3 FixDirection(Vector3 dir) const { return dir; } // the nearest of the floor's eight
	// How long the way into the mine or out of it takes.
	int32_t OnEnterExitElapseHour = 0;
	int32_t OnEnterExitElapseMinute = 0;

	void ResetTapIndexes() {} // forgets which tile of the floor was tapped

	void SetUpdatePriority() override;
};
