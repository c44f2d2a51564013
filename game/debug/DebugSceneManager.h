#pragma once

#include "game/core/update/SingletonBehaviour.h"
#include "game/services/scene/SceneCue.h"

#include <vector>

// Lists the scenes that a developer may jump to, and jumps there the way the game itself would.
class DebugSceneManager : public SingletonBehaviour<DebugSceneManager> {
public:
	std::vector<scene::SceneCue> GetSceneList() const;
	scene::SceneCue GetCurrentSceneName() const; // In play, that of the place where the player is.

	// A place of the world is reached by a travel; from the title, in a new test game.
	void LoadScene(const scene::SceneCue& cue);

	void SetUpdatePriority() override { InvalidAllUpdate(); }
};
