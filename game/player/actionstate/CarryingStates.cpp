/*
 * These states move a body between the world and the player's left hand. HugSt switches off its
 * physics, hangs it below the hand and starts BlendCarryChild for the upper body. The HugEd states
 * look in the hand for what is held and put it into the bed or on the ground, and GiveMilk does
 * both within one action. Where the child is gets recorded in ChildInfo, which also decides the
 * clips. An animal has states of its own, which the player's states change in step with theirs.
 */
#include "engine/navigation/NavMeshAgent.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "engine/world/SceneObject.h"
#include "game/barn/AnimalContainer.h"
#include "game/barn/AnimalHouseManager.h"
#include "game/barn/AnimalHouseManagerImpl.h"
#include "game/barn/GrazingController.h"
#include "game/chara/ActionStateMachine.h"
#include "game/chara/family/ChildInfo.h"
#include "game/chara/family/FamilyManager.h"
#include "game/chara/family/FamilyManagerRoom.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/core/state/GameInfo.h"
#include "game/core/util/ValueAnimation.h"
#include "game/event/EventManager.h"
#include "game/gimmick/GimmickManager.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/player/actionstate/ActionPatterns.h"

// Lifting an animal or the child, carrying them in the left hand, and putting them down.

namespace chara {

namespace {

// The values go to the animator as they are, from Baby, 0, to Animal, 3, so the order can't be
// changed here alone.
enum class HugType { Baby, ChildBed, ChildFloor, Animal }; // the animator's "HugType"
constexpr float LengthOffset = 0.381f;                     // metres before the player at which an animal is held

ChildInfo& Child() { return GameInfo::Instance()->ChildInfo(); }
bool IsNewborn() { return Child().Phase() == ChildInfo::ChildPhase::DecideName; }
bool IsAnimal(SceneObject& body) { return AnimalContainer::Of(body.Get<CharacterBase>()) != nullptr; }

// A body in somebody's arms neither falls, collides nor finds its way.
void SetFree(SceneObject& body, bool isFree) {
	// The rigidbody, collider and agent may each be missing, but a body that is set free must have
	// a CharacterBase.
	if (const auto rig = body.Get<Rigidbody>()) {
		rig->SetKinematic(!isFree);
		if (isFree) rig->SetGravity(true);
	}
	if (const auto collider = body.Get<Collider>()) collider->SetEnabled(isFree);
	if (const auto agent = body.Get<NavMeshAgent>()) agent->SetEnabled(isFree);
	if (isFree) body.Get<CharacterBase>()->InEvent = false;
}

void Hold(CharacterBase& owner, SceneObject& body) {
	// The parent comes first, because the local position and rotation set next are relative to it.
	body.SetParent(owner.LeftHandTrans());
	body.SetLocalPosition({});
	body.SetLocalRotation(Quaternion::Identity);
}

void PutChildOnFloor(SceneObject& child) {
	child.SetParent(&FamilyManager::InstanceRoom()->Host());
	// Only the heading is kept, so that the tilt of the hand is lost: (20, 135, 5) becomes (0,
	// 135, 0).
	child.SetEulerAngles({0, child.EulerAngles().y, 0});
	const auto floor =
		Physics::Raycast(child.Position(), -Vector3::Up, 0.5f, Layers::Mask({"Stage", "SoundCollision"}));
	// With no floor within half a metre below, the child keeps its height.
	if (floor) child.SetPosition(floor->point);
	// Comes last, so that the collider and the agent are switched on at the final place.
	SetFree(child, true);
}

}

class ActionStateHugSt : public ActionStateBase {
public:
	void Begin() override {
		_target = evet::EventManager::Instance()->Target();
		_finish = false;
		_canMove = false;
		// Without a target nothing is started, and the next OnUpdate finishes the state.
		if (!_target) return;
		if (IsAnimal(*_target)) {
			_type = HugType::Animal;
			_target->Get<CharacterBase>()->InEvent = true;
			// The slide is interpolated from this fixed pose; starting from the current one in
			// each frame would change its course.
			_from = _target->Position();
			_fromRotation = _target->Rotation();
			_time = 0;
		} else {
			// A child out of bed counts as ChildFloor whatever its phase; only in bed is a newborn
			// told from an older child.
			_type = !Child().InBed ? HugType::ChildFloor : IsNewborn() ? HugType::Baby : HugType::ChildBed;
			Child().AiStop = true;
		}
		// Must precede the slide, or gravity and the navigation agent would work against the poses
		// set there.
		SetFree(*_target, false);
		SetFloat("HugType", float(_type));
		Play("HugSt");
	}
	// The hands close at this event. A child is hung below the hand now; for an animal the flag
	// ends the slide and lets the stick cut the clip short.
	void AnimationCallback(const AnimationEvent&) override {
		_canMove = _type == HugType::Animal;
		if (_canMove || !_target) return;
		Hold(*_owner, *_target);
		FamilyManager::InstanceRoom()->TakeBaby();
	}
	void OnUpdate(float dt) override {
		if (!_target) _finish = true;
		if (_finish) return;
		if (_type == HugType::Animal) SlideIntoArms(dt);
		if (!IsFinishedAnimation() && !(_canMove && IsStickMoved())) return;
		if (_type == HugType::Animal) {
			// If the clip ends without its event, the slide hasn't yet put the animal into the
			// hand, so it is done here.
			Hold(*_owner, *_target);
			_target->Get<CharacterBase>()->ChangeState(ACTIONSTATEID::AnimalCarriedLp);
		}
		_finish = true;
		SetTrigger("Finish");
		// The body must already be in the hand, since BlendCarryChild looks there for it in its
		// Begin.
		_owner->ChangeState(ACTIONSTATEID::BlendCarryChild);
	}
	bool IsFinished() const override { return _finish; }

private:
	static constexpr float AnimTime = 0.6666f;

