#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"

// A lamp, or the sun. The scene's sun (Scene::Sun while it is enabled, or else the first one) shines along its
// forward axis and casts soft shadows. A point lamp shines all around, a spot into a cone along its forward axis. Of
// the lamps, up to 16 shine at once: those nearest to what is seen.
class Light : public Component {
public:
	enum class Kind { Sun, Point, Spot };

	Kind kind = Kind::Point;
	Color color = Color::White;
	float intensity = 1;
	float range = 8;      // metres at which a lamp's light has faded to 0
	float spotAngle = 60; // degrees from side to side of a spot's cone, towards whose edge its light fades
	bool shadows = true;
	float shadowStrength = 1;

	void OnEnable() override;
	void OnDisable() override;
	static void Publish(Publisher& fields);

	static const std::vector<Light*>& All();
	// How many lamps may shine at once.
	static int LampLimit() { return _lampLimit; }
	static void SetLampLimit(int lamps) { _lampLimit = lamps; }

private:
	static inline int _lampLimit = 16;
};

// The resolution of shadows.
struct ShadowQuality {
	int resolution = 2048;          // width and height of each of the three maps, in pixels
	float distance = 50;            // metres from the camera up to which there are shadows
	Vector2 splits = {0.15f, 0.4f}; // where the second and the third map begin, as shares of the distance
};
ShadowQuality& CurrentShadowQuality();
