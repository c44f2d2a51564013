/*
 * Turns taps, touches and gamepad proximity on scene objects into requests to the event manager.
 * Each touch object refers to an EventController, its owner, which holds the events; the derived
 * types differ in how they find the owner and where they send the player. A tap only yields a goal
 * position, JudgeNavMoveApproach tells whether the path leads close enough, and
 * CheckExecuteTapEvent then tries to hand over the event. Doors go their own way: a tap on them
 * looks for the owner's trigger-enter event instead of a touch event.
 */
#include "game/event/EventTouchObject.h"

#include "engine/physics/Collider.h"
#include "engine/world/Publish.h"
#include "game/core/util/SceneObjectUtil.h"
#include "game/event/EventController.h"
#include "game/event/EventManager.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/player/PlayerNavMove.h"
#include "game/ui/hud/UIGuideAction.h"
#include "game/ui/hud/UIIngame.h"

namespace evet {

COMPONENT(EventTouchObject)
COMPONENT(EventTouchObjectCommon)
COMPONENT(UIEventTouchObject)
COMPONENT(BathTouchObject)
COMPONENT(WarpEventCollider)

void EventTouchObject::Publish(Publisher& fields) {
	fields.Optional("owner", &EventTouchObject::_eventOwner);
	fields.Optional("collider", &EventTouchObject::_ownCollider);
}

// Links the owner back to this object. The owner has to be set by now, since SetEventOwner calls
// made later do not pass through here.
void EventTouchObject::OnStart() {
	if (_eventOwner) _eventOwner->TouchObject = this;
}

bool EventTouchObject::CheckExecuteTouchDownEvent(Vector3 touchDownPos, Vector3& eventTargetPos, bool& updateCursor) {
	eventTargetPos = touchDownPos;
	updateCursor = false;
	EventUndone undone;
	return _eventOwner && EventManager::Instance()->ExecuteTouchDownEvent(_eventOwner, true, undone);
}

bool EventTouchObject::OnTapEvent(const TapResult& tapResult, Vector3& eventTargetPos, bool& forceMove) {
	eventTargetPos = tapResult.WorldPos;
	forceMove = true;
	return true;
}

bool EventTouchObject::JudgeNavMoveApproach(chara::PlayerNavMove& navMove, Ref<DestinationCursor>,
											bool& updatedCursor) {
	updatedCursor = false;
	return _eventOwner && IsReachableEventObject(navMove, _eventOwner);
}

// Measures from the end of the planned path, not from where the player stands now. Without a path
// the tail is not used. Ev must not be null; JudgeNavMoveApproach checks that first.
bool EventTouchObject::IsReachableEventObject(chara::PlayerNavMove& navMove, Ref<EventController> ev) {
	Vector3 tail;
	return navMove.GetPathTail(tail) && ev->GetIsNearTouchEvent((tail - ev->Host().Position()).SqrLength());
}

bool EventTouchObject::CheckExecuteTapEvent(bool& cancel) { return CheckExecuteTapEvent(_eventOwner, cancel); }

bool EventTouchObject::CheckExecuteTapEvent(Ref<EventController> ev, bool& cancel) {
	cancel = true;
	if (!ev || !PlayerManager::Instance()->Player()) return false;
	EventUndone undone;
	if (EventManager::Instance()->ExecuteTouchApproachEvent(ev, cancel, undone)) return true;
	// Cancel ends up false in just one case: events are allowed and Far is the sole reason. Far
	// together with another flag is a different value and cancels.
	if (undone != EventUndone::Far) cancel = true;
	return false;
}

bool EventTouchObject::OnNearbyPlayerGamepad(Ref<UIGuideAction>, bool changedEvent, bool& operatedGuide,
											 bool& forceMove) {
	operatedGuide = true;
	forceMove = true;
	// While the event is unchanged the guide is left as it is, and the owner is not even looked
	// at.
	return !changedEvent || OnNearbyPlayerGamepad(_eventOwner);
}

bool EventTouchObject::OnNearbyPlayerGamepad(Ref<EventController> ctrl) {
	const auto manager = EventManager::Instance();
	UIGuideAction& guide = UIIngame::Instance()->UIGuideAction();
	// Cleared before the query, so that a value left by an earlier object cannot grey out this
	// guide.
	manager->GrayoutGuide = false;
	const EventSet set = ctrl->GetCanExecuteEventType(0, EVENTINVOCATIONTYPE::TouchApproach);
	// Only this exact reason hides the guide. With any other reason it is shown, but greyed out.
	if (set.TouchUndone == EventUndone::ConditionNotMeeting) {
		guide.HideAll();
		return false;
	}
	guide.Show(set.TouchEvent, set.TouchUndone == EventUndone::Success && !manager->GrayoutGuide);
	return true;
}

bool EventTouchObject::GetEventPosition(Vector3& target) {
	target = Host().Position();
	return true;
}

void EventTouchObjectCommon::OnCreate() {
	SetEventOwner(Host().GetOrAdd<EventController>()); // Code may give it its events later.
	SetOwnCollider(Host().Get<Collider>());
}

// The goal is the owner's position, not the tapped point, so without an owner the tap is refused.
bool UIEventTouchObject::OnTapEvent(const TapResult&, Vector3& eventTargetPos, bool& forceMove) {
	if (!EventOwner()) return false;
	eventTargetPos = EventOwner()->Host().Position();
	forceMove = true;
	return true;
}

void BathTouchObject::Publish(Publisher& fields) {
	UIEventTouchObject::Publish(fields);
	fields.Optional("leadsOut", &BathTouchObject::_leadsOut);
}

void BathTouchObject::OnUpdate() {
	// With _leadsOut set the collider is on only while the player bathes, otherwise only while
	// not.
	Host().Get<Collider>()->SetEnabled(PlayerManager::Instance()->IsBathing() == _leadsOut);
}

// Doors.

void WarpEventCollider::OnCreate() {
	using util::SceneObjectUtil::FindChild;
	SetEventOwner(Host().GetAbove<EventController>());
	SetOwnCollider(Host().Get<Collider>());
	// If no such child is found, _enterObj stays null and TargetPosition falls back to the owner's
	// position.
	if (EventOwner()) _enterObj = FindChild(FindChild(EventOwner()->Host().Parent(), "rotate"), "EnterPoint");
}

Vector3 WarpEventCollider::TargetPosition() const {
	return _enterObj ? _enterObj->Position() : EventOwner()->Host().Position();
}

bool WarpEventCollider::CheckExecuteTouchDownEvent(Vector3 touchDownPos, Vector3& eventTargetPos, bool& updateCursor) {
	eventTargetPos = touchDownPos;
	updateCursor = false;
	return false;
}

bool WarpEventCollider::OnTapEvent(const TapResult&, Vector3& eventTargetPos, bool& forceMove) {
	eventTargetPos = TargetPosition();
	forceMove = true;
	return true;
}

bool WarpEventCollider::JudgeNavMoveApproach(chara::PlayerNavMove&, Ref<DestinationCursor>, bool& updatedCursor) {
	updatedCursor = false;
	return true;
}

bool WarpEventCollider::CheckExecuteTapEvent(bool& cancel) {
	const auto manager = EventManager::Instance();
	const auto player = PlayerManager::Instance()->Player();
	cancel = true;
	// Refusals here leave cancel true; further down cancel equals the return value, so a door out
	// of reach gives false for both.
	if (manager->IsInvalidExecuteEvent() || !player || manager->HasNextEvent()) return false;

	const Vector3 way = TargetPosition() - player->Host().Position();
	// Height is left out: an offset of (3, 5, 4) gives 25. Reasons other than None or Far do not
	// stop the search, because FindTriggerEnterEvent checks each event itself.
	const EventUndone reach =
		EventOwner()
			->GetCanExecuteEventType(way.x * way.x + way.z * way.z, EVENTINVOCATIONTYPE::TouchApproach)
			.TouchUndone;
	const int32_t event = reach == EventUndone::None || Has(reach, EventUndone::Far) ? 0 : FindTriggerEnterEvent();
	if (event != 0) manager->AddNextEvent(event, &EventOwner()->Host());
	cancel = event != 0;
	return event != 0;
}

// The first trigger-enter event in list order that passes its check wins. A result of 0 means that
// there is none or that the door is disabled.
int32_t WarpEventCollider::FindTriggerEnterEvent() const {
	EventController& door = *EventOwner();
	for (int index = 0; door.IsEnableEvent && index < int(door.EventDatas.size()); index++) {
		const EventData& data = door.EventDatas[index];
		EventUndone undone;
		if (data.InvocationType() == EVENTINVOCATIONTYPE::TriggerEnter && door.CheckEvent(index, undone, false)) {
			return data.EventUID;
		}
	}
	return 0;
}

} // namespace evet
