#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"

#include <vector>

// Tells the shaders where up to five walkers are, so that grass bends around them. One is in play at a time.
class InteractiveObject : public Component {
public:
	std::vector<Ref<SceneObject>> transforms;

	void OnUpdate() override;
	static void Publish(Publisher& fields);

private:
	std::vector<Vector4> posList = std::vector<Vector4>(5);
};
