/*
 * Late in each frame, while the view is on, goes through the touch targets and leaves out those
 * that can't take a touch now. Each one left gets a coloured, named box from a list that only
 * grows. Boxes not needed in this frame are switched off, which with the view off means all of
 * them.
 */
#include "game/debug/DebugViewActiveTouchArea.h"

#include "engine/base/Text.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/RectTransform.h"
#include "engine/world/Publish.h"
#include "game/services/input/InputTouchTarget.h"

namespace {

// Climbs from the object to the root: one group that takes no touches blocks what is below it,
// unless a nearer group ignores the outer ones.
bool AllGroupsTakeTouches(Ref<SceneObject> object) {
	for (; object; object = object->Parent()) {
		const Ref<CanvasGroup> group = object->Get<CanvasGroup>();
		if (group && !group->IsTouchable()) return false;
		if (group && group->IgnoresOuterGroups()) return true;
	}
	return true;
}

}

COMPONENT(DebugViewActiveTouchArea)
void DebugViewActiveTouchArea::Publish(Publisher& view) {
	view.Required("texture", &DebugViewActiveTouchArea::Texture);
}

void DebugViewActiveTouchArea::OnLateUpdate() {
	std::size_t used = 0;
	if (IsView) {
		for (const Ref<InputTouchTarget>& target : World::FindAll<InputTouchTarget>()) {
			const Ref<Graphic> area = target->TouchTarget();
			if (!target->IsEnabled() || !area || !area->IsEnabled() || !area->IsTouchable()) continue;
			if (!AllGroupsTakeTouches(&target->Host())) continue;
			if (used == _boxes.size()) _boxes.push_back(Texture->Host().Copy(&Host())->Get<Image>());
			Cover(*target, *_boxes[used++]);
		}
	}
	for (std::size_t i = 0; i < _boxes.size(); i++) _boxes[i]->Host().SetActive(i < used);
}

void DebugViewActiveTouchArea::Cover(InputTouchTarget& target, Image& box) const {
	const Graphic& graphic = *target.TouchTarget();
	const Vector4 inset = graphic.TouchPadding();
	Rect area = graphic.Rectangle().Area();
	// The padding's x and y cut the near edges, z and w the far ones: 100 by 40 at 0, 0 with 10,
	// 5, 10, 5 leaves 80 by 30 at 10, 5.
	area = {area.x + inset.x, area.y + inset.y, area.width - inset.x - inset.z, area.height - inset.y - inset.w};
	const Vector2 middle = area.Center();
	const SceneObject& covered = target.Host();
	box.Host().SetPose(covered.ToWorld({middle.x, middle.y, 0}), covered.Rotation());
	box.Host().SetLocalScale(covered.Scale() / Host().Scale().x);
	box.Rectangle().SetSize(area.Size());

	box.SetColor(target.IsIgnoreLayerOrder() ? Color{0, 0, 1, 0.3f} : Color{1, 0, 0, 0.3f});
	box.Host().GetBelow<Label>()->SetText(Format("{} ({})", covered.Name(), target.Debug_ObjectPath()));
}
