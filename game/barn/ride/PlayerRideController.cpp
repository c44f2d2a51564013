/*
 * Adds to the common ride what the player's own mount needs: the dismount button, riding time,
 * saved body settings and the way back to barn or field. RideStart and RideEnd frame the mounting
 * motion, OnUpdate runs while there is a mount, and TryUnRide queues the dismount as an event
 * instead of doing it at once. UnRideEnd then either gives the mount back or, in a contest,
 * destroys it.
 */
#include "game/barn/ride/PlayerRideController.h"

#include "engine/navigation/NavMeshAgent.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/world/Layers.h"
#include "engine/world/SceneObject.h"
#include "game/barn/AnimalContainer.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/barn/AnimalHouseManager.h"
#include "game/barn/AnimalHouseManagerImpl.h"
#include "game/barn/ui/UIAnimalInfo.h"
#include "game/chara/ActionStateMachine.h"
#include "game/chara/CharacterInputBase.h"
#include "game/chara/ai/AIBase.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/chara/npc/NpcFootStepController.h"
#include "game/contests/TournamentManager.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/event/EventController.h"
#include "game/event/EventManager.h"
#include "game/gimmick/GimmickManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/player/PlayerNavMove.h"
#include "game/player/camera/CameraManager.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/UIIngameButtons.h"
#include "masterdata/ACTIONTYPE.h"
#include "masterdata/EventList.h"

