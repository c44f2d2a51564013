#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"

// A lamp, or the sun. The scene's sun (Scene::Sun while it is on, or else the first one) shines along its forward
// direction and throws soft shadows; the lamps nearest to what is seen shine, up to 16 at once.
class Light : public Component {
public:
	enum class Kind { Sun, Point };

	Kind kind = Kind::Point;
	Color color = Color::White;
	float intensity = 1;
	float range = 8; // a lamp's light has ended there
	bool shadows = true;
	float shadowStrength = 1;

	void OnEnable() override;
	void OnDisable() override;
	static void Publish(Publisher& fields);

	static const std::vector<Light*>& All();
	// Lets fewer lamps shine at once.
	static int LampLimit() { return _lampLimit; }
	static void SetLampLimit(int lamps) { _lampLimit = lamps; }

private:
	static inline int _lampLimit = 16;
};

// How finely shadows are drawn.
struct ShadowQuality {
	int resolution = 2048;          // pixels a side, of each of the three maps
	float distance = 50;            // from the camera
	Vector2 splits = {0.15f, 0.4f}; // where the second and the third map begin, of the distance
};
ShadowQuality& CurrentShadowQuality();
