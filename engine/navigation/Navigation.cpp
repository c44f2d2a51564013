/*
 * Keeps the list of loaded meshes and of enabled obstacles, and answers path queries from the mesh
 * nearest to the start. Update compares each obstacle's footprint with that of the previous call,
 * and cuts it out of all meshes or fills it in again through Carve. Carve alone changes isCarved,
 * so the flag tells for all meshes at once whether they hold the obstacle; Add brings a new mesh
 * to the same state.
 */
#include "engine/navigation/Navigation.h"

#include "engine/navigation/NavMesh.h"
#include "engine/navigation/NavMeshObstacle.h"
#include "engine/world/SceneObject.h"

#include <algorithm>

namespace {

// Limits the time for rebuilding: a tile takes some tenths of a millisecond.
constexpr int TilesAFrame = 8;

// An enabled obstacle, and its last footprint.
struct Standing {
	const NavMeshObstacle* obstacle;
	Footprint footprint;
	bool isCarved;
	// Lets a new obstacle be carved in its first update, though it has no earlier footprint to
	// match.
	bool isNew;
};

struct State {
	std::vector<NavMesh*> meshes;
	std::vector<Standing> obstacles;
};
// It is never destroyed, so it stays usable for components that leave while the program exits.
State& Now() {
	static State& state = *new State;
	return state;
}

Footprint FootprintOf(const NavMeshObstacle& obstacle) {
	const SceneObject& object = obstacle.Host();
	Vector3 scale = object.Scale();
	Footprint footprint;
	footprint.center = object.ToWorld(obstacle.center);
	footprint.isRound = obstacle.form == NavMeshObstacle::Form::Capsule;
	if (footprint.isRound) {
		// A round footprint can't become an ellipse, so the larger horizontal scale counts: a
		// radius of 0.5 at scales 1 and 3 gives 1.5.
		float radius = obstacle.radius * Max(std::abs(scale.x), std::abs(scale.z));
		footprint.half = {radius, obstacle.height / 2 * std::abs(scale.y), radius};
	} else {
		footprint.half = Scale(obstacle.size, scale) / 2;
		footprint.yaw = object.EulerAngles().y;
	}
	return footprint;
}

void Carve(Standing& standing, bool isCarved) {
	if (standing.isCarved == isCarved) return;
	standing.isCarved = isCarved;
	for (NavMesh* mesh : Now().meshes) {
		if (isCarved)
			mesh->AddObstacle(*standing.obstacle, standing.footprint);
		else
			mesh->RemoveObstacle(*standing.obstacle);
	}
}

// The mesh whose ground is nearest to the point.
std::pair<NavMesh*, NavMesh::GroundPoint> FindMesh(Vector3 point, float radius) {
	std::pair<NavMesh*, NavMesh::GroundPoint> found{};
	for (NavMesh* mesh : Now().meshes) {
		NavMesh::GroundPoint nearest = mesh->Nearest(point, radius);
		if (nearest.polygon && (!found.first || Distance(nearest.point, point) < Distance(found.second.point, point))) {
			found = {mesh, nearest};
		}
	}
	return found;
}

}

Navigation::Mesh Navigation::Add(const NavMeshData& data) {
	auto* mesh = new NavMesh(data);
	Now().meshes.push_back(mesh);
	// Carve reports only changes, so a later mesh has to be given the obstacles that are carved
	// already.
	for (const Standing& standing : Now().obstacles) {
		if (standing.isCarved) mesh->AddObstacle(*standing.obstacle, standing.footprint);
	}
	return mesh;
}

void Navigation::Remove(Mesh mesh) {
	if (!mesh) return;
	std::erase(Now().meshes, mesh.Get());
	Object::Delete(mesh.Get());
}

std::optional<Vector3> Navigation::NearestPoint(Vector3 point, float radius) {
	auto [mesh, nearest] = FindMesh(point, radius);
	if (!mesh) return {};
	return nearest.point;
}

bool Navigation::FindPath(Vector3 from, Vector3 to, NavMeshPath& path) {
	constexpr float beside = 1;
	path.status = NavMeshPath::Status::Invalid;
	path.corners.clear();
	auto [mesh, start] = FindMesh(from, beside);
	if (mesh) mesh->FindPath(start, to, path);
	return path.status != NavMeshPath::Status::Invalid;
}

void Navigation::Close() {
	// The list is emptied before the meshes are deleted. Obstacles stay registered.
	for (NavMesh* mesh : std::exchange(Now().meshes, {})) Object::Delete(mesh);
}

void Navigation::Update() {
	for (Standing& standing : Now().obstacles) {
		Footprint footprint = FootprintOf(*standing.obstacle);
		// An obstacle that moves isn't cut out until it stops.
		bool stands = footprint == standing.footprint || std::exchange(standing.isNew, false);
		// A moving obstacle is filled in at its first changed footprint and carved again in the
		// first update that finds it unchanged. The new footprint is stored in between, because
		// Carve hands it to the meshes.
		if (!stands) Carve(standing, false);
		standing.footprint = footprint;
		Carve(standing, stands && standing.obstacle->IsCarving());
	}
	int tiles = TilesAFrame;
	for (NavMesh* mesh : Now().meshes) mesh->Update(tiles);
}

void Navigation::Join(const NavMeshObstacle& obstacle) { Now().obstacles.push_back({&obstacle, {}, false, true}); }

void Navigation::Leave(const NavMeshObstacle& obstacle) {
	auto& all = Now().obstacles;
	auto found = std::find_if(all.begin(), all.end(), [&](const Standing& one) { return one.obstacle == &obstacle; });
	if (found == all.end()) return;
	// The meshes know the obstacle by its address, so they have to drop it before its entry goes.
	Carve(*found, false);
	*found = all.back();
	all.pop_back();
}
