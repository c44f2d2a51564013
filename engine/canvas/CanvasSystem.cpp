/*
 * Lays out the enabled canvases and draws their sheets over the picture. Layout fits and sorts the
 * outermost canvases, runs the layout pass, and lets CanvasWalk go down from each one, filling a
 * sheet for it and for each nested canvas with its own sorting. When the walks are over, End
 * brings the triangles of each sheet up to date. DrawOverlay later paints the sheets in the order
 * of CanvasSheet::All.
 */
#include "engine/canvas/CanvasSystem.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/CanvasSheet.h"
#include "engine/canvas/FontFace.h"
#include "engine/canvas/LayoutPass.h"
#include "engine/canvas/RectTransform.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Painter.h"
#include "engine/picture/Picture.h"

#include <algorithm>
#include <array>

// Walks through the objects below a canvas, and adds their graphics to its sheet.
class CanvasWalk {
public:
	// What an object inherits from those above it. It is handed down by value, so a change for one
	// branch doesn't reach its siblings. Clip and layer are indices into the lists of the current
	// sheet, and -1 means none.
	struct State {
		CanvasSheet* sheet = nullptr;
		Placement placement;
		Rect area;
		float alpha = 1;
		int clip = -1;
		int layer = -1;
		bool touchable = true;
	};

	// Adds an object and all below it. `state` includes the object's own placement.
	static void Enter(SceneObject& object, RectTransform& rect, State state) {
		float fade = 1; // opacity of this object and all below it, as one picture
		if (rect._canvas) {
			// Hides everything below a disabled canvas as well.
			if (!rect._canvas->IsEnabled()) return;
			if (rect._canvas->OverridesSorting() || !state.sheet) {
				// Layer indices mean nothing in another sheet. The opacities around the canvas are
				// multiplied into one fade instead, from which the new sheet can make a layer of
				// its own.
				if (state.sheet) fade = state.sheet->OpacityOf(std::exchange(state.layer, -1));
				OpenSheet(*rect._canvas, state);
			}
		}
		if (const CanvasGroup* group = rect._group) {
			// Drops the alpha, layers and touch state from above, including the fade just taken
			// from an outer sheet. The clip still applies.
			if (group->IgnoresOuterGroups()) {
				fade = 1;
				state.alpha = 1;
				state.layer = -1;
				state.touchable = true;
			}
			fade *= group->Alpha();
			state.touchable = state.touchable && group->IsTouchable();
		}
		CanvasSheet& sheet = *state.sheet;
		const std::size_t firstItem = sheet.items.size();
		// At 1 there is nothing to fade, and at 0 nothing to draw, so multiplying the alpha is
		// enough.
		const bool isLayer = fade > 0 && fade < 1;
		if (isLayer) {
			state.layer = sheet.BeginLayer({state.layer, fade});
		} else {
			state.alpha *= fade;
		}
		// Added before the children, so it lies beneath them, and before the clip is narrowed, so
		// a clip area doesn't cut the graphic of its own object.
		if (const Graphic* graphic = rect._graphic) {
			sheet.Add({rect._graphic, state.placement, state.area, state.alpha * graphic->Alpha(), state.clip,
					   state.layer, state.touchable});
		}
		if (rect._clip) Narrow(*rect._clip, state);
		for (SceneObject* child : object.Children()) Descend(*child, state);
		// Children worked on copies of the state, so this is still the layer begun above.
		if (isLayer) sheet.EndLayer(state.layer, firstItem);
	}

	static void FitToScreen(Canvas& canvas) { canvas.FitToScreen(); }

private:
	static void Descend(SceneObject& object, const State& outer) {
		if (!object.IsActive()) return;
		RectTransform* rect = object.Get<RectTransform>().Get();
		State state = outer;
		if (rect) {
			// Goes from the top down: the area of a parent has to be known before those of its
			// children.
			rect->Settle(outer.area);
			state.area = rect->AreaIn(outer.area);
			state.placement = outer.placement * Placement::Of(object);
			Enter(object, *rect, state);
		} else if (object.ChildCount() > 0) {
			// An object without a rectangle still moves and scales its children, but gives them an
			// empty area to lie in.
			state.area = {};
			state.placement = outer.placement * Placement::Of(object);
			for (SceneObject* child : object.Children()) Descend(*child, state);
		}
	}

	static void OpenSheet(Canvas& canvas, State& state) {
		if (!canvas._sheet) canvas._sheet = std::make_unique<CanvasSheet>();
		CanvasSheet* outer = state.sheet;
		Ref<SceneObject> world;
		if (outer) {
			// A nested sheet is drawn in the same space as the one around it, whatever its own
			// canvas says.
			world = outer->world;
		} else if (canvas.GetSpace() == Canvas::Space::World) {
			world = &canvas.Host();
		}
		state.sheet = canvas._sheet.get();
		state.sheet->Begin(canvas.SortingOrder(), world);
		// The index belongs to the outer sheet, so the clip itself is copied into the new one.
		if (state.clip >= 0) state.clip = state.sheet->AddClip(outer->clips[state.clip]);
	}

