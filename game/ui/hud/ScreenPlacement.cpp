/*
 * Turns points of the world into positions of widgets on the screen. Both public functions look
 * the point up through the main camera and pass the shares of the screen to PlaceAt.
 */
#include "game/ui/hud/ScreenPlacement.h"

#include "engine/canvas/Canvas.h"
#include "engine/picture/Camera.h"
#include "engine/world/SceneObject.h"
#include "game/player/camera/CameraManager.h"

namespace ScreenPlacement {

static void PlaceAt(SceneObject& widget, float x, float y) {
	const Vector2 screen = Canvas::ScreenSize();
	// Shares become pixels: 0.5 and 0.25 on a screen of 1920 by 1080 give 960 and 270.
	widget.SetPosition({x * screen.x, y * screen.y, 0});
}

// What lies behind the camera would appear mirrored, so it is looked for beside the lens.
static Vector3 LookFor(const Camera& camera, Vector3 point) {
	const Vector3 forward = camera.Host().Forward();
	const float depth = Dot(point - camera.Host().Position(), forward);
	// A point nearer than the near plane is pushed forward onto it: with near 0.3 and depth -2 it
	// moves by 2.3. Points farther away move by 0.
	return camera.WorldToViewport(point + forward * Max(camera.near - depth, 0.0f));
}

void PlaceOver(SceneObject& widget, Vector3 point, Vector2 offset) {
	const auto camera = CameraManager::Instance()->MainCamera();
	if (!camera) return;
	const Vector3 seen = LookFor(*camera, point);
	PlaceAt(widget, seen.x + offset.x, seen.y + offset.y);
}

void PlaceOverInView(SceneObject& widget, Vector3 point) {
	const auto camera = CameraManager::Instance()->MainCamera();
	if (!camera) return;
	const Vector3 seen = LookFor(*camera, point);
	PlaceAt(widget, Max(seen.x, 0.0f), Max(seen.y, 0.0f));
}

} // namespace ScreenPlacement
