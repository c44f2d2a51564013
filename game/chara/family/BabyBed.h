#pragma once

#include "engine/world/Component.h"

namespace chara {

// The baby's bed in the player's house.
// Stand-in: there is none.
class BabyBed : public Component {
public:
	static Ref<BabyBed> Find() { return nullptr; }
	bool CheckDistance(const SceneObject& chara) const { return false; } // whether they can reach it
};

}
