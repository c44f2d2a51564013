#pragma once

#include "game/chara/TargetControllerBase.h"

#include <cstdint>

namespace chara {

class Player;

// Chooses the target of the player's gaze while standing or walking: on a field the furrow under the cursor,
// elsewhere the nearest character ahead. People have priority over animals.
class PlayerTargetController final : public TargetControllerBase {
public:
	void Initialize(Ref<SceneObject> owner) override;
	void Update() override;

private:
	Ref<SceneObject> FindCharacter() const;

	Ref<Player> _player;
	Ref<SceneObject> _neck;
	std::uint32_t _targetLayerMask = 0;
};

}
