/*
 * Multiplies the resident page count, the second number in statm, by the page size.
 */
#include "engine/base/ProcessMemory.h"

#include <fstream>
#include <unistd.h>

std::int64_t ResidentBytes() {
	std::int64_t pages = 0, residentPages = 0;
	std::ifstream("/proc/self/statm") >> pages >> residentPages;
	return residentPages * sysconf(_SC_PAGESIZE);
}
