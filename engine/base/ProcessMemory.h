#pragma once

#include <cstdint>

// How much of the machine's memory this process holds; 0 where the system doesn't tell.
std::int64_t ResidentBytes();
