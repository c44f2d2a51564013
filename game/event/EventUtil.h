#pragma once

#include "game/event/EventExecutor.h"
#include "game/event/EventUndone.h"

namespace evet::EventUtil {

// A new executor for that row of CSEVENTEXECUTORTYPE; none where no class has joined under it.
Owned<EventExecutor> GetRunExecutor(int32_t index);

// The reason with the highest priority.
EventUndone GetTopPriorityFlag(EventUndone undone);

} // namespace evet::EventUtil
