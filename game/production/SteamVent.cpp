/*
 * Offers Puff as an operation to be called by name; each call emits the set number of clouds.
 */
#include "game/production/SteamVent.h"

#include "engine/picture/Particles.h"
#include "engine/world/Publish.h"

namespace production {

COMPONENT(SteamVent)
void SteamVent::Publish(Publisher& vent) {
	vent.Required("steam", &SteamVent::_steam);
	vent.Optional("clouds", &SteamVent::_clouds);
	vent.Operation("Puff", &SteamVent::Puff);
}

void SteamVent::Puff() { _steam->Emit(_clouds); }

}
