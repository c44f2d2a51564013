/*
 * Declares a component that stands in for an element as a touch target. It implements the touch
 * interface by forwarding, and its only data is a reference to the element.
 */
#pragma once

#include "engine/world/Component.h"
#include "game/event/IEventTouchObject.h"

class MineElementController;

// Lies beside the collider of an element's floor, and hands touches on it to the element.
class MineGroundTouchTarget : public Component, public evet::IEventTouchObject {
public:
	// Call it before the object can be touched; until then _owner is empty.
	void Init(MineElementController& owner);

	Ref<evet::EventController> EventOwner() const override;
	// Ignored, because EventOwner asks the element each time and nothing is stored here.
	void SetEventOwner(Ref<evet::EventController>) override {}
	Ref<Collider> OwnCollider() const override;
	void SetOwnCollider(Ref<Collider> collider) override;
	bool CheckExecuteTouchDownEvent(Vector3 touchDownPos, Vector3& eventTargetPos, bool& updateCursor) override;
	bool OnTapEvent(const evet::TapResult& tapResult, Vector3& eventTargetPos, bool& forceMove) override;
	bool JudgeNavMoveApproach(chara::PlayerNavMove& navMove, Ref<DestinationCursor> cursor,
							  bool& updatedCursor) override;
	bool CheckExecuteTapEvent(bool& cancel) override;
	bool OnNearbyPlayerGamepad(Ref<UIGuideAction> guide, bool changedEvent, bool& operatedGuide,
							   bool& forceMove) override;
	bool GetEventPosition(Vector3& target) override;
	void OnCancelTapApproach() override;
	// Left empty on purpose of the forwarding: only OnCancelTapApproach leads to the element's
	// OnRelease.
	void OnRelease() override {}

private:
	Ref<MineElementController> _owner;
};
