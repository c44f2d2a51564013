/*
 * Drives a shy creature through five states. Each tick runs the child of the current state, turns
 * the creature if it is staring, and only then picks the next state from two range checkers, the
 * festival clock and the player's gait, unless it is escaping or never wary; a change aborts the
 * child that has just run. Shared values are copied in at initialization, before the escape child
 * and the checkers get theirs. Each start goes back to the unaware state.
 */
#include "engine/base/Time.h"
#include "engine/picture/Particles.h"
#include "game/chara/CharacterInputBase.h"
#include "game/chara/ai/AICommonParam.h"
#include "game/chara/ai/NodeRegistration.h"
#include "game/chara/ai/PlayerRangeChecker.h"
#include "game/chara/ai/nodes/EscapeNode.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/environment/EnvironmentUtil.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/services/effect/EffectManager.h"
#include "game/services/sound/SoundManager.h"
#include "masterdata/EffectFile.h"
#include "masterdata/SoundFile.h"

namespace bt {

namespace {

// With no player the answer is true, so nothing alarms the creature. Plain walking counts as
// sneaking; a dash or a run doesn't, unless the sneak flag is set too. Of the other actions only
// waiting and stroking pass.
bool IsSneaking() {
	const Ref<chara::Player> player = PlayerManager::Instance()->Player();
	if (!player) return true;
	const ACTIONSTATEID::Defs state = player->CurrentState();
	if (state == ACTIONSTATEID::Move) return player->IsSneak || !(player->IsDash || player->IsRunning);
	return state == ACTIONSTATEID::Wait || state == ACTIONSTATEID::StrokeAnimal;
}

// A shy creature. It notices a player who runs, stares, and bolts when they come closer still; one who walks can
// creep up on it, and on the festival night it stays calm. Ports: unaware, wary, staring, escaping, never wary.
// It ends when its escape does. An AICommonParam beside the creature overrides its values.
class RareCharacterSelectorNode : public UniqueSelectorNode {
public:
	static void Publish(Publisher& fields) {
		using Node = RareCharacterSelectorNode;
		UniqueSelectorNode::Publish(fields);
		fields.Optional("cautionRange", &Node::_cautionRange);
		fields.Optional("escapeRange", &Node::_escapeRange);
		fields.Optional("inFront", &Node::_isEnableAngle);
		fields.Optional("target", &Node::_targetObjName);
		fields.Optional("moveSpeed", &Node::_moveSpeed);
		fields.Optional("turnSpeed", &Node::_turnSpeed);
		fields.Optional("vanishTime", &Node::_vanishTime);
		fields.Optional("affection", &Node::_affection);
		fields.Optional("attentionTime", &Node::_attentionTime);
	}

private:
	// The values are the port numbers that UpdateChild, AbortChild and Child receive, so
	// reordering them would rewire the ports.
	enum State { Far, CautionLv1, CautionLv2, Escape, NotCaution };

	static constexpr float MINIMUM_ANIM_TIME = 1; // seconds for which it turns once the player has left its front

	void OnInitialize() override {
		// This must come first, since the lines below hand the values on. `inFront` and `target`
		// aren't taken from there and stay as published.
		if (const auto common = _owner->Parent() ? _owner->Parent()->GetBelow<chara::AICommonParam>() : nullptr)
			Take(*common);
		if (auto* escape = dynamic_cast<FadeVanishNode*>(Child(Escape))) {
			escape->SetMoveSpeed(_moveSpeed);
			escape->SetTurnSpeed(_turnSpeed);
			escape->SetVanishTime(_vanishTime);
		}
		_rangeChecker.SetNearRange(_cautionRange);
		_rangeChecker2.SetNearRange(_escapeRange);
		if (!_targetObjName.empty()) _target = World::FindObject(_targetObjName);
	}

	void Take(const chara::AICommonParam& common) {
		_cautionRange = common.CautionRange;
		_escapeRange = common.EscapeRange;
		_moveSpeed = common.EscapeSpeed;
		_turnSpeed = common.EscapeTurnSpeed;
		_vanishTime = common.VanishTime;
		_affection = common.Affection;
		_attentionTime = common.AttentionTime;
	}

	void OnStart() override {
		for (auto* checker : {&_rangeChecker, &_rangeChecker2})
			checker->Initialize(_target ? _target : _owner, _isEnableAngle);
		_curState = Far;
	}

