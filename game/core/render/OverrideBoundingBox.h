#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"

// Gives a renderer a box of a fixed size in which it counts as seen: for what moves in its shader.
class OverrideBoundingBox : public Component {
public:
	void OnStart() override;
	static void Publish(Publisher& fields);

private:
	Vector3 _size = Vector3::One;
};
