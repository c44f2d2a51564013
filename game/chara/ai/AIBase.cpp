/*
 * Passes a villager's events on to its behaviour tree, and remembers the position it had at
 * Initialize for ResetPos.
 */
#include "game/chara/ai/AIBase.h"

#include "engine/world/SceneObject.h"
#include "game/chara/CharacterBase.h"
#include "game/chara/ai/BehaviorTreeController.h"

namespace chara {

AIBase::AIBase() : _btCtrl(std::make_shared<bt::BehaviorTreeController>()) {}
AIBase::~AIBase() = default;

void AIBase::Initialize(Ref<CharacterBase> owner) {
	_owner = owner;
	_firstPos = owner->Host().Position();
	_btCtrl->Initialize(owner);
}

// Clearing IsActive only pauses: the tree keeps its state, and contacts still reach it.
void AIBase::Update() {
	if (IsActive) _btCtrl->Update();
}

void AIBase::ResetPos() {
	if (_owner) _owner->SetPos(_firstPos);
}

void AIBase::OnCollisionEnter(Ref<Collider> collision) { _btCtrl->OnCollisionEnter(collision); }

void AIBase::OnDestroy() { _btCtrl->OnDestroy(); }

} // namespace chara
