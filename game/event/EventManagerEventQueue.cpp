/*
 * Keeps waiting events in two lists, ordinary ones in order of arrival and raised ones by
 * priority, and moves one at a time into _currentEvent. That event stays current until EndEvent or
 * the next shift, and while it is exclusive AddEvent silently drops whatever comes. Callers check
 * HasNextEvent before they shift.
 */
#include "game/event/EventManagerEventQueue.h"

#include <algorithm>

namespace evet {

EventManagerEventQueue::EventManagerEventQueue() {
	_eventQueue.reserve(10);
	_priorityEventList.reserve(3);
}

bool EventManagerEventQueue::Contains(int32_t uid) const {
	const auto isIt = [uid](const EventInfo& info) { return info.EventId == uid; };
	return std::ranges::any_of(_eventQueue, isIt) || std::ranges::any_of(_priorityEventList, isIt);
}

void EventManagerEventQueue::AddEvent(const EventInfo& info) {
	if (_currentEvent.IsExclusive()) return;
	(info.PriorityValue > EventInfo::Priority::Normal ? _priorityEventList : _eventQueue).push_back(info);
}

EventInfo EventManagerEventQueue::ShiftNextEventInfo() {
	if (_priorityEventList.empty()) {
		_currentEvent = _eventQueue.at(0);
		_eventQueue.erase(_eventQueue.begin());
	} else {
		// Among equal priorities max_element returns the first, so those keep their order of
		// arrival.
		const auto highest = std::ranges::max_element(_priorityEventList, {}, &EventInfo::PriorityValue);
		_currentEvent = *highest;
		_priorityEventList.erase(highest);
	}
	// Clearing comes after the event was copied out and erased, so it survives the purge of the
	// others.
	if (_currentEvent.IsExclusive()) Clear();
	return _currentEvent;
}

void EventManagerEventQueue::CancelOnDayFinish() {
	if (!_eventQueue.empty()) Clear();
}

void EventManagerEventQueue::Clear() {
	_eventQueue.clear();
	_priorityEventList.clear();
}

} // namespace evet
