#pragma once

#include "engine/base/Notice.h"
#include "engine/base/Task.h"

#include <utility>

// Does something when its scope is left, on whatever way: for the flags and locks of a task that may fail
// or be stopped.
//
//	_isBusy = true;
//	const Finally done([&] { _isBusy = false; });
template <class Action>
class [[nodiscard]] Finally {
public:
	explicit Finally(Action action) : _action(std::move(action)) {}
	Finally(const Finally&) = delete;
	~Finally() { _action(); }

private:
	Action _action;
};

// Lets one step of many fail alone: its error is logged under that name, and the caller goes on.
template <class Step>
void FailAlone(const char* name, Step step) {
	try {
		step();
	} catch (const Cancelled&) {
		// It has given up, which is no error.
	} catch (...) {
		LogCaughtError(name);
	}
}

// The same for a step that takes time.
inline Task<> FailAlone(const char* name, Task<> step) {
	try {
		co_await step;
	} catch (const Cancelled&) {
		// It has given up, which is no error.
	} catch (...) {
		LogCaughtError(name);
	}
}
