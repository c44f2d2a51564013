#pragma once

#include "engine/world/Component.h"

// Shakes the pad where a platform wants it; this one leaves pads still.
class VibrationPlayerBase : public Component {
public:
	virtual void Initialize() {}
	virtual void Play() {}
	virtual void Stop() {}
};
