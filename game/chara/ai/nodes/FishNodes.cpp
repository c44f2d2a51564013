#include "engine/animation/Animator.h"
#include "engine/base/Random.h"
#include "engine/base/Time.h"
#include "engine/physics/Physics.h"
#include "engine/picture/Particles.h"
#include "game/chara/CharacterInputBase.h"
#include "game/chara/ai/AIBase.h"
#include "game/chara/ai/NodeRegistration.h"
#include "game/chara/npc/Containers.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/core/util/ValueAnimation.h"
#include "game/environment/EnvironmentUtil.h"
#include "game/fishing/FishingController.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerManager.h"
#include "game/services/effect/EffectManager.h"
#include "game/services/sound/SoundManager.h"
#include "masterdata/BaitParam.h"
#include "masterdata/EffectFile.h"
#include "masterdata/SoundFile.h"

// What a fish does: it swims about, notices the bait, bites, and fights. Its spot is its parent object.
namespace bt {

namespace {

using fishing::FishingState;
using util::anim::Easing;

constexpr float EAT_DIS = 0.3f;   // metres from the bait at which a fish nibbles
constexpr float CREEPING = 0.01f; // metres a second: it turns and swims, but stays where it is

// Moves a point evenly to a place, and perhaps back again.
class Glide {
public:
	void To(Vector3 from, Vector3 to, float seconds) { ThereAndBack(from, to, seconds, to, 0); }
	void ThereAndBack(Vector3 from, Vector3 there, float seconds, Vector3 back, float secondsBack) {
		_anim.Start(from, there, seconds, _value, Easing::Linear);
		_back = back;
		_secondsBack = secondsBack;
	}
	void Stop() { _anim.Stop(); }
	bool IsActive() const { return _anim.IsActive(); }

	// False when there is no movement.
	bool Update() {
		if (!_anim.Update(Time::Delta(), _value)) return false;
		if (!_anim.IsActive() && _secondsBack > 0) To(_value, _back, _secondsBack);
		return true;
	}
	Vector3 Value() const { return _value; }

private:
	util::anim::QVValueEasingVector3 _anim;
	Vector3 _value, _back;
	float _secondsBack = 0;
};

// Gives a kind of node its fish and its spot. A fish without a spot is destroyed, and its nodes fail.
template <class Base>
class OfFish : public Base {
protected:
	using Status = NodeBase::Status;

	void OnInitialize() override {
		const Ref<SceneObject> parent = this->_owner->Parent();
		if (!parent) return this->_owner->Destroy();
		if (this->_npc && this->_npc->IsFish()) _con = parent->template Get<fishing::FishingController>();
	}

	const chara::FishContainer& Fish() const { return static_cast<chara::FishContainer&>(*this->_npc->Container()); }
	const FISHPARAM& Param() const { return Fish().Param(); }
	Animator& Anim() const { return *Fish().Anim(); }
	Vector3 Position() const { return this->_owner->Position(); }
	Vector3 ToBait() const { return _con->BaitPos() - Position(); }
	float AngleToBait() const { return Angle(this->_owner->Forward().Flat(), ToBait().Flat()); }

	Ref<fishing::FishingController> _con;
};

// A leaf that moves the fish. It tidies up when it is cut short, too.
class FishNode : public OfFish<ActionNode> {
public:
	void Abort() final {
		if (_isActive) OnEnd();
		ActionNode::Abort();
	}

protected:
	virtual bool MayRun() const { return bool(_con); }
	virtual void Start() {}
	virtual Status Tick() = 0;
	virtual void End() {}

	static float ByNight(float usual, float onFestivalNight) {
		return EnvironmentUtil::IsStarbloomTime() ? onFestivalNight : usual;
	}
	void Swim(Vector3 direction, float speed) {
		_npc->Input()->SetMoveVec(direction.Normalized());
		_npc->Input()->Speed = speed;
	}
	void Stay() { Swim(Vector3::Zero, -1); }

private:
	void OnStart() final {
		_hasStarted = MayRun();
		if (_hasStarted) Start();
	}
	Status OnUpdate() final { return _hasStarted && MayRun() ? Tick() : Status::Failure; }
	void OnEnd() final {
		if (std::exchange(_hasStarted, false)) End();
	}

	bool _hasStarted = false;
};

// Has a port for each phase of a fish's life at the hook.
class FishSelectorNode : public OfFish<UniqueSelectorNode> {
	enum AiState { WaitBait, FoundBait, MoveToBait, EatBait, PullUpStart, PullUp };

