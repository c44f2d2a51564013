#pragma once

#include "game/core/update/SingletonBehaviour.h"

// Knows the barn that the player is in, and drives it.
// Stand-in: there is no barn.
class AnimalHouseManager : public SingletonBehaviour<AnimalHouseManager> {
public:
	bool IsLoading() const { return false; } // animals are still being made
	// The figure of the animal that was ridden last, if it is about.
	Ref<SceneObject> LastRideAnimalObject() const { return nullptr; }
	void SetUpdatePriority() override;
	void SetUpdateType() override;
};
