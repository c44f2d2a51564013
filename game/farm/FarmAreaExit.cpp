/*
 * Answers whether something stands in the farm's exit, from a flag that the trigger callbacks keep
 * for the player and from a plane test for targets.
 */
#include "game/farm/FarmAreaExit.h"

#include "engine/physics/Collider.h"
#include "engine/world/Publish.h"
#include "game/player/Player.h"

namespace farm {

COMPONENT(FarmAreaExit)

bool FarmAreaExit::IsInFarmAreaExit(const SceneObject& target) const {
	// With a depth of 4, the face lies 2 ahead of the host's position.
	const Vector3 face = Host().Position() + Host().Forward() * (Host().LocalScale().z / 2);
	return _isIn || Dot(Host().Forward(), target.Position() - face) <= 0;
}

void FarmAreaExit::OnTriggerEnter(Ref<Collider> other) {
	if (other && other->Host().Get<chara::Player>()) _isIn = true;
}

void FarmAreaExit::OnTriggerExit(Ref<Collider> other) {
	if (other && other->Host().Get<chara::Player>()) _isIn = false;
}

} // namespace farm
