#pragma once

#include "engine/base/Notice.h"
#include "engine/world/Callback.h"

#include <vector>

class ContentReader;
class Copier;
struct ContentValue;

// The listeners of one of a tween's events, in the order of registration. Content lists
// calls of its own, which come first: onFinished = { {'Door', 'Open'} }
class TweenEventList {
public:
	using Action = Delegate<void()>;

	void Invoke();
	// Replaces all listeners.
	void SetEvent(const Action& action);
	void SetEvent(const Callback& event);
	// Adds a listener. An action that is listed already moves to the end.
	void AddEvent(const Action& action);
	void AddEvent(const Callback& event);
	void Remove(const Action& action);
	void Remove(const Callback& event);
	void Clear();

	// Content writes the calls, and copies take them along. What code has registered stays with the original.
	friend void ReadField(const ContentValue& value, TweenEventList& field, ContentReader& reader);
	friend void CopyField(const TweenEventList& from, TweenEventList& to, const Copier& copier);

private:
	std::vector<Callback> _list;
	Notice<> _actionEvent;
};
