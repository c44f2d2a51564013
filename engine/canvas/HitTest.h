#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"

#include <vector>

class Graphic;
class SceneObject;

// What lies under a point of the screen: first the graphics that take touches, the front-most
// first, then the colliders of the world, the nearest first, as the main camera sees them.
// Graphics count as the last frame showed them; those that were switched off since are left out.
class HitTest {
public:
	struct Result {
		Ref<SceneObject> object;
		Ref<Graphic> graphic; // none for a collider
		Vector3 point;        // in the world; of a graphic: on the screen
		float distance = 0;   // from the camera; 0 for graphics
	};

	// They replace what the list held.
	static void At(Vector2 screenPoint, std::vector<Result>& hits);
	static void GraphicsAt(Vector2 screenPoint, std::vector<Result>& hits);
};
