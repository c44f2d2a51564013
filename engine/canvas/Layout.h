#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"

#include <vector>

class RectTransform;

// Layouts position the objects below them and fit sizes to contents. They run before a frame is
// drawn if anything has changed. Call Rebuild to get the result at once.

// The widths or heights that an object asks for, in canvas units.
struct Extent {
	float minimum = 0;
	float preferred = 0;
	float flexible = 0; // weight by which the remaining space is shared out
};

enum class Alignment { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight };

struct Padding {
	float left = 0, right = 0, top = 0, bottom = 0;

	static void Publish(Publisher& fields);
};

// Overrides the size that its object would ask a layout for.
class LayoutElement final : public Component {
public:
	bool IsIgnored() const { return _ignored; }

	// Width and height; a negative one isn't overridden.
	Vector2 Minimum() const { return _minimum; }
	Vector2 Preferred() const { return _preferred; }

	void OnEnable() override;
	void OnDisable() override;
	static void Publish(Publisher& fields);

private:
	friend class LayoutPass;

	Vector2 _minimum{-1, -1};
	Vector2 _preferred{-1, -1};
	Vector2 _flexible{-1, -1};
	bool _ignored = false;
};

// Base of the layouts that position the active objects directly below them.
class LayoutGroup : public Component {
public:
	const Padding& GetPadding() const { return _padding; }
	void SetPadding(const Padding& padding);
	Alignment GetAlignment() const { return _alignment; }
	void SetAlignment(Alignment alignment);

	// Lays out at once, with the layouts around it and below it.
	void Rebuild();

	void OnEnable() override;
	void OnDisable() override;
	static void Publish(Publisher& fields);

protected:
	friend class LayoutPass;

	// Called first for widths (axis 0), then for heights (axis 1).
	virtual Extent Measure(int axis, const std::vector<RectTransform*>& children) = 0;
	virtual void Place(int axis, const std::vector<RectTransform*>& children) = 0;
	void MarkLayout();

	Padding _padding;
	Alignment _alignment = Alignment::TopLeft;

private:
	std::vector<RectTransform*> _children; // during a layout pass
	Extent _extents[2];
	std::uint64_t _seen = 0; // LayoutPass::State of the last layout
};

// Lines up its children in a row or a column.
class LineLayout : public LayoutGroup {
public:
	float Spacing() const { return _spacing; }
	void SetSpacing(float spacing);

	static void Publish(Publisher& fields);

protected:
	explicit LineLayout(int along) : _along(along) {}

	Extent Measure(int axis, const std::vector<RectTransform*>& children) override;
	void Place(int axis, const std::vector<RectTransform*>& children) override;

private:
	Extent WishOf(const RectTransform& child, int axis) const;

	int _along;
	float _spacing = 0;
	// Whether the children get their preferred sizes, or keep their own.
	bool _sizeWidth = false, _sizeHeight = false;
	// Whether the remaining space is shared out among the children.
	bool _spreadWidth = false, _spreadHeight = false;
	bool _reversed = false;
};

class HorizontalLayout : public LineLayout {
public:
	HorizontalLayout() : LineLayout(0) {}
};

class VerticalLayout : public LineLayout {
public:
	VerticalLayout() : LineLayout(1) {}
};

// Lays out its children in rows of equal cells.
class GridLayout : public LayoutGroup {
public:
	Vector2 CellSize() const { return _cellSize; }
	void SetCellSize(Vector2 size);
	Vector2 Spacing() const { return _spacing; }
	void SetSpacing(Vector2 spacing);
	// 0: as many as fit the width.
	int Columns() const { return _columns; }

	static void Publish(Publisher& fields);

protected:
	Extent Measure(int axis, const std::vector<RectTransform*>& children) override;
	void Place(int axis, const std::vector<RectTransform*>& children) override;

private:
	int ColumnsIn(float width) const;

	Vector2 _cellSize{100, 100};
	Vector2 _spacing;
	int _columns = 0;
};

// Gives its object the size that its text, picture or layout asks for.
class SizeFitter : public Component {
public:
	enum class Fit { None, Minimum, Preferred };

	Fit Width() const { return _width; }
	Fit Height() const { return _height; }
	void SetFit(Fit width, Fit height);

	void Rebuild();

	void OnEnable() override;
	void OnDisable() override;
	static void Publish(Publisher& fields);

private:
	friend class LayoutPass;

	Fit _width = Fit::None;
	Fit _height = Fit::None;
	std::uint64_t _seen = 0;
};
