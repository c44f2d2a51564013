/*
 * Asks the hit test for the graphics under the mouse and shows the system's hand only if the first
 * hit's own object has the component.
 */
#include "engine/canvas/PointerHand.h"

#include "engine/canvas/HitTest.h"
#include "engine/input/SdlDevices.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"

COMPONENT(PointerHand)

bool PointerHand::IsAt(Vector2 screenPoint) {
	static std::vector<HitTest::Result> hits; // static to reuse its memory
	HitTest::GraphicsAt(screenPoint, hits);
	return !hits.empty() && hits.front().object->Get<PointerHand>();
}

void PointerHand::ShowOnScreen() {
	if (const std::optional<Vector2> mouse = sdl_devices::MousePosition()) sdl_devices::ShowHand(IsAt(*mouse));
}
