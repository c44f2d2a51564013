#pragma once

#include "engine/world/Component.h"

// The border of a place of the field, a square or a mountain path. It doesn't notice who crosses it yet.
class LocalAreaWall : public Component {
public:
	// The player, if the collider is theirs; else none. Nobody rides yet.
	static Ref<Component> GetPlayerTarget(Ref<Collider> other);
};