	// It slides before the player's feet, and rises with the hands once they have it.
	void SlideIntoArms(float dt) {
		if (_canMove) return Hold(*_owner, *_target);
		const SceneObject& player = _owner->Host();
		_time += dt;
		// After 0.3333 seconds the share is 0.5; from 0.6666 on it stays at 1.
		const float share = Clamp01(_time / AnimTime);
		// The goal is worked out anew in each frame, so it follows the player if he moves or
		// turns.
		_target->SetPose(Lerp(_from, player.Position() + player.Forward() * LengthOffset, share),
						 Slerp(_fromRotation, player.Rotation(), share));
	}

	Ref<SceneObject> _target;
	HugType _type = HugType::Animal;
	Vector3 _from;
	Quaternion _fromRotation;
	float _time = 0;
	bool _finish = false, _canMove = false;
};
ACTION_STATE(HugSt)

class ActionStateHugEdBase : public ActionStateOneShot {
public:
	ActionStateHugEdBase() : ActionStateOneShot("HugEd") {}
	void Begin() override {
		_target = hands::HeldIn(_owner->LeftHandTrans());
		_type = _target && IsAnimal(*_target) ? HugType::Animal
				: IsNewborn()                 ? HugType::Baby
				: Child().InBed               ? HugType::ChildBed
											  : HugType::ChildFloor;
		SetFloat("HugType", float(_type));
		ActionStateOneShot::Begin();
	}
	void AnimationCallback(const AnimationEvent&) override {
		// An animal has already been set down in HugEdFloor's Begin, so the event concerns only
		// the child.
		if (!_target || _type == HugType::Animal) return;
		Child().Hugged = false;
		OnPutDownChild();
	}

protected:
	virtual void OnPutDownChild() = 0;

	Ref<SceneObject> _target;
	HugType _type = HugType::ChildBed;
};

class ActionStateHugEd : public ActionStateHugEdBase {
	void Begin() override {
		// Set before the base's Begin, which reads it: an older child then gets ChildBed instead
		// of ChildFloor.
		Child().InBed = true;
		ActionStateHugEdBase::Begin();
	}
	void OnPutDownChild() override { FamilyManager::InstanceRoom()->PutToBabyBed(_target); }
};
ACTION_STATE(HugEd)

// An animal hops out of the arms and walks off a few steps.
class ActionStateHugEdFloor : public ActionStateHugEdBase {
	static constexpr float WaitTime = 0.3f;

	void Begin() override {
		// Comes first, because it finds _target and _type, on which the rest depends.
		ActionStateHugEdBase::Begin();
		_waitTime.reset();
		if (_type != HugType::Animal) return;
		const Ref<GrazingController> pasture = gimmick::GimmickManager::Instance()->ActiveGrazingController;
		const auto house = AnimalHouseManager::InstanceImpl();
		// The animal goes back under the house, or else the active pasture; with neither it has no
		// parent.
		_target->SetParent(house ? &house->Host() : pasture ? &pasture->Host() : nullptr);
		_target->SetPose(Position() + _owner->Host().Forward() * LengthOffset, _owner->Host().Rotation());
		Animal().ChangeState(ACTIONSTATEID::AnimalCarriedEd);
	}
	// For an animal there are two stages: the clip runs to its end, then the animal is sent off,
	// and the state lasts until it has arrived or 0.3 seconds have passed.
	bool IsOver(float dt) override {
		if (!_target) return true;
		if (_type != HugType::Animal) return IsFinishedAnimation();
		if (_waitTime) {
			*_waitTime -= dt;
			return *_waitTime <= 0 || Animal().IsMoveEnd();
		}
		if (IsFinishedAnimation()) SendAnimalOff();
		return false;
	}
	void SendAnimalOff() {
		constexpr float STEPS = 1.5f;
		_waitTime = WaitTime;
		SetTrigger("Finish");
		const Vector3 forward = _owner->Host().Forward();
		const auto wall = Physics::Raycast(Position() + Vector3::Up, forward, STEPS,
										   Layers::Mask({"Stage", "RoadClosed", "StageObject", "AnimalOnly"}));
		// A wall 0.8 metres ahead shortens the walk to 0.8; with a free way it is 1.5. The ray
		// starts a metre above the ground position.
		Animal().WalkTo(Position() + forward * (wall ? wall->distance : STEPS));
		// If there is no way to go, the animal waits at once, since AnimalCarriedEd doesn't finish
		// by itself.
		if (Animal().IsMoveEnd()) Animal().ChangeState(ACTIONSTATEID::Wait);
	}
	void OnPutDownChild() override { PutChildOnFloor(*_target); }
	void End() override {
		if (_type != HugType::Animal || !_target) return;
		SetFree(*_target, true);
		// An animal that has gone on to another state, such as walking, is left in it.
		if (Animal().StateMachine()->BaseState() == ACTIONSTATEID::AnimalCarriedEd)
			Animal().ChangeState(ACTIONSTATEID::Wait);
		// The counterpart of AnimalCarriedSt, which switches this object off.
		if (const Ref<SceneObject> collision = _target->Find("AnimalCollision")) collision->SetActive(true);
	}
	CharacterBase& Animal() const { return *_target->Get<CharacterBase>(); }

