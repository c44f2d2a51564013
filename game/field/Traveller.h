#pragma once

#include "game/field/PartMapManager.h"

// What a travel does to the player, to the animal that carries them and to the camera.
namespace Traveller {

using Target = PartMapManager::FastTravelTarget;

bool IsReady(); // the player exists and is initialised
// Holds the player still, weightless and untouchable, while there is no ground.
void Freeze();
void Place(const Target& target);
void Release();

// The animal that was ridden last comes along if it stands beside the player.
void BringWaitingAnimal(const Target& target);
void LockCamera(bool isLocked);
void PlaceCamera(const Target& target);

} // namespace Traveller