namespace chara {

using AnimalState = AnimalData::AnimalState;

namespace {

bool IsInContest() { return tournament::TournamentManager::Instance()->IsBusy(); }
Player& ThePlayer() { return *PlayerManager::Instance()->Player(); }

}

AnimalContainer* PlayerRideController::RidingAnimalContainer() const { return AnimalContainer::Of(_ridingAnimal); }

void PlayerRideController::RideStart(Ref<NpcCharacter> animal) {
	// Must come first, since it sets _ridingAnimal, from which RidingAnimalContainer finds the
	// container used below.
	RideController::RideStart(animal);
	animal->ChangeState(ACTIONSTATEID::Wait);
	AnimalContainer& role = *RidingAnimalContainer();
	// An animal with id 0 is not recorded, so the flute's choice of the last mount stays as it
	// was.
	if (role.AnimalData().ID() != 0) GameInfo::Instance()->AnimalHosueInfo().LastRideAnimalID = role.AnimalData().ID();
	role.UIAnimalInfo().SetIsActive(false);

	Rigidbody& body = *animal->Rig();
	// Saved before the next two lines overwrite them; GiveMountBack puts them back.
	_oldBody = {body.Mass(), body.Interpolates()};
	body.SetMass(_chara->Rig()->Mass());
	body.SetInterpolate(true);
	if (animal->FootStep) return;
	animal->FootStep = std::make_shared<NpcFootStepController>();
	animal->FootStep->Initialize(animal);
}

// Runs when the mounting motion is over, not the ride: from here on the player can steer and
// dismount.
void PlayerRideController::RideEnd() {
	RideController::RideEnd();
	UIIngame::Instance()->CommonButton().SetUp({this, &PlayerRideController::TryUnRide},
											   UIIngameCommonButton::Icon::Off);
	_ridingAnimal->RidedType = RidedType::Player;
	// An active agent would go on moving the mount against the player's steering.
	if (const auto agent = _ridingAnimal->Host().Get<NavMeshAgent>()) agent->SetEnabled(false);
	RidingAnimalContainer()->AnimalData().SetState(AnimalState::Riding);
	if (AnimalHouseManager::ExistsInstanceImpl()) return;
	RidingAnimalContainer()->GoToHome();
	CameraManager::Instance()->AttachFollowTarget(&_chara->Host(), true);
}

void PlayerRideController::OnUpdate(CharacterInputBase& input) {
	if (!_ridingAnimal) return;
	const auto environment = EnvironmentManager::Instance();
	const auto events = evet::EventManager::Instance();
	// Time counts just while the mount's base state is a movement, so standing still in the saddle
	// adds nothing.
	if (TableAccessor::ActionStateId()->type(_ridingAnimal->StateMachine()->BaseState()) == ACTIONTYPE::Move) {
		RidingAnimalContainer()->AddRidingTime(environment->GetDeltaTime());
	}
	// The end of the day forces the dismount and goes before the button. The test for a next event
	// keeps it from being queued again each frame until it starts.
	if (environment->CanFinishToday() && !events->EventIsRunning() && !events->HasNextEvent()) {
		UIIngame::Instance()->CommonButton().RemoveButton();
		events->AddNextEvent(EVENTLIST::UnRide, &_ridingAnimal->Host());
	} else if (input.IsTriggerSouth() && ThePlayer().CanEnterButtonEvent() && !IsInContest()) {
		TryUnRide();
	}
}

void PlayerRideController::TryUnRide() {
	// CanUnRide holds from RideEnd until UnRideStart, so a press during either motion does
	// nothing, and neither does a second press while the event waits.
	if (evet::EventManager::Instance()->HasNextEvent() || _state != State::CanUnRide) return;
	// OnUpdate leaves contests out, so there the common button, set up in RideEnd, is what leads
	// to this dialog.
	if (IsInContest()) return tournament::TournamentManager::Instance()->OpenRetiredDialog();
	evet::EventManager::Instance()->AddNextEvent(EVENTLIST::UnRide, nullptr);
	UIIngame::Instance()->CommonButton().RemoveButton();
}

void PlayerRideController::UnRideEnd() {
	// The base moves the rider out from under the mount, which must happen before a contest mount
	// is destroyed below, or the rider would go with it.
	RideController::UnRideEnd();
	UIIngame::Instance()->CommonButton().RemoveButton();
	UIIngame::Instance()->SetActiveFieldUIBtns(true, UIUtil::Action); // hidden since the mount
	if (IsInContest()) {
		// The state saved by TournamentRide replaces the Riding that RideEnd set; InHouse stands
		// in if none was saved.
		RidingAnimalContainer()->AnimalData().SetState(_stateBeforeContest.value_or(AnimalState::InHouse));
		_ridingAnimal->Host().Destroy();
	} else {
		GiveMountBack();
	}
	_stateBeforeContest.reset();
	// Cleared after the branches above, which still need the mount; from now on OnUpdate returns
	// at once.
	_ridingAnimal = nullptr;
	// RideStart of the base switched both off, and its UnRideEnd restores just the kinematic
	// setting.
	_chara->Host().Get<Collider>()->SetEnabled(true);
	_chara->SetInterpolate(true);
}

// It stays where the player has left it.
void PlayerRideController::GiveMountBack() {
	NpcCharacter& mount = *_ridingAnimal;
	AnimalContainer& role = *RidingAnimalContainer();
	// Undoes the steps of both RideStart methods, which took the mount out of the events, hid its
	// info and changed its body.
	evet::EventManager::Instance()->RegisteEvent(mount.Host().Get<evet::EventController>());
	role.UIAnimalInfo().SetIsActive(true);
	mount.InEvent = false;
	mount.AI()->SetFirstPos(mount.Host().Position());
	if (const auto agent = mount.Host().Get<NavMeshAgent>()) agent->SetEnabled(true);
	mount.Rig()->SetMass(_oldBody.mass);
	mount.Rig()->SetInterpolate(_oldBody.interpolates);
	if (const auto barn = AnimalHouseManager::InstanceImpl()) {
		// RideStart took the mount from its parent, so in a barn it is attached again. Outside it
		// stays without a parent and grazes.
		mount.Host().SetParent(&barn->Host());
		role.AnimalData().SetState(AnimalState::InHouse);
	} else {
		role.AnimalData().SetState(AnimalState::Grazing);
		role.GoToField();
	}
}

void PlayerRideController::OnContactOther(Ref<Collider> other) {
	if (LayerMask{Layers::Mask({"Animal", "Chara"})}.Has(other->Host().Layer())) ThePlayer().NavMove().Reset();
}

Task<> PlayerRideController::TournamentRide(int32_t animalId) {
	const farm::Animal animal = GameInfo::Instance()->AnimalHosueInfo().GetAnimalData(animalId);
	const Ref<NpcCharacter> mount = animal ? co_await animal->CreateOrGetAnimal() : nullptr;
	if (!mount) co_return;
	// Must be read before Mount, whose RideEnd sets the state to Riding. An unknown id or a failed
	// creation has returned by now, leaving the player on foot.
	_stateBeforeContest = animal->State();
	mount->SetKinematic(true);
	mount->SetPos(_chara->Host().Position());
	mount->SetRotate(_chara->Host().Rotation());
	gimmick::GimmickManager::SetupNavMeshAgent(mount->Host(), animal->CharaId());
	mount->Host().SetActive(true);
	co_await Mount(mount);
}

}
