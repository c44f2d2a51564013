/*
 * Tests whether the player or a target is near, after Initialize has stored the owner, passed on
 * the range and looked up the target.
 */
#include "game/chara/ai/nodes/CheckDistanceNodeImpl.h"

#include "engine/world/Publish.h"
#include "game/chara/CharacterBase.h"
#include "game/gimmick/GimmickManager.h"

namespace bt {

void CheckDistanceNodeImpl::Publish(Publisher& fields) {
	fields.Required("range", &CheckDistanceNodeImpl::_nearRange);
	fields.Optional("inFront", &CheckDistanceNodeImpl::_isEnableAngle);
	fields.Optional("type", &CheckDistanceNodeImpl::_type);
	fields.Optional("target", &CheckDistanceNodeImpl::_targetObjName);
	fields.Optional("isTargetNpc", &CheckDistanceNodeImpl::_isTargetNpc);
}

void CheckDistanceNodeImpl::Initialize(Ref<SceneObject> owner) {
	_owner = owner;
	_rangeChecker.SetNearRange(_nearRange);
	FindTarget();
}

void CheckDistanceNodeImpl::FindTarget() {
	if (_targetObjName.empty()) {
		_target = _owner;
	} else if (!_isTargetNpc) {
		_target = World::FindObject(_targetObjName);
	} else if (const auto npc = gimmick::GimmickManager::Instance()->GetUpdatableNpc(_targetObjName)) {
		_target = &npc->Host();
	}
	// For PlayerToTarget the checker is set up around the target, otherwise around the owner.
	_rangeChecker.Initialize(_type == Type::PlayerToTarget ? _target : _owner, _isEnableAngle);
}

bool CheckDistanceNodeImpl::Check() {
	// Only a villager is looked for again; an object not found in Initialize stays missing.
	// FindTarget also sets up the checker anew, which PlayerToTarget needs to get the new target.
	if (_isTargetNpc && !_target) FindTarget();
	return _type == Type::MineToTarget ? _rangeChecker.CheckIsNearTarget(_target) : _rangeChecker.CheckIsNearPlayer();
}

}
