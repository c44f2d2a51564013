/*
 * Rethrows the exception that is being handled to get at its text, and logs the line unless it is
 * still remembered.
 */
#include "game/core/update/FailureLog.h"

#include "engine/base/Log.h"
#include "engine/base/Object.h"

#include <algorithm>

void FailureLog::LogCaught(const Object* culprit) {
	constexpr std::size_t REMEMBERED = 100;
	std::string line = culprit ? culprit->Describe() : "an object that is gone";
	try {
		throw;
	} catch (const std::exception& error) {
		line += Format(": {}", error.what());
	} catch (...) {
		line += " failed";
	}
	if (std::ranges::count(_logged, line)) return;
	Log::Error("{}", line);
	// The oldest line makes room, so an error that was forgotten this way is logged again.
	if (_logged.size() == REMEMBERED) _logged.erase(_logged.begin());
	_logged.push_back(std::move(line));
}
