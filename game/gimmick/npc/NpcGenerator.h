#pragma once

#include "engine/world/Component.h"

namespace gimmick {

// Makes villagers while its conditions hold.
// Stand-in: it makes none.
class NpcGenerator : public Component {
public:
	void ExternalUpdate() {}
	void RefreshNpcPlacementCondition() {}
};

} // namespace gimmick
