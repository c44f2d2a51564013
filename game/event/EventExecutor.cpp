/*
 * Ends or stops an event for its executor, provided that the manager still runs that very
 * executor.
 */
#include "game/event/EventExecutor.h"

#include "engine/base/Notice.h"
#include "game/event/EventManager.h"

namespace evet {

void EventExecutor::End() {
	const auto manager = EventManager::Instance();
	if (!_canceled && manager && manager->IsRunBy(*this)) manager->EventEnd();
}

Task<> EventExecutor::Supervise(Task<> task) {
	try {
		co_await std::move(task);
	} catch (const Cancelled&) {
		// Cancellation is no failure: it is neither logged nor does it stop the event.
		throw;
	} catch (...) {
		LogCaughtError("an event");
		const auto manager = EventManager::Instance();
		if (manager && manager->IsRunBy(*this)) manager->StopEvent();
	}
}

} // namespace evet
