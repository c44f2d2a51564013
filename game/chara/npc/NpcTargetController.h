#pragma once

#include "game/chara/TargetControllerBase.h"

namespace chara {

// Lets a villager notice the player who comes towards them, until the player is close.
class NpcTargetController final : public TargetControllerBase {
public:
	void Initialize(Ref<SceneObject> owner) override;
	void Update() override;

	float LookMinRangeSq = 9; // square metres

private:
	bool _isEnable = false;
};

}
