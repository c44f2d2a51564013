/*
 * Flight is written into the character's input anew on each tick, always through Flee(). OnStart()
 * has to run first, since it stores the one direction that then stays fixed. The fading node adds
 * an end to this: it polls the dither controller and switches the character off once the fade is
 * over.
 */
#include "game/chara/ai/nodes/EscapeNode.h"

#include "game/chara/CharacterInputBase.h"
#include "game/chara/ai/NodeRegistration.h"
#include "game/chara/looks/CharacterDitherController.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/player/PlayerManager.h"

namespace bt {

BT_NODE(EscapeNode)
BT_NODE(FadeVanishNode)

void EscapeNode::Publish(Publisher& fields) {
	ActionNode::Publish(fields);
	fields.Optional("run", &EscapeNode::_isRunning);
	fields.Optional("speed", &EscapeNode::_speed);
	fields.Optional("turnSpeed", &EscapeNode::_turnSpeed);
	fields.Optional("direction", &EscapeNode::_dirType);
}

Vector3 EscapeNode::AwayFromPlayer() const {
	const Ref<SceneObject> player = PlayerManager::Instance()->PlayerObject();
	// Neither level nor of unit length: Flee() sees to both. An offset of (3, 1, 4) from the
	// player becomes (0.6, 0, 0.8) there.
	return player ? _owner->Position() - player->Position() : _owner->Forward();
}

NodeBase::Status EscapeNode::OnUpdate() {
	if (!_npc || !PlayerManager::Instance()->Player()) return Status::Failure;
	Flee();
	return Status::Running;
}

void EscapeNode::Flee() {
	const Vector3 direction = _dirType == DirType::Forward          ? _owner->Forward()
							  : _dirType == DirType::OppositePlayer ? AwayFromPlayer()
																	: _oppositePlayerFixDir;
	chara::CharacterInputBase& input = *_npc->Input();
	input.SetMoveVec(direction.Flat().Normalized());
	input.IsRunning = _isRunning;
	input.Speed = _speed;
	input.TurnSpeed = _turnSpeed;
}

void FadeVanishNode::Publish(Publisher& fields) {
	EscapeNode::Publish(fields);
	fields.Optional("vanishTime", &FadeVanishNode::_vanishTime);
}

void FadeVanishNode::OnStart() {
	EscapeNode::OnStart();
	_hasVanished = false;
	if (!_npc) return;
	_npc->DitherCtrl()->StartDitherVanish(_vanishTime).Forget();
	const Ref<SceneObject> hand = _npc->RightHandTrans();
	if (hand && hand->ChildCount() > 0) hand->Child(0).SetActive(false); // an item in the hand can't fade
}

NodeBase::Status FadeVanishNode::OnUpdate() {
	// Unlike the base, this asks for no player: without one the fade goes on, and AwayFromPlayer()
	// falls back to straight ahead.
	if (!_npc) return Status::Failure;
	// Success comes a tick after the character was switched off, and without another Flee().
	if (_hasVanished) return Status::Success;
	Flee();
	_hasVanished = _npc->DitherCtrl()->IsFinished();
	if (_hasVanished) _owner->SetActive(false); // or others would bump into it
	return Status::Running;
}

}
