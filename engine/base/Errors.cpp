/*
 * Logs the exception that is being handled, rethrowing it to learn its type; outside a catch
 * block, that throw would end the program.
 */
#include "engine/base/Notice.h"

#include <cstdio>
#include <exception>

void LogCaughtError(const char* where) {
	try {
		throw;
	} catch (const std::exception& error) {
		std::fprintf(stderr, "%s: %s\n", where, error.what());
	} catch (...) {
		std::fprintf(stderr, "%s failed\n", where);
	}
}
