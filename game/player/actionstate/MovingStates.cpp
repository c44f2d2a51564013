// The states in which a character stands, walks and runs: by its input, or for a script.
#include "engine/animation/Animator.h"
#include "engine/physics/Rigidbody.h"
#include "engine/picture/Particles.h"
#include "engine/world/SceneObject.h"
#include "game/barn/AnimalContainer.h"
#include "game/barn/AnimalData.h"
#include "game/barn/ride/RideController.h"
#include "game/chara/ActionStateMachine.h"
#include "game/chara/BuffController.h"
#include "game/chara/CharacterInputBase.h"
#include "game/chara/family/ChildInfo.h"
#include "game/chara/npc/Containers.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/core/state/GameInfo.h"
#include "game/core/util/ValueAnimation.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/weather/WeatherController.h"
#include "game/event/EventManager.h"
#include "game/event/talk/BustUp.h"
#include "game/farm/CropFieldController.h"
#include "game/masterdata/TableAccessor.h"
#include "game/mine/MineManager.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/player/PlayerManager.h"
#include "game/player/actionstate/ActionStateBase.h"
#include "game/player/actionstate/Posture.h"
#include "game/services/effect/EffectManager.h"
#include "game/ui/hud/UIIngame.h"
#include "masterdata/AnimalRiding.h"

namespace chara {

namespace {

// This is the highest category that shows the dash effect in Move: a row with 1 or less gets it, a
// row with 2 doesn't.
constexpr int32_t villagerCategory = 1; // the player's and the trippers' is below it

bool IsBadWeather() { return EnvironmentManager::Instance()->Weather().CurrentWeather() == WEATHERID::BadWeather; }
bool IsInEvent() { return evet::EventManager::Instance()->EventIsRunning(); }
const ChildInfo& Child() { return GameInfo::Instance()->ChildInfo(); }

// What Wait and Move share: both let the weather bend the posture, and both may end in a collapse.
class ActionStateOnFoot : public ActionStateSitBase {
public:
	// Neither somebody who is put down nor somebody with a load may collapse. ContinuityActionWalk
	// has a rule of its own and doesn't ask about either.
	bool CanBreakDown() override { return !_owner->IsPutDown() && !_owner->IsCarrying(); }

protected:
	// "BadWeather" leans to -1 while sneaking, to 1 in a storm, and to 0 otherwise.
	void BlendWeather(bool isSneak, float dt) {
		// Sneaking is tested first, so someone who sneaks through a storm leans to -1 and not to
		// 1.
		const float goal = isSneak ? -1 : IsBadWeather() ? 1 : 0;
		// The new value is blended from the present one, so the posture changes gradually over the
		// fixed updates. With AutoChangeState off it goes to 0 at once, even while sneaking.
		SetFloat("BadWeather", _owner->AutoChangeState ? posture::Blend(GetFloat("BadWeather"), goal, dt) : 0);
	}

	// The flag and the skirt are always set together: the skirt is held while the player sneaks
	// and free otherwise. It goes through OwnerAsPlayer, so call it only when the owner is the
	// player.
	void SetPlayerSneak(bool isSneak) {
		OwnerAsPlayer().IsSneak = isSneak;
		SetSkirtFree(!isSneak);
	}

	// Withdraws what the player's last action has left unused, once a clip with one of these words has taken over.
	void DropTriggers(std::initializer_list<std::string_view> clips, std::initializer_list<std::string_view> triggers) {
		if (!_ownerIsPlayer || !_checkTrigger || !_animator) return;
		for (const std::string_view word : clips) {
			// A word may stand anywhere in the clip's name, but its case counts: "wait" is found
			// in "a_wait_b" and not in "Wait".
			if (_animator->ClipName().find(word) == std::string::npos) continue;
			for (const std::string_view trigger : triggers) ResetTrigger(trigger);
			// One clean-up is enough for each entry, and Begin sets the flag again. If this went
			// on in every update, it would also swallow triggers that are meant for the next
			// action.
			_checkTrigger = false;
		}
	}

