#pragma once

#include "game/core/SingletonBehaviour.h"

// Owns the game's main camera and lets it follow the player.
class CameraManager : public SingletonBehaviour<CameraManager> {
public:
	void Initialize(bool isAsync);

	void SetUpdatePriority() override;
	void SetUpdateType() override;
};
