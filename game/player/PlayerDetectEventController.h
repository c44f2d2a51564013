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

// Decides which object of the field the player means, and keeps it while the player walks there. A finger
// picks it by touching; with a gamepad it is looked for around the player in every frame. The object itself
// says where to walk and when its event may start.
class PlayerDetectEventController {
public:
	struct Goal {
		Vector3 position;
		bool forceMove = false; // it may lie off the navigation mesh
	};
	struct Verdict {
		bool isAccepted = false;
		bool updatedCursor = false; // the destination cursor has been placed
	};

	PlayerDetectEventController();
	PlayerDetectEventController(const PlayerDetectEventController&) = delete;
	~PlayerDetectEventController();

	// The steps of a touch. The finger goes down: true when that has started an event at once.
	bool OnStartTouchDown(const evet::TapResult& target, bool isRunningEvent);
	// It lifts: where to walk, if anywhere.
	std::optional<Goal> OnCalculateNavMove(const evet::TapResult& target);
	// The path is planned: whether it will do.
	Verdict OnJudgeNavMove(PlayerNavMove& navMove, Ref<DestinationCursor> cursor);
	// Each frame of the walk: true when the walk is over, because the event has started or never will.
	bool OnUpdateNavMove();

	// With a gamepad. `front` is the direction of the walk, or zero.
	bool FindOutEvent(Vector3 front);
	Ref<SceneObject> GetFoundEventObject() const;
	bool OnPressTouchDownEvent();
	std::optional<Goal> GetApproachPos() const;

	void OnCancel();
	void ReleaseApproachObject();
	void ReleaseEvent();
	// What can be done may have changed: a gamepad's prompt is chosen anew.
	void RefreshHandlingEvent();

	// From a collider's object to the highest corner of its bounds.
	static Vector3 CalcCursorOffsetByCollider(const Collider& col);

private:
	struct AproachObject {
		Ref<evet::IEventTouchObject> _touchObj;
		Ref<evet::EventController> _event;
		Ref<NavMeshObstacle> _obstacle;
		bool _grassCut = false;
		Vector3 approachPos; // of the grass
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
