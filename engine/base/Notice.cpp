/*
 * Rethrows the exception being handled to log it; call only from a handler.
 */
#include "engine/base/Notice.h"

#include "engine/base/Log.h"

#include <exception>

void LogCaughtError(const char* where) {
	try {
		throw;
	} catch (const std::exception& error) {
		Log::Error("{}: {}", where, error.what());
	} catch (...) {
		Log::Error("{} failed", where);
	}
}