	bool _checkTrigger = false;
};

}

// Standing at ease, or hunched in a storm, shivering, or drooping with heat and tiredness.
class ActionStateWait : public ActionStateOnFoot {
public:
	void Begin() override {
		// An action that was broken off without a word to the animator ends here.
		if (_animator) _animator->SetTrigger("Finish", BodyLayer);
		SetBool("Move", false);
		// Only animators that have the parameter get it. The posture is read from the one child in
		// GameInfo and not from the owner's own data.
		if (_animator && _animator->Has("WaitType")) SetFloat("WaitType", ChildPosture());
		_checkTrigger = true;
		if (!_ownerIsPlayer) return;
		// From here on it concerns the player only. Sneaking is settled on entry, so the flag and
		// the skirt are right before the first fixed update.
		SetPlayerSneak(WantsToSneak());
		if (!_owner->IsCarrying()) return;
		SetFloat("BadWeather", 0);
		// The value -2 lies outside the -1 to 1 that BlendHotCold keeps to. It stays while the
		// player carries something, because OnFixedUpdate returns before any blending then.
		SetFloat("HotCold", -2);
	}

	void OnUpdate(float dt) override { DropTriggers({"wait"}, {"Loop", "Out", "Cancel"}); }

	void OnFixedUpdate(float dt) override {
		if (const Ref<Rigidbody> rig = _owner->Rig(); rig && !rig->IsKinematic() && !_owner->InEvent) {
			// Sideways motion is stopped, but a fall goes on: a vertical speed of -3 stays -3,
			// while 2 becomes 0. Kinematic bodies and characters in an event are left to whatever
			// moves them.
			rig->SetVelocity({0, Min(rig->Velocity().y, 0.0f), 0});
		}
		if (!_animator || (_ownerIsPlayer && _owner->IsCarrying())) return;
		const bool isSneak = WantsToSneak();
		if (_ownerIsPlayer) {
			// The comparison keeps the skirt from being switched anew in each fixed update.
			if (isSneak != OwnerAsPlayer().IsSneak) SetPlayerSneak(isSneak);
			BlendHotCold(isSneak, dt);
		}
		BlendWeather(isSneak, dt);
	}

	void End() override {
		// GetItem reads IsSneak in its Begin to choose PickUpType, so the flag and the posture
		// have to outlive this state when a pick-up follows.
		const bool picksUp = BaseState() == ACTIONSTATEID::GetItem;
		// Move blends "BadWeather" on from its present value. Setting it to 0 here would make the
		// body jerk upright at the first step in a storm.
		if (!picksUp && BaseType() != ACTIONTYPE::Move) SetFloat("BadWeather", 0);
		if (!_ownerIsPlayer) return;
		SetSkirtFree(true);
		if (!picksUp) OwnerAsPlayer().IsSneak = false;
		if (_owner->AutoChangeState) SetFloat("HotCold", 0);
	}

private:
	// An event keeps the player from sneaking, whatever the input says. The rule doesn't hold for
	// other characters.
	bool WantsToSneak() const { return _owner->Input()->IsTriggerSneak() && !(_ownerIsPlayer && IsInEvent()); }

	// A child lies (0), sits (1) or stands (2).
	float ChildPosture() const {
		const Ref<UIIngame> hud = UIIngame::Instance();
		const bool isInBed = Child().InBed && Child().Child == _owner;
		// A baby lies in any case. An older child lies if it is the owner and in bed, but only as
		// long as no bust-up is running; during one, the two rules below decide, giving 1 or 2.
		// Without a HUD, no bust-up counts as running.
		if (Child().IsBaby() || (isInBed && !(hud && hud->BustUp().IsRunning()))) return 0;
		if (Child().Hugged) return 1;
		return Child().Phase() == ChildInfo::ChildPhase::HiHi ? 1 : 2;
	}

