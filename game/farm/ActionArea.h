#pragma once

namespace farm {

// Marks the furrows that the next action will work on.
// Stand-in: it marks nothing.
class ActionArea {
public:
	void Initialize() {}
};

}
