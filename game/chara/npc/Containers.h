#pragma once

#include "engine/base/Object.h"
#include "game/chara/ContainerBase.h"
#include "masterdata/FishParam.h"
#include "masterdata/NpcNoteParam.h"

#include <initializer_list>
#include <vector>

class Animator;
class SceneObject;

namespace chara {

class NpcCharacter;

// The role of a villager who has a page in the notes. They take one present a day.
class PeopleContainer : public ContainerBase {
public:
	enum class SerifType { Normal, Like, Twice };

	explicit PeopleContainer(NPCNOTEPARAM::Defs id) : Id(id) {}

	Kind GetKind() const override { return Kind::People; }
	// False when they have had a present today. Type and Serif then say how they answer.
	bool GetItem(keys::ItemParam::Defs item) override;
	void OnDisplayInfo() override;

	NPCNOTEPARAM::Defs Id;
	Ref<NpcCharacter> Animal; // the animal that the villager leads
	SerifType Type = SerifType::Normal;
	std::vector<int32_t> Serif; // the answer's lines, as message ids

private:
	void Answer(SerifType type, int32_t line, int32_t secondLine = 0);
};

// The role of a fish in a fishing spot.
class FishContainer final : public ContainerBase {
public:
	FishContainer(FISHPARAM::Defs fishId, SceneObject& owner);

	Kind GetKind() const override { return Kind::Fish; }
	FISHPARAM::Defs FishId() const { return _fishId; }
	const FISHPARAM& Param() const;
	Ref<Animator> Anim() const { return _anim; }

private:
	FISHPARAM::Defs _fishId;
	Ref<Animator> _anim;
};

}
