#pragma once

#include "engine/world/Component.h"

namespace farm {

// The trigger box in the farm's gate. Its forward axis points into the farm.
class FarmAreaExit : public Component {
public:
	// True while the player is in the gate, and for targets that aren't beyond its front face.
	bool IsInFarmAreaExit(const SceneObject& target) const;

	void OnTriggerEnter(Ref<Collider> other) override;
	void OnTriggerExit(Ref<Collider> other) override;

private:
	bool _isIn = false;
};

} // namespace farm
