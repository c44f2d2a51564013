#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"

class Collider;
class DestinationCursor;
class SceneObject;
class UIGuideAction;

namespace chara {
class PlayerNavMove;
}
namespace chara {}

namespace evet {

class EventController;

// What a tap has hit, and where.
struct TapResult {
	Ref<SceneObject> HitObject;
	Vector3 WorldPos;
	Vector2 ScreenPos;
};

// An object of the world that takes touches and starts events by them. The player's detector calls it, step by
// step: the finger goes down, lifts, a path is planned, the player walks, arrives.
class IEventTouchObject {
public:
	virtual Ref<EventController> EventOwner() const = 0;
	virtual void SetEventOwner(Ref<EventController> owner) = 0;
	// The collider on which the destination cursor is placed.
	virtual Ref<Collider> OwnCollider() const = 0;
	virtual void SetOwnCollider(Ref<Collider> collider) = 0;

	// A finger has gone down on it. True when that has queued an event.
	virtual bool CheckExecuteTouchDownEvent(Vector3 touchDownPos, Vector3& eventTargetPos, bool& updateCursor) = 0;
	// It was tapped. True when the player is to walk to eventTargetPos.
	virtual bool OnTapEvent(const TapResult& tapResult, Vector3& eventTargetPos, bool& forceMove) = 0;
	// Whether the planned path ends near enough. updatedCursor: the object has placed the cursor itself.
	virtual bool JudgeNavMoveApproach(chara::PlayerNavMove& navMove, Ref<DestinationCursor> cursor,
									  bool& updatedCursor) = 0;
	// At each step of the walk. True when it has queued an event; cancel ends the walk.
	virtual bool CheckExecuteTapEvent(bool& cancel) = 0;
	// A gamepad's player stands near. True when this is the object to act on. changedEvent: it wasn't just before.
	virtual bool OnNearbyPlayerGamepad(Ref<UIGuideAction> guide, bool changedEvent, bool& operatedGuide,
									   bool& forceMove) = 0;
	// Where a gamepad's player goes to act on it.
	virtual bool GetEventPosition(Vector3& target) = 0;
	// A long press. True when it has queued an event.
	virtual bool OnPressTouchDownEvent() { return false; }
	virtual void OnCancelTapApproach() {}
	// Called when the object isn't selected any more.
	virtual void OnRelease() = 0;

protected:
	~IEventTouchObject() = default;
};

} // namespace evet
