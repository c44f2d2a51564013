#pragma once

#include "engine/picture/Painter.h"

// The triangles of a graphic: boxes with round or sharp corners, pictures, glyphs.
// Positions are in units of the graphic's rectangle, its pivot being (0, 0).
class CanvasMesh {
public:
	// A part of the mesh that is painted in one way; see PaintList::Run.
	struct Part {
		PaintList::Kind kind;
		bool additive;
		Ref<Texture> texture;
		float grow;
		int first; // of its indices; the last is before the next part's first
	};

	// Sets how everything that is added from now on is painted; see PaintList::Run.
	void Use(PaintList::Kind kind, Ref<Texture> texture = nullptr, float grow = 0);
	void SetAdditive(bool additive) { _additive = additive; }

	// A box in one colour, or with a gradient from the lower edge to the upper one.
	struct Box {
		Rect area;
		float radius = 0;
		Color color = Color::White;
		Color topColor = Color::White;
		float softness = 0; // width over which the edge fades out
		float ring = 0;     // outline thickness; 0: filled
		Rect uv;            // part of the texture in it, 0 to 1; empty: no texture
	};
	void AddBox(const Box& box);
	void AddQuad(const Rect& area, const Rect& uv, const Color& color = Color::White);
	// Corners in order around the quad.
	void AddQuad(const PaintVertex (&corners)[4]);
	void AddTriangle(const PaintVertex& a, const PaintVertex& b, const PaintVertex& c);

	void Clear();

	static PaintVertex Vertex(Vector2 position, Vector2 uv, const Color& color);

	std::vector<PaintVertex> vertices;
	std::vector<std::uint32_t> indices;
	std::vector<Part> parts;

private:
	bool _additive = false;
};
