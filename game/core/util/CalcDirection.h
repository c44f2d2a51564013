#pragma once

#include "engine/world/Component.h"

// Logs each frame where an object's axes point, for developers.
class CalcDirection : public Component {
public:
	void OnUpdate() override;
};
