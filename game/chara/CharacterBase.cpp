#include "game/chara/CharacterBase.h"

#include "engine/world/SceneObject.h"

Ref<SceneObject> chara::CharacterBase::GetBone(const std::string& name) {
	const auto [bone, isNew] = _bones.try_emplace(name);
	if (isNew) bone->second = Host().Find(name);
	return bone->second;
}
