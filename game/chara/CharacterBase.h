#pragma once

#include "engine/world/Component.h"
#include "masterdata/CharacterParam.h"

#include <string>
#include <unordered_map>

namespace chara {

// Whoever walks about: the player, villagers, animals.
// Stand-in: one only has a name in the tables and bones.
class CharacterBase : public Component {
public:
	CHARACTERPARAM::Defs _characterParam = CHARACTERPARAM::None;

	// An object of the model by its name; none when there is no such bone.
	Ref<SceneObject> GetBone(const std::string& name);

private:
	std::unordered_map<std::string, Ref<SceneObject>> _bones; // that have been asked for
};

} // namespace chara
