#pragma once

#include "game/masterdata/Id.h"

struct CALENDERSCHEDULEPARAM;

namespace ui {

// One day of the calendar.
// Stand-in: nothing falls on any.
class CalenderDayItem {
public:
	static bool CheckDate(Id<CALENDERSCHEDULEPARAM> row, int32_t month, int32_t day) { return false; }
	static bool CheckEnableFlag(Id<CALENDERSCHEDULEPARAM> row) { return false; }
};

}
