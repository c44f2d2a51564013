#pragma once

#include "game/core/update/SingletonBehaviour.h"

// Owns the player's character: makes it, and finds it for everyone else.
// Stand-in: nobody makes one.
class PlayerManager : public SingletonBehaviour<PlayerManager> {
public:
	// None while nobody walks about. A player registers when created.
	Ref<Component> Player() const { return _player; }
	void RegisterPlayer(Component& player) { _player = &player; }

	void GoTitle() {}

	void SetUpdatePriority() override;

private:
	Ref<Component> _player;
};
