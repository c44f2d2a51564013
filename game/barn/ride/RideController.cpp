/*
 * Carries a rider through mounting and dismounting, for players and NPCs alike. Mount runs
 * RideStart, the motion and RideEnd; Unride runs UnRideStart, the motion and UnRideEnd. Along the
 * way the state goes from Riding to CanUnRide, UnRiding and CanRide, and the rider is a child of
 * the mount from RideStart to UnRideEnd. Subclasses extend these steps and call the base first.
 */
#include "game/barn/ride/RideController.h"

#include "engine/animation/Animator.h"
#include "engine/navigation/NavMeshAgent.h"
#include "engine/navigation/NavMeshObstacle.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "engine/world/Scene.h"
#include "engine/world/SceneObject.h"
#include "game/barn/AnimalContainer.h"
#include "game/barn/AnimalData.h"
#include "game/barn/ui/UIAnimalInfo.h"
#include "game/chara/ai/AIBase.h"
#include "game/chara/ai/BehaviorTreeController.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/event/EventController.h"
#include "game/event/EventManager.h"
#include "game/gimmick/GimmickManager.h"

namespace chara {

Task<> RideController::Mount(Ref<NpcCharacter> animal) {
	// Either character may still be loading, above all a mount created just before the call.
	co_await Until([&] { return _chara->IsInitialized() && animal->IsInitialized(); });
	RideStart(animal);
	_chara->ChangeState(ACTIONSTATEID::Ride);
	co_await Until([this] { return _chara->IsActionEnd(); });
	RideEnd();
}

Task<> RideController::Unride() {
	UnRideStart();
	_chara->ChangeState(ACTIONSTATEID::UnRide);
	co_await Until([this] { return !_chara || _chara->IsActionEnd(); });
	// The wait also ends if the rider is gone, and another call may have finished the ride during
	// the motion, so UnRideEnd is not run twice.
	if (_chara && IsRiding()) UnRideEnd();
}

Task<> RideController::RideBorrowed(CHARACTERPARAM::Defs kind) {
	const SceneObject& rider = _chara->Host();
	const Ref<SceneObject> made =
		co_await gimmick::GimmickManager::Instance()->CreateNpc(kind, rider.Position(), rider.Rotation());
	// If nothing could be created, the rider simply stays on foot.
	if (!made) co_return;
	const Ref<NpcCharacter> mount = made->Get<NpcCharacter>();
	const auto role = std::make_shared<AnimalContainer>(mount, std::make_shared<AnimalData>(kind));
	role->UIAnimalInfo().SetIsActive(false);
	// The container must be in place before Mount, as the player's RideStart reads it. Its data is
	// made from the kind alone, not taken from the player's animals.
	mount->InitContainer(role);
	made->SetActive(true);
	co_await Mount(mount);
}

void RideController::RideStart(Ref<NpcCharacter> animal) {
	_state = State::Riding;
	_ridingAnimal = animal;
	// The mount joins the rider's scene, so that it outlasts the map and still waits when the rider comes back.
	animal->Host().SetParent(nullptr);
	animal->Host().MoveToScene(*_chara->Host().GetScene());
	_chara->Host().SetParent(&animal->Host());
	animal->InEvent = true;
	evet::EventManager::Instance()->UnRegisteEvent(animal->Host().Get<evet::EventController>());
	// Both bodies are kinematic during the motion, so physics cannot push them apart. RideEnd
	// frees the mount, while the rider stays kinematic until UnRideEnd.
	_chara->SetKinematic(true);
	_chara->SetInterpolate(false);
	_chara->Host().Get<Collider>()->SetEnabled(false);
	animal->SetKinematic(true);
}

void RideController::RideEnd() {
	_state = State::CanUnRide;
	_ridingAnimal->InEvent = false;
	// Rider and mount now share one controller, which must therefore be owned by a shared_ptr.
	// UnRideStart gives the mount one of its own again.
	_ridingAnimal->SetRideCtrl(shared_from_this());
	_ridingAnimal->RidedNPC = _chara;
	_ridingAnimal->SetKinematic(false);
	SetMountsCollision(false);
	// The rider is a child of the mount, so this sets it exactly on the mount's origin, wherever
	// the motion left it.
	_chara->Host().SetLocalPosition({});
}

void RideController::UnRideStart() {
	_unridePos = FindUnridePos();
	_state = State::UnRiding;
	_ridingAnimal->RidedType = RidedType::None;
	_ridingAnimal->InEvent = true;
	const auto own = std::make_shared<NpcRideController>();
	own->Initialize(_ridingAnimal);
	_ridingAnimal->SetRideCtrl(own);
}

// Left, right, behind or in front, wherever there is free ground first; else where the rider sits.
Vector3 RideController::FindUnridePos() const {
	constexpr float RADIUS = 0.3f, SIDE = 1.5f, DROP = 2.5f;
	const uint32_t ground = Layers::Mask({"Stage", "UIProjection"});
	const uint32_t solid = ground | Layers::Mask({"Default", "Chara", "StageObject", "RoadClosed", "Animal", "Tree",
												  "DitherTargetObject", "PlayerOnly"});
	const SceneObject& rider = _chara->Host();
	// Heights are counted from the rider's position: the ray runs at 1 and the sphere at 2, each
	// 1.5 to the side. The sphere then drops 2.5 from there, so its centre gets to 0.5 below the
	// rider and its lower edge to 0.8.
	const Vector3 waist = rider.Position() + Vector3::Up, above = waist + Vector3::Up;
	for (const Vector3 way : {-rider.Right(), rider.Right(), -rider.Forward(), rider.Forward()}) {
		// The sphere passes above fences, and misses a wall that the mount leans on, such as that along the water.
		if (Physics::SphereCast(above, RADIUS, way, SIDE, solid) || Physics::Raycast(waist, way, SIDE, solid)) continue;
		const std::optional<Hit> below = Physics::SphereCast(above + way * SIDE, RADIUS, -Vector3::Up, DROP, solid);
		// The drop stops at the first solid thing, so a side where a tree or an animal lies above
		// the ground is passed over.
		if (below && LayerMask{ground}.Has(below->object->Layer())) return below->point;
	}
	return rider.Position();
}

void RideController::UnRideEnd() {
	if (_state != State::UnRiding) UnRideStart(); // The day's end takes the rider off without the motion.
	SceneObject& mount = _ridingAnimal->Host();
	_ridingAnimal->RidedNPC = nullptr;
	// RideStart left the mount without a parent, so unless that has changed the rider ends up
	// without one too.
	_chara->Host().SetParent(mount.Parent());
	_state = State::CanRide;
	LeaveSaddle();
	_chara->SetKinematic(false);
	// Needs _ridingAnimal, which this method leaves set; PlayerRideController clears it after its
	// own work.
	SetMountsCollision(true);
}

void RideController::LeaveSaddle() {
	if (const Ref<Animator> animator = _chara->Host().GetBelow<Animator>()) animator->SetFloat("RideType", ON_FOOT);
}

void RideController::SetMountsCollision(bool isOn) {
	// A mount without a child of this name is left as it is.
	if (const Ref<SceneObject> collision = _ridingAnimal->Host().Find("AnimalCollision")) collision->SetActive(isOn);
}

void NpcRideController::RideStart(Ref<NpcCharacter> animal) {
	RideController::RideStart(animal);
	// The obstacle would travel along on the mount and get in the way of its navigation.
	if (const auto obstacle = _chara->Host().GetBelow<NavMeshObstacle>()) obstacle->SetEnabled(false);
}

void NpcRideController::RideEnd() {
	RideController::RideEnd();
	_ridingAnimal->RidedType = RidedType::NPC;
	// The NPC's own behaviour and agent would pull it off the saddle. For a player it is the
	// mount's agent that is switched off; here it is the rider's, and the mount's is left alone.
	_chara->AI()->BehaviorTree().Abort();
	if (const auto agent = _chara->Host().Get<NavMeshAgent>()) agent->SetEnabled(false);
}

}
