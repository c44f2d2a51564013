#pragma once

#include "engine/world/Component.h"

// For developers: logs the directions of an object's axes in each frame.
class CalcDirection : public Component {
public:
	void OnUpdate() override;
};