	Status OnUpdate() override {
		if (!_con) return Status::Failure;
		const AiState ticked = _curState;
		const Status status = UpdateChild(ticked);
		_curState = DecideNextState(status);
		if (_curState != ticked) AbortChild(ticked);
		return status;
	}

	AiState DecideNextState(Status status) const {
		const bool isBaitOut = _con->State() == FishingState::WaitHit;
		const bool isFighting = _con->State() == FishingState::Fighting;
		switch (_curState) {
		case WaitBait:
			return isBaitOut && NoticesBait() && LikesBait() ? FoundBait : WaitBait;
		case FoundBait:
			return status == Status::Success ? MoveToBait : isBaitOut ? FoundBait : WaitBait;
		case MoveToBait:
			return status == Status::Success ? EatBait : isBaitOut ? MoveToBait : WaitBait;
		case EatBait:
			return status != Status::Running ? WaitBait : isFighting ? PullUp : EatBait;
		case PullUpStart:
			return isFighting ? PullUp : PullUpStart;
		default:
			return isFighting ? PullUp : WaitBait;
		}
	}

	bool NoticesBait() const {
		return AngleToBait() <= Param().reaction[1].angle &&
			   ToBait().Flat().Length() <= _con->BaitParam().distance + Param().distance;
	}

	bool LikesBait() const {
		if (_con->SelectedBait() == ITEMPARAM::Bait_05) return Param().rare != 0;
		return _con->SelectedBait() != ITEMPARAM::Bait_04 || Param().big != 0;
	}

	AiState _curState = WaitBait;
};
BT_NODE(FishSelectorNode)

class CheckFishSpotStateNode : public OfFish<ConditionNode> {
public:
	static void Publish(Publisher& fields) {
		ConditionNode::Publish(fields);
		fields.Required("state", &CheckFishSpotStateNode::State);
	}

private:
	Status OnCheckCondition(bool& isOk) override {
		isOk = _con && _con->State() == State;
		return _con ? Status::Success : Status::Failure;
	}

	FishingState State = FishingState::Wait;
};
BT_NODE(CheckFishSpotStateNode)

// Before the bite

// Swims to some place around the one where it started.
class FishRandomMoveNode : public FishNode {
	static constexpr float ARRIVED = 0.05f; // metres

	void Start() override {
		const Vector3 way = Quaternion::Euler(0, 360 * Random::Value(), 0) * Vector3::Forward;
		_goal = _npc->AI()->FirstPos() + way * (Param().range * Random::Value());
		Anim().SetBool("Move", true);
	}

	Status Tick() override {
		if (Distance(_goal, Position()) <= ARRIVED) {
			Stay();
			return Status::Success;
		}
		Swim(_goal - Position(), Param().speed);
		return Status::Running;
	}

	void End() override { Anim().SetBool("Move", false); }

	Vector3 _goal;
};
BT_NODE(FishRandomMoveNode)

// Turns to the bait and thinks it over, sooner if the bait lies straight ahead. Too close to it, it backs off.
class FishFoundBaitNode : public FishNode {
	static constexpr float BACKING_OFF = 0.2f; // seconds

	void Start() override {
		const auto& reaction = Param().reaction[AngleToBait() < Param().reaction[0].angle ? 0 : 1];
		_timer = ByNight(reaction.time, reaction.time_starbloom) - _con->BaitParam().time;
		_npc->TurnTo(_con->BaitPos());
		if (ToBait().Length() < EAT_DIS)
			_moveAnim.To(Position(), _con->BaitPos() - ToBait().Normalized() * EAT_DIS, BACKING_OFF);
	}

	Status Tick() override {
		if (_moveAnim.Update()) _owner->SetPosition(_moveAnim.Value());
		_timer -= Time::Delta();
		return _timer < 0 ? Status::Success : Status::Running;
	}

	void End() override { _moveAnim.Stop(); }

	float _timer = 0; // seconds
	Glide _moveAnim;
};
BT_NODE(FishFoundBaitNode)

// Swims up to the bait, nibbles once so that the float dips, and takes it.
class FishMoveToBaitNode : public FishNode {
	enum class State { Move, TryEat, Eat };
	static constexpr float TRY_EAT_TIME = 0.15f;         // seconds of its lunge
	static constexpr float DIP = 0.05f, DIP_TIME = 0.1f; // metres, and seconds each way

	void Start() override {
		Anim().SetBool("Move", true);
		_state = State::Move;
		_effect = false;
	}

