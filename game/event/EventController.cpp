/*
 * Picks the events of an object that may start now, and says why a touch can't start one. A
 * controller is registered with EventManager while it is enabled. Each question walks EventDatas,
 * filters by the way an event is set off and passes the candidates to CheckEventCommon, which
 * tests the row. Touches keep the reason for a refusal, while the other kinds go through Best or
 * Passing and drop it. Entries are prepared by InitRuntimeData, in OnCreate for those from the
 * object's fields and in AddEvent for later ones.
 */
#include "game/event/EventController.h"

#include "engine/physics/Collider.h"
#include "engine/world/Publish.h"
#include "game/barn/ride/RideController.h"
#include "game/chara/ActionStateMachine.h"
#include "game/event/EventConditionExChecker.h"
#include "game/event/EventDataAccessor.h"
#include "game/event/EventManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "masterdata/ActionStateId.h"
#include "masterdata/CursorPatternKeys.h"
#include "masterdata/EventList.h"

namespace evet {

namespace {

using Invocation = EVENTINVOCATIONTYPE;

constexpr float FRONT_ANGLE = 60; // degrees to either side

auto ThePlayer() { return PlayerManager::Instance()->Player(); }

}

COMPONENT(EventController)
void EventController::Publish(Publisher& fields) {
	fields.Optional("events", &EventController::EventDatas);
	fields.Optional("cursor", &EventController::Cursor);
}

void EventController::OnCreate() {
	// Stays null on objects that are not characters, which AcceptsTouches allows for.
	_chara = Host().Get<chara::CharacterBase>();
	for (EventData& data : EventDatas) data.InitRuntimeData();
}

void EventController::OnEnable() {
	if (const auto manager = EventManager::Instance()) manager->RegisteEvent(this);
}

void EventController::OnDisable() {
	// Asked first, so that nothing is done when the manager no longer exists.
	if (EventManager::ExistsInstance()) EventManager::Instance()->UnRegisteEvent(this);
}

void EventController::AddEvent(int32_t eventType, float distance, int32_t priority) {
	AddEvent({.EventUID = eventType, .Distance = distance, .Priority = priority});
}

void EventController::AddEvent(EventData data) { EventDatas.push_back(data.InitRuntimeData()); }

void EventController::RemoveEvent(int32_t eventType) {
	// Removes every entry with this uid, not just the first.
	std::erase_if(EventDatas, [=](const EventData& data) { return data.EventUID == eventType; });
}

// Touches.

// An event that may start beats one that is too far away, which beats one that is refused. The reasons are ranked
// by their values.
EventSet EventController::GetCanExecuteEventType(float distanceSqr, Invocation::Defs targetType) {
	// The empty set has no controller either, unlike one from a search that found nothing.
	if (!AcceptsTouches()) return {};
	const bool carriesChild = ThePlayer() && ThePlayer()->IsCarrying();
	EventSet best{.Controller = this};
	// Starts below 0 so that an entry of priority 0 can be chosen.
	int32_t bestPriority = -1;
	const auto consider = [&](const EventData& data, EventUndone rank) {
		// Equal ranks replace each other, so of several entries that are too far away the last is
		// reported.
		if (rank < best.TouchUndone) return;
		best.TouchEvent = data.EventUID;
		best.TouchUndone = rank;
	};
	for (const EventData& data : EventDatas) {
		const Invocation::Defs kind = data.InvocationType();
		// With the hands full, putting down is the only event left.
		if (carriesChild && data.EventUID != int32_t(EVENTLIST::PutDown)) continue;
		if ((targetType != Invocation::None && kind != targetType) || !CheckInvocationType(kind)) continue;
		if (distanceSqr > 0 && !IsNearDistance(data, distanceSqr)) {
			consider(data, EventUndone::Far);
		} else if ((kind == Invocation::TouchApproach || kind == Invocation::TouchDown) &&
				   data.Priority > bestPriority) {
			EventUndone reasons;
			// Only a passing entry raises bestPriority. If one of priority 5 is refused and one of
			// priority 1 passes, the second is still tested and wins by its rank.
			const bool passes = CheckEventCommon(&Host(), data.EventUID, reasons, true);
			if (passes) bestPriority = data.Priority;
			consider(data, passes ? EventUndone::Success : reasons);
		}
	}
	return best;
}

bool EventController::AcceptsTouches() const {
	if (!IsEnableEvent) return false;
	if (!_chara || !_chara->IsInitialized()) return true;
	// A character's base state decides through its row whether it can be touched. Before the
	// character is initialized its state is not read.
	return TableAccessor::ActionStateId()->event_accept(_chara->StateMachine()->BaseState()) != 0;
}

bool EventController::CheckInvocationType(Invocation::Defs kind) const {
	switch (kind) {
	case Invocation::AButton:
	case Invocation::YButton:
	case Invocation::TouchApproach:
	case Invocation::TouchDown:
		return true;
	case Invocation::AButtonForward:
	case Invocation::YButtonForward:
		return IsInFrontOfPlayer();
	default:
		return false;
	}
}

bool EventController::IsInFrontOfPlayer() const {
	if (!ThePlayer()) return false;
	const SceneObject& player = ThePlayer()->Host();
	Vector3 way = Host().Position() - player.Position();
	// Height is left out, so only the direction along the ground counts.
	way.y = 0;
	return Angle(way, player.Forward()) < FRONT_ANGLE;
}

bool EventController::IsNearDistance(const EventData& data, float distanceSqr) const {
	// Only with an Ignore of 0 does the caller's distance decide. Otherwise it is measured afresh
	// from the player, without height.
	if (data.Ignore == 0) return distanceSqr <= data.DistanceSqr();
	if (!ThePlayer()) return false;
	const Vector3 way = Host().Position() - ThePlayer()->Host().Position();
	// An Ignore of 2 allows a height difference of up to 2 either way, and a negative one allows
	// any.
	const bool isLevel = data.Ignore < 1 || std::abs(way.y) <= float(data.Ignore);
	return isLevel && way.x * way.x + way.z * way.z <= data.DistanceSqr();
}

bool EventController::GetIsNearTouchEvent(float distanceSqr) const {
	return std::ranges::any_of(EventDatas, [&](const EventData& data) { return IsNearDistance(data, distanceSqr); });
}

int32_t EventController::GetNearCanTouchApproach(EventUndone& undone) {
	return GetNearCanTouch(Invocation::TouchApproach, undone);
}

int32_t EventController::GetNearCanTouchDown(EventUndone& undone) {
	return GetNearCanTouch(Invocation::TouchDown, undone);
}

int32_t EventController::GetNearCanTouch(Invocation::Defs kind, EventUndone& undone) {
	undone = EventUndone::None;
	if (!ThePlayer()) return 0;
	const EventSet set = GetCanExecuteEventType((Host().Position() - ThePlayer()->Host().Position()).SqrLength(), kind);
	undone = set.TouchUndone;
	return set.TouchEvent;
}

// The other kinds.

bool EventController::Passes(const EventData& data) {
	// The reasons are dropped, and riding does not stop these events, as checkRide is false.
	EventUndone reasons;
	return CheckEventCommon(&Host(), data.EventUID, reasons, false);
}

// Of equal priorities the earlier entry wins.
template <class Filter>
int32_t EventController::Best(Filter counts) {
	const EventData* best = nullptr;
	for (const EventData& data : EventDatas) {
		// The row is tested last, and only for an entry that would beat the best so far.
		if (counts(data) && (!best || data.Priority > best->Priority) && Passes(data)) best = &data;
	}
	return best ? best->EventUID.value : 0;
}

std::vector<int32_t> EventController::Passing(Invocation::Defs kind) {
	std::vector<int32_t> uids;
	for (const EventData& data : EventDatas) {
		if (data.InvocationType() == kind && Passes(data)) uids.push_back(data.EventUID);
	}
	return uids;
}

int32_t EventController::GetTriggerEvent(Ref<Collider> collider, Invocation::Defs triggerType, bool& hasEvent) {
	hasEvent = false;
	if (!IsEnableEvent) return 0;
	// Best calls the filter first for each entry, so hasEvent becomes true even when the matching
	// event is refused or outranked.
	return Best([&](const EventData& data) {
		const bool counts = data.Collider == collider && data.InvocationType() == triggerType;
		hasEvent |= counts;
		return counts;
	});
}

int32_t EventController::GetTimeChangeEvent() {
	return Best([](const EventData& data) { return data.InvocationType() == Invocation::TimeChange; });
}

int32_t EventController::GetGetItemEvent() {
	// Takes the first entry that passes, whatever the priorities.
	const std::vector<int32_t> uids = Passing(Invocation::AddItem);
	return uids.empty() ? 0 : uids.front();
}

// Rows.

bool EventController::CheckEvent(int index, EventUndone& undone, bool checkRide) {
	return CheckEventCommon(&Host(), EventDatas.at(index).EventUID, undone, checkRide);
}

bool EventController::CheckEventCommon(Ref<SceneObject> obj, int32_t eventId, EventUndone& undone, bool checkRide) {
	// Set in advance, so that every early return below reports at least this.
	undone = EventUndone::ConditionNotMeeting;
	const std::optional<IEventList> row = EventDataAccessor::GetData(eventId);
	if (!row) return false;
	// A row whose ride is 0 can't start from the saddle, but only callers that pass checkRide ask
	// for this.
	if (checkRide && row->ride == 0 && ThePlayer() && ThePlayer()->IsRiding()) return false;
	if (!EventManager::Instance()->ExChecker().ExCheck(row->enable_tournament)) return false;
	for (const EVENTLIST_CONDITION& condition : row->Condition) {
		EventUndone reasons;
		if (!CheckCondition(obj, condition.type, condition.param0, condition.param1, condition.param2, reasons)) {
			// The condition's reason joins the general one. The first failure ends the loop, so
			// the order of a row's conditions decides which reason is told.
			undone |= reasons;
			return false;
		}
	}
	undone = EventUndone::None;
	return true;
}

bool EventController::CheckCondition(Ref<SceneObject> obj, EVENTCONDITIONTYPE::Defs condition, int32_t param0,
									 int32_t param1, int32_t param2) {
	EventUndone reasons;
	return CheckCondition(obj, condition, param0, param1, param2, reasons);
}

bool EventController::CheckCondition(Ref<SceneObject> obj, const EVENTLIST_CONDITION& condition) {
	return CheckCondition(obj, condition.type, condition.param0, condition.param1, condition.param2);
}

} // namespace evet
