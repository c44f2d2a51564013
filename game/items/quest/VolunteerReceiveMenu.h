#pragma once

#include "engine/world/Component.h"

// The list of good turns that may be taken on.
// Stand-in: it has no screen yet.
class VolunteerReceiveMenu : public Component {
public:
	void Initialize() {}
	void Open() {}
	bool IsClosed() const { return true; }
};