	Status Tick() override {
		if (_con->State() != FishingState::WaitHit) return Status::Failure;
		if (_moveAnim.Update()) _owner->SetPosition(_moveAnim.Value());
		if (_bobberMoveAnim.Update() && _con->Bobber) _con->Bobber->SetPosition(_bobberMoveAnim.Value());
		if (_state == State::Move) {
			Approach();
		} else if (_state == State::TryEat) {
			Nibble();
		} else if (!_moveAnim.IsActive()) {
			_con->OnHit(_npc);
			return Status::Success;
		}
		return Status::Running;
	}

	void Approach() {
		if (ToBait().Length() > EAT_DIS) return Swim(ToBait(), ByNight(Param().eat_speed, Param().eat_speed_starbloom));
		Stay();
		Anim().SetTrigger("Eat");
		_state = State::TryEat;
	}

	void Nibble() {
		const float played = Anim().NormalizedTime();
		const Vector3 bait = _con->BaitPos();
		if (played > 0.5f && !std::exchange(_effect, true)) {
			EffectManager::Instance()->PlayEffect(EFFECTFILE::EF_FISHINGHIT_01, bait);
			SoundManager::Instance()->PlaySe(SOUNDFILE::SE_052, bait);
			_bobberMoveAnim.ThereAndBack(bait, bait + Vector3::Down * DIP, DIP_TIME, bait, DIP_TIME);
		}
		if (played < 1) return;
		Anim().SetTrigger("Finish");
		_state = State::Eat;
		_moveAnim.To(Position(), bait, TRY_EAT_TIME);
	}

	void End() override {
		Anim().SetBool("Move", false);
		if (_state == State::TryEat) Anim().SetTrigger("Finish");
		_moveAnim.Stop();
		_bobberMoveAnim.Stop();
	}

	State _state = State::Move;
	bool _effect = false; // the float's effect has been played
	Glide _moveAnim, _bobberMoveAnim;
};
BT_NODE(FishMoveToBaitNode)

// Holds the bait for the moment in which the player has to strike.
class FishEatBaitNode : public FishNode {
	void Start() override { _timer = ByNight(Param().eat_time, Param().eat_time_starbloom); }

	// The fight goes before a timer that runs out in the same frame.
	Status Tick() override {
		if (_con->State() == FishingState::Fighting) return Status::Running;
		_timer -= Time::Delta();
		if (_timer >= 0) return Status::Running;
		return _con->OnMissHit() ? Status::Success : Status::Failure;
	}

	float _timer = 0; // seconds
};
BT_NODE(FishEatBaitNode)

// The fight

// A run or a rest of the hooked fish.
class FishFightNode : public FishNode {
protected:
	enum Phase { Run, Rest }; // index into the fish's parameters for a fight
	// A wall is felt for with a ball of that radius, so far ahead, in metres.
	static constexpr float FEELER_RADIUS = 0.1f, FEELER_LENGTH = 0.2f;

	bool MayRun() const final { return _con && _con->HitFish() == _npc; }
	bool IsReeled() const { return _con->CorrectRate() > 0; }
	float LineLength() const { return Distance(Position(), _con->PlayerPos()); }

	// Seconds that a phase lasts, by that factor longer once the fish has tired.
	float DrawTime(Phase phase, float whenTired) const {
		const float time = Random::Range(Param().fight[phase].time_min, Param().fight[phase].time_max);
		return _con->FightTime() > Param().weak ? time * whenTired : time;
	}

	void DragBobberTo(Vector3 place) const {
		if (_con && _con->Bobber) _con->Bobber->SetPosition(place);
	}

	void KeepSounding(SOUNDFILE::Defs sound) {
		if (!_se.IsValid()) _se = SoundManager::Instance()->PlaySe(sound, Position());
	}

	AudioHandle _se;
};

// While the fish rests, a player who holds reels it in, and lands it once it is near and has fought long enough.
class FishRestNode : public FishFightNode {
	static constexpr float NEAREST = 1.5f; // metres from the player

	void Start() override {
		_restTime = DrawTime(Rest, 1.5f);
		_pullUpDir = (_con->PlayerPos() - Position()).Flat().Normalized();
		_layerMask = Layers::Mask({"Stage", "SoundCollision", "RoadClosed"});
	}

