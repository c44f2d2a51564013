// Leaving and entering the scene for all to see: villagers by doors, and the Night Office in its own ways.
#include "engine/animation/AnimationEvent.h"
#include "engine/animation/Animator.h"
#include "engine/picture/Particles.h"
#include "engine/world/SceneObject.h"
#include "game/chara/ai/AIBase.h"
#include "game/chara/looks/CharacterDitherController.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/gimmick/schedule/ScheduleControllerImpl.h"
#include "game/player/actionstate/ActionPatterns.h"
#include "game/services/effect/EffectManager.h"
#include "masterdata/EffectFile.h"

namespace chara {

namespace {

constexpr float doorFadeTime = 1; // seconds

// The fade goes on when the door state has ended. At its end the villager counts as being indoors.
Task<> FadeCharacter(Ref<NpcCharacter> villager) {
	// A villager who has gone during the second of fading must not be reported indoors, so both
	// references are tested only after the wait.
	const auto schedule = villager->AI()->ScheduleController;
	co_await villager->DitherCtrl()->StartDitherVanish(doorFadeTime);
	if (villager && schedule) schedule->InHouse();
}

// The clip decides when the fade begins, through its event "CharacterFadeOut". Without that event,
// or with an owner that is no NpcCharacter, the clip plays but nobody fades and InHouse isn't
// called.
class ActionStateGoIn : public ActionStateOneShot {
public:
	void AnimationCallback(const AnimationEvent& evt) override {
		const Ref<NpcCharacter> villager = Cast<NpcCharacter>(_owner);
		if (villager && evt.text == "CharacterFadeOut") FadeCharacter(villager).Forget();
	}
	void End() override {
		// Covers a state that is left before it has finished; one that got to its end isn't
		// finished twice.
		if (!IsFinished()) Finish();
	}

protected:
	using ActionStateOneShot::ActionStateOneShot;
};

class ActionStateComeOut : public ActionStateOneShot {
public:
	// Coming out needs no event: the fade starts with the state, ahead of the clip, and nothing
	// here waits for it to end.
	void Begin() override {
		_owner->DitherCtrl()->StartDitherAppear(doorFadeTime).Forget();
		ActionStateOneShot::Begin();
	}

protected:
	using ActionStateOneShot::ActionStateOneShot;
};

// Comes or goes in a pillar of light, which ends at any event of the clip.
class ActionStateLightWarp : public ActionStateOneShot {
public:
	enum class Way { Enter, Exit };
	enum class Pillar { Standing, Narrow }; // the narrow one goes with the character

	void Begin() override {
		CharacterDitherController& dither = *_owner->DitherCtrl();
		(_way == Way::Enter ? dither.StartDitherAppear(_fadeTime) : dither.StartDitherVanish(_fadeTime)).Forget();
		ActionStateOneShot::Begin();
		EffectManager& effects = *EffectManager::Instance();
		// The standing pillar gets only the position at the start, so it stays there if the
		// character moves. The narrow one is tied to the owner's object, at 0.7 of the width and
		// full height.
		_effect = _pillar == Pillar::Standing
					  ? effects.PlayEffect(EFFECTFILE::EF_GODAPPEAR_01, Position())
					  : effects.PlayEffect(EFFECTFILE::EF_GODAPPEAR_01, &_owner->Host(), {}, {}, {0.7f, 1, 0.7f}, true);
		PlaySeHere(_way == Way::Enter ? SOUNDFILE::SE_122 : SOUNDFILE::SE_123);
	}
	void AnimationCallback(const AnimationEvent& evt) override { StopEffect(); }
	// A state left before the clip's first event would otherwise leave its pillar burning.
	void End() override { StopEffect(); }

protected:
	ActionStateLightWarp(std::string_view trigger, Way way, Pillar pillar, float fadeTime)
		: ActionStateOneShot(trigger), _way(way), _pillar(pillar), _fadeTime(fadeTime) {}

private:
	// May be called any number of times: the reference is emptied as the effect is stopped, so
	// later events and End find nothing to do.
	void StopEffect() {
		if (_effect) std::exchange(_effect, nullptr)->Stop();
	}

