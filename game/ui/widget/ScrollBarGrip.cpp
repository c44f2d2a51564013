/*
 * Hands the position of touch 0 to the scroll bar on the same object, which must have one: a press
 * grabs it, and a drag moves it. Touches that aren't accepted or have no position are ignored.
 */
#include "game/ui/widget/ScrollBarGrip.h"

#include "engine/canvas/ScrollBar.h"
#include "engine/world/Publish.h"
#include "game/services/input/InputTouch.h"

COMPONENT(ScrollBarGrip)

void ScrollBarGrip::OnPress(InputTouch& touch, bool isMostFrontLayer) {
	Vector2 finger;
	if (Accept(isMostFrontLayer) && touch.GetPosition(0, finger)) Host().Get<ScrollBar>()->Grab(finger);
}

void ScrollBarGrip::OnDrag(InputTouch& touch, bool isMostFrontLayer) {
	Vector2 finger;
	if (Accept(isMostFrontLayer) && touch.GetPosition(0, finger)) Host().Get<ScrollBar>()->DragTo(finger);
}
