// The gestures of scenes and of villagers' days, standing and seated.
#include "engine/animation/Animator.h"
#include "engine/picture/Particles.h"
#include "engine/world/SceneObject.h"
#include "game/barn/AnimalContainer.h"
#include "game/chara/family/ChildInfo.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/core/state/GameInfo.h"
#include "game/event/EventController.h"
#include "game/event/EventManager.h"
#include "game/player/actionstate/ActionPatterns.h"
#include "game/services/effect/EffectManager.h"
#include "game/services/sound/SoundManager.h"
#include "masterdata/EffectFile.h"
#include "masterdata/ItemParam.h"

namespace chara {

namespace {

// A gesture in one clip that also ends its clip when it is broken off.
class ActionStateReply : public ActionStateOneShot {
public:
	void End() override { FinishOnWait(); }

protected:
	using ActionStateOneShot::ActionStateOneShot;
};

// An outburst that sends the animator straight to its rest when it is broken off.
class ActionStateOutburst : public ActionStateOpenLoopClose {
public:
	void End() override {
		// During End, BaseState() already gives the state that takes over. The trigger is sent
		// only when that is Wait and the outburst was cut short, so after a normal finish, or when
		// another action follows, none is left pending in the animator.
		if (BaseState() == ACTIONSTATEID::Wait && !IsFinished()) SetTrigger("Wait");
	}

protected:
	using ActionStateOpenLoopClose::ActionStateOpenLoopClose;
};

// SitChair, SitSofa and SitTalk are this class under their own clip names, while the meals use
// ActionStateAtTable, which adds something to hold. Both rely on FinishOnWait in End to close the
// clip when the character gets up early.
class ActionStateSeated : public ActionStateSitBase {
public:
	void End() override {
		ActionStateSitBase::End();
		FinishOnWait();
	}

protected:
	using ActionStateSitBase::ActionStateSitBase;
};

// Seated, with the owner's HandObject or a spoon.
class ActionStateAtTable : public ActionStateSeated {
public:
	void Begin() override {
		ActionStateSeated::Begin();
		hands::TakeObject(*_owner, STAGEOBJECTMODEL::Tl_spn_01);
	}
	void End() override {
		ActionStateSeated::End();
		// This pairs with TakeObject in Begin. Because it stands in End, the object also leaves
		// the hand when the meal is broken off.
		hands::DropObject(*_owner);
	}

protected:
	using ActionStateSeated::ActionStateSeated;
};

}

// clang-format off
PLAIN_ACTION_STATE(TalkA,      ActionStateTimed,      "TalkA")
PLAIN_ACTION_STATE(TalkB,      ActionStateTimed,      "TalkB")
PLAIN_ACTION_STATE(TalkC,      ActionStateTimed,      "TalkC")
PLAIN_ACTION_STATE(TalkD,      ActionStateTimed,      "TalkD")
PLAIN_ACTION_STATE(Nod,        ActionStateTimed,      "Nod")
PLAIN_ACTION_STATE(Clap,       ActionStateTimed,      "Clap")
PLAIN_ACTION_STATE(DcjWork,    ActionStateTimed,      "Work")

PLAIN_ACTION_STATE(Guts,       ActionStateOutburst,   "Guts")
PLAIN_ACTION_STATE(GutsW,      ActionStateOutburst,   "GutsW")
PLAIN_ACTION_STATE(Shy,        ActionStateOutburst,   "Shy")
PLAIN_ACTION_STATE(Cheer,      ActionStateOutburst,   "Cheer")
PLAIN_ACTION_STATE(CheerW,     ActionStateOutburst,   "CheerW")

PLAIN_ACTION_STATE(Denial,     ActionStateReply,      "Denial")
PLAIN_ACTION_STATE(Doubt,      ActionStateReply,      "Doubt")
PLAIN_ACTION_STATE(Sad,        ActionStateOneShot,    "Sad")
PLAIN_ACTION_STATE(Idol,       ActionStateOneShot,    "Idol")
PLAIN_ACTION_STATE(IdolW,      ActionStateOneShot,    "IdolW")
PLAIN_ACTION_STATE(Touch,      ActionStateOneShot,    "Touch")
PLAIN_ACTION_STATE(NodOne,     ActionStateOneShot,    "NodOne")
PLAIN_ACTION_STATE(Bell,       ActionStateOneShot,    "Bell")
PLAIN_ACTION_STATE(DcjButton,  ActionStateOneShot,    "Button")
PLAIN_ACTION_STATE(CklDance,   ActionStateOneShot,    "Dance")

PLAIN_ACTION_STATE(Commit,     ActionStateLoopCommon, "Commit")
PLAIN_ACTION_STATE(Surprise,   ActionStateLoopCommon, "Surprise")
PLAIN_ACTION_STATE(Happy,      ActionStateLoopCommon, "Happy")
PLAIN_ACTION_STATE(Problem,    ActionStateLoopCommon, "Problem")
PLAIN_ACTION_STATE(Win,        ActionStateLoopCommon, "Win")
PLAIN_ACTION_STATE(Triumph,    ActionStateLoopCommon, "Triumph")
PLAIN_ACTION_STATE(AnaTriumph, ActionStateLoopCommon, "AnaTriumph")
PLAIN_ACTION_STATE(MrkTriumph, ActionStateLoopCommon, "MrkTriumph")
PLAIN_ACTION_STATE(HrtTriumph, ActionStateLoopCommon, "HrtTriumph")
PLAIN_ACTION_STATE(YgoTriumph, ActionStateLoopCommon, "YgoTriumph")

PLAIN_ACTION_STATE(SitChair,   ActionStateSeated,     "SitChair")
PLAIN_ACTION_STATE(SitSofa,    ActionStateSeated,     "SitSofa")
PLAIN_ACTION_STATE(SitTalk,    ActionStateSeated,     "SitTalk")
PLAIN_ACTION_STATE(SitEat,     ActionStateAtTable,    "SitEat")
PLAIN_ACTION_STATE(SitEatWait, ActionStateAtTable,    "SitEatWait")
PLAIN_ACTION_STATE(AnaSitEat,  ActionStateAtTable,    "AnaSitEat")
PLAIN_ACTION_STATE(MrkSitEat,  ActionStateAtTable,    "MrkSitEat")
PLAIN_ACTION_STATE(BrdSitEat,  ActionStateAtTable,    "BrdSitEat")
// clang-format on

// Only with a negative LoopCount does it loop, and then until it is cancelled.
class ActionStateThink : public ActionStateOpenLoopClose {
public:
	ActionStateThink() : ActionStateOpenLoopClose("Think") {}

