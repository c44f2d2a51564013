/*
 * Casts rays around a foot to learn whether it stands in water, on tagged ground or in a crop
 * field, and plays the splash while doing so.
 */
#include "game/chara/looks/FootGround.h"

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/world/SceneObject.h"
#include "game/farm/CropFieldController.h"
#include "game/field/PartMapManager.h"
#include "game/services/effect/EffectManager.h"
#include "masterdata/EffectFile.h"

namespace chara {

FootGround::FootGround(Vector3 foot, Quaternion facing, Ref<farm::CropFieldController> field) {
	// Starting 0.1 higher lets the ray still meet ground into which the foot has sunk a little.
	const Vector3 from = foot + Vector3::Up * 0.1f;
	const auto below = [from](std::initializer_list<std::string_view> layers) {
		return Physics::Raycast(from, Vector3::Down, 1, Layers::Mask(layers), Physics::Triggers);
	};
	// Shallow water is found from the ground below it.
	if (const auto ground = below({"Stage", "SoundCollision"})) {
		// The ray meets the water's surface from beneath, hence BackFaces. Water more than 0.5
		// above the ground is not found.
		const auto water = Physics::Raycast(ground->point, Vector3::Up, 0.5f, Layers::Mask({"Water"}),
											Physics::Triggers | Physics::BackFaces);
		if (water) EffectManager::Instance()->PlayEffect(EFFECTFILE::EF_SPLASH_01, water->point, facing);
		_isWater = water.has_value();
	}
	if (_isWater) return;
	if (const auto marked = below({"SoundCollision"})) _tag = marked->collider->Host().Tag();
	_isCropField = field && field->CheckPosIsInArea(from, false);
}

bool FootGround::IsOutdoors() { return PartMapManager::Instance()->IsFieldMap(); }

}
