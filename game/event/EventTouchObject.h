#pragma once

#include "engine/world/Component.h"
#include "game/event/IEventTouchObject.h"

namespace evet {

// Lets touches on its object start the events of a controller, which its template or its maker names.
class EventTouchObject : public Component, public IEventTouchObject {
public:
	Ref<EventController> EventOwner() const override { return _eventOwner; }
	void SetEventOwner(Ref<EventController> owner) override { _eventOwner = owner; }
	Ref<Collider> OwnCollider() const override { return _ownCollider; }
	void SetOwnCollider(Ref<Collider> collider) override { _ownCollider = collider; }

	bool CheckExecuteTouchDownEvent(Vector3 touchDownPos, Vector3& eventTargetPos, bool& updateCursor) override;
	bool OnTapEvent(const TapResult& tapResult, Vector3& eventTargetPos, bool& forceMove) override;
	bool JudgeNavMoveApproach(chara::PlayerNavMove& navMove, Ref<DestinationCursor> cursor,
							  bool& updatedCursor) override;
	bool CheckExecuteTapEvent(bool& cancel) override;
	bool OnNearbyPlayerGamepad(Ref<UIGuideAction> guide, bool changedEvent, bool& operatedGuide,
							   bool& forceMove) override;
	bool GetEventPosition(Vector3& target) override;
	void OnRelease() override {}

	// The same for a controller without a touch object, and for touch objects of other kinds.
	static bool CheckExecuteTapEvent(Ref<EventController> ev, bool& cancel);
	static bool IsReachableEventObject(chara::PlayerNavMove& navMove, Ref<EventController> ev);
	static bool OnNearbyPlayerGamepad(Ref<EventController> ctrl);

	void OnStart() override;
	static void Publish(Publisher& fields);

private:
	Ref<EventController> _eventOwner;
	Ref<Collider> _ownCollider;
};

// The usual one: its controller and its collider are those of its own object.
class EventTouchObjectCommon : public EventTouchObject {
public:
	void OnCreate() override;
};

// A balloon or sign that stands for another object: a tap on it sends the player there.
class UIEventTouchObject : public EventTouchObject {
public:
	bool OnTapEvent(const TapResult& tapResult, Vector3& eventTargetPos, bool& forceMove) override;
	void OnStart() override {}
};

// The hot spring's water and the ground round it: a tap sends the player to the steps. Those in the bath still wade by
// taps on the water, and the dressed still walk on the ground.
class BathTouchObject : public UIEventTouchObject {
public:
	void OnUpdate() override;
	static void Publish(Publisher& fields);

private:
	bool _leadsOut = false; // for those in the bath, or else for the dressed
};

// A door that can be tapped: the player walks up to it, and its trigger event starts as if they had stepped into
// it. The controller lies on this object or above it, and has a TouchApproach entry that gives the reach.
class WarpEventCollider : public EventTouchObject {
public:
	bool CheckExecuteTouchDownEvent(Vector3 touchDownPos, Vector3& eventTargetPos, bool& updateCursor) override;
	bool OnTapEvent(const TapResult& tapResult, Vector3& eventTargetPos, bool& forceMove) override;
	bool JudgeNavMoveApproach(chara::PlayerNavMove& navMove, Ref<DestinationCursor> cursor,
							  bool& updatedCursor) override;
	bool CheckExecuteTapEvent(bool& cancel) override;

	void OnCreate() override;

private:
	Vector3 TargetPosition() const;
	int32_t FindTriggerEnterEvent() const;

	Ref<SceneObject> _enterObj;
};

} // namespace evet
