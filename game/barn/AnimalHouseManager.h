#pragma once

#include "game/core/update/SingletonBehaviour.h"

namespace chara {
class NpcCharacter;
}
namespace farm {
struct AnimalHouseData;
}

// Knows the barn that the player is in, and drives it.
// Stand-in: there is no barn.
class AnimalHouseManager : public SingletonBehaviour<AnimalHouseManager> {
public:
	bool IsInAnimalHouse() const { return false; }
	bool IsInMyHouse() const { return false; } // where the pets live

	static bool ExistsInstanceImpl() { return false; } // the player is in a barn
	// The record of the house that an animal lives in; null for any other character.
	static const farm::AnimalHouseData* HouseOf(const chara::NpcCharacter& animal) { return nullptr; }

	bool IsLoading() const { return false; } // animals are still being made
	// The figure of the animal that was ridden last, if it is about.
	Ref<SceneObject> LastRideAnimalObject() const { return nullptr; }
	void SetFoodPlace(Ref<SceneObject> plate) {} // where the pets of the house are fed
	void SetUpdatePriority() override;
	void SetUpdateType() override;
};
