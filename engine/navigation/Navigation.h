#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"

#include <optional>
#include <vector>

class NavMeshData;
class NavMeshObstacle;

// A path over the walkable ground.
struct NavMeshPath {
	enum class Status {
		Complete, // reaches the goal
		Partial,  // ends at the reachable point nearest to the goal
		Invalid   // there is no path
	};

	Status status = Status::Invalid;
	std::vector<Vector3> corners; // from the start to the end; empty when invalid
};

// The walkable ground of all loaded scenes, and the search for paths on it.
class Navigation {
public:
	// Refers to ground that was added, until that is removed.
	using Mesh = Ref<class NavMesh>;

	static Mesh Add(const NavMeshData& data);
	// Does nothing when it was removed already.
	static void Remove(Mesh mesh);

	// The nearest point of any ground, if there is one within that radius.
	static std::optional<Vector3> NearestPoint(Vector3 point, float radius);

	// Both ends may lie slightly beside the ground. False when the path is invalid.
	static bool FindPath(Vector3 from, Vector3 to, NavMeshPath& path);

	// For the engine. Update applies moved obstacles to the ground, once a frame; Close removes all ground.
	static void Update();
	static void Close();

private:
	friend class NavMeshObstacle;

	static void Join(const NavMeshObstacle& obstacle);
	static void Leave(const NavMeshObstacle& obstacle);
};
