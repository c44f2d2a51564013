#pragma once

#include "engine/world/Component.h"

// The border of a place of the field, a square or a mountain path.
// Stand-in: it doesn't notice who crosses it.
class LocalAreaWall : public Component {
public:
	// The player, if the collider is theirs; else none.
	static Ref<Component> GetPlayerTarget(Ref<Collider> other);
};
