#pragma once

#include "engine/world/Publish.h"
#include "game/chara/ai/NodeBase.h"

namespace bt {

// What trees know of a class of nodes.
struct NodeType {
	std::shared_ptr<NodeBase> (*make)();
	std::shared_ptr<NodeBase> (*copy)(const NodeBase& original);
	const Publisher& (*published)();

	template <class T>
	static NodeType Of() {
		return {[]() -> std::shared_ptr<NodeBase> { return std::make_shared<T>(); },
				[](const NodeBase& original) -> std::shared_ptr<NodeBase> {
					return std::make_shared<T>(static_cast<const T&>(original));
				},
				&PublishedBy<T>};
	}
};

struct NodeRegistration {
	NodeRegistration(std::string_view name, NodeType type);
};

}

// Makes a class of nodes known to trees under its name. For the .cpp.
#define BT_NODE(Class) static const bt::NodeRegistration COMPONENT_NAME(__LINE__){#Class, bt::NodeType::Of<Class>()};
