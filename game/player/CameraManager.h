#pragma once

#include "game/core/SingletonBehaviour.h"

// Owns the game's main camera and lets it follow the player.
class CameraManager : public SingletonBehaviour<CameraManager> {
public:
	Ref<Component> MainCamera() const { return nullptr; } // there is none yet

	void Initialize(bool isAsync);

	void SetUpdatePriority() override;
	void SetUpdateType() override;
};
