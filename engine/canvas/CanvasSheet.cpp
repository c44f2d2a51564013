/*
 * Turns the graphics of one canvas into a list of triangles that the painter can draw. In each
 * frame Begin puts the former items aside, Add and the layer calls collect new ones, and End
 * compares both and redraws the list only if they differ. Graphics keep their own meshes, so a
 * redraw often just copies them with a new placement and alpha. Placement is the 2D transform that
 * takes a graphic's units to those of the sheet.
 */
#include "engine/canvas/CanvasSheet.h"

#include "engine/base/Notice.h"

#include <algorithm>
#include <cstring>

Placement Placement::Of(const SceneObject& object) {
	Vector3 position = object.LocalPosition(), scale = object.LocalScale();
	Quaternion turn = object.LocalRotation();
	// No rotation, so the axes need no quaternion products.
	if (turn.x == 0 && turn.y == 0 && turn.z == 0) return {{scale.x, 0}, {0, scale.y}, {position.x, position.y}};
	Vector3 right = turn * Vector3{scale.x, 0, 0}, up = turn * Vector3{0, scale.y, 0};
	return {{right.x, right.y}, {up.x, up.y}, {position.x, position.y}};
}

Vector2 Placement::Inverse(Vector2 p) const {
	// The area that a unit square takes up, with a sign; 0 if the axes are parallel or one has no
	// length. With right (2, 0), up (0, 4) and origin (10, 0), the point (14, 8) gives d = (4, 8)
	// and the result (16 / 8, 16 / 8) = (2, 2).
	float determinant = right.x * up.y - right.y * up.x;
	if (determinant == 0) return {INFINITY, INFINITY};
	Vector2 d = p - origin;
	return {(d.x * up.y - d.y * up.x) / determinant, (d.y * right.x - d.x * right.y) / determinant};
}

Rect Placement::Bounds(const Rect& area) const {
	Vector2 middle = Point(area.Center());
	// The upright box around the turned area: 100 x 20 turned by 90 degrees has half sizes of 10
	// and 50.
	Vector2 half{(std::abs(right.x) * area.width + std::abs(up.x) * area.height) * 0.5f,
				 (std::abs(right.y) * area.width + std::abs(up.y) * area.height) * 0.5f};
	return {middle.x - half.x, middle.y - half.y, 2 * half.x, 2 * half.y};
}

std::vector<CanvasSheet*>& CanvasSheet::All() {
	static std::vector<CanvasSheet*> sheets;
	return sheets;
}

void CanvasSheet::Begin(int sortingOrder, Ref<SceneObject> standsAt) {
	order = sortingOrder;
	world = standsAt;
	// Swapping keeps the last frame for HasChanged and reuses the memory of the one before.
	std::swap(items, formerItems);
	std::swap(clips, formerClips);
	items.clear();
	clips.clear();
	layers.clear();
	_madeAhead = 0;
	// Of sheets with the same order, the one that begins first is the lowest.
	auto isBelow = [](int value, const CanvasSheet* sheet) { return value < sheet->order; };
	// Goes behind sheets of equal order. The list must have been emptied for this frame, or the
	// sheet would be in it twice.
	All().insert(std::upper_bound(All().begin(), All().end(), order, isBelow), this);
}

int CanvasSheet::AddClip(const Clip& clip) {
	clips.push_back(clip);
	return int(clips.size()) - 1;
}

// Items outside of their clip aren't drawn, but get their first meshes, some in each frame: a list's next rows are
// then ready when it scrolls.
void CanvasSheet::Add(const Item& item) {
	constexpr int AHEAD_A_FRAME = 24;
	if (item.clip < 0 || clips[item.clip].area.Overlaps(item.placement.Bounds(item.area))) return items.push_back(item);
	// Only graphics without any mesh use up the allowance, which is counted for each sheet.
	if (!item.graphic->_mesh && item.alpha > 0 && _madeAhead++ < AHEAD_A_FRAME) MakeMesh(item);
}

void CanvasSheet::MakeMesh(const Item& item) {
	Graphic& graphic = *item.graphic;
	// Cleared before drawing, so a change made while drawing still counts for the next frame. A
	// graphic that throws keeps what it has drawn so far, and isn't tried again until it changes.
	graphic._changed = false;
	graphic._drawnArea = item.area;
	if (!graphic._mesh) graphic._mesh = std::make_unique<CanvasMesh>();
	graphic._mesh->Clear();
	try {
		graphic.Draw(*graphic._mesh);
	} catch (...) {
		LogCaughtError(graphic.Describe().c_str());
	}
}

int CanvasSheet::BeginLayer(PaintList::Layer layer) {
	layers.push_back(layer);
	return int(layers.size()) - 1;
}

void CanvasSheet::EndLayer(int layer, std::size_t firstItem) {
	// Where two graphics overlap, fading each by itself would let the lower one show through the
	// upper, so the layer stays.
	if (HasOverlaps(firstItem)) return;
	// Without overlaps, each graphic can fade by itself, which is cheaper than a layer.
	for (std::size_t i = firstItem; i < items.size(); i++) {
		// Items of a group that ignores outer groups lie in the same range but not in this layer,
		// and must not fade with it.
		if (items[i].layer != layer) continue;
		items[i].alpha *= layers[layer].opacity;
		items[i].layer = layers[layer].outer;
	}
}

