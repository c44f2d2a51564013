#pragma once

#include "game/event/EventTouchObject.h"

class ShopClerk;

// A shop's counter. The villager who steps into its trigger serves there, and a tap on either of the two sends the
// player to the counter's front to be served.
class ShopCounter : public evet::EventTouchObject {
public:
	// False without a clerk. A player who is behind the counter already goes to the clerk.
	bool GetTargetPos(Vector3& target);

	bool OnTapEvent(const evet::TapResult& tapResult, Vector3& eventTargetPos, bool& forceMove) override;
	bool JudgeNavMoveApproach(chara::PlayerNavMove& navMove, Ref<DestinationCursor> cursor,
							  bool& updatedCursor) override;
	bool GetEventPosition(Vector3& target) override { return GetTargetPos(target); }

	void OnStart() override {}
	void OnTriggerEnter(Ref<Collider> other) override;
	void OnTriggerExit(Ref<Collider> other) override;
	static void Publish(Publisher& counter);

private:
	Ref<SceneObject> _confrontationPoint;
	Ref<ShopClerk> _clerk;
};

// Stays on a villager who has once served at a counter.
class ShopClerk : public evet::EventTouchObjectCommon {
public:
	Ref<ShopCounter> Counter; // while the shopkeeper is at the counter

	bool OnTapEvent(const evet::TapResult& tapResult, Vector3& eventTargetPos, bool& forceMove) override;
	bool GetEventPosition(Vector3& target) override;
};
