#pragma once

#include "engine/world/Component.h"

class ParticleSystem;

namespace stage {

// A stone lantern that marks a point of fast travel, which its FastTravelNominator names. It glows once the player may
// travel there.
class GoddessStatue : public Component {
public:
	// Brings glow and sparkle in line with the flags. The glow never goes out again.
	void Emission();

	void OnStart() override;
	void OnDestroy() override;

private:
	void OnFlagChange(int32_t flag);

	Ref<ParticleSystem> _effect; // it sparkles while it waits to be lit
	int32_t _ftFlag = -1;        // -1: it names no point
};

} // namespace stage
