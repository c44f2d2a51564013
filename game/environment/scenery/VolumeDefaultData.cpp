/*
 * Publishes both defaults as optional fields, so an asset may leave either out.
 */
#include "game/environment/scenery/VolumeDefaultData.h"

DATA_ASSET(VolumeDefaultData)

void VolumeDefaultData::Publish(Publisher& fields) {
	fields.Optional("focusDistance", &VolumeDefaultData::DefaultFocusDistance);
	fields.Optional("focalLength", &VolumeDefaultData::DefaultFocalLength);
}
