#pragma once

#include <cstdint>

namespace evet {

// Why an event can't start: a set of bits. Of several, the highest is the one that the player is told.
enum class EventUndone : int32_t {
	None = 0,
	ConditionNotMeeting = 2,
	HpNotEnough = 4,
	HaveNoWater = 8,
	ToolLvLow = 16,
	HaveNoTool = 32,
	Far = 64,
	Success = 128,
	Max = 128,
};

constexpr EventUndone operator|(EventUndone a, EventUndone b) { return EventUndone(int32_t(a) | int32_t(b)); }
constexpr EventUndone& operator|=(EventUndone& a, EventUndone b) { return a = a | b; }
constexpr bool Has(EventUndone set, EventUndone bit) { return (int32_t(set) & int32_t(bit)) != 0; }

} // namespace evet