	static void Narrow(const ClipArea& clip, State& state) {
		// Clips are upright, so a turned area clips to the box around it.
		Rect area = state.placement.Bounds(state.area);
		if (state.clip >= 0) {
			const Rect& outer = state.sheet->clips[state.clip].area;
			float left = Max(area.x, outer.x), bottom = Max(area.y, outer.y);
			// The part common to both: 0 to 100 within 60 to 200 leaves 60 to 100. Areas that
			// don't meet give a size of 0 instead of a negative one.
			area = {left, bottom, Max(0.0f, Min(area.Max().x, outer.Max().x) - left),
					Max(0.0f, Min(area.Max().y, outer.Max().y) - bottom)};
		}
		// Scales the radius to the units of the sheet, and limits it to half the shorter side.
		float radius = Min(clip.radius * state.placement.right.Length(), Min(area.width, area.height) / 2);
		state.clip = state.sheet->AddClip({area, radius});
	}
};

namespace {

// The sibling indices from the root to an object. Comparing two gives their drawing order.
using HierarchyPath = std::array<int, 8>;

struct Outermost {
	Canvas* canvas;
	int order;
	HierarchyPath path;
};

std::vector<Canvas*> canvases; // enabled and active ones
std::vector<Outermost> outermost;
CanvasSystem::Figures figures;

// Counts the levels first, then fills the path from the object up to its root. The second child of
// the first root gets 1, 2 and then zeros. Levels below the eighth are left out, so objects that
// differ only there compare as equal.
HierarchyPath PathOf(const SceneObject& object) {
	HierarchyPath path{};
	int depth = 0;
	for (const SceneObject* above = &object; above; above = above->Parent().Get()) depth++;
	for (const SceneObject* above = &object; above; above = above->Parent().Get()) {
		// The 1 keeps 0 free for "no further level", which puts an object before its children.
		if (--depth < int(path.size())) path[depth] = above->SiblingIndex() + 1;
	}
	return path;
}

void DrawOverlay(Painter& painter, Ref<Camera> camera) {
	for (CanvasSheet* sheet : CanvasSheet::All()) {
		// Without a camera, the canvases of the screen are painted; with one, those in the world
		// whose layer it shows.
		if (!camera && !sheet->world) painter.Paint(sheet->list);
		if (camera && sheet->world && (camera->Layers() >> sheet->world->Layer() & 1)) {
			// From clip space, -1 to 1, to pixels of the target.
			Matrix4x4 toPixels;
			// Half the width is both factor and offset: at 1920 pixels, -1 becomes 0 and 1 becomes
			// 1920.
			toPixels.columns[0].x = toPixels.columns[3].x = painter.Width() * 0.5f;
			toPixels.columns[1].y = toPixels.columns[3].y = painter.Height() * 0.5f;
			painter.Paint(sheet->list,
						  toPixels * camera->ProjectionMatrix() * camera->ViewMatrix() * sheet->world->LocalToWorld());
		}
	}
}

}

void CanvasSystem::Open() { Picture::SetOverlay(&DrawOverlay); }

void CanvasSystem::Close() {
	Picture::SetOverlay(nullptr);
	CanvasSheet::All().clear();
	FontFace::CloseAll();
}

void CanvasSystem::Add(Canvas& canvas) { canvases.push_back(&canvas); }

void CanvasSystem::Remove(Canvas& canvas) { std::erase(canvases, &canvas); }

const CanvasSystem::Figures& CanvasSystem::LastFrame() { return figures; }

void CanvasSystem::Layout() {
	outermost.clear();
	for (Canvas* canvas : canvases) {
		if (!canvas->IsOutermost()) continue;
		// Done in each frame, so a new screen size needs no notice, and before the layout pass,
		// which then works with the final sizes.
		CanvasWalk::FitToScreen(*canvas);
		outermost.push_back({canvas, canvas->SortingOrder(), PathOf(canvas->Host())});
	}
	// Begin puts a sheet behind those of equal order, so this order also decides between canvases
	// with the same sorting order.
	std::sort(outermost.begin(), outermost.end(), [](const Outermost& a, const Outermost& b) {
		return std::tie(a.order, a.path) < std::tie(b.order, b.path);
	});

	LayoutPass::Update();

	std::vector<CanvasSheet*>& sheets = CanvasSheet::All();
	// The sheets enter again in Begin; one whose canvas was disabled stays out.
	sheets.clear();
	for (const Outermost& one : outermost) {
		SceneObject& host = one.canvas->Host();
		RectTransform& rect = one.canvas->Rectangle();
		CanvasWalk::State state;
		state.area = rect.Area();
		if (one.canvas->GetSpace() == Canvas::Space::Screen) {
			Vector3 position = host.Position();
			// The world of such a canvas is in pixels, so the host's placement leads straight to
			// them. A canvas in the world starts without a placement, because DrawOverlay applies
			// its object's matrix.
			state.placement = {{host.Scale().x, 0}, {0, host.Scale().y}, {position.x, position.y}};
		}
		CanvasWalk::Enter(host, rect, state);
	}

	figures = {};
	for (CanvasSheet* sheet : sheets) {
		// Waits for all walks, as a nested canvas has its sheet in this list too.
		figures.remade += sheet->End();
		figures.graphics += int(sheet->items.size());
		figures.runs += int(sheet->list.runs.size());
	}
}
