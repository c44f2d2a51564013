/*
 * Connects canvases, groups and clip areas with the RectTransform of their object, where
 * CanvasWalk looks them up while it collects graphics. An enabled canvas is also listed in
 * CanvasSystem, and an outermost one is fitted to the screen when it is enabled, when its
 * reference size changes and in each layout.
 */
#include "engine/canvas/Canvas.h"

#include "engine/canvas/CanvasSheet.h"
#include "engine/canvas/CanvasSystem.h"
#include "engine/canvas/RectTransform.h"
#include "engine/picture/Picture.h"
#include "engine/world/Publish.h"

#include <algorithm>

namespace {
Rect safeArea;
}

COMPONENT(Canvas)
void Canvas::Publish(Publisher& canvas) {
	canvas.Optional("sortingOrder", &Canvas::_sortingOrder);
	canvas.Optional("overrideSorting", &Canvas::_overrideSorting);
	canvas.Optional("space", &Canvas::_space);
	canvas.Optional("referenceSize", &Canvas::_referenceSize);
}

Canvas::Canvas() = default;
Canvas::~Canvas() = default;

Vector2 Canvas::ScreenSize() { return {float(Picture::Width()), float(Picture::Height())}; }

Rect Canvas::SafeArea() {
	Vector2 screen = ScreenSize();
	return safeArea.width > 0 ? safeArea : Rect{0, 0, screen.x, screen.y};
}

void Canvas::SetSafeArea(Rect area) { safeArea = area; }

RectTransform& Canvas::Rectangle() const { return RectTransform::Of(Host()); }

Canvas& Canvas::Outermost() {
	Canvas* outermost = this;
	// Doesn't stop at the first canvas above, since that one may be nested too.
	for (Ref<SceneObject> above = Host().Parent(); above; above = above->Parent()) {
		if (Ref<Canvas> canvas = above->Get<Canvas>()) outermost = canvas.Get();
	}
	return *outermost;
}

bool Canvas::IsOutermost() const { return !Host().Parent() || !Host().Parent()->GetAbove<Canvas>(); }

void Canvas::SetReferenceSize(Vector2 size) {
	_referenceSize = size;
	if (IsOutermost()) FitToScreen();
}

float Canvas::ScaleFactor() const {
	Vector2 screen = ScreenSize();
	// The smaller ratio lets the whole reference size fit. On a screen of 2400 x 1080, a reference
	// of 1920 x 1080 gives min(1.25, 1) = 1, and FitToScreen makes the canvas 2400 units wide.
	return Min(screen.x / _referenceSize.x, screen.y / _referenceSize.y);
}

void Canvas::FitToScreen() {
	// A canvas in the world keeps the position, scale and size that it has in the scene.
	if (_space == Space::World) return;
	Vector2 screen = ScreenSize();
	float scale = ScaleFactor();
	SceneObject& host = Host();
	Vector3 middle{screen.x / 2, screen.y / 2, 0};
	if (host.Position() != middle) host.SetPosition(middle);
	if (host.LocalScale() != Vector3{scale, scale, scale}) host.SetLocalScale({scale, scale, scale});
	RectTransform& rect = Rectangle();
	if (rect.Pivot() != Vector2{0.5f, 0.5f}) rect.SetPivot({0.5f, 0.5f});
	rect.SetSize(screen / scale);
}

// Stays set while the canvas is disabled, unlike the group and clip pointers below: the walk has
// to find a disabled canvas to leave out everything under it.
void Canvas::OnCreate() { Rectangle()._canvas = this; }

void Canvas::OnEnable() {
	CanvasSystem::Add(*this);
	if (IsOutermost()) FitToScreen();
}

void Canvas::OnDisable() { CanvasSystem::Remove(*this); }

void Canvas::OnDestroy() {
	// The rectangle may be gone before the canvas.
	if (Ref<RectTransform> rect = Host().Get<RectTransform>()) rect->_canvas = nullptr;
	// The list holds plain pointers and is read when the overlay is drawn, so the sheet must leave
	// it before the canvas frees it.
	if (_sheet) std::erase(CanvasSheet::All(), _sheet.get());
}

COMPONENT(CanvasGroup)
void CanvasGroup::Publish(Publisher& group) {
	group.Optional("alpha", &CanvasGroup::_alpha);
	group.Optional("touchable", &CanvasGroup::_touchable);
	group.Optional("ignoreOuterGroups", &CanvasGroup::_ignoreOuterGroups);
}

void CanvasGroup::OnEnable() { RectTransform::Of(Host())._group = this; }

void CanvasGroup::OnDisable() { RectTransform::Of(Host())._group = nullptr; }

COMPONENT(ClipArea)
void ClipArea::Publish(Publisher& clip) { clip.Optional("radius", &ClipArea::radius); }

void ClipArea::OnEnable() { RectTransform::Of(Host())._clip = this; }

void ClipArea::OnDisable() { RectTransform::Of(Host())._clip = nullptr; }
