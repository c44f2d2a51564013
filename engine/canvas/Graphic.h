#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"

#include <cstdint>
#include <vector>

class CanvasMesh;
class RectTransform;

// What a canvas can show. An object has one graphic at most. A graphic stops touches inside its
// rectangle while its touch switch is on, also when it is transparent.
class Graphic : public Component {
public:
	const Color& GetColor() const { return _color; }
	void SetColor(const Color& color);
	float Alpha() const { return _color.a; }
	void SetAlpha(float alpha) { _color.a = alpha; }

	bool IsTouchable() const { return _touchable; }
	void SetTouchable(bool touchable) { _touchable = touchable; }
	// How far the touchable part stays inside the rectangle: left, bottom, right, top. Negative
	// numbers let fingers be less exact.
	Vector4 TouchPadding() const { return _touchPadding; }
	void SetTouchPadding(Vector4 padding) { _touchPadding = padding; }

	RectTransform& Rectangle() const;

	// The size at which it looks best; layouts ask for it. The height may depend on the width that it gets.
	virtual float PreferredWidth() const { return 0; }
	virtual float PreferredHeight(float width) const { return 0; }

	// Draws itself into the mesh, in the units of its rectangle. Called when the rectangle or
	// the graphic has changed. The canvas sees to the alpha, which changes often.
	virtual void Draw(CanvasMesh& mesh) = 0;

	void OnEnable() override;
	void OnDisable() override;
	static void Publish(Publisher& fields);

protected:
	Graphic();
	~Graphic() override;

	// Call this when what Draw makes has changed. `sized`: the preferred size has changed too.
	void MarkChanged(bool sized = false);
	// The colour to draw with: without the alpha.
	Color Ink() const { return _color.WithAlpha(1); }

private:
	friend struct CanvasSheet;

	Color _color = Color::White;
	Vector4 _touchPadding;
	bool _touchable = false;
	bool _changed = true;
	Rect _drawnArea;
	std::unique_ptr<CanvasMesh> _mesh; // as last drawn
};
