/*
 * Puts the cradle into the touch system by giving it an event controller that points back at it,
 * and passes taps, approaches and gamepad nearness to EventTouchObject for whichever controller
 * EventOwner picks at that moment. OnStart must run before the rest, because the distance check
 * and the empty cradle's events use the controller it sets.
 */
#include "game/chara/family/BabyBed.h"

#include "engine/physics/Collider.h"
#include "engine/world/Publish.h"
#include "game/chara/family/ChildInfo.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/core/state/GameInfo.h"
#include "game/event/EventController.h"
#include "game/event/EventTouchObject.h"
#include "game/event/lua/modules/LuaChildModule.h"

namespace furniture {

using evet::EventTouchObject;
using Kestle::Lua::LuaChildModule;

COMPONENT(BabyBed)

void BabyBed::OnStart() {
	_bed = Host().GetOrAdd<evet::EventController>();
	_bed->TouchObject = this;
	_ownCollider = Host().Get<Collider>();
	if (GameInfo::ExistsInstance()) LuaChildModule::Get().SetBabyBed(this);
}

Ref<BabyBed> BabyBed::Find() { return LuaChildModule::Get().Bed(); }

bool BabyBed::CheckDistance(const SceneObject& chara) const {
	// The cradle's controller must hold at least one event here. The squares are compared: a reach
	// of 2 and an offset of 1 along two axes give 2 <= 4, which is near enough.
	const float reach = _bed->EventDatas.at(0).Distance;
	return (chara.Position() - Host().Position()).SqrLength() <= reach * reach;
}

Ref<evet::EventController> BabyBed::EventOwner() const {
	const chara::ChildInfo& info = GameInfo::Instance()->ChildInfo();
	if (!info.InBed) return _bed;
	// A child marked as in bed but without a figure gives null, so the handlers below test the
	// owner before they pass it on.
	return info.Child ? info.Child->Host().Get<evet::EventController>() : nullptr;
}

bool BabyBed::CheckExecuteTouchDownEvent(Vector3, Vector3& eventTargetPos, bool& updateCursor) {
	eventTargetPos = Vector3::Zero;
	updateCursor = false;
	return false;
}

bool BabyBed::OnTapEvent(const evet::TapResult& tapResult, Vector3& eventTargetPos, bool& forceMove) {
	eventTargetPos = tapResult.WorldPos;
	forceMove = true;
	return true;
}

bool BabyBed::JudgeNavMoveApproach(chara::PlayerNavMove& navMove, Ref<DestinationCursor>, bool& updatedCursor) {
	updatedCursor = false;
	return EventOwner() && EventTouchObject::IsReachableEventObject(navMove, EventOwner());
}

bool BabyBed::CheckExecuteTapEvent(bool& cancel) {
	return EventOwner() && EventTouchObject::CheckExecuteTapEvent(EventOwner(), cancel);
}

bool BabyBed::OnNearbyPlayerGamepad(Ref<UIGuideAction>, bool changedEvent, bool& operatedGuide, bool& forceMove) {
	operatedGuide = false;
	forceMove = true;
	return !changedEvent || (EventOwner() && EventTouchObject::OnNearbyPlayerGamepad(EventOwner()));
}

bool BabyBed::GetEventPosition(Vector3& target) {
	target = Host().Position();
	return true;
}

}
