// Going to bed and getting up, reeling, falling and collapsing.
#include "engine/animation/AnimationEvent.h"
#include "engine/physics/Collider.h"
#include "engine/picture/Particles.h"
#include "engine/world/SceneObject.h"
#include "game/chara/CharacterBase.h"
#include "game/core/util/ValueAnimation.h"
#include "game/event/EventController.h"
#include "game/event/EventManager.h"
#include "game/event/IEventTouchObject.h"
#include "game/event/talk/TextBox.h"
#include "game/player/actionstate/ActionPatterns.h"
#include "game/services/effect/EffectManager.h"
#include "game/ui/hud/UIIngame.h"
#include "masterdata/EffectFile.h"
#include "masterdata/EventList.h"

namespace chara {

// The player goes to bed, which is the running event's target, and sleeps until the state is changed. They get up
// at the bed's first child. Anybody else lies down where they are.
class ActionStateSleep : public ActionStatePhased {
public:
	void Begin() override {
		Start("Sleep");
		const evet::EventManager& events = *evet::EventManager::Instance();
		_goesToBed = _ownerIsPlayer && events.EventIsRunning() && events.Target();
		if (_goesToBed) {
			_bed = BedOf(*events.Target());
			StartTowards(*_bed);
		}
		if (_goesToBed || !_ownerIsPlayer) SetSolid(false);
	}

	void OnUpdate(float dt) override {
		if (_state != State::In) return;
		if (_goesToBed) {
			_slide.Update(dt, _part);
			_owner->SetPos(Lerp(_fromPosition, _toPosition, _part));
			_owner->SetRotate(Slerp(_fromRotation, _toRotation, _part));
		}
		if (!Advance(State::In, State::Loop)) return;
		_owner->ChangeEye(FACEPARAM::Sleep);
		if (_goesToBed) evet::EventManager::Instance()->CallEvent("Sleep");
	}

	void End() override {
		SetSolid(true);
		_owner->ChangeEye(FACEPARAM::Normal);
		if (!_bed || _bed->ChildCount() == 0) return;
		_owner->SetPos(_bed->Child(0).Position());
		_owner->SetRotate(_bed->Child(0).Rotation());
		_owner->CloseClothsOneFrame();
	}

private:
	static constexpr float AnimTime = 0.5f; // seconds of the way into the bed

	// The event may be that of one of its corners.
	static Ref<SceneObject> BedOf(SceneObject& target) {
		const auto bed = target.GetAbove<evet::IEventTouchObject>();
		return bed ? &bed->EventOwner()->Host() : &target;
	}

	void StartTowards(const SceneObject& bed) {
		_fromPosition = Position();
		_fromRotation = _owner->Host().Rotation();
		_toPosition = bed.Position();
		_toRotation = bed.Rotation();
		_slide.Start(0, 1, AnimTime, _part, util::anim::ValueAnimMode::ModeLinear);
	}

	void SetSolid(bool isSolid) {
		_owner->SetKinematic(!isSolid);
		if (const Ref<Collider> collider = _owner->Host().Get<Collider>()) collider->SetEnabled(isSolid);
	}

	Ref<SceneObject> _bed; // the last one that was slept in
	util::anim::QVValueAnimFloat _slide;
	Vector3 _fromPosition, _toPosition;
	Quaternion _fromRotation, _toRotation;
	float _part = 0;
	bool _goesToBed = false;
};
ACTION_STATE(Sleep)

class ActionStateWakeUp : public ActionStateOneShot {
public:
	ActionStateWakeUp() : ActionStateOneShot("WakeUp") {}

	void End() override {
		if (!IsFinished()) Finish();
	}
};
ACTION_STATE(WakeUp)

// Lies where a fall in the mine has ended, until the mine resumes it.
class ActionStatePitDownStand : public ActionStatePhased {
public:
	ActionStatePitDownStand() : ActionStatePhased("PitDownStand") {}

	void Resume() override {
		SetSkirtFree(false);
		Enter(State::Out);
	}
	void OnUpdate(float dt) override { Advance(State::Out, State::Finish); }
	void End() override { SetSkirtFree(true); }
};
ACTION_STATE(PitDownStand)

// Reels from a falling stone. A player whom that has exhausted goes down, and lies until their strength is back.
class ActionStateDizzy : public ActionStatePhased {
public:
	void Begin() override {
		_effect = EffectManager::Instance()->PlayEffect(EFFECTFILE::EF_FAINT_01, _owner);
		if (_effect) _effect->Host().SetActive(true);
		Start("Dizzy");
		_counter = 0;
	}

	void OnUpdate(float dt) override {
		if (_state == State::In) {
			_counter += dt;
			if (IsFinishedAnimation() && _counter >= leastTime) Enter(State::Finish, "FinishDizzy");
		} else if (_state == State::Loop) {
			if (!IsExhausted()) _state = State::Finish;
		} else {
			Advance(State::Out, State::Loop);
		}
	}

	void AnimationCallback(const AnimationEvent& evt) override {
		if (evt.text != "Break" || !IsExhausted()) return;
		Enter(State::Out, "DizzyBreak");
		evet::EventManager& events = *evet::EventManager::Instance();
		events.StopEvent();
		events.AddNextEvent(EVENTLIST::OnBreakDown, nullptr);
	}

	void End() override { ReleaseEffect(); }

private:
	static constexpr float leastTime = 1; // seconds

	void ReleaseEffect() {
		if (_effect) _effect->Host().SetActive(false);
	}

	Ref<ParticleSystem> _effect;
	float _counter = 0;
};
ACTION_STATE(Dizzy)

// Collapses from exhaustion, and lies there until the collapse's event changes the state.
class ActionStateBreakDown : public ActionStatePhased {
public:
	void Begin() override {
		if (const Ref<UIIngame> hud = UIIngame::Instance()) hud->TextBox().CloseTextBox(false);
		_owner->DetachItem(false);
		Start("BreakDown");
		evet::EventManager::Instance()->AddNextEvent(EVENTLIST::OnBreakDown, nullptr);
	}
	void OnUpdate(float dt) override { Advance(State::In, State::Loop); }
	void End() override { Enter(State::Finish, "FinishBreakDown"); }
};
ACTION_STATE(BreakDown)

} // namespace chara