	void Begin() override {
		ActionStateOpenLoopClose::Begin();
		// The flag has to be cleared on each entry, or a Cancel from an earlier run would end the
		// new loop at once.
		_cancelFlag = false;
	}
	void OnUpdate(float dt) override {
		// With a LoopCount of 0 or more the state tries to step from In straight to Out, and the
		// base update runs only when that step wasn't taken. With -1 the first test already holds,
		// so Advance isn't called here and the base goes through its loop.
		if (LoopCount < 0 || !Advance(State::In, State::Out)) ActionStateOpenLoopClose::OnUpdate(dt);
	}
	// Cancel changes no phase itself. It takes effect when IsLoopOver is next asked, so the
	// closing clip can still play.
	void Cancel() override { _cancelFlag = true; }

private:
	bool IsLoopOver() override { return _cancelFlag || ActionStateOpenLoopClose::IsLoopOver(); }

	bool _cancelFlag = false;
};
ACTION_STATE(Think)

class ActionStateBook : public ActionStateLoopCommon {
public:
	ActionStateBook() : ActionStateLoopCommon("Book") { SkipInState = true; }

	void Begin() override {
		hands::TakeObject(*_owner, STAGEOBJECTMODEL::Fn_bok_02_01);
		ActionStateLoopCommon::Begin();
	}
	// The base End isn't called here: finishing the clip and dropping the book are the whole
	// clean-up.
	void End() override {
		FinishOnWait();
		hands::DropObject(*_owner);
	}
};
ACTION_STATE(Book)

// Plays the fiddle.
class ActionStateMusic : public ActionStateTimed {
public:
	ActionStateMusic() : ActionStateTimed("Music") {}

	void Begin() override {
		// The skirt is held for as long as the music lasts, and End has to free it again, also
		// when the playing is broken off.
		SetSkirtFree(false);
		// The flag of AttachItem names the hand, true for the left and false for the right. Each
		// hand gets one of the two objects, so End must empty both.
		_owner->AttachItem(STAGEOBJECTMODEL::Fn_nsi_01_01, true);
		_owner->AttachItem(STAGEOBJECTMODEL::Fn_nsi_02_01, false);
		ActionStateTimed::Begin();
	}
	void End() override {
		SetSkirtFree(true);
		ActionStateTimed::End();
		_owner->DetachItem(true);
		_owner->DetachItem(false);
	}
};
ACTION_STATE(Music)

// Takes notes on something in the left hand.
class ActionStatePad : public ActionStateOpenLoopClose {
public:
	ActionStatePad() : ActionStateOpenLoopClose("Pad") {}

	void Begin() override {
		ActionStateOpenLoopClose::Begin();
		// An object that was set for the owner beforehand goes first; the event item is only the
		// substitute when HandObject is None.
		if (_owner->HandObject != STAGEOBJECTMODEL::None) {
			_owner->AttachItem(_owner->HandObject, true);
		} else {
			_owner->AttachItem(ITEMPARAM::EventItem_00_05, true, false);
		}
	}
	// Only the left hand is emptied, since Begin puts nothing in the right one.
	void End() override { _owner->DetachItem(true); }
};
ACTION_STATE(Pad)

// Whistles for the animals.
class ActionStateComeHere : public ActionStateOneShot {
public:
	ActionStateComeHere() : ActionStateOneShot("Whistle") {}

