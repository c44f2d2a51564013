#pragma once

#include "engine/picture/Painter.h"

// What a graphic draws itself with: boxes, round or not, pictures, letters and triangles.
// Positions are in units of the graphic's rectangle, its pivot being (0, 0).
class CanvasMesh {
public:
	// A part of the mesh that is painted in one way; see PaintList::Run.
	struct Part {
		PaintList::Kind kind;
		bool additive;
		Ref<Texture> texture;
		float grow;
		int first; // index; the part ends where the next begins
	};

	// Everything that follows is painted so.
	void Use(PaintList::Kind kind, Ref<Texture> texture = nullptr, float grow = 0);
	void SetAdditive(bool additive) { _additive = additive; }

	// A box of one colour, or blending from the lower edge to the upper one.
	struct Box {
		Rect area;
		float radius = 0;
		Color color = Color::White;
		Color topColor = Color::White;
		float softness = 0; // how far the edge fades
		float ring = 0;     // only an outline, so thick
		Rect uv;            // of a texture inside; none when empty
	};
	void AddBox(const Box& box);
	void AddQuad(const Rect& area, const Rect& uv, const Color& color = Color::White);
	// Corners one after the other around it.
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
