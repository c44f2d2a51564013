/*
 * Measures and positions child rectangles in rows, columns and grids. While enabled, groups and
 * fitters are listed in LayoutPass and linked from their RectTransform, which is how the pass
 * finds them. The pass has a group Measure its children on one axis and then Place them on it, so
 * Place can rely on the extents just measured. Setters don't lay out themselves: they reset the
 * remembered state, and the next pass picks the object up.
 */
#include "engine/canvas/Layout.h"

#include "engine/canvas/LayoutPass.h"
#include "engine/canvas/RectTransform.h"
#include "engine/world/Publish.h"

#include <algorithm>

namespace {

float Along(int axis, Vector2 v) { return axis == 0 ? v.x : v.y; }

// 0 for left or top, 1 for right or bottom.
float Share(Alignment alignment, int axis) {
	// The enumerators run row by row in threes, so reordering them would break this. Right is 5: 5
	// % 3 = 2 gives 1 across, and 5 / 3 = 1 gives 0.5 down.
	int index = int(alignment);
	return (axis == 0 ? index % 3 : index / 3) * 0.5f;
}

void SetLength(RectTransform& rect, int axis, float length) {
	if (Along(axis, rect.Size()) == length) return;
	if (axis == 0)
		rect.SetWidth(length);
	else
		rect.SetHeight(length);
}

// Moves a child to that distance from its parent's left edge (axis 0) or top edge (axis 1).
void SetNearEdge(RectTransform& child, const Rect& outer, int axis, float distance) {
	SceneObject& host = child.Host();
	Vector3 position = host.LocalPosition();
	Rect area = child.Area();
	Vector3 scale = host.LocalScale();
	if (axis == 0) {
		// The area is relative to the child's pivot and unscaled. With outer.x = -100, distance
		// 10, area.x = -25 and scale 2, x becomes -40, which puts the left edge at -90.
		position.x = outer.x + distance - area.x * scale.x;
	} else {
		position.y = outer.Max().y - distance - area.Max().y * scale.y;
	}
	host.SetLocalPosition(position);
}

}

void Padding::Publish(Publisher& padding) {
	padding.Optional("left", &Padding::left);
	padding.Optional("right", &Padding::right);
	padding.Optional("top", &Padding::top);
	padding.Optional("bottom", &Padding::bottom);
}

COMPONENT(LayoutElement)
void LayoutElement::Publish(Publisher& element) {
	element.Optional("minimum", &LayoutElement::_minimum);
	element.Optional("preferred", &LayoutElement::_preferred);
	element.Optional("flexible", &LayoutElement::_flexible);
	element.Optional("ignored", &LayoutElement::_ignored);
}

void LayoutElement::OnEnable() {
	RectTransform& rect = RectTransform::Of(Host());
	rect._element = this;
	rect.MarkLayout();
}

void LayoutElement::OnDisable() {
	RectTransform& rect = RectTransform::Of(Host());
	rect._element = nullptr;
	rect.MarkLayout();
}

void LayoutGroup::Publish(Publisher& group) {
	group.Optional("padding", &LayoutGroup::_padding);
	group.Optional("alignment", &LayoutGroup::_alignment);
}

void LayoutGroup::OnEnable() {
	RectTransform::Of(Host())._layout = this;
	_seen = 0;
	LayoutPass::groups.push_back(this);
}

void LayoutGroup::OnDisable() {
	RectTransform::Of(Host())._layout = nullptr;
	std::erase(LayoutPass::groups, this);
}

// A group's own settings aren't part of LayoutPass::State, so changing them has to reset this to
// be noticed.
void LayoutGroup::MarkLayout() { _seen = 0; }

void LayoutGroup::Rebuild() { LayoutPass::Rebuild(Host()); }

void LayoutGroup::SetPadding(const Padding& padding) {
	_padding = padding;
	MarkLayout();
}

void LayoutGroup::SetAlignment(Alignment alignment) {
	_alignment = alignment;
	MarkLayout();
}

void LineLayout::Publish(Publisher& line) {
	LayoutGroup::Publish(line);
	line.Optional("spacing", &LineLayout::_spacing);
	line.Optional("sizeWidth", &LineLayout::_sizeWidth);
	line.Optional("sizeHeight", &LineLayout::_sizeHeight);
	line.Optional("spreadWidth", &LineLayout::_spreadWidth);
	line.Optional("spreadHeight", &LineLayout::_spreadHeight);
	line.Optional("reversed", &LineLayout::_reversed);
}

