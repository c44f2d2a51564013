// Taking, showing, holding and handing over things. The states tell the running event when the moment has come;
// the items themselves move there.
#include "engine/animation/AnimationEvent.h"
#include "engine/animation/Animator.h"
#include "engine/picture/Particles.h"
#include "engine/world/SceneObject.h"
#include "game/core/util/ValueAnimation.h"
#include "game/event/EventManager.h"
#include "game/farm/FarmUtil.h"
#include "game/field/PartMapManager.h"
#include "game/gimmick/GimmickManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/HandItemController.h"
#include "game/player/Player.h"
#include "game/player/actionstate/ActionPatterns.h"
#include "game/services/effect/EffectManager.h"
#include "masterdata/EffectFile.h"
#include "masterdata/EventList.h"
#include "masterdata/FarmActionParam.h"
#include "masterdata/FarmActionSequence.h"
#include "masterdata/ItemParam.h"

#include <optional>

namespace chara {

namespace {

void CallEvent(std::string_view name) { evet::EventManager::Instance()->CallEvent(name); }

}

// The player lifts a new item and turns about, and stays so until the event's window has closed and it resumes.
class ActionStateShowItem : public ActionStatePhased {
public:
	void Begin() override {
		AttachItem().Forget();
		Start("ShowItem");
		LoopCount = 1;
		_isShown = false;
		_oldRot = _owner->Host().EulerAngles();
		const bool isOutdoors = PartMapManager::Instance()->IsFieldMap();
		// Rooms are seen from +z, so that is where the player turns to indoors.
		TurnTo(_oldRot + Vector3::Up * (isOutdoors ? 180 : DeltaAngle(_oldRot.y, 0)), _oldRot);
	}

	void OnUpdate(float dt) override {
		if (_rotAnim.IsActive() && _rotAnim.Update(dt, _angles)) _owner->SetRotate(Quaternion::Euler(_angles));
		if (_state == State::In && !_isShown && IsFinishedAnimation()) {
			_isShown = true;
			CallEvent("ShowUI");
		} else if (_state == State::Loop && LoopCount > 0 && IsFinishedLoopAnimation()) {
			Enter(State::Out);
			TurnTo(_oldRot, _angles);
			RemoveEffect();
		} else if (!_rotAnim.IsActive()) {
			Advance(State::Out, State::Finish);
		}
	}

	void Resume() override { Enter(State::Loop); }

	void AnimationCallback(const AnimationEvent& evt) override {
		_effect = EffectManager::Instance()->PlayEffect(EFFECTFILE::EF_GETITEM_01, _owner->RightHandTrans(), true);
	}

	void End() override {
		_owner->HandItem = ITEMPARAM::None;
		_owner->DetachItem(false);
	}

private:
	static constexpr float ROTATE_TIME = 0.4f; // seconds

	Task<> AttachItem() {
		const Ref<SceneObject> model = co_await _owner->AttachSpecialItem(_owner->HandItem);
		if (model) model->SetLocalPosition({0, 0, 0.1f});
	}

	void TurnTo(Vector3 to, Vector3 from) {
		_rotAnim.Start(from, to, ROTATE_TIME, _angles, util::anim::Easing::Linear);
	}

	void RemoveEffect() {
		if (_effect) std::exchange(_effect, nullptr)->Host().Destroy();
	}

	util::anim::QVValueEasingVector3 _rotAnim;
	Vector3 _oldRot, _angles; // Euler degrees
	Ref<ParticleSystem> _effect;
	bool _isShown = false; // the item is being shown until Resume
};
ACTION_STATE(ShowItem)

// Picks up, harvests or weeds.
class ActionStateGetItem : public ActionStatePhased {
public:
	void Begin() override {
		const int32_t event = evet::EventManager::Instance()->RunningEvent();
		_work = WorkOf(event);
		if (_work) SetAnimatorSpeed(TableAccessor::FarmActionParam()->speed(farm::FarmUtil::GetFarmActionLv(*_work)));
		if (_ownerIsPlayer) SetFloat("PickUpType", OwnerAsPlayer().IsSneak && event == EVENTLIST::Pick ? 1 : 0);
		Start("GetItem");
		_canMove = false;
	}

