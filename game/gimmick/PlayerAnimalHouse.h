#pragma once

#include "engine/world/Component.h"

#include <vector>

class Material;
class Windmill;

namespace gimmick {

// The player's barn. Its lights and its windmill work once it is open.
class PlayerAnimalHouse : public Component {
public:
	void Initialize();
	void RefreshNpcPlacementCondition();

	static void Publish(Publisher& fields);

private:
	std::vector<Ref<Material>> _materials; // those that light up; their renderers own them
	Ref<Windmill> _windmill;
};

} // namespace gimmick
