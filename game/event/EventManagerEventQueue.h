#pragma once

#include "engine/base/Object.h"

#include <vector>

class SceneObject;

namespace evet {

// A queued or running event.
struct EventInfo {
	// Above Normal, an event overtakes those that wait. An exclusive one also discards them when it starts, and
	// lets no others in while it runs.
	enum class Priority : int32_t { Default, Normal, MiddleHigh, ExclusiveMiddle, High, ExclusiveHigh };

	int32_t EventId = 0;
	Ref<SceneObject> Target;
	bool IsTargetInitNull = false;
	Priority PriorityValue = Priority::Default;

	bool IsExclusive() const {
		return PriorityValue == Priority::ExclusiveMiddle || PriorityValue == Priority::ExclusiveHigh;
	}
};

// The events that wait for their turn, and the one that runs.
class EventManagerEventQueue {
public:
	EventManagerEventQueue();

	bool HasNextEvent() const { return !_eventQueue.empty() || !_priorityEventList.empty(); }
	bool Contains(int32_t uid) const;                               // whether it is queued
	const EventInfo& CurrentEvent() const { return _currentEvent; } // uid 0 while none runs

	void AddEvent(const EventInfo& info);
	// Makes the next one the running one. There has to be one.
	EventInfo ShiftNextEventInfo();
	void EndEvent() { _currentEvent = {}; }
	// Discards all that wait, unless only events of raised priority do.
	void CancelOnDayFinish();
	void Clear();

private:
	std::vector<EventInfo> _eventQueue; // in the order in which they were added
	std::vector<EventInfo> _priorityEventList;
	EventInfo _currentEvent;
};

} // namespace evet
