/*
 * Simplifies a mesh by moving all vertices within one cube of a grid to their average position.
 * The first pass sums up positions and sway for each cube. The second goes through the triangles
 * of each section and copies those that still have an area, with the vertices they use.
 */
#include "engine/picture/shapes/Coarse.h"

#include "engine/picture/shapes/Mesh.h"

#include <unordered_map>

namespace {

struct Cluster {
	Vector3 sum;
	int sway = 0, count = 0;
};

std::uint64_t CubeOf(Vector3 position, float cube) {
	// Rounds down, also below zero: with cubes of 0.5, a coordinate of 1.2 lies in cube 2 and -0.1
	// in cube -1, which is stored as 0xFFFF.
	auto part = [&](float coordinate) { return std::uint64_t(FloorToInt(coordinate / cube) & 0xFFFF); };
	return part(position.x) << 32 | part(position.y) << 16 | part(position.z);
}

}

void Coarsen(Mesh& coarse, const Mesh& fine, float cube) {
	std::unordered_map<std::uint64_t, Cluster> clusters;
	std::vector<const Cluster*> clusterOf;
	for (const Mesh::Vertex& vertex : fine.vertices) {
		Cluster& cluster = clusters[CubeOf(vertex.position, cube)];
		cluster.sum += vertex.position;
		cluster.sway += vertex.finish[2];
		cluster.count++;
		// The map may grow after this, but pointers to its elements stay valid.
		clusterOf.push_back(&cluster);
	}

	// Merged vertices only share their position, also in the wind. They keep their colours and normals, so that colours
	// don't blend.
	std::unordered_map<std::uint32_t, std::uint32_t> kept;
	auto keep = [&](std::uint32_t index) {
		// Maps an index in the fine mesh to its copy, so that triangles that share a vertex go on
		// sharing it.
		const auto [merged, isNew] = kept.try_emplace(index, std::uint32_t(coarse.vertices.size()));
		if (isNew) {
			coarse.vertices.push_back(fine.vertices[index]);
			Mesh::Vertex& vertex = coarse.vertices.back();
			vertex.position = clusterOf[index]->sum / float(clusterOf[index]->count);
			vertex.finish[2] = std::uint8_t(clusterOf[index]->sway / clusterOf[index]->count);
		}
		coarse.indices.push_back(merged->second);
	};
	for (const Mesh::Section& section : fine.sections) {
		const int first = int(coarse.indices.size());
		for (int i = section.first; i < section.first + section.count; i += 3) {
			const std::uint32_t a = fine.indices[i], b = fine.indices[i + 1], c = fine.indices[i + 2];
			// With two corners in the same cube, the triangle has shrunk to a line or a point.
			if (clusterOf[a] == clusterOf[b] || clusterOf[b] == clusterOf[c] || clusterOf[c] == clusterOf[a]) continue;
			for (std::uint32_t corner : {a, b, c}) keep(corner);
		}
		// Added even when no triangle is left, so that sections keep their numbers.
		coarse.sections.push_back({first, int(coarse.indices.size()) - first, section.material});
	}
	coarse.Update();
}