	// "HotCold" leans to 1 in the cold, and to -1 for heat and tiredness.
	void BlendHotCold(bool isSneak, float dt) {
		// Sneaking passes this test even with AutoChangeState off; its goal below is 0, so the
		// value then fades out instead of jumping.
		if (!isSneak && !_owner->AutoChangeState) return SetFloat("HotCold", 0);
		const BuffController& buffs = OwnerAsPlayer().BuffCtrl();
		// Any one of the three is enough: heat, sleepiness, or hit points at or below
		// FULL_HEART_HP.
		const bool droops = buffs.IsActiveBuff(BUFFPARAM::Hot) || buffs.IsActiveBuff(BUFFPARAM::Sleep) ||
							GameInfo::Instance()->PlayerInfo().Hp() <= PlayerInfo::FULL_HEART_HP;
		// The order sets the priority. Sneaking or a storm gives 0 whatever the buffs are, and
		// cold comes before heat and tiredness: a player who is both cold and low on hit points
		// shivers with 1.
		const float goal = isSneak || IsBadWeather() ? 0 : buffs.IsActiveBuff(BUFFPARAM::Cold) ? 1 : droops ? -1 : 0;
		// If a load is put down without leaving Wait, the value starts from -2. The clamp brings
		// it to -1 at once, and the blending goes on from there.
		SetFloat("HotCold", Clamp(posture::Blend(GetFloat("HotCold"), goal, dt), -1.0f, 1.0f));
	}
};
ACTION_STATE(Wait)

// Going where the input says: sneaking, walking, running or dashing.
class ActionStateMove : public ActionStateOnFoot {
public:
	void Initialize(Ref<CharacterBase> owner, int32_t registerId) override {
		ActionStateOnFoot::Initialize(owner, registerId);
		const CHARACTERPARAM& row = owner->Param();
		// The sneaking speed comes from PlayerInfo for each owner, while the other speeds come
		// from its own row. All are copied once, so a later change in either source doesn't reach
		// this state.
		_sneakSpeed = GameInfo::Instance()->PlayerInfo().SneakingSpeed;
		_walkSpeed = row.walk_speed;
		_runSpeed = row.run_speed;
		_dashSpeed = row.dash_speed;
		_rotSpeed = row.rot_speed;
		_npc = Cast<NpcCharacter>(owner);
	}

	void Begin() override {
		SetBool("Move", true);
		SetFloat("MoveType", Child().Phase() == ChildInfo::ChildPhase::HiHi ? 0 : 1);
		// The gait is read here already, so the player's flags are right before the first fixed
		// update.
		CheckState();
		_checkTrigger = true;
	}

	void OnUpdate(float dt) override { DropTriggers({"walk", "run", "dash"}, {"Finish", "Loop", "Out", "Cancel"}); }

	void OnFixedUpdate(float dt) override {
		// The input has to be read first, because the effect, the blending, the turning and the
		// speed below all go by these flags.
		CheckState();
		ShowDash(_isDash && _owner->Param().category <= villagerCategory);
		// The gait is 0 for walking and sneaking, 1 for running and 2 for dashing. Dashing is
		// tested first, since both flags may be set together.
		SetFloat("BlendTime", posture::Blend(GetFloat("BlendTime"), _isDash ? 2 : _isRunning ? 1 : 0, dt));
		BlendWeather(_isSneak, dt);
		Turn(dt);
		const float speed = GetSpeed();
		// The same speed sets the pace of the clip and moves the body, which keeps the feet in
		// step with the ground.
		SetMotionSpeed(MotionSpeedAt(speed));
		MoveByStick(speed, dt);
	}

	bool IsFinished() const override { return IsStickAtRest(); }

	void End() override {
		StopBody();
		// Another moving state carries on with "Move" and the present gait, so the legs don't stop
		// in between. BackWalk is the exception: it plays a clip of its own and would be disturbed
		// by a "Move" that is still set.
		if (BaseType() != ACTIONTYPE::Move || BaseState() == ACTIONSTATEID::BackWalk) {
			SetBool("Move", false);
			SetFloat("BlendTime", 0);
		}
		// Wait blends the weather posture on from here, just as Wait leaves it alone when Move
		// follows.
		if (BaseType() != ACTIONTYPE::Wait) SetFloat("BadWeather", 0);
		// Without this the next action's clips would run at the pace of the last gait.
		SetMotionSpeed(1);
		ShowDash(false);
		if (!_ownerIsPlayer) return;
		SetPlayerSneak(false);
		OwnerAsPlayer().IsRunning = false;
		OwnerAsPlayer().IsDash = false;
	}

private:
	void CheckState() {
		const CharacterInputBase& input = *_owner->Input();
		_isSneak = input.IsTriggerSneak();
		// Sneaking rules out both running and dashing, and a storm rules out dashing. Running
		// isn't cleared by a dash, so code that reads both flags must test the dash first.
		_isRunning = input.IsRunning && !_isSneak;
		_isDash = input.IsTriggerDash() && !_isSneak && !IsBadWeather();
		if (!_ownerIsPlayer) return;
		Player& player = OwnerAsPlayer();
		if (player.IsSneak != _isSneak) SetPlayerSneak(_isSneak);
		player.IsDash = _isDash;
		player.IsRunning = _isRunning;
	}