bool CanvasSheet::HasOverlaps(std::size_t firstItem) const {
	for (std::size_t i = firstItem; i < items.size(); i++) {
		if (items[i].alpha <= 0) continue;
		// Compares upright bounds, so turned graphics may count as overlapping without touching.
		// That costs a layer but doesn't change the picture.
		Rect area = items[i].placement.Bounds(items[i].area);
		for (std::size_t below = firstItem; below < i; below++) {
			if (items[below].alpha > 0 && area.Overlaps(items[below].placement.Bounds(items[below].area))) return true;
		}
	}
	return false;
}

float CanvasSheet::OpacityOf(int layer) const {
	float opacity = 1;
	// A layer of 0.5 within one of 0.8 gives 0.4; -1, no layer, gives 1.
	for (; layer >= 0; layer = layers[layer].outer) opacity *= layers[layer].opacity;
	return opacity;
}

bool CanvasSheet::HasChanged() const {
	if (items.size() != formerItems.size() || clips.size() != formerClips.size()) return true;
	for (std::size_t i = 0; i < clips.size(); i++) {
		if (!(clips[i].area == formerClips[i].area) || clips[i].radius != formerClips[i].radius) return true;
	}
	for (std::size_t i = 0; i < items.size(); i++) {
		const Item &now = items[i], &former = formerItems[i];
		// An invisible graphic keeps its flag until it is shown; the new alpha then causes the
		// redraw.
		if (now.graphic->_changed && now.alpha > 0) return true;
		// Whether an item is touchable isn't compared, as it has no effect on the triangles.
		if (now.graphic.GetLife() != former.graphic.GetLife() || now.clip != former.clip || now.alpha != former.alpha ||
			now.layer != former.layer || !(now.area == former.area) ||
			std::memcmp(&now.placement, &former.placement, sizeof now.placement) != 0) {
			return true;
		}
	}
	return false;
}

int CanvasSheet::End() {
	int remade = HasChanged() ? Redraw() : 0;
	// Copied in every frame, because HasChanged doesn't look at opacities: a layer can fade
	// without a redraw.
	list.layers = layers;
	return remade;
}

int CanvasSheet::Redraw() {
	int remade = 0;
	list.Clear();
	for (const Item& item : items) {
		Graphic& graphic = *item.graphic;
		if (item.alpha <= 0) continue;
		// The mesh depends on the size of the graphic but not on its placement, so moving it
		// rebuilds nothing.
		if (graphic._changed || !(graphic._drawnArea == item.area)) {
			MakeMesh(item);
			remade++;
		}
		Append(item, *graphic._mesh);
	}
	list.Update();
	return remade;
}

void CanvasSheet::Append(const Item& item, const CanvasMesh& mesh) {
	Rect clip = item.clip < 0 ? PaintList::Run().clip : clips[item.clip].area;
	float clipRadius = item.clip < 0 ? 0 : clips[item.clip].radius;
	auto firstVertex = std::uint32_t(list.vertices.size());
	int firstIndex = int(list.indices.size());

	for (std::size_t i = 0; i < mesh.parts.size(); i++) {
		const CanvasMesh::Part& part = mesh.parts[i];
		int end = i + 1 < mesh.parts.size() ? mesh.parts[i + 1].first : int(mesh.indices.size());
		// Use was called, but nothing was added after it.
		if (end == part.first) continue;
		PaintList::Run* last = list.runs.empty() ? nullptr : &list.runs.back();
		// Only the last run can be extended: joining an earlier one would change the drawing
		// order, and a run's indices must be contiguous.
		bool same = last && last->kind == part.kind && last->additive == part.additive &&
					last->texture == part.texture && last->grow == part.grow && last->clip == clip &&
					last->clipRadius == clipRadius && last->layer == item.layer;
		if (same) {
			last->count += end - part.first;
		} else {
			list.runs.push_back({part.kind, part.additive, part.texture, clip, clipRadius, part.grow,
								 firstIndex + part.first, end - part.first, item.layer});
		}
	}

	// 256 stands for 1, so that the shift by 8 leaves an opaque vertex at 255; 0.5 gives 255 * 128
	// >> 8 = 127.
	auto alpha = std::uint32_t(Clamp01(item.alpha) * 256);
	list.vertices.insert(list.vertices.end(), mesh.vertices.begin(), mesh.vertices.end());
	for (auto vertex = list.vertices.begin() + firstVertex; vertex != list.vertices.end(); ++vertex) {
		vertex->position = item.placement.Point(vertex->position);
		vertex->color[3] = std::uint8_t(vertex->color[3] * alpha >> 8);
	}
	// Behind 8 earlier vertices, a quad's 0 1 2 0 2 3 becomes 8 9 10 8 10 11.
	for (std::uint32_t index : mesh.indices) list.indices.push_back(firstVertex + index);
}
