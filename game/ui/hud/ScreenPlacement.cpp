#include "game/ui/hud/ScreenPlacement.h"

#include "engine/canvas/Canvas.h"
#include "engine/picture/Camera.h"
#include "engine/world/SceneObject.h"
#include "game/player/camera/CameraManager.h"

namespace ScreenPlacement {

static void PlaceAt(SceneObject& widget, float x, float y) {
	const Vector2 screen = Canvas::ScreenSize();
	widget.SetPosition({x * screen.x, y * screen.y, 0});
}

void PlaceOver(SceneObject& widget, Vector3 point, Vector2 offset) {
	const auto camera = CameraManager::Instance()->MainCamera();
	if (!camera) return;
	const Vector3 seen = camera->WorldToViewport(point);
	PlaceAt(widget, seen.x + offset.x, seen.y + offset.y);
}

void PlaceOverInView(SceneObject& widget, Vector3 point) {
	const auto camera = CameraManager::Instance()->MainCamera();
	if (!camera) return;
	const Vector3 seen = camera->WorldToViewport(point);
	PlaceAt(widget, Max(seen.x, 0.0f), Max(seen.y, 0.0f));
}

} // namespace ScreenPlacement
