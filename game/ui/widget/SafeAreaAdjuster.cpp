/*
 * Turns the screen's safe area into anchors, as fractions of the screen, on creation and again in
 * the update after AdjustRequest is set.
 */
#include "game/ui/widget/SafeAreaAdjuster.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/RectTransform.h"
#include "engine/world/Publish.h"

COMPONENT(SafeAreaAdjuster)

void SafeAreaAdjuster::Publish(Publisher& fields) {
	fields.Optional("rectTransform", &SafeAreaAdjuster::_rectTransform);
	fields.Optional("sidesOnly", &SafeAreaAdjuster::_sidesOnly);
}

void SafeAreaAdjuster::OnCreate() {
	if (!_rectTransform) _rectTransform = &RectTransform::Of(Host());
	DetectSafeAreaAnchor();
}

void SafeAreaAdjuster::OnUpdate() {
	if (!AdjustRequest) return;
	AdjustRequest = false;
	DetectSafeAreaAnchor();
}

void SafeAreaAdjuster::DetectSafeAreaAnchor() {
	const Rect safe = Canvas::SafeArea();
	const Vector2 screen = Canvas::ScreenSize();
	const float left = safe.x / screen.x, bottom = safe.y / screen.y;
	// The limit of 1 keeps this margin from going negative if the safe area reaches past the
	// screen.
	const float right = 1 - std::min(1.f, (safe.x + safe.width) / screen.x);
	const float top = 1 - std::min(1.f, (safe.y + safe.height) / screen.y);
	// The larger margin counts for both sides: 0.05 left and 0.02 right give anchors from 0.05 to
	// 0.95.
	const Vector2 margin(std::max(left, right), _sidesOnly ? 0 : std::max(bottom, top));
	_rectTransform->SetAnchors({margin, Vector2::One - margin});
}
