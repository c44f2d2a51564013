/*
 * Plays a rider getting on, waiting, moving and getting off, and a whistle. When a riding state
 * begins, it tells the animator which kind of mount is being ridden. Getting on and off move the
 * rider themselves over a fixed time. While riding, a player's stick and running flag are passed
 * to the mount's input, and the rider's own animator only blends to match. The mount comes from
 * the ride controller and can be null, so it is checked before use.
 */
#include "game/player/actionstate/RidingStates.h"

#include "engine/world/SceneObject.h"
#include "game/barn/AnimalContainer.h"
#include "game/barn/AnimalData.h"
#include "game/barn/ride/RideController.h"
#include "game/chara/CharacterInputBase.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/core/state/GameInfo.h"
#include "game/core/util/ValueAnimation.h"
#include "game/event/EventManager.h"
#include "game/field/PartMapManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "game/player/actionstate/ActionPatterns.h"
#include "masterdata/AnimalCategory.h"
#include "masterdata/AnimalRiding.h"
#include "masterdata/DomesticAnimalParam.h"
#include "masterdata/EventList.h"
#include "masterdata/SubAreaType.h"

#include <algorithm>

namespace chara {

namespace {

// By the animator's "RideType".
constexpr ANIMALCATEGORY::Defs SEATS[] = {ANIMALCATEGORY::Camel, ANIMALCATEGORY::Dinosaur, ANIMALCATEGORY::Horse,
										  ANIMALCATEGORY::Sasquatch, ANIMALCATEGORY::Deer};

// Getting on or off: the rider is moved while the clip plays, and both have to end.
class ActionStateRideChange : public ActionStateRiderBase {
public:
	void Begin() override {
		ActionStateRiderBase::Begin();
		Play(_trigger);
		_time = 0;
		_finish = false;
	}
	void OnUpdate(float dt) override {
		const bool isClipOver = IsFinishedAnimation();
		// The last step is clamped to a share of 1, so the rider lands exactly on the goal however
		// long the frame was. The clip's end only counts from the next update on, and the exchange
		// lets "Finish" be triggered just once.
		if (_time < AnimTime) {
			_time += dt;
			Place(Clamp01(_time / AnimTime));
		} else if (isClipOver && !std::exchange(_finish, true)) {
			SetTrigger("Finish");
		}
	}
	bool IsFinished() const override { return _finish; }
	// Unlike the base, this queues no dismount while the rider is still getting on or off.
	bool CanBreakDown() override { return false; }

protected:
	explicit ActionStateRideChange(std::string_view trigger) : _trigger(trigger) {}
	virtual void Place(float share) = 0;

private:
	static constexpr float AnimTime = 0.6666f;

	const std::string_view _trigger;
	float _time = 0;
	bool _finish = false;
};

}

Ref<NpcCharacter> ActionStateRiderBase::Mount() const { return _owner->RideCtrl()->RidingAnimal(); }

void ActionStateRiderBase::Begin() {
	ActionStateBase::Begin();
	if (!Mount()) return;
	// The position in SEATS is the animator's value, so the order must match it: a horse gives 2,
	// a deer 4. For a category not listed, "RideType" keeps its former value.
	const auto seat = std::ranges::find(SEATS, farm::AnimalParamOf(Mount()->_characterParam).category);
	if (seat != std::end(SEATS)) SetFloat("RideType", float(seat - SEATS));
}

bool ActionStateRiderBase::CanBreakDown() {
	const auto events = evet::EventManager::Instance();
	// May be asked repeatedly: the dismount is queued only when no event is waiting or running, so
	// it can't pile up.
	if (!events->HasNextEvent() && !events->EventIsRunning()) events->AddNextEvent(EVENTLIST::UnRide, nullptr);
	return false;
}

class ActionStateRide : public ActionStateRideChange {
public:
	ActionStateRide() : ActionStateRideChange("Ride") {}
	void Begin() override {
		ActionStateRideChange::Begin();
		_from = _owner->Host().LocalPosition();
		_fromRotation = _owner->Host().LocalRotation();
	}

private:
	void Place(float share) override {
		// The goal is the parent's origin, in local space, so the path stays attached to a parent
		// that moves.
		_owner->Host().SetLocalPosition(Lerp(_from, Vector3(), share));
		_owner->Host().SetLocalRotation(Slerp(_fromRotation, Quaternion::Identity, share));
	}

