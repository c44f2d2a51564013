/*
 * Publishes a light's settings and keeps the enabled lights in a shared list, in the order of
 * enabling. The list doesn't own them, so OnDisable has to remove each before it is destroyed.
 */
#include "engine/picture/Light.h"

#include "engine/world/Publish.h"

#include <algorithm>

COMPONENT(Light)

namespace {

std::vector<Light*>& Lights() {
	static std::vector<Light*> lights;
	return lights;
}

}

void Light::Publish(Publisher& fields) {
	fields.Optional("kind", &Light::kind);
	fields.Optional("color", &Light::color);
	fields.Optional("intensity", &Light::intensity);
	fields.Optional("range", &Light::range);
	fields.Optional("spotAngle", &Light::spotAngle);
	fields.Optional("shadows", &Light::shadows);
	fields.Optional("shadowStrength", &Light::shadowStrength);
}

const std::vector<Light*>& Light::All() { return Lights(); }
void Light::OnEnable() { Lights().push_back(this); }
void Light::OnDisable() { std::erase(Lights(), this); }

// Returned by reference, so a change applies to all who ask.
ShadowQuality& CurrentShadowQuality() {
	static ShadowQuality quality;
	return quality;
}
