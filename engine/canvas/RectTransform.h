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

// The points of the parent's rectangle that the lower left and the upper right corner keep their distance to,
// as shares of the parent's width and height. In content a name ("TopLeft", "Center",
// "StretchTop", "Stretch" …) or four numbers {left, bottom, right, top}.
struct Anchors {
	Vector2 min{0.5f, 0.5f};
	Vector2 max{0.5f, 0.5f};

	static const Anchors Center, TopLeft, Top, TopRight, Left, Right, BottomLeft, Bottom, BottomRight;
	static const Anchors Stretch, StretchTop, StretchBottom, StretchLeft, StretchRight;
};

// The rectangle that a scene object covers on a canvas. Units are those of the canvas, y
// goes up. The object's local position is that of its pivot relative to the parent's pivot, so moving
// the object moves the rectangle. When a parent changes its size, everything below it moves at once.
class RectTransform final : public Component {
public:
	// The rectangle of an object; it gets one if it has none.
	static RectTransform& Of(SceneObject& object);

	void SetAnchors(const Anchors& anchors);
	Vector2 AnchorMin() const { return _anchors.min; }
	Vector2 AnchorMax() const { return _anchors.max; }
	void SetAnchorMax(Vector2 max) { SetAnchors({_anchors.min, max}); }

	// The origin of the object's rotation and scale, as shares of its own size.
	Vector2 Pivot() const { return _pivot; }
	void SetPivot(Vector2 pivot);

	// The pivot's position relative to the anchors.
	Vector2 AnchoredPosition() const;
	void SetAnchoredPosition(Vector2 position);

	// The full size, whatever the anchors are.
	Vector2 Size() const { return Area().Size(); }
	float Width() const { return Size().x; }
	float Height() const { return Size().y; }
	void SetSize(Vector2 size);
	void SetWidth(float width) { SetSize({width, Height()}); }
	void SetHeight(float height) { SetSize({Width(), height}); }
	// The size minus the distance of the anchors: the full size unless they stretch the rectangle.
	void SetSizeDelta(Vector2 delta);

	// The lower left and the upper right corner, relative to their anchors.
	Vector2 OffsetMin() const;
	Vector2 OffsetMax() const;
	void SetOffsets(Vector2 min, Vector2 max);
	// Fills the parent up to these margins.
	void Fill(float left = 0, float bottom = 0, float right = 0, float top = 0);

	// The rectangle relative to its own pivot.
	Rect Area() const;
	// Lower left, upper left, upper right and lower right corner in the world; on a screen canvas in pixels from
	// the screen's lower left corner.
	std::array<Vector3, 4> WorldCorners() const;
	Rect ScreenArea() const;
	bool Contains(Vector2 screenPoint) const;
	Vector2 ToLocal(Vector2 screenPoint) const;

	// The nearest canvas on the object or above it; else none.
	Ref<Canvas> GetCanvas() const;

	void OnCreate() override;
	void
	OnParentChanged() override; // without keeping the world pose, it hangs in the new parent as it did in the old one

	static void Publish(Publisher& fields);

	// The anchored position, and the object's local position that corresponds to it. When the object has
	// another local position by now, it was moved, and that one counts.
	struct PivotPosition {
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
	mutable PivotPosition _position;
	mutable Ref<RectTransform> _outer;
	mutable SceneObject* _outerHost = nullptr;

	// The object's other enabled canvas components. Each of them sets and clears its own pointer.
	Graphic* _graphic = nullptr;
	Canvas* _canvas = nullptr;
	CanvasGroup* _group = nullptr;
	ClipArea* _clip = nullptr;
	LayoutElement* _element = nullptr;
	LayoutGroup* _layout = nullptr;
	SizeFitter* _fitter = nullptr;
	std::uint32_t _layoutVersion = 0; // grows when anything changes on this object that a layout depends on
};
