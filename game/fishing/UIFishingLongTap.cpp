/*
 * Shows a looping ring animation at a finger's place on the screen.
 */
#include "game/fishing/UIFishingLongTap.h"

#include "engine/world/Publish.h"
#include "game/ui/tween/BTweenGroup.h"

namespace ui {

COMPONENT(UIFishingLongTap)

void UIFishingLongTap::Publish(Publisher& warning) { warning.Required("rings", &UIFishingLongTap::_rings); }

void UIFishingLongTap::Warning() {
	// The fight calls this each frame, so rings already shown must not start their loop over.
	if (_rings->Host().IsActiveSelf()) return;
	_rings->Host().SetActive(true);
	_rings->Play("Loop");
}

void UIFishingLongTap::Stop() { _rings->Host().SetActive(false); }

void UIFishingLongTap::SetPos(Vector2 tapPos) { Host().SetPosition({tapPos.x, tapPos.y, 0}); }

}
