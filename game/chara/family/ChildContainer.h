#pragma once

#include "engine/base/Task.h"
#include "game/chara/npc/Containers.h"
#include "masterdata/EffectFile.h"
#include "masterdata/ItemParam.h"

class ParticleSystem;

namespace chara {

class ChildInfo;

// The role of the baby and the toddler. It shows what they need in a balloon over their heads, and takes no presents.
class ChildContainer final : public PeopleContainer {
public:
	static constexpr ITEMPARAM::Defs BABY_FOOD = ITEMPARAM::DishLV1_24_01;

	ChildContainer(Ref<NpcCharacter> owner, const ChildInfo& data);
	Kind GetKind() const override { return Kind::Child; }

	void Sleep() { Show(EFFECTFILE::EF_EMT_SLEEP_01); }
	void Hungry() { Show(EFFECTFILE::EF_EMT_MILK_02); }
	void Cry() { Show(EFFECTFILE::EF_EMT_CRY_01); }
	void StopEffect();

	bool GetItem(ITEMPARAM::Defs item) override;
	void OnUpdate() override;

	// Fades the child out over so many seconds, and destroys it.
	Task<> StartDither(float time);

private:
	bool CheckYoko() const;
	Ref<SceneObject> Anchor() const { return _yoko ? _effectPos2 : _effectPos1; }
	SceneObject& EffectObject() const;
	void Show(EFFECTFILE::Defs effect);
	void StayLevelInArms();

	const ChildInfo& _data;
	Ref<NpcCharacter> _owner;
	Ref<ParticleSystem> _effect;
	Ref<SceneObject> _effectPos1, _effectPos2; // over the head of one who stands, and of one who lies
	bool _yoko;                                // it lies, in bed or in somebody's arms
};

}