	void ShowDash(bool isShown) {
		// This is called in each fixed update, so it acts only on a change: the effect is started
		// once, and the reference is emptied as it stops, which allows the next dash to start a
		// new one.
		if (isShown && !_dashEffect) {
			_dashEffect = EffectManager::Instance()->PlayEffect(EFFECTFILE::EF_DASH_01, _owner);
		} else if (!isShown && _dashEffect) {
			std::exchange(_dashEffect, nullptr)->Stop();
		}
	}

	// On a crop field and in the mine the player faces the next tile at once.
	void Turn(float dt) {
		const Vector3 direction = MoveVec().Normalized();
		if (_ownerIsPlayer && (_owner->CropFieldController || MineManager::Instance()->IsCtrlRegistered())) {
			_owner->LookRotation(direction);
		} else {
			TurnTowards(direction, GetTurnSpeed(), dt);
		}
	}

	// A negative TurnSpeed means that the input sets none: -1 gives the character's own speed,
	// while 0 is taken as it is and stops the turning.
	float GetTurnSpeed() const { return _owner->Input()->TurnSpeed >= 0 ? _owner->Input()->TurnSpeed : _rotSpeed; }

	// The speed that the clip of the present gait is made for.
	float GetBaseSpeed() const {
		return _isSneak ? _sneakSpeed : _isDash ? _dashSpeed : _isRunning ? _runSpeed : _walkSpeed;
	}

	float GetSpeed() const {
		// The input's speed comes before everything else, a mount's included. Zero counts as a
		// speed; only a negative value leaves the choice to the lines below.
		if (_owner->Input()->Speed >= 0) return _owner->Input()->Speed;
		const AnimalData* mount = GallopingMount();
		// An animal under an NPC rider keeps the speed of its own gait here, although
		// GallopingMount finds it and MotionSpeedAt still uses its riding row.
		return mount && _npc->RidedType != RidedType::NPC ? mount->RideSpeed() : GetBaseSpeed();
	}

	// The owner's record while it runs under a rider, or to the flute.
	const AnimalData* GallopingMount() const {
		// Only plain running counts as a gallop; an animal that walks, sneaks or dashes is treated
		// like any other character.
		const AnimalContainer* role = _isRunning && !_isDash ? AnimalContainer::Of(_npc) : nullptr;
		if (!role) return nullptr;
		const bool isCalled = role->AnimalData().State() == AnimalData::AnimalState::RidingWait;
		// An animal in RidingWait counts although nobody sits on it yet. Otherwise it needs a
		// rider of some kind.
		return isCalled || _npc->RidedType != RidedType::None ? &role->AnimalData() : nullptr;
	}

	float MotionSpeedAt(float speed) const {
		if (const AnimalData* mount = GallopingMount()) {
			const ANIMALRIDING& row = farm::RidingParamOf(mount->CharaId());
			// The speed's place between the row's two speeds is carried over to its two motion
			// speeds. With speeds 4 to 8 and motion 1 to 1.5, a speed of 6 gives a share of 0.5
			// and a motion of 1.25. The share isn't clamped, so a speed of 10 gives 1.75. The two
			// speeds of a row must differ.
			const float share = (speed - row.min_speed) / (row.max_speed - row.min_speed);
			return row.motion_speed + share * (row.max_motion_speed - row.motion_speed);
		}
		// A walker made for 1 metre a second that is sent at 1.5 plays its clip at 1.5 times the
		// pace. If either speed is 0, the pace is 1, which avoids a division by zero and keeps the
		// clip from freezing.
		return speed > 0 && GetBaseSpeed() > 0 ? speed / GetBaseSpeed() : 1;
	}

	void SetMotionSpeed(float speed) {
		SetAnimatorSpeed(speed);
		// The ride's controller gets the same pace, so its side of the animation keeps time with
		// the owner's.
		if (RideController* ride = _owner->RideCtrl()) ride->MotionSpd = speed;
	}

	void SetupDebugParamImpl(DebugCharacterParam& param) override {
		param._dbgSneakSpeed = _sneakSpeed;
		param._dbgWalkSpeed = _walkSpeed;
		param._dbgRunSpeed = _runSpeed;
		param._dbgDashSpeed = _dashSpeed;
		param._dbgTurnSpeed = _rotSpeed;
	}

	void ApplyDebugParamImpl(DebugCharacterParam& param) override {
		// Only the copies that Initialize made are changed, so the character's row keeps its
		// values.
		_sneakSpeed = param._dbgSneakSpeed;
		_walkSpeed = param._dbgWalkSpeed;
		_runSpeed = param._dbgRunSpeed;
		_dashSpeed = param._dbgDashSpeed;
		_rotSpeed = param._dbgTurnSpeed;
	}

