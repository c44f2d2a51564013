#pragma once

#include "game/chara/CharacterBase.h"
#include "masterdata/FishParam.h"
#include "masterdata/NpcNoteParam.h"

class NavMeshAgent;

namespace chara {

class ContainerBase;
class NpcFootStepController;
class PeopleContainer;

enum class RidedType { None, Player, NPC };

// Every creature of the field that the player doesn't steer: villagers, animals, fish, the child. Its container
// says which it is. A behaviour tree writes its input, and the action states turn that into motion.
// GimmickManager initialises it a few frames after it is made, and gives it its turns while it is near the player.
class NpcCharacter : public CharacterBase {
public:
	NpcCharacter();
	~NpcCharacter() override;

	void Initialize() override;

	// The role. A new container replaces the old one without telling it.
	void InitContainer(NPCNOTEPARAM::Defs npcId);
	void InitContainer(FISHPARAM::Defs fishId, Ref<SceneObject> owner);
	void InitContainer(std::shared_ptr<ContainerBase> container); // for an animal or a child
	ContainerBase* Container() const { return _container.get(); }
	PeopleContainer* People() const; // null for animals and fish
	bool IsAnimal() const;
	bool IsCattle() const { return IsAnimal(); }
	bool IsFish() const;
	bool IsChild() const;
	// Is offered what the player holds, and tells whether it was taken.
	bool GetItem(keys::ItemParam::Defs item);

	Ref<NavMeshAgent> Nav() const { return _nav; }

	// The copy that stands in the talk window: only its face and its actions move.
	bool IsBustUpNpc = false;
	// Who rides it; the riding code sets these, and makes FootStep when the player first mounts.
	chara::RidedType RidedType = RidedType::None;
	Ref<CharacterBase> RidedNPC;
	std::shared_ptr<NpcFootStepController> FootStep;

	// The operations that animation clips call by name.
	void LeftHandSE(const AnimationEvent& evt);
	void RightHandSE(const AnimationEvent& evt);
	void LeftToeSE(const AnimationEvent& evt);
	void RightToeSE(const AnimationEvent& evt);

	void OnDisplayInfo() override;
	void OnCreate() override;
	void OnEnable() override;
	void OnDisable() override;
	void OnDestroy() override;
	void OnTriggerEnter(Ref<Collider> other) override;
	void OnTriggerExit(Ref<Collider> other) override;
	void OnCollisionEnter(Ref<Collider> other) override;
	void OnCollisionExit(Ref<Collider> other) override;
	static void Publish(Publisher& fields);

private:
	void OnCharacterUpdate() override;
	void OnCharacterFixedUpdate() override;
	void OnCharacterLateUpdate() override;

	bool HasOwnWill() const;
	void Think();
	bool CarriesPlayer() const { return RidedType == RidedType::Player; }

	std::shared_ptr<ContainerBase> _container;
	Ref<NavMeshAgent> _nav;
	float _addSpeed = -2; // metres a second added downwards when a mount leaves a contact
};

}