	Status OnUpdate() override {
		// Kept because ChangeState overwrites _curState before the old child is aborted. When the
		// escape's child ends, the next state is already Far, yet that child's status is what the
		// node returns.
		const State ticked = _curState;
		const Status status = UpdateChild(ticked);
		if (ticked == CautionLv2 && _affection > 0) Stare();
		const State next = DecideNextState(status);
		if (next != ticked) {
			ChangeState(next);
			AbortChild(ticked);
		}
		return ticked == Escape ? status : Status::Running;
	}

	State DecideNextState(Status status) {
		if (_curState == Escape) return status == Status::Running ? Escape : Far;
		if (_affection <= 0) return NotCaution;
		const bool notices = _rangeChecker.TrackPlayer(), isTooClose = _rangeChecker2.TrackPlayer();
		const bool isCalm = EnvironmentUtil::IsStarbloomTime(), sneaks = IsSneaking();
		switch (_curState) {
		case Far:
			if (isCalm) return Far;
			// With the default 20 and 5 metres, a player running at 12 is noticed but not too
			// close, which brings on the stare; one walking at 12 leaves it unaware.
			if (notices) return sneaks ? Far : CautionLv2;
			return !isTooClose ? Far : sneaks ? CautionLv1 : Escape;
		case CautionLv1:
			if (!notices || isCalm) return Far;
			return sneaks ? CautionLv1 : isTooClose ? Escape : CautionLv2;
		case CautionLv2:
			if (isTooClose) return isCalm ? Far : sneaks ? CautionLv2 : Escape;
			// Outside the escape range the stare lasts its full time, even if the player walks off
			// or begins to sneak. After that a player still running in range prolongs it without
			// refilling the timer, so the first tick of sneaking or leaving there ends it.
			if (_remainTime > 0) return CautionLv2;
			return !notices ? Far : sneaks ? CautionLv1 : CautionLv2;
		default:
			return Far;
		}
	}

	// It turns on the spot towards the player.
	void Stare() {
		_remainTime -= Time::Delta();
		const Ref<SceneObject> player = PlayerManager::Instance()->PlayerObject();
		const Vector3 direction = player ? (player->Position() - _owner->Position()).Normalized() : _owner->Forward();
		// Each tick with the player outside its front refills the timer, so the turn goes on for a
		// second after it faces them.
		if (Dot(direction, _owner->Forward()) < PlayerRangeChecker::THRESHOLD_ANGLE_DOT)
			_animationTime = MINIMUM_ANIM_TIME;
		_animationTime -= Time::Delta();
		if (_animationTime <= 0) return;
		_npc->Input()->SetMoveVec(direction);
		_npc->Input()->Speed = 0;
		_npc->Input()->TurnSpeed = _turnSpeed;
	}

	void ChangeState(State state) {
		if (_curState == Escape && _effect) _effect->Host().Destroy();
		_curState = state;
		if (state == CautionLv2) _remainTime = _attentionTime;
		if (state != CautionLv2 && state != Escape) return;
		// A mark still playing from an earlier stare is left alone, but an escape replaces it. The
		// sound comes either way.
		if (state == Escape || !_effect || !_effect->IsPlaying()) {
			if (_effect) _effect->Stop();
			_effect = EffectManager::Instance()->PlayEffect(EFFECTFILE::EF_EMT_SURPRISE_02, _npc);
		}
		SoundManager::Instance()->PlaySe(SOUNDFILE::SE_076, _owner->Position());
	}

	float _cautionRange = 20, _escapeRange = 5; // metres
	bool _isEnableAngle = false;
	std::string _targetObjName; // the ranges' centre; empty: the creature
	float _moveSpeed = 8, _turnSpeed = 540, _vanishTime = 1;
	float _affection = 80;    // 0: it is never wary
	float _attentionTime = 3; // seconds of staring

	PlayerRangeChecker _rangeChecker, _rangeChecker2;
	Ref<SceneObject> _target;
	Ref<ParticleSystem> _effect; // the mark over its head
	State _curState = Far;
	float _remainTime = 0;
	float _animationTime = MINIMUM_ANIM_TIME;
};
BT_NODE(RareCharacterSelectorNode)

}

}
