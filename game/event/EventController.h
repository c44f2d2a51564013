#pragma once

#include "engine/base/Delegate.h"
#include "engine/world/Component.h"
#include "game/event/EventData.h"
#include "game/event/EventUndone.h"
#include "masterdata/CursorPattern.h"
#include "masterdata/EVENTCONDITIONTYPE.h"

struct EVENTLIST_CONDITION;
namespace chara {
class CharacterBase;
}

namespace evet {

class EventController;
class IEventTouchObject;

// The event that a touch would start, or why it wouldn't.
struct EventSet {
	int32_t TouchEvent = 0; // 0: none
	EventUndone TouchUndone = EventUndone::None;
	bool Grayout = false;
	Ref<EventController> Controller;
};

// Holds the events of an object, and tells which of them may start now. How each is set off (a touch, a trigger
// volume, the clock, the end of another event) and what has to hold for it stands in its row.
//
//	Object 'Bed' { BoxCollider { … }, EventTouchObjectCommon {},
//		EventController { events = { { event = 'Sleep', distance = 1.6 } } } }
class EventController : public Component, public IEventDataGetter {
public:
	using ParamGetterFunction = Delegate<int32_t()>;

	CURSORPATTERN::Defs Cursor = CURSORPATTERN::None;
	std::vector<EventData> EventDatas;
	bool IsEnableEvent = true;          // false suspends touches and triggers
	ParamGetterFunction ParamGetter;    // of a door: the house that conditions about its residents ask for
	Ref<IEventTouchObject> TouchObject; // that answers for this controller when a gamepad's player stands near

	void AddEvent(int32_t eventType, float distance, int32_t priority);
	void AddEvent(EventData data);
	void RemoveEvent(int32_t eventType);
	const std::vector<EventData>& GetEventDatas() const override { return EventDatas; }

	// Touches. A squared distance of 0 means that everything is in reach; a type of None, that any type will do.
	EventSet GetCanExecuteEventType(float distanceSqr, EVENTINVOCATIONTYPE::Defs targetType);
	int32_t GetNearCanTouchApproach(EventUndone& undone);
	int32_t GetNearCanTouchDown(EventUndone& undone);
	bool GetIsNearTouchEvent(float distanceSqr) const;

	// The uids of the other kinds of events that may start now; 0 for none.
	int32_t GetTriggerEvent(Ref<Collider> collider, EVENTINVOCATIONTYPE::Defs triggerType, bool& hasEvent);
	int32_t GetTimeChangeEvent();
	int32_t GetGetItemEvent();
	std::vector<int32_t> GetAfterEventEvents() { return Passing(EVENTINVOCATIONTYPE::AfterEvent); }
	std::vector<int32_t> GetSceneLoadedEvents() { return Passing(EVENTINVOCATIONTYPE::SceneLoaded); }

	// Whether everything that an event's row asks for holds.
	bool CheckEvent(int index, EventUndone& undone, bool checkRide);
	static bool CheckEventCommon(Ref<SceneObject> obj, int32_t eventId, EventUndone& undone, bool checkRide);

	// Whether one condition holds, for an object or for none. Schedules, requests and placements ask here too.
	static bool CheckCondition(Ref<SceneObject> obj, EVENTCONDITIONTYPE::Defs condition, int32_t param0, int32_t param1,
							   int32_t param2, EventUndone& undone);
	static bool CheckCondition(Ref<SceneObject> obj, EVENTCONDITIONTYPE::Defs condition, int32_t param0, int32_t param1,
							   int32_t param2);
	static bool CheckCondition(Ref<SceneObject> obj, const EVENTLIST_CONDITION& condition);
	// All conditions of a row: CheckConditions(nullptr, row.condition).
	template <class Conditions>
	static bool CheckConditions(Ref<SceneObject> obj, const Conditions& conditions) {
		for (const EVENTLIST_CONDITION& condition : conditions) {
			if (!CheckCondition(obj, condition)) return false;
		}
		return true;
	}

	void OnCreate() override;
	void OnEnable() override;
	void OnDisable() override;
	static void Publish(Publisher& fields);

private:
	bool AcceptsTouches() const;
	bool CheckInvocationType(EVENTINVOCATIONTYPE::Defs kind) const;
	bool IsInFrontOfPlayer() const;
	bool IsNearDistance(const EventData& data, float distanceSqr) const;
	int32_t GetNearCanTouch(EVENTINVOCATIONTYPE::Defs kind, EventUndone& undone);
	bool Passes(const EventData& data);
	template <class Filter>
	int32_t Best(Filter counts);
	std::vector<int32_t> Passing(EVENTINVOCATIONTYPE::Defs kind);

	Ref<chara::CharacterBase> _chara;
};

} // namespace evet
