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

// What a stretch of ground is like before anything stands on it: heights and walkable cells, tile by tile.
struct NavMeshTiles {
	dtTileCacheParams params;
	std::vector<std::vector<unsigned char>> layers;
	Bounds bounds;
	// The polygons of each layer with nothing standing on it, as the first mesh of this ground has made them.
	mutable std::vector<std::vector<unsigned char>> polygons;

	// Three corners a triangle.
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

// Where an obstacle stands.
struct Footprint {
	Vector3 center;
	Vector3 half; // of a round one: the radius twice, and half its height
	float yaw = 0;
	bool isRound = false;

	bool operator==(const Footprint& o) const {
		return center == o.center && half == o.half && yaw == o.yaw && isRound == o.isRound;
	}
};

// One piece of ground, with what stands on it.
class NavMesh final : public Object {
public:
	explicit NavMesh(const NavMeshData& data);

	struct Place {
		dtPolyRef polygon = 0; // none: nowhere near
		Vector3 point;
		float distance = INFINITY; // on the level
	};
	Place Nearest(Vector3 point, float radius) const;
	void FindPath(const Place& from, Vector3 to, NavMeshPath& path);

	void AddObstacle(const NavMeshObstacle& obstacle, const Footprint& footprint);
	void RemoveObstacle(const NavMeshObstacle& obstacle);
	// Rebuilds at most so many tiles whose obstacles have changed, and counts the budget down.
	void Update(int& tiles);

private:
	struct Change {
		const NavMeshObstacle* obstacle; // only to tell them apart
		Footprint footprint;
		bool isAdded;
	};
	bool Apply(const Change& change);
	void AddLayer(std::size_t number);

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
