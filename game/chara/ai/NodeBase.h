#pragma once

#include "engine/base/Task.h"

#include <memory>
#include <vector>

class Collider;
class ContentReader;
class Publisher;
class SceneObject;
struct ContentValue;

namespace chara {
class NpcCharacter;
}

namespace bt {

class BehaviorTreeAsset;
struct NodeType;

// A node of a behaviour tree. It starts at its first tick, is resumed for as long as it answers Running, and
// starts afresh after it has ended. Every character ticks a copy of its own, so a node keeps its state in its
// members. A new kind publishes its fields as components do, and joins by BT_NODE (NodeRegistration.h).
class NodeBase {
public:
	enum class Status { Success, Running, Failure };

	virtual ~NodeBase() = default;

	// The node that a call in a tree's file describes, with all below it.
	static std::shared_ptr<NodeBase> Read(const ContentValue& value, ContentReader& reader);
	// Copies the node and all below it, waiting whenever the frame's share of copies is used up.
	Task<std::shared_ptr<NodeBase>> CloneAsync() const;
	// Once for a copy, before its first tick; it reaches all below.
	void Initialize(Ref<SceneObject> owner, Ref<BehaviorTreeAsset> asset);

	Status Update();
	// Ends the node early, without OnEnd.
	virtual void Abort() { _isActive = false; }
	// False while it is in the middle of something that it has to finish.
	virtual bool IsEnableAbort() const { return true; }
	virtual void OnCollisionEnter(Ref<Collider> contact) {}
	virtual void OnDisplayInfo() {}

	static void Publish(Publisher& fields);

protected:
	virtual void OnInitialize() {}
	virtual void OnStart() {}
	virtual Status OnUpdate() { return Status::Failure; }
	// Can still change _status.
	virtual void OnEnd() {}

	int ChildCount() const { return int(_childNode.size()); }
	// Null for an empty port, and for one that isn't there.
	NodeBase* Child(int port) const { return port >= 0 && port < ChildCount() ? _childNode[port].get() : nullptr; }
	// An empty port fails, has nothing to abort, and may be aborted.
	Status UpdateChild(int port) { return Child(port) ? Child(port)->Update() : Status::Failure; }
	void AbortChild(int port);
	bool CanAbortChild(int port) const { return !Child(port) || Child(port)->IsEnableAbort(); }
	void AbortChildren();

	Ref<SceneObject> _owner;
	Ref<chara::NpcCharacter> _npc;
	Ref<BehaviorTreeAsset> _asset; // the character's own, with the values of the whole tree
	Status _status = Status::Success;
	bool _isActive = false;

private:
	const NodeType* _type = nullptr;
	std::vector<std::shared_ptr<NodeBase>> _childNode;
	int PortId = -1; // its place below its parent, where that isn't the next one
};

// A node without children.
class ActionNode : public NodeBase {
protected:
	Status OnUpdate() override { return Status::Success; }
};

// Has one child. An abort passes through it, and leaves it active itself.
class SingleNode : public NodeBase {
public:
	void Abort() override { AbortChild(0); }
	void OnCollisionEnter(Ref<Collider> contact) override;
	void OnDisplayInfo() override;
};

// Runs its child while a test holds, and fails otherwise. The test is made at every tick.
class ConditionNode : public SingleNode {
public:
	static void Publish(Publisher& fields);

protected:
	// Failure fails the node, whatever isOk and Negate say.
	virtual Status OnCheckCondition(bool& isOk) = 0;
	Status OnUpdate() override;

	bool Negate = false;
};

enum class CheckType { Equal, Bigger, Smaller };

// A condition that compares a value with the authored one.
template <class T>
class ValueConditionNode : public ConditionNode {
public:
	static void Publish(Publisher& fields);

protected:
	virtual Status OnGetValue(T& value) = 0;
	Status OnCheckCondition(bool& isOk) override;

	CheckType Condition = CheckType::Equal;
	T Value = 0;
};
using IntValueConditionNode = ValueConditionNode<int>;
using FloatValueConditionNode = ValueConditionNode<float>;

// Has children in an order. Contacts don't reach them.
class MultiNode : public NodeBase {
public:
	void Abort() override;
	bool IsEnableAbort() const override;
};

// Has a port for each state that it tells apart; ports may be empty.
class UniqueSelectorNode : public NodeBase {
public:
	void Abort() override;
	void OnCollisionEnter(Ref<Collider> contact) override;
};

}
