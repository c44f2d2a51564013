#pragma once

#include "engine/base/Math.h"

#include <cstdint>
#include <vector>

// Private to engine/picture and engine/land: the geometry of simple rounded shapes.
namespace solids {

struct Point {
	Vector3 position, normal;
	Vector2 uv;
};
struct Solid {
	std::vector<Point> points;
	std::vector<std::uint32_t> indices;

	void AddQuad(std::uint32_t a, std::uint32_t b, std::uint32_t c, std::uint32_t d); // a and c opposite
	// Adds the triangles between rows of points, which begin at the index `first`.
	void AddGrid(int columns, int rows, std::uint32_t first);
	// Makes all triangles clockwise, seen from the side that their normals point to.
	void FaceOutwards();
	// Removes triangles with two equal corners, as at a tip.
	void DropSlivers();
};

// No edge is longer than `longest`, so that gradients and shade have enough vertices.
Solid Box(Vector3 size, float round, float longest);
Solid Sphere(Vector3 radii, int detail);
// Rotates an outline, {radius, height} from bottom to top, about the y axis. Bends of more than 40 degrees get
// hard edges.
Solid Lathe(const std::vector<Vector2>& outline, int sides, float from = 0, float to = 360);
Solid Cylinder(float radius, float topRadius, float height, float round, int sides);
Solid Capsule(float radius, float topRadius, float height, int sides);
// Extrudes a counter-clockwise outline along z, by `depth`.
Solid Extrude(const std::vector<Vector2>& outline, float depth, float round);
Solid Tube(const std::vector<Vector3>& way, const std::vector<float>& radii, int sides);

// A two-sided leaf along +y, which bends towards +z by `bend` degrees. `widest` is where it is widest, as a share of
// its length; its halves are folded up by `fold`, a share of their width. With 0, there is no midrib.
struct LeafForm {
	float length, width, widest, bend, fold;
	int segments;
};
Solid Leaf(const LeafForm& form);
// A flat circle that faces up.
Solid Disc(float radius, int sides);

// A smooth curve through all points, with that many steps between two of them.
std::vector<Vector3> Smooth(const std::vector<Vector3>& points, int steps);

// Displaces points along their normals: `stray` by smooth noise, as for handmade things, `puff` into round tufts.
void Roughen(Solid& solid, float stray, float strayScale, float puff, float puffSize, float seed);

// Smooth noise from 0 to 1.
float Noise(Vector3 p);

} // namespace solids