	Vector3 _from;
	Quaternion _fromRotation;
};
ACTION_STATE(Ride)

class ActionStateUnRide : public ActionStateRideChange {
public:
	ActionStateUnRide() : ActionStateRideChange("UnRide") {}
	void Begin() override {
		ActionStateRideChange::Begin();
		_from = Position();
		// Must come after the base's Begin, which sets the mount's seat.
		SetFloat("RideType", RideController::ON_FOOT); // The clip ends on the ground.
	}

private:
	void Place(float share) override {
		// The start is a fixed world position, but the goal is asked for anew at each step.
		_owner->Host().SetPosition(
			Lerp(_from, _owner->RideCtrl()->UnridePos(), CurveOf(util::anim::Easing::EaseInCubic, share)));
	}

	Vector3 _from;
};
ACTION_STATE(UnRide)

class ActionStateRidingWait : public ActionStateRiderBase {
	void OnFixedUpdate(float) override {
		if (Mount() && Mount()->RidedType == RidedType::Player) Mount()->Input()->SetMoveVec({});
	}
};
ACTION_STATE(RidingWait)

void ActionStateRidingMove::Begin() {
	ActionStateRiderBase::Begin();
	SetBool("Move", true);
}

bool ActionStateRidingMove::CheckRidingAnimalArea() const {
	if (!PartMapManager::Instance()->IsFieldMap()) return true;
	const auto game = GameInfo::Instance();
	const AnimalData& mount = AnimalContainer::Of(Mount())->AnimalData();
	const auto area = TableAccessor::SubAreaType()->area_type(game->PlayerInfo().CurSubArea);
	// Area 0 is never looked up among the areas where this mount must not gallop, though its
	// weather still counts below.
	if (area != 0 && std::ranges::count(farm::RidingParamOf(mount.CharaId()).stop_area, area)) return false;
	return game->GetWeather(area, 0) != WEATHERID::BadWeather || mount.CanRunInBadWeather();
}

void ActionStateRidingMove::OnFixedUpdate(float dt) {
	if (!Mount()) return;
	const bool isRunning = _owner->Input()->IsRunning && (!_ownerIsPlayer || CheckRidingAnimalArea());
	// With steps of 0.02 s the blend changes by 0.2, so a full change takes five steps.
	SetFloat("BlendTime", MoveTowards(GetFloat("BlendTime"), isRunning ? 1 : 0, dt / BLEND_TIME));
	SetAnimatorSpeed(_owner->RideCtrl()->MotionSpd);
	// For any other rider only the animation is driven here, and the mount's input is left alone.
	if (!_ownerIsPlayer) return;
	Mount()->Input()->SetMoveVec(MoveVec());
	Mount()->Input()->IsRunning = isRunning;
}

void ActionStateRidingMove::End() {
	// If BaseType() is Move, both parameters stay, and since Begin doesn't reset the blend, the
	// gait carries on from its present value.
	if (BaseType() != ACTIONTYPE::Move) {
		SetBool("Move", false);
		SetFloat("BlendTime", 0);
	}
	SetAnimatorSpeed(1);
	if (_ownerIsPlayer && Mount()) Mount()->Input()->SetMoveVec({});
	_owner->Input()->SetMoveVec({});
}
ACTION_STATE(RidingMove)

PLAIN_ACTION_STATE(Whistle, ActionStateOneShot, "Whistle")

}
