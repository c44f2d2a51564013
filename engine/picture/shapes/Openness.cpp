/*
 * Darkens the vertices of a mesh where its own triangles or the ground hide the sky. The triangles
 * are first sampled into a grid of cells; then rays walk from each vertex through that grid, over
 * the half sphere around its normal. The nearer a ray is stopped, the more it darkens. The grid is
 * laid out from the mesh's bounds, so Update has to run first. Only the alpha of the colours
 * changes.
 */
#include "engine/picture/shapes/Openness.h"

#include "engine/picture/shapes/Mesh.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace {

constexpr int rays = 16;
constexpr int longest = 10; // steps per ray, of one cell each

// A voxel grid around a mesh: each cell is empty or filled.
class Cells {
public:
	explicit Cells(const Mesh& mesh) {
		const Bounds& bounds = mesh.LocalBounds();
		const Vector3 size = bounds.Size();
		// A mesh 2.4 long gets cells of 0.05. The limits keep small meshes from tiny cells and
		// large ones from blurring: at 48 it is 0.35 instead of 1.
		_cell = Clamp(std::max({size.x, size.y, size.z}) / 48, 0.025f, 0.35f);
		_from = bounds.Min() - Vector3::One * _cell * float(margin);
		auto count = [&](float length) { return int(length / _cell) + 2 * margin + 1; };
		_count = {count(size.x), count(size.y), count(size.z)};
		_filled.resize(std::size_t(_count[0]) * std::size_t(_count[1]) * std::size_t(_count[2]));
		for (std::size_t i = 0; i + 2 < mesh.indices.size(); i += 3) {
			Vector3 a = mesh.vertices[mesh.indices[i]].position, b = mesh.vertices[mesh.indices[i + 1]].position - a,
					c = mesh.vertices[mesh.indices[i + 2]].position - a;
			// Samples lie less than two thirds of a cell apart along both sides. The 1 avoids
			// dividing by zero.
			int steps = 1 + int(std::max(b.Length(), c.Length()) / _cell * 1.5f);
			for (int u = 0; u <= steps; u++) {
				for (int v = 0; u + v <= steps; v++)
					Fill(a + b * (float(u) / float(steps)) + c * (float(v) / float(steps)));
			}
		}
	}

	// Converts a position to cells.
	Vector3 Within(Vector3 at) const { return (at - _from) / _cell; }
	bool IsFilled(Vector3 within) const { return _filled[IndexOf(within)]; }

private:
	// Width of the empty border in cells, so that no ray leaves the grid.
	static constexpr int margin = longest + 3;

	// Has no range check: the last point tested on a ray is 1.8 + 9 cells from its vertex, within
	// the margin of 13.
	std::size_t IndexOf(Vector3 within) const {
		return std::size_t((int(within.z) * _count[1] + int(within.y)) * _count[0] + int(within.x));
	}
	void Fill(Vector3 at) { _filled[IndexOf(Within(at))] = true; }

	float _cell;
	Vector3 _from;
	std::array<int, 3> _count;
	std::vector<char> _filled;
};

// Directions over the upper half sphere, distributed by the cosine.
std::array<Vector3, rays> Directions() {
	std::array<Vector3, rays> directions;
	for (int i = 0; i < rays; i++) {
		// The square root spreads the points evenly over a disc; lifting them onto the sphere
		// gives the cosine.
		float r = std::sqrt((float(i) + 0.5f) / rays), angle = float(i) * 2.3999632f;
		directions[i] = {r * std::cos(angle), std::sqrt(1 - r * r), r * std::sin(angle)};
	}
	return directions;
}

}

void FindOpenness(Mesh& mesh, bool stands) {
	if (mesh.vertices.empty()) return;
	const Cells cells(mesh);
	const float ground = stands ? cells.Within({}).y : 0;
	static const std::array<Vector3, rays> directions = Directions();
	for (Mesh::Vertex& vertex : mesh.vertices) {
		const Vector3 up = vertex.normal.Normalized();
		// Another axis for steep normals, as the cross product of parallel vectors is zero.
		const Vector3 side = Cross(std::abs(up.y) > 0.9f ? Vector3::Right : Vector3::Up, up).Normalized(),
					  other = Cross(up, side);
		// Starts off the surface, so that the vertex's own cells don't block it.
		const Vector3 from = cells.Within(vertex.position) + up * 1.8f;
		float blocked = 0;
		for (const Vector3& direction : directions) {
			const Vector3 step = side * direction.x + up * direction.y + other * direction.z;
			Vector3 at = from;
			for (int i = 0; i < longest; i++, at += step) {
				if (cells.IsFilled(at) || at.y < ground) {
					// A hit at the first step counts 1, at the last 0.1.
					blocked += 1 - float(i) / longest;
					break;
				}
			}
		}
		float open = 1 - blocked / rays;
		vertex.color[3] = std::uint8_t(Clamp01(open * 1.15f) * 255);
	}
}
