/*
 * Keeps one atmosphere for the whole program, which a SceneAtmosphere overwrites with a copy of
 * its own when enabled, and names both types' published fields.
 */
#include "engine/picture/Atmosphere.h"

#include "engine/picture/Material.h"
#include "engine/world/Publish.h"

COMPONENT(SceneAtmosphere)

Atmosphere& Atmosphere::Current() {
	// Made on the first call with the header's defaults, so it is readable before a scene sets
	// one.
	static Atmosphere current;
	return current;
}

void Atmosphere::Publish(Publisher& fields) {
	fields.Optional("ambientSky", &Atmosphere::ambientSky);
	fields.Optional("ambientEquator", &Atmosphere::ambientEquator);
	fields.Optional("ambientGround", &Atmosphere::ambientGround);
	fields.Optional("fog", &Atmosphere::fog);
	fields.Optional("fogColor", &Atmosphere::fogColor);
	fields.Optional("fogDensity", &Atmosphere::fogDensity);
	fields.Optional("sky", &Atmosphere::sky);
}

void SceneAtmosphere::Publish(Publisher& fields) { fields.Required("atmosphere", &SceneAtmosphere::atmosphere); }
