/*
 * Names the fields that scene data must give for a staging; none of them is optional.
 */
#include "game/field/Staging.h"

#include "engine/world/Publish.h"

void StagingInfo::Publish(Publisher& fields) {
	fields.Required("staging", &StagingInfo::Staging);
	fields.Required("object", &StagingInfo::SceneObject);
}

void StagingBase::Publish(Publisher& fields) { fields.Required("staging", &StagingBase::_staging); }