	Status Tick() override {
		DragBobberTo(Position());
		const bool isAtBank = LineLength() < NEAREST || IsAtWall();
		const bool isNear = LineLength() < _con->Distance() - Param().fight[Rest].distance;
		if (IsReeled() && _con->FightTime() > Param().success_time && (isNear || isAtBank)) {
			_con->SuccessFight();
			return Status::Success;
		}
		const float reeling = Param().fight[Rest].speed * TableAccessor::ToolParam()->Item(_con->RodToolId()).speed;
		if (isAtBank)
			Stay();
		else
			Swim(_pullUpDir, IsReeled() ? reeling : CREEPING);
		if (IsReeled())
			KeepSounding(SOUNDFILE::SE_055);
		else
			_se.Stop();
		_restTime -= Time::Delta();
		return _restTime >= 0 ? Status::Running : Status::Success;
	}

	// Whatever stands in the way between the water and the height of the player's feet.
	bool IsAtWall() const {
		const Ref<SceneObject> player = PlayerManager::Instance()->PlayerObject();
		if (!player) return false;
		const Vector3 above = Position().Flat() + Vector3::Up * player->Position().y;
		return Physics::CapsuleCast(Position(), above, FEELER_RADIUS, _pullUpDir, FEELER_LENGTH, _layerMask)
			.has_value();
	}

	void End() override { _se.Stop(); }

	Vector3 _pullUpDir;
	float _restTime = 0; // seconds
	std::uint32_t _layerMask = 0;
};
BT_NODE(FishRestNode)

// The fish runs. On a loose line it only thrashes; held, it takes line, and too far out it is gone.
class FishRunAwayNode : public FishFightNode {
	static constexpr EFFECTFILE::Defs NO_SPLASH{};

	void Start() override {
		_runTime = DrawTime(Run, 0.5f);
		const Vector3 away = (Position() - _con->PlayerPos()).Flat().Normalized();
		_runDir = Quaternion::Euler(0, Random::Range(-90.0f, 90.0f), 0) * away;
		_con->RunAwayDir = _runDir;
		_effectPoint = _npc->GetBone("EffectPosition_ef_fishingsplash_01");
		_root = _npc->GetBone("Body_Joint");
		_layerMask = Layers::Mask({"Stage", "SoundCollision"});
		Anim().SetBool("Dash", true);
		KeepSounding(SOUNDFILE::SE_053);
	}

	Status Tick() override {
		if (LineLength() > _con->Distance() + Param().fight[Run].distance) {
			_con->FailureFight();
			return Status::Success;
		}
		if (_root && _rootAnim.Update()) _root->SetLocalPosition(_rootAnim.Value());
		DragBobberTo((_root ? _root : _owner)->Position());
		_runTime -= Time::Delta();
		if (_runTime < 0) return Status::Success;
		if (IsReeled())
			TakeLine();
		else
			Thrash();
		Anim().SetSpeed((1 - _con->CorrectRate()) * 0.5f + 0.75f);
		return Status::Running;
	}

	void Thrash() {
		if (!_rootAnim.IsActive()) _rootAnim.ThereAndBack({}, {0, 0, Random::Range(0.1f, 0.3f)}, 0.1f, {}, 0.3f);
		Swim(_runDir, CREEPING);
		Splash(EFFECTFILE::EF_FISHINGSPLASH_03);
	}

	void TakeLine() {
		const bool isAtWall =
			Physics::SphereCast(Position(), FEELER_RADIUS, _runDir, FEELER_LENGTH, _layerMask).has_value();
		Swim(_runDir, isAtWall ? CREEPING : Param().fight[Run].speed * _con->CorrectRate());
		Splash(EFFECTFILE::EF_FISHINGSPLASH_02);
	}

	// Keeps that effect playing at the fish, in place of the one before.
	void Splash(EFFECTFILE::Defs effect) {
		if (std::exchange(_splashId, effect) != effect) {
			if (_splash) _splash->Stop();
			_splash = effect != NO_SPLASH ? EffectManager::Instance()->PlayEffect(effect, Position()) : nullptr;
		}
		if (_splash) _splash->Host().SetPosition((_effectPoint ? _effectPoint : _owner)->Position());
	}

	void End() override {
		if (_con) _con->RunAwayDir = Vector3::Zero;
		Anim().SetBool("Dash", false);
		Anim().SetSpeed(1);
		_rootAnim.Stop();
		if (_root) _root->SetLocalPosition(Vector3::Zero);
		if (MayRun()) DragBobberTo(Position());
		Splash(NO_SPLASH);
		_se.Stop();
	}

	Vector3 _runDir;
	float _runTime = 0; // seconds
	Ref<SceneObject> _effectPoint, _root;
	Glide _rootAnim;
	EFFECTFILE::Defs _splashId = NO_SPLASH;
	Ref<ParticleSystem> _splash;
	std::uint32_t _layerMask = 0;
};
BT_NODE(FishRunAwayNode)

}

}
