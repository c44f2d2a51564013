#pragma once

#include "engine/canvas/CanvasMesh.h"
#include "engine/canvas/Graphic.h"
#include "engine/world/SceneObject.h"

// A 2D transform: rotation, scale and translation.
struct Placement {
	Vector2 right{1, 0}, up{0, 1}, origin;

	static Placement Of(const SceneObject& object);
	Vector2 Point(Vector2 p) const { return origin + right * p.x + up * p.y; }
	Vector2 Inverse(Vector2 p) const; // A singular transform gives a point far away.
	Rect Bounds(const Rect& area) const;

	friend Placement operator*(const Placement& outer, const Placement& inner) {
		return {outer.right * inner.right.x + outer.up * inner.right.y,
				outer.right * inner.up.x + outer.up * inner.up.y, outer.Point(inner.origin)};
	}
};

// What a canvas with an order of its own shows, in the order of drawing. It is gathered
// anew in every frame, and drawn anew only when it differs from the frame before.
struct CanvasSheet {
	struct Clip {
		Rect area;
		float radius;
	};
	struct Item {
		Ref<Graphic> graphic;
		Placement place;
		Rect area; // of its rectangle
		float alpha;
		int clip;
		int layer;
		bool touchable; // as far as groups are concerned
	};

	int order = 0;
	Ref<SceneObject> world; // of a canvas that stands in the scene; none: on the screen
	std::vector<Clip> clips, formerClips;
	std::vector<Item> items, formerItems;
	std::vector<PaintList::Layer> layers;
	PaintList list;

	void Begin(int sortingOrder, Ref<SceneObject> standsAt);
	int AddClip(const Clip& clip);
	void Add(const Item& item);
	// What is added in between fades together.
	int BeginLayer(PaintList::Layer layer);
	void EndLayer(int layer, std::size_t firstItem);
	float OpacityOf(int layer) const; // with those around it
	// Returns how many graphics had to draw themselves.
	int End();

	// Those of the last frame, the lowest first.
	static std::vector<CanvasSheet*>& All();

private:
	bool HasOverlaps(std::size_t firstItem) const;
	bool HasChanged() const;
	int Redraw();
	static void MakeMesh(const Item& item);
	void Append(const Item& item, const CanvasMesh& mesh);

	int _madeAhead = 0; // meshes in this frame
};
