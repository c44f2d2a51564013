#pragma once

#include "game/field/PartMapManager.h"

// The steps of a travel for the player, the animal that is ridden, and the camera.
namespace Traveller {

using Target = PartMapManager::FastTravelTarget;

bool IsReady(); // the player exists and is initialised
// Stops the player, without gravity and collisions, while there is no ground.
void Freeze();
void Place(const Target& target);
void Release();

// Takes the animal that was ridden last along if it is beside the player.
void BringWaitingAnimal(const Target& target);
void LockCamera(bool isLocked);
void PlaceCamera(const Target& target);

} // namespace Traveller
