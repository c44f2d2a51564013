/*
 * Keeps two kinds of listeners for a tween event: callbacks in a vector and delegates in a notice.
 * Invoke runs the callbacks first, then the delegates. SetEvent clears both kinds before it
 * registers the new listener, while AddEvent keeps a listener from being entered twice.
 */
#include "game/ui/tween/TweenEventList.h"

#include "engine/world/Publish.h"

#include <algorithm>

namespace {

// Callbacks count as equal when target, operation and argument all match. The predicate refers to
// the given event, which must outlive it.
auto SameAs(const Callback& event) {
	return [&event](const Callback& other) {
		return other.target == event.target && other.operation == event.operation && other.argument == event.argument;
	};
}

}

void ReadField(const ContentValue& value, TweenEventList& field, ContentReader& reader) {
	ReadField(value, field._list, reader);
}

void CopyField(const TweenEventList& from, TweenEventList& to, const Copier& copier) {
	CopyField(from._list, to._list, copier);
}

void TweenEventList::Invoke() {
	// The size is read anew each time, so a callback added during the call still runs in this
	// round.
	for (std::size_t i = 0; i < _list.size(); i++) {
		Callback event = _list[i]; // a copy, because the list may change during the call
		event();
	}
	_actionEvent();
}

void TweenEventList::SetEvent(const Action& action) {
	Clear();
	_actionEvent.Subscribe(action);
}

void TweenEventList::SetEvent(const Callback& event) {
	Clear();
	_list.push_back(event);
}

void TweenEventList::AddEvent(const Action& action) {
	_actionEvent.Unsubscribe(action);
	_actionEvent.Subscribe(action);
}

void TweenEventList::AddEvent(const Callback& event) {
	// Unlike an action, a callback that is listed already keeps its place.
	if (std::none_of(_list.begin(), _list.end(), SameAs(event))) _list.push_back(event);
}

void TweenEventList::Remove(const Action& action) { _actionEvent.Unsubscribe(action); }
void TweenEventList::Remove(const Callback& event) { std::erase_if(_list, SameAs(event)); }

void TweenEventList::Clear() {
	_list.clear();
	_actionEvent.Clear();
}
