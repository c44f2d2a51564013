#pragma once

#include "engine/navigation/Navigation.h"

#include <recastnavigation/DetourNavMesh.h>
#include <recastnavigation/DetourNavMeshQuery.h>
#include <recastnavigation/DetourTileCache.h>
#include <recastnavigation/DetourTileCacheBuilder.h>

#include <memory>
#include <unordered_map>
#include <vector>

class NavMeshData;
class NavMeshObstacle;

// Private to navigation from here on.

// The ground without its obstacles: heights and walkable cells, tile by tile.
struct NavMeshTiles {
	dtTileCacheParams params;
	std::vector<std::vector<unsigned char>> layers;
	Bounds bounds;
	// By layer, the polygons without obstacles. The first NavMesh on this ground builds them for all others.
	mutable std::vector<std::vector<unsigned char>> polygons;

	// The list holds three corners for each triangle.
	static std::shared_ptr<const NavMeshTiles> Build(const std::vector<Vector3>& triangles,
													 const NavMeshData& settings);
};

// A tile compressor that doesn't compress: tiles are small, and unpacked often.
struct NavMeshCompressor final : dtTileCacheCompressor {
	int maxCompressedSize(int size) override;
	dtStatus compress(const unsigned char* buffer, int size, unsigned char* packed, int room, int* packedSize) override;
	dtStatus decompress(const unsigned char* packed, int packedSize, unsigned char* buffer, int room,
						int* size) override;
};

// The area that an obstacle covers, in the world.
struct Footprint {
	Vector3 center;
	Vector3 half; // half of its size; if it is round: radius, half height, radius
	float yaw = 0;
	bool isRound = false;

	bool operator==(const Footprint& o) const {
		return center == o.center && half == o.half && yaw == o.yaw && isRound == o.isRound;
	}
};

// The walkable polygons of one piece of ground, which obstacles cut holes into.
class NavMesh final : public Object {
public:
	explicit NavMesh(const NavMeshData& data);

	struct GroundPoint {
		dtPolyRef polygon = 0; // 0: the ground is too far away
		Vector3 point;
		float distance = INFINITY; // horizontal, in metres
	};
	GroundPoint Nearest(Vector3 point, float radius) const;
	void FindPath(const GroundPoint& from, Vector3 to, NavMeshPath& path);

	void AddObstacle(const NavMeshObstacle& obstacle, const Footprint& footprint);
	void RemoveObstacle(const NavMeshObstacle& obstacle);
	// Rebuilds tiles whose obstacles have changed, `tiles` at most, and subtracts their number from `tiles`.
	void Update(int& tiles);

private:
	struct Change {
		const NavMeshObstacle* obstacle; // used as an id, never followed
		Footprint footprint;
		bool isAdded;
	};
	bool Apply(const Change& change);
	void AddLayer(std::size_t number);
	bool IsOpen(const GroundPoint& from, Vector3 to);
	void LeaveRoomToTurn(std::vector<Vector3>& corners);

	template <class T, void (*Free)(T*)>
	struct Deleter {
		void operator()(T* object) const { Free(object); }
	};

	std::shared_ptr<const NavMeshTiles> _tiles;
	std::unique_ptr<dtTileCacheAlloc> _memory;
	NavMeshCompressor _compressor;
	std::unique_ptr<dtTileCacheMeshProcess> _marker;
	std::unique_ptr<dtNavMesh, Deleter<dtNavMesh, dtFreeNavMesh>> _mesh;
	std::unique_ptr<dtTileCache, Deleter<dtTileCache, dtFreeTileCache>> _cache;
	std::unique_ptr<dtNavMeshQuery, Deleter<dtNavMeshQuery, dtFreeNavMeshQuery>> _query;
	std::unordered_map<const NavMeshObstacle*, dtObstacleRef> _obstacles;
	std::vector<Change> _changes;
	std::vector<dtPolyRef> _polygons;
	bool _isBusy = false;
};
