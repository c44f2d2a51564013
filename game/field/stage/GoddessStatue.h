#pragma once

#include "engine/world/Component.h"

class ParticleSystem;

namespace stage {

// A stone lantern at a fast-travel point, which its FastTravelNominator names. It glows once the player can
// travel there.
class GoddessStatue : public Component {
public:
	// Updates glow and sparkle from the flags. The glow stays on for good.
	void Emission();

	void OnStart() override;
	void OnDestroy() override;

private:
	void OnFlagChange(int32_t flag);

	Ref<ParticleSystem> _effect; // sparkles until it is lit
	int32_t _ftFlag = -1;        // flag of the point; -1: none
};

} // namespace stage
