/*
 * Casts a ray ahead of the owner on each fixed update and registers the climate wall it hits with
 * the EnvironmentManager; Initialize must come first.
 */
#include "game/player/RayCastController.h"

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/world/SceneObject.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/weather/ClimateAreaChecker.h"

namespace chara {

void RayCastController::Initialize(Ref<SceneObject> owner) {
	_owner = owner;
	_layerMask = Layers::Mask({"AreaWall"});
}

void RayCastController::OnFixedUpdate() {
	constexpr float height = 1.2f, reach = 2; // metres
	const Vector3 eye = _owner->Position() + Vector3::Up * height;
	// The walls are triggers, for nobody shall bump into them.
	const auto hit = Physics::Raycast(eye, _owner->Forward(), reach, _layerMask, Physics::Triggers);
	if (!hit) return;
	// A collider on this layer without a ClimateAreaWall is ignored, and the area registered last
	// stays.
	if (const auto wall = hit->collider->Host().Get<ClimateAreaWall>()) {
		EnvironmentManager::Instance()->RegisterClimateArea(wall);
	}
}

}
