/*
 * Turns loose triangles into the tile-cache layers from which a navigation mesh is made. Build
 * sorts the triangles into square tiles, BuildTile runs Recast over each tile that has any, Grid
 * can drop the ground that isn't connected to given places, and AddLayers packs the rest. Bounds
 * and params have to be set before BuildTile and Grid, which take their origin and cell sizes from
 * them. The dropping waits until all tiles are built, because ground connects across their
 * borders.
 */
#include "engine/navigation/NavMesh.h"
#include "engine/navigation/NavMeshData.h"

#include <recastnavigation/Recast.h>

#include <algorithm>
#include <cstring>
#include <stdexcept>

namespace {

// Cells along a tile's side, without its border: 12.8 m with cells of 0.2 m. AddLayers stores
// layer sizes in single bytes, so this has to stay below 256.
constexpr int TileCells = 64;

template <class T, void (*Free)(T*)>
struct Deleter {
	void operator()(T* object) const { Free(object); }
};
using Heightfield = std::unique_ptr<rcHeightfield, Deleter<rcHeightfield, rcFreeHeightField>>;
using CompactHeightfield =
	std::unique_ptr<rcCompactHeightfield, Deleter<rcCompactHeightfield, rcFreeCompactHeightfield>>;
using LayerSet = std::unique_ptr<rcHeightfieldLayerSet, Deleter<rcHeightfieldLayerSet, rcFreeHeightfieldLayerSet>>;

// Throwing leaves the unique_ptrs of the callers to free what Recast has allocated so far.
void Check(bool done) {
	if (!done) throw std::runtime_error("the ground is too much for a navigation mesh");
}

// The layers of all tiles, row by row.
class Grid {
public:
	// The tiles start as null, and those without triangles stay so; the loops over them test for
	// that.
	Grid(int columns, int rows) : _columns(columns), _rows(rows), _tiles(std::size_t(columns * rows)) {}

	LayerSet& Tile(int x, int z) { return _tiles[std::size_t(z * _columns + x)]; }

	// Leaves out whatever can't be walked to from any of the places, which lie in the world.
	void KeepGroundOf(const std::vector<Vector3>& places, const NavMeshTiles& tiles) {
		const Vector3 corner = tiles.bounds.Min();
		const float width = tiles.params.cs, height = tiles.params.ch;
		std::vector<Cell> kept;
		for (const Vector3 place : places) {
			const Vector3 way = place - corner;
			// A place may lie about a metre above or below its ground: with levels of 0.1 m, that
			// is ten levels.
			const int metre = int(1 / height);
			Take(int(way.x / width), int(way.z / width), int(way.y / height), metre, kept);
		}
		Spread(kept, int(tiles.params.walkableClimb / height));
		// Take has already cleared the cells that were reached. Clearing the others too and then
		// restoring the list leaves just the reached ones, so this can't come before Spread.
		for (const LayerSet& tile : _tiles) {
			for (int i = 0; tile && i < tile->nlayers; i++) {
				const rcHeightfieldLayer& layer = tile->layers[i];
				std::fill_n(layer.areas, layer.width * layer.height, RC_NULL_AREA);
			}
		}
		for (const Cell& cell : kept) *cell.area = RC_WALKABLE_AREA;
	}

private:
	// The indices count across the whole grid, not within a tile, and the height is in levels
	// above the bottom of the bounds. The pointer leads into a layer that its tile owns.
	struct Cell {
		int x, z, height;
		unsigned char* area;
	};

	void Spread(std::vector<Cell>& cells, int climb) {
		for (std::size_t i = 0; i < cells.size(); i++) {
			// A copy, because Take appends to the same list and may move its elements. The list is
			// also the queue of this flood fill, which ends since no cell is taken twice.
			const Cell cell = cells[i];
			Take(cell.x - 1, cell.z, cell.height, climb, cells);
			Take(cell.x + 1, cell.z, cell.height, climb, cells);
			Take(cell.x, cell.z - 1, cell.height, climb, cells);
			Take(cell.x, cell.z + 1, cell.height, climb, cells);
		}
	}

