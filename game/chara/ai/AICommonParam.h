#pragma once

#include "engine/world/Component.h"

namespace chara {

// Tuning values that the behaviour trees of all characters below one parent share. Distances are in metres, times
// in seconds.
class AICommonParam : public Component {
public:
	// For wandering, in metres.
	float Radius = 5;
	float Time = 1;
	float Variant = 0;

	// For shy creatures, and how they flee.
	float CautionRange = 20;
	float EscapeRange = 5;
	bool UseSight = false;
	float EscapeSpeed = 8;
	float EscapeTurnSpeed = 540;
	float VanishTime = 1;
	float Affection = 80;
	float AttentionTime = 3;

	static void Publish(Publisher& fields);
};

} // namespace chara
