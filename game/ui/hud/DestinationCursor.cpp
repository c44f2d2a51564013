/*
 * Places a ring on the ground and one of three pictures over it on the screen. Set finds the
 * ground, turns the ring to its slope and picks the picture; OnLateUpdate then follows the traced
 * object, if there is one, and puts the active picture over the ring's current position.
 */
#include "game/ui/hud/DestinationCursor.h"

#include "engine/physics/Physics.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/hud/ScreenPlacement.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/UIWorldSpaceInfoContainer.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/UIAssetPath.h"

COMPONENT(DestinationCursor)
void DestinationCursor::Publish(Publisher& marker) { marker.Required("circle", &DestinationCursor::_circle); }

void DestinationCursor::OnCreate() {
	UIWorldSpaceInfoContainer& hud = UIIngame::Instance()->WorldSpaceInfoContainer();
	// The order must be that of ResultType (Move, Event, NoEntry), because ShowIcon turns the
	// index into the type.
	_cursors = {hud.SetUp(UIASSETPATH::ui_cursor_move_arrow_001), hud.SetUp(UIASSETPATH::ui_cursor_action_001),
				hud.SetUp(UIASSETPATH::ui_cursor_noentry)};
	// Max equals no index of the array, so this switches all pictures off.
	ShowIcon(ResultType::Max);
	SetActiveCircle(false);
}

void DestinationCursor::OnDestroy() {
	// The pictures were set up by the HUD's container, so the marker destroys them itself.
	for (const auto& cursor : _cursors) {
		if (cursor) cursor->Destroy();
	}
}

void DestinationCursor::Set(Vector3 pos, ResultType type, Vector3 offset, Ref<SceneObject> traceTrans,
							bool ignoreRaycast) {
	Host().SetActive(true);
	_arrowOffset = offset;
	_traceObj = traceTrans;
	Vector3 normal = Vector3::Up;
	if (!ignoreRaycast) {
		// For a point at height 5 the ray starts at 6 and ends at -4, so ground slightly above the
		// point is found as well.
		const auto hit = Physics::Raycast(pos + Vector3::Up * RAYCAST_START, Vector3::Down, RAYCAST_DISTANCE,
										  Layers::Mask({"Stage", "UIProjection"}));
		if (!hit) return;
		pos = hit->point;
		normal = hit->normal;
	}
	SetActiveCircle(type == ResultType::Move);
	ShowIcon(type);
	// The ring is lifted a little off the ground along the world's up axis and tilted to the
	// normal of the ground.
	Host().SetPose(pos + Vector3::Up * CIRCLE_BASE_HEIGHT, Quaternion::FromToRotation(Vector3::Up, normal));
	// Taken after the pose is set, so that following keeps exactly this distance.
	if (_traceObj) _updateTraceCircle = Host().Position() - _traceObj->Position();
}

void DestinationCursor::Hide() {
	ShowIcon(ResultType::Max);
	Host().SetActive(false);
}

void DestinationCursor::SetActiveCircle(bool active) {
	for (const auto& piece : _circle) piece->SetActive(active);
}

void DestinationCursor::ShowIcon(ResultType type) {
	for (std::size_t i = 0; i < _cursors.size(); i++) {
		if (!_cursors[i]) continue;
		_cursors[i]->SetActive(ResultType(i) == type);
		if (ResultType(i) == type) _cursors[i]->Get<BTweenGroup>()->Play(CommonTweenID::LOOP);
	}
}

void DestinationCursor::OnLateUpdate() {
	// The marker moves first, since the pictures below are placed from its position.
	if (_traceObj) Host().SetPosition(_traceObj->Position() + _updateTraceCircle);
	for (const auto& cursor : _cursors) {
		if (cursor->IsActiveSelf())
			ScreenPlacement::PlaceOver(*cursor, Host().Position() + Vector3::Up * ARROW_BASE_HEIGHT + _arrowOffset);
	}
}
