#pragma once

#include "game/player/camera/CameraBehaviorBase.h"

namespace cam {

// The camera of the riding contest. It starts at the course's camera point and moves alongside the leading
// rider, without turning, until that rider reaches the goal.
class RidingTournamentCameraBehavior final : public CameraBehaviorBase {
public:
	explicit RidingTournamentCameraBehavior(SceneObject& owner) : _ownerTransform(owner) {}

	void Initialize();
	void ExternalUpdate(float dt) override;
	float CurrentYaw() const override;

private:
	SceneObject& _ownerTransform;
	Vector3 _offset; // from the rider to the camera
};

}
