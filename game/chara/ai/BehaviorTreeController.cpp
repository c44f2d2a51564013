/*
 * Swaps in and ticks one character's own tree. InitializeBehaviorTree makes the asset, then Build
 * clones the nodes and sets _rootNode last, so ticks, contacts and aborts do nothing until the
 * copy is whole. OnDestroy undoes all of it and may be called repeatedly.
 */
#include "game/chara/ai/BehaviorTreeController.h"

#include "game/chara/CharacterBase.h"
#include "game/chara/ai/BehaviorTreeAsset.h"
#include "game/chara/ai/NodeBase.h"
#include "game/core/debug/IDebugRoot.h"

namespace bt {

BehaviorTreeController::BehaviorTreeController() = default;

BehaviorTreeController::~BehaviorTreeController() { OnDestroy(); }

void BehaviorTreeController::Initialize(Ref<chara::CharacterBase> owner) {
	_owner = owner;
	InitializeBehaviorTree();
}

void BehaviorTreeController::InitializeBehaviorTree() {
	const Ref<BehaviorTreeAsset> shared = _owner->_btAsset;
	// Without an asset, the old tree stays in use.
	if (!shared) return;
	// Aborting needs the nodes, which OnDestroy lets go.
	Abort();
	OnDestroy();
	_asset.reset(new BehaviorTreeAsset);
	_asset->CloneParam(&_owner->Host(), *shared);
	_build = Build(shared->Root());
	_build.Supervise();
}

// Takes the pointer by value, so the original nodes outlive the waits.
Task<> BehaviorTreeController::Build(std::shared_ptr<const NodeBase> original) {
	const std::shared_ptr<NodeBase> root = co_await original->CloneAsync();
	root->Initialize(&_owner->Host(), _asset.get());
	_rootNode = root;
}

// The tick keeps its tree, which one of its own nodes may have replaced.
void BehaviorTreeController::Update() {
	if (const std::shared_ptr<NodeBase> root = _rootNode) root->Update();
}

void BehaviorTreeController::Abort() {
	if (_rootNode) _rootNode->Abort();
}

void BehaviorTreeController::OnCollisionEnter(Ref<Collider> contact) {
	if (_rootNode) _rootNode->OnCollisionEnter(contact);
}

void BehaviorTreeController::OnDisplayInfo() {
	if (_rootNode && IDebugRoot::Instance()->IsDispInfo()) _rootNode->OnDisplayInfo();
}

void BehaviorTreeController::OnDestroy() {
	// Stopped first, or a copy still under way could install its tree after the asset is gone.
	_build.Stop();
	_rootNode = nullptr;
	_asset = nullptr;
}

}
