/*
 * Sets up the stairs and fishing spots of a rest floor and then passes each frame's time on to the
 * spots. Init collects the spots that ExternalUpdate walks through; before that the list is empty
 * and an update does nothing.
 */
#include "game/mine/floor/MineRestAreaControll.h"

#include "engine/world/Publish.h"
#include "game/fishing/FishingController.h"
#include "game/mine/floor/MineTouchableObject.h"
#include "masterdata/FishingSpot.h"

COMPONENT(MineRestAreaControll)
void MineRestAreaControll::Publish(Publisher& area) {
	area.Required("start", &MineRestAreaControll::_startPosition);
	area.Required("nextStair", &MineRestAreaControll::_nextStair);
	area.Required("fishing", &MineRestAreaControll::_fishingRoot);
}

Task<> MineRestAreaControll::Init(PartMapContext context, bool isLastFloor, Id<FISHINGSPOT> spotId) {
	for (const Ref<MineTouchableObject>& stair : Host().GetAllBelow<MineTouchableObject>()) stair->Init();
	_nextStair->SetActive(!isLastFloor);
	_fishingControllers = _fishingRoot->GetAllBelow<fishing::FishingController>();
	// The spots are set up one after another, each getting its key before Initialize. The loop
	// walks the member list across the waits, so nothing may refill it meanwhile.
	for (const Ref<fishing::FishingController>& spot : _fishingControllers) {
		// An empty reference ends the whole set-up, not just this spot's turn.
		if (!spot) co_return;
		spot->OnlyMine_SetFishingSpot(spotId.Key());
		co_await spot->Initialize(context);
	}
}

Vector3 MineRestAreaControll::GetStartPos() const { return _startPosition->Position(); }

void MineRestAreaControll::ExternalUpdate(float dt) {
	for (const Ref<fishing::FishingController>& spot : _fishingControllers) spot->ExternalUpdate(dt);
}
