/*
 * Sets the update priorities and the event update type of the camera singleton; Initialize has
 * nothing to load.
 */
#include "game/player/CameraManager.h"

#include "engine/world/Publish.h"

COMPONENT(CameraManager)

void CameraManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::InValid, UpdatePriority::Normal, UpdatePriority::Normal);
}

void CameraManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::Event); }

void CameraManager::Initialize(bool isAsync) {} // there are no camera assets yet
