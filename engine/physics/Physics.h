#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"
#include "engine/world/Layers.h"

#include <cstdint>
#include <optional>
#include <vector>

class Collider;
class SceneObject;

// A hit of a ray or a sweep.
struct Hit {
	Ref<Collider> collider;
	Ref<SceneObject> object; // the object of the collider's body, or else the collider's own
	Vector3 point;
	Vector3 normal; // of the surface, facing the ray
	float distance = 0;
};

// Queries against the colliders, at their present poses: also those that have just been moved.
//
// A ray ignores a collider that it starts inside. So does a sweep for the nearest hit; a sweep
// for all hits reports the colliders that it touches at the start with distance 0.
class Physics {
public:
	// All layers but IgnoreRaycast.
	static constexpr std::uint32_t DefaultLayers = ~(1u << Layers::IgnoreRaycast);

	enum Options : std::uint8_t {
		None = 0,
		Triggers = 1, // triggers are hit, too
		BackFaces = 2 // meshes are hit from behind, too
	};

	// The nearest hit. Directions needn't have length 1.
	static std::optional<Hit> Raycast(Vector3 origin, Vector3 direction, float length = INFINITY,
									  std::uint32_t layers = DefaultLayers, Options options = None);
	static std::optional<Hit> SphereCast(Vector3 center, float radius, Vector3 direction, float length = INFINITY,
										 std::uint32_t layers = DefaultLayers, Options options = None);
	// The two ends are the centres of the capsule's half spheres.
	static std::optional<Hit> CapsuleCast(Vector3 end1, Vector3 end2, float radius, Vector3 direction,
										  float length = INFINITY, std::uint32_t layers = DefaultLayers,
										  Options options = None);

	// All hits, one for each collider, the nearest first. Replaces the contents of the list and returns their number.
	static int RaycastAll(std::vector<Hit>& hits, Vector3 origin, Vector3 direction, float length = INFINITY,
						  std::uint32_t layers = DefaultLayers, Options options = None);
	static int CapsuleCastAll(std::vector<Hit>& hits, Vector3 end1, Vector3 end2, float radius, Vector3 direction,
							  float length = INFINITY, std::uint32_t layers = DefaultLayers, Options options = None);

	// All colliders that touch a shape. Replaces the contents of the list and returns their number.
	static int OverlapSphere(std::vector<Ref<Collider>>& found, Vector3 center, float radius,
							 std::uint32_t layers = DefaultLayers, Options options = None);
	static int OverlapBox(std::vector<Ref<Collider>>& found, Vector3 center, Vector3 halfSize,
						  Quaternion rotation = Quaternion::Identity, std::uint32_t layers = DefaultLayers,
						  Options options = None);
	static int OverlapCapsule(std::vector<Ref<Collider>>& found, Vector3 end1, Vector3 end2, float radius,
							  std::uint32_t layers = DefaultLayers, Options options = None);
};

constexpr Physics::Options operator|(Physics::Options a, Physics::Options b) {
	return Physics::Options(int(a) | int(b));
}
