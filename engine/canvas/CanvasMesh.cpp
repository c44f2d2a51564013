/*
 * Collects the triangles of one graphic as vertices, indices into them, and parts that say how a
 * range of indices is painted. Use has to come before the first shape, because CanvasSheet::Append
 * copies index ranges by part. Indices count from the mesh's own first vertex and are shifted when
 * the mesh joins a sheet's list.
 */
#include "engine/canvas/CanvasMesh.h"

namespace {

// Rounds to the nearest: 0.5 gives 128, and 1 gives 255.
std::uint8_t ToByte(float share) { return std::uint8_t(Clamp01(share) * 255.0f + 0.5f); }

// Room around a shape for its antialiased edge, in canvas units.
constexpr float EdgeRoom = 1.5f;

}

PaintVertex CanvasMesh::Vertex(Vector2 position, Vector2 uv, const Color& color) {
	PaintVertex vertex;
	vertex.position = position;
	vertex.uv = uv;
	vertex.color[0] = ToByte(color.r);
	vertex.color[1] = ToByte(color.g);
	vertex.color[2] = ToByte(color.b);
	vertex.color[3] = ToByte(color.a);
	return vertex;
}

void CanvasMesh::Clear() {
	vertices.clear();
	indices.clear();
	parts.clear();
	_additive = false;
}

void CanvasMesh::Use(PaintList::Kind kind, Ref<Texture> texture, float grow) {
	// Shapes painted alike share a part. The additive flag is read here only, so SetAdditive takes
	// effect with the next Use.
	if (!parts.empty()) {
		const Part& last = parts.back();
		if (last.kind == kind && last.texture == texture && last.grow == grow && last.additive == _additive) return;
	}
	parts.push_back({kind, _additive, texture, grow, int(indices.size())});
}

void CanvasMesh::AddBox(const Box& box) {
	float room = box.softness + EdgeRoom;
	Vector2 half = box.area.Size() * 0.5f, middle = box.area.Center();
	// A larger radius would make opposite corners overlap; half the shorter side gives a full
	// round end.
	float radius = Min(box.radius, Min(half.x, half.y));
	PaintVertex corners[4];
	for (int i = 0; i < 4; i++) {
		// Lower left, upper left, upper right, lower right: the order that AddQuad expects.
		bool right = i == 2 || i == 3, top = i == 1 || i == 2;
		Vector2 local{right ? half.x + room : -half.x - room, top ? half.y + room : -half.y - room};
		// Leaves 0 to 1 at the widened corners, so the picture keeps its scale within the box.
		// With a half height of 10 and a room of 1.5, the lower corners get 0.5 - 11.5 / 20 =
		// -0.075. A box without height would divide by zero.
		float height = half.y > 0 ? 0.5f + local.y / (2 * half.y) : 0;
		Vector2 share{half.x > 0 ? 0.5f + local.x / (2 * half.x) : 0, height};
		// The gradient spans the box without that room, in which it is constant.
		corners[i] = Vertex(middle + local, box.uv.Min() + Scale(box.uv.Size(), share),
							LerpUnclamped(box.color, box.topColor, Clamp01(height)));
		corners[i].local = local;
		corners[i].halfSize = half;
		corners[i].radius = radius;
		corners[i].softness = box.softness;
		corners[i].ring = box.ring;
	}
	AddQuad(corners);
}

void CanvasMesh::AddQuad(const Rect& area, const Rect& uv, const Color& color) {
	AddQuad({Vertex(area.Min(), uv.Min(), color), Vertex({area.x, area.Max().y}, {uv.x, uv.Max().y}, color),
			 Vertex(area.Max(), uv.Max(), color), Vertex({area.Max().x, area.y}, {uv.Max().x, uv.y}, color)});
}

void CanvasMesh::AddQuad(const PaintVertex (&corners)[4]) {
	auto first = std::uint32_t(vertices.size());
	vertices.insert(vertices.end(), corners, corners + 4);
	// Two triangles that share the diagonal from the first corner to the third.
	indices.insert(indices.end(), {first, first + 1, first + 2, first, first + 2, first + 3});
}

void CanvasMesh::AddTriangle(const PaintVertex& a, const PaintVertex& b, const PaintVertex& c) {
	auto first = std::uint32_t(vertices.size());
	vertices.insert(vertices.end(), {a, b, c});
	indices.insert(indices.end(), {first, first + 1, first + 2});
}
