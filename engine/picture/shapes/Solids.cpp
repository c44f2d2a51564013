#include "engine/picture/shapes/Solids.h"

#include <algorithm>
#include <cmath>

namespace solids {

namespace {

// The coordinates of a box's points along an axis, including those of its round edges.
std::vector<float> Steps(float half, float round, float longest) {
	std::vector<float> steps;
	const float flat = half - round;
	if (round > 0) {
		steps.push_back(-half);
		if (round > 0.07f) steps.push_back(-flat - round * 0.4142f);
	}
	int parts = std::max(1, CeilToInt(flat * 2 / longest - 0.01f));
	for (int i = 0; i <= parts; i++) steps.push_back(-flat + flat * 2 * float(i) / float(parts));
	if (round > 0) {
		if (round > 0.07f) steps.push_back(flat + round * 0.4142f);
		steps.push_back(half);
	}
	return steps;
}

float Hash(int x, int y, int z) {
	std::uint32_t h = std::uint32_t(x) * 374761393u + std::uint32_t(y) * 668265263u + std::uint32_t(z) * 2147483647u;
	h = (h ^ h >> 13) * 1274126177u;
	return float((h ^ h >> 16) & 0xFFFF) / 65535.0f;
}

// Noise of round bumps, one in each unit cube.
float Tufts(Vector3 p) {
	int x = FloorToInt(p.x), y = FloorToInt(p.y), z = FloorToInt(p.z);
	float nearest = 4;
	for (int i = -1; i <= 1; i++) {
		for (int j = -1; j <= 1; j++) {
			for (int k = -1; k <= 1; k++) {
				int cx = x + i, cy = y + j, cz = z + k;
				Vector3 heart = {float(cx) + Hash(cx, cy, cz), float(cy) + Hash(cx + 57, cy, cz),
								 float(cz) + Hash(cx, cy + 91, cz)};
				nearest = std::min(nearest, (heart - p).SqrLength());
			}
		}
	}
	return 1 - std::min(nearest, 1.2f) / 1.2f;
}

Vector2 Normal(Vector2 from, Vector2 to) { return Vector2{to.y - from.y, from.x - to.x}.Normalized(); }

float Turn(Vector2 a, Vector2 b, Vector2 c) { return (b.x - a.x) * (c.y - a.y) - (b.y - a.y) * (c.x - a.x); }

// Triangulates the outline by ear clipping.
void Fill(Solid& solid, const std::vector<Vector2>& outline, float z, bool front) {
	std::uint32_t first = std::uint32_t(solid.points.size());
	for (Vector2 p : outline) solid.points.push_back({{p.x, p.y, z}, {0, 0, front ? -1.0f : 1.0f}, p});
	std::vector<int> left(outline.size());
	for (std::size_t i = 0; i < left.size(); i++) left[i] = int(i);
	int tries = 0;
	for (std::size_t i = 0; left.size() > 2 && tries < int(left.size()) + 1; i++) {
		std::size_t n = left.size();
		int a = left[i % n], b = left[(i + 1) % n], c = left[(i + 2) % n];
		bool isEar = Turn(outline[a], outline[b], outline[c]) > 0;
		for (int other : left) {
			if (!isEar || other == a || other == b || other == c) continue;
			Vector2 p = outline[other];
			isEar = !(Turn(outline[a], outline[b], p) >= 0 && Turn(outline[b], outline[c], p) >= 0 &&
					  Turn(outline[c], outline[a], p) >= 0);
		}
		if (!isEar) {
			tries++;
			continue;
		}
		tries = 0;
		for (int corner : {a, b, c}) solid.indices.push_back(first + std::uint32_t(corner));
		left.erase(left.begin() + long((i + 1) % n));
	}
}

}

void Solid::AddQuad(std::uint32_t a, std::uint32_t b, std::uint32_t c, std::uint32_t d) {
	for (std::uint32_t corner : {a, b, c, a, c, d}) indices.push_back(corner);
}

void Solid::AddGrid(int columns, int rows, std::uint32_t first) {
	for (int row = 0; row + 1 < rows; row++) {
		for (int column = 0; column + 1 < columns; column++) {
			std::uint32_t a = first + std::uint32_t(row * columns + column), d = a + std::uint32_t(columns);
			AddQuad(a, a + 1, d + 1, d);
		}
	}
}

float Noise(Vector3 p) {
	int x = FloorToInt(p.x), y = FloorToInt(p.y), z = FloorToInt(p.z);
	auto ease = [](float t) { return t * t * (3 - 2 * t); };
	float u = ease(p.x - float(x)), v = ease(p.y - float(y)), w = ease(p.z - float(z));
	auto row = [&](int j, int k) { return LerpUnclamped(Hash(x, y + j, z + k), Hash(x + 1, y + j, z + k), u); };
	return LerpUnclamped(LerpUnclamped(row(0, 0), row(1, 0), v), LerpUnclamped(row(0, 1), row(1, 1), v), w);
}

Solid Box(Vector3 size, float round, float longest) {
	Solid box;
	const Vector3 half = size * 0.5f;
	round = std::min({round, half.x, half.y, half.z});
	const Vector3 flat = half - Vector3::One * round;
	const std::vector<float> steps[3] = {Steps(half.x, round, longest), Steps(half.y, round, longest),
										 Steps(half.z, round, longest)};
	for (int axis = 0; axis < 3; axis++) {
		const std::vector<float>&us = steps[(axis + 1) % 3], &vs = steps[(axis + 2) % 3];
		for (float side : {-1.0f, 1.0f}) {
			std::uint32_t first = std::uint32_t(box.points.size());
			for (float v : vs) {
				for (float u : us) {
					float p[3];
					p[axis] = side * (&half.x)[axis];
					p[(axis + 1) % 3] = u;
					p[(axis + 2) % 3] = v;
					Vector3 at = {p[0], p[1], p[2]}, normal;
					(&normal.x)[axis] = side;
					if (round > 0) {
						Vector3 inner = {Clamp(at.x, -flat.x, flat.x), Clamp(at.y, -flat.y, flat.y),
										 Clamp(at.z, -flat.z, flat.z)};
						normal = (at - inner).Normalized();
						at = inner + normal * round;
					}
					box.points.push_back({at, normal, {u / us.back() * 0.5f + 0.5f, v / vs.back() * 0.5f + 0.5f}});
				}
			}
			box.AddGrid(int(us.size()), int(vs.size()), first);
		}
	}
	return box;
}

Solid Sphere(Vector3 radii, int detail) {
	// A cube projected onto a sphere: its points are distributed more evenly than by latitude and longitude.
	Solid sphere = Box(Vector3::One * 2, 0, 2.0f / float(detail));
	for (Point& point : sphere.points) {
		Vector3 p = point.position, q = Scale(p, p);
		Vector3 ball = {p.x * std::sqrt(1 - q.y / 2 - q.z / 2 + q.y * q.z / 3),
						p.y * std::sqrt(1 - q.z / 2 - q.x / 2 + q.z * q.x / 3),
						p.z * std::sqrt(1 - q.x / 2 - q.y / 2 + q.x * q.y / 3)};
		point.position = Scale(ball, radii);
		point.normal = Vector3{ball.x / radii.x, ball.y / radii.y, ball.z / radii.z}.Normalized();
	}
	return sphere;
}

Solid Lathe(const std::vector<Vector2>& outline, int sides, float from, float to) {
	Solid lathe;
	const float softest = std::cos(40 * DegreesToRadians);
	auto ring = [&](Vector2 at, Vector2 normal, float v) {
		for (int i = 0; i <= sides; i++) {
			float angle = LerpUnclamped(from, to, float(i) / float(sides)) * DegreesToRadians, c = std::cos(angle),
				  s = std::sin(angle);
			lathe.points.push_back(
				{{at.x * c, at.y, at.x * s}, {normal.x * c, normal.y, normal.x * s}, {float(i) / float(sides), v}});
		}
	};
	const int count = int(outline.size());
	for (int i = 0; i + 1 < count; i++) {
		Vector2 from = outline[i], to = outline[i + 1];
		if (Distance(from, to) < 1e-5f) continue;
		Vector2 normal = Normal(from, to), before = normal, after = normal;
		if (i > 0 && Dot(Normal(outline[i - 1], from), normal) > softest)
			before = (Normal(outline[i - 1], from) + normal).Normalized();
		if (i + 2 < count && Dot(Normal(to, outline[i + 2]), normal) > softest)
			after = (Normal(to, outline[i + 2]) + normal).Normalized();
		std::uint32_t first = std::uint32_t(lathe.points.size());
		ring(from, before, float(i) / float(count - 1));
		ring(to, after, float(i + 1) / float(count - 1));
		lathe.AddGrid(sides + 1, 2, first);
	}
	return lathe;
}

namespace {

// Adds an arc between two angles, in degrees, to an outline.
void AddArc(std::vector<Vector2>& outline, Vector2 center, float radius, float from, float to, int steps) {
	for (int i = 0; i <= steps; i++) {
		float angle = LerpUnclamped(from, to, float(i) / float(steps)) * DegreesToRadians;
		outline.push_back(center + Vector2{std::cos(angle), std::sin(angle)} * radius);
	}
}

}

Solid Cylinder(float radius, float topRadius, float height, float round, int sides) {
	std::vector<Vector2> outline;
	float bottomRound = std::min({round, radius, height / 2}), topRound = std::min({round, topRadius, height / 2});
	const int steps = round > 0.05f ? 3 : 2;
	outline.push_back({0, 0});
	if (bottomRound > 0) {
		AddArc(outline, {radius - bottomRound, bottomRound}, bottomRound, -90, 0, steps);
	} else {
		outline.push_back({radius, 0});
	}
	if (topRound > 0) {
		AddArc(outline, {topRadius - topRound, height - topRound}, topRound, 0, 90, steps);
	} else if (topRadius > 0) {
		outline.push_back({topRadius, height});
	}
	outline.push_back({0, height});
	return Lathe(outline, sides);
}

Solid Capsule(float radius, float topRadius, float height, int sides) {
	std::vector<Vector2> outline;
	AddArc(outline, {0, radius}, radius, -90, 0, 5);
	AddArc(outline, {0, height - topRadius}, topRadius, 0, 90, 5);
	outline.front().x = outline.back().x = 0;
	return Lathe(outline, sides);
}

Solid Extrude(const std::vector<Vector2>& outline, float depth, float round) {
	Solid solid;
	const int count = int(outline.size());
	const float softest = std::cos(40 * DegreesToRadians);
	round = std::min(round, depth / 2);
	auto at = [&](int i) { return outline[(i + count) % count]; };
	auto outward = [&](int i) { return Normal(at(i), at(i + 1)); }; // of the edge from point i to the next
	auto inset = [&](int i, float by) {
		Vector2 a = outward(i - 1), b = outward(i);
		return at(i) - (a + b) * (by / (1 + std::max(Dot(a, b), -0.7f)));
	};
	auto cap = [&](float by) {
		std::vector<Vector2> smaller;
		for (int i = 0; i < count; i++) smaller.push_back(inset(i, by));
		return smaller;
	};
	// The rings of points from front to back: inset from the outline, depth, and z of the normal.
	struct Ring {
		float in, z, lean;
	};
	std::vector<Ring> rings;
	const float half = depth / 2;
	if (round > 0) rings = {{round, -half, -1}, {round * 0.293f, -half + round * 0.293f, -0.7071f}};
	rings.push_back({0, -half + round, 0});
	rings.push_back({0, half - round, 0});
	if (round > 0) rings.insert(rings.end(), {{round * 0.293f, half - round * 0.293f, 0.7071f}, {round, half, 1}});

	float length = 0;
	for (int i = 0; i < count; i++) {
		Vector2 normal = outward(i), before = normal, after = normal;
		if (Dot(outward(i - 1), normal) > softest) before = (outward(i - 1) + normal).Normalized();
		if (Dot(outward(i + 1), normal) > softest) after = (outward(i + 1) + normal).Normalized();
		std::uint32_t first = std::uint32_t(solid.points.size());
		float next = length + Distance(at(i), at(i + 1));
		for (const Ring& ring : rings) {
			float flat = std::sqrt(1 - ring.lean * ring.lean);
			Vector2 a = inset(i, ring.in), b = inset(i + 1, ring.in);
			solid.points.push_back(
				{{a.x, a.y, ring.z}, {before.x * flat, before.y * flat, ring.lean}, {length, ring.z}});
			solid.points.push_back({{b.x, b.y, ring.z}, {after.x * flat, after.y * flat, ring.lean}, {next, ring.z}});
		}
		length = next;
		solid.AddGrid(2, int(rings.size()), first);
	}
	Fill(solid, cap(round), -half, true);
	Fill(solid, cap(round), half, false);
	return solid;
}

void Solid::FaceOutwards() {
	for (std::size_t i = 0; i + 2 < indices.size(); i += 3) {
		const Point &a = points[indices[i]], &b = points[indices[i + 1]], &c = points[indices[i + 2]];
		Vector3 face = Cross(b.position - a.position, c.position - a.position);
		if (Dot(face, a.normal + b.normal + c.normal) < 0) std::swap(indices[i + 1], indices[i + 2]);
	}
}

Solid Tube(const std::vector<Vector3>& way, const std::vector<float>& radii, int sides) {
	Solid tube;
	const int count = int(way.size());
	Vector3 side = std::abs((way[1] - way[0]).Normalized().y) > 0.9f ? Vector3::Right : Vector3::Up;
	auto ring = [&](Vector3 center, Vector3 along, float radius, float lean, float v) {
		side = (side - along * Dot(side, along)).Normalized();
		Vector3 other = Cross(along, side);
		float flat = std::sqrt(1 - lean * lean);
		for (int i = 0; i <= sides; i++) {
			float angle = float(i) / float(sides) * 2 * Pi;
			Vector3 out = side * std::cos(angle) + other * std::sin(angle);
			tube.points.push_back({center + out * radius, out * flat + along * lean, {float(i) / float(sides), v}});
		}
	};
	auto radius = [&](int i) {
		float position = float(i) / float(count - 1) * float(radii.size() - 1);
		int below = std::min(int(position), int(radii.size()) - 1), above = std::min(below + 1, int(radii.size()) - 1);
		return Lerp(radii[below], radii[above], position - float(below));
	};
	auto along = [&](int i) { return (way[std::min(i + 1, count - 1)] - way[std::max(i - 1, 0)]).Normalized(); };
	int rows = 0;
	auto end = [&](int i, float direction) {
		// Radii of the rings that close the end. Thick tubes get a round end.
		const std::vector<float> steps =
			radius(i) > 0.05f ? std::vector<float>{0.02f, 0.6f, 0.9f} : std::vector<float>{0.02f};
		for (std::size_t k = 0; k < steps.size(); k++) {
			float r = steps[direction < 0 ? k : steps.size() - 1 - k], ahead = std::sqrt(1 - r * r);
			ring(way[i] + along(i) * (direction * ahead * radius(i)), along(i), radius(i) * r, direction * ahead,
				 direction < 0 ? 0 : 1);
			rows++;
		}
	};
	end(0, -1);
	for (int i = 0; i < count; i++, rows++) ring(way[i], along(i), radius(i), 0, float(i) / float(count - 1));
	end(count - 1, 1);
	tube.AddGrid(sides + 1, rows, 0);
	return tube;
}

Solid Leaf(const LeafForm& form) {
	Solid leaf;
	const int columns = form.fold != 0 ? 3 : 2;
	for (float face : {-1.0f, 1.0f}) {
		const std::uint32_t first = std::uint32_t(leaf.points.size());
		Vector3 rib;
		for (int row = 0; row <= form.segments; row++) {
			const float along = float(row) / float(form.segments), angle = form.bend * along * DegreesToRadians;
			const float fromWidest =
				along < form.widest ? 0.95f * (1 - along / form.widest) : (along - form.widest) / (1 - form.widest);
			const float half = form.width / 2 * (1 - fromWidest * fromWidest);
			const Vector3 upper = {0, std::sin(angle), -std::cos(angle)};
			for (int column = 0; column < columns; column++) {
				const float across = float(column) / float(columns - 1) * 2 - 1;
				const Vector3 normal = (upper - Vector3::Right * (across * (form.fold + 0.15f))).Normalized();
				leaf.points.push_back(
					{rib + Vector3::Right * (across * half) + upper * (std::abs(across) * half * form.fold),
					 normal * face,
					 {across * 0.5f + 0.5f, along}});
			}
			const float next = form.bend * (along + 0.5f / float(form.segments)) * DegreesToRadians;
			rib += Vector3{0, std::cos(next), std::sin(next)} * (form.length / float(form.segments));
		}
		leaf.AddGrid(columns, form.segments + 1, first);
	}
	leaf.DropSlivers();
	return leaf;
}

Solid Disc(float radius, int sides) {
	Solid disc;
	for (int i = 0; i < sides; i++) {
		const float angle = float(i) / float(sides) * 2 * Pi, c = std::cos(angle), s = std::sin(angle);
		disc.points.push_back({{c * radius, 0, s * radius}, Vector3::Up, {c * 0.5f + 0.5f, s * 0.5f + 0.5f}});
		if (i >= 2) disc.indices.insert(disc.indices.end(), {0, std::uint32_t(i - 1), std::uint32_t(i)});
	}
	return disc;
}

void Solid::DropSlivers() {
	std::size_t kept = 0;
	for (std::size_t i = 0; i + 2 < indices.size(); i += 3) {
		const Vector3 a = points[indices[i]].position, b = points[indices[i + 1]].position,
					  c = points[indices[i + 2]].position;
		if (a == b || b == c || c == a) continue;
		for (std::size_t k = 0; k < 3; k++) indices[kept++] = indices[i + k];
	}
	indices.resize(kept);
}

std::vector<Vector3> Smooth(const std::vector<Vector3>& points, int steps) {
	if (points.size() < 3) return points;
	std::vector<Vector3> smooth;
	const int count = int(points.size());
	auto at = [&](int i) {
		return i < 0 ? points[0] * 2 - points[1] : i >= count ? points[count - 1] * 2 - points[count - 2] : points[i];
	};
	for (int i = 0; i + 1 < count; i++) {
		Vector3 a = at(i - 1), b = at(i), c = at(i + 1), d = at(i + 2);
		for (int k = 0; k < steps; k++) {
			float t = float(k) / float(steps);
			smooth.push_back(
				(b * 2 + (c - a) * t + (a * 2 - b * 5 + c * 4 - d) * (t * t) + (b * 3 - a - c * 3 + d) * (t * t * t)) *
				0.5f);
		}
	}
	smooth.push_back(points.back());
	return smooth;
}

void Roughen(Solid& solid, float stray, float strayScale, float puff, float puffSize, float seed) {
	const Vector3 offset = Vector3{1.7f, 3.1f, 2.3f} * seed;
	auto height = [&](Vector3 p) {
		float out = 0;
		if (stray != 0) out += (Noise(p / strayScale + offset) - 0.5f) * 2 * stray;
		if (puff != 0) out += Tufts(p / puffSize + offset) * puff;
		return out;
	};
	// The displacement depends on the position only, so points at the same position stay together.
	constexpr float step = 0.01f;
	for (Point& point : solid.points) {
		Vector3 p = point.position, n = point.normal;
		float here = height(p);
		Vector3 slope = Vector3{height(p + Vector3::Right * step) - here, height(p + Vector3::Up * step) - here,
								height(p + Vector3::Forward * step) - here} /
						step;
		slope -= n * Dot(slope, n);
		point.position = p + n * here;
		point.normal = (n - ClampLength(slope, 1.2f)).Normalized();
	}
}

} // namespace solids
