#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"

#include <array>

class Canvas;
class CanvasGroup;
class ClipArea;
class Graphic;
class LayoutElement;
class LayoutGroup;
class SizeFitter;

// Where a rectangle hangs in its parent's: the shares of the parent's width and height at
// which its lower left and upper right corner are held. In content a name ("TopLeft", "Center",
// "StretchTop", "Stretch" …) or four numbers {left, bottom, right, top}.
struct Anchors {
	Vector2 min{0.5f, 0.5f};
	Vector2 max{0.5f, 0.5f};

	static const Anchors Center, TopLeft, Top, TopRight, Left, Right, BottomLeft, Bottom, BottomRight;
	static const Anchors Stretch, StretchTop, StretchBottom, StretchLeft, StretchRight;
};

// The rectangle that a scene object covers on a canvas. Units are those of the canvas, y
// goes up. The object's local position is where its pivot stands, seen from the parent's
// pivot; whoever moves the object moves the rectangle. When a parent changes its size,
// everything below it is in its new place at once.
class RectTransform final : public Component {
public:
	// The rectangle of an object; it gets one if it has none.
	static RectTransform& Of(SceneObject& object);

	const Anchors& GetAnchors() const { return _anchors; }
	void SetAnchors(const Anchors& anchors);
	Vector2 AnchorMin() const { return _anchors.min; }
	Vector2 AnchorMax() const { return _anchors.max; }
	void SetAnchorMin(Vector2 min) { SetAnchors({min, _anchors.max}); }
	void SetAnchorMax(Vector2 max) { SetAnchors({_anchors.min, max}); }

	// The point that the object turns and grows about, in shares of its own size.
	Vector2 Pivot() const { return _pivot; }
	void SetPivot(Vector2 pivot);

	// Where the pivot stands, seen from the point of the parent that the anchors mean.
	Vector2 AnchoredPosition() const;
	void SetAnchoredPosition(Vector2 position);

	// The size, whatever the anchors are.
	Vector2 Size() const { return Area().Size(); }
	float Width() const { return Size().x; }
	float Height() const { return Size().y; }
	void SetSize(Vector2 size);
	void SetWidth(float width) { SetSize({width, Height()}); }
	void SetHeight(float height) { SetSize({Width(), height}); }
	// The size beyond what the anchors span: all of it unless they stretch the rectangle.
	Vector2 SizeDelta() const { return _sizeDelta; }
	void SetSizeDelta(Vector2 delta);

	// The lower left and the upper right corner, seen from their anchors.
	Vector2 OffsetMin() const;
	Vector2 OffsetMax() const;
	void SetOffsets(Vector2 min, Vector2 max);
	// Fills the parent, but for these margins.
	void Fill(float left = 0, float bottom = 0, float right = 0, float top = 0);

	// Seen from its own pivot.
	Rect Area() const;
	// In the world; on a screen canvas those are pixels, from the lower left corner of the screen.
	// Lower left, upper left, upper right, lower right.
	std::array<Vector3, 4> WorldCorners() const;
	Rect ScreenArea() const;
	bool Contains(Vector2 screenPoint) const;
	Vector2 ToLocal(Vector2 screenPoint) const;

	// The canvas that it is drawn on; none outside of any.
	Ref<Canvas> GetCanvas() const;

	void OnCreate() override;
	void
	OnParentChanged() override; // without keeping the world pose, it hangs in the new parent as it did in the old one

	static void Publish(Publisher& fields);

	// The anchored position, and the object's local position that belongs to it: when the
	// object was moved since, that is what counts.
	struct Place {
		Vector2 anchored;
		Vector2 local{NAN, NAN};
	};

private:
	friend class Canvas;
	friend class CanvasGroup;
	friend class CanvasSystem;
	friend class CanvasWalk;
	friend class ClipArea;
	friend class Graphic;
	friend class LayoutElement;
	friend class LayoutGroup;
	friend class LayoutPass;
	friend class Label;
	friend class SizeFitter;

	RectTransform* Outer() const;
	Rect OuterArea() const;
	Rect AreaIn(const Rect& outer) const;
	Vector2 AnchorPoint(const Rect& outer) const;
	void Settle(const Rect& outer) const;
	void PlaceIn(const Rect& outer);
	template <class Change>
	void Resize(Change change);
	void PlaceBelow(const Rect& before, const Rect& after);
	void MarkLayout() { _layoutVersion++; }

	Anchors _anchors;
	Vector2 _pivot{0.5f, 0.5f};
	Vector2 _sizeDelta{100, 100};
	mutable Place _place;
	mutable Ref<RectTransform> _outer;
	mutable SceneObject* _outerHost = nullptr;

	// What else is on the object and switched on; each part enters and removes itself.
	Graphic* _graphic = nullptr;
	Canvas* _canvas = nullptr;
	CanvasGroup* _group = nullptr;
	ClipArea* _clip = nullptr;
	LayoutElement* _element = nullptr;
	LayoutGroup* _layout = nullptr;
	SizeFitter* _fitter = nullptr;
	std::uint32_t _layoutVersion = 0; // of everything on this object that a layout depends on
};
