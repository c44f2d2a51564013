#pragma once

#include "engine/world/Component.h"

// Turns its object about its z axis with the wind: once a second in the strongest.
class Windmill : public Component {
public:
	bool IsEnable = true;

	void OnUpdate() override;
};
