/*
 * Passes the notifications of a touch on to the owner's callbacks. Each goes through Accept, which
 * notes whether the target is the front-most and drops the notice if it is covered and keeps to
 * the order. The second class adds a flag around the same calls, so that a flick lasting many
 * frames is reported once.
 */
#include "game/services/input/InputTouchTarget.h"

#include "engine/canvas/Graphic.h"
#include "engine/world/Publish.h"

COMPONENT(InputTouchTarget)
void InputTouchTarget::Publish(Publisher& target) {
	target.Optional("ignoreLayerOrder", &InputTouchTarget::_ignoreLayerOrder);
}

bool InputTouchTarget::Accept(bool isMostFrontLayer) {
	// Stored before the decision, so it is current inside the callback and also changes when the
	// target doesn't act.
	_isMostFrontLayer = isMostFrontLayer;
	return isMostFrontLayer || _ignoreLayerOrder;
}

void InputTouchTarget::OnPress(InputTouch& touch, bool isMostFrontLayer) {
	// Accept stands first because it also stores the layer; behind the test of the callback it
	// would be skipped when none is set.
	if (Accept(isMostFrontLayer) && OnPressCallback) OnPressCallback(touch, *this);
}

void InputTouchTarget::OnDrag(InputTouch& touch, bool isMostFrontLayer) {
	if (Accept(isMostFrontLayer) && OnDragCallback) OnDragCallback(touch, *this);
}

void InputTouchTarget::OnRelease(InputTouch& touch, bool isMostFrontLayer) {
	if (Accept(isMostFrontLayer) && OnReleaseCallback) OnReleaseCallback(touch, *this);
}

void InputTouchTarget::OnExit(InputTouch& touch, bool isMostFrontLayer) {
	if (!Accept(isMostFrontLayer)) return;
	if (OnExitCallback) OnExitCallback(touch, *this);
	// Comes even when the touch was too short for any drag before it.
	if (OnDragCallback) OnDragCallback(touch, *this);
}

void InputTouchTarget::OnFlick(Vector2 flickVector, bool isMostFrontLayer) {
	if (Accept(isMostFrontLayer) && OnFlickCallback) OnFlickCallback(flickVector);
}

void InputTouchTarget::SetActiveTouch(bool active) {
	if (TouchTarget()) _hitArea->SetTouchable(active);
}

Ref<Graphic> InputTouchTarget::TouchTarget() {
	// Looked up on first use; while there is no graphic, each call tries again.
	if (!_hitArea) _hitArea = Host().Get<Graphic>();
	return _hitArea;
}

std::string InputTouchTarget::Debug_ObjectPath() const {
	std::string path = Host().Name();
	Ref<SceneObject> above = Host().Parent();
	// Names are put in front, so the outermost comes first, as in Window/List/Button.
	for (int i = 0; i < 6 && above; i++, above = above->Parent()) path = above->Name() + "/" + path;
	return path;
}

COMPONENT(InputOnceFlickTarget)

void InputOnceFlickTarget::OnPress(InputTouch& touch, bool isMostFrontLayer) {
	InputTouchTarget::OnPress(touch, isMostFrontLayer);
	_flicked = !isMostFrontLayer && !IsIgnoreLayerOrder();
}

void InputOnceFlickTarget::OnRelease(InputTouch& touch, bool isMostFrontLayer) {
	InputTouchTarget::OnRelease(touch, isMostFrontLayer);
	_flicked = false;
}

void InputOnceFlickTarget::OnExit(InputTouch& touch, bool isMostFrontLayer) {
	InputTouchTarget::OnExit(touch, isMostFrontLayer);
	_flicked = false;
}

void InputOnceFlickTarget::OnFlick(Vector2 flickVector, bool isMostFrontLayer) {
	// The flag goes up before Accept is asked, so a refused flick uses it up too. Later frames
	// return here until a release, an exit or a new press lowers it.
	if (std::exchange(_flicked, true)) return;
	InputTouchTarget::OnFlick(flickVector, isMostFrontLayer);
}