	void AnimationCallback(const AnimationEvent& evt) override {
		if (evt.text == "Move") _canMove = true;
		if (evt.text != "PickUp") return;
		_state = State::Out;
		if (!_ownerIsPlayer) return;
		if (_work) PlaySeHere(SOUNDFILE::SE_023);
		CallEvent("GetItem");
	}

	void OnUpdate(float dt) override {
		// The clip's end is watched from the start, because a second pick-up may begin in the first one's clip.
		const bool isClipOver = IsFinishedAnimation();
		if (_state == State::Out && ((_canMove && IsStickMoved()) || isClipOver)) Enter(State::Finish);
	}

	void End() override {
		SetAnimatorSpeed(1);
		_owner->DetachItem(false);
	}

private:
	static std::optional<FARMACTIONSEQUENCE::Defs> WorkOf(int32_t event) {
		if (event == EVENTLIST::Job_Harvest || event == EVENTLIST::Tap_Harvest) return FARMACTIONSEQUENCE::Harvest;
		if (event == EVENTLIST::Weeding || event == EVENTLIST::Tap_Weeding) return FARMACTIONSEQUENCE::Weeding;
		return {};
	}

	std::optional<FARMACTIONSEQUENCE::Defs> _work; // none when it isn't work on a field
	bool _canMove = false;
};
ACTION_STATE(GetItem)

PLAIN_ACTION_STATE(GetFruit, ActionStateOneShot, "GetFruit")

// Hands over what is in the hand.
class ActionStateGiveItem : public ActionStateOneShot {
public:
	ActionStateGiveItem() : ActionStateOneShot("GiveItem") {}

	void Begin() override {
		ActionStateOneShot::Begin();
		if (_ownerIsPlayer) _owner->ChangeState(ACTIONSTATEID::BlendEmpty);
	}
	void AnimationCallback(const AnimationEvent& evt) override {
		if (_ownerIsPlayer) CallEvent("GiveEnd");
	}
};
ACTION_STATE(GiveItem)

// Takes the HandItem out of the bag and hands it over.
class ActionStateGiveItemBag : public ActionStatePhased {
public:
	void Begin() override {
		Start("GiveItemBag");
		_owner->AttachItem(_owner->HandItem, false, true);
	}
	void OnUpdate(float dt) override {
		if (!Advance(State::In, State::Out)) Advance(State::Out, State::Finish);
	}
	void AnimationCallback(const AnimationEvent& evt) override { CallEvent("GiveEnd"); }
	void End() override {
		_owner->DetachItem(false);
		_owner->HandItem = ITEMPARAM::None;
		if (_ownerIsPlayer) OwnerAsPlayer().HandItemCtrl().RemoveItem();
	}
};
ACTION_STATE(GiveItemBag)

// Holds the HandItem, or else the HandObject, during a scene.
class ActionStateKeepItem : public ActionStateTimed {
public:
	ActionStateKeepItem() : ActionStateTimed("KeepItem") {}

	void Begin() override {
		if (_owner->HandItem != ITEMPARAM::None) {
			_owner->AttachItem(_owner->HandItem, false, false);
		} else {
			_owner->AttachItem(_owner->HandObject, false);
		}
		ActionStateTimed::Begin();
	}
	void End() override {
		ActionStateTimed::End();
		hands::DropObject(*_owner);
		_owner->HandItem = ITEMPARAM::None;
	}
};
ACTION_STATE(KeepItem)

// A villager takes a gift and, if resumed, admires it before putting it away.
class ActionStateReceiveItem : public ActionStateOpenLoopClose {
public:
	ActionStateReceiveItem() : ActionStateOpenLoopClose("ReceiveItem") {}

