// What the upper body does while the legs stand or walk.
#include "engine/animation/AnimationEvent.h"
#include "engine/world/SceneObject.h"
#include "game/chara/ActionStateMachine.h"
#include "game/chara/family/BabyBed.h"
#include "game/chara/family/ChildInfo.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/core/state/GameInfo.h"
#include "game/event/EventController.h"
#include "game/event/EventManager.h"
#include "game/player/HandItemController.h"
#include "game/player/Player.h"
#include "game/player/PlayerInputController.h"
#include "game/player/actionstate/ActionPatterns.h"
#include "game/player/actionstate/Posture.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/UIIngameButtons.h"
#include "masterdata/EventList.h"
#include "masterdata/ItemParam.h"

#include <array>

namespace chara {

// The base class does everything: no trigger is set, and IsFinished is true from the start, so a
// transition that waits for the end can be taken at once.
class ActionStateBlendEmpty : public ActionStateBase {};
ACTION_STATE(BlendEmpty)

class ActionStateBlendWait : public ActionStateBase {
public:
	void Begin() override {
		// Coming back from BlendWalk, the layer is already blending, so the opening trigger is
		// needed only after BlendEmpty.
		if (_owner->StateMachine()->BlendActionMachine()->GetPreviousActionId() == ACTIONSTATEID::BlendEmpty)
			Play("StartWalkBlend", UpperBodyLayer);
	}
	void End() override {
		// The blend is closed only when BlendEmpty follows; a change between waiting and walking
		// leaves it running.
		if (_owner->StateMachine()->BlendState() == ACTIONSTATEID::BlendEmpty)
			SetTrigger("EndWalkBlend", UpperBodyLayer);
	}
};
ACTION_STATE(BlendWait)

class ActionStateBlendWalk : public ActionStateBlendWait {
public:
	void Begin() override { SetBool("BlendWalk", true); }
	void OnFixedUpdate(float dt) override { MoveByStick(_owner->Param().walk_speed, dt); }
	// A movement vector of length 0.2 ends the walk, 0.21 continues it.
	bool IsFinished() const override { return IsStickAtRest(); }
	void End() override {
		StopBody();
		// BlendWalk replaces Begin but needs this part of the base, which closes the blend if
		// nothing follows on the upper body.
		ActionStateBlendWait::End();
		SetBool("BlendWalk", false);
	}
};
ACTION_STATE(BlendWalk)

// Picks something up in passing, and twists towards it.
class ActionStateBlendGetItem : public ActionStateBase {
public:
	void Begin() override {
		CanCancel = false;
		_state = State::In;
		Play("BlendGetItem", UpperBodyLayer);
		if (_ownerIsPlayer) SetFloat("PickUpType", PickUpType());
		const evet::EventManager& events = *evet::EventManager::Instance();
		// The spine twists only for a running Pick event that has a target. The target's position
		// is copied, so the twist doesn't need the item once it has been taken.
		_rotSpine = events.RunningEvent() == EVENTLIST::Pick && events.Target();
		if (!_rotSpine) return;
		_itemPos = events.Target()->Position();
		_changeRot = 0;
	}

	void AnimationCallback(const AnimationEvent& evt) override {
		// Only the first event of the clip counts, so "GetItem" is called once for each entry.
		if (_state != State::In) return;
		_state = State::Out;
		if (_ownerIsPlayer) evet::EventManager::Instance()->CallEvent("GetItem");
	}

	void OnUpdate(float dt) override {
		// Both are required, the end of the clip and its event, so the state can't finish by
		// itself before the item has been taken.
		if (!IsFinishedAnimation(UpperBodyLayer) || _state != State::Out) return;
		SetTrigger("BlendEmpty", UpperBodyLayer);
		_state = State::Finish;
	}

	void OnFixedUpdate(float dt) override {
		// The player may change between sneaking, walking and running during the clip, so the
		// parameter follows by degrees instead of jumping.
		if (_rotSpine && _ownerIsPlayer)
			SetFloat("PickUpType", posture::Blend(GetFloat("PickUpType"), PickUpType(), dt));
	}

	void OnLateUpdate(float dt) override {
		if (!_rotSpine || _state == State::Finish) return;
		const float toItem = SignedAngle(_owner->Host().Forward(), (_itemPos - Position()).Flat(), Vector3::Up);
		// The angle is limited to 90 degrees a side and shared by the three bones: an item 120
		// degrees to the right gives 90 / 3 = 30 for each. After the clip's event the goal is 0,
		// and the spine straightens.
		RotateHips(_state == State::In ? Clamp(toItem, -90.0f, 90.0f) / float(spines.size()) : 0, dt);
	}

	void End() override {
		// When the state is interrupted, OnUpdate hasn't released the upper body yet, so it is
		// done here.
		if (_state != State::Finish) SetTrigger("BlendEmpty", UpperBodyLayer);
		_owner->DetachItem(false);
	}
	bool IsFinished() const override { return _state == State::Finish; }

private:
	enum class State { In, Out, Finish };
	static constexpr std::array spines = {"Spine", "Spine0", "Spine1"};
	static constexpr float _rotSpeed = 90; // degrees a second

