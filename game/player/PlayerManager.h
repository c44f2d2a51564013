#pragma once

#include "game/core/SingletonBehaviour.h"

// Owns the player's character: makes it, and finds it for everyone else.
class PlayerManager : public SingletonBehaviour<PlayerManager> {
public:
	Ref<Component> Player() const { return nullptr; } // nobody walks about yet

	void GoTitle() {}

	void SetUpdatePriority() override;
};
