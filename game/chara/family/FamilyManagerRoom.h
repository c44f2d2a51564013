#pragma once

#include "engine/world/Component.h"

namespace chara {

// The family's part of the player's house.
// Stand-in: there is no cradle.
class FamilyManagerRoom : public Component {
public:
	void TakeBaby() {}
	void PutToBabyBed(Ref<SceneObject> baby) {}
};

}
