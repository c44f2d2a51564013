#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"

#include <cstdint>
#include <optional>

class Collider;
class DestinationCursor;
class NavMeshObstacle;
class SceneObject;

namespace evet {
class EventController;
class IEventTouchObject;
struct TapResult;
}

namespace chara {

class PlayerNavMove;

// Selects the object of the field whose event the player wants to start, and keeps it while the player walks there.
// A touch selects the object below it; with a gamepad, objects around the player are searched in every frame. The
// object itself decides where the player walks, and when its event can start.
class PlayerDetectEventController {
public:
	struct Goal {
		Vector3 position;
		bool forceMove = false; // the position may be off the navigation mesh
	};
	struct Verdict {
		bool isAccepted = false;
		bool updatedCursor = false; // the object has placed the destination cursor itself
	};

	PlayerDetectEventController();
	PlayerDetectEventController(const PlayerDetectEventController&) = delete;
	~PlayerDetectEventController();

	// The steps of a touch, in their order. When the finger goes down: true if this has started an event.
	bool OnStartTouchDown(const evet::TapResult& target, bool isRunningEvent);
	// When it is lifted: returns the goal of a walk, if there is one.
	std::optional<Goal> OnCalculateNavMove(const evet::TapResult& target);
	// When the path is planned: whether the walk can start.
	Verdict OnJudgeNavMove(PlayerNavMove& navMove, Ref<DestinationCursor> cursor);
	// In each frame of the walk: true when it ends, because the event has started or can't start.
	bool OnUpdateNavMove();
	// At the end of a walk to somebody who has gone on in the meantime: where they are now.
	std::optional<Vector3> PlaceOfMoved(Vector3 goal) const;

	// For gamepads: selects an object around the player. `front` is the direction of movement, or zero.
	bool FindOutEvent(Vector3 front);
	Ref<SceneObject> GetFoundEventObject() const;
	bool OnPressTouchDownEvent();
	std::optional<Goal> GetApproachPos() const;

	void OnCancel();
	void ReleaseApproachObject();
	void ReleaseEvent();
	// Updates the gamepad's prompt, after the possible actions may have changed.
	void RefreshHandlingEvent();

	// The offset from a collider's object to the highest corner of its bounds.
	static Vector3 CalcCursorOffsetByCollider(const Collider& col);

private:
	struct AproachObject {
		Ref<evet::IEventTouchObject> _touchObj;
		Ref<evet::EventController> _event;
		Ref<NavMeshObstacle> _obstacle;
		bool _grassCut = false;
		Vector3 approachPos; // of the selected grass
		bool padApproachEnable = false;
		bool forceMove = false;
	};

	void Pick(SceneObject& object);
	bool IsWalkAcceptable(PlayerNavMove& navMove, Ref<DestinationCursor> cursor, bool& updatedCursor) const;
	bool MarkApproachObject(const PlayerNavMove& navMove, DestinationCursor& cursor) const;
	bool CatchNearbyEvent(Ref<evet::EventController> ctrl, bool touchDown);
	bool FindOutGrassCut(float eventDistanceSqr);
	void OnPlayerHpChange(int32_t) { RefreshHandlingEvent(); }

	AproachObject _apprObj;
};

}
