/*
 * Holds one factory per executor type in a table that registrations fill and GetRunExecutor reads;
 * an index out of range or an empty slot gives null.
 */
#include "game/event/EventUtil.h"

#include <array>
#include <bit>

namespace evet {

namespace {

// Constant initialisation makes the table ready before a registration in another source file can
// write to it.
constinit std::array<EventExecutorRegistration::Make, CSEVENTEXECUTORTYPE::TestModel + 1> executors{};

}

EventExecutorRegistration::EventExecutorRegistration(CSEVENTEXECUTORTYPE::Defs index, Make make) {
	executors.at(index) = make;
}

Owned<EventExecutor> EventUtil::GetRunExecutor(int32_t index) {
	return uint32_t(index) < executors.size() && executors[index] ? executors[index]() : nullptr;
}

// Keeps only the highest bit: 2 | 32 = 34 gives 32, HaveNoTool, and None stays 0.
EventUndone EventUtil::GetTopPriorityFlag(EventUndone undone) { return EventUndone(std::bit_floor(uint32_t(undone))); }

} // namespace evet