	// Moves a walkable cell of about that height to the list. It counts as not walkable from then on.
	void Take(int x, int z, int height, int climb, std::vector<Cell>& cells) {
		// This has to come before the division: -1 / 64 is 0, so a cell outside would pass for one
		// of the first tile.
		if (x < 0 || z < 0 || x >= _columns * TileCells || z >= _rows * TileCells) return;
		const LayerSet& tile = Tile(x / TileCells, z / TileCells);
		for (int i = 0; tile && i < tile->nlayers; i++) {
			const rcHeightfieldLayer& layer = tile->layers[i];
			// Cell 130 is column 2 of tile 2. Adding hmin makes levels comparable between layers
			// and tiles, as all tiles start at the same height.
			const int index = z % TileCells * layer.width + x % TileCells, level = layer.hmin + layer.heights[index];
			if (layer.areas[index] == RC_NULL_AREA || std::abs(level - height) > climb) continue;
			layer.areas[index] = RC_NULL_AREA;
			cells.push_back({x, z, level, &layer.areas[index]});
			return;
		}
	}

	int _columns, _rows;
	std::vector<LayerSet> _tiles;
};

// Triangles in Recast's format, with a walkable flag for each.
struct Soup {
	// Nine floats for each triangle, without shared corners, so the size of areas is the number of
	// triangles.
	std::vector<float> corners;
	std::vector<unsigned char> areas;
};

LayerSet BuildTile(int x, int z, const Soup& soup, const NavMeshData& settings, const NavMeshTiles& tiles) {
	const float cell = tiles.params.cs, step = tiles.params.ch;
	// Height and radius are rounded up and the climb down, so that rounding leaves ground out
	// rather than adding some. A height of 1.6 m at 0.1 m a level gives 16.
	const int height = int(std::ceil(settings.height / step)), climb = int(std::floor(settings.step / step));
	// The border lets erosion see the ground of the neighbours; without it, each tile's edge would
	// be eroded like a cliff. A radius of 0.3 m with cells of 0.2 m gives 2, a border of 5 and a
	// width of 74.
	const int radius = int(std::ceil(settings.radius / cell)), border = radius + 3;
	const int width = TileCells + border * 2;
	Vector3 min = tiles.bounds.Min(), max = tiles.bounds.Max();
	const float size = TileCells * cell;
	const float low[] = {min.x + float(x) * size - float(border) * cell, min.y,
						 min.z + float(z) * size - float(border) * cell};
	const float high[] = {low[0] + float(width) * cell, max.y, low[2] + float(width) * cell};

	rcContext context(false);
	Heightfield solid(rcAllocHeightfield());
	Check(rcCreateHeightfield(&context, *solid, width, width, low, high, cell, step));
	Check(
		rcRasterizeTriangles(&context, soup.corners.data(), soup.areas.data(), int(soup.areas.size()), *solid, climb));
	// The order matters: the first filter makes low obstacles such as kerbs walkable, then the
	// others take away ledges and spans without enough headroom.
	rcFilterLowHangingWalkableObstacles(&context, climb, *solid);
	rcFilterLedgeSpans(&context, height, climb, *solid);
	rcFilterWalkableLowHeightSpans(&context, height, *solid);
	CompactHeightfield open(rcAllocCompactHeightfield());
	Check(rcBuildCompactHeightfield(&context, height, climb, *solid, *open));
	// Takes the agent's radius off the edges, so that paths can treat the agent as a point.
	Check(rcErodeWalkableArea(&context, radius, *open));
	LayerSet layers(rcAllocHeightfieldLayerSet());
	// Floors above each other go to separate layers, and the border is cut off again.
	Check(rcBuildHeightfieldLayers(&context, *open, border, height, *layers));
	return layers;
}

void AddLayers(int x, int z, const rcHeightfieldLayerSet& layers, NavMeshTiles& tiles) {
	for (int i = 0; i < layers.nlayers; i++) {
		const rcHeightfieldLayer& layer = layers.layers[i];
		dtTileCacheLayerHeader header{};
		header.magic = DT_TILECACHE_MAGIC;
		header.version = DT_TILECACHE_VERSION;
		header.tx = x;
		header.ty = z;
		header.tlayer = i;
		std::memcpy(header.bmin, layer.bmin, sizeof header.bmin);
		std::memcpy(header.bmax, layer.bmax, sizeof header.bmax);
		header.width = static_cast<unsigned char>(layer.width);
		header.height = static_cast<unsigned char>(layer.height);
		header.minx = static_cast<unsigned char>(layer.minx);
		header.maxx = static_cast<unsigned char>(layer.maxx);
		header.miny = static_cast<unsigned char>(layer.miny);
		header.maxy = static_cast<unsigned char>(layer.maxy);
		header.hmin = static_cast<unsigned short>(layer.hmin);
		header.hmax = static_cast<unsigned short>(layer.hmax);
		NavMeshCompressor plain;
		unsigned char* data = nullptr;
		int length = 0;
		Check(dtStatusSucceed(
			dtBuildTileCacheLayer(&plain, &header, layer.heights, layer.areas, layer.cons, &data, &length)));
		// The block comes from Detour's allocator, so it is copied and then given back with
		// dtFree.
		tiles.layers.emplace_back(data, data + length);
		dtFree(data);
	}
}

}

