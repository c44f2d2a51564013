#pragma once

#include "game/core/SingletonBehaviour.h"

// Plays particle effects by their id, in the world and on screens.
class EffectManager : public SingletonBehaviour<EffectManager> {
public:
	// Loads in the background; ready when IsInitialized says so.
	void Initialize(bool isAsync);
	bool IsInitialized() const { return _isInitialized; }

	void SetUpdatePriority() override;

private:
	bool _isInitialized = false;
};
