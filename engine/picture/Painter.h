#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"

#include <cstdint>
#include <vector>

class Camera;
class RenderTexture;
class Texture;

// A vertex of a 2D triangle.
struct PaintVertex {
	Vector2 position;
	Vector2 uv;                                   // in the run's texture, 0 to 1
	std::uint8_t color[4] = {255, 255, 255, 255}; // RGBA, not premultiplied
	// For shapes: the position relative to the centre of a rounded box, and half of the box's size.
	Vector2 local;
	Vector2 halfSize;
	float radius = 0;   // corner radius of the box
	float softness = 0; // width over which the edge fades out: 0 is crisp; for letters in the unit of Run::grow
	float ring = 0;     // outline thickness; 0: filled
};

// Coloured or textured 2D triangles in painting order. A list can be painted in many frames, and is only
// uploaded again after a change.
class PaintList {
public:
	enum class Kind : std::uint8_t {
		Picture, // the colour multiplied by the texture, if there is one
		Shape,   // a box with round corners, with or without a texture
		Letters  // the texture holds distances to the outline: 128 is on it, higher values are inside
	};
	// Triangles that are painted with the same settings.
	struct Run {
		Kind kind = Kind::Picture;
		bool additive = false;
		Ref<Texture> texture;
		Rect clip = {-1e6f, -1e6f, 2e6f, 2e6f}; // in the units of the vertices' positions
		float clipRadius = 0;
		// For letters: moves the outline outwards, as a share of the largest distance in the texture, -1 to 1.
		float grow = 0;
		int first = 0, count = 0; // range of the indices
		int layer = -1;
	};
	// Runs that fade together: they are painted into a picture of their own, which is then blended in.
	struct Layer {
		int outer = -1; // index of the layer around it; -1: none
		float opacity = 1;
	};

	PaintList();
	~PaintList();
	PaintList(const PaintList&) = delete;

	std::vector<PaintVertex> vertices;
	std::vector<std::uint32_t> indices;
	std::vector<Run> runs;
	std::vector<Layer> layers; // their opacities may change without Update

	void Clear();
	// Call it after changing the vertices, indices or runs.
	void Update() { _version++; }

private:
	friend class Painter;
	struct Device;

	std::unique_ptr<Device> _device;
	unsigned _version = 1;
};

// Paints lists onto the screen or into a texture.
class Painter {
public:
	// `space` transforms the list's positions to pixels of the target, from the bottom left.
	void Paint(PaintList& list, const Matrix4x4& space = {}, float opacity = 1);

	int Width() const;
	int Height() const;

private:
	friend class Picture;
	static void Run(RenderTexture& target, void (*overlay)(Painter&, Ref<Camera>), Ref<Camera> camera);
	static void Close();

	explicit Painter(RenderTexture& target);
	void Use(PaintList& list, const Matrix4x4& space, float opacity);
	std::size_t PaintLayer(PaintList& list, int layer, std::size_t run, const Matrix4x4& space, float opacity);
	void LayOver(RenderTexture& picture, float opacity);

	RenderTexture& _target;
};