std::shared_ptr<const NavMeshTiles> NavMeshTiles::Build(const std::vector<Vector3>& corners,
														const NavMeshData& settings) {
	auto tiles = std::make_shared<NavMeshTiles>();
	if (corners.empty()) return tiles;
	tiles->bounds = {corners[0], Vector3::Zero};
	for (Vector3 corner : corners) tiles->bounds.Encapsulate(corner);
	Vector3 min = tiles->bounds.Min(), size = tiles->bounds.Size();
	const float cell = settings.cell, tileSize = TileCells * cell;
	// One more than the whole tiles that fit, so that the far edge is covered and ground without
	// extent still gets a tile: 30 m give 3 columns of 12.8 m.
	const int columns = int(size.x / tileSize) + 1, rows = int(size.z / tileSize) + 1;
	Check(columns * rows <= 1 << 13);

	dtTileCacheParams& params = tiles->params;
	params = {};
	params.orig[0] = min.x;
	params.orig[1] = min.y;
	params.orig[2] = min.z;
	params.cs = cell;
	params.ch = cell / 2;
	params.width = params.height = TileCells;
	params.walkableHeight = settings.height;
	params.walkableRadius = settings.radius;
	params.walkableClimb = settings.step;
	params.maxSimplificationError = 1.3f;
	params.maxObstacles = 4096;

	// The triangles that overlap each tile.
	std::vector<Soup> soups(std::size_t(columns * rows));
	// Has to be at least the border of BuildTile, or triangles would be missing there. With the
	// defaults it is 1.3 m against 1 m.
	const float margin = settings.radius + 5 * cell, steepest = std::cos(settings.slope * DegreesToRadians);
	for (std::size_t i = 0; i + 2 < corners.size(); i += 3) {
		Vector3 a = corners[i], b = corners[i + 1], c = corners[i + 2];
		// Undersides have a negative y and fail too. Steep triangles are kept as not walkable,
		// since they still stand in the way.
		bool isLevel = Cross(b - a, c - a).Normalized().y > steepest;
		auto tileOf = [&](float coordinate, int count) {
			return Clamp(int(std::floor(coordinate / tileSize)), 0, count - 1);
		};
		// With a margin of 1.3 m and tiles of 12.8 m, a triangle from 12 to 13 m goes to tiles 0
		// and 1. The clamp is for margins that reach past the grid.
		int left = tileOf(Min(a.x, Min(b.x, c.x)) - margin - min.x, columns);
		int right = tileOf(Max(a.x, Max(b.x, c.x)) + margin - min.x, columns);
		int front = tileOf(Min(a.z, Min(b.z, c.z)) - margin - min.z, rows);
		int back = tileOf(Max(a.z, Max(b.z, c.z)) + margin - min.z, rows);
		for (int z = front; z <= back; z++) {
			for (int x = left; x <= right; x++) {
				Soup& soup = soups[std::size_t(z * columns + x)];
				soup.corners.insert(soup.corners.end(), {a.x, a.y, a.z, b.x, b.y, b.z, c.x, c.y, c.z});
				soup.areas.push_back(isLevel ? RC_WALKABLE_AREA : RC_NULL_AREA);
			}
		}
	}
	Grid grid(columns, rows);
	for (int z = 0; z < rows; z++) {
		for (int x = 0; x < columns; x++) {
			const Soup& soup = soups[std::size_t(z * columns + x)];
			if (!soup.areas.empty()) grid.Tile(x, z) = BuildTile(x, z, soup, settings, *tiles);
		}
	}
	if (!settings.places.empty()) grid.KeepGroundOf(settings.places, *tiles);
	for (int z = 0; z < rows; z++) {
		for (int x = 0; x < columns; x++) {
			if (const LayerSet& layers = grid.Tile(x, z)) AddLayers(x, z, *layers, *tiles);
		}
	}
	// The tile cache counts each layer as a tile, so this is known only now.
	params.maxTiles = int(tiles->layers.size());
	return tiles;
}