COMPONENT(HorizontalLayout)
COMPONENT(VerticalLayout)

void LineLayout::SetSpacing(float spacing) {
	_spacing = spacing;
	MarkLayout();
}

Extent LineLayout::WishOf(const RectTransform& child, int axis) const {
	bool sized = axis == 0 ? _sizeWidth : _sizeHeight;
	if (sized) return LayoutPass::Wish(child, axis);
	float length = Along(axis, child.Size());
	return {length, length, 0};
}

Extent LineLayout::Measure(int axis, const std::vector<RectTransform*>& children) {
	Extent whole;
	for (const RectTransform* child : children) {
		Extent wish = WishOf(*child, axis);
		// Lengths add up along the line; across it, the largest child decides. Preferred widths of
		// 50 and 80, with spacing 10 and padding 5 on each side, make 150 in a row and 90 in a
		// column.
		if (axis == _along) {
			whole.minimum += wish.minimum;
			whole.preferred += wish.preferred;
			whole.flexible += wish.flexible;
		} else {
			whole.minimum = Max(whole.minimum, wish.minimum);
			whole.preferred = Max(whole.preferred, wish.preferred);
			whole.flexible = Max(whole.flexible, wish.flexible);
		}
	}
	float around = axis == 0 ? _padding.left + _padding.right : _padding.top + _padding.bottom;
	// With no children, the unsigned size() - 1 would wrap around to a huge number.
	if (axis == _along && !children.empty()) around += _spacing * float(children.size() - 1);
	whole.minimum += around;
	whole.preferred += around;
	return whole;
}

void LineLayout::Place(int axis, const std::vector<RectTransform*>& children) {
	Rect area = RectTransform::Of(Host()).Area();
	bool sized = axis == 0 ? _sizeWidth : _sizeHeight;
	bool spread = axis == 0 ? _spreadWidth : _spreadHeight;
	float near = axis == 0 ? _padding.left : _padding.top;
	float room = Along(axis, area.Size()) - near - (axis == 0 ? _padding.right : _padding.bottom);
	float share = Share(_alignment, axis);

	if (axis != _along) {
		for (RectTransform* child : children) {
			Extent wish = WishOf(*child, axis);
			float length =
				spread || wish.flexible > 0 ? Max(room, wish.minimum) : Clamp(room, wish.minimum, wish.preferred);
			if (sized) SetLength(*child, axis, length);
			float own = sized ? length : wish.preferred;
			// A child longer than the room makes the difference negative, so it overflows on the
			// side away from the alignment, or on both when centred.
			SetNearEdge(*child, area, axis, near + (room - own) * share);
		}
		return;
	}

	Extent whole;
	for (const RectTransform* child : children) {
		Extent wish = WishOf(*child, axis);
		whole.minimum += wish.minimum;
		whole.preferred += wish.preferred;
		whole.flexible += spread ? Max(wish.flexible, 1.0f) : wish.flexible;
	}
	room -= _spacing * float(Max(int(children.size()) - 1, 0));
	// How far all children grow from minimum to preferred. Minimums of 50 and 50, preferred
	// lengths of 100 and 150 and a room of 175 give 75 / 150 = 0.5, so the slots are 75 and 100.
	// Equal sums would divide by zero and count as fully grown.
	float grown =
		whole.preferred > whole.minimum ? Clamp01((room - whole.minimum) / (whole.preferred - whole.minimum)) : 1.0f;
	// Space per unit of weight: 200 left over for weights 1 and 3 is 50 per unit, so they get 50
	// and 150.
	float extra = whole.flexible > 0 ? Max(room - whole.preferred, 0.0f) / whole.flexible : 0.0f;
	float at = near;
	// If space was shared out, the slots fill the room and there is nothing to align.
	if (extra == 0) at += (room - LerpUnclamped(whole.minimum, whole.preferred, grown)) * share;
	for (std::size_t i = 0; i < children.size(); i++) {
		RectTransform& child = *children[_reversed ? children.size() - 1 - i : i];
		Extent wish = WishOf(child, axis);
		float slot = LerpUnclamped(wish.minimum, wish.preferred, grown) +
					 extra * (spread ? Max(wish.flexible, 1.0f) : wish.flexible);
		if (sized) SetLength(child, axis, slot);
		// A child that keeps its own length is aligned inside its slot, which is longer only if
		// extra space was shared out.
		SetNearEdge(child, area, axis, sized ? at : at + (slot - wish.preferred) * share);
		at += slot + _spacing;
	}
}