	float PickUpType() const {
		const Player& player = OwnerAsPlayer();
		// Sneaking comes before running: a player for whom both hold gets 2.
		return player.IsSneak ? 2 : player.IsRunning || player.IsDash ? 1 : 0;
	}

	// Each bone of the spine twists about its length, which in these figures is its y axis.
	void RotateHips(float angle, float dt) {
		// At 30 frames a second a bone gains 90 / 30 = 3 degrees a frame, and reaches 30 after
		// ten. The twist is multiplied onto the bone's present rotation, so this relies on the
		// animator writing a new pose between two calls; otherwise it would add up.
		_changeRot = MoveTowards(_changeRot, angle, _rotSpeed * dt);
		for (const char* name : spines) {
			if (const Ref<SceneObject> bone = _owner->GetBone(name))
				bone->SetLocalRotation(bone->LocalRotation() * Quaternion::Euler(0, _changeRot, 0));
		}
	}

	State _state = State::In;
	Vector3 _itemPos;
	float _changeRot = 0; // degrees to the right, for each bone
	bool _rotSpine = false;
};
ACTION_STATE(BlendGetItem)

// Holds the owner's HandItem: takes it out, swaps it when it changes, and puts it away when it is cleared.
class ActionStateBlendKeepItem : public ActionStateBase {
public:
	void Begin() override {
		_isResume = false;
		_item = _owner->HandItem;
		// After SetUpItem the item is already in the hand, so the clip that takes it out and the
		// loading are skipped.
		const bool isInHand = BaseState() == ACTIONSTATEID::SetUpItem;
		Play(isInHand ? "BlendKeepItem2" : "BlendKeepItem", UpperBodyLayer);
		_state = isInHand ? State::Loop : State::Wait;
		if (isInHand) return;
		_isTaked = false;
		// This must come last. The task sets _state and reads _isTaked, and if it ran through at
		// once, later assignments would undo its result.
		Attach().Forget();
	}

	void AnimationCallback(const AnimationEvent& evt) override {
		if (evt.text != "Take") return;
		SoundManager::Instance()->PlaySe(SOUNDFILE::SE_066);
		// The event may come before the model has loaded. The flag keeps it for Attach, which then
		// shows the model straight away.
		_isTaked = true;
		if (_obj) _obj->SetActive(true);
	}

	// Nothing happens in Wait, until Attach has moved the state on to In. From there it goes to
	// Loop, to Out when HandItem is cleared, and to Finish when the closing clip is over.
	void OnUpdate(float dt) override {
		const bool isClipOver = IsFinishedAnimation(UpperBodyLayer);
		const bool hasItem = _owner->HandItem != ITEMPARAM::None;
		if (_state == State::In && isClipOver) {
			if (_ownerIsPlayer) OwnerAsPlayer().HandItemCtrl().SetEnableCancelButton();
			Enter(State::Loop, "Loop");
		} else if (_state == State::In || _state == State::Loop) {
			// This test comes first, because None also differs from _item and would otherwise be
			// swapped in like an item.
			if (!hasItem) return Put();
			if (_owner->HandItem != _item) Swap();
		} else if (_state == State::Out && hasItem) {
			// A new item chosen while the old one is being put away turns the state back to In,
			// without a pass through Finish.
			Swap();
			Enter(State::In, "Out");
		} else if (_state == State::Out && isClipOver) {
			Enter(State::Finish, "BlendEmpty");
			_owner->DetachItem(false);
		}
	}

	// Unlike Put, this skips the closing clip and clears HandItem itself.
	void Cancel() override {
		Enter(State::Finish, "BlendEmpty");
		_owner->DetachItem(false);
		_owner->HandItem = ITEMPARAM::None;
	}
	// Takes effect in End, which then gives the cancel button back instead of reporting that the
	// item is no longer held. Begin clears it, so it has to be called after that.
	void Resume() override { _isResume = true; }

	void End() override {
		if (_state != State::Finish) Enter(State::Finish, "BlendEmpty");
		// If the state ends before the "Take" event, the model is still hidden.
		if (_obj) _obj->SetActive(true);
		if (!_ownerIsPlayer) return;
		HandItemController& hand = OwnerAsPlayer().HandItemCtrl();
		if (!_isResume) {
			hand.OnEndKeepItem();
		} else if (UIIngame::Instance() && !UIIngame::Instance()->CommonButton().IsShown()) {
			hand.SetEnableCancelButton();
		}
	}
	bool IsFinished() const override { return _state == State::Finish; }

private:
	enum class State { Wait, In, Loop, Out, Finish };

	void Enter(State state, std::string_view trigger) {
		SetTrigger(trigger, UpperBodyLayer);
		_state = state;
	}

	// The model shows from the moment at which the hand comes out of the bag.
	Task<> Attach() {
		_obj = co_await _owner->AttachSpecialItem(_item);
		if (_state != State::Wait) co_return; // it was put away while it loaded
		if (_obj) _obj->SetActive(_isTaked);
		_state = State::In;
	}

	void Swap() {
		// Noted before the loading starts, so that the next update sees no difference and doesn't
		// swap again.
		_item = _owner->HandItem;
		_owner->AttachSpecialItem(_item).Forget();
	}

