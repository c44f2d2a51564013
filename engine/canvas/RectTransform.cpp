/*
 * Computes rectangles from anchors, pivot and size delta, and keeps two forms of one position in
 * step: the anchored one and the object's local one. AreaIn and AnchorPoint are plain calculations
 * on a parent's rectangle; Settle and PlaceIn use them to carry a position from one form to the
 * other. A setter that changes the shape goes through Resize, which settles the old state, changes
 * it, places the object again and then repairs what hangs below. Changing a field without that
 * order would lose moves made directly on the scene object.
 */
#include "engine/canvas/RectTransform.h"

#include "engine/canvas/Canvas.h"
#include "engine/world/Publish.h"

#include <algorithm>

const Anchors Anchors::Center{{0.5f, 0.5f}, {0.5f, 0.5f}}, Anchors::TopLeft{{0, 1}, {0, 1}},
	Anchors::Top{{0.5f, 1}, {0.5f, 1}}, Anchors::TopRight{{1, 1}, {1, 1}}, Anchors::Left{{0, 0.5f}, {0, 0.5f}},
	Anchors::Right{{1, 0.5f}, {1, 0.5f}}, Anchors::BottomLeft{{0, 0}, {0, 0}}, Anchors::Bottom{{0.5f, 0}, {0.5f, 0}},
	Anchors::BottomRight{{1, 0}, {1, 0}};
const Anchors Anchors::Stretch{{0, 0}, {1, 1}}, Anchors::StretchTop{{0, 1}, {1, 1}},
	Anchors::StretchBottom{{0, 0}, {1, 0}}, Anchors::StretchLeft{{0, 0}, {0, 1}}, Anchors::StretchRight{{1, 0}, {1, 1}};

void ReadField(const ContentValue& value, Anchors& field, ContentReader& reader) {
	static constexpr std::pair<std::string_view, const Anchors*> names[] = {
		{"Center", &Anchors::Center},
		{"TopLeft", &Anchors::TopLeft},
		{"Top", &Anchors::Top},
		{"TopRight", &Anchors::TopRight},
		{"Left", &Anchors::Left},
		{"Right", &Anchors::Right},
		{"BottomLeft", &Anchors::BottomLeft},
		{"Bottom", &Anchors::Bottom},
		{"BottomRight", &Anchors::BottomRight},
		{"Stretch", &Anchors::Stretch},
		{"StretchTop", &Anchors::StretchTop},
		{"StretchBottom", &Anchors::StretchBottom},
		{"StretchLeft", &Anchors::StretchLeft},
		{"StretchRight", &Anchors::StretchRight},
	};
	if (value.Is(ContentValue::Kind::Text)) {
		for (auto [name, anchors] : names) {
			if (name == value.text) {
				field = *anchors;
				return;
			}
		}
		value.Fail("no such anchors: '" + value.text + "'");
	}
	Vector4 shares;
	ReadField(value, shares, reader);
	field = {{shares.x, shares.y}, {shares.z, shares.w}};
}

void ReadField(const ContentValue& value, RectTransform::PivotPosition& field, ContentReader& reader) {
	// Resets local to NAN, so the next Settle places the object by the anchored position just read
	// and doesn't take its present local position for a move.
	field = {};
	ReadField(value, field.anchored, reader);
}

COMPONENT(RectTransform)
void RectTransform::Publish(Publisher& rect) {
	rect.Optional("anchors", &RectTransform::_anchors);
	rect.Optional("pivot", &RectTransform::_pivot);
	rect.Optional("position", &RectTransform::_position);
	rect.Optional("size", &RectTransform::_sizeDelta);
}

RectTransform& RectTransform::Of(SceneObject& object) { return *object.GetOrAdd<RectTransform>(); }

RectTransform* RectTransform::Outer() const {
	SceneObject* parent = Host().Parent().Get();
	if (parent != _outerHost || !_outer) {
		_outerHost = parent;
		_outer = parent ? parent->Get<RectTransform>() : nullptr;
	}
	return _outer.Get();
}

Rect RectTransform::OuterArea() const {
	const RectTransform* outer = Outer();
	return outer ? outer->Area() : Rect();
}

// A parent 800 wide with anchors 0 to 1 and a size delta of -40 gives 760; a pivot of 0.5 puts the
// left edge at -380.
Rect RectTransform::AreaIn(const Rect& outer) const {
	Vector2 size = Scale(outer.Size(), _anchors.max - _anchors.min) + _sizeDelta;
	return {-_pivot.x * size.x, -_pivot.y * size.y, size.x, size.y};
}

Rect RectTransform::Area() const {
	// Without stretching, the parent's size is multiplied by zero, so an empty rectangle does and
	// the walk up the parents is spared.
	bool stretched = _anchors.min.x != _anchors.max.x || _anchors.min.y != _anchors.max.y;
	return AreaIn(stretched ? OuterArea() : Rect());
}

Vector2 RectTransform::AnchorPoint(const Rect& outer) const {
	// Within stretched anchors the pivot's share decides: anchors 0.2 to 0.6 and a pivot of 0.5
	// give 0.4 of the parent's width.
	Vector2 share = _anchors.min + Scale(_anchors.max - _anchors.min, _pivot);
	return outer.Min() + Scale(outer.Size(), share);
}

