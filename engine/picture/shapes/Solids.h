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
	bool isRooted = false; // the wind moves its points by their v: not at all at its foot

	void AddQuad(std::uint32_t a, std::uint32_t b, std::uint32_t c, std::uint32_t d); // a and c opposite
	// Rows of points that hang together, each as long as the others.
	void AddGrid(int columns, int rows, std::uint32_t first);
	// Turns every triangle clockwise, seen from where its normals point.
	void FaceOutwards();
	// Removes triangles of which two corners are one, as at a tip.
	void DropSlivers();
};

// Edges no longer than `longest`, so that colours and shadows have points to stand on.
Solid Box(Vector3 size, float round, float longest);
Solid Sphere(Vector3 radii, int detail);
// Turned about the y axis: radius and height from bottom to top. Edges sharper than 40 degrees stay edges.
Solid Lathe(const std::vector<Vector2>& outline, int sides, float from = 0, float to = 360);
Solid Cylinder(float radius, float topRadius, float height, float round, int sides);
Solid Capsule(float radius, float topRadius, float height, int sides);
// A counter-clockwise outline, as thick along z.
Solid Extrude(const std::vector<Vector2>& outline, float depth, float round);
Solid Tube(const std::vector<Vector3>& way, const std::vector<float>& radii, int sides);

// A flat leaf with two faces that grows along +y and bends over towards +z by so many degrees. It is widest
// at that part of its length, and its halves are folded up by that part of their width; unfolded it has no rib.
struct LeafForm {
	float length, width, widest, bend, fold;
	int segments;
};
Solid Leaf(const LeafForm& form);
// A flat circle that faces up.
Solid Disc(float radius, int sides);

// Softly through all points.
std::vector<Vector3> Smooth(const std::vector<Vector3>& points, int steps);

// Moves points in and out: `stray` as a hand-made or weathered thing, `puff` into round tufts of that size.
void Roughen(Solid& solid, float stray, float strayScale, float puff, float puffSize, float seed);

// Smooth noise from 0 to 1.
float Noise(Vector3 p);

} // namespace solids
