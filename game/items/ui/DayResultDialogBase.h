#pragma once

#include "engine/world/Component.h"

// Base of the windows that show what a day has brought.
// Stand-in: there are none.
class DayResultDialogBase : public Component {
public:
	void Initialize() {}
	void Open() {}
	bool IsIdle() const { return false; }
	bool IsClose() const { return true; }
};
