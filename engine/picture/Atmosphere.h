#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"

class Material;

// The light that comes from everywhere, the fog and the sky.
struct Atmosphere {
	Color ambientSky = {0.56f, 0.66f, 0.80f};
	Color ambientEquator = {0.62f, 0.58f, 0.56f};
	Color ambientGround = {0.42f, 0.36f, 0.30f};

	bool fog = true;
	Color fogColor = {0.78f, 0.86f, 0.90f};
	float fogDensity = 0.006f; // it thickens exponentially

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
