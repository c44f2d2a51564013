/*
 * Shows how far a crop has come as meters whose icon fills with a share from 0 to 1, and takes the
 * whole balloon off the screen. Each meter keeps no state but its `full` mark, which tells it
 * whether it was already full at the last call.
 */
#include "game/ui/hud/UICropBalloon.h"

#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/tween/BTweenGroup.h"

void UICropBalloon::Meter::Publish(Publisher& meter) {
	meter.Required("icon", &Meter::icon);
	meter.Required("tweens", &Meter::tweens);
	meter.Required("full", &Meter::full);
}

void UICropBalloon::Meter::Show(float share) {
	icon->SetFillAmount(share);
	// Must run before the next line switches `full` on. A meter that goes from 0.9 to 1 plays
	// "Max" once, and further calls with 1 find the mark on and leave the tween alone.
	if (share >= 1 && !full->IsActiveSelf()) tweens->Play("Max");
	full->SetActive(share >= 1);
}

void UICropBalloon::Meter::Sparkle() { tweens->Play(CommonTweenID::ON); }

COMPONENT(UICropBalloon)
void UICropBalloon::Publish(Publisher& balloon) {
	balloon.Required("root", &UICropBalloon::_root);
	balloon.Required("name", &UICropBalloon::_name);
	balloon.Required("growth", &UICropBalloon::_growth);
	balloon.Required("quality", &UICropBalloon::_quality);
}

void UICropBalloon::Hide() {
	_root->SetActive(false);
	_shownName = 0;
}

// Stand-in: it finds no furrow yet.
void UICropBalloon::OnLateUpdate() {}
