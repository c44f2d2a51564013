#pragma once

#include "masterdata/FastTravel.h"

// The ways into the player's home, at the level that it has now.
namespace gimmick::GimmickUtil {

FASTTRAVEL::Defs GetIntoHomeFastTravelIDFromHome();
FASTTRAVEL::Defs GetIntoHomeFastTravelIDFromAnimalHouse();
FASTTRAVEL::Defs GetIntoHomeFastTravelIDFromBed();
// Puts a player who is in the house beside the bed, without a travel.
void GoHomeFastTravelIDFromBed();

} // namespace gimmick::GimmickUtil
