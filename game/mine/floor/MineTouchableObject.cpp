/*
 * Gives a stair the event that matches its type, within reach of the player. Init leaves an object
 * that already has an event controller as it is.
 */
#include "game/mine/floor/MineTouchableObject.h"

#include "engine/world/Publish.h"
#include "game/event/EventController.h"
#include "masterdata/EventList.h"

COMPONENT(MineTouchableObject)
void MineTouchableObject::Publish(Publisher& stair) { stair.Required("type", &MineTouchableObject::_type); }

void MineTouchableObject::Init() {
	constexpr float REACH = 2; // metres
	if (Host().Get<evet::EventController>()) return;
	Host().Add<evet::EventController>()->AddEvent(
		_type == MineObjType::Upstair ? EVENTLIST::ExitMine : EVENTLIST::MineGoDown, REACH, 0);
}