COMPONENT(GridLayout)
void GridLayout::Publish(Publisher& grid) {
	LayoutGroup::Publish(grid);
	grid.Optional("cellSize", &GridLayout::_cellSize);
	grid.Optional("spacing", &GridLayout::_spacing);
	grid.Optional("columns", &GridLayout::_columns);
}

void GridLayout::SetCellSize(Vector2 size) {
	_cellSize = size;
	MarkLayout();
}

void GridLayout::SetSpacing(Vector2 spacing) {
	_spacing = spacing;
	MarkLayout();
}

int GridLayout::ColumnsIn(float width) const {
	if (_columns > 0) return _columns;
	float cell = _cellSize.x + _spacing.x;
	// n columns have n - 1 gaps, so one spacing is added before dividing: a width of 320 with
	// cells of 100 and gaps of 10 gives 330 / 110 = 3. The 0.01 keeps rounding errors from
	// dropping a column that just fits. The result is at least 1, as callers divide by it.
	return cell > 0 ? Max(1, FloorToInt((width - _padding.left - _padding.right + _spacing.x + 0.01f) / cell)) : 1;
}

Extent GridLayout::Measure(int axis, const std::vector<RectTransform*>& children) {
	int count = int(children.size());
	int cells;
	if (axis == 0) {
		// The width isn't settled yet, so a free grid aims for about as many columns as rows: 7
		// children give 3.
		cells = _columns > 0 ? _columns : CeilToInt(std::sqrt(float(count)));
	} else {
		int columns = ColumnsIn(RectTransform::Of(Host()).Width());
		cells = (count + columns - 1) / columns;
	}
	float around = axis == 0 ? _padding.left + _padding.right : _padding.top + _padding.bottom;
	float gap = Along(axis, _spacing);
	float length = around + Max(0.0f, float(cells) * (Along(axis, _cellSize) + gap) - gap);
	// A free grid can wrap into more rows, so its minimum width is a single cell.
	return {axis == 0 && _columns == 0 ? around + _cellSize.x : length, length, 0};
}

void GridLayout::Place(int axis, const std::vector<RectTransform*>& children) {
	for (RectTransform* child : children) SetLength(*child, axis, Along(axis, _cellSize));
	// Positions wait for the heights, because the column count needs the final width and the
	// vertical alignment the final height.
	if (axis == 0 || children.empty()) return;

	Rect area = RectTransform::Of(Host()).Area();
	int count = int(children.size());
	int columns = ColumnsIn(area.width), rows = (count + columns - 1) / columns;
	// With fewer children than columns, only the filled cells are aligned. A partly filled last
	// row still starts at the left of the block.
	Vector2 used{float(Min(columns, count)) * (_cellSize.x + _spacing.x) - _spacing.x,
				 float(rows) * (_cellSize.y + _spacing.y) - _spacing.y};
	float left = _padding.left + (area.width - _padding.left - _padding.right - used.x) * Share(_alignment, 0);
	float top = _padding.top + (area.height - _padding.top - _padding.bottom - used.y) * Share(_alignment, 1);
	for (int i = 0; i < count; i++) {
		SetNearEdge(*children[i], area, 0, left + float(i % columns) * (_cellSize.x + _spacing.x));
		SetNearEdge(*children[i], area, 1, top + float(i / columns) * (_cellSize.y + _spacing.y));
	}
}

COMPONENT(SizeFitter)
void SizeFitter::Publish(Publisher& fitter) {
	fitter.Optional("width", &SizeFitter::_width);
	fitter.Optional("height", &SizeFitter::_height);
}

void SizeFitter::OnEnable() {
	RectTransform::Of(Host())._fitter = this;
	_seen = 0;
	LayoutPass::fitters.push_back(this);
}

void SizeFitter::OnDisable() {
	RectTransform::Of(Host())._fitter = nullptr;
	std::erase(LayoutPass::fitters, this);
}

void SizeFitter::SetFit(Fit width, Fit height) {
	_width = width;
	_height = height;
	// The modes aren't part of the state either, so the next Update has to be forced.
	_seen = 0;
}

void SizeFitter::Rebuild() { LayoutPass::Rebuild(Host()); }
