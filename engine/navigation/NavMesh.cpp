#include "engine/navigation/NavMesh.h"

#include "engine/base/Log.h"
#include "engine/navigation/NavMeshData.h"

#include <recastnavigation/DetourNavMeshBuilder.h>

#include <bit>
#include <cstring>
#include <stdexcept>

namespace {

// In polygons; longer paths are cut off and count as partial.
constexpr int LongestPath = 2048;
constexpr int MostCorners = 256;
constexpr int Nodes = 16384;

// If the goal is farther from the ground than this, in metres, the path is partial.
constexpr float Beside = 0.3f;

// Walkers turn to the next corner when they are this near to the last one, in metres.
constexpr float TurnsEarly = 0.5f;

// Metres by which a point may be above or below the ground.
constexpr float Above = 1.5f;

struct Marker : dtTileCacheMeshProcess {
	void process(dtNavMeshCreateParams* params, unsigned char* areas, unsigned short* flags) override {
		for (int i = 0; i < params->polyCount; i++) flags[i] = areas[i] == DT_TILECACHE_WALKABLE_AREA;
	}
};

const dtQueryFilter& Everything() {
	static const dtQueryFilter filter;
	return filter;
}

void Check(dtStatus status) {
	if (dtStatusFailed(status)) throw std::runtime_error("the ground is too much for a navigation mesh");
}

Vector3 FromDetour(const float* v) { return {v[0], v[1], v[2]}; }

}

int NavMeshCompressor::maxCompressedSize(int size) { return size; }

dtStatus NavMeshCompressor::compress(const unsigned char* buffer, int size, unsigned char* packed, int,
									 int* packedSize) {
	std::memcpy(packed, buffer, std::size_t(size));
	*packedSize = size;
	return DT_SUCCESS;
}

dtStatus NavMeshCompressor::decompress(const unsigned char* packed, int packedSize, unsigned char* buffer, int room,
									   int* size) {
	if (packedSize > room) return DT_FAILURE;
	std::memcpy(buffer, packed, std::size_t(packedSize));
	*size = packedSize;
	return DT_SUCCESS;
}

NavMesh::NavMesh(const NavMeshData& data)
	: _tiles(data.Tiles()), _memory(new dtTileCacheAlloc), _marker(new Marker), _mesh(dtAllocNavMesh()),
	  _cache(dtAllocTileCache()), _query(dtAllocNavMeshQuery()) {
	if (_tiles->layers.empty()) return;
	const dtTileCacheParams& ground = _tiles->params;
	dtNavMeshParams params{};
	std::memcpy(params.orig, ground.orig, sizeof params.orig);
	params.tileWidth = float(ground.width) * ground.cs;
	params.tileHeight = float(ground.height) * ground.cs;
	params.maxTiles = int(std::bit_ceil(unsigned(ground.maxTiles)));
	params.maxPolys = 1 << (22 - std::countr_zero(unsigned(params.maxTiles)));
	Check(_mesh->init(&params));
	Check(_cache->init(&ground, _memory.get(), &_compressor, _marker.get()));
	for (std::size_t layer = 0; layer < _tiles->layers.size(); layer++) AddLayer(layer);
	Check(_query->init(_mesh.get(), Nodes));
	_polygons.resize(LongestPath);
}

void NavMesh::AddLayer(std::size_t number) {
	const std::vector<unsigned char>& layer = _tiles->layers[number];
	dtCompressedTileRef tile;
	Check(_cache->addTile(const_cast<unsigned char*>(layer.data()), int(layer.size()), 0, &tile));
	if (number < _tiles->polygons.size()) {
		const std::vector<unsigned char>& polygons = _tiles->polygons[number];
		if (polygons.empty()) return;
		auto* copy = static_cast<unsigned char*>(dtAlloc(polygons.size(), DT_ALLOC_PERM));
		std::memcpy(copy, polygons.data(), polygons.size());
		Check(_mesh->addTile(copy, int(polygons.size()), DT_TILE_FREE_DATA, 0, nullptr));
		return;
	}
	Check(_cache->buildNavMeshTile(tile, _mesh.get()));
	const dtTileCacheLayerHeader& header = *_cache->getTileByRef(tile)->header;
	std::vector<unsigned char>& polygons = _tiles->polygons.emplace_back();
	if (const dtMeshTile* built = _mesh->getTileAt(header.tx, header.ty, header.tlayer))
		polygons.assign(built->data, built->data + built->dataSize);
}

NavMesh::GroundPoint NavMesh::Nearest(Vector3 point, float radius) const {
	GroundPoint none;
	if (_tiles->layers.empty()) return none;
	const float reach[] = {radius, radius + Above, radius};
	dtPolyRef polygon = 0;
	float nearest[3];
	if (dtStatusFailed(_query->findNearestPoly(&point.x, reach, &Everything(), &polygon, nearest)) || !polygon)
		return none;
	float distance = (FromDetour(nearest) - point).Flat().Length();
	if (distance > radius) return none;
	return {polygon, FromDetour(nearest), distance};
}

