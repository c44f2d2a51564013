/*
 * Handles touches on the nests and the bell. A nest needs an EventOwner, which belongs to what
 * lies in it: a tap then aims at the nest's front, and the event is queued once the player stands
 * close to it. The bell only places the cursor and tests whether it can be reached.
 */
#include "game/barn/BarnTouchObjects.h"

#include "engine/physics/Collider.h"
#include "engine/world/Publish.h"
#include "game/event/EventController.h"
#include "game/event/EventManager.h"
#include "game/player/PlayerManager.h"
#include "game/ui/hud/DestinationCursor.h"

namespace farm {

COMPONENT(AnimalBed)
COMPONENT(AnimalBell)

Vector3 AnimalBed::Front() const { return Host().Position() + Host().Forward(); }

bool AnimalBed::OnTapEvent(const evet::TapResult& tapResult, Vector3& eventTargetPos, bool& forceMove) {
	// An empty nest has no event, so the tap counts for the very spot that was touched.
	eventTargetPos = EventOwner() ? Front() : tapResult.WorldPos;
	if (EventOwner()) SetOwnCollider(Host().Get<Collider>());
	forceMove = true;
	return true;
}

bool AnimalBed::JudgeNavMoveApproach(chara::PlayerNavMove&, Ref<DestinationCursor>, bool& updatedCursor) {
	updatedCursor = false;
	return bool(EventOwner());
}

bool AnimalBed::CheckExecuteTapEvent(bool& cancel) {
	const Ref<SceneObject> player = PlayerManager::Instance()->PlayerObject();
	cancel = !player || !EventOwner();
	// The limit is squared, so the player must be within about 0.32 metres. Returning false
	// without cancel means that the player isn't there yet.
	if (cancel || (Front() - player->Position()).SqrLength() > NEAR_THRES) return false;
	const evet::EventSet event = EventOwner()->GetCanExecuteEventType(0, EVENTINVOCATIONTYPE::TouchApproach);
	const auto events = evet::EventManager::Instance();
	cancel = events->ShowUndoneStatus(event.TouchEvent, event.TouchUndone);
	if (cancel || event.TouchEvent == 0 || event.TouchUndone != evet::EventUndone::Success || events->HasNextEvent()) {
		return false;
	}
	events->AddNextEvent(event.TouchEvent, &EventOwner()->Host());
	cancel = true;
	return true;
}

void AnimalBell::Publish(Publisher& fields) { fields.Required("cursorPos", &AnimalBell::_cursorPos); }

bool AnimalBell::JudgeNavMoveApproach(chara::PlayerNavMove& navMove, Ref<DestinationCursor> cursor,
									  bool& updatedCursor) {
	const float ground = Host().Position().y;
	const Vector3 place{_cursorPos->Position().x, ground, _cursorPos->Position().z};
	// The cursor is raised to the top of the collider: with the ground at 0.5 and the top at 2.0,
	// the offset is 1.5.
	cursor->Set(place, DestinationCursor::ResultType::Event,
				Vector3::Up * (OwnCollider()->GetBounds().Max().y - ground));
	updatedCursor = true;
	return IsReachableEventObject(navMove, EventOwner());
}

}
