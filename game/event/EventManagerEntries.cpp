// The ways in which the field asks the event manager for events: touches, triggers, the clock, travel, grass.

#include "game/event/EventManager.h"

#include "engine/physics/Collider.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/event/EventController.h"
#include "game/event/EventUtil.h"
#include "game/field/PartMapManager.h"
#include "game/field/grass/GrassCutActionController.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/ui/UIManager.h"
#include "masterdata/EventList.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MsgId.h"

#include <limits>

namespace evet {

namespace {

using Invocation = EVENTINVOCATIONTYPE;

// Cosine of the widest angle that IsAhead accepts between front and the direction to an object.
constexpr float SIGHT_COSINE = 0.5f;    // 60 degrees to either side
constexpr float SIGHT_BEYOND_REACH = 1; // metres
constexpr float BESIDE = 0.9f;          // figures that touch stand 0.54 to 0.6 metres apart

void PopUp(MsgId::Defs message) { UIManager::Instance()->OpenPopUpWindow(message, 1.0f, 100); }

// Whoever arrives in a doorway must not be sent back through it.
bool IsDroppedOnArrival(int32_t eventId) {
	constexpr int32_t DROPPED[] = {EVENTLIST::BuyMilk,
								   EVENTLIST::WarpEvent_Out,
								   EVENTLIST::WarpEvent_In,
								   EVENTLIST::WarpEvent_Out_MyHouse,
								   EVENTLIST::Ft_House_In_PC_House,
								   EVENTLIST::Ft_House_In_PC_Animal_House_Lv1};
	return std::ranges::count(DROPPED, eventId) > 0;
}

// The dot product is the cosine only while front has length 1. The edge counts: exactly 60 degrees
// off is still ahead.
bool IsAhead(Vector3 dir, Vector3 front) { return Dot(front, dir.Normalized()) >= SIGHT_COSINE; }

// Whoever walks up to a villager easily slides round them, and one may turn up where the player stands: they can be
// addressed on all sides. Hens often come that near.
bool IsBeside(const EventController& ctrl, Vector3 dir) {
	// Compared as squares, so the limit is 0.81. A host without an NpcCharacter fails the second
	// test, as animals do.
	if (dir.SqrLength() >= BESIDE * BESIDE) return false;
	const auto villager = ctrl.Host().Get<chara::NpcCharacter>();
	return villager && !villager->IsAnimal();
}

// What can be worked by holding is in sight on all sides, everything else only ahead.
bool CanSightEventController(const EventController& ctrl, Vector3 dir, Vector3 front, bool& containTouchDown) {
	std::optional<float> reach;
	containTouchDown = false;
	// The order of EventDatas matters. The loop ends once both kinds are seen, so a house exit
	// further on no longer rules the controller out. Without a touch-down event the last approach
	// distance wins: with 1.5 and then 2, reach is 2.
	for (const EventData& data : ctrl.EventDatas) {
		const int32_t uid = data.EventUID;
		if (uid == EVENTLIST::WarpEvent_Out_MyHouse || uid == EVENTLIST::WarpEvent_Out) return false;
		if (data.InvocationType() == Invocation::TouchDown) containTouchDown = true;
		if (data.InvocationType() == Invocation::TouchApproach) reach = data.Distance;
		if (reach && containTouchDown) break;
	}
	if (!reach) return false;
	if (!containTouchDown && !IsAhead(dir, front) && !IsBeside(ctrl, dir)) return false;
	// A reach of 2 gives a sight of 3, so the squared length of dir must stay below 9.
	const float sight = *reach + SIGHT_BEYOND_REACH;
	return dir.SqrLength() < sight * sight;
}

} // namespace

// Touches.

bool EventManager::ExecuteTouchDownEvent(Ref<EventController> ev, bool showUndoneStatus, EventUndone& undone) {
	const int32_t eventId = ev->GetNearCanTouchDown(undone);
	if (IsInvalidExecuteEvent()) return false;
	if (eventId != 0 && undone == EventUndone::Success && !HasNextEvent()) {
		AddNextEvent(eventId, &ev->Host());
		return true;
	}
	if (showUndoneStatus) ShowUndoneStatus(eventId, undone);
	return false;
}

// Only the return value says whether an event was handed over, since cancel is true both after
// that and when events are barred. If a tool is lacking, for example, cancel stays false here and
// undone carries the reason.
bool EventManager::ExecuteTouchApproachEvent(Ref<EventController> ev, bool& cancel, EventUndone& undone) {
	const int32_t eventId = ev->GetNearCanTouchApproach(undone);
	cancel = IsInvalidExecuteEvent();
	if (cancel) return false;
	ShowUndoneStatus(eventId, undone);
	if (eventId == 0 || undone != EventUndone::Success || HasNextEvent()) return false;
	AddNextEvent(eventId, &ev->Host());
	cancel = true;
	return true;
}

// True means that one of the four listed reasons applied, not that anything was shown: lack of
// water returns true without a message. ExecuteGrassCut uses the result as its cancel flag.
bool EventManager::ShowUndoneStatus(int32_t eventId, EventUndone undone) {
	switch (EventUtil::GetTopPriorityFlag(undone)) {
	case EventUndone::HpNotEnough:
		if (const auto player = PlayerManager::Instance()->Player()) player->PlayLowHPIcon();
		return true;
	case EventUndone::HaveNoWater:
		return true;
	case EventUndone::ToolLvLow:
		PopUp(eventId == EVENTLIST::CutTreeField ? MsgId::NOLEVEL_AXE : MsgId::NOLEVEL_HAMMER);
		return true;
	case EventUndone::HaveNoTool:
		PopUp(eventId == EVENTLIST::Fishing ? MsgId::FISHING_NOFISHINGROD : MsgId::NO_TOOL);
		return true;
	default:
		return false;
	}
}

// Each controller in sight enters one of three contests: held if it has a touch-down event, else
// plain if it is ahead, else beside. Plain and held are returned together, so neither hides the
// other. Without a player both are null.
std::pair<Ref<EventController>, Ref<EventController>> EventManager::GetSightableController(Vector3 front,
																						   float& distanceSqr) {
	struct Nearest {
		Ref<EventController> controller;
		float distanceSqr = std::numeric_limits<float>::max();
	} plain, held, beside;
	if (const auto player = PlayerManager::Instance()->Player()) {
		// A direction shorter than 0.00001 counts as none, and the player's own heading replaces
		// it.
		if (front.SqrLength() < 1e-10f) front = player->Host().Forward();
		for (const Ref<EventController>& controller : _controllers) {
			if (!controller) continue;
			Vector3 dir = controller->Host().Position() - player->Host().Position();
			// Height is left out, so sight and nearness are measured on the ground plane.
			dir.y = 0;
			bool containTouchDown;
			if (!CanSightEventController(*controller, dir, front, containTouchDown)) continue;
			Nearest& nearest = containTouchDown ? held : IsAhead(dir, front) ? plain : beside;
			// At equal distances the later controller wins, because of the <=.
			if (dir.SqrLength() <= nearest.distanceSqr) nearest = {controller, dir.SqrLength()};
		}
	}
	// Read before beside can take plain's place, so this is the distance to a controller ahead, or
	// float max if there is none.
	distanceSqr = plain.distanceSqr;
	if (!plain.controller) plain.controller = beside.controller; // what the player faces comes first
	return {plain.controller, held.controller};
}

// Grass.

bool EventManager::OnPreGrassApproachIgnoreHp(Vector2 touchPos, Vector3& goalPos) {
	const auto grass = GrassCutActionController::Instance();
	const bool found = grass->OnPreGrassApproachIgnoreHp(PlayerManager::Instance()->Player(), touchPos);
	goalPos = found ? grass->GetCutTarget() : Vector3::Zero;
	return found;
}

// The target is fetched only after a hit. On a miss goalPos is the origin, which is also a
// possible position, so callers have to go by the return value.
bool EventManager::OnFindGrassIgnoreHp(Vector3& goalPos, bool& changeIdx) {
	const auto grass = GrassCutActionController::Instance();
	const bool found = grass->CheckCutGrassIndex(changeIdx);
	goalPos = found ? grass->GetCutTarget() : Vector3::Zero;
	return found;
}

// Too far from the grass, both results are false and no status is shown. Within reach, a reason
// that ShowUndoneStatus recognises sets cancel, and so does success, which also returns true.
bool EventManager::ExecuteGrassCut(bool& cancel) {
	EventUndone undone;
	const bool canCut = EventController::CheckEventCommon(nullptr, EVENTLIST::GrassCut, undone, true);
	cancel = _eventIsRunning;
	if (cancel || !GrassCutActionController::Instance()->IsNearApproachPos(PlayerManager::Instance()->Player()->Host()))
		return false;
	cancel = ShowUndoneStatus(EVENTLIST::GrassCut, undone);
	if (cancel || !canCut) return false;
	AddNextEvent(EVENTLIST::GrassCut, &PlayerManager::Instance()->Player()->Host());
	cancel = true;
	return true;
}

// Triggers.

void EventManager::ExecuteTriggerEvent(Ref<Collider> collider, Invocation::Defs triggerType) {
	// Leaving strikes the collider off the waiting list before the host is looked at, so an area
	// that was left cannot start its event later, even if its host is inactive by now.
	if (triggerType == Invocation::TriggerExit) std::erase(_triggerEnterEvent, collider);
	const auto controller = collider && collider->Host().IsActive() ? collider->Host().Get<EventController>() : nullptr;
	if (!controller) return;

	bool hasEvent;
	const int32_t eventId = controller->GetTriggerEvent(collider, triggerType, hasEvent);
	const bool hasArrived = PartMapManager::Instance()->State() == PartMapManager::ManagerState::EnableUpdate;
	// An event that can start now is handed over at once. Otherwise an entry with hasEvent set is
	// remembered, once per collider, for ExecuteTriggerEnterEventAfter. While the map is not yet
	// updating, even a valid eventId is only remembered, or dropped if it is on the list above.
	if (hasArrived && eventId >= 1 && !_eventIsRunning) {
		const auto grass = GrassCutActionController::Instance();
		if (grass && grass->InFieldCut) grass->CancelAction();
		AddNextEvent(eventId, &controller->Host());
	} else if (triggerType == Invocation::TriggerEnter && hasEvent && (hasArrived || !IsDroppedOnArrival(eventId)) &&
			   std::ranges::count(_triggerEnterEvent, collider) == 0) {
		_triggerEnterEvent.push_back(collider);
	}
}

// Entries whose event cannot start yet yield 0 and stay listed; those handed over or without a
// controller go. The guard is tested once, so one pass may hand over several events.
void EventManager::ExecuteTriggerEnterEventAfter() {
	if (_eventIsRunning || HasNextEvent()) return;
	std::erase_if(_triggerEnterEvent, [this](const Ref<Collider>& collider) {
		const auto controller = collider ? collider->Host().Get<EventController>() : nullptr;
		if (!controller) return true;
		bool hasEvent;
		const int32_t eventId = controller->GetTriggerEvent(collider, Invocation::TriggerEnter, hasEvent);
		if (eventId > 0) AddNextEvent(eventId, &controller->Host());
		return eventId > 0;
	});
}

// The clock, the bag, travel.

void EventManager::OnTimeChange(TimeInfo) {
	if (_eventIsRunning) return;
	for (const Ref<EventController>& controller : _controllers) {
		const int32_t eventId = controller ? controller->GetTimeChangeEvent() : 0;
		if (eventId > 0) AddNextEvent(eventId, &controller->Host());
	}
	// Returns at once if an event is queued by now, so remembered triggers wait behind it.
	ExecuteTriggerEnterEventAfter();
}

void EventManager::ExecuteGetItemEvent(ITEMPARAM::Defs item) {
	if (HasNextEvent()) return;
	// Reached only if nothing was queued; otherwise the former item stays. It is set before the
	// controllers are asked.
	_lastItem = item;
	for (const Ref<EventController>& controller : _controllers) {
		const int32_t eventId = controller ? controller->GetGetItemEvent() : 0;
		if (eventId > 0) AddNextEvent(eventId, &controller->Host());
	}
}

void EventManager::OnFinishedFastTravel(SCENE::Defs) {
	for (const Ref<EventController>& controller : _controllers) {
		if (!controller) continue;
		for (const int32_t eventId : controller->GetSceneLoadedEvents()) AddNextEvent(eventId, &controller->Host());
	}
	// Gives the entries that ExecuteTriggerEvent remembered during the journey their turn.
	ExecuteTriggerEnterEventAfter();
}

} // namespace evet
