#pragma once

#include "engine/world/Component.h"

// A stretch of the mine's wall, which faces away from its floor. Rooms are turned any way, and the camera looks along
// -z: a wall that has come to stand between the two shows its low form, so that it hides nobody.
class MineWall : public Component {
public:
	// Call it when its room has found its place.
	void FitToCamera();

	static void Publish(Publisher& fields);

private:
	bool HidesFloor() const;

	Ref<SceneObject> _tall;
	Ref<SceneObject> _low;
};
