#pragma once

#include "engine/base/Task.h"
#include "engine/world/Scene.h"
#include "game/core/SingletonBehaviour.h"

namespace scene {

// Moves the whole game between the title, play and the ending.
class SceneChanger : public SingletonBehaviour<SceneChanger> {
public:
	enum class SceneType : int { Boot = 0, Title = 1, Ingame = 2, Endroll = 3 };
	SceneType CurSceneType() const { return _curSceneType; }

	Task<> GoTitle();

	void SetUpdatePriority() override { InvalidAllUpdate(); }

private:
	SceneType _curSceneType = SceneType::Boot;
};

} // namespace scene