	std::optional<float> _waitTime; // seconds left, once it has been sent off
};
ACTION_STATE(HugEdFloor)

// The child is lifted, given the bottle, and put back where it was.
class ActionStateGiveMilk : public ActionStatePhased {
	void Begin() override {
		// Remembered here, because InBed changes when the child is lifted, and the way back
		// depends on where it lay.
		_inbed = Child().InBed;
		Start(!_inbed ? "GiveMilkB" : IsNewborn() ? "GiveMilk" : "GiveMilkA");
		Child().AiStop = true;
	}
	void AnimationCallback(const AnimationEvent&) override {
		const Ref<SceneObject> child = evet::EventManager::Instance()->Target();
		// The event comes for two clips: in the opening one it lifts the child, in the closing one
		// it puts it back. During the drinking it is ignored.
		if (!child || _state == State::Exe) return;
		const bool isLifted = _state == State::In;
		if (isLifted) {
			SetFree(*child, false);
			Hold(*_owner, *child);
			Child().AiStop = false;
		} else if (_inbed) {
			FamilyManager::InstanceRoom()->PutToBabyBed(child);
		} else {
			PutChildOnFloor(*child);
		}
		// For a child from the bed, InBed is false while it is held and true again afterwards; for
		// one from the floor it is false both times.
		Child().InBed = _inbed && !isLifted;
		Child().Hugged = isLifted;
	}
	void OnUpdate(float) override {
		const auto events = evet::EventManager::Instance();
		// A step that succeeds ends the chain, so the state moves on by one phase a frame at most.
		if (Advance(State::In, State::Exe)) {
			_owner->AttachItem(STAGEOBJECTMODEL::Tl_bbt_01, false);
			const Ref<CharacterBase> child = events->Target() ? events->Target()->Get<CharacterBase>() : nullptr;
			if (child) child->ChangeState(ACTIONSTATEID::ChildGetMilk);
		} else if (Advance(State::Exe, State::Out)) {
			events->CallEvent("GiveMilk");
			_owner->DetachItem(false);
		} else {
			Advance(State::Out, State::Finish);
		}
	}

	bool _inbed = false;
};
ACTION_STATE(GiveMilk)

// The animal's side. Whoever carries it changes it from one of these to the next.
class ActionStateAnimalCarriedSt : public ActionStateBase {
	void Begin() override {
		Play("Carry");
		// The gender is that of the player who carries, not of the animal.
		SetFloat("Gender", float(PlayerManager::Instance()->Player()->Param().gender));
		if (AnimalContainer* animal = AnimalContainer::Of(_owner)) animal->SetIsCarried(true);
		if (const Ref<SceneObject> collision = _owner->Host().Find("AnimalCollision")) collision->SetActive(false);
	}
	bool IsFinished() const override { return false; }
};
ACTION_STATE(AnimalCarriedSt)

class ActionStateAnimalCarriedLp : public ActionStateBase {
	void Begin() override {
		SetTrigger("CarryLoop");
		SetTrigger("Carry_F", UpperBodyLayer);
	}
	// The carried flag stays set here; it is cleared when AnimalCarriedEd ends.
	void End() override { SetTrigger("Finish_F", UpperBodyLayer); }
};
ACTION_STATE(AnimalCarriedLp)

class ActionStateAnimalCarriedEd : public ActionStateBase {
	void Begin() override { SetTrigger("CarryEnd"); }
	void End() override {
		SetTrigger("Finish");
		if (AnimalContainer* animal = AnimalContainer::Of(_owner)) animal->SetIsCarried(false);
	}
	// HugEdFloor moves the animal on, by sending it off or by setting Wait.
	bool IsFinished() const override { return false; }
};
ACTION_STATE(AnimalCarriedEd)

}
