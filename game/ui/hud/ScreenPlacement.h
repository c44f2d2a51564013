#pragma once

#include "engine/base/Math.h"

class SceneObject;

// Puts widgets of the HUD over points of the world, as the main camera sees them. Without a camera they stay.
namespace ScreenPlacement {

// The offset is in shares of the screen's width and height.
void PlaceOver(SceneObject& widget, Vector3 point, Vector2 offset = {});
// The same, but the widget stays on the screen when the point leaves it to the left or below.
void PlaceOverInView(SceneObject& widget, Vector3 point);

} // namespace ScreenPlacement
