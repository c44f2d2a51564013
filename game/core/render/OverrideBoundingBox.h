#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"

// Sets a fixed bounding box for a renderer whose shader moves its vertices, so that it isn't culled too early.
class OverrideBoundingBox : public Component {
public:
	void OnStart() override;
	static void Publish(Publisher& fields);

private:
	Vector3 _size = Vector3::One;
};
