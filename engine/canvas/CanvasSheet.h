#pragma once

#include "engine/canvas/CanvasMesh.h"
#include "engine/canvas/Graphic.h"
#include "engine/world/SceneObject.h"

// A 2D transform: rotation, scale and translation.
struct Placement {
	Vector2 right{1, 0}, up{0, 1}, origin;

	static Placement Of(const SceneObject& object);
	Vector2 Point(Vector2 p) const { return origin + right * p.x + up * p.y; }
	Vector2 Inverse(Vector2 p) const; // of a singular transform: a point far away
	Rect Bounds(const Rect& area) const;

	friend Placement operator*(const Placement& outer, const Placement& inner) {
		return {outer.right * inner.right.x + outer.up * inner.right.y,
				outer.right * inner.up.x + outer.up * inner.up.y, outer.Point(inner.origin)};
	}
};

// All graphics of a canvas that has a sorting order of its own, in drawing order. They are collected
// in every frame, and their triangles rebuilt only when they differ from the frame before.
struct CanvasSheet {
	struct Clip {
		Rect area;
		float radius;
	};
	struct Item {
		Ref<Graphic> graphic;
		Placement placement;
		Rect area; // the graphic's rectangle
		float alpha;
		int clip;
		int layer;
		bool touchable; // no CanvasGroup above it forbids touches
	};

	int order = 0;
	Ref<SceneObject> world; // the object of a canvas in Space::World; else none
	std::vector<Clip> clips, formerClips;
	std::vector<Item> items, formerItems;
	std::vector<PaintList::Layer> layers;
	PaintList list;

	void Begin(int sortingOrder, Ref<SceneObject> standsAt);
	int AddClip(const Clip& clip);
	void Add(const Item& item);
	// Items that are added between these two calls fade together, as one picture.
	int BeginLayer(PaintList::Layer layer);
	void EndLayer(int layer, std::size_t firstItem);
	float OpacityOf(int layer) const; // multiplied by the opacities of the layers around it
	// Returns how many graphics had to rebuild their meshes.
	int End();

	// The sheets of the last frame, from the lowest to the topmost.
	static std::vector<CanvasSheet*>& All();

private:
	bool HasOverlaps(std::size_t firstItem) const;
	bool HasChanged() const;
	int Redraw();
	static void MakeMesh(const Item& item);
	void Append(const Item& item, const CanvasMesh& mesh);

	int _madeAhead = 0; // meshes built in this frame for items outside of their clip
};