	const Way _way;
	const Pillar _pillar;
	const float _fadeTime; // seconds
	Ref<ParticleSystem> _effect;
};

// The moths come and go in a puff of dust.
void PlaySmoke(Vector3 feet) {
	// Lifts the puff off the ground: feet at a height of 1 put it at 1.3.
	constexpr float CklSmokeOffset = 0.3f;
	EffectManager::Instance()->PlayEffect(EFFECTFILE::EF_SMOKE_02, feet + Vector3::Up * CklSmokeOffset);
}

}

// "Exit" here means out of the house, so those two fade the villager in, whereas the warps named
// Exit below fade the character out.
PLAIN_ACTION_STATE(OpenSingleDoor, ActionStateGoIn, "SingleDoor")
PLAIN_ACTION_STATE(OpenDoubleDoor, ActionStateGoIn, "DoubleDoor")
PLAIN_ACTION_STATE(OpenSingleDoorExit, ActionStateComeOut, "SingleDoorExit")
PLAIN_ACTION_STATE(OpenDoubleDoorExit, ActionStateComeOut, "DoubleDoorExit")

class ActionStateGodWarpEnter : public ActionStateLightWarp {
public:
	ActionStateGodWarpEnter() : ActionStateLightWarp("GodWarpEnter", Way::Enter, Pillar::Standing, 1.5f) {}
};
ACTION_STATE(GodWarpEnter)

class ActionStateGodWarpExit : public ActionStateLightWarp {
public:
	ActionStateGodWarpExit() : ActionStateLightWarp("GodWarpExit", Way::Exit, Pillar::Standing, 1.5f) {}
};
ACTION_STATE(GodWarpExit)

class ActionStateSgdWarpEnter : public ActionStateLightWarp {
public:
	ActionStateSgdWarpEnter() : ActionStateLightWarp("SgdWarpEnter", Way::Enter, Pillar::Narrow, 2) {}
};
ACTION_STATE(SgdWarpEnter)

class ActionStateSgdWarpExit : public ActionStateLightWarp {
public:
	ActionStateSgdWarpExit() : ActionStateLightWarp("SgdWarpExit", Way::Exit, Pillar::Narrow, 2) {}
};
ACTION_STATE(SgdWarpExit)

class ActionStateCklWarpEnter : public ActionStateOneShot {
public:
	ActionStateCklWarpEnter() : ActionStateOneShot("WarpEnter") {}

	void Begin() override {
		_owner->DitherCtrl()->StartDitherAppear(FadeTime).Forget();
		ActionStateOneShot::Begin();
		PlaySeHere(SOUNDFILE::SE_124);
	}
	// The event's text isn't looked at, so each event in this clip gives a puff.
	void AnimationCallback(const AnimationEvent& evt) override { PlaySmoke(Position()); }

private:
	static constexpr float FadeTime = 2; // seconds
};
ACTION_STATE(CklWarpEnter)

// It fades from its clip's event "Fade" to the clip's end.
class ActionStateCklWarpExit : public ActionStateOneShot {
public:
	ActionStateCklWarpExit() : ActionStateOneShot("WarpExit") {}

	// Starts no fade, unlike the entrance: the character stays visible until the clip's "Fade".
	void Begin() override {
		ActionStateOneShot::Begin();
		PlaySeHere(SOUNDFILE::SE_125);
	}
	void AnimationCallback(const AnimationEvent& evt) override {
		if (evt.text != "Fade") return PlaySmoke(Position());
		// Takes what is left of the clip, so that fade and clip end together: in a clip of 4
		// seconds, an event at 0.25 gives 4 * 0.75 = 3 seconds.
		_owner->DitherCtrl()->StartDitherVanish(_animator->ClipLength() * (1 - _animator->NormalizedTime())).Forget();
	}
};
ACTION_STATE(CklWarpExit)

class ActionStateCklWarp : public ActionStatePhased {
public:
	ActionStateCklWarp() : ActionStatePhased("Warp") {}

	void OnUpdate(float dt) override {
		// The second step is tried only if the first wasn't taken, so one update can't run through
		// both phases.
		if (!Advance(State::In, State::Out)) Advance(State::Out, State::Finish);
	}
	void AnimationCallback(const AnimationEvent& evt) override {
		// Ends the state at this moment of the clip, without waiting for the steps in OnUpdate. No
		// dither fade is started here.
		if (evt.text == "Disappear") Enter(State::Finish);
		if (evt.text == "Effect") PlaySmoke(Position());
	}
};
ACTION_STATE(CklWarp)

} // namespace chara
