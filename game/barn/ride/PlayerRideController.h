#pragma once

#include "game/barn/AnimalData.h"
#include "game/barn/ride/RideController.h"

#include <optional>

namespace chara {

class AnimalContainer;

// The player's riding: the dismount button, the love that time in the saddle earns, and the flute (Flute.cpp).
class PlayerRideController final : public RideController {
public:
	void OnUpdate(CharacterInputBase& input) override;
	void OnContactOther(Ref<Collider> other) override;
	void RideStart(Ref<NpcCharacter> animal) override;
	void RideEnd() override;
	void UnRideEnd() override;
	void TryUnRide();
	AnimalContainer* RidingAnimalContainer() const;

	// For a contest: brings the player's own animal of that id here and mounts it. It goes back afterwards.
	Task<> TournamentRide(int32_t animalId);

	// Calls a mount. It can be blown on foot and out of doors, once there is an animal to ride.
	bool CanBlowFlute() const;
	Task<> Flute();
	Vector3 FlutePos;         // the player's position when the flute was last played
	bool CanAutoRide() const; // The called mount has come, and the player has waited for it.

private:
	static constexpr float FluteRadius = 2500; // a squared distance; a mount that is farther is brought near

	void GiveMountBack();
	static std::shared_ptr<AnimalData> ChooseFluteAnimal(); // null if none can come, which is then shown
	Vector3 FindPlaceForCalledAnimal() const;

	struct Body {
		float mass = 1;
		bool interpolates = false;
	} _oldBody; // the mount's settings before it was ridden
	std::optional<AnimalData::AnimalState> _stateBeforeContest;
	bool _isBlowing = false;
};

}
