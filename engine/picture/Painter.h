#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"

#include <cstdint>
#include <vector>

class Camera;
class RenderTexture;
class Texture;

// A corner of something flat.
struct PaintVertex {
	Vector2 position;
	Vector2 uv;                                   // in the run's texture
	std::uint8_t color[4] = {255, 255, 255, 255}; // its opacity last, not multiplied in
	// Of shapes: where this corner lies, seen from the middle of a rounded box, and that box.
	Vector2 local;
	Vector2 halfSize;
	float radius = 0;   // of its corners
	float softness = 0; // how far the edge fades out: 0 crisp, more for shadows; of letters as in Run::grow
	float ring = 0;     // thickness of an outline; 0: filled
};

// Flat, coloured or textured triangles, in the order in which they are to be painted. It can be painted
// again and again; what doesn't change costs nothing to prepare.
class PaintList {
public:
	enum class Kind : std::uint8_t {
		Picture, // the texture times the colour; the colour alone without a texture
		Shape,   // a rounded box without a bitmap, perhaps with a texture inside
		Letters  // the texture tells distances to the outline: 128 lies on it, more inside
	};
	// Triangles that share their ways of being painted.
	struct Run {
		Kind kind = Kind::Picture;
		bool additive = false;
		Ref<Texture> texture;
		Rect clip = {-1e6f, -1e6f, 2e6f, 2e6f}; // in the units of the positions
		float clipRadius = 0;
		// Of letters: how far the outline moves outwards (-1 to 1, of the distance that the texture tells).
		float grow = 0;
		int first = 0, count = 0; // of indices
		int layer = -1;
	};
	// What fades together: its runs are painted by themselves, and then laid over the rest as one picture.
	struct Layer {
		int outer = -1; // that it is a part of
		float opacity = 1;
	};

	PaintList();
	~PaintList();
	PaintList(const PaintList&) = delete;

	std::vector<PaintVertex> vertices;
	std::vector<std::uint32_t> indices;
	std::vector<Run> runs;
	std::vector<Layer> layers; // may change at any time

	void Clear();
	// Call it after changing the fields.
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
	// Space takes the positions of a list to pixels of the target, from the bottom left.
	void Paint(PaintList& list, const Matrix4x4& space = {}, float opacity = 1);

	int Width() const;
	int Height() const;

	// Paints into a texture outside of the frame's drawing.
	static void PaintInto(RenderTexture& target, PaintList& list, const Matrix4x4& space = {});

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
