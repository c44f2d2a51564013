/*
 * Ties a shop counter to the villager standing in its trigger, so that taps on either lead the
 * player to the same spot. Entering the trigger links counter and clerk both ways and lends the
 * counter the clerk's event owner and collider; leaving cuts the link. While linked, ShopClerk
 * forwards its taps and position requests to the counter, and otherwise it acts as an ordinary
 * event object.
 */
#include "game/items/shop/ShopCounter.h"

#include "engine/physics/Collider.h"
#include "engine/world/Layers.h"
#include "engine/world/Publish.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/event/EventController.h"
#include "game/player/Player.h"
#include "game/player/PlayerDetectEventController.h"
#include "game/player/PlayerManager.h"
#include "game/ui/hud/DestinationCursor.h"

COMPONENT(ShopCounter)
void ShopCounter::Publish(Publisher& counter) { counter.Required("front", &ShopCounter::_confrontationPoint); }

void ShopCounter::OnTriggerEnter(Ref<Collider> other) {
	SceneObject& villager = other->Host();
	// Only the first villager counts: while one serves, others who enter are ignored, as is
	// whatever isn't an NPC on the Chara layer.
	if (_clerk || villager.Layer() != Layers::Number("Chara") || !villager.Get<chara::NpcCharacter>()) return;
	_clerk = villager.GetOrAdd<ShopClerk>();
	_clerk->Counter = this;
	SetEventOwner(_clerk->EventOwner());
	SetOwnCollider(_clerk->OwnCollider());
}

// Nobody is spoken to across an empty counter.
void ShopCounter::OnTriggerExit(Ref<Collider> other) {
	// Hosts are compared so that a customer or second villager walking out doesn't dismiss the
	// clerk.
	if (!_clerk || !other || &_clerk->Host() != &other->Host()) return;
	std::exchange(_clerk, nullptr)->Counter = nullptr;
	SetEventOwner(nullptr);
}

bool ShopCounter::GetTargetPos(Vector3& target) {
	target = Vector3::Zero;
	if (!_clerk || !EventOwner()) return false;
	const Vector3 player = PlayerManager::Instance()->Player()->Host().Position();
	const Vector3 clerk = EventOwner()->Host().Position(), front = _confrontationPoint->Position();
	// The nearer point wins, and a tie goes to the front. A player 1 away from the clerk and 3
	// from the front is sent to the clerk; at 4 and 2, to the front.
	target = (player - clerk).Length() < (player - front).Length() ? clerk : front;
	return true;
}

bool ShopCounter::OnTapEvent(const evet::TapResult& tapResult, Vector3& eventTargetPos, bool& forceMove) {
	// The move is forced in both cases. Without a clerk the player walks to the tapped point and
	// the result is false.
	forceMove = true;
	if (GetTargetPos(eventTargetPos)) return true;
	eventTargetPos = tapResult.WorldPos;
	return false;
}

bool ShopCounter::JudgeNavMoveApproach(chara::PlayerNavMove& navMove, Ref<DestinationCursor> cursor,
									   bool& updatedCursor) {
	if (!EventTouchObject::JudgeNavMoveApproach(navMove, cursor, updatedCursor)) return false;
	updatedCursor = true;
	// OnTriggerEnter made this the clerk's collider, so the cursor hovers over the person and not
	// the counter.
	const Collider& clerk = *OwnCollider();
	const float height = chara::PlayerDetectEventController::CalcCursorOffsetByCollider(clerk).y;
	cursor->Set(clerk.Host().Position(), DestinationCursor::ResultType::Event, Vector3::Up * height, &clerk.Host(),
				false);
	return true;
}

COMPONENT(ShopClerk)

bool ShopClerk::OnTapEvent(const evet::TapResult& tapResult, Vector3& eventTargetPos, bool& forceMove) {
	return Counter ? Counter->OnTapEvent(tapResult, eventTargetPos, forceMove)
				   : EventTouchObject::OnTapEvent(tapResult, eventTargetPos, forceMove);
}

bool ShopClerk::GetEventPosition(Vector3& target) {
	return Counter ? Counter->GetTargetPos(target) : EventTouchObject::GetEventPosition(target);
}
