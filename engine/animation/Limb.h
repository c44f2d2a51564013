#pragma once

#include "engine/base/Math.h"

class SceneObject;

// Limbs of two bones: a leg with its knee, an arm with its elbow.
namespace Limb {

// Where the joint in the middle comes to, seen from the root, when the end is to be at `way`. It goes to
// the side that is given. A way that is too long or too short is cut to what the bones allow.
Vector3 Bend(Vector3& way, float upperLength, float lowerLength, Vector3 side);

// Brings a hand or foot to a place and turn in the world by turning the two parts above it: for what the
// clips can't know, such as uneven ground. Animators pose the figure anew in every frame, so call it in
// OnLateUpdate.
void Reach(SceneObject& end, Vector3 position, Quaternion rotation);

}
