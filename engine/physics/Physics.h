#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"
#include "engine/world/Layers.h"

#include <cstdint>
#include <optional>
#include <vector>

class Collider;
class SceneObject;

// What a ray or a sweep has met.
struct Hit {
	Ref<Collider> collider;
	Ref<SceneObject> object; // the collider's, or that of the body it belongs to
	Vector3 point;
	Vector3 normal; // The surface's normal, facing the ray.
	float distance = 0;
};

// Queries against the colliders. Every collider counts where it stands at this moment,
// also what has just been moved.
//
// A ray passes over a collider that it starts inside. So does a sweep when it looks for the
// nearest hit; one that collects all gives what it touches at the start with the distance 0.
class Physics {
public:
	// All layers but IgnoreRaycast.
	static constexpr std::uint32_t DefaultLayers = ~(1u << Layers::IgnoreRaycast);

	enum Options : std::uint8_t {
		None = 0,
		Triggers = 1, // else only solid colliders are met
		BackFaces = 2 // meshes are met from behind, too
	};

	// The nearest hit. Directions needn't have length 1.
	static std::optional<Hit> Raycast(Vector3 origin, Vector3 direction, float length = INFINITY,
									  std::uint32_t layers = DefaultLayers, Options options = None);
	static std::optional<Hit> SphereCast(Vector3 center, float radius, Vector3 direction, float length = INFINITY,
										 std::uint32_t layers = DefaultLayers, Options options = None);
	// The ends are the centres of the capsule's round ends.
	static std::optional<Hit> CapsuleCast(Vector3 end1, Vector3 end2, float radius, Vector3 direction,
										  float length = INFINITY, std::uint32_t layers = DefaultLayers,
										  Options options = None);

	// All hits, one a collider, the nearest first. They replace what the list held; returns how many there are.
	static int RaycastAll(std::vector<Hit>& hits, Vector3 origin, Vector3 direction, float length = INFINITY,
						  std::uint32_t layers = DefaultLayers, Options options = None);
	static int SphereCastAll(std::vector<Hit>& hits, Vector3 center, float radius, Vector3 direction,
							 float length = INFINITY, std::uint32_t layers = DefaultLayers, Options options = None);
	static int CapsuleCastAll(std::vector<Hit>& hits, Vector3 end1, Vector3 end2, float radius, Vector3 direction,
							  float length = INFINITY, std::uint32_t layers = DefaultLayers, Options options = None);

	// All colliders that touch a form. They replace what the list held; returns how many there are.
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
