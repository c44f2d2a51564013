/*
 * Adds the mine and the exit point, both required, to the fields that a fast travel door
 * publishes.
 */
#include "game/mine/MineParamNominator.h"

#include "engine/world/Publish.h"
#include "masterdata/MineParamKeys.h"

COMPONENT(MineParamNominator)
void MineParamNominator::Publish(Publisher& mouth) {
	FastTravelNominator::Publish(mouth);
	mouth.Required("mine", &MineParamNominator::_mineParam);
	mouth.Required("exitPoint", &MineParamNominator::_exitPointObject);
}