	Ref<NpcCharacter> _npc; // none for the player
	Ref<ParticleSystem> _dashEffect;
	float _sneakSpeed = 1, _walkSpeed = 1, _runSpeed = 3, _dashSpeed = 5; // metres a second
	float _rotSpeed = 360;                                                // degrees a second
	bool _isRunning = false, _isDash = false, _isSneak = false;
};
ACTION_STATE(Move)

// Sends the animator back to its rest from wherever it is, and goes on to Wait at the second update.
class ActionStateWaitOneFrame : public ActionStateBase {
public:
	void Begin() override {
		Play("Wait");
		_durationTime = 0;
	}
	void OnUpdate(float dt) override {
		// The count goes up before the test: the first update gives 1, which isn't above 1, and
		// the second gives 2 and leaves. The updates are counted and dt is ignored, so the length
		// in seconds depends on the frame rate.
		if (++_durationTime > TRANSITION_TIME) _owner->ChangeState(ACTIONSTATEID::Wait);
	}
	// This is empty so that the base's handling of transitions can't end the state before the
	// count is up.
	void UpdateTransition() override {}
	bool IsFinished() const override { return false; }

private:
	static constexpr int TRANSITION_TIME = 1; // updates

	int _durationTime = 0;
};
ACTION_STATE(WaitOneFrame)

// Keeps the legs going while the EvMoveController turns the character.
class ActionStateAutoTurn : public ActionStateBase {
public:
	void Begin() override { StartSteps(0); }
	bool IsFinished() const override { return _owner->IsMoveEnd(); }
	void End() override {
		// If another moving state follows, the flag stays set and the legs go on without a break.
		if (BaseType() != ACTIONTYPE::Move) SetBool("Move", false);
		_owner->StopMove();
	}

protected:
	// The gait is 0 for walking and 1 for running.
	void StartSteps(float gait) {
		CanCancel = false;
		SetBool("Move", true);
		SetFloat("BlendTime", gait);
		// The previous action is asked for because the present one is already this state. After
		// anything but standing or moving, the animator may still be in that action's clip, so it
		// is put into "Wait" directly, from where "Move" can take it on.
		const ACTIONTYPE::Defs before = TypeOf(_owner->StateMachine()->BaseActionMachine()->GetPreviousActionId());
		if (before != ACTIONTYPE::Wait && before != ACTIONTYPE::Move) Play("Wait");
	}
};
ACTION_STATE(AutoTurn)

// The same while the EvMoveController moves it.
class ActionStateAutoMove : public ActionStateAutoTurn {
public:
	void OnFixedUpdate(float dt) override {
		// Sneaking may have left a value below 0, and the clamp cuts it to 0 at once, so a
		// scripted walk doesn't start with a sneaking posture.
		const float hunch = Clamp01(posture::Blend(GetFloat("BadWeather"), IsBadWeather() ? 1 : 0, dt));
		SetFloat("BadWeather", _owner->AutoChangeState ? hunch : 0);
	}
	void End() override {
		StopBody();
		ActionStateAutoTurn::End();
	}
};

// The inherited Begin already starts gait 0, so nothing is overridden. The class is there to give
// walking a state of its own beside AutoRun.
class ActionStateAutoWalk : public ActionStateAutoMove {};
ACTION_STATE(AutoWalk)

class ActionStateAutoRun : public ActionStateAutoMove {
public:
	void Begin() override { StartSteps(1); }
};
ACTION_STATE(AutoRun)

// A villager steps backwards and faces the animal that it leads. Without an animal the state finishes at once.
class ActionStateBackWalk : public ActionStateBase {
public:
	void Initialize(Ref<CharacterBase> owner, int32_t registerId) override {
		ActionStateBase::Initialize(owner, registerId);
		_walkSpeed = owner->Param().walk_speed;
	}
	// The clip is played directly and "Move" isn't set, which is why End has to send "Wait" to get
	// out of it.
	void Begin() override { Play("BackWalk"); }

	void OnFixedUpdate(float dt) override {
		// The facing goes by the animal and the steps go by the stick, and together they make the
		// villager walk backwards.
		if (const Ref<NpcCharacter> animal = LedAnimal()) _owner->TurnToNoAnim(animal->Host().Position());
		MoveByStick(_walkSpeed, dt);
	}

