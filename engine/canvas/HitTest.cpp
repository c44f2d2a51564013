/*
 * Lists what lies under a screen point. At takes the graphics from GraphicsAt, which also empties
 * the list, and appends the colliders along a ray from the main camera. Sheets and their items are
 * walked backwards, as the last ones lie on top.
 */
#include "engine/canvas/HitTest.h"

#include "engine/canvas/CanvasSheet.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/picture/Camera.h"

void HitTest::GraphicsAt(Vector2 screenPoint, std::vector<Result>& hits) {
	hits.clear();
	const std::vector<CanvasSheet*>& sheets = CanvasSheet::All();
	for (auto sheet = sheets.rbegin(); sheet != sheets.rend(); ++sheet) {
		if ((*sheet)->world) continue;
		for (auto item = (*sheet)->items.rbegin(); item != (*sheet)->items.rend(); ++item) {
			const Graphic* graphic = item->graphic.Get();
			if (!graphic || !item->touchable || !graphic->IsTouchable() || !graphic->IsActiveAndEnabled()) continue;
			// Clip areas are in screen pixels, so they are tested before the point is converted to
			// the rectangle's units.
			if (item->clip >= 0 && !(*sheet)->clips[item->clip].area.Contains(screenPoint)) continue;
			Vector2 point = item->placement.Inverse(screenPoint);
			Vector4 padding = graphic->TouchPadding();
			// A width of 100 with insets of 10 on the left and -20 on the right becomes 110.
			Rect area{item->area.x + padding.x, item->area.y + padding.y, item->area.width - padding.x - padding.z,
					  item->area.height - padding.y - padding.w};
			if (area.Contains(point)) {
				hits.push_back({&graphic->Host(), item->graphic, {screenPoint.x, screenPoint.y, 0}, 0});
			}
		}
	}
}

void HitTest::At(Vector2 screenPoint, std::vector<Result>& hits) {
	GraphicsAt(screenPoint, hits);
	Ref<Camera> camera = Camera::Main();
	if (!camera) return;
	static std::vector<Hit> behind; // static to reuse its memory
	Ray ray = camera->ScreenRay(screenPoint);
	Physics::RaycastAll(behind, ray.origin, ray.direction, camera->far, camera->TouchLayers(), Physics::Triggers);
	Vector3 eye = camera->Host().Position();
	for (const Hit& hit : behind) hits.push_back({&hit.collider->Host(), nullptr, hit.point, Distance(eye, hit.point)});
}
