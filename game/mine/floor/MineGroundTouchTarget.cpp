/*
 * Passes the touch system's questions and events on to the element that Init was given. It keeps
 * no touch state of its own: the event owner, the collider and the target position are read from
 * the element at each call. Init must come before any other call, since the methods use _owner
 * without a test.
 */
#include "game/mine/floor/MineGroundTouchTarget.h"

#include "engine/world/Publish.h"
#include "game/mine/floor/MineElementController.h"

COMPONENT(MineGroundTouchTarget)

void MineGroundTouchTarget::Init(MineElementController& owner) { _owner = &owner; }

Ref<evet::EventController> MineGroundTouchTarget::EventOwner() const { return _owner->EventOwner(); }
Ref<Collider> MineGroundTouchTarget::OwnCollider() const { return _owner->OwnCollider(); }
void MineGroundTouchTarget::SetOwnCollider(Ref<Collider> collider) { _owner->SetOwnCollider(collider); }
bool MineGroundTouchTarget::GetEventPosition(Vector3& target) { return _owner->GetEventPosition(target); }
// The element's single answer goes out twice, as the result and through cancel, so the two can't
// differ.
bool MineGroundTouchTarget::CheckExecuteTapEvent(bool& cancel) {
	cancel = _owner->CheckExecuteTapEventImpl();
	return cancel;
}
// A broken-off approach ends in the element's OnRelease. The OnRelease of this class does nothing,
// so a plain release doesn't reach the element through here.
void MineGroundTouchTarget::OnCancelTapApproach() { _owner->OnRelease(); }

bool MineGroundTouchTarget::CheckExecuteTouchDownEvent(Vector3 touchDownPos, Vector3& eventTargetPos,
													   bool& updateCursor) {
	return _owner->CheckExecuteTouchDownEvent(touchDownPos, eventTargetPos, updateCursor);
}

bool MineGroundTouchTarget::OnTapEvent(const evet::TapResult& tapResult, Vector3& eventTargetPos, bool& forceMove) {
	return _owner->OnTapEvent(tapResult, eventTargetPos, forceMove);
}

bool MineGroundTouchTarget::JudgeNavMoveApproach(chara::PlayerNavMove& navMove, Ref<DestinationCursor> cursor,
												 bool& updatedCursor) {
	return _owner->JudgeNavMoveApproach(navMove, cursor, updatedCursor);
}

bool MineGroundTouchTarget::OnNearbyPlayerGamepad(Ref<UIGuideAction> guide, bool changedEvent, bool& operatedGuide,
												  bool& forceMove) {
	return _owner->OnNearbyPlayerGamepad(guide, changedEvent, operatedGuide, forceMove);
}