	bool IsFinished() const override {
		const Ref<NpcCharacter> animal = LedAnimal();
		// The state ends as soon as the way leads towards the animal instead of away from it. With
		// the animal due north, going south is 180 degrees and goes on, due east is 90 and still
		// goes on, and north-east is 45 and finishes.
		return IsStickAtRest() || !animal || Angle(MoveVec(), animal->Host().Position() - Position()) < 90;
	}

	void End() override {
		StopBody();
		if (BaseState() == ACTIONSTATEID::Wait) SetTrigger("Wait");
	}

private:
	// The animal is looked up afresh at each call, so losing it is noticed at the next check. An
	// owner that isn't an NPC, or has no People, gives null as well.
	Ref<NpcCharacter> LedAnimal() const {
		const Ref<NpcCharacter> npc = Cast<NpcCharacter>(_owner);
		const PeopleContainer* person = npc ? npc->People() : nullptr;
		return person ? person->Animal : nullptr;
	}

	void SetupDebugParamImpl(DebugCharacterParam& param) override { param._dbgWalkSpeed = _walkSpeed; }
	void ApplyDebugParamImpl(DebugCharacterParam& param) override { _walkSpeed = param._dbgWalkSpeed; }

	float _walkSpeed = 1;
};
ACTION_STATE(BackWalk)

// Going from one tile of a continued work to the next, facing along the rows.
class ActionStateContinuityActionWalk : public ActionStateBase {
public:
	void Initialize(Ref<CharacterBase> owner, int32_t registerId) override {
		ActionStateBase::Initialize(owner, registerId);
		_walkSpeed = owner->Param().walk_speed;
		_runSpeed = owner->Param().run_speed;
	}

	void Begin() override {
		CanCancel = false;
		SetBool("Move", true);
		SetFloat("BlendTime", 0);
		// With no old direction, the first row direction counts as new and the character turns to
		// it at once.
		_oldDirection = Vector3::Zero;
	}

	void OnFixedUpdate(float dt) override {
		const bool isRunning = _owner->Input()->IsRunning;
		SetFloat("BlendTime", posture::Blend(GetFloat("BlendTime"), isRunning ? 1 : 0, dt));
		// The character is turned only when the row direction changes. A zero direction means that
		// there is nothing to face along, and the last facing stays.
		if (const Vector3 direction = RowDirection(); direction != Vector3::Zero && direction != _oldDirection) {
			_oldDirection = direction;
			_owner->LookRotation(direction);
		}
		MoveByStick(isRunning ? _runSpeed : _walkSpeed, dt);
	}

	bool IsFinished() const override { return IsStickAtRest(); }
	// A collapse may interrupt the work between two tiles at any time.
	bool CanBreakDown() override { return true; }

	void End() override {
		StopBody();
		if (BaseType() != ACTIONTYPE::Move) SetBool("Move", false);
	}

private:
	Vector3 RowDirection() const {
		if (MoveVec() == Vector3::Zero) return Vector3::Zero;
		// The mine is asked before the crop field. Where neither is there, the result is zero and
		// OnFixedUpdate leaves the facing alone.
		if (MineManager::Instance()->IsCtrlRegistered()) return MineManager::Instance()->FixDirection(MoveVec());
		return _owner->CropFieldController ? _owner->CropFieldController->FixDirection(MoveVec()) : Vector3::Zero;
	}

	void SetupDebugParamImpl(DebugCharacterParam& param) override {
		param._dbgWalkSpeed = _walkSpeed;
		param._dbgRunSpeed = _runSpeed;
	}

	void ApplyDebugParamImpl(DebugCharacterParam& param) override {
		_walkSpeed = param._dbgWalkSpeed;
		_runSpeed = param._dbgRunSpeed;
	}

	float _walkSpeed = 1, _runSpeed = 3;
	Vector3 _oldDirection;
};
ACTION_STATE(ContinuityActionWalk)

// A small bird rises, flies and lands. Its body stays on the ground; only its model is lifted.
class ActionStateBirdMove : public ActionStateBase {
public:
	void Initialize(Ref<CharacterBase> owner, int32_t registerId) override {
		ActionStateBase::Initialize(owner, registerId);
		_model = owner->GetBone("Body_Joint");
	}

