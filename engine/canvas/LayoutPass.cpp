/*
 * Finds layouts that are out of date and runs them from the outermost group down. Update compares
 * a hash of each group and fitter with the one stored after its last run, and leaves the work to
 * Rebuild. Widths are finished for the whole tree before heights start, because wrapped text and
 * grid rows depend on them. A group keeps its children and extents from Measure for the later
 * steps.
 */
#include "engine/canvas/LayoutPass.h"

#include "engine/canvas/Graphic.h"
#include "engine/canvas/RectTransform.h"
#include "engine/world/SceneObject.h"

#include <bit>

std::vector<LayoutGroup*> LayoutPass::groups;
std::vector<SizeFitter*> LayoutPass::fitters;

// A hash of everything that this object's layout depends on: its size and its children.
std::uint64_t LayoutPass::State(const RectTransform& rect) {
	std::uint64_t state = 14695981039346656037u;
	// Multiplying after each xor makes the order count, so swapping two siblings changes the
	// state.
	auto add = [&](std::uint64_t value) { state = (state ^ value) * 1099511628211u; };
	Vector2 size = rect.Size();
	add(std::bit_cast<std::uint64_t>(size));
	add(rect._layoutVersion);
	if (!rect._layout) return state;
	for (SceneObject* child : rect.Host().Children()) {
		if (!child->IsActive()) continue;
		const RectTransform* inner = child->Get<RectTransform>().Get();
		if (!inner) continue;
		add(reinterpret_cast<std::uintptr_t>(inner));
		add(inner->_layoutVersion);
	}
	return state;
}

void LayoutPass::Update() {
	// A layout may change the input of another; in practice, the second round finds nothing to do.
	for (int round = 0; round < 4; round++) {
		bool changed = false;
		for (std::size_t i = 0; i < groups.size(); i++) {
			// Rebuilding an outer group also stores the states of the groups it lays out inside
			// it, so those needn't run again.
			if (groups[i]->_seen == State(RectTransform::Of(groups[i]->Host()))) continue;
			Rebuild(groups[i]->Host());
			changed = true;
		}
		for (std::size_t i = 0; i < fitters.size(); i++) {
			if (fitters[i]->_seen == State(RectTransform::Of(fitters[i]->Host()))) continue;
			Rebuild(fitters[i]->Host());
			changed = true;
		}
		if (!changed) return;
	}
}

void LayoutPass::Rebuild(SceneObject& host) {
	// An outer layout depends on this one's size, so it runs too.
	RectTransform* rect = &RectTransform::Of(host);
	while (RectTransform* outer = rect->Outer()) {
		if (!outer->_layout) break;
		rect = outer;
	}
	Run(*rect);
}

void LayoutPass::Run(RectTransform& rect) {
	for (int axis = 0; axis < 2; axis++) {
		Measure(rect, axis);
		Place(rect, axis);
	}
	// Comes last, because placing changes the sizes that State hashes.
	Remember(rect);
}

void LayoutPass::Measure(RectTransform& rect, int axis) {
	if (LayoutGroup* group = rect._layout) {
		if (axis == 0) {
			// The list is collected with the widths and reused for the heights, for placing and
			// for remembering.
			group->_children.clear();
			for (SceneObject* child : rect.Host().Children()) {
				RectTransform* inner = child->IsActive() ? child->Get<RectTransform>().Get() : nullptr;
				if (inner && !(inner->_element && inner->_element->IsIgnored())) group->_children.push_back(inner);
			}
		}
		// Children go first, as the group's Measure can read their extents through Wish.
		for (RectTransform* child : group->_children) Measure(*child, axis);
		group->_extents[axis] = group->Measure(axis, group->_children);
	}
	// Runs after the group's extent is stored, which Wish reads, and before Place, so that the
	// children are laid out in the fitted size.
	if (SizeFitter* fitter = rect._fitter) {
		SizeFitter::Fit fit = axis == 0 ? fitter->_width : fitter->_height;
		if (fit == SizeFitter::Fit::None) return;
		Extent wish = Wish(rect, axis);
		float length = fit == SizeFitter::Fit::Minimum ? wish.minimum : wish.preferred;
		if (axis == 0)
			rect.SetWidth(length);
		else
			rect.SetHeight(length);
	}
}

void LayoutPass::Place(RectTransform& rect, int axis) {
	LayoutGroup* group = rect._layout;
	if (!group) return;
	group->Place(axis, group->_children);
	// Parents go first here, since a child can only divide up its room once its own length is set.
	for (RectTransform* child : group->_children) Place(*child, axis);
}

void LayoutPass::Remember(RectTransform& rect) {
	if (rect._fitter) rect._fitter->_seen = State(rect);
	if (!rect._layout) return;
	for (RectTransform* child : rect._layout->_children) Remember(*child);
	rect._layout->_seen = State(rect);
}

Extent LayoutPass::Wish(const RectTransform& rect, int axis) {
	Extent wish;
	if (rect._layout) {
		wish = rect._layout->_extents[axis];
	} else if (rect._graphic) {
		wish.preferred = axis == 0 ? rect._graphic->PreferredWidth() : rect._graphic->PreferredHeight(rect.Width());
	}
	if (const LayoutElement* element = rect._element) {
		auto along = [axis](Vector2 v) { return axis == 0 ? v.x : v.y; };
		if (along(element->_minimum) >= 0) wish.minimum = along(element->_minimum);
		if (along(element->_preferred) >= 0) wish.preferred = along(element->_preferred);
		if (along(element->_flexible) >= 0) wish.flexible = along(element->_flexible);
	}
	// A minimum of 80 with a preferred length of 50 gives 80 for both, so LineLayout::Place gets a
	// valid range to clamp and interpolate in.
	wish.preferred = Max(wish.preferred, wish.minimum);
	return wish;
}
