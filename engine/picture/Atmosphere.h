#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"

class Material;

// The ambient light, the fog and the sky.
struct Atmosphere {
	Color ambientSky = {0.56f, 0.66f, 0.80f};
	Color ambientEquator = {0.69f, 0.66f, 0.65f};
	Color ambientGround = {0.60f, 0.56f, 0.47f};

	bool fog = true;
	Color fogColor = {0.78f, 0.86f, 0.90f};
	float fogDensity = 0.006f; // per metre; the fog grows exponentially with the distance

	Ref<Material> sky; // none: a plain gradient

	static Atmosphere& Current();
	static void Publish(Publisher& fields);
};

// Gives a scene its atmosphere when the object is enabled.
class SceneAtmosphere : public Component {
public:
	Atmosphere atmosphere;

	void OnEnable() override { Atmosphere::Current() = atmosphere; }
	static void Publish(Publisher& fields);
};
