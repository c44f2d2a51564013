/*
 * Ties a drawable component to its object's rectangle while it is enabled, and records when its
 * mesh or the layout is out of date.
 */
#include "engine/canvas/Graphic.h"

#include "engine/canvas/CanvasMesh.h"
#include "engine/canvas/RectTransform.h"
#include "engine/world/Publish.h"

Graphic::Graphic() = default;
Graphic::~Graphic() = default;

RectTransform& Graphic::Rectangle() const { return RectTransform::Of(Host()); }

void Graphic::SetColor(const Color& color) {
	// Compared without alpha, which isn't part of the mesh: fading from 1 to 0.5 rebuilds nothing.
	bool sameInk = color.WithAlpha(1) == Ink();
	_color = color;
	if (!sameInk) MarkChanged();
}

void Graphic::MarkChanged(bool sized) {
	_changed = true;
	if (sized && IsActiveAndEnabled()) Rectangle().MarkLayout();
}

void Graphic::OnEnable() {
	RectTransform& rect = Rectangle();
	rect._graphic = this;
	rect.MarkLayout();
}

void Graphic::OnDisable() {
	RectTransform& rect = Rectangle();
	// Another graphic may have registered since; its entry must stay.
	if (rect._graphic == this) rect._graphic = nullptr;
	rect.MarkLayout();
}

void Graphic::Publish(Publisher& graphic) {
	graphic.Optional("color", &Graphic::_color);
	graphic.Optional("touchable", &Graphic::_touchable);
	graphic.Optional("touchPadding", &Graphic::_touchPadding);
}