	void Begin() override {
		ActionStateOneShot::Begin();
		PlaySeHere(SOUNDFILE::SE_010);
	}
};
ACTION_STATE(ComeHere)

class ActionStateDcjPose : public ActionStateOneShot {
public:
	ActionStateDcjPose() : ActionStateOneShot("Pose") {}

	void Begin() override {
		ActionStateOneShot::Begin();
		PlaySeHere(SOUNDFILE::SE_057);
	}
};
ACTION_STATE(DcjPose)

// A moth holds up what it has brought, hands it over and leaves.
class ActionStateCklItem : public ActionStateOneShot {
public:
	ActionStateCklItem() : ActionStateOneShot("Item") {}

	// This replaces the base update altogether: nothing happens until the clip has run out, and
	// then the whole handover takes place in a single update.
	void OnUpdate(float dt) override {
		// Finish() below makes IsFinished() true, so the handover can't run a second time if
		// another update comes before the state has changed.
		if (IsFinished() || !IsFinishedAnimation()) return;
		Finish();
		// The gift is only hidden, not destroyed or taken from the hand. An empty hand is allowed
		// and skips this step.
		if (const Ref<SceneObject> gift = hands::HeldIn(_owner->RightHandTrans())) gift->SetActive(false);
		evet::EventManager& events = *evet::EventManager::Instance();
		// The moth's own event is taken off the manager before "GetCklItem" is called, so it is no
		// longer registered by the time the event reacts. A moth without a controller just skips
		// this.
		if (const auto controller = _owner->Host().Get<evet::EventController>()) events.UnRegisteEvent(controller);
		events.CallEvent("GetCklItem");
		// The moth leaves by its own doing here, without waiting for the event to send it away.
		_owner->ChangeState(ACTIONSTATEID::CklWarp);
	}
};
ACTION_STATE(CklItem)

class ActionStateCklPray : public ActionStateTimed {
public:
	ActionStateCklPray() : ActionStateTimed("Pray") {}

	void Begin() override {
		ActionStateTimed::Begin();
		// The character God_01_01 gets EF_PRAYER_02, and whoever else prays gets EF_PRAYER_01. The
		// sound is the same for both.
		const bool isClerk = _owner->_characterParam == CHARACTERPARAM::God_01_01;
		_effect = EffectManager::Instance()->PlayEffect(isClerk ? EFFECTFILE::EF_PRAYER_02 : EFFECTFILE::EF_PRAYER_01,
														_owner);
		_handle = SoundManager::Instance()->PlaySe(SOUNDFILE::SE_126, Position());
	}
	void End() override {
		// The effect and the sound are kept in fields because neither is tied to the clip: End has
		// to stop them, however the prayer ends.
		if (_effect) _effect->Stop();
		// Forget lets the fade run on by itself, so the state can end without waiting for silence.
		_handle.FadeOut().Forget();
		ActionStateTimed::End();
	}

private:
	Ref<ParticleSystem> _effect;
	AudioHandle _handle;
};
ACTION_STATE(CklPray)

// Shakes the baby's rattle. When the spouse does it, it calms the child over time.
class ActionStateGara : public ActionStateOneShot {
public:
	ActionStateGara() : ActionStateOneShot("Gara") {}

	void OnUpdate(float dt) override {
		// The time shaken is taken off in seconds: thirty updates of 1/30 lower the value by about
		// 1. It is subtracted before the base update, so the update in which the clip finishes
		// counts too. The player's own shaking leaves this value alone.
		if (!_ownerIsPlayer) GameInfo::Instance()->ChildInfo().CancelCryTimeNpc -= dt;
		ActionStateOneShot::OnUpdate(dt);
	}
};
ACTION_STATE(Gara)

// An animal enjoys being stroked. The triggers that end in _F are for its face.
class ActionStateStroked : public ActionStateOneShot {
public:
	ActionStateStroked() : ActionStateOneShot("Stroked") {}

	void Begin() override {
		ActionStateOneShot::Begin();
		// The face is driven by its own trigger beside the body's clip, so it has to be started
		// here and released separately in End.
		if (_animator) _animator->SetTrigger("Stroked_F");
		// Of gives null when the owner has no animal record; then only the animation plays.
		if (AnimalContainer* animal = AnimalContainer::Of(_owner)) animal->OnStroked();
	}
	void End() override {
		// This is sent whether the clip ran out or was broken off, so that the face doesn't stay
		// in its stroked look.
		if (_animator) _animator->SetTrigger("Finish_F");
	}
};
ACTION_STATE(Stroked)

} // namespace chara