void NavMesh::FindPath(const GroundPoint& from, Vector3 to, NavMeshPath& path) {
	path.status = NavMeshPath::Status::Invalid;
	path.corners.clear();
	constexpr float farthest = 2; // metres; a goal farther from the ground has no path
	GroundPoint goal = Nearest(to, farthest);
	if (!from.polygon || !goal.polygon) return;
	int count = 0;
	float obstacle = 0, normal[3];
	_query->raycast(from.polygon, &from.point.x, &goal.point.x, &Everything(), &obstacle, normal, _polygons.data(),
					&count, LongestPath);
	// On open ground, a straight line is better than the search, which compares the distances between polygons only.
	const bool isStraight = obstacle > 1 && count > 0 && _polygons[std::size_t(count) - 1] == goal.polygon;
	if (!isStraight) {
		_query->findPath(from.polygon, goal.polygon, &from.point.x, &goal.point.x, &Everything(), _polygons.data(),
						 &count, LongestPath);
	}
	if (count == 0) return;

	Vector3 end = goal.point;
	bool isReached = _polygons[std::size_t(count) - 1] == goal.polygon;
	if (!isReached) _query->closestPointOnPoly(_polygons[std::size_t(count) - 1], &goal.point.x, &end.x, nullptr);
	static_assert(sizeof(Vector3) == 3 * sizeof(float));
	path.corners.resize(MostCorners);
	int corners = 0;
	dtStatus status = _query->findStraightPath(&from.point.x, &end.x, _polygons.data(), count, &path.corners[0].x,
											   nullptr, nullptr, &corners, MostCorners);
	path.corners.resize(std::size_t(corners));
	if (corners == 0) return;
	LeaveRoomToTurn(path.corners);
	bool isComplete = isReached && goal.distance <= Beside && !(status & DT_BUFFER_TOO_SMALL);
	path.status = isComplete ? NavMeshPath::Status::Complete : NavMeshPath::Status::Partial;
}

// Whether a straight walk over the mesh leads there. Corners lie on its edge, so a ray may end just before them.
bool NavMesh::IsOpen(const GroundPoint& from, Vector3 to) {
	constexpr float beside = 0.05f;
	int count = 0;
	float obstacle = 0, normal[3];
	_query->raycast(from.polygon, &from.point.x, &to.x, &Everything(), &obstacle, normal, _polygons.data(), &count,
					LongestPath);
	return (1 - obstacle) * Distance(from.point, to) < beside;
}

// The shortest path grazes the walls at its corners, and who turns early would run into them. So each corner moves
// out of its turn as far as there is room, at best so far that an early turn leads past the old one.
void NavMesh::LeaveRoomToTurn(std::vector<Vector3>& corners) {
	for (std::size_t i = 1; i + 1 < corners.size(); i++) {
		const Vector3 before = corners[i - 1], corner = corners[i], after = corners[i + 1];
		const Vector3 outward = (corner - before).Flat().Normalized() - (after - corner).Flat().Normalized();
		for (const float room : {1.0f, 0.7f, 0.4f}) {
			const GroundPoint moved = Nearest(corner + outward * (TurnsEarly * room), 0.01f);
			if (!moved.polygon || !IsOpen(moved, before) || !IsOpen(moved, after)) continue;
			corners[i] = moved.point;
			break;
		}
	}
}

void NavMesh::AddObstacle(const NavMeshObstacle& obstacle, const Footprint& footprint) {
	if (!_tiles->bounds.Intersects({footprint.center, footprint.half + Vector3::One})) return;
	_changes.push_back({&obstacle, footprint, true});
}

void NavMesh::RemoveObstacle(const NavMeshObstacle& obstacle) { _changes.push_back({&obstacle, {}, false}); }

// False when the tile cache's queue is full, and the change has to wait.
bool NavMesh::Apply(const Change& change) {
	auto known = _obstacles.find(change.obstacle);
	if (!change.isAdded) {
		if (known == _obstacles.end()) return true;
		if (dtStatusFailed(_cache->removeObstacle(known->second))) return false;
		_obstacles.erase(known);
		return true;
	}
	// The agent's centre keeps its radius away from the obstacle.
	const float radius = _tiles->params.walkableRadius, step = _tiles->params.walkableClimb;
	const Footprint& footprint = change.footprint;
	Vector3 half = footprint.half + Vector3{radius, step, radius};
	dtObstacleRef added = 0;
	dtStatus status;
	if (footprint.isRound) {
		Vector3 bottom = footprint.center - Vector3::Up * half.y;
		status = _cache->addObstacle(&bottom.x, half.x, half.y * 2, &added);
	} else {
		status = _cache->addBoxObstacle(&footprint.center.x, &half.x, footprint.yaw * DegreesToRadians, &added);
	}
	if (status & DT_BUFFER_TOO_SMALL) return false;
	if (dtStatusFailed(status)) {
		Log::Error("too many obstacles on a navigation mesh");
		return true;
	}
	_obstacles[change.obstacle] = added;
	return true;
}

void NavMesh::Update(int& tiles) {
	while (tiles > 0 && (_isBusy || !_changes.empty())) {
		std::size_t applied = 0;
		while (applied < _changes.size() && Apply(_changes[applied])) applied++;
		_changes.erase(_changes.begin(), _changes.begin() + std::ptrdiff_t(applied));
		bool isUpToDate = true;
		_cache->update(0, _mesh.get(), &isUpToDate);
		_isBusy = !isUpToDate;
		tiles--;
	}
}
