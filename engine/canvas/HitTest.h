#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"

#include <vector>

class Graphic;
class SceneObject;

// Finds the things under a point of the screen: first the touchable graphics, topmost first, then the
// colliders that the main camera sees, nearest first. Graphics count where the last frame
// drew them; those that were disabled since are left out.
class HitTest {
public:
	struct Result {
		Ref<SceneObject> object;
		Ref<Graphic> graphic; // none for a collider
		Vector3 point;        // world position; a graphic's is in screen pixels
		float distance = 0;   // from the camera; 0 for graphics
	};

	// Replaces the contents of the list.
	static void At(Vector2 screenPoint, std::vector<Result>& hits);
	static void GraphicsAt(Vector2 screenPoint, std::vector<Result>& hits);
};
