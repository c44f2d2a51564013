/*
 * Builds, copies and ticks the nodes of behaviour trees. Registrations fill a table by class name,
 * Read looks up each call there to make the shared original, and CloneAsync turns that into a
 * character's copy, which Initialize must reach before the first Update. From then on, parents
 * tick their children through UpdateChild and get a status back.
 */
#include "game/chara/ai/NodeBase.h"

#include "game/chara/ai/NodeRegistration.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/schedule/CharaScheduleControllerManager.h"

#include <algorithm>
#include <map>

namespace bt {

namespace {

// A function's static, since registrations in other .cpp files run in no fixed order and the first
// one must find the map built.
std::map<std::string_view, NodeType>& NodeTypes() {
	static std::map<std::string_view, NodeType> types;
	return types;
}

}

NodeRegistration::NodeRegistration(std::string_view name, NodeType type) { NodeTypes().emplace(name, type); }

void NodeBase::Publish(Publisher& fields) { fields.Optional("port", &NodeBase::PortId); }

std::shared_ptr<NodeBase> NodeBase::Read(const ContentValue& value, ContentReader& reader) {
	const auto type = NodeTypes().find(value.text);
	if (!value.Is(ContentValue::Kind::Call) || type == NodeTypes().end())
		value.Fail("no such node: '" + value.text + "'");
	const std::shared_ptr<NodeBase> node = type->second.make();
	node->_type = &type->second;

	// The items are child nodes, read further down, so the fields are read from a copy without
	// them.
	ContentValue fields = value;
	fields.items.clear();
	ReadFields(type->second.published(), node.get(), fields, reader);

	for (const ContentValue& item : value.items) {
		std::shared_ptr<NodeBase> child = Read(item, reader);
		// Children with no port, port 3 and no port land on 0, 3 and 4, while 1 and 2 stay empty.
		const int port = child->PortId < 0 ? node->ChildCount() : child->PortId;
		if (node->Child(port)) item.Fail("that port is taken");
		node->_childNode.resize(Max(node->ChildCount(), port + 1));
		node->_childNode[port] = std::move(child);
	}
	return node;
}

Task<std::shared_ptr<NodeBase>> NodeBase::CloneAsync() const {
	co_await Until([] { return gimmick::GimmickManager::Instance()->CharaSchedule().CountBehaviorTreeClone(); });
	const std::shared_ptr<NodeBase> copy = _type->copy(*this);
	// The copy still points to the original's children, and sharing them would mix the state of
	// several characters.
	for (std::shared_ptr<NodeBase>& child : copy->_childNode) {
		if (child) child = co_await child->CloneAsync();
	}
	co_return copy;
}

void NodeBase::Initialize(Ref<SceneObject> owner, Ref<BehaviorTreeAsset> asset) {
	_owner = owner;
	_npc = owner->Get<chara::NpcCharacter>();
	_asset = asset;
	for (const auto& child : _childNode) {
		if (child) child->Initialize(owner, asset);
	}
	// Comes after the children, so OnInitialize can rely on them.
	OnInitialize();
}

NodeBase::Status NodeBase::Update() {
	if (!_isActive) OnStart();
	_isActive = true;
	// Stored before OnEnd, which may change the final answer.
	_status = OnUpdate();
	if (_status == Status::Running) return Status::Running;
	OnEnd();
	_isActive = false;
	return _status;
}

void NodeBase::AbortChild(int port) {
	if (Child(port)) Child(port)->Abort();
}

void NodeBase::AbortChildren() {
	for (int port = 0; port < ChildCount(); port++) AbortChild(port);
}

// The kinds of nodes.

void SingleNode::OnCollisionEnter(Ref<Collider> contact) {
	if (Child(0)) Child(0)->OnCollisionEnter(contact);
}

void SingleNode::OnDisplayInfo() {
	if (Child(0)) Child(0)->OnDisplayInfo();
}

void ConditionNode::Publish(Publisher& fields) {
	SingleNode::Publish(fields);
	fields.Optional("negate", &ConditionNode::Negate);
}

NodeBase::Status ConditionNode::OnUpdate() {
	bool isOk = false;
	// With Negate set, a test that gives true equals it and fails, and one that gives false runs
	// the child.
	if (!Child(0) || OnCheckCondition(isOk) == Status::Failure || isOk == Negate) return Status::Failure;
	return UpdateChild(0);
}

template <class T>
void ValueConditionNode<T>::Publish(Publisher& fields) {
	ConditionNode::Publish(fields);
	fields.Required("condition", &ValueConditionNode::Condition);
	fields.Required("value", &ValueConditionNode::Value);
}

template <class T>
NodeBase::Status ValueConditionNode<T>::OnCheckCondition(bool& isOk) {
	T value = 0;
	if (OnGetValue(value) == Status::Failure) return Status::Failure;
	switch (Condition) {
	case CheckType::Equal:
		// Whole numbers compare exactly, as float would blur them above 16,777,216.
		isOk = std::is_integral_v<T> ? value == Value : Approximately(float(value), float(Value));
		break;
	case CheckType::Bigger:
		isOk = value > Value;
		break;
	case CheckType::Smaller:
		isOk = value < Value;
		break;
	default:
		return Status::Failure;
	}
	return Status::Success;
}

// The bodies are in this .cpp, so a further value type needs its own line here.
template class ValueConditionNode<int>;
template class ValueConditionNode<float>;

void MultiNode::Abort() {
	_isActive = false;
	AbortChildren();
}

// One child that has to finish holds back the abort of them all.
bool MultiNode::IsEnableAbort() const {
	for (int port = 0; port < ChildCount(); port++) {
		if (!CanAbortChild(port)) return false;
	}
	return true;
}

void UniqueSelectorNode::Abort() {
	_isActive = false;
	AbortChildren();
}

// Contacts go to each filled port, not just to the one being run.
void UniqueSelectorNode::OnCollisionEnter(Ref<Collider> contact) {
	for (int port = 0; port < ChildCount(); port++) {
		if (Child(port)) Child(port)->OnCollisionEnter(contact);
	}
}

}