	void Put() {
		SoundManager::Instance()->PlaySe(SOUNDFILE::SE_067);
		Enter(State::Out, "Cancel");
	}

	State _state = State::Wait;
	ITEMPARAM::Defs _item = ITEMPARAM::None; // the item that is shown
	Ref<SceneObject> _obj;
	bool _isResume = false;
	bool _isTaked = false;
};
ACTION_STATE(BlendKeepItem)

// Carries the character that hangs below the left hand: a baby, a child or a small animal. The HUD's common button
// asks for it to be put down; a baby goes only into its bed.
class ActionStateBlendCarryChild : public ActionStateBase {
public:
	void Begin() override {
		const Ref<SceneObject> carried = hands::HeldIn(_owner->LeftHandTrans());
		_target = carried ? carried->Get<NpcCharacter>() : nullptr;
		_finish = false;
		_putdown = false;
		_trigger = false;
		if (!_target) return;
		// Animals are sorted out first, because ChildInfo describes the child and says nothing
		// about them.
		_type = _target->IsAnimal() ? Type::Animal : Child().IsBaby() ? Type::Baby : Type::Child;
		Play("BlendCarryChild", UpperBodyLayer);
		SetFloat("HugType", float(_type));
		// While it is carried, the character's own event controller is out of the event manager;
		// End registers it again.
		if (const auto controller = Controller()) evet::EventManager::Instance()->UnRegisteEvent(controller);
		const auto press = [owner = _owner, this] {
			if (owner) PressCancel();
		};
		Button().SetUp(press, UIIngameCommonButton::Icon::Off);
		// A baby's button stays disabled until OfferBed finds the bed in reach.
		Button().SetDisable(_type == Type::Baby);
	}

	// A press during a running event is dropped, but an earlier one that has been accepted is
	// kept.
	void PressCancel() { _trigger |= !evet::EventManager::Instance()->EventIsRunning(); }

	void OnUpdate(float dt) override {
		if (!_target) return Cancel(); // A child doesn't come along on a journey.
		if (IsExhausted()) return _owner->PutHandItemToFloor(false).Forget();
		_trigger |= _owner->Input()->IsTriggerSouth();
		const ChildInfo::ChildPhase phase = Child().Phase();
		if (_type == Type::Animal) {
			PutDownIfAsked(EVENTLIST::Put, nullptr);
		} else if (phase == ChildInfo::ChildPhase::HiHi || phase == ChildInfo::ChildPhase::Walk) {
			PutDownIfAsked(EVENTLIST::PutDown, nullptr);
		} else if (const auto bed = furniture::BabyBed::Find(); bed && _type == Type::Baby) {
			OfferBed(*bed);
		}
	}

	void Cancel() override {
		SetTrigger("BlendEmpty", UpperBodyLayer);
		_finish = true;
	}
	bool IsFinished() const override { return _finish; }

	// However it ends, the HUD's other buttons are back, which have gone when the player reached out.
	void End() override {
		if (const auto hud = UIIngame::Instance()) {
			hud->CommonButton().RemoveButton();
			hud->SetActiveFieldUIBtns(true, UIUtil::Action);
		}
		if (const auto controller = Controller()) evet::EventManager::Instance()->RegisteEvent(controller);
	}

private:
	// The value is sent to the animator as "HugType", so the order counts: Baby 0, Child 1, Animal
	// 2.
	enum class Type { Baby, Child, Animal };

	static const ChildInfo& Child() { return GameInfo::Instance()->ChildInfo(); }
	static UIIngameCommonButton& Button() { return UIIngame::Instance()->CommonButton(); }

	Ref<evet::EventController> Controller() const {
		return _target ? _target->Host().Get<evet::EventController>() : nullptr;
	}

	void PutDownIfAsked(EVENTLIST::Defs event, Ref<SceneObject> target) {
		// The trigger stays set and OnUpdate asks again in each frame; the exchange returns the
		// old value of _putdown, so the event is queued once.
		if (_trigger && !std::exchange(_putdown, true)) evet::EventManager::Instance()->AddNextEvent(event, target);
	}

	// With a pad, it is the bed's own event that takes the baby.
	void OfferBed(furniture::BabyBed& bed) {
		if (InputSystemManager::Instance()->CurrentDevice() != InputSystemManager::Device::Touch) {
			// The button is enabled only while the event object that the player's input has found
			// is this very bed. Nothing is queued here.
			return Button().SetDisable(OwnerAsPlayer().PlayerInput().GetFoundEventObject() != &bed.Host());
		}
		// With touch the distance decides, and the bed goes along as the event's target.
		const bool isNear = bed.CheckDistance(_owner->Host());
		Button().SetDisable(!isNear);
		if (isNear) PutDownIfAsked(EVENTLIST::PutDown, &bed.Host());
	}

	Ref<NpcCharacter> _target;
	Type _type = Type::Baby;
	bool _finish = false;
	bool _putdown = false; // the event has been queued
	bool _trigger = false; // the player has pressed the button
};
ACTION_STATE(BlendCarryChild)

} // namespace chara
