#pragma once

#include "engine/base/Delegate.h"

#include <cstddef>
#include <vector>

// Logs the exception that is being handled, naming the callee that threw it.
void LogCaughtError(const char* where);

// Tells everyone who has subscribed, in the order of subscription. Listeners may
// subscribe, unsubscribe or raise it again while it runs: one that joins is first
// called the next time, one that has left is called no more, and one that is gone
// leaves by itself. A listener that fails is logged and doesn't keep the notice
// from the others.
template <class... Args>
class Notice {
public:
	using Listener = Delegate<void(Args...)>;

	void Subscribe(Listener listener) {
		if (listener) _listeners.push_back(std::move(listener));
	}

	// Removes the latest subscription that equals the listener, if there is one.
	void Unsubscribe(const Listener& listener) {
		for (std::size_t i = _listeners.size(); i-- > 0;) {
			if (_listeners[i] && _listeners[i] == listener) {
				_listeners[i] = nullptr;
				if (_depth == 0) Tidy();
				return;
			}
		}
	}

	void Clear() {
		for (Listener& listener : _listeners) listener = nullptr;
		if (_depth == 0) Tidy();
	}

	bool IsEmpty() const {
		for (const Listener& listener : _listeners) {
			if (listener) return false;
		}
		return true;
	}

	void operator()(Args... args) {
		struct Running {
			explicit Running(Notice& n) : notice(n) { notice._depth++; }
			~Running() {
				if (--notice._depth == 0) notice.Tidy();
			}
			Notice& notice;
		} running(*this);
		std::size_t count = _listeners.size();
		for (std::size_t i = 0; i < count; i++) {
			if (!_listeners[i]) continue;
			Listener listener = _listeners[i]; // the list may move while the listener runs
			try {
				listener(args...);
			} catch (...) {
				LogCaughtError("a listener");
			}
		}
	}

private:
	void Tidy() {
		std::erase_if(_listeners, [](const Listener& listener) { return !listener || listener.IsOver(); });
	}

	std::vector<Listener> _listeners;
	int _depth = 0;
};
