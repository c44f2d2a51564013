#pragma once

#include "engine/world/Component.h"
#include "game/event/IEventTouchObject.h"

namespace furniture {

// The cradle in the player's house. While the child lies in it, touching it is touching the child; otherwise its own
// events apply, the first of which says from how far the child can be laid down.
class BabyBed : public Component, public evet::IEventTouchObject {
public:
	static Ref<BabyBed> Find(); // none outside the house
	bool CheckDistance(const SceneObject& chara) const;

	Ref<evet::EventController> EventOwner() const override;
	void SetEventOwner(Ref<evet::EventController> owner) override {}
	Ref<Collider> OwnCollider() const override { return _ownCollider; }
	void SetOwnCollider(Ref<Collider> collider) override { _ownCollider = collider; }
	bool CheckExecuteTouchDownEvent(Vector3 touchDownPos, Vector3& eventTargetPos, bool& updateCursor) override;
	bool OnTapEvent(const evet::TapResult& tapResult, Vector3& eventTargetPos, bool& forceMove) override;
	bool JudgeNavMoveApproach(chara::PlayerNavMove& navMove, Ref<DestinationCursor> cursor,
							  bool& updatedCursor) override;
	bool CheckExecuteTapEvent(bool& cancel) override;
	bool OnNearbyPlayerGamepad(Ref<UIGuideAction> guide, bool changedEvent, bool& operatedGuide,
							   bool& forceMove) override;
	bool GetEventPosition(Vector3& target) override;
	void OnRelease() override {}

	void OnStart() override;

private:
	Ref<Collider> _ownCollider;
	Ref<evet::EventController> _bed;
};

}
