#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"

#include <cstdint>
#include <vector>

class CanvasMesh;
class RectTransform;

// Base of everything that a canvas draws. An object has one graphic at most. While it is touchable, a
// graphic takes the touches inside its rectangle, also when it is transparent.
class Graphic : public Component {
public:
	const Color& GetColor() const { return _color; }
	void SetColor(const Color& color);
	float Alpha() const { return _color.a; }
	void SetAlpha(float alpha) { _color.a = alpha; }

	bool IsTouchable() const { return _touchable; }
	void SetTouchable(bool touchable) { _touchable = touchable; }
	// Insets of the touchable area from the rectangle: left, bottom, right, top. Negative insets make
	// the area larger than the rectangle.
	Vector4 TouchPadding() const { return _touchPadding; }
	void SetTouchPadding(Vector4 padding) { _touchPadding = padding; }

	RectTransform& Rectangle() const;

	// The size that layouts give it if there is room. The height may depend on the width.
	virtual float PreferredWidth() const { return 0; }
	virtual float PreferredHeight(float width) const { return 0; }

	// Adds its triangles to the mesh, in the units of its rectangle. Called when the rectangle or the graphic
	// has changed, but not for its alpha, which the canvas applies.
	virtual void Draw(CanvasMesh& mesh) = 0;

	void OnEnable() override;
	void OnDisable() override;
	static void Publish(Publisher& fields);

protected:
	Graphic();
	~Graphic() override;

	// Call it when Draw would give another mesh. `sized`: the preferred size has changed too.
	void MarkChanged(bool sized = false);
	// The colour for Draw, opaque.
	Color Ink() const { return _color.WithAlpha(1); }

private:
	friend struct CanvasSheet;

	Color _color = Color::White;
	Vector4 _touchPadding;
	bool _touchable = false;
	bool _changed = true;
	Rect _drawnArea;
	std::unique_ptr<CanvasMesh> _mesh; // what Draw made last
};