	void Begin() override {
		ActionStateOpenLoopClose::Begin();
		_resume = false;
	}
	void OnUpdate(float dt) override {
		if (_resume || !Advance(State::In, State::Out)) ActionStateOpenLoopClose::OnUpdate(dt);
	}
	void Resume() override { _resume = true; }
	void Cancel() override { _resume = false; }
	void End() override { _owner->DetachItem(false); }

private:
	bool IsLoopOver() override { return !_resume || ActionStateOpenLoopClose::IsLoopOver(); }

	bool _resume = false;
};
ACTION_STATE(ReceiveItem)

// Sets a farm item on the ground. The event answers "Setup" by resuming if it was placed, and by cancelling if not.
class ActionStateSetUpItem : public ActionStatePhased {
public:
	void Begin() override {
		Start("SetUpItem");
		_called = false;
		_resume = false;
		_owner->ChangeState(ACTIONSTATEID::BlendEmpty);
	}

	void OnUpdate(float dt) override {
		if (_state == State::In && !_called && IsFinishedAnimation()) {
			_called = true;
			CallEvent("Setup");
		} else if (Advance(State::Out, State::Finish) && _resume) {
			_owner->ChangeState(ACTIONSTATEID::BlendKeepItem);
		}
	}

	void Resume() override {
		Enter(State::Out);
		_resume = true;
	}
	void Cancel() override {
		Enter(State::Out, "Cancel");
		_owner->DetachItem(false);
	}

private:
	bool _called = false;
	bool _resume = false;
};
ACTION_STATE(SetUpItem)

// Takes a farm item up again. The event answers "UnSetUp" by removing it and resuming.
class ActionStateUnSetUpItem : public ActionStatePhased {
public:
	ActionStateUnSetUpItem() : ActionStatePhased("UnSetUpItem") {}

	void OnUpdate(float dt) override {
		if (!Advance(State::In, State::Loop)) Advance(State::Out, State::Finish);
	}
	void AnimationCallback(const AnimationEvent& evt) override {
		if (_ownerIsPlayer) CallEvent("UnSetUp");
	}
	void Resume() override { Enter(State::Out); }
	void Cancel() override { Enter(State::Finish, "Cancel"); }
	void End() override { _owner->DetachItem(false); }
};
ACTION_STATE(UnSetUpItem)

class ActionStateLetter : public ActionStateLoopCommon {
public:
	ActionStateLetter() : ActionStateLoopCommon("Letter") { SkipInState = true; }

	void Begin() override {
		_owner->AttachItem(STAGEOBJECTMODEL::Tl_ltc_01, false);
		ActionStateLoopCommon::Begin();
	}
	void End() override {
		FinishOnWait();
		_owner->DetachItem(false);
	}
};
ACTION_STATE(Letter)

// Sits and reads until somebody changes the state.
class ActionStateNewspaper : public ActionStateBase {
public:
	void Begin() override {
		_state = State::Wait;
		_owner->SetKinematic(true);
		Load().Forget();
	}

	void OnUpdate(float dt) override {
		if (_state != State::Wait || !_paper) return;
		if (const Ref<Animator> pages = _paper->Get<Animator>()) pages->SetTrigger("Read");
		Play("Newspaper");
		_state = State::Loop;
	}

	void End() override {
		FinishOnWait();
		if (_paper) std::exchange(_paper, nullptr)->Destroy();
		_owner->SetKinematic(false);
		_owner->DetachItem(false);
		_state = State::Finish;
	}

	bool IsFinished() const override { return _state == State::Finish; }

private:
	enum class State { Wait, Loop, Finish };

	Task<> Load() {
		const Ref<SceneObject> paper = co_await gimmick::GimmickManager::Instance()->CreateStageObj(
			STAGEOBJECTMODEL::Fn_nsp_01_01, {}, &_owner->Host(), gimmick::GimmickManager::Priority::High);
		if (_state == State::Wait && !_paper) {
			_paper = paper;
		} else if (paper) {
			paper->Destroy(); // the character has left the state during the load
		}
	}

	State _state = State::Wait;
	Ref<SceneObject> _paper;
};
ACTION_STATE(Newspaper)

} // namespace chara
