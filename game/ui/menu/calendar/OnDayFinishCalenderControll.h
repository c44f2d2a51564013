#pragma once

#include "engine/world/Component.h"

namespace ui {

// Turns the calendar's page to the new day.
// Stand-in: it has no pages, and closes as soon as it opens.
class OnDayFinishCalenderControll : public Component {
public:
	void Initialize() {}
	void Open() {}
	bool IsClose() const { return true; }
};

} // namespace ui
