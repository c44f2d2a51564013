#pragma once

#include "engine/base/Math.h"

class SceneObject;

// Inverse kinematics for limbs of two bones: a leg with its knee, an arm with its elbow.
namespace Limb {

// The position of the knee or elbow when the end of the limb is at `way`, both relative to the limb's root.
// The joint bends towards `side`. A `way` that the bones can't reach is shortened or lengthened to one they can.
Vector3 Bend(Vector3& way, float upperLength, float lowerLength, Vector3 side);

// Brings a hand or foot to a world position and rotation by rotating the two parts above it: for what the
// clips can't know, such as uneven ground. Animators pose the figure anew in every frame, so call it in
// OnLateUpdate.
void Reach(SceneObject& end, Vector3 position, Quaternion rotation);

}
