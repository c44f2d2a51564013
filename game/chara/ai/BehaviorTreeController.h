#pragma once

#include "engine/animation/Path.h"
#include "engine/base/Owned.h"
#include "engine/base/Task.h"

#include <memory>
#include <optional>

namespace chara {
class CharacterBase;
}

namespace bt {

class BehaviorTreeAsset;
class NodeBase;

// Makes a character's own copy of its behaviour tree, and ticks it. Copying may take some frames, in which
// nothing is ticked.
class BehaviorTreeController {
public:
	BehaviorTreeController();
	~BehaviorTreeController();

	void Initialize(Ref<chara::CharacterBase> owner);
	// Builds the tree that the character holds now, in place of the old one, finished or not.
	void InitializeBehaviorTree();

	void Update();
	void Abort();
	void OnCollisionEnter(Ref<Collider> contact);
	void OnDisplayInfo();
	void OnDestroy();

	// The place on a path track that the tree's path nodes share.
	std::optional<PathCursor> NavInfoContainer;

private:
	Task<> Build(std::shared_ptr<const NodeBase> original);

	Ref<chara::CharacterBase> _owner;
	Owned<BehaviorTreeAsset> _asset;
	std::shared_ptr<NodeBase> _rootNode;
	Task<> _build;
};

}