	void Begin() override {
		CanCancel = false;
		_cancel = false;
		SetBool("Move", true);
		_moveInput = Vector3::Zero;
		// End doesn't touch the phase, the height or the running animation, so a flight that was
		// broken off in Fly is taken up again in Fly. Starting over would drop the model to the
		// ground and lift it anew.
		if (_state != State::None) return; // it flies on from where it was broken off
		_state = State::Up;
		_posAnim.Start(0, JUMP_HEIGHT, JUMP_TIME, _height, util::anim::Easing::EaseOutCubic);
	}

	void OnUpdate(float dt) override {
		// Only the model's local height is set, so collisions and the bird's position go on
		// working at ground level.
		if (_posAnim.Update(dt, _height) && _model) _model->SetLocalPosition({0, _height, 0});
	}

	void OnFixedUpdate(float dt) override {
		// In an event that holds the time schedule, steering and phase changes rest. OnUpdate
		// isn't affected, so a rise or descent that has begun still plays out.
		if (IsInEvent() && !EnvironmentManager::Instance()->IsActiveTimeSchedule()) return;
		const Ref<SceneObject> player = PlayerManager::Instance()->PlayerObject();
		// A cancelled bird turns towards the player while it comes down. Flat takes out the
		// height, so it doesn't tilt, and without a player it keeps its last direction.
		if (_cancel && player) _moveInput = (player->Position() - Position()).Flat().Normalized();
		TurnTowards(_moveInput, _owner->Param().rot_speed, dt);
		if (!_cancel) Steer();
		if (_state == State::Up && !_posAnim.IsActive()) {
			_state = State::Fly;
		} else if (_state == State::Down) {
			if (!_posAnim.IsActive()) _state = State::None;
			// This comes after Steer and replaces the speed set there, so a landing bird glides at
			// 1 metre a second. A cancelled one gets no new speed.
			if (!_cancel) FlyAt(1);
		} else if (IsStickAtRest()) {
			Land(1);
		}
	}

	void Cancel() override {
		_cancel = true;
		// Coming down takes half the time of the rise. If the bird is already landing, Land does
		// nothing and the running descent keeps its pace.
		Land(0.5f);
	}

	bool IsFinished() const override { return _state == State::None; }

	void End() override {
		StopBody();
		if (BaseType() != ACTIONTYPE::Move) SetBool("Move", false);
	}

private:
	enum class State { None, Up, Fly, Down };
	static constexpr float JUMP_HEIGHT = 1; // metres
	static constexpr float JUMP_TIME = 1;   // seconds

	void Steer() {
		// The last direction is kept while the stick is at rest, so the bird lands forwards
		// instead of stopping in the air.
		if (CheckCondition(ACTIONSTATETRANSITIONCONDITION::ExistMoveVec)) _moveInput = MoveVec().Flat().Normalized();
		FlyAt(_owner->Input()->Speed >= 0 ? _owner->Input()->Speed : _owner->Param().walk_speed);
	}

	void FlyAt(float speed) {
		// The vertical speed is passed through unchanged, since the body is on the ground and its
		// falling is left to the physics.
		if (const Ref<Rigidbody> rig = _owner->Rig())
			rig->SetVelocity(_moveInput * speed + Vector3::Up * rig->Velocity().y);
	}

	// Comes down in that share of the time that it took to rise.
	void Land(float share) {
		// Land is called again and again while the stick is at rest. Without this test each call
		// would restart the descent, and a bird that is already down would start a new one.
		if (_state != State::Up && _state != State::Fly) return;
		// The time has to be read before Stop. A bird that is cancelled 0.4 seconds into its rise
		// comes down in 0.2 seconds; one in full flight takes 0.5 seconds, or 1 second with a
		// share of 1.
		const float risen = _state == State::Up ? _posAnim.CurrentTime() : JUMP_TIME;
		_state = State::Down;
		_posAnim.Stop();
		// The descent starts from the present height and not from JUMP_HEIGHT, so a rise that is
		// cut short turns round without a jump.
		_posAnim.Start(_height, 0, risen * share, _height, util::anim::Easing::EaseInCubic);
	}

	Ref<SceneObject> _model;
	util::anim::QVValueEasingFloat _posAnim;
	// None means on the ground and ends the state. The phase outlives End on purpose of Begin,
	// which reads it to tell a new flight from a broken-off one.
	State _state = State::None;
	Vector3 _moveInput; // the direction of its flight
	float _height = 0;
	bool _cancel = false;
};
ACTION_STATE(BirdMove)

} // namespace chara
