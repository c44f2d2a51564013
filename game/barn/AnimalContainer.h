#pragma once

#include "engine/base/Task.h"
#include "game/chara/ContainerBase.h"
#include "masterdata/PartMap.h"

#include <memory>

class AnimalConditionBalloon;
class ParticleSystem;
class SceneObject;
class UIAnimalInfo;

namespace chara {

class AnimalData;
class CharacterBase;
class NpcCharacter;

// The role of an animal's character. It ties the character to the animal's record, and owns what belongs to it
// in the scene: the panel and the balloon above it, the sign of its sickness, its bed.
class AnimalContainer final : public ContainerBase, public std::enable_shared_from_this<AnimalContainer> {
public:
	AnimalContainer(Ref<NpcCharacter> owner, std::shared_ptr<chara::AnimalData> data);
	~AnimalContainer() override { GoToHome(); }
	static AnimalContainer* Of(Ref<CharacterBase> character); // null if the character is no animal

	chara::AnimalData& AnimalData() const { return *_data; }
	::UIAnimalInfo& UIAnimalInfo() const { return *_uiAnimalInfo; }

	Kind GetKind() const override { return Kind::Animal; }
	bool GetItem(keys::ItemParam::Defs item) override;
	bool IsEnableAction(AnimalAction action) const override;
	void DoAction(AnimalAction action) override;
	int GetBodyType() const override;
	void PlaySound() override;
	void OnUpdate() override;
	void OnDestroy() override;
	void OnEnable() override;
	void OnDisable() override;

	bool IsFollow = false; // the animal follows the player
	bool IsCalled = false;
	float Mood = 0;
	bool IsBadMood() const { return Mood <= 0; }
	void OnStroked();
	bool IsCarried() const { return _isCarried; }
	void SetIsCarried(bool isCarried);

	Ref<SceneObject> BedSlot() const { return _bedSlot; }
	Ref<SceneObject> TryGetBedSlot();
	void ReleaseBedSlot();

	// A mount that is left in the field comes and goes with the map that it stands in.
	void AddRidingTime(float minutes);
	void GoToField();
	void GoToHome();
	void UpdatePartMapId();
	bool IsLeftInField() const { return _partMapId != PARTMAP::Defs{}; }

	Task<> StartDither(float seconds); // Fades it out.

	// Around a change of the ground: an animal whose ground has gone is put on that ground's "RespawnPos".
	void PreCheckGroundVanish();
	void AfterCheckGroundVanish();

private:
	void ShowWidgets(bool shows);
	void CheckSickEffect();
	void OnPartMapLoaded(PARTMAP::Defs id);
	void OnPartMapUnloaded(PARTMAP::Defs id);
	Task<> WaitFastTravel();
	Ref<SceneObject> Ground() const;

	std::shared_ptr<chara::AnimalData> _data;
	Ref<NpcCharacter> _owner;
	Ref<::UIAnimalInfo> _uiAnimalInfo;
	Ref<AnimalConditionBalloon> _uiAnimalCondition;
	Ref<SceneObject> _bedSlot;
	Ref<ParticleSystem> _sickEffect;
	PARTMAP::Defs _partMapId{}; // the map on which it is; none while it is in its house
	Ref<SceneObject> _hitGround;
	bool _isCarried = false;
};

}
