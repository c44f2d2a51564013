#pragma once

#include "engine/world/Component.h"

class ParticleSystem;

namespace production {

// Lets a machine's clips blow off steam, by calling "Puff".
class SteamVent : public Component {
public:
	static void Publish(Publisher& vent);

private:
	void Puff();

	Ref<ParticleSystem> _steam;
	int _clouds = 3; // number of clouds in a puff
};

}
