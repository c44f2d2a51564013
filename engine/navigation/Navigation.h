#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"

#include <optional>
#include <vector>

class NavMeshData;
class NavMeshObstacle;

// A way over the walkable ground.
struct NavMeshPath {
	enum class Status {
		Complete, // leads to the goal
		Partial,  // leads as near to it as one gets
		Invalid   // there is none
	};

	Status status = Status::Invalid;
	std::vector<Vector3> corners; // from the start to the end; none when invalid
};

// The walkable ground of the loaded places, on which agents find their ways.
class Navigation {
public:
	// Ground that was added; it reads as none once that is removed.
	using Mesh = Ref<class NavMesh>;

	static Mesh Add(const NavMeshData& data);
	// Nothing happens when it has gone already.
	static void Remove(Mesh mesh);

	// The nearest point of any ground within that distance.
	static std::optional<Vector3> NearestPoint(Vector3 point, float radius);

	// Both ends may lie a little beside the ground. False when the path is invalid.
	static bool FindPath(Vector3 from, Vector3 to, NavMeshPath& path);

	// The engine's side: once a frame, the ground follows its obstacles; at the end, all of it goes.
	static void Update();
	static void Close();

private:
	friend class NavMeshObstacle;

	static void Join(const NavMeshObstacle& obstacle);
	static void Leave(const NavMeshObstacle& obstacle);
};
