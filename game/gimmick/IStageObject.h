#pragma once

#include <cstdint>

class Publisher;
namespace keys::ItemParam {
enum Defs : int32_t;
}

// Something in the field that gives an item: a tree, a rock.
class IStageObject {
public:
	virtual keys::ItemParam::Defs ItemParam() const = 0;

protected:
	~IStageObject() = default;
};

// One more event that the scene puts on a single tree or rock of a group.
struct AdditiveEventInfo {
	int32_t Index = 0; // of the tree or rock in its group
	int32_t EventUid = 0;
	float Distance = 0;

	static void Publish(Publisher& fields);
};