// Synchronises the anchored position and the object's local position, from the one that was set last.
void RectTransform::Settle(const Rect& outer) const {
	Vector3 local = Host().LocalPosition();
	if (local.x == _position.local.x && local.y == _position.local.y) return;
	// NAN equals nothing, so a position that was never placed gets past the test above. There the
	// anchored position counts; otherwise the object was moved, and the anchored position follows.
	if (std::isnan(_position.local.x)) {
		const_cast<RectTransform*>(this)->PlaceIn(outer);
	} else {
		_position.local = {local.x, local.y};
		_position.anchored = _position.local - AnchorPoint(outer);
	}
}

void RectTransform::PlaceIn(const Rect& outer) {
	_position.local = _position.anchored + AnchorPoint(outer);
	Vector3 local = Host().LocalPosition();
	if (local.x != _position.local.x || local.y != _position.local.y) {
		Host().SetLocalPosition({_position.local.x, _position.local.y, local.z});
	}
}

void RectTransform::PlaceBelow(const Rect& before, const Rect& after) {
	for (SceneObject* child : Host().Children()) {
		RectTransform* inner = child->Get<RectTransform>().Get();
		if (!inner) continue;
		// Has to come before PlaceIn: a direct move of the child is measured against the anchor
		// point in the old rectangle.
		inner->Settle(before);
		Rect innerBefore = inner->AreaIn(before);
		inner->PlaceIn(after);
		inner->PlaceBelow(innerBefore, inner->AreaIn(after));
	}
}

template <class Change>
void RectTransform::Resize(Change change) {
	Rect outer = OuterArea();
	// Uses the old anchors, pivot and size, to save a direct move before change() replaces them.
	Settle(outer);
	Rect before = AreaIn(outer);
	change();
	PlaceIn(outer);
	Rect after = AreaIn(outer);
	// Children hang on the area alone, so an object that only moved needs nothing below it.
	if (before == after) return;
	MarkLayout();
	PlaceBelow(before, after);
}

void RectTransform::SetAnchors(const Anchors& anchors) {
	Resize([&] { _anchors = anchors; });
}

void RectTransform::SetPivot(Vector2 pivot) {
	Resize([&] { _pivot = pivot; });
}

void RectTransform::SetSizeDelta(Vector2 delta) {
	if (delta.x == _sizeDelta.x && delta.y == _sizeDelta.y) return;
	Resize([&] { _sizeDelta = delta; });
}

// With stretched anchors, 800 from the parent and a delta of -40 make 760; asking for 500 gives
// -40 + 500 - 760 = -300.
void RectTransform::SetSize(Vector2 size) { SetSizeDelta(_sizeDelta + size - Size()); }

Vector2 RectTransform::AnchoredPosition() const {
	Settle(OuterArea());
	return _position.anchored;
}

void RectTransform::SetAnchoredPosition(Vector2 position) {
	_position.anchored = position;
	PlaceIn(OuterArea());
}

Vector2 RectTransform::OffsetMin() const { return AnchoredPosition() - Scale(_sizeDelta, _pivot); }

Vector2 RectTransform::OffsetMax() const { return OffsetMin() + _sizeDelta; }

void RectTransform::SetOffsets(Vector2 min, Vector2 max) {
	// The size goes first, since the position is worked out from the new delta: offsets 10 and -20
	// give -30, and with a pivot of 0.5 the position -5.
	SetSizeDelta(max - min);
	SetAnchoredPosition(min + Scale(_sizeDelta, _pivot));
}

void RectTransform::Fill(float left, float bottom, float right, float top) {
	SetAnchors(Anchors::Stretch);
	SetOffsets({left, bottom}, {-right, -top});
}

std::array<Vector3, 4> RectTransform::WorldCorners() const {
	Rect outer = OuterArea();
	Settle(outer);
	Rect area = AreaIn(outer);
	Vector2 min = area.Min(), max = area.Max();
	const SceneObject& host = Host();
	return {host.ToWorld({min.x, min.y, 0}), host.ToWorld({min.x, max.y, 0}), host.ToWorld({max.x, max.y, 0}),
			host.ToWorld({max.x, min.y, 0})};
}

Rect RectTransform::ScreenArea() const {
	auto corners = WorldCorners();
	auto [left, right] = std::minmax({corners[0].x, corners[1].x, corners[2].x, corners[3].x});
	auto [bottom, top] = std::minmax({corners[0].y, corners[1].y, corners[2].y, corners[3].y});
	return {left, bottom, right - left, top - bottom};
}

Vector2 RectTransform::ToLocal(Vector2 screenPoint) const {
	Settle(OuterArea());
	Vector3 local = Host().ToLocal({screenPoint.x, screenPoint.y, Host().Position().z});
	return {local.x, local.y};
}

bool RectTransform::Contains(Vector2 screenPoint) const { return Area().Contains(ToLocal(screenPoint)); }

Ref<Canvas> RectTransform::GetCanvas() const { return Host().GetAbove<Canvas>(); }

void RectTransform::OnCreate() { Settle(OuterArea()); }

void RectTransform::OnParentChanged() {
	// _outer still holds the former parent's rectangle here; Outer() would already look at the new
	// parent.
	Rect former = _outer ? _outer->Area() : Rect();
	Settle(former);
	Rect before = AreaIn(former);
	_outerHost = nullptr;
	Rect outer = OuterArea();
	PlaceIn(outer);
	PlaceBelow(before, AreaIn(outer));
}
