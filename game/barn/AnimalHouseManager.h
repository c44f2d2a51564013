#pragma once

#include "game/core/update/SingletonBehaviour.h"

#include <memory>

namespace chara {
class AnimalData;
class NpcCharacter;
}
namespace farm {
class AnimalHouseData;
class AnimalHouseManagerImpl;
}

// Drives the house of animals that the player is in, and fades the animals away when they are called in.
class AnimalHouseManager : public SingletonBehaviour<AnimalHouseManager> {
public:
	// None out of doors and in other people's houses.
	static Ref<farm::AnimalHouseManagerImpl> InstanceImpl();
	static bool ExistsInstanceImpl();
	void RegisterImpl(Ref<farm::AnimalHouseManagerImpl> impl) { _impl = impl; }
	bool IsLoading() const;                    // whether its animals are being loaded
	void SetFoodPlace(Ref<SceneObject> place); // Other troughs stand in it from now on.

	// The house that an animal lives in; null for any other character.
	static const farm::AnimalHouseData* HouseOf(chara::NpcCharacter& animal);
	// The figure of the mount that was ridden last, if it is about.
	static Ref<SceneObject> LastRideAnimalObject();

	void EndGrazing();
	// Each animal waits about so many seconds, give or take that share, and fades. Ends when they have all gone.
	// Mounts that were called and animals in their sickbeds stay.
	Task<> StartDither(float wait, float variance);
	bool IsDithering() const { return _fades > 0; } // animals can't be cared for while they fade

	void ExternalUpdate(float dt) override;
	void SetUpdatePriority() override;
	void SetUpdateType() override;

private:
	Task<> Fade(std::shared_ptr<chara::AnimalData> animal, float wait);

	Ref<farm::AnimalHouseManagerImpl> _impl;
	int _fades = 0;
};
