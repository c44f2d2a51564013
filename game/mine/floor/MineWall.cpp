/*
 * Chooses between the tall and the low form of a wall, by its direction and by what lies behind
 * it. The physics query sees only floors that already stand, so neighbouring rooms must be placed
 * before FitToCamera is called.
 */
#include "game/mine/floor/MineWall.h"

#include "engine/physics/Physics.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"

COMPONENT(MineWall)
void MineWall::Publish(Publisher& wall) {
	wall.Required("tall", &MineWall::_tall);
	wall.Required("low", &MineWall::_low);
}

void MineWall::FitToCamera() {
	const bool isLow = Host().Forward().z > 0.5f || HidesFloor();
	_tall->SetActive(!isLow);
	_low->SetActive(isLow);
}

// Whether another floor begins behind it, where the tall form would hide whoever passes.
bool MineWall::HidesFloor() const {
	constexpr float HALF_LENGTH = 1.5f, THICKNESS = 0.8f, HIDDEN = 1.2f, BELOW = 0.4f; // metres
	const Vector3 outward = Host().Forward();
	const bool runsAway = std::abs(outward.x) > 0.5f; // from the camera
	// For a wall facing -z at z = 0, the end is at -0.8 and the box centre at -1.4. With a half
	// depth of 0.54 it covers -1.94 to -0.86; the factor 0.9 keeps floors that merely touch its
	// border out.
	const Vector3 end = Host().Position() + outward * (runsAway ? THICKNESS / 2 : THICKNESS) -
						Vector3::Forward * (runsAway ? HALF_LENGTH : 0);
	const Vector3 strip{runsAway ? THICKNESS / 2 : HALF_LENGTH, BELOW / 4, HIDDEN / 2};
	// A buffer shared by all walls; only the count of hits is used.
	static std::vector<Ref<Collider>> floors;
	return Physics::OverlapBox(floors, end - Vector3{0, BELOW, HIDDEN / 2}, strip * 0.9f, {}, Layers::Mask({"Stage"})) >
		   0;
}
